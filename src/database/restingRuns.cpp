/*
 * Keeps spatial maps of long stretches of a cell's element chain, so that searches and selections
 * can pass over what doesn't concern them. find cuts the chain into rows and measures them; a run
 * is a part of such a row and rests while nothing in it is selected. A use takes the turn, fetches
 * the maps of its cell, proves them and sets used, through which the static methods find them on
 * this thread. Nodes outside the runs are handed out as chain parts. After a change to mapped or
 * rests, update must derive runs and inMaps anew.
 */
#include "database/restingRuns.h"

#include "database/cellEditing.h"
#include "database/elementCrowd.h"
#include "database/path.h"
#include "geometry/outlineExtent.h"
#include "geometry/rectangle.h"

#include <chrono>
#include <numeric>
#include <unordered_map>

// Nodes in a full row. The numbers of wide elements are stored in 16 bits, so it must not exceed
// 65536.
int restingRuns::length = 8192;

// Set by a use, a copy or a loan, each of which puts the former value back. Where it is null, the
// static methods answer as if nothing were mapped.
static thread_local restingRuns* used = nullptr;

// A command can ask the user, who then works in another window. One that changes the cell doesn't search it: the maps
// can wait.
restingRuns::use::use(restingRuns& r, cell* c, purpose p, const std::function<bool()>& stops)
    : turn(r.takeTurn()), outer(used), wanted(p) {
    if (r.owner != c) r.bringBack(c);
    // A use inside another of the same maps on this thread relies on the check that the outer one
    // made.
    if (outer != &r) r.keepTrue();
    // A change is content with an earlier search, even if maps were given up since. Looking needs
    // them complete.
    const bool isFound = r.searched && (wanted == changing || r.complete);
    if (!isFound && wanted != turning) r.find(stops);
    r.isTurning = wanted == turning;
    used = &r;
    if (wanted != changing) return;
    // The command may select anything, so the stored counts are dropped. This works through used
    // and has to follow its assignment.
    recountAll(c);
}

restingRuns::use::~use() {
    // Once more, for counts taken while the change was going on. Here too used must still point to
    // these maps.
    if (wanted == changing) recountAll(used->owner);
    if (wanted == turning) used->isTurning = false;
    // Inner uses leave the mark alone, since the outer one may still be changing the cell. The
    // turn is given back after this body, when the members go.
    if (used != outer) used->changing = false;
    used = outer;
}

bool restingRuns::lackFew(const cell* c) const {
    const quint64 known = owner == c ? inMaps.load() : 0;
    // With nothing mapped, up to 32768 nodes count as few at the initial length. With 800000 in
    // maps, 100000 may be missing.
    return c->nodeCount <= known + std::max(known / 8, 4 * quint64(length));
}

bool restingRuns::areKnown(const cell* c, unsigned change) { return areOf(c, change) && (complete || lackFew(c)); }

// A picture of a placed cell at the time of measuring, for comparison in row::isTrue.
restingRuns::contents restingRuns::contents::of(cell* c) {
    contents now;
    c->paintInfoGet(&now.painted.lower, &now.painted.upper, &now.shapes);
    now.isTextless = c->isTextless();
    return now;
}

bool restingRuns::row::isTrue() const {
    const auto isSame = [](const auto& p) { return p.first->isMeasured() && contents::of(p.first) == p.second; };
    // The memory of the row may be untouched while a cell placed in it has grown, which makes the
    // extent of the reference wrong. So both are compared.
    return memory.isTrue() && std::ranges::all_of(placed, isSame);
}

bool restingRuns::keepTrue(unsigned change) {
    if (provenAt == change) return true;
    // Doesn't wait: when another thread has the turn, the maps count as unproven and the caller
    // gets false.
    const std::unique_lock turn(turns, std::try_to_lock);
    if (!turn) return false;
    keepTrue();
    provenAt = change;
    return true;
}

// Also of cells that were in use before: others may place them.
void restingRuns::keepTrue() {
    for (auto& [other, known] : others) keepTrue(other, &known);
    const std::size_t before = mapped.size();
    const quint64 between = keepTrue(owner, &mapped);
    // Half a row of additional nodes between the runs is what find would map, so from there on a
    // new search is due. The same holds when runs were lost.
    if (mapped.size() < before || between >= strays + quint64(length) / 2) complete = false;
    strays = between;
    update();
}

