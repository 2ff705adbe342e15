/*
 * Gathers once what the comparisons of a cell and those below it need to know, and answers their
 * questions from that. The constructor reads names, models and supplies out of the netlists, then
 * walks the layout from the inner cells to the outer ones, and last of all has the devices
 * searched for. The sets build on one another, so this order counts: what the netlists call
 * decides which drawn cells count, and these decide which cells have contents. Shapes, and the
 * supplies inside called circuits, are only worked out when somebody asks, and then kept.
 */
#include "netlist/comparison/comparisonRun.h"

#include "components/component.h"
#include "database/arrayNodes.h"
#include "database/bottomUp.h"
#include "database/cellList.h"
#include "database/elementIterator.h"
#include "extraction/extractionMethodCore.h"
#include "extraction/outdatedDevices.h"
#include "netlist/calledCircuits.h"
#include "netlist/files/includedFiles.h"
#include "netlist/files/lineReader.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceElements.h"
#include "netlist/netListStore.h"
#include "netlist/pinNames.h"

#include <algorithm>
#include <map>
#include <utility>

// The run keeps references to the store, the arrays and the reference netlist, so these have to
// outlive it. All sets of names get the same rule about case, which depends on whether the
// reference includes files.
comparisonRun::comparisonRun(netListStore& netlists, const arrayNodes& arrays, cellList* firstCell, cell* c,
                             const netList& reference, const search& searchAgain)
    : netlists(netlists),
      declared(netlists, reference),
      bulks(netlists, reference),
      cells(!reference.included),
      called(!reference.included),
      defined(!reference.included),
      arrays(arrays),
      top(reference),
      plain(!reference.included),
      supplies(!reference.included),
      elements(!reference.included) {
    for (const cell* c : cellWalk(firstCell))
        if (c->firstElement) cells.add(c->cellName);
    QSet<const includedFiles*> files;  // the netlists of a deck have them in common
    for (const auto& n : netlists.all()) {
        if (n->origin != reference.origin) continue;
        add(*n);
        if (!n->included || files.contains(n->included.get())) continue;
        files.insert(n->included.get());
        // Keeps the first word, or the first two for a power transistor, as true counts as 1 here:
        // otherwise "nmos level=1" becomes "nmos".
        for (const auto& [name, model] : modelsIn(n->included->models).asKeyValueRange())
            models.insert(name, model.section(' ', 0, isPowerTransistor(model)));  // the rest of it wasn't read
        for (const auto& [key, circuit] : n->included->circuits) add(circuit);
    }
    // Others of the open netlists may call what this one has as it is drawn.
    for (const netList* circuit : circuitsBelow(reference, reference, netlists))
        for (const netListDevice& device : circuit->devices) {
            called.add(layoutCellOf(device));
            if (!spiceLetterOf(device).isNull()) elements.add(layoutCellOf(device));
        }
    // Needs the called names and the models from above: counts() asks for the former, and the
    // reader of written lines gets the latter.
    lookInto(c);
    // The search gets this run and may ask it, so all the sets have to be filled by now. Until it
    // returns, devices is null.
    devices = searchAgain(*this);
}

void comparisonRun::add(const netList& n) {
    defined.add(n.cellname);
    if (!n.models.isEmpty()) models.insert(modelsIn(n.models));
    const auto addSupply = [this](const QString& name) {
        hasGround |= simulatorNames::isGround(name);
        supplies.add(name);
    };
    for (const QString& name : n.globalNodes) addSupply(name);
    for (const netListNode& node : n.nodes) {
        // What a port is connected to is up to each call, so only the list of global nodes can
        // make its name a supply.
        if (n.isPort(node)) continue;
        if (node.kind == netListNode::global) addSupply(node.name);
        const auto isOnIt = [&node](const netListDevice& device) { return device.connected(node.number); };
        // A ground that isn't global counts only if a device of this circuit is connected to it.
        hasGround = hasGround || (n.isGround(node) && std::ranges::any_of(n.devices, isOnIt));
    }
}

// Ground is a flag instead of a name in the set, so it is found even where two netlists spell it
// differently.
bool comparisonRun::isCommon(const QString& node) const {
    return simulatorNames::isGround(node) ? hasGround : supplies.know(node);
}

QStringList comparisonRun::suppliesIn(const netListDevice& call, const netList& caller) {
    const netList* const circuit = circuitOf(call, caller, netlists);
    if (!circuit) return {};
    // Kept by circuit, so many calls of one circuit cost a single search. A call without a known
    // circuit has no supplies, and nothing is kept for it.
    auto known = inside.constFind(circuit);
    if (known == inside.constEnd()) known = inside.insert(circuit, globalNodesIn(*circuit, caller, netlists));
    return *known;
}

