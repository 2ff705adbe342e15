#include "netlist/comparison/comparedCircuit.h"

#include "database/cell.h"
#include "database/element.h"
#include "extraction/outdatedDevices.h"
#include "netlist/calledCircuits.h"
#include "netlist/comparison/calledElement.h"
#include "netlist/comparison/componentPins.h"
#include "netlist/comparison/oneCircuit.h"
#include "netlist/comparison/sameLevels.h"
#include "netlist/files/deviceLines.h"
#include "netlist/files/lineReader.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/spiceValue.h"
#include "netlist/netListStore.h"
#include "netlist/pinNames.h"

#include <QCoreApplication>

#include <algorithm>
#include <cmath>
#include <limits>
#include <optional>
#include <utility>

static bool hasPin(const netListDevice& device, const QString& name) {
    return std::ranges::any_of(device.connections, [&name](const auto& pin) { return pin.name == name; });
}

static QSet<int> connectedNodes(const netList& list) {
    QSet<int> nodes;
    for (const netListDevice& device : list.devices)
        for (const netListDeviceConnection& pin : device.connections) nodes.insert(pin.node);
    return nodes;
}

comparedCircuit::comparedCircuit(cell* c, const netList& layout, const netList& reference, comparisonRun& run,
                                 sameLevels::openings which)
    : comparedResult{.drawn = run.drawnIn(c, layout, reference), .wanted = reference},
      reference(reference),
      run(run),
      levels(&drawn, &wanted, run, which),
      shapes(run.shapesOf(c) + levels.inside.shapes),
      junctions(levels.inside.junctions),
      haveCase(!reference.included),
      nodes(haveCase),
      placedCells(haveCase) {
    for (element* e : c->elements())
        if (e->isText() && drawn.containsNode(e->getNode())) labels.emplace_back(e->getName(), e->getNode());
    if (run.devices)
        for (const netListComparison::junction& j : run.devices->junctionsIn(c)) junctions.push_back(j);
}

// Nodes and devices get their names first, since those tell which cells the devices stand for; the pins of these cells
// then tell where supplies are. Behind each step stands a test that fails without it.
void comparedCircuit::nameAlike() {
    for (const netListDevice& device : drawn.devices)
        if (!device.compared.leftOut) cells.insert(device.cellname);
    noteParts();       // layoutVersusSchematic.cellsOfTheNetlistCountWhateverTheyAreTakenFor
    takeElements();    // layoutVersusSchematic.transistorsOfAnyDeckAreKnownByTheirModels
    takeParameters();  // layoutVersusSchematic.valuesAreReadAsASimulatorDoes
    findGround();      // layoutVersusSchematic.groundHasSeveralNames
    const QSet<int> before = connectedNodes(wanted);
    nameNodes();                                  // layoutVersusSchematic.pinsMayHaveOtherLettersThanTheNodesOnThem
    for (netListDevice& device : wanted.devices)  // layoutVersusSchematic.transistorsMayBeCalls
        if (!isSpiceElement(device)) device.ports = portsOf(device);
    const auto definitions = [&](const netListDevice& call) {
        const netList* const circuit = circuitOf(call, wanted, run.netlists);
        if (!circuit) return definedCall();
        return definedCall{run.declared.defaultsIn(*circuit), elementIn(call, wanted, wanted, run),
                           onlyElementIn(*circuit, wanted, run), circuit->devices.size() > 1};
    };
    measureDrawn();                                                   // levels.aCellForAnyWidthIsComparedWithItsSheet
    rest.add(nameDevices(&drawn, &wanted, run.models, definitions));  // drawnDevices.areWhatTheirComponentsWrite
    readSizes();                                                      // layoutVersusSchematic.oneCellHasOneSize
    findPlacedCells();                           // layoutVersusSchematic.placedCellsAreComparedInside
    namePins();                                  // drawnDevices.haveThePinsOfTheirDefinition
    listSupplies();                              // layoutVersusSchematic.suppliesMayPassThroughCells
    dropBulks(before + connectedNodes(wanted));  // layoutVersusSchematic.blocksMayLackPinsThatMeanBulks
    openPins();                                  // layoutVersusSchematic.aConnectionToANamelessNodeIsInTheFile
    dropNotes();                                 // layoutVersusSchematic.aLabelOnNoMetalJoinsNothing
    namesBefore = drawn.getNodes();
}

// What the layout takes for a part of its devices may be one itself, if it joins two nets.
void comparedCircuit::noteParts() {
    for (const netListDevice& part : std::exchange(drawn.parts, {})) {
        QSet<int> nets;
        for (const netListDeviceConnection& pin : part.connections)
            if (drawn.containsNode(pin.node)) nets.insert(pin.node);
        if (nets.size() > 1 && !rest.parts.contains(part.cellname)) rest.parts += part.cellname;
    }
}

