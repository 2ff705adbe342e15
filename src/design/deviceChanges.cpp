/*
 * Sums up successive batches of device changes in one record per device, and carries the sum over
 * to the elements of a design that place these devices. add() finds a record by the current name
 * or, once the device is deleted, by its identity, and merges the new change into it. applyTo()
 * then renames, removes, brings back or refits the placed elements. Copies of the removed ones
 * wait in the design's `aside` for a later return.
 */
#include "design/deviceChanges.h"

#include "database/cell.h"
#include "database/element.h"
#include "design/extractedDevices.h"
#include "design/layoutDesign.h"

#include <algorithm>
#include <memory>
#include <utility>

std::size_t deviceChanges::placeOf(const deviceChange& next) {
    // The entry is taken out because the name may change now; add() enters the next one.
    if (const auto known = places.constFind(next.before); known != places.cend()) {
        const std::size_t place = *known;
        places.erase(known);
        return place;
    }
    if (const auto known = gone.constFind(next.identity); known != gone.cend()) {
        const std::size_t place = *known;
        gone.erase(known);
        return place;
    }
    const bool isNew = namesBefore.contains(next.before);  // another one had its name
    if (!isNew) namesBefore += next.before;
    all.push_back({next.identity, isNew ? QString() : next.before, {}});
    return all.size() - 1;
}

void deviceChanges::add(const std::vector<deviceChange>& changes) {
    std::vector<std::size_t> found;
    // All places are looked up before any name is entered. When A and B swap names, entering B for
    // the first would make the second find the wrong record. Indices are kept, because push_back()
    // in placeOf() can move the records.
    for (const deviceChange& next : changes) found.push_back(placeOf(next));
    for (std::size_t i = 0; i < changes.size(); i++) {
        deviceChange next = changes[i];
        deviceChange& sum = all[found[i]];
        if (next.now.isEmpty())
            gone.insert(next.identity, found[i]);
        else
            places.insert(next.now, found[i]);
        // Must come before the next line, which replaces the latest name by the first one: T1 to
        // T2 and then T2 to T3 become T1 to T3.
        if (next.now.isEmpty()) next.last = next.before;
        next.before = sum.before;
        if (!next.shown) {
            next.shown = sum.shown;
            next.part = sum.part;
            next.values = sum.values;
        }
        sum = std::move(next);
    }
}

// To be called before these cells are deleted, as applyTo() would still use the pointers.
void deviceChanges::forget(const QSet<cell*>& going) {
    for (deviceChange& c : all)
        if (going.contains(c.shown)) c.shown = nullptr;
}

void deviceChanges::applyTo(layoutDesign& design) const {
    QHash<QString, const deviceChange*> byName;
    for (const deviceChange& c : all)
        if (!c.before.isEmpty() && (c.now != c.before || c.shown)) byName.insert(c.before, &c);
    std::vector<std::pair<elementList*, const deviceChange*>> placed;
    std::vector<std::pair<element*, QString>> renamed;
    for (elementList* node = byName.isEmpty() ? nullptr : design.currentCell->firstElement; node;
         node = node->nextElement) {
        element* const e = node->thisElement;
        const deviceChange* const c = e && e->depend() ? byName.value(e->getDeviceName()) : nullptr;
        if (!c) continue;
        const QString& name = c->now.isEmpty() ? c->last : c->now;
        if (!standsForShapes(e))
            placed.emplace_back(node, c);
        else if (name != c->before)
            renamed.emplace_back(e, name);
    }
    const auto isBack = [&design](const deviceChange& c) {
        return !c.now.isEmpty() && design.aside.contains(c.identity);
    };
    // Up to here the design was only read, so without a match its history and its modified state
    // stay as they are.
    if (placed.empty() && renamed.empty() && std::ranges::none_of(all, isBack)) return;

    design.endOtherHistory();
    design.setModifyChanged();
    for (const auto& [e, name] : renamed) e->setDeviceName(name);
    QHash<const deviceChange*, element*> last;
    bool areFewer = false;
    for (const auto& [node, c] : placed) {
        if (!c->now.isEmpty()) {
            node->thisElement->setDeviceName(c->now);
            last[c] = node->thisElement;
            continue;
        }
        design.aside[c->identity].append(std::shared_ptr<element>(node->thisElement->copy()));
        delete std::exchange(node->thisElement, nullptr);
        areFewer = true;
    }
    // Only after the loop, since `placed` points to nodes of this list.
    if (areFewer) design.currentCell->clean();
    for (const deviceChange& c : all) {
        if (isBack(c))
            for (const auto& e : design.aside.take(c.identity)) {
                if (design.currentCell->wouldCycle(e->depend())) continue;  // it places this one by now
                last[&c] = design.currentCell->addElement(e->copy());
                last[&c]->setDeviceName(c.now);
            }
        element* const e = last.value(&c);
        // Without a cell to show, the new name is all that an element gets.
        if (!e || !c.shown || design.currentCell->wouldCycle(c.shown)) continue;
        e->setCellRef(c.shown);
        e->setComponent(c.part);
        e->setParameter(c.values);
    }
}
