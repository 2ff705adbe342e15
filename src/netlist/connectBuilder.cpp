/*
 * Finds out which shapes in a hierarchy of cells are connected, and gives them and the nodes of
 * placed cells numbers in each cell. The constructor prepares the cells and the masks of layers,
 * find() computes the numbers from the lowest cells up, and write() puts them into the elements,
 * so it may only follow a find() that gave true. While a cell is numbered, it may ask cells below
 * for nodes that had no number there, so numbers are final only after a second pass. Threads share
 * the parts, the joined numbers and the known contacts between pairs of cells.
 */
#include "netlist/connectBuilder.h"

#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/reference.h"
#include "layers/layers.h"
#include "netlist/joinedNumbers.h"
#include "setup/system.h"

#include <algorithm>
#include <map>

namespace {

constexpr int membersInJob = 2000;
constexpr std::int64_t mostPins = 200'000'000;  // that a thread collects: more can't be numbered in time

// A node of a placed cell: the number of its place in the upper half, its own number in the lower one.
using pin = std::uint64_t;
// A place has to fit into the upper 32 bits of a pin, so number() gives up at this many.
constexpr std::int64_t mostPlaces = std::int64_t(1) << 32;
// Place 2 and node 5 give 2 * 2^32 + 5. Sorted pins are thus in the order of their places, then of
// their nodes, which write() needs to walk through them once.
pin pinAt(std::int64_t place, int node) { return pin(place) << 32 | std::uint32_t(node); }
std::int64_t placeOf(pin p) { return std::int64_t(p >> 32); }
int nodeOf(pin p) { return int(std::uint32_t(p)); }

// Places count down each column first: in an array that starts at 10 and has 3 rows, column 2, row
// 1 is 10 + 2 * 3 + 1 = 17.
std::int64_t placeIn(const layerTree::array& a, int column, int row) {
    return a.first + std::int64_t(column) * a.places.ny + row;
}

// Layers from 63 on share the last bit. A mask may therefore promise a contact that isn't there,
// but it never hides one, so it can be used to skip work.
std::uint64_t bitOf(int layer) { return std::uint64_t(1) << std::min(layer, 63); }

template <class T>
void makeUnique(std::vector<T>* list) {
    std::sort(list->begin(), list->end());
    list->erase(std::unique(list->begin(), list->end()), list->end());
}

void inParallel(int count, const std::function<void(int)>& job) {
    abortCheck::now();
    if (count == 1) return job(0);
    completeJobs(count, system::getProcessors(), job);
}

// Takes the lists, each of which is sorted, two by two.
std::vector<pin> united(std::vector<std::vector<pin>> lists) {
    // Five lists become three, then two, then one; the odd one moves on as it is. A pin that both
    // lists of a pair have is kept once, so the result has no duplicates if the lists have none.
    while (lists.size() > 1) {
        std::vector<std::vector<pin>> next((lists.size() + 1) / 2);
        inParallel(int(next.size()), [&](int i) {
            std::vector<pin>& first = lists[2 * i];
            if (2 * std::size_t(i) + 1 == lists.size()) {
                next[i] = std::move(first);
                return;
            }
            std::vector<pin>& second = lists[2 * i + 1];
            next[i].reserve(first.size() + second.size());
            std::set_union(first.begin(), first.end(), second.begin(), second.end(), std::back_inserter(next[i]));
            first = second = {};
        });
        lists = std::move(next);
    }
    return lists.empty() ? std::vector<pin>() : std::move(lists.front());
}

// The top cell itself is the last one, and placed cells have to come before those that use them:
// the constructor and both passes of find() rely on this order.
std::vector<cell*> cellsBelow(cell* top) {
    std::vector<cell*> found;
    bottomUp(top, [&](cell* c) { found.push_back(c); });
    return found;
}

}  // namespace