// What the file says counts, whatever cell a component has made for it. "M1 d g s b NCH" may have the cell "nch".
void comparedCircuit::takeElements() {
    for (netListDevice& device : wanted.devices) {
        netListDevice read = asRead(device);
        read.libraryCell.clear();
        const bool hasOwnCell = layoutCellOf(read).compare(device.cellname, Qt::CaseInsensitive) == 0;
        if (!device.isOrdered || !(device.libcomponent || hasOwnCell) || !isSpiceElement(read)) continue;
        read.libcomponent = nullptr;
        read.parameters.clear();
        device = std::move(read);
    }
}

// What a definition declares has one value when all of its calls agree about it. Others stay open.
void comparedCircuit::takeParameters() {
    const declaredValues::values& known = run.declared.ofCircuit(wanted);
    QStringList open;
    for (const componentParameter& p : spiceParameters(std::exchange(wanted.parameters, {})))
        if (const QString value = known.value(p.name.toLower()); value.isEmpty())
            open += p.name + "=0";
        else
            wanted.models += ".param " + p.name + '=' + value;
    wanted.parameters = open.join(' ');
}

// --- Nodes

// A deck may say "0" in one line and "gnd" in the next, and the layout may have either. One that nothing is on doesn't
// count.
void comparedCircuit::findGround() {
    qsizetype place = -1;
    for (qsizetype i = 0; i < wanted.nodes.size(); i++) {
        const netListNode node = wanted.nodes[i];
        const auto isOnIt = [&node](const netListDevice& device) { return device.connected(node.number); };
        if (!wanted.isGround(node)) continue;
        if (node.kind == netListNode::unmarked && std::ranges::none_of(wanted.devices, isOnIt)) continue;
        if (place < 0) {
            place = i;
        } else if (wanted.origin == netList::loaded) {
            const bool isFirst = wanted.isPort(wanted.nodes[place]) || node.kind == netListNode::unmarked;
            joinNodes(isFirst ? i : place, isFirst ? place : i);
            if (!isFirst) place = i;
        }
    }
    if (place < 0) return;
    ground = wanted.nodes[place].number;
    if (hasLabel(wanted.nodes[place].name)) return;
    const auto isOther = [this](const QString& label) {  // which such a file keeps apart from its ground
        const auto isIt = [&](const netListNode& n) { return !n.name.compare(label + '_', Qt::CaseInsensitive); };
        return std::ranges::any_of(wanted.nodes, isIt);
    };
    for (const auto& [label, node] : labels)
        if (simulatorNames::isGround(label) && wanted.nodes.named(label) < 0 && !isOther(label))
            return wanted.nodes.rename(place, label);
}

bool comparedCircuit::hasLabel(const QString& name) const {
    return std::ranges::any_of(labels, [&name](const auto& label) { return label.first == name; });
}

void comparedCircuit::joinNodes(qsizetype gone, qsizetype kept) {
    if (wanted.isPort(wanted.nodes[gone])) return;  // the file has them apart
    for (netListDevice& device : wanted.devices)
        for (netListDeviceConnection& pin : device.connections)
            if (pin.node == wanted.nodes[gone].number) pin.node = wanted.nodes[kept].number;
    wanted.nodes.rename(gone, {});
    wanted.nodes.setKind(gone, netListNode::unmarked);
}

// A file that has both "a" and "A" means two nodes. Supplies may have a label where no device is on them.
void comparedCircuit::nameNodes() {
    drawnNames names(haveCase);
    for (const auto& [label, node] : labels) names.add(label);
    for (const netListNode& node : drawn.nodes)
        if (node.kind != netListNode::unmarked) names.add(node.name);
    for (qsizetype i = 0; i < wanted.nodes.size(); i++)
        if (const QString name = names.of(wanted.nodes[i].name); wanted.nodes.named(name) < 0)
            wanted.nodes.rename(i, name);
    for (const auto& [label, node] : labels) {
        const qsizetype place = wanted.nodes.named(label);
        const bool isOther = place < 0 ? simulatorNames::isGround(label) && ground >= 0
                                       : wanted.nodes[place].kind == netListNode::external;
        if (isOther || !run.isCommon(label)) continue;
        const int number = wanted.addNode(label);
        wanted.setNodeGlobal(label);
        if (simulatorNames::isGround(label)) ground = number;
    }
}

// --- Calls

bool comparedCircuit::isTransistor(const netListDevice& device) const {
    const netList* const circuit = circuitOf(device, wanted, run.netlists);
    return bulkPorts::isTransistor(device, circuit && !circuit->devices.isEmpty());
}

