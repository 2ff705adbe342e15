#include "netlist/netDock.h"

netWidget::netWidget() {
    setupUi(this);
    setMinimumSize(101, 150);
    setMaximumSize(300, 1400);
    setSizePolicy(QSizePolicy::MinimumExpanding, QSizePolicy::MinimumExpanding);
}

netDock::netDock(const QString& title) : panel(new netWidget) {
    setObjectName(title);
    setWindowTitle(tr("Netlist"));
    setFeatures(DockWidgetClosable | DockWidgetMovable | DockWidgetFloatable);
    setMinimumSize(41, 61);
    setMaximumSize(300, 1500);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Maximum);
    setWidget(panel);
}

#include "moc_netDock.cpp"
