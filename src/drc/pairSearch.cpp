/*
 * Finds the pairs of shapes within reach of each other that a test objects to, without flattening
 * the hierarchy. Jobs compare the members of each group, and what is found between two groups is
 * kept by their offset, so that repeated arrangements are searched once. Results stay in the
 * coordinates of their group until each() moves them to all its places, which has to wait for the
 * jobs to end. Only the kept outlines and neighbourhoods are shared between jobs, under one mutex.
 */
#include "drc/pairSearch.h"

#include "database/outlines.h"
#include "database/pointShape.h"

namespace {

constexpr int membersInJob = 2000;
// From this many points on, an outline is built once for a shape and kept as an edgeTree.
constexpr int manyCorners = 1000;
constexpr std::size_t mostKnown = 1000000;  // of the neighbourhoods that are kept

pairSearch::pair moved(pairSearch::pair p, QPoint by) {
    p.first.at = sum(p.first.at, by);
    p.second.at = sum(p.second.at, by);
    // Sums up how far the pair was moved, since its findings stay where they were first found.
    p.moved = sum(p.moved, by);
    return p;
}

}  // namespace

pairSearch::pairSearch(layerTree& t, std::int64_t r, kind pairs, test b)
    : tree(t), reach(std::max<std::int64_t>(r, 0)), wanted(pairs), judge(std::move(b)) {
    tree.buildIndexes();
    for (const group& g : tree.groups()) {
        const int members = int(g.shapes.size() + g.arrays.size());
        // 4500 members are split at 2000 and 4000. A group without members gets no job.
        for (int from = 0; from < members; from += membersInJob)
            parts.push_back({&g, from, std::min(members, from + membersInJob), {}});
    }
}

void pairSearch::work(int job) {
    part& p = parts[job];
    for (int i = p.from; i < p.to; i++) member(*p.in, i, &p.found);
}

// compare() drops texts before they get here, so what isn't a box is read as a pointShape. The
// outline is built at the origin and serves all places of the shape. Callers keep a pointer to it,
// so it must stay put while other threads add more.
pairSearch::place pairSearch::seen(const layerTree::place& p) {
    const element& e = *p.s->source;
    if (e.isBox() || static_cast<const pointShape&>(e).points.size() < manyCorners) return p;
    const std::lock_guard lock(mutex);
    auto known = outlines.find(p.s);
    if (known == outlines.end())
        known = outlines.emplace(p.s, edgeTree(counterClockwise(outlineOf(*p.s->copyAt({}))))).first;
    return {p, &known->second};
}

void pairSearch::compare(layerTree::place a, layerTree::place b, pairs* found) {
    if (!a.s->solid || !b.s->solid) return;
    if (wanted == twoLayers) {
        // The test can rely on getting the shape of the first layer first.
        if (a.s->layer > b.s->layer) std::swap(a, b);
        if (a.s->layer != 0 || b.s->layer != 1) return;
    }
    if (!rectangle::touches(rectangle::grown(a.box(), reach), b.box())) return;
    findings wrong;
    judge(seen(a), seen(b), wrong);
    if (wrong.isEmpty()) return;
    found->own.push_back(std::move(wrong));
    // The pair points to its findings, so these must not move while more are added.
    found->list.push_back({a, b, &found->own.back(), {}});
}

// The pairs of a member with itself and with those after it.
void pairSearch::member(const group& g, int i, pairs* found) {
    abortCheck::now();
    const int shapes = int(g.shapes.size());
    const auto boxOf = [&](int n) { return rectOf(n < shapes ? g.shapes[n].box : g.arrays[n - shapes].box); };
    std::vector<int> near;
    g.index().search(rectangle::grown(boxOf(i), reach), [&](int j) {
        // Earlier members have met this one already. The member itself stays in, since an array
        // has pairs of its own to search.
        if (j >= i) near.push_back(j);
    });
    // Sorted, so that the order of the results doesn't depend on the index. Shapes come before
    // arrays, so an array never meets a shape after it.
    std::sort(near.begin(), near.end());
    for (int j : near) {
        if (j < shapes) {
            if (j > i) compare({&g.shapes[i], {}}, {&g.shapes[j], {}}, found);
        } else if (i < shapes) {
            shapeAndArray(g.shapes[i], g.arrays[j - shapes], found);
        } else if (i == j) {
            within(g.arrays[i - shapes], found);
        } else {
            arrays(g.arrays[i - shapes], g.arrays[j - shapes], found);
        }
    }
}

void pairSearch::shapeAndArray(const layerTree::shape& s, const layerTree::array& a, pairs* found) {
    const QRect window = rectangle::grown(rectOf(s.box), reach);
    abortCheck check;
    // Only the places of the array within reach of the shape are entered.
    a.places.touching({rectangle::lower(window), rectangle::upper(window)}, a.used->box, [&](int column, int row) {
        check();
        layerTree::each(*a.used, window, a.places.at(column, row), [&](const layerTree::shape& other, QPoint at) {
            compare({&s, {}}, {&other, at}, found);
        });
    });
}

