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

QString mistakeOfGlobalNodes() {
    if (QRegularExpression(QRegularExpression::anchoredPattern(setup::netlistGlobalNodes)).isValid()) return {};
    return netListModule::tr("No node is global by its name: the expression for that in Setup is invalid.");
}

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
    bottomUp(top, [this](cell* c) { table.add(c); });
    if (table.hasFound()) findLoads(top);
    bottomUp(top, [&](cell* c) {
        abortCheck::now();
        if (c == top || !known.contains(c->cellName)) known[c->cellName] = &made.emplace_back(of(c));
    });
    std::erase_if(made,
                  [&](const netList& n) { return n.cellname != top->cellName && !placedCells.contains(n.cellname); });
    return std::move(made);
}

// A capacitor from a node to ground is no gate: it has one port, and all shapes of its node, also those of placed
// cells. So these have none for what goes on outside.
static const component* loadOf(element* device) {
    if (!device->isCellref() || !device->depend() || !isFoundBySearch(device)) return nullptr;
    const elementList* const port = device->depend()->firstElement;
    return port && !port->nextElement && port->thisElement->isText() ? device->getComponent() : nullptr;
}

void netListExtraction::findLoads(cell* top) {
    std::vector<cell*> cells;
    bottomUp(top, [&cells](cell* c) { cells.push_back(c); });
    for (auto c = cells.rbegin(); c != cells.rend(); ++c) {
        abortCheck::now();
        QSet<const component*> own;
        for (element* e : (*c)->elements())
            if (const component* const load = loadOf(e)) own.insert(load);
        const QHash<const component*, QSet<int>> around = loads[*c];
        if (own.isEmpty() && around.isEmpty()) continue;
        for (element* e : (*c)->elements()) {
            if (!e->depend() || loadOf(e)) continue;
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
        placedCells.insert(e->depend()->cellName);
        netList* const used = known.value(e->depend()->cellName);
        if (e->isCellref()) {
            found.push_back({e, 0, used, {}});
            for (const auto& [node, inner] : e->getConnections()) found.back().joints.push_back({node, inner});
            continue;
        }
        // Places without a connection are devices only when they have a name.
        const bool isDevice = !e->getDeviceName().isEmpty() || e->getComponent();
        const std::int64_t count = isDevice ? static_cast<reference*>(e)->places().count() : 0;
        for (std::int64_t i = 0; i < count; i++) {
            found.push_back({e, i, used, {}});
            arrays.each(e, i, [&](arrayNodes::joint j) { found.back().joints.push_back({j.node, j.inner}); });
        }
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
QStringList netListExtraction::addLabels(cell* c, netList* list) const {
    QHash<QString, QSet<int>> places;
    std::vector<element*> texts;
    for (element* e : c->elements()) {
        if (!e->isText()) continue;
        texts.push_back(e);
        places[e->getName()].insert(e->getNode());
    }
    std::stable_partition(texts.begin(), texts.end(), [&](element* e) { return places[e->getName()].size() > 1; });
    QStringList globals;
    for (element* e : texts) {
        const QString name = e->getName();
        if (e->getNode() >= 0) list->addExternalNode(name, e->getNode());
        if (!isGlobal.isValid() || !isGlobal.match(name).hasMatch()) continue;
        list->setNodeGlobal(name);
        if (!globals.contains(name)) globals += name;
    }
    return globals;
}

// A global node of a placed cell that isn't joined to the one of the same name around it is a port like any other.
void netListExtraction::markTiedPorts(const std::vector<placement>& placed, const netList& list,
                                      const QStringList& globals) {
    for (const QString& name : globals) {
        const int own = list.getNode(name);
        for (const placement& p : placed) {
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
            if (own >= 0 && list->nodes[own].name != name) {
                p.used->nodes.setKind(inner, netListNode::external);
            } else if (own < 0 && used.contains(j.node)) {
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
            const QPoint at = sum(device->pos, device->trans->mapIn(e->getPoints().value(0)));
            if (e->getNode() < 0) ports[{e->layerNum, at.x(), at.y()}].emplace_back(&p, e->getName());
        }
    }
    for (const auto& [place, here] : ports) {
        if (here.size() < 2) continue;
        for (const auto& [p, name] : here) {
            p->joints.push_back({*unused, p->used->addNode(name)});
            p->used->setNodeExternal(name);
        }
        used->insert((*unused)++);
    }
}

// Pins are the nodes that are connected to something, and ports.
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
    device.place = placed->origin(int(p.place / placed->rows()), int(p.place % placed->rows()));
    if (p.used)
        for (joint j : p.joints)
            if (used.contains(j.node) || p.used->isExternalNode(j.inner))
                device.addConnection(p.used->addNode(j.inner), j.node);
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

netListDevice::kinds netListExtraction::kindOf(const netListDevice& device) const {
    const component* const own = device.libcomponent;
    if (device.isExtracted || (own && !own->isOfSheet())) return netListDevice::kinds::device;
    return filled.contains(device.cellname) ? netListDevice::kinds::block : netListDevice::kinds::bare;
}

// --- One device for each gate

// What devices around a placed cell leave of it.
netListExtraction::opened netListExtraction::open(const entry& placed, const deviceTable::upper& above) {
    opened result;
    const netList* const list = known.value(placed.device.cellname);
    if (!list) return result;
    const QString around = '@' + placed.device.shownName(userunits);
    QHash<int, int> nodes;
    const auto add = [&](netListDevice device, const row& where, const QHash<int, innerNode>& deeper) {
        const auto nodeFor = [&](int inner) {
            if (inner == -1) return -1;
            if (const auto before = nodes.constFind(inner); before != nodes.constEnd()) return *before;
            const qsizetype at = list->nodes.numbered(inner);
            const innerNode own = at < 0 ? deeper.value(inner)
                                         : innerNode{list->nodes[at].name, list->nodes[at].kind == netListNode::global};
            int node = at < 0 ? -1 : placed.device.getNode(own.name);
            if (node < 0)
                result.nodes.insert(node = --lastInner, {own.isGlobal ? own.name : own.name + around, own.isGlobal});
            return *nodes.insert(inner, node);
        };
        for (netListDeviceConnection& pin : device.connections) pin.node = nodeFor(pin.node);
        if (!device.devicename.isEmpty()) device.devicename += around;
        device.action =
            placed.device.action.isEmpty() ? netListComparison::showing(placed.device) : placed.device.action;
        device.inArray |= placed.device.inArray;
        device.place = where->at.map(QPoint());
        device.extent = rectOf(placedAround(where->of->paintedExtent(), where->at));
        device.covers.clear();
        result.left.push_back({std::move(device), where});
    };
    const std::vector<row>& own = rows[placed.device.cellname];
    abortCheck check;
    for (qsizetype i = 0; i < qsizetype(own.size()); i++) {
        check();
        const qsizetype count = list->devices.size();
        const netListDevice& device = i < count ? list->devices[i] : list->parts[i - count];
        const row where = std::make_shared<deviceTable::row>(own[i]->in(placed.where->at));
        const bool isDevice = device.kind == netListDevice::kinds::device;
        if (device.kind == netListDevice::kinds::covered) continue;
        if (isDevice && above.replace(*where)) {
            result.isReplaced = true;
            continue;
        }
        if (isDevice || above.within(*where).empty()) {
            add(device, where, {});
            continue;
        }
        opened inner = open({device, where}, above);
        result.isReplaced |= inner.isReplaced;
        if (device.kind == netListDevice::kinds::block && !inner.isReplaced)
            add(device, where, {});
        else
            for (entry& e : inner.left) add(std::move(e.device), e.where, inner.nodes);
    }
    return result;
}

void netListExtraction::cover(std::vector<entry>* all, int unused, netList* list) {
    // Components of two libraries may have found the same gates in the same cell. Two films are two devices of one.
    std::map<std::tuple<int, int, QString>, const component*> kinds;
    std::erase_if(*all, [&kinds](const entry& e) {
        const deviceTable::row& device = *e.where;
        if (!device.kind || !device.mayStandForOthers()) return false;
        const std::tuple gate(device.spot.x(), device.spot.y(), device.kind->prefix);
        return kinds.try_emplace(gate, device.kind).first->second != device.kind;
    });
    std::vector<deviceTable::row> found;
    std::vector<std::size_t> places;
    const std::size_t count = all->size();
    for (std::size_t i = 0; i < count; i++) {
        if (!(*all)[i].where->mayStandForOthers()) continue;
        found.push_back(*(*all)[i].where);
        places.push_back(i);
    }
    if (found.empty()) return;
    const deviceTable::upper above(table, std::move(found));
    abortCheck check;
    for (std::size_t i = 0; i < count; i++) {
        check();
        const netListDevice::kinds kind = (*all)[i].device.kind;
        const std::vector<int> here =
            kind == netListDevice::kinds::device ? std::vector<int>() : above.within(*(*all)[i].where);
        if (here.empty()) continue;
        for (const int device : here) (*all)[places[device]].covers.push_back(i);
        opened inner = open((*all)[i], above);
        (*all)[i].device.isShared = kind == netListDevice::kinds::block && !inner.isReplaced;
        if ((*all)[i].device.isShared) continue;
        (*all)[i].device.kind = netListDevice::kinds::covered;
        QHash<int, int> nodes;
        const auto nodeFor = [&](int number) {
            if (const auto before = nodes.constFind(number); before != nodes.constEnd()) return *before;
            auto [name, isGlobal] = inner.nodes[number];
            int node = isGlobal ? list->getNode(name) : -1;
            while (node < 0 && list->nodes.named(name) >= 0) name += u'_';
            if (node < 0) list->addNode(name, node = unused++);
            if (isGlobal) list->setNodeGlobal(name);
            return *nodes.insert(number, node);
        };
        for (entry& e : inner.left) {
            for (netListDeviceConnection& pin : e.device.connections)
                if (pin.node < -1) pin.node = nodeFor(pin.node);
            e.covers = {i};
            all->push_back(std::move(e));
        }
    }
}

// What has a component or a name is a device; other cells are taken for the parts that devices consist of.
void netListExtraction::choose(std::vector<entry> all, netList* list) {
    std::vector<std::size_t> devices, named, unnamed, parts;
    for (std::size_t i = 0; i < all.size(); i++) {
        const netListDevice& device = all[i].device;
        if (device.kind != netListDevice::kinds::covered)
            (device.libcomponent ? devices : device.devicename.isEmpty() ? unnamed : named).push_back(i);
        else if (hasPort(device))
            parts.push_back(i);
    }
    if (setup::debug && !setup::netlistExtractAllAsDevice)
        std::printf("device size %d %d %d\n", int(devices.size()), int(named.size()), int(unnamed.size()));
    for (const std::vector<std::size_t>* others : {&named, &unnamed}) {
        const bool areDevices = setup::netlistExtractAllAsDevice || devices.empty();
        for (const std::size_t i : *others)
            if (areDevices)
                devices.push_back(i);
            else if (all[i].device.kind == netListDevice::kinds::block || hasPort(all[i].device))
                parts.push_back(i);
    }
    std::vector<int> places(all.size(), -1);
    int count = 0;
    for (const std::vector<std::size_t>* chosen : {&devices, &parts})
        for (const std::size_t i : *chosen) places[i] = count++;
    std::vector<row>& own = rows[list->cellname];
    own.clear();
    for (const std::vector<std::size_t>* chosen : {&devices, &parts})
        for (const std::size_t i : *chosen) {
            entry& e = all[i];
            for (const std::size_t covered : e.covers)
                if (places[covered] >= 0) e.device.covers += places[covered];
            if (e.device.isCounted()) filled.insert(list->cellname);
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
    const QStringList globals = addLabels(c, &list);
    std::vector<placement> placed = placementsOf(c);
    markTiedPorts(placed, list, globals);

    QSet<int> once, used;  // nodes of one placed cell; of several, or of own shapes
    for (element* e : c->elements())
        if (!e->depend() && e->getNode() >= 0) used.insert(e->getNode());
    for (const placement& p : placed)
        for (joint j : p.joints) (once.contains(j.node) ? used : once).insert(j.node);
    int last = 0;
    for (const QSet<int>* numbers : {&once, &used})
        for (const int n : *numbers) last = std::max(last, n);
    int unused = last + 1;
    joinPorts(&placed, &unused, &used);
    nameGlobalNodes(placed, used, &list);

    std::vector<entry> all;
    abortCheck check;
    for (const placement& p : placed) {
        check();
        netListDevice device = deviceOf(p, used);
        if (device.devicename.isEmpty() && device.connections.isEmpty() && !device.libcomponent) continue;
        device.kind = kindOf(device);
        const QPoint place = device.place;
        all.push_back({std::move(device), {}});
        if (table.hasFound()) all.back().where = std::make_shared<deviceTable::row>(p.reference, place);
    }
    if (table.hasFound()) cover(&all, unused, &list);
    choose(std::move(all), &list);
    for (const netListDevice& device : std::as_const(list.devices))
        for (const netListDeviceConnection& pin : device.connections) list.addNode(pin.node);
    return list;
}
