/*
 * Fills, copies and destroys sheets, and works out the dots that mark connections when one is
 * painted. The add methods wrap their input in a new element and pass it to addElement; a
 * component that isGround accepts becomes a ground element on the way. For the dots, elements
 * report to a junctions collector, from which take fetches the result. Painting draws the elements
 * first, then the dots of wires and pins, and those of buses last.
 */
#include "schematic/sheet.h"

#include "components/component.h"
#include "components/components.h"
#include "database/scriptHandles.h"
#include "render/raziveImagePainter.h"
#include "schematic/bus.h"
#include "schematic/componentPlacement.h"
#include "schematic/ground.h"
#include "schematic/wire.h"
#include "schematic/wireLabel.h"

#include <QFileInfo>

sheet::sheet(const QString& name, const QString& body) : sheetName(name) { read(body); }

sheet::~sheet() {
    // Handles of scripts are ended while the sheet is still whole. The component itself lives on
    // in the registry.
    scriptHandles::end(this);
    removeComponent();
}

std::unique_ptr<sheet> sheet::copy() const {
    // The twin gets neither home nor component, so destroying it can't give up the block of the
    // original.
    auto twin = std::make_unique<sheet>();
    twin->sheetName = sheetName;
    twin->storedNets = storedNets;
    sElementList** end = &twin->firstElement;
    for (const sElement* e : elements()) {
        *end = new sElementList{e->copy().release(), nullptr, twin.get()};
        // Keeping the last link preserves the order of the elements without walking the chain for
        // each.
        end = &(*end)->nextElement;
    }
    return twin;
}

// The components of a library are there for everyone.
void sheet::removeComponent() {
    if (subComponent && subComponent->getLibrary() == components::internalLibrary)
        subComponent->setLibrary(components::deletedLibrary);
}

bool sheet::isGround(const component* c) {
    // Null is no ground. The folder and extension of the library don't matter, only its base name.
    return c && c->getName() == u"ground" && QFileInfo(c->getHome()).baseName() == u"devices";
}

sElement* sheet::addPlacement(component* c, QPoint p, const strans& t) {
    // A ground takes just the point; the transformation is dropped.
    return isGround(c) ? addGround(p) : addElement(std::make_unique<componentPlacement>(c, p, t));
}
sElement* sheet::addPlacement(const QString& name, const QString& library, QPoint p, const strans& t) {
    // The placement is made first because it looks up the component; if that turns out to be the
    // ground, it is thrown away.
    auto placed = std::make_unique<componentPlacement>(name, library, p, t);
    return isGround(placed->comp) ? addGround(p) : addElement(std::move(placed));
}
sElement* sheet::addGround(QPoint p) { return addElement(std::make_unique<ground>(p)); }
sElement* sheet::addWire(pointArray points) { return addElement(std::make_unique<wire>(points)); }
sElement* sheet::addBus(pointArray points) { return addElement(std::make_unique<bus>(points)); }
sElement* sheet::addWireLabel(QPoint p) { return addElement(std::make_unique<wireLabel>(p, QString())); }

pointArray sheet::getWireDots() const {
    junctions dots;
    for (const sElement* e : elements()) e->getWireDots(&dots);
    return dots.take();
}

pointArray sheet::getBusDots() const {
    junctions dots;
    for (const sElement* e : elements()) e->getBusDots(&dots);
    return dots.take();
}

// What lies on the middle of a wire looks the same whether it is connected or not.
pointArray sheet::getPinDots() const {
    QSet<QPoint> inner;
    for (const sElement* e : elements()) {
        const pointArray line = e->isWire() ? e->getPoints() : pointArray();
        // The ends are left out: of four points the second and third count, of two none.
        for (qsizetype i = 1; i + 1 < line.size(); i++) inner += line[i];
    }
    pointArray dots;
    if (inner.isEmpty()) return dots;
    // Ports and grounds count with their own point only, other elements with all their snap
    // points.
    for (const sElement* e : elements())
        for (const QPoint p : e->isGround() || e->isPort() ? pointArray{e->getPoint()} : e->getSnapPoints())
            if (inner.contains(p)) dots.append(p);
    return dots;
}

// Where pieces of a bus meet below a wire, a dot would look as if that branched off.
static bool isOnlyCrossed(const sheet& s, QPoint joint) {
    bool isCrossed = false;
    for (const sElement* e : s.elements()) {
        if (!e->isWire()) continue;
        const auto& line = static_cast<const wire&>(*e);
        // A vertex of a wire at the joint means that it connects there, which outweighs any wire
        // that merely passes.
        if (line.points.contains(joint)) return false;
        isCrossed = isCrossed || line.passes(joint) >= 0;
    }
    return isCrossed;
}

pointArray sheet::getBranchDots() const {
    junctions dots;
    for (const sElement* e : elements()) e->getWireDots(&dots);
    // This result is dropped on purpose; the same collector then goes on with the buses.
    dots.take();  // where only wires meet
    for (const sElement* e : elements()) e->getBusDots(&dots);
    pointArray found = dots.take();
    // A fresh collector sees the buses alone, so a dot goes only where they meet by themselves and
    // a wire just passes.
    const pointArray joints = getBusDots();
    found.removeIf([&](QPoint p) { return joints.contains(p) && isOnlyCrossed(*this, p); });
    return found;
}

void sheet::paint(raziveImagePainter* painter) const {
    for (const sElement* e : elements()) {
        // Asked before each element, so a long drawing stops early, and then without dots.
        if (painter->aborted()) return;
        e->paint(painter);
    }
    for (QPoint p : getWireDots() + getPinDots()) painter->drawDot(p, setup::wireColor.rgb());
    for (QPoint p : getBranchDots()) painter->drawDot(p, setup::busColor.rgb());
}

void sheet::toRazive(cell* target) const {
    // Both sets are shared by all elements of this one call.
    QSet<QPoint> wires, buses;
    for (const sElement* e : elements()) e->toRazive(target, &wires, &buses);
}

void sheet::moveRect(QRect r, QPoint offset) {
    for (sElement* e : elements()) e->moveRect(r, offset);
}

void sheet::cleanCellnames() {
    for (sElement* e : elements()) e->cleanCellnames();
}
