#pragma once

#include "netlist/comparison/bulkPorts.h"
#include "netlist/comparison/drawnNames.h"
#include "netlist/comparison/writtenDevices.h"
#include "netlist/files/declaredValues.h"

#include <functional>
#include <unordered_map>

class arrayNodes;
class cell;
class cellList;
class netListStore;
class outdatedDevices;

// What the comparisons of a cell and of those below it have in common, and find out once: above all what the netlists
// to compare with say together.
//
// A layout is compared with its netlist in this order:
// 1. The cells have their netlists from netListExtraction, in which each gate has one device (deviceTable).
// 2. The run reads what the netlists to compare with say, looks into the cells, and has the devices searched for again.
// 3. Each placed cell is compared with its own netlist, inner ones first (cellsBelow). That tells which of their pins
//    are ground, and in which of them the errors are.
// 4. A comparedCircuit has copies of the cell and its netlist, and makes them alike: lines have the component that
//    would write them (componentTexts), pins and nodes the names of the layout.
// 5. netListComparison pairs devices and nodes (deviceMatcher) and checks each pin. Where that finds errors, devices in
//    several pieces are joined (oneCircuit). Labels are evidence: there is another comparison without those that are in
//    doubt, and one with the nets as one that are joined (joinedNets). Where several places of a cell are wrong, there
//    are some that pair devices as if two pins were exchanged in it (exchangedPins). The fewest findings count.
// 6. Blocks are a short cut, unless the netlist has their names for devices. Where the comparison of these as they are
//    has errors, there is another one with those open that one side has more often, and then one without any
//    (sameLevels). The fewest errors count. Where both sides have the same blocks, the last one is a single attempt.
// 7. netListModule tells the findings, then what wasn't compared, then remarks.
class comparisonRun {
 public:
    using search = std::function<const outdatedDevices*(const comparisonRun&)>;
    comparisonRun(netListStore& netlists, const arrayNodes& arrays, cellList* firstCell, cell* top,
                  const netList& reference, const search& searchAgain);

    bool isCommon(const QString& node) const;                                  // a supply that needs no pins
    QStringList suppliesIn(const netListDevice& call, const netList& caller);  // without those that it lists

    const QSet<int>& shapesOf(cell* c);  // the nodes on which a shape lies, maybe of a placed cell

    cell* cellNamed(const QString& name) const { return below.value(name); }
    // Cells are no more than their pins when nobody has named or extracted what they consist of. A bare one counts
    // where it has a name, or labels and the netlists call it.
    bool hasContents(const QString& cellname) const { return filled.contains(cellname); }
    bool counts(const netListDevice& drawn) const;
    // Whether a cell has the name of devices, and such were found in it: these count in its place. What was placed from
    // a library stands for all that lies in it.
    bool isModel(const QString& cellname) const;
    // Whether one has shapes that only devices have, where a search has found such devices elsewhere.
    bool lacksDevices(cell* c) const;
    // A circuit as it is drawn: nets may go on through a diffusion, and what the netlist only calls is a device, in
    // place of those that stand for what is inside.
    netList drawnIn(cell* c, netList layout, const netList& reference) const;
    std::vector<cell*> cellsWithDevices(cell* top,
                                        const netList& reference) const;  // that count there; itself is the last
    const drawnNames& cellsWithoutComponent() const { return plain; }
    // Whether a component of the layout writes calls of the same circuit.
    bool isWritten(const netListDevice& call);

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
    bool isOnlyCalled(const netListDevice& drawn, const netList& reference) const;
    void lookInto(cell* top);
    void findWrittenCalls(QSet<const component*> known);  // without these

    const arrayNodes& arrays;
    const netList& top;
    std::unordered_map<const cell*, QSet<int>> shapes = {};
    QHash<QString, cell*> below = {};
    QSet<QString> filled = {}, covered = {};  // cells that have devices, and those in which devices around them lie
    QSet<int> layersOfDevices = {};           // that a search has found
    QSet<QString> cellsOfDevices = {};        // that a library has
    drawnNames plain, supplies, elements;     // the last: names that lines of devices have
    std::vector<writtenDevice> writtenCalls = {};
    QSet<QString> writtenCircuits = {};  // in small letters, without those that have the name of their device
    bool hasGround = false;
    QHash<const netList*, QStringList> inside = {};
};
