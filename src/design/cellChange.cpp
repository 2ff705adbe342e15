/*
 * Keeps an edit of a cell as two states and swaps the cell between them. The constructor notes
 * what stays and holds the rest in absent; finish() compares the chain with that note to find what
 * came instead. exchange() cuts the chain into stops, reads the selection, prepares new nodes and
 * elements, and then relinks the rows. The ascending border lists are the shared state: here
 * counts places in the cell as it is, there and selected in the absent state. A successful
 * exchange() swaps these roles, so the same object leads back again.
 */
#include "design/cellChange.h"

#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/deletedParts.h"
#include "database/scriptHandles.h"

#include <algorithm>
#include <iterator>
#include <limits>
#include <utility>

using borders = std::vector<std::size_t>;

// Neighbours have none between them.
static void addBorder(borders* all, std::size_t place) {
    // Borders that meet cancel out, so neighbouring rows merge: after {3, 4} the row from 4 to 5
    // takes the 4 away and leaves {3, 5}. Places have to come in ascending order, since just the
    // last border is compared.
    if (!all->empty() && all->back() == place)
        all->pop_back();
    else
        all->push_back(place);
}

static void addPlaces(borders* all, std::size_t from, std::size_t to) {
    // The row must not be empty: with `from` equal to `to`, two equal borders could stay in the
    // list.
    addBorder(all, from);
    all->push_back(to);
}

// Of two that have no place in common.
static borders joined(const borders& a, const borders& b) {
    borders all;
    // A border in both lists is where a row of one ends and a row of the other starts, so dropping
    // it merges them: {2, 3} and {3, 4} give {2, 4}. Both lists have to be sorted.
    std::ranges::set_symmetric_difference(a, b, std::back_inserter(all));
    return all;
}

// Whether a place is among those, when so many borders come before it or at it.
static bool isOdd(auto from, auto to) { return (to - from) % 2; }

// Counts places before others, which come in ascending order.
class countBefore {
 public:
    explicit countBefore(const borders& places) : next(places.begin()), end(places.end()) {}
    // With {2, 5, 8, 9} the places 4, 8 and 10 give 2, 3 and 4: whole rows go into passed, and a
    // row that the place cuts counts up to it. The iterator doesn't go back, so a smaller place
    // after a larger one could get a wrong count.
    std::size_t operator()(std::size_t place) {
        for (; next != end && next[1] <= place; next += 2) passed += next[1] - next[0];
        return passed + (next != end && *next < place ? place - *next : 0);
    }

 private:
    borders::const_iterator next, end;
    std::size_t passed = 0;
};

// Where the states differ, from the cell's first element to its last.
class cellChange::differences {
 public:
    struct one {
        std::size_t place, goes, comes;  // so many elements, for others
        explicit operator bool() const { return goes || comes; }
    };

    explicit differences(const cellChange& c)
        : out(c.here.begin()), outEnd(c.here.end()), in(c.there.begin()), inEnd(c.there.end()) {}

    // The next one before a place, up to there.
    one next(std::size_t end) {
        if (!rest) find();
        // What lies at the end or behind it waits for a later call, so the ends have to ascend. An
        // insertion behind the cell's last element has the place `elements` and needs an end of
        // elements + 1 to be found.
        if (!rest || rest.place >= end) return {};
        one part = rest;
        // A difference that is cut gets its pairs first, and the surplus waits: place 2 with 3
        // going and 5 coming, cut at 4, gives 2 and 2 now and leaves 1 and 3 at place 4.
        if (part.place + part.goes > end) {
            part.goes = end - part.place;
            part.comes = std::min(part.comes, part.goes);
        }
        rest = {rest.place + part.goes, rest.goes - part.goes, rest.comes - part.comes};
        return part;
    }

