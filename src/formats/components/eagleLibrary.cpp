/*
 * Reads components from Eagle libraries, which are XML. eagleNames lists the device sets.
 * eagleComponent goes through the content twice: readDeviceSet first fills the component and
 * returns the symbol names of its gates, then readSymbol draws one symbol of these. Two runs make
 * it unimportant which section comes first in the file. All functions share the position of the
 * reader they are given, so each must leave it where its caller goes on.
 */
#include "components/component.h"
#include "formats/components/componentFormat.h"
#include "geometry/pointSum.h"
#include "netlist/files/netListLines.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QXmlStreamReader>

#include <functional>

namespace {

// Goes down a path of elements. At the end of it, `visit` reads an element to its end.
void descend(QXmlStreamReader& xml, const QStringList& path, const std::function<void()>& visit) {
    // The path must not be empty. A visit that stopped before the end of its element would make
    // this loop go on among the children, one level too deep. In a broken file
    // readNextStartElement returns false, which ends all levels.
    while (xml.readNextStartElement()) {
        if (xml.name() != path.first())
            xml.skipCurrentElement();
        else if (path.size() == 1)
            visit();
        else
            descend(xml, path.mid(1), visit);
    }
}

const QStringList deviceSets{"eagle", "drawing", "library", "devicesets", "deviceset"};
const QStringList symbols{"eagle", "drawing", "library", "symbols", "symbol"};

// A missing attribute gives an empty text, and length makes 0 of it.
QString attribute(const QXmlStreamReader& xml, const char* name) {
    return xml.attributes().value(QLatin1StringView(name)).toString();
}

// Files count in millimetres, symbols in fifths of them.
int length(const QXmlStreamReader& xml, const char* name) { return truncate(attribute(xml, name).toDouble() * 5); }
// x="2" y="-3" gives (10, -15). Other attribute names serve elements with two points.
QPoint point(const QXmlStreamReader& xml, const char* x = "x", const char* y = "y") {
    return {length(xml, x), length(xml, y)};
}

// --- The device set: each package of its devices has a layout of its own. Returns the symbols of its gates.
QStringList readDeviceSet(QXmlStreamReader& xml, const QString& file, component* c) {
    // The reader stands on the start of the device set. The loop takes the tokens one after the
    // other without regard to depth, so the pads of a device are collected in pins until its
    // connects end.
    QStringList gates, pins;
    componentParameter packages;
    packages.type = componentParameter::isList;
    packages.name = QStringLiteral("package");
    c->prefix = attribute(xml, "prefix");
    c->razive = "[package]\n#for parameter\tlayout-file\tcellname\t[portname pinnumber ] (nc for not connected)\n";
    QString package;
    // Reading stops at the end of the device set, or at an error in the file.
    while (!xml.atEnd()) {
        xml.readNext();
        const auto tag = xml.name();
        if (xml.isEndElement() && tag == u"deviceset") break;
        // Only now are all pins of the device known. A device without connects gets no row.
        if (xml.isEndElement() && tag == u"connects")
            c->razive += netListWords::word("package=" + package) + '\t' + netListWords::word(file) + '\t' +
                         netListWords::word(package) + '\t' + pins.join(' ') + '\n';
        if (!xml.isStartElement()) continue;
        if (tag == u"description") {
            c->description = xml.readElementText(QXmlStreamReader::SkipChildElements);
        } else if (tag == u"device") {
            // Otherwise the pins of the device before would be in this row too.
            pins.clear();
            // The assignment runs first: the name is kept for the row written at the end of
            // connects, then added to the list.
            if (const QString name = attribute(xml, "package"); !name.isEmpty()) packages.listValues += package = name;
        } else if (tag == u"gate") {
            gates += attribute(xml, "symbol");
        } else if (tag == u"connect") {  // a pin can have several pads
            // Pin GND with the pads "3 5" gives two pairs, GND 3 and GND 5.
            for (const QString& pad : attribute(xml, "pad").split(' ', Qt::SkipEmptyParts))
                pins << netListWords::word(attribute(xml, "pin")) << pad;
        } else if (tag != u"devices" && tag != u"gates" && tag != u"connects") {
            // The named containers are entered; everything else is passed over whole, so nothing
            // inside it is taken for a gate or a device.
            xml.skipCurrentElement();
        }
    }
    // The first package is the preset one; without packages the value is empty.
    packages.stringValue = packages.listValues.value(0);
    c->parameters = {packages};
    return gates;
}

// Only reads attributes; readSymbol moves the reader on afterwards.
void readPin(const QXmlStreamReader& xml, symbol* s) {
    const QPoint p = point(xml);
    s->addPort(p, attribute(xml, "name"));
    const QString size = attribute(xml, "length"), turn = attribute(xml, "rot");
    if (size.isEmpty()) return;
    const int leg = size == u"short" ? 12 : size == u"long" ? 37 : 25;
    // The leg runs from the port in the direction of the rotation, and to the right for any other
    // text. A short pin at (10, 0) with R180 gets a line to (-2, 0).
    const QPoint end = turn == u"R90"    ? QPoint(0, leg)
                       : turn == u"R180" ? QPoint(-leg, 0)
                       : turn == u"R270" ? QPoint(0, -leg)
                                         : QPoint(leg, 0);
    s->addPolyline({p, sum(p, end)}, setup::wireColor);
}

// Texts that begin with a bracket stand for values of the placed part.
std::shared_ptr<symbol> readSymbol(QXmlStreamReader& xml) {
    const auto s = std::make_shared<symbol>();
    const QColor color = setup::deviceColor;
    while (xml.readNextStartElement()) {
        const QString tag = xml.name().toString();
        if (tag == u"text") {
            // The position must be read before the text, because readElementText leaves the start
            // tag and its attributes behind.
            const QPoint p = point(xml);
            const QString text = xml.readElementText(QXmlStreamReader::SkipChildElements);
            if (!text.startsWith('>')) s->addText(p, color, text);
            continue;
        }
        if (tag == u"polygon") {
            pointArray corners;
            // The corners are child elements. Each is read to its end, as descend requires, and
            // descend itself uses up the polygon.
            descend(xml, {"vertex"}, [&] {
                corners.attachPoint(point(xml));
                xml.skipCurrentElement();
            });
            s->addPolygon(corners, color);
            continue;
        }
        // Read for every other tag; where the attributes are missing the points are (0, 0) and not
        // used.
        const QPoint a = point(xml, "x1", "y1"), b = point(xml, "x2", "y2");
        if (tag == u"pin") readPin(xml, s.get());
        if (tag == u"wire") s->addPolyline({a, b}, color);
        if (tag == u"rectangle") s->addRect(a, b, color);
        if (tag == u"circle") {
            // A circle is given by two opposite corners of its square: centre (10, 10) and radius
            // 5 give (5, 5) and (15, 15).
            const QPoint centre = point(xml), reach(length(xml, "radius"), length(xml, "radius"));
            s->addCircle(difference(centre, reach), sum(centre, reach), color);
        }
        xml.skipCurrentElement();
    }
    return s;
}

}  // namespace

