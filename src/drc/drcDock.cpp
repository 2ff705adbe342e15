#include "drc/drcDock.h"

drcWidget::drcWidget() {
    setupUi(this);
    setMinimumSize(101, 150);
    setMaximumSize(300, 1400);
    setSizePolicy(QSizePolicy::MinimumExpanding, QSizePolicy::MinimumExpanding);
}

drcDock::drcDock(const QString& title) : panel(new drcWidget) {
    setObjectName(title);
    setWindowTitle(title);
    setFeatures(DockWidgetClosable | DockWidgetMovable | DockWidgetFloatable);
    setMinimumSize(41, 61);
    setMaximumSize(300, 1500);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Maximum);
    setWidget(panel);
}

#include "moc_drcDock.cpp"
