/*
 * Keeps measured rows of a cell's long element list and answers selections, counts and searches by
 * place from them. A knownRows object takes the cell's stored rows, drops those that changes have
 * made untrue, and then works on that snapshot; found() also measures long stretches that lie in
 * no row. Queries pass over rows by their extents or selection counts, look into groups of the
 * remaining ones on several threads, and return chain parts in the order of the list. Selections
 * work on a copy of the rows and publish it with new counts through note(), so a snapshot that
 * another thread holds stays as it was.
 */
#include "database/knownRows.h"

#include "database/cellEditing.h"
#include "database/path.h"
#include "database/outlines.h"
#include "geometry/outlineExtent.h"
#include "geometry/rectangle.h"

#include <algorithm>
#include <new>

// Places in a row are stored as 16-bit numbers for wide elements, so a length above 65536 would
// make them wrap.
int knownRows::length = 8192;

// Shared between threads once it is in the cell. A change therefore builds a new one and replaces
// the pointer, and doesn't write to the one that is there.
struct rowsOfCell {
    knownRows::list rows;
    quint64 others = 0;  // nodes that lie in none
    quint64 left = 0;    // of them, when rows were sought the last time
    changeMarks::time provenAt = 0;
};

// A placed cell counts as unchanged while it is measured and its shown number is the one noted
// with the row. One cell that differs makes the whole row untrue.
bool knownRows::measured::isTrue() const {
    const auto isSame = [](const auto& p) { return p.first->isMeasured() && p.first->shown == p.second; };
    return memory.isTrue() && std::ranges::all_of(placed, isSame);
}

// Leaves out what has changed, and what the list doesn't lead through any more. Null when all has.
static std::shared_ptr<rowsOfCell> proven(const rowsOfCell& before, elementList* node, bool measures) {
    // The time is taken before the rows are tested, so that a change made during the test counts
    // as later and brings another test.
    auto now = std::make_shared<rowsOfCell>();
    now->left = before.left;
    now->provenAt = changeMarks::begin();
    for (const knownRows::row& r : before.rows) {
        // Has the placed cells measured first, as isTrue() refuses a row while one of them isn't.
        // Rows whose own memory has changed are dropped anyway and aren't worth that work.
        if (measures && r->memory.isTrue())
            for (const auto& [c, contents] : r->placed) c->paintedExtent();
        if (!r->isTrue()) continue;
        now->rows.push_back(r);
        // A selection made since the count spoils the count alone: the row keeps its places, and
        // countSelect() counts it anew.
        if (r->memory.isSince(changeMarks::selection, r.counted)) now->rows.back().selected.reset();
    }
    if (now->rows.empty() && !before.rows.empty()) return nullptr;
    // Walks the list and jumps over each row whose first node comes up, so that others ends as the
    // number of nodes between and behind the rows. If the first node of a row never comes up, next
    // stays there to the end, and that row goes together with all that follow it.
    for (auto next = now->rows.begin();; now->others++, node = node->nextElement) {
        for (; next != now->rows.end() && next->was->first == node; ++next) node = next->was->last->nextElement;
        if (node) continue;
        now->rows.erase(next, now->rows.end());
        return now;
    }
}

// Without any change since the last proof, the stored rows are taken as they are, which makes this
// cheap for repeated calls. The proven rows go back to the cell only when measuring was allowed:
// otherwise rows may be missing merely because a placed cell isn't measured yet.
knownRows::knownRows(const cell* c, bool measures) : owner(c), known(c->rows.load()) {
    first = c->firstElement;  // behind the rows: another thread may add elements, and find rows of them
    if (!known || !changeMarks::anySince(known->provenAt)) return;
    known = proven(*known, first, measures);
    if (measures) c->rows = known;
}

knownRows::knownRows(const cell* c) : knownRows(c, true) {}
knownRows knownRows::whileMeasuring(const cell* c) { return {c, false}; }

const knownRows::list& knownRows::rows() const {
    static const list none;
    return known ? known->rows : none;
}

// The pointers in counted lead into the buffer of all. Moving a vector keeps its buffer, so they
// still hold here, but a copy of the list would leave them pointing at the wrong rows. Something
// in counted also means that there are rows, hence that known isn't null.
void knownRows::note(list all, const std::vector<row*>& counted, changeMarks::time when) {
    if (counted.empty()) return;
    for (row* r : counted) r->counted = when;
    auto now = std::make_shared<rowsOfCell>(*known);
    now->rows = std::move(all);
    owner->rows = known = std::move(now);
}

