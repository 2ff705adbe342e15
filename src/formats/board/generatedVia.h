#pragma once

#include <QByteArrayView>

#include <array>
#include <functional>
#include <span>

// A via that a LEF or DEF file gives by its measures instead of its shapes: rows and columns of cuts between two metals
// that enclose them, around the origin. Lengths are in the unit of the file.
class generatedVia {
 public:
    // Takes a statement such as "CUTSIZE 0.1 0.1". False: it says nothing about the shapes of a via.
    bool take(std::span<const QByteArrayView> statement);

    bool isComplete() const { return !layers[2].isEmpty() && cutSize[0] > 0 && cutSize[1] > 0; }
    double cuts() const { return rowsAndColumns[0] * rowsAndColumns[1]; }
    // Hands out each rectangle: its layer, its lower left and its upper right corner.
    using useRectangle = std::function<void(QByteArrayView layer, double x1, double y1, double x2, double y2)>;
    void draw(const useRectangle& use) const;

 private:
    std::array<QByteArrayView, 3> layers;  // lower metal, cuts, upper metal
    std::array<double, 2> cutSize{}, spacing{}, origin{}, rowsAndColumns{1, 1};
    std::array<double, 4> enclosure{}, offset{};  // x and y at the lower metal, then at the upper one
};
