#include "netlist/comparison/netListComparison.h"

#include "components/component.h"
#include "design/extractedDevices.h"
#include "macro/string.h"
#include "netlist/calledCircuits.h"
#include "netlist/comparison/componentPins.h"
#include "netlist/files/lineReader.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceElements.h"
#include "setup/setup.h"

#include <QCoreApplication>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <iterator>

static QString tr(const char* text) { return QCoreApplication::translate("netListComparison", text); }

constexpr qsizetype mostClicks = 10;    // on one finding
constexpr char isCounted[] = "\neach";  // ends the faults that count in each place

// What was found out about a connection or a device, for who looks for faults of the comparison.
static void note(const char* step) {
    if (setup::debug) std::puts(step);
}

QString netListComparison::corners(const QRect& place) {
    return QString("%1 %2 %3 %4").arg(place.left()).arg(place.bottom()).arg(place.right()).arg(place.top());
}

// What shows a device, and one of its nodes. Without a name, all places of its cell are marked.
QString netListComparison::showing(const netListDevice& d) {
    if (!d.action.isEmpty()) return d.action;
    if (!d.devicename.isEmpty()) return "showDevice " + d.devicename;
    return "showPlace " + corners(d.extent) + " showCell " + d.cellname;
}
static QString show(const netListDevice& d) { return netListComparison::showing(d); }
static QString show(const netListDevice& d, const QString& node) {
    if (!d.action.isEmpty()) return d.action;
    if (!d.devicename.isEmpty()) return "showDeviceNode " + d.devicename + '/' + node;
    return "showPlace " + netListComparison::corners(d.extent) + " showNode " + node;
}

netListComparison::netListComparison(netList& l, netList& r, finding f, netEvidence k, const exchangedPins& exchanged)
    : layout(l), reference(r), known(std::move(k)), found(std::move(f)), matcher(l, r, exchanged) {}

// The same in each place of a cell is one error. But what is missing or too much counts in each: else a gate that
// nobody has drawn yet would be told by what is inside.
void netListComparison::tell(const QString& message, const QStringList& actions, const QString& detail,
                             const QString& fault) {
    found({message, actions, detail, fault});
    errors += fault.isEmpty() || fault.endsWith(isCounted) || !faults.contains(fault);
    faults.insert(fault);
}

QString netListComparison::faultAt(const netListDevice& wanted, const QString& what) {
    return wanted.compared.origin.isEmpty() ? QString() : wanted.compared.origin + '\n' + what;
}

QString netListComparison::faultAt(const netListDevice& drawn, const netListDevice& wanted, const QString& what) {
    return faultAt(wanted.compared.origin.isEmpty() ? drawn : wanted, what);
}

QString netListComparison::netInside(const netListDevice& wanted, int net) const {
    const qsizetype block = wanted.compared.block;
    const QString own = block < 0 ? QString() : reference.devices[block].compared.nets.value(net);
    return own.isEmpty() ? reference.getNodeName(net) : own;
}

// No definition has it, but the nets that it is on.
QString netListComparison::faultOf(const netListDevice& additional) const {
    QStringList nets;
    bool isInside = false;
    for (const netListDeviceConnection& pin : additional.connections) {
        const QString net = reference.getNodeName(matcher.wantedNode(pin.node));
        isInside |= net.contains(u'@');
        nets += pin.name + '=' + net.section(u'@', 0, 0);
    }
    if (!isInside) return {};
    nets += additional.libcomponent ? additional.libcomponent->getName() : additional.cellname;
    for (const componentParameter& p : additional.allParameters()) nets += p.name + '=' + p.getValue();
    return nets.join('\n') + isCounted;
}