// A transistor from the sheet has the W and L of its gate, where one cell stands for any. It is one of that W, however
// many it was placed for. The sheet may leave it to the models that its sizes are micrometres: those that agree so
// stay.
void comparedCircuit::measureDrawn() {
    cellRules rules;
    std::map<const component*, componentPins> pins;
    const bool hasScale = lineReader(wanted, {}).scale != 1;
    for (netListDevice& device : drawn.devices) {
        component* const c = device.libcomponent;
        cell* const own = c && !device.isExtracted && run.devices ? run.cellNamed(device.cellname) : nullptr;
        const QList<componentParameter> measured = own ? run.devices->valuesIn(own, c) : QList<componentParameter>();
        if (measured.isEmpty()) continue;
        const cellRules::choice rule = rules.find(c, device);
        if (!rule.isForAny || rule.cell != device.cellname) continue;
        device.compared.isMeasured = device.compared.byValues = true;
        const componentPins& line = pins.try_emplace(c, *c).first->second;
        const auto isMeasured = [&measured](const QString& name) {
            return std::ranges::count(measured, name, &componentParameter::name) > 0;
        };
        const bool areCounted = line.width.isEmpty() || std::ranges::any_of(line.width, isMeasured);
        const bool isOfSheet = wanted.origin == netList::schematic;  // which may have changed since: it counts
        device.parameters.removeIf([&](const componentParameter& p) {
            const bool isOther = line.times.contains(p.name) ? areCounted : isOfSheet && !line.words.contains(p.name);
            return isOther && !isMeasured(p.name);
        });
        const auto isInMicrometres = [&device](const componentParameter& value) {
            const double metres = numberIn(value.getValue(), false).value_or(0);
            return std::ranges::any_of(device.parameters, [&](const componentParameter& p) {
                const double size = numberIn(p.getValue(), false).value_or(0) / 1e6;
                return p.name == value.name && metres > 0 && std::abs(size / metres - 1) < joinedValue::typedError;
            });
        };
        if (!hasScale && std::ranges::all_of(measured, isInMicrometres)) continue;
        const auto isCompared = [this](const componentParameter& p) {  // a sheet may have a formula
            return wanted.origin != netList::schematic || numberIn(p.getValue(), false);
        };
        for (const componentParameter& value : measured)
            for (componentParameter& p : device.parameters)
                if (p.name == value.name && isCompared(p)) p = value;
    }
}

// W and L of transistors, and how many a call stands for: "X1 a b inv m=2" are two of them, unless the definition has
// an m of its own. The layout may have one.
void comparedCircuit::readSizes() {
    const auto isTimes = [](const componentParameter& p) { return p.name.compare(u"m", Qt::CaseInsensitive) == 0; };
    const QHash<QString, QString> names = namedValues(wanted);
    for (netListDevice& device : wanted.devices) {
        const bool isOpen = device.isOrdered && !device.libcomponent;
        const QList<componentParameter> values =
            isOpen && device.parameters.isEmpty() ? spiceParameters(device.netlistName()) : device.parameters;
        for (const componentParameter& p : values) {
            const auto size = device.isOrdered ? computed(p.getValue(), names) : numberIn(p.getValue(), false);
            if (const QString name = p.name.toLower(); name == u"w" || name == u"l")
                (name == u"w" ? device.compared.width : device.compared.length) = size.value_or(0);
        }
        if (isOpen && device.compared.width > 0 && device.compared.model.isEmpty() && isTransistor(device))
            device.compared.model = circuitName(device);
        const bool isCounted = !isOpen || device.compared.like;  // like those of a component
        const auto times = isCounted ? values.end() : std::ranges::find_if(values, isTimes);
        if (times == values.end() || computed(times->getValue(), {}) == 1) continue;
        const netList* const circuit = circuitOf(device, wanted, run.netlists);
        if (circuit && std::ranges::any_of(spiceParameters(circuit->parameters), isTimes)) continue;
        rest.values.push_back({device.devicename, "m=" + times->getValue()});
        device.compared.width = 0;  // of one or of all
    }
}

// By a component of the layout: what its line names needn't be a cell.
static bool isWritten(const netListDevice& device) { return device.libcomponent && device.compared.byValues; }

// The design may have another cell of the same name in other letters, and one that isn't placed here. An element whose
// cell isn't known by now has one that its component has made, or the user has linked.
QString comparedCircuit::cellIn(const netListDevice& device) const {
    const QString& own = device.compared.cell;
    if (own.isEmpty() && isWritten(device)) return own;
    const QString name = !own.isEmpty() ? own : spiceLetterOf(device).isNull() ? layoutCellOf(device) : device.cellname;
    return placedCells.know(name) && !run.cells.contain(name) ? placedCells.of(name) : run.cells.of(name);
}

void comparedCircuit::findPlacedCells() {
    for (const netListDevice& device : drawn.devices) {
        const auto [entry, isNew] = placed.try_emplace(device.cellname, haveCase);
        placedCell& cell = entry->second;
        if (isNew) {
            placedCells.add(device.cellname);
            const netList* const inside = run.netlists.find(netList::extracted, device.cellname);
            if (inside) cell.labels = inside->getExternalNodes();
            for (const QString& label : std::as_const(cell.labels)) cell.pins.add(label);
            cell.ground = run.groundPins.value(device.cellname);
        }
        for (const netListDeviceConnection& pin : device.connections) {
            if (!cell.shown.contains(pin.name)) cell.shown += pin.name;
            if (!cell.pins.contain(pin.name)) cell.pins.add(pin.name);  // as a component calls it
            if (shapes.contains(pin.node)) cell.metal.insert(pin.name);
        }
        cell.like.insert(device.connections.size(), &device);
        cell.hasComponent |= device.libcomponent != nullptr;
    }
    for (auto& [name, cell] : placed)
        if (!cell.hasComponent) cell.bulks = run.bulks.of(name, cell.pins, cell.metal);
}