void pairSearch::arrays(const layerTree::array& a, const layerTree::array& b, pairs* found) {
    const QRect nearB = rectangle::grown(rectOf(b.box), reach);
    abortCheck check;
    a.places.touching({rectangle::lower(nearB), rectangle::upper(nearB)}, a.used->box, [&](int column, int row) {
        check();
        const QPoint at = a.places.at(column, row);
        const QRect nearA = rectangle::grown(rectOf(a.used->box, at), reach);
        b.places.touching({rectangle::lower(nearA), rectangle::upper(nearA)}, b.used->box, [&](int i, int j) {
            // The search sees the first group at the origin. Places at 100 and 130 give the same
            // offset of 30 as places at 200 and 230, so the second time the kept result is just
            // moved.
            for (const pair& p : between({a.used, b.used, difference(b.places.at(i, j), at)})->list)
                found->list.push_back(moved(p, at));
        });
    });
}

// All members of an array have the same neighbours, except at its border.
void pairSearch::within(const layerTree::array& a, pairs* found) {
    const lattice& l = a.places;
    if (l.count() < 2) return;
    // Where the other members lie as one of them sees it, the earlier ones of its column included.
    lattice around{{}, l.columnStep, l.rowStep, l.nx, 2 * l.ny - 1};
    // Starts ny - 1 rows below the member: with 3 rows, j runs from 0 to 4 and stands for rows -2
    // to 2.
    around.pos = difference({}, lattice{{}, {}, l.rowStep, 1, l.ny}.at(0, l.ny - 1));
    const QRect window = rectangle::grown(rectOf(a.used->box), reach);
    abortCheck check;
    around.touching({rectangle::lower(window), rectangle::upper(window)}, a.used->box, [&](int columns, int j) {
        const int rows = j - (l.ny - 1);
        // Leaves out the member itself and the earlier ones of its column, which meet it from
        // their side.
        if (columns == 0 && rows <= 0) return;
        const auto broken = between({a.used, a.used, around.at(columns, j)});
        // Repeats the result for each member whose partner is still inside the array. With 4
        // columns and 3 rows, a partner one column on and one row back leaves i from 0 to 2 and k
        // from 1 to 2, so 6 places.
        for (int i = 0; i < l.nx - columns && !broken->list.empty(); i++)
            for (int k = std::max(0, -rows); k < l.ny - std::max(0, rows); k++)
                for (const pair& p : broken->list) {
                    check();
                    found->list.push_back(moved(p, l.at(i, k)));
                }
    });
}

std::shared_ptr<const pairSearch::pairs> pairSearch::between(const neighbours& n) {
    abortCheck::now();
    {
        const std::lock_guard lock(mutex);
        if (const auto found = known.find(n); found != known.end()) return found->second;
    }
    static const auto none = std::make_shared<const pairs>();
    // Searched without the lock, so that other threads can go on. If two search the same, both
    // return the result that was stored first.
    pairs found = search(n);
    auto result = found.list.empty() ? none : std::make_shared<const pairs>(std::move(found));
    const std::lock_guard lock(mutex);
    // Another thread may have found the same meanwhile. Only what is kept here lives as long as the search.
    if (known.size() < mostKnown) return known.emplace(n, result).first->second;
    // Pairs copied from this result point to findings it owns, so it has to be held even when the
    // table is full.
    if (result != none) further.push_back(result);
    return result;
}

pairSearch::pairs pairSearch::search(const neighbours& n) {
    std::vector<layerTree::place> second;
    std::vector<QRect> boxes;
    // Collects the shapes of the second group near the first one. Both lists are filled in step,
    // so a number from the index also fits the list of places.
    layerTree::each(*n.b, rectangle::grown(rectOf(n.a->box), reach), n.offset,
                    [&](const layerTree::shape& s, QPoint at) {
                        second.push_back({&s, at});
                        boxes.push_back(s.boxAt(at));
                    });
    if (second.empty()) return {};
    const boxIndex index(std::move(boxes));
    pairs found;
    std::vector<int> near;
    abortCheck check;
    // The box of the second group is taken at its offset, as both are seen from the first group.
    layerTree::each(*n.a, rectangle::grown(rectOf(n.b->box, n.offset), reach), {},
                    [&](const layerTree::shape& s, QPoint at) {
                        near.clear();
                        index.search(rectangle::grown(s.boxAt(at), reach), [&](int i) { near.push_back(i); });
                        std::sort(near.begin(), near.end());
                        for (int i : near) {
                            check();
                            compare({&s, at}, second[i], &found);
                        }
                    });
    return found;
}

void pairSearch::each(const std::function<void(const pair&)>& visit) {
    std::unordered_map<const group*, std::vector<const pairs*>> found;
    // A large group was split among several jobs, so their lists are brought together here.
    for (const part& p : parts)
        if (!p.found.list.empty()) found[p.in].push_back(&p.found);
    const auto wrong = tree.holders([&](const group& g) { return found.contains(&g); });
    tree.eachPlace(wrong, [&](const group& g, QPoint at) {
        const auto lists = found.find(&g);
        // A group may be visited without having findings of its own.
        if (lists == found.end()) return;
        for (const pairs* own : lists->second)
            for (const pair& p : own->list) visit(moved(p, at));
    });
}