int netListComparison::run() {
    pairNamedNodes();
    pairs = matcher.pairDevices();
    const netListNodes nodes = layout.nodes;
    for (const netListNode& node : nodes)
        if (const int wanted = matcher.wantedNode(node.number); wanted >= 0)
            layout.setUnknownToInternal(node.number, reference.getNodeName(wanted));
    for (const auto& [drawn, wanted] : pairs) {
        turn(&layout.devices[drawn], reference.devices[wanted]);
        takeBulk(&layout.devices[drawn], &reference.devices[wanted]);
    }
    for (const netList* list : {&layout, &reference})
        for (const netListDevice& device : list->devices)
            if (const qsizetype whole = device.compared.standIn; whole >= 0)
                partsOf[&list->devices[whole]].push_back(&device);
    abortCheck check;
    for (const auto& [drawn, wanted] : pairs) {
        check();
        const netListDevice &d = layout.devices[drawn], &w = reference.devices[wanted];
        if (setup::debug) std::printf("lvs.map %s ->%s\n", qPrintable(d.devicename), qPrintable(w.devicename));
        checkNames(d, w);
        if (deviceMatcher::compare(w, d) != deviceMatcher::equal) reportDifference(drawn, w);
        checkPins(d, w);
        // What no component writes may be of any kind.
        const bool isCall = w.isOrdered && !w.libcomponent && spiceLetterOf(w).isNull();
        const QString circuit = isCall ? w.cellname.section(u' ', 0, 0) : QString();
        if (!circuit.isEmpty() && d.libcomponent && circuit != d.cellname && !deviceMatcher::isNumbered(w))
            unknown.insert(circuit, d.libcomponent->getName());
        note("next device");
    }
    reportPins();
    if (errors > 0) checkScale();
    reportRest();
    reportPorts();
    markNodes(layout);
    markNodes(reference);
    note("lvs completed");
    return errors;
}

// Ports and global nodes are the same when their names are.
void netListComparison::pairNamedNodes() {
    QSet<int> done = known.doubtful;
    for (const joinedNets& own : known.joined) {
        for (const int net : own.wanted) matcher.pairNodes(own.drawn[0], net);
        for (const int node : own.drawn) matcher.pairNodes(node, own.wanted[0]);
        matcher.pairNodes(own.drawn[0], own.wanted[0]);
        done += QSet<int>(own.drawn.begin(), own.drawn.end());
        for (const int net : own.wanted.mid(1))
            reportJoined(reference.getNodeName(own.wanted[0]), reference.getNodeName(net), own.told.value(net));
    }
    const std::map<int, QList<int>> nets = joinedNets::byLabels(layout, reference, known.labels);
    for (const netListNode& node : layout.nodes) {
        if (!node.isNamedOutside() || done.contains(node.number)) continue;
        const auto own = nets.find(node.number);
        if (own == nets.end()) {
            tell(tr("additional external node %1").arg(node.name),
                 {"routeNode " + node.name, "showNode " + QString::number(node.number)});
            continue;
        }
        matcher.pairNodes(node.number, own->second[0]);
        if (setup::debug)
            std::printf("map external/global node %s %d -> %d\n", qPrintable(node.name), node.number, own->second[0]);
    }
    for (qsizetype i = 0; i < reference.nodes.size(); i++)
        if (reference.nodes[i].isNamedOutside() && matcher.drawnNode(reference.nodes[i].number) < 0)
            unlabelled.push_back(i);
}

// Names that nobody gave are no findings: a layout has devices without one, and such that the extraction has numbered.
// Only the former can get theirs. Several devices that count as one have no name in common.
void netListComparison::checkNames(const netListDevice& drawn, const netListDevice& wanted) {
    const QString &name = drawn.devicename, &other = wanted.devicename;
    if (drawn.compared.isJoined || wanted.compared.isJoined) return;
    if (name == other || drawn.inArray || !drawn.action.isEmpty() || !wanted.action.isEmpty()) return;
    if (name.isEmpty())
        unnamed += !simulatorNames::isUnnamed(other) && !simulatorNames::isUnnamed(other.mid(1));
    else if (!deviceMatcher::isNumbered(drawn))
        found({tr("different device names %1/%2").arg(other, name), {show(drawn)}});
}

// As people write it: 3u, but 0.15.
static QString shownValue(const QString& text) {
    const comparedValue value(text);
    const double size = std::abs(value.number);
    if (!value.isPlain) return text;
    return size == 0 || (size >= 0.001 && size < 1000) ? QString::number(value.number)
                                                       : pseudoClasses::string().setEng(value.number);
}

