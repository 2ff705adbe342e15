#pragma once

#include "ui_libWidgetDialog.h"

#include <QWidget>

class component;

// The library browser of a schematic window. A click on a component places it.
class libWidget : public QWidget, private Ui::libWidgetDialog {
    Q_OBJECT

 public:
    libWidget();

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

 private:
    void componentClicked();
};
