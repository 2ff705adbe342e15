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

// A cell with many elements for each pixel, at places that look alike. Nobody can tell those elements apart: they are
// painted once, and their picture is copied to all places. What is larger than a pixel or lies apart is painted at each
// place, and so exactly where it belongs.
class crowdPicture {
 public:
    static bool suits(cell* c, strans view);
    static inline quint64 many = 10'000;  // elements; tests have fewer
    crowdPicture(cell* c, const paintPlaces& places, raziveImagePainter* painter);
    ~crowdPicture();

    // Threads share the elements, and all of them come twice: where they are many shows the first time, when a part of
    // them is enough.
    void take(const chainPart& run, raziveImagePainter* painter);
    bool finish(raziveImagePainter* painter);  // all have come; whether they have to come again
    std::atomic<int> runs = 0;                 // on their way

 private:
    static constexpr int side = 16, margin = 4;  // of a block, and around the picture, in pixels
    std::size_t blockOf(const dot& look) const;
    void count(const chainPart& run, raziveImagePainter* painter);
    void paint(const chainPart& run, raziveImagePainter* painter);

    const extent place;  // of the elements
    const paintPlaces places;
    std::unique_ptr<raziveImage> picture;
    QSize size;  // without the margin
    bool isUpright = false;
    int columns = 0, rows = 0;
    std::mutex mutex;  // guards the numbers
    std::vector<int> found;
    std::vector<bool> isCrowded;  // by blocks; empty while they are counted
};
