/*
 * Writes netlists in four fixed text formats. For SPICE, it goes from the top netlist through a
 * growing list of called circuits; the others write the devices of one netlist and don't follow
 * calls. SPICE and Qucs match nodes to pins by position alone, so pin names are sorted the same
 * way wherever they are listed. namePins works on copies of devices, which leaves the netlist as
 * it is. Lines that hold names go through addLine, so that a name can't break them.
 */
#include "netlist/files/netListWriters.h"

#include "netlist/calledCircuits.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/netListStore.h"
#include "netlist/pinNames.h"
#include "setup/oneLine.h"

#include <QHash>
#include <QSet>

#include <algorithm>

// The pins of a device by name; the last one of a name counts.
static QHash<QString, int> pinsByName(const netListDevice& device) {
    // Unnamed pins all fall on the one empty key, which is how spiceWriter::call tells a device
    // without pin names.
    QHash<QString, int> pins;
    for (const netListDeviceConnection& pin : device.connections) pins[pin.name] = pin.node;
    return pins;
}

static QStringList namesOf(const netList& netlist, int kind) {
    QStringList names;
    for (const netListNode& node : netlist.nodes)
        if (node.kind == kind) names += node.name;
    return names;
}

// Names of a layout may hold anything, also what would end the line.
static void addLine(QString* text, const QString& line) { *text += oneLine(line) + '\n'; }

using definition = netList::definition;

// A definition and its calls both rely on this order, so whoever adds a port has to sort again. A
// name that stands twice is one port.
static QStringList portsOf(const netList& netlist) {
    QStringList ports = netlist.getExternalNodes();
    ports.removeDuplicates();
    sortPins(&ports);
    return ports;
}

// The cells of a layout may be joined at nodes that have no label inside: these are ports too. What their placements
// give values for are parameters.
static void completeCells(netListStore& netlists, QHash<QString, definition>* cells) {
    // What the placements of one cell ask for, taken together.
    struct use {
        QSet<QString> nodes;
        QMap<QString, QString> values;
    };
    // Gathered over all netlists first and put into the cells afterwards, so `cells` doesn't
    // change while it is searched.
    QHash<QString, use> uses;
    for (const auto& n : netlists.all()) {
        if (n->origin != netList::extracted) continue;
        for (const netListDevice& device : n->devices) {
            const auto called = cells->constFind(device.cellname);
            if (called == cells->constEnd()) continue;
            const netListNodes& nodes = called->netlist->nodes;
            for (const netListDeviceConnection& pin : device.connections) {
                // A pin makes a new port only if the cell has a node of that name which isn't
                // named outside yet. A name that the cell doesn't know is below 0 here and adds
                // nothing.
                const qsizetype node = nodes.named(pin.name);
                if (node >= 0 && !nodes[node].isNamedOutside()) uses[device.cellname].nodes.insert(pin.name);
            }
            // Placements may differ, and the last one counts: w=1 in one and w=2 in a later one
            // make "w=2" the parameter of the cell. The map sorts the parameters by name.
            for (const componentParameter& p : device.parameters) uses[device.cellname].values[p.name] = p.getValue();
        }
    }
    for (const auto& [name, use] : uses.asKeyValueRange()) {
        definition& cell = (*cells)[name];
        cell.ports += use.nodes.values();
        // The new names come from a set, in no fixed order, behind those that portsOf has sorted.
        sortPins(&cell.ports);
        QStringList values;
        for (const auto& [parameter, value] : use.values.asKeyValueRange()) values += parameter + '=' + value;
        cell.parameters = values.join(' ');
    }
}

// The first netlist of a name stands for it, and later ones are passed over. The definitions hold
// plain pointers into the store, which has to keep its netlists for as long as they are in use.
QHash<QString, definition> definitionsOf(netListStore& netlists, int origin) {
    QHash<QString, definition> cells;
    for (const auto& n : netlists.all())
        if (n->origin == origin && !cells.contains(n->cellname))
            cells.insert(n->cellname, {n.get(), portsOf(*n), n->parameters});
    if (origin == netList::extracted) completeCells(netlists, &cells);
    return cells;
}

namespace {

// A cell with neither ports nor external nodes has nothing to connect, so it gets no call and no
// definition.
bool isSubcircuit(const definition& d) { return !d.ports.isEmpty() || d.netlist->hasExternalNodes(); }

class spiceWriter {
 public:
    spiceWriter(netListStore& netlists, int origin);
    QString write(const netList& top);

