#include "schematic/connectivity.h"

#include "components/component.h"
#include "components/components.h"
#include "schematic/componentPlacement.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QSet>

#include <algorithm>
#include <cstddef>
#include <new>
#include <numeric>
#include <vector>

namespace {

const QString nameField = QStringLiteral("name");

// The points of nets, or of buses. Nets that meet are one from then on, under the smallest of their numbers; the others
// are never given again.
class joinedPoints {
 public:
    explicit joinedPoints(QHash<QPoint, int>* points) : points(*points) {}

    int add() {
        into.push_back(int(into.size()));
        return into.back();
    }
    int now(int number) const {
        while (into[number] != number) number = into[number];
        return number;
    }
    int at(QPoint p) const {
        const auto found = points.constFind(p);
        return found == points.constEnd() ? -1 : now(*found);
    }
    int join(int a, int b) {
        a = now(a);
        b = now(b);
        return into[std::max(a, b)] = std::min(a, b);
    }
    void set(QPoint p, int number) { points[p] = number; }

    void connect(const pointArray& line) {
        int number = -1;
        for (QPoint p : line)
            if (const int met = at(p); met >= 0) number = number < 0 ? met : join(number, met);
        if (number < 0) number = add();
        for (QPoint p : line) set(p, number);
    }
    void settle() {
        for (int i = 0; i < int(into.size()); i++) into[i] = into[into[i]];  // numbers only lead to smaller ones
        for (int& number : points) number = into[number];
    }

 private:
    QHash<QPoint, int>& points;
    std::vector<int> into{0};  // 0 is ground, and of buses nothing
};

QStringList members(const QString& nets) {
    QStringList names = nets.split(u',', Qt::SkipEmptyParts);
    for (QString& name : names) name = name.trimmed();
    return names;
}

QString memberKey(int bus, const QString& name) {
    return QStringLiteral("bus") + QString::number(std::max(bus, 0)) + "::" + name;
}

// The net that a bus knows by a name; -1 for none.
int memberAt(const sheet& s, QPoint p, const QString& name) {
    return s.nodeByName.value(memberKey(s.busNodeAtPoint.value(p, -1), name), -1);
}

// Finds the nets of a sheet by its lines and names.
class netFinder {
 public:
    explicit netFinder(sheet* s) : s(*s), nets(&s->nodeAtPoint), buses(&s->busNodeAtPoint) {}
    void findNets();
    void numberPins();
    void makeNetlist();

 private:
    void connectLines();
    void connectPins(const componentPlacement& device);
    void namePorts();
    void nameLabels();
    void enterBuses(const pointArray& wire);
    void joinNames();
    void joinMembers();
    void makeNodes();
    void markPorts();
    void addDevice(componentPlacement* placement);
    int pinNode(QPoint p);
    int freeNode();
    QString numberedName(int node) const {
        QString name = setup::netlistUnnamedNodes + QString::number(node);
        while (givenNames.contains(name)) name += u'_';
        return name;
    }

