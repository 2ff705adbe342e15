/*
 * Turns shapes and single faces into one shared list of corners and several lists of triangles,
 * which refer to corners by index. A shape gives two caps and a strip of walls, or one sheet if it
 * has no height. Caps that aren't simple four-cornered rings go through the GLU tessellator, which
 * may append corners of its own. The layer's turn is stored in each corner.
 */
#include "view3d/mesh3d.h"

#include "layers/layers.h"

#include <GL/glu.h>

#include <deque>

namespace {

// Splits a ring into triangles, also one that crosses itself, where new corners arise.
class tessellation {
 public:
    tessellation(std::vector<mesh3d::corner>& corners, std::vector<std::uint32_t>& triangles)
        : corners(corners), triangles(triangles) {
        using callback = void (*)();
        // The rings are passed in as flat, so the normal is given and needn't be worked out.
        gluTessNormal(tess, 0, 0, 1);
        gluTessCallback(tess, GLU_TESS_VERTEX_DATA, callback(vertex));
        gluTessCallback(tess, GLU_TESS_EDGE_FLAG, callback(edge));  // asks for single triangles
        gluTessCallback(tess, GLU_TESS_COMBINE_DATA, callback(combine));
    }
    ~tessellation() { gluDeleteTess(tess); }

    void add(std::uint32_t first, std::uint32_t count) {
        const std::size_t before = triangles.size();
        gluTessBeginPolygon(tess, this);
        gluTessBeginContour(tess);
        for (std::uint32_t i = first; i < first + count; i++) {
            double place[] = {corners[i].x, corners[i].y, 0};
            gluTessVertex(tess, place, number(i));
        }
        gluTessEndContour(tess);
        gluTessEndPolygon(tess);
        // Drops the rest of a triangle that was left incomplete.
        triangles.resize(before + (triangles.size() - before) / 3 * 3);
    }

 private:
    // The index itself travels through GLU's data pointer and is never used as an address.
    static void* number(std::uint32_t i) { return reinterpret_cast<void*>(std::uintptr_t(i)); }
    static void vertex(void* i, void* self) {
        static_cast<tessellation*>(self)->triangles.push_back(std::uint32_t(reinterpret_cast<std::uintptr_t>(i)));
    }
    static void edge(GLboolean) {}
    static void combine(const double place[3], void**, const float*, void** made, void* self) {
        auto& corners = static_cast<tessellation*>(self)->corners;
        *made = number(std::uint32_t(corners.size()));
        // The ring's corners were added just before, so the last one has the height, colour and
        // turn that a new corner needs.
        const mesh3d::corner like = corners.back();
        corners.push_back({place[0], place[1], like.z, like.color, like.turn});
    }

    GLUtesselator* tess = gluNewTess();
    std::vector<mesh3d::corner>& corners;
    std::vector<std::uint32_t>& triangles;
};

}  // namespace

// Uses the current turn, which has to be set before. The ring's repeated last point is added too.
std::uint32_t mesh3d::addCorners(const pointArray& ring, double z, QRgb color) {
    const auto first = std::uint32_t(corners.size());
    for (QPoint p : ring) corners.push_back({double(p.x()), double(p.y()), z, color, turn});
    return first;
}

// Whether the line from the first corner to the third one halves it.
static bool isHalved(const pointArray& ring) {
    if (ring.size() != 5) return false;
    const auto turn = [&](int i) {
        const QPointF a = QPointF(ring.at(i)) - ring.at(0), b = QPointF(ring.at(i + 1)) - ring.at(0);
        return a.x() * b.y() - a.y() * b.x();
    };
    // Equal signs mean that corners 1 and 3 lie on opposite sides of the line. A square of side 10
    // gives 100 and 100, so it is halved; a product of zero or less goes to the tessellator.
    return turn(1) * turn(2) > 0;
}

void mesh3d::addCap(const pointArray& ring, double z, QRgb color, std::vector<std::uint32_t>& to) {
    const std::uint32_t first = addCorners(ring, z, color);
    // The tessellator closes the contour by itself, so it gets the ring without its repeated last
    // point.
    if (isHalved(ring))
        for (std::uint32_t i : {0, 1, 2, 0, 2, 3}) to.push_back(first + i);
    else
        tessellation(corners, to).add(first, std::uint32_t(ring.size()) - 1);
}

void mesh3d::add(const scene3d& scene, const scene3d::part& shape) {
    const auto [lower, upper] = shape.box;
    // A box is made into a closed ring like an outline, so the steps below serve both.
    const pointArray ring = shape.index >= 0
                                ? scene.outlines[shape.index]
                                : pointArray{lower, {upper.x(), lower.y()}, upper, {lower.x(), upper.y()}, lower};
    const layerStack& stack = scene.stack;
    turn = stack.turn(shape.layer);
    const double low = stack.top(shape.layer), high = stack.bottom(shape.layer);
    const QRgb capColor = stack.capColor(shape.layer), sideColor = stack.sideColor(shape.layer);
    // Caps at the same height would coincide, and the walls would be flat.
    if (low == high) return addCap(ring, low, capColor, walls);  // a sheet
    addCap(ring, high, capColor, upperCaps);
    addCap(ring, low, capColor, lowerCaps);
    // Walls can't share the caps' corners, as the colour belongs to the corner.
    const std::uint32_t foot = addCorners(ring, low, sideColor), head = addCorners(ring, high, sideColor);
    for (std::uint32_t i = 0; i + 1 < std::uint32_t(ring.size()); i++) {
        const std::uint32_t below = foot + i, above = head + i;
        // Each side of a box has its own list, by the edge's number from 0 to 3.
        auto& to = shape.index >= 0 ? walls : boxWalls[i];
        to.insert(to.end(), {below, below + 1, above, below + 1, above + 1, above});
    }
}

void mesh3d::add(const scene3d& scene, const triangle3d& face) {
    const QColor color = face.layerColor ? layers::at(face.layerNum).pen.color() : face.color;
    // A dir() of 1 keeps the full colour, 0 leaves 70 percent and -1 leaves 40.
    const float light = 0.3f * face.dir() + 0.7f;
    const QRgb shade = qRgb(int(color.red() * light), int(color.green() * light), int(color.blue() * light));
    for (const point3d& p : face.points) {
        walls.push_back(std::uint32_t(corners.size()));
        corners.push_back({double(p.x), double(p.y), double(p.z), shade, scene.stack.turn(face.layerNum)});
    }
}
