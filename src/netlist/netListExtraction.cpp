/*
 * Turns a layout cell and the cells placed below it into netlists, the lower ones first. extract()
 * first gathers which nodes of a cell go on outside, then of() builds the netlist of one cell from
 * its labels, its placements and the devices made of them. The map known leads from cell names to
 * netlists that are done; cells further up read those and may still change the kinds of their
 * nodes. Where a search has found devices, cover() matches them with placed cells by position and
 * opens these, and choose() at last parts devices from the rest.
 */
#include "netlist/netListExtraction.h"

#include "components/component.h"
#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/reference.h"
#include "database/arrayNodes.h"
#include "design/extractedDevices.h"
#include "design/ruleMarkers.h"
#include "geometry/placing.h"
#include "netlist/comparison/netListComparison.h"
#include "netlist/netListModule.h"
#include "setup/setup.h"

#include <algorithm>
#include <cstdio>
#include <map>
#include <tuple>

// Tests the same anchored pattern that the constructor compiles. When this returns a message,
// addLabels() takes no label for a global one.
QString mistakeOfGlobalNodes() {
    if (QRegularExpression(QRegularExpression::anchoredPattern(setup::netlistGlobalNodes)).isValid()) return {};
    return netListModule::tr("No node is global by its name: the expression for that in Setup is invalid.");
}

// One place of a cell, so an array can give many. The field used is null where the cell has no
// netlist, and a joint pairs a node around the cell with the one inside.
struct netListExtraction::placement {
    element* reference;
    std::int64_t place;  // in an array
    netList* used;
    std::vector<joint> joints;
};

netListExtraction::netListExtraction(const arrayNodes& a, const ruleMarkers& m, const QString& file, double units)
    : arrays(a),
      markers(m),
      fileName(file),
      userunits(units),
      isGlobal(QRegularExpression::anchoredPattern(setup::netlistGlobalNodes)) {}

std::deque<netList> netListExtraction::extract(cell* top) {
    // This walk has to end before the first netlist is made: of() needs the nodes of a cell that
    // go on in the cells around it, and those come later on the way up.
    bottomUp(top, [this](cell* c) {
        table.add(c);
        for (element* e : c->elements()) {
            if (!e->depend()) continue;
            // The set is shared by the places of a cell in the whole design. A node that is
            // connected at one of them counts as connected for its netlist.
            QSet<int>& nodes = outside[e->depend()->cellName];
            for (const auto& [node, inner] : e->getConnections()) nodes.insert(inner);
            arrays.each(e, [&nodes](std::int64_t, arrayNodes::joint j) { nodes.insert(j.inner); });
        }
    });
    // Needs the complete table, and has to come before the netlists, since placementsOf() leaves
    // out what belongs to a load.
    if (table.hasFound()) findLoads(top);
    bottomUp(top, [&](cell* c) {
        abortCheck::now();
        // Of several cells with one name the first one counts, but top gets its netlist in any
        // case. Adding to the end of a deque leaves its elements where they are, so the pointers
        // in known stay good meanwhile.
        if (c == top || !known.contains(c->cellName)) known[c->cellName] = &made.emplace_back(of(c));
    });
    // Cells that were placed only as markers or doubles aren't in placedCells, and their netlists
    // go. Erasing may move elements of the deque, so the pointers in known mustn't be used from
    // here on.
    std::erase_if(made,
                  [&](const netList& n) { return n.cellname != top->cellName && !placedCells.contains(n.cellname); });
    return std::move(made);
}

// A capacitor from a node to ground is no gate: it has one port, and all shapes of its node, also those of placed
// cells. So these have none for what goes on outside.
static const component* loadOf(element* device) {
    if (!device->isCellref() || !device->depend() || !isFoundBySearch(device)) return nullptr;
    // The sign of a load is a cell with exactly one element that is a text: its one port.
    const elementList* const port = device->depend()->firstElement;
    return port && !port->nextElement && port->thisElement->isText() ? device->getComponent() : nullptr;
}