// Without rows, the list itself may be short.
static bool isLong(const elementList* node, int least) {
    while (node && --least > 0) node = node->nextElement;
    // Not null only when the list has at least that many nodes; the walk stops there, however long
    // the list is.
    return node;
}

knownRows knownRows::found(const cell* c, const std::function<bool()>& stops) {
    knownRows now(c);
    const int least = std::max(length / 2, 1);
    // With a length of 8192, a search starts once 4096 nodes more than last time lie in no row. If
    // 3616 were left then, it takes 7712 of them, so a remainder that can't become a row isn't
    // measured again at each call.
    if (now.known ? now.known->others < now.known->left + quint64(least) : !isLong(now.first, least)) return now;
    // find() replaces the known rows in its last step, so when memory runs out before, this object
    // still has those it began with.
    try {
        now.find(stops);
    } catch (const std::bad_alloc&) {  // the caller looks at all of the cell
    }
    return now;
}

// At the default length, many means 64 * 8192 = 524288 nodes. Those left by the last search don't
// count, as they would be left again. The first comparison keeps the unsigned difference from
// wrapping below zero.
bool knownRows::lackMany() const {
    if (!known) return areMany(owner->nodeCount);
    return known->others > known->left && areMany(known->others - known->left);
}

// The second step proves the rows without measuring placed cells, and stores nothing in the cell.
bool knownRows::areKnownNow(const cell* c) {
    const std::shared_ptr<const rowsOfCell> known = c->rows;
    if (!known) return !areMany(c->nodeCount);
    return !changeMarks::anySince(known->provenAt) && !knownRows(c, false).lackMany();
}

// A wanted row becomes one part with its number of elements, and what lies between rows is always
// added. The parts may therefore hold more than was asked for, and the caller has to test the
// elements.
std::vector<chainPart> knownRows::partsWith(bool (*isWanted)(const row&)) const {
    std::vector<chainPart> parts;
    const auto add = [&parts](const chainPart& part) { parts.push_back(part); };
    inOrder(add, [&](const row& r) {
        if (isWanted(r)) add({r->first, r->last->nextElement, r->elements()});
    });
    return parts;
}

std::vector<chainPart> knownRows::others() const {
    return partsWith([](const row&) { return false; });
}

// A row that hasn't been counted doesn't rest, so it is among these, too.
std::vector<chainPart> knownRows::awake() const {
    return partsWith([](const row& r) { return !r.rests(); });
}

std::vector<chainPart> knownRows::placingCells() const {
    if (owner->placesNothing()) return {};
    return partsWith([](const row& r) { return r->placesCells; });
}

std::vector<chainPart> knownRows::placingSelected() const {
    if (owner->placesNothing()) return {};
    return partsWith([](const row& r) { return r->placesCells && !r.rests(); });
}

std::vector<chainPart> knownRows::showingTexts() const {
    if (owner->isTextless()) return {};
    return partsWith([](const row& r) { return r->showsTexts; });
}

// Where it can be found: a reference also by its own points.
static extent placeOf(element* e) {
    extent place = paintedExtent(*e);
    if (!e->isShape())
        for (QPoint p : e->getPoints()) place.add(p);
    return place;
}

// Texts know only where they begin, and paths along the axes alone where all their corners are. How far the texts of
// placed cells reach is known without their scale.
static bool isWide(element* e) {
    // A reference is wide when it is scaled and has texts below it, since the known reach of those
    // texts leaves out the scale.
    if (e->depend()) return e->getTrans().magnification != 1 && !e->depend()->isTextless();
    if (!e->isPath()) return e->isText();
    const pointView line(e->getPath()->points);
    return std::ranges::adjacent_find(*line, isSlanted) != line->end();
}

