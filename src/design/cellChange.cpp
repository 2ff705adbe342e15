#include "design/cellChange.h"

#include "database/cell.h"
#include "database/deletedParts.h"
#include "database/restingRuns.h"

#include <algorithm>
#include <unordered_set>
#include <utility>

std::unique_ptr<element> exactCopy(element* e) {
    std::unique_ptr<element> copy(e->copy());
    copy->select = e->select;
    return copy;
}

cellChange::~cellChange() = default;

cellChange::cellChange(cell* c, const question& touched, const question& doomed) : resting(restingRuns::in(c)) {
    if (const restingRuns* runs = restingRuns::of(c)) since = runs->since();
    struct found {
        std::vector<part> parts;
        std::vector<row> others;
        std::size_t elements = 0;
    };
    const auto look = [&](found& f, elementList* node) {
        element* const e = node->thisElement;
        // What isn't correct goes when a cell is tidied up.
        if (!e->hasSelection() && !touched(e) && e->correct())
            add(&f.others, e);
        else if (doomed && doomed(e))
            f.parts.push_back({f.elements, std::unique_ptr<element>(std::exchange(node->thisElement, nullptr))});
        else
            f.parts.push_back({f.elements, exactCopy(e)});
        f.elements++;
    };
    const auto take = [&](const chainPart& awake) {
        for (found& f : gatherInRuns<found>(std::vector{awake}, look)) {
            for (part& p : f.parts) absent.push_back({elements + p.place, std::move(p.held)});
            elements += f.elements;
            staying.insert(staying.end(), f.others.begin(), f.others.end());
        }
    };
    inOrder(c->firstElement, resting, take, [this](const restingRuns::run& r) {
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
    const auto take = [&runs](const chainPart& awake) {
        for (rows& run : gatherInRuns<rows>(std::vector{awake}, [](rows&all, element*e) { add(&all, e); }))
            runs.push_back(std::move(run));
    };
    inOrder(c->firstElement, resting, take, [&runs](const restingRuns::run& r) { runs.push_back({rowOf(r)}); });
    finished = true;
    auto next = staying.begin();
    elements = 0;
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

// What is the same in both states isn't selected in the absent one. Where it has been selected since, the states
// differ. False: the cell has got or lost elements since.
bool cellChange::takeSelection(cell* c, std::vector<stop>* stops) {
    struct found {
        elementList* first;
        std::vector<std::pair<std::size_t, element*>> marked;  // by their places
        std::size_t elements;
    };
    const auto look = [](found& f, elementList* node) {
        if (!f.first) f.first = node;
        if (node->thisElement->hasSelection()) f.marked.emplace_back(f.elements, node->thisElement);
        f.elements++;
    };
    std::vector<std::size_t> more;
    std::vector<part> copies;
    std::size_t before = 0, differ = 0, gone = 0;  // elements of the runs so far, and parts passed in both states
    const auto take = [&](const found& f) {
        for (const auto& [place, e] : f.marked) {
            const std::size_t here = before + place;
            while (differ < present.size() && present[differ] < here) differ++;
            if (differ < present.size() && present[differ] == here) continue;
            while (gone < absent.size() && absent[gone].place <= here - differ + gone) gone++;
            more.push_back(here);
            copies.push_back({here - differ + gone, exactCopy(e)});
            copies.back().held->deselectAll();
        }
        if (f.first) stops->push_back({f.first, before + 1});
        before += f.elements;
    };
    const auto takeAwake = [&](const chainPart& awake) {
        for (const found& f : gatherInRuns<found>(std::vector{awake}, look)) take(f);
    };
    inOrder(c->firstElement, restingRuns::in(c), takeAwake, [&](const restingRuns::run& r) {
        stops->push_back({r.last, before += r.elements});
    });
    if (before != elements) return false;
    const auto join = [](auto& all, auto& others, auto less) {
        const auto middle =
            all.insert(all.end(), std::make_move_iterator(others.begin()), std::make_move_iterator(others.end()));
        std::inplace_merge(all.begin(), middle, all.end(), less);
    };
    join(present, more, std::less<>());
    join(absent, copies, [](const part& a, const part& b) { return a.place < b.place; });
    return true;
}

bool cellChange::exchange(cell* c) {
    std::vector<stop> stops;
    if (!finish(c) || !takeSelection(c, &stops)) return false;
    std::vector<part> left;
    std::vector<std::size_t> come;
    left.reserve(present.size());
    come.reserve(absent.size());
    auto in = absent.begin();
    auto out = present.begin();
    auto far = stops.begin();
    std::unordered_set<const elementList*> changed;  // the ends of runs
    elementList** link = &c->firstElement;
    for (std::size_t here = 0, there = 0; in != absent.end() || out != present.end();) {
        // On to the last stop before the next difference.
        for (; far != stops.end(); ++far) {
            if (out != present.end() && *out < far->passed) break;
            if (in != absent.end() && in->place + here < far->passed + there) break;
            if (far->passed <= here) continue;
            there += far->passed - here;
            here = far->passed;
            link = &far->node->nextElement;
        }
        if (far != stops.end()) changed.insert(far->node);
        elementList* node = *link;
        if (in != absent.end() && in->place == there) {
            *link = new elementList(in++->held.release(), node);
            link = &(*link)->nextElement;
            come.push_back(there++);
        } else if (node->thisElement && out != present.end() && *out == here) {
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
    if (restingRuns* runs = restingRuns::of(c))
        runs->wake([&changed](const restingRuns::run& r) { return changed.contains(r.last); });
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
