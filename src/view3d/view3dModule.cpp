/*
 * Connects the 3D dock of a layout window with the drawing and with requests from other threads.
 * The render methods note the mode, open the dock and hand a command to its widget; other threads
 * leave a number in renderRequest, which trigger3dProcess picks up. The widget is null when there
 * is no usable graphics, so it is tested before each use.
 */
#include "view3d/view3dModule.h"

#include "app/guiWorkThread.h"
#include "app/widgets/singleToolButton.h"
#include "app/widgets/tool3dButton.h"
#include "dialogs/messageBox.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "view3d/widget3d.h"
#include "view3d/window3d.h"

#include <QHBoxLayout>

view3dModule::view3dModule(drawingField* drawing, razive* window)
    : dock(new window3d(window, "3dview", drawing, &model)), window(window), drawing(drawing) {
    // Connected before the return below, so requests are handled even without a view. Being
    // queued, the slot runs in the event loop of this object's thread.
    connect(window->workThread, &guiWorkThread::trigger3dProcessRequest, this, &view3dModule::trigger3dProcess,
            Qt::QueuedConnection);
    window->addDockWidget(Qt::RightDockWidgetArea, dock);
    dock->hide();
    widget3d* const view = dock->widget;
    if (!view) return;
    connect(drawing, &drawingField::painted, view, &widget3d::update3d, Qt::QueuedConnection);
    // The next design isn't what the view shows. A model stays.
    const auto clear = [this, view] {
        if (mode != renderMode::model) view->clear();
    };
    // A direct connection clears the view inside the emit, before the sender goes on, and in the
    // sender's thread.
    connect(drawing, &drawingField::removeAllCells, view, clear, Qt::DirectConnection);
}

// The dock was given the address of the model, so it has to go first; members are destroyed after
// this body.
view3dModule::~view3dModule() { delete dock; }

// --- What is shown ---

void view3dModule::render(renderMode what, void (widget3d::*command)()) {
    // Noted before the check for a view, so the mode is kept even when nothing can be drawn.
    mode = what;
    window->openPanel(dock);
    if (no3d()) return;
    // An explicit command ends automatic rendering; renderAuto turns it on again.
    dock->widget->autoRender = false;
    (dock->widget->*command)();
}

void view3dModule::renderAll() { render(renderMode::all, &widget3d::renderAll); }
void view3dModule::renderSelect() {
    window->warnNoSelectedElements();
    render(renderMode::selection, &widget3d::renderSelect);
}
void view3dModule::renderModel() { render(renderMode::model, &widget3d::renderModel); }
void view3dModule::renderView() { render(renderMode::view, &widget3d::renderView); }

// Repeats the current mode and leaves it as it is. It calls the widget directly, because render
// would switch autoRender off. With the mode off or model nothing is started here, but later
// paints of the drawing still trigger update3d.
void view3dModule::renderAuto() {
    window->openPanel(dock);
    widget3d* view = dock->widget;
    if (!view) return;
    if (mode == renderMode::all) view->renderAll();
    if (mode == renderMode::view) view->renderView();
    if (mode == renderMode::selection) view->renderSelect();
    view->autoRender = true;
}

void view3dModule::renderOff() {
    mode = renderMode::off;
    dock->hide();
    if (dock->widget) dock->widget->autoRender = false;
}

void view3dModule::trigger3dProcess() {
    // Reads and resets the request in one step. If 1 and then 5 are stored before the first call,
    // that call renders the view, and the next finds 0 and does nothing.
    switch (renderRequest.exchange(0)) {
        case 1:
            return renderAll();
        case 2:
            return renderSelect();
        case 3:
            return renderAuto();
        case 4:
            return renderModel();
        case 5:
            return renderView();
    }
}

bool view3dModule::no3d() {
    const auto tell = [this](const QString& text) { messageBox::critical(window, tr("System"), text); };
    if (!dock->widget) {
        tell(tr("This function is not available\ndue to an inadequate graphics card"));
        return true;
    }
    // The exchange empties the warning, so it is told once. It doesn't stop the rendering, as the
    // view exists.
    if (const QString warning = std::exchange(dock->warning, {}); !warning.isEmpty()) tell(warning);
    return false;
}

// --- How the view is turned ---

double view3dModule::get3dAngleA() { return dock->widget ? dock->widget->view().angleA : 0; }
double view3dModule::get3dAngleB() { return dock->widget ? dock->widget->view().angleB : 0; }
double view3dModule::get3dAngleC() { return dock->widget ? dock->widget->view().angleC : 0; }

void view3dModule::set3dPerspective(double a, double b, double c) {
    if (dock->widget) dock->widget->turn(a, b, c);
}

void view3dModule::showAngles() {
    if (dock->widget) dock->widget->showAngles();
}

QImage view3dModule::picture() { return dock->widget ? dock->widget->grabBuffer() : QImage(); }

// --- Buttons ---

// The three buttons that turn the view, in a toolbar or another widget.
template <class parent>
static void makeRotateButtons(tool3dButton* (&buttons)[3], parent* in, razive* window) {
    const QString names[] = {view3dModule::tr("Rotate X"), view3dModule::tr("Rotate Y"), view3dModule::tr("Rotate Z")};
    for (int i = 0; i < 3; i++) buttons[i] = new tool3dButton(names[i], in, window, i + 1, helpText(197 + i));
}

void view3dModule::setupButtons() {
    const int commands[] = {1154, 1307, 1155, 1157, 1158};
    // The test for the widget is part of the loop condition: without a view none of the five
    // buttons is set up.
    for (int i = 0; i < 5 && dock->widget; i++) window->setToolButton(dock->buttons[i], commands[i], -1, true);
    // The turn buttons are made in either case. Without a view they are hidden below, since they
    // are children of the dock but get no place in its toolbar.
    makeRotateButtons(rotateButtons, static_cast<QWidget*>(dock), window);
    for (tool3dButton* button : rotateButtons)
        if (dock->widget)
            dock->buttonRazive->addWidget(button);
        else
            button->hide();
}

void view3dModule::addAnglesButton(QToolBar* toolbar) { makeRotateButtons(rotateButtons, toolbar, window); }

#include "moc_view3dModule.cpp"
