#include "components/component.h"
#include "components/components.h"
#include "geometry/rounding.h"
#include "netlist/files/netListLines.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInHelper.h"
#include "openaccess/oaView.h"
#include "schematic/componentPlacement.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"

#include <algorithm>
#include <climits>

namespace {

struct placedPin {
    QString name;
    QPoint end;  // or where its port stands on the sheet, before it has a place
};

// Half of the pins, those whose ports are drawn further left, stand upward on the left side of a box, the rest downward
// on its right side, at the same heights: straight wires lead from block to block. So a symbol that is made anew has
// its pins in the same places, although each load and save turns the order of the ports round. Where there was a symbol
// before, wires end at its pins: those that stay keep their places, and others come above them. A single pin that has
// gone has another name now. Ports of one name are one net, and have one pin, but where the symbol had more.
QList<placedPin> placePins(QList<placedPin> pins, const symbol* before) {
    std::ranges::stable_sort(pins, {}, [](const placedPin& pin) { return std::pair(pin.end.x(), pin.end.y()); });
    QSet<QString> names;
    pins.removeIf([&names](const placedPin& pin) {
        const bool isKnown = names.contains(pin.name);
        names += pin.name;
        return isKnown;
    });
    const int count = int(pins.size()), rows = (count + 1) / 2, end = 8 * (rows - 1);
    const auto height = [](const placedPin& pin) { return pin.end.y(); };
    std::ranges::stable_sort(pins.begin(), pins.begin() + rows, {}, height);
    std::ranges::stable_sort(pins.begin() + rows, pins.end(), std::greater(), height);
    for (int i = 0; i < count; i++)
        pins[i].end = i < rows ? QPoint(-50, 16 * i - end) : QPoint(50, end - 16 * (i - rows));
    if (!before) return pins;

    QMap<QString, QList<QPoint>> old;
    int top = INT_MIN;
    for (const sElement* e : before->elements())
        if (e->isPort() && !e->isGlobal()) {
            old[e->getParameter("name")] += e->getPoint();
            top = std::max(top, e->getPoint().y());
        }
    QList<placedPin> kept, added;
    const auto keep = [&kept](const QString& name, const QList<QPoint>& places) {
        for (QPoint place : places) kept += {name, place};
    };
    for (const placedPin& pin : std::as_const(pins))
        if (old.contains(pin.name))
            keep(pin.name, old.take(pin.name));
        else
            added += pin;
    if (added.size() == 1 && old.size() == 1) keep(added.takeFirst().name, old.first());
    if (kept.isEmpty()) return pins;
    for (int i = 0; i < added.size(); i++) added[i].end = QPoint(i % 2 ? 50 : -50, saturatedSum(top, 16 * (i / 2 + 1)));
    return kept + added;
}

// A box with the pins of a circuit, the global ones below.
QString boxWithPins(const QList<placedPin>& pins, const QStringList& globals) {
    int low = 7, high = -7;
    for (const placedPin& pin : pins)
        if (pin.end.x() < -40 || pin.end.x() > 40) {
            low = std::min(low, pin.end.y());
            high = std::max(high, pin.end.y());
        }
    const int bottom = saturatedSum(low, -7), top = saturatedSum(high, 7);
    QString text = QStringLiteral("<Rect -40 %1 40 %2 wire>\n").arg(bottom).arg(top);
    for (const placedPin& pin : pins) {
        const QPoint end = pin.end, edge(std::clamp(end.x(), -40, 40), std::clamp(end.y(), bottom, top));
        const QString name = sElement::putString(pin.name), place = QStringLiteral("%1 %2 ").arg(end.x()).arg(end.y());
        text += "<Port " + place + name + ">\n";
        text += "<Line " + place + QStringLiteral("%1 %2 wire>\n").arg(edge.x()).arg(edge.y());
        text += QStringLiteral("<Text %1 %2 wire ").arg(std::min(end.x(), edge.x())).arg(end.y()) + name + ">\n";
    }
    for (int i = 0; i < globals.size(); i++)
        text += QStringLiteral("<Port 0 %1 ").arg(saturatedSum(bottom, -15 - 15 * i)) +
                sElement::putString(globals[i]) + " global>\n";
    return text;
}

QStringList globalPins(const componentPlacement* placement) {
    QStringList names;
    const auto picture = placement->getSymbol();
    if (!picture) return names;
    for (const sElement* e : picture->elements())
        if (e->isPort() && e->isGlobal()) names += e->getParameter("name");
    return names;
}

}  // namespace