// A node has a shape if one lies on it in the cell itself, or on the node that it is connected to
// in a placed cell, at any depth. The result refers to an entry of the map, which stays valid when
// others are added.
const QSet<int>& comparisonRun::shapesOf(cell* c) {
    const auto isNew = [this](const cell* below) { return !shapes.contains(below); };
    bottomUp(c, isNew, [this](cell* below) {
        QSet<int> own;
        for (element* e : below->elements()) {
            if (!e->depend()) {
                if (!e->isText() && e->getNode() >= 0) own.insert(e->getNode());
                continue;
            }
            // Inner cells come first, so the set of the placed one is complete here.
            const QSet<int>& placed = shapes[e->depend()];
            const auto join = [&](int node, int inner) {
                if (placed.contains(inner)) own.insert(node);
            };
            for (const auto& [node, inner] : e->getConnections()) join(node, inner);
            arrays.each(e, [&](std::int64_t, arrayNodes::joint j) { join(j.node, j.inner); });
        }
        // Some nodes of the extracted netlist stand for a node inside another cell, and take over
        // whether a shape lies there. This finds the cell by its name, so lookInto() must have run
        // before.
        if (const netList* const layout = netlists.find(netList::extracted, below->cellName))
            for (const auto& [node, inside] : layout->innerNodes.asKeyValueRange())
                if (shapes[cellNamed(inside.cellname)].contains(inside.number)) own.insert(node);
        shapes[below] = std::move(own);
    });
    return shapes[c];
}

bool comparisonRun::counts(const netListDevice& drawn) const {
    if (drawn.kind != netListDevice::kinds::bare) return drawn.isCounted();
    // Asks for contents that lookInto() is still collecting, so during that walk the answer is
    // right only because inner cells come first.
    if (!drawn.devicename.isEmpty() || hasContents(drawn.cellname)) return true;
    const netList* const placed =
        called.know(drawn.cellname) ? netlists.find(netList::extracted, drawn.cellname) : nullptr;
    return placed && placed->hasExternalNodes();
}

bool comparisonRun::isModel(const QString& cellname) const {
    const bool hasFound = hasContents(cellname) || covered.contains(cellname);
    return hasFound && !cellsOfDevices.contains(cellname) && elements.know(cellname);
}

// The netlists don't tell what is inside.
bool comparisonRun::isOnlyCalled(const netListDevice& drawn, const netList& reference) const {
    const netList* const circuit = circuitNamed(drawn.cellname, reference, netlists);
    return called.know(drawn.cellname) && !isModel(drawn.cellname) && (!circuit || circuit->devices.isEmpty());
}

// A cell is taken if it has an extracted netlist and a cell taken before it names it. If the top
// places A, and A places B, the walk sees the top, A and B, and the result is B, A, top.
std::vector<cell*> comparisonRun::cellsWithDevices(cell* top, const netList& reference) const {
    std::vector<cell*> all, found;
    bottomUp(top, [&all](cell* c) { all.push_back(c); });
    QSet<QString> names{top->cellName};
    const auto look = [&](const netListDevice& device) {
        const bool isDevice = device.kind == netListDevice::kinds::device;
        if (device.kind != netListDevice::kinds::covered &&
            (isDevice ? netlists.find(reference.origin, device.cellname) != nullptr : !isOnlyCalled(device, reference)))
            names.insert(device.cellname);
    };
    // Callers have to come before what they call, or the names would not be there yet; hence the
    // list is walked from its end.
    for (auto c = all.rbegin(); c != all.rend(); ++c) {
        const netList* const layout =
            names.contains((*c)->cellName) ? netlists.find(netList::extracted, (*c)->cellName) : nullptr;
        if (!layout) continue;
        found.push_back(*c);
        // A device with an action also names the cells of the parts that it covers, which the
        // check above leaves out when they are of the covered kind.
        for (const netListDevice& device : layout->devices)  // some come out of cells that are open
            for (const int place : device.action.isEmpty() ? QList<int>() : device.covers)
                names.insert(layout->parts[std::size_t(place)].cellname);
        std::ranges::for_each(layout->devices, look);
        std::ranges::for_each(layout->parts, look);
    }
    std::ranges::reverse(found);
    return found;
}

// As their components do, whatever the searches have called them.
static void callPins(netListDevices* devices) {
    std::map<const component*, QStringList> known;
    for (netListDevice& device : *devices) {
        if (!device.isExtracted || !device.libcomponent) continue;
        const auto [own, isNew] = known.try_emplace(device.libcomponent);
        if (isNew) own->second = device.libcomponent->getPortnames();
        // The names found belong to the connections at the same places. Where nothing fits, the
        // list is empty and the pins keep their names.
        const QStringList names = device.getConnectionNames(), pins = pinsLike(names, own->second);
        for (qsizetype i = 0; pins != names && i < pins.size(); i++) device.connections[i].name = pins[i];
    }
}

