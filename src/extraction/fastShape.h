/*
 * Turns integer database coordinates into points in metres, calculates with them as vectors, and
 * gives the rectangles and triangles of a conductor's surface one common interface. A shape is
 * built from its corners and its conductor's number. calCenter() has to follow before center and
 * offsetPoint mean anything, and again whenever corners change.
 */
#pragma once

#include <QPoint>

#include <array>
#include <cmath>
#include <span>

// A point or a vector in metres.
struct fastPoint {
    fastPoint() = default;
    fastPoint(QPoint p, int z, double scale) : fastPoint(p.x(), p.y(), z, scale) {}
    fastPoint(int px, int py, int pz, double scale) : x(px * scale), y(py * scale), z(pz * scale) {}

    double length() const { return std::sqrt(z * z + (x * x + y * y)); }

    double x = 0;
    double y = 0;
    double z = 0;
};

inline fastPoint operator*(const double& factor, const fastPoint& p) {
    fastPoint r = p;
    r.x *= factor, r.y *= factor, r.z *= factor;
    return r;
}
inline fastPoint operator+(const fastPoint& a, const fastPoint& b) {
    fastPoint r = a;
    r.x += b.x, r.y += b.y, r.z += b.z;
    return r;
}
inline fastPoint operator-(const fastPoint& a, const fastPoint& b) { return a + -1.0 * b; }
// Between two points * is this product, while a number in front scales. The order of the operands
// sets the sign: (1,0,0) * (0,1,0) is (0,0,1), and swapped it is (0,0,-1).
inline fastPoint operator*(const fastPoint& a, const fastPoint& b) {  // the vector product
    fastPoint r;
    r.x = a.y * b.z - a.z * b.y;
    r.y = a.z * b.x - a.x * b.z;
    r.z = a.x * b.y - a.y * b.x;
    return r;
}
inline double scalarProduct(const fastPoint& a, const fastPoint& b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
// Compares exactly, without a tolerance: a sum of 0.1 and 0.2 is not equal to 0.3 here.
inline bool operator==(const fastPoint& a, const fastPoint& b) { return a.x == b.x && a.y == b.y && a.z == b.z; }

// A flat piece of a conductor's surface.
class fastShape {
 public:
    virtual ~fastShape() = default;
    virtual void calCenter() {}
    // The span refers to corners inside the shape, so it must not outlive it. A shape without
    // corners gives an empty one.
    virtual std::span<const fastPoint> points() const { return {}; }

    fastPoint center;       // both by calCenter()
    fastPoint offsetPoint;  // half way to the first corner
    int conductor = 0;      // from 1 on; 0 is ground
};

class fastRect : public fastShape {
 public:
    fastRect() = default;
    fastRect(const std::array<fastPoint, 4>& c, int number) : corners(c) { conductor = number; }
    // For the corners (0,0), (2,0), (2,2), (0,2) the centre is (1,1) and the offset point
    // (0.5,0.5).
    void calCenter() override {
        center = 0.25 * (corners[0] + corners[1] + corners[2] + corners[3]);
        offsetPoint = 0.5 * (center + corners[0]);
    }
    std::span<const fastPoint> points() const override { return corners; }

    std::array<fastPoint, 4> corners;  // in their order around it
};

class fastTriangle : public fastShape {
 public:
    fastTriangle() = default;
    fastTriangle(const std::array<fastPoint, 3>& c, int number) : corners(c) { conductor = number; }
    void calCenter() override {
        // 3.0 keeps this from being a division of integers, which would give 0.
        center = (1 / 3.0) * (corners[0] + corners[1] + corners[2]);
        offsetPoint = 0.5 * (center + corners[0]);
    }
    std::span<const fastPoint> points() const override { return corners; }

    std::array<fastPoint, 3> corners;
};