 private:
    void find() {
        constexpr std::size_t none = std::numeric_limits<std::size_t>::max();
        // Borders are compared by how many common elements precede them, which means the same in
        // both states. With here {4, 6} and there {1, 2} that is 4 and 1: first one element comes
        // at place 1, then two go at place 4. A list at its end gives the largest number, so the
        // other one is used first.
        const std::size_t goes = out == outEnd ? none : *out - gone, comes = in == inEnd ? none : *in - come;
        const std::size_t same = std::min(goes, comes);  // so many before it
        if (same == none) return;
        rest.place = same + gone;
        if (goes == same) rest.goes = out[1] - out[0], out += 2;
        if (comes == same) rest.comes = in[1] - in[0], in += 2;
        gone += rest.goes;
        come += rest.comes;
    }

    borders::const_iterator out, outEnd, in, inEnd;
    std::size_t gone = 0, come = 0;
    one rest{};
};

// For inOrderOfRows(): each node that has an element.
template <class Look>
static auto eachNode(Look look) {
    return [look](auto& result, elementList* node, int count) {
        for (; count > 0; count--, node = node->nextElement)
            if (node->thisElement) look(result, node);
    };
}

// Stands for all its elements.
static elementRows::row rowOf(const restingRuns::run& r) {
    // The run is entered by the address of its first node, without a look at its elements. The
    // constructor and finish() both do so, which lets them recognize the same run.
    return {std::uintptr_t(r.first), 0, std::uint32_t(r.elements)};
}

// Goes through the chain in its order. Addresses of what stays go to staying, the rest to absent
// with its places in there. A resting run is entered as one row, so neither question is asked
// about its elements.
cellChange::cellChange(cell* c, const question& touched, const question& doomed) : resting(restingRuns::in(c)) {
    struct found {
        heldElements held;
        elementRows others;
        borders places, selected;
        std::size_t elements = 0;
        std::vector<void*> ended;
    };
    std::vector<void*> ended;
    const auto look = [&](found& f, elementList* node) {
        element* const e = node->thisElement;
        const std::size_t place = f.elements++;
        // An element with single points selected is held even if the edit doesn't touch it,
        // because selected can only tell whether a whole element was selected.
        const bool stays = !(touched && touched(e)) && (e->select || !e->hasSelection());
        // What isn't correct goes when a cell is tidied up.
        if (stays && e->correct()) {
            f.others.add(e);
            if (e->select) addPlaces(&f.selected, place, place + 1);
            return;
        }
        // This isn't asked about an element that stays, so what is doomed has to be touched as
        // well. The element moves into held and its node stays in the chain without one.
        if (doomed && doomed(e)) {
            if (scriptHandles::mayHold(e)) f.ended.push_back(e);
            f.held.add(std::unique_ptr<element>(std::exchange(node->thisElement, nullptr)));
        } else {
            f.held.add(heldElement::copyOf(e));
        }
        addPlaces(&f.places, place, place + 1);
    };
    const auto take = [&](found& f) {
        absent.add(std::move(f.held));
        // Places in a found start at 0 for its own row. Adding the number of elements in front
        // makes them places in the cell, so elements may grow only after both loops.
        for (const std::size_t border : f.places) addBorder(&there, elements + border);
        for (const std::size_t border : f.selected) addBorder(&selected, elements + border);
        elements += f.elements;
        staying.add(f.others);
        ended.insert(ended.end(), f.ended.begin(), f.ended.end());
    };
    inOrderOfRows<found>(c->firstElement, resting, &restingRuns::run::rests, eachNode(look), take,
                         [this](const restingRuns::run& r) {
                             staying.add(rowOf(r));
                             elements += r.elements;
                         });
    scriptHandles::end(ended);
}

// There is nothing to compare, so this counts as finished at once, and here stays empty until
// exchange() fills it with what the cell has by then.
cellChange::cellChange(heldElements all) : absent(std::move(all)), finished(true), everything(true) {
    if (absent.size() > 0) there = {0, absent.size()};
}

// Whether the runs lie in the chain as they did, when something unknown has been done since.
bool cellChange::findResting(const elementList* node) const {
    for (const restingRuns::run& r : resting) {
        while (node && node != r.first) node = node->nextElement;
        // The search goes on from the node it has reached, so the runs must lie in the chain in
        // their noted order. Otherwise a run of n elements has to lead from first to last in n - 1
        // steps. A chain that ends early leaves a null node, which gives false.
        if (node && r.whole->memory.isTrue()) node = r.last;
        for (std::size_t i = 1; node && node != r.last && i < r.elements; i++) node = node->nextElement;
        if (node != r.last) return false;
    }
    return true;
}

