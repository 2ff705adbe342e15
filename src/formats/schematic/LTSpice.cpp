#include "formats/schematic/LTSpice.h"

#include "components/component.h"
#include "components/components.h"
#include "fileio/loadFile.h"
#include "fileio/textValues.h"
#include "formats/schematic/busName.h"
#include "formats/schematic/targetSheet.h"
#include "geometry/pointSum.h"
#include "netlist/files/spiceValue.h"
#include "schematic/bus.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"
#include "schematic/wireLabel.h"
#include "setup/setup.h"

#include <QHash>
#include <QRegularExpression>
#include <QStringDecoder>

#include <algorithm>
#include <vector>

namespace {

// Reads a file line by line into a sheet. The y axis of the file points down.
class reader {
 public:
    reader(const schematicDesign& design, sheet* target) : design(design), target(target) {}

    void read(const QString& line);
    void findBuses();

 private:
    using command = void (reader::*)();
    struct keyword {
        const char* name;
        int fields;  // at least, with the keyword
        command read;
    };
    static const keyword keywords[];

    QPoint point(int field) const { return {fields.value(field).toInt(), -fields.value(field + 1).toInt()}; }
    QString rest(int field) const { return text.section(u' ', field); }  // from a field to the end

    void wire();
    void busTap();
    void symbol();
    void attribute();
    void window() {}  // where texts stand
    void comment();
    void line();
    void rectangle();
    void circle();
    void arc();
    void flag();
    void pin();

    bool knows(const QString& name) const;  // the component of the device
    void setValue(const QString& name, const QString& value);
    void setAssignments(const QString& attribute, const QString& list);

