/*
 * Makes a component from an LTspice symbol file. ltspiceComponent gives the lines to a
 * symbolReader in two runs, attributes first, then pins and drawing; finish comes last, when all
 * values and the order of the pins are known, and writes parameters, model file and netlist.
 * Between the lines the reader remembers the current pin, so the attributes of a pin must follow
 * it directly.
 */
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
    // Reader and component share the symbol, so whatever is drawn later is in the component at
    // once. The component must outlive the reader, which keeps a reference to it.
    symbolReader(component* c) : c(*c), picture(std::make_shared<symbol>()) {
        c->schematicSymbol = picture;
        c->label = "$devicename\n$value\n";
    }
    void read(const QString& line);
    void finish();

 private:
    void attribute(const QString& name, QString value);
    void pinAttribute(const QString& name, const QString& value);
    void draw(const QString& tag);
    // Missing fields count as 0. "PIN 16 32 NONE 8" gives (16, -32) for field 1.
    QPoint point(int field) const { return {fields.value(field).toInt(), -fields.value(field + 1).toInt()}; }

    component& c;
    std::shared_ptr<symbol> picture;
    QStringList fields;
    QStringList order;  // of the pins in a netlist; empty for a place without one
    QHash<QString, QString> values;
    QHash<QString, int> pinNames;  // to the last number behind them
    sElement* pin = nullptr;
    QString pinName;
};

void symbolReader::attribute(const QString& name, QString value) {
    // Two quotes stand for an empty value.
    if (value == u"\"\"") value.clear();
    if (name == u"Description") c.description = value;
    // One capital letter is kept: "qn" becomes "Q".
    if (name == u"Prefix") c.prefix = value.left(1).toUpper();
    // Keys are in lower case, so finish finds them however the file writes them.
    values[name.toLower()] = value;
}

// Works on the pin of the last PIN line.
void symbolReader::pinAttribute(const QString& name, const QString& value) {
    if (name == u"PinName") {
        const QString bus = busMembers(value);
        pinName = bus.isEmpty() ? value : bus;
        // A symbol without a prefix stands for a schematic, where pins of one name are one net.
        while (bus.isEmpty() && !c.prefix.isEmpty() && pinNames.contains(pinName))
            pinName = value + '_' + QString::number(++pinNames[value]);
        // For a symbol with a prefix, three pins named A become A, A_2 and A_3. The loop goes on
        // while the new name is taken as well.
        pinNames[pinName] = 1;
        if (!bus.isEmpty() && !(pin && pin->isBusport())) {
            sElement* const single = pin;
            // The bus port takes the place of the single one. It is added first, because its
            // position comes from the old port, and pin already points to it when the old one is
            // deleted.
            pin = picture->addBusPort(single ? single->getPoint() : QPoint(), bus);
            if (single) picture->deleteElement(single);
        }
        if (pin) pin->addParameter({}, pinName);
    }
    if (name == u"SpiceOrder") {
        const int place = value.toInt();
        // Text that is no number gives 0 and is refused too. The upper limit keeps a wrong number
        // from resizing the list without bound.
        if (place < 1 || place > mostPins) return;
        // Places that are skipped stay null, and finish connects them to node 0.
        if (order.size() < place) order.resize(place);
        // The name is taken as it is now, so PinName has to come before SpiceOrder.
        order[place - 1] = pinName;
    }
}