// The netlist may call another device as the layout calls this one. Calls have lost their X: without it, that of "X12"
// would be a number.
static QString nameInNetlist(const netListDevice& wanted) {
    const QString& name = wanted.devicename;
    return !name.isEmpty() && name[0].isDigit() ? 'X' + name : name;
}
static QString nameThere(const netListDevice& drawn, const netListDevice& wanted) {
    if (wanted.devicename.isEmpty() || wanted.devicename == drawn.devicename) return {};
    return ' ' + tr("(%1 in the netlist)").arg(nameInNetlist(wanted));
}

// Further clicks show, or place, the others.
netListComparison::group netListComparison::groupOf(const netListDevice& whole) const {
    group found;
    const auto add = [&](const netListDevice& device) {
        const bool isMissing = reference.devices.holds(&device);
        found.names += isMissing ? nameInNetlist(device) : nameOf(device);
        const QString action =
            !isMissing || !device.action.isEmpty() ? show(device) : "placeDevice " + device.devicename;
        if (found.actions.size() < mostClicks && !found.actions.contains(action)) found.actions += action;
    };
    add(whole);
    if (const auto parts = partsOf.find(&whole); parts != partsOf.end())
        for (const netListDevice* device : parts->second) add(*device);
    return found;
}

// Behind a message that has the first name.
static QString inLayout(const QStringList& names) {
    const QString text = QCoreApplication::translate("netListComparison", "(%1 in the layout)");  // lupdate finds it
    return names.size() > 1 ? ' ' + text.arg(listedDevices(names)) : QString();
}
static QString inNetlist(const QStringList& names) {
    const QString text = QCoreApplication::translate("netListComparison", "(%1 in the netlist)");
    return names.size() > 1 ? ' ' + text.arg(listedDevices(names)) : QString();
}

// A model that the other side lacks is no value, but it has a name.
static QString shownValue(const QString& name, const QString& value, const netListDevice& device) {
    if (name != u"model" || !value.isEmpty()) return shownValue(value);
    return device.compared.model.isEmpty() ? circuitName(device) : device.compared.model;
}

// One in several pieces is as large as all of them.
void netListComparison::reportDifference(int place, const netListDevice& wanted) {
    const netListDevice& drawn = layout.devices[place];
    const group own = groupOf(drawn), there = groupOf(wanted);
    QStringList all;
    for (const differentValue& v : differentValues(wanted, drawn))
        all += tr("%1 is %2, not %3")
                   .arg(v.name.size() == 1 ? v.name.toUpper() : v.name, shownValue(v.name, v.drawn, drawn),
                        shownValue(v.name, v.wanted, wanted));
    const QString& cell = wanted.compared.cell.isEmpty() ? wanted.cellname : wanted.compared.cell;
    if (all.isEmpty()) all += tr("its cell is %1, not %2").arg(drawn.cellname, cell);
    const QString names = there.names.size() > 1 ? inNetlist(there.names) : nameThere(drawn, wanted);
    tell(tr("different parameter %1").arg(nameOf(drawn)), own.actions,
         names + ": " + all.join("; ") + inLayout(own.names), faultAt(drawn, wanted, all.join('\n')));
}

// A netlist may leave it to the foundry's models that its sizes are micrometres. Where the cell alone tells that a
// device is right, nobody compares them.
void netListComparison::checkScale() {
    QSet<QString> sizes;
    double factor = 0;
    for (const auto& [drawn, wanted] : pairs) {
        const netListDevice &d = layout.devices[drawn], &w = reference.devices[wanted];
        const bool isRight = deviceMatcher::compare(w, d) == deviceMatcher::equal;
        for (const componentParameter& p : w.allParameters())
            for (const componentParameter& q : d.allParameters()) {
                const QString name = p.name.toUpper();
                if (p.name != q.name || (name != u"W" && name != u"L")) continue;
                const comparedValue own(p.getValue()), other(q.getValue());
                if (own.number <= 0 || other.number <= 0 || (isRight && !own.agreesWith(other))) continue;
                const double ratio = own.number / other.number;
                if (factor == 0) factor = ratio;
                if (std::abs(ratio / factor - 1) > joinedValue::typedError) return;
                sizes += name;
            }
    }
    if (sizes.size() == 2 && std::abs(factor - 1) > joinedValue::typedError)
        found({tr("(All W and L of the netlist are %1 times those of the layout.)").arg(factor, 0, 'g', 7)});
}

