#include "drc/findings.h"

#include "database/element.h"
#include "geometry/extent.h"

void findings::addWhole(kind which, element& e) {
    extent box;
    e.minimum(&box.lower);
    e.maximum(&box.upper);
    if (box.isEmpty()) box = {{}, {}};
    all.push_back({which, box.lower, box.upper, 0, 0});
}

void findings::reportFirst(element& e) { addWhole(first, e); }
void findings::reportSecond(element& e) { addWhole(second, e); }
void findings::reportFirstInList(element& e) { addWhole(firstInList, e); }
