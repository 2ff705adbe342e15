/*
 * Turns the text of an aperture definition, such as "R,100X50X20", into the shape that it flashes.
 * prepare() splits the text into kind and sizes, one of the helpers builds the outline around the
 * origin, and withHole() cuts the hole out of it. A circle is described by its diameter, the other
 * kinds by their outline. transform() changes these results in place, so it has to follow
 * prepare(), which would build them anew from the text.
 */
#include "formats/board/gerberAperture.h"

#include "database/cell.h"
#include "database/element.h"
#include "fileio/textValues.h"
#include "formats/board/gerber.h"
#include "formats/board/sweptOutline.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>
#include <vector>

static pointArray rectangle(int width, int height) {
    const int w = width / 2, h = height / 2;  // an odd size has its longer half to the right and above
    // Counter-clockwise from the lower left; trimmedRectangle() relies on this order.
    return {{-w, -h}, {width - w, -h}, {width - w, height - h}, {-w, height - h}};
}

static pointArray circle(int diameter) {
    const QPoint rim(diameter / 2, 0);
    // Start and end are the same point of the rim, for the full circle. The radius is a whole
    // number: a diameter of 5 gives 2.
    return element::spirale({0, 0}, rim, rim, setup::circularDefault);
}

static pointArray obround(int width, int height) {
    // For 100 by 40 a circle of 40 is swept from (-30, 0) to (30, 0), which makes 100 in all. With
    // equal sides the reach is 0 and the circle stays.
    const QPoint reach(std::max(width - height, 0) / 2, std::max(height - width, 0) / 2);
    return sweptOutline(circle(std::min(width, height)), -reach, reach);
}

static pointArray regularPolygon(int diameter, double corners, double angle) {
    pointArray points;
    // The count is cut to a whole number from 3 to 100. The diameter is that of the circle through
    // the corners, and the first corner lies at the angle: a diameter of 100 at 0 degrees starts
    // at (50, 0).
    const int n = int(std::clamp(corners, 3.0, 100.0));
    for (int i = 0; i < n; ++i) {
        const double a = 2 * std::numbers::pi * i / n + angle * std::numbers::pi / 180;
        points.append({element::runden(diameter * 0.5 * std::cos(a)), element::runden(diameter * 0.5 * std::sin(a))});
    }
    return points;
}

// A rectangle turned around its middle: "RECT,width X height X angle".
static pointArray turnedRectangle(double width, double height, double angle) {
    // Coordinates are rounded only after the turn. For 100 by 40 at 90 degrees the lower left
    // corner (-50, -20) goes to (20, -50).
    const double a = angle * std::numbers::pi / 180, c = std::cos(a), s = std::sin(a);
    pointArray points;
    for (auto [x, y] : {std::pair(-0.5, -0.5), {0.5, -0.5}, {0.5, 0.5}, {-0.5, 0.5}})
        points.append(
            {element::runden(x * width * c - y * height * s), element::runden(x * width * s + y * height * c)});
    return points;
}

// The corners are numbered counter-clockwise from the upper right one; those named are rounded or cut, or else all.
static pointArray trimmedRectangle(int width, int height, int radius, const QByteArray& corners, bool isRound) {
    const pointArray sharp = rectangle(width, height);
    // No more than half the shorter side, or the trims of neighbouring corners would overlap.
    radius = std::clamp(radius, 0, std::min(width, height) / 2);
    pointArray points;
    for (int i = 0; i < 4; ++i) {
        const QPoint corner = sharp[i], before = sharp[(i + 3) % 4], after = sharp[(i + 1) % 4];
        const auto towards = [&](QPoint p) {
            return QPoint(radius * ((p.x() > corner.x()) - (p.x() < corner.x())),
                          radius * ((p.y() > corner.y()) - (p.y() < corner.y())));
        };
        // Both run along the edges: at the lower left corner `in` points up and `out` to the
        // right. Their sum leads to the centre of the rounding.
        const QPoint in = towards(before), out = towards(after);
        // `sharp` starts at the lower left, which has number 3, so the string gives the number for
        // each index. A radius of 0 keeps the single corner instead of doubling it.
        if (radius == 0 || (!corners.isEmpty() && !corners.contains("3412"[i]))) {
            points.append(corner);
        } else if (isRound) {
            points += element::spirale(corner + in + out, corner + in, corner + out, setup::circularDefault);
        } else {
            points += pointArray{corner + in, corner + out};
        }
    }
    return points;
}