void netListExtraction::findLoads(cell* top) {
    std::vector<cell*> cells;
    bottomUp(top, [&cells](cell* c) { cells.push_back(c); });
    // Backwards means from the top down. What lies around a cell must be complete before the cell
    // hands it on to those placed in it.
    for (auto c = cells.rbegin(); c != cells.rend(); ++c) {
        abortCheck::now();
        QSet<const component*> own;
        for (element* e : (*c)->elements())
            if (const component* const load = loadOf(e)) own.insert(load);
        // A copy, as loads grows in the loop below. Asking also makes an empty entry for the cell,
        // which is why isPartOfLoad() tests for that.
        const QHash<const component*, QSet<int>> around = loads[*c];
        if (own.isEmpty() && around.isEmpty()) continue;
        for (element* e : (*c)->elements()) {
            if (!e->depend() || loadOf(e)) continue;
            // A load of this cell marks the connected nodes of the cells placed here. One from
            // further up goes on only along marked nodes: if node 3 is marked here and joined to
            // node 7 of a placed cell, 7 is marked in there.
            const auto add = [&](int node, int inner) {
                for (const component* load : std::as_const(own)) loads[e->depend()][load].insert(inner);
                for (const auto& [load, nodes] : around.asKeyValueRange())
                    if (nodes.contains(node)) loads[e->depend()][load].insert(inner);
            };
            for (const auto& [node, inner] : e->getConnections()) add(node, inner);
            arrays.each(e, [&](std::int64_t, arrayNodes::joint j) { add(j.node, j.inner); });
        }
    }
}

bool netListExtraction::isPartOfLoad(cell* c, element* device) const {
    const auto around = loads.find(c);
    if (around == loads.end() || around->second.isEmpty()) return false;
    // Only a load of the same component is a part of the one around. Another film on the same node
    // is a device of its own.
    const component* const load = loadOf(device);
    const QSet<int> nodes = load ? around->second.value(load) : QSet<int>();
    return !nodes.isEmpty() && std::ranges::any_of(device->getConnections(),
                                                   [&nodes](const auto& joint) { return nodes.contains(joint.first); });
}

std::vector<netListExtraction::placement> netListExtraction::placementsOf(cell* c) {
    std::vector<placement> found;
    abortCheck check;
    for (element* e : c->elements()) {
        check();
        if (!e->depend() || markers.isMarker(*static_cast<reference*>(e), c)) continue;
        if (table.hasFound() && (table.isDouble(c, e) || isPartOfLoad(c, e))) continue;
        // Comes after the tests above, so that a cell which is skipped at all its places gets no
        // netlist in the result.
        placedCells.insert(e->depend()->cellName);
        netList* const used = known.value(e->depend()->cellName);
        if (e->isCellref()) {
            found.push_back({e, 0, used, {}});
            for (const auto& [node, inner] : e->getConnections()) found.back().joints.push_back({node, inner});
            continue;
        }
        // Places without a connection are devices only when they have a name.
        const bool isDevice = !e->getDeviceName().isEmpty() || e->getComponent();
        // An array with a name or a component gives a placement for each of its places, also for
        // those without joints. For others the count is 0, and the loop further down finds the
        // places that are connected.
        const std::int64_t count = isDevice ? static_cast<reference*>(e)->places().count() : 0;
        for (std::int64_t i = 0; i < count; i++) {
            found.push_back({e, i, used, {}});
            arrays.each(e, i, [&](arrayNodes::joint j) { found.back().joints.push_back({j.node, j.inner}); });
        }
        // Counts on getting the joints of one place one after another. Joints at the places 0, 0
        // and 2 make two placements, the first with two joints, and none for place 1.
        std::int64_t last = -1;
        if (!isDevice)
            arrays.each(e, [&](std::int64_t place, arrayNodes::joint j) {
                if (place != last) found.push_back({e, place, used, {}});
                last = place;
                found.back().joints.push_back({j.node, j.inner});
            });
    }
    return found;
}

