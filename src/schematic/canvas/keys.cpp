/*
 * Switches the canvas between its modes and looks at key events before the watched object gets
 * them. The set methods end in enterMode, which resets what was begun and refreshes what is drawn
 * at the pointer. A key press passes Escape, Tab, the shortcuts of the menus and the modifiers in
 * this order; Tab and a shortcut that was run go no further.
 */
#include "components/component.h"
#include "components/components.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QKeyEvent>
#include <QThread>

// Modes, and the keys that mean something in each of them.

void schematicDisplay::enterMode(int number) {
    // From another thread the call is queued and returns at once, so the mode hasn't changed yet
    // when the caller goes on.
    if (QThread::currentThread() != thread()) {
        QMetaObject::invokeMethod(
            this, [=, this] { enterMode(number); }, Qt::QueuedConnection);
        return;
    }
    mode = number;
    reset();
    // prepareOutput looks up its work by the mode, which therefore has to be set before.
    mouseInside ? prepareOutput() : setMouseHelp();
    update();
}

void schematicDisplay::setPlaceComponentMode(component* c) {
    // A block is exchanged for this schematic's own one of the same name, if there is a sheet for
    // it. When the lock can't be had, the component stays as given.
    if (c && c->getLibrary() == components::internalLibrary && mutexReadTryLock()) {  // another schematic has one, too
        if (const sheet* own = findBlock(c->getName())) c = own->subComponent;
        mutexReadUnlock();
    }
    placeComponent = c;
    enterMode(sheetModes::placeComponent.number);
}

// Also where Escape and the menu's Cancel lead; unlike the other modes it takes the highlighting
// away.
void schematicDisplay::setEditMode() {
    highlightDevice.clear();
    highlightNode.clear();
    enterMode(editMode);
}

void schematicDisplay::setZoomMode() { enterMode(sheetModes::zoom.number); }
void schematicDisplay::setWireMode() { enterMode(wireMode); }
void schematicDisplay::setBusMode() { enterMode(sheetModes::bus.number); }
void schematicDisplay::setLabelNodeMode() { enterMode(sheetModes::labelNode.number); }
void schematicDisplay::setPortMode() { enterMode(sheetModes::port.number); }
void schematicDisplay::setBusPortMode() { enterMode(sheetModes::busPort.number); }
void schematicDisplay::setGroundMode() { enterMode(sheetModes::ground.number); }
void schematicDisplay::setLineMode() { enterMode(sheetModes::line.number); }
void schematicDisplay::setPolygonMode() { enterMode(sheetModes::polygon.number); }
void schematicDisplay::setRectMode() { enterMode(sheetModes::rectangle.number); }
void schematicDisplay::setCircleMode() { enterMode(sheetModes::circle.number); }
void schematicDisplay::setArcMode() { enterMode(sheetModes::arc.number); }
void schematicDisplay::setTextMode() { enterMode(sheetModes::text.number); }

bool schematicDisplay::eventFilter(QObject* watched, QEvent* e) {
    if (e->type() != QEvent::KeyPress && e->type() != QEvent::KeyRelease) return QWidget::eventFilter(watched, e);

    const auto* key = static_cast<QKeyEvent*>(e);
    const bool pressed = e->type() == QEvent::KeyPress;
    // The first Escape during a gesture drops that and leaves the mode alone. The next one goes
    // back to editing.
    if (key->key() == Qt::Key_Escape && pressed) isUnderWay(*this) ? dropGesture(*this) : setEditMode();
    if (key->key() == Qt::Key_Tab) {
        if (pressed) {
            mode = 1;
            emit tabPressed();
            setMouseHelp();
            update();
        }
        return true;  // it would take the focus away
    }
    if (pressed && runKey(QKeySequence(key->keyCombination()))) return true;
    const bool modifier = key->key() == Qt::Key_Shift || key->key() == Qt::Key_Control || key->key() == Qt::Key_Alt;
    // A held key repeats its press without changing the modifiers. The output is prepared anew
    // because it may depend on them even if the pointer rests.
    if (modifier && !key->isAutoRepeat()) {
        keyModifiers = key->modifiers();
        if (mouseInside) prepareOutput();
        update();
    }
    return QWidget::eventFilter(watched, e);
}