// A device may have been linked to another cell by hand. Null: there is none. Opened blocks have lost theirs.
comparedCircuit::placedCell* comparedCircuit::placedFor(const netListDevice& device) {
    auto there = device.compared.cell.isEmpty() ? placed.end() : placed.find(device.compared.cell);
    const qsizetype namesake = there == placed.end() ? drawn.devices.named(device.devicename) : -1;
    if (namesake >= 0 && !(isWritten(device) && drawn.devices[namesake].libcomponent != device.libcomponent))
        there = placed.find(drawn.devices[namesake].cellname);
    return there == placed.end() ? nullptr : &there->second;
}

// What a file calls may be defined in another one, which was loaded for that cell.
QStringList comparedCircuit::portsOf(const netListDevice& call) const {
    const auto isOpen = [](const netListDeviceConnection& pin) { return pin.name.isEmpty(); };
    if (!call.isOrdered || !call.ports.isEmpty() || std::ranges::none_of(call.connections, isOpen)) return call.ports;
    const netList* const circuit = circuitOf(call, wanted, run.netlists);
    const QStringList ports = circuit ? circuit->getPorts() : QStringList();
    return ports.size() == call.connections.size() ? ports : QStringList();
}

// A block with nothing but devices that a library leaves out of each layout.
static bool isIgnored(const netList* circuit) {
    return circuit && circuit->devices.isEmpty() && !circuit->parts.empty();
}

// A file that knows pins by their places has them where the cells of the layout have their labels. Where nobody tells
// the order, a guess would be wrong at most of them.
void comparedCircuit::namePins() {
    QSet<QString> called;
    for (netListDevice& device : wanted.devices) {
        if (device.compared.leftOut) continue;
        if (isSpiceSource(device) || isIgnored(circuitOf(device, wanted, run.netlists))) {
            device.compared.leftOut = netListDevice::forComparison::noDevice;
            device.connections.clear();  // its nodes are as in the layout
        }
        const bool isElement = isSpiceElement(device);
        const bool isCall = !isElement && device.compared.cell.isEmpty() && !isWritten(device);
        const bool isBlock = isCall && !(wanted.isQucs && device.cellname.contains(u' '));
        device.compared.cell = cellIn(device);
        device.compared.isKnown = run.cells.contain(device.compared.cell);
        if (isCall) device.cellname = device.compared.cell;
        if (!device.libcomponent) called.insert(device.compared.cell);
        placedCell* const cell = placedFor(device);
        if (isElement && (!cell || cell->hasComponent)) continue;
        for (QString& port : device.ports)
            if (cell) port = cell->pins.of(port);
        for (netListDeviceConnection& pin : device.connections)
            if (const QString name = cell ? cell->pins.of(pin.name) : pin.name; !hasPin(device, name)) pin.name = name;
        // The labels of a transistor tell more than a definition that has other names.
        const auto isLabel = [cell](const QString& pin) { return cell->pins.contain(pin); };
        if (cell && bulkPorts::isTransistor(device, false) &&
            std::ranges::none_of(device.getConnectionNames() + device.ports, isLabel)) {
            device.ports = device.getConnectionNames();
            for (netListDeviceConnection& pin : device.connections) pin.name.clear();
        }
        // Without labels, only what lies inside tells whether they are right.
        const netList* const circuit =
            cell && cell->labels.isEmpty() ? circuitOf(device, wanted, run.netlists) : nullptr;
        if (circuit && !circuit->devices.isEmpty() && run.hasContents(device.cellname))
            device.nameOpenPins(device.ports);
        const netListDevice* const like = cell ? cell->like.value(device.connections.size()) : nullptr;
        ::namePins(&device, wanted, like ? like->getConnectionNames() : cell ? cell->labels : QStringList());
        if (cell) dropBulk(&device, cell);
        if (!cell || cell->hasComponent || !(hasPin(device, {}) || (isBlock && device.hasGuessedPins))) continue;
        cell->isUndefined = true;
        if (!rest.undefined.contains(device.cellname)) rest.undefined += device.cellname;
    }
    for (netListDevice& device : wanted.devices)
        if (const placedCell* const cell = placedFor(device); cell && cell->isUndefined) {
            device.connections.clear();
            device.hasGuessedPins = false;  // which the line for its cell says
        }
    for (netListDevice& device : drawn.devices) {
        const bool isCell = !device.libcomponent && !device.compared.leftOut;
        if (isCell && isIgnored(circuitNamed(device.cellname, wanted, run.netlists)))
            device.compared.leftOut = netListDevice::forComparison::noDevice;
        if (placed.at(device.cellname).isUndefined || device.compared.leftOut) device.connections.clear();
    }
    turnPassives();
    // Definitions tell nothing about what isn't defined.
    const bool areDefined = std::ranges::any_of(called, [this](const QString& name) { return run.defined.know(name); });
    for (netListDevice& device : drawn.devices)
        device.compared.isKnown = called.contains(device.cellname) || (areDefined && run.defined.know(device.cellname));
}

