#include "database/restingRuns.h"

#include "database/cell.h"
#include "geometry/rectangle.h"

#include <unordered_set>

int restingRuns::length = 8192;

static thread_local restingRuns* used = nullptr;

// A command can ask the user, who then works in another window.
restingRuns::use::use(restingRuns& r, cell* c, unsigned state) : turn(r.turns), outer(used) {
    if (r.owner != c || r.state != state) {
        r.owner = c;
        r.found++;
        r.runs.clear();
        r.layGrid();
        r.settle();
    }
    used = &r;
}

restingRuns::use::~use() { used = outer; }

restingRuns* restingRuns::of(const cell* c) { return used && used->owner == c ? used : nullptr; }

const std::vector<restingRuns::run>& restingRuns::in(const cell* c) {
    static const std::vector<run> none;
    const restingRuns* resting = of(c);
    return resting ? resting->runs : none;
}

std::vector<chainPart> restingRuns::between(const cell* c) {
    std::vector<chainPart> parts;
    inOrder(
        c->firstElement, in(c), [&](const chainPart& part) { parts.push_back(part); }, [](const run&) {});
    return parts;
}

void restingRuns::layGrid() {
    extent all;
    unsigned long long shapes = 0;
    owner->paintInfoGet(&all.lower, &all.upper, &shapes);
    const auto per = [](int from, int to) { return 64 / std::max(double(to) - from, 64.0); };
    corner = all.lower;
    perUnit = {per(all.lower.x(), all.upper.x()), per(all.lower.y(), all.upper.y())};
}

// What lies outside of the grid counts with its edge.
restingRuns::squares restingRuns::under(QRect r) const {
    const auto at = [](int place, int from, double per) {
        return int(std::clamp((double(place) - from) * per, 0.0, 63.0));
    };
    r = rectangle::between(r.topLeft(), r.bottomRight());
    return {at(r.left(), corner.x(), perUnit.x()), at(r.bottom(), corner.y(), perUnit.y()),
            at(r.right(), corner.x(), perUnit.x()), at(r.top(), corner.y(), perUnit.y())};
}

void restingRuns::add(std::vector<run>* found, elementList* node) const {
    if (found->empty() || found->back().elements == std::size_t(length)) found->emplace_back().first = node;
    run& r = found->back();
    if (r.elements % std::size_t(std::max(length / 16, 1)) == 0) r.blocks->push_back({node});
    r.blocks->back().elements++;
    element* e = node->thisElement;
    r.rests = r.rests && (!r.last || r.last->nextElement == node);  // and no node is empty
    r.last = node;
    r.elements++;
    r.rests = r.rests && !e->hasSelection() && e->correct();
    extent place;
    e->paintInfo(&place.lower, &place.upper, &r.shapes);
    r.painted.add(place);
    r.rests = r.rests && !place.isEmpty();  // what isn't painted lies anywhere
    if (!e->isShape())
        for (QPoint p : e->getPoints()) place.add(p);
    const squares s = under(rectangle::between(place.lower, place.upper));
    for (int y = s.lower; y <= s.upper; y++) r.blocks->back().rows[y] |= s.columns();
}

// Short ones aren't worth it, and would become more and more.
void restingRuns::settle() {
    std::vector<run> all;
    const auto form = [&](const chainPart& part) {
        const auto take = [this](std::vector<run>& found, elementList* node) { add(&found, node); };
        for (const std::vector<run>& found : gatherInRuns<std::vector<run>>(std::vector{part}, take))
            for (const run& r : found)
                if (r.rests && r.elements >= std::size_t(length) / 2) all.push_back(r);
    };
    inOrder(owner->firstElement, runs, form, [&all](const run& r) { all.push_back(r); });
    runs = std::move(all);
}

void restingRuns::wakeAll(const cell* c) {
    if (restingRuns* resting = of(c)) resting->runs.clear();
}

// On from the node to the end of a run: that one, or the next.
void restingRuns::wake(const elementList* node) {
    std::unordered_set<const elementList*> ends;
    for (const run& r : runs) ends.insert(r.last);
    while (node && !ends.contains(node)) node = node->nextElement;
    wake([node](const run& r) { return r.last == node; });
}

// The parts of a run that can touch some squares.
template <class Take>
void restingRuns::eachNear(const run& r, const squares& s, Take take) const {
    for (const block& b : *r.blocks)
        if (std::any_of(&b.rows[s.lower], &b.rows[s.upper] + 1, [&](std::uint64_t row) { return row & s.columns(); }))
            take(chainPart{b.first, nullptr, b.elements});
}

void restingRuns::select(QRect r, const std::function<void(element*)>& work) {
    std::vector<run*> holders;
    std::vector<chainPart> parts;
    for (run& one : runs)
        eachNear(one, under(r), [&](const chainPart& part) {
            holders.push_back(&one);
            parts.push_back(part);
        });
    inRuns(parts, [&](int number, elementList* node, int count) {
        for (; count > 0; count--, node = node->nextElement) {
            work(node->thisElement);
            if (node->thisElement->hasSelection()) std::atomic_ref(holders[number]->rests) = false;
        }
    });
    wake([](const run& one) { return !one.rests; });
}

std::vector<chainPart> restingRuns::near(QRect r) const {
    std::vector<chainPart> parts;
    const auto take = [&parts](const chainPart& part) { parts.push_back(part); };
    inOrder(owner->firstElement, runs, take, [&](const run& one) { eachNear(one, under(r), take); });
    return parts;
}

awakeNodes::awakeNodes(const cell* c) : first(c->firstElement), runs(restingRuns::in(c)) {}
