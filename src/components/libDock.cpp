/*
 * Builds a dock around a new libWidget; setWidget() makes the dock its parent, which deletes it in
 * the end.
 */
#include "components/libDock.h"

#include "components/libWidget.h"

libDock::libDock(const QString& title, schematic* window) : browser(new libWidget(window)) {
    setObjectName(title);
    setWindowTitle(tr("Components"));
    setMinimumSize(41, 61);
    setMaximumSize(300, 1500);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Expanding);
    setWidget(browser);
}
