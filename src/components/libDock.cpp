#include "components/libDock.h"

#include "components/libWidget.h"

libDock::libDock(const QString& title) : browser(new libWidget) {
    setObjectName(title);
    setWindowTitle(tr("Components"));
    setMinimumSize(41, 61);
    setMaximumSize(300, 1500);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Expanding);
    setWidget(browser);
}
