#include "database/cellEditing.h"
#include "database/hastyMeasures.h"
#include "database/nearestSearch.h"
#include "database/nodePicking.h"
#include "database/reference.h"
#include "database/textPicking.h"
#include "database/visibility.h"

#include <QSet>

#include <algorithm>
#include <array>
#include <typeinfo>
#include <unordered_map>
#include <utility>

namespace {

// Among equally near elements one that contains the point is better than one with the point beside it, and a shape is
// better than a reference.
enum rank { insideShape, insideReference, beside, apart };

class rankedSearch : public nearestSearch {
 public:
    rank best = apart;

    // Returns whether the element is the new best one.
    bool compare(elementList* n, QPoint p, double d) {
        if (d > distance || d > 1e99) return false;  // beyond that it is hidden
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
    searchAround(this, p, &search, [p](rankedSearch& s, elementList* n) {
        return s.worthMeasuring(n->thisElement, p) && s.compare(n, p, n->thisElement->nearestDistance(p));
    });
    return search.node;
}

namespace {

struct rankedPoint : rankedSearch {
    QPoint point;
};

}  // namespace

elementList* cell::nearestElement(QPoint p, QPoint* found, bool limited) {
    rankedPoint search;
    if (limited) search.limit(10000);
    const auto look = [p](rankedPoint& s, elementList* n) {
        if (!s.worthMeasuring(n->thisElement, p)) return false;
        QPoint point;
        const double d = n->thisElement->nearestDistancePoint(p, &point);
        const bool better = s.compare(n, p, d);
        if (better) s.point = point;
        return better;
    };
    if (!searchAround(this, p, &search, look)) return nullptr;
    if (search.node) *found = search.point;
    return search.node;
}

elementList* cell::nearestForm(QPoint p, bool limited) {
    nearestSearch search;
    if (limited) search.limit(10000);
    const auto look = [p](nearestSearch& s, elementList* n) {
        element* e = n->thisElement;
        if (!s.worthMeasuring(e, p) || isReference(e)) return false;
        const double d = e->nearestDistance(p);
        if (d > 1e99) return false;  // hidden
        const bool better = d < s.distance || (d == s.distance && e->pointInsideElement(p));
        if (better) s.take(n, d);
        return better;
    };
    return searchAround(this, p, &search, look, shapesOnly) ? search.node : nullptr;
}

template <class IsOffered>
static bool searchReferences(cell* c, QPoint p, nearestSearch* search, IsOffered isOffered) {
    const auto look = [&isOffered, p](nearestSearch& s, elementList* n) {
        element* e = n->thisElement;
        if (!isReference(e) || !isOffered(e) || !s.worthMeasuring(e, p)) return false;
        const double d = e->nearestDistance(p);
        const bool better = d < s.distance;
        if (better) s.take(n, d);
        return better;
    };
    return searchAround(c, p, search, look, referencesOnly);
}

elementList* cell::nearestCell(QPoint p, bool limited) {
    nearestSearch search;
    if (limited) search.limit(10000);
    return searchReferences(this, p, &search, [](element*) { return true; }) ? search.node : nullptr;
}

elementList* cell::nearestCell(QPoint p, QList<element*> exclude, bool otherCell) {
    const QSet<element*> excluded(exclude.begin(), exclude.end());
    QSet<QString> excludedCells;
    if (otherCell)
        for (element* e : exclude)
            if (e->depend()) excludedCells.insert(e->depend()->cellName);
    nearestSearch search;
    searchReferences(this, p, &search, [&](element* e) {
        return !excluded.contains(e) && (!otherCell || (e->depend() && !excludedCells.contains(e->depend()->cellName)));
    });
    if (!search.node && otherCell) return nearestCell(p, exclude, false);
    return search.node;
}

// The first match behind start that has a point there, going on from the head after the end.
template <class Matches>
static elementList* nextAt(QPoint p, cell* c, elementList* start, Matches matches) {
    if (!start) return nullptr;
    std::vector<chainPart> parts{{c->firstElement, nullptr}};
    if (start->thisElement && matches(start->thisElement)) parts = knownRows::found(c).at({p});
    elementList* before = nullptr;
    bool isBehind = false;
    for (const chainPart& part : parts) {
        int left = part.nodes ? part.nodes : -1;
        for (elementList* n = part.first; n && n != part.end && left--; n = n->nextElement) {
            if (n == start) {
                isBehind = true;
            } else if ((isBehind || !before) && n->thisElement && matches(n->thisElement)) {
                if (isBehind) return n;
                before = n;
            }
        }
    }
    return before ? before : start;
}

elementList* cell::identicalPoint(elementList* start, QPoint p) {
    return nextAt(p, this, start, [p](element* e) {
        if (isReference(e)) return false;
        QPoint vertex;
        return e->nearestDistance(p, &vertex) < 1e99 && vertex == p;
    });
}

elementList* cell::identicalElementPoint(elementList* start, QPoint p) {
    return nextAt(p, this, start, [p](element* e) {
        QPoint point;
        return e->nearestDistancePoint(p, &point) < 1e99 && point == p;
    });
}

// --- by the mouse

// Whether the point lies in the frame of a placed cell.
static bool surrounds(reference* r, QPoint p) {
    if (r->isCellref()) return r->pointInsideElement(p);
    bool found = false;
    extent here;
    here.add(p);
    r->places().touching(here, r->instanceExtent(), [&](int, int) { found = true; });
    return found;
}

namespace {

// What the pointer touches. While there is nothing, a placed cell that it nearly does, then one around it, and without
// any the nearest of all.
struct pointerSearch {
    enum rank { touched, close, around, elsewhere, none };
    struct candidate : rankedSearch {
        picked found;
    };

