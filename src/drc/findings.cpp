/*
 * Reduces a shape to the corners of its box, so that a finding no longer depends on the element it
 * came from.
 */
#include "drc/findings.h"

#include "database/element.h"
#include "geometry/extent.h"
#include "geometry/rectangle.h"

void findings::add(kind which, const QRect& box) {
    all.push_back({which, rectangle::lower(box), rectangle::upper(box), 0, 0});
}

void findings::add(kind which, element& e) {
    extent box;
    e.minimum(&box.lower);
    e.maximum(&box.upper);
    // An empty extent becomes a zero box at the origin.
    if (box.isEmpty()) box = {{}, {}};
    add(which, rectangle::between(box.lower, box.upper));
}

void findings::reportFirst(element& e) { add(first, e); }
void findings::reportFirstInList(element& e) { add(firstInList, e); }
