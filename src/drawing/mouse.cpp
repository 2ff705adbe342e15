#include "drawing/baseMode.h"
#include "drawing/canvasMenu.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "drawing/modes/tracking.h"
#include "render/paintPixmapThread.h"

#include <QApplication>
#include <QMouseEvent>
#include <QMutexLocker>
#include <QPointer>

// Mouse events. What a press means is the business of the modes (modes/modes.h); here stands what holds in all of them.
// The wheel zooms, in view.cpp.

// A hand isn't still while it clicks.
static bool isClick(const drawingField& d) { return (d.mousePixel - d.pressPixel).manhattanLength() <= 3; }

static void takePointer(drawingField& d, QMouseEvent* e) {
    d.mousePixel = e->position().toPoint();
    d.mouseButtons = e->buttons();
    d.pressedHere &= e->buttons();
    d.keyModifiers = e->modifiers();
}

// What only changes the view or opens a menu goes on beside a macro.
static bool refuses(drawingField& d, Qt::MouseButton button) {
    return button != Qt::RightButton && d.mode != modes::zoom && d.refusesInput();
}

void drawingField::mousePressEvent(QMouseEvent* e) {
    mouseMoved = false;
    takePointer(*this, e);
    mousePos = getDUnits(mousePixel);
    pressPixel = lastMovePixel = mousePixel;
    if (refuses(*this, e->button())) return void(pressState = -1);
    pressedHere |= e->button();
    framed.reset();
    pressKeys = keyModifiers;
    pressStep = step;
    heedChanges(*this);
    const bool mayDrag = e->button() == Qt::LeftButton && !mouseMoveFunction();
    const mouseMode* row = findMode(mode);
    const QPointer<drawingField> alive(this);  // a press may open a dialog, and much can happen meanwhile
    if (mode > 600 && addOnMode) {
        addOnMode->mousePressed();
    } else if (row && row->press) {
        row->press(*this, e->button());
    }
    if (!alive) return;
    if (mayDrag && (mouseButtons & Qt::LeftButton)) dragTimer.start();  // the press may have taken longer than that
    pressMode = mode;
    setMouseHelp();
}

static bool opensOwnMenu(const drawingField& d) { return modeIs(d.mode, &mouseMode::selects) && d.step <= 1; }

void drawingField::mouseReleaseEvent(QMouseEvent* e) {
    const bool isOwn = pressedHere & e->button();
    takePointer(*this, e);
    if (!isOwn) return;  // a double click has closed a dialog above the canvas
    const QPoint position = getDUnits(isClick(*this) ? pressPixel : mousePixel);
    if (e->button() == Qt::RightButton && !mouseMoved) {
        if (opensOwnMenu(*this)) {
            openCanvasMenu(*this);
        } else {
            emit rightclick();
        }
    }
    dragTimer.stop();
    const mouseMode* row = findMode(mode);
    const bool dragEnds = e->button() == Qt::LeftButton || (e->button() == Qt::MiddleButton && row && row->dragsBoth);
    const mouseMode* begun = findMode(pressMode);  // a macro may have the canvas since
    if (dragEnds && begun && begun->release && refuses(*this, e->button())) return;
    if (dragEnds && row && row->release) row->release(*this, position);
    if (mode <= 600 || !addOnMode) return;
    mouseButtons = e->button();  // an add-on mode asks which button it was
    mousePos = position;
    addOnMode->mouseReleased();
    mouseButtons = e->buttons();
}

// The second of two quick presses may mean something else than the first one.
static bool isPress(const drawingField& d, const QMouseEvent& e) {
    const int way = (e.position().toPoint() - d.pressPixel).manhattanLength();
    const bool afterKey = d.mode != d.pressMode && way <= QApplication::startDragDistance();
    const bool hasOwnKeys = d.mode > 600 || modeIs(d.mode, &mouseMode::placesCell);  // such as to turn the cell
    const bool withKeys = hasOwnKeys && (e.modifiers() | d.pressKeys);
    return afterKey || withKeys || d.pressState == cycling || e.button() != Qt::LeftButton;
}

void drawingField::mouseDoubleClickEvent(QMouseEvent* e) {
    if (isPress(*this, *e)) return mousePressEvent(e);
    pressedHere |= e->button();
    mouseButtons = e->buttons();
    keyModifiers = e->modifiers();
    mousePos = getDUnits(e->position().toPoint());
    const bool hasEnded = pressState == -1;  // the first press: a move, for example
    pressState = -1;                         // its release is no click
    const bool hasBegun = pressStep == 0;    // the first press: a shape
    if (!hasBegun && !((keyModifiers | pressKeys) & ~Qt::ShiftModifier) && endShape(*this)) pressedHere = {};
    if (!opensOwnMenu(*this) || (mode == modes::normal && step != 1)) return;
    mouseButtons = Qt::NoButton;  // a dialog takes the release
    findHovered(*this, everything);
    if (keyModifiers == Qt::NoModifier && !hasEnded) contextProperties();
    if (keyModifiers == Qt::ShiftModifier) contextCellUp();
    if (keyModifiers == Qt::ControlModifier) contextCellDown();
    pressState = -1;
}

// --- Moving ---

static void pan(drawingField& d, QPoint way) {
    {
        QMutexLocker lock(&d.paintThread->viewMutex);
        d.paintThread->move(way.x(), way.y());
    }
    d.lastMovePixel = d.mousePixel;
    d.paint();
}

void drawingField::mouseMoveEvent(QMouseEvent* e) {
    if (e->position().toPoint() == mousePixel) return;
    mouseInside = true;
    takePointer(*this, e);
    if (!isClick(*this)) mouseMoved = true;
    const bool modeFollows = mouseMoveFunction() && (mouseButtons & Qt::LeftButton);
    const bool pans = (mouseButtons & Qt::RightButton) && mouseMoved && !modeFollows;
    const QPoint shift = mousePixel - lastMovePixel;
    if (pans) pan(*this, shift);  // first: what lies under the pointer moves along
    mousePos = getDUnits(mousePixel);

    const int way = (mousePixel - pressPixel).manhattanLength();
    if (way > 64 * QApplication::startDragDistance() && mouseButtons == Qt::LeftButton) startDrag();

    if (!isClick(*this)) endCycling(*this);
    const mouseMode* row = findMode(mode);
    if (row && row->hover && pressState != cycling) row->hover(*this);
    prepareOutput();
    if (pans) emit mousePosDifChange(mousePos, shift);
    update();
}

// Also without a move: when a key or the view under the pointer has changed.
void drawingField::prepareOutput() {
    mousePos = getDUnits(mousePixel);
    const mouseMode* row = findMode(mode);
    if (mode > 600 && addOnMode) {
        addOnMode->prepareOutput();
    } else if (row && row->output) {
        row->output(*this);
    }
    setMouseHelp();
}
