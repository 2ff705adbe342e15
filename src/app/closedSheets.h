#pragma once

class QString;
class razive;
class schematic;

// The sheets of a schematic whose window was closed still belong to the layout beside it, which goes on: the next
// schematic there has them again, from their files. Those of a bundle belong to its layout before anybody has seen
// them.
namespace closedSheets {

schematic* orOpen(razive* window);  // the schematic beside the window, also a closed one; null for none
void forget(razive* window);        // its design has gone
// Asks the user where a save to that file would take other sheets away, or bring some of others. Any thread.
bool mayReplace(razive* window, const QString& file);

}  // namespace closedSheets
