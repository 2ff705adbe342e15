/*
 * Brings two circuits to the same level of hierarchy by replacing blocks with their contents. Each
 * side first counts the kinds of what stands at its top, then walks through the blocks below, and
 * decides by these counts alone which kinds to open. The lists of devices are changed only after
 * that decision, with inner devices appended behind the block that they come from. The layout asks
 * the netlist side which cells it knows, so that side has to look first. Afterwards, results found
 * for inner devices can be handed back to their blocks.
 */
#include "netlist/comparison/sameLevels.h"

#include "components/component.h"
#include "database/abortCheck.h"
#include "extraction/outdatedDevices.h"
#include "netlist/calledCircuits.h"
#include "netlist/comparison/calledElement.h"
#include "netlist/comparison/comparisonRun.h"
#include "netlist/files/deviceLines.h"
#include "netlist/files/lineReader.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/spiceValue.h"
#include "netlist/netListStore.h"

#include <QRegularExpression>

#include <algorithm>
#include <map>

namespace {

const QString ofComponent = QStringLiteral(" ");  // the kind of all devices that are no blocks

// One of the two circuits, and what its blocks consist of. A kind is the name of a cell in the layout.
class side {
 public:
    side(netList* list, comparisonRun& run) : list(*list), run(run) {}
    virtual ~side() = default;

    void look();        // at what stands there,
    void lookInside();  // and at what that consists of
    bool knows(const QString& kind) const { return kinds.contains(kind); }
    // A kind that was entered but has nothing inside. The other side doesn't open such a block,
    // since its contents would have nothing to be compared with.
    bool hasBare(const QString& kind) const { return blocks.contains(kind) && blocks[kind].inside.isEmpty(); }
    QStringList surplus(const side& other) const;  // blocks that may be opened, and which the other one has less often
    void open(const QStringList& kinds, const side& other);
    void openEach(const side& other) { open(order, other); }
    void openAll();

    using counts = QMap<QString, double>;            // sorted: each start of the program opens the same blocks
    // Before lookInside has run, order is empty and this gives what stands at the top.
    counts count(bool isOnAllLevels = false) const;  // else of what stands there by now

 protected:
    using devices = std::vector<const netListDevice*>;
    virtual QString kindOf(const netListDevice& device) = 0;  // empty for what doesn't count
    virtual devices contentsOf(const QString& kind) = 0;
    virtual void openAt(qsizetype place) = 0;

    netListDevice takeOut(qsizetype place);
    void add(netListDevice inner, const netListDevice& block, qsizetype place);
    int addNode(const QString& name, const netListDevice& block);

    netList& list;
    comparisonRun& run;

 private:
    struct block {
        counts inside = {};  // without what lies deeper
        bool callsItself = false;
    };

    void enter(const QString& kind, const devices& contents);
    bool mayOpen(const QString& kind, const side& other) const {
        const block& b = blocks[kind];
        return !b.callsItself && !b.inside.isEmpty() && !other.hasBare(kind);
    }

