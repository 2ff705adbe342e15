#include "design/cellChange.h"

#include "database/cell.h"
#include "database/deletedParts.h"
#include "database/restingRuns.h"

#include <sys/mman.h>

#include <algorithm>
#include <atomic>
#include <functional>
#include <iterator>
#include <utility>

std::unique_ptr<element> exactCopy(element* e) {
    std::unique_ptr<element> copy(e->copy());
    copy->select = e->select;
    return copy;
}

cellChange::~cellChange() = default;

// The system clears the memory of a long list when it is written first: in large pieces that takes a small part of the
// time.
template <class T>
static void reserve(std::vector<T>* list, std::size_t count) {
    if (list->capacity() >= count) return;
    list->reserve(count);
    constexpr std::uintptr_t page = 4096, large = 2 << 20;
    const auto first = (std::uintptr_t(list->data()) + page - 1) / page * page;
    const auto end = std::uintptr_t(list->data() + list->capacity()) / page * page;
    if (end > first + large) madvise(reinterpret_cast<void*>(first), end - first, MADV_HUGEPAGE);
}

// Neighbours have none between them.
static void addBorder(std::vector<std::size_t>* borders, std::size_t place) {
    if (!borders->empty() && borders->back() == place)
        borders->pop_back();
    else
        borders->push_back(place);
}

static void addPlace(std::vector<std::size_t>* borders, std::size_t place) {
    addBorder(borders, place);
    addBorder(borders, place + 1);
}

// How many borders come before a place or at it tells whether it is among them.
static bool isOdd(auto from, auto to) { return (to - from) % 2; }

// For inOrderOfRows(): each node that has an element.
template <class Look>
static auto eachNode(Look look) {
    return [look](auto& result, elementList* node, int count) {
        for (; count > 0; count--, node = node->nextElement)
            if (node->thisElement) look(result, node);
    };
}

cellChange::cellChange(cell* c, const question& touched, const question& doomed) : resting(restingRuns::in(c)) {
    if (const restingRuns* runs = restingRuns::of(c)) since = runs->since();
    struct found {
        std::vector<part> parts;
        std::vector<row> others;
        borders selected;
        std::size_t elements = 0;
    };
    const auto look = [&](found& f, elementList* node) {
        element* const e = node->thisElement;
        const bool stays = !(touched && touched(e)) && (e->select || !e->hasSelection());
        // What isn't correct goes when a cell is tidied up.
        if (stays && e->correct()) {
            add(&f.others, e);
            if (e->select) addPlace(&f.selected, f.elements);
        } else if (doomed && doomed(e)) {
            f.parts.push_back({f.elements, std::unique_ptr<element>(std::exchange(node->thisElement, nullptr))});
        } else {
            f.parts.push_back({f.elements, exactCopy(e)});
        }
        f.elements++;
    };
    std::atomic<std::size_t> parts = 0;
    const auto work = [&](found& f, elementList* node, int count) {
        eachNode(look)(f, node, count);
        parts += f.parts.size();
    };
    const auto take = [&](found& f) {
        reserve(&absent, parts);  // of all rows: a list that grows would move millions again and again
        for (part& p : f.parts) absent.push_back({elements + p.place, std::move(p.held)});
        for (const std::size_t border : f.selected) addBorder(&selected, elements + border);
        elements += f.elements;
        staying.insert(staying.end(), f.others.begin(), f.others.end());
    };
    inOrderOfRows<found>(c->firstElement, resting, &restingRuns::run::rests, work, take,
                         [this](const restingRuns::run& r) {
                             staying.push_back(rowOf(r));
                             elements += r.elements;
                         });
}

cellChange::row cellChange::rowOf(const restingRuns::run& r) {
    return {std::uintptr_t(r.first), 0, std::int64_t(r.elements)};
}

void cellChange::add(std::vector<row>* rows, const element* e) {
    const auto place = std::uintptr_t(e);
    if (!rows->empty()) {
        row& last = rows->back();
        if (last.count == 1) last.step = std::int64_t(place - last.first);
        if (place == last.first + last.step * last.count) {
            last.count++;
            return;
        }
    }
    rows->push_back({place, 0, 1});
}

// Whether the runs lie in the chain as they did, when something unknown has been done since.
bool cellChange::findResting(const elementList* node) const {
    for (const restingRuns::run& r : resting) {
        while (node && node != r.first) node = node->nextElement;
        for (std::size_t i = 1; node && i < r.elements; i++) node = node->nextElement;
        if (node != r.last) return false;
    }
    return true;
}

