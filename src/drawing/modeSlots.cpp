/*
 * Switches the canvas between mouse modes. Most slots hand a mode number to startMode(), which can
 * refuse, tells of a shape that gets dropped, and then lets enterMode() swap mode, step and mouse
 * help. The views of nodes and devices first store what they show in shownNode or shownDevice and
 * call paint() after the switch. setMode() brings in an add-on mode by a route of its own, and the
 * detail slots at the end set the detail level and paint again.
 */
#include "app/heldKey.h"
#include "drawing/baseMode.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"

// What menus and tool buttons call to choose a mode, by slot name.

// The picture still shows the net that was clicked.
static void endNodeView(drawingField& d) {
    // Needs the new mode to be set already: a painted node view and a mode of 100 ask for a new
    // picture. A change from one node view to the next does nothing here, so showNode() and its
    // siblings paint for themselves.
    if (d.paintedMode == modes::node && d.mode != modes::node) d.paint();
}

// Makes the switch without any check; startMode() does those. leavePoints() runs while mode and
// step still describe the mode being left.
void drawingField::enterMode(int newMode, int newStep) {
    leavePoints();
    // The points and the step are put aside on the way into command mode, before step is
    // overwritten below. Starting a command from command mode keeps the first copy, which would
    // otherwise be replaced by the command's own state.
    if (newMode == modes::command && mode != modes::command) {
        pointsBefore = currentPoints();
        stepBefore = step;
    }
    mode = newMode;
    step = newStep;
    setMouseHelp();
    endNodeView(*this);
}

// The window's mode display comes back to the mode that stays.
static bool refuses(drawingField* drawing, int mode) {
    // A refusal sends two signals. With mode 100 active and 500 refused, newMode(500) goes out
    // first and newMode(100) second, so a listener ends on the active mode.
    if (!drawing->refusesInput()) return false;
    emit drawing->newMode(mode);
    emit drawing->newMode(drawing->mode);
    return true;
}

// The update() lets the preview of the dropped shape vanish at once instead of at the next mouse
// move.
void tellDropped(drawingField& d) {
    emit d.message(drawingField::tr("Dropped. A double click or Return ends a shape."));
    d.update();  // the pointer may rest
}

// False means that mode, step and points are as before, so slots with more to do go on only after
// true. The test for a whole shape has to come before enterMode(), which leaves the points and
// replaces the mode the test looks at.
bool drawingField::startMode(int newMode, int newStep) {
    if (refuses(this, newMode)) return false;
    if (newMode != modes::command && isWholeShape(*this)) tellDropped(*this);  // a command takes the corners
    enterMode(newMode, newStep);
    return true;
}

// The window answers with a note when nothing is selected. The mode starts all the same.
static void startOnSelection(drawingField* drawing, int mode, const char* missing = "noElementSelected") {
    // Sent without looking at the selection here: the receiver decides from the key whether a note
    // is due.
    emit drawing->warn(missing);
    drawing->startMode(mode);
}

void drawingField::setFselectMode() { startMode(modes::selectElements); }
void drawingField::setFdeselectMode() { startMode(modes::deselectElements); }
void drawingField::setFselectModes() {
    startMode(only(Qt::ShiftModifier) ? modes::deselectElements : modes::selectElements);
}
void drawingField::setPselectMode() { startMode(modes::selectPoints); }
void drawingField::setPdeselectMode() { startMode(modes::deselectPoints); }
void drawingField::setPselectModes() {
    startMode(only(Qt::ShiftModifier) ? modes::deselectPoints : modes::selectPoints);
}

void drawingField::setCselectMode() {
    // What the pointer had picked is forgotten only once the new mode is in place; a refused start
    // keeps it.
    if (startMode(modes::selectCells)) reset();
}

void drawingField::setCdeselectMode() {
    if (startMode(modes::deselectCells)) reset();
}

void drawingField::setCselectModes() { only(Qt::ShiftModifier) ? setCdeselectMode() : setCselectMode(); }

void drawingField::setBoxMode() { startMode(modes::box); }
void drawingField::setPolygonMode() { startMode(modes::polygon); }
void drawingField::setTextMode() { startMode(modes::text); }
void drawingField::setPathMode() { startMode(modes::path); }
void drawingField::setRulerMode() { startMode(modes::ruler); }
void drawingField::setLengthMode() { startMode(modes::length); }
void drawingField::setLengthElementMode() { startMode(modes::elementLength); }
void drawingField::setAngleMode() { startMode(modes::angle); }
void drawingField::setCircleFitMode() { startMode(modes::circleFit); }
void drawingField::setCircleBoxMode() { startMode(modes::circleBox); }
void drawingField::setSpiralMode() { startMode(modes::spiral); }
void drawingField::setCircleMode() { startMode(modes::circle); }
void drawingField::setSectorMode() { startMode(modes::sector); }
void drawingField::setArcMode() { startMode(modes::arc); }
void drawingField::setPolygonArcMode() { startMode(modes::polygonArc); }
void drawingField::setBezier2Mode() { startMode(modes::bezier2); }
void drawingField::setBezier3Mode() { startMode(modes::bezier3); }
void drawingField::setZoomMode() { startMode(modes::zoom); }
void drawingField::setCellOriginMode() { startMode(modes::cellOrigin); }
void drawingField::setCrossMode() { startMode(modes::cross); }
void drawingField::setSelectCellMode() { startMode(modes::selectCell); }
void drawingField::setCommandMode() { startMode(modes::command); }

