#include "netlist/netListWriters.h"

#include "netlist/netListStore.h"
#include "netlist/simulatorNames.h"

#include <QHash>
#include <QSet>

#include <algorithm>

static QString withoutBlanks(QString name) { return name.remove(u' '); }

QString shownNode(const netList& netlist, int number) {
    const qsizetype place = netlist.nodes.lastNumbered(number);
    return place < 0 ? QStringLiteral("nc") : withoutBlanks(netlist.nodes[place].name);
}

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

namespace {

using definition = netList::definition;

class spiceWriter {
 public:
    spiceWriter(netListStore& netlists, int origin);
    QString write(const netList& top);

 private:
    const definition* find(int origin, const QString& name) const;
    void body(const netList& netlist, bool framed, QStringList* called);
    void call(const netListDevice& device, const definition& called, const netList& caller,
              const QSet<QString>& globals, simulatorNames* names);

    QHash<QString, definition> loaded, extracted;
    int origin;  // of the top netlist
    QString text;
};

spiceWriter::spiceWriter(netListStore& netlists, int origin) : origin(origin) {
    for (const auto& n : netlists.all()) {
        if (n->origin == netList::schematic) continue;
        QHash<QString, definition>& known = n->origin == netList::loaded ? loaded : extracted;
        if (known.contains(n->cellname)) continue;
        QStringList ports = n->getExternalNodes();
        ports.sort();
        known.insert(n->cellname, {n.get(), ports});
    }
}

const definition* spiceWriter::find(int from, const QString& name) const {
    if (from == netList::loaded)
        if (const auto found = loaded.constFind(name); found != loaded.constEnd()) return &*found;
    const auto found = extracted.constFind(name);
    return found == extracted.constEnd() ? nullptr : &*found;
}

void spiceWriter::call(const netListDevice& device, const definition& called, const netList& caller,
                       const QSet<QString>& globals, simulatorNames* names) {
    text += 'X' + names->next(device);
    const QHash<QString, int> pins = pinsByName(device);
    for (const QString& port : called.ports) text += ' ' + shownNode(caller, pins.value(port, -1));
    text += ' ' + device.netlistName() + '\n';
    for (const netListDeviceConnection& pin : device.connections)
        if (!globals.contains(pin.name) && !std::binary_search(called.ports.begin(), called.ports.end(), pin.name))
            text += "*warning: connection to internal node: " + pin.name + '\n';
}

// Adds the names of what the netlist calls.
void spiceWriter::body(const netList& netlist, bool framed, QStringList* called) {
    if (framed && !netlist.hasExternalNodes()) return;
    QStringList ports = netlist.getExternalNodes();
    ports.sort();
    if (framed) {
        text += ".SUBCKT " + netlist.cellname;
        for (const QString& port : ports) text += ' ' + withoutBlanks(port);
        text += '\n';
    }
    const QStringList globals = namesOf(netlist, netListNode::global);
    const QSet<QString> known(globals.begin(), globals.end());
    simulatorNames names(netlist);
    for (const netListDevice& device : netlist.devices) {
        const definition* d = find(netlist.origin, device.netlistName());
        if (!d || !d->netlist->hasExternalNodes()) continue;
        call(device, *d, netlist, known, &names);
        *called += device.netlistName();
    }
    called->removeDuplicates();
    if (framed) text += ".ENDS " + netlist.cellname + '\n';
}

QString spiceWriter::write(const netList& top) {
    text = "* exported from the Maskwerk\n* subcircuit connections are in aphabetic order\n";
    for (const QString& name : namesOf(top, netListNode::global)) text += ".global " + name + '\n';
    QStringList pending;
    body(top, !top.getExternalNodes().isEmpty(), &pending);
    text += '\n';
    QSet<QString> done;
    for (qsizetype i = 0; i < pending.size(); i++) {
        const QString name = pending[i];
        const definition* d = done.contains(name) ? nullptr : find(origin, name);
        done.insert(name);
        if (!d) continue;
        QStringList called;
        body(*d->netlist, true, &called);
        called.removeAll(top.cellname);  // a call in the top netlist itself has brought it already
        pending += called;
    }
    return text;
}

}  // namespace

QString spiceText(netListStore& netlists, const netList& top) { return spiceWriter(netlists, top.origin).write(top); }

QString qucsText(const netList& netlist, const QString& fileName) {
    QString text = "# Qucs 0.0.13 " + fileName +
                   "\n# exported from the Maskwerk\n# subcircuit connections are in aphabetic order\n";
    for (const netListDevice& device : netlist.devices) {
        text += device.cellname + ':' + device.devicename;
        const QHash<QString, int> pins = pinsByName(device);
        QStringList names;
        for (const netListDeviceConnection& pin : device.connections)
            if (pin.name.isEmpty())
                text += ' ' + shownNode(netlist, pin.node);  // such pins have nothing but their places
            else
                names += pin.name;
        names.sort();
        for (const QString& name : names) text += ' ' + shownNode(netlist, pins[name]);
        text += '\n';
    }
    return text + '\n';
}

QString allianceText(const netList& netlist) {
    QString text = "V ALLIANCE : 6\nH " + netlist.cellname + ",L,01/01/2008\n";
    for (const netListNode& node : netlist.nodes)
        if (node.kind == netListNode::external || node.kind == netListNode::global)
            text += "C " + node.name + ",UNKNOWN,EXTERNAL," + QString::number(node.number) + '\n';
    for (const netListDevice& device : netlist.devices) {
        text += "I " + device.cellname + ',' + device.devicename + '\n';
        for (const netListDeviceConnection& pin : device.connections)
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
    constexpr const char* kinds[] = {"()", "(external)", "(internal)", "(global)"};
    for (const netListNode& node : netlist.nodes) {
        const bool known = node.kind >= 0 && node.kind < int(std::size(kinds));
        text += node.name + (known ? kinds[node.kind] : "") + ' ' + QString::number(node.number) + '\n';
    }
    return text;
}