 private:
    const definition* find(int origin, const QString& name) const;
    void body(const netList& netlist, const QStringList& ports, bool framed, QStringList* called);
    void call(const netListDevice& device, const definition& called, const QSet<QString>& globals,
              simulatorNames* names);

    QHash<QString, definition> loaded, extracted;
    int origin;  // of the top netlist
    QString text;
};

spiceWriter::spiceWriter(netListStore& netlists, int origin)
    : loaded(definitionsOf(netlists, netList::loaded)),
      extracted(definitionsOf(netlists, netList::extracted)),
      origin(origin) {}

// A netlist from a file looks among the loaded ones first and falls back on the layout; others see
// the layout only. The result points into a table that stays unchanged after the constructor, so
// it may be kept while writing.
const definition* spiceWriter::find(int from, const QString& name) const {
    if (from == netList::loaded)
        if (const auto found = loaded.constFind(name); found != loaded.constEnd()) return &*found;
    const auto found = extracted.constFind(name);
    return found == extracted.constEnd() ? nullptr : &*found;
}

void spiceWriter::call(const netListDevice& device, const definition& called, const QSet<QString>& globals,
                       simulatorNames* names) {
    QString line = 'X' + names->next(device);
    const QHash<QString, int> pins = pinsByName(device);
    // However many unnamed pins there are, they make one entry: four of them give a size of 1. A
    // device without any pins has an empty table and is written by its ports.
    const bool areUnnamed = pins.size() == 1 && pins.contains(QString());
    // In the other case the order is that of the definition's ports, and a port that the device
    // has no pin for asks for node -1.
    if (areUnnamed)  // they stand as the netlist has them
        for (const netListDeviceConnection& pin : device.connections) line += ' ' + names->node(pin.node);
    else
        for (const QString& port : called.ports) line += ' ' + names->node(pins.value(port, -1));
    addLine(&text, line + ' ' + called.netlist->cellname);
    if (areUnnamed) return;
    // A pin that is neither a port of the definition nor a global net of the caller has no place
    // in the call, so a comment in the output tells of it.
    for (const netListDeviceConnection& pin : device.connections)
        if (!globals.contains(pin.name) && !called.ports.contains(pin.name))
            addLine(&text, "*warning: connection to internal node: " + pin.name);
}

// Adds the names of what the netlist calls.
void spiceWriter::body(const netList& netlist, const QStringList& ports, bool framed, QStringList* called) {
    if (framed) {
        QString line = ".SUBCKT " + netlist.cellname;
        // A space inside a name would make two nodes of one port.
        for (const QString& port : ports) line += ' ' + QString(port).remove(u' ');
        addLine(&text, line);
    }
    const QStringList globals = namesOf(netlist, netListNode::global);
    const QSet<QString> known(globals.begin(), globals.end());
    simulatorNames names(netlist);
    for (const netListDevice& device : netlist.devices) {
        // If no definition goes by the name that circuitName gives, the plain cell name is tried.
        const definition* d = find(netlist.origin, circuitName(device));
        if (!d) d = find(netlist.origin, device.cellname);
        if (!d || !isSubcircuit(*d)) continue;
        // The pins get their names on a copy. If those were only guessed, the copy is dropped and
        // the call is made from the device as it was.
        netListDevice named = device;
        namePins(&named, netlist, d->ports);
        call(named.hasGuessedPins ? device : named, *d, known, &names);
        *called += d->netlist->cellname;
    }
    called->removeDuplicates();
    if (framed) addLine(&text, ".ENDS " + netlist.cellname);
}

QString spiceWriter::write(const netList& top) {
    text = "* exported from the Maskwerk\n* subcircuit connections are in aphabetic order\n";
    for (const QString& name : namesOf(top, netListNode::global)) addLine(&text, ".global " + name);
    QStringList pending;
    const QStringList ports = portsOf(top);
    // A top with ports becomes a .SUBCKT itself; without them its calls stand bare, as the main
    // circuit.
    body(top, ports, !ports.isEmpty(), &pending);
    text += '\n';
    QSet<QString> done;
    // The list grows while it is worked off. If the top calls A and B, and A calls B, it becomes
    // A, B, B, and `done` passes over the last one.
    for (qsizetype i = 0; i < pending.size(); i++) {
        const QString name = pending[i];
        // A name doesn't tell who called it, so the origin of the top decides where to look.
        const definition* d = done.contains(name) ? nullptr : find(origin, name);
        done.insert(name);
        if (!d || !isSubcircuit(*d)) continue;
        QStringList called;
        body(*d->netlist, d->ports, true, &called);
        called.removeAll(top.cellname);  // a call in the top netlist itself has brought it already
        pending += called;
    }
    return withPinOrder(text, netList::byName);
}

}  // namespace

