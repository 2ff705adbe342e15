#pragma once

#include "netlist/netList.h"

#include <vector>

class netListStore;

// The name of what a device calls, without the values that stand behind it where its file doesn't define that.
QString circuitName(const netListDevice& device);
// The one that a library gave it, or else that of this name. An element has that of its model: "M1 d g s b nch w=2u".
QString layoutCellOf(const netListDevice& device);
// What a name stands for in a netlist: another one, or a circuit in a file that its deck includes. Null for none.
const netList* circuitNamed(const QString& name, const netList& caller, netListStore& netlists);
const netList* circuitOf(const netListDevice& device, const netList& caller, netListStore& netlists);
// One that an included file defines knows nothing of its deck. As if that had it, for whoever works with it alone.
netList inDeck(netList circuit, const netList& deck);

// A netlist and all that it calls. The deck is the one that calls it, or itself.
std::vector<const netList*> circuitsBelow(const netList& top, const netList& deck, netListStore& netlists);

// The global nodes in a netlist and in all that it calls: no pin tells of them.
QStringList globalNodesIn(const netList& top, const netList& deck, netListStore& netlists);
QHash<QString, QStringList> globalNodesInCalls(const netList& deck, netListStore& netlists);  // by the called cells
