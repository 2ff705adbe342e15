#pragma once

#include "netlist/netList.h"

#include <QHash>
#include <QRegularExpression>
#include <QSet>

#include <deque>

class arrayNodes;
class cell;
class ruleMarkers;

// Makes netlists out of the node numbers of a layout: one for a cell and one for each cell below it. Placed cells are
// the devices, labels name the nodes. Each place of an array counts as a reference of its own.
QString mistakeOfGlobalNodes();  // for the user, where the expression in Setup is none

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
    std::vector<placement> placementsOf(cell* c);
    QStringList addLabels(cell* c, netList* list) const;
    void markTiedPorts(const std::vector<placement>& placed, const netList& list, const QStringList& globals);
    void nameGlobalNodes(const std::vector<placement>& placed, const QSet<int>& used, netList* list);
    static void joinPorts(std::vector<placement>* placed, int unused, QSet<int>* used);
    netListDevice deviceOf(const placement& p, const QSet<int>& used);
    bool hasPort(const netListDevice& device) const;

    const arrayNodes& arrays;
    const ruleMarkers& markers;  // are no devices
    QString fileName;
    double userunits;
    QRegularExpression isGlobal;
    std::deque<netList> made;
    QHash<QString, netList*> known;
    QSet<QString> placedCells;
};
