/*
 * Maps, scales, compares and hashes a single placement of a cell. Comparison and hash belong
 * together: an array with one instance counts as the same placement, so both kinds take their hash
 * from placementHash. The structural variants leave out the position, which the full ones add.
 */
#include "database/cellref.h"

#include "database/cell.h"
#include "database/cellrefArray.h"
#include "database/comparedDesigns.h"
#include "database/elementCount.h"
#include "database/placementHash.h"
#include "geometry/rounding.h"

#include <algorithm>

QString cellref::elementName() {
    return QStringLiteral("reference to \"") + (refCell ? refCell->cellName : QString()) + QStringLiteral("\"  ");
}

void cellref::countSelect(elementCount* count) {
    if (select) count->cellrefs++;
}

void cellref::setPoints(pointArray points) {
    if (!points.isEmpty()) pos = points[0];
}

void cellref::map(strans t) {
    trans *= t;
    pos = t.matrix.map(pos);
}

void cellref::resize(double factor) { pos = QPoint(roundUp(pos->x() * factor), roundUp(pos->y() * factor)); }

// --- identity

bool operator%(const cellref& a, const cellref& b) {
    return comparedDesigns::areEqual(a.refCell, b.refCell) && a.trans == b.trans;
}
bool operator==(const cellref& a, const cellref& b) { return a.pos == b.pos && a % b; }

// So does an array of one column and one row.
static bool placesTheSame(const cellref& r, element* e) {
    if (e->isCellref()) return *e->getCellref() % r;
    const cellrefArray* const array = e->isCellrefArray() ? e->getCellrefArray() : nullptr;
    return array && array->places().count() == 1 && comparedDesigns::areEqual(array->refCell, r.refCell) &&
           array->trans == r.trans;
}

// The cast relies on the test before it, which lets through only references and arrays.
bool cellref::identical(element* e) { return placesTheSame(*this, e) && static_cast<reference*>(e)->pos == pos; }
bool cellref::identicalStructure(element* e) { return placesTheSame(*this, e); }

// Converting a double outside the range is undefined, so it is clamped first: -5 gives 0, and 5e9
// gives 4294967295.
static unsigned int toUnsigned(double v) { return v > 0 ? (unsigned int)(std::min(v, 4294967295.0)) : 0; }

unsigned int placementHash(const reference& r, unsigned int start) {
    // The hash of a text has 64 bits; the sums below would saturate with all of them.
    const unsigned int name = r.refCell ? (unsigned int)(qHash(r.refCell->cellName)) : 0;
    // The sum of name and start wraps as unsigned before it becomes a double. An angle of 90 adds
    // 58770.
    const unsigned int turned = toUnsigned(653.0 * r.trans->angle + (name + start));
    return toUnsigned(67.0 * r.trans->magnification + turned);
}

unsigned int cellref::hashStructure() { return placementHash(*this, 0) + (trans->mirror_x ? 87 : 0); }

// Negative coordinates wrap around, which is well defined for unsigned numbers.
unsigned int cellref::hash() { return hashStructure() + (unsigned int)(pos->x()) + 7 * (unsigned int)(pos->y()); }