// The position in this list is the layer number used in shapes, masks and levelsMeet. It is built
// anew in several places, so the layers must stay the same while a builder lives.
std::vector<int> connectBuilder::technologyLayers() {
    std::vector<int> found;
    const int global = layers::globalVia();
    for (int n = 0; n < layers::count; n++)
        if (layers::at(n).type != layerTypesType::none && (layers::levelOf(n) >= 0 || n == global)) found.push_back(n);
    return found;
}

// A cell, and what is known of its nodes.
struct connectBuilder::part {
    const group* drawn;
    // Two cells can only have contacts if the reach of one has a bit in common with the layers of
    // the other.
    std::uint64_t layers = 0, reach = 0;  // of all that is in it

    // Numbers from 1 up to this one are final after number(). Nodes that cells above ask for get
    // higher ones.
    int nodes = 0;             // that its own contents and labels need
    std::vector<int> ofShape;  // the node of each shape
    std::vector<int> labelled;
    std::vector<pin> pins;  // sorted
    // Belongs to pins, entry by entry: the node of this cell that the pin leads to. Both lists
    // have to change together.
    std::vector<int> ofPin;

    // A cell above may touch what leads nowhere here. Such nodes come in any order, and get their numbers in the end.
    std::mutex mutex;
    // The numbers here are provisional, in the order of asking, which depends on the threads.
    // finish() fills askedNumbers to translate them.
    std::map<pin, int> asked;
    std::vector<int> askedNumbers;

    // Gives the node of this cell that a node of a placed cell leads to. The pins don't change
    // while cells above ask, so only the map needs the lock. If the cell has 10 nodes, the first
    // unknown pin gets 11 and the next one 12; asking again gives the same number.
    int ofPlace(std::int64_t place, int node) {
        const pin wanted = pinAt(place, node);
        const auto found = std::lower_bound(pins.begin(), pins.end(), wanted);
        if (found != pins.end() && *found == wanted) return ofPin[found - pins.begin()];
        const std::lock_guard lock(mutex);
        return asked.try_emplace(wanted, nodes + int(asked.size()) + 1).first->second;
    }
    // Valid only after finish() of this cell, which fills askedNumbers.
    int final(int node) const { return node <= nodes ? node : askedNumbers[node - nodes - 1]; }
};

// What a thread has found among some members of a cell.
struct connectBuilder::job {
    struct landing {  // a shape touches a placed cell
        int shape;
        pin at;
    };
    struct naming {  // a text touches a shape, or another text
        int text, other;
    };
    struct meeting {  // placed cells touch: the first ones, and others beside them in arrays
        std::int64_t a, b;
        // The pair at column i, row j has places i * columnLength + j further than a and b, so one
        // search serves a whole array.
        int columns, rows, columnLength;
        contacts nodes;
    };
    joinedNumbers* joined = nullptr;  // the shapes
    std::vector<landing> landings;
    std::vector<naming> namings;
    std::vector<meeting> meetings;
    std::vector<pin> pins;

    template <typename function>
    void each(const meeting& m, const function& visit) const {
        for (int i = 0; i < m.columns; i++)
            for (int j = 0; j < m.rows; j++) {
                const std::int64_t step = std::int64_t(i) * m.columnLength + j;
                for (const contact& c : *m.nodes) visit(pinAt(m.a + step, c.a), pinAt(m.b + step, c.b));
            }
    }
    // It counts before it collects, so that a huge array ends in an exception instead of filling
    // the memory. Each contact counts twice, for both its pins: 100 by 100 repetitions with 3
    // contacts make 60000.
    void collectPins() {
        std::int64_t count = std::int64_t(landings.size());
        for (const meeting& m : meetings) count += std::int64_t(m.columns) * m.rows * 2 * std::int64_t(m.nodes->size());
        if (count > mostPins) throw std::bad_alloc();
        for (const landing& l : landings) pins.push_back(l.at);
        for (const meeting& m : meetings)
            each(m, [&](pin a, pin b) {
                pins.push_back(a);
                pins.push_back(b);
            });
        makeUnique(&pins);
    }
};

