#pragma once

#include "database/elementRuns.h"
#include "render/dots.h"
#include "render/paintPlaces.h"

#include <atomic>
#include <memory>
#include <mutex>
#include <vector>

class cell;
class raziveImage;

// A cell with many elements for each pixel. Nobody can tell those elements apart: they are painted once, and their
// picture is copied to all places. What is larger than a pixel or lies apart is painted at each place, and so exactly
// where it belongs.
class crowdPicture {
 public:
    static bool suits(cell* c, double scale);
    static inline quint64 many = 10'000;  // elements; tests have fewer
    crowdPicture(cell* c, std::vector<paintPlaces> byScale, raziveImagePainter* painter);
    ~crowdPicture();

    // Threads share the elements, and all of them come twice: where they are many shows the first time, when a part of
    // them is enough.
    void take(const chainPart& run, raziveImagePainter* painter);
    bool comeAgain();                        // when all have come
    std::atomic<int> runs = 0;               // on their way
    void copy(raziveImagePainter* painter);  // behind them. Threads share the places, too

 private:
    static constexpr int side = 16;  // of a block, in pixels
    std::size_t blockOf(const dot& look) const;
    void count(const chainPart& run, raziveImagePainter* painter);
    void paint(const chainPart& run, raziveImagePainter* painter);
    std::unique_ptr<raziveImage> reduced(raziveImagePainter* painter) const;

    const extent place;
    std::vector<paintPlaces> places;  // each of one scale, the largest first
    std::atomic<std::size_t> copied = 0;
    std::unique_ptr<raziveImage> picture;  // in the largest scale
    int columns = 0, rows = 0;             // of blocks there
    std::mutex mutex;                      // guards the numbers
    std::vector<int> found;
    std::vector<bool> isCrowded;  // by blocks; empty while they are counted
};