std::unique_ptr<symbol> sheet::getSymbol(const symbol* before) const {
    QList<placedPin> pins;
    QStringList globals;
    QString drawing;
    bool circuit = false;
    for (const sElement* e : elements()) {
        if (e->isDevice()) {
            circuit = true;
            globals += globalPins(static_cast<const componentPlacement*>(e));
            continue;
        }
        if (e->isWire()) continue;
        drawing += e->write();
        const QString name = e->getParameter("name");
        if (e->isPort() && e->isGlobal()) globals += name;
        if (e->isPort() && !e->isGlobal()) pins += {name, e->getPoint()};
        if (e->isBusport())
            for (const QString& net : name.split(u',')) pins += {net.trimmed(), e->getPoint()};
    }
    globals.removeDuplicates();
    pins.removeIf([](const placedPin& pin) { return pin.name.isEmpty(); });
    if (circuit) drawing = boxWithPins(placePins(pins, before), globals);
    return std::make_unique<symbol>(sheetName + "_symbol", drawing);
}

// The name stands above the picture and the names of its pins, however those are turned.
static QMap<double, QPoint> labelPlaces(const symbol& picture) {
    constexpr int line = 20, letter = 8;  // the text hangs below its place; letters are about so wide
    const QRect size = picture.getSize();
    QMap<double, QPoint> places;
    for (const int angle : {0, 90, 180, 270})
        for (const bool mirrored : {false, true}) {
            strans t;
            if (mirrored) t.setMirror_x();
            t.rotate(angle);
            const QPoint a = t.mapDraw(size.topLeft()), b = t.mapDraw(size.bottomRight());
            int top = std::max(a.y(), b.y());
            for (const sElement* e : picture.elements()) {
                if (!e->isText()) continue;
                const int length = letter * int(e->getParameter("text").size());
                for (const int x : {0, length}) top = std::max(top, t.mapDraw(e->getPoint() + QPoint(x, 0)).y());
            }
            places[angle - 360 * mirrored] = {std::min(a.x(), b.x()), saturatedSum(top, line)};
        }
    return places;
}

// Its picture, texts and the rule that finds its layout.
static void describe(component* c, sheet* s, const QString& layoutRule) {
    c->setSymbol(s);
    const QMap<double, QPoint> places = labelPlaces(*c->getSymbol());
    QWriteLocker change(&component::lock);
    c->labelOffsets = places;
    c->description = "created from sheet '" + s->sheetName + "'";
    c->prefix = "sub";
    c->label = s->sheetName;
    c->razive = layoutRule;
}

// The cell of its name in the open design, or a view of a library.
static const QString ownLayout = QStringLiteral("[cell]\n#condition\tfilename\tcellname\n*\t.\t");
static QString layoutRule(const QString& library, const QString& cell) {
    return "[oa]\n#condition\tlib\tcell\tview\n*\t" + library + '\t' + cell + "\trazive\n";
}
static QString layoutIn(const oaView& v) {
    return layoutRule(netListWords::word(v.library), netListWords::word(v.cell));
}

bool sheet::isBlock() const { return subComponent && subComponent->getLibrary() != components::deletedLibrary; }

// One that the user deleted is the same again: what places it follows, and the pins stay where they were.
void sheet::useAsComponent() {
    const bool isInternal = subComponent && subComponent->getHome() == components::internalLibrary;
    if (!properties.isEmpty() && !isInternal) return useInOpenAccess();
    if (!subComponent) subComponent = components::addComponent(sheetName, components::internalLibrary);
    if (!isBlock()) subComponent->setLibrary(components::internalLibrary);
    describe(subComponent, this, ownLayout + netListWords::word(sheetName) + '\n');
    updateSubcell();
    const QWriteLocker change(&component::lock);
    subComponent->origin.isNewer = true;
}

void sheet::renameBlock(const QString& before) {
    if (!subComponent) return;
    if (subComponent->getLibrary() == components::internalLibrary && subComponent->getName() == before)
        subComponent->setName(sheetName);
    const QWriteLocker change(&component::lock);
    const auto rule = [](const QString& name) { return QString(ownLayout + netListWords::word(name) + '\n'); };
    const bool hasRule = subComponent->razive.trimmed() == rule(before).trimmed();
    const bool hasLabel = subComponent->label.trimmed() == before;
    if (hasRule) subComponent->razive = rule(sheetName);
    if (hasLabel) subComponent->label = sheetName;
    const bool isInLibrary = subComponent->library != components::internalLibrary;
    if (isInLibrary && (hasRule || hasLabel)) subComponent->origin.isNewer = true;
}

