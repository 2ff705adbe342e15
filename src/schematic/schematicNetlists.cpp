#include "components/component.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "netlist/files/circuitNames.h"
#include "netlist/files/deviceLines.h"
#include "netlist/files/netListTemplate.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceDialects.h"
#include "netlist/files/spiceValue.h"
#include "netlist/files/wordsApart.h"
#include "netlist/pinNames.h"
#include "openaccess/oaAPI.h"
#include "schematic/componentPlacement.h"
#include "schematic/connection.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QRegularExpression>
#include <QSet>

#include <algorithm>
#include <cstdio>
#include <utility>
#include <vector>

static QList<component*> placedOn(const sheet* s) {
    QList<component*> placed;
    for (const sElement* e : s->elements())
        if (component* c = e->isDevice() ? static_cast<const componentPlacement*>(e)->comp : nullptr) placed += c;
    return placed;
}

namespace {

struct blockWalk {
    void enter(sheet* s) {
        if (const auto known = isDone.constFind(s); known != isDone.constEnd()) {
            if (!*known) endless += s->sheetName;
            return;
        }
        isDone[s] = false;
        const QList<component*> list = placedOn(s);
        const QSet<const component*> placed(list.begin(), list.end());
        for (sheet* block : blocks)
            if (placed.contains(block->subComponent)) enter(block);
        isDone[s] = true;
        found += s;
    }

    QList<sheet*> blocks, found;
    QStringList endless;  // that lie in themselves
    QHash<const sheet*, bool> isDone;
};

}  // namespace

QList<sheet*> schematicDesign::sheetsOfNetlist(sheet* top, QStringList* endless) const {
    blockWalk walk;
    for (const sheetList* node = firstSheet; node; node = node->nextSheet)
        if (node->thisSheet->subComponent) walk.blocks += node->thisSheet.get();
    for (const auto& block : librarySheets) walk.blocks += block.get();
    walk.enter(top);
    *endless = walk.endless;
    return walk.found;
}

// Libraries keep the netlist texts of a block as they were when its sheet was saved. What it places may have changed
// since, so the sheets count.
void schematicDesign::readLibraryBlocks(sheet* top) {
    librarySheets.clear();
    QHash<const component*, sheet*> open;
    for (const sheetList* node = firstSheet; node; node = node->nextSheet)
        open.insert(node->thisSheet->subComponent, node->thisSheet.get());
    QSet<const component*> known;
    QSet<QString> names{top->sheetName};
    QList<const sheet*> sheets{top};
    for (qsizetype i = 0; i < sheets.size(); i++) {
        for (component* c : placedOn(sheets[i])) {
            if (known.contains(c)) continue;
            known += c;
            if (const sheet* block = open.value(c)) {
                names += block->sheetName;
                sheets += block;
            } else if (auto read = oaAPI::loadBlock(c)) {
                sheets += read.get();
                librarySheets.push_back(std::move(read));
            }
        }
    }
    for (const auto& block : librarySheets) {  // other libraries may have cells of the same names
        const QString cell = block->sheetName;
        for (int n = 1; names.contains(block->sheetName); n++) block->sheetName = cell + '_' + QString::number(n);
        names += block->sheetName;
        block->rebuildNetList();
    }
}

// The nets at the ports, and whether they are global ones.
static QMap<QString, bool> portsOf(const auto& drawing) {
    QMap<QString, bool> ports;
    for (const sElement* e : drawing.elements())
        if (e->isPortOrBusport())
            for (const QString& name : e->getParameter("name").split(u','))
                if (e->isPort() || !name.isEmpty()) ports[name.trimmed()] = e->isGlobal();
    return ports;
}

// A symbol has the global pins of what lies inside, too.
static QStringList onlyIn(const QMap<QString, bool>& ports, const QMap<QString, bool>& others) {
    QStringList names;
    for (const auto& [name, isGlobal] : ports.asKeyValueRange())
        if (!isGlobal && !others.contains(name)) names += name.isEmpty() ? "-" : name;
    return names;
}

void netlistGaps::comparePins(const sheet* block) {
    const auto picture = block->subComponent ? block->subComponent->getSymbol() : nullptr;
    if (!picture) return;
    QMap<QString, bool> ports = portsOf(*block), pins = portsOf(*picture);
    // A call reaches neither a port without a name nor a global one.
    ports.removeIf([](const auto& port) { return port.key().isEmpty() || port.value(); });
    const QStringList names = onlyIn(ports, pins) + onlyIn(pins, ports);
    const bool isOfLibrary = components::isOpenAccess(block->subComponent->getLibrary());
    if (!names.isEmpty()) (isOfLibrary ? symbols : blocks) += block->sheetName + " (" + names.join(", ") + ')';
}

