/*
 * Finds out which placed devices stand for a gate, by testing the points of its ports against the
 * shapes of a cell and of all that it places. add() must have seen the placed cells before the one
 * around them, since it passes the mark in withDevices upwards and placedOn() enters only cells
 * with that mark. isOn(), areOn() and placedOn() share the box indexes that in() keeps for each
 * cell and layer. A row turns one placement into ports and a spot; upper indexes rows by their
 * spots and compares other placements with them.
 */
#include "netlist/deviceTable.h"

#include "components/component.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/reference.h"
#include "design/extractedDevices.h"
#include "extraction/extractionMethodCore.h"
#include "geometry/placing.h"

#include <algorithm>

static bool isWithShapes(element* e) {
    const component* const own = e->depend() ? e->getComponent() : nullptr;
    return own && !own->isOfSheet() && !hasOnlyTexts(e->depend());
}

void deviceTable::add(cell* c) {
    bool hasDevices = false;
    for (element* e : c->elements()) {
        if (!e->depend()) continue;
        isFound = isFound || isFoundBySearch(e);
        hasDevices = hasDevices || withDevices.contains(e->depend()) || isWithShapes(e);
    }
    if (hasDevices) withDevices.insert(c);
}

// --- Shapes

const deviceTable::shapesAt& deviceTable::in(cell* c, int layer) {
    // The references handed out stay valid while isOn() and placedOn() recurse and add further
    // entries, since a std::map doesn't move its elements. An entry isn't renewed, so the cells
    // must not change while the table is in use.
    if (const auto before = known.find({c, layer}); before != known.end()) return before->second;
    std::vector<element*> found;
    std::vector<QRect> boxes;
    abortCheck check;
    for (element* e : c->elements()) {
        check();
        if (layer < 0 ? !e->depend() : e->depend() || e->isText() || e->layerNum != layer) continue;
        found.push_back(e);
        boxes.push_back(rectangle::between(e->minimum(), e->maximum()));
    }
    return known.emplace(std::pair(c, layer), shapesAt{std::move(found), boxIndex(std::move(boxes), abortCheck::now)})
        .first->second;
}

template <class Visit>
static void eachInstanceAt(element* placed, QPoint p, Visit visit) {
    const auto* const r = static_cast<reference*>(placed);
    const lattice places = r->places();
    // An instance counts as soon as its extent touches the point, so a visit only offers a
    // candidate; the caller has to test the shapes.
    const extent near = widened({p, p});
    places.touching(near, r->instanceExtent(), [&](int column, int row) { visit(*r, places.at(column, row)); });
}

static QPoint inside(const reference& r, QPoint place, QPoint p) { return r.trans->mapOut(difference(p, place)); }

// The cell's own shapes come first, then the instances at the point, with the point carried into
// their coordinates. Once found is set, the remaining callbacks test nothing more.
bool deviceTable::isOn(cell* c, QPoint p, int layer) {
    bool found = false;
    const shapesAt& own = in(c, layer);
    own.index.search(QRect(p, p), [&](int i) { found = found || own.shapes[i]->pointOnLayer(p, layer); });
    const shapesAt& placed = in(c, -1);
    placed.index.search(QRect(p, p), [&](int i) {
        if (found) return;
        eachInstanceAt(placed.shapes[i], p, [&](const reference& r, QPoint place) {
            found = found || isOn(r.refCell, inside(r, place, p), layer);
        });
    });
    return found;
}

bool deviceTable::areOn(cell* c, const gate& g) {
    // all_of is true for an empty gate, which would then lie on any cell; hence the test before
    // it.
    return !g.empty() && std::ranges::all_of(g, [&](const port& p) { return isOn(c, p.at, p.layer); });
}

// --- Devices that were placed with their shapes

bool deviceTable::isGate(const component& placed) {
    // A single letter out of these makes a device, in either case: "m" gives false, while "X",
    // "MN" and an empty prefix give true.
    return placed.prefix.size() != 1 || !QStringView(u"CDJLMQR").contains(placed.prefix, Qt::CaseInsensitive);
}

// The prefix tells what is alike: each transistor has an M.
static bool areAlike(const component* a, const component* b) { return a == b || (a && b && a->prefix == b->prefix); }

// The first port chooses the instances, then all ports are tested in them. On each path down the
// uppermost device that covers the whole gate wins, because a cell is entered only if it doesn't
// stand for the gate itself.
const component* deviceTable::placedOn(cell* c, const gate& g, const component& kind) {
    if (g.empty() || !withDevices.contains(c)) return nullptr;
    const component* found = nullptr;
    const shapesAt& placed = in(c, -1);
    placed.index.search(QRect(g[0].at, g[0].at), [&](int i) {
        if (found) return;
        element* const e = placed.shapes[i];
        const component* const device = isWithShapes(e) ? e->getComponent() : nullptr;
        const bool standsForIt = device && (!isGate(*device) || areAlike(device, &kind));
        // A library gate of another kind doesn't end the search, as a device inside it may still
        // stand for this gate.
        if (!standsForIt && !withDevices.contains(e->depend())) return;
        eachInstanceAt(e, g[0].at, [&](const reference& r, QPoint place) {
            gate own = g;
            for (port& p : own) p.at = inside(r, place, p.at);
            if (!found) found = standsForIt && areOn(r.refCell, own) ? device : placedOn(r.refCell, own, kind);
        });
    });
    return found;
}