// Nothing when some of it would go as the cell is tidied up, or lies where neither its picture nor its own points tell.
static std::optional<knownRows::row> measure(elementList* first, int count) {
    // The time precedes the first look at an element. A selection made while the row is measured
    // is then later than its count, and the count is dropped at the next proof.
    knownRows::row r{{}, elementCount(), changeMarks::begin()};
    extent all, painted;
    unsigned long long shapes = 0;
    std::vector<extent> places;
    std::vector<std::uint16_t> wide;
    bool placesCells = false, showsTexts = false;
    changeMarks::watch memory;
    std::vector<std::pair<cell*, unsigned>> placed;
    places.reserve(std::size_t(count));
    elementList *node = first, *last = first;
    for (int i = 0; i < count; i++, last = std::exchange(node, node->nextElement)) {
        element* const e = node->thisElement;
        extent own;
        if (e) e->paintInfo(&own.lower, &own.upper, &shapes);
        if (!e || !e->correct() || (own.isEmpty() && !e->isCellref())) return {};
        memory.add(node, sizeof *node);
        memory.add(e, shapeMemory::largest);
        // Arrays of references often repeat one cell, so neighbours are noted once here; the
        // sorting below removes the other repetitions.
        if (cell* const c = e->depend(); c && (placed.empty() || placed.back().first != c))
            placed.emplace_back(c, c->shown);
        places.push_back(e->isShape() ? own : placeOf(e));
        if (e->hasSelection()) e->countSelect(&*r.selected);
        if (isWide(e)) wide.push_back(std::uint16_t(i));
        placesCells |= isReference(e);
        showsTexts |= e->isText() || (e->depend() && !e->depend()->isTextless());
        painted.add(own);
        all.add(places.back());
    }
    elementMap map(first, places);
    memory.close();
    std::ranges::sort(placed);
    placed.erase(std::unique(placed.begin(), placed.end()), placed.end());
    for (const auto& [c, shown] : placed) {
        c->countedBy = ~0u;
        c->letAboveSee();
    }
    r.was = std::make_shared<knownRows::measured>(knownRows::measured{std::move(map), first, last, all, painted, shapes,
                                                                      std::move(wide), placesCells, showsTexts,
                                                                      std::move(memory), std::move(placed)});
    return r;
}

// Short rows aren't worth it, and would become more and more.
void knownRows::find(const std::function<bool()>& stops) {
    // A run of 20000 nodes gives two rows of 8192, and the last 3616 stay out, being fewer than
    // 4096. A stretch that measure() refuses is passed over, and the next one begins behind it.
    const auto measureAll = [](list& found, elementList* node, int count) {
        for (int next = 0; count >= std::max(length / 2, 1); count -= next) {
            next = std::min(count, length);
            if (auto r = measure(node, next)) found.push_back(std::move(*r));
            for (int i = 0; i < next; i++) node = node->nextElement;
        }
    };
    rowsOfCell all;
    const auto take = [&all](list& found) { std::ranges::move(found, std::back_inserter(all.rows)); };
    bool ended = false;
    // Remembers that the caller wanted to stop, as the number of nodes left depends on it below.
    const auto ends = [&] { return ended = ended || (stops && stops()); };
    inOrder<list>(
        measureAll, take, [&all](const row& r) { all.rows.push_back(r); }, ends);
    // The proof also counts the nodes outside the rows. After a search that was stopped, left is
    // 0, so that the next call goes on with the rest; after a complete one, what remains is taken
    // as not measurable.
    const auto now = proven(all, first, true);
    if (now) now->left = ended ? 0 : now->others;
    owner->rows = known = now;
}

namespace {

bool touches(QRect r, const extent& place) {
    return rectangle::touches(rectangle::between(r.topLeft(), r.bottomRight()),
                              rectangle::between(place.lower, place.upper));
}

// Calls take(elements) for those with a point in a rectangle, and some others. Where more than a few groups count, it
// is faster to go through all elements than to look up those of the groups.
template <class Take>
void eachTouched(const knownRows::measured& row, const knownRows::area& where, Take take) {
    // Groups are passed over by kind only for references. For other kinds, the place alone
    // decides.
    const std::uint64_t mask = where.kinds == referencesOnly ? elementMap::visible(where.kinds) : ~0ull;
    const elementMap& map = row.map;
    std::vector<std::size_t> touched;
    for (std::size_t group = 0; group < map.groups().size(); group++)
        if (map.has(group, mask) && touches(where.place, map.groups()[group])) touched.push_back(group);
    // Of 128 groups, 8 touched ones are looked up singly, while 9 make it go through the whole
    // row, as 9 * 16 = 144 is more than 128.
    if (touched.size() * 16 > map.groups().size()) return row.eachCrowd(take);
    for (std::size_t group : touched)
        map.each(group, [&](int, elementList* node) { take(std::span(&node->thisElement.get(), 1)); });
}

}  // namespace

