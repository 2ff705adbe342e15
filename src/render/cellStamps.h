#pragma once

#include <QImage>

#include <cstdint>
#include <unordered_map>

class cell;
class raziveImagePainter;

// Small pictures of cells that have more shapes than pixels, for painters that draw in turn, since the last shape
// covers the others. Nobody can tell those shapes apart, so a cell that is placed a thousand times is painted once and
// copied to its places. They live as long as one picture of the design.
class cellStamps {
 public:
    // Draws a cell where the painter stands; false when it has to draw itself.
    bool draw(cell* c, raziveImagePainter* painter);

 private:
    struct look {
        cell* source;
        double m11, m12, m21, m22;
        int depth;
        std::uint8_t colorMode;
        bool operator==(const look&) const = default;
    };
    struct hash {
        std::size_t operator()(const look& l) const;
    };
    static constexpr int largest = 64;             // pixels on a side
    static constexpr std::size_t room = 32 << 20;  // pixels in all of them

    bool isLabelled(cell* c);  // or something in it: letters would be cut off
    std::unordered_map<cell*, bool> labelled;

    std::unordered_map<look, QImage, hash> made;
    std::size_t pixels = 0;
};