// Walks the chain beside staying; what isn't found there is new. With 100, 200, 300 noted and 100,
// 150, 200, 300 in the chain, here becomes {1, 2}. If a noted element is missing, left isn't used
// up, everything behind it counts as new and the result is false.
bool cellChange::finish(cell* c) {
    if (finished) return true;
    if (!findResting(c->firstElement)) return false;
    elementRows now;
    inOrderOfRows<elementRows>(
        c->firstElement, resting, &restingRuns::run::rests,
        eachNode([](elementRows& all, elementList* node) { all.add(node->thisElement); }),
        [&now](const elementRows& rows) { now.add(rows); }, [&now](const restingRuns::run& r) { now.add(rowOf(r)); });
    finished = true;
    auto next = staying.begin();
    elementRows::row left = next == staying.end() ? elementRows::row{} : *next;
    elements = 0;
    for (elementRows::row r : now)
        while (r.count > 0) {
            const std::uint32_t others = left.count > 0 ? r.before(left.first) : r.count;
            if (others > 0) {
                addPlaces(&here, elements, elements + others);
                r.split(others);
                elements += others;
                continue;
            }
            // Both rows start with the same address here. With equal steps they match as far as
            // the shorter one goes; otherwise only the first element is taken and the remainders
            // are compared anew.
            const std::uint32_t same = left.step == r.step ? std::min(left.count, r.count) : 1;
            r.split(same);
            left.split(same);
            elements += same;
            if (left.count == 0 && ++next != staying.end()) left = *next;
        }
    const bool complete = left.count == 0;
    staying = {};
    resting = {};
    return complete;
}

// A row of nodes, and how many elements there are before and in it.
struct cellChange::stop {
    elementList* first;
    elementList* last;
    int nodes;
    // These are places of elements, while nodes counts empty nodes too and may be larger than end
    // - begin.
    std::size_t begin, end;
    restingRuns::run run;  // when they are one
    chainPart part() const { return {first, nullptr, nodes}; }
};

// The stops cover the chain without gaps, so the last end is the number of elements in the cell.
// They point to its nodes and must not be used once swapRows() has deleted some.
std::vector<cellChange::stop> cellChange::stopsOf(cell* c) {
    std::vector<stop> stops;
    const std::vector<restingRuns::run>& all = restingRuns::mappedIn(c);
    auto next = all.begin();
    const auto add = [&](elementList* first, elementList* last, int nodes, std::size_t elements) {
        const std::size_t begin = stops.empty() ? 0 : stops.back().end;
        stops.push_back({first, last, nodes, begin, begin + elements, {}});
        if (next != all.end() && next->first == first) stops.back().run = *next++;
    };
    struct row {
        elementList* first;
        elementList* last;
        int nodes;
        std::size_t elements;
    };
    const auto look = [](row& r, elementList* node, int count) {
        r.first = node;
        r.nodes = count;
        for (; count > 0; count--, node = node->nextElement) {
            r.last = node;
            r.elements += node->thisElement != nullptr;
        }
    };
    inOrderOfRows<row>(
        c->firstElement, all, &restingRuns::run::rests, look,
        [&](const row& r) { add(r.first, r.last, r.nodes, r.elements); },
        [&](const restingRuns::run& r) { add(r.first, r.last, int(r.elements), r.elements); });
    return stops;
}

// Calls look(stop, place, element) for those that are the same in both states.
template <class Stop, class Look>
static void eachSame(const borders& here, const Stop& s, Look look) {
    // With here {2, 4} and a stop from 0 to 5, look gets the places 0, 1 and 4. Empty nodes have
    // no place and are passed over.
    auto next = std::ranges::upper_bound(here, s.begin);
    std::size_t place = s.begin;
    for (elementList* node = s.first; place < s.end; node = node->nextElement) {
        if (!node->thisElement) continue;
        while (next != here.end() && *next <= place) ++next;
        if (!isOdd(here.begin(), next)) look(place, node->thisElement);
        place++;
    }
}

