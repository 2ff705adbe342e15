#include "netlist/spiceElements.h"

#include "components/component.h"
#include "design/extractedDevices.h"
#include "netlist/includedFiles.h"
#include "netlist/libraryRules.h"
#include "netlist/netList.h"
#include "netlist/netListTemplate.h"
#include "netlist/qucsWords.h"
#include "netlist/simulatorNames.h"
#include "netlist/spiceValue.h"
#include "netlist/spiceWord.h"

#include <QRegularExpression>

#include <algorithm>
#include <optional>
#include <string_view>

spiceNodes spiceNodesOf(QChar letter) {
    static constexpr struct {
        std::u16string_view letters;
        spiceNodes nodes;
    } kinds[] = {{u"BCDFHILRVW", {2, 2}}, {u"JUZ", {3, 3}}, {u"OST", {4, 4}},
                 {u"MQ", {3, 4}},         {u"EG", {2, 4}},  {u"A", {1, 8}}};
    for (const auto& kind : kinds)
        if (kind.letters.find(letter.unicode()) != kind.letters.npos) return kind.nodes;
    return {};
}

int spiceNodeCount(const netListDevice& element) {
    int count = element.connectionsCount();
    while (count > 0 && element.connections[count - 1].node < 0) count--;
    return element.isOrdered ? count : std::max(count, spiceNodesOf(element.cellname[0]).least);
}

QStringList spiceDeclarations(const QStringList& models) {
    static const QRegularExpression declaration("^\\.(model|param|func|global|opt|temp|inc|lib)",
                                                QRegularExpression::CaseInsensitiveOption);
    return models.filter(declaration);
}

static bool hasOpenNames(const netListDevice& device) {
    return std::all_of(device.connections.begin(), device.connections.end(),
                       [](const auto& p) { return p.name.isEmpty(); });
}

bool isSpiceElement(const netListDevice& device) {
    const QString &name = device.devicename, &kind = device.cellname;
    return name.size() > 0 && kind.size() > 1 && kind[1] == u' ' && name[0].toUpper() == kind[0] &&
           hasOpenNames(device);
}

bool isSpiceSource(const netListDevice& device) {
    return isSpiceElement(device) && QStringView(u"VIEG").contains(device.cellname[0]);
}

