#include "database/cellEditing.h"
#include "database/nearestSearch.h"

#include <QSet>

namespace {

// Among equally near elements one that contains the point is better than one with the point beside it, and a shape is
// better than a reference.
enum rank { insideShape, insideReference, beside, apart };

class rankedSearch : public nearestSearch {
 public:
    rank best = apart;

    // Returns whether the element is the new best one.
    bool compare(elementList* n, QPoint p, double d) {
        if (d > distance) return false;
        element* e = n->thisElement;
        const bool nearer = d < distance;
        if (nearer) best = apart;
        const bool touches = best == apart && e->pointNearElement(p);
        if (touches) best = beside;
        const bool contains = best != insideShape && e->pointInsideElement(p);
        if (contains) best = isReference(e) ? insideReference : insideShape;
        if (!nearer && !touches && !contains) return false;
        take(n, d);
        return true;
    }
};

}  // namespace

elementList* cell::nearestElement(QPoint p) {
    rankedSearch search;
    for (elementList* n = firstElement; n; n = n->nextElement)
        if (n->thisElement) search.compare(n, p, n->thisElement->nearestDistance(p));
    return search.node;
}

elementList* cell::nearestElement(QPoint p, QPoint* found, bool limited) {
    rankedSearch search;
    if (limited) search.limit(10000);
    for (elementList* n = firstElement; n; n = n->nextElement) {
        element* e = n->thisElement;
        if (!e) continue;
        if (search.gaveUp()) return nullptr;
        if (!search.worthMeasuring(e, p)) continue;
        QPoint point;
        const double d = e->nearestDistancePoint(p, &point);
        if (search.compare(n, p, d)) *found = point;
    }
    return search.node;
}

elementList* cell::nearestForm(QPoint p, bool limited) {
    nearestSearch search;
    if (limited) search.limit(10000);
    for (elementList* n = firstElement; n; n = n->nextElement) {
        element* e = n->thisElement;
        if (!e || isReference(e)) continue;
        if (search.gaveUp()) return nullptr;
        if (!search.worthMeasuring(e, p)) continue;
        const double d = e->nearestDistance(p);
        if (d < search.distance || (d == search.distance && e->pointInsideElement(p))) search.take(n, d);
    }
    return search.node;
}

elementList* cell::nearestCell(QPoint p, bool limited) {
    nearestSearch search;
    if (limited) search.limit(10000);
    for (elementList* n = firstElement; n; n = n->nextElement) {
        element* e = n->thisElement;
        if (!e || !isReference(e)) continue;
        if (search.gaveUp()) return nullptr;
        if (!search.worthMeasuring(e, p)) continue;
        const double d = e->nearestDistance(p);
        if (d < search.distance) search.take(n, d);
    }
    return search.node;
}

elementList* cell::nearestCell(QPoint p, QList<element*> exclude, bool otherCell) {
    const QSet<element*> excluded(exclude.begin(), exclude.end());
    QSet<QString> excludedCells;
    if (otherCell)
        for (element* e : exclude)
            if (e->depend()) excludedCells.insert(e->depend()->cellName);
    nearestSearch search;
    for (elementList* n = firstElement; n; n = n->nextElement) {
        element* e = n->thisElement;
        if (!e || !isReference(e) || excluded.contains(e)) continue;
        const double d = e->nearestDistance(p);
        if (d >= search.distance) continue;
        if (otherCell && (!e->depend() || excludedCells.contains(e->depend()->cellName))) continue;
        search.take(n, d);
    }
    if (!search.node && otherCell) return nearestCell(p, exclude, false);
    return search.node;
}

// The first match behind start, going on from the head after the end.
template <class Matches>
static elementList* nextAround(elementList* first, elementList* start, Matches matches) {
    if (!start) return nullptr;
    for (elementList* from : {start->nextElement, first})
        for (elementList* n = from; n && n != start; n = n->nextElement)
            if (n->thisElement && matches(n->thisElement)) return n;
    return start;
}

elementList* cell::identicalPoint(elementList* start, QPoint p) {
    return nextAround(firstElement, start, [p](element* e) {
        if (isReference(e)) return false;
        QPoint vertex;
        return e->nearestDistance(p, &vertex) < 1e99 && vertex == p;
    });
}

elementList* cell::identicalElementPoint(elementList* start, QPoint p) {
    return nextAround(firstElement, start, [p](element* e) {
        QPoint point;
        return e->nearestDistancePoint(p, &point) < 1e99 && point == p;
    });
}
