#pragma once

#include "geometry/boxIndex.h"
#include "geometry/pointArray.h"

#include <memory>
#include <vector>

// The border of a shape: its edges, each with the shape to its left. What joins holes to the outline is no border.
class shapeBorder {
 public:
    struct edge {
        QPoint from, to;
        int before = -1,
            after = -1;  // its neighbours; where the border meets itself, those at the same part of the shape
    };

    explicit shapeBorder(const pointArray& outline);
    // The edges that may touch a window. Of a large shape, others cost next to nothing.
    shapeBorder(const pointArray& outline, const QRect& window);

    // The border of all that the shape leaves free: each edge has the shape to its right.
    shapeBorder turned() const;

    int count() const { return int(all.size()); }
    const edge& at(int i) const { return all[i]; }
    const edge& before(int i) const { return all[all[i].before < 0 ? i : all[i].before]; }
    const edge& after(int i) const { return all[all[i].after < 0 ? i : all[i].after]; }
    QRect boxAt(int i) const { return rectangle::between(all[i].from, all[i].to); }

    // Calls visit(i) for each edge whose box touches the window, in no particular order.
    template <typename function>
    void search(const QRect& window, function visit) const {
        if (index) return index->search(window, visit);
        for (int i = 0; i < count(); i++)
            if (rectangle::touches(boxAt(i), window)) visit(i);
    }

 private:
    shapeBorder() = default;
    void link();

    std::vector<edge> all;
    std::shared_ptr<const boxIndex> index;  // of many edges
};