// Returns the names of the global nodes. Of several labels on a node the last one names it: one that is nowhere else,
// in whatever order they were drawn.
QStringList netListExtraction::addLabels(cell* c, netList* list) {
    QHash<QString, QSet<int>> places;
    std::vector<element*> texts;
    for (element* e : c->elements()) {
        if (!e->isText()) continue;
        texts.push_back(e);
        places[e->getName()].insert(e->getNode());
    }
    // Names on several nodes go to the front, and the order is kept otherwise. With "a" on the
    // nodes 4 and 5 and "b" on 4, "b" comes last and names node 4, while "a" is left to node 5.
    std::stable_partition(texts.begin(), texts.end(), [&](element* e) { return places[e->getName()].size() > 1; });
    QStringList globals;
    for (element* e : texts) {
        const QString name = e->getName();
        // A text that lies on no conductor has no node to name. For the ports of found devices
        // joinPorts() sees to that.
        if (e->getNode() >= 0) list->addExternalNode(name, e->getNode());
        if (!isGlobal.isValid() || !isGlobal.match(name).hasMatch()) continue;
        list->setNodeGlobal(name);
        if (!globals.contains(name)) globals += name;
    }
    // What is kept here are labels on a single node that another label has named. deviceOf() makes
    // further pins of them when they are port names of the component.
    for (const auto& [name, nodes] : places.asKeyValueRange())
        if (const int node = *nodes.begin(); nodes.size() == 1 && node >= 0 && list->getNode(name) < 0)
            otherLabels[c->cellName].insert(node, name);
    return globals;
}

// A global node of a placed cell that isn't joined to the one of the same name around it is a port like any other.
void netListExtraction::markTiedPorts(const std::vector<placement>& placed, const netList& list,
                                      const QStringList& globals) {
    for (const QString& name : globals) {
        const int own = list.getNode(name);
        for (const placement& p : placed) {
            // The netlist used is shared by the places of its cell. One place where the global
            // node isn't joined is enough to make it a port for them all.
            const int inner = p.used ? p.used->getNode(name) : -1;
            const bool isJoined = std::any_of(p.joints.begin(), p.joints.end(),
                                              [&](joint j) { return j.inner == inner && j.node == own; });
            if (inner >= 0 && !isJoined) p.used->setNodeExternal(name);
        }
    }
}

// What is global in placed cells is so around them, under the same name; on a node with another name it is a port.
void netListExtraction::nameGlobalNodes(const std::vector<placement>& placed, const QSet<int>& used, netList* list) {
    for (const placement& p : placed) {
        if (!p.used) continue;
        for (joint j : p.joints) {
            const qsizetype inner = p.used->nodes.numbered(j.inner), own = list->nodes.numbered(j.node);
            if (inner < 0 || p.used->nodes[inner].kind != netListNode::global) continue;
            const QString name = p.used->nodes[inner].name;
            // Once the node is a port it is no longer global for the placements that follow, so
            // they skip it above.
            if (own >= 0 && list->nodes[own].name != name) {
                p.used->nodes.setKind(inner, netListNode::external);
            } else if (own < 0 && used.contains(j.node)) {
                // The new node is the last in the list, as there was none with this number. Being
                // global here, it is handed on in the same way when this cell is placed further
                // up.
                list->addNode(name, j.node);
                list->nodes.setKind(list->nodes.size() - 1, netListNode::global);
            }
        }
    }
}