connectBuilder::connectBuilder(cell* top, layerTree::filter isLeftOut)
    : cells(cellsBelow(top)), tree(cells, technologyLayers(), std::move(isLeftOut)) {
    // Has to come before the loop, which reads reaches.
    findLevels(technologyLayers());
    for (cell* c : cells) {
        auto p = std::make_unique<part>();
        p->drawn = tree.of(c);
        for (const shape& s : p->drawn->shapes) {
            p->layers |= bitOf(s.layer);
            p->reach |= reaches[s.layer];
        }
        for (const layerTree::array& a : p->drawn->arrays) {
            // This part exists already, since placed cells come first. Its masks include all that
            // is below it, so those of the top cell cover the whole hierarchy.
            const part& used = *parts[a.used->source];
            p->layers |= used.layers;
            p->reach |= used.reach;
        }
        parts[c] = std::move(p);
    }
    for (const group& g : tree.groups()) partOf[&g] = parts[g.source].get();
}

connectBuilder::~connectBuilder() = default;

// Layers meet if their levels differ by at most 1. A negative level, which only the global via can
// have here, meets a layer if some via level is next to that one: with via levels 2 and 4, it
// meets levels 1 to 5, but not 7. The relation is symmetric, so between() needs to compare the
// masks in one direction only.
void connectBuilder::findLevels(const std::vector<int>& numbers) {
    layerCount = int(numbers.size());
    const QList<int> viaLevels = layers::viaLevels();
    const auto near = [](int a, int b) { return std::abs(a - b) <= 1; };
    const auto meet = [&](int a, int b) {
        if (a >= 0 && b >= 0) return near(a, b);
        return std::any_of(viaLevels.begin(), viaLevels.end(),
                           [&](int via) { return (a < 0 || near(a, via)) && (b < 0 || near(b, via)); });
    };
    for (int n : numbers) isVia.push_back(layers::at(n).type == layerTypesType::via);
    reaches.resize(layerCount);
    for (int a = 0; a < layerCount; a++)
        for (int b = 0; b < layerCount; b++) {
            // Filled row by row: the pair a, b lies at a * layerCount + b.
            levelsMeet.push_back(meet(layers::levelOf(numbers[a]), layers::levelOf(numbers[b])));
            if (levelsMeet.back()) reaches[a] |= bitOf(b);
        }
}

// Levels 2 and 3 make a pair that is reported, 2 and 2 don't. Two layers of level 0 are reported
// only if both have solid shapes.
std::vector<std::pair<int, int>> connectBuilder::conductorsThatMeet() const {
    std::vector<std::pair<int, int>> found;
    const std::vector<int> numbers = technologyLayers();
    const auto isDrawn = [&](int a) {  // not only its labels
        const auto isMetal = [a](const shape& s) { return s.layer == a && s.solid; };
        return std::ranges::any_of(tree.groups(),
                                   [&](const group& g) { return std::ranges::any_of(g.shapes, isMetal); });
    };
    const auto conducts = [&](int a) {
        return layers::at(numbers[a]).type == layerTypesType::conductor && parts.at(cells.back())->layers & bitOf(a);
    };
    for (int a = 0; a < layerCount; a++)
        for (int b = a + 1; b < layerCount; b++) {
            if (!levelsMeet[a * layerCount + b] || !conducts(a) || !conducts(b)) continue;
            // Somebody has chosen the level that both share, unless it is 0, which new layers have.
            const int level = layers::levelOf(numbers[a]);
            const bool isOne = level == layers::levelOf(numbers[b]) && (level > 0 || !isDrawn(a) || !isDrawn(b));
            if (!isOne) found.push_back({numbers[a], numbers[b]});
        }
    return found;
}

bool connectBuilder::find() {
    tree.buildIndexes();
    // Every cell is numbered before the first one is finished, because each may still ask cells
    // below for nodes. If one fails, it and the later ones have no nodes for their shapes, which
    // write() would read.
    for (cell* c : cells)
        if (!number(*parts[c])) return false;
    for (cell* c : cells) finish(*parts[c]);
    return true;
}

void connectBuilder::write() {
    for (cell* c : cells) write(*parts[c]);
}

