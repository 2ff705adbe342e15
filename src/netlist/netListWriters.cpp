/*
 * Turns a netlist into text in one of four formats. For SPICE, the definitions of loaded and
 * extracted cells are gathered first; then the top netlist is written, and each body adds the
 * names it calls to a list that is worked off until nothing new is left. A call and its definition
 * match only by the order of the ports, so both take it from the same sorted list. The other
 * formats go through the devices once. Where pins need names they get them on copies, so the
 * netlists stay as they are.
 */
#include "netlist/netListWriters.h"

#include "netlist/netListStore.h"
#include "netlist/pinNames.h"
#include "netlist/simulatorNames.h"

#include <QHash>
#include <QSet>

#include <algorithm>

// The pins of a device by name; the last one of a name counts.
static QHash<QString, int> pinsByName(const netListDevice& device) {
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

using definition = netList::definition;

static QStringList portsOf(const netList& netlist) {
    QStringList ports = netlist.getExternalNodes();
    ports.removeDuplicates();
    sortPins(&ports);
    return ports;
}

// The cells of a layout may be joined at nodes that have no label inside: these are ports too. What their placements
// give values for are parameters.
static void completeCells(netListStore& netlists, QHash<QString, definition>* cells) {
    // Gathered over all placements first; the cells are changed only after the last one has been
    // seen.
    struct use {
        QSet<QString> nodes;
        QMap<QString, QString> values;
    };
    QHash<QString, use> uses;
    for (const auto& n : netlists.all()) {
        if (n->origin != netList::extracted) continue;
        for (const netListDevice& device : n->devices) {
            const auto called = cells->constFind(device.cellname);
            if (called == cells->constEnd()) continue;
            const netListNodes& nodes = called->netlist->nodes;
            for (const netListDeviceConnection& pin : device.connections) {
                // With a port a and an inner node n5 that some placement joins, the cell ends up
                // with the ports a and n5. External nodes are ports already, global ones need no
                // pin, and a pin name without a node inside is passed over.
                const qsizetype node = nodes.named(pin.name);
                if (node >= 0 && nodes[node].kind != netListNode::external && nodes[node].kind != netListNode::global)
                    uses[device.cellname].nodes.insert(pin.name);
            }
            // When placements give one parameter different values, the last one counts.
            for (const componentParameter& p : device.parameters) uses[device.cellname].values[p.name] = p.getValue();
        }
    }
    for (const auto& [name, use] : uses.asKeyValueRange()) {
        definition& cell = (*cells)[name];
        cell.ports += use.nodes.values();
        sortPins(&cell.ports);
        QStringList values;
        for (const auto& [parameter, value] : use.values.asKeyValueRange()) values += parameter + '=' + value;
        cell.parameters = values.join(' ');
    }
}

// The first netlist of a cell name counts, later ones are passed over. The definitions point into
// the store, so its netlists have to outlive them.
QHash<QString, definition> definitionsOf(netListStore& netlists, int origin) {
    QHash<QString, definition> cells;
    for (const auto& n : netlists.all())
        if (n->origin == origin && !cells.contains(n->cellname))
            cells.insert(n->cellname, {n.get(), portsOf(*n), n->parameters});
    if (origin == netList::extracted) completeCells(netlists, &cells);
    return cells;
}

namespace {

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

    // Filled by the constructor and not changed afterwards, so the pointers from find() stay valid
    // as long as the writer lives.
    QHash<QString, definition> loaded, extracted;
    int origin;  // of the top netlist
    QString text;
};

spiceWriter::spiceWriter(netListStore& netlists, int origin)
    : loaded(definitionsOf(netlists, netList::loaded)),
      extracted(definitionsOf(netlists, netList::extracted)),
      origin(origin) {}

// A loaded netlist looks among the loaded cells first and falls back on the extracted ones; other
// origins look among the extracted ones only. Null when there is no such cell.
const definition* spiceWriter::find(int from, const QString& name) const {
    if (from == netList::loaded)
        if (const auto found = loaded.constFind(name); found != loaded.constEnd()) return &*found;
    const auto found = extracted.constFind(name);
    return found == extracted.constEnd() ? nullptr : &*found;
}

void spiceWriter::call(const netListDevice& device, const definition& called, const QSet<QString>& globals,
                       simulatorNames* names) {
    text += 'X' + names->next(device);
    const QHash<QString, int> pins = pinsByName(device);
    // The order is that of the called cell, not of the device: with the ports a and b, the pins
    // b=7 and a=3 give first node 3, then node 7. A port that the device has no pin for is looked
    // up as -1.
    for (const QString& port : called.ports) text += ' ' + names->node(pins.value(port, -1));
    // This has to be the name on the .SUBCKT line, even if the device was found by another one.
    text += ' ' + called.netlist->cellname + '\n';
    for (const netListDeviceConnection& pin : device.connections)
        if (!globals.contains(pin.name) && !called.ports.contains(pin.name))
            text += "*warning: connection to internal node: " + pin.name + '\n';
}

// Adds the names of what the netlist calls.
void spiceWriter::body(const netList& netlist, const QStringList& ports, bool framed, QStringList* called) {
    if (framed) {
        text += ".SUBCKT " + netlist.cellname;
        // A space inside a port name would make two ports of it and shift all that follow.
        for (const QString& port : ports) text += ' ' + QString(port).remove(u' ');
        text += '\n';
    }
    const QStringList globals = namesOf(netlist, netListNode::global);
    const QSet<QString> known(globals.begin(), globals.end());
    // Made anew for each body, since names hold only within one sub-circuit.
    simulatorNames names(netlist);
    for (const netListDevice& device : netlist.devices) {
        const definition* d = find(netlist.origin, device.netlistName());
        if (!d) d = find(netlist.origin, device.cellname);
        if (!d || !isSubcircuit(*d)) continue;
        // The pins are matched with the ports by name, so unnamed ones are named on a copy. If
        // that took guessing, the device is written as it was: a missing node shows, a wrong one
        // wouldn't.
        netListDevice named = device;
        namePins(&named, netlist, d->ports);
        call(named.hasGuessedPins ? device : named, *d, known, &names);
        *called += d->netlist->cellname;
    }
    called->removeDuplicates();
    if (framed) text += ".ENDS " + netlist.cellname + '\n';
}

QString spiceWriter::write(const netList& top) {
    text = "* exported from the Maskwerk\n* subcircuit connections are in aphabetic order\n";
    // Only the top netlist declares global nodes; the bodies use them without a pin.
    for (const QString& name : namesOf(top, netListNode::global)) text += ".global " + name + '\n';
    QStringList pending;
    const QStringList ports = portsOf(top);
    // A top netlist without ports is written flat, without .SUBCKT and .ENDS.
    body(top, ports, !ports.isEmpty(), &pending);
    text += '\n';
    QSet<QString> done;
    // The list grows while it is worked off, hence the index. If the top calls A and B, and A
    // calls B, it becomes A, B, B; the last one is skipped as done. This also ends cells that call
    // each other.
    for (qsizetype i = 0; i < pending.size(); i++) {
        const QString name = pending[i];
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
    QString text = "# Qucs 0.0.13 " + fileName +
                   "\n# exported from the Maskwerk\n# subcircuit connections are in aphabetic order\n";
    simulatorNames names(netlist);
    commonPinOrder order;
    for (netListDevice device : netlist.devices) {
        if (device.isIncluded) namePins(&device, netlist, {});  // the file that tells them isn't included here
        // Has to follow the naming, as it looks at the names and at whether they were guessed.
        order.add(device, netlist);
        text += (device.isOrdered ? device.cellname.section(u' ', 0, 0) : device.cellname) + ':' + names.next(device);
        const QHash<QString, int> pins = pinsByName(device);
        QStringList named;
        for (const netListDeviceConnection& pin : device.connections)
            if (pin.name.isEmpty())
                text += ' ' + names.node(pin.node);  // such pins have nothing but their places
            else
                named += pin.name;
        sortPins(&named);
        // Named pins follow the unnamed ones in sorted order, so 2 comes before 10 and the pins 1
        // to n stand by number as well.
        for (const QString& name : std::as_const(named)) text += ' ' + names.node(pins[name]);
        text += '\n';
    }
    // The order that fits all devices is known only now, so it is put into the head afterwards.
    return withPinOrder(text + '\n', order.get());
}

QString allianceText(const netList& netlist) {
    QString text = "V ALLIANCE : 6\nH " + netlist.cellname + ",L,01/01/2008\n";
    for (const netListNode& node : netlist.nodes)
        if (node.kind == netListNode::external || node.kind == netListNode::global)
            text += "C " + node.name + ",UNKNOWN,EXTERNAL," + QString::number(node.number) + '\n';
    for (const netListDevice& device : netlist.devices) {
        text += "I " + device.cellname + ',' + device.devicename + '\n';
        netListDevice named = device;
        // Without labels, unnamed pins get the letters of their SPICE element, else the device's
        // own port names or plain numbers.
        namePins(&named, netlist, {});
        for (const netListDeviceConnection& pin : std::as_const(named.connections))
            text += "C " + pin.name + ",UNKNOWN,INTERNAL," + QString::number(pin.node) + '\n';
    }
    return text + "EOF\n";
}

QString dumpText(const netList& netlist) {
    QString text = "#Dump of the Maskwerk netlist. This format may change without further notice!\n\nCELLNAME\n" +
                   netlist.cellname + "\nDEVICES\n";
    for (const netListDevice& device : netlist.devices) {
        text += device.devicename + " (" + device.cellname + ") ";
        for (const netListDeviceConnection& pin : device.connections)
            text += pin.name + ' ' + QString::number(pin.node) + ' ';
        text += '\n';
    }
    text += "NODES\n";
    // The words stand at the values of the node kinds, so both have to change together. A value
    // outside 0 to 3 gets no word.
    constexpr const char* kinds[] = {"()", "(external)", "(internal)", "(global)"};
    for (const netListNode& node : netlist.nodes) {
        const bool known = node.kind >= 0 && node.kind < int(std::size(kinds));
        text += node.name + (known ? kinds[node.kind] : "") + ' ' + QString::number(node.number) + '\n';
    }
    return text;
}