// It is no matter how a resistor lies.
void comparedCircuit::turnPassives() {
    const auto isPassive = [](const netListDevice& device) {
        return QStringView(u"RCL").contains(spiceLetterOf(device)) && device.connections.size() == 2;
    };
    for (const netListDevice& device : std::as_const(wanted.devices))
        if (placedCell* const cell = placedFor(device)) (isPassive(device) ? cell->passives : cell->others)++;
    const auto mayTurn = [](const placedCell* cell) { return cell && cell->passives > 0 && cell->others == 0; };
    for (netListDevice& device : wanted.devices) device.compared.mayTurn = mayTurn(placedFor(device));
    for (netListDevice& device : drawn.devices) device.compared.mayTurn = mayTurn(&placed.at(device.cellname));
}

// That of a transistor is its fourth pin. Few layouts have metal for it.
void comparedCircuit::dropBulk(netListDevice* device, placedCell* cell) const {
    if (device->connections.size() != 4 || cell->metal.contains(device->connections[3].name) || !isTransistor(*device))
        return;
    const QString name = device->connections.takeLast().name;
    if (!name.isEmpty()) cell->bulks.insert(name);  // which may stand beside the metal
}

// --- Supplies

// Adds the node of a pin that is one; -1 for others. What is global anywhere is a supply, and so is a port that no
// device has a pin on: those of a DEF file.
int comparedCircuit::listSupply(const QString& pin) {
    const bool isGround = simulatorNames::isGround(pin);
    const QString name = isGround && ground >= 0 ? wanted.getNodeName(ground) : nodes.of(pin);
    const qsizetype place = wanted.nodes.named(name), there = drawn.nodes.named(pin);
    const int kind = place < 0 ? int(netListNode::unmarked) : wanted.nodes[place].kind;
    const bool isUnused = kind == netListNode::external && !connected.contains(wanted.nodes[place].number);
    const bool isGlobal = there >= 0 && drawn.nodes[there].kind == netListNode::global;
    if (!isUnused && !isGlobal && kind != netListNode::global && !run.isCommon(pin)) return -1;
    nodes.add(name);
    const int node = wanted.addNode(name);
    if (isGround) isGroundListed |= std::exchange(ground, node) < 0;
    if (!isGround && place < 0) wanted.setNodeGlobal(name);
    return node;
}

// No call lists supplies, but the layout shows where each of them meets a cell. So calls get them as pins: those that
// their circuit needs, and those that only go through the drawn cell. Their nodes need no labels.
void comparedCircuit::listSupplies() {
    connected = connectedNodes(wanted);
    for (const netListNode& node : wanted.nodes) nodes.add(node.name);
    QSet<int> listed;
    for (netListDevice& device : wanted.devices) {
        placedCell* const cell = device.compared.leftOut ? nullptr : placedFor(device);
        if (!cell) continue;
        const auto list = [&](const QString& pin, const QString& supply) {
            const int node = hasPin(device, pin) ? -1 : listSupply(supply);
            if (node < 0) return;
            if (!cell->isUndefined) device.addConnection(pin, node);
            listed.insert(node);
        };
        const QStringList needed = run.suppliesIn(device, wanted);
        for (const QString& name : needed) {
            if (simulatorNames::isGround(name)) continue;  // the cell may have another name for it
            list(cell->pins.of(name), name);
        }
        if (!cell->ground.isEmpty()) list(cell->ground, QStringLiteral("0"));
        for (const QString& pin : std::as_const(cell->shown)) list(pin, pin);
    }
    for (qsizetype i = 0; i < wanted.nodes.size(); i++) {
        const netListNode& node = wanted.nodes[i];
        if (node.kind == netListNode::global && listed.contains(node.number) && !hasLabel(node.name))
            wanted.nodes.setKind(i, netListNode::internal);
    }
}

// Transistors have lost the bulks that no layout shows. Pins of cells that only lead to such ones go, too, and a port
// that nothing else is on needs no label.
void comparedCircuit::dropBulks(const QSet<int>& before) {
    const auto drop = [](netListDevice* device, const placedCell* cell) {
        device->connections.removeIf([cell](const auto& pin) { return cell && cell->bulks.contains(pin.name); });
    };
    for (netListDevice& device : wanted.devices) drop(&device, placedFor(device));
    for (netListDevice& device : drawn.devices) drop(&device, &placed.at(device.cellname));
    metal = shapes + connectedNodes(drawn);
    const QSet<int> left = connectedNodes(wanted);
    for (qsizetype i = 0; i < wanted.nodes.size(); i++) {
        const netListNode& node = wanted.nodes[i];
        const bool isMarked = node.kind != netListNode::unmarked;
        const bool hadOnlyBulks = before.contains(node.number) && !left.contains(node.number);
        if (isMarked && hadOnlyBulks && !hasLabel(node.name)) wanted.nodes.setKind(i, netListNode::internal);
    }
}

