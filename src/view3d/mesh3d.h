#pragma once

#include "view3d/scene3d.h"

#include <array>
#include <cstdint>
#include <vector>

// Shapes as triangles with colours, ready to be drawn. A solid hides what lies behind it, so a face is drawn only when
// one looks at its outer side, as far as that is known.
class mesh3d {
 public:
    struct corner {
        double x, y, z;
        QRgb color;
        int turn;  // of its layer
    };

    void add(const scene3d& scene, const scene3d::part& shape);
    void add(const scene3d& scene, const triangle3d& face);

    std::vector<corner> corners;
    // Three corners each.
    std::vector<std::uint32_t> upperCaps, walls, lowerCaps;
    // The walls of boxes that face downward, right, upward and left in the layout.
    std::array<std::vector<std::uint32_t>, 4> boxWalls;

 private:
    std::uint32_t addCorners(const pointArray& ring, double z, QRgb color);
    void addCap(const pointArray& ring, double z, QRgb color, std::vector<std::uint32_t>& to);

    int turn = 0;  // of what is being added
};