void drawingField::setMirrorMode() { startOnSelection(this, modes::mirror); }
void drawingField::setMoveXMode() { startOnSelection(this, modes::moveX); }
void drawingField::setMoveYMode() { startOnSelection(this, modes::moveY); }
void drawingField::setMoveMode() { startOnSelection(this, modes::move); }
void drawingField::setRotateMode() { startOnSelection(this, modes::rotate); }
void drawingField::setCopyMode() { startOnSelection(this, modes::copy); }
void drawingField::setScaleMode() { startOnSelection(this, modes::scale); }
void drawingField::setAlignCenterMode() { startOnSelection(this, modes::alignCenter); }
void drawingField::setAlignCenterXMode() { startOnSelection(this, modes::alignCenterX); }
void drawingField::setAlignCenterYMode() { startOnSelection(this, modes::alignCenterY); }
void drawingField::setCenterMode() { startOnSelection(this, modes::center); }
void drawingField::setCenterXMode() { startOnSelection(this, modes::centerX); }
void drawingField::setCenterYMode() { startOnSelection(this, modes::centerY); }
void drawingField::setAlignLeftMode() { startOnSelection(this, modes::alignLeft); }
void drawingField::setAlignRightMode() { startOnSelection(this, modes::alignRight); }
void drawingField::setAlignTopMode() { startOnSelection(this, modes::alignTop); }
void drawingField::setAlignBottomMode() { startOnSelection(this, modes::alignBottom); }
void drawingField::setAlignValueMode() { startOnSelection(this, modes::alignValue); }
void drawingField::setCutMode() { startOnSelection(this, modes::cut, "noShapeSelected"); }

void drawingField::setMovePointMode() {
    // Cleared before the start, so that the new mode can't begin with a node kept from the mode
    // before.
    hoverNode = nullptr;
    startMode(modes::movePoint);
}

void drawingField::setInsertPointMode() {
    hoverNode = nullptr;
    startMode(modes::insertPoint);
}

void drawingField::setMoveEdgeMode() {
    hoverNode = nullptr;
    startMode(modes::moveEdge);
}

void drawingField::setElementSizeMode() {
    if (startMode(modes::elementSize)) reset();
}

void drawingField::setPropertiesMode() {
    // Cleared on every call, so choosing this mode again while it is active also ends the freeze.
    hoverFrozen = false;
    startMode(modes::properties);
}

// Stores the mode before starting it, so even a refused start changes what the overload without an
// argument goes back to.
void drawingField::setDefaultMode(int dm) {
    defaultMode = dm;
    startMode(dm);
}

void drawingField::setDefaultMode() { startMode(defaultMode); }

void drawingField::setSelectCellModeCellUp() {
    // The held key is read at the moment of the call. Each return hands on a void call, so just
    // one of the three actions runs.
    if (only(Qt::ShiftModifier)) return cellUpGui();
    if (only(Qt::ControlModifier)) return setPreviousCellGui();
    setSelectCellMode();
}

void drawingField::setNodeMode() {
    // Drops the node shown before. Unlike showNode(), this asks for no paint() of its own.
    shownNode = -1;
    startMode(modes::node);
}

// The step tells the views of node mode apart: 1 shows a node, 2 a device, 3 a node of a device
// and 4 a cell. The field is set before paint(), so that the new picture finds it.
void drawingField::showNode(int i) {
    shownNode = i;
    startMode(modes::node, 1);
    paint();
}

void drawingField::showDevice(QString device) {
    shownDevice = device;
    startMode(modes::node, 2);
    paint();
}

void drawingField::showDeviceNode(QString device, int i) {
    shownDevice = device;
    shownNode = i;
    startMode(modes::node, 3);
    paint();
}

// Shares shownDevice with showDevice(); the step, 4 instead of 2, is what separates them.
void drawingField::showCell(QString device) {
    shownDevice = device;
    startMode(modes::node, 4);
    paint();
}

// Null is turned down first and without a signal, since refuses() needs the id. The pointer itself
// is kept, so the object has to live as long as its mode is in use.
bool drawingField::setMode(baseMode* m) {
    if (!m || refuses(this, m->id())) return false;
    leavePoints();
    // Both fields are set before init(), which therefore already finds the canvas in the new mode.
    addOnMode = m;
    mode = m->id();
    m->init();
    endNodeView(*this);
    return true;
}

bool drawingField::mouseMoveFunction() const { return modeIs(mode, &mouseMode::drags); }

// --- detail of the picture

static void setDetail(drawingField* drawing, quint8 level) {
    // Stored before the signal and the paint(), so listeners and picture both meet the new level.
    drawing->detailLevel = level;
    emit drawing->detailedLevelChanged(level);
    drawing->paint();
}

void drawingField::setDetailLevelAuto() { setDetail(this, 99); }
void drawingField::setDetailLevelAll() { setDetail(this, 1); }
// The stored level is one above the number in the slot's name, as 1 is taken by the slot for
// everything: setDetailLevel3() stores 4.
void drawingField::setDetailLevel1() { setDetail(this, 2); }
void drawingField::setDetailLevel2() { setDetail(this, 3); }
void drawingField::setDetailLevel3() { setDetail(this, 4); }
void drawingField::setDetailLevel4() { setDetail(this, 5); }
void drawingField::setDetailLevel5() { setDetail(this, 6); }
