#include "netlist/groundPins.h"

#include "netlist/comparable.h"
#include "netlist/netListStore.h"

#include <algorithm>

namespace {

class groundedBlocks {
 public:
    groundedBlocks(netListStore& netlists, const netListComparison::cellTest& isDrawn)
        : netlists(netlists), isDrawn(isDrawn) {}
    void addPins(netList* wanted, const netList& drawn);

 private:
    QString pinOf(const netListDevice& device, int origin);

    netListStore& netlists;
    const netListComparison::cellTest& isDrawn;
    QHash<QString, QString> pins;  // by the cells of blocks; empty for those without ground
};

// Only a comparison of the block itself tells which node of its layout is ground. Netlists may call each other in a
// circle.
QString groundedBlocks::pinOf(const netListDevice& device, int origin) {
    if (const auto known = pins.constFind(device.cellname); known != pins.constEnd()) return *known;
    pins.insert(device.cellname, {});
    const netList* block = netlists.find(origin, device.netlistName());
    const netList* cell = netlists.find(netList::extracted, device.cellname);
    const qsizetype ground = block ? block->nodes.numbered(groundOf(*block)) : -1;
    if (ground < 0 || !cell || block->isPort(block->nodes[ground])) return {};
    netList drawn = *cell, wanted = *block;
    makeComparable(&drawn, &wanted, netlists);
    addPins(&wanted, drawn);
    netListComparison comparison(drawn, wanted, isDrawn, [](const QString&, const QString&) {});
    comparison.run();
    return pins[device.cellname] = cell->getNodeName(comparison.ground());
}

void groundedBlocks::addPins(netList* wanted, const netList& drawn) {
    std::vector<std::pair<netListDevice*, QString>> missing;
    for (netListDevice& device : wanted->devices)
        if (const QString pin = pinOf(device, wanted->origin);
            !pin.isEmpty() && !device.getConnectionNames().contains(pin))
            missing.emplace_back(&device, pin);
    if (missing.empty()) return;
    int ground = groundOf(*wanted);
    const auto isJoined = [&](const netListDevice& device) {
        return device.cellname == missing[0].first->cellname && device.getConnectionNames().contains(missing[0].second);
    };
    if (ground < 0 && missing.size() == 1 && std::none_of(drawn.devices.begin(), drawn.devices.end(), isJoined))
        return;  // there is nothing that it could be joined to
    if (ground < 0) ground = wanted->addNode(QStringLiteral("0"));
    for (const auto& [device, pin] : missing) device->addConnection(pin, ground);
}

}  // namespace

void addGroundPins(netList* wanted, const netList& drawn, netListStore& netlists,
                   const netListComparison::cellTest& isDrawn) {
    groundedBlocks(netlists, isDrawn).addPins(wanted, drawn);
}
