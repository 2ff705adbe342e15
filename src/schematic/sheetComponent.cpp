#include "components/component.h"
#include "components/components.h"
#include "geometry/rounding.h"
#include "netlist/netListLines.h"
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
// on its right side. So a symbol that is made anew has its pins in the same places, although each load and save turns
// the order of the ports round. Where there was a symbol before, wires end at its pins: those that stay keep their
// places, and others come above them. A single pin that has gone has another name now.
QList<placedPin> placePins(QList<placedPin> pins, const symbol* before) {
    const int count = int(pins.size()), rows = (count + 1) / 2, half = 15 * rows / 2;
    const auto height = [](const placedPin& pin) { return pin.end.y(); };
    std::ranges::stable_sort(pins, {}, [](const placedPin& pin) { return std::pair(pin.end.x(), pin.end.y()); });
    std::ranges::stable_sort(pins.begin(), pins.begin() + rows, {}, height);
    std::ranges::stable_sort(pins.begin() + rows, pins.end(), std::greater(), height);
    for (int i = 0; i < count; i++)
        pins[i].end = i < rows ? QPoint(-50, 7 - half + 15 * i) : QPoint(50, half - 7 - 15 * (i - rows));
    if (!before) return pins;

    QMultiMap<QString, QPoint> old;
    int top = INT_MIN;
    for (const sElement* e : before->elements())
        if (e->isPort() && !e->isGlobal()) {
            old.insert(e->getParameter("name"), e->getPoint());
            top = std::max(top, e->getPoint().y());
        }
    QList<placedPin*> added;
    for (placedPin& pin : pins)
        if (old.contains(pin.name))
            pin.end = old.take(pin.name);
        else
            added += &pin;
    if (added.size() == 1 && old.size() == 1) added.takeFirst()->end = old.first();
    if (added.size() < count)
        for (int i = 0; i < added.size(); i++)
            added[i]->end = QPoint(i % 2 ? 50 : -50, saturatedSum(top, 15 * (i / 2 + 1)));
    return pins;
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

// The name stands above the picture, however that is turned.
static QMap<double, QPoint> labelPlaces(QRect picture) {
    QMap<double, QPoint> places;
    for (int angle : {0, 90, 180, 270}) {
        constexpr int line = 20;  // the text hangs below its place
        const QPoint level(picture.left(), picture.top() + line), upright(-picture.top(), picture.right() + line);
        places[angle] = places[angle - 360] = angle % 180 ? upright : level;
    }
    return places;
}

// Its picture, texts and the rule that finds its layout.
static void describe(component* c, sheet* s, const QString& layoutRule) {
    c->setSymbol(s);
    const QMap<double, QPoint> places = labelPlaces(c->getSymbolSize());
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
    subComponent->isNewer = subComponent->library != components::internalLibrary;
}

static bool isMadeOf(const oaView& sheet, const component& c) {
    return oaPlugInHelper::sheetOf(c).name() == sheet.name();
}

// Whether what a sheet remembers is its own component, in a library that is still there. A sheet of a copied library
// remembers the original's.
static bool isKeptFor(const oaView& sheet, const component& kept) {
    return isMadeOf(sheet, kept) && oaAPI::checkLib(kept.library.chopped(3), {}, false);
}

// The cell's name, or the next one that no component has which is made of another cell's sheet: the user may have given
// that one this name.
static QString ownNameIn(const QString& library, const oaView& sheet) {
    const auto isForeign = [&](const QString& name) {
        if (!oaAPI::existComponent(library.chopped(3), name)) return false;
        const component c = oaAPI::loadComponent(name, library.chopped(3));
        const oaView made = oaPlugInHelper::sheetOf(c);
        return !made.view.isEmpty() && (made.library != sheet.library || made.cell != sheet.cell);
    };
    QString name = sheet.cell;
    for (int n = 1; isForeign(name); n++) name = sheet.cell + '_' + QString::number(n);
    return name;
}

// One that the library has already stays as it is there, also where the user has moved it. The sheet would store one
// that was read only in part over it.
void sheet::useInOpenAccess() {
    const oaView origin = oaPlugInHelper::targetOf({}, this);
    const bool isThere = subComponent && components::isOpenAccess(subComponent->getHome());
    const component kept = oaAPI::getBlock(origin);
    const bool isKept = isKeptFor(origin, kept) &&
                        !oaAPI::existComponent(kept.library.chopped(3), kept.name);  // another one may have the name
    const QString library = isThere ? subComponent->getHome() : isKept ? kept.library : origin.library + ".oa";
    const QString name = isThere ? subComponent->getName() : isKept ? kept.name : ownNameIn(library, origin);
    components::addLib(library);
    if (oaAPI::existComponent(library.chopped(3), name)) {
        subComponent = components::findComponent(name, library);
        if (subComponent && subComponent->isPartial) subComponent = nullptr;
        if (subComponent) {
            const QWriteLocker change(&component::lock);
            const bool isOnlySymbol = subComponent->schematicView.isEmpty() && subComponent->razive.isEmpty();
            if (isOnlySymbol) subComponent->razive = layoutIn(origin);
        }
    } else {
        if (!isThere || !isBlock()) subComponent = components::revive(name, library);
        if (!subComponent) {
            subComponent = components::addComponent(name, library);
            subComponent->readComponent(kept.writeComponent());
        }
        describe(subComponent, this, layoutIn(origin));
        oaAPI::writeSymbol(subComponent);
    }
    if (subComponent) {
        const QWriteLocker change(&component::lock);
        const bool isInItsCell = library == origin.library + ".oa" && name == origin.cell;
        subComponent->schematicView = isInItsCell ? origin.view : origin.name();
    }
    updateSubcell();
}

void sheet::leaveLibrary() {
    properties.clear();
    if (!subComponent || !components::isOpenAccess(subComponent->getHome())) return;
    const component* const original = isBlock() ? subComponent : nullptr;
    subComponent = nullptr;
    if (!original) return;
    subComponent = components::addComponent(original->getName(), components::internalLibrary);
    const QWriteLocker change(&component::lock);
    component own = *original;
    own.library = components::internalLibrary;
    own.schematicView.clear();
    *subComponent = std::move(own);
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

// The user may have given the block another name or library there, which another one may have by now.
component sheet::componentIn(const oaView& target) const {
    const component kept = oaAPI::getBlock(target);
    const QString home = kept.library.chopped(3);
    const bool isKept = isKeptFor(target, kept) && (!oaAPI::existComponent(home, kept.name) ||
                                                    isMadeOf(target, oaAPI::loadComponent(kept.name, home)));
    const bool isInternal = subComponent->getHome() == components::internalLibrary;
    const QReadLocker guard(&component::lock);
    component c = *subComponent;
    if (!isInternal) return c;
    const QString original = cellOfOwnLayout(c);
    if (c.label == c.name || (!original.isEmpty() && c.label == original)) c.label = target.cell;
    if (!original.isEmpty()) c.razive = layoutIn(target);
    c.name = isKept ? kept.name : target.cell;
    c.library = isKept ? kept.library : target.library + ".oa";
    c.schematicView = c.name == target.cell && c.library == target.library + ".oa" ? target.view : target.name();
    if (c.razive.startsWith(ownLayout)) c.razive = layoutIn(target);
    return c;
}
