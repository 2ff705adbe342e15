#pragma once

#include "netlist/comparison/deviceMatcher.h"
#include "netlist/comparison/joinedNets.h"
#include "netlist/comparison/lvsEntry.h"

#include <QMap>

#include <functional>
#include <utility>
#include <vector>

// Compares the netlist of a layout with the one that it is meant to be, where both call the same things by the same
// names. Devices are paired by what they are and by the nodes that are known to be the same; each pair makes more nodes
// known. Both netlists keep what was found as the states of their nodes and devices.
// Example: R1 in-a and R2 b-out are drawn, R8 in-x and R7 x-out are wanted. R1 is R8, R2 is R7, "a" is "x", and the
// finding is "connection missing R2/1 (R7 in the netlist)".
class netListComparison {
 public:
    using finding = std::function<void(const lvsEntry&)>;
    using texts = joinedNets::texts;

    // For actions that go to a place: "showPlace" has these and another action, "showInside" these and a placed cell.
    static QString corners(const QRect& place);
    static QString showing(const netListDevice& drawn);

    netListComparison(netList& layout, netList& reference, finding found, netEvidence known = {},
                      const exchangedPins& exchanged = {});

    int run();         // returns the number of findings that are about more than the names of devices
    int checkSizes();  // the same, about cells that stand for transistors of different sizes or models
    struct junction {  // nodes of the layout that meet in a device, where no pin tells of it
        QList<int> nodes;
        QString device, action;
    };
    // They are one node, unless two have labels: these are told.
    static void joinNodes(netList* layout, const std::vector<junction>& junctions);
    int checkJunctions(const std::vector<junction>& junctions);
    // Nets without a conductor of their own, whose pins are on that of another one.
    const std::vector<joinedNets>& shorts() const { return shorted; }
    // Nodes of the layout around wrong connections: their labels may be exchanged.
    QSet<int> disputed() const;
    // What may be the wrong way round in a cell, since several of its places have wrong connections.
    std::vector<exchangedPins> exchanges();
    int drawnNode(int wanted) const { return matcher.drawnNode(wanted); }      // -1 when none was found
    int wantedNode(int drawn) const { return matcher.wantedNode(drawn); }      // the same
    const std::vector<std::pair<int, int>>& devices() const { return pairs; }  // of layout and reference
    // Drawn devices without a name, though the reference has one.
    int otherNames() const { return unnamed; }
    // What the reference calls where the layout has a device of some component, with that.
    const QMap<QString, QString>& unknownKinds() const { return unknown; }
    // "nch = nmos": models of transistors and what the layout has for them, where nobody can know whether that is
    // right.
    const QStringList& sameModels() const { return same; }
    // Extracted devices that the reference lacks, as it may: dummies with both ends on one node do nothing.
    const QStringList& idleDevices() const { return idle; }
    const QStringList& idleResistors() const { return idleThere; }  // the same of the reference

 private:
    void pairNamedNodes();
    void checkNames(const netListDevice& drawn, const netListDevice& wanted);
    void takeBulk(netListDevice* drawn, netListDevice* wanted) const;
    void turn(netListDevice* drawn, const netListDevice& wanted);
    void reportDifference(int place, const netListDevice& wanted);
    void checkScale();
    void checkPins(const netListDevice& drawn, const netListDevice& wanted);
    void checkPin(const netListDevice& drawn, const netListDeviceConnection& pin, const netListDevice& wanted);
    struct wrongPin {
        const netListDevice *drawn, *wanted;
        QString name;  // of the pin
        int node, net;
    };
    using pins = std::vector<const wrongPin*>;
    void reportPins();
    void reportMissing(const pins& some);
    void reportMisplaced(const wrongPin& pin);
    static QStringList showing(const pins& some);
    struct group {  // of devices that count as one: their names, and what shows them or places them
        QStringList names, actions;
    };
    group groupOf(const netListDevice& whole) const;
    void addSame(const netListDevice& wanted, const QString& drawn);
    bool isIdle(const netListDevice& device);
    void reportRest();
    void reportPorts();
    // Two nodes, once.
    void reportJoined(const QString& a, const QString& b, const lvsEntry& place, const QString& device = {});
    void markNodes(netList& list) const;
    void tell(const QString& message, const QStringList& actions, const QString& detail = {},
              const QString& fault = {});
    // What is wrong with a device that has come out of a block; empty for others.
    static QString faultAt(const netListDevice& wanted, const QString& what);
    static QString faultAt(const netListDevice& drawn, const netListDevice& wanted, const QString& what);
    QString netInside(const netListDevice& wanted, int net) const;  // as its block calls that
    QString placeOf(const wrongPin& pin) const;                     // the same of the node that it is wrong about
    QString faultOf(const netListDevice& additional) const;
    QString nameOf(const netListDevice& drawn) const { return drawn.shownName(layout.userunits); }

    netList &layout, &reference;
    const netEvidence known;
    finding found;
    deviceMatcher matcher;
    std::vector<std::pair<int, int>> pairs;
    std::map<const netListDevice*, std::vector<const netListDevice*>> partsOf;  // those that count as one, by that
    std::vector<wrongPin> wrongPins;
    std::vector<joinedNets> shorted;
    QSet<int> wrongNodes;
    std::vector<qsizetype> unlabelled;  // places of ports of the reference that no label has found
    QSet<QString> faulty, open;
    QMap<QString, QString> unknown;
    QStringList same, idle, idleThere;
    QSet<std::pair<QString, QString>> joined;
    QSet<QString> faults;
    int errors = 0, unnamed = 0;
};
