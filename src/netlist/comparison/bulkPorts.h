#pragma once

#include "netlist/netList.h"

#include <map>

class drawnNames;
class netListStore;

// No layout shows the bulks of transistors. So the ports of a circuit that lead to nothing else need no metal. Fillers
// and blocks of unknown contents have ports that lead nowhere: there the name counts, if it means bulks in what is
// compared, and an end or a gate in no netlist. The bulks of two transistors are compared in netListComparison.cpp.
class bulkPorts {
 public:
    bulkPorts(netListStore& netlists, const netList& deck) : netlists(netlists), deck(deck) {}

    // Those of a cell that it doesn't show, by its own names.
    QSet<QString> of(const QString& cellname, const drawnNames& pins, const QSet<QString>& shown);
    static bool isTransistor(const netListDevice& device, bool isDefined);  // as a circuit that has devices

 private:
    enum use { bulk = 1, transistor = 2, other = 4 };
    using uses = QHash<QString, int>;  // what is on ports and global nodes, by names in small letters

    const uses& usesIn(const netList& circuit, int levels = 100);
    int useOf(const QString& name);  // in all circuits

    netListStore& netlists;
    const netList& deck;
    std::map<const netList*, uses> known = {};
    uses all = {};
};
