/*
 * Finds the shapes of a cell hierarchy that have a shape of another cell within reach, without
 * unfolding the hierarchy. The constructor compares each array of placed cells with itself, with
 * later arrays and with the shapes beside it. meet() then descends on both sides, passing on the
 * offset between them, until two shapes face each other and reach() decides. Hits gather in found,
 * which contains(), count() and each() read; connect() widens it, so it has to come before them if
 * it is wanted.
 */
#include "drc/crossings.h"

crossings::crossings(const layerTree& tree, reaching who) : tree(tree), who(who) {
    for (const group& g : tree.groups()) within(g);
}

extent crossings::nearExtent(const extent& box) const {
    const QRect r = near(box);
    return {rectangle::lower(r), rectangle::upper(r)};
}

void crossings::within(const group& g) {
    const int shapes = int(g.shapes.size());
    for (int i = 0; i < int(g.arrays.size()); i++) {
        const array& a = g.arrays[i];
        members(a);
        g.index().search(near(a.box), [&](int j) {
            if (j >= shapes) {
                // The earlier of two arrays handles the pair, and an array with itself is the work
                // of members().
                if (j - shapes > i) between(a, g.arrays[j - shapes]);
                return;
            }
            const layerTree::shape& s = g.shapes[j];
            a.places.touching(nearExtent(s.box), a.used->box,
                              [&](int column, int row) { meet(s, *a.used, a.places.at(column, row)); });
        });
    }
}

// Every two members of an array stand to each other as one of them to the first.
void crossings::members(const array& a) {
    const lattice& l = a.places;
    if (l.count() < 2) return;
    const auto product = [](int x, int y) { return std::int64_t(x) * y; };
    const bool inLine = product(l.columnStep.x(), l.rowStep.y()) == product(l.columnStep.y(), l.rowStep.x());
    const bool mayCoincide =
        (l.nx > 1 && l.columnStep.isNull()) || (l.ny > 1 && l.rowStep.isNull()) || (l.nx > 1 && l.ny > 1 && inLine);
    // Members at one place have a null offset, which the loop below skips as a member with itself,
    // so they meet here.
    if (mayCoincide) meet(*a.used, *a.used, {});
    // The offsets run both ways from the first member: 3 columns in 1 row give 5 of them, from -2
    // to 2 column steps.
    const lattice offsets{difference(l.pos, l.at(l.nx - 1, l.ny - 1)), l.columnStep, l.rowStep, 2 * l.nx - 1,
                          2 * l.ny - 1};
    offsets.touching(nearExtent(a.used->box), a.used->box, [&](int column, int row) {
        if (const QPoint offset = offsets.at(column, row); !offset.isNull()) meet(*a.used, *a.used, offset);
    });
}

void crossings::between(const array& a, const array& b) {
    a.places.touching(nearExtent(b.box), a.used->box, [&](int column, int row) {
        const QPoint at = a.places.at(column, row);
        b.places.touching(nearExtent(moved(a.used->box, at)), b.used->box, [&](int otherColumn, int otherRow) {
            meet(*a.used, *b.used, difference(b.places.at(otherColumn, otherRow), at));
        });
    });
}

void crossings::meet(const group& a, const group& b, QPoint offset) {
    check();
    const extent there = moved(b.box, offset);
    // Two cells that stand to each other in the same way at many places are worked on once, as met
    // has their offset by then.
    if (!rectangle::touches(near(a.box), rectOf(there)) || !met.insert({&a, &b, offset}).second) return;
    a.index().search(near(there), [&](int i) {
        if (i < int(a.shapes.size())) return meet(a.shapes[i], b, offset);
        const array& inner = a.arrays[i - a.shapes.size()];
        inner.places.touching(nearExtent(there), inner.used->box, [&](int column, int row) {
            // a is opened down to its shapes while b stays whole, so the offset has to count from
            // the inner member.
            meet(*inner.used, b, difference(offset, inner.places.at(column, row)));
        });
    });
}

bool crossings::reach(const layerTree::shape& a, const layerTree::shape& b, QPoint offset) const {
    // With far = 100, two reaching shapes count up to 200 apart, a reaching one and another up to
    // 100. The searches use 2 * far and miss neither.
    const std::int64_t far = who.far * (who.holds(a) + who.holds(b));
    return a.solid && b.solid && (who.holds(a) || who.holds(b)) &&
           rectangle::touches(rectangle::grown(a.boxAt({}), far), b.boxAt(offset));
}

void crossings::meet(const layerTree::shape& s, const group& b, QPoint offset) {
    if (!s.solid) return;
    layerTree::each(b, near(s.box), offset, [&](const layerTree::shape& other, QPoint at) {
        check();
        if (!reach(s, other, at)) return;
        if (who.holds(s)) found.insert(&s);
        if (who.holds(other)) found.insert(&other);
    });
}

void crossings::connect() {
    for (const group& g : tree.groups()) {
        std::vector<const layerTree::shape*> open;
        for (const layerTree::shape& s : g.shapes)
            if (contains(s)) open.push_back(&s);
        while (!open.empty()) {
            check();
            const layerTree::shape& s = *open.back();
            open.pop_back();
            g.index().search(near(s.box), [&](int i) {
                // Placed cells can be left out: a reaching shape of theirs that is near one of
                // this group has been in found since construction.
                if (i >= int(g.shapes.size())) return;
                const layerTree::shape& other = g.shapes[i];
                if (who.holds(other) && reach(s, other, {}) && found.insert(&other).second) open.push_back(&other);
            });
        }
    }
}

double crossings::count() const {
    std::unordered_map<const group*, double> below;
    for (const group& g : tree.groups()) {
        double& sum = below[&g];
        sum = double(std::count_if(g.shapes.begin(), g.shapes.end(), [&](const auto& s) { return contains(s); }));
        // Groups must come before those that use them, or below gives 0. 2 shapes in a cell placed
        // 10 by 10, itself placed 5 times, make 1000.
        for (const array& a : g.arrays) sum += below[a.used] * double(a.places.count());
    }
    return below[&tree.top()];
}