// --- Among the members of one cell ---

bool connectBuilder::number(part& p) {
    const group& g = *p.drawn;
    if (g.places >= mostPlaces) return false;
    const int shapes = int(g.shapes.size()), members = shapes + int(g.arrays.size());
    joinedNumbers joined;
    joined.grow(shapes);
    // Rounded up: 4500 members make 3 jobs, the last with 500.
    std::vector<job> jobs((members + membersInJob - 1) / membersInJob);
    inParallel(int(jobs.size()), [&](int n) {
        jobs[n].joined = &joined;
        for (int i = n * membersInJob; i < std::min(members, (n + 1) * membersInJob); i++) member(p, i, &jobs[n]);
        jobs[n].collectPins();
    });

    std::vector<std::vector<pin>> found;
    for (job& j : jobs) found.push_back(std::move(j.pins));
    p.pins = united(std::move(found));
    // Shapes and pins together take at most half the range of int, which leaves the other half for
    // nodes that cells above ask for.
    if (p.pins.size() > std::size_t(std::numeric_limits<int>::max() / 2 - shapes)) return false;
    joined.grow(shapes + int(p.pins.size()));
    const auto numberOf = [&](pin wanted) {
        return shapes + int(std::lower_bound(p.pins.begin(), p.pins.end(), wanted) - p.pins.begin());
    };
    inParallel(int(jobs.size()), [&](int n) {
        for (const job::landing& l : jobs[n].landings)
            if (g.shapes[l.shape].source->isText())
                jobs[n].namings.push_back({l.shape, numberOf(l.at)});
            else
                joined.join(l.shape, numberOf(l.at));
        for (const job::meeting& m : jobs[n].meetings)
            jobs[n].each(m, [&](pin a, pin b) { joined.join(numberOf(a), numberOf(b)); });
    });
    joinTexts(p, jobs, &joined);

    std::vector<int> nodes(shapes + p.pins.size());
    // Needs find() to give the lowest number of a set, whose node is then known before the others
    // ask for it. Nodes start at 1: if 0 and 2 are joined and 1 is alone, the nodes are 1, 2, 1.
    for (int i = 0; i < int(nodes.size()); i++) {
        const int first = joined.find(i);
        nodes[i] = first == i ? ++p.nodes : nodes[first];
    }
    p.ofPin.assign(nodes.begin() + shapes, nodes.end());
    nodes.resize(shapes);
    p.ofShape = std::move(nodes);
    for (int i = 0; i < shapes; i++)
        if (g.shapes[i].source->isText()) p.labelled.push_back(p.ofShape[i]);
    makeUnique(&p.labelled);
    return true;
}

// What a member has in common with itself and with those after it.
void connectBuilder::member(part& p, int i, job* found) {
    const group& g = *p.drawn;
    const int shapes = int(g.shapes.size());
    const QRect box = rectOf(i < shapes ? g.shapes[i].box : g.arrays[i - shapes].box);
    if (i >= shapes) within(g.arrays[i - shapes], found);
    g.index().search(box, [&](int j) {
        // Each pair is handled once, by its lower member. As arrays come after the shapes, an
        // array meets only arrays here.
        if (j <= i) return;
        if (i >= shapes) return arraysMeet(g.arrays[i - shapes], g.arrays[j - shapes], found);
        const shape& s = g.shapes[i];
        if (j >= shapes) return placeOnShape(i, s, g.arrays[j - shapes], found);
        const shape& other = g.shapes[j];
        if (!connects(s, other)) return;  // by the layers: the elements lie far from each other in the memory
        const bool isText = s.source->isText(), isOtherText = other.source->isText();
        if (isText || isOtherText) {
            // Of two texts, the lower one counts as the text of the pair.
            if (exact.touch(s, other, {})) found->namings.push_back(isText ? job::naming{i, j} : job::naming{j, i});
        } else if (found->joined->find(i) != found->joined->find(j) && exact.touch(s, other, {})) {
            found->joined->join(i, j);
        }
    });
}

