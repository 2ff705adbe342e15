#pragma once

#include "netlist/netListComparison.h"

class arrayNodes;
class netListStore;

// What the comparisons of a cell and of those below it have in common, and find out once.
class comparisonRun {
 public:
    comparisonRun(netListStore& netlists, const arrayNodes& arrays, const netListComparison::cellTest& isDrawn,
                  int origin)
        : netlists(netlists), arrays(arrays), isDrawn(isDrawn), origin(origin) {}
    bool isCalled(const QString& cellname);  // by a netlist of the origin that is compared with, in any letters

    netListStore& netlists;
    const arrayNodes& arrays;  // how those of the layout are connected
    const netListComparison::cellTest& isDrawn;
    QHash<QString, QString> groundPins;  // by the cells of blocks; empty for those without ground

 private:
    const int origin;
    QSet<QString> called;
};