// To fetch the elements once more for a count would take as long as the selection.
void knownRows::selectIn(const area& where, const work& select) {
    // A selection that begins with nothing needn't deselect a row that rests, so such a row is
    // handled by its place alone.
    const auto beginsAnew = [&](const row& r) {
        return where.begins == byArea::withEverything || (where.begins == byArea::withNothing && !r.rests());
    };
    list all = rows();
    std::vector<row*> concerned;
    for (row& r : all)
        if (beginsAnew(r) || ((where.selects || !r.rests()) && touches(where.place, r->places)))
            concerned.push_back(&r);
    eachRow(concerned, [&](row& r) {
        // Has to be asked before the count is reset: with a count of zero the row would rest, and
        // wouldn't be deselected.
        const bool isNew = beginsAnew(r);
        if (isNew) r.selected = elementCount();
        elementCount before, after;
        const auto take = [&](std::span<element* const> some) {
            if (isNew)
                where.begins == byArea::withNothing ? elementCrowd::deselectAll(some) : elementCrowd::selectAll(some);
            else if (!r.rests())
                elementCrowd::countSelect(some, &before);
            select(some);
            elementCrowd::countSelect(some, &after);
        };
        isNew ? r->eachCrowd(take) : eachTouched(*r.was, where, take);
        // Corrects the count by what changed in the visited elements: with 5 selected in the row,
        // and 2 of the visited before and 6 after, it becomes 9. A row that was begun anew starts
        // at zero with nothing in before. An unknown count stays unknown.
        if (r.selected) (*r.selected += after) -= before;
    });
    note(std::move(all), concerned);
}

// Counts while the elements are at hand, so the old counts don't matter and each row has a known
// one afterwards.
void knownRows::selectAny(const work& select) {
    list all = rows();
    const auto concerned = pointersTo(all);
    eachRow(concerned, [&](row& r) {
        r.selected = elementCount();
        r->eachCrowd([&](std::span<element* const> some) {
            select(some);
            elementCrowd::countSelect(some, &*r.selected);
        });
    });
    note(std::move(all), concerned);
}

// Looks at no element: the caller must have deselected everything in the rows before, or they
// would be passed over as resting.
void knownRows::noteNoneSelected() {
    list all = rows();
    for (row& r : all) r.selected = elementCount();
    const auto concerned = pointersTo(all);
    note(std::move(all), concerned);
}

elementCount knownRows::countSelect() {
    list all = rows();
    std::vector<row*> uncounted;
    for (row& r : all)
        if (!r.selected) uncounted.push_back(&r);
    // The counts get this time, not that of their end, so that a selection made during the count
    // makes them outdated.
    const changeMarks::time start = changeMarks::begin();  // the user may select meanwhile
    if (!uncounted.empty()) {
        eachRow(uncounted, [](row& r) {
            r.selected = elementCount();
            r->eachCrowd([&r](std::span<element* const> some) { elementCrowd::countSelect(some, &*r.selected); });
        });
    }
    elementCount sum;
    for (const row& r : all) sum += *r.selected;
    note(std::move(all), uncounted, start);
    return sum;
}

// Whether an element is like the last two.
bool knownRows::repeats(const std::vector<candidate>& some, element* e) {
    // Wholly selected elements are alike only among themselves, and one that is selected in part
    // is like none.
    const auto isLike = [e](const candidate& c) {
        element* const other = c.node->thisElement;
        return (e->select ? other->select : !e->hasSelection() && !other->hasSelection()) && interchangeable(e, other);
    };
    return some.size() > 1 && e->isShape() && isLike(some.back()) && isLike(some[some.size() - 2]);
}

std::vector<chainPart> knownRows::nearest(QPoint p, pickKinds kinds, const std::function<look(double known)>& begin,
                                          wanted some) const {
    const std::uint64_t mask = elementMap::visible(kinds);
    std::vector<const row*> all;
    for (const row& r : rows())
        if (!(some == everySelected && r.rests())) all.push_back(&r);
    if (all.empty()) return others();
    std::vector<candidate> candidates;
    // Starts above the 1e99 that is tested below, so that a reach which no element has shortened
    // yet can be told from a real one.
    double within = 1.1e99;
    std::mutex mutex;  // guards both
    const auto lookInto = [&](const row& r) {
        std::unique_lock guard(mutex);
        double reach = within;
        guard.unlock();
        const look measure = begin(reach);
        std::vector<candidate> own;
        const auto take = [&](int number, elementList* node) {
            const double away = placeOf(node->thisElement).distance(p);
            if (away > reach) return;
            // The last of the like ones takes the place of the one before: of four in a row, the
            // first and the fourth remain.
            if (some == one && repeats(own, node->thisElement)) {
                own.back() = {&r, number, node, away};
                return;
            }
            constexpr double rounding = 2;  // of what references answer
            // If 50 was the reach and the element measures 30, others are sought up to 32.
            reach = std::min(reach, measure(node) + rounding);
            if (reach < 1e99) own.push_back({&r, number, node, away});  // or nothing has counted yet
        };
        // The groups were chosen with the reach at the start. It shrinks as elements are measured,
        // hence the second test.
        for (const auto& [away, group] : r->map.near(p, reach, mask))
            if (away <= reach) r->map.each(group, take);
        guard.lock();
        within = std::min(within, reach);
        std::copy_if(own.begin(), own.end(), std::back_inserter(candidates),
                     [within](const candidate& c) { return c.away <= within; });
    };

    // The nearest row tells the others how far to look.
    const auto away = [p](const row* r) { return (*r)->places.distance(p); };
    // This row is searched alone first, so that rows farther away than its result needn't be
    // searched at all.
    const row* const first = *std::ranges::min_element(all, {}, away);
    lookInto(*first);
    std::vector<const row*> more;
    for (const row* r : all)
        if (r != first && away(r) <= within) more.push_back(r);
    eachRow(more, lookInto);

    // A thread may have added candidates before another one found something nearer, so they are
    // tested again with the final distance.
    std::erase_if(candidates, [within](const candidate& c) { return c.away > within; });
    return othersWith(std::move(candidates));
}

