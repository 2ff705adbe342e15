#pragma once

#include <QStringList>

class component;
class componentPlacement;
class schematicDisplay;

// A schematic has the blocks that it places: its file needs them. What the current sheet places by a name that no sheet
// here has comes along from another schematic, with what lies inside; null for nowhere. The caller has the lock.
void bringBlocks(schematicDisplay& d, schematicDisplay* from);

// The sheets go unsaved: their blocks in libraries go on with the names of the file.
void giveUpBlockNames(const schematicDisplay& d);

// Whether a component stands for the current sheet or for one that holds it, at any depth: placed there, it would hold
// itself. Also one whose sheet can't come along now. The user learns that it stays out. The caller has a lock.
bool refused(const schematicDisplay& d, const component* placed);

schematicDisplay* ownerOf(const component* block);  // the open schematic with its sheet; null for none

// Where a schematic places a block; "sheet/device" by their names. The caller has a lock.
QList<componentPlacement*> placementsOf(const component* block, const schematicDisplay& d);
QStringList placesOf(const component* block, const schematicDisplay& d);

// Says which library goes on with what it has of the block when its schematic is saved; empty for none.
QString keptByLibrary(const component* block);