// They come last: only then it shows what is apart without them.
void connectBuilder::joinTexts(const part& p, const std::vector<job>& jobs, joinedNumbers* joined) {
    if (std::ranges::all_of(jobs, [](const job& j) { return j.namings.empty(); })) return;
    const auto& shapes = p.drawn->shapes;
    std::vector<char> isMetal(shapes.size() + p.pins.size());  // of a set, by its first number
    // A pin counts as metal whatever it is in the placed cell.
    for (int i = 0; i < int(isMetal.size()); i++)
        if (i >= int(shapes.size()) || !shapes[i].source->isText()) isMetal[joined->find(i)] = true;
    for (const job& j : jobs)
        for (const job::naming& n : j.namings) {
            const auto [first, second] = std::minmax({joined->find(n.text), joined->find(n.other)});
            if (first == second) continue;
            if (isMetal[first] && isMetal[second]) joiningTexts[shapes[n.text].source]++;
            // The mark goes to the lower number, the one that find() has to give for the joined
            // set.
            isMetal[first] |= isMetal[second];
            joined->join(first, second);
        }
}

void connectBuilder::placeOnShape(int i, const shape& s, const layerTree::array& a, job* found) {
    if (!(reaches[s.layer] & partOf.at(a.used)->layers)) return;
    a.places.touching(s.box, a.used->box, [&](int column, int row) {
        // A shape that touches two nodes of the same placed cell lands twice, and so connects them
        // in this cell.
        for (int node : touched(s, *a.used, a.places.at(column, row)))
            found->landings.push_back({i, pinAt(placeIn(a, column, row), node)});
    });
}

// All members of an array have the same neighbours, except at its border. Those of a step of 0 coincide.
void connectBuilder::within(const layerTree::array& a, job* found) {
    const lattice& l = a.places;
    const std::vector<int>& labelled = partOf.at(a.used)->labelled;
    // Each node with a text gets a pin at each place, even if nothing touches it: 1000 places with
    // 3 such nodes make 3000 pins. From mostPins on, this is left out.
    const bool isCountable =
        l.count() * std::int64_t(labelled.size()) < mostPins;  // else only what is connected counts
    for (std::int64_t n = 0; isCountable && !labelled.empty() && n < l.count(); n++)
        for (int node : labelled) found->pins.push_back(pinAt(a.first + n, node));
    if (l.count() < 2) return;
    // Takes how many columns and rows the second member is away from the first. For negative rows,
    // the first one starts lower so that both stay inside: with 4 columns of 5 rows, 1 column and
    // -2 rows pair place 2 with 2 + 5 - 2 = 5, repeated over 3 columns and 3 rows.
    const auto meet = [&](int columns, int rows, QPoint offset) {
        const contacts nodes = between({a.used, a.used, offset});
        if (nodes->empty()) return;
        const std::int64_t first = placeIn(a, 0, std::max(0, -rows));
        found->meetings.push_back(
            {first, first + std::int64_t(columns) * l.ny + rows, l.nx - columns, l.ny - std::abs(rows), l.ny, nodes});
    };
    // Pairing each member with the next one is enough to chain a whole line of coinciding ones.
    if (l.nx > 1 && l.columnStep.isNull()) meet(1, 0, {});
    if (l.ny > 1 && l.rowStep.isNull()) meet(0, 1, {});
    // Where the other members lie as one of them sees it, the earlier ones of its column included.
    lattice around{{}, l.columnStep, l.rowStep, l.nx, 2 * l.ny - 1};
    around.pos = difference({}, lattice{{}, {}, l.rowStep, 1, l.ny}.at(0, l.ny - 1));
    around.touching(a.used->box, a.used->box, [&](int columns, int j) {
        const int rows = j - (l.ny - 1);
        // The other directions would give the same pairs, seen from the other member, and 0, 0 is
        // the member itself.
        if (columns > 0 || rows > 0) meet(columns, rows, around.at(columns, j));
    });
}

