/*
 * Finds the element that a point or the mouse pointer means, and finds elements again by a point
 * or by their outline. The searches for the nearest one give searchAround a small search object
 * and a function that stores the best element so far in it; a false result means that the search
 * gave up. For the pointer, distances become a meaning in screen pixels, so that outlines, insides
 * and letters can be compared. The other functions walk the parts of the element chain that
 * knownRows offers for a point.
 */
#include "database/cellEditing.h"
#include "database/hastyMeasures.h"
#include "database/nearestSearch.h"
#include "database/nodePicking.h"
#include "database/outlineDistance.h"
#include "database/reference.h"
#include "database/textPicking.h"
#include "database/visibility.h"
#include "geometry/outlineExtent.h"
#include "layers/layers.h"

#include <QSet>

#include <algorithm>
#include <cmath>
#include <compare>
#include <functional>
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
        // A nearer element starts the ranking anew. At an equal distance only a better rank wins:
        // with one beside the point held at distance 0, a shape that contains it raises the rank
        // to insideShape, and after that no equal one replaces it. A containing reference,
        // however, gives way to a later shape or reference that contains the point too.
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

// The point in found is written only when an element is returned. If the search gives up, the
// result is null even if something had been found by then.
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
        // At an equal distance a shape that contains the point replaces the one held, so among
        // several such shapes the last one looked at wins.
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
    // When no other cell is placed here, another placement of the same cells will do. The second
    // call has otherCell false, so it can't call again.
    if (!search.node && otherCell) return nearestCell(p, exclude, false);
    return search.node;
}

