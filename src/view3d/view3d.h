#pragma once

#include <QPointF>
#include <QSizeF>

#include <array>

// How the scene is turned, and where the widget looks at it. A point of the scene, with z downward, is turned about the
// pivot, then moved by the offsets, then scaled to pixels of the widget. Without a turn the picture is that of the
// layout from above.
struct view3d {
    double scale = 0.01;  // pixels per database unit
    double offsetX = 0, offsetY = 0, offsetZ = 0;
    double angleA = 4, angleB = 1, angleC = 0;  // about x, y and z, in degrees
    std::array<double, 3> pivot{};

    // From a point of the scene to pixels: x to the right, y downward, z away from the viewer. Rows of four factors.
    using matrix = std::array<std::array<double, 4>, 3>;
    matrix toPixels() const;

    // Turns about what is in the middle of the widget.
    void turn(double a, double b, double c, QSizeF widget);
    void zoom(double factor, QPointF pixel);  // what lies under the pixel stays there
    void move(QPointF pixels);

    friend bool operator==(const view3d&, const view3d&) = default;

 private:
    std::array<std::array<double, 3>, 3> rotation() const;
    std::array<double, 3> turned(const std::array<double, 3>& point) const;
};
