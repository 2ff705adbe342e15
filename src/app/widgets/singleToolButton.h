#pragma once

#include "app/widgets/shortKeyToolButton.h"

class QToolBar;

// The tool button of one command. It runs a slot, or shows and flips a flag; bound to an editing mode, it is checked
// exactly while the window is in that mode.
class singleToolButton : public shortKeyToolButton {
    Q_OBJECT

 public:
    singleToolButton(const QString& text, QObject* receiver, const char* slot, QToolBar* toolbar, helpText topic);
    singleToolButton(const QString& text, bool* indicator, QToolBar* toolbar, helpText topic);
    singleToolButton(const QIcon& icon, const QString& text, QObject* receiver, const char* slot, QToolBar* toolbar,
                     QString whatsThis, helpText topic);
    singleToolButton(const QIcon& icon, const QString& text, bool* indicator, QToolBar* toolbar, QString whatsThis,
                     helpText topic);
    explicit singleToolButton(QWidget* parent);  // for forms; see mainWindow::setToolButton and setIndicator

    void setIndicator(bool* flag);
    void setMode(int i);

 public slots:
    void processClick();
    void modeChanged(int oldMode, int newMode);

 protected:
    bool event(QEvent* e) override;
    void enterEvent(QEnterEvent* e) override;

 private:
    void build(const QIcon& icon, const QString& text, QToolBar* toolbar, const QString& whatsThis, helpText topic);

    bool* indicator = nullptr;
    quint16 mode = 65535;  // none
};