    QHash<QString, block> blocks;  // by their kinds; the whole circuit has none
    QStringList order;             // inner ones first
    QSet<QString> kinds, opened;
};

// Replaces an earlier entry of the same kind, so a second look counts anew. The set of kinds just
// grows. Calling kindOf here also lets the netlist side note the circuits that contentsOf needs
// for the next level.
void side::enter(const QString& kind, const devices& contents) {
    block own;
    for (const netListDevice* device : contents) {
        const QString inner = kindOf(*device);
        if (!inner.isEmpty()) own.inside[inner]++;
    }
    for (const QString& inner : own.inside.keys()) kinds.insert(inner);
    blocks.insert(kind, own);
}

void side::look() {
    devices top;
    for (const netListDevice& device : list.devices)
        if (!device.compared.leftOut) top.push_back(&device);
    enter({}, top);
}

// Walks depth first from the entry that look has made for the whole circuit. A kind is added to
// order once all below it are done: if A holds B and C, and C holds B, the order is B, C, A.
void side::lookInside() {
    struct place {
        QString kind;
        QStringList below;
    };
    std::vector<place> path{{{}, blocks[{}].inside.keys()}};
    QSet<QString> above;
    while (!path.empty()) {
        abortCheck::now();
        if (path.back().below.isEmpty()) {
            if (path.size() > 1) order += path.back().kind;
            above.remove(path.back().kind);
            path.pop_back();
            continue;
        }
        const QString next = path.back().below.takeLast();
        // The kind is still on the current path, so it contains itself, directly or through
        // others. Each such circle has at least one block marked here, which mayOpen refuses, and
        // so opening comes to an end.
        if (above.contains(next)) {
            blocks[next].callsItself = true;
        } else if (!blocks.contains(next)) {
            enter(next, contentsOf(next));
            path.push_back({next, blocks[next].inside.keys()});
            above.insert(next);
        }
    }
}

void side::open(const QStringList& kinds, const side& other) {
    for (const QString& kind : kinds)
        if (mayOpen(kind, other)) opened.insert(kind);
}

// Goes from the outer kinds to the inner ones, so that the number of a kind is complete before it
// is multiplied. With 2 A opened, each of 3 B, and B opened with 4 devices, 24 devices remain. On
// all levels, the 2 A and 6 B are counted as well.
side::counts side::count(bool isOnAllLevels) const {
    counts all = blocks[{}].inside;
    for (auto kind = order.crbegin(); kind != order.crend(); ++kind) {
        const double times = isOnAllLevels ? all.value(*kind) : opened.contains(*kind) ? all.take(*kind) : 0;
        const counts inside = blocks[*kind].inside;
        if (times > 0)
            for (const auto& [inner, number] : inside.asKeyValueRange()) all[inner] += times * number;
    }
    return all;
}

QStringList side::surplus(const side& other) const {
    const counts own = count(true), others = other.count(true);
    QStringList kinds = own.keys();
    // Equal numbers are no surplus, and neither is a kind that can't be opened, however often it
    // occurs.
    kinds.removeIf([&](const QString& k) { return own.value(k) <= others.value(k) || !mayOpen(k, other); });
    return kinds;
}

// What comes from inside stands behind the others, and may be opened, too.
void side::openAll() {
    abortCheck check;
    // The size is read again in each turn, because openAt appends to the list that is walked
    // through. References to its elements may not be kept across that call.
    for (qsizetype i = 0; i < list.devices.size(); i++) {
        check();
        if (!list.devices[i].compared.leftOut && opened.contains(kindOf(list.devices[i]))) openAt(i);
    }
}

netListDevice side::takeOut(qsizetype place) {
    // This has to be a copy, taken before the entry is left out: callers still need the pins and
    // the name, and appending may move the elements.
    netListDevice block = list.devices[place];
    list.devices[place].leaveOut();
    return block;
}

void side::add(netListDevice inner, const netListDevice& block, qsizetype place) {
    const QString own = inner.shownName(list.userunits);
    inner.devicename = own + '@' + block.shownName(list.userunits);
    inner.inArray |= block.inArray;
    // The index of the block in the same list, by which markBlocks finds it. It stays right
    // because devices are appended behind and none is removed here.
    inner.compared.block = place;
    inner.compared.origin = block.cellname + '/' + own;
    inner.action = block.action.isEmpty() ? netListComparison::showing(block) : block.action;
    list.devices.append(std::move(inner));
}

// Several blocks may have one name.
int side::addNode(const QString& name, const netListDevice& block) {
    // Underscores are added until no node has the name, so that nets of two blocks with one name
    // stay apart.
    QString own = name + '@' + block.shownName(list.userunits);
    while (list.nodes.named(own) >= 0) own += u'_';
    return list.addNode(own);
}

// --- The layout

class drawnSide : public side {
 public:
    drawnSide(netList* list, const side& wanted, const netList& reference, comparisonRun& run,
              sameLevels::innerNodes* found)
        : side(list, run), wanted(wanted), reference(reference), found(*found) {
        int last = list->nodeCounter;  // gates beside devices have nodes that no list knows
        const auto look = [&last](const netListDevice& device) {
            for (const netListDeviceConnection& pin : device.connections) last = std::max(last, pin.node);
        };
        // The counter is raised to the highest node on a pin of the devices and parts. With the
        // counter at 12 and a pin on node 15 it becomes 15, so that nodes added later don't meet
        // those in use.
        std::ranges::for_each(list->devices, look);
        std::ranges::for_each(list->parts, look);
        list->nodeCounter = last;
    }

