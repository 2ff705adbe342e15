#pragma once

#include "drawing/modes/gesture.h"
#include "schematic/modes/sheetModes.h"

#include <functional>

class QString;

// What the press handlers of the schematic canvas share.

int gesture(const schematicDisplay& d, Qt::MouseButton button);

// Ctrl and a click, or the middle button.
bool leaves(int gesture);

// Changes the current sheet as one step of the history: nobody else has the sheet meanwhile, and its nets follow when
// the work returns true. False: somebody has it, nothing was done.
bool changeSheet(schematicDisplay& d, const std::function<bool()>& work);

// The same for something new, which the picture shows at once.
void addToSheet(schematicDisplay& d, const std::function<bool()>& add);

// A text for what a click places; false when the user cancels.
bool askText(schematicDisplay& d, const QString& title, const QString& label, QString* text);