// The flash of an outline, which may have a round or a rectangular hole in its middle.
static std::unique_ptr<element> withHole(pointArray outline, const std::vector<int>& hole) {
    cell shape;
    outline.append(outline.first());
    shape.addBox(outline, 0);
    if (!hole.empty() && hole[0] > 0) {
        // One size is a round hole, two are a rectangular one.
        pointArray inner = hole.size() > 1 ? rectangle(hole[0], hole[1]) : circle(hole[0]);
        inner.append(inner.first());
        gerber::substractShape(shape.addPolygon(inner, 0), &shape);
    }
    // The element is taken out of the temporary cell, which would otherwise still hold it when it
    // goes away, and now belongs to the caller. The result is null if the cell has no element
    // left.
    return std::unique_ptr<element>(shape.firstElement ? std::exchange(shape.firstElement->thisElement, nullptr)
                                                       : nullptr);
}

bool gerberAperture::prepare(double unit) {
    isPrepared = true;
    // What an earlier call or transform() left is dropped, so a failed call leaves no old shape
    // behind.
    flash.reset();
    outline = {};
    diameter.reset();
    const qsizetype comma = definition.indexOf(',');
    const QByteArray kind = definition.first(std::max<qsizetype>(comma, 0));
    // Lengths are read from `sizes`, rounded to whole units; corner counts and angles must come
    // from `values`, which aren't scaled.
    std::vector<double> values;
    std::vector<int> sizes;
    if (comma > 0)
        for (const QByteArray& value : definition.mid(comma + 1).toUpper().split('X')) {
            values.push_back(numberIn(value));
            sizes.push_back(element::runden(values.back() * unit));
        }
    // What follows the outer sizes: "R,100X50X20" has a round hole of 20, "R,100X50X20X10" one of
    // 20 by 10.
    const auto hole = [&sizes](std::size_t from) {
        return sizes.size() > from ? std::vector<int>(sizes.begin() + from, sizes.end()) : std::vector<int>();
    };
    if (sizes.empty()) return false;
    // A single size stands for both sides.
    const int width = sizes[0], height = sizes.size() > 1 ? sizes[1] : width;
    if (kind == "C") {
        diameter = width;
        flash = withHole(circle(width), hole(1));
        return true;
    }
    std::vector<int> inner = hole(2);
    if (kind == "R") {
        outline = rectangle(width, height);
    } else if (kind == "O") {
        outline = obround(width, height);
    } else if (kind == "P" && sizes.size() > 1) {
        outline = regularPolygon(width, values[1], values.size() > 2 ? values[2] : 0);
        // In "P,100X6X15X40" the 6 corners and the angle of 15 come before the hole of 40.
        inner = hole(3);
    } else if (kind == "RECT") {
        outline = turnedRectangle(width, height, values.size() > 2 ? values[2] : 0);
        // The third value was the angle and must not be taken for a hole.
        inner.clear();
    } else if ((kind == "ROUND" || kind == "CUT") && sizes.size() > 2) {
        // The digits name the corners: 13 trims the upper right and the lower left one. Without
        // this value all four are trimmed.
        const QByteArray corners = values.size() > 3 ? QByteArray::number(int(values[3])) : QByteArray();
        outline = trimmedRectangle(width, height, sizes[2], corners, kind == "ROUND");
        inner.clear();
    }
    if (!outline.isEmpty()) flash = withHole(outline, inner);
    // An unknown kind or too few sizes leave the outline empty and end here as a failure.
    return !outline.isEmpty();
}

void gerberAperture::transform(const strans& t) {
    if (diameter) diameter = element::runden(*diameter * t.getScale());
    for (QPoint& p : outline) p = t.mapIn(p);
    if (!flash || flash->depend()) return;
    pointArray shape = flash->getPoints();
    if (flash->isBox()) {
        const QPoint lower = flash->minimum(), upper = flash->maximum();
        // A box is spelled out with four corners, since its two extremes wouldn't describe it
        // after a turn.
        shape = {lower, {upper.x(), lower.y()}, upper, {lower.x(), upper.y()}};
    }
    for (QPoint& p : shape) p = t.mapIn(p);
    // The points already go around the hole, so none is cut again.
    flash = withHole(shape, {});
}