void symbolReader::draw(const QString& tag) {
    const QColor color = setup::wireColor;
    // Field 1 is not a coordinate: "LINE Normal 0 0 16 16" gives (0, 0) and (16, -16).
    const QPoint a = point(2), b = point(4);
    if (tag == u"LINE") picture->addPolyline({a, b}, color);
    if (tag == u"CIRCLE") picture->addCircle(a, b, color);
    // The last coordinate is field 9, hence at least ten fields. The centre of the arc is the
    // middle of its bounding box.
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
    // From here on fields 1 and 2 exist.
    if (fields.size() < 3) return;
    if (tag == u"SYMATTR") attribute(fields[1], line.section(' ', 2));
    if (tag == u"PIN") {
        // The port starts without a name, and "unnamed" serves until a PINATTR line gives one.
        pin = picture->addPort(point(1), {});
        pinAttribute("PinName", "unnamed");
    }
    if (tag == u"PINATTR") pinAttribute(fields[1], fields[2]);
    if (tag == u"WINDOW" && fields.size() > 3 && fields[1].toInt() == 0) c.labelOffsets[0] = point(2);
    if (tag == u"TEXT" && fields.size() > 5) picture->addText(point(1), setup::wireColor, line.section(' ', 5));
    // Six fields are what two points need; draw ignores tags it does not know.
    if (fields.size() > 5) draw(tag);
}

// The element, its nodes, and behind them all values that schematics may give to it. A symbol without a prefix stands
// for another schematic.
void symbolReader::finish() {
    QStringList names{"spicemodel", "value", "value2", "spiceline", "spiceline2"};
    QString parameters;
    for (const QString& name : std::as_const(names))
        parameters += "<string " + name + ' ' + sElement::putString(values[name]) + ">\n";
    c.readParameter(parameters, true);

    // Must be decided before the next line fills the prefix, since the netlist below still depends
    // on it.
    const bool isSheet = c.prefix.isEmpty() && !order.isEmpty();
    if (isSheet) c.prefix = "sub";
    QString file = values["modelfile"];
    if (c.prefix == u"X" && file.isEmpty() && !values["spicemodel"].isEmpty() && !values["value2"].isEmpty()) {
        file = values["spicemodel"];  // has many circuits: the second value tells which one
        // Takes spicemodel and value out of the netlist line, so value2 comes right after the
        // nodes, where the name of the circuit belongs.
        names.remove(0, 2);
    }
    if (!file.isEmpty()) c.models["spice"] = ".include \"" + file + "\"\n";
    // Without ordered pins there is no netlist, but parameters and model file are already set.
    if (order.isEmpty()) return;

    // Pins D, G, S become the nodes D, G, S, S.
    if (c.prefix == u"M" && order.size() == 3) order += order.last();  // the bulk is at the source
    QString text = isSheet || c.prefix == u"X" ? "X$devicename" : "$spicename(" + c.prefix + ')';
    // With places 1 and 3 only, the second node is 0.
    for (const QString& name : std::as_const(order)) text += name.isNull() ? QString(" 0") : " $node(" + name + ')';
    if (isSheet) text += ' ' + c.name;
    // A sheet already has its own name as circuit, so a plain value is left out there; values with
    // "=" are parameters and stay. Empty ones stay too, because a schematic may fill them.
    for (const QString& name : std::as_const(names))
        if (!isSheet || values[name].isEmpty() || values[name].contains('=')) text += " $" + name;
    c.netlists["spice"] = text;
}

}  // namespace

static QString decoded(const QByteArray& content) { return netListReader::decode(content, u'V'); }

// Such a file holds one component, named after the file. Content without SymbolType is not taken
// for a symbol.
QStringList ltspiceNames(const QByteArray& content, const QString& file) {
    return decoded(content).contains("SymbolType") ? QStringList(QFileInfo(file).completeBaseName()) : QStringList();
}

std::unique_ptr<component> ltspiceComponent(const QByteArray& content, const QString& name, const QString&) {
    auto c = std::make_unique<component>();
    c->name = name;
    const QString text = decoded(content);
    symbolReader reader(c.get());
    for (const bool isAttribute : {true, false})  // what pins are called depends on the prefix
        for (netListLines lines(text); !lines.atEnd();)
            if (const QString line = lines.next(); line.startsWith(u"SYMATTR") == isAttribute) reader.read(line);
    reader.finish();
    return c;
}