bool cellChange::finish(cell* c) {
    if (finished) return true;
    const restingRuns* known = restingRuns::of(c);
    if (!(known && known->since() == since) && !findResting(c->firstElement)) return false;
    using rows = std::vector<row>;
    std::vector<rows> runs;
    inOrderOfRows<rows>(
        c->firstElement, resting, &restingRuns::run::rests,
        eachNode([](rows& all, elementList* node) { add(&all, node->thisElement); }),
        [&runs](rows& run) { runs.push_back(std::move(run)); },
        [&runs](const restingRuns::run& r) { runs.push_back({rowOf(r)}); });
    finished = true;
    auto next = staying.begin();
    elements = 0;
    reserve(&present, absent.size());
    for (rows& run : runs)
        for (row& r : run)
            while (r.count > 0) {
                std::int64_t passed = 1;
                if (next == staying.end() || next->first != r.first) {
                    present.push_back(elements);
                } else {
                    if (next->step == r.step) passed = std::min(next->count, r.count);
                    next->pass(passed);
                    if (next->count == 0) ++next;
                }
                r.pass(passed);
                elements += passed;
            }
    const bool complete = next == staying.end();
    staying = {};
    resting = {};
    return complete;
}

// Lets the runs forget where elements are about to come or go.
void cellChange::forgetDifferences(cell* c) const {
    restingRuns* const runs = restingRuns::of(c);
    if (!runs) return;
    std::vector<std::size_t> places;
    reserve(&places, absent.size() + present.size());
    auto in = absent.begin();
    auto out = present.begin();
    while (in != absent.end() || out != present.end()) {
        const std::size_t passed = std::size_t(out - present.begin()) - std::size_t(in - absent.begin());
        const bool comes = in != absent.end() && (out == present.end() || in->place + passed <= *out);
        const std::size_t place = comes ? in++->place + passed : *out++;
        if (places.empty() || places.back() != place) places.push_back(place);
    }
    const std::vector<restingRuns::run>& all = restingRuns::mappedIn(c);
    restingRuns::marks stretches(all.size());
    auto marked = stretches.begin();
    auto next = places.begin();
    std::size_t before = 0;
    const auto every = [](const restingRuns::run&) { return true; };
    const auto count = [](std::size_t& n, elementList*) { n++; };
    const auto pass = [&](const restingRuns::run& r) {
        next = std::lower_bound(next, places.end(), before);
        for (; next != places.end() && *next < before + r.elements; ++next)
            r.mark(&*marked, r.begin + int(*next - before));
        before += r.elements;
        ++marked;
    };
    inOrderOfRows<std::size_t>(
        c->firstElement, all, every, eachNode(count), [&before](std::size_t n) { before += n; }, pass);
    runs->forget(stretches);
}

// What is the same in both states gets its selection of the absent one. An element with single points selected doesn't
// count as the same. False: the cell has got or lost elements since.
bool cellChange::takeSelection(cell* c, std::vector<stop>* stops) {
    struct found {
        elementList* first;
        elementList* last;
        borders selected;
        std::vector<std::pair<std::size_t, element*>> marked;  // by their places
        std::size_t elements;
    };
    const auto look = [](found& f, elementList* node) {
        if (!f.first) f.first = node;
        f.last = node;
        if (node->thisElement->select)
            addPlace(&f.selected, f.elements);
        else if (node->thisElement->hasSelection())
            f.marked.emplace_back(f.elements, node->thisElement);
        f.elements++;
    };
    borders now;
    std::vector<std::size_t> more;
    std::vector<part> copies;
    std::size_t before = 0, differ = 0, gone = 0;  // elements of the rows so far, and parts passed in both states
    const auto take = [&](const found& f) {
        for (const auto& [place, e] : f.marked) {
            const std::size_t here = before + place;
            while (differ < present.size() && present[differ] < here) differ++;
            if (differ < present.size() && present[differ] == here) continue;
            while (gone < absent.size() && absent[gone].place <= here - differ + gone) gone++;
            const std::size_t there = here - differ + gone;
            more.push_back(here);
            copies.push_back({there, exactCopy(e)});
            copies.back().held->deselectAll();
            copies.back().held->select = isOdd(selected.begin(), std::ranges::upper_bound(selected, there));
        }
        for (const std::size_t border : f.selected) addBorder(&now, before + border);
        if (f.first) stops->push_back({f.first, f.last, before, before + f.elements});
        before += f.elements;
    };
    inOrderOfRows<found>(c->firstElement, restingRuns::mappedIn(c), &restingRuns::run::rests, eachNode(look), take,
                         [&](const restingRuns::run& r) {
                             stops->push_back({r.first, r.last, before, before + r.elements, &r});
                             before += r.elements;
                         });
    if (before != elements) return false;
    const auto join = [](auto& all, auto& others, auto less) {
        const auto middle =
            all.insert(all.end(), std::make_move_iterator(others.begin()), std::make_move_iterator(others.end()));
        std::inplace_merge(all.begin(), middle, all.end(), less);
    };
    join(present, more, std::less<>());
    join(absent, copies, [](const part& a, const part& b) { return a.place < b.place; });
    swapSelection(c, std::move(now), *stops);
    if (!more.empty()) forgetDifferences(c);
    return true;
}

