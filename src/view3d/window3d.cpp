/*
 * Lays out the dock of the 3D view, after asking how deep the system's depth buffer is. A negative
 * depth turns 3D off for the project and leaves the dock without a widget, so users of widget have
 * to check for null. A shallow buffer just leaves a warning text, and the view is built all the
 * same.
 */
#include "view3d/window3d.h"

#include "app/project.h"
#include "app/widgets/singleToolButton.h"
#include "setup/setup.h"
#include "view3d/widget3d.h"
#include "view3d/workThread3d.h"

#include <QHBoxLayout>
#include <QVBoxLayout>

#include <cstdio>

window3d::window3d(QWidget* parent, const QString& name, drawingField* drawing, const model3d* model)
    : QDockWidget(name, parent) {
    setObjectName(name);
    setFeatures(DockWidgetClosable | DockWidgetMovable | DockWidgetFloatable);
    setWindowTitle(tr("3D View"));
    setMinimumSize(100, 100);
    const int depthBits = workThread3d::depthBits();
    if (setup::debug) std::printf("3d depth Buffer size %d\n", depthBits);
    if (depthBits < 0) {
        project::disable3d = true;
        return;
    }
    // 0 to 15 bits get the first text and 16 to 23 the second; 24, the depth that the view asks
    // for, gets none.
    if (depthBits < 16)
        warning = tr("The 3D view may fail\ndue to an inadequate graphics card");
    else if (depthBits < 24)
        warning = tr("The quality of the 3D view is reduced\ndue to an inadequate graphics card");

    auto* container = new QWidget(this);
    auto* column = new QVBoxLayout(container);
    column->setSpacing(1);
    column->setContentsMargins(1, 1, 1, 1);
    auto* row = new QWidget(container);
    row->setMinimumHeight(25);
    row->setMaximumHeight(30);
    row->setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Minimum);
    buttonRazive = new QHBoxLayout(row);
    buttonRazive->setSpacing(3);
    buttonRazive->setContentsMargins(1, 1, 1, 1);
    for (singleToolButton*& button : buttons) buttonRazive->addWidget(button = new singleToolButton(row));
    buttonRazive->addStretch();
    widget = new widget3d(container, drawing, model);
    column->addWidget(row);
    column->addWidget(widget, 1);
    setWidget(container);
    connect(widget, &widget3d::title, this, &QWidget::setWindowTitle);
}

// The widget owns the render thread, so that goes here too. Without OpenGL this deletes null,
// which does nothing.
window3d::~window3d() { delete widget; }

#include "moc_window3d.cpp"
