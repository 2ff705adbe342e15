#include "netlist/spiceElements.h"

#include "components/component.h"
#include "netlist/netList.h"
#include "netlist/netListTemplate.h"
#include "netlist/simulatorNames.h"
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

bool isSpiceElement(const netListDevice& device) {
    const QString &name = device.devicename, &kind = device.cellname;
    return name.size() > 0 && kind.size() > 1 && kind[1] == u' ' && name[0].toUpper() == kind[0] &&
           std::all_of(device.connections.begin(), device.connections.end(),
                       [](const auto& p) { return p.name.isEmpty(); });
}

namespace {

constexpr QChar nameMark(1), pinMark(2);

// The kinds of models by their names, both in small letters: "nmos" for ".model N1 NMOS(VTO=0.7)".
QHash<QString, QString> modelKinds(const QStringList& statements) {
    static const QRegularExpression model(
        "^\\s*\\.model\\s+(\\S+)\\s+(\\w+)",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    QHash<QString, QString> kinds;
    for (const QString& statement : statements)
        for (const QRegularExpressionMatch& m : model.globalMatch(statement))
            kinds.insert(m.captured(1).toLower(), m.captured(2).toLower());
    return kinds;
}

// How a component writes a device: "R" before its name, the pins in their order, and what stands behind them. The
// letters are those of its component, of which the first one stands before names that begin with none.
struct elementText {
    const netListDevice* device;
    QString letters, before, values;
    QStringList pins;
    QString modelKind;  // empty without a model
};

// A pin that is open in the layout has a node in a file, unless the component may do without it.
std::optional<elementText> textOf(const netListDevice& device, bool withOpenPins) {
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
    const QString letters = device.libcomponent->spiceLetters(), name = letters.left(1) + nameMark;
    const QString text =
        device.libcomponent->getNetlist("spice", chars, device.completeParameters(), name).replace(name, nameMark);
    QStringList words = expandPins(text, chars, probe, pins).simplified().split(' ');
    elementText found{&device, letters, words.takeFirst(), {}, {}, {}};
    if (!found.before.endsWith(nameMark)) return {};
    found.before.chop(1);
    while (!words.isEmpty() && words.first().startsWith(pinMark))
        found.pins += probe.connections[words.takeFirst().mid(1).toInt()].name;
    found.values = words.join(' ');
    const QString model =
        device.libcomponent->getModel("spice", chars, device.completeParameters(), name).replace(name, nameMark);
    found.modelKind = modelKinds({model}).value(words.value(0).toLower());
    return found;
}

// What other formats write: R="10k" Temp="26.85". Empty for any other text.
QHash<QString, QString> assignments(QString text) {
    static const QRegularExpression assignment("(\\w+)=(?:\"([^\"]*)\"|(\\S+))");
    QHash<QString, QString> found;
    for (const QRegularExpressionMatch& m : assignment.globalMatch(text))
        found.insert(m.captured(1).toLower(), m.captured(2) + m.captured(3));
    return text.remove(assignment).trimmed().isEmpty() ? found : QHash<QString, QString>();
}

class elementTexts {
 public:
    elementTexts(const netList& layout, const QStringList& models);
    bool isEmpty() const { return components.empty(); }
    void name(netListDevice* element) const;  // and give it all that the layout knows
    QString nameIn(const elementText& text, const QString& written) const;

 private:
    static QString key(const QString& name, const QString& before, qsizetype pins, const QString& values) {
        return (name.left(1) + before + '\n' + QString::number(pins) + '\n' + values).toLower();
    }

    const netList& layout;
    const QHash<QString, QString> kinds;  // of the reference's models
    QHash<QString, elementText> exact;
    std::vector<elementText> components;  // the first text of each, for each number of pins
};

elementTexts::elementTexts(const netList& layout, const QStringList& models)
    : layout(layout), kinds(modelKinds(models)) {
    QSet<QString> known;
    QSet<std::pair<component*, qsizetype>> seen;
    for (const netListDevice& device : layout.devices) {
        if (!device.libcomponent) continue;
        QString about = QString::number(quintptr(device.libcomponent)) + device.getConnectionNames().join('\n');
        for (const componentParameter& p : device.allParameters()) about += '\n' + p.name + '=' + p.getValue();
        if (known.contains(about)) continue;
        known.insert(about);
        for (const bool withOpenPins : {false, true}) {
            const std::optional<elementText> text = textOf(device, withOpenPins);
            if (!text) continue;
            exact.insert(key(text->before + withLetter(text->letters, device.devicename), text->before,
                             text->pins.size(), text->values),
                         *text);
            const std::pair form(device.libcomponent, text->pins.size());
            if (seen.contains(form)) continue;
            seen.insert(form);
            components.push_back(*text);
        }
    }
}

// Without the letter when the layout has no device with it.
QString elementTexts::nameIn(const elementText& text, const QString& written) const {
    const QString name = written.mid(text.before.size()), other = name.mid(text.letters.left(1).size());
    const bool isOther = layout.devices.named(other) >= 0 || simulatorNames::isUnnamed(other);
    return isOther && layout.devices.named(name) < 0 ? other : name;
}

void elementTexts::name(netListDevice* element) const {
    const QString written = element->devicename, values = element->cellname.mid(1).simplified();
    const int pins = spiceNodeCount(*element);
    const auto take = [&](const elementText& text) {
        element->devicename = nameIn(text, written);
        element->libcomponent = text.device->libcomponent;
        element->parameters = text.device->allParameters();
        element->nameOpenPins(text.pins);
    };
    const QString model = values.section(' ', 0, 0), kind = kinds.value(model.toLower());
    const elementText* likely = nullptr;
    for (const elementText& text : components) {
        if (text.pins.size() != pins || !written.startsWith(text.before, Qt::CaseInsensitive)) continue;
        const QString name = written.mid(text.before.size());
        for (const QString& v : {values, QString(values).replace(name, nameMark)})
            if (const auto same = exact.constFind(key(written, text.before, pins, v)); same != exact.constEnd())
                return take(*same);
        // Next to other values, the model or the device of the same name tells which component is meant.
        if (!kind.isEmpty() && !text.modelKind.isEmpty() && kind != text.modelKind) continue;
        const qsizetype namesake = layout.devices.named(nameIn(text, written));
        const bool hasNamesake = namesake >= 0 && layout.devices[namesake].libcomponent == text.device->libcomponent;
        if (hasNamesake || (!likely && !kind.isEmpty() && kind == text.modelKind)) likely = &text;
    }
    if (!likely) return;
    take(*likely);
    const bool hasModel = !likely->modelKind.isEmpty() && !model.contains('=');
    const QString told = hasModel ? values.section(' ', 1) : values;
    const QHash<QString, QString> given = assignments(told);
    QList<componentParameter> parameters;  // what the file leaves open is not compared
    for (const componentParameter& p : std::as_const(element->parameters)) {
        componentParameter own;
        own.name = p.name;
        own.stringValue = given.isEmpty() ? told : given.value(p.name.toLower());
        if (!own.stringValue.isEmpty()) parameters += own;
    }
    element->parameters = parameters;
}

}  // namespace

void nameSpiceElements(netList* reference, const netList& layout, const QStringList& models) {
    const elementTexts texts(layout, models);
    if (texts.isEmpty()) return;
    for (qsizetype i = 0; i < reference->devices.size(); i++) {
        netListDevice element = reference->devices[i];
        if (!isSpiceElement(element)) continue;
        texts.name(&element);
        reference->devices.rename(i, element.devicename);
        reference->devices[i] = std::move(element);
    }
}