// What a library gives for a component that it lacks, or can't read.
static bool isEmpty(const component& c) {
    const auto picture = c.getSymbol();
    return !c.hasNetlist() && (c.isPartial() || !picture || !picture->firstElement);
}

// Only its symbol is left in the library. Others without texts are drawings, or stand for a layout alone.
static bool isBareSymbol(const component& c) {
    if (c.hasNetlist() || !components::isOpenAccess(c.getLibrary())) return false;
    const auto picture = c.getSymbol();
    const QReadLocker guard(&component::lock);
    return c.razive.isEmpty() && picture && portsOf(*picture).values().contains(false);  // with a pin for wires
}

static QString componentOf(const componentPlacement& device) {
    const bool isMissing = device.isMissing();
    const QString library =
        isMissing ? components::getLibBase(device.getParameter("lib")) : device.comp->getLibraryBase();
    return " (" + library + '/' + (isMissing ? device.getParameter("name") : device.comp->getName()) + ')';
}

static QString usualValue(const component& c, const QString& parameter) {
    const QList<componentParameter> all = c.getParameters();
    const auto known = std::ranges::find(all, parameter, &componentParameter::name);
    return known == all.end() ? QString() : known->getValue().trimmed();
}

// Texts for a simulator have no names: what they say tells them apart.
static QString nameOf(const componentPlacement& device) {
    const QString text = device.getParameter("value").simplified();
    const bool isText = device.comp->getName() == u"netlisttext" && !text.isEmpty();
    return isText ? text : device.devicename;
}

// Values with a unit are numbers, and so are the one of a resistor, capacitor or inductor and those in place of a
// number. Others may be all kinds of text. Simulators read "1k0" rightly. What a component has a value for is needed.
void netlistGaps::checkValues(const componentPlacement& device, const QString& name, const component* block) {
    static const QRegularExpression number(
        R"(^\s*[-+]?(?:\d++(?:\.\d*+)?|\.\d++)(?:[eE][-+]?\d+)?+\s*(?:,\d|[A-Za-z\x{b5}]+0*+[1-9]))"),
        reference(R"(\$([A-Za-z_]\w*))");
    const bool isPassive = QStringList{"R", "C", "L"}.contains(device.prefix());
    for (const componentParameter& p : device.parameters) {
        const QString value = p.getValue(), place = name + ": " + p.name + '=' + value;
        const auto usual = [&] { return usualValue(*device.comp, p.name); };  // large sheets have many
        const bool isNumber = !p.unit.isEmpty() || (p.name == u"value" && isPassive);
        if (value.contains(number) && (isNumber || numberIn(usual(), false))) partial += place;
        if (!p.unit.isEmpty() && value.trimmed().isEmpty() && !usual().isEmpty()) empty += place;
        for (const auto& found : reference.globalMatch(p.unit.isEmpty() ? QString() : value))
            if (const QString other = found.captured(1);
                device.findParameter(other) == -2 && !(block && block->existParameter(other)))
                nameless += place;
    }
}

// Whether it says no more than the component does anyway.
static bool isUsual(const QString& value, const QString& usual) {
    const std::optional<double> number = numberIn(value, false), known = numberIn(usual, false);
    return value.isEmpty() || value == usual || (number && number == known.value_or(0));
}

// What a sheet of another program says of a device simulates there. Its text for Qucs has all that isn't for the eye.
void netlistGaps::checkLeft(const componentPlacement& device, const QString& name, const QString& format) {
    const component& c = *device.comp;
    const QString library = QFileInfo(c.getLibraryBase()).baseName();  // the whole file, where others are called so
    const bool isOfOthers = library == u"LTspice" || library == u"qucs" || c.existParameter("spiceline");
    if (!isOfOthers || c.getPortnames().isEmpty()) return;
    const QList<componentParameter> usual = c.getParameters();
    QReadLocker guard(&component::lock);
    QString text = c.netlists.value(format) + c.models.value(format);
    const QString whole = c.netlists.value("qucs");
    guard.unlock();
    for (const componentParameter& p : device.parameters) text += ' ' + p.getValue();  // which may name others
    for (const componentParameter& p : device.parameters) {
        const auto known = std::ranges::find(usual, p.name, &componentParameter::name);
        if (isUsual(p.getValue(), known == usual.end() ? QString() : known->getValue())) continue;
        const QRegularExpression use("\\$(\\w+\\()?" + QRegularExpression::escape(p.name) + "(?!\\w)");
        const bool isForReaders =
            whole.isEmpty() ? p.name == u"Description" || p.name == u"Type" : !whole.contains(use);
        if (!isForReaders && !text.contains(use)) left += name + ": " + p.name + '=' + p.getValue();
    }
}