// Netlists of sheets have a model for each device. Those that only tell their kind may be different.
static bool addModel(QList<const netListDevice*>* known, const netListDevice* device) {
    const auto& own = device->compared;
    const bool isKnown = std::ranges::any_of(*known, [&own](const netListDevice* other) {
        return other->compared.model.compare(own.model, Qt::CaseInsensitive) == 0 ||
               (own.statement.contains(u' ') && own.statement == other->compared.statement);
    });
    if (!isKnown) known->append(device);
    return !isKnown;
}

// One cell can't be right for two widths or models. What has no width may have a package for a cell, which holds any
// model. A coil has an L, too.
int netListComparison::checkSizes() {
    const int before = errors;
    QHash<QString, QList<std::pair<double, QString>>> sizes;  // of cells: each W and each L, with a device that has it
    QHash<QString, QList<const netListDevice*>> models;       // of cells: a device of each
    QMap<QString, QList<const netListDevice*>> ofComponents;
    for (const auto& [drawn, wanted] : pairs) {
        const netListDevice &d = layout.devices[drawn], &w = reference.devices[wanted];
        if (w.compared.width <= 0 || w.compared.isJoined || d.compared.isJoined) continue;
        if (deviceMatcher::compare(w, d) != deviceMatcher::equal) continue;
        for (const auto& [name, value] : {std::pair("W", w.compared.width), {"L", w.compared.length}}) {
            const double size = value;
            const auto isSame = [size](const auto& other) { return std::abs(other.first - size) < size / 1000; };
            QList<std::pair<double, QString>>& known = sizes[d.cellname + ' ' + name];
            if (size <= 0 || std::ranges::any_of(known, isSame)) continue;
            known.append({size, w.devicename});
            if (known.size() > 1)
                tell(tr("different %1 in one cell %2/%3").arg(name, known[0].second, w.devicename), {show(d)});
        }
        if (w.compared.model.isEmpty()) continue;
        if (d.libcomponent) addModel(&ofComponents[d.compared.model], &w);
        // That of an extracted device has only pins.
        if (deviceMatcher::isNumbered(d) || d.cellname.startsWith(layout.cellname + '#')) continue;
        QList<const netListDevice*>& known = models[d.cellname];
        if (!addModel(&known, &w)) continue;
        if (known.size() > 1)
            tell(tr("different model in one cell %1/%2").arg(known[0]->devicename, w.devicename), {show(d)});
        if (!d.libcomponent && w.compared.statement.section(' ', 0, 0) != d.cellname.toLower()) addSame(w, d.cellname);
    }
    for (const auto& [name, known] : ofComponents.asKeyValueRange())
        for (const netListDevice* w : known)
            if (known.size() > 1 && !w->compared.isModelDrawn) addSame(*w, name);
    return errors - before;
}

void netListComparison::addSame(const netListDevice& wanted, const QString& drawn) {
    const QString& model = wanted.compared.model;
    if (model.compare(drawn, Qt::CaseInsensitive) != 0) same += model + " = " + drawn;
}

// Bulks that only some devices show count where both of a pair do, and other pins tell which node it is.
void netListComparison::takeBulk(netListDevice* drawn, netListDevice* wanted) const {
    const netListDeviceConnection &own = drawn->compared.bulk, &other = wanted->compared.bulk;
    if (own.node < 0 || other.node < 0) return;
    if (matcher.wantedNode(own.node) < 0 && matcher.drawnNode(other.node) < 0) return;
    drawn->connections.append(own);
    wanted->connections.append({own.name, other.node});
}