// The first match behind start that has a point there, going on from the head after the end.
template <class Matches>
static elementList* nextAt(QPoint p, cell* c, elementList* start, Matches matches) {
    if (!start) return nullptr;
    std::vector<chainPart> parts{{c->firstElement, nullptr}};
    // The rows that know p are enough only when start itself matches. Otherwise start might not
    // lie in the parts they give, isBehind would stay false, and each call would come back to the
    // same first match. In that case the whole chain is walked.
    if (start->thisElement && matches(start->thisElement)) parts = knownRows::found(c).at({p});
    elementList* before = nullptr;
    bool isBehind = false;
    for (const chainPart& part : parts) {
        int left = part.nodes ? part.nodes : -1;
        for (elementList* n = part.first; n && n != part.end && left--; n = n->nextElement) {
            // Up to start only the first match is kept, for going on from the head. With matches
            // A, B and C in the list, start B gives C and start C gives A; if nothing else
            // matches, start itself comes back.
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

namespace {

// What a click on an element would mean. The least is taken, and the first of equal ones.
struct meaning {
    enum group { touched, around, elsewhere, nowhere };
    group where = nowhere;
    int pixels = 0;  // to its outline; those outside count three times, and within letters every fourth
    bool isNoText = false, isBeside = false, isPlaced = false;

    // Compares the fields in the order they are declared, and false comes before true. So the
    // group decides first, then the pixels; at equal pixels a text comes before another shape,
    // containing before beside, and a shape before a reference. Moving a field changes what a
    // click picks.
    auto operator<=>(const meaning&) const = default;
};

class pointerSearch {
 public:
    elementList* node = nullptr;  // of the element that is meant
    meaning best;

    pointerSearch(const cell* in, QPoint p, int reach, double scale, bool forSides = false)
        : in(in), p(p), reach(reach), scale(scale), forSides(forSides) {}

    // The first call asks the clock, then each 32nd one, so up to 31 further looks may pass after
    // the time is over.
    bool gaveUp() {  // to look at the clock takes longer than at a shape
        constexpr unsigned often = 32;
        return looks++ % often == 0 && hastyMeasures::areOver();
    }
    void lookWithin(double known) { within = std::min(within, known + 1); }
    // The greatest distance at which an element could still beat the best one. With reach 40 a
    // pixel is 10 units; a shape 25 units outside has 2 pixels, counted as 6, and 10 * (6 / 3 + 1)
    // gives 30, which covers the rest of that pixel. While the best one is elsewhere, the value
    // from the table is at least reach, because a touched element would win whatever its pixels.
    double reached() const {
        const double nearer = pixel * (best.pixels / outside + 1), some = reach;
        const double farthest[] = {std::min(nearer, some), some, std::max(nearer, some), 1.1e99};
        return std::min(within, farthest[best.where]);
    }
    bool look(elementList* n) {
        element* const e = n->thisElement;
        const meaning own = isReference(e) ? ofPlaced(static_cast<reference&>(*e)) : ofShape(*e);
        if (own >= best) return false;
        node = n;
        best = own;
        return true;
    }

 private:
    meaning at(double away, bool isText, bool isPlaced) const {
        if (away > 1e99) return {};
        const double pixels = std::floor(std::abs(away) / pixel);
        // With reach 40, 25 units outside a shape count as 6, 25 units inside as 2, and 85 units
        // within letters as 8 / 4 = 2. Inside, the distance is zero or less, so the element is
        // touched however deep the point lies, except when sides are wanted: then 50 units inside
        // is elsewhere.
        const int counted = saturate(away > 0 ? outside * pixels : isText ? std::floor(pixels / 4) : pixels);
        return {(forSides ? std::abs(away) : away) <= reach ? meaning::touched : meaning::elsewhere, counted, !isText,
                away > 0, isPlaced};
    }
    meaning ofShape(element& e) const {
        const double most = reached() + 1;
        if (e.isText() && scale > 0) return at(letterDistance(*e.getText(), p, scale, most), true, false);
        if (!layers::at(e.layerNum).visible || (e.isPolygon() && !e.nearPoint(p, saturate(most)))) return {};
        return paintedExtent(e).distance(p) > most ? meaning() : at(outlineDistance(e, p), false, false);
    }
    // The markers of a rule check lie over the shapes that are to be mended. Whether something can be seen is asked
    // only of what would else be the best.
    meaning ofPlaced(reference& r) {
        const bool isText = scale > 0 && *left > 0 && known(&named, showsOnlyTexts, r.refCell);
        const double toLetters = isText ? letterDistance(&r, p, scale, *left) : 2e99;
        meaning own = toLetters < 1e99 ? at(toLetters, true, true) : at(outlineDistance(r, p), false, true);
        if (own >= best) return own;
        // A touched reference steps back behind what it covers. A marker goes to elsewhere, and so
        // does a reference that has nothing to be seen within reach and the point outside. With
        // the point inside it becomes around: a touched shape still wins over it, but one farther
        // away doesn't.
        if (own.where == meaning::touched && r.marksErrorsOf(in))
            own.where = meaning::elsewhere;
        else if (own.where == meaning::touched && own.isNoText && !isSeenNear(&r, p, reach, *left))
            own.where = own.isBeside ? meaning::elsewhere : meaning::around;
        return own.where == meaning::touched || known(&seen, isSeen, r.refCell) ? own : meaning();
    }
    using answers = std::unordered_map<cell*, bool>;
    static bool known(answers* all, bool (*ask)(cell*), cell* c) {
        const auto [answer, isNew] = all->try_emplace(c);
        if (isNew) answer->second = ask(c);
        return answer->second;
    }

    const cell* const in;
    const QPoint p;
    const int reach;      // four pixels
    const double scale;   // 0: texts are where they begin
    const bool forSides;  // they are touched from inside as from outside
    // Uses forSides, and pixel uses reach. Members are initialized in the order of their
    // declaration, so these two must stay below the ones they read. A pixel is at least a quarter
    // of a unit, since distances are divided by it and reach may be 0.
    const int outside = forSides ? 1 : 3;
    const double pixel = std::max(reach, 1) / 4.0;
    double within = 1.1e99;
    unsigned looks = 0;
    answers seen, named;
    // Where arrays of arrays lie over each other, millions of places may have the point.
    std::shared_ptr<std::atomic<int>> left = std::make_shared<std::atomic<int>>(30'000);
};

// Gives up also within the cells that are placed there.
class patience {
 public:
    // The function holds this, so the object must stay where it was made. The clock is declared
    // before hasty and therefore outlives it.
    explicit patience(bool isLimited)
        : hasty([this, isLimited] { return isLimited && clock.elapsed() > nearestSearch::longest; }) {
        clock.start();
    }

 private:
    QElapsedTimer clock;
    const hastyMeasures hasty;
};

}  // namespace

// Letters may be far from the place of their text, by which the rows of a cell know it. Nothing where that is too much
// to look at while the pointer moves.
static std::vector<chainPart> textsAround(cell* c, QPoint p, double reach) {
    constexpr std::size_t tooMany = 30'000, few = 256;
    if (c->isTextless()) return {};
    const knownRows known = knownRows::found(c);
    if (known.empty()) return {};  // the search sees them all
    std::vector<chainPart> parts;
    std::size_t count = 0;
    const auto addTexts = [&](const knownRows::row& r) {
        if (!r->showsTexts || count > tooMany || r->places.distance(p) > reach) return;
        std::vector<int> numbers(r->wide.begin(), r->wide.end());
        const auto isName = [](const auto& placed) { return showsOnlyTexts(placed.first); };
        if (numbers.size() > few || std::ranges::any_of(r->placed, isName)) {
            const auto near = r->map.near(p, reach);
            // An estimate made before the numbers are gathered, as if the groups were equally
            // large: 3 near groups out of 100, in a row of 5000 elements, count as 150.
            count += near.size() * std::size_t(r->elements()) / r->map.groups().size();
            if (count > tooMany) return;
            numbers.clear();
            for (const auto& [away, group] : near)
                r->map.eachNumber(group, [&](int number) { numbers.push_back(number); });
            // Numbers from several groups come mixed. The first of equal texts wins, so they are
            // put back in order.
            std::ranges::sort(numbers);
        }
        for (const int number : numbers) parts.push_back({r->map.node(number), nullptr, 1});
    };
    known.inOrder([&](const chainPart& part) { parts.push_back(part); }, addTexts);
    return count > tooMany ? std::vector<chainPart>() : parts;
}

using offer = std::function<bool(element*)>;

static bool isOf(pickKinds kinds, const element* e) {
    return isReference(e) ? kinds & referencesOnly
                          : kinds & shapesOnly || (kinds & linesOnly && !e->isText() && !e->isBox());
}

// False: it gave up.
static bool searchUnder(pointerSearch* search, cell* c, QPoint p, double scale, pickKinds kinds,
                        const offer& isOffered) {
    const auto look = [&](pointerSearch& s, elementList* n) {
        return isOf(kinds, n->thisElement) && (!isOffered || isOffered(n->thisElement)) && s.look(n);
    };
    const auto lookAtText = [&](pointerSearch& s, elementList* n) { return !n->thisElement->isShape() && look(s, n); };
    constexpr int longestText = 500;  // pixels
    // Texts come first, by their letters. At 0.1 pixels per unit this looks 500 / 0.1 = 5000 units
    // around the pointer. What it finds can narrow reached() for the second pass, and a text met
    // again there is no better than itself, so it isn't taken twice.
    const bool findsTexts = scale > 0 && kinds != linesOnly;
    if (findsTexts && !searchInRuns(textsAround(c, p, longestText / scale), search, lookAtText)) return false;
    return searchAround(c, p, search, look, kinds) && !hastyMeasures::areOver();
}

static picked pickedBy(const pointerSearch& search, QPoint p) {
    if (!search.node) return {};
    picked found{search.node, {}, search.best.where < meaning::elsewhere || !search.best.isBeside};
    found.node->thisElement->nearestDistancePoint(p, &found.corner);
    return found;
}

picked elementUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited, double scale,
                           const offer& isOffered) {
    // The time runs from here, so this object is made before the search and has to live as long as
    // it.
    const patience bounded(limited);
    pointerSearch search(c, p, reach, scale);
    return searchUnder(&search, c, p, scale, kinds, isOffered) ? pickedBy(search, p) : picked();
}

picked sideUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited, const offer& isOffered) {
    const patience bounded(limited);
    pointerSearch search(c, p, reach, 0, true);
    return searchUnder(&search, c, p, 0, kinds, isOffered) ? pickedBy(search, p) : picked();
}

picked elementUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited) {
    return elementUnderPointer(c, p, reach, kinds, limited, 0);
}

bool touchesOnlyUnselected(cell* c, elementList* n, QPoint p, int reach, double scale) {
    if (n->thisElement->select) return false;
    pointerSearch own(c, p, reach, scale), selected = own;
    own.look(n);
    selected.lookWithin(reach);
    searchUnder(&selected, c, p, scale, everything, [](const element* e) { return e->select; });
    // True only if n is touched or around and in a better group than the best selected element:
    // touched against around is true, touched against touched is false, even when n is nearer by
    // some pixels.
    return own.best.where < std::min(selected.best.where, meaning::elsewhere);
}

picked nodeUnderPointer(cell* c, QPoint p, int reach, bool limited) {
    const patience bounded(limited);
    const auto hasNode = [](element* e) { return e->getNode() >= 0; };
    // Tried in this order, each with a search of its own, and the first kind that is touched wins.
    // In a single search a nearer shape without a node would beat one that has a node. If nothing
    // is touched, the nearest shape is taken at any distance.
    const std::pair<pickKinds, offer> wanted[] = {{shapesOnly, hasNode}, {shapesOnly, {}}, {referencesOnly, {}}};
    for (const auto& [kinds, isOffered] : wanted) {
        pointerSearch search(c, p, reach, 0);
        search.lookWithin(reach);
        if (!searchUnder(&search, c, p, 0, kinds, isOffered)) return {};
        if (search.best.where == meaning::touched) return pickedBy(search, p);
    }
    return elementUnderPointer(c, p, reach, shapesOnly, limited);
}

// --- by what it is

static bool isArea(const element* e) { return e->isBox() || e->isPolygon(); }

// Each time that the clean-up sees some finely drawn outlines, it finds more points to take away: in a file that was
// saved, and in a macro.
static pointArray outlineOf(element* e, bool cleans) {
    pointArray points = e->getPoints();
    // Two opposite corners become a closed ring: (0, 0) and (10, 5) give (0, 0), (0, 5), (10, 5),
    // (10, 0), (0, 0). So a box can be compared with a polygon of the same form.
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
        // Without the test of best, a first match with likeness (false, false) would be refused,
        // since bestLikeness begins with that value. Pairs compare their first part first, so an
        // identical element with another selection beats a merely similar one with the same
        // selection.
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