// Those of which nothing has changed, as far as the chain still leads through them. Where something was selected since
// it was counted, they are awake. Returns how many nodes lie between them.
quint64 restingRuns::keepTrue(const cell* c, std::vector<run>* runs) {
    const row* last = nullptr;
    bool isTrue = false;
    // Runs of one row stand next to each other, so the row is tested at its first run and the
    // result serves the rest.
    std::erase_if(*runs, [&](run& r) {
        if (std::exchange(last, r.whole.get()) != r.whole.get()) {
            if (r.whole->memory.isTrue())
                for (const auto& [placed, before] : r.whole->placed) placed->paintedExtent();
            isTrue = r.whole->isTrue();
        }
        // The elements still lie where they did, so the map stays good; just the promise that
        // nothing is selected is gone.
        if (isTrue && r.whole->memory.isSince(changeMarks::selection, r.counted)) {
            r.rests = false;
            r.selected.reset();
        }
        return !isTrue;
    });
    if (runs->empty()) return 0;
    quint64 between = 0;
    const elementList* node = c->firstElement;
    // Jumps over each run from its first to its last node and walks the nodes in between. This
    // needs the runs in the order of the chain.
    for (auto next = runs->begin(); next != runs->end(); node = next++->last->nextElement) {
        for (; node && node != next->first; node = node->nextElement) between++;
        if (!node) {
            // The chain ended before it came to this run, so its nodes are no longer part of the
            // cell, nor are those of the runs behind it.
            runs->erase(next, runs->end());
            break;
        }
    }
    for (; node; node = node->nextElement) between++;
    return between;
}

void restingRuns::lose() {
    mapped.clear();
    complete = searched = false;
    update();
}

// Gives up the maps of all other cells, and also its own when they belong to another cell.
void restingRuns::keepOnly(const cell* c) {
    others.clear();
    if (owner == c) return;
    lose();
    owner = nullptr;
}

std::unique_lock<std::recursive_timed_mutex> restingRuns::takeTurn(int patience) {
    std::unique_lock turn(turns, std::defer_lock);
    // Others can see that somebody waits: findOther stops its search for it.
    waiting++;
    if (patience < 0)
        turn.lock();
    else
        (void)turn.try_lock_for(std::chrono::milliseconds(patience));
    waiting--;
    return turn;
}

void restingRuns::findOther(cell* c, const std::function<bool()>& stops) {
    // Maps into an object of its own, so the maps of the current cell stay in place meanwhile.
    restingRuns own;
    {
        const use runs(own, c, use::looking, [&] { return waiting > 0 || stops(); });
    }
    // A search that was stopped is thrown away. The use has ended by now, so the runs can be moved
    // out.
    if (own.complete) others[c] = std::move(own.mapped);
}

bool restingRuns::turnTo(cell* c) {
    // Works just inside a use that was made for turning, on the thread that made it.
    if (used != this || !isTurning) return false;
    bringBack(c);
    return true;
}

void restingRuns::bringBack(cell* c) {
    // Has to happen while owner still names the old cell. An empty list isn't worth an entry.
    if (!mapped.empty()) others[owner] = std::exchange(mapped, {});
    if (auto known = others.extract(c)) mapped = std::move(known.mapped());
    searched = false;
    owner = c;
    strays = 0;
    changing = complete = false;
    quint64 elements = 0;
    for (run& r : mapped) {
        elements += r.elements;
        // Counts may stem from an earlier use, since which the selection can have changed.
        r.selected.reset();
    }
    // Maps that were brought back count as a search if they leave few enough nodes out. The
    // comparison comes first because the unsigned difference would wrap if the cell has shrunk.
    searched = elements > 0 && (c->nodeCount <= elements || !areMany(c->nodeCount - elements));
    update();
}

void restingRuns::endSearch() {
    closing.release();
    search = {};
}

restingRuns::copy::copy(restingRuns& r, const cell* c) : own(std::make_unique<restingRuns>()), outer(used) {
    const auto turn = r.takeTurn(20);
    // After 20 milliseconds without the turn, or for another cell, the copy stays empty and used
    // remains what it was.
    if (!turn || r.owner != c || !r.searched) return;
    r.keepTrue();
    own->owner = r.owner.load();
    // The lists are copied but their rows are shared, so this costs little even for large cells.
    // The copy is then read without holding the turn.
    own->mapped = r.mapped;
    own->runs = r.runs;
    own->others = r.others;
    used = own.get();
}

