#pragma once

#include "database/box.h"
#include "database/elementList.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"

#include <gtest/gtest.h>

#include <memory>

// A layer of the table in another state, for the length of a test.
class layerState {
 public:
    layerState(int number, bool visible, bool locked) : record(layers::num[number]), before(record) {
        record.visible = visible;
        record.locked = locked;
    }
    ~layerState() { record = before; }

 private:
    layer& record;
    layer before;
};

// The elements of a chain, which it deletes.
inline std::vector<std::unique_ptr<element>> takeChain(elementList* chain) {
    std::vector<std::unique_ptr<element>> elements;
    while (chain) {
        elements.emplace_back(chain->thisElement);
        delete std::exchange(chain, chain->nextElement);
    }
    return elements;
}

inline void PrintTo(const QPoint& p, std::ostream* out) { *out << "(" << p.x() << ", " << p.y() << ")"; }
