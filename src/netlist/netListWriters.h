#pragma once

#include <QString>

class netList;
class netListStore;

// Netlists as text, in fixed formats; those of the user's templates come from netList::getNetlist().

// Connections only: calls of sub-circuits, and the definitions of all that are reached. Devices that no netlist stands
// for are left out.
QString spiceText(netListStore& netlists, const netList& top);
QString qucsText(const netList& netlist, const QString& fileName);
QString allianceText(const netList& netlist);
QString dumpText(const netList& netlist);

// A node's name in a file, "nc" for none. Of nodes with one number the last one counts.
QString shownNode(const netList& netlist, int number);