// The ports of an extracted device are texts, and some lie on no conductor: on the diffusion between two gates. Such
// ports are connected where they share their place. Numbers from `unused` on are free.
void netListExtraction::joinPorts(std::vector<placement>* placed, int* unused, QSet<int>* used) {
    std::map<std::tuple<int, int, int>, std::vector<std::pair<placement*, QString>>> ports;
    for (placement& p : *placed) {
        if (!p.used || !p.reference->isCellref() || !p.reference->getComponent()) continue;
        const auto* device = static_cast<reference*>(p.reference);
        if (!hasOnlyTexts(device->refCell)) continue;
        for (element* e : device->refCell->elements()) {
            // The text is moved from the coordinates of the device's cell to those of the cell
            // around it, so that ports of different devices can meet.
            const QPoint at = sum(device->pos, device->trans->mapIn(e->getPoints().value(0)));
            if (e->getNode() < 0) ports[{e->layerNum, at.x(), at.y()}].emplace_back(&p, e->getName());
        }
    }
    for (const auto& [place, here] : ports) {
        if (here.size() < 2) continue;
        for (const auto& [p, name] : here) {
            // With 12 as the first free number, two texts at one point both get a joint to node
            // 12, and the next point gets 13. A text that is alone at its point stays unconnected.
            p->joints.push_back({*unused, p->used->addNode(name)});
            p->used->setNodeExternal(name);
        }
        // Without this, deviceOf() would take the new node for one that leads nowhere.
        used->insert((*unused)++);
    }
}

// Pins are the nodes that are connected to something, and ports. A conductor may be several pins of a component, such
// as a source with the bulk.
netListDevice netListExtraction::deviceOf(const placement& p, const QSet<int>& used) {
    netListDevice device;
    device.devicename = p.reference->getDeviceName();
    device.cellname = p.reference->depend()->cellName;
    device.setAllParameters(p.reference->getParameter());
    device.libcomponent = p.reference->getComponent();
    device.status = netListDevice::placed;
    device.inArray = p.reference->isCellrefArray();
    device.isExtracted = isFoundBySearch(p.reference);
    const auto* const placed = static_cast<reference*>(p.reference);
    // Places are counted along the rows first: with 3 rows, place 7 has 7 / 3 = 2 and 7 % 3 = 1.
    device.place = placed->origin(int(p.place / placed->rows()), int(p.place % placed->rows()));
    const QMultiHash<int, QString> others =
        device.libcomponent ? otherLabels.value(device.cellname) : QMultiHash<int, QString>();
    QStringList pins = others.isEmpty() ? QStringList() : device.libcomponent->getPortnames();
    if (pins.size() == 3 && !pins.contains("b")) pins += "b";  // few transistors have a pin for the bulk
    if (p.used)
        for (joint j : p.joints) {
            // A joint is dropped when nothing else is on its node and the node inside is no port.
            if (!used.contains(j.node) && !p.used->isExternalNode(j.inner)) continue;
            device.connections.append({p.used->addNode(j.inner), j.node, j.inner});
            // If inner node 2 is named s and also labelled b, the device gets the pins s and b,
            // both with the same node and the same inner number.
            for (const QString& pin : pins)
                if (others.contains(j.inner, pin)) device.connections.append({pin, j.node, j.inner});
        }
    const bool isKnownByPlace = device.devicename.isEmpty() && !device.connections.isEmpty();
    if (isKnownByPlace) device.extent = rectOf(placed->instanceExtent(), device.place);
    return device;
}

// Vias and wires have none.
bool netListExtraction::hasPort(const netListDevice& device) const {
    const netList* used = known.value(device.cellname);
    return used && std::any_of(device.connections.begin(), device.connections.end(),
                               [&](const auto& pin) { return used->isExternalNode(used->getNode(pin.name)); });
}

// A transistor stands for all that is in it, while a gate of a library is a block of transistors.
netListDevice::kinds netListExtraction::kindOf(const netListDevice& device) const {
    const component* const own = device.libcomponent;
    // choose() has filled this for the cells further down. The entry exists even for devices
    // without a component, with an empty text, so being there says that the cell is filled.
    const auto inside = prefixes.constFind(device.cellname);
    const bool isFilled = inside != prefixes.constEnd();
    // For a component that isGate() accepts, the letters inside decide: with "MM" in the cell, one
    // with the prefix M is a device and one with the prefix U is a block.
    if (device.isExtracted ||
        (own && !own->isOfSheet() && !(isFilled && deviceTable::isGate(*own) && !inside->contains(own->prefix))))
        return netListDevice::kinds::device;
    return isFilled ? netListDevice::kinds::block : netListDevice::kinds::bare;
}

