#pragma once

#include "netlist/netList.h"

#include <QMap>

#include <functional>
#include <optional>
#include <utility>

// A device, and by which share its value in the layout is more than that of the netlist.
using measuredValue = std::pair<QString, double>;

// What a comparison leaves out.
struct uncompared {
    // Those of an unknown kind, with the components that they were taken for: their devices may be others.
    QMap<QString, QStringList> models;
    QList<std::pair<QString, QString>> values;  // by the names of their devices
    QMap<QString, QString> ofCalls;             // values, by what is called with them,
    QMap<QString, QString> ofModels;            // and such of transistors that have others to compare
    QStringList undefined;                      // called cells, of whose pins nothing tells the order
    QStringList parts;                          // drawn cells that count as parts of devices though they join nets
    QStringList guessed;                        // devices whose pins nobody knows by name
    QStringList files;                          // included ones with devices
    QStringList sizes;                          // drawn cells of transistors that don't tell their W and L,
    QStringList anySizes;                       // and those that stand for any
    QStringList sameModels;                     // "nch = nmos": names of one model, as far as anybody can know
    QStringList idle;                           // drawn devices that do nothing, and that the netlist lacks,
    QStringList idleThere;                      // and resistors of the netlist that the layout lacks
    QList<measuredValue> measured;              // resistors

    void add(const uncompared& other, const QString& block = {});  // of a placed cell
    void addModel(const QString& name, const QStringList& components);
};

// What its definition says of a call: the values for what that doesn't tell, by names in small letters, and the element
// that it stands for, if there is only one inside: with the call's values, and as it is written there.
struct definedCall {
    QHash<QString, QString> defaults = {};
    std::optional<netListDevice> element = {};
    const netListDevice* written = nullptr;
    bool isOfSeveral = false;  // devices, whose values only the call may tell
};
using callDefinitions = std::function<definedCall(const netListDevice& call)>;

// Gives the devices of a netlist the names that the layout has for them, and to those that a component of the layout
// would be written as, its component, pins and values. What both have of these is in the words that the components
// write. Pins that no layout shows, such as bulks, go. The models are those of other netlists.
uncompared nameDevices(netList* layout, netList* reference, QHash<QString, QString> models,
                       const callDefinitions& definitions);