// Narrows down from rows to groups to single elements by their extents. An extent that holds a
// point doesn't mean that the shape does.
std::vector<chainPart> knownRows::at(const std::vector<QPoint>& points) const {
    const auto isIn = [&points](const extent& place) {
        return std::ranges::any_of(points, [&place](QPoint p) { return place.contains(p); });
    };
    std::vector<const row*> holders;
    for (const row& r : rows())
        if (isIn(r->places)) holders.push_back(&r);
    std::vector<candidate> found;
    std::mutex mutex;
    eachRow(holders, [&](const row& r) {
        const auto take = [&](int number, elementList* node) {
            if (!isIn(placeOf(node->thisElement))) return;
            const std::lock_guard guard(mutex);
            found.push_back({&r, number, node});
        };
        for (std::size_t group = 0; group < r->map.groups().size(); group++)
            if (isIn(r->map.groups()[group])) r->map.each(group, take);
    });
    return othersWith(std::move(found));
}

std::vector<chainPart> knownRows::othersWith(std::vector<candidate> some) const {
    // Threads deliver candidates in any order. The holders point into one vector of rows, so
    // sorting by address and number gives the order of the list, which the walk below relies on.
    // They must come from the rows of this same object.
    std::ranges::sort(some, {}, [](const candidate& c) { return std::pair(c.holder, c.number); });
    std::vector<chainPart> parts;
    auto next = some.begin();
    inOrder([&](const chainPart& part) { parts.push_back(part); },
            [&](const row& r) {
                // Joins neighbours: the numbers 3, 4 and 7 give a part of two nodes and one of a
                // single node. Such parts end by their count, not by an end node.
                for (int behind = -1; next != some.end() && next->holder == &r; ++next) {
                    if (next->number == behind)
                        parts.back().nodes++;
                    else
                        parts.push_back({next->node, nullptr, 1});
                    behind = next->number + 1;
                }
            });
    return parts;
}

std::vector<chainPart> knownRows::measured::seen(const std::function<bool(const extent&)>& isVisible) const {
    std::vector<char> wanted(map.elements());
    bool any = false;
    const auto take = [&](int number) { wanted[std::size_t(number)] = any = true; };
    // Wide elements are taken whatever the visible place is, even if the row's own extent lies
    // outside it.
    std::ranges::for_each(wide, take);
    if (isVisible(places)) {
        const std::vector<extent>& groups = map.groups();
        for (std::size_t group = 0; group < groups.size(); group++)
            if (isVisible(groups[group])) map.eachNumber(group, take);
    }
    std::vector<chainPart> found;
    if (!any) return found;
    std::vector<int> starts;
    // The marks 0 1 1 0 1 give starts 1 and 4 with 2 and 1 nodes. The first nodes are filled in
    // afterwards, when every start has been passed to fetch().
    for (std::size_t i = 0; i < wanted.size(); i++) {
        if (!wanted[i]) continue;
        if (i == 0 || !wanted[i - 1]) {
            starts.push_back(int(i));
            map.fetch(starts.back());
            found.push_back({});
        }
        found.back().nodes++;
    }
    for (std::size_t i = 0; i < found.size(); i++) found[i].first = map.node(starts[i]);
    return found;
}

// Rows that rest are skipped unseen. The others may also hold unselected elements, so each element
// is still tested.
std::vector<elementList*> selectedNodes(const cell* c) {
    const auto add = [](std::vector<elementList*>& found, elementList* node) {
        if (node->thisElement->hasSelection()) found.push_back(node);
    };
    return listInRuns<std::vector<elementList*>>(knownRows(c).awake(), add);
}
