/*
 * Renames, removes and brings back references in the current cell so that they follow their
 * devices, in each state that changeEachState() goes through. apply() collects the references by
 * their old names before it changes any. Those of a device that has gone are kept as copies in
 * design.aside, under its identity and not its name, until a change gives that identity a name
 * again.
 */
#include "netlist/drawnPlacements.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/restingRuns.h"
#include "design/layoutDesign.h"
#include "netlist/netListModule.h"

#include <QHash>

#include <algorithm>
#include <memory>
#include <utility>

using namespace drawnPlacements;

static void beginChange(layoutDesign& design) {
    restingRuns::forgetAll(design.currentCell);
    design.expectAnyChange();
    design.setModifyChanged();
}

static void apply(layoutDesign& design, const std::vector<change>& changes) {
    // Each reference is looked up once, by its old name, so a swap works: with A to B and B to A,
    // none is renamed twice.
    QHash<QString, const change*> byName;
    for (const change& c : changes) byName.insert(c.before, &c);
    std::vector<std::pair<elementList*, const change*>> placed;
    for (elementList* node = design.currentCell->firstElement; node; node = node->nextElement)
        if (element* e = node->thisElement; e && e->depend())
            if (const change* c = byName.value(e->getDeviceName()); c && c->now != c->before)
                placed.emplace_back(node, c);
    const auto isBack = [&design](const change& c) { return !c.now.isEmpty() && design.aside.contains(c.identity); };
    // A state in which nothing is to be done is left before beginChange(), so that it isn't marked
    // as modified.
    if (placed.empty() && std::ranges::none_of(changes, isBack)) return;
    beginChange(design);
    for (const auto& [node, c] : placed) {
        if (!c->now.isEmpty()) {
            node->thisElement->setDeviceName(c->now);
            continue;
        }
        design.aside[c->identity].append(std::shared_ptr<element>(node->thisElement->copy()));
        // The list node stays without an element, so that the nodes collected in placed remain
        // usable; clean() runs after the last of them.
        delete std::exchange(node->thisElement, nullptr);
    }
    for (const change& c : changes) {
        if (!isBack(c)) continue;
        for (const auto& e : design.aside.take(c.identity))
            design.currentCell->addElement(e->copy())->setDeviceName(c.now);
    }
    design.currentCell->clean();
}

void drawnPlacements::follow(layoutDesign& design, std::vector<change> changes) {
    design.changeEachState([&design, changes = std::move(changes)] { apply(design, changes); });
}

void drawnPlacements::showCell(layoutDesign& design, const netListDevice& device) {
    design.changeEachState([&design, device] {
        element* const reference = find(design, device.devicename);
        cell* const c = design.findCell(device.cellname);
        // A state that lacks the reference or the cell, or where the cell would come to contain
        // itself, stays as it is.
        if (!reference || !c || design.currentCell->wouldCycle(c)) return;
        beginChange(design);
        reference->setCellRef(c);
        netListModule::giveDevice(reference, device);
    });
}

element* drawnPlacements::find(const layoutDesign& design, const QString& device) {
    element* last = nullptr;
    for (element* e : design.currentCell->elements())
        if (e->depend() && e->getDeviceName() == device) last = e;
    return last;
}
