/*
 * Writes a device as one line of a SPICE or Qucs netlist. text picks the format, and calledBy
 * tells whether the device calls a circuit of the netlist. If so, nodesAtPorts puts the nodes in
 * the order of its ports; if not, the device is written as an element or with its pins sorted by
 * name. Whether parameters need translation depends on the format the netlist came in and the one
 * it goes to. All nodes pass through nodeName, so that open pins get a name as well.
 */
#include "netlist/files/deviceLines.h"

#include "components/component.h"
#include "netlist/calledCircuits.h"
#include "netlist/files/doublePorts.h"
#include "netlist/files/includedFiles.h"
#include "netlist/files/netListTemplate.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/spiceValue.h"
#include "netlist/pinNames.h"
#include "setup/oneLine.h"
#include "setup/setup.h"

#include <QFileInfo>

#include <algorithm>
#include <numeric>

bool meansSpice(const QString& format) { return format.contains("spice", Qt::CaseInsensitive); }
// SPICE goes first: a format with both words in its name counts as SPICE, so the two are never
// true together.
bool meansQucs(const QString& format) { return !meansSpice(format) && format.contains("qucs", Qt::CaseInsensitive); }

// "top.CIR" gives "spice" if the setup has a format of that name. An empty result means that the
// ending doesn't decide.
QString netlistFormatOf(const QString& fileName) {
    static const QStringList endings{"cir", "sp", "spi", "spice", "cdl"};
    const QString spice = "spice";
    const bool isSpice = endings.contains(QFileInfo(fileName).suffix().toLower());
    return isSpice && setup::netlistFormats().contains(spice) ? spice : QString();
}

// The text of a component asks for pins by name. A file that gives places only has none to answer with.
static bool hasNames(const netListDevice& device) {
    const auto& pins = device.connections;
    return pins.isEmpty() || std::any_of(pins.begin(), pins.end(), [](const auto& pin) { return !pin.name.isEmpty(); });
}

bool isOfComponent(const netListDevice& device, const netList& netlist) {
    const component* c = device.libcomponent;
    // In a schematic the component is enough. In other netlists it must also have a netlist text
    // of its own.
    return c && !device.isIncluded && hasNames(device) && (netlist.origin == netList::schematic || c->hasNetlist());
}

// The result points into netlist.callable and holds as long as that isn't changed. Null means that
// the device is no call: nothing is callable, its component writes it, or the name isn't known.
const netList::definition* calledBy(const netListDevice& device, const netList& netlist) {
    if (!netlist.callable || (netlist.origin != netList::loaded && isOfComponent(device, netlist))) return nullptr;
    QString name = circuitName(device);
    // An included file may write the name in other letters than the call, while the search in
    // callable is for the exact word.
    if (const netList* const c = device.isIncluded && netlist.included ? netlist.included->find(name) : nullptr)
        name = c->cellname;  // in the letters of that file
    const auto called = netlist.callable->constFind(name);
    return called == netlist.callable->constEnd() ? nullptr : &*called;
}

netListDevice asRead(netListDevice device) {
    device.cellname = device.netlistName();
    // With the names gone, hasNames says no for a device with pins, so isOfComponent no longer
    // holds and the device is written as the file gave it.
    if (hasNames(device))
        for (netListDeviceConnection& pin : device.connections) pin.name.clear();
    return device;
}

// A parameter of a sub-circuit or of its call, in the words of the format.
static QString assignment(const componentParameter& parameter, bool isOfQucs, bool forQucs) {
    const QString value = parameter.getValue();
    if (!forQucs) return parameter.name + '=' + (isOfQucs ? spiceValue(value) : value);
    // The value stands in double quotes, so those inside it become single ones when qucsValue has
    // no answer.
    const QString own = isOfQucs ? value : qucsValue(value).value_or(QString(value).replace(u'"', u'\''));
    return parameter.name + "=\"" + own + '"';
}

QString declared(const QString& parameters, bool isOfQucs, bool forQucs) {
    // Within one format the text stays as it is, without being taken apart.
    if (isOfQucs == forQucs) return parameters;
    QStringList list;
    for (const componentParameter& p : isOfQucs ? qucsParameters(parameters) : spiceParameters(parameters))
        list += assignment(p, isOfQucs, forQucs);
    return list.join(' ');
}

QString deviceLines::text(const QString& format, const netListDevice& device, const QString& name) {
    return meansSpice(format) ? spice(device, name) : meansQucs(format) ? qucs(device, name) : QString();
}

// The pins in the order of their names; equal names keep theirs.
static std::vector<int> sortedPins(const netListDevice& device) {
    const auto& pins = device.connections;
    // Sorts indexes and leaves the pins alone, since the callers still need the connections in
    // their own order.
    std::vector<int> order(pins.size());
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(),
                     [&pins](int a, int b) { return isPinBefore(pins[a].name, pins[b].name); });
    return order;
}

// The nodes of pins, by their names. Of equal ones the first counts.
static QHash<QString, int> nodesOf(const netListDevice& device) {
    QHash<QString, int> nodes;
    // Runs from the back, so that the first of equal pins is written last and stays.
    for (qsizetype i = device.connections.size(); i-- > 0;)
        nodes[device.connections[i].name] = device.connections[i].node;
    return nodes;
}

// Callers give -1 for a pin that the device doesn't have. If no word comes out for the number, the
// node is an open one and gets its name from names.
QString deviceLines::nodeName(int number) {
    const QString name = netlist.getNodeWord(netlist.getNodeName(number));
    return name.isEmpty() ? names.openNode() : name;
}

