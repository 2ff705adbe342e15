#pragma once

#include "netlist/conductors.h"
#include "netlist/lettersOfLayout.h"
#include "netlist/netListComparison.h"

class netListStore;

// What the comparisons of a cell and of those below it have in common, and find out once.
class comparisonRun {
 public:
    comparisonRun(netListStore& netlists, const arrayNodes& arrays, namesInLetters drawnCells, int origin)
        : netlists(netlists), shapes(arrays), drawnCells(std::move(drawnCells)), origin(origin) {}
    bool isCalled(const QString& cellname);  // by a netlist of the origin that is compared with, in any letters

    netListStore& netlists;
    drawnNodes shapes;
    const namesInLetters drawnCells;  // of the whole design; not those that are empty
    const netListComparison::cellTest isDrawn = [this](const QString& name) { return drawnCells.contain(name); };
    QHash<QString, QString> groundPins;  // by the cells of blocks; empty for those without ground

 private:
    void findCalls();

    const int origin;
    QSet<QString> called;
};