// --- One device for each gate

// The contents of a placed cell stand beside it, but for what devices around it replace.
void netListExtraction::open(std::size_t place, const deviceTable::upper& above, level* around) {
    std::vector<entry>& all = around->all;
    netList& list = around->list;
    // This sends the cell to the parts in choose(), and keeps cover() from opening it again.
    all[place].device.kind = netListDevice::kinds::covered;
    // It has to be a copy: all grows below, which can move its elements.
    const entry placed = all[place];
    const netList* const inside = known.value(placed.device.cellname);
    if (!inside) return;
    const QString behind = '@' + placed.device.shownName(userunits);
    QHash<int, int> nodes;
    // Gives the node around the cell for one inside: that of a pin, else the global one of the
    // same name, else a new number. The answer is remembered, so that devices on one inner node
    // meet again outside.
    const auto nodeFor = [&](int inner) {
        if (inner < 0) return -1;
        if (const auto before = nodes.constFind(inner); before != nodes.constEnd()) return *before;
        const qsizetype at = inside->nodes.numbered(inner);
        const QString name = at < 0 ? QString() : inside->nodes[at].name;
        const bool isGlobal = at >= 0 && inside->nodes[at].kind == netListNode::global;
        int node = placed.device.getNodeAround(inner);
        if (node < 0 && isGlobal) node = list.getNode(name);
        if (node < 0) {
            node = around->unused++;
            list.innerNodes.insert(node, {placed.device.cellname, inner});
            if (isGlobal) list.addNode(name, node);
            if (isGlobal) list.setNodeGlobal(name);
            // The name is only noted, such as "n1@U3". cover() gives it to the node if a device
            // that remains is on it.
            if (!isGlobal && at >= 0) around->innerNames.insert(node, name + behind);
        }
        return *nodes.insert(inner, node);
    };
    const std::vector<row>& own = rows[placed.device.cellname];
    const std::size_t count = std::size_t(inside->devices.size());
    // 0 stands for a row that was replaced. No new entry can have that place, as the opened cell
    // itself is already in the vector.
    std::vector<std::size_t> places(own.size());
    abortCheck check;
    for (std::size_t i = 0; i < own.size(); i++) {
        check();
        // The rows of a cell stand in the order of its devices, then its parts, and are in its own
        // coordinates. Here they are moved to where the cell lies.
        const row where = std::make_shared<deviceTable::row>(own[i]->in(placed.where->at));
        if (above.replace(*where)) continue;
        places[i] = all.size();
        all.push_back({i < count ? inside->devices[qsizetype(i)] : inside->parts[i - count], where, placed.covers});
        all.back().covers.push_back(place);
        netListDevice& device = all.back().device;
        for (netListDeviceConnection& pin : device.connections) pin.node = nodeFor(pin.node);
        if (!device.devicename.isEmpty()) device.devicename += behind;
        // When a cell that came out of another one is opened, the action stays that of the
        // outermost, which is the one placed here.
        device.action =
            placed.device.action.isEmpty() ? netListComparison::showing(placed.device) : placed.device.action;
        device.inArray |= placed.device.inArray;
        device.place = where->at.map(QPoint());
        device.extent = rectOf(placedAround(where->of->paintedExtent(), where->at));
    }
    // In their own netlist covers are places among the parts, which come behind the devices. With
    // 4 devices there, part 1 is row 5, and places[5] tells where it stands now. The old numbers
    // are taken out, since choose() adds to the list.
    for (const std::size_t i : places)
        if (i > 0)
            for (const int covered : std::exchange(all[i].device.covers, {}))
                all[i].covers.push_back(places[count + std::size_t(covered)]);
}

