#pragma once

#include <QList>

class netList;

// Gives the netlists of one text, their nodes and their devices words that stay apart in there: names may differ in
// their blanks only, or in their case, which SPICE doesn't look at. Global nodes have one word everywhere. The last
// netlist is the one around the others.
void setWordsApart(const QList<netList*>& netlists, bool forSpice);
