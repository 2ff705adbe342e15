/*
 * Finds out what components write for the devices of a layout by letting them write a trial
 * netlist and reading that back. The trial devices have marks in place of names and nodes, so the
 * lines read can be traced to the component, its values and its pins. The constructor gathers the
 * distinct sets of component and values first, since both passes of write(), for SPICE and for
 * Qucs, are built from them. joinAlike() comes later: it changes these tables and both netlists
 * together, so that one component stands for those with equal lines.
 */
#include "netlist/comparison/writtenDevices.h"

#include "components/component.h"
#include "netlist/comparison/comparedValue.h"
#include "netlist/comparison/componentPins.h"
#include "netlist/files/netListReader.h"
#include "netlist/files/netListTemplate.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceElements.h"

#include <QRegularExpression>

#include <algorithm>

// Control characters, so that they don't clash with ordinary names: nameMark stands on both sides
// of a trial device's number, pinMark before a pin's number, hiddenMark before a node that is no
// pin.
static constexpr QChar nameMark(1), pinMark(2), hiddenMark(3);

bool writtenDevice::hasOwnModel() const { return line.model.contains(nameMark); }

// Puts the name of the device where the mark is, whole or without its first letter: with "#_mod",
// # being the mark, the device M1 is named by "M1_mod" and by "1_mod".
bool writtenDevice::isNamedBy(const QString& model, const QString& device) const {
    const auto isOf = [&](const QString& name) {
        return model.compare(QString(line.model).replace(nameMark, name), Qt::CaseInsensitive) == 0;
    };
    return !model.isEmpty() &&
           (model.compare(writer->getName(), Qt::CaseInsensitive) == 0 || isOf(device) || isOf(device.mid(1)));
}

const QString writtenDevice::hidden = hiddenMark;
bool writtenDevice::isPin(const QString& node) { return !node.startsWith(hiddenMark); }
// Empty for the bare mark too, so a caller can't tell a pin from an unnamed hidden node by this
// alone.
QString writtenDevice::nodeIn(const QString& node) { return isPin(node) ? QString() : node.mid(1); }

// write() needs kinds and shown, so findKinds() has to come first. Without forQucs, inQucs stays
// empty, and joinAlike() then goes by the SPICE lines.
writtenDevices::writtenDevices(const netList& layout, bool forQucs, lineReader* lines) {
    findKinds(layout);
    inSpice = write("spice", lines);
    if (forQucs) inQucs = write("qucs", lines);
}

static QString typeOf(const component& c, const netListDevice& device) {
    QString type = c.getName();
    for (const componentParameter& p : device.allParameters()) type += ' ' + p.name + '=' + p.getValue();
    return type;
}

// The rules go by the component and its values.
cellRules::choice cellRules::find(component* c, const netListDevice& device) {
    const QString type = typeOf(*c, device);
    const QReadLocker guard(&component::lock);
    // The rules of a component are parsed at its first device and kept for the next ones. A
    // condition without "=" asks for no value, so its cell is for any; without a rule the cell is
    // empty.
    const auto* const rule = rules.try_emplace(c, c->razive).first->second.find({.cellname = type});
    return rule ? choice{rule->cell(), !rule->condition.contains(u'=')} : choice();
}

void writtenDevices::findKinds(const netList& layout) {
    QHash<QString, int> known;
    cellRules rules;
    const auto add = [&](component* c, const netListDevice& device) {
        // The address is part of the key, since two components may have the same name. Devices
        // with the same component and values share one kind.
        const QString key = QString::number(quintptr(c)) + ' ' + typeOf(*c, device);
        if (const auto found = known.constFind(key); found != known.constEnd()) return *found;
        kinds.push_back({{.libcomponent = c, .parameters = device.parameters, .strength = device.strength}});
        const cellRules::choice rule = rules.find(c, device);
        kinds.back().cell = rule.cell;
        kinds.back().isForAny = rule.isForAny;
        return *known.insert(key, int(kinds.size()) - 1);
    };
    for (const netListDevice& device : layout.devices) {
        component* const c = device.libcomponent;
        // Devices without a component get their -1 before they are skipped, or the places in
        // kindOf would no longer be those in layout.devices.
        kindOf.push_back(c ? add(c, device) : -1);
        if (!c) continue;
        kinds[kindOf.back()].isDrawn = true;
        // This kind has no values and is drawn only if some device has none either. If not,
        // isDrawn stays false, and write() notes its values but adds no line for it.
        if (!standardKinds.contains(c)) standardKinds[c] = add(c, {});
        QStringList& pins = shown[c];
        for (const netListDeviceConnection& pin : device.connections)
            if (!pins.contains(pin.name)) pins += pin.name;
    }
}

