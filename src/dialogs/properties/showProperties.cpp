/*
 * Opens the fitting dialog for each kind of element and passes its result to propertiesDone(),
 * whose answer goes back to the caller. run() does the common part: it fills the dialog and waits
 * until the user ends it. A single reference can take a second round, when it becomes an array
 * that is then adjusted in a dialog of its own.
 */
#include "database/box.h"
#include "database/cellEditing.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "dialogs/properties/boxproperties.h"
#include "dialogs/properties/cellrefarrayproperties.h"
#include "dialogs/properties/cellrefproperties.h"
#include "dialogs/properties/pathproperties.h"
#include "dialogs/properties/polygonproperties.h"
#include "dialogs/properties/textproperties.h"
#include "drawing/drawingField.h"

// How each kind of element opens its property dialog.

template <typename dialogType, typename... Arguments>
static int run(dialogType&& dialog, Arguments... arguments) {
    // The dialog is a temporary of the caller and lives until the caller's whole expression is
    // done, so it outlasts exec().
    dialog.setElement(arguments...);
    return dialog.exec();
}

static QString unit(const drawingField* d) { return userLength(*d).unit; }

bool box::showProperties(elementList* node, drawingField* d, bool) {
    return propertiesDone(node, run(boxproperties(d->userunits, unit(d)), this));
}

bool path::showProperties(elementList* node, drawingField* d, bool plain) {
    // With plain, the dialog shows bare points even if the path follows an arc.
    return propertiesDone(node, run(pathproperties(d->userunits, unit(d)), this, plain));
}

bool polygon::showProperties(elementList* node, drawingField* d, bool plain) {
    return propertiesDone(node, run(polygonproperties(d->userunits, unit(d)), this, plain));
}

bool txt::showProperties(elementList* node, drawingField* d, bool) {
    return propertiesDone(node, run(textproperties(d, unit(d)), this));
}

// An array that has just been made: undo takes it back with what made it.
static void adjust(elementList* node, drawingField* d) {
    // The node is the one that holds the new array, not the one of the reference it came from.
    auto* const array = node->thisElement->getCellrefArray();
    // The node is emptied if propertiesDone() reports the array as replaced.
    if (array->propertiesDone(node, run(cellrefarrayproperties(d), array))) emptyNode(node);
}

bool cellref::showProperties(elementList* node, drawingField* d, bool) {
    // The result is kept because isReplaced alone doesn't tell an array from other outcomes.
    const int result = run(cellrefproperties(d), this);
    const bool isReplaced = propertiesDone(node, result);
    // The array is expected in the node after this one.
    if (isReplaced && result == cellrefproperties::arrayResult) adjust(node->nextElement, d);
    return isReplaced;
}

bool cellrefArray::showProperties(elementList* node, drawingField* d, bool) {
    return propertiesDone(node, run(cellrefarrayproperties(d), this));
}