// Of what is the same in both states. An element with single points selected doesn't count as the same.
cellChange::borders cellChange::selectionNow(const std::vector<stop>& stops) {
    struct found {
        borders selected;
        std::vector<std::pair<std::size_t, element*>> marked;  // by their places
    };
    std::vector<const stop*> awake;
    std::vector<chainPart> parts;
    countBefore others(here);
    for (const stop& s : stops) {
        // As in the constructor, a resting run adds nothing to the selection. A row in which
        // everything differs is left out below, as it has no common elements.
        if (s.run.whole && s.run.rests) continue;
        const std::size_t before = others(s.begin);
        if (others(s.end) - before == s.end - s.begin) continue;
        awake.push_back(&s);
        parts.push_back(s.part());
    }
    std::vector<found> all(awake.size());
    inRuns(parts, [&](int number, elementList*, int) {
        found f;
        eachSame(here, *awake[std::size_t(number)], [&f](std::size_t place, element* e) {
            if (e->select)
                addPlaces(&f.selected, place, place + 1);
            else if (e->hasSelection())
                f.marked.emplace_back(place, e);
        });
        all[std::size_t(number)] = std::move(f);
    });
    borders now;
    std::vector<std::pair<std::size_t, element*>> marked;
    for (const found& f : all) {
        for (const std::size_t border : f.selected) addBorder(&now, border);
        marked.insert(marked.end(), f.marked.begin(), f.marked.end());
    }
    // This changes here, there and absent, so it has to wait until eachSame() is done with here,
    // and it must come before changedRows() reads them.
    if (!marked.empty()) copyMarked(marked);
    return now;
}

// Makes differences of common elements: the cell keeps its own, and the absent state gets a copy
// with the selection it had there. With here {2, 4}, there {2, 3} and a marked place 6, gone is 2
// and come is 1, so the other place is 5. Then here is {2, 4, 6, 7} and there {2, 3, 5, 6}. The
// marked places have to ascend.
void cellChange::copyMarked(const std::vector<std::pair<std::size_t, element*>>& marked) {
    differences before(*this);
    elementRows::reader held(absent.rows());
    elementRows rows;
    heldElements copies;
    borders going, coming;
    std::size_t gone = 0, come = 0, moved = 0;
    const auto moveUpTo = [&](std::size_t count) {
        held.take(count - moved, &rows);
        moved = count;
    };
    for (const auto& [place, e] : marked) {
        while (const auto d = before.next(place + 1)) gone += d.goes, come += d.comes;
        const std::size_t other = place - gone + come;
        std::unique_ptr<element> copy = exactCopy(e);
        copy->deselectAll();
        copy->select = isOdd(selected.begin(), std::ranges::upper_bound(selected, other));
        // What absent holds in front of this copy goes into rows first, so that rows keeps the
        // order of the places in there.
        moveUpTo(come);
        rows.add(copy.get());
        copies.add(std::move(copy));
        addPlaces(&going, place, place + 1);
        addPlaces(&coming, other, other + 1);
    }
    moveUpTo(absent.size());
    // Both lists are complete before anything is released, so if memory runs out here, the members
    // still fit each other. After the releases rows alone leads to the elements, until the new
    // absent takes them over.
    borders nowHere = joined(here, going), nowThere = joined(there, coming);
    const std::size_t count = absent.size() + copies.size();
    copies.release();
    absent.release();
    absent = heldElements(std::move(rows), count);
    here = std::move(nowHere);
    there = std::move(nowThere);
}

