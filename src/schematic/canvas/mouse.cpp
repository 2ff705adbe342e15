#include "app/mouseWidget.h"
#include "render/paintPixmapThread.h"
#include "schematic/modes/sheetModes.h"
#include "schematic/schematicDisplay.h"

#include <QApplication>
#include <QMouseEvent>
#include <QPointer>

// Mouse events. What a press means is the business of the modes (modes/sheetModes.h); here stands what holds in all of
// them.

static void takePointer(schematicDisplay& d, const QSinglePointEvent* e) {
    d.lastMousePixel = e->position().toPoint();
    d.mouseButtons = e->buttons();
    d.keyModifiers = e->modifiers();
}

// Also from outside, where a dialog may have taken the release and the moves after a press.
void schematicDisplay::followPointer(const QSinglePointEvent* e) {
    mouseInside = true;
    takePointer(*this, e);
    // A hand isn't still while it clicks.
    if ((lastMousePixel - pressPixel).manhattanLength() > 3) mouseMoved = true;
}

void schematicDisplay::mousePressEvent(QMouseEvent* e) {
    mouseMoved = false;
    takePointer(*this, e);
    const bool isSecond =
        e->type() == QEvent::MouseButtonDblClick && (lastMousePixel - pressPixel).manhattanLength() <= 10;
    presses = isSecond ? presses + 1 : 1;
    if (isSecond) lastMousePixel = pressPixel;  // a hand isn't still between them
    pressPixel = panAnchor = lastMousePixel;
    cursorPos = getDUnits(lastMousePixel);
    const QPointer<schematicDisplay> alive(this);  // a press may open a dialog, and much can happen meanwhile
    const sheetMode* row = findSheetMode(mode);
    if (row && row->press) row->press(*this, e->button());
    if (alive) setMouseHelp();
}

void schematicDisplay::mouseReleaseEvent(QMouseEvent* e) {
    takePointer(*this, e);
    const QPointer<schematicDisplay> alive(this);
    if (e->button() == Qt::RightButton && !mouseMoved) {
        if (mode == editMode)
            openMenu(true);
        else
            emit rightclick();
    }
    const sheetMode* row = alive ? findSheetMode(mode) : nullptr;
    if (e->button() == Qt::LeftButton && row && row->release)
        row->release(*this, mouseMoved ? getDUnits(lastMousePixel) : getDUnits(pressPixel));
    if (alive) mouseInside ? prepareOutput() : setMouseHelp();  // what the click has left lies under the pointer
}

void schematicDisplay::mouseMoveEvent(QMouseEvent* e) {
    if (e->position().toPoint() == lastMousePixel) return;
    followPointer(e);
    if ((mouseButtons & Qt::RightButton) && mouseMoved) {
        paintThread->move(lastMousePixel.x() - panAnchor.x(), lastMousePixel.y() - panAnchor.y());
        panAnchor = lastMousePixel;
        paint();
    }
    prepareOutput();
    update();
}

// Also without a move: when a key or the view under the pointer has changed.
void schematicDisplay::prepareOutput() {
    cursorPos = getDUnits(lastMousePixel);
    const sheetMode* row = findSheetMode(mode);
    if (row && row->output && currentSheet) row->output(*this);
    setMouseHelp();
}

void schematicDisplay::enterEvent(QEnterEvent* e) {
    followPointer(e);
    keyModifiers = QGuiApplication::keyboardModifiers();  // the event knows none
    prepareOutput();
    setCursor(Qt::BlankCursor);
    update();
}

// What a menu is about stays marked while it is open.
void schematicDisplay::leaveEvent(QEvent*) {
    if (QApplication::activePopupWidget()) return;
    mouseWidget::set(helpText(0));
    mouseInside = false;
    setCursor(Qt::ForbiddenCursor);
    update();
}
