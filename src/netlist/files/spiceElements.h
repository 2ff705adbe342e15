#pragma once

#include <QStringList>

class netListDevice;

// How many nodes an element has, by its letter; 0 for letters that are none.
struct spiceNodes {
    int least, most;
};
spiceNodes spiceNodesOf(QChar letter);

// The elements of a SPICE file keep their letter in front of what stands behind the nodes: "R 10k". Their pins have a
// place, but no name.
bool isSpiceElement(const netListDevice& device);
bool isSpiceSource(const netListDevice& device);  // which no layout has
// The letter in its file, also when it has got a cell and names for its pins since; none for a call.
QChar spiceLetterOf(const netListDevice& device);
// What a call may be that nobody defines: letters of elements, the likeliest one first. Its name tells it, as in XM1 or
// XMP2, or else a W or L and the number of its nodes. Empty for a block.
QString elementsLike(const netListDevice& device);
// How many nodes its line has. Open pins behind them are those that a file left out.
int spiceNodeCount(const netListDevice& element);

// Those of the statements of a netlist that the definitions in it need as well.
QStringList spiceDeclarations(const QStringList& models);
