#pragma once

#include <QList>

class netList;

// Gives the netlists of one text, their nodes and their devices words that stay apart in there: names may differ in
// their blanks only, or in their case, which some simulators don't look at. Global nodes have one word everywhere.
void setWordsApart(const QList<netList*>& netlists, bool withoutCase);