// The layout doesn't tell which end of a transistor is the source, nor does it matter how a resistor lies. Their ports
// go by their places, until here. A power transistor on a board conducts always when it is turned.
void netListComparison::turn(netListDevice* drawn, const netListDevice& wanted) {
    const bool isPower = !drawn->isExtracted && isPowerTransistor(wanted.compared.statement);
    const QStringList ends = drawn->compared.isPolar || isPower ? QStringList() : matcher.endsOf(*drawn);
    int gain = 0;  // by turning it
    for (const netListDeviceConnection& pin : drawn->connections)
        if (const qsizetype end = ends.indexOf(pin.name); end >= 0) {
            const int node = matcher.wantedNode(pin.node);
            gain += node >= 0 && node == wanted.getNode(ends[1 - end]);
            gain -= node >= 0 && node == wanted.getNode(ends[end]);
        }
    for (netListDeviceConnection& pin : drawn->connections)
        if (const qsizetype end = ends.indexOf(pin.name); end >= 0 && gain > 0) pin.name = ends[1 - end];
}

static QString ownName(const netListDevice& drawn, const QString& pin) { return drawn.compared.pins.value(pin, pin); }

void netListComparison::checkPins(const netListDevice& drawn, const netListDevice& wanted) {
    QSet<QString> checked;
    for (const netListDeviceConnection& pin : drawn.connections) {
        checked.insert(pin.name);
        checkPin(drawn, pin, wanted);
    }
    for (const netListDeviceConnection& pin : wanted.connections) {
        if (pin.node < 0 || checked.contains(pin.name)) continue;
        checked.insert(pin.name);
        note("connection missing");
        tell(tr("missing connection %1/%2").arg(nameOf(drawn), ownName(drawn, pin.name)), {show(drawn)},
             nameThere(drawn, wanted) + ": " + reference.getNodeName(pin.node),
             faultAt(drawn, wanted, "missing " + pin.name));
    }
}

void netListComparison::checkPin(const netListDevice& drawn, const netListDeviceConnection& pin,
                                 const netListDevice& wanted) {
    const int node = wanted.getNode(pin.name);
    if (setup::debug) std::printf("%s: %d -> %d  ", qPrintable(pin.name), pin.node, node);
    if (node < 0) {
        note("additional connection");
        const bool isKnown = wanted.getConnectionNames().contains(pin.name);
        if (!isKnown || !matcher.isOpen(pin.node))
            tell(tr("additional connection %1/%2").arg(nameOf(drawn), ownName(drawn, pin.name)),
                 {show(drawn, QString::number(pin.node))}, nameThere(drawn, wanted),
                 faultAt(drawn, wanted, "additional " + pin.name));
        return;
    }
    const int expected = matcher.wantedNode(pin.node);
    note(expected == node ? "correct existing connection" : expected < 0 ? "connection missing" : "wrong connection");
    if (expected != node) wrongPins.push_back({&drawn, &wanted, pin.name, pin.node, node});
}

// Most wrong pins have few causes. A net without a conductor of its own is joined with the one that several of its pins
// are on, and a piece of a net lacks one wire, however many pins it has.
void netListComparison::reportPins() {
    std::map<int, pins> missing;                    // by the nets
    std::map<std::pair<int, int>, pins> elsewhere;  // by the nets that the conductors belong to, and their own ones
    for (const wrongPin& pin : wrongPins) {
        const int there = matcher.wantedNode(pin.node);
        (there < 0 ? missing[pin.net] : elsewhere[{there, pin.net}]).push_back(&pin);
    }
    for (const auto& [nets, some] : elsewhere) {
        const auto [there, own] = nets;
        if (some.size() < 2 || matcher.drawnNode(own) >= 0) {
            for (const wrongPin* pin : some) reportMisplaced(*pin);
            continue;
        }
        const QStringList actions = QStringList{"showNode " + QString::number(some[0]->node)} + showing(some);
        const netListDevice& first = *some[0]->wanted;
        const QString fault = faultAt(first, "joined " + netInside(first, there) + ' ' + netInside(first, own));
        const lvsEntry place{{}, actions, {}, fault};
        reportJoined(reference.getNodeName(there), reference.getNodeName(own), place);
        joinedNets::add({{matcher.drawnNode(there)}, {there, own}, {{own, place}}}, &shorted);
    }
    for (const auto& [net, some] : missing) reportMissing(some);
}

