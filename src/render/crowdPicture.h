#pragma once

#include "database/elementRuns.h"
#include "render/dots.h"
#include "render/paintPlaces.h"

#include <atomic>
#include <mutex>
#include <vector>

class cell;

// A cell with many elements for each pixel. Nobody can tell those elements apart: for all places of one scale they are
// painted once, and their picture is copied there. What is larger than a pixel or lies apart is painted at each place,
// and so exactly where it belongs.
class crowdPicture {
 public:
    static bool suits(cell* c, double scale);
    static inline quint64 many = 10'000;  // elements; tests have fewer
    crowdPicture(cell* c, std::vector<paintPlaces> byScale, raziveImagePainter* painter);
    ~crowdPicture();

    // Threads share the elements, and all of them come twice: where they are many shows the first time, when a part of
    // them is enough.
    void take(const chainPart& run, raziveImagePainter* painter);
    bool finish(raziveImagePainter* painter);  // all have come; whether they have to come again
    std::atomic<int> runs = 0;                 // on their way

 private:
    static constexpr int side = 16;  // of a block, in pixels
    struct original;
    std::size_t blockOf(const dot& look) const;
    void count(const chainPart& run, raziveImagePainter* painter);
    void paint(const chainPart& run, raziveImagePainter* painter);

    std::vector<original> originals;  // the largest first, whose blocks count
    int columns = 0, rows = 0;
    std::mutex mutex;  // guards the numbers
    std::vector<int> found;
    std::vector<bool> isCrowded;  // by blocks; empty while they are counted
};
