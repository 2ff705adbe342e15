#pragma once

#include "netlist/comparison/lvsEntry.h"
#include "netlist/netList.h"

#include <QSet>

#include <map>
#include <utility>
#include <vector>

// Nets of a netlist that are one in the layout: a short. Both sides are compared as if it was meant, so that it hides
// nothing else.
struct joinedNets {
    using texts = std::vector<std::pair<QString, int>>;  // labels, with the numbers of their nodes

    QList<int> drawn, wanted;   // nodes of both: the first ones stand for all
    QHash<int, lvsEntry> told;  // how to show a net on the conductor, and where it was found

    // The nets that the labels of each conductor name.
    static std::map<int, QList<int>> byLabels(const netList& layout, const netList& reference, const texts& labels);
    // Those whose labels meet on a conductor. A label on several ones joins these, too.
    static std::vector<joinedNets> find(const netList& layout, const netList& reference, const texts& labels);
    static void add(joinedNets found, std::vector<joinedNets>* all);
    static int findingsIn(const std::vector<joinedNets>& all);
    static void join(const std::vector<joinedNets>& all, netList* layout, netList* reference);
};

// What is known of a circuit before its pins are looked at. Several labels can be on one node, and some lie on the
// wrong one.
struct netEvidence {
    joinedNets::texts labels = {};
    std::vector<joinedNets> joined = {};  // by now, in both netlists
    QSet<int> doubtful = {};              // nodes of the layout whose labels don't count
};
