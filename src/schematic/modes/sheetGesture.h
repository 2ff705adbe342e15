#pragma once

#include "drawing/modes/gesture.h"
#include "schematic/changeSheet.h"
#include "schematic/modes/sheetModes.h"

class QString;

// What the press handlers of the schematic canvas share.

int gesture(const schematicDisplay& d, Qt::MouseButton button);

// Something is begun, or hangs at the pointer. A click that may be the first of two leaves the canvas at rest.
bool isUnderWay(const schematicDisplay& d);
void dropGesture(schematicDisplay& d);  // the mode stays

// Ctrl and a click, or the middle button.
bool leaves(int gesture);

// A text for what a click places; false when the user cancels.
bool askText(schematicDisplay& d, const QString& title, const QString& label, QString* text);
