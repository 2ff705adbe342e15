#include "formats/schematic/LTSpice.h"

#include "components/component.h"
#include "components/components.h"
#include "fileio/loadFile.h"
#include "fileio/textValues.h"
#include "formats/components/componentFormat.h"
#include "formats/schematic/busName.h"
#include "formats/schematic/targetSheet.h"
#include "geometry/pointSum.h"
#include "netlist/files/netListReader.h"
#include "netlist/files/spiceValue.h"
#include "schematic/bus.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "schematic/wireLabel.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QDir>
#include <QFile>
#include <QHash>
#include <QRegularExpression>

#include <algorithm>
#include <deque>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

namespace {

// Below all that is drawn, at its left.
QPoint freePlace(const sheet& s) {
    if (!s.firstElement) return {};
    QPoint corner, opposite;
    s.infoMinMax(&corner, &opposite);
    return sum(corner, {0, -32});
}

// A text for the netlist.
void addDirective(sheet* target, QPoint p, const QString& text) {
    sElement* const directive = target->addPlacement(QStringLiteral("netlisttext"), QStringLiteral("LTspice"), p, {});
    directive->addParameter("value", text);
    directive->addParameter("devicename", "N-");
}

// The sheets that a file places: those that lie beside it, with their symbols. Each becomes a block.
class sheetsBeside {
 public:
    sheetsBeside(schematicDesign* design, const QString& fileName)
        : design(*design), folder(QFileInfo(fileName).path()) {
        for (const QString& file : folder.entryList(QDir::Files | QDir::Readable)) files[file.toLower()] = file;
    }

    struct block {
        component* symbol = nullptr;  // null for a device that has no sheet there
        sheet* target = nullptr;
        QString text;                    // that is to be read into it
        QHash<QString, QString> values;  // "K=5Meg" by attribute, unless a device has others there
        QStringList names;               // of all values that devices give to the sheet
    };
    block& blockBeside(const QString& name);
    block* blockOf(const componentPlacement* device);
    static void pass(const QString& values, block* b, componentPlacement* device);
    static void replace(const QString& attribute, const QString& values, block* b, componentPlacement* device);
    void finish();

    std::deque<block> found;

 private:
    block read(const QString& name) const;
    void keepMeanings();

