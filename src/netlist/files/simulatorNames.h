#pragma once

#include "netlist/netList.h"

// The names of a netlist's devices in a file for simulators, which stop at the second device of a name. Devices without
// one are numbered, and so are those of a layout that share theirs: copies, and the places of an array. Open pins have
// a node each, since equal names would join them.
class simulatorNames {
 public:
    explicit simulatorNames(const netList& netlist) : netlist(netlist) {}

    QString next(const netListDevice& device);  // each device is asked for once
    QString node(int number);                   // without blanks; of nodes with one number the last one
    QString openNode();
    static bool isUnnamed(const QString& name);  // none, or what stands for none in such a file
    static bool isOpenNode(const QString& name);
    static bool isGround(const QString& name);

 private:
    const netList& netlist;
    QHash<QString, int> used;
    int open = 0;
};