// Works on its own copy of the layout. Say part 0 is a covered cell that the netlist only calls:
// it becomes a device, and all parts and devices that have 0 among their covers drop out. Other
// covered cells vanish instead, and what lies in them stays. Placed cells that don't count remain
// parts.
netList comparisonRun::drawnIn(cell* c, netList layout, const netList& reference) const {
    callPins(&layout.devices);
    if (devices) netListComparison::joinNodes(&layout, devices->junctionsIn(c));
    // Taken before parts are appended, so that the last loop checks only the devices that were
    // there from the start.
    const int count = int(layout.devices.size());
    QSet<int> whole;
    const auto isInside = [&whole](const netListDevice& device) {
        return std::ranges::any_of(device.covers, [&whole](int place) { return whole.contains(place); });
    };
    std::vector<netListDevice> others;
    // An outer cell has to be in the set before its inner parts are checked, or both would count.
    for (int i = 0; i < int(layout.parts.size()); i++) {  // outer ones first
        netListDevice& part = layout.parts[i];
        const bool isCovered = part.kind == netListDevice::kinds::covered;
        if (isInside(part) || (isCovered && !isOnlyCalled(part, reference))) continue;
        if (isCovered) whole.insert(i);
        if (!isCovered && !counts(part)) {
            others.push_back(std::move(part));
            continue;
        }
        // The pins are read before the part is moved away.
        for (const netListDeviceConnection& pin : part.connections) layout.addNode(pin.node);
        layout.devices.append(std::move(part));
    }
    layout.parts = std::move(others);
    for (int i = 0; i < count && !whole.isEmpty(); i++)
        if (isInside(layout.devices[i])) layout.devices[i].leaveOut();
    return layout;
}

// Without layers from a search, no cell lacks anything. Text alone on such a layer is no sign of a
// device.
bool comparisonRun::lacksDevices(cell* c) const {
    if (hasContents(c->cellName) || cellsOfDevices.contains(c->cellName)) return false;
    return std::ranges::any_of(layersOfDevices, [c](int layer) {
        elementIterator onLayer(c, elementIterator::iterateLayer, layer);
        while (onLayer.next())
            if (!onLayer.currentElement->isText()) return true;
        return false;
    });
}

void comparisonRun::lookInto(cell* c) {
    QSet<const component*> found, blocks;  // anywhere in the layout
    bottomUp(c, [&](cell* next) {
        // Comes before the check for a netlist, so cells without one can be found by name too.
        below.insert(next->cellName, next);
        const netList* const layout = netlists.find(netList::extracted, next->cellName);
        if (!layout) return;
        const auto look = [&](const netListDevice& device) {
            const bool isBlock = device.kind != netListDevice::kinds::device;
            if (isBlock || !device.libcomponent) plain.add(device.cellname);
            if (isBlock) blocks.insert(device.libcomponent);
            if (device.libcomponent && !device.libcomponent->isOfSheet()) cellsOfDevices.insert(device.cellname);
            if (device.libcomponent && device.isExtracted) found.insert(device.libcomponent);
            // If an inner cell has contents, so has the one that places it, and so on up to the
            // top.
            if (counts(device)) filled.insert(next->cellName);
            if (device.kind == netListDevice::kinds::covered) covered.insert(device.cellname);
        };
        std::ranges::for_each(layout->devices, look);
        std::ranges::for_each(layout->parts, look);
    });
    // Only components of which a device was really extracted give their layers.
    for (const component* own : std::as_const(found)) layersOfDevices += extractionMethodCore::ownLayersOf(*own);
    findWrittenCalls(std::move(blocks));
}

// One device for each component is enough to see what lines it writes. Components of blocks are
// passed in as known, and so are skipped.
void comparisonRun::findWrittenCalls(QSet<const component*> known) {
    netList examples{.origin = netList::extracted};
    for (const cell* c : std::as_const(below)) {
        const netList* const layout = netlists.find(netList::extracted, c->cellName);
        if (!layout) continue;
        for (const netListDevice& device : layout->devices) {
            const component* const own = device.libcomponent;
            if (!own || own->isOfSheet() || known.contains(own)) continue;
            known.insert(own);
            examples.devices.append(device);
        }
    }
    lineReader lines(top, models);
    const writtenDevices devices(examples, top.isQucs, &lines);
    for (const std::vector<writtenDevice>* all : {&devices.inSpice, &devices.inQucs})
        for (const writtenDevice& text : *all) {
            // isModel() relies on these names: a line with a model of its own gives the name of
            // its component, any other the model in the line.
            elements.add(text.hasOwnModel() ? text.writer->getName() : text.line.model);
            // In SPICE, X calls a subcircuit; lines with other letters call none.
            if (text.line.letter != u"X") continue;
            if (text.hasOwnModel())
                writtenCalls.push_back(text);
            else
                writtenCircuits.insert(text.line.model.toLower());
        }
}

// Case doesn't matter for circuits written by name. Calls that have the name of their device are
// asked one by one, as the name of the call may decide too.
bool comparisonRun::isWritten(const netListDevice& call) {
    const QString circuit = circuitName(call);
    return writtenCircuits.contains(circuit.toLower()) ||
           std::ranges::any_of(writtenCalls,
                               [&](const writtenDevice& text) { return text.isNamedBy(circuit, call.devicename); });
}