    schematicDesign& design;
    const QDir folder;
    QHash<QString, QString> files;  // by their names in small letters: symbols name them in any
    QHash<QString, block*> known;
};

sheetsBeside::block& sheetsBeside::blockBeside(const QString& name) {
    block*& place = known[name.toLower()];
    if (!place) place = &found.emplace_back(read(name.toLower()));
    return *place;
}

sheetsBeside::block* sheetsBeside::blockOf(const componentPlacement* device) {
    const auto b = std::ranges::find(found, device->comp, &block::symbol);
    return b == found.end() || !b->symbol ? nullptr : &*b;
}

sheetsBeside::block sheetsBeside::read(const QString& name) const {
    const QString symbolFile = files.value(name + ".asy"), sheetFile = files.value(name + ".asc");
    if (symbolFile.isEmpty() || sheetFile.isEmpty()) return {};
    const auto contentBeside = [this](const QString& name) {
        QFile file(folder.filePath(name));
        return openToRead(file) ? file.readAll() : QByteArray();
    };
    const std::unique_ptr<component> drawn = ltspiceComponent(contentBeside(symbolFile), name, {});
    if (drawn->prefix != u"sub") return {};
    block b;
    b.text = netListReader::decode(contentBeside(sheetFile), u'V');
    for (const componentParameter& p : std::as_const(drawn->parameters)) b.values[p.name] = p.getValue();
    b.target = design.addSheet()->thisSheet.get();
    b.target->sheetName = freeSheetname(&design, QFileInfo(sheetFile).completeBaseName());
    b.target->useAsComponent();
    b.symbol = b.target->subComponent;
    const QWriteLocker change(&component::lock);
    b.symbol->schematicSymbol = drawn->schematicSymbol;
    b.symbol->labelOffsets = drawn->labelOffsets;
    b.symbol->label = "$devicename\n";
    return b;
}

void sheetsBeside::pass(const QString& values, block* b, componentPlacement* device) {
    for (const componentParameter& p : spiceParameters(values)) {
        device->addParameter(device->spelledParameter(p.name), p.getValue());
        if (!b->names.contains(p.name, Qt::CaseInsensitive)) b->names += p.name;
    }
}

// The symbol's own values of an attribute count only where a device has none.
void sheetsBeside::replace(const QString& attribute, const QString& values, block* b, componentPlacement* device) {
    for (const componentParameter& usual : spiceParameters(b->values.value(attribute.toLower())))
        device->parameters.removeIf([&](const componentParameter& p) { return p.name == usual.name; });
    pass(values, b, device);
}

// Calls f with each line of statements such as ".param K=1k L=2", which it may change, and with each value there.
void forValues(sheet* target, const std::function<void(QString*, const componentParameter&)>& f) {
    for (sElement* e : target->elements()) {
        if (!e->isDevice()) continue;
        QStringList lines = e->getParameter("value").split(u'\n');
        bool isParam = false;
        for (QString& line : lines) {
            isParam = line.startsWith(u".param", Qt::CaseInsensitive) || (isParam && line.startsWith(u'+'));
            for (const componentParameter& p : isParam ? spiceParameters(line) : QList<componentParameter>())
                f(&line, p);
        }
        static_cast<componentPlacement*>(e)->setParameter("value", lines.join(u'\n'));
    }
}

// Puts "K=$K" in place of "K=1k". Gives the value that was there.
QString replaceValue(sheet* target, const QString& name) {
    QString before;
    forValues(target, [&](QString* line, const componentParameter& p) {
        if (p.name.compare(name, Qt::CaseInsensitive) != 0) return;
        before = p.getValue();
        const QString assignment =
            QRegularExpression::escape(p.name) + "\\s*=\\s*" + QRegularExpression::escape(before);
        line->replace(QRegularExpression("(?<!\\S)" + assignment), name + "=$" + name);
    });
    return before;
}

// In small letters.
QSet<QString> namesIn(const QString& formula) {
    static const QRegularExpression word(R"((?<![\w.])[a-z_]\w*)");
    const QString text = formula.toLower();
    QSet<QString> names;
    for (const QRegularExpressionMatch& m : word.globalMatch(text)) names += m.captured();
    return names;
}

// In "wn={2*wn} wp={4*wn}", each wn is the one outside, but the netlist has both values inside. So the second one gets
// a name outside.
void sheetsBeside::keepMeanings() {
    QHash<const block*, QSet<QString>> inside;
    for (const block& b : found) {
        if (!b.names.isEmpty())
            forValues(b.target, [&](QString*, const componentParameter& p) { inside[&b] += p.name.toLower(); });
        for (const QString& name : b.names) inside[&b] += name.toLower();
    }
    int count = 0;
    for (const sheetList* node = design.firstSheet; node; node = node->nextSheet) {
        QString outside;
        for (sElement* e : node->thisSheet->elements()) {
            auto* const device = e->isDevice() ? static_cast<componentPlacement*>(e) : nullptr;
            const block* const b = device ? blockOf(device) : nullptr;
            if (!b) continue;
            for (componentParameter& p : device->parameters) {
                if (!(namesIn(p.getValue()) - QSet{p.name.toLower()}).intersects(inside[b])) continue;
                const QString name = p.name + "_outside" + QString::number(++count);
                outside += ' ' + name + '=' + p.getValue();
                p.setString('{' + name + '}');
            }
        }
        sheet* const s = node->thisSheet.get();
        if (!outside.isEmpty()) addDirective(s, freePlace(*s), ".param" + outside);
    }
}

// Where the sheet has no value of its own, the one outside counts. There may be none of those that nobody asks for.
void sheetsBeside::finish() {
    keepMeanings();
    QSet<QString> used;
    design.forDevices([&used](const componentPlacement& device) {
        for (const componentParameter& p : device.parameters) used += namesIn(p.getValue());
    });
    for (const block& b : found) {
        if (b.names.isEmpty()) continue;
        QString added;
        QList<componentParameter> parameters;
        for (const QString& name : b.names) {
            if (!used.contains(name.toLower())) continue;
            componentParameter& p = parameters.emplace_back();
            p.name = name;
            p.stringValue = replaceValue(b.target, name);
            if (!p.stringValue.isEmpty()) continue;
            p.stringValue = '{' + name + '}';
            added += ' ' + name + "=$" + name;
        }
        if (!added.isEmpty()) addDirective(b.target, freePlace(*b.target), ".param" + added);
        const QWriteLocker change(&component::lock);
        b.symbol->parameters = parameters;
    }
    design.forDevices([this](componentPlacement& device) {
        if (blockOf(&device)) device.takeParameters();
    });
}

// Reads a file line by line into a sheet. The y axis of the file points down.
class reader {
 public:
    reader(const schematicDesign& design, sheet* target, sheetsBeside* blocks)
        : design(design), blocks(*blocks), target(target), isPlaced(target->subComponent) {
        const QStringList names = isPlaced ? target->subComponent->getPortnames() : QStringList();
        pins = {names.begin(), names.end()};
        for (const QString& name : names) spellings[name.toLower()] = name;
    }

    void read(const QString& text);