// Texts that the user wrote count instead of a sheet's.
static bool hasOwnTexts(const component& c) {
    const QReadLocker guard(&component::lock);
    const auto isWritten = [](const QString& text) { return !text.trimmed().isEmpty(); };
    return !c.schematicView.isEmpty()
               ? !c.ownFormats.isEmpty()
               : std::ranges::any_of(c.netlists, isWritten) || std::ranges::any_of(c.models, isWritten);
}

static bool isOfOther(const component& c, const oaView& sheet) {
    const QReadLocker guard(&component::lock);
    const oaView made = oaPlugInHelper::sheetOf(c);
    return !made.view.isEmpty() && (made.library != sheet.library || made.cell != sheet.cell);
}

static bool isStored(const component& c) { return oaAPI::existComponent(c.library.chopped(3), c.name); }

// What a sheet knows of the component that it has, or had: at least the name of its cell.
static component remembered(const oaView& sheet) {
    component kept = oaAPI::getBlock(sheet);
    if (!kept.name.isEmpty()) return kept;
    kept.name = sheet.cell;
    kept.library = sheet.library + ".oa";
    return kept;
}

// That counts while nobody else has the name, and the library is still there. A sheet of a copied library remembers the
// original's.
static bool isFree(const component& kept, const oaView& sheet) {
    return oaPlugInHelper::sheetOf(kept).name() == sheet.name() &&
           oaAPI::checkLib(kept.library.chopped(3), {}, false) && !isStored(kept);
}

// The component that a sheet has in a library, or will have: with the name that the user gave it, else with that of its
// cell. Where the component of another sheet has that by now, a number follows.
static component blockFor(const oaView& sheet) {
    if (const component* own = oaAPI::findBlock(sheet)) {
        const QReadLocker guard(&component::lock);
        return *own;
    }
    component block = remembered(sheet);
    if (isFree(block, sheet)) return block;
    block.library = sheet.library + ".oa";
    block.name = sheet.cell;
    for (int n = 1; isStored(block); n++) {
        const component taken = oaAPI::loadComponent(block.name, sheet.library);
        if (!isOfOther(taken, sheet)) return taken;
        block.name = sheet.cell + '_' + QString::number(n);
    }
    return block;
}

// All but the place of one in a library.
static void takeTexts(component* internal, const component& original) {
    const QWriteLocker change(&component::lock);
    component own = original;
    own.name = internal->name;
    own.library = components::internalLibrary;
    own.schematicView.clear();
    own.ownFormats.clear();
    *internal = std::move(own);
}

static void follow(component* c, const oaView& sheet) {
    const QWriteLocker change(&component::lock);
    const bool isInItsCell = c->library == sheet.library + ".oa" && c->name == sheet.cell;
    c->schematicView = isInItsCell ? sheet.view : sheet.name();
}

// One that the library has already stays as it is there, also where the user has moved it. The sheet would store one
// that was read only in part over it.
void sheet::useInOpenAccess() {
    followLibrary();
    if (isBlock() && components::isOpenAccess(subComponent->getLibrary()) && hasOwnTexts(*subComponent)) return;
    const oaView origin = oaPlugInHelper::targetOf({}, this);
    const component block = blockFor(origin);
    components::addLib(block.library);
    if (isStored(block)) {
        subComponent = components::findComponent(block.name, block.library);
        if (subComponent && subComponent->isPartial()) subComponent = nullptr;
        if (!subComponent) return;
        {
            const QWriteLocker change(&component::lock);
            const bool isOnlySymbol = subComponent->schematicView.isEmpty() && subComponent->razive.isEmpty();
            if (isOnlySymbol) subComponent->razive = layoutIn(origin);
        }
        if (!hasOwnTexts(*subComponent)) follow(subComponent, origin);
    } else {
        const auto isOwn = [&origin](const component& c) { return !isOfOther(c, origin); };
        if (subComponent && components::isOpenAccess(subComponent->getHome()) && isOwn(*subComponent))
            subComponent->setNameLibrary(block.name, block.library);
        else
            subComponent = components::revive(block.name, block.library, isOwn);
        if (!subComponent) {
            subComponent = components::addComponent(block.name, block.library);
            subComponent->readComponent(block.writeComponent());
        }
        describe(subComponent, this, layoutIn(origin));
        follow(subComponent, origin);
        oaAPI::writeSymbol(subComponent);
        subComponent->remember();
    }
    if (!oaAPI::findBlock(origin)) oaAPI::keepBlock(*subComponent);
    updateSubcell();
}

