#pragma once

#include "boolmw/layerTree.h"

#include <memory>
#include <mutex>
#include <unordered_map>

class edgeTree;

// Whether shapes of a hierarchy touch; a text does with its origin. Any thread may ask.
class shapeContact {
 public:
    shapeContact();
    ~shapeContact();

    // The second one's cell lies at an offset from the first one's.
    bool touch(const layerTree::shape& a, const layerTree::shape& b, QPoint offset);

 private:
    using outline = std::shared_ptr<const edgeTree>;
    outline outlineOf(const layerTree::shape& s);

    std::mutex mutex;                                            // guards known
    std::unordered_map<const layerTree::shape*, outline> known;  // the large ones
};
