/*
 * Finds the pins by which placed cells reach a ground that their block has only inside, and ties
 * them to one ground node of the wanted netlist. joinPins asks pinOf for each wanted device, and
 * pinOf compares the block with its layout, for which it first calls joinPins on that block. So
 * the work goes down the hierarchy and comes back up with pin names. The answers are kept by cell
 * name in the run, which all levels share.
 */
#include "netlist/groundPins.h"

#include "netlist/calledCircuits.h"
#include "netlist/comparable.h"
#include "netlist/comparisonRun.h"
#include "netlist/netListStore.h"
#include "netlist/simulatorNames.h"

#include <algorithm>

// A ground that is also a port doesn't count, since the caller connects it by a pin.
bool hasInnerGround(const netList& block) {
    const qsizetype ground = block.nodes.numbered(groundOf(block));
    return ground >= 0 && !block.isPort(block.nodes[ground]);
}

namespace {

// Holds references into the run, which therefore has to outlive it.
class groundedBlocks {
 public:
    explicit groundedBlocks(comparisonRun& run) : run(run), netlists(run.netlists), pins(run.groundPins) {}
    void joinPins(netList* drawn, netList* wanted);

 private:
    QString pinOf(const netListDevice& device, const netList& caller);

    comparisonRun& run;
    netListStore& netlists;
    QHash<QString, QString>& pins;
};

// Only a comparison of the block itself tells which node of its layout is ground. Netlists may call each other in a
// circle.
QString groundedBlocks::pinOf(const netListDevice& device, const netList& caller) {
    // An empty answer is kept as well, so a block without such a pin isn't compared again.
    if (const auto known = pins.constFind(device.cellname); known != pins.constEnd()) return *known;
    // The empty entry ends a circle: if A calls B and B calls A, the second question for A finds
    // it and returns.
    pins.insert(device.cellname, {});
    const netList* block = circuitOf(device, caller, netlists);
    const netList* cell = netlists.find(netList::extracted, device.cellname);
    if (!block || !cell) return {};
    // Comparing changes both netlists, so it is done on copies. The name of the pin is read from
    // the stored cell.
    netList drawn = *cell, wanted = *block;
    if (!wanted.included) wanted.included = caller.included;
    makeComparable(&drawn, &wanted, run);
    joinPins(&drawn, &wanted);
    // Asked only after joinPins, which may have given the block its ground node.
    if (!hasInnerGround(wanted)) return {};
    netListComparison comparison(drawn, wanted, run.isDrawn, [](const QString&, const QString&) {});
    comparison.run();
    return pins[device.cellname] = cell->getNodeName(comparison.ground());
}

// Changes both netlists: the wanted one may get a node "0", and the drawn devices get the pins
// that lead to it.
void groundedBlocks::joinPins(netList* drawn, netList* wanted) {
    QHash<QString, QString> grounded;  // the pins that no device of a cell lists
    for (const netListDevice& device : wanted->devices)
        if (const QString pin = pinOf(device, *wanted); !pin.isEmpty() && !device.getConnectionNames().contains(pin))
            grounded.insert(device.cellname, pin);
    std::vector<netListDevice*> devices;
    for (netListDevice& device : drawn->devices)
        if (grounded.contains(device.cellname)) devices.push_back(&device);
    const auto isJoined = [&](const netListDevice* device) {
        return device->getConnectionNames().contains(grounded[device->cellname]);
    };
    // The layout of a block may be no more than its pins. Then a label tells which one is ground.
    const auto isLabelled = [&] {
        return isOnGround(*wanted, netlists) && std::ranges::any_of(drawn->nodes, [](const netListNode& node) {
                   return node.kind == netListNode::external && simulatorNames::isGround(node.name);
               });
    };
    // A single such cell in a netlist without ground has nothing to be joined to. It is left alone
    // unless its pin is connected already or a label names the ground.
    const bool isAlone = devices.size() < 2 && groundOf(*wanted) < 0;
    if (isAlone && std::none_of(devices.begin(), devices.end(), isJoined) && !isLabelled()) return;
    const int ground = nodeWithoutPins(wanted, QStringLiteral("0"));
    // A missing pin is added with node -1, as the layout shows no connection there. With two cells
    // "inv" whose pin is "gnd", both pins get the same impliedNode.
    for (netListDevice* device : devices) {
        const QString& name = grounded[device->cellname];
        if (!isJoined(device)) device->addConnection(name, -1);
        for (netListDeviceConnection& pin : device->connections)
            if (pin.name == name) pin.impliedNode = ground;
    }
}

}  // namespace

void joinGroundPins(netList* drawn, netList* wanted, comparisonRun& run) {
    groundedBlocks(run).joinPins(drawn, wanted);
}
