#pragma once

#include "netlist/comparison/componentTexts.h"

class cell;
class comparisonRun;

// Around it, a placed cell is a device like any other, whatever is wrong inside. So those below a cell are compared
// with their own netlists. That also tells which of their pins are ground.
struct cellsBelow {
    cellsBelow(cell* top, const netList& reference, comparisonRun& run);
    QStringList wrong;
    QStringList unknown;   // these have no netlist, or an included file has it
    QStringList unfilled;  // and these are no more than their pins, though their netlists say what is inside
    uncompared rest;
};