QStringList netListComparison::showing(const pins& some) {
    QStringList actions;
    for (const wrongPin* pin : some)
        if (const QString action = show(*pin->drawn, QString::number(pin->node));
            actions.size() < mostClicks && !actions.contains(action))
            actions += action;
    return actions;
}

// The layout's own cell has it on the same node in each place: what tells is where the netlist has it.
QString netListComparison::placeOf(const wrongPin& pin) const {
    const qsizetype block = pin.drawn->compared.block;
    if (!pin.wanted->compared.origin.isEmpty() || block < 0)
        return netInside(*pin.wanted, matcher.wantedNode(pin.node));
    const QString own = layout.devices[block].compared.nets.value(matcher.drawnNode(pin.net));
    return own.isEmpty() ? reference.getNodeName(pin.net) : own;
}

void netListComparison::reportMisplaced(const wrongPin& pin) {
    const QString own = reference.getNodeName(matcher.wantedNode(pin.node)), right = reference.getNodeName(pin.net);
    faulty << own << right;
    wrongNodes << pin.node << matcher.drawnNode(pin.net);
    const QString number = QString::number(pin.node);
    QStringList actions{show(*pin.drawn, number)};
    if (!pin.drawn->devicename.isEmpty()) actions += "showNode " + number;
    tell(tr("misconnection %1/%2").arg(nameOf(*pin.drawn), ownName(*pin.drawn, pin.name)), actions,
         nameThere(*pin.drawn, *pin.wanted) + ": " + tr("on %1, not on %2").arg(own, right),
         faultAt(*pin.drawn, *pin.wanted, pin.name + " on " + placeOf(pin)));
}

// Exchanged inputs may only show behind the transistors that they lead to. Supplies lead everywhere.
QSet<int> netListComparison::disputed() const {
    if (wrongNodes.isEmpty()) return {};
    constexpr int few = 10;
    QHash<int, int> pins;
    for (const netListDevice& device : layout.devices)
        for (const netListDeviceConnection& pin : device.connections) pins[pin.node]++;
    const auto isWrong = [&](const netListDeviceConnection& pin) {
        return pins.value(pin.node) <= few && wrongNodes.contains(pin.node);
    };
    QSet<int> found = wrongNodes;
    for (const netListDevice& device : layout.devices)
        if (std::ranges::any_of(device.connections, isWrong))
            for (const netListDeviceConnection& pin : device.connections)
                if (pins.value(pin.node) <= few) found.insert(pin.node);
    return found;
}

std::vector<exchangedPins> netListComparison::exchanges() {
    std::map<std::pair<bool, QString>, QSet<const netListDevice*>> places;
    for (const wrongPin& pin : wrongPins)
        for (const netListDevice* device : {pin.drawn, pin.wanted})
            if (const QString& origin = device->compared.origin; !origin.isEmpty())
                places[{device == pin.drawn, origin}].insert(device);
    using entry = std::pair<qsizetype, const netListDevice*>;
    std::vector<entry> devices;
    for (const auto& [origin, all] : places)
        if (all.size() > 1) devices.push_back({all.size(), *all.begin()});
    std::ranges::stable_sort(devices, std::greater(), &entry::first);
    constexpr std::size_t most = 2;  // each is another comparison
    if (devices.size() > most) devices.resize(most);
    std::vector<exchangedPins> found;
    for (const auto& [count, device] : devices) {
        const QStringList ends = matcher.endsOf(*device), pins = device->getConnectionNames();
        if (ends.size() != 2 || pins.size() > 4) continue;
        for (const QString& pin : pins)
            for (const QString& end : ends)
                if (!ends.contains(pin))
                    found.push_back({!reference.devices.holds(device), device->compared.origin, pin, end});
    }
    return found;
}

