#pragma once

#include "netlist/netList.h"

class netListStore;

// Netlists as text, in fixed formats; those of the user's templates come from netList::getNetlist().

// What devices can call, by name: the netlists of an origin with their ports, sorted.
QHash<QString, netList::definition> definitionsOf(netListStore& netlists, int origin);

// Connections only: calls of sub-circuits, and the definitions of all that are reached. Devices that no netlist stands
// for are left out.
QString spiceText(netListStore& netlists, const netList& top);
QString qucsText(const netList& netlist, const QString& fileName);
QString allianceText(const netList& netlist);
QString dumpText(const netList& netlist);