    const schematicDesign& design;
    sheet* const target;
    QString text;
    QStringList fields;
    componentPlacement* device = nullptr;  // the one that attributes belong to
    sElement* label = nullptr;             // the last name of a net, which a pin may turn into a port
    QSet<QPoint> busPoints, tapEnds;
};

const reader::keyword reader::keywords[] = {
    {"WIRE", 5, &reader::wire},         {"BUSTAP", 5, &reader::busTap}, {"SYMBOL", 5, &reader::symbol},
    {"SYMATTR", 3, &reader::attribute}, {"WINDOW", 1, &reader::window}, {"TEXT", 6, &reader::comment},
    {"text", 6, &reader::comment},      {"LINE", 6, &reader::line},     {"RECTANGLE", 6, &reader::rectangle},
    {"CIRCLE", 6, &reader::circle},     {"ARC", 10, &reader::arc},      {"FLAG", 4, &reader::flag},
    {"IOPIN", 4, &reader::pin},
};

void reader::read(const QString& raw) {
    text = raw.simplified();
    for (const keyword& k : keywords) {
        if (!text.startsWith(QLatin1StringView(k.name))) continue;
        fields = text.split(u' ');
        if (fields.size() >= k.fields) (this->*k.read)();
        return;
    }
}

void reader::wire() { target->addWire({point(1), point(3)}); }

void reader::busTap() {
    wire();
    busPoints += point(1);
    tapEnds += point(3);
}

// --- Devices ---

// "Opamps\\AD822" is in a library of its own.
void reader::symbol() {
    QString name = fields[1], library = QStringLiteral("LTspice");
    qsizetype separator = name.indexOf("\\\\");
    if (separator < 0) separator = name.indexOf(u'\\');
    if (separator > 0) {
        library = name.left(separator);
        name = name.mid(separator + 1).remove(u'\\');
    }
    const QString small = name.toLower(), own = components::internalLibrary;
    const auto isKnown = [&](const QString& n, const QString& l) {
        if (l == own) return design.findBlock(n) != nullptr;
        const component* const c = components::findComponent(n, l);
        return c && c->getLibrary() != own;
    };
    for (const auto& [n, l] :
         {std::pair(name, library), {small, library}, {name, own}, {small, own}, {name, QString()}, {small, QString()}})
        if (isKnown(n, l)) {
            name = n;
            library = l;
            break;
        }
    strans turn;
    turn.rotate(fields[4].mid(1).toDouble());
    if (fields[4].startsWith(u'M')) {
        turn.toggleMirror_x();
        turn.rotate(180);
    }
    sElement* placed = target->addPlacement(name, library, point(2), turn);
    device = placed->isDevice() ? static_cast<componentPlacement*>(placed) : nullptr;
}

bool reader::knows(const QString& name) const {
    const QReadLocker guard(&component::lock);
    return std::ranges::any_of(device->comp->parameters, [&](const componentParameter& p) {
        return p.name.compare(name, Qt::CaseInsensitive) == 0;
    });
}

void reader::setValue(const QString& name, const QString& value) {
    device->addParameter(device->spelledParameter(name), value);
}

// In "NMOS l=1u w=10u m=4", the transistor has an l and a w. What its component doesn't know is a value of this device
// alone: its netlist text has it where the attribute stands, "NMOS m=$m".
void reader::setAssignments(const QString& attribute, const QString& list) {
    // Of some devices, other simulators refuse what is a part beside them here, and remarks for who buys them.
    static constexpr struct {
        const char *prefix, *parts, *remarks;
    } refused[] = {{"R", "", "tol pwr"},
                   {"C", "Rser Lser Rpar Cpar RLshunt", "V Irms mfg pn type"},
                   {"L", "Rser Rpar Cpar", "Ipk mfg pn"}};
    const auto isIn = [](const char* names, const QString& name) {
        return QString(names).split(u' ').contains(name, Qt::CaseInsensitive);
    };
    const QList<componentParameter> values = spiceParameters(list);
    if (values.isEmpty()) return setValue(attribute, list);
    const bool isKnown = device->isMissing() || knows(attribute), isLast = attribute == u"SpiceLine";
    const QString prefix = device->prefix();
    QString text = list.section(u'=', 0, 0).trimmed().chopped(values.first().name.size()).trimmed(), remarks;
    for (const componentParameter& p : values) {
        if (isKnown && p.name.compare(attribute, Qt::CaseInsensitive) == 0) {  // the value "value={V(a)}" of a source
            text += ' ' + p.name + '=' + p.getValue();
            continue;
        }
        QString* place = isKnown && !knows(p.name) ? &text : nullptr;
        for (const auto& kind : refused)
            if (place && prefix == QLatin1StringView(kind.prefix)) {
                if (isIn(kind.parts, p.name)) place = nullptr;
                if (isIn(kind.remarks, p.name)) place = isLast ? &remarks : nullptr;  // behind a ";"
            }
        if (place) *place += ' ' + p.name + "=$" + p.name;
        setValue(p.name, p.getValue());
    }
    if (!remarks.isEmpty()) text += " ;" + remarks;
    if (isKnown || !text.isEmpty()) setValue(attribute, text.trimmed());
}

void reader::attribute() {
    if (!device) return;
    const QString name = fields[1];
    QString value = rest(2);
    const bool isForNetlist = name.left(5).toLower() == u"value" || name == u"SpiceLine";
    // Other simulators have no word for a current source that only takes power.
    static const QRegularExpression load(R"((?:^| )load(?= |$))", QRegularExpression::CaseInsensitiveOption);
    if (isForNetlist && device->prefix() == u"I" && value.contains(load)) {
        setValue("load", "yes");
        value.remove(load);
    }
    if (name == u"InstName") {
        device->devicename = value;
    } else if (isForNetlist && value.indexOf(u'=') > 0) {
        setAssignments(name, value);
    } else {
        setValue(name, value);
        if (name == u"Prefix" && value.startsWith(u'X')) device->setParameter("bulk", {});  // of a transistor
    }
}

// --- Texts and shapes ---

// A text for the netlist begins with "!".
void reader::comment() {
    const QString content = rest(5);
    if (content.startsWith(u'!')) {
        sElement* directive =
            target->addPlacement(QStringLiteral("netlisttext"), QStringLiteral("LTspice"), point(1), {});
        directive->addParameter("value", content.mid(1).replace("\\n", "\n"));
        directive->addParameter("devicename", "N-");
        return;
    }
    QPoint p = point(1);
    for (const QString& row : content.mid(content.startsWith(u';')).split("\\n")) {
        target->addText(p, setup::wireColor, row);
        p.ry() -= 15;
    }
}

void reader::line() { target->addPolyline({point(2), point(4)}, setup::wireColor); }
void reader::rectangle() { target->addRect(point(2), point(4), setup::wireColor); }
void reader::circle() { target->addCircle(point(2), point(4), setup::wireColor); }
void reader::arc() { target->addArc({middle(point(2), point(4)), point(6), point(8)}, setup::wireColor); }

// --- Names of nets ---

void reader::flag() {
    const QString& name = fields[3];
    if (name == u"0" || name == u"GND") {
        target->addGround(point(1));
    } else if (fields.size() == 4) {
        const QString members = busMembers(name);
        if (members.isEmpty()) {
            label = target->addWireLabel(point(1));
            label->addParameter({}, name);
        } else {
            label = target->addText(point(1), setup::busColor, members);
        }
    }
}

// A pin at the last name takes it over.
void reader::pin() {
    const QPoint p = point(1);
    if (!label || label->getPoint() != p) {
        target->addPort(p, fields[3]);
        return;
    }
    const QString name = label->getParameter({});
    if (label->isText()) {
        target->addBusPort(p, name);
        busPoints += p;
    } else {
        target->addPort(p, name);
    }
    target->deleteElement(std::exchange(label, nullptr));
}

// Wires that touch a bus at an end are buses too, up to the wires that leave it.
void reader::findBuses() {
    if (busPoints.isEmpty()) return;
    QMultiHash<QPoint, sElementList*> ends;
    for (sElementList* node = target->firstElement; node; node = node->nextElement) {
        if (!node->thisElement || !node->thisElement->isWire()) continue;
        const pointArray wire = node->thisElement->getPoints();
        if (tapEnds.contains(wire.value(1))) continue;
        for (QPoint p : wire) ends.insert(p, node);
    }
    std::vector<QPoint> waiting(busPoints.begin(), busPoints.end());
    while (!waiting.empty()) {
        const QPoint p = waiting.back();
        waiting.pop_back();
        for (sElementList* node : ends.values(p)) {
            if (!node->thisElement->isWire()) continue;
            const pointArray wire = node->thisElement->getPoints();
            delete std::exchange(node->thisElement, new bus(wire));
            waiting.insert(waiting.end(), wire.begin(), wire.end());
        }
        ends.remove(p);
    }
}

QString decoded(const QByteArray& bytes) {
    if (const auto marked = QStringConverter::encodingForData(bytes, u'V')) return QStringDecoder(*marked)(bytes);
    QStringDecoder baltic("ISO-8859-13");
    return baltic.isValid() ? QString(baltic(bytes)) : QString::fromLatin1(bytes);
}

}  // namespace

fileResult LTSpice::open(schematicDesign* design, const QString& fileName) {
    return loadFile(tr("Open of LT-Spice-File"), fileName, [&](errorreport*) {
        const QString text = decoded(contentOf(fileName, tr("Can not open File.")));
        reader content(*design, sheetForFile(design, fileName));
        for (const QString& line : text.split(u'\n')) content.read(line);
        content.findBuses();
        design->bindBlocks();
    });
}
