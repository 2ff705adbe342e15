#include "app/heldKey.h"
#include "drawing/baseMode.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"

// What menus and tool buttons call to choose a mode, by slot name.

// The picture still shows the net that was clicked.
static void endNodeView(drawingField& d) {
    constexpr int nodeView = 170;
    if (d.paintedMode == nodeView && d.mode != nodeView) d.paint();
}

void drawingField::enterMode(int newMode, int newStep) {
    leavePoints();
    if (newMode == 1 && mode != 1) {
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
    if (!drawing->refusesInput()) return false;
    emit drawing->newMode(mode);
    emit drawing->newMode(drawing->mode);
    return true;
}

// Corners go with their mode, which surprises who has found no way to finish the shape.
static void tellDropped(drawingField& d) {
    if (!isWholeShape(d)) return;
    emit d.message(drawingField::tr("Dropped. A double click or Return ends a shape."));
    d.update();  // the pointer may rest
}

bool drawingField::startMode(int newMode, int newStep) {
    if (refuses(this, newMode)) return false;
    if (newMode != 1) tellDropped(*this);  // a command takes them
    enterMode(newMode, newStep);
    return true;
}

// The window answers with a note when nothing is selected. The mode starts all the same.
static void startOnSelection(drawingField* drawing, int mode, const char* missing = "noElementSelected") {
    emit drawing->warn(missing);
    drawing->startMode(mode);
}

void drawingField::setFselectMode() { startMode(10); }
void drawingField::setFdeselectMode() { startMode(15); }
void drawingField::setFselectModes() { startMode(only(Qt::ShiftModifier) ? 15 : 10); }
void drawingField::setPselectMode() { startMode(20); }
void drawingField::setPdeselectMode() { startMode(25); }
void drawingField::setPselectModes() { startMode(only(Qt::ShiftModifier) ? 25 : 20); }

void drawingField::setCselectMode() {
    if (startMode(30)) reset();
}

void drawingField::setCdeselectMode() {
    if (startMode(35)) reset();
}

void drawingField::setCselectModes() { only(Qt::ShiftModifier) ? setCdeselectMode() : setCselectMode(); }

void drawingField::setBoxMode() { startMode(100); }
void drawingField::setPolygonMode() { startMode(110); }
void drawingField::setTextMode() { startMode(140); }
void drawingField::setPathMode() { startMode(150); }
void drawingField::setRulerMode() { startMode(180); }
void drawingField::setLengthMode() { startMode(181); }
void drawingField::setLengthElementMode() { startMode(182); }
void drawingField::setAngleMode() { startMode(185); }
void drawingField::setCircleFitMode() { startMode(188); }
void drawingField::setCircleBoxMode() { startMode(189); }
void drawingField::setSpiralMode() { startMode(190); }
void drawingField::setCircleMode() { startMode(191); }
void drawingField::setSectorMode() { startMode(192); }
void drawingField::setArcMode() { startMode(193); }
void drawingField::setPolygonArcMode() { startMode(194); }
void drawingField::setBezier2Mode() { startMode(195); }
void drawingField::setBezier3Mode() { startMode(196); }
void drawingField::setZoomMode() { startMode(200); }
void drawingField::setCellOriginMode() { startMode(315); }
void drawingField::setCrossMode() { startMode(550); }
void drawingField::setSelectCellMode() { startMode(600); }
void drawingField::setCommandMode() { startMode(1); }

void drawingField::setMirrorMode() { startOnSelection(this, 300); }
void drawingField::setMoveXMode() { startOnSelection(this, 308); }
void drawingField::setMoveYMode() { startOnSelection(this, 309); }
void drawingField::setMoveMode() { startOnSelection(this, 310); }
void drawingField::setRotateMode() { startOnSelection(this, 320); }
void drawingField::setCopyMode() { startOnSelection(this, 330); }
void drawingField::setScaleMode() { startOnSelection(this, 350); }
void drawingField::setAlignCenterMode() { startOnSelection(this, 500); }
void drawingField::setAlignCenterXMode() { startOnSelection(this, 501); }
void drawingField::setAlignCenterYMode() { startOnSelection(this, 502); }
void drawingField::setCenterMode() { startOnSelection(this, 503); }
void drawingField::setCenterXMode() { startOnSelection(this, 504); }
void drawingField::setCenterYMode() { startOnSelection(this, 505); }
void drawingField::setAlignLeftMode() { startOnSelection(this, 510); }
void drawingField::setAlignRightMode() { startOnSelection(this, 512); }
void drawingField::setAlignTopMode() { startOnSelection(this, 514); }
void drawingField::setAlignBottomMode() { startOnSelection(this, 516); }
void drawingField::setAlignValueMode() { startOnSelection(this, 520); }
void drawingField::setCutMode() { startOnSelection(this, 340, "noShapeSelected"); }

void drawingField::setMovePointMode() {
    hoverNode = nullptr;
    startMode(312);
}

void drawingField::setInsertPointMode() {
    hoverNode = nullptr;
    startMode(313);
}

void drawingField::setMoveEdgeMode() {
    hoverNode = nullptr;
    startMode(314);
}

void drawingField::setElementSizeMode() {
    if (startMode(183)) reset();
}

void drawingField::setPropertiesMode() {
    hoverFrozen = false;
    startMode(400);
}

void drawingField::setDefaultMode(int dm) {
    defaultMode = dm;
    startMode(dm);
}

void drawingField::setDefaultMode() { startMode(defaultMode); }

void drawingField::setSelectCellModeCellUp() {
    if (only(Qt::ShiftModifier)) return cellUpGui();
    if (only(Qt::ControlModifier)) return setPreviousCellGui();
    setSelectCellMode();
}

void drawingField::setNodeMode() {
    shownNode = -1;
    startMode(170);
}

void drawingField::showNode(int i) {
    shownNode = i;
    startMode(170, 1);
    paint();
}

void drawingField::showDevice(QString device) {
    shownDevice = device;
    startMode(170, 2);
    paint();
}

void drawingField::showDeviceNode(QString device, int i) {
    shownDevice = device;
    shownNode = i;
    startMode(170, 3);
    paint();
}

void drawingField::showCell(QString device) {
    shownDevice = device;
    startMode(170, 4);
    paint();
}

bool drawingField::setMode(baseMode* m) {
    if (!m || refuses(this, m->id())) return false;
    leavePoints();
    addOnMode = m;
    mode = m->id();
    m->init();
    endNodeView(*this);
    return true;
}

bool drawingField::mouseMoveFunction() const { return modeIs(mode, &mouseMode::drags); }

// --- detail of the picture

static void setDetail(drawingField* drawing, quint8 level) {
    drawing->detailLevel = level;
    emit drawing->detailedLevelChanged(level);
    drawing->paint();
}

void drawingField::setDetailLevelAuto() { setDetail(this, 99); }
void drawingField::setDetailLevelAll() { setDetail(this, 1); }
void drawingField::setDetailLevel1() { setDetail(this, 2); }
void drawingField::setDetailLevel2() { setDetail(this, 3); }
void drawingField::setDetailLevel3() { setDetail(this, 4); }
void drawingField::setDetailLevel4() { setDetail(this, 5); }
void drawingField::setDetailLevel5() { setDetail(this, 6); }
