#pragma once

#include <QSet>

class arrayNodes;
class cell;
class netList;

// The nodes of a cell that are more than a text: a shape lies there, maybe of a placed cell, or a device has a pin.
class conductors {
 public:
    conductors(cell* top, const netList& extracted, const arrayNodes& arrays)
        : top(top), extracted(extracted), arrays(arrays) {}
    bool contain(int node);  // the first question looks at the whole hierarchy
    bool haveShape(int node);

 private:
    void find();

    cell* top;
    const netList& extracted;
    const arrayNodes& arrays;
    QSet<int> nodes, pins;  // of shapes, of devices
    bool areKnown = false;
};
