#include "database/restingRuns.h"

#include "database/cell.h"
#include "geometry/rectangle.h"

#include <unordered_set>

int restingRuns::length = 8192;

static thread_local restingRuns* used = nullptr;

// A command can ask the user, who then works in another window.
restingRuns::use::use(restingRuns& r, cell* c, unsigned state) : outer(used) {
    if (r.owner != c || r.state != state) {
        r.owner = c;
        r.found++;
        r.runs.clear();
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

static void add(std::vector<restingRuns::run>& runs, elementList* node) {
    if (runs.empty() || runs.back().elements == std::size_t(restingRuns::length)) runs.emplace_back().first = node;
    restingRuns::run& r = runs.back();
    element* e = node->thisElement;
    r.last = node;
    r.elements++;
    r.rests = r.rests && !e->hasSelection() && e->correct();
    e->paintInfo(&r.painted.lower, &r.painted.upper, &r.shapes);
    if (!e->isShape())
        for (QPoint p : e->getPoints()) r.places.add(p);
}

// Short ones aren't worth it, and would become more and more.
void restingRuns::settle() {
    std::vector<run> all;
    const auto take = [&all](const chainPart& part) {
        for (std::vector<run>& found : gatherInRuns<std::vector<run>>(std::vector{part}, add))
            for (run& r : found) {
                if (!r.rests || r.elements < std::size_t(length) / 2) continue;
                r.places.add(r.painted);
                all.push_back(r);
            }
    };
    inOrder(owner->firstElement, runs, take, [&all](const run& r) { all.push_back(r); });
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

void restingRuns::select(QRect r, const std::function<void(element*)>& work) {
    const QRect window = rectangle::between(r.topLeft(), r.bottomRight());
    std::vector<run*> near;
    std::vector<chainPart> parts;
    for (run& one : runs) {
        if (!rectangle::touches(window, rectangle::between(one.places.lower, one.places.upper))) continue;
        near.push_back(&one);
        parts.push_back({one.first, one.last->nextElement});
    }
    inRuns(parts, [&](int number, elementList* node, int count) {  // each part is one
        for (; count > 0; count--, node = node->nextElement) {
            if (!node->thisElement) continue;
            work(node->thisElement);
            if (node->thisElement->hasSelection()) near[number]->rests = false;
        }
    });
    wake([](const run& one) { return !one.rests; });
}

awakeNodes::awakeNodes(const cell* c) : first(c->firstElement), runs(restingRuns::in(c)) {}
