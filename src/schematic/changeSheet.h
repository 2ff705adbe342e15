#pragma once

#include <functional>

class schematicDisplay;

// How a command of the user reaches the open schematic, whether it comes from a menu or from the mouse. Nobody else has
// the sheets while it works, and the picture follows. False: somebody has them, or the memory is full, which the user
// has been told, and nothing has happened.

// What only the eye sees, such as shapes, colours and places of labels, leaves the nets and all that was found about
// them as they are.
enum class nets { follow, stay };

// Changes the current sheet as one step of the history. Its nets follow, and the schematic counts as modified. Work
// that changes nothing leaves everything as it is. Who connects both pins of a device with each other is told so, and
// who gives a part of a net another net's name by that.
bool changeSheet(schematicDisplay& d, const std::function<void()>& work, nets = nets::follow);
bool addToSheet(schematicDisplay& d, const std::function<void()>& work, nets = nets::follow);  // only adds something

// For work that the history knows nothing of, and says itself what it has changed. What only looks paints nothing.
bool haveSheets(schematicDisplay& d, const std::function<void()>& work, bool paints = true);

// Inside that, the same as changeSheet(): after a dialog, which keeps its element. Names are what the user has typed.
void editSheet(schematicDisplay& d, const std::function<void()>& work, nets = nets::follow);