restingRuns::copy::~copy() { used = outer; }

restingRuns* restingRuns::inUse() { return used; }
// used belongs to one thread, so another thread sees the maps only when they are lent to it. What
// is lent must outlive the loan; null lends nothing.
restingRuns::loan::loan(restingRuns* lent) : outer(std::exchange(used, lent)) {}
restingRuns::loan::~loan() { used = outer; }

restingRuns* restingRuns::of(const cell* c) { return used && used->owner == c ? used : nullptr; }

restingRuns* restingRuns::of(const elementList* first) {
    const cell* owner = used ? used->owner.load() : nullptr;
    // Knows the cell by the first node of its chain, for callers that have no more than the chain.
    return owner && owner->firstElement == first ? used : nullptr;
}

const std::vector<restingRuns::run>& restingRuns::in(const cell* c) {
    static const std::vector<run> none;
    const restingRuns* resting = of(c);
    return resting ? resting->runs : none;
}

const std::vector<restingRuns::run>& restingRuns::mappedIn(const cell* c) {
    const restingRuns* resting = of(c);
    // For a cell that isn't the current one, in returns its empty list.
    return resting ? resting->mapped : in(c);
}

const std::vector<restingRuns::run>& restingRuns::knownOf(const cell* c) {
    static const std::vector<run> none;
    // Cells other than the current one are looked up among those put aside.
    if (!used || used->owner == c) return mappedIn(c);
    const auto known = used->others.find(c);
    return known == used->others.end() ? none : known->second;
}

std::vector<chainPart> restingRuns::partsWith(const cell* c, bool row::*some) {
    std::vector<chainPart> parts;
    const auto add = [&parts](const chainPart& part) { parts.push_back(part); };
    // The parts outside the runs are added as well, because nothing is known of them. The result
    // may therefore hold nodes without the wanted property, but leaves out none that have it.
    inOrder(c->firstElement, knownOf(c), add, [&](const run& r) {
        if ((*r.whole).*some) add({r.first, r.last->nextElement, int(r.elements)});
    });
    return parts;
}

std::vector<chainPart> restingRuns::placingCells(const cell* c) {
    return c->placesNothing() ? std::vector<chainPart>() : partsWith(c, &row::placesCells);
}

std::vector<chainPart> restingRuns::showingTexts(const cell* c) {
    return c->isTextless() ? std::vector<chainPart>() : partsWith(c, &row::showsTexts);
}

std::vector<chainPart> restingRuns::unmapped(const cell* c) {
    std::vector<chainPart> parts;
    const auto add = [&parts](const chainPart& part) { parts.push_back(part); };
    // Runs are passed over without an entry, which leaves what lies around them.
    inOrder(c->firstElement, mappedIn(c), add, [](const run&) {});
    return parts;
}

std::vector<chainPart> restingRuns::between(const cell* c) {
    std::vector<chainPart> parts;
    const auto add = [&parts](const chainPart& part) { parts.push_back(part); };
    inOrder(c->firstElement, mappedIn(c), add, [&add](const run& r) {
        // Resting runs hold nothing selected, so whoever looks for the selection can leave them
        // out.
        if (!r.rests) add({r.first, r.last->nextElement, int(r.elements)});
    });
    return parts;
}

std::vector<chainPart> restingRuns::toChange(const cell* c) {
    // This first gives up the runs that are awake, so their nodes appear in the result as unmapped
    // ones.
    expectChange(c);
    return between(c);
}

// Where it can be found: a reference also by its own points.
static extent placeOf(element* e) {
    extent place = paintedExtent(*e);
    if (!e->isShape())
        for (QPoint p : e->getPoints()) place.add(p);
    return place;
}

// Texts know only where they begin, and paths along the axes alone where all their corners are.
static bool isWide(element* e) {
    if (!e->isPath()) return e->isText();
    const pointView line(e->getPath()->points);
    const auto isSlanted = [](QPoint a, QPoint b) { return a.x() != b.x() && a.y() != b.y(); };
    // A single slanted line is enough, since the part of the path near it isn't told by its
    // corners.
    return std::ranges::adjacent_find(*line, isSlanted) != line->end();
}

