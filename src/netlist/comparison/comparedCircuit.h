#pragma once

#include "netlist/comparison/comparisonRun.h"
#include "netlist/comparison/componentTexts.h"
#include "netlist/comparison/netListComparison.h"
#include "netlist/comparison/sameLevels.h"

#include <map>

// What a comparison of a cell with its netlist has found out. The copies of both keep it as the states of their nodes
// and devices.
struct comparedResult {
    // What a layout calls the ground inside, which no pin of the netlist tells of; empty for none.
    QString groundPin(const netList& layout) const;

    netList drawn, wanted;
    std::vector<lvsEntry> findings = {};
    int errors = 0;                             // findings that are about more than the names of devices,
    int joined = 0;                             // and those of them that only say which labelled nets are joined
    std::vector<joinedNets> shorts = {};        // that only pins tell of
    QSet<int> disputed = {};                    // nodes of the layout whose labels may be exchanged
    std::vector<exchangedPins> exchanges = {};  // that may be in cells
    QStringList namesBefore = {};               // of the drawn nodes: some have got one from the netlist since
    QSet<int> metal = {};                       // nodes on which a shape or a pin of a device lies
    QSet<QString> cells = {};                   // that stay devices
    uncompared rest = {};
    namesOnSheet names = {};
    int otherNames = 0;                // as netListComparison counts them
    int ground = -1, groundNode = -1;  // of the netlist, and of the layout
    QSet<QString> transistors = {};    // drawn cells that components have for them
};

// A cell and the netlist that it is meant to be, as copies that say all things in one way: what is the same has one
// name, in the letters of the layout; ground is one node; supplies are pins, though no call lists them. Who compares
// them needs to know nothing of files.
class comparedCircuit : comparedResult {
 public:
    static comparedResult compare(cell* c, const netList& layout, const netList& reference, comparisonRun& run);

 private:
    comparedCircuit(cell* c, const netList& layout, const netList& reference, comparisonRun& run,
                    sameLevels::openings which);
    struct placedCell {
        explicit placedCell(bool haveCase) : pins(haveCase) {}
        drawnNames pins;  // by its labels
        QStringList labels;
        QStringList shown;  // pins on which something is
        QString ground;
        QSet<QString> metal, bulks;                   // pins on which a shape lies, and those that need none
        QHash<qsizetype, const netListDevice*> like;  // one with so many pins
        QSet<QString> ports;                          // by its netlist and by its calls
        bool hasComponent = false, hasNetlist = false;
        bool isUndefined = false;      // nobody tells which of its pins the nodes of a call are
        int passives = 0, others = 0;  // that the netlist has for it
    };

    void nameAlike();
    void noteParts();
    void takeElements();
    void takeParameters();
    void findGround();
    void joinNodes(qsizetype gone, qsizetype kept);
    bool hasLabel(const QString& name) const;
    void nameNodes();
    void measureDrawn();
    void readSizes();
    void findPlacedCells();
    bool isTransistor(const netListDevice& device) const;
    QString cellIn(const netListDevice& device) const;
    placedCell* placedFor(const netListDevice& device);
    QStringList portsOf(const netListDevice& call) const;
    void namePins();
    void turnPassives();
    void dropBulk(netListDevice* device, placedCell* cell) const;
    int listSupply(const QString& pin);
    void listSupplies();
    void dropBulks(const QSet<int>& before);
    void openPins();
    void dropNotes();
    // These leave the circuit as it is: each attempt has copies of its own. Where the blocks are the same on both
    // sides, there is only one unless that has fewer errors than this.
    comparedResult best(int errorsBefore) const;
    comparedResult comparedBy(const netEvidence& known, const exchangedPins& exchanged = {}) const;
    namesOnSheet namesFor(const netList& drawn, const netListComparison& comparison) const;

    const netList& reference;
    comparisonRun& run;
    const sameLevels levels;
    QSet<int> shapes;                                    // nodes on which one lies
    std::vector<netListComparison::junction> junctions;  // of nodes that meet in a device
    const bool haveCase;
    netListComparison::texts labels;
    bool isGroundListed = false;    // only the drawn cells have it
    drawnNames nodes, placedCells;  // the former are those of the netlist
    QSet<int> connected;            // of these, by their numbers
    std::map<QString, placedCell> placed;
};
