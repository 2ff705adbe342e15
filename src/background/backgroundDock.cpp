#include "background/backgroundDock.h"

backgroundWidget::backgroundWidget() {
    setupUi(this);
    setMinimumSize(101, 150);
    setMaximumSize(300, 1400);
    setSizePolicy(QSizePolicy::MinimumExpanding, QSizePolicy::MinimumExpanding);
}

backgroundDock::backgroundDock(const QString& name) : bgWidget(new backgroundWidget) {
    setObjectName(name);
    setWindowTitle(tr("Background"));
    setFeatures(DockWidgetClosable | DockWidgetMovable | DockWidgetFloatable);
    setMinimumSize(41, 61);
    setMaximumSize(300, 1500);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Maximum);
    setWidget(bgWidget);
}

#include "moc_backgroundDock.cpp"
