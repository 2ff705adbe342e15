/*
 * Writes a netlist as text for a simulator. getNetlist() expands the template of a format with a
 * netListTexts as its source, through which commands lead back to genNetlist() and genModels().
 * Both expand what they have put together once more, so that texts of components may hold
 * commands. A device is written by its library component where pins can be asked for by name, else
 * by the functions here for spice and qucs formats. Sub-circuits come in with the models, through
 * genDefinitions().
 */
#include "components/component.h"
#include "netlist/modelTexts.h"
#include "netlist/netList.h"
#include "netlist/netListTemplate.h"
#include "netlist/netListWriters.h"
#include "setup/setup.h"

#include <QSet>

#include <algorithm>
#include <cstdio>
#include <numeric>
#include <vector>

namespace {

class netListTexts : public netListSource {
 public:
    explicit netListTexts(netList& netlist) : netlist(netlist) {}

    QStringList getNames(names which) const override {
        QStringList list;
        // So ports gives the external ones, globalports the global ones and allports both, while
        // nodes gives them whatever their kind.
        for (const netListNode& node : netlist.nodes)
            if (which == nodes || (node.kind == netListNode::external && which != globalports) ||
                (node.kind == netListNode::global && which != ports))
                list += node.name;
        return list;
    }
    int getNumber(const QString& node) const override { return netlist.getNode(node); }
    // A file says by name which of its nodes is ground; node 0 may be a port like any other there.
    void nameGround(const QString& name) override {
        bool named = false;
        // Only a loaded netlist is searched, and each node called "0" or "gnd", in any letters,
        // gets the name. If there is none, or the netlist has another origin, node 0 gets it
        // below, unless it is a port.
        for (qsizetype i = 0; netlist.origin == netList::loaded && i < netlist.nodes.size(); i++) {
            const QString old = netlist.nodes[i].name;
            if (old != u"0" && old.compare(u"gnd", Qt::CaseInsensitive) != 0) continue;
            netlist.nodes.rename(i, name);
            named = true;
        }
        if (!named && !netlist.isExternalNode(0)) netlist.addNode(name, 0);
    }
    QString getDevices(const QString& format, const netListChars& chars) override {
        return netlist.genNetlist(format, chars);
    }
    QString getModels(const QString& format, const netListChars& chars) override {
        return netlist.genModels(format, chars);
    }

 private:
    netList& netlist;
};

// The pins in the order of their names' letter codes; equal names keep theirs.
std::vector<int> sortedPins(const netListDevice& device) {
    const auto& pins = device.connections;
    std::vector<int> order(pins.size());
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(), [&pins](int a, int b) { return pins[a].name < pins[b].name; });
    return order;
}

// The elements of a SPICE file keep their letter in front of what stands behind the nodes: "R 10k". Their pins have a
// place, but no name.
bool isElement(const netListDevice& device) {
    const QString &name = device.devicename, &kind = device.cellname;
    // A device "r1" of type "R 10k" passes: there is a blank behind the letter, and the name
    // begins with the same letter once that is made a capital. One pin with a name is enough to
    // fail.
    return name.size() > 0 && kind.size() > 1 && kind[1] == u' ' && name[0].toUpper() == kind[0] &&
           std::all_of(device.connections.begin(), device.connections.end(),
                       [](const auto& p) { return p.name.isEmpty(); });
}

QString spiceElement(const netListDevice& device, const netList& netlist) {
    QString line = device.devicename;
    for (const netListDeviceConnection& pin : device.connections)
        if (pin.node >= 0) line += ' ' + netlist.getNodeName(pin.node);
    // Leaving out the letter keeps the blank behind it: "R1" at nodes a and b with "R 10k" becomes
    // "R1 a b 10k". Pins without a node are left out, so the ones behind them move up.
    return (line + device.cellname.mid(1)).trimmed();
}

// Any other device that no library knows is written as the call of a sub-circuit.
QString spiceCall(const netListDevice& device, const netList& netlist) {
    QString line = 'X' + (device.devicename.isEmpty() ? QStringLiteral("unnamed") : device.devicename) + ' ';
    const auto& pins = device.connections;
    int first = -1;  // the pin that counts for those of its name
    for (int i : sortedPins(device)) {
        // Pins B at n3, A at n1 and A at n2 are sorted to A, A, B and written as "n1 n1 n3": both
        // A take the node of the first. Pins without a name each keep their own.
        if (first < 0 || pins[i].name != pins[first].name || pins[i].name.isEmpty()) first = i;
        line += netlist.getNodeName(pins[first].node) + ' ';
    }
    line += (device.cellname.isEmpty() ? QStringLiteral("unknown") : device.cellname) + ' ';
    for (const componentParameter& parameter : device.parameters)
        line += parameter.name + '=' + parameter.getValue() + ' ';
    return line.trimmed();
}

// What stands behind the type, such as "R R=50", are values. They belong behind the nodes.
QString qucsCall(const netListDevice& device, const netList& netlist) {
    const bool isCall = netlist.callable && netlist.callable->contains(device.cellname);
    // For "R R=50" this is 1: "R" goes in front of the colon and " R=50" behind the nodes. A call
    // isn't split, since its whole name goes into Type, blanks included.
    const qsizetype blank = isCall ? -1 : device.cellname.indexOf(u' ');
    QString line = (isCall ? QStringLiteral("Sub") : device.cellname.left(blank)) + ':' + device.devicename;
    const auto& pins = device.connections;
    const std::vector<int> order = sortedPins(device);
    for (auto group = order.begin(); group != order.end();) {
        auto end = std::find_if(group, order.end(), [&](int i) { return pins[i].name != pins[*group].name; });
        if (pins[*group].name.isEmpty()) end = group + 1;  // pins without a name are different ones
        // Here the last pin of a name gives the node for all of that name; in spiceCall() it is
        // the first.
        const QString name = shownNode(netlist, pins[*(end - 1)].node);
        for (; group != end; ++group) line += ' ' + name;
    }
    if (isCall) line += " Type=\"" + device.cellname + '"';
    return blank < 0 ? line : line + device.cellname.mid(blank);
}