// A word that stands for none of its values, as "DNP" may, is a model, whichever file has the statement.
static void noteModel(const netListDevice& line, const netListDevice& device, lineReader* lines) {
    // The second word of the line: "nch" in "M nch W=1u". In "R DNP" it is a value if a parameter
    // of the device or component is DNP, and else a model, noted with an empty statement.
    const QString word = line.cellname.section(' ', 1, 1);
    const auto isValue = [&word](const componentParameter& p) { return p.getValue() == word; };
    if (word.isEmpty() || !word[0].isLetter() || lines->models.contains(word.toLower()) ||
        std::ranges::any_of(device.allParameters(), isValue) ||
        std::ranges::any_of(device.libcomponent->getParameters(), isValue))
        return;
    lines->models.insert(word.toLower(), QString());
}

// What a netlist of the layout has for each kind, with marks for its name and its nodes. The first letter of a name may
// be all that tells which element that is.
std::vector<writtenDevice> writtenDevices::write(const QString& format, lineReader* lines) {
    netList probes{.origin = netList::extracted};
    std::vector<QStringList> ports;
    const auto add = [&](netListDevice device, const QStringList& pins) {
        // The number between the marks is the place in ports and in probes.devices alike, as both
        // grow by one here.
        device.devicename = device.libcomponent->prefix + nameMark + QString::number(ports.size()) + nameMark;
        for (int i = 0; i < pins.size(); i++) {
            device.addConnection(pins[i], i);
            // All trial devices share these nodes: node 2 is the third pin of any of them, and
            // only its own list in ports tells which pin that is.
            if (!probes.containsNode(i)) probes.addNode(pinMark + QString::number(i), i);
        }
        probes.devices.append(device);
        ports.push_back(pins);
    };
    // The kinds have to come first, in their order: a number below kinds.size() is then the place
    // of a kind, and those above are the variants added after them.
    for (const kind& k : kinds) {
        QStringList pins = shown[k.device.libcomponent];
        for (const QString& port : k.device.libcomponent->getPortnames())
            if (!pins.contains(port)) pins += port;
        add(k.device, pins);
    }
    for (const auto& [c, pins] : shown) add({.libcomponent = c}, pins);  // a text may do without the others

    const netListGeneration own;
    const netListChars chars = netListChars::usual();
    const bool isQucs = format == u"qucs";
    static const QRegularExpression mark(QString(nameMark) + "(\\d+)" + nameMark),
        file("^[ \\t]*\\.(inc|lib).*$",
             QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    // SPICE takes the first line for a title, so a "*" stands there. Statements that include files
    // are cut out, which leaves only models that the components write themselves.
    const QString models = isQucs ? QString() : "*\n" + probes.genModels(format, chars).remove(file) + '\n';
    // Complaints about the trial netlist end here; they would tell a user nothing about the
    // circuit.
    errorreport unheard;
    netListReader reader(models + probes.genNetlist(format, chars), {}, &unheard);
    reader.read(isQucs ? netlistQucs : netlistSpice);
    const netList& list = reader.netlists.front();
    // A model that is known already keeps its statement.
    for (const auto& [name, model] : modelsIn(list.models).asKeyValueRange())
        if (!lines->models.contains(name)) lines->models.insert(name, model);

    std::vector<writtenDevice> found;
    std::vector<bool> isKnown(ports.size());
    for (const netListDevice& device : list.devices) {
        const auto name = mark.match(device.devicename);
        const std::size_t i = name.captured(1).toULongLong();
        // A component may write several elements for one device: the first that is no source
        // counts. Sources are passed over before the number is marked as known, so they don't use
        // it up. Without a match i is 0, hence hasMatch() is asked first.
        if (!name.hasMatch() || isKnown[i] || isSpiceSource(device)) continue;
        isKnown[i] = true;
        if (!isQucs) noteModel(device, probes.devices[i], lines);
        const QString own = netListWord(probes.devices[i].devicename);
        // With # for the mark and M#0# as the written name: "XM#0#" has "X" in front and isn't
        // short; "#0#" has lost its letter, so the rest of the name is looked for, with nothing in
        // front.
        const bool isShort = !device.devicename.contains(own);
        writtenDevice text{probes.devices[i].libcomponent, lines->read(device, isQucs, 1),
                           device.devicename.section(isShort ? own.mid(1) : own, 0, 0), isShort};
        // Without its number, the model of one trial device equals that of another, and
        // hasOwnModel() can find the mark.
        text.line.model.replace(own, nameMark);
        if (text.line.kind.isEmpty()) text.line.kind = transistorKindOf(text.writer->getName());
        takeNodes(&text, device, list, ports[i]);
        if (i < kinds.size()) {
            kinds[i].isWritten = true;
            // For Qucs, the second pass goes over what the first one noted: values of the same
            // name are replaced, others stay.
            kinds[i].values.insert(text.line.values);
            if (!text.hasOwnModel()) kinds[i].model = text.line.model.toLower();
            if (!kinds[i].isDrawn) continue;
            this->models.insert(kinds[i].model);
        }
        addText(text, i >= kinds.size(), &found);
    }
    return found;
}

// Turns the nodes of a line back into pins of the component. Afterwards a transistor has four
// nodes in any case, the last being its bulk or hidden.
void writtenDevices::takeNodes(writtenDevice* text, const netListDevice& device, const netList& list,
                               const QStringList& ports) {
    const int count = isSpiceElement(device) ? spiceNodeCount(device) : device.connectionsCount();
    QString letters;
    for (int i = 0; i < count; i++) {
        const QString node = list.getNodeName(device.connections[i].node);
        const QString pin = node.startsWith(pinMark)  ? ports.value(node.mid(1).toInt())
                            : node.contains(nameMark) ? writtenDevice::hidden  // each device has its own
                                                      : hiddenMark + node;
        // A pin counts at its first place only. A bulk tied to the source, "d g s s", gives d, g,
        // s and hidden. The letters still take the repeated pin.
        text->nodes += text->nodes.contains(pin) ? writtenDevice::hidden : pin;
        letters += pin.left(1).toLower();
    }
    static const QStringList transistors{"M", "Q", "MOSFET", "BJT"}, called{"dgs", "cbe"};
    const bool isCall = text->line.letter == u"X";
    // The X of a call doesn't tell the element, so the first letters of its pins have to: d, g, s
    // or c, b, e in this order.
    text->isTransistor = (count == 3 || count == 4) &&
                         (isCall ? called.contains(letters.left(3)) : transistors.contains(text->line.letter));
    // Also true for three nodes, where value(3) is empty; the hidden one is then added.
    if (const QStringList& pins = shown[text->writer]; text->isTransistor && !pins.contains(text->nodes.value(3))) {
        text->nodes = text->nodes.mid(0, 3) + QStringList(writtenDevice::hidden);
        // Few components have a pin for the bulk, though their cells may have one.
        QStringList others = pins;
        // If the layout has d, g, s and b, but the line says "d g s 0", b is the one left over and
        // becomes the bulk. It is noted as open, since the line doesn't connect it.
        others.removeIf([text](const QString& pin) { return text->nodes.contains(pin); });
        if (pins.size() == 4 && others.size() == 1) {
            text->nodes[3] = others[0];
            openBulks.insert({text->writer, others[0]});
        }
    }
    // Nor does a layout show what a resistor lies in.
    const bool isResistor = isCall && count == 3 && std::ranges::all_of(text->nodes.mid(0, 2), writtenDevice::isPin);
    // Dropping the name leaves showOwnNodes() nothing to show, so the third node doesn't become a
    // pin.
    if (isResistor && !writtenDevice::isPin(text->nodes[2]) && shown[text->writer].size() == 2)
        text->nodes[2] = writtenDevice::hidden;
}

// Where a device has a word for a value, others may have one, too.
static void addValues(const QMap<QString, QString>& more, QMap<QString, QString>* all) {
    // A value that isn't plain replaces the one there, and no plain one replaces it later: after
    // "1u", "{w}" and "2u", "{w}" is left.
    for (const auto& [name, value] : more.asKeyValueRange())
        if (!all->contains(name) || !comparedValue(value).isPlain) all->insert(name, value);
}

// Its values are all that the component may write.
void writtenDevices::addText(const writtenDevice& text, bool isVariant, std::vector<writtenDevice>* all) {
    for (writtenDevice& known : *all) {
        if (known.writer != text.writer || known.nodes.size() != text.nodes.size()) continue;
        // Variants come after the kinds, so one is kept only if its component has no line yet with
        // that number of nodes, whatever the model.
        if (isVariant) return;
        if (known.line.model != text.line.model) continue;
        addValues(text.line.values, &known.line.values);
        return;
    }
    all->push_back(text);
}

// What a text names itself, such as ground, is a pin like others. Without a label, nobody knows which conductor that is
// where the netlist has other devices on it.
void writtenDevices::showOwnNodes(writtenDevice* text, netList* layout, netList* reference) {
    for (QString& pin : text->nodes) {
        QString name = writtenDevice::nodeIn(pin);
        if (name.isEmpty()) continue;
        // Ground takes the name it has in the reference, so that both sides mean one node.
        if (simulatorNames::isGround(name))
            for (const netListNode& node : reference->nodes)
                if (simulatorNames::isGround(node.name)) name = node.name;
        const int wanted = reference->getNode(name);
        const auto isOther = [&](const netListDevice& device) {
            return device.cellname.section(' ', 0, 0) != text->line.letter && device.connected(wanted);
        };
        // The node stays hidden then, under its name, and isSame() in joinAlike() still tells it
        // from others.
        if (layout->getNode(name) < 0 && std::ranges::any_of(reference->devices, isOther)) continue;
        pin = name;
        const int node = layout->addNode(pin);
        if (wanted >= 0)
            for (netList* list : {layout, reference}) list->setNodeGlobal(pin);
        // The test for the pin keeps a device from getting it twice, as the SPICE and the Qucs
        // line may both name it.
        for (netListDevice& device : layout->devices)
            if (device.libcomponent == text->writer && device.getNode(pin) < 0) device.addConnection(pin, node);
    }
}

// Expects the words of named in small letters. Nodes are made visible first, as that changes what
// is compared; then a line takes the component of the first earlier one that is alike.
void writtenDevices::joinAlike(netList* layout, netList* reference, const QSet<QString>& named) {
    // What tells it from others: its model, or else its component. Names that the netlist lacks tell nothing, but for a
    // model of an unknown kind.
    const auto nameOf = [&named](const writtenDevice& text) {
        const bool hasName = !text.line.model.isEmpty() && !text.hasOwnModel();
        const QString name = (hasName ? text.line.model : text.writer->getName()).toLower();
        return named.contains(name) || (hasName && text.line.kind.isEmpty()) ? name : QString();
    };
    // Pins and unnamed hidden nodes all count as equal here, whatever they are called; only nodes
    // that the text names must agree.
    const auto isSame = [](const QString& x, const QString& y) {
        return writtenDevice::nodeIn(x) == writtenDevice::nodeIn(y);
    };
    const auto areAlike = [&](const writtenDevice& a, const writtenDevice& b) {
        return a.line.letter == b.line.letter && a.line.kind == b.line.kind && a.isTransistor == b.isTransistor &&
               std::ranges::equal(a.nodes, b.nodes, isSame) && nameOf(a) == nameOf(b);
    };
    const auto mayTurn = [](const writtenDevice& text) { return !componentPins(*text.writer).ends.isEmpty(); };
    for (std::vector<writtenDevice>* all : {&inSpice, &inQucs})
        for (writtenDevice& text : *all) showOwnNodes(&text, layout, reference);
    std::vector<writtenDevice>& texts = inQucs.empty() ? inSpice : inQucs;
    // Only earlier lines can stand for later ones, so those whose ends may be swapped go first.
    // Devices of a component without such ends are marked as polar when they join one.
    std::stable_partition(texts.begin(), texts.end(), mayTurn);  // all have ends if one has
    for (std::size_t i = 1; i < texts.size(); i++) {
        component* const writer = texts[i].writer;
        const auto first = std::find_if(texts.begin(), texts.begin() + i, [&](const writtenDevice& text) {
            return text.writer != writer && areAlike(text, texts[i]);
        });
        if (first == texts.begin() + i) continue;
        // Copies, since the loops below rename the nodes of these very lines.
        const QStringList before = texts[i].nodes, after = first->nodes;
        component* const other = first->writer;
        const bool isPolar = mayTurn(*first) && !mayTurn(texts[i]);
        // Goes by the place: with a, b before and plus, minus after, b becomes minus. Each name is
        // looked up once in the old list, so a swap of two names works. Where the other line has
        // no pin, the name stays.
        const auto rename = [&](QString* pin) {
            const qsizetype place = before.indexOf(*pin);
            if (place >= 0 && writtenDevice::isPin(after[place])) *pin = after[place];
        };
        const auto mayLack = [this](component* c, const QStringList& own) {
            return own.contains(writtenDevice::hidden) || openBulks.contains({c, own.last()});
        };
        // Both last names are noted, because a pin keeps its old one where the other component's
        // line has none.
        if (mayLack(writer, before) || mayLack(other, after))
            for (const QStringList& own : {before, after}) openBulks.insert({other, own.last()});
        // Both formats change, though only one was compared, or their lines would still point to
        // the component that is given up.
        for (std::vector<writtenDevice>* all : {&inSpice, &inQucs})
            for (writtenDevice& text : *all) {
                if (text.writer != writer) continue;
                text.writer = other;
                for (QString& node : text.nodes) rename(&node);
            }
        for (kind& k : kinds)
            if (k.device.libcomponent == writer) k.device.libcomponent = other;
        for (netList* list : {layout, reference})
            for (netListDevice& device : list->devices) {
                if (device.libcomponent != writer) continue;
                device.libcomponent = other;
                // Once set, this stays, even if the component is joined again with another.
                device.compared.isPolar |= isPolar;
                for (netListDeviceConnection& pin : device.connections) {
                    const QString own = pin.name;
                    rename(&pin.name);
                    // Keeps the former name under the new one, so that the device can still be
                    // described by its own pins.
                    if (pin.name != own) device.compared.pins.insert(pin.name, own);
                }
            }
        addValues(texts[i].line.values, &first->line.values);
    }
}