    const cell* const in;
    const QPoint p;
    const int reach;
    std::array<candidate, none> best{};
    std::unordered_map<cell*, bool> seen{};
    // Where arrays of arrays lie over each other, millions of places may have the point.
    std::shared_ptr<std::atomic<int>> left = std::make_shared<std::atomic<int>>(300'000);

    rank found() const {
        const auto isFound = [](const candidate& c) { return c.node; };
        return rank(std::ranges::find_if(best, isFound) - best.begin());
    }
    bool gaveUp() const { return hastyMeasures::areOver(); }
    void lookWithin(double known) { best[elsewhere].lookWithin(known); }
    double reached() const {
        if (found() >= elsewhere) return std::max(best[elsewhere].distance, double(reach));
        return std::min(best[touched].distance, double(reach));
    }

    // The markers of a rule check lie over the shapes that are to be mended.
    rank rankOf(element* e) const {
        auto* const placed = isReference(e) ? static_cast<reference*>(e) : nullptr;
        if (!placed) return isSeenNear(e, p, reach, *left) ? touched : elsewhere;
        if (placed->marksErrorsOf(in)) return elsewhere;
        if (isSeenNear(e, p, 0, *left)) return touched;
        return isSeenNear(e, p, reach, *left) ? close : surrounds(placed, p) ? around : elsewhere;
    }
    bool isHidden(element* e) {
        if (!isReference(e)) return false;  // it tells by its distance
        const auto [known, isNew] = seen.try_emplace(e->depend());
        if (isNew) known->second = isSeen(e->depend());
        return !known->second;
    }
    bool look(elementList* n) {
        element* const e = n->thisElement;
        const candidate& nearest = best[elsewhere];
        if (nearest.distance >= reach && !nearest.worthMeasuring(e, p) && !e->isPath()) return false;  // most are far
        if (isReference(e) && e->nearestDistance(p) > best[touched].distance) return false;
        const rank own = rankOf(e);
        if (own > found() || (own == elsewhere && !nearest.worthMeasuring(e, p))) return false;
        return offer(own, n);
    }
    bool offer(rank own, elementList* n) {
        element* const e = n->thisElement;
        QPoint corner;
        const double d = e->nearestDistancePoint(p, &corner);
        if (d > best[own].distance || (own != touched && isHidden(e)) || !best[own].compare(n, p, d)) return false;
        best[own].found = {n, corner};
        return true;
    }
};

}  // namespace

// A limited one gives up also within the cells that are placed there.
template <class IsOffered>
static bool searchUnder(pointerSearch* search, cell* c, pickKinds kinds, bool limited, IsOffered isOffered) {
    QElapsedTimer clock;
    clock.start();
    const hastyMeasures hasty([&] { return limited && clock.elapsed() > nearestSearch::longest; });
    const auto look = [&](pointerSearch& s, elementList* n) { return isOffered(n->thisElement) && s.look(n); };
    return searchAround(c, search->p, search, look, kinds) && !search->gaveUp();
}

// What may have letters at a point, unless that is too much to look at while the pointer moves.
static std::vector<chainPart> textsAround(cell* c, QPoint p, int reach) {
    constexpr quint64 tooMany = 100'000;
    if (c->isTextless()) return {};
    const knownRows known(c);
    std::vector<chainPart> parts = known.others();
    quint64 count = c->nodeCount;
    for (const knownRows::row& r : known) {
        if (r->showsTexts && r->places.distance(p) <= reach)
            parts.push_back({r->first, r->last->nextElement, r->elements()});
        else
            count -= std::min(count, quint64(r->elements()));
    }
    return count > tooMany ? std::vector<chainPart>() : parts;
}

// A text is touched where its letters are, and these may be far from its place.
static void offerTexts(pointerSearch* search, cell* c, double scale) {
    constexpr int longest = 500;  // pixels
    const auto add = [=](std::vector<elementList*>& found, elementList* n) {
        if (showsLettersAt(n->thisElement, search->p, scale)) found.push_back(n);
    };
    const std::vector<chainPart> parts = textsAround(c, search->p, saturate(longest / scale));
    for (elementList* n : listInRuns<std::vector<elementList*>>(parts, add)) search->offer(search->touched, n);
}

picked elementUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited, double scale) {
    pointerSearch search{c, p, reach};
    const auto isOffered = [kinds](element* e) {
        return kinds == everything || kinds & (isReference(e) ? referencesOnly : shapesOnly);
    };
    if (!searchUnder(&search, c, kinds, limited, isOffered)) return {};
    if (scale > 0 && kinds & shapesOnly) offerTexts(&search, c, scale);
    if (search.found() == search.none) return {};
    return search.best[search.found()].found;
}

picked elementUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited) {
    return elementUnderPointer(c, p, reach, kinds, limited, 0);
}

bool touchesOnlyUnselected(cell* c, element* e, QPoint p, int reach) {
    if (e->select) return false;
    pointerSearch search{c, p, reach};
    search.lookWithin(reach);
    searchUnder(&search, c, everything, false, [](const element* other) { return other->select; });
    return search.rankOf(e) < std::min(search.found(), search.elsewhere);
}

picked nodeUnderPointer(cell* c, QPoint p, int reach, bool limited) {
    pointerSearch search{c, p, reach};
    search.lookWithin(reach);
    const auto hasNode = [](element* e) { return !isReference(e) && e->getNode() >= 0; };
    if (searchUnder(&search, c, shapesOnly, limited, hasNode) && search.found() == search.touched)
        return search.best[search.touched].found;
    for (const pickKinds kinds : {shapesOnly, referencesOnly}) {
        pointerSearch other{c, p, reach};
        other.lookWithin(reach);
        if (!searchUnder(&other, c, kinds, limited, [](element*) { return true; })) return {};
        if (other.found() <= other.close) return other.best[other.found()].found;
    }
    return elementUnderPointer(c, p, reach, shapesOnly, limited);
}

// --- by what it is

static bool isArea(const element* e) { return e->isBox() || e->isPolygon(); }

// Each time that the clean-up sees some finely drawn outlines, it finds more points to take away: in a file that was
// saved, and in a macro.
static pointArray outlineOf(element* e, bool cleans) {
    pointArray points = e->getPoints();
    if (e->isBox()) {
        const QPoint a = points.at(0), b = points.at(1);
        return {a, {a.x(), b.y()}, b, {b.x(), a.y()}, a};
    }
    for (qsizetype before = 0; cleans && points.size() != before;) {
        before = points.size();
        points.clean();
    }
    return points;
}

// A file may begin an outline or a wire elsewhere than the design that was saved.
static bool hasOutline(element* e, const pointArray& outline, bool cleans) {
    pointArray own = outlineOf(e, cleans);
    if (own.size() != outline.size()) return false;
    const auto fits = [&] { return isArea(e) ? own.identical(outline) : own == outline; };
    if (fits()) return true;
    std::reverse(own.begin(), own.end());
    return !isReference(e) && fits();
}

static elementList* elementLike(cell* c, element* other, bool cleans) {
    const pointArray outline = outlineOf(other, cleans);
    if (outline.isEmpty()) return nullptr;
    elementList* best = nullptr;
    std::pair<bool, bool> bestLikeness;
    const auto look = [&](elementList* n) {
        element* e = n->thisElement;
        if (typeid(*e) != typeid(*other) && !(isArea(e) && isArea(other))) return;
        if (isReference(e) ? e->depend() != other->depend() : e->layerNum != other->layerNum) return;
        if (!hasOutline(e, outline, cleans)) return;
        const std::pair likeness(e->identical(other), e->select == other->select);
        if (best && likeness <= bestLikeness) return;
        best = n;
        bestLikeness = likeness;
    };
    for (const chainPart& part : knownRows::found(c).at({outline.first()})) {
        int left = part.nodes ? part.nodes : -1;
        for (elementList* n = part.first; n && n != part.end && left--; n = n->nextElement)
            if (n->thisElement) look(n);
    }
    return best;
}

elementList* elementLike(cell* c, element* other) {
    elementList* const found = elementLike(c, other, false);
    return found || !other->isPolygon() ? found : elementLike(c, other, true);
}
