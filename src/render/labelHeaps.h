#pragma once

#include "render/cellLook.h"
#include "render/drawnPart.h"
#include "render/letterings.h"

#include <cstddef>
#include <memory>
#include <unordered_map>
#include <utility>
#include <vector>

class raziveImage;

// Where the labels of a cell lie so close that nobody can read them, they are painted once into a small picture that is
// copied to the places of the cell. The ones beside them are drawn each. A painter's heaps live as long as a picture of
// the design.
class labelHeaps {
 public:
    explicit labelHeaps(std::shared_ptr<knownLetterings> known) : texts(std::move(known)) {}
    bool isHeap(cell* c, const raziveImagePainter* painter);
    void draw(cell* c, raziveImagePainter* painter);  // where the painter stands

    letterings texts;

 private:
    struct heap {
        turnedPart drawn;
        std::vector<placedLabel> apart;
    };
    class gathered;
    const heap& heapOf(cell* c, raziveImagePainter* painter);
    heap pileUp(cell* c, raziveImage* image);
    void gather(cell* c, const strans& placed, gathered* all);

    std::unordered_map<cellLook, heap, cellLook::hash> heaps;
    std::size_t pixels = 0;  // of their pictures
};