// Nothing when some of it would go, or lies where neither its picture nor its own points tell.
std::vector<restingRuns::run> restingRuns::measured(elementList* first, int count) {
    constexpr int mostStretches = 128;
    // A full row of 8192 has stretches of 64 nodes. They are the smallest parts that can be woken
    // or cut out later.
    const int step = std::max(length / mostStretches, 1);
    extent all;
    std::vector<extent> places;
    // 4100 nodes at a step of 64 need 65 stretches, the last one with 4 nodes.
    std::vector<row::stretch> stretches(std::size_t((count - 1) / step + 1));
    std::vector<bool> selected(stretches.size());
    std::vector<std::uint16_t> wide;
    bool placesCells = false, showsTexts = false;
    changeMarks::watch memory;
    std::vector<std::pair<cell*, contents>> placed;
    places.reserve(std::size_t(count));
    elementList* node = first;
    for (int i = 0; i < count; i++, node = node->nextElement) {
        element* e = node->thisElement;
        extent painted;
        row::stretch& s = stretches[std::size_t(i / step)];
        if (e) e->paintInfo(&painted.lower, &painted.upper, &s.shapes);
        if (!e || !e->correct() || (painted.isEmpty() && !e->isCellref())) return {};
        // Both the node and its element are watched, so that a new link in the chain is noticed as
        // well as a changed shape.
        memory.add(node, sizeof *node);
        memory.add(e, shapeMemory::largest);
        // Repeated references to one cell mostly follow each other, so a look at the last entry
        // keeps the list short. Sorting removes the other duplicates below.
        if (cell* const c = e->depend(); c && (placed.empty() || placed.back().first != c))
            placed.emplace_back(c, contents());
        places.push_back(e->isShape() ? painted : placeOf(e));
        if (e->hasSelection()) selected[std::size_t(i / step)] = true;
        if (isWide(e)) wide.push_back(std::uint16_t(i));
        placesCells |= e->isCellref() || e->isCellrefArray();
        showsTexts |= e->isText() || (e->depend() && !e->depend()->isTextless());
        s.painted.add(painted);
        all.add(places.back());
    }
    constexpr int apart = 16;
    elementMap map(first, places, std::gcd(step, apart));
    memory.close();
    std::ranges::sort(placed, {}, &std::pair<cell*, contents>::first);
    const auto isSame = [](const auto& a, const auto& b) { return a.first == b.first; };
    placed.erase(std::unique(placed.begin(), placed.end(), isSame), placed.end());
    // Filled in after the duplicates are gone, so each placed cell is asked once.
    for (auto& [c, seen] : placed) seen = contents::of(c);
    run r;
    r.counted = changeMarks::begin();
    r.whole = std::make_shared<row>(row{std::move(map), all, step, std::move(stretches), std::move(wide), placesCells,
                                        showsTexts, std::move(memory), std::move(placed)});
    // The row starts as one run and is cut at the stretches with a selection, which become awake.
    return r.part(0, count).split(selected, true);
}

restingRuns::run restingRuns::run::part(int from, int to) const {
    run r{whole->map.node(from), whole->map.node(to - 1), std::size_t(to - from)};
    // Extents and shapes are summed by whole stretches, so from has to be the beginning of one.
    // The count of the selection isn't passed on.
    for (int i = from; i < to; i += whole->step) {
        const row::stretch& s = whole->stretches[std::size_t(i / whole->step)];
        r.painted.add(s.painted);
        r.shapes += s.shapes;
    }
    r.rests = rests;
    r.counted = counted;
    r.whole = whole;
    r.begin = from;
    return r;
}

void restingRuns::run::append(const run& next) {
    last = next.last;
    elements += next.elements;
    painted.add(next.painted);
    shapes += next.shapes;
    // The earlier time of the two, so that a selection made since either count is still noticed.
    counted = std::min(counted, next.counted);
    selected.reset();
}