// The texts of a sheet name its ports: they are compared already. Others may ask whether there is a pin.
void netlistGaps::checkPins(const component& c, const QString& format) {
    static const QRegularExpression node(R"(\$node\(([^()$]+)\))");
    QReadLocker guard(&component::lock);
    const QString text =
        c.innerModels.isEmpty() || c.ownFormats.contains(format) ? c.netlists.value(format) : QString();
    guard.unlock();
    QStringList lacked;
    const QStringList known = c.getPortnames();
    for (const auto& found : node.globalMatch(text))
        if (const QString pin = found.captured(1).trimmed();
            !known.contains(pin) && !lacked.contains(pin) && !text.contains("mpty($node(" + pin))  // $notEmpty, $empty
            lacked += pin;
    if (!lacked.isEmpty()) pins += c.getName() + " (" + lacked.join(", ") + ')';
}

// Nets with a single pin.
static QSet<int> openNodes(const netList& n) {
    QHash<int, int> pins;
    for (const netListDevice& device : n.devices)
        for (const netListDeviceConnection& pin : device.connections) pins[pin.node]++;
    QSet<int> open;
    for (const netListNode& node : n.nodes)
        if (node.kind == netListNode::unmarked && node.number && pins.value(node.number) == 1) open << node.number;
    return open;
}

// The ground inside of a block has the name of a port that lies there, so the block has it from outside.
void netlistGaps::checkGrounds(const QList<sheet*>& sheets) {
    QHash<const component*, QString> ports;
    for (const sheet* s : sheets)
        if (s->subComponent && !s->groundPort.isEmpty()) ports[s->subComponent] = s->groundPort;
    for (const sheet* s : ports.isEmpty() ? QList<sheet*>() : sheets) {
        const QSet<int> open = openNodes(s->netlist);
        for (const netListDevice& device : s->netlist.devices)
            if (const QString port = ports.value(device.libcomponent);
                !simulatorNames::isGround(port) && open.contains(device.getNode(port)))
                grounds += s->sheetName + '/' + device.devicename + " (" + port + ')';
    }
}

// A pin that is connected elsewhere lacks nothing.
void netlistGaps::checkPassed(const sheet& s, const QString& block) {
    QHash<int, std::vector<std::pair<QPoint, QPoint>>> upright, level;  // by their place
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isWire() ? e->getPoints() : pointArray();
        for (qsizetype i = 1; i < line.size(); i++) {
            const QPoint a = line[i - 1], b = line[i];
            (a.x() == b.x() ? upright[a.x()] : level[a.y()]).emplace_back(a, b);
        }
    }
    const auto isPassed = [&](QPoint pin) {
        const int net = s.nodeAtPoint.value(pin, -1);
        for (const auto* legs : {&upright[pin.x()], &level[pin.y()]})
            for (const auto& [a, b] : *legs)
                if (connection::isInside(a, b, pin) && s.nodeAtPoint.value(a, -1) != net) return true;
        return false;
    };
    for (const sElement* e : s.elements()) {
        const auto* const device = e->isDevice() ? static_cast<const componentPlacement*>(e) : nullptr;
        const auto picture = device ? device->getSymbol() : nullptr;
        if (e->isPort() && isPassed(e->getPoint())) passed += block + e->getParameter("name");
        if (!picture) continue;
        for (const sElement* pin : picture->elements())
            if (pin->isPort() && !pin->isGlobal() && isPassed(device->onSheet(pin->getPoint())))
                passed += block + device->devicename + " (" + pin->getParameter("name") + ')';
    }
}