void cellChange::swapSelection(cell* c, borders now, const std::vector<stop>& stops) {
    // Both are compared by how many elements before them are the same in both states.
    const auto among = [](const borders& all, const auto& others, auto placeOf) {
        borders same;
        auto next = others.begin();
        for (const std::size_t border : all) {
            while (next != others.end() && std::invoke(placeOf, *next) < border) ++next;
            addBorder(&same, border - std::size_t(next - others.begin()));
        }
        return same;
    };
    borders turned;
    std::ranges::set_symmetric_difference(among(now, present, std::identity()), among(selected, absent, &part::place),
                                          std::back_inserter(turned));
    selected = std::move(now);

    std::vector<const stop*> rows;
    std::vector<chainPart> parts;
    for (const stop& s : stops) {
        const auto same = [this](std::size_t place) {
            return place - std::size_t(std::ranges::lower_bound(present, place) - present.begin());
        };
        const auto next = std::ranges::upper_bound(turned, same(s.begin));
        if (!isOdd(turned.begin(), next) && (next == turned.end() || *next >= same(s.end))) continue;
        rows.push_back(&s);
        parts.push_back({s.first, nullptr, 1});
    }
    if (rows.empty()) return;
    const std::vector<restingRuns::run>& all = restingRuns::mappedIn(c);
    restingRuns::marks woken(all.size());
    inRuns(parts, [&](int number, elementList* node, int) {
        const stop& row = *rows[std::size_t(number)];
        auto own = std::ranges::lower_bound(present, row.begin);
        auto next = turned.begin();
        for (std::size_t place = row.begin; place < row.end; node = node->nextElement) {
            element* const e = node->thisElement;
            if (!e) continue;
            if (own != present.end() && *own == place) {
                ++own;
            } else {
                const std::size_t same = place - std::size_t(own - present.begin());
                next = std::upper_bound(next, turned.end(), same);
                if (isOdd(turned.begin(), next)) {
                    e->select = !e->select;
                    const restingRuns::run* r = row.rests;
                    if (r) r->mark(&woken[std::size_t(r - all.data())], r->begin + int(place - row.begin));
                }
            }
            place++;
        }
    });
    if (restingRuns* runs = restingRuns::of(c)) runs->wake(woken);
}

bool cellChange::exchange(cell* c) {
    std::vector<stop> stops;
    if (!finish(c)) return false;
    forgetDifferences(c);
    if (!takeSelection(c, &stops)) return false;
    std::vector<part> left;
    std::vector<std::size_t> come;
    reserve(&left, present.size());
    reserve(&come, absent.size());
    auto in = absent.begin();
    auto out = present.begin();
    auto far = stops.begin();
    elementList** link = &c->firstElement;
    for (std::size_t here = 0, there = 0; in != absent.end() || out != present.end();) {
        // On to the last stop before the next difference.
        for (; far != stops.end(); ++far) {
            if (out != present.end() && *out < far->end) break;
            if (in != absent.end() && in->place + here < far->end + there) break;
            if (far->end <= here) continue;
            there += far->end - here;
            here = far->end;
            link = &far->last->nextElement;
        }
        elementList* node = *link;
        const bool comes = in != absent.end() && in->place == there;
        const bool goes = node && node->thisElement && out != present.end() && *out == here;
        if (comes && goes) {
            left.push_back({here++, std::unique_ptr<element>(node->thisElement)});
            node->thisElement = in++->held.release();
            link = &node->nextElement;
            come.push_back(there++);
            ++out;
        } else if (comes) {
            *link = new elementList(in++->held.release(), node);
            link = &(*link)->nextElement;
            come.push_back(there++);
        } else if (goes) {
            left.push_back({here++, std::unique_ptr<element>(node->thisElement)});
            *link = node->nextElement;
            delete node;
            ++out;
        } else {
            here += bool(node->thisElement);
            there += bool(node->thisElement);
            link = &node->nextElement;
        }
    }
    elements = elements + absent.size() - present.size();
    absent = std::move(left);
    present = std::move(come);
    c->paintInfoState = 0;
    deletedParts++;  // what a script has found may have left
    return true;
}

bool cellChange::places(const QSet<cell*>& cells) const {
    return std::any_of(absent.begin(), absent.end(), [&](const part& p) { return cells.contains(p.held->depend()); });
}
