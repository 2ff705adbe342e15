#pragma once

#include "netlist/comparison/bulkPorts.h"
#include "netlist/comparison/drawnNames.h"
#include "netlist/files/declaredValues.h"

#include <unordered_map>

class arrayNodes;
class cell;
class cellList;
class netListStore;
class outdatedDevices;

// What the comparisons of a cell and of those below it have in common, and find out once: above all what the netlists
// to compare with say together.
class comparisonRun {
 public:
    comparisonRun(netListStore& netlists, const arrayNodes& arrays, cellList* firstCell, const netList& reference);

    bool isCommon(const QString& node) const;                                  // a supply that needs no pins
    QStringList suppliesIn(const netListDevice& call, const netList& caller);  // without those that it lists

    const QSet<int>& shapesOf(cell* c);  // the nodes on which a shape lies, maybe of a placed cell

    netListStore& netlists;
    declaredValues declared;
    bulkPorts bulks;
    drawnNames cells;                          // of the whole design; not those that are empty
    drawnNames called, defined;                // by the netlists
    QHash<QString, QString> models = {};       // as modelsIn() has them
    QSet<QString> transistors = {};            // cells that components have for them
    QHash<QString, QString> groundPins = {};   // by the cells of blocks whose ground no pin tells of
    const outdatedDevices* devices = nullptr;  // of the layout, as a search has found them again

 private:
    void add(const netList& n);

    const arrayNodes& arrays;
    std::unordered_map<const cell*, QSet<int>> shapes = {};
    drawnNames supplies;
    bool hasGround = false;
    QHash<const netList*, QStringList> inside = {};
};