// A bus connects by name, its wires with each other, too. One without ports does nothing else: what has the name beside
// all buses is another net.
void netlistGaps::checkBuses(const sheet& s, const QString& block) {
    QHash<int, QSet<QString>> known;  // what the ports on a bus are called
    const auto enter = [&](const sElement& port, QPoint place) {
        for (const QString& name : port.isBusport() ? port.getParameter("name").split(u',') : QStringList())
            known[s.busNodeAtPoint.value(place)] += name.trimmed();
    };
    QHash<int, QString> written;
    for (const sElement* e : s.elements()) {
        enter(*e, e->getPoint());
        if (e->isWireLabel() || e->isPort()) written[s.nodeAtPoint.value(e->getPoint())] = e->getParameter("name");
        const auto* const device = e->isDevice() ? static_cast<const componentPlacement*>(e) : nullptr;
        if (const auto picture = device ? device->getSymbol() : nullptr)
            for (const sElement* pin : picture->elements()) {
                enter(*pin, device->onSheet(pin->getPoint()));
                const QString name = pin->isGlobal() ? pin->getParameter("name") : QString();
                if (!name.isEmpty()) written[s.netlist.getNode(name)] = name;
            }
    }
    QHash<int, QString> beside = written;
    QMap<std::pair<int, QString>, QSet<QPoint>> places;  // where wires of a name are on a bus
    for (const sElement* e : s.elements())
        for (QPoint p : e->isWire() ? e->getPoints() : pointArray())
            if (s.busNodeAtPoint.contains(p)) {
                places[{s.busNodeAtPoint.value(p), written.value(s.nodeAtPoint.value(p))}] += p;
                beside.remove(s.nodeAtPoint.value(p));
            }
    const QSet<QString> apart(beside.cbegin(), beside.cend());
    for (const auto& [member, on] : places.asKeyValueRange()) {
        const auto& [bus, name] = member;
        const QSet<QString> ports = known.value(bus);
        const bool leadsOn = ports.contains(name) || (!apart.contains(name) && (on.size() > 1 || ports.isEmpty()));
        if (!leadsOn && !name.isEmpty() && !strange.contains(block + name)) strange += block + name;
    }
}

// Its symbol stands for a sheet, and nothing defines the circuit.
static bool lacksSheet(const component& c, const QString& format) {
    const QReadLocker guard(&component::lock);
    return c.prefix == u"sub" && c.netlists.contains(format) && c.models.value(format).isEmpty() &&
           c.innerModels.isEmpty();
}

netlistGaps schematicDesign::gapsOfNetlist(sheet* top, const QString& format) const {
    netlistGaps gaps;
    QSet<const component*> placed;
    const bool isForSimulator = format == u"spice" || format == u"qucs";
    const QList<sheet*> sheets = sheetsOfNetlist(top, &gaps.endless);
    if (isForSimulator) gaps.checkGrounds(sheets);
    for (const sheet* s : sheets) {
        const QString block = s == top ? QString() : s->sheetName + '/';
        for (const sElement* e : s->elements()) {
            const auto* device = e->isDevice() ? static_cast<const componentPlacement*>(e) : nullptr;
            if (!device || !device->comp) continue;
            placed += device->comp;
            if (device->isMissing() || isEmpty(*device->comp))
                gaps.devices += block + device->devicename + componentOf(*device);
            else if (!format.isEmpty() && isBareSymbol(*device->comp))
                gaps.others += block + device->devicename + componentOf(*device);
            else if (isForSimulator && device->comp->hasNetlist() && !device->comp->hasNetlist(format))
                gaps.others += block + nameOf(*device);
            if (!isForSimulator) continue;
            gaps.checkValues(*device, block + device->devicename, s == top ? nullptr : s->subComponent);
            if (device->comp->hasNetlist(format)) gaps.checkLeft(*device, block + device->devicename, format);
        }
        gaps.checkPassed(*s, block);
        gaps.checkBuses(*s, block);
        if (s != top) gaps.comparePins(s);
    }
    for (const component* c : std::as_const(placed)) {
        gaps.checkPins(*c, format);
        if (isForSimulator && lacksSheet(*c, format)) gaps.sheets += c->getName();
    }
    return gaps;
}

void schematicDesign::follow(const QSet<component*>& changed, errorreport* report) {
    bool isPlaced = false;
    forDevices([&](componentPlacement& device) {
        if (!changed.contains(device.comp)) return;
        device.takeParameters();
        isPlaced = true;
    });
    for (const sheetList* node = isPlaced ? firstSheet : nullptr; node; node = node->nextSheet) {
        const netList before = node->thisSheet->netlistWithMissing();
        node->thisSheet->rebuildNetList();
        node->thisSheet->tellLostConnections(before, report);
    }
}