std::vector<chainPart> restingRuns::run::seen(const std::function<bool(const extent&)>& isVisible) const {
    std::vector<char> wanted(elements);
    bool any = false;
    const auto take = [&](int number) { wanted[std::size_t(number - begin)] = any = true; };
    // Taken whatever is visible, because their extents don't say where they are painted.
    for (const int number : whole->wide)
        if (number >= begin && number < end()) take(number);
    // One test of the whole row can spare those of its groups.
    if (isVisible(whole->places)) {
        const std::vector<extent>& groups = whole->map.groups();
        for (std::size_t group = 0; group < groups.size(); group++)
            if (isVisible(groups[group])) whole->map.eachNumber(group, begin, end(), take);
    }
    std::vector<chainPart> found;
    if (!any) return found;
    std::vector<int> starts;
    for (std::size_t i = 0; i < elements; i++) {
        if (!wanted[i]) continue;
        // Neighbours share a part: if the elements 1, 2 and 4 are wanted, there is one part of two
        // nodes and one of a single node.
        if (i == 0 || !wanted[i - 1]) {
            starts.push_back(begin + int(i));
            whole->map.fetch(starts.back());
            found.push_back({});
        }
        found.back().nodes++;
    }
    for (std::size_t i = 0; i < found.size(); i++) found[i].first = whole->map.node(starts[i]);
    return found;
}

// Maps what isn't yet. Short rows aren't worth it, and would become more and more. Those of which too much has changed
// are given up for new ones.
void restingRuns::find(const std::function<bool()>& stops) {
    using list = std::vector<run>;
    list all;
    for (auto begin = mapped.begin(); begin != mapped.end();) {
        std::size_t left = 0;
        auto end = begin;
        for (; end != mapped.end() && end->whole == begin->whole; ++end) left += end->elements;
        // A row stays while at least seven eighths of it are left, 7168 nodes of 8192. What is
        // dropped here is measured again below, together with its surroundings.
        if (left * 8 >= begin->whole->map.elements() * 7) std::move(begin, end, std::back_inserter(all));
        begin = end;
    }
    mapped = std::exchange(all, {});
    const auto measure = [](list& found, elementList* node, int count) {
        // At the initial length, 20000 free nodes become two full rows, and the last 3616 stay
        // unmapped since they are fewer than half a row.
        for (int next = 0; count >= std::max(length / 2, 1); count -= next) {
            next = std::min(count, length);
            std::ranges::move(measured(node, next), std::back_inserter(found));
            for (int i = 0; i < next; i++) node = node->nextElement;
        }
    };
    const auto take = [&all](list& found) { std::ranges::move(found, std::back_inserter(all)); };
    const auto every = [](const run&) { return true; };
    bool ended = false;
    // Once stopped, it stays stopped and doesn't ask again, so complete can rely on it.
    const auto ends = [&] { return ended = ended || (stops && stops()); };
    inOrderOfRows<list>(
        owner.load()->firstElement, mapped, every, measure, take, [&all](const run& r) { all.push_back(r); }, ends);
    mapped = std::move(all);
    // Means that the whole chain was looked at, not that each node is in a map: short remainders
    // and stretches that couldn't be measured stay outside.
    complete = !ended;
    if (complete) searched = true;
    update();
}

void restingRuns::update() {
    // During a change the awake runs are the ones whose elements are being altered, so their maps
    // are given up at once.
    if (changing && std::erase_if(mapped, [](const run& r) { return !r.rests; })) complete = false;
    runs.clear();
    std::ranges::copy_if(mapped, std::back_inserter(runs), &run::rests);
    quint64 elements = 0;
    for (const run& r : mapped) elements += r.elements;
    inMaps = elements;
}

void restingRuns::settle() {
    // For a moment when nothing is selected any more. Runs that were awake get the present time,
    // or the selection they had before would wake them again.
    const changeMarks::time now = changeMarks::begin();
    for (run& r : mapped)
        if (!std::exchange(r.rests, true)) r.counted = now;
    join();
    find();
}

// Cutting leaves more and more small runs. Neighbours that both rest are put together again; awake
// ones stay apart, so that they can come to rest one by one.
void restingRuns::join() {
    std::vector<run> all;
    for (run& r : mapped) {
        if (r.rests && !all.empty() && all.back().rests && all.back().isBefore(r))
            all.back().append(r);
        else
            all.push_back(std::move(r));
    }
    mapped = std::move(all);
}

void restingRuns::expectChange(const cell* c) {
    restingRuns* resting = of(c);
    if (!resting) return;
    resting->changing = true;
    // The next use for looking will search again.
    resting->complete = false;
    resting->update();
}

void restingRuns::forgetAll(const cell* c) {
    if (restingRuns* resting = of(c)) resting->lose();
}

void restingRuns::recountAll(const cell* c) {
    if (restingRuns* resting = of(c))
        for (run& r : resting->mapped) r.selected.reset();
}