// Nothing has to join a node that only one pin is on: a file has some for open pins, an end of a transistor may have no
// contact, and a ground that one cell has inside leads nowhere.
void comparedCircuit::openPins() {
    QHash<int, int> pins;
    for (const netListDevice& device : std::as_const(wanted.devices))
        for (const netListDeviceConnection& pin : device.connections) pins[pin.node]++;
    for (netListDevice& device : wanted.devices)
        for (netListDeviceConnection& pin : device.connections) {
            const qsizetype place = pins[pin.node] == 1 ? wanted.nodes.numbered(pin.node) : -1;
            if (place < 0 || (pin.node == ground && !isGroundListed) ||
                wanted.nodes[place].kind != netListNode::unmarked)
                continue;
            const QString& name = wanted.nodes[place].name;
            const bool mayBeOpen = device.libcomponent || simulatorNames::isOpenNode(name) || pin.node == ground;
            if (mayBeOpen && !hasLabel(name)) pin.node = -1;
        }
}

// --- Notes

// A text beside the metal is no port that the netlist lacks.
void comparedCircuit::dropNotes() {
    std::erase_if(labels, [this](const auto& label) { return !metal.contains(label.second); });
    for (qsizetype i = 0; i < drawn.nodes.size(); i++) {
        const netListNode& node = drawn.nodes[i];
        const qsizetype place = wanted.nodes.named(node.name);
        const bool isMarked = place >= 0 && wanted.nodes[place].kind != netListNode::unmarked;
        if (node.kind == netListNode::external && !isMarked && !metal.contains(node.number))
            drawn.nodes.setKind(i, netListNode::unmarked);
    }
    QSet<QString> listed;
    for (const netListDevice& device : std::as_const(wanted.devices)) {
        placedCell* const cell = placedFor(device);
        const netList* const circuit = cell && !cell->hasNetlist ? circuitOf(device, wanted, run.netlists) : nullptr;
        for (const QString& port : circuit ? circuit->getPorts() : QStringList()) cell->ports += cell->pins.of(port);
        for (const netListDeviceConnection& pin : device.connections) {
            listed += pin.name;
            if (cell) cell->ports += pin.name;
        }
        if (circuit) cell->hasNetlist = true;
    }
    QHash<int, int> pins;
    for (const auto& [label, node] : labels) pins[node]++;
    for (const netListDevice& device : std::as_const(drawn.devices))
        for (const netListDeviceConnection& pin : device.connections) pins[pin.node]++;
    for (netListDevice& device : drawn.devices) {
        // Nor is an inner node one that only a shape is on, whatever its label. Without a netlist, nobody knows the
        // ports.
        const placedCell& cell = placed.at(device.cellname);
        device.connections.removeIf([&](const netListDeviceConnection& pin) {
            const QString& name = pin.name;
            const bool isPort =
                cell.hasNetlist ? cell.ports.contains(name) : listed.contains(name) || cell.labels.contains(name);
            return pins[pin.node] == 1 && !isPort;
        });
        QSet<QString> shown;
        for (const netListDeviceConnection& pin : std::as_const(device.connections))
            if (shapes.contains(pin.node)) shown.insert(pin.name);
        device.connections.removeIf([&](const netListDeviceConnection& pin) {
            const bool isNote = pin.node >= 0 && !shapes.contains(pin.node);
            return isNote && (shown.contains(pin.name) || !listed.contains(pin.name));
        });
    }
}

// --- The comparison

// The devices of a circuit, by those that stand for them in the joined one.
static std::vector<std::vector<netListDevice*>> partsOf(const netList& joined, netList* circuit) {
    std::vector<std::vector<netListDevice*>> parts(joined.devices.size());
    for (qsizetype i = 0; i < joined.devices.size(); i++) {
        const qsizetype whole = joined.devices[i].compared.standIn;
        parts[whole < 0 ? i : whole].push_back(&circuit->devices[i]);
    }
    return parts;
}

using parts = std::vector<netListDevice*>;

// On the same nodes, and as large as they say. A row of resistors is none of these: both sides may have joined it in
// another way.
static bool areBeside(const parts& all) {
    const auto nodesOf = [](const netListDevice* device) {
        QList<int> nodes;
        for (const netListDeviceConnection& pin : device->connections) nodes += pin.node;
        std::ranges::sort(nodes);
        return nodes;
    };
    return !all.empty() && std::ranges::all_of(all, [&, nodes = nodesOf(all[0])](const netListDevice* device) {
        return !device->compared.size.name.isEmpty() && !nodes.isEmpty() && !nodes.contains(-1) &&
               nodesOf(device) == nodes;
    });
}

// Whether more than one of them has no partner of its size.
static bool areSeveralWrong(parts own, parts there) {
    for (parts* all : {&own, &there})
        std::ranges::sort(*all, {}, [](const netListDevice* device) { return device->compared.size.value; });
    std::size_t equal = 0;
    for (auto a = own.begin(), b = there.begin(); a != own.end() && b != there.end();) {
        const joinedValue &drawn = (*a)->compared.size, &wanted = (*b)->compared.size;
        const bool areEqual = wanted.agreesWith(drawn);
        equal += areEqual;
        if (areEqual || drawn.value < wanted.value) ++a;
        if (areEqual || drawn.value >= wanted.value) ++b;
    }
    return std::max(own.size(), there.size()) > equal + 1;
}

