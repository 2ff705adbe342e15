/*
 * Tells whether a gesture is unfinished, ends it, and asks for texts on behalf of the press
 * functions.
 */
#include "schematic/modes/sheetGesture.h"

#include "schematic/canvas/pastedCopies.h"
#include "schematic/schematicDisplay.h"

#include <QInputDialog>
#include <QPointer>

int gesture(const schematicDisplay& d, Qt::MouseButton button) { return gesture(button, d.keyModifiers); }

bool isUnderWay(const schematicDisplay& d) { return d.step > (d.mode == schematicDisplay::editMode ? 1 : 0); }

void dropGesture(schematicDisplay& d) {
    d.step = 0;
    // Goes together with the step, since both describe the same unfinished shape.
    d.points.clear();
    d.pasted.reset();
    d.mouseInside ? d.prepareOutput() : d.setMouseHelp();
    d.update();
}

bool leaves(int gesture) { return gesture == ctrlClick || gesture == middleClick; }

// The press never sees its release: nothing may wait for it.
bool askText(schematicDisplay& d, const QString& title, const QString& label, QString* text) {
    d.mouseButtons = {};
    // The dialog runs its own event loop, in which the canvas may be destroyed. The pointer then
    // turns null, and the caller gets false even for an accepted text.
    const QPointer<schematicDisplay> alive(&d);
    bool accepted = false;
    *text = QInputDialog::getText(&d, title, label, QLineEdit::Normal, *text, &accepted);
    return accepted && alive;
}
