#pragma once

#include "netlist/comparable.h"
#include "netlist/comparisonRun.h"

class cell;

// A cell and the netlist that it is meant to be, as copies that say all things in one way.
struct comparedCircuit {
    comparedCircuit(cell* c, const netList& layout, const netList& reference, comparisonRun& run);

    void takeOpen(const netListComparison& comparison);  // what that has left open as well

    netList drawn, wanted;
    conductors metal;
    uncompared rest;
    QHash<QString, int> labels;  // the texts of the cell, with the numbers of their nodes
    bool hasInnerGround;

 private:
    void dropNotes();
};

// Around it, a placed cell is a device like any other, whatever is wrong inside. So those below a cell are compared
// with their own netlists.
struct cellsBelow {
    cellsBelow(cell* top, const netList& reference, comparisonRun& run);
    QStringList wrong, unknown;  // these have no netlist, or an included file has it
    uncompared rest;

 private:
    void compare(cell* c, const netList& layout, const netList& circuit, comparisonRun& run);
};
