#pragma once

#include "render/cellLook.h"
#include "render/dots.h"
#include "render/drawnPart.h"

#include <array>
#include <atomic>
#include <cstddef>
#include <memory>
#include <mutex>
#include <unordered_map>
#include <vector>

class raziveImage;
class raziveImagePainter;

// Small pictures of cells that have more shapes than pixels, where the last shape covers the others. Nobody can tell
// those shapes apart, so a cell that is placed a thousand times is painted once and copied to its places. The threads
// that paint a picture of the design share them, as long as it lives. Where pixels mix, cells are painted in another
// way: see raziveImagePainter::paintMany().
class cellStamps {
 public:
    // Draws a cell where the painter stands; false when it has to draw itself.
    bool draw(cell* c, raziveImagePainter* painter);

 private:
    struct stamp {
        std::once_flag isMade;
        drawnPart part;
    };
    std::shared_ptr<stamp> stampOf(const cellLook& look);  // null when there are too many
    static void paint(cell* c, raziveImage* image);
    // The looks of its last shapes behind any other element, the last one first.
    struct ending {
        std::vector<dot> shapes;
        bool areAll = true;
    };
    std::shared_ptr<const ending> endOf(cell* c, const raziveImagePainter* painter);

    struct shelf {  // some of them: not everybody wants the same
        std::mutex mutex;
        std::unordered_map<cellLook, std::shared_ptr<stamp>, cellLook::hash> made;
        std::unordered_map<cellLook, std::shared_ptr<const ending>, cellLook::hash> ends;
    };
    std::array<shelf, 64> shelves;
    std::atomic<std::size_t> pixels = 0;  // in all of them
};