// What lies around the stretches goes on as it was, unless it would fall into too many parts.
std::vector<restingRuns::run> restingRuns::run::split(const std::vector<bool>& stretches, bool keep) const {
    const auto count = std::ranges::count(stretches, true);
    if (count == 0) return {*this};
    // Of 128 stretches, up to 8 are few; with fewer than 32 it is a single one.
    const bool few = count <= std::max(std::ptrdiff_t(stretches.size()) / 16, std::ptrdiff_t(1));
    // Cutting pays off for a resting run with few marks. Otherwise the whole run becomes awake in
    // one piece.
    if (keep && !(rests && few)) {
        run all = *this;
        all.rests = false;
        return {all};
    }
    // When too many stretches are marked and nothing is to be kept, all count as marked, and the
    // run disappears entirely.
    const auto isMarked = [&](int number) { return !few || stretches[std::size_t(number / whole->step)]; };
    std::vector<run> parts;
    for (int from = begin, to = from; from < end(); from = to) {
        const bool marked = isMarked(from);
        while (to < end() && isMarked(to) == marked) to = std::min(to + whole->step, end());
        if (marked && !keep) continue;
        parts.push_back(part(from, to));
        if (marked) parts.back().rests = false;
    }
    return parts;
}

void restingRuns::split(const marks& stretches, bool keep) {
    if (keep && std::ranges::all_of(stretches, &std::vector<bool>::empty)) return;
    std::vector<run> all;
    // The address tells the index, so the function has to get the runs in mapped themselves, not
    // copies.
    const auto splitOne = [&](const run& r) { return r.split(stretches[std::size_t(&r - mapped.data())], keep); };
    for (std::vector<run>& parts : ofEach<std::vector<run>>(mapped, splitOne))
        std::ranges::move(parts, std::back_inserter(all));
    mapped = std::move(all);
    if (!keep) complete = false;
    update();
}

void restingRuns::wake(const marks& stretches) {
    for (std::size_t i = 0; i < mapped.size(); i++)
        if (!stretches[i].empty()) mapped[i].selected.reset();
    split(stretches, true);
}

void restingRuns::wakeAt(const std::vector<element*>& others, const std::function<bool(element*)>& wanted) {
    std::vector<QPoint> points;
    for (element* e : others) points.push_back(placeOf(e).lower);
    std::vector<const run*> all;
    for (const run& r : mapped) all.push_back(&r);
    marks woken(mapped.size());
    // Finds the elements by where they are instead of walking the chain. The map offers what lies
    // near those points, and wanted decides which of them wake their stretch.
    eachNear(all, points, [&](const run& r, int number, elementList* node) {
        if (wanted(node->thisElement)) r.mark(&woken[std::size_t(&r - mapped.data())], number);
    });
    wake(woken);
}

// Goes on from the node to the end of a run: that one, or the next.
restingRuns::marks restingRuns::holding(const elementList* node) const {
    marks found(mapped.size());
    std::unordered_map<const elementList*, std::size_t> ends;
    for (std::size_t i = 0; i < mapped.size(); i++) ends[mapped[i].last] = i;
    int passed = 0;
    for (; node && !ends.contains(node); node = node->nextElement) passed++;
    if (!node) return found;
    const std::size_t i = ends[node];
    // The last node has the highest number, so a run with the numbers 0 to 99 that ends 10 steps
    // further on holds the node as 89. With more steps than the run has elements, the node lies
    // before it and is unmapped.
    if (passed < int(mapped[i].elements)) mapped[i].mark(&found[i], mapped[i].end() - 1 - passed);
    return found;
}

namespace {

bool touches(QRect r, const extent& place) {
    return rectangle::touches(rectangle::between(r.topLeft(), r.bottomRight()),
                              rectangle::between(place.lower, place.upper));
}

// Calls take(number, elements) for those with a point in a rectangle, and some others. Where more than a few groups
// count, it is faster to go through all elements than to look up those of the groups.
template <class Take>
void eachTouched(const restingRuns::run& r, const restingRuns::area& where, Take take) {
    // A mask of all ones lets groups of any kind pass.
    const std::uint64_t mask = where.kinds == referencesOnly ? elementMap::visible(where.kinds) : ~0ull;
    const elementMap& map = r.whole->map;
    std::vector<std::size_t> touched;
    for (std::size_t group = 0; group < map.groups().size(); group++)
        if (map.has(group, mask) && touches(where.place, map.groups()[group])) touched.push_back(group);
    // From more than a sixteenth of the groups on, all stretches are visited.
    if (touched.size() * 16 > map.groups().size()) return r.eachStretch(take);
    for (std::size_t group : touched)
        r.each(group, [&](int number, elementList* node) { take(number, std::span(&node->thisElement.get(), 1)); });
}

}  // namespace

