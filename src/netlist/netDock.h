#pragma once

#include "app/widgets/toolDock.h"
#include "ui_netWidgetDialog.h"

// The controls of the netlist tool. They only hold values; netListModule gives them their meaning.
class netWidget : public QWidget, public Ui::netWidgetDialog {
    Q_OBJECT

 public:
    netWidget() { setupUi(this); }
};

class netDock : public toolDock {
    Q_OBJECT

 public:
    explicit netDock(const QString& title);

    netWidget* const panel;
};
