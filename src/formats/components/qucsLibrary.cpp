/*
 * Builds a component from one entry of a Qucs library. qucsComponent() cuts the description, the
 * model and the symbol out of the entry's text. A model made of records goes to readDevice(),
 * which writes the netlist texts and borrows a picture; other model text is kept as it is. A
 * symbol in the library then replaces the borrowed picture, and its pins give the nodes of the
 * "Sub" line for an entry in which no device was found.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/libraryFile.h"
#include "formats/components/componentFormat.h"
#include "formats/components/qucsDevices.h"
#include "formats/schematic/qucs.h"
#include "formats/schematic/qucsRecords.h"
#include "geometry/pointSum.h"
#include "netlist/files/netListReader.h"
#include "schematic/sElement.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <algorithm>

namespace {

// A count of 2 gives " $node(port1) $node(port2)". The blank in front lets the text follow a name
// directly; 0 gives an empty text.
QString nodesUpTo(int count) {
    QString text;
    for (int i = 1; i <= count; i++) text += " $node(port" + QString::number(i) + ')';
    return text;
}

// What is drawn in the colour of the canvas would not be seen.
QColor readColor(const QString& text) {
    const QColor color = sElement::getColor(text);
    return color == setup::backgroundColor ? setup::wireColor : color;
}

// Returns the highest number of a pin.
int readSymbol(QStringView text, symbol* picture) {
    int pins = 0;
    eachRecord(text, [&](recordFields fields) {
        const QString tag = fields.next();
        // The declarators are evaluated from left to right, so x is read before y. As two
        // arguments of one call their order would be open.
        const int x = fields.number(), y = fields.number();
        const QPoint a(x, y);
        if (tag == u".PortSym") {
            // The limit also bounds the node list, which gets one node for each number up to the
            // highest: ports 1 and 4 make four nodes.
            const int number = std::clamp(fields.number(), 0, 10000);
            pins = std::max(pins, number);
            picture->addPort(a, "port" + QString::number(number));
        }
        if (tag == u"Text") {
            fields.next();
            const QColor color = readColor(fields.next());
            fields.next();
            picture->addText(a, color, fields.next().replace("\\n", " "));
        }
        if (tag != u"Line" && tag != u"Ellipse" && tag != u"Rectangle") return;
        const int w = fields.number(), h = fields.number();
        // The second point is stored relative to the first: (10, 20) with 30 and 5 ends at (40,
        // 25).
        const QPoint b = sum(a, {w, h});
        const QColor color = readColor(fields.next());
        if (tag == u"Line") picture->addPolyline({a, b}, color);
        if (tag == u"Ellipse") picture->addCircle(a, b, color);
        if (tag == u"Rectangle") picture->addRect(a, b, color);
    });
    return pins;
}

// A device of the program with values of its own. The library "qucs" may have a picture of it. Returns the kind.
QString readDevice(recordFields fields, component* c) {
    const QString type = fields.next(), kind = qucs::getSymbol(type, fields.rest().toString());
    const qucsDevice device = qucsDeviceOf(kind);
    for (int i = 0; i < 8; i++) fields.next();  // where it stood
    QList<std::pair<QString, QString>> values;
    QString pairs;
    // Values belong to names by position alone, and each is followed by a field that is skipped.
    // So an empty value must still use up both fields before it is left out, or the later values
    // would get wrong names.
    for (const QString& property : device.properties) {
        if (fields.atEnd()) break;
        const QString value = fields.next();
        fields.next();
        if (value.isEmpty()) continue;
        values.append({property, value});
        pairs += ' ' + property + "=\"" + value + '"';
    }
    const QString nodes = nodesUpTo(device.pins);
    c->netlists["qucs"] = type + ":$devicename" + nodes + pairs;
    // Needs c->name, which the caller has to set first.
    const spiceTexts texts = spiceDevice(kind, nodes.split(' ', Qt::SkipEmptyParts), values, "$devicename", c->name);
    if (!texts.netlist.isEmpty()) {
        c->prefix = spicePrefix(kind);
        c->netlists["spice"] = texts.netlist;
        c->models["spice"] = texts.model;
    }
    // The offsets fit this picture; qucsComponent() clears them when the library draws its own.
    if (const component* const shown = components::findComponent(kind, "qucs")) {
        c->schematicSymbol = shown->getSymbol();
        QReadLocker guard(&component::lock);
        c->labelOffsets = shown->labelOffsets;
    }
    return kind;
}

}  // namespace

QStringList qucsNames(const QByteArray& content, const QString&) { return libraryFile(content).names(); }

std::unique_ptr<component> qucsComponent(const QByteArray& content, const QString& name, const QString&) {
    // The default symbol is looked up in the whole library, not in the entry. Both texts must
    // outlive the views cut from them below.
    const QString body = libraryFile(content).body(name), all = netListReader::decode(content);
    auto c = std::make_unique<component>();
    c->name = name;
    c->prefix = QStringLiteral("U");
    c->label = "$devicename\n" + name;
    c->description = section(body, u"<Description", u"</Description>").trimmed().toString();

    const QStringView model = section(body, u"<Model", u"</Model>").trimmed();
    QString kind;
    // Once a record has given a kind, the later ones are passed over.
    if (model.startsWith(u'<'))
        eachRecord(model, [&](recordFields fields) { kind = kind.isEmpty() ? readDevice(fields, c.get()) : kind; });
    else if (!model.isEmpty())
        c->models["qucs"] = model.toString();

    QStringView drawing = section(body, u"<Symbol", u"</Symbol>").trimmed();
    if (drawing.isEmpty()) drawing = section(all, u"<DefaultSymbol", u"</DefaultSymbol>").trimmed();
    int pins = 0;
    if (!drawing.isEmpty()) {
        const auto picture = std::make_shared<symbol>();
        pins = readSymbol(drawing, picture.get());
        c->schematicSymbol = picture;
        c->labelOffsets.clear();
    }
    // Comes after the symbol, since pins is still 0 before it.
    if (kind.isEmpty()) c->netlists["qucs"] = "Sub:$devicename" + nodesUpTo(pins) + " Type=\"" + name + '"';
    return c;
}