void restingRuns::eachIn(const area& where, const areaWork& work) {
    const auto beginsAnew = [&](const run& one) {
        // To begin with nothing, resting runs need no work, since nothing in them is selected. To
        // begin with everything, all runs do.
        return where.begins == byArea::withEverything || (where.begins == byArea::withNothing && !one.rests);
    };
    std::vector<run*> all;
    for (run& one : mapped)
        if (beginsAnew(one) || ((where.selects || !one.rests) && touches(where.place, one.whole->places)))
            all.push_back(&one);
    marks woken(mapped.size());
    eachRun(all, [&](run& one) {
        const bool isNew = beginsAnew(one);
        if (isNew) {
            one.rests = where.begins == byArea::withNothing;
            // Elements are set to a known state below, so the count can start from zero instead of
            // being taken first.
            one.selected = elementCount();
        }
        elementCount before, after;
        const auto take = [&](int number, std::span<element* const> some) {
            if (isNew)
                one.rests ? elementCrowd::deselectAll(some) : elementCrowd::selectAll(some);
            else if (!one.rests)
                elementCrowd::countSelect(some, &before);
            const elementCount others = after;
            work(some);
            elementCrowd::countSelect(some, &after);
            // The stretch is marked when the work selected something in a run that rested; it is
            // woken after all runs are done.
            if (one.rests && after != others) one.mark(&woken[std::size_t(&one - mapped.data())], number);
        };
        // A new beginning concerns all elements of the run, even those far from the area.
        isNew ? one.eachStretch(take) : eachTouched(one, where, take);
        if (one.rests) one.selected = elementCount();
        // The count is corrected by the touched elements alone: 10 selected, with 3 of the touched
        // ones before and 5 after, make 12. A run without a count stays without one.
        if (one.selected) (*one.selected += after) -= before;
    });
    split(woken, true);
    if (where.begins == byArea::asItIs) return;
    join();
    where.begins == byArea::withNothing ? find() : update();
}

elementCount restingRuns::countSelect() {
    std::vector<run*> uncounted;
    for (run& r : mapped)
        if (!r.rests && !r.selected) uncounted.push_back(&r);
    eachRun(uncounted, [](run& r) {
        r.count([](auto) {});
        // A run that turns out to have nothing selected comes to rest, and the next count passes
        // over it.
        r.rests = *r.selected == elementCount();
    });
    if (std::ranges::any_of(uncounted, &run::rests)) update();
    elementCount all;
    // Covers the runs alone; the nodes between them have to be counted by the caller.
    for (const run& r : mapped)
        if (!r.rests) all += *r.selected;
    return all;
}

// Whether an element is like the last two.
bool restingRuns::repeats(const std::vector<candidate>& some, element* e) {
    const auto isLike = [e](const candidate& c) {
        element* const other = c.node->thisElement;
        return (e->select ? other->select : !e->hasSelection() && !other->hasSelection()) && interchangeable(e, other);
    };
    return some.size() > 1 && e->isShape() && isLike(some.back()) && isLike(some[some.size() - 2]);
}