void netListComparison::reportMissing(const pins& some) {
    const wrongPin& first = *some[0];
    const int other = matcher.drawnNode(first.net);
    const QString name = reference.getNodeName(first.net), missing = other < 0 ? name : layout.getNodeName(other);
    open << missing;
    const QString count = some.size() > 1 ? ' ' + tr("(%1 pins)").arg(some.size()) : QString();
    tell(tr("connection missing %1/%2").arg(nameOf(*first.drawn), ownName(*first.drawn, first.name)),
         QStringList{"routeNode " + missing} + showing(some),
         nameThere(*first.drawn, *first.wanted) + ": " + name + count,
         faultAt(*first.drawn, *first.wanted, "open " + first.name));
}

// Nothing flows where both ends are one node, whatever else the device has.
bool netListComparison::isIdle(const netListDevice& device) {
    const QStringList ends = matcher.endsOf(device);
    QList<int> nodes;
    for (const netListDeviceConnection& pin : device.connections)
        if (ends.size() != 2 || ends.contains(pin.name)) nodes += pin.node;
    return nodes.size() > 1 && nodes[0] >= 0 && nodes.count(nodes[0]) == nodes.size();
}

void netListComparison::reportRest() {
    const auto compared = [](const netList& list, int i) {  // what it is a part of
        return list.devices[i].compared.standIn < 0 ? i : int(list.devices[i].compared.standIn);
    };
    for (int i = 0; i < reference.devicesCount(); i++) {
        netListDevice& device = reference.devices[i];
        const int one = compared(reference, i);
        const bool isMatched = matcher.isWantedMatched(one);
        const bool isPlaced = isMatched && !reference.devices[one].compared.leftOut;
        device.status = isPlaced ? netListDevice::placed : netListDevice::found;
        if (!isMatched && isIdle(reference.devices[one]) && device.libcomponent &&
            componentPins(*device.libcomponent).isMeasured) {  // such an extraction finds none there
            device.compared.leftOut = netListDevice::forComparison::idle;
            idleThere += device.devicename;
        } else if (!isMatched && one == i) {
            const group all = groupOf(device);
            tell(tr("missing device %1").arg(device.devicename), all.actions, inNetlist(all.names),
                 faultAt(device, isCounted));
        }
    }
    QMap<QString, int> unnamed;  // by their cells
    for (int i = 0; i < layout.devicesCount(); i++) {
        netListDevice& device = layout.devices[i];
        const QString& name = device.devicename;
        const int one = compared(layout, i);
        const bool isMatched = matcher.isDrawnMatched(one);
        device.status = isMatched ? netListDevice::placed : netListDevice::notFound;
        if (!isMatched && device.isExtracted && isIdle(layout.devices[one])) {
            device.compared.leftOut = netListDevice::forComparison::idle;
            idle += name;
        } else if (name.isEmpty()) {
            unnamed[device.cellname] += !isMatched;
        } else if (!isMatched && one == i) {
            const group all = groupOf(device);
            tell(tr("additional device %1").arg(name), all.actions, inLayout(all.names), faultOf(device));
        } else if (isMatched && !device.inArray && device.action.isEmpty() && layout.devices.named(name) != i &&
                   !deviceMatcher::isNumbered(device)) {
            found({tr("double devicename %1").arg(name), {show(device)}});
        }
    }
    for (const auto& [cellname, count] : unnamed.asKeyValueRange())
        if (count > 0)
            tell(count < 2 ? tr("additional cell %1").arg(cellname)
                           : tr("%2 additional cells %1").arg(cellname, QString::number(count)),
                 {"showCell " + cellname});
}