 private:
    void readLine(const QString& line);
    void findBuses();
    void addOpenPins();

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
    sElement* makePort();
    QString spelled(const QString& names);

    bool knows(const QString& name) const;  // the component of the device
    void setValue(const QString& name, const QString& value);
    void setAssignments(const QString& attribute, const QString& list);

    const schematicDesign& design;
    sheetsBeside& blocks;
    sheet* const target;
    const bool isPlaced;                // by another sheet
    QSet<QString> pins;                 // of its symbol there, that no port stands for yet
    QHash<QString, QString> spellings;  // of names in small letters: the first one counts
    QString text;
    QStringList fields;
    componentPlacement* device = nullptr;  // the one that attributes belong to
    sElement* label = nullptr;             // the last name of a net, which a pin may turn into a port
    std::optional<QPoint> ground;          // the last one, where a pin says no more
    QSet<QPoint> busPoints, tapEnds;
    QHash<QString, QStringList> contents;  // of libraries
};

const reader::keyword reader::keywords[] = {
    {"WIRE", 5, &reader::wire},         {"BUSTAP", 5, &reader::busTap}, {"SYMBOL", 5, &reader::symbol},
    {"SYMATTR", 3, &reader::attribute}, {"WINDOW", 1, &reader::window}, {"TEXT", 6, &reader::comment},
    {"text", 6, &reader::comment},      {"LINE", 6, &reader::line},     {"RECTANGLE", 6, &reader::rectangle},
    {"CIRCLE", 6, &reader::circle},     {"ARC", 10, &reader::arc},      {"FLAG", 4, &reader::flag},
    {"IOPIN", 4, &reader::pin},
};

void reader::read(const QString& text) {
    for (const QString& line : text.split(u'\n')) readLine(line);
    findBuses();
    addOpenPins();
}

void reader::readLine(const QString& raw) {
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

// "Lib\\Opamps\\AD822" is in a library that is called like the last folder. Blanks in it are written as "\ ".
void reader::symbol() {
    static const QRegularExpression gap(R"((?<!\\) )");
    fields = text.split(gap);
    if (fields.size() < 5) return;
    const QStringList path = fields[1].replace("\\ ", " ").split(u'\\', Qt::SkipEmptyParts);
    QString name = path.value(path.size() - 1), library = path.value(path.size() - 2, "LTspice");
    strans turn;
    turn.rotate(fields[4].mid(1).toDouble());
    if (fields[4].startsWith(u'M')) {
        turn.toggleMirror_x();
        turn.rotate(180);
    }
    sheetsBeside::block* const block = path.size() == 1 ? &blocks.blockBeside(name) : nullptr;
    if (block && block->symbol) {
        device = static_cast<componentPlacement*>(target->addPlacement(block->symbol, point(2), turn));
        for (const QString& values : std::as_const(block->values)) blocks.pass(values, block, device);
        return;
    }
    const QString small = name.toLower(), own = components::internalLibrary;
    // Jumpers and the like are there. Another library's may have their pins elsewhere.
    const QString usual = library.compare(u"Misc", Qt::CaseInsensitive) == 0 ? QStringLiteral("LTspice") : own;
    const auto isKnown = [&](const QString& n, const QString& l) {
        if (l == own) return design.findBlock(n) != nullptr;
        const component* const c = components::findComponent(n, l);
        return c && c->getLibrary() != own;
    };
    if (!isKnown(name, library) && !isKnown(small, library)) {  // its file may have been called in other letters
        if (!contents.contains(library)) contents[library] = components::getComponents(library);
        for (const QString& imported : std::as_const(contents[library]))
            if (imported.compare(name, Qt::CaseInsensitive) == 0) name = imported;
    }
    for (const auto& [n, l] : {std::pair(small == u"res2" ? "Res2" : name, library),
                               {small, library},
                               {name, own},
                               {small, own},
                               {name, usual},
                               {small, usual},
                               {name, QString()},
                               {small, QString()}})
        if (isKnown(n, l)) {
            name = n;
            library = l;
            break;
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
                   {"C", "Rser Lser Rpar Cpar RLshunt", "V Irms mfg pn type MTBF ppPkg"},
                   {"L", "Rser Rpar Cpar", "Ipk mfg pn"}};
    const auto isIn = [](const char* names, const QString& name) {
        return QString(names).split(u' ').contains(name, Qt::CaseInsensitive);
    };
    static const QRegularExpression units(R"(\sx\d+$)");  // "ppPkg=1 x2" is two capacitors, and no remark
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
                if (isIn(kind.remarks, p.name))  // behind a ";"
                    place = isLast && !p.getValue().contains(units) ? &remarks : nullptr;
            }
        if (place) *place += ' ' + p.name + "=$" + p.name;
        setValue(p.name, p.getValue());
    }
    if (!remarks.isEmpty()) text += " ;" + remarks;
    if (isKnown || !text.isEmpty()) setValue(attribute, text.trimmed());
}