// Capacitors lie between the wires of each gate. It consists of them only where each of its pins has one.
bool netListExtraction::consistsOf(const std::vector<const netListDevice*>& found, const netListDevice& placed) {
    QSet<int> plates;
    for (const netListDevice* device : found) {
        // One found device that is no capacitor is enough. A capacitor with its pins on one node
        // says nothing and isn't counted: for a cell with pins on 1, 2 and 3, one capacitor from 1
        // to 2 won't do, but another from 2 to 3 completes it.
        if (!device->libcomponent || device->libcomponent->prefix != u"C") return true;
        QSet<int> nodes;
        for (const netListDeviceConnection& pin : device->connections) nodes.insert(pin.node);
        if (nodes.size() > 1) plates.unite(nodes);
    }
    return std::ranges::all_of(placed.connections, [&](const auto& pin) { return plates.contains(pin.node); });
}

// A placed cell in which devices around it lie is opened.
void netListExtraction::cover(level* around) {
    std::vector<entry>& all = around->all;
    // Components of two libraries may have found the same gates in the same cell. Two films are two devices of one.
    std::map<std::tuple<int, int, std::vector<int>>, const component*> kinds;
    // Of devices at the same spot and on the same layers, the component that comes first wins.
    // This has to happen before places are noted, as erasing shifts the entries.
    std::erase_if(all, [&kinds](const entry& e) {
        const deviceTable::row& device = *e.where;
        if (!device.kind || !device.mayStandForOthers()) return false;
        const std::tuple gate(device.spot.x(), device.spot.y(), device.layers());
        return kinds.try_emplace(gate, device.kind).first->second != device.kind;
    });
    // These two run in step: the numbers that above.within() returns are places in found, and
    // places leads from there back to all.
    std::vector<deviceTable::row> found;
    std::vector<std::size_t> places;
    for (std::size_t i = 0; i < all.size(); i++) {
        if (!all[i].where->mayStandForOthers()) continue;
        found.push_back(*all[i].where);
        places.push_back(i);
    }
    if (found.empty()) return;
    const deviceTable::upper above(table, std::move(found));
    abortCheck check;
    // The size is read anew in each round, because open() appends. Cells that come out of an
    // opened one are thus looked at in their turn.
    for (std::size_t i = 0; i < all.size(); i++) {  // and what comes out of them
        check();
        const std::vector<int> here = above.within(*all[i].where);
        if (here.empty()) continue;
        std::vector<const netListDevice*> inside;
        for (const int device : here) inside.push_back(&all[places[std::size_t(device)]].device);
        // A placed device with a component stays closed when the capacitors in it don't account
        // for its pins.
        if (all[i].device.kind == netListDevice::kinds::device && all[i].device.libcomponent &&
            !consistsOf(inside, all[i].device))
            continue;
        for (const int device : here) all[places[std::size_t(device)]].covers.push_back(i);
        // One that is covered already came out of an opened cell as a part, and its contents came
        // out with it.
        if (all[i].device.kind != netListDevice::kinds::covered) open(i, above, around);
    }
    // Nodes that only covered cells are on get no name. Taking the name out of the map names a
    // node once, and "_" is added until no other node has that name.
    for (const entry& e : all) {
        if (e.device.kind == netListDevice::kinds::covered) continue;
        for (const netListDeviceConnection& pin : e.device.connections) {
            QString name = around->innerNames.take(pin.node);
            while (!name.isEmpty() && around->list.nodes.named(name) >= 0) name += u'_';
            if (!name.isEmpty()) around->list.addNode(name, pin.node);
        }
    }
}