// What is the same in both states gets its selection of the absent one.
void cellChange::swapSelection(cell* c, borders now, const std::vector<stop>& stops) {
    // Both are compared by how many elements before them are the same in both states.
    const auto among = [](const borders& all, const borders& others) {
        borders same;
        countBefore before(others);
        // Selected places that are themselves among the others shrink to nothing: {5, 6} with
        // others {2, 3, 5, 6} gives 4 twice, which cancels out.
        for (const std::size_t border : all) addBorder(&same, border - before(border));
        return same;
    };
    borders turned;
    // What is left are common elements whose selection differs: {1, 3} now and {2, 4} in the other
    // state give {1, 2, 3, 4}, so the elements 1 and 3 are turned and 2 stays selected.
    std::ranges::set_symmetric_difference(among(now, here), among(selected, there), std::back_inserter(turned));
    // These places belong to here, which becomes there at the end of exchange(), so the next one
    // finds the selection to bring back.
    selected = std::move(now);

    struct row {
        const stop* elements;
        std::size_t same;  // before it
        std::vector<bool> woken;
    };
    std::vector<row> rows;
    std::vector<chainPart> parts;
    countBefore others(here);
    auto next = turned.begin();
    for (const stop& s : stops) {
        const std::size_t same = s.begin - others(s.begin), end = s.end - others(s.end);
        while (next != turned.end() && *next <= same) ++next;
        // A row is needed only if it has common elements and either starts inside a turned stretch
        // or has a border of one before its end.
        if (same == end || (!isOdd(turned.begin(), next) && (next == turned.end() || *next >= end))) continue;
        rows.push_back({&s, same, {}});
        parts.push_back(s.part());
    }
    if (rows.empty()) return;
    inRuns(parts, [&](int number, elementList*, int) {
        row& r = rows[std::size_t(number)];
        const stop& s = *r.elements;
        std::size_t same = r.same;
        auto border = std::ranges::upper_bound(turned, same);
        eachSame(here, s, [&](std::size_t place, element* e) {
            while (border != turned.end() && *border <= same) ++border;
            same++;
            if (!isOdd(turned.begin(), border)) return;
            // Turning is enough, as selectionNow() has already moved elements with single points
            // selected to the differences.
            e->select = !e->select;
            if (s.run.whole) s.run.mark(&r.woken, s.run.begin + int(place - s.begin));
        });
    });
    restingRuns* const runs = restingRuns::of(c);
    if (!runs) return;
    const std::vector<restingRuns::run>& all = restingRuns::mappedIn(c);
    restingRuns::marks woken(all.size());
    std::size_t i = 0;
    for (row& r : rows) {
        if (!r.elements->run.whole) continue;
        while (i < all.size() && all[i].first != r.elements->first) i++;
        if (i < all.size()) woken[i] = std::move(r.woken);
    }
    runs->wake(woken);
}

// Lets the runs forget where elements are about to come or go.
void cellChange::forgetDifferences(cell* c, const std::vector<stop>& stops) const {
    restingRuns* const runs = restingRuns::of(c);
    if (!runs) return;
    // The runs are asked for again because wake() has come since the stops were made. Places still
    // count in the old chain, so this has to be done before swapRows().
    const std::vector<restingRuns::run>& all = restingRuns::mappedIn(c);
    restingRuns::marks marked(all.size());
    std::size_t i = 0;
    differences next(*this);
    for (const stop& s : stops) {
        // The run may have fallen into parts since.
        for (; i < all.size() && all[i].whole == s.run.whole && all[i].begin < s.run.end(); i++) {
            const restingRuns::run& r = all[i];
            const std::size_t begin = s.begin + std::size_t(r.begin - s.run.begin);
            while (next.next(begin)) continue;
            while (const auto d = next.next(begin + r.elements)) {
                // An insertion takes nothing away but still marks the number it comes in front of.
                // Then one number in each group of `step` follows: from 3 up to 9 with a step of
                // 4, these are 3, 4 and 8.
                const int from = r.begin + int(d.place - begin), to = from + std::max(int(d.goes), 1);
                for (int number = from; number < to; number += r.whole->step - number % r.whole->step)
                    r.mark(&marked[i], number);
            }
        }
        while (next.next(s.end)) continue;
    }
    runs->forget(marked);
}

// A row of nodes in which elements come or go.
struct cellChange::changedRow {
    const stop* nodes;
    // This and coming are copies that stand at the start of the row, so a row can be worked on
    // without those before it. prepare() walks another copy of states, because swap() uses this
    // one up.
    differences states;
    elementRows::reader coming;
    std::size_t before;  // so many nodes are added
    elementList* added = nullptr;
    elementRows replacing{}, leaving{};
    madeElements made{};
    std::vector<void*> ended{};  // for scripts: another one takes the place, or none
    elementLink first;           // afterwards, and where the next row is linked
    // It may point to first in this same object, so the rows must not be moved between swap() and
    // the linking in swapRows().
    elementLink* end = nullptr;

