#pragma once

#include "drawing/modes/gesture.h"
#include "schematic/changeSheet.h"
#include "schematic/modes/sheetModes.h"

class QString;

// What the press handlers of the schematic canvas share.

int gesture(const schematicDisplay& d, Qt::MouseButton button);

// Ctrl and a click, or the middle button.
bool leaves(int gesture);

// A text for what a click places; false when the user cancels.
bool askText(schematicDisplay& d, const QString& title, const QString& label, QString* text);