    sheet& s;
    joinedPoints nets, buses;
    QSet<QString> portNames;  // they stay as they are where their net meets a bus
    QSet<QString> givenNames;
    int lastJoined = -1;  // by a bus port: later nets have the numbers that they would have without it
};

void netFinder::connectLines() {
    for (const sElement* e : s.elements())
        if (e->isGround()) nets.set(e->getPoint(), 0);
    for (const sElement* e : s.elements())
        if (e->isConnection())
            if (const pointArray line = e->getPoints(); !line.isEmpty()) (e->isWire() ? nets : buses).connect(line);
}

// Ports of one name are one net inside a block, so the wires at its pins of one name are, too. Older symbols have a pin
// for each of those ports, and drawn ones may. What the user calls these wires stays as it is: one of the names counts.
void netFinder::connectPins(const componentPlacement& device) {
    const QString home = device.comp ? device.comp->getHome() : QString();
    if (home != components::internalLibrary && !components::isOpenAccess(home)) return;
    const auto picture = device.getSymbol();
    if (!picture) return;
    QMap<QString, pointArray> pins;
    for (const sElement* pin : picture->elements())
        if (pin->isPort() && !pin->isGlobal()) pins[pin->getParameter(nameField)] += device.onSheet(pin->getPoint());
    for (const auto& [name, places] : pins.asKeyValueRange())
        if (!name.isEmpty() && places.size() > 1) {
            QString kept;
            for (QPoint place : places)
                if (const QString own = s.nodeNames.take(nets.at(place)); kept.isEmpty() || portNames.contains(own))
                    kept = own;
            nets.connect(places);
            if (!kept.isEmpty()) s.nodeNames[nets.at(places.first())] = kept;
        }
}

// Whoever comes later to a net takes the name that it has.
void netFinder::namePorts() {
    for (sElement* e : s.elements()) {
        if (!e->isPort()) continue;
        const QString name = e->getParameter(nameField);
        int node = nets.at(e->getPoint());
        if (const QString known = s.nodeNames.value(node); !known.isEmpty()) {
            e->addParameter(nameField, known);
        } else if (!name.isEmpty()) {
            if (node < 0) nets.set(e->getPoint(), node = nets.add());
            s.nodeNames[node] = name;
            portNames += name;
        }
    }
}

void netFinder::nameLabels() {
    for (sElement* e : s.elements()) {
        const QString name = e->isWireLabel() ? e->getParameter(nameField) : QString();
        if (name.isEmpty()) continue;
        int node = nets.at(e->getPoint());
        if (node < 0) nets.set(e->getPoint(), node = nets.add());
        if (const QString known = s.nodeNames.value(node); !known.isEmpty())
            e->addParameter(nameField, known);
        else
            s.nodeNames[node] = name;
    }
}

// A net that touches a bus is the bus's member of its name, together with all others that do.
void netFinder::enterBuses(const pointArray& wire) {
    int node = nets.at(wire.first());
    for (QPoint p : wire) {
        const int bus = buses.at(p);
        if (bus < 0) continue;
        const QString name = s.nodeNames.value(node);
        const QString key = memberKey(bus, name.isEmpty() ? numberedName(node) : name);
        const int known = s.nodeByName.contains(key) ? nets.now(s.nodeByName.value(key)) : -1;
        if (known < 0) {
            s.nodeByName[key] = node;
            if (!portNames.contains(name)) s.nodeNames[node] = key;
        } else if (known != node) {
            const QString kept = portNames.contains(name) ? name : s.nodeNames.value(known);
            s.nodeNames.remove(node);
            s.nodeNames.remove(known);
            s.nodeNames[node = nets.join(node, known)] = kept;
        }
    }
}

void netFinder::joinNames() {
    QHash<QString, int> first;
    for (auto net = s.nodeNames.begin(); net != s.nodeNames.end();) {
        const auto same = first.constFind(net.value());
        if (same == first.constEnd()) {
            first.insert(net.value(), net.key());
            ++net;
        } else {
            nets.join(*same, net.key());
            net = s.nodeNames.erase(net);
        }
    }
    for (const sElement* e : s.elements())
        if (e->isDevice()) connectPins(*static_cast<const componentPlacement*>(e));
    buses.settle();
    if (!s.busNodeAtPoint.isEmpty()) joinMembers();
    nets.settle();
    for (int& node : s.nodeByName) node = nets.now(node);
}

// What a bus port lists is one net with all others of that name, but for the ground.
void netFinder::joinMembers() {
    QHash<QString, int> named;
    for (const auto& [net, name] : s.nodeNames.asKeyValueRange()) named[name] = net;
    for (const sElement* e : s.elements()) {
        if (!e->isBusport()) continue;
        for (const auto& [name, member] : s.getPortNodes(*e)) {
            const int node = nets.now(std::max(member, 0)), same = nets.now(named.value(name, node));
            if (node == 0 || same == 0) continue;
            lastJoined = std::max({lastJoined, node, same});
            for (int number : {node, same}) s.nodeNames.remove(number);
            s.nodeNames[named[name] = nets.join(node, same)] = name;
        }
    }
}

void netFinder::makeNodes() {
    std::vector<int> numbers(s.nodeAtPoint.cbegin(), s.nodeAtPoint.cend());
    std::sort(numbers.begin(), numbers.end());
    numbers.erase(std::unique(numbers.begin(), numbers.end()), numbers.end());
    for (int number : numbers)
        if (const QString name = s.nodeNames.value(number); name.isEmpty())
            s.netlist.addNode(number);
        else
            s.netlist.addNode(name, number);
    s.netlist.nodeCounter = std::max(s.netlist.nodeCounter, lastJoined + 1);
}

void netFinder::markPorts() {
    for (const sElement* e : s.elements()) {
        if (!e->isPortOrBusport()) continue;
        for (const auto& [name, node] : s.getPortNodes(*e)) {
            if (node >= 0 && !name.isEmpty()) s.netlist.addExternalNode(name, node);
            if (node >= 0 && e->isGlobal()) s.netlist.setNodeGlobal(name);
        }
    }
    s.groundPort = s.netlist.isExternalNode(0) ? s.netlist.getNodeName(0) : QString();
}

// Nodes that the netlist numbered by itself are taken too.
int netFinder::freeNode() {
    int number;
    do number = nets.add();
    while (s.netlist.containsNode(number));
    s.netlist.addNode(number);
    return number;
}

int netFinder::pinNode(QPoint p) {
    int node = nets.at(p);
    if (node < 0) nets.set(p, node = freeNode());
    return node;
}

// Global pins join the net of their name, wherever they lie.
void netFinder::addDevice(componentPlacement* placement) {
    netListDevice device;
    device.placement = placement;
    device.identity = placement->identity;
    device.libcomponent = placement->comp;
    device.parameters = placement->getParsedParameter();
    device.devicename = placement->devicename;
    device.cellname = placement->cellname;
    if (device.cellname.isEmpty())
        device.cellname = (placement->comp->getName() + ' ' + placement->getParameter()).trimmed();
    if (const auto picture = placement->getSymbol())
        for (const sElement* pin : picture->elements()) {
            if (!pin->isPortOrBusport()) continue;
            const QString name = pin->getParameter(nameField);
            const QPoint p = placement->onSheet(pin->getPoint());
            if (pin->isBusport()) {
                for (const QString& net : members(name)) {
                    const int node = memberAt(s, p, net);
                    device.addConnection(net, node < 0 ? freeNode() : node);
                }
            } else {
                device.addConnection(name, pin->isGlobal() ? s.netlist.addNode(name) : pinNode(p));
            }
        }
    s.netlist.devices.append(std::move(device));
}

void netFinder::findNets() {
    s.nodeAtPoint.clear();
    s.busNodeAtPoint.clear();
    s.nodeNames.clear();
    s.nodeByName.clear();
    connectLines();
    namePorts();
    nameLabels();
    givenNames = QSet<QString>(s.nodeNames.cbegin(), s.nodeNames.cend());
    for (const sElement* e : s.elements())
        if (const pointArray wire = e->isWire() ? e->getPoints() : pointArray(); !wire.isEmpty()) enterBuses(wire);
    joinNames();
}

void netFinder::numberPins() {
    for (const sElement* e : s.elements())
        for (QPoint p : e->isDevice() ? e->getSnapPoints() : pointArray())
            if (nets.at(p) < 0) nets.set(p, nets.add());
}

void netFinder::makeNetlist() {
    makeNodes();
    markPorts();
    for (sElement* e : s.elements())
        if (auto* placement = e->isDevice() ? static_cast<componentPlacement*>(e) : nullptr;
            placement && placement->comp)
            addDevice(placement);
}

}  // namespace

