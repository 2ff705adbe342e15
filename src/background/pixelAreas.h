#pragma once

#include <QPoint>

#include <functional>
#include <vector>

// The connected areas of a picture: pixels that share a side.
class pixelAreas {
 public:
    // Fills holes and drops areas of fewer than `ignored` pixels.
    pixelAreas(int width, int height, const std::function<bool(int x, int y)>& isShape, unsigned ignored);

    int at(int x, int y) const {  // the number of the area, from 1 on; 0 outside
        return x < 0 || y < 0 || x >= width || y >= height ? 0 : int(labels[index(x, y)]);
    }

    // Walks every border, the area on the left: first an area's outline, down from the upper left corner of its first
    // pixel, then its holes. `step` gets the corner reached, the pixel beside the way, and whether the way turns there.
    struct ring {
        int area;
        bool isHole;
    };
    void follow(const std::function<void(ring)>& begin,
                const std::function<void(QPoint corner, QPoint pixel, bool turns)>& step) const;

    const int width, height;

 private:
    using label = unsigned;
    std::size_t index(int x, int y) const { return std::size_t(y) * width + x; }
    unsigned fill(int x, int y, label from, label to);

    std::vector<label> labels;
};
