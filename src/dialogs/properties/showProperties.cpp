#include "database/box.h"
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
#include "drawing/editProperties.h"

// How each kind of element opens its property dialog.

template <typename dialogType, typename... Arguments>
static int run(drawingField* drawing, dialogType&& dialog, Arguments... arguments) {
    dialog.beforeChange = [drawing] { beginPropertyChange(*drawing); };
    dialog.setElement(arguments...);
    return dialog.exec();
}

static QString unit(const drawingField* d) { return userLength(*d).unit; }

bool box::showProperties(elementList* node, drawingField* d, bool) {
    return propertiesDone(node, run(d, boxproperties(d->userunits, unit(d)), this));
}

bool path::showProperties(elementList* node, drawingField* d, bool plain) {
    return propertiesDone(node, run(d, pathproperties(d->userunits, unit(d)), this, plain));
}

bool polygon::showProperties(elementList* node, drawingField* d, bool plain) {
    return propertiesDone(node, run(d, polygonproperties(d->userunits, unit(d)), this, plain));
}

bool txt::showProperties(elementList* node, drawingField* d, bool) {
    return propertiesDone(node, run(d, textproperties(d, unit(d)), this));
}

bool cellref::showProperties(elementList* node, drawingField* d, bool) {
    return propertiesDone(node, d, run(d, cellrefproperties(d), this));
}

bool cellrefArray::showProperties(elementList* node, drawingField* d, bool) {
    return propertiesDone(node, run(d, cellrefarrayproperties(d), this));
}
