/*
 * Takes the box of an element from the polygon of a wide path that has a slanted segment, and
 * otherwise from the element's own minimum, maximum or paint figures.
 */
#include "geometry/outlineExtent.h"

#include "database/path.h"

// Right angles between upright and level segments end where the half width does.
static bool isUpright(const pointArray& line) {
    for (qsizetype i = 1; i < line.size(); i++)
        if (line.at(i - 1).x() != line.at(i).x() && line.at(i - 1).y() != line.at(i).y()) return false;
    return true;
}

extent outlineExtent(element& e) {
    extent box;
    const path* wire = e.isPath() && e.getWidth() > 0 ? e.getPath() : nullptr;
    // One slanted segment, say (0,0) to (5,3), sends the whole wire through toPolygon().
    if (wire && !isUpright(wire->points)) {
        for (QPoint p : wire->toPolygon(false)) box.add(p);
    } else {
        e.minimum(&box.lower);
        e.maximum(&box.upper);
    }
    return box;
}

extent paintedExtent(const element& e) {
    extent box;
    unsigned long long shapes = 0;
    e.paintInfo(&box.lower, &box.upper, &shapes);
    return box;
}