    // What comes in the place of what goes, and what is left then. All that needs memory is done here.
    void prepare() {
        std::size_t place = nodes->begin;
        elementList* node = nodes->first;
        for (differences next = states; const auto d = next.next(nodes->end);) {
            std::size_t comes = d.comes;
            for (; place < d.place + d.goes; node = node->nextElement) {
                element* const e = node->thisElement;
                if (!e || place++ < d.place) continue;
                const bool mayBeHeld = scriptHandles::mayHold(e);
                if (comes == 0) {
                    if (mayBeHeld) ended.push_back(e);
                    leaving.add(e);
                    continue;
                }
                comes--;
                const heldElement other(coming.take());
                const bool fits = other.fits(e);
                if (mayBeHeld && !(fits && other.isLike(e))) ended.push_back(e);
                // If the held form fits, its address goes into both lists, and swap() exchanges
                // the contents in place. Otherwise a whole element is made for the cell, and the
                // old one leaves as it is.
                replacing.add(fits ? other.address : std::uintptr_t(made.of(other)));
                leaving.add(fits ? other.address : std::uintptr_t(e));
            }
            coming.skip(comes);
        }
    }

    void swap() {
        std::size_t place = nodes->begin;
        elementRows::reader others(replacing), gone(leaving);
        bool isOver = false;
        // The links start at a member instead of the node before, which may belong to another row.
        // That way a removed first node needs no special case.
        first = nodes->first;
        elementLink* link = &first;
        const auto pass = [&] {
            isOver |= *link == nodes->last;
            link = &(*link)->nextElement;
        };
        const auto remove = [&] {
            isOver |= *link == nodes->last;
            delete std::exchange(*link, (*link)->nextElement);
        };
        const auto insert = [&] {
            elementList* const node = std::exchange(added, added->nextElement);
            node->nextElement = std::exchange(*link, node);
            link = &node->nextElement;
        };
        while (const auto d = states.next(nodes->end)) {
            for (; place < d.place; pass()) place += (*link)->thisElement != nullptr;
            std::size_t comes = d.comes;
            while (place < d.place + d.goes) {
                noted<element*>& e = (*link)->thisElement;
                if (!e) {
                    pass();
                    continue;
                }
                place++;
                const std::uintptr_t goes = gone.take();
                if (comes == 0) {
                    remove();
                    continue;
                }
                comes--;
                const heldElement other(others.take());
                // Equal addresses are the sign from prepare() that the held form fits. Both
                // readers have to advance in step with it, or elements would be paired wrongly.
                other.address == goes ? other.exchange(e) : void(e = other.whole());
                pass();
            }
            for (; comes > 0; comes--) insert();
        }
        // If the last node was passed or removed, link is already the end, behind anything
        // inserted there. Otherwise the walk stopped earlier and the old last node still ends the
        // row.
        end = isOver ? link : &nodes->last->nextElement;
    }
};