// What has a component or a name is a device; other cells are taken for the parts that devices consist of.
void netListExtraction::choose(std::vector<entry> all, netList* list) {
    std::vector<std::size_t> devices, named, unnamed, parts;
    for (std::size_t i = 0; i < all.size(); i++) {
        const netListDevice& device = all[i].device;
        std::vector<std::size_t>& others = device.devicename.isEmpty() ? unnamed : named;
        const bool isCovered = device.kind == netListDevice::kinds::covered;
        (isCovered ? parts : device.libcomponent ? devices : others).push_back(i);
    }
    if (setup::debug && !setup::netlistExtractAllAsDevice)
        std::printf("device size %d %d %d\n", int(devices.size()), int(named.size()), int(unnamed.size()));
    // The test for empty is made again for the second group. Without components the named cells
    // become devices, and the unnamed ones then are parts; if there are no named ones either, the
    // unnamed become the devices.
    for (const std::vector<std::size_t>* others : {&named, &unnamed}) {
        const bool areDevices = setup::netlistExtractAllAsDevice || devices.empty();
        for (const std::size_t i : *others)
            if (areDevices)
                devices.push_back(i);
            else if (all[i].device.kind == netListDevice::kinds::block || hasPort(all[i].device))
                parts.push_back(i);
    }
    // Covers hold places in all; the netlist needs places among its parts. Covered cells went to
    // the parts above, so each of them has a number here.
    std::vector<int> places(all.size());
    for (std::size_t i = 0; i < parts.size(); i++) places[parts[i]] = int(i);
    std::vector<row>& own = rows[list->cellname];
    // The top cell may have the name of a cell that was done before, whose rows must not stay in
    // front of its own.
    own.clear();
    // Devices before parts: open() finds the row of a part by adding the number of devices.
    for (const std::vector<std::size_t>* chosen : {&devices, &parts})
        for (const std::size_t i : *chosen) {
            entry& e = all[i];
            for (const std::size_t covered : e.covers) e.device.covers += places[covered];
            if (e.device.kind == netListDevice::kinds::device)
                prefixes[list->cellname] += e.device.libcomponent ? e.device.libcomponent->prefix : QString();
            if (e.device.kind == netListDevice::kinds::block)
                prefixes[list->cellname] += prefixes.value(e.device.cellname);
            if (e.where) own.push_back(std::move(e.where));
            if (chosen == &devices)
                list->devices.append(std::move(e.device));
            else
                list->parts.push_back(std::move(e.device));
        }
}

netList netListExtraction::of(cell* c) {
    netList list;
    list.cellname = c->cellName;
    list.origin = netList::extracted;
    list.filename = fileName;
    list.userunits = userunits;
    // Labels come first, since markTiedPorts() and nameGlobalNodes() compare the names of this
    // cell's nodes with those inside the placed cells.
    const QStringList globals = addLabels(c, &list);
    std::vector<placement> placed = placementsOf(c);
    markTiedPorts(placed, list, globals);

    // Nodes of one placed cell; of several, of own shapes, or such that go on around the cell.
    QSet<int> once, used = outside.value(c->cellName);
    for (element* e : c->elements())
        if (!e->depend() && e->getNode() >= 0) used.insert(e->getNode());
    // The first joint on a node puts it into once and the second into used, also when both belong
    // to the same placed cell.
    for (const placement& p : placed)
        for (joint j : p.joints) (once.contains(j.node) ? used : once).insert(j.node);
    // New nodes are numbered from behind the highest number of a joint, an own shape or a
    // connection outside. joinPorts() takes the first of them, and open() goes on from there.
    int last = 0;
    for (const QSet<int>* numbers : {&once, &used})
        for (const int n : *numbers) last = std::max(last, n);
    int unused = last + 1;
    joinPorts(&placed, &unused, &used);
    nameGlobalNodes(placed, used, &list);

    level own{list, {}, unused};
    abortCheck check;
    for (const placement& p : placed) {
        check();
        netListDevice device = deviceOf(p, used);
        // With neither a name, a pin nor a component there is nothing that a comparison could hold
        // on to.
        if (device.devicename.isEmpty() && device.connections.isEmpty() && !device.libcomponent) continue;
        device.kind = kindOf(device);
        // Copied now, as the device is moved away in the next line.
        const QPoint place = device.place;
        own.all.push_back({std::move(device), {}});
        if (table.hasFound()) own.all.back().where = std::make_shared<deviceTable::row>(p.reference, place);
    }
    if (table.hasFound()) cover(&own);
    choose(std::move(own.all), &list);
    // Comes last, because only now it is settled which devices remain and which nodes they are on.
    for (const netListDevice& device : std::as_const(list.devices))
        for (const netListDeviceConnection& pin : device.connections) list.addNode(pin.node);
    return list;
}