void reader::attribute() {
    if (!device) return;
    const QString name = fields[1] == u"SpiceModel" && knows("model") ? "model" : fields[1];
    QString value = rest(2);
    if (value == u"\"\"") value.clear();
    const bool isForNetlist = name.left(5).toLower() == u"value" || name.startsWith(u"SpiceLine");
    // Other simulators have no word for a current source that only takes power.
    static const QRegularExpression load(R"((?:^| )load(?= |$))", QRegularExpression::CaseInsensitiveOption);
    if (isForNetlist && device->prefix() == u"I" && value.contains(load)) {
        setValue("load", "yes");
        value.remove(load);
    }
    if (name == u"InstName") {
        device->devicename = value;
    } else if (sheetsBeside::block* const block = isForNetlist ? blocks.blockOf(device) : nullptr) {
        blocks.replace(name, value, block, device);
    } else if (isForNetlist && value.indexOf(u'=') > 0) {
        setAssignments(name, value);
    } else {
        setValue(name, value);
        if (name == u"Prefix" && value.startsWith(u'X')) device->setParameter("bulk", {});  // of a transistor
    }
}

// --- Texts and shapes ---

// A text for the netlist begins with "!". Only the sheet on top says what is simulated.
void reader::comment() {
    static const QRegularExpression simulation(
        R"(^(?=\.(?:ac|dc|end|four|meas|measure|net|noise|op|save|step|tf|tran|wave)\b))",
        QRegularExpression::CaseInsensitiveOption | QRegularExpression::MultilineOption);
    const QString content = rest(5);
    if (content.startsWith(u'!')) {
        QString statements = content.mid(1).replace("\\n", "\n");
        if (isPlaced) statements.replace(simulation, "*");
        return addDirective(target, point(1), statements);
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

QString reader::spelled(const QString& names) {
    QStringList list = names.split(u',');
    for (QString& name : list) {
        QString& known = spellings[name.toLower()];
        if (known.isEmpty()) known = name;
        name = known;
    }
    return list.join(u',');
}

// Nets whose names begin with "$G_" are the same on all sheets.
void reader::flag() {
    const QString& name = fields[3];
    if (name == u"0" || name == u"GND") {
        ground = point(1);
        target->addGround(*ground);
    } else if (fields.size() == 4) {
        const QString members = busMembers(name), net = spelled(members.isEmpty() ? name : members);
        if (members.isEmpty()) {
            label = target->addWireLabel(point(1));
            label->addParameter({}, net);
        } else {
            label = target->addText(point(1), setup::busColor, net);
        }
        const bool isGlobal = isPlaced && net.startsWith(u"$G_");
        if (isGlobal || pins.contains(net.section(u',', 0, 0))) makePort()->setGlobal(isGlobal);
    }
}

// In a sheet that others place, its symbol says which nets have pins.
void reader::pin() {
    if (isPlaced) return;
    if (label && label->getPoint() == point(1))
        makePort();
    else if (ground != point(1))
        target->addPort(point(1), fields[3]);
}

// Takes the place of the last name.
sElement* reader::makePort() {
    const QPoint p = label->getPoint();
    const QString name = label->getParameter({});
    for (const QString& net : name.split(u',')) pins.remove(net);
    const bool isBus = label->isText();
    if (isBus) busPoints += p;
    target->deleteElement(std::exchange(label, nullptr));
    return isBus ? target->addBusPort(p, name) : target->addPort(p, name);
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

// Those of the symbol that lead to nothing inside. The circuit has them all the same.
void reader::addOpenPins() {
    QStringList open = pins.values();
    open.sort();
    for (const QString& name : std::as_const(open)) target->addPort(freePlace(*target), name);
}

}  // namespace

fileResult LTSpice::open(schematicDesign* design, const QString& fileName) {
    return loadFile(tr("Open of LT-Spice-File"), fileName, [&](errorreport*) {
        sheetsBeside blocks(design, fileName);
        const auto read = [&](const QString& text, sheet* target) { reader(*design, target, &blocks).read(text); };
        const QString text = netListReader::decode(contentOf(fileName, tr("Can not open File.")), u'V');
        read(text, sheetForFile(design, fileName));
        for (std::size_t i = 0; i < blocks.found.size(); i++)  // which place others
            if (blocks.found[i].target) read(std::exchange(blocks.found[i].text, {}), blocks.found[i].target);
        blocks.finish();
        design->bindBlocks();
    });
}
