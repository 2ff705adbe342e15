#pragma once

#include "netlist/deviceTable.h"
#include "netlist/netList.h"

#include <QHash>
#include <QRegularExpression>
#include <QSet>

#include <deque>
#include <map>
#include <memory>
#include <vector>

class arrayNodes;
class cell;
class ruleMarkers;

QString mistakeOfGlobalNodes();  // for the user, where the expression in Setup is none

// Makes netlists out of the node numbers of a layout: one for a cell and one for each cell below it. Placed cells are
// the devices, labels name the nodes. Each place of an array counts as a reference of its own. Of several devices for
// one gate one counts, as deviceTable says.
class netListExtraction {
 public:
    netListExtraction(const arrayNodes& arrays, const ruleMarkers& markers, const QString& fileName, double userunits);

    std::deque<netList> extract(cell* top);  // throws workAborted when the user ends it

 private:
    struct joint {  // a node of the cell that goes on as a node of a placed cell
        int node, inner;
    };
    struct placement;

    netList of(cell* c);
    void findLoads(cell* top);
    bool isPartOfLoad(cell* c, element* device) const;
    std::vector<placement> placementsOf(cell* c);
    QStringList addLabels(cell* c, netList* list);
    void markTiedPorts(const std::vector<placement>& placed, const netList& list, const QStringList& globals);
    void nameGlobalNodes(const std::vector<placement>& placed, const QSet<int>& used, netList* list);
    static void joinPorts(std::vector<placement>* placed, int* unused, QSet<int>* used);
    netListDevice deviceOf(const placement& p, const QSet<int>& used);
    netListDevice::kinds kindOf(const netListDevice& device) const;
    bool hasPort(const netListDevice& device) const;

    // A device, and what the table has to know of it where searches have placed any.
    using row = std::shared_ptr<const deviceTable::row>;
    struct entry {
        netListDevice device;
        row where;
        std::vector<std::size_t> covers = {};  // entries
    };
    struct level {  // a cell while its netlist is made
        netList& list;
        std::vector<entry> all;
        int unused;                           // numbers from here on are free for nodes,
        QHash<int, QString> innerNames = {};  // such as those that only lie in opened cells
    };
    void open(std::size_t place, const deviceTable::upper& above, level* around);
    static bool consistsOf(const std::vector<const netListDevice*>& found, const netListDevice& placed);
    void cover(level* around);
    void choose(std::vector<entry> all, netList* list);

    const arrayNodes& arrays;
    const ruleMarkers& markers;  // are no devices
    QString fileName;
    double userunits;
    QRegularExpression isGlobal;
    std::deque<netList> made;
    QHash<QString, netList*> known;
    QSet<QString> placedCells;
    deviceTable table;
    std::map<QString, std::vector<row>> rows;              // of the devices and the parts of each cell
    QHash<QString, QSet<QString>> prefixes;                // of the devices in each cell, on whatever level
    QHash<QString, QSet<int>> outside;                     // nodes of cells that go on around them
    QHash<QString, QMultiHash<int, QString>> otherLabels;  // of nodes of cells that have another one's name
    // Nodes of cells whose capacitance to ground a device around them has, by the components of such devices.
    std::map<cell*, QHash<const component*, QSet<int>>> loads;
};