bool schematicDesign::hasFoundMissing() const {
    const component* const placeholder = components::findComponent(components::placeholderName, components::noLibrary);
    const designFolder folder(files.own());
    QHash<const component*, bool> isMissing;
    for (const sheetList* node = firstSheet; node; node = node->nextSheet)
        for (const sElement* e : node->thisSheet->elements()) {
            const component* const c = e->isDevice() ? static_cast<const componentPlacement*>(e)->comp : nullptr;
            if (!c) continue;
            if (!isMissing.contains(c))
                isMissing[c] = c == placeholder || c->getLibrary() == components::deletedLibrary;
            if (!isMissing[c]) continue;
            componentPlacement twin = *static_cast<const componentPlacement*>(e);
            if (bind(&twin)) return true;
        }
    return false;
}

// Windows hear of it, too, but a moment later.
void schematicDesign::followLibraries() {
    QSet<component*> changed = components::follow();
    const bool isFound = hasFoundMissing();
    if (changed.isEmpty() && !isFound) return;
    errorreport report;
    report.setTitle(currentSheet->sheetName);
    changeInside([&] {
        const QSet<component*> found = isFound ? bindMissing() : QSet<component*>();
        for (component* c : found) components::tellChange(c);
        follow(changed += found, &report);
    });
    if (report.hasLoss()) report.showReport();
}

static bool isGnd(const QString& name) { return name.compare(u"gnd", Qt::CaseInsensitive) == 0; }

// SPICE takes a net called "gnd" for the ground, and so do users who label nets in place of drawing the symbol. It is
// another net where a device joins both, and in a block whose pin lies on another one. Sheets come before those that
// place them.
static otherGrounds otherGroundsIn(const QList<sheet*>& sheets) {
    otherGrounds found;
    QHash<const component*, const netList*> blocks;
    for (const sheet* s : sheets)
        if (s->subComponent) blocks[s->subComponent] = &s->netlist;
    for (auto s = sheets.rbegin(); s != sheets.rend(); ++s) {
        const netList& n = (*s)->netlist;
        QSet<int> grounds = openNodes(n) << 0;
        for (const netListNode& node : n.nodes)
            if (simulatorNames::isGround(node.name) && !found[&n].contains(node.name)) grounds << node.number;
        for (const netListDevice& device : n.devices) {
            QSet<int> joined;
            for (const netListDeviceConnection& pin : device.connections) joined << pin.node;
            if (device.connections.size() != 2 || joined.size() != 2 || !joined.remove(0)) continue;
            const QString name = n.getNodeName(*joined.begin());
            if (isGnd(name) && grounds.remove(*joined.begin())) found[&n] << name;
        }
        for (const netListDevice& device : n.devices)
            if (const netList* const block = blocks.value(device.libcomponent))
                for (const netListDeviceConnection& pin : device.connections)
                    if (isGnd(pin.name) && block->getNode(pin.name) > 0 && !grounds.contains(pin.node))
                        found[block] << pin.name;
    }
    return found;
}

void schematicDesign::updateBlocks(sheet* top, const QString& format) {
    followLibraries();
    readLibraryBlocks(top);
    QStringList endless;
    const QList<sheet*> sheets = sheetsOfNetlist(top, &endless);
    QList<netList*> netlists;
    for (sheet* s : sheets) netlists += &s->netlist;
    const bool isZero = setup::getNetlistFormat(format).contains(netListChars::usual().opening("groundnode") + "0)");
    setWordsApart(netlists, meansSpice(format), isZero ? otherGroundsIn(sheets) : otherGrounds());
    for (sheet* s : sheets) {
        const QString own = s->netlist.getCellWord();
        const QString word = s == top ? own : netListGeneration::circuits().take(own);
        if (word != own) s->netlist.cellWord = word;
    }
    for (sheet* s : sheets) s->updateSubcell();
    if (endless.isEmpty()) return;
    for (sheet* s : sheets) s->updateSubcell();  // the first ones had old texts of the last ones
}

QString schematicDesign::generateNetList(QString format, QString file) {
    if (setup::debug) std::printf("generaten netlist for \"%s\"\n", qPrintable(format));
    const netListGeneration whole;
    updateBlocks(currentSheet, format);
    QString text = currentSheet->processParameter(setup::getNetlistFormat(format), netListChars::usual());
    if (meansSpice(format)) text = forAnySpice(text);
    fillIn(text, "$filename", file);
    return withPinOrder(text, netList::asGiven);  // components have their own orders
}