bool sheet::followLibrary() {
    if (!isBlock() || properties.isEmpty()) return true;
    const oaView origin = oaPlugInHelper::targetOf({}, this);
    if (subComponent->getLibrary() == components::internalLibrary) {
        components::addLib(origin.library + ".oa");
        component* const copy = oaAPI::findBlock(origin);
        if (copy) copy->refresh();
        if (copy && std::exchange(copy->origin.isOfOthers, false) && !isOfOther(*copy, origin))
            takeTexts(subComponent, *copy);
        return subComponent->origin.isNewer || isStored(remembered(origin));
    }
    if (!components::isOpenAccess(subComponent->getLibrary())) return true;
    components::addLib(subComponent->getLibrary());
    if (!isBlock()) return false;
    subComponent->refresh();
    if (isOfOther(*subComponent, origin)) {
        subComponent = nullptr;
        useInOpenAccess();
    }
    return true;
}

void sheet::leaveLibrary() {
    properties.clear();
    if (!subComponent || !components::isOpenAccess(subComponent->getHome())) return;
    const component* const original = isBlock() ? subComponent : nullptr;
    subComponent = nullptr;
    if (!original) return;
    subComponent = components::addComponent(original->getName(), components::internalLibrary);
    takeTexts(subComponent, *original);
}

// The cell of a layout rule that a block has had in a library since it was saved there; empty for other rules. Older
// ones have names with blanks without quotes.
static QString cellOfOwnLayout(const component& c) {
    const QString library = c.razive.section('\t', 4, 4), cell = c.razive.section('\t', 5, 5);
    if (c.razive.trimmed() != layoutRule(library, cell).trimmed()) return {};
    for (const QString& own : {c.name, c.label})
        if (cell == own || cell == netListWords::word(own)) return own;
    return {};
}

component sheet::componentIn(const oaView& target) const {
    const bool isInternal = subComponent->getHome() == components::internalLibrary;
    const bool isNew = properties.isEmpty();
    component stored = isInternal ? blockFor(target) : component();
    const bool isKept = !isNew && hasOwnTexts(stored);
    QReadLocker guard(&component::lock);
    component c = *subComponent;
    guard.unlock();
    if (isKept && !stored.schematicView.isEmpty()) stored.takeSheetTexts(c.netlists, c.models);
    if (isKept) return stored;
    if (isInternal) {
        const QString original = cellOfOwnLayout(c);
        if (c.label == c.name || (!original.isEmpty() && c.label == original)) c.label = target.cell;
        if (!original.isEmpty() || c.razive.startsWith(ownLayout)) c.razive = layoutIn(target);
        c.name = stored.name;
        c.library = stored.library;
    }
    if (isInternal || (isNew && components::isOpenAccess(c.library))) follow(&c, target);
    if (isInternal) {  // the library may run macros that the user has written there, but none that came with a file
        QStringList macros = c.macros();
        macros.removeIf([own = stored.macros()](const QString& file) { return own.contains(file); });
        c.removeMacros(macros);
    }
    return c;
}

void sheet::redrawIn(component* c, const oaView& target, bool isNew) {
    if (hasOwnTexts(*c)) return;
    component drawn = *c;
    describe(&drawn, this, layoutIn(target));
    const QStringList before = c->getPortnames(), now = drawn.getPortnames();
    const auto lacks = [](const QStringList& pins, const QStringList& others) {
        return std::ranges::any_of(others, [&pins](const QString& pin) { return !pins.contains(pin); });
    };
    if (lacks(now, before) || (isNew && lacks(before, now))) *c = std::move(drawn);
}

void sheet::keepPinsOf(const oaView& target) {
    const auto own = subComponent->getSymbol(), stored = blockFor(target).getSymbol();
    if (!own || !stored || own->shapes() != getSymbol(own.get())->shapes()) return;
    std::shared_ptr<symbol> made = getSymbol(stored.get());
    const QMap<double, QPoint> places = labelPlaces(*made);
    {
        const QWriteLocker change(&component::lock);
        subComponent->schematicSymbol.swap(made);
        subComponent->labelOffsets = places;
    }
    components::tellChange(subComponent);
}
