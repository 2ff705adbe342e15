#include "app/widgets/toolDock.h"

#include <QScrollArea>

toolDock::toolDock(const QString& name, const QString& title, QWidget* panel) {
    panel->setMinimumSize(101, 150);
    panel->setMaximumSize(300, 1400);
    panel->setSizePolicy(QSizePolicy::MinimumExpanding, QSizePolicy::MinimumExpanding);
    setObjectName(name);
    setWindowTitle(title);
    setFeatures(DockWidgetClosable | DockWidgetMovable | DockWidgetFloatable);
    setMinimumSize(41, 61);
    setMaximumSize(300, 1500);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Maximum);
    setWidget(panel);
    // A click on one of its buttons leaves the keyboard to the drawing, where Escape and the short keys go.
    for (auto* page : findChildren<QScrollArea*>()) page->setFocusPolicy(Qt::NoFocus);
}

#include "moc_toolDock.cpp"