 private:
    QString kindOf(const netListDevice& device) override;
    devices contentsOf(const QString& kind) override;
    void openAt(qsizetype place) override;

    const side& wanted;
    const netList& reference;
    sameLevels::innerNodes& found;
    std::map<QString, netList> known;
};

// A device whose cell the netlist defines is a block, too.
QString drawnSide::kindOf(const netListDevice& device) {
    // The answer changes with what the netlist side has seen, which is why the layout is looked at
    // again after that side's lookInside.
    const bool isBlock = device.kind != netListDevice::kinds::device || wanted.knows(device.cellname);
    return isBlock ? device.cellname : ofComponent;
}

// What the netlist only calls says nothing about the same cells elsewhere.
side::devices drawnSide::contentsOf(const QString& kind) {
    devices all;
    if (kind == ofComponent || !run.hasContents(kind) || wanted.hasBare(kind)) return all;
    // Contents are drawn once for each kind and kept. The pointers returned lead into this map,
    // whose entries don't move when others are added.
    auto inside = known.find(kind);
    if (inside == known.end()) {
        const netList& layout = *run.netlists.find(netList::extracted, kind);
        inside = known.emplace(kind, run.drawnIn(run.cellNamed(kind), layout, reference)).first;
    }
    for (const netListDevice& device : inside->second.devices)
        if (!device.compared.leftOut && run.counts(device)) all.push_back(&device);
    return all;
}

void drawnSide::openAt(qsizetype place) {
    const netListDevice block = takeOut(place);
    const devices contents = contentsOf(block.cellname);
    if (contents.empty()) return;
    const netList& inside = known.at(block.cellname);
    cell* const c = run.cellNamed(block.cellname);
    const QSet<int>& shapes = run.shapesOf(c);
    // Inner nodes with those that stand for them outside, for this one block. All pins and
    // junctions share it, or else devices on one inner net would end up on separate nodes.
    QHash<int, int> nodes;
    const auto nodeFor = [&](int inner) {
        if (inner < 0) return -1;
        const auto known = nodes.constFind(inner);
        if (known != nodes.constEnd()) return *known;
        const qsizetype at = inside.nodes.numbered(inner);
        const QString name = at < 0 ? QString::number(inner) : inside.nodes[at].name;
        // The node around the block comes first, then for a global net the one of the same name.
        // What has neither gets a node of its own.
        int node = block.getNodeAround(inner);
        if (node < 0 && at >= 0 && inside.nodes[at].kind == netListNode::global) node = list.getNode(name);
        if (node < 0) node = addNode(name, block);
        if (shapes.contains(inner)) found.shapes.insert(node);
        list.devices[place].compared.nets.insert(node, name);
        return *nodes.insert(inner, node);
    };
    for (const netListDevice* device : contents) {
        netListDevice inner = *device;
        for (netListDeviceConnection& pin : inner.connections) pin.node = nodeFor(pin.node);
        add(std::move(inner), block, place);
    }
    // Junctions go through the same map of nodes as the devices, so that they refer to the list
    // outside. They are collected here and take effect when the constructor joins nodes.
    if (!run.devices) return;
    for (netListComparison::junction& j : run.devices->junctionsIn(c)) {
        for (int& node : j.nodes) node = nodeFor(node);
        found.junctions.push_back(j);
    }
}

// --- The netlist

class wantedSide : public side {
 public:
    wantedSide(netList* list, comparisonRun& run, bool opensModels) : side(list, run), opensModels(opensModels) {}

 private:
    QString kindOf(const netListDevice& device) override;
    devices contentsOf(const QString& kind) override;
    void openAt(qsizetype place) override;
    int commonNode(const netListNode& inner);

