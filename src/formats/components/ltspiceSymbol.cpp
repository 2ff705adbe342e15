#include "components/component.h"
#include "formats/components/componentFormat.h"
#include "formats/schematic/busName.h"
#include "geometry/pointSum.h"
#include "netlist/files/netListLines.h"
#include "netlist/files/netListReader.h"
#include "schematic/sElement.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QFileInfo>

namespace {

// No element has more pins than that.
constexpr int mostPins = 10000;

// A file of drawing records and attributes, a line each. Its y axis points down.
class symbolReader {
 public:
    symbolReader(component* c) : c(*c), picture(std::make_shared<symbol>()) {
        c->schematicSymbol = picture;
        c->label = "$devicename\n";
    }
    void read(const QString& line);
    void finish();

 private:
    void attribute(const QString& name, const QStringList& values);
    void parameter(const QString& text, const QString& unnamed = {});
    void pinAttribute(const QString& name, const QString& value);
    void draw(const QString& tag);
    QPoint point(int field) const { return {fields.value(field).toInt(), -fields.value(field + 1).toInt()}; }

    component& c;
    std::shared_ptr<symbol> picture;
    QStringList fields;
    QStringList order;   // of the pins in a netlist; empty for a place without one
    QStringList models;  // words behind the nodes, which are files as well
    QString parameters;  // definitions
    QStringList known;   // their names
    sElement* pin = nullptr;
    QString pinName;
};

void symbolReader::parameter(const QString& text, const QString& unnamed) {
    const qsizetype sign = text.indexOf('=');
    const QString name = sign > 0 ? text.left(sign) : unnamed;
    if (known.contains(name)) return;
    known += name;
    parameters += "<string " + name + ' ' + sElement::putString(sign > 0 ? text.mid(sign + 1) : text) + ">\n";
    c.label += (sign > 0 ? name + "=$" : QString("$")) + name + '\n';
}

void symbolReader::attribute(const QString& name, const QStringList& values) {
    // Schematics give their values to these names.
    if (const QString own = name.toLower(); own.startsWith(u"value")) parameter(values.first(), own);
    if (name == u"Description") c.description = values.join(' ');
    if (name == u"Prefix") c.prefix = values.first();
    if (name != u"SpiceModel") return;
    for (const QString& word : values)
        if (word.indexOf('=') > 0)
            parameter(word);
        else
            models += word;
}

void symbolReader::pinAttribute(const QString& name, const QString& value) {
    if (name == u"PinName") {
        const QString bus = busMembers(value);
        pinName = bus.isEmpty() ? value : bus;
        if (!bus.isEmpty() && !(pin && pin->isBusport())) {
            sElement* const single = pin;
            pin = picture->addBusPort(single ? single->getPoint() : QPoint(), bus);
            if (single) picture->deleteElement(single);
        }
        if (pin) pin->addParameter({}, pinName);
    }
    if (name == u"SpiceOrder") {
        const int place = value.toInt();
        if (place < 1 || place > mostPins) return;
        if (order.size() < place) order.resize(place);
        order[place - 1] = pinName;
    }
}

void symbolReader::draw(const QString& tag) {
    const QColor color = setup::wireColor;
    const QPoint a = point(2), b = point(4);
    if (tag == u"LINE") picture->addPolyline({a, b}, color);
    if (tag == u"CIRCLE") picture->addCircle(a, b, color);
    if (tag == u"ARC" && fields.size() > 9) picture->addArc({middle(a, b), point(6), point(8)}, color);
    if (tag == u"RECTANGLE") {
        picture->addRect(a, b, color);
        picture->addPolygon({a, {a.x(), b.y()}, b, {b.x(), a.y()}, a}, QColor(60, 60, 43));
    }
}

void symbolReader::read(const QString& text) {
    const QString line = text.simplified();
    fields = line.split(' ');
    const QString tag = fields.first();
    if (fields.size() < 3) return;
    if (tag == u"SYMATTR") attribute(fields[1], fields.mid(2));
    if (tag == u"PIN") pin = picture->addPort(point(1), "unnamed");
    if (tag == u"PINATTR") pinAttribute(fields[1], fields[2]);
    if (tag == u"WINDOW" && fields.size() > 3 && fields[1].toInt() == 0) c.labelOffsets[0] = point(2);
    if (tag == u"TEXT" && fields.size() > 5) picture->addText(point(1), setup::wireColor, line.section(' ', 5));
    if (fields.size() > 5) draw(tag);
}

// The element, its nodes, and its value or model.
void symbolReader::finish() {
    if (!order.isEmpty()) {
        QString text = c.prefix == u"X" ? "X$devicename" : "$devicename";
        for (const QString& name : std::as_const(order)) text += name.isNull() ? QString(" 0") : " $node(" + name + ')';
        // A library has many subcircuits: a value tells which one.
        QString model = models.join(' ');
        if (model.endsWith(u".sub")) model.chop(4);
        if (model.endsWith(u".lib")) model = known.contains("value2") ? "$value2" : "$value";
        c.netlists["spice"] = text + ' ' + (model.isEmpty() ? QString("$value\n") : model);
    }
    for (const QString& file : std::as_const(models)) c.models["spice"] += ".include \"" + file + "\"\n";
    c.readParameter(parameters, true);
}

}  // namespace

static QString decoded(const QByteArray& content) { return netListReader::decode(content, u'V'); }

QStringList ltspiceNames(const QByteArray& content, const QString& file) {
    return decoded(content).contains("SymbolType") ? QStringList(QFileInfo(file).baseName()) : QStringList();
}

std::unique_ptr<component> ltspiceComponent(const QByteArray& content, const QString& name, const QString&) {
    auto c = std::make_unique<component>();
    c->name = name;
    const QString text = decoded(content);
    symbolReader reader(c.get());
    for (netListLines lines(text); !lines.atEnd();) reader.read(lines.next());
    reader.finish();
    return c;
}