// Two arrays may have different steps, so each pair of places is a meeting of its own. Pairs with
// equal offsets still cost one search, as between() keeps the result.
void connectBuilder::arraysMeet(const layerTree::array& a, const layerTree::array& b, job* found) {
    a.places.touching(b.box, a.used->box, [&](int column, int row) {
        const QPoint at = a.places.at(column, row);
        b.places.touching(moved(a.used->box, at), b.used->box, [&](int i, int j) {
            const contacts nodes = between({a.used, b.used, difference(b.places.at(i, j), at)});
            if (!nodes->empty()) found->meetings.push_back({placeIn(a, column, row), placeIn(b, i, j), 1, 1, 1, nodes});
        });
    });
}

// --- Between a shape or a cell and a cell at an offset from it ---

// The nodes of a placed cell that a shape touches.
std::vector<int> connectBuilder::touched(const shape& s, const group& g, QPoint offset) {
    part& p = *partOf.at(&g);
    std::vector<int> nodes;
    if (!(reaches[s.layer] & p.layers)) return nodes;
    // Moves the box into the coordinates of the placed cell: what lies at 120 is at 20 in a cell
    // placed at 100. The shape itself stays as it is, and the offset goes along to the exact test
    // and further down.
    const extent box = moved(s.box, difference({}, offset));
    g.index().search(rectOf(box), [&](int i) {
        if (i < int(g.shapes.size())) {
            if (connects(s, g.shapes[i]) && exact.touch(s, g.shapes[i], offset)) nodes.push_back(p.ofShape[i]);
            return;
        }
        const layerTree::array& a = g.arrays[i - g.shapes.size()];
        a.places.touching(box, a.used->box, [&](int column, int row) {
            for (int node : touched(s, *a.used, sum(offset, a.places.at(column, row))))
                nodes.push_back(p.ofPlace(placeIn(a, column, row), node));
        });
    });
    makeUnique(&nodes);
    return nodes;
}

connectBuilder::contacts connectBuilder::between(const neighbours& n) {
    static const auto none = std::make_shared<const std::vector<contact>>();
    if (!(partOf.at(n.a)->reach & partOf.at(n.b)->layers)) return none;
    shard& s = shards[layerTree::hash()(n) % shards.size()];
    {
        const std::lock_guard lock(s.mutex);
        if (const auto found = s.known.find(n); found != s.known.end()) return found->second;
    }
    // No lock is held here, because the search calls between() for inner cells, which may need the
    // same shard. Two threads may thus search for the same pair; the first result stays, and both
    // are equal, since ofPlace() gives a pin the same number each time.
    std::vector<contact> found = search(n);
    const contacts result = found.empty() ? none : std::make_shared<const std::vector<contact>>(std::move(found));
    const std::lock_guard lock(s.mutex);
    return s.known.emplace(n, result).first->second;
}

// Takes the first cell apart: its shapes are compared with the whole second cell, its placed cells
// go back to between(), where the result is kept for other users of the same pair.
std::vector<connectBuilder::contact> connectBuilder::search(const neighbours& n) {
    const group &a = *n.a, &b = *n.b;
    part& p = *partOf.at(&a);
    const extent there = moved(b.box, n.offset);
    std::vector<contact> found;
    a.index().search(rectOf(there), [&](int i) {
        if (i < int(a.shapes.size())) {
            for (int node : touched(a.shapes[i], b, n.offset)) found.push_back({p.ofShape[i], node});
            return;
        }
        const layerTree::array& inner = a.arrays[i - a.shapes.size()];
        inner.places.touching(there, inner.used->box, [&](int column, int row) {
            // Seen from the inner cell: if the second cell is at 100 and the inner one at 30, the
            // offset is 70.
            const QPoint offset = difference(n.offset, inner.places.at(column, row));
            for (const contact& c : *between({inner.used, &b, offset}))
                found.push_back({p.ofPlace(placeIn(inner, column, row), c.a), c.b});
        });
    });
    makeUnique(&found);
    return found;
}

// --- The numbers of what cells above have asked for, and of all that leads into such nodes ---

