#pragma once

class comparisonRun;
class netList;

// A block may have a ground symbol inside. No pin tells of it, but in the layout its ground has to be joined to that of
// all others. Tells the pins of the placed cells which node that is.
bool hasInnerGround(const netList& block);
void joinGroundPins(netList* drawn, netList* wanted, comparisonRun& run);