// Where one of its hashes can't grow, Qt ends the program. This ends the work before.
static void expectMemory(const sheet& s) {
    constexpr std::size_t ofEach = 1000;
    std::size_t needed = 0;
    for ([[maybe_unused]] const sElement* e : s.elements()) needed += ofEach;
    ::operator delete(::operator new(needed));
}

void sheet::rebuildNetList() {
    expectMemory(*this);
    netlist.clear();
    netlist.origin = netList::schematic;
    netlist.cellname = sheetName;
    netFinder finder(this);
    finder.findNets();
    finder.makeNetlist();
    placePortNames();
    updateSubcell();
}

void findNets(sheet& s) {
    netFinder finder(&s);
    finder.findNets();
    finder.numberPins();
}

QList<std::pair<QString, int>> sheet::getPortNodes(const sElement& port) const {
    const QString name = port.getParameter(nameField);
    if (!port.isBusport()) return {{name, nodeAtPoint.value(port.getPoint(), -1)}};
    QList<std::pair<QString, int>> nets;
    for (const QString& net : members(name)) nets.append({net, memberAt(*this, port.getPoint(), net)});
    return nets;
}

// The nets of today that stored ones have become, by the names and pins on them.
static QHash<int, int> sameNets(const netList& stored, const sheet& s) {
    QHash<int, int> nets{{0, 0}};
    const auto enter = [&nets](int was, int now) {
        if (was >= 0 && now >= 0 && !nets.contains(was)) nets[was] = now;
    };
    for (const auto& [net, name] : s.nodeNames.asKeyValueRange()) enter(stored.getNode(name), net);
    for (const netListDevice& device : s.netlist.devices)
        if (const int known = stored.getDeviceNum(device.devicename); known >= 0)
            for (const netListDeviceConnection& pin : device.connections)
                enter(stored.devices[known].getNode(pin.name), pin.node);
    return nets;
}