std::vector<chainPart> restingRuns::nearest(QPoint p, pickKinds kinds, const std::function<look(double known)>& begin,
                                            wanted some) const {
    const std::uint64_t mask = elementMap::visible(kinds);
    std::vector<const run*> all;
    // Resting runs have no part in a search among the selected.
    for (const run& r : mapped)
        if (!(some == everySelected && r.rests)) all.push_back(&r);
    if (all.empty()) return betweenWith({});
    std::vector<candidate> candidates;
    // Greater than the 1e99 below, so it also says that nothing has been measured yet.
    double within = 1.1e99;
    std::mutex mutex;  // guards both
    const auto lookInto = [&](const run& r) {
        std::unique_lock guard(mutex);
        // Works with a copy of the limit, so the lock is held briefly at the beginning and the end
        // and not while measuring.
        double reach = within;
        guard.unlock();
        const look measure = begin(reach);
        std::vector<candidate> own;
        const auto take = [&](int number, elementList* node) {
            const double away = placeOf(node->thisElement).distance(p);
            // The extent can't be farther away than the element itself, so this spares the exact
            // measure.
            if (away > reach) return;
            if (some == one && repeats(own, node->thisElement)) {
                // Of a series of like elements, the first and the latest stay: with five of them,
                // the third to fifth each replace the one before. The replaced ones need no
                // measure either.
                own.back() = {&r, number, node, away};
                return;
            }
            constexpr double rounding = 2;  // of what references answer
            reach = std::min(reach, measure(node) + rounding);
            if (reach < 1e99) own.push_back({&r, number, node, away});  // or nothing has counted yet
        };
        // The reach shrinks while groups are visited, so their distance is compared once more.
        for (const auto& [away, group] : r.whole->map.near(p, reach, mask))
            if (away <= reach) r.each(group, take);
        guard.lock();
        within = std::min(within, reach);
        std::copy_if(own.begin(), own.end(), std::back_inserter(candidates),
                     [within](const candidate& c) { return c.away <= within; });
    };

    // The nearest run tells the others how far to look.
    const auto away = [p](const run* r) { return r->whole->places.distance(p); };
    const run* const first = *std::ranges::min_element(all, {}, away);
    lookInto(*first);
    std::vector<const run*> others;
    for (const run* r : all)
        if (r != first && away(r) <= within) others.push_back(r);
    eachRun(others, lookInto);

    // Runs that finished early added candidates under a wider limit than the final one.
    std::erase_if(candidates, [within](const candidate& c) { return c.away > within; });
    return betweenWith(std::move(candidates));
}

std::vector<chainPart> restingRuns::at(QPoint p) const {
    std::vector<const run*> holders;
    for (const run& r : mapped)
        if (r.whole->places.contains(p)) holders.push_back(&r);
    std::vector<candidate> found;
    std::mutex mutex;
    eachNear(holders, {p}, [&](const run& r, int number, elementList* node) {
        if (!placeOf(node->thisElement).contains(p)) return;
        // The runs are searched by several threads. Their order doesn't matter, since betweenWith
        // sorts.
        const std::lock_guard guard(mutex);
        found.push_back({&r, number, node});
    });
    return betweenWith(std::move(found));
}

std::vector<chainPart> restingRuns::betweenWith(std::vector<candidate> some) const {
    // Holders point into mapped, so their addresses have the order of the chain. mapped must not
    // change between finding the candidates and this.
    std::ranges::sort(some, {}, [](const candidate& c) { return std::pair(c.holder, c.number); });
    std::vector<chainPart> parts;
    auto next = some.begin();
    inOrder(
        owner.load()->firstElement, mapped, [&](const chainPart& part) { parts.push_back(part); },
        [&](const run& r) {
            for (int behind = -1; next != some.end() && next->holder == &r; ++next) {
                // Consecutive numbers make one part: 4, 5 and 9 give a part of two nodes and one
                // of a single node. These parts have no end node, so their count limits them.
                if (next->number == behind)
                    parts.back().nodes++;
                else
                    parts.push_back({next->node, nullptr, 1});
                behind = next->number + 1;
            }
        });
    return parts;
}

// Most elements of a run lie in memory between its first and its last one.
elementList* restingRuns::nodeOf(element* e) const {
    const auto search = [e](const std::vector<chainPart>& parts) {
        const auto look = [e](elementList*& found, elementList* node) {
            if (node->thisElement == e) found = node;
        };
        const auto found = gatherInRuns<elementList*>(parts, look);
        const auto node = std::ranges::find_if(found, [](elementList* n) { return n; });
        return node == found.end() ? nullptr : *node;
    };
    std::vector<chainPart> likely = unmapped(owner);
    for (const run& r : mapped) {
        // The addresses are a guess that avoids a walk through all runs, not a proof that the
        // element is there.
        const auto [low, high] = std::minmax({r.first->thisElement, r.last->thisElement});
        if (low <= e && e <= high) likely.push_back({r.first, r.last->nextElement, int(r.elements)});
    }
    elementList* const node = search(likely);
    // The second way looks by place, for elements that were allocated elsewhere. The result is
    // null if that fails as well.
    return node ? node : search(at(placeOf(e).lower));
}

// Takes the resting runs as those to pass over. If the cell isn't in use on this thread, there are
// none.
awakeNodes::awakeNodes(const cell* c) : first(c->firstElement), runs(restingRuns::in(c)) {}
