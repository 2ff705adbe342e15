/*
 * Ties a placed device to its component and handles its values, pins, drawing and hit tests.
 * Binding replaces the parameters by the component's own, so values that must survive are saved
 * before and put back by takeValues(). Where no component is found, a placeholder takes its place
 * and remembers name and library as parameters. Geometry is worked out in the symbol's
 * coordinates: points of the sheet are taken relative to the device's point and mapped out through
 * trans, and results come back through onSheet().
 */
#include "schematic/componentPlacement.h"

#include "components/component.h"
#include "components/components.h"
#include "database/element.h"
#include "geometry/pointSum.h"
#include "render/raziveImagePainter.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QSet>

#include <algorithm>
#include <atomic>

const QString componentPlacement::pinPlaces = QStringLiteral("pinPlaces");

// Atomic, so that threads can't draw the same number. The first is 1, which leaves 0 free for
// elements that aren't devices.
quint64 componentPlacement::another() {
    static std::atomic<quint64> last = 0;
    return ++last;
}

componentPlacement::componentPlacement(component* c, QPoint p, const strans& t)
    : pointElement(p), trans(t), cellname(QStringLiteral("")) {
    bind(c);
    labelOffset = usualLabelOffset();
}

componentPlacement::componentPlacement(const QString& name, const QString& library, QPoint p, const strans& t)
    : componentPlacement(nullptr, p, t) {
    bindPlaced(name, library);
    // Set again, because the constructor above ran without a component and got (0, 0).
    labelOffset = usualLabelOffset();
}

void componentPlacement::bindPlaced(const QString& name, const QString& library) {
    components::placedAt place{name, library};
    // Files may have only the name of a component that was given up; the one that replaced it may have it.
    bind(components::findPlaced(name, library == components::deletedLibrary ? QString() : library, &place));
    if (!comp) bindMissing(place.name, place.library);
}

void componentPlacement::bind(component* c) {
    comp = c;
    if (!comp) return;
    parameters = comp->getParameters();
    parameters.detach();  // each placement evaluates its expressions for itself
}

void componentPlacement::bindMissing(const QString& name, const QString& library) {
    // Set directly and not through bind(), which would replace the parameters: the values of a
    // lost component stay.
    comp = components::findComponent(components::placeholderName, components::noLibrary);
    addParameter(QStringLiteral("name"), name);
    addParameter(QStringLiteral("lib"), library);
}

void componentPlacement::loseComponent() {
    // Must come before bindMissing(): after that, getSymbol() would ask the placeholder.
    keptPins = getSymbol();
    bindMissing(comp->getName(), comp->getLibraryBase());
}

void componentPlacement::keepPins(const QString& records) {
    if (!comp || !comp->lacksPins()) return;
    // Pins are added to a copy, as the component's own picture serves its other placements too. If
    // that has pin A and the records have A and B, only B is added.
    const auto known = comp->getSymbol();
    auto picture = known ? known->copy() : std::make_unique<symbol>();
    QSet<QString> names;
    for (const sElement* e : picture->elements())
        if (e->isPortOrBusport()) names += e->getParameter("name");
    const symbol pins(QString(), records);
    for (const sElement* pin : pins.elements())
        if (!names.contains(pin->getParameter("name"))) picture->addElement(pin->copy());
    keptPins = std::move(picture);
}

QString componentPlacement::getPins() const {
    QString records;
    if (const auto picture = getSymbol())
        for (const sElement* e : picture->elements())
            if (e->isPortOrBusport()) records += e->write();
    return records;
}

// Once the component has pins of its own, its symbol is used again, though keptPins is still set.
bool componentPlacement::showsKeptPins() const { return keptPins && comp && comp->lacksPins(); }

// The twin has the same identity, so it counts as the same device until becomeAnother() is called.
// It also shares keptPins.
std::unique_ptr<sElement> componentPlacement::copy() const {
    auto twin = std::make_unique<componentPlacement>(*this);
    twin->parameters.detach();
    return twin;
}

bool componentPlacement::isMissing() const {
    return comp && comp == components::findComponent(components::placeholderName, components::noLibrary);
}

void componentPlacement::takeParameters() {
    // Saved first, since bind() overwrites the parameters.
    const QList<componentParameter> values = parameters;
    bind(comp);
    takeValues(values);
}

// A parameter that has another name by now, or the same in other letters, takes the value from before, unless there is
// a newer one.
void componentPlacement::takeValues(const QList<componentParameter>& values) {
    if (!comp) return;
    QReadLocker lock(&component::lock);
    const QMap<QString, QString> renamed = comp->renamedParameters;
    lock.unlock();
    for (const componentParameter& value : values) {
        const QString now =
            existParameter(value.name) ? QString() : renamed.value(value.name, spelledParameter(value.name));
        // If "w" is now called "Width", the value of "w" goes to "Width", but not when the values
        // hold a "Width" themselves. Otherwise the value stays under its old name, as an
        // additional parameter if the component has none of that name.
        const bool isMeant = existParameter(now) && !std::ranges::count(values, now, &componentParameter::name);
        addParameter(isMeant ? now : value.name, value.getExactValue());
    }
}

QString componentPlacement::prefix() const {
    if (!comp) return QStringLiteral("copy");
    const QString& name = devicename;
    if (isMissing() && !name.isEmpty()) {  // the component would have named it alike
        qsizetype end = name.size();
        while (end > 0 && name[end - 1].isDigit()) end--;
        // Without the digits at its end: "M12" gives "M".
        return name.left(end);
    }
    const QReadLocker lock(&component::lock);
    return comp->prefix;
}

