#include "database/restingRuns.h"

#include "database/cell.h"
#include "geometry/rectangle.h"

#include <unordered_set>

int restingRuns::length = 8192;

static thread_local restingRuns* used = nullptr;

// A command can ask the user, who then works in another window. One that changes the cell doesn't search it: the maps
// can wait.
restingRuns::use::use(restingRuns& r, cell* c, unsigned state, bool changes) : turn(r.turns), outer(used) {
    const bool anew = r.owner != c || r.state != state;
    if (anew) {
        r.owner = c;
        r.found++;
        r.mapped.clear();
    }
    if (anew || !(changes || r.complete)) r.find();
    used = &r;
}

restingRuns::use::~use() {
    if (used != outer) used->changing = false;
    used = outer;
}

restingRuns* restingRuns::of(const cell* c) { return used && used->owner == c ? used : nullptr; }

const std::vector<restingRuns::run>& restingRuns::in(const cell* c) {
    static const std::vector<run> none;
    const restingRuns* resting = of(c);
    return resting ? resting->runs : none;
}

const std::vector<restingRuns::run>& restingRuns::mappedIn(const cell* c) {
    const restingRuns* resting = of(c);
    return resting ? resting->mapped : in(c);
}

std::vector<chainPart> restingRuns::between(const cell* c) {
    std::vector<chainPart> parts;
    inOrder(
        c->firstElement, in(c), [&](const chainPart& part) { parts.push_back(part); }, [](const run&) {});
    return parts;
}

// Where it can be found: a reference also by its own points.
static extent placeOf(element* e) {
    extent place;
    unsigned long long shapes = 0;
    e->paintInfo(&place.lower, &place.upper, &shapes);
    if (!e->isShape())
        for (QPoint p : e->getPoints()) place.add(p);
    return place;
}

// It has no map when some of it would go, or lies anywhere because it isn't painted.
restingRuns::run restingRuns::measured(elementList* first, int count) {
    run r{first};
    std::vector<extent> places;
    places.reserve(std::size_t(count));
    for (elementList* node = first; count > 0; count--, node = node->nextElement) {
        element* e = node->thisElement;
        extent painted;
        if (e) e->paintInfo(&painted.lower, &painted.upper, &r.shapes);
        if (!e || !e->correct() || painted.isEmpty()) return r;
        r.rests = r.rests && !e->hasSelection();
        r.painted.add(painted);
        places.push_back(e->isShape() ? painted : placeOf(e));
        r.places.add(places.back());
        r.last = node;
        r.elements++;
    }
    r.map = std::make_shared<elementMap>(first, places);
    return r;
}

// Maps what isn't yet. Short runs aren't worth it, and would become more and more.
void restingRuns::find() {
    using list = std::vector<run>;
    list all;
    const auto measure = [](list& found, elementList* node, int count) {
        for (int next = 0; count >= std::max(length / 2, 1); count -= next) {
            next = std::min(count, length);
            found.push_back(measured(node, next));
            for (int i = 0; i < next; i++) node = node->nextElement;
        }
    };
    const auto take = [&all](const list& found) {
        std::ranges::copy_if(found, std::back_inserter(all), [](const run& r) { return bool(r.map); });
    };
    const auto every = [](const run&) { return true; };
    inOrderOfRows<list>(owner->firstElement, mapped, every, measure, take, [&all](const run& r) { all.push_back(r); });
    mapped = std::move(all);
    complete = true;
    update();
}

void restingRuns::update() {
    if (changing) std::erase_if(mapped, [](const run& r) { return !r.rests; });
    runs.clear();
    std::ranges::copy_if(mapped, std::back_inserter(runs), &run::rests);
}

void restingRuns::settle() {
    for (run& r : mapped) r.rests = true;
    find();
}

void restingRuns::expectChange(const cell* c) {
    restingRuns* resting = of(c);
    if (!resting) return;
    resting->changing = true;
    resting->complete = false;
    resting->update();
}

void restingRuns::forget(const std::function<bool(const run&)>& some) {
    std::erase_if(mapped, some);
    complete = false;
    update();
}

void restingRuns::forgetAll(const cell* c) {
    if (restingRuns* resting = of(c)) resting->forget([](const run&) { return true; });
}

