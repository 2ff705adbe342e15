#pragma once

#include "netlist/placing/deviceCells.h"

#include <functional>
#include <map>
#include <vector>

class component;
class netList;
struct netLibrary;

// Finds layout cells for the devices of netlists: in the component libraries, then in the import libraries, which are
// read once for all netlists of a run. The caller holds the design to change it, and the netlist tool.
class libraryRun {
 public:
    libraryRun(netListModule& tool, errorreport& report);

    // Devices that are to be ignored leave the netlist. Macros of the libraries may remove it; they see it as the
    // current one.
    void findCells(netList* list);

 private:
    struct componentOfType {
        component* found = nullptr;
        QString cellname = {};  // under which it was found
        QString strength = {};  // "X4" of a cell that is made four times as strong
    };
    struct library {
        deviceCells::origin from;
        libraryRules rules;
        QStringList catalogue;  // of an Alliance library: its cells, each in a file of its own
    };

    void read(const netLibrary& entry);
    static componentOfType findComponent(const QString& type);
    static componentOfType findStronger(const QString& type);
    int useComponent(netListDevice* device);
    int useModel(netListDevice* element);
    void useCatalogue(const library& l, netList& list);
    void eachOpenDevice(netList* list, const std::function<int(netListDevice*)>& apply);

    netListModule& tool;
    errorreport& report;
    deviceCells cells;
    std::vector<library> libraries;
    std::map<QString, componentOfType> components;  // by the type of a device
    QSet<QString> placed;                           // devices of the netlist that have their cells in the layout
};