// A port that its pins have found may have its label there, though others speak against it, or on the wrong conductor.
void netListComparison::reportPorts() {
    for (qsizetype i : unlabelled) {
        const netListNode& node = reference.nodes[i];
        const int own = matcher.drawnNode(node.number);
        int there = -1;
        for (const auto& [label, number] : known.labels)
            if (label == node.name && there != own) there = number;
        if (there >= 0 && there == own) continue;
        const QString other = reference.getNodeName(matcher.wantedNode(there));
        if (there >= 0 && (joined.contains({other, node.name}) || joined.contains({node.name, other}))) continue;
        QStringList actions{"routeNode " + node.name, "showNode " + QString::number(own)};
        if (there >= 0) actions += "showNode " + QString::number(there);
        tell(tr("external node %1 not labeled").arg(node.name), actions,
             other.isEmpty() ? QString() : ": " + tr("its label is on %1").arg(other));
    }
    if (known.doubtful.isEmpty()) return;
    // Labels of inner nets count, too, but for notes beside the right one.
    for (const auto& [node, nets] : joinedNets::byLabels(layout, reference, known.labels)) {
        const int there = matcher.wantedNode(node);
        const bool isPort = reference.nodes[reference.nodes.numbered(nets[0])].isNamedOutside();
        if (isPort || nets.contains(there) || !known.doubtful.contains(node)) continue;
        tell(tr("external node %1 not labeled").arg(reference.getNodeName(nets[0])),
             {"showNode " + QString::number(node)},
             there < 0 ? QString() : ": " + tr("its label is on %1").arg(reference.getNodeName(there)));
    }
}

void netListComparison::reportJoined(const QString& a, const QString& b, const lvsEntry& place, const QString& device) {
    if (joined.contains({a, b}) || joined.contains({b, a})) return;
    joined.insert({a, b});
    faulty << a << b;
    tell(device.isEmpty() ? tr("nodes %1 and %2 are joined").arg(a, b)
                          : tr("nodes %1 and %2 are joined by the diffusion of %3").arg(a, b, device),
         place.actions, {}, place.fault);
}

void netListComparison::joinNodes(netList* layout, const std::vector<junction>& junctions) {
    QHash<int, int> joined;  // nodes that are gone, with those in their place
    const auto nodeFor = [&joined](int node) {
        while (joined.contains(node)) node = joined[node];
        return node;
    };
    const auto hasLabel = [layout](int node) {
        const qsizetype place = layout->nodes.numbered(node);
        return place >= 0 && layout->nodes[place].isNamedOutside();
    };
    for (const junction& j : junctions) {
        auto best = std::ranges::find_if(j.nodes, [&](int node) { return hasLabel(nodeFor(node)); });
        if (best == j.nodes.end())  // that of a contact without metal may have no pin
            best = std::ranges::find_if(j.nodes, [&](int node) { return layout->containsNode(nodeFor(node)); });
        const int kept = nodeFor(best == j.nodes.end() ? j.nodes.value(0) : *best);
        for (const int node : j.nodes)
            if (const int other = nodeFor(node); other != kept && !hasLabel(other)) joined.insert(other, kept);
    }
    if (joined.isEmpty()) return;
    const auto rename = [&](netListDevice& device) {
        for (netListDeviceConnection& pin : device.connections) pin.node = nodeFor(pin.node);
    };
    std::ranges::for_each(layout->devices, rename);
    std::ranges::for_each(layout->parts, rename);
}

// Tells which nets of the reference are joined, since their nodes of the layout meet in a device.
int netListComparison::checkJunctions(const std::vector<junction>& junctions) {
    const int before = errors;
    for (const junction& j : junctions) {
        QList<int> wanted;
        for (const int node : j.nodes)
            if (const int other = matcher.wantedNode(node); other >= 0 && !wanted.contains(other)) wanted += other;
        for (qsizetype i = 1; i < wanted.size(); i++)
            reportJoined(reference.getNodeName(wanted[0]), reference.getNodeName(wanted[i]), {{}, {j.action}},
                         j.device);
    }
    return errors - before;
}

void netListComparison::markNodes(netList& list) const {
    for (qsizetype i = 0; i < list.nodes.size(); i++) {
        const QString& name = list.nodes[i].name;
        list.nodes.setStatus(i, faulty.contains(name) ? netListNode::faulty
                                : open.contains(name) ? netListNode::open
                                                      : netListNode::done);
    }
}
