#include "drc/crossings.h"

static extent moved(const extent& e, QPoint by) { return {sum(e.lower, by), sum(e.upper, by)}; }
static QRect rectOf(const extent& e) { return rectangle::between(e.lower, e.upper); }

crossings::crossings(const layerTree& tree) {
    for (const group& g : tree.groups()) within(g);
    for (const group& g : tree.groups()) {  // what a group uses stands before it
        addConnected(g);
        const bool holds =
            std::any_of(g.shapes.begin(), g.shapes.end(), [&](const auto& s) { return contains(s); }) ||
            std::any_of(g.arrays.begin(), g.arrays.end(), [&](const array& a) { return holders.contains(a.used); });
        if (holds) holders.insert(&g);
    }
}

void crossings::within(const group& g) {
    const int shapes = int(g.shapes.size());
    for (int i = 0; i < int(g.arrays.size()); i++) {
        const array& a = g.arrays[i];
        members(a);
        g.index().search(rectOf(a.box), [&](int j) {
            if (j >= shapes) {
                if (j - shapes > i) between(a, g.arrays[j - shapes]);
                return;
            }
            const layerTree::shape& s = g.shapes[j];
            a.places.touching(s.box, a.used->box,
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
    if (mayCoincide) meet(*a.used, *a.used, {});
    const lattice offsets{difference(l.pos, l.at(l.nx - 1, l.ny - 1)), l.columnStep, l.rowStep, 2 * l.nx - 1,
                          2 * l.ny - 1};
    offsets.touching(a.used->box, a.used->box, [&](int column, int row) {
        if (const QPoint offset = offsets.at(column, row); !offset.isNull()) meet(*a.used, *a.used, offset);
    });
}

void crossings::between(const array& a, const array& b) {
    a.places.touching(b.box, a.used->box, [&](int column, int row) {
        const QPoint at = a.places.at(column, row);
        b.places.touching(moved(a.used->box, at), b.used->box, [&](int otherColumn, int otherRow) {
            meet(*a.used, *b.used, difference(b.places.at(otherColumn, otherRow), at));
        });
    });
}

void crossings::meet(const group& a, const group& b, QPoint offset) {
    const extent there = moved(b.box, offset);
    if (!rectangle::touches(a.boxOf(), rectOf(there)) || !met.insert({&a, &b, offset}).second) return;
    a.index().search(rectOf(there), [&](int i) {
        if (i < int(a.shapes.size())) return meet(a.shapes[i], b, offset);
        const array& inner = a.arrays[i - a.shapes.size()];
        inner.places.touching(there, inner.used->box, [&](int column, int row) {
            meet(*inner.used, b, difference(offset, inner.places.at(column, row)));
        });
    });
}

void crossings::meet(const layerTree::shape& s, const group& b, QPoint offset) {
    if (!s.solid) return;
    layerTree::each(b, rectOf(s.box), offset, [&](const layerTree::shape& other, QPoint) {
        if (!other.solid) return;
        found.insert(&s);
        found.insert(&other);
    });
}

void crossings::addConnected(const group& g) {
    std::vector<const layerTree::shape*> open;
    for (const layerTree::shape& s : g.shapes)
        if (contains(s)) open.push_back(&s);
    while (!open.empty()) {
        const QRect box = rectOf(open.back()->box);
        open.pop_back();
        g.index().search(box, [&](int i) {
            if (i >= int(g.shapes.size()) || !g.shapes[i].solid) return;
            if (found.insert(&g.shapes[i]).second) open.push_back(&g.shapes[i]);
        });
    }
}