    const bool opensModels;                   // that are several devices
    QHash<QString, const netList*> circuits;  // by their kinds
};

// The order of the tests matters. Sources don't count at all, and a model is one component unless
// models of several devices are to be opened. A cell that the layout knows is a block even if the
// device has a letter; then no circuit is noted for it. What remains is one component if it is
// written as such or is a single element, and else a block.
QString wantedSide::kindOf(const netListDevice& device) {
    if (isSpiceSource(device)) return {};
    const drawnNames& cells = run.cellsWithoutComponent();
    const QString name = layoutCellOf(device);
    const netList* const circuit = spiceLetterOf(device).isNull() ? circuitOf(device, list, run.netlists) : nullptr;
    const bool isOpen = opensModels && circuit && circuit->devices.size() > 1;
    if (run.isModel(cells.of(name)) && !isOpen) return ofComponent;
    if (cells.know(name) && !spiceLetterOf(device).isNull()) return cells.of(name);
    const bool isDefined = circuit && !circuit->devices.isEmpty();
    const bool isElement = !elementsLike(device).isEmpty() || (device.libcomponent && !circuit);
    if (run.isWritten(device)) return ofComponent;
    if (!cells.know(name) && (isDefined ? isOneElement(*circuit, list, run) : isElement)) return ofComponent;
    const QString kind = cells.of(name);
    // The circuit may be null for a block that is called but not defined. contentsOf then returns
    // nothing, and the block counts as bare.
    circuits.insert(kind, circuit);
    return kind;
}

side::devices wantedSide::contentsOf(const QString& kind) {
    devices all;
    if (const netList* const circuit = circuits.value(kind))
        for (const netListDevice& device : circuit->devices) all.push_back(&device);
    return all;
}

// For one that no call lists. The ground is one net in all sheets: node 0, or else what a port or a label calls so.
int wantedSide::commonNode(const netListNode& inner) {
    // In a schematic, ground is sought in steps: node 0, a node of the same name, then any node
    // that counts as ground. If there is none, node 0 is added. Other nodes, and those of other
    // lists, go by their name.
    const bool isZero = inner.number == 0;
    if (list.origin != netList::schematic || !(isZero || simulatorNames::isGround(inner.name)))
        return list.addNode(inner.name);
    if (isZero && list.containsNode(0)) return 0;
    if (const int same = list.getNode(inner.name); same >= 0) return same;
    for (const netListNode& node : list.nodes)
        if (list.isGround(node)) return node.number;
    list.addNode(inner.name, 0);
    return 0;
}

void wantedSide::openAt(qsizetype place) {
    const netListDevice call = takeOut(place);
    // Opened kinds had contents when they were counted, so the call has a circuit here.
    const netList& circuit = *circuitOf(call, list, run.netlists);
    const QStringList ports = circuit.getPorts();
    QHash<int, int> nodes;
    const auto nodeFor = [&](int inner) {
        const qsizetype at = circuit.nodes.numbered(inner);
        if (at < 0) return -1;
        const auto known = nodes.constFind(inner);
        if (known != nodes.constEnd()) return *known;
        const netListNode& node = circuit.nodes[at];
        // An ordered call is matched by position, others by the names of the pins. With ports a,
        // b, c and an ordered call on nodes 4 and 9, a becomes 4 and b becomes 9, while c has no
        // pin and gets a new node.
        const qsizetype pin = call.isOrdered ? ports.indexOf(node.name) : call.getConnectionNames().indexOf(node.name);
        const bool isPort = circuit.isPort(node) && pin >= 0 && pin < call.connections.size();
        int own = isPort ? call.connections[pin].node : -1;
        // This comes after the ports: a global net or ground that the call connects takes the node
        // of the call.
        if (!isPort && (node.kind == netListNode::global || circuit.isGround(node))) {
            own = commonNode(node);
            if (node.kind == netListNode::global) list.setNodeGlobal(node.name);
        }
        if (own < 0) own = addNode(node.name, call);
        return *nodes.insert(inner, own);
    };
    const toldValues values(call, circuit, list, run);
    for (const netListDevice& device : circuit.devices) {
        netListDevice own = device;
        // The values of the call go into the copy, not into the circuit, which other calls may use
        // with different values.
        if (own.isOrdered && !list.isQucs) values.putInto(&own);
        for (netListDeviceConnection& pin : own.connections) pin.node = nodeFor(pin.node);
        add(std::move(own), call, place);
    }
    for (const auto& [inner, node] : nodes.asKeyValueRange())
        list.devices[place].compared.nets.insert(node, circuit.getNodeName(inner));
}

}  // namespace

