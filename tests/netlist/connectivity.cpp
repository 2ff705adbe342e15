/*
 * Random hierarchies of small cells are numbered by connectBuilder, and the result is checked
 * against a plain comparison of shape pairs. nodesOf() runs the builder and lets walk() flatten
 * the hierarchy, so that each conducting shape comes with its layer level and a path that names
 * its node. The test then joins shapes that touch on levels that meet, and asks that equal paths
 * and joined sets correspond one to one. levelsMeet(), isVia() and touch() state the rules of
 * contact without using the builder.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "layers/layers.h"
#include "geometry/placing.h"
#include "netlist/connectBuilder.h"
#include "netlist/joinedNumbers.h"

#include <gtest/gtest.h>

#include <functional>
#include <map>
#include <optional>
#include <random>

namespace {

// Two metals with a via between them, a third metal that only the global via reaches, and a layer that conducts
// nothing.
struct connectivity : testing::Test {
    enum { metal1 = 1, via, metal2, metal3, global, drawing };
    connectivity() {
        layers::technologyLayerRemoveAll();
        // Even levels are metals and odd ones vias; neighbours differ by one. From metal2 on level
        // 2 to metal3 on level 4 there is no via on level 3, so only the negative level joins
        // them. The layer `drawing` gets no entry and so no level.
        const std::pair<int, int> levels[] = {{metal1, 0}, {via, 1}, {metal2, 2}, {metal3, 4}, {global, -2}};
        for (const auto& [layer, level] : levels) {
            layers::technologyLayerAdd(layer, layer == via || layer == global ? 1 : 2);
            layers::technologyLayerSetParameter(layer, 0, level);
        }
    }
    ~connectivity() override { layers::technologyLayerRemoveAll(); }

    // Every shape of a hierarchy at each of its places, with the node that the numbers lead to: one of the top cell's,
    // or one that no cell above knows.
    struct placed {
        std::unique_ptr<element> shape;
        std::vector<std::int64_t> node;
        int level;
    };
    std::vector<placed> nodesOf(cell* top) {
        // The builder has to outlive the walk, which reads its arrays by reference.
        connectBuilder builder(top);
        EXPECT_TRUE(builder.find());
        builder.write();
        std::vector<placed> found;
        walk(top, builder.arrays, strans(), {}, {}, &found);
        return found;
    }

 private:
    using path = std::vector<std::int64_t>;
    // `up` leads from a node of the cell to the node above, when there is one; what is private begins with its path.
    void walk(cell* c, const arrayNodes& arrays, const strans& at, const path& here,
              const std::function<std::optional<path>(int)>& up, std::vector<placed>* found) {
        // Asks the cell above first, which asks its own parent in turn, so a node ends at the
        // highest cell that knows it. Otherwise the path of the place goes in front: node 7 of the
        // third element's first place becomes {-3, -1, 7}.
        const auto known = [&](int node) {
            if (up)
                if (auto above = up(node)) return *above;
            path own = here;
            own.push_back(node);
            return own;
        };
        std::int64_t number = 0;
        for (element* e : c->elements()) {
            number++;
            if (!e->depend()) {
                if (e->getNode() < 0) continue;
                // Boxes become polygons because touch() looks for labels only on the edges of
                // polygons.
                std::unique_ptr<element> copy(e->isBox() ? e->convertToPolygon() : e->copy());
                copy->map(at);
                found->push_back({std::move(copy), known(e->getNode()), layers::at(e->layerNum).getTypeParameter(0)});
                continue;
            }
            const lattice l = static_cast<reference*>(e)->places();
            for (int i = 0; i < l.nx; i++)
                for (int j = 0; j < l.ny; j++) {
                    std::map<int, int> joints;
                    // Counts along j first: with ny = 2, the place i = 2, j = 1 has the number 5.
                    const std::int64_t place = std::int64_t(i) * l.ny + j;
                    arrays.each(e, place, [&](arrayNodes::joint n) { joints[n.inner] = n.node; });
                    // Numeric properties from 100000 on hold joints too: number 100012 with the
                    // value 3 says that the inner node 3 is node 12 here. They are read last and
                    // so replace an equal key from the arrays.
                    for (const propertyItem& item : e->properties)
                        if (item.isNum() && item.getNum() >= 100000)
                            joints[item.getValueInt()] = item.getNum() - 100000;
                    path inner = here;
                    // Negative parts can't be mistaken for nodes, which are never negative here,
                    // and the -1 keeps place 0 from becoming 0.
                    inner.insert(inner.end(), {-number, -place - 1});
                    strans own = placedAt(at, l.at(i, j), static_cast<reference*>(e)->trans);
                    walk(
                        e->depend(), arrays, own, inner,
                        [&](int node) -> std::optional<path> {
                            const auto joint = joints.find(node);
                            if (joint == joints.end()) return {};
                            return known(joint->second);
                        },
                        found);
                }
        }
    }
};

}  // namespace

static bool levelsMeet(int a, int b) {
    // Levels 0 and 1 meet, 0 and 2 don't, while -2 meets 4.
    if (a >= 0 && b >= 0) return std::abs(a - b) <= 1;
    const auto nearVia = [](int level) { return level < 0 || level <= 4; };  // vias are on the levels 1 and 3
    return nearVia(a) && nearVia(b);
}

static bool isVia(int level) { return level < 0 || level % 2; }

static bool touch(element& a, element& b) {
    // A label counts as touching when its point lies on the outline of a polygon, whichever of the
    // two comes first.
    const auto onEdge = [](element& label, element& shape) {
        return label.isText() && shape.isPolygon() && element::pointOnPolygon(shape.getPoints(), label.minimum());
    };
    return (a && b) || onEdge(a, b) || onEdge(b, a);
}

// Hierarchies of small cells that overlap at random, turned, mirrored and in arrays, against all pairs of their shapes.
TEST_F(connectivity, nodesOfAHierarchyAreThoseOfItsShapes) {
    for (unsigned seed = 0; seed < 300; seed++) {
        std::mt19937 random(seed);
        const auto upTo = [&](int n) { return int(random() % (n + 1)); };
        const int range = 60;
        std::vector<std::unique_ptr<cell>> cells;
        // A cell places only earlier ones, so no cycle can arise. The first has none to place, and
        // upTo(-1) would divide by zero. The last cell is the top.
        for (int c = 0; c < 4; c++) {
            cells.push_back(std::make_unique<cell>());
            cell& here = *cells.back();
            for (int i = upTo(5); i >= 0; i--) {
                const int x = 10 * upTo(range), y = 10 * upTo(range), w = 10 + 10 * upTo(15), h = 10 + 10 * upTo(15);
                const int layer = 1 + upTo(5);
                if (upTo(3) == 0)
                    here.addPolygon({{x, y}, {x + w, y}, {x + w, y + h}, {x, y}}, layer);
                else if (upTo(4) == 0)
                    here.addText(layer, {x, y}, "label");
                else
                    here.addBox(x, y, w, h, layer);
            }
            for (int i = c == 0 ? 0 : 1 + upTo(2); i > 0; i--) {
                cell* placed = cells[upTo(c - 1)].get();
                const QPoint at(10 * upTo(range), 10 * upTo(range));
                strans turn;
                if (upTo(1)) turn.toggleMirror_x();
                turn.rotate(90 * upTo(3));
                if (upTo(2) == 0)
                    here.addCellrefArray(placed, at, at + 10 * QPoint(upTo(30), upTo(30)), 1 + upTo(2), 1 + upTo(2),
                                         turn);
                else
                    here.addCellref(placed, at)->setTrans(turn);
            }
        }
        const std::vector<placed> all = nodesOf(cells.back().get());
        // A label of a metal names the metals that it touches.
        const auto connect = [](const placed& a, const placed& b) {
            // True for a via paired with a text on a metal: such a text doesn't take part in the
            // contact between them.
            const bool isLabel = isVia(a.level) != isVia(b.level) && (isVia(a.level) ? b : a).shape->isText();
            return levelsMeet(a.level, b.level) && !isLabel;
        };
        joinedNumbers expected;
        expected.grow(int(all.size()));
        for (std::size_t i = 0; i < all.size(); i++)
            for (std::size_t j = 0; j < i; j++)
                if (connect(all[i], all[j]) && touch(*all[i].shape, *all[j].shape)) expected.join(int(i), int(j));
        std::map<std::vector<std::int64_t>, int> first;
        std::map<int, int> sets;
        for (std::size_t i = 0; i < all.size(); i++) {
            const int set = expected.find(int(i));
            // Shapes of one node must be in one expected set, or the builder has joined too much.
            ASSERT_EQ(first.try_emplace(all[i].node, set).first->second, set)
                << "joined without a contact, seed " << seed;
            // The reverse: the first shape of a set is remembered, and later ones of that set must
            // have its node.
            ASSERT_EQ(sets.try_emplace(set, int(i)).first->second == int(i) || all[sets[set]].node == all[i].node, true)
                << "contact not found, seed " << seed;
        }
    }
}