// Devices beside each other stay one where that is right, or where several of them are wrong: so does all that the
// other side lacks. Each other fault is told at the device that has it.
static void takeApart(const netListComparison& joined, const netList& drawn, const netList& wanted, netList* gates,
                      netList* elements) {
    std::vector<parts> own = partsOf(drawn, gates), there = partsOf(wanted, elements);
    std::vector<bool> isPaired[2] = {std::vector<bool>(own.size()), std::vector<bool>(there.size())};
    for (const auto& [d, w] : joined.devices()) {
        isPaired[0][d] = isPaired[1][w] = true;
        const netListDevice &wide = wanted.devices[w], &one = drawn.devices[d];
        const auto isEqual = [&wide](const netListDevice* device) { return wide == *device; };
        const auto isWired = [&](const netListDeviceConnection& pin) {
            return pin.node < 0 || joined.drawnNode(pin.node) == one.getNode(pin.name);
        };
        const bool isOne = own[d].size() != there[w].size() || std::ranges::all_of(wide.connections, isWired);
        const bool isWide = there[w].size() == 1 && std::ranges::none_of(own[d], isEqual);
        const bool isGroup = areBeside(own[d]) && areBeside(there[w]) && areSeveralWrong(own[d], there[w]);
        if (!isWide && !isGroup && !(isOne && wide == one)) continue;
        own[d].clear();
        there[w].clear();
    }
    for (const int side : {0, 1}) {
        std::vector<parts>& all = side ? there : own;
        for (std::size_t i = 0; i < all.size(); i++)
            if (isPaired[side][i] || !areBeside(all[i]))
                for (netListDevice* device : all[i]) device->compared.isApart = true;
    }
}

// Blocks are a short cut: what they hide may only be right, or wrong, without them. Of equal results, the first one
// tells it in the fewest words.
comparedResult comparedCircuit::compare(cell* c, const netList& layout, const netList& reference, comparisonRun& run) {
    std::optional<comparedResult> best;
    for (const sameLevels::openings which : {sameLevels::none, sameLevels::others, sameLevels::all}) {
        comparedCircuit both(c, layout, reference, run, which);
        if (!both.levels.areCompared) continue;
        both.nameAlike();
        comparedResult found = both.best(best ? best->errors : std::numeric_limits<int>::max());
        if (which == sameLevels::none && found.errors == found.joined && both.levels.areUnlike) continue;
        if (!best || found.errors < best->errors) best = std::move(found);
        if (best->errors == best->joined) break;
    }
    run.transistors += best->transistors;
    return std::move(*best);
}

// The same fault in each place of an opened cell is one line, whose clicks go through the places.
static std::vector<lvsEntry> inOneLine(const std::vector<lvsEntry>& all) {
    struct line {
        std::size_t place;
        QStringList actions;
        int count;
    };
    QHash<QString, line> known;
    std::vector<lvsEntry> found;
    for (const lvsEntry& entry : all) {
        const QStringList& actions = entry.actions;
        const auto shows = std::ranges::find_if(actions, [](const QString& a) { return a.startsWith(u"show"); });
        const QString action = shows == actions.end() ? actions.value(0) : *shows;
        const auto own = entry.fault.isEmpty() ? known.end() : known.find(entry.fault);
        if (own == known.end()) {
            if (!entry.fault.isEmpty()) known.insert(entry.fault, {found.size(), {action}, 1});
            found.push_back(entry);
        } else {
            own->count++;
            if (own->actions.size() < 10 && !own->actions.contains(action)) own->actions += action;
        }
    }
    for (const line& own : std::as_const(known)) {
        if (own.count < 2) continue;
        lvsEntry& entry = found[own.place];
        entry.actions = own.actions;
        entry.detail.prepend(' ' + QCoreApplication::translate("netListComparison", "(in %1 places)").arg(own.count));
    }
    return found;
}

// Labels of several nets on one conductor say that these are joined, or that one lies on the wrong conductor. A short
// of which only pins tell hides other things, until both sides have these nets as one. One label on several conductors
// joins these, unless there are fewer findings without it; but then, it is wrong itself.
comparedResult comparedCircuit::best(int errorsBefore) const {
    netEvidence known{labels, joinedNets::find(drawn, wanted, labels), {}};
    int labelled = joinedNets::findingsIn(known.joined);
    comparedResult best = comparedBy(known);
    if (levels.areSame && best.errors >= errorsBefore) return best;
    int fewest = 0;  // that count
    const auto isBetterBy = [&](const netEvidence& others, const exchangedPins& exchanged = {}) {
        comparedResult found = comparedBy(others, exchanged);
        const bool isBetter = found.errors >= fewest && found.errors < best.errors;
        if (isBetter) best = std::move(found);
        return isBetter;
    };
    if (!known.joined.empty() && best.errors > labelled) {
        netEvidence pinsAlone{labels, {}, {}};
        for (const joinedNets& own : known.joined) pinsAlone.doubtful += QSet<int>(own.drawn.begin(), own.drawn.end());
        fewest = labelled == 0;
        if (isBetterBy(pinsAlone)) {
            known = std::move(pinsAlone);
            labelled = 0;
        } else {
            fewest = 0;
        }
    }
    if (best.errors > labelled + 2)  // two exchanged pins are two findings
        for (const exchangedPins& pins : std::vector(best.exchanges))
            if (isBetterBy(known, pins) && best.errors <= labelled + 2) break;
    if (!best.disputed.isEmpty() && best.errors > labelled + 2) {  // two exchanged labels are two findings
        netEvidence others = known;
        others.doubtful += best.disputed;
        if (isBetterBy(others)) known = std::move(others);
    }
    while (!best.shorts.empty() &&
           best.errors > joinedNets::findingsIn(known.joined) + joinedNets::findingsIn(best.shorts)) {
        for (const joinedNets& found : best.shorts) joinedNets::add(found, &known.joined);
        if (!isBetterBy(known)) break;
    }
    best.joined = labelled;
    best.findings = inOneLine(best.findings);
    return best;
}