sameLevels::sameLevels(netList* drawn, netList* wanted, comparisonRun& run, openings which) {
    wantedSide reference(wanted, run, which == all);
    drawnSide layout(drawn, reference, *wanted, run, &inside);
    reference.look();
    layout.look();
    const auto blocks = [](side::counts all) {
        all.remove(ofComponent);
        return all;
    };
    areCompared = which == none;
    // With equal blocks at the top nothing has to be opened, and the steps below, which draw the
    // contents of cells, are spared.
    if (which == none && blocks(layout.count()) == blocks(reference.count())) return;
    reference.lookInside();
    layout.look();  // a device may be a block further inside of the netlist
    layout.lookInside();
    const QStringList own = layout.surplus(reference), others = reference.surplus(layout);
    const auto hasAny = [](const side::counts& there, const QStringList& kinds) {
        return std::ranges::any_of(kinds, [&there](const QString& kind) { return there.contains(kind); });
    };
    // Blocks at the top of the layout that are models are opened in any mode, because the netlist
    // side counts a model as one component unless it opens models itself.
    QStringList models = layout.count().keys();
    models.removeIf([&run](const QString& kind) { return !run.isModel(kind); });
    layout.open(models, reference);
    const side::counts drawnBlocks = blocks(layout.count()), wantedBlocks = blocks(reference.count());
    const bool hasPartner = std::ranges::any_of(
        wantedBlocks.keys(), [&](const QString& kind) { return wantedBlocks.value(kind) > drawnBlocks.value(kind); });
    const auto isUnknown = [&](const QString& kind) {  // no component tells what it stands for
        return drawnBlocks.contains(kind) && std::ranges::none_of(drawn->devices, [&kind](const netListDevice& device) {
                   return device.libcomponent && device.cellname == kind;
               });
    };
    // If the netlist has more of some block than the layout, both sides must show one of their
    // surplus kinds to count as unlike. Otherwise a surplus block of the layout is enough, if no
    // device of that cell has a component.
    areUnlike =
        hasPartner ? hasAny(drawnBlocks, own) && hasAny(wantedBlocks, others) : std::ranges::any_of(own, isUnknown);
    areSame = drawnBlocks == wantedBlocks;
    if (which == none && models.isEmpty()) return;

    const auto counts = [&] { return std::pair(layout.count(), reference.count()); };
    auto before = counts();
    if (which != none) {
        layout.open(own + others, reference);
        reference.open(own + others, layout);
    }
    if (which == all) {
        // Taken again after the surplus was opened, so that opening all is worth a comparison only
        // if it leads further than that.
        before = counts();
        layout.openEach(reference);
        reference.openEach(layout);
    }
    const auto after = counts();
    const double devices = after.first.value(ofComponent), wantedDevices = after.second.value(ofComponent);
    // What is larger takes too long. One resistor may be many strips, but few large circuits have any.
    const double most = devices == wantedDevices ? 100'000 : 10'000;
    // The limit holds only when all is opened: 50,000 devices on both sides are compared, but
    // 50,000 against 49,000 are not, as the limit is then 10,000.
    areCompared |= after != before && (which != all || std::max(devices, wantedDevices) < most);
    // Up to here kinds were merely marked and counted, so a comparison that isn't wanted leaves
    // the devices of both lists as they were.
    if (!areCompared) return;
    layout.openAll();
    // The junctions are known only after the layout has been opened, and their nodes are already
    // those of the outer list.
    netListComparison::joinNodes(drawn, inside.junctions);
    reference.openAll();
}

// Inner ones come behind the blocks that they are from.
void sameLevels::markBlocks(netList* compared) {
    // A block with inner devices starts as placed, and the second loop takes that back where one
    // of them is not.
    for (netListDevice& device : compared->devices)
        if (device.compared.block >= 0) compared->devices[device.compared.block].status = netListDevice::placed;
    // Going backwards, a nested block has its status before it hands it on. If device 5 belongs to
    // block 3, and that to block 0, a status other than placed goes from 5 to 3 and then to 0,
    // unless one of them is idle. Of several such devices in one block, the first in the list
    // decides, as it is written last.
    for (qsizetype i = compared->devices.size(); i-- > 0;) {
        const netListDevice& device = compared->devices[i];
        const bool isIdle = device.compared.leftOut == netListDevice::forComparison::idle;
        if (device.compared.block >= 0 && device.status != netListDevice::placed && !isIdle)
            compared->devices[device.compared.block].status = device.status;
    }
}