std::shared_ptr<symbol> componentPlacement::getSymbol() const {
    return showsKeptPins() ? keptPins : comp ? comp->getSymbol() : nullptr;
}

QPoint componentPlacement::usualLabelOffset() const {
    // One number tells both angle and mirroring: 90 degrees are passed as 90, or as -270 when
    // mirrored.
    return comp ? comp->getDefaultOffset(trans.getAngle() - (trans.getMirror_x() ? 360 : 0)) : QPoint();
}

// --- pictures and geometry

strans componentPlacement::turned(strans view) const {
    // The order matters, as mirroring reverses the sense of a rotation. The device's place isn't
    // included: callers move the view to the point first.
    if (trans.getMirror_x()) view.toggleMirror_x();
    view.rotate(trans.getAngle());
    view.scale(trans.getScale());
    return view;
}

void componentPlacement::paint(raziveImagePainter* painter) const {
    if (!comp) return;
    const strans before = painter->trans;
    strans here = before;
    here.translate(point.x(), point.y());
    painter->setTrans(turned(here));
    comp->paint(painter);
    if (showsKeptPins())
        for (const sElement* e : keptPins->elements())
            if (e->isPortOrBusport()) e->paint(painter);
    // Still the view without mirroring, rotation and scale, because turned() worked on its own
    // copy. So the label stays upright.
    here.translate(labelOffset.x(), labelOffset.y());
    painter->setTrans(here);
    comp->paintLabels(painter, this);
    painter->setTrans(before);
}

void componentPlacement::paintHighlighted(QPainter* painter, const strans& t) const {
    if (!comp) return;
    strans here = t;
    here.translate(point.x(), point.y());
    comp->paintHighlighted(painter, turned(here));
    setInk(painter, setup::highlightColor, false);
    for (const auto& [place, line] : comp->shownLabel(this)) drawLabel(painter, t, line, sum(labelOffset, place));
}

void componentPlacement::map(const strans& t) {
    trans *= t;
    // labelOffset is left alone: the label follows the point but keeps its offset from it.
    point = t.matrix.map(point);
}

// Whether p lies so near to the border of a symbol that it may be on a wire there, as that from a transistor's gate to
// its drain. At a pin it isn't: wires lead away from that.
static bool isAtEdge(QRect size, int inside, const pointArray& pins, QPoint p) {
    const int width = size.right() - size.left(), height = size.top() - size.bottom();
    const auto isNear = [p](QPoint pin) { return element::distance(p, pin) < 5; };
    // In a symbol of 40 by 12 units the edge is 3 units wide, so that a small symbol keeps a
    // middle to click on. Within 5 units of a pin nothing counts as edge.
    return inside < std::min({5, width / 4, height / 4}) && !std::ranges::any_of(pins, isNear);
}

// A click into the symbol means the component, whatever else lies near, but for a wire along its edge. So does one on
// its name and values, but for lines that run through them.
double componentPlacement::pointDistance(QPoint p) const {
    const double d = distanceTo(p);
    if (!comp || d > 200) return d;
    const QRect size = comp->getSymbolSize();
    if (const QPoint in = trans.mapOut(p - point); element::pointInRect(in, size)) {
        const int inside =
            std::min({in.x() - size.left(), size.right() - in.x(), in.y() - size.bottom(), size.top() - in.y()});
        // Dividing by 100 makes a distance of 30 count as 0.3, ahead of most neighbours. One unit
        // inside the edge counts as 4, so a wire right under the pointer wins.
        return isAtEdge(size, inside, getSnapPoints(), p) ? inside + 3 : d / 100;
    }
    const auto isHit = [&](const auto& line) {
        return isOnText(p, line.second, sum(labelOffset, line.first) + belowFreeText);
    };
    return std::ranges::any_of(comp->shownLabel(this), isHit) ? 5 : d;
}

QPoint componentPlacement::onSheet(QPoint p) const { return sum(trans.mapIn(p), point); }

pointArray componentPlacement::getSnapPoints() const {
    const auto picture = getSymbol();
    if (!picture) return {};
    pointArray points = picture->getPorts();
    for (QPoint& p : points) p = onSheet(p);
    return points;
}

bool componentPlacement::wirePoint(QPoint p) {
    const auto picture = getSymbol();
    return picture && picture->portPoint(trans.mapOut(p - point));
}

bool componentPlacement::snap(QPoint* p, double* best, bool busPorts) const {
    const auto picture = getSymbol();
    if (!picture) return false;
    QPoint pin = trans.mapOut(*p - point);
    if (!(busPorts ? picture->snapBusPort(&pin, *best) : picture->snapPort(&pin, *best))) return false;
    // The distance is measured on the sheet, since the symbol may be magnified, and before *p is
    // overwritten, or it would be 0. Without a hit, *p stays as it was.
    const QPoint place = onSheet(pin);
    *best = element::distance(*p, place);
    *p = place;
    return true;
}

bool componentPlacement::snapWire(QPoint* p, double* best) const { return snap(p, best, false); }
bool componentPlacement::snapBus(QPoint* p, double* best) const { return snap(p, best, true); }

void componentPlacement::toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const {
    if (comp) comp->toRazive(c, this);
}

bool operator!=(const componentPlacement& a, const componentPlacement& b) {
    // The records are compared last, as they have to be written out for it; a difference in
    // component or cell spares that.
    return a.comp != b.comp || a.cellname != b.cellname || a.write() != b.write();
}