// A wide transistor may be several gates in one of them. Where each device has its own partner, that one counts.
comparedResult comparedCircuit::comparedBy(const netEvidence& known, const exchangedPins& exchanged) const {
    comparedResult own = *this;
    const auto note = [&own](const lvsEntry& entry) { own.findings.push_back(entry); };
    const int least = joinedNets::findingsIn(known.joined);
    joinedNets::join(known.joined, &own.drawn, &own.wanted);
    std::optional<netListComparison> comparison(std::in_place, own.drawn, own.wanted, note, known, exchanged);
    own.errors = comparison->run();
    netList gates, elements;  // each by itself
    if (own.errors > least) {
        gates = drawn;
        elements = wanted;
        joinedNets::join(known.joined, &gates, &elements);
    }
    for (int gone = 0; own.errors > least;) {
        netList one = gates, other = elements;
        const int now = joinDevices(&one, own.wanted) + joinDevices(&other, own.drawn);
        if (now == std::exchange(gone, now)) break;
        own.drawn = std::move(one);
        own.wanted = std::move(other);
        own.findings.clear();
        own.errors = comparison.emplace(own.drawn, own.wanted, note, known, exchanged).run();
        takeApart(*comparison, own.drawn, own.wanted, &gates, &elements);
    }
    own.shorts = comparison->shorts();
    own.disputed = comparison->disputed();
    own.exchanges = comparison->exchanges();
    own.errors += comparison->checkSizes();
    own.errors += comparison->checkJunctions(junctions);
    for (netList* list : {&own.drawn, &own.wanted}) sameLevels::markBlocks(list);
    own.otherNames = comparison->otherNames();
    for (const auto& [name, drawnAs] : comparison->unknownKinds().asKeyValueRange())
        if (!own.rest.models.contains(name)) own.rest.addModel(name, {drawnAs});
    own.rest.files = own.wanted.unreadFiles;
    own.rest.sameModels = comparison->sameModels();
    own.rest.idle = comparison->idleDevices();
    own.rest.idleThere = comparison->idleResistors();
    for (const auto& [d, w] : comparison->devices()) {
        const netListDevice &device = own.drawn.devices[d], &other = own.wanted.devices[w];
        const joinedValue &size = device.compared.size, &wantedSize = other.compared.size;
        if (size.isMeasured && size.name == wantedSize.name && wantedSize.agreesWith(size))
            own.rest.measured.append({device.devicename, wantedSize.differenceTo(size)});
        if (!device.libcomponent && other.compared.width > 0) own.rest.sizes += device.cellname;
        if (device.compared.isOfAnySize) own.rest.anySizes += device.cellname;
        if (device.libcomponent && !other.compared.model.isEmpty()) own.transistors.insert(device.cellname);
    }
    for (const netListDevice& device : std::as_const(own.wanted.devices))
        if (device.hasGuessedPins && device.status == netListDevice::placed) own.rest.guessed += device.devicename;
    own.groundNode = comparison->drawnNode(ground);
    own.names = namesFor(own.drawn, *comparison);
    return own;
}

// The copies are compared by names that both have.
namesOnSheet comparedCircuit::namesFor(const netList& drawn, const netListComparison& comparison) const {
    namesOnSheet names;
    for (const netListNode& node : drawn.nodes)
        names.nodes[node.number] = reference.getNodeName(comparison.wantedNode(node.number));
    QHash<qsizetype, qsizetype> partners;
    for (const auto& [d, w] : comparison.devices()) partners[d] = w;
    for (qsizetype i = 0; i < drawn.devices.size(); i++) {
        const netListDevice& device = drawn.devices[i];
        const qsizetype whole = device.compared.standIn, there = partners.value(whole < 0 ? i : whole, -1);
        const bool isThere = there >= 0 && there < reference.devices.size();
        const QString name = isThere ? reference.devices[there].devicename : QString();
        if (name != device.devicename) names.devices[device.devicename] = name;
    }
    return names;
}

QString comparedResult::groundPin(const netList& layout) const {
    const qsizetype place = wanted.nodes.numbered(ground);
    return place < 0 || wanted.isPort(wanted.nodes[place]) ? QString() : layout.getNodeName(groundNode);
}