static bool lacksPins(const netListDevice& device) { return device.libcomponent && device.libcomponent->lacksPins(); }

netList sheet::netlistWithMissing() const {
    netList whole = netlist;
    if (!storedNets) return whole;
    QHash<int, int> nets = sameNets(*storedNets, *this);
    for (netListDevice& device : whole.devices) {
        const int known = lacksPins(device) ? storedNets->getDeviceNum(device.devicename) : -1;
        if (known < 0) continue;
        const QStringList present = device.getConnectionNames();
        for (const netListDeviceConnection& pin : storedNets->devices[known].connections) {
            if (pin.node < 0 || present.contains(pin.name)) continue;
            if (!nets.contains(pin.node)) {
                int free = whole.nodeCounter;
                while (whole.containsNode(free)) free++;
                whole.addNode(free);
                nets[pin.node] = free;
            }
            device.addConnection(pin.name, nets[pin.node]);
        }
    }
    return whole;
}

// Libraries store the names that nets got by themselves like all others.
static bool hasOwnName(const netListNode& node) {
    return !node.isNumbered && !node.name.startsWith(setup::netlistUnnamedNodes + QString::number(node.number));
}

// What lies on the nets of some devices: their pins, the names of ports and labels, and ground.
struct netEnds {
    QHash<int, QSet<QString>> on;
    QHash<QString, int> nets;

    netEnds(const netList& n, const QSet<QString>& devices) {
        add("/", 0);
        for (const netListNode& node : n.nodes)
            if (hasOwnName(node)) add('/' + node.name, node.number);
        for (const netListDevice& device : n.devices)
            if (devices.contains(device.devicename))
                for (const netListDeviceConnection& pin : device.connections)
                    if (pin.node >= 0) add(device.devicename + '/' + pin.name, pin.node);
    }
    void add(const QString& end, int net) {
        on[net] += end;
        nets[end] = net;
    }
    bool isConnected(const QString& pin) const { return nets.contains(pin) && on[nets[pin]].size() > 1; }
};

// Whether a pin was with a name that is elsewhere now: those stay where they are. Of pins that part, the fewer have
// moved.
static bool isParted(int from, int to, const netEnds& before, const netEnds& now) {
    int here = -1, elsewhere = 0;  // without the pin itself
    for (const QString& end : before.on[from]) {
        if (!now.nets.contains(end)) continue;
        const bool isHere = now.nets[end] == to;
        if (!isHere && end.startsWith(u'/')) return true;
        ++(isHere ? here : elsewhere);
    }
    return elsewhere > here;
}

// A pin that only has another name is the same.
void sheet::tellLostConnections(const netList& before, errorreport* report) const {
    QHash<QString, QStringList> devices;  // with their pins; without those whose component may come back
    for (const netListDevice& device : netlist.devices)
        if (!lacksPins(device)) devices[device.devicename] = device.getConnectionNames();
    const QSet<QString> names(devices.keyBegin(), devices.keyEnd());
    const netEnds was(before, names), is(netlist, names);
    QHash<std::pair<int, int>, bool> parted;  // large nets have many pins
    const auto hasParted = [&](const QString& pin) {
        const std::pair nets(was.nets[pin], is.nets[pin]);
        if (!parted.contains(nets)) parted[nets] = isParted(nets.first, nets.second, was, is);
        return parted[nets];
    };
    for (const netListDevice& device : before.devices) {
        const QStringList known = device.getConnectionNames(), pins = devices.value(device.devicename);
        const auto place = [&](const QString& pin) { return device.devicename + '/' + pin; };
        const auto isNew = [&](const QString& pin) { return !known.contains(pin) && is.isConnected(place(pin)); };
        QStringList lost, gone;
        for (const QString& pin : known) {
            if (!was.isConnected(place(pin))) continue;
            if (!pins.contains(pin))
                gone += pin;
            else if (!is.isConnected(place(pin)) || hasParted(place(pin)))
                lost += pin;
        }
        if (gone.size() > std::ranges::count_if(pins, isNew)) lost += gone;
        for (const QString& pin : std::as_const(lost))
            report->addLoss(QCoreApplication::translate("sheet", "Pins have lost their connections: check the wires."),
                            sheetName + '/' + place(pin));
    }
}