// The text of a component asks for pins by name. A file that gives places only has none to answer with.
bool hasNames(const netListDevice& device) {
    const auto& pins = device.connections;
    // A device without pins passes, as its text has no pin to ask for.
    return pins.isEmpty() || std::any_of(pins.begin(), pins.end(), [](const auto& pin) { return !pin.name.isEmpty(); });
}

}  // namespace

QString netList::processNetlistParameter(QString text, netListChars chars) {
    netListTexts source(*this);
    return expandTemplate(text, chars, source);
}

QString netList::genNetlist(QString format, netListChars chars) {
    // This has to live until the lines have been expanded at the end. If one of them asks for the
    // same format of this netlist again, that inner call gets an empty text instead of going round
    // forever.
    const netListGathering gathering(this, "netlist", format);
    if (!gathering.allowed()) return {};
    const bool spice = format.contains("spice", Qt::CaseInsensitive);
    const bool qucs = !spice && format.contains("qucs", Qt::CaseInsensitive);
    QString lines;
    for (const netListDevice& device : std::as_const(devices)) {
        QString line;
        // In a format that is neither spice nor qucs, a device that fails this test gets no line.
        // A format with both words in its name counts as spice.
        if (device.libcomponent && hasNames(device))
            line = expandPins(device.libcomponent->getNetlist(format, chars, device.parameters, device.devicename),
                              chars, device, *this);
        else if (spice)
            line = isElement(device) ? spiceElement(device, *this) : spiceCall(device, *this);
        else if (qucs)
            line = qucsCall(device, *this);
        if (!line.isEmpty()) lines += line + "\r\n";
    }
    return processNetlistParameter(lines, chars);
}

// Sub-circuits that are called from here, and those that they call. Their ports stand in the order of their names, as
// the pins of calls do.
QString netList::genDefinitions(const QString& format, const netListChars& chars) {
    const bool spice = format.contains("spice", Qt::CaseInsensitive);
    if (!callable || !(spice || format.contains("qucs", Qt::CaseInsensitive))) return {};
    QStringList globals;
    QString text;
    QSet<const netList*> known{this};
    std::vector<netList*> pending{this};
    // The list grows while it is walked, so it is walked by index. known lets each netlist in
    // once, which also ends circles of calls; this netlist is in it from the start, so a call back
    // to it adds nothing.
    for (std::size_t i = 0; i < pending.size(); i++) {
        netList& definition = *pending[i];
        for (const netListDevice& device : std::as_const(definition.devices)) {
            netList* called = device.libcomponent ? nullptr : callable->value(device.cellname);
            if (!called || known.contains(called)) continue;
            known.insert(called);
            pending.push_back(called);
        }
        for (const netListNode& node : std::as_const(definition.nodes))
            if (spice && node.kind == netListNode::global && !globals.contains(node.name)) globals += node.name;
        // This netlist is looked through for calls and global nodes only; it gets no definition of
        // its own.
        if (i == 0) continue;
        QStringList head = definition.getExternalNodes();
        head.sort();
        head.prepend(definition.cellname);
        if (!definition.parameters.isEmpty()) head += definition.parameters;
        // Lent for the time of writing, so that qucsCall() can tell calls from other devices
        // inside the definition too.
        definition.callable = callable;
        QString own;
        for (const QString& model : std::as_const(definition.models)) own += model + "\r\n";
        text += (spice ? ".subckt " : ".Def:") + head.join(' ') + "\r\n" + (spice ? own : QString()) +
                definition.genNetlist(format, chars) + (spice ? ".ends " + definition.cellname : QString(".Def:End")) +
                "\r\n";
        definition.callable = nullptr;
    }
    // Global nodes may turn up in the last definition, so their line is put in front only now.
    if (!globals.isEmpty()) text.prepend(".global " + globals.join(' ') + "\r\n");
    return text;
}

QString netList::genModels(QString format, netListChars chars) {
    const netListGathering gathering(this, "model", format);
    if (!gathering.allowed()) return {};
    modelTexts texts(format);
    if (format.contains("spice", Qt::CaseInsensitive))
        for (const QString& line : std::as_const(models)) texts.add(line);
    for (const netListDevice& device : std::as_const(devices)) {
        if (!device.libcomponent) continue;
        texts.add(device.libcomponent->getModel(format, chars, device.parameters, device.devicename));
        texts.enter(device.libcomponent);
    }
    texts.add(genDefinitions(format, chars));
    return processNetlistParameter(texts.texts.join("\r\n"), chars);
}

QString netList::getNetlist(QString format, QString file, QString sheetname) {
    if (setup::debug) std::printf("generaten netlist for \"%s\"\n", qPrintable(format));
    QString text = processNetlistParameter(setup::getNetlistFormat(format), netListChars::usual());
    // These two are replaced last and with a fixed "$", whatever command sign the template has
    // set. So they are also found in texts that devices brought in. An empty argument gives way to
    // the netlist's own name.
    text.replace("$filename", file.isEmpty() ? filename : file);
    text.replace("$sheetname", sheetname.isEmpty() ? cellname : sheetname);
    return text;
}