namespace {

constexpr QChar nameMark(1), pinMark(2);
const QString groundPin(QChar(3));  // none of the component's: its text has ground there

// The kinds of models by their names, both in small letters: "nmos" for ".model N1 NMOS(VTO=0.7)". Those for one range
// of sizes have a number: elements name N1 where the models are N1.1 and N1.2.
QHash<QString, QString> modelKinds(const QStringList& statements) {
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

// How a component writes a device: "R" before its name, or "R:" for Qucs, the pins in their order, and what stands
// behind them. The letters are those of its component, of which the first one stands before names that begin with none.
struct elementText {
    const netListDevice* device;
    QString letters, before, values;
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

// A pin that is open in the layout has a node in a file, unless the component may do without it.
std::optional<elementText> textOf(const netListDevice& device, bool withOpenPins, const QString& format) {
    netList pins;
    netListDevice probe = device;
    if (withOpenPins)
        for (const QString& port : device.libcomponent->getPortnames())
            if (!device.getConnectionNames().contains(port)) probe.connections.append({port, -1});
    for (int i = 0; i < probe.connectionsCount(); i++) {
        probe.connections[i].node = i;
        pins.addNode(pinMark + QString::number(i), i);
    }
    const netListChars chars = netListChars::usual();
    const bool forQucs = format == u"qucs";
    const QString letters = forQucs ? QString() : device.libcomponent->spiceLetters();
    const QString name = letters.left(1) + nameMark;
    const QString text =
        device.libcomponent->getNetlist(format, chars, device.completeParameters(), name).replace(name, nameMark);
    QStringList words = expandPins(text, chars, probe, pins).simplified().split(' ');
    elementText found{&device, letters, words.takeFirst(), {}, {}, {}, cellOf(device)};
    if (!found.before.endsWith(nameMark)) return {};
    found.before.chop(1);
    const QString letter = (found.before + letters).left(1);
    const bool isCounted = !forQucs && !letter.isEmpty() && letter[0].toUpper() != u'X';
    const int least = isCounted ? spiceNodesOf(letter[0].toUpper()).least : INT_MAX;
    for (; !words.isEmpty(); words.removeFirst())
        if (words.first().startsWith(pinMark))
            found.pins += probe.connections[words.first().mid(1).toInt()].name;
        else if (simulatorNames::isGround(words.first()) && found.pins.size() < least)
            found.pins += groundPin;
        else
            break;
    found.values = words.join(' ');
    if (forQucs) {
        found.modelKind = assignments(found.values).value("type").toLower();
        return found;
    }
    const QString model =
        device.libcomponent->getModel("spice", chars, device.completeParameters(), name).replace(name, nameMark);
    found.modelKind = modelKinds({model}).value(words.value(0).toLower());
    return found;
}

// Each call of a definition may have its own values for what the definition declares.
QHash<QString, QString> valuesOfNames(const netList& reference) {
    QHash<QString, QString> values;
    for (const QString& statement : reference.modelsOfFile + reference.models)
        if (statement.startsWith(u".param", Qt::CaseInsensitive))
            for (const componentParameter& p : spiceParameters(statement.simplified().mid(7)))
                values.insert(p.name.toLower(), p.getValue());
    for (const componentParameter& p : spiceParameters(reference.parameters)) values.remove(p.name.toLower());
    return values;
}

// Simulators multiply the sizes of elements by it, so that a process can count in micrometres: ".option scale=1u".
double scaleOfSizes(const netList& reference) {
    double scale = 1;
    const QStringList ofOthers = reference.included ? reference.included->models : QStringList();
    for (const QString& statement : ofOthers + reference.modelsOfFile + reference.models)
        if (statement.startsWith(u".opt", Qt::CaseInsensitive))
            for (const componentParameter& p : spiceParameters(statement))
                if (p.name.toLower() == u"scale") scale = numberIn(p.getValue().section(u' ', 0, 0), true).value_or(1);
    return scale;
}

class elementTexts {
 public:
    elementTexts(const netList& layout, const netList& reference, const QStringList& models, const QString& format);
    bool isEmpty() const { return components.empty(); }
    // Gives an element all that the layout knows.
    void name(netListDevice* element, uncompared* rest) const;
    void nameCall(netListDevice* call) const;
    const component* drawnAs(const netListDevice& call) const;
    QString nameIn(const elementText& text, const QString& written) const;

 private:
    static QString key(const QString& name, const elementText& text, const QString& values) {
        QString pins;
        for (const QString& pin : text.pins) pins += pin == groundPin ? '0' : '1';
        return (name.left(1) + text.before + '\n' + pins + '\n' + text.modelKind + '\n' + values).toLower();
    }

    double scaleOf(const QString& parameter) const {
        return QStringList{"w", "l"}.contains(parameter, Qt::CaseInsensitive) ? scale : 1;
    }
    void takeValues(netListDevice* element, const elementText& text, const QString& values, uncompared* rest) const;

    const netList &layout, &reference;
    const bool isOfQucs;
    const QHash<QString, QString> kinds;  // of the reference's models
    const QHash<QString, QString> names;  // with their values: its ".param" statements
    const double scale;
    QHash<QString, elementText> exact;
    std::vector<elementText> components;  // the first text of each, for each number of pins
};

elementTexts::elementTexts(const netList& layout, const netList& reference, const QStringList& models,
                           const QString& format)
    : layout(layout),
      reference(reference),
      isOfQucs(format == u"qucs"),
      kinds(modelKinds(models)),
      names(valuesOfNames(reference)),
      scale(scaleOfSizes(reference)) {
    QSet<QString> known;
    QSet<std::pair<component*, qsizetype>> seen;
    for (const netListDevice& device : layout.devices) {
        if (!device.libcomponent) continue;
        QString about = QString::number(quintptr(device.libcomponent)) + device.getConnectionNames().join('\n');
        for (const componentParameter& p : device.allParameters()) about += '\n' + p.name + '=' + p.getValue();
        if (known.contains(about)) continue;
        known.insert(about);
        for (const bool withOpenPins : {false, true}) {
            const std::optional<elementText> text = textOf(device, withOpenPins, format);
            if (!text) continue;
            exact.insert(key(text->before + withLetter(text->letters, device.devicename), *text, text->values), *text);
            const std::pair form(device.libcomponent, text->pins.size());
            if (seen.contains(form)) continue;
            seen.insert(form);
            components.push_back(*text);
        }
    }
}

// Without the letter when the layout has no device with it. One that was linked by hand has the name of the file.
QString elementTexts::nameIn(const elementText& text, const QString& written) const {
    const QString name = written.mid(text.before.size()), other = name.mid(text.letters.left(1).size());
    if (layout.devices.named(name) < 0 && layout.devices.named(written) >= 0) return written;
    const bool isOther = layout.devices.named(other) >= 0 || simulatorNames::isUnnamed(other);
    return isOther && layout.devices.named(name) < 0 ? other : name;
}

// Whether a text has the pins of an element; the reference tells which of its nodes are ground.
bool hasPins(const QStringList& pins, const netListDevice& element, const netList& reference) {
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
        componentParameter own;
        own.name = p.name;
        own.stringValue = given.value(p.name.toLower());
        const bool isWritten = element->parameters.size() == 1 || (written && drawn == written);
        if (own.stringValue.isEmpty() && isWritten) own.stringValue = first;
        if (own.stringValue.isEmpty()) continue;
        const std::optional<double> number =
            isOfQucs ? numberIn(own.stringValue, false) : computed(own.stringValue, names);
        if (number) own.stringValue = QString::number(*number * scaleOf(own.name), 'g', 15);
        if (number || !drawn)
            parameters += own;
        else
            rest->values.push_back({element->devicename, own.stringValue});
    }
    const QString times = isOfQucs ? QString() : given.value("m");  // so many devices in one
    const bool isKnown =
        std::ranges::any_of(element->parameters, [](const auto& p) { return p.name.toLower() == u"m"; });
    if (!times.isEmpty() && !isKnown && computed(times, names) != 1)
        rest->values.push_back({element->devicename, "m=" + times});
    // A model may make the value of a resistor from its size.
    const bool hasValue = !isOfQucs && QStringView(u"RCL").contains(element->cellname[0]);
    if (hasValue && parameters.isEmpty() && !element->parameters.isEmpty() && rest->values.size() == before)
        rest->values.push_back({element->devicename, element->cellname.mid(2)});
    element->parameters = parameters;
}

void elementTexts::name(netListDevice* element, uncompared* rest) const {
    const QString type = isOfQucs ? element->cellname.section(' ', 0, 0) : element->cellname.left(1);
    const QString written = isOfQucs ? type + ':' + element->devicename : element->devicename;
    const QString values = element->cellname.mid(type.size()).simplified();
    const auto take = [&](const elementText& text) {
        element->devicename = nameIn(text, written);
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
        element->connections.removeIf([](const auto& pin) { return pin.name == groundPin; });
        element->libraryCell = text.cell;
    };
    const QString model = isOfQucs ? QString() : modelIn(written, values);
    const QString kind =
        isOfQucs ? assignments(values).value("type").toLower() : kinds.value(values.section(' ', 0, 0).toLower());
    const elementText *likely = nullptr, *last = nullptr;
    int fitting = 0;
    bool isKnown = false;  // the model of the likely one
    for (const elementText& text : components) {
        if (!text.letters.isEmpty() && !text.letters.contains(written[0], Qt::CaseInsensitive)) continue;
        if (!written.startsWith(text.before, Qt::CaseInsensitive) || !hasPins(text.pins, *element, reference)) continue;
        if (!kind.isEmpty() && !text.modelKind.isEmpty() && kind != text.modelKind) continue;
        const QString name = written.mid(text.before.size());
        for (const QString& v : {values, QString(values).replace(name, nameMark)})
            if (const auto same = exact.constFind(key(written, text, v)); same != exact.constEnd()) return take(*same);
        // Next to other values, the model or the device of the same name tells which component is meant. A model that
        // a component writes for each device has a name of its own.
        const QString own = model.isEmpty() ? QString() : modelIn(written, text.values);
        const bool hasModel = !own.isEmpty() && own.compare(model, Qt::CaseInsensitive) == 0;
        const bool isSameKind = !kind.isEmpty() && kind == text.modelKind;
        if (!own.isEmpty() && !own.contains(nameMark) && !hasModel && !isSameKind) continue;
        fitting++;
        last = &text;
        const qsizetype namesake = layout.devices.named(nameIn(text, written));
        const bool hasNamesake = namesake >= 0 && layout.devices[namesake].libcomponent == text.device->libcomponent;
        if (!hasNamesake && (likely || !(hasModel || isSameKind))) continue;
        likely = &text;
        isKnown = hasModel || isSameKind;
    }
    if (!likely && fitting == 1) likely = last;
    if (!model.isEmpty() && (likely ? !isKnown : kind.isEmpty() && fitting > 0)) rest->models += model;
    if (!likely) return void(element->libraryCell = model);
    take(*likely);
    const bool namesModel = !model.isEmpty() || (!isOfQucs && !kind.isEmpty());
    takeValues(element, *likely, namesModel ? values.section(' ', 1) : values, rest);
}

// Whether a component writes calls of a circuit: "X$devicename $node(d) $node(g) $node(s) nch W=$W". One that has a
// cell of its own is known by that.
bool writesCallOf(const QString& circuit, const elementText& text) {
    if (!text.cell.isEmpty() || text.before.compare(u"X", Qt::CaseInsensitive) != 0) return false;
    const bool hasValues = text.values.contains(u'=');
    const QString names = text.values.section(u'=', 0, 0).section(u' ', 0, hasValues ? -2 : -1);
    return names.section(u' ', -1).compare(circuit, Qt::CaseInsensitive) == 0;
}

// A definition that has the names of the pins may have them in another order than the component. False: there are more
// or fewer of them.
bool takePins(const QStringList& pins, const netList& reference, netListDevice* call) {
    QStringList ports;
    for (qsizetype i = 0; i < call->connections.size(); i++)
        ports += call->connections[i].name.isEmpty() ? call->ports.value(i) : call->connections[i].name;
    const auto isKnown = [&ports](const QString& pin) { return pin == groundPin || ports.contains(pin); };
    if (!std::ranges::all_of(pins, isKnown)) {
        if (!hasPins(pins, *call, reference)) return false;
        ports = pins;
    }
    for (qsizetype i = 0; i < ports.size(); i++) call->connections[i].name = ports[i];
    call->connections.removeIf([&](const auto& pin) { return pin.name == groundPin || !pins.contains(pin.name); });
    return true;
}

// What is drawn under the name of a call. Who calls a transistor in another way than its component means one
// with the same pins; the comparison says that it doesn't know the kind.
const component* elementTexts::drawnAs(const netListDevice& call) const {
    const qsizetype place = call.libcomponent ? -1 : layout.devices.named(call.devicename);
    if (place < 0 || isCalledAfter(call.devicename, call.cellname)) return nullptr;
    const netListDevice& device = layout.devices[place];
    return device.cellname == call.netlistName().section(u' ', 0, 0) ? nullptr : device.libcomponent;
}

void elementTexts::nameCall(netListDevice* call) const {
    const QString circuit = call->netlistName().section(u' ', 0, 0);  // without its values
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
    for (componentParameter& p : call->parameters) {
        for (const componentParameter& own : std::as_const(found->device->parameters))
            if (own.name.compare(p.name, Qt::CaseInsensitive) == 0) p.name = own.name;
        if (const auto number = computed(p.getValue(), names))
            p.setString(QString::number(*number * scaleOf(p.name), 'g', 15));
    }
    for (const elementText& text : components)  // one for each number of pins
        if (isMeant(text) && takePins(text.pins, reference, call)) return;
}

}  // namespace

void uncompared::add(const uncompared& other, const QString& block) {
    const QString place = block.isEmpty() ? QString() : block + '/';
    for (const auto& [device, value] : other.values) values.append({place + device, value});
    for (const QString& device : other.guessed) guessed += place + device;
    for (const auto list : {&uncompared::models, &uncompared::parts, &uncompared::files}) {
        this->*list += other.*list;
        (this->*list).removeDuplicates();
    }
}

uncompared nameElements(netList* reference, const netList& layout, const QStringList& models) {
    uncompared rest;
    for (const QString format : {"qucs", "spice"}) {
        if (format == u"qucs" && !reference->isQucs) continue;
        const elementTexts texts(layout, *reference, models, format);
        for (qsizetype i = 0; i < reference->devices.size(); i++) {
            netListDevice element = reference->devices[i];
            if (const QString kept = keptElement(element); format == u"qucs" && !kept.isEmpty()) {
                reference->devices[i].cellname = kept;  // for the next format
                continue;
            }
            if (format == u"spice" && element.isOrdered && !texts.isEmpty() && !isSpiceElement(element))
                texts.nameCall(&reference->devices[i]);
            if (format == u"qucs" ? !element.isOrdered || !hasOpenNames(element) : !isSpiceElement(element)) continue;
            texts.name(&element, &rest);
            reference->devices.rename(i, element.devicename);
            reference->devices[i] = std::move(element);
        }
    }
    rest.models.removeDuplicates();
    return rest;
}
