#pragma once

#include "netlist/netList.h"

#include <map>
#include <vector>

class netListStore;

// What circuits declare, ".subckt inv a y w=1u", and the numbers that stand for it, by names in small letters.
class declaredValues {
 public:
    declaredValues(netListStore& netlists, const netList& top) : netlists(netlists), top(top) {}
    using values = QHash<QString, QString>;

    const values& defaultsIn(const netList& circuit);  // one that stays where it is
    const values& ofCircuit(const netList& circuit);   // where all of its calls agree
    const values& namesIn(const netList& caller);      // these, and all that its files declare

 private:
    struct call {
        const netList* caller;
        const netListDevice* device;
    };
    QString keyOf(const QString& circuit) const;
    void findCalls();
    const netList* deck() const;
    values defaultsOf(const netList& circuit) const;

    netListStore& netlists;
    const netList& top;
    QHash<QString, std::vector<call>> calls = {};  // by their circuits
    std::map<QString, values> known = {}, names = {};
    std::map<const netList*, values> defaults = {};
};
