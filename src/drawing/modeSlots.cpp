#include "app/heldKey.h"
#include "drawing/baseMode.h"
#include "drawing/drawingField.h"
#include "drawing/modes/mode.h"

// What menus and tool buttons call to choose a mode, by slot name.

static void start(drawingField* drawing, int mode, int step = 0) {
    drawing->leavePoints();
    drawing->mode = mode;
    drawing->step = step;
    drawing->setMouseHelp();
}

// The window answers with a note when nothing is selected. The mode starts all the same.
static void startOnSelection(drawingField* drawing, int mode, const char* missing = "noElementSelected") {
    emit drawing->warn(missing);
    start(drawing, mode);
}

void drawingField::setFselectMode() { start(this, 10); }
void drawingField::setFdeselectMode() { start(this, 15); }
void drawingField::setFselectModes() { start(this, only(Qt::ShiftModifier) ? 15 : 10); }
void drawingField::setPselectMode() { start(this, 20); }
void drawingField::setPdeselectMode() { start(this, 25); }
void drawingField::setPselectModes() { start(this, only(Qt::ShiftModifier) ? 25 : 20); }

void drawingField::setCselectMode() {
    reset();
    start(this, 30);
}

void drawingField::setCdeselectMode() {
    reset();
    start(this, 35);
}

void drawingField::setCselectModes() { only(Qt::ShiftModifier) ? setCdeselectMode() : setCselectMode(); }

void drawingField::setBoxMode() { start(this, 100); }
void drawingField::setPolygonMode() { start(this, 110); }
void drawingField::setTextMode() { start(this, 140); }
void drawingField::setPathMode() { start(this, 150); }
void drawingField::setRulerMode() { start(this, 180); }
void drawingField::setLengthMode() { start(this, 181); }
void drawingField::setLengthElementMode() { start(this, 182); }
void drawingField::setAngleMode() { start(this, 185); }
void drawingField::setCircleFitMode() { start(this, 188); }
void drawingField::setCircleBoxMode() { start(this, 189); }
void drawingField::setSpiralMode() { start(this, 190); }
void drawingField::setCircleMode() { start(this, 191); }
void drawingField::setSectorMode() { start(this, 192); }
void drawingField::setArcMode() { start(this, 193); }
void drawingField::setPolygonArcMode() { start(this, 194); }
void drawingField::setBezier2Mode() { start(this, 195); }
void drawingField::setBezier3Mode() { start(this, 196); }
void drawingField::setZoomMode() { start(this, 200); }
void drawingField::setCellOriginMode() { start(this, 315); }
void drawingField::setCrossMode() { start(this, 550); }
void drawingField::setSelectCellMode() { start(this, 600); }
void drawingField::setCommandMode() { start(this, 1); }

void drawingField::leaveCommandMode(int before) {
    if (mode == 1 && before != 1) start(this, before);
}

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
    start(this, 312);
}

void drawingField::setInsertPointMode() {
    hoverNode = nullptr;
    start(this, 313);
}

void drawingField::setMoveEdgeMode() {
    hoverNode = nullptr;
    start(this, 314);
}

void drawingField::setElementSizeMode() {
    leavePoints();
    mode = 183;
    reset();
    start(this, 183);
}

void drawingField::setPropertiesMode() {
    hoverFrozen = false;
    start(this, 400);
}

void drawingField::setDefaultMode(int dm) {
    defaultMode = dm;
    start(this, dm);
}

void drawingField::setDefaultMode() { start(this, defaultMode); }

void drawingField::setSelectCellModeCellUp() {
    if (only(Qt::ShiftModifier)) return cellUpGui();
    if (only(Qt::ControlModifier)) return setPreviousCellGui();
    setSelectCellMode();
}

void drawingField::setNodeMode() {
    shownNode = -1;
    start(this, 170);
}

void drawingField::showNode(int i) {
    shownNode = i;
    start(this, 170, 1);
    paint();
}

void drawingField::showDevice(QString device) {
    shownDevice = device;
    start(this, 170, 2);
    paint();
}

void drawingField::showDeviceNode(QString device, int i) {
    shownDevice = device;
    shownNode = i;
    start(this, 170, 3);
    paint();
}

void drawingField::showCell(QString device) {
    shownDevice = device;
    start(this, 170, 4);
    paint();
}

void drawingField::setMode(baseMode* m) {
    if (!m) return;
    leavePoints();
    addOnMode = m;
    mode = m->id();
    m->init();
}

bool drawingField::mouseMoveFunction() const { return modeIs(mode, &mouseMode::drags); }

// --- detail of the picture

static void setDetail(drawingField* drawing, quint8 level) {
    drawing->detailLevel = level;
    emit drawing->detailedLevelChanged(level);
}

void drawingField::setDetailLevelAuto() { setDetail(this, 99); }
void drawingField::setDetailLevelAll() { setDetail(this, 1); }
void drawingField::setDetailLevel1() { setDetail(this, 2); }
void drawingField::setDetailLevel2() { setDetail(this, 3); }
void drawingField::setDetailLevel3() { setDetail(this, 4); }
void drawingField::setDetailLevel4() { setDetail(this, 5); }
void drawingField::setDetailLevel5() { setDetail(this, 6); }