QStringList eagleNames(const QByteArray& content, const QString&) {
    QStringList names;
    QXmlStreamReader xml(content);
    descend(xml, deviceSets, [&] {
        // Device sets without a name are left out, as eagleComponent finds them by name.
        if (const QString name = attribute(xml, "name"); !name.isEmpty()) names += name;
        xml.skipCurrentElement();
    });
    return names;
}

std::unique_ptr<component> eagleComponent(const QByteArray& content, const QString& name, const QString& file) {
    auto c = std::make_unique<component>();
    c->name = name;
    QStringList gates;
    QXmlStreamReader xml(content);
    // When no device set has this name, gates stays empty and the component has a name but no
    // symbol.
    descend(xml, deviceSets, [&] {
        if (attribute(xml, "name") == name)
            gates = readDeviceSet(xml, file, c.get());
        else
            xml.skipCurrentElement();
    });
    // The first reader is at the end of the content, so the second run needs its own.
    QXmlStreamReader drawings(content);
    descend(drawings, symbols, [&] {
        // The first match in the order of the file is drawn, not the first gate. Further symbols
        // are skipped, so a component with several different gates shows one of them.
        if (!c->schematicSymbol && gates.contains(attribute(drawings, "name")))
            c->schematicSymbol = readSymbol(drawings);
        else
            drawings.skipCurrentElement();
    });
    return c;
}
