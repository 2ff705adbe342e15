#pragma once

#include "app/widgets/shortKeyToolButton.h"
#include "app/widgets/subToolButton.h"

#include <array>
#include <memory>

class QToolBar;

// A tool button for a group of up to 30 commands. A click runs the current one; the drop-down window (middle click,
// Shift and click, or any click while none is current) runs another and makes it current.
class multiToolButton : public shortKeyToolButton {
    Q_OBJECT

 public:
    multiToolButton(QToolBar* toolbar, const QIcon& icon);

    void addToolButton(int n, const QString& text, QObject* receiver, const char* slot, helpText topic, int mode);
    void addToolButton(int n, const QIcon& icon, const QString& text, const QString& text2, QObject* receiver,
                       const char* slot, const char* unused, QString whatsThis, helpText topic);
    void makeWidget();  // lays out and places the drop-down window

    int mode = -1;
    int current = -1;
    std::array<subToolButton, 30> subTools;
    std::unique_ptr<QWidget> popup;

 public slots:
    void set(int n);        // negative or unused: none is current
    void activated(int n);  // makes n current and runs it
    void modeChanged(int oldMode, int newMode);

 protected:
    bool event(QEvent* e) override;
    void mousePressEvent(QMouseEvent* e) override;
    void mouseReleaseEvent(QMouseEvent* e) override;
    void enterEvent(QEnterEvent* e) override;

 private:
    subToolButton* subTool(int n);  // null unless n is in use
    void place(int n, const QIcon& icon, const QString& text, QObject* receiver, const char* slot, helpText topic);
};