// Pins that know none of the ports stand in their order.
QStringList deviceLines::nodesAtPorts(netListDevice device, const netList::definition& called) {
    QHash<QString, int> pins = nodesOf(device);
    // One known port is enough to trust the names; ports without a pin then get an open node. If
    // none is known, the names are cleared first, so that nameOpenPins can give the pins those of
    // the ports. The device is a copy, so the caller's keeps its names.
    if (std::none_of(called.ports.begin(), called.ports.end(), [&](const QString& p) { return pins.contains(p); })) {
        for (netListDeviceConnection& pin : device.connections) pin.name.clear();
        device.nameOpenPins(listedPorts(*called.netlist));
        pins = nodesOf(device);
    }
    QStringList nodes;
    for (const QString& port : called.ports) nodes += nodeName(pins.value(port, -1));
    // Global nodes follow behind the ports. A call goes by position, so the definition has to list
    // them in the same order.
    for (const QString& name : called.globals) nodes += netlist.getNodeWord(name);
    return nodes;
}

// The name takes the place of the first letter of cellname: R1 at nodes a and b with "R 50"
// becomes "R1 a b 50". The count comes from the kind of element, so missing pins are filled with
// open nodes.
QString deviceLines::spiceElement(const netListDevice& device, const QString& name) {
    QString line = name;
    for (int i = 0, count = spiceNodeCount(device); i < count; i++)
        line += ' ' + nodeName(i < device.connectionsCount() ? device.connections[i].node : -1);
    return oneLine(line + device.cellname.mid(1)).trimmed();
}

// What is no element is written as the call of a sub-circuit.
QString deviceLines::spice(const netListDevice& device, const QString& name) {
    const netList::definition* called = calledBy(device, netlist);
    // An ordered device from a Qucs netlist has to be translated. If there is no text for it, the
    // name is noted as missed, and the line still goes out as a call below.
    if (netlist.isQucs && device.isOrdered && !called) {
        if (const QString line = inSpice.textsOf(device).netlist; !line.isEmpty()) return line;
        netListGeneration::miss(name);
    } else if (isSpiceElement(device)) {
        return spiceElement(device, name);
    }
    // The "X" makes it a call in SPICE, whatever the device's own name begins with.
    QStringList line{'X' + netListWord(name)};
    QString type = device.cellname.isEmpty() ? QStringLiteral("unknown") : device.cellname;
    if (called) {
        line += nodesAtPorts(device, *called);
        type = called->netlist->getCellWord();
    } else {
        if (!device.isIncluded) netListGeneration::pinOrder().add(device, netlist);
        const auto& pins = device.connections;
        int first = -1;  // the pin that counts for those of its name
        // Pins of one name share the node of the first but are all written: a at 1, a at 2 and b
        // at 3 give "1 1 3". Pins without a name keep their own nodes.
        for (int i : sortedPins(device)) {
            if (first < 0 || pins[i].name != pins[first].name || pins[i].name.isEmpty()) first = i;
            line += nodeName(pins[first].node);
        }
    }
    line += type;
    if (device.isOrdered && type.contains(u'=')) return oneLine(line.join(' '));  // as the file has it, with its values
    for (const componentParameter& parameter : device.parameters) line += assignment(parameter, netlist.isQucs, false);
    return oneLine(line.join(' ')).trimmed();
}

// What stands behind the type, such as "R R=50", are values. They belong behind the nodes.
QString deviceLines::qucs(const netListDevice& given, const QString& name) {
    // A call looks like this: Sub:X1 a b Type="inv" w="1u". The nodes follow the ports, and each
    // parameter is in quotes.
    if (const netList::definition* called = calledBy(given, netlist)) {
        QString line = "Sub:" + name + ' ' + nodesAtPorts(given, *called).join(' ') + " Type=\"" +
                       called->netlist->getCellWord() + '"';
        for (const componentParameter& p : given.parameters) line += ' ' + assignment(p, netlist.isQucs, true);
        return oneLine(line);
    }
    // Only elements of a netlist that isn't from Qucs are converted. What is from Qucs already has
    // its type and values in this form.
    netListDevice device = !netlist.isQucs && isSpiceElement(given) ? asQucsDevice(given) : given;
    device.nameOpenPins(device.ports);  // the file that has them isn't included here
    // Splits "R R=50" into type and values: R1 at nodes a and b becomes "R:R1 a b R=50". Without a
    // blank this is -1, for which left() returns the whole text.
    const qsizetype blank = device.cellname.indexOf(u' ');
    QString line = device.cellname.left(blank) + ':' + name;
    const auto& pins = device.connections;
    netListGeneration::pinOrder().add(device, netlist);
    // Has to follow nameOpenPins, because the order comes from the names that it gives.
    const std::vector<int> order = sortedPins(device);
    for (auto group = order.begin(); group != order.end();) {
        // Sorting has put equal names side by side, so a group ends at the first other name. The
        // node is written once for each pin of the group, which keeps the number of nodes.
        auto end = std::find_if(group, order.end(), [&](int i) { return pins[i].name != pins[*group].name; });
        if (pins[*group].name.isEmpty()) end = group + 1;  // pins without a name are different ones
        const QString node = nodeName(pins[*(end - 1)].node);
        for (; group != end; ++group) line += ' ' + node;
    }
    return oneLine(blank < 0 ? line : line + device.cellname.mid(blank));
}
