#pragma once

#include "ui_netWidgetDialog.h"

#include <QDockWidget>

// The controls of the netlist tool. They only hold values; netListModule gives them their meaning.
class netWidget : public QWidget, public Ui::netWidgetDialog {
    Q_OBJECT

 public:
    netWidget();
};

class netDock : public QDockWidget {
    Q_OBJECT

 public:
    explicit netDock(const QString& title);

    netWidget* const panel;
};
