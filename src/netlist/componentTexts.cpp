#include "netlist/componentTexts.h"

#include "components/component.h"
#include "design/extractedDevices.h"
#include "netlist/calledCircuits.h"
#include "netlist/componentPins.h"
#include "netlist/drawnNames.h"
#include "netlist/includedFiles.h"
#include "netlist/libraryRules.h"
#include "netlist/netListTemplate.h"
#include "netlist/qucsWords.h"
#include "netlist/simulatorNames.h"
#include "netlist/spiceElements.h"
#include "netlist/spiceValue.h"
#include "netlist/spiceWord.h"

#include <QRegularExpression>

#include <algorithm>
#include <map>
#include <optional>
#include <utility>

// Those for one range of sizes have a number: elements name N1 where the models are N1.1 and N1.2.
QHash<QString, QString> modelKindsIn(const QStringList& statements) {
    static const QRegularExpression model(
        "^\\s*\\.model\\s+(\\S+?)(\\.\\d+)?\\s+(\\w+)",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    QHash<QString, QString> kinds;
    for (const QString& statement : statements)
        for (const QRegularExpressionMatch& m : model.globalMatch(statement))
            for (const QString& name : {m.captured(1), m.captured(1) + m.captured(2)})
                kinds.insert(name.toLower(), m.captured(3).toLower());
    return kinds;
}

// Those of other files, of its own and of the netlist itself.
static QStringList statementsFor(const netList& n) {
    return (n.included ? n.included->models : QStringList()) + n.modelsOfFile + n.models;
}

QHash<QString, QString> namedValues(const netList& n) {
    QHash<QString, QString> values;
    for (const QString& statement : statementsFor(n))
        if (statement.startsWith(u".param", Qt::CaseInsensitive))
            for (const componentParameter& p : spiceParameters(statement.simplified().section(u' ', 1)))
                values.insert(p.name.toLower(), p.getValue());
    for (const componentParameter& p : spiceParameters(n.parameters)) values.remove(p.name.toLower());
    return values;
}

namespace {

constexpr QChar nameMark(1), pinMark(2);
const QString groundPin(QChar(3));  // none of the component's: its text has ground there
const QString bulkPin(QChar(4));    // the layout doesn't show it: it may be on any node

// What the layout has of a component.
struct drawnComponent : componentPins {
    explicit drawnComponent(const component& c) : componentPins(c), shown(found), letters(c.spiceLetters()) {}
    QStringList shown;  // all pins that its devices may have there
    QString letters;    // the first one stands before names that begin with none of them
    QString before;     // what stands there in any case
};

// How a component writes a device: "R" before its name, or "R:" for Qucs, the pins in their order, and what stands
// behind them.
struct elementText {
    const netListDevice* device;
    const drawnComponent* kind;
    QString before, values;
    QStringList pins;
    QString modelKind;  // empty without a model
    QString cell;       // that its component has for it; empty when that is made for each device
};

// The rules go by the component and its values.
QString cellOf(const netListDevice& device) {
    netListDevice asked{.cellname = device.libcomponent->getName()};
    for (const componentParameter& p : device.parameters) asked.cellname += ' ' + p.name + '=' + p.getValue();
    const QReadLocker guard(&component::lock);
    libraryRules rules(device.libcomponent->razive);
    const libraryRules::rule* const rule = rules.find(asked);
    return rule ? rule->cell() : QString();
}

// What other formats write: R="10k" Temp="26.85". Empty for any other text.
QHash<QString, QString> assignments(QString text) {
    static const QRegularExpression assignment("(\\w+)=(?:\"([^\"]*)\"|(\\S+))");
    QHash<QString, QString> found;
    for (const QRegularExpressionMatch& m : assignment.globalMatch(text))
        found.insert(m.captured(1).toLower(), m.captured(2) + m.captured(3));
    return text.remove(assignment).trimmed().isEmpty() ? found : QHash<QString, QString>();
}

// With these pins: a file may have nodes for some that the layout never shows.
std::optional<elementText> textOf(const netListDevice& device, const drawnComponent& kind, const QStringList& ports,
                                  const QString& format) {
    // A node that the text names itself. The model stands behind it: "vdd pch W=1u".
    static const QRegularExpression isBulk(R"(^[^\s=]+ [^\s\d+.{'=-][^\s=:]*(?= [^=]|$))");
    netList pins;
    netListDevice probe = device;
    probe.connections.clear();
    for (const QString& port : ports) {
        probe.addConnection(port, probe.connectionsCount());
        pins.addNode(pinMark + QString::number(pins.nodes.size()), int(pins.nodes.size()));
    }
    const netListChars chars = netListChars::usual();
    const bool forQucs = format == u"qucs";
    const QString name = (forQucs ? QString() : kind.letters.left(1)) + nameMark;
    const QString text =
        device.libcomponent->getNetlist(format, chars, device.completeParameters(), name).replace(name, nameMark);
    QStringList words = expandPins(text, chars, probe, pins).simplified().split(' ');
    elementText found{&device, &kind, words.takeFirst(), {}, {}, {}, cellOf(device)};
    if (!found.before.endsWith(nameMark)) return {};
    found.before.chop(1);
    const QString letter = forQucs ? QString() : (found.before + kind.letters).left(1).toUpper();
    const spiceNodes nodes = letter.isEmpty() || letter == u"X" ? spiceNodes{99, 99} : spiceNodesOf(letter[0]);
    for (; !words.isEmpty(); words.removeFirst())
        if (words.first().startsWith(pinMark)) {
            const QString pin = ports[words.first().mid(1).toInt()];
            const bool isShown = !kind.isTransistor || kind.shown.contains(pin);
            found.pins += isShown || (kind.found.isEmpty() && found.pins.size() < 3) ? pin : bulkPin;
        } else if (kind.isTransistor && found.pins.size() < nodes.most &&
                   (simulatorNames::isGround(words.first()) || isBulk.match(words.join(' ')).hasMatch())) {
            found.pins += bulkPin;
        } else if (!kind.isTransistor && found.pins.size() < nodes.least && simulatorNames::isGround(words.first())) {
            found.pins += groundPin;
        } else {
            break;
        }
    found.values = words.join(' ');
    if (forQucs) {
        found.modelKind = assignments(found.values).value("type").toLower();
        return found;
    }
    const QString model =
        device.libcomponent->getModel("spice", chars, device.completeParameters(), name).replace(name, nameMark);
    found.modelKind = modelKindsIn({model}).value(words.value(0).toLower());
    return found;
}

class elementTexts {
 public:
    elementTexts(const netList& layout, const netList& reference, const QHash<QString, QString>& kinds,
                 const QString& format);
    // Gives an element all that the layout knows.
    void name(netListDevice* element, uncompared* rest) const;
    void nameCall(netListDevice* call, const defaultValues& defaults, uncompared* rest) const;
    QString nameOf(const QString& written) const { return devices.of(written); }
    component* usedFor(component* c) const;

 private:
    static QString key(const QString& name, const elementText& text, const QString& values) {
        QString pins;
        for (const QString& pin : text.pins) pins += pin == groundPin ? '0' : '1';
        return (name.left(1) + text.before + '\n' + pins + '\n' + text.modelKind + '\n' + values).toLower();
    }

    void add(const netListDevice& device, const QString& format);
    const component* drawnAs(const netListDevice& call) const;
    bool hasPins(const QStringList& pins, const netListDevice& element) const;
    bool takePins(const QStringList& pins, netListDevice* call) const;
    QString computedValue(const QString& name, const QString& value) const;
    void takeValues(netListDevice* element, const elementText& text, const QString& values, uncompared* rest) const;
    void takeMultiple(netListDevice* device, const drawnComponent& kind, const QString& name, const QString& times,
                      uncompared* rest) const;

    const netList &layout, &reference;
    const bool isOfQucs;
    const QHash<QString, QString>& kinds;  // of the reference's models
    const QHash<QString, QString> names;   // with their values
    double scale = 1;                      // that simulators multiply sizes by: ".option scale=1u"
    drawnNames devices;
    std::map<component*, drawnComponent> drawn;
    QHash<QString, elementText> exact;
    std::vector<elementText> components;  // the first text of each, for each number of pins
};

elementTexts::elementTexts(const netList& layout, const netList& reference, const QHash<QString, QString>& kinds,
                           const QString& format)
    : layout(layout),
      reference(reference),
      isOfQucs(format == u"qucs"),
      kinds(kinds),
      names(namedValues(reference)),
      devices(!reference.included) {
    for (const QString& statement : statementsFor(reference))
        if (statement.startsWith(u".opt", Qt::CaseInsensitive))
            for (const componentParameter& p : spiceParameters(statement.simplified().section(u' ', 1)))
                if (p.name.toLower() == u"scale") scale = numberIn(p.getValue().section(u' ', 0, 0), true).value_or(1);
    for (const netListDevice& device : layout.devices) {
        devices.add(device.devicename);
        if (!device.libcomponent) continue;
        QStringList& shown = drawn.try_emplace(device.libcomponent, *device.libcomponent).first->second.shown;
        for (const netListDeviceConnection& pin : device.connections)
            if (!shown.contains(pin.name)) shown += pin.name;
    }
    QSet<QString> known;
    for (const netListDevice& device : layout.devices) {
        if (!device.libcomponent) continue;
        QString about = QString::number(quintptr(device.libcomponent));
        for (const componentParameter& p : device.allParameters()) about += '\n' + p.name + '=' + p.getValue();
        if (!known.contains(about)) add(device, format);
        known.insert(about);
        const drawnComponent& kind = drawn.at(device.libcomponent);
        for (const QString& word : {spiceWord(device.devicename), spiceOperand(device.devicename)})
            devices.add(device.devicename, kind.before + withLetter(kind.letters, word));
    }
}

void elementTexts::add(const netListDevice& device, const QString& format) {
    drawnComponent& kind = drawn.at(device.libcomponent);
    QStringList ports = kind.shown;
    for (const QString& port : device.libcomponent->getPortnames())
        if (!ports.contains(port)) ports += port;
    QList<QStringList> variants{ports};
    if (ports.size() > kind.shown.size()) variants += kind.shown;  // a component may do without some
    for (const QStringList& pins : std::as_const(variants)) {
        const std::optional<elementText> text = textOf(device, kind, pins, format);
        if (!text) continue;
        if (text->before != u"X") kind.before = text->before;  // calls lose it
        exact.insert(key(text->before + withLetter(kind.letters, device.devicename), *text, text->values), *text);
        const auto isIt = [&](const elementText& known) {
            return known.kind == &kind && known.pins.size() == text->pins.size();
        };
        if (std::ranges::none_of(components, isIt)) components.push_back(*text);
    }
}

// Of open libraries that have a component of one name, the layout uses one.
component* elementTexts::usedFor(component* c) const {
    if (!drawn.contains(c))
        for (const auto& [used, kind] : drawn)
            if (used->getName() == c->getName()) return used;
    return c;
}

// Whether a text has the pins of an element; the reference tells which of its nodes are ground.
bool elementTexts::hasPins(const QStringList& pins, const netListDevice& element) const {
    if (pins.size() != spiceNodeCount(element)) return false;
    for (qsizetype i = 0; i < pins.size(); i++)
        if (pins[i] == groundPin && !simulatorNames::isGround(reference.getNodeName(element.connections.value(i).node)))
            return false;
    return true;
}

// The word behind the nodes of an element; empty where that is a value.
QString modelIn(const QString& written, const QString& values) {
    const QString word = values.section(' ', 0, 0);
    const bool isValue = word.isEmpty() || word[0].isDigit() || QStringView(u"+-.{'").contains(word[0]);
    return isValue || word.contains('=') || QStringView(u"RCL").contains(written[0].toUpper()) ? QString() : word;
}

// A number where the file tells it, in metres for sizes.
QString elementTexts::computedValue(const QString& name, const QString& value) const {
    const std::optional<double> number = isOfQucs ? numberIn(value, false) : computed(value, names);
    const bool isSize = QStringList{"w", "l"}.contains(name, Qt::CaseInsensitive);
    return number ? QString::number(*number * (isSize ? scale : 1), 'g', 15) : value;
}

// "m=2" or "mult=2" stands for two of them, unless the component has an m of its own: a transistor of twice the width.
void elementTexts::takeMultiple(netListDevice* device, const drawnComponent& kind, const QString& name,
                                const QString& times, uncompared* rest) const {
    const std::optional<double> count = computed(times, names);
    if (times.isEmpty() || count == 1) return;
    const auto width = std::ranges::find_if(device->parameters, [](const auto& p) { return p.name.toLower() == u"w"; });
    const bool isWide = kind.isTransistor && width != device->parameters.end();
    if (const auto number = isWide ? numberIn(width->getValue(), true) : std::nullopt; number && count)
        width->setString(QString::number(*number * *count, 'g', 15));
    else
        rest->values.push_back({device->devicename, name + '=' + times});
}

// A value without a name is that of the parameter which the component writes there. Others follow it by their names.
void elementTexts::takeValues(netListDevice* element, const elementText& text, const QString& told,
                              uncompared* rest) const {
    static const QRegularExpression name("(?:^|\\s)\\w+\\s*=");
    const auto named = name.match(told);
    QString first = (named.hasMatch() ? told.left(named.capturedStart()) : told).trimmed();
    if (const QString word = first.section(' ', 0, 0); !isOfQucs && numberIn(word, true)) first = word;  // then a model
    QHash<QString, QString> given = assignments(told);
    if (!isOfQucs)
        for (const componentParameter& p : spiceParameters(told.mid(first.size())))
            given.insert(p.name.toLower(), p.getValue());
    const auto written = numberIn(text.values.section(' ', 0, 0), !isOfQucs);
    const qsizetype before = rest->values.size();
    QList<componentParameter> parameters;  // what the file leaves open is not compared
    for (const componentParameter& p : std::as_const(element->parameters)) {
        const std::optional<double> drawn = numberIn(p.getValue(), false);
        const bool isWritten = element->parameters.size() == 1 || (written && drawn == written);
        QString value = given.take(p.name.toLower());
        if (value.isEmpty() && isWritten) value = first;
        if (value.isEmpty()) continue;
        componentParameter own;
        own.name = p.name;
        own.stringValue = computedValue(p.name, value);
        if (numberIn(own.stringValue, true) || !drawn)
            parameters += own;
        else
            rest->values.push_back({element->devicename, value});
    }
    // A model may make the value of a resistor from its size.
    const bool hasValue = element->cellname.mid(1, 1) == u" " && QStringView(u"RCL").contains(element->cellname[0]);
    if (hasValue && parameters.isEmpty() && !element->parameters.isEmpty() && rest->values.size() == before)
        rest->values.push_back({element->devicename, element->cellname.mid(2)});
    element->parameters = parameters;
    if (isOfQucs) return;
    for (const QString times : {"m", "mult"}) takeMultiple(element, *text.kind, times, given.value(times), rest);
}

// A bulk may go by the name of the source.
void dropHiddenPins(netListDevice* device) {
    QSet<QString> known{groundPin, bulkPin};
    device->connections.removeIf([&](const netListDeviceConnection& pin) {
        const bool isKnown = known.contains(pin.name);
        if (isKnown) device->compared.bulk = pin.node;
        known.insert(pin.name);
        return isKnown;
    });
}

// Whether a component writes calls of a circuit: "X$devicename $node(d) $node(g) $node(s) nch W=$W". A block that has a
// cell of its own is known by that.
bool writesCallOf(const QString& circuit, const elementText& text) {
    const bool isBlock = !text.cell.isEmpty() && !text.kind->isTransistor;
    if (isBlock || text.before.compare(u"X", Qt::CaseInsensitive) != 0) return false;
    const bool hasValues = text.values.contains(u'=');
    const QString names = text.values.section(u'=', 0, 0).section(u' ', 0, hasValues ? -2 : -1);
    return names.section(u' ', -1).compare(circuit, Qt::CaseInsensitive) == 0;
}

void elementTexts::name(netListDevice* element, uncompared* rest) const {
    const QString type = isOfQucs ? element->cellname.section(' ', 0, 0) : element->cellname.left(1);
    const QString written = isOfQucs ? type + ':' + element->devicename : element->devicename;
    const QString values = element->cellname.mid(type.size()).simplified();
    const auto take = [&](const elementText& text) {
        element->libcomponent = text.device->libcomponent;
        element->parameters = text.device->allParameters();
        QStringList pins = text.device->getConnectionNames();
        const auto isDrawn = [&pins](const QString& pin) { return pins.contains(pin); };
        if (pins.size() != text.pins.size() || std::ranges::any_of(text.pins, isDrawn)) {
            element->nameOpenPins(text.pins);
        } else {  // a cell that was linked by hand has other names for them
            pins.sort();
            element->nameOpenPins(pins);
            element->hasGuessedPins = !QStringView(u"RCL").contains(written[0].toUpper());
        }
        dropHiddenPins(element);
        element->compared.cell = text.cell;
    };
    const QString model = isOfQucs ? QString() : modelIn(written, values);
    const QString kind =
        isOfQucs ? assignments(values).value("type").toLower() : kinds.value(values.section(' ', 0, 0).toLower());
    const qsizetype namesake = layout.devices.named(nameOf(element->devicename));
    const elementText* likely = nullptr;
    int fitting = 0, best = 0;
    bool isKnown = false;  // the model of the likely one
    for (const elementText& text : components) {
        const QString& letters = text.kind->letters;
        if (!letters.isEmpty() && !letters.contains(written[0], Qt::CaseInsensitive)) continue;
        if (!written.startsWith(text.before, Qt::CaseInsensitive) || !hasPins(text.pins, *element)) continue;
        if (!kind.isEmpty() && !text.modelKind.isEmpty() && kind != text.modelKind) continue;
        const QString name = written.mid(text.before.size());
        for (const QString& v : {values, QString(values).replace(name, nameMark)})
            if (const auto same = exact.constFind(key(written, text, v)); same != exact.constEnd()) return take(*same);
        // Next to other values, the model tells which component is meant, and else the device of the same name: both
        // sides may have numbered theirs. A model that a component writes for each device has a name of its own.
        const QString own = model.isEmpty() ? QString() : modelIn(written, text.values);
        const bool hasModel =
            !model.isEmpty() && (own.compare(model, Qt::CaseInsensitive) == 0 ||
                                 text.device->libcomponent->getName().compare(model, Qt::CaseInsensitive) == 0);
        const bool isSameKind = !kind.isEmpty() && kind == text.modelKind;
        if (!own.isEmpty() && !own.contains(nameMark) && !hasModel && !isSameKind) continue;
        const bool hasNamesake = namesake >= 0 && layout.devices[namesake].libcomponent == text.device->libcomponent;
        const int rank = 4 * hasModel + 2 * isSameKind + hasNamesake;
        if (fitting++ > 0 && rank <= best) continue;
        likely = &text;
        best = rank;
        isKnown = hasModel || isSameKind;
    }
    if (fitting > 1 && best == 0) likely = nullptr;
    // A transistor that its component calls as a circuit. Both ends come first there.
    const auto isCalled = [&](const elementText& text) {
        return text.kind->isTransistor && text.kind->found.size() > 2 && writesCallOf(model, text);
    };
    const auto called = isKnown || element->cellname[0] != u'M' || isOfQucs
                            ? components.end()
                            : std::ranges::find_if(components, isCalled);
    if (called != components.end()) {
        const QStringList& pins = called->kind->found;
        element->nameOpenPins({pins[0], pins[2], pins[1], bulkPin});
        likely = &*called;
        isKnown = true;
    }
    if (!model.isEmpty() && (likely ? !isKnown : kind.isEmpty() && fitting > 0)) rest->models += model;
    if (!likely) return void(element->compared.cell = model);
    take(*likely);
    const bool namesModel = !model.isEmpty() || (!isOfQucs && !kind.isEmpty());
    takeValues(element, *likely, namesModel ? values.section(' ', 1) : values, rest);
}

// A definition that has the names of the pins may have them in another order than the component. False: there are more
// or fewer of them.
bool elementTexts::takePins(const QStringList& pins, netListDevice* call) const {
    drawnNames own(!reference.included);
    for (const QString& pin : pins) own.add(pin);
    QStringList ports;
    for (qsizetype i = 0; i < call->connections.size(); i++)
        ports += own.of(call->connections[i].name.isEmpty() ? call->ports.value(i) : call->connections[i].name);
    const auto isNamed = [](const QString& pin) { return pin != groundPin && pin != bulkPin; };
    if (std::ranges::any_of(pins, [&](const QString& pin) { return isNamed(pin) && !ports.contains(pin); })) {
        if (!hasPins(pins, *call)) return false;
        ports = pins;
    }
    for (qsizetype i = 0; i < ports.size(); i++)
        call->connections[i].name = pins.contains(ports[i]) ? ports[i] : bulkPin;
    dropHiddenPins(call);
    return true;
}

// What is drawn under the name of a call. Who calls a transistor in another way than its component means one
// with the same pins; the comparison says that it doesn't know the kind.
const component* elementTexts::drawnAs(const netListDevice& call) const {
    const qsizetype place = call.libcomponent ? -1 : layout.devices.named(nameOf(call.devicename));
    if (place < 0 || isCalledAfter(call.devicename, call.cellname)) return nullptr;
    const netListDevice& device = layout.devices[place];
    return device.cellname == circuitName(call) ? nullptr : device.libcomponent;
}

void elementTexts::nameCall(netListDevice* call, const defaultValues& defaults, uncompared* rest) const {
    const QString circuit = circuitName(*call);
    const component* drawn = nullptr;
    const auto isMeant = [&](const elementText& text) {
        if (drawn) return drawn == text.device->libcomponent;
        const bool isOther = call->libcomponent && call->libcomponent != text.device->libcomponent;
        return !isOther && writesCallOf(circuit, text);
    };
    auto found = std::ranges::find_if(components, isMeant);
    if (found == components.end() && (drawn = drawnAs(*call))) found = std::ranges::find_if(components, isMeant);
    if (found == components.end()) return;
    if (!drawn) call->libcomponent = found->device->libcomponent;
    call->compared.byValues = found->kind->isTransistor;
    const QList<componentParameter> own = std::exchange(call->parameters, found->device->allParameters());
    const auto isTold = [&own](const QString& name) {
        return std::ranges::any_of(own,
                                   [&name](const auto& p) { return p.name.compare(name, Qt::CaseInsensitive) == 0; });
    };
    QString told;
    for (const componentParameter& p : own) told += ' ' + p.name + '=' + p.getValue();
    if (!std::ranges::all_of(call->parameters, isTold, &componentParameter::name)) {
        const QHash<QString, QString> defined = defaults(*call);
        for (const auto& [name, value] : defined.asKeyValueRange())
            if (!isTold(name)) told += ' ' + name + '=' + value;
    }
    takeValues(call, *found, told, rest);
    for (const elementText& text : components)  // one for each number of pins
        if (isMeant(text) && takePins(text.pins, call)) return;
}

}  // namespace

void uncompared::add(const uncompared& other, const QString& block) {
    const QString place = block.isEmpty() ? QString() : block + '/';
    for (const auto& [device, value] : other.values) values.append({place + device, value});
    for (const QString& device : other.guessed) guessed += place + device;
    for (const auto list : {&uncompared::models, &uncompared::parts, &uncompared::files, &uncompared::sizes}) {
        this->*list += other.*list;
        (this->*list).removeDuplicates();
    }
}

static void takeName(netListDevices* devices, qsizetype place, const QString& name) {
    const netListDevice& device = (*devices)[place];
    const bool isOther = isSpiceElement(device) && name.left(1).toUpper() != device.devicename[0].toUpper();
    if (!isOther && name != device.devicename) devices->rename(place, name);  // else its letter is all that is known
}

uncompared nameDevices(netList* reference, const netList& layout, QHash<QString, QString> kinds,
                       const defaultValues& defaults) {
    uncompared rest;
    for (const QStringList& own : {reference->modelsOfFile, reference->models})  // they count before others
        if (!own.isEmpty()) kinds.insert(modelKindsIn(own));
    for (const QString format : {"qucs", "spice"}) {
        if (format == u"qucs" && !reference->isQucs) continue;
        const elementTexts texts(layout, *reference, kinds, format);
        for (qsizetype i = 0; i < reference->devices.size(); i++) {
            netListDevice& device = reference->devices[i];
            if (device.libcomponent && reference->origin == netList::loaded)
                device.libcomponent = texts.usedFor(device.libcomponent);
            if (format == u"spice") {
                if (isSpiceElement(device))
                    texts.name(&device, &rest);
                else if (device.isOrdered)
                    texts.nameCall(&device, defaults, &rest);
                takeName(&reference->devices, i, texts.nameOf(device.devicename));
            } else if (const QString kept = keptElement(device); !kept.isEmpty()) {
                device.cellname = kept;  // for the next format
            } else if (device.isOrdered && device.getConnectionNames().join(QString()).isEmpty()) {
                texts.name(&device, &rest);
            }
        }
    }
    rest.models.removeDuplicates();
    return rest;
}