deviceTable::gate deviceTable::gateOf(gate ports, QPoint spot) {
    // Fewer than two ports give an empty gate, which areOn() and placedOn() turn down. Ports at
    // (0,0) and (5,0) with the spot at (5,0) leave only the second; with the spot at (2,0) both
    // remain.
    if (ports.size() < 2) return {};
    const auto own = std::ranges::find(ports, spot, &port::at);
    return own == ports.end() ? ports : gate{*own};
}

bool deviceTable::isDouble(cell* c, element* device) {
    const component* const kind = withDevices.contains(c) && isFoundBySearch(device) ? device->getComponent() : nullptr;
    // The ports of a row are in the coordinates of c whatever place it gets, so an empty one will
    // do.
    return kind && hasOnlyTexts(device->depend()) && placedOn(c, row(device, {}).ports, *kind);
}

// --- Rows

deviceTable::row::row(element* placed, QPoint place)
    : of(placed->depend()), from(shapes), kind(placed->getComponent()) {
    const auto* const r = static_cast<reference*>(placed);
    at = placedAt(strans(), place, r->trans).matrix;
    // What has shapes, or is no device, stays at "shapes" without ports; within() and replace()
    // rely on that.
    if (!placed->isCellref() || !(kind || isFoundBySearch(placed)) || !hasOnlyTexts(of)) return;
    from = isFoundBySearch(placed) ? search : hand;
    spot = extractionMethodCore::spotOf(placed);
    for (element* text : of->elements())
        ports.push_back({sum(r->pos, r->trans->mapIn(text->getPoints().value(0))), text->layerNum});
    if (from == search) ports = gateOf(std::move(ports), spot);
}

deviceTable::row deviceTable::row::in(const affine& around) const {
    row moved = *this;
    // "at" starts from the coordinates of the placed cell, so the further step is appended to it.
    // Spot and ports are already in those of the cell that holds the row, so "around" alone moves
    // them.
    moved.at = at * around;
    moved.spot = around.map(spot);
    for (port& p : moved.ports) p.at = around.map(p.at);
    return moved;
}

std::vector<int> deviceTable::row::layers() const {
    std::vector<int> found;
    for (const port& p : ports) found.push_back(p.layer);
    // Sorted, so that replace() can compare gates whose ports come in another order: {3, 1} equals
    // {1, 3}, but {1} doesn't equal {1, 1}.
    std::ranges::sort(found);
    return found;
}

// --- Gates that lie deeper

deviceTable::upper::upper(deviceTable& table, std::vector<row> all) : table(table), devices(std::move(all)) {
    std::vector<QRect> places;
    for (const row& device : devices) {
        kinds.insert(device.kind);
        // One box for each device and in the same order, so that a hit in spots is also the index
        // into devices.
        places.emplace_back(device.spot, device.spot);
    }
    spots.emplace(std::move(places), abortCheck::now);
}

std::vector<int> deviceTable::upper::within(const row& placed) const {
    std::vector<int> found;
    if (placed.from != row::shapes) return found;
    const extent box = placedAround(placed.of->paintedExtent(), placed.at);
    if (box.isEmpty()) return found;
    const affine back = placed.at.inverted();
    // The box only preselects by the spot. The ports then go back into the cell's coordinates, and
    // each must lie on a shape there; a device with an empty gate is never reported.
    spots->search(rectOf(box), [&](int i) {
        gate own = devices[i].ports;
        for (port& p : own) p.at = back.map(p.at);
        if (table.areOn(placed.of, own)) found.push_back(i);
    });
    return found;
}

// What a search has placed has its point where another one would have it, but for rounding. By hand, it lies anywhere.
bool deviceTable::upper::replace(const row& device) const {
    if (device.from == row::shapes || device.ports.empty()) return false;
    // For a kind that is among the devices here, no place is compared: one of them anywhere is
    // enough.
    if (device.from == row::search && kinds.contains(device.kind)) return true;
    extent place;
    if (device.from == row::search)
        place = widened(widened({device.spot, device.spot}));
    else
        for (const port& p : device.ports) place.add(p.at);
    const std::vector<int> layers = device.layers();
    bool found = false;
    spots->search(rectOf(place), [&](int i) {
        const row& other = devices[std::size_t(i)];
        // The kinds of two searches differ at this point, so the same layers near the same spot
        // decide. For a device placed by hand it is the prefix, anywhere in the box around its
        // ports.
        found = found || (device.from == row::search ? other.layers() == layers : areAlike(other.kind, device.kind));
    });
    return found;
}
