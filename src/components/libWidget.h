#pragma once

#include "ui_libWidgetDialog.h"

#include <QWidget>

class component;
class schematic;

// The library browser of a schematic window. A click on a component places it.
class libWidget : public QWidget, private Ui::libWidgetDialog {
    Q_OBJECT

 public:
    explicit libWidget(schematic* window);     // whose sheets can become symbols; null for none
    static bool isPlaced(const component* c);  // in an open schematic

 signals:
    void placeComponent(component* c);

 public slots:
    void addLib();
    void removeLib();
    void newComp();
    void editComp();
    void compInfo();  // opens the component's page, or shows its description

 protected:
    void enterEvent(QEnterEvent* event) override;
    void contextMenuEvent(QContextMenuEvent* event) override;
    bool eventFilter(QObject* watched, QEvent* event) override;

 private:
    schematic* window;
    bool isDragging = false;  // a component, perhaps onto the sheet

    void componentClicked();
    void drag(const QMouseEvent& event, bool isRelease);
    void showLibrary(const QString& library);
    bool edit(component* c, bool isNew);  // false: the user has left it as it was
};