// Those behind the last row get their nodes from atEnd on.
std::vector<cellChange::changedRow> cellChange::changedRows(const std::vector<stop>& stops, newNodes* added,
                                                            elementLink* atEnd) const {
    std::vector<changedRow> rows;
    std::vector<chainPart> parts;
    differences next(*this);
    elementRows::reader coming(absent.rows());
    elementRows inserted;
    std::size_t count = 0;
    const auto insert = [&](std::size_t elements) {
        coming.take(elements, &inserted);
        count += elements;
    };
    for (const stop& s : stops) {
        changedRow row{&s, next, coming, count};
        bool changes = false;
        while (const auto d = next.next(s.end)) {
            changes = true;
            const std::size_t swapped = std::min(d.goes, d.comes);
            // Pairs take over existing nodes, so only the surplus needs new ones. prepare()
            // fetches the paired ones through its own reader.
            coming.skip(swapped);
            insert(d.comes - swapped);
        }
        if (!changes) continue;
        rows.push_back(std::move(row));
        parts.push_back(s.part());
    }
    const std::size_t inRows = count;
    while (const auto d = next.next(elements + 1)) insert(d.comes);
    added->fill(inserted, count);
    *atEnd = added->first;
    std::size_t passed = 0;
    // The new nodes are one chain that the rows share. With 0 and 3 nodes before two rows and 5 in
    // all rows, they start at the nodes 0 and 3, and atEnd is left at node 5. insert() overwrites
    // the links between them as it uses the nodes.
    const auto passTo = [&](std::size_t node) {
        for (; passed < node; passed++) *atEnd = (*atEnd)->nextElement;
    };
    for (changedRow& r : rows) {
        passTo(r.before);
        r.added = *atEnd;
    }
    passTo(inRows);
    inRuns(parts, [&rows](int number, elementList*, int) { rows[std::size_t(number)].prepare(); });
    return rows;
}

void cellChange::swapRows(cell* c, const std::vector<stop>& stops, std::vector<changedRow>& rows, elementList* atEnd) {
    std::vector<chainPart> parts;
    for (const changedRow& r : rows) parts.push_back(r.nodes->part());
    inRuns(parts, [&rows](int number, elementList*, int) { rows[std::size_t(number)].swap(); });
    // Until this loop is done, the link behind a row may lead to a node that the next row has
    // deleted. So every stop is linked again, changed or not.
    elementLink* link = &c->firstElement;
    auto next = rows.begin();
    for (const stop& s : stops) {
        if (next == rows.end() || next->nodes != &s) {
            *link = s.first;
            link = &s.last->nextElement;
            continue;
        }
        *link = next->first;
        // A row that has lost all its nodes ends at its own first. Then link stays where it was,
        // and the next stop overwrites it.
        if (next->end != &next->first) link = next->end;
        ++next;
    }
    *link = atEnd;
    c->paintInfoState = 0;
    c->defaultLayer = -2;
    deletedParts++;  // what a script has found may have left
}

bool cellChange::touchesMore(std::uint64_t than, std::uint64_t nodes) const {
    std::uint64_t count = absent.size();
    if (everything) return count + nodes > than;
    // Before finish(), here is still empty, so the growth in nodes stands for what was added.
    if (!finished && nodes > elements) count += nodes - elements;
    for (const borders* places : {&here, &selected})
        for (std::size_t i = 0; i < places->size() && count <= than; i += 2) count += (*places)[i + 1] - (*places)[i];
    return count > than;
}

bool cellChange::exchange(cell* c) {
    if (!finish(c)) return false;
    if (everything) restingRuns::forgetAll(c);
    const std::vector<stop> stops = stopsOf(c);
    const std::size_t count = stops.empty() ? 0 : stops.back().end;
    if (everything) {
        elements = count;
        here = count > 0 ? borders{0, count} : borders();
    }
    // here and there are only valid for this number of elements. Up to this check the cell's chain
    // hasn't been changed.
    if (elements != count) return false;
    borders now = selectionNow(stops);
    newNodes added;
    elementLink atEnd;
    std::vector<changedRow> rows = changedRows(stops, &added, &atEnd);
    elementRows leaving;
    for (const changedRow& r : rows) leaving.add(r.leaving);

    // All that takes much memory has it by now.
    swapSelection(c, std::move(now), stops);
    forgetDifferences(c, stops);
    swapRows(c, stops, rows, atEnd);
    heldElements spent = added.finish();
    for (changedRow& r : rows) {
        spent.add(r.made.finish());
        scriptHandles::end(r.ended);
    }
    // Of 100 elements with here {10, 13} and one held, 3 go and 1 comes, which makes 98. The count
    // has to be taken before here and there are swapped.
    const std::size_t gone = countBefore(here)(elements);
    elements = elements - gone + absent.size();
    // The new owners are the cell and leaving, so absent has to let go before it is assigned.
    absent.release();
    absent = heldElements(std::move(leaving), gone);
    std::swap(here, there);
    return true;
}