void connectBuilder::finish(part& p) {
    const auto& arrays = p.drawn->arrays;
    const auto finalPin = [&](pin at) {
        // The array of a place is the last one that doesn't start after it: with starts at 0, 10
        // and 12, place 11 is in the second.
        const auto next = std::upper_bound(arrays.begin(), arrays.end(), placeOf(at),
                                           [](std::int64_t place, const auto& a) { return place < a.first; });
        return pinAt(placeOf(at), partOf.at(std::prev(next)->used)->final(nodeOf(at)));
    };
    const bool changes =
        std::any_of(arrays.begin(), arrays.end(), [&](const auto& a) { return !partOf.at(a.used)->asked.empty(); });
    std::vector<std::pair<pin, int>> added;  // with the numbers that they had so far
    for (const auto& [at, node] : p.asked) added.emplace_back(changes ? finalPin(at) : at, node);
    // Sorting by pins makes the numbers independent of the order in which threads asked. With 10
    // nodes, if B got 11 and A 12, but A sorts first, A becomes 11 and B 12.
    std::sort(added.begin(), added.end());
    p.askedNumbers.resize(added.size());
    for (std::size_t i = 0; i < added.size(); i++) p.askedNumbers[added[i].second - p.nodes - 1] = p.nodes + int(i) + 1;

    if (!changes && added.empty()) return;
    std::vector<std::pair<pin, int>> all;
    for (std::size_t i = 0; i < p.pins.size(); i++)
        all.emplace_back(changes ? finalPin(p.pins[i]) : p.pins[i], p.ofPin[i]);
    for (const auto& [at, node] : added) all.emplace_back(at, p.final(node));
    // New numbers from below can change the order of old pins, and the added ones belong between
    // them, so all are sorted again for write() and for searches.
    std::sort(all.begin(), all.end());
    p.pins.clear();
    p.ofPin.clear();
    for (const auto& [at, node] : all) {
        p.pins.push_back(at);
        p.ofPin.push_back(node);
    }
}

void connectBuilder::write(part& p) {
    const auto& shapes = p.drawn->shapes;
    const auto inRuns = [](std::size_t count, const std::function<void(std::size_t)>& work) {
        constexpr std::size_t run = 10000;
        inParallel(int((count + run - 1) / run), [&](int n) {
            for (std::size_t i = n * run; i < std::min(count, (n + 1) * run); i++) work(i);
        });
    };
    inRuns(shapes.size(), [&](std::size_t i) { shapes[i].source->setNode(p.ofShape[i]); });

    struct joining {
        element* reference;
        std::size_t from, to;  // of the pins
    };
    // References to single cells are put off, to be connected in parallel. The nodes of arrays go
    // into one object for all references, so this thread adds them itself.
    std::vector<joining> singles;
    std::int64_t place = 0;
    std::size_t next = 0;
    for (element* e : p.drawn->source->elements()) {
        if (!e->depend()) continue;
        // Counts the places again in the order of the elements, which has to agree with the
        // numbers in the pins: a single cell, an array of 2 by 3 and another single cell start at
        // 0, 1 and 7.
        const std::int64_t first = std::exchange(place, place + static_cast<reference*>(e)->places().count());
        const std::size_t from = next;
        while (next < p.pins.size() && placeOf(p.pins[next]) < place) next++;
        if (from == next) continue;
        if (e->isCellref()) {
            singles.push_back({e, from, next});
        } else {
            // Within an array, places count from its own start: place 4 is number 3 of an array
            // that starts at 1.
            for (std::size_t i = from; i < next; i++)
                arrays.add(e, placeOf(p.pins[i]) - first, {p.ofPin[i], nodeOf(p.pins[i])});
        }
    }
    inRuns(singles.size(), [&](std::size_t i) {
        for (std::size_t k = singles[i].from; k < singles[i].to; k++)
            singles[i].reference->connectNodes(p.ofPin[k], nodeOf(p.pins[k]));
    });
    p.drawn->source->buildMarker = true;
}
