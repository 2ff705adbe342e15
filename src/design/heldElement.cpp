/*
 * Keeps a copy of an element in one address, whose lowest bit tells what is there: even for a
 * whole element, odd for the bare contents of a polygon. The constructor chooses the form, and the
 * other methods ask isWhole before they follow the address. The object owns what it points to. For
 * an exchange with a living element, fits has to be asked first.
 */
#include "design/heldElement.h"

#include "database/cellEditing.h"
#include "database/elementKinds.h"

#include <algorithm>
#include <typeinfo>

struct heldElement::contents {
    storedPoints points;
    bool select;
    short layerNum, datatype;

    static void* operator new(std::size_t size) { return shapeMemory::take(size); }
    static void operator delete(void* p, std::size_t size) { shapeMemory::give(p, size); }
};

static QList<propertyItem> propertiesOf(const element* e, bool withNodes) {
    if (withNodes || e->properties.isEmpty()) return e->properties;
    const changeMarks::copying unseen;
    // Nodes are cleared on a throwaway polygon that has the same properties, so the element itself
    // keeps its own.
    polygon bare;
    bare.properties = e->properties;
    bare.clearNode();
    return bare.properties;
}

// Null when there is more to it.
static const polygon* plain(const element* e, bool withNodes = true) {
    // The exact type counts: a class derived from polygon may have more than contents can hold.
    if (typeid(*e) != typeid(polygon) || !propertiesOf(e, withNodes).isEmpty()) return nullptr;
    const auto* p = static_cast<const polygon*>(e);
    return p->pointSelect.any() ? nullptr : p;
}

heldElement::heldElement(element* e) {
    const polygon* p = plain(e);
    // Allocated addresses are even, so adding 1 marks them as contents, and held takes it off
    // again.
    address = p ? std::uintptr_t(new contents{p->points, p->select, p->layerNum, p->datatype}) + 1
                : std::uintptr_t(exactCopy(e).release());
}

heldElement::heldElement(const heldElement& other)
    : address(other.isWhole() ? std::uintptr_t(exactCopy(other.whole()).release())
                              : std::uintptr_t(new contents(*other.held())) + 1) {}

// After a move the address is 0, which counts as whole, and deleting null does nothing.
heldElement::~heldElement() {
    if (isWhole())
        delete whole();
    else
        delete held();
}

std::unique_ptr<element> heldElement::make() const {
    if (isWhole()) return exactCopy(whole());
    const contents& c = *held();
    auto e = std::make_unique<polygon>(c.points, c.layerNum, c.datatype);
    e->select = c.select;
    return e;
}

// True when only parts of it are selected, not the element as such.
static bool hasMarks(element* e) { return !e->select && e->hasSelection(); }

bool heldElement::fits(element* e) const {
    if (!isWhole()) return plain(e);
    element* const own = whole();
    return typeid(*e) == typeid(*own) && !hasMarks(e) && !hasMarks(own);
}

// Only after fits, as the casts don't check the type. Both sides keep valid contents, so a second
// exchange brings back the first state.
void heldElement::exchange(element* e) noexcept {
    if (isWhole())
        return inItsKind(*e, [this]<class Kind>(Kind& own) { std::swap(own, static_cast<Kind&>(*whole())); });
    auto* p = static_cast<polygon*>(e);
    contents& c = *held();
    std::swap(p->points, c.points);
    c.select = std::exchange(p->select, c.select);
    c.layerNum = std::exchange(p->layerNum, c.layerNum);
    c.datatype = std::exchange(p->datatype, c.datatype);
}

static bool areSame(const storedPoints& a, const storedPoints& b) {
    // Two rectangles are compared by their dimensions, without a walk over points.
    if (a.isRectangle() && b.isRectangle()) return a.dimension() == b.dimension();  // as most
    return std::ranges::equal(pointView(a), pointView(b));
}

// Contents were made from a polygon without properties, so e must be as plain, apart from its
// nodes if they don't count. The select flag is left out on purpose.
bool heldElement::isSame(element* e, bool withNodes) const {
    if (!isWhole()) {
        const polygon* p = plain(e, withNodes);
        const contents& c = *held();
        return p && p->layerNum == c.layerNum && p->datatype == c.datatype && areSame(p->points, c.points);
    }
    element* const own = whole();
    return typeid(*e) == typeid(*own) && e->layerNum == own->layerNum && e->datatype == own->datatype &&
           propertiesOf(e, withNodes) == propertiesOf(own, withNodes) && interchangeable(own, e);
}

cell* heldElement::placed() const { return isWhole() ? whole()->depend() : nullptr; }
