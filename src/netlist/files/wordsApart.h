#pragma once

#include <QHash>
#include <QSet>
#include <QString>

class netList;

// The nodes of netlists that are called "gnd" and aren't the ground, by their names.
using otherGrounds = QHash<const netList*, QSet<QString>>;

// Gives the netlists of one text, their nodes and their devices words that stay apart in there: names may differ in
// their blanks only, or in their case, which SPICE doesn't look at. Global nodes have one word everywhere. The last
// netlist is the one around the others.
void setWordsApart(const QList<netList*>& netlists, bool forSpice, const otherGrounds& others = {});
