/*
 * Owns a linked list of new polygons and appends to it without a walk, since `last` remembers its
 * end. Both pointers are null together. take() passes the nodes on to the caller; the destructor
 * destroys those that were not taken.
 */
#pragma once

#include "database/cellEditing.h"
#include "database/polygon.h"

#include <memory>
#include <utility>

// New polygons on their way into a cell, in order.
class shapeChain {
 public:
    shapeChain() = default;
    shapeChain(shapeChain&& other) noexcept { swap(other); }
    shapeChain& operator=(shapeChain&& other) noexcept {
        // The old nodes go to `other` and are destroyed with it.
        swap(other);
        return *this;
    }
    ~shapeChain() { elementChain::destroy(first); }

    void add(const pointArray& ring, int layer) {  // selected; nothing of an empty one
        if (ring.isEmpty()) return;
        auto shape = std::make_unique<polygon>(ring, short(layer), short(0));
        shape->select = true;
        auto* node = new elementList(shape.get());
        // Let go only once the node exists: if its allocation throws, the polygon is still freed.
        shape.release();
        (last ? last->nextElement : first) = node;
        last = node;
    }
    void add(shapeChain&& more) {
        if (!more.first) return;
        elementLink& end = last ? last->nextElement : first;
        // Read before take() clears it, and after `end` has been chosen by the old `last`.
        last = more.last;
        end = more.take();
    }
    elementList* take() {  // for a cell
        last = nullptr;
        return std::exchange(first, nullptr);
    }

 private:
    void swap(shapeChain& other) {
        std::swap(first, other.first);
        std::swap(last, other.last);
    }
    elementLink first;
    elementList* last = nullptr;
};
