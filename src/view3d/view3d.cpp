/*
 * Computes where points of the scene land in the widget, and adjusts the view when the user turns,
 * zooms or drags. toPixels folds the turn about the pivot, the offsets and the scale into one
 * matrix. The offsets count in database units, so changes given in pixels are divided by the scale
 * first.
 */
#include "view3d/view3d.h"

#include <cmath>
#include <numbers>

std::array<std::array<double, 3>, 3> view3d::rotation() const {
    const auto radians = [](double degrees) { return degrees * std::numbers::pi / 180; };
    const double a = radians(angleA), b = radians(angleB), c = radians(angleC);
    const double sa = std::sin(a), ca = std::cos(a), sb = std::sin(b), cb = std::cos(b), sc = std::sin(c),
                 cc = std::cos(c);
    // About z first, then y, then x.
    return {{{cb * cc, -cb * sc, sb},
             {ca * sc + sa * sb * cc, ca * cc - sa * sb * sc, -sa * cb},
             {sa * sc - ca * sb * cc, sa * cc + ca * sb * sc, ca * cb}}};
}

std::array<double, 3> view3d::turned(const std::array<double, 3>& point) const {
    const auto r = rotation();
    std::array<double, 3> result = pivot;
    for (int i = 0; i < 3; i++)
        for (int j = 0; j < 3; j++) result[i] += r[i][j] * (point[j] - pivot[j]);
    return result;
}

view3d::matrix view3d::toPixels() const {
    const auto r = rotation();
    const double move[] = {offsetX, offsetY, offsetZ}, factor[] = {scale, -scale, scale};
    matrix m;
    for (int i = 0; i < 3; i++) {
        // The last column gathers what doesn't depend on the point: offset plus pivot minus the
        // turned pivot.
        double fixed = move[i] + pivot[i];
        for (int j = 0; j < 3; j++) {
            m[i][j] = factor[i] * r[i][j];
            fixed -= r[i][j] * pivot[j];
        }
        m[i][3] = factor[i] * fixed;
    }
    return m;
}

void view3d::turn(double a, double b, double c, QSizeF widget) {
    // The new pivot: the point of the ground under the middle of the widget. Seen from the side there is none.
    const auto r = rotation();
    // Close to zero the ground is seen edge-on and the division below would throw the pivot far
    // away, so the old one stays.
    if (std::abs(r[2][2]) > 0.05) {
        const double x = widget.width() / 2 / scale - offsetX - pivot[0];
        const double y = -widget.height() / 2 / scale - offsetY - pivot[1];
        const double z = (-pivot[2] - r[0][2] * x - r[1][2] * y) / r[2][2];
        std::array<double, 3> middle = pivot;
        for (int j = 0; j < 3; j++) middle[j] += r[0][j] * x + r[1][j] * y + r[2][j] * z;
        const auto seen = turned(middle);
        // Changing the pivot alone would make the picture jump. The offsets take up the
        // difference, which must be computed while the old pivot and angles still hold.
        offsetX += seen[0] - middle[0];
        offsetY += seen[1] - middle[1];
        offsetZ += seen[2] - middle[2];
        pivot = middle;
    }
    angleA = a;
    angleB = b;
    angleC = c;
}

void view3d::zoom(double factor, QPointF pixel) {
    const double before = scale;
    scale *= factor;
    // Zooming from 0.01 to 0.02 at pixel 100 changes the offset by 5000 - 10000 = -5000.
    offsetX += pixel.x() / scale - pixel.x() / before;
    offsetY -= pixel.y() / scale - pixel.y() / before;
}

void view3d::move(QPointF pixels) {
    offsetX += pixels.x() / scale;
    offsetY -= pixels.y() / scale;
}