void restingRuns::wakeAll(const cell* c) {
    if (restingRuns* resting = of(c)) resting->wake([](const run&) { return true; });
}

void restingRuns::wake(const std::function<bool(const run&)>& some) {
    for (run& r : mapped) r.rests = r.rests && !some(r);
    update();
}

// Goes on from the node to the end of a run: that one, or the next.
std::function<bool(const restingRuns::run&)> restingRuns::holding(const elementList* node) const {
    std::unordered_set<const elementList*> ends;
    for (const run& r : mapped) ends.insert(r.last);
    while (node && !ends.contains(node)) node = node->nextElement;
    return [node](const run& r) { return r.last == node; };
}

void restingRuns::select(QRect r, const std::function<void(element*)>& work) {
    const auto touched = [r = rectangle::between(r.topLeft(), r.bottomRight())](const extent& place) {
        return rectangle::touches(r, rectangle::between(place.lower, place.upper));
    };
    std::vector<run*> holders;
    std::vector<chainPart> parts;
    for (run& one : mapped)
        if (one.rests && touched(one.places)) {
            holders.push_back(&one);
            parts.push_back({one.first, nullptr, int(one.elements)});
        }
    inRuns(parts, [&](int number, elementList*, int) {
        run& one = *holders[std::size_t(number)];
        const auto take = [&](int, elementList* node) {
            work(node->thisElement);
            if (node->thisElement->hasSelection()) one.rests = false;
        };
        for (std::size_t i = 0; i < one.map->groups().size(); i++)
            if (touched(one.map->groups()[i])) one.map->each(i, take);
    });
    update();
}

std::vector<chainPart> restingRuns::nearest(QPoint p, pickKinds kinds,
                                            const std::function<look(double known)>& begin) const {
    const std::uint64_t mask = elementMap::visible(kinds);
    const std::vector<run>& all = mappedIn(owner);
    struct candidate {
        const run* holder;
        int number;  // in the run
        elementList* node;
        double away;
    };
    std::vector<candidate> candidates;
    double within = 1.1e99;
    std::mutex mutex;  // guards both
    const auto lookInto = [&](const run& r) {
        std::unique_lock guard(mutex);
        double reach = within;
        guard.unlock();
        const look measure = begin(reach);
        std::vector<candidate> own;
        const auto take = [&](int number, elementList* node) {
            const double away = placeOf(node->thisElement).distance(p);
            if (away > reach) return;
            constexpr double rounding = 2;  // of what references answer
            reach = std::min(reach, measure(node) + rounding);
            if (reach < 1e99) own.push_back({&r, number, node, away});  // or nothing has counted yet
        };
        for (const auto& [away, group] : r.map->near(p, reach, mask))
            if (away <= reach) r.map->each(group, take);
        guard.lock();
        within = std::min(within, reach);
        std::copy_if(own.begin(), own.end(), std::back_inserter(candidates),
                     [within](const candidate& c) { return c.away <= within; });
    };

    // The nearest run tells the others how far to look.
    const auto away = [p](const run& r) { return r.places.distance(p); };
    const run& first = *std::ranges::min_element(all, {}, away);
    lookInto(first);
    std::vector<const run*> others;
    std::vector<chainPart> parts;
    for (const run& r : all)
        if (&r != &first && away(r) <= within) {
            others.push_back(&r);
            parts.push_back({r.first, nullptr, int(r.elements)});
        }
    inRuns(parts, [&](int number, elementList*, int) { lookInto(*others[std::size_t(number)]); });

    std::erase_if(candidates, [within](const candidate& c) { return c.away > within; });
    std::ranges::sort(candidates, {}, [](const candidate& c) { return std::pair(c.holder, c.number); });
    parts.clear();
    auto next = candidates.begin();
    inOrder(
        owner->firstElement, all, [&](const chainPart& part) { parts.push_back(part); },
        [&](const run& r) {
            for (; next != candidates.end() && next->holder == &r; ++next) parts.push_back({next->node, nullptr, 1});
        });
    return parts;
}

awakeNodes::awakeNodes(const cell* c) : first(c->firstElement), runs(restingRuns::in(c)) {}
