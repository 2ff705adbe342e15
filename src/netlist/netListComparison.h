#pragma once

#include "netlist/netList.h"

#include <QSet>

#include <functional>
#include <vector>

class deviceMatcher;

// The number of the node that is ground, whatever its name; -1 for none. One that nothing is on doesn't count.
int groundOf(const netList& list);
// Files can have other words for names. -1: there is no such node.
int nodeNamed(const netList& list, const QString& name);

// Compares the netlist of a layout with the one that it is meant to be. Devices are paired by what they are and by the
// nodes that are known to be the same; each pair makes more nodes known. Both netlists keep what was found as the
// states of their nodes and devices.
class netListComparison {
 public:
    // A finding for the user, and what a click on it shows: commands joined by " ; ".
    using finding = std::function<void(const QString& message, const QString& action)>;
    // Of a cell name: whether the design has a cell with contents under it.
    using cellTest = std::function<bool(const QString&)>;

    // The labels are the texts of the layout with the numbers of their nodes: several can be on one.
    netListComparison(netList& layout, netList& reference, const cellTest& isDrawn, finding found,
                      QHash<QString, int> labels = {});

    void run();
    void reportJoined(const QString& a, const QString& b, const QString& action);  // two nodes, once
    // What the reference calls where the layout has a device of some component.
    const QSet<QString>& unknownKinds() const { return unknown; }
    int otherNames() const { return renamed; }  // findings that are only about the names of devices
    int ground() const { return drawnGround; }  // of the layout, by its number; -1 when none was found

 private:
    bool isOtherCell(const netListDevice& wanted, const netListDevice& drawn) const;
    void pairNamedNodes(deviceMatcher& matcher);
    void pairImpliedNodes(deviceMatcher& matcher);
    void checkNames(const netListDevice& drawn, const netListDevice& wanted);
    void turn(deviceMatcher& matcher, netListDevice* drawn, const netListDevice& wanted) const;
    void followPins(deviceMatcher& matcher, const netListDevice& drawn, const netListDevice& wanted) const;
    void settleNodes(deviceMatcher& matcher, const std::vector<std::pair<int, int>>& devices);
    void checkPins(const deviceMatcher& matcher, const netListDevice& drawn, const netListDevice& wanted);
    void checkPin(const deviceMatcher& matcher, const netListDevice& drawn, const netListDeviceConnection& pin,
                  const netListDevice& wanted);
    void reportRest(const deviceMatcher& matcher);
    void markNodes(netList& list) const;

    netList &layout, &reference;
    const cellTest& isDrawn;
    QHash<QString, int> labels;
    finding found;
    std::vector<qsizetype> unlabelled;  // places of ports of the reference that the layout names nowhere
    QSet<QString> circuits;             // that the reference calls, or its file defines; in small letters
    QSet<QString> devicenames, faulty, open, unknown;
    QSet<std::pair<QString, QString>> joined;
    int drawnGround = -1, renamed = 0;
};