QString spiceText(netListStore& netlists, const netList& top) { return spiceWriter(netlists, top.origin).write(top); }

QString qucsText(const netList& netlist, const QString& fileName) {
    QString text = "# Qucs 0.0.13 " + oneLine(fileName) +
                   "\n# exported from the Maskwerk\n# subcircuit connections are in aphabetic order\n";
    simulatorNames names(netlist);
    commonPinOrder order;
    // A copy of each device, since namePins changes it.
    for (netListDevice device : netlist.devices) {
        if (device.isIncluded) namePins(&device, netlist, {});  // the file that tells them isn't included here
        order.add(device, netlist);
        // A device with ordered pins may have its values behind the type, as in "R R=50"; only "R"
        // goes before the colon, and the values aren't written.
        QString line =
            (device.isOrdered ? device.cellname.section(u' ', 0, 0) : device.cellname) + ':' + names.next(device);
        const QHash<QString, int> pins = pinsByName(device);
        QStringList named;
        for (const netListDeviceConnection& pin : device.connections)
            if (pin.name.isEmpty())
                line += ' ' + names.node(pin.node);  // such pins have nothing but their places
            else
                named += pin.name;
        named.removeDuplicates();
        sortPins(&named);
        // Named pins follow the unnamed ones, in sorted order. For two pins of one name, the node
        // of the last is taken, once.
        for (const QString& name : std::as_const(named)) line += ' ' + names.node(pins[name]);
        addLine(&text, line);
    }
    return withPinOrder(text + '\n', order.get());
}

// Nodes of one name, such as the conductors of a label, are one there.
QString allianceText(const netList& netlist) {
    // If nodes 3 and 7 are both "out" and the name leads to 3, a pin at 7 is written with 3, and
    // only node 3 gets an EXTERNAL line. A number that the netlist doesn't have stays as it is.
    const auto numberOf = [&netlist](int node) {
        return netlist.containsNode(node) ? netlist.getNode(netlist.getNodeName(node)) : node;
    };
    QString text = "V ALLIANCE : 6\n";
    addLine(&text, "H " + netlist.cellname + ",L,01/01/2008");
    for (const netListNode& node : netlist.nodes)
        if (node.isNamedOutside() && numberOf(node.number) == node.number)
            addLine(&text, "C " + node.name + ",UNKNOWN,EXTERNAL," + QString::number(node.number));
    for (const netListDevice& device : netlist.devices) {
        // The INTERNAL lines don't say whose pins they are; only their place behind this line
        // does.
        addLine(&text, "I " + device.cellname + ',' + device.devicename);
        netListDevice named = device;
        namePins(&named, netlist, {});
        for (const netListDeviceConnection& pin : std::as_const(named.connections))
            addLine(&text, "C " + pin.name + ",UNKNOWN,INTERNAL," + QString::number(numberOf(pin.node)));
    }
    return text + "EOF\n";
}

QString dumpText(const netList& netlist) {
    QString text = "#Dump of the Maskwerk netlist. This format may change without further notice!\n\nCELLNAME\n" +
                   oneLine(netlist.cellname) + "\nDEVICES\n";
    for (const netListDevice& device : netlist.devices) {
        // Pins and numbers go out as they are stored: no names are put in, and nodes of one name
        // aren't joined.
        QString line = device.devicename + " (" + device.cellname + ") ";
        for (const netListDeviceConnection& pin : device.connections)
            line += pin.name + ' ' + QString::number(pin.node) + ' ';
        addLine(&text, line);
    }
    text += "NODES\n";
    // Looked up by node.kind, so the order has to follow the values of the kinds.
    constexpr const char* kinds[] = {"()", "(external)", "(internal)", "(global)"};
    for (const netListNode& node : netlist.nodes) {
        // A kind outside of the list gets no word, as there is nothing to read for it. With kind 1
        // and number 3, a node "out" gives "out(external) 3".
        const bool known = node.kind >= 0 && node.kind < int(std::size(kinds));
        addLine(&text, node.name + (known ? kinds[node.kind] : "") + ' ' + QString::number(node.number));
    }
    return text;
}
