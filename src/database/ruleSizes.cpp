#include "database/box.h"
#include "database/drcReporter.h"
#include "database/innerWidths.h"
#include "database/outlines.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/rectangle.h"

// Widths of shapes, their distance, and sharp corners.
namespace {

constexpr double sharp = 90.1;  // degrees that a corner turns

int halfWay(int a, int b) { return int((std::int64_t(a) + b) / 2); }

// The nearest points of two boxes that are apart.
std::pair<QPoint, QPoint> nearestPoints(const QRect& a, const QRect& b) {
    // On each axis either the facing sides, or the lowest place that both have.
    const auto axis = [](int lowA, int highA, int lowB, int highB) {
        if (lowA > highB) return std::pair(lowA, highB);
        if (highA < lowB) return std::pair(highA, lowB);
        return std::pair(std::max(lowA, lowB), std::max(lowA, lowB));
    };
    const auto [ax, bx] = axis(a.left(), a.right(), b.left(), b.right());
    const auto [ay, by] = axis(a.bottom(), a.top(), b.bottom(), b.top());
    return {QPoint(ax, ay), QPoint(bx, by)};
}

bool reportGap(const QRect& a, const QRect& b, double limit, drcReporter* check) {
    if (rectangle::touches(a, b)) return true;
    const auto [p1, p2] = nearestPoints(a, b);
    const double d = element::distance(p1, p2);
    if (d >= limit) return true;
    check->reportError(p1, p2, d);
    return false;
}

}  // namespace

bool box::drcMinSize(int size, drcReporter* check, bool) {
    const std::int64_t w = rectangle::width(rect), h = rectangle::height(rect);
    const QPoint center(halfWay(rect->left(), rect->right()), halfWay(rect->bottom(), rect->top()));
    if (w < size) check->reportError(QPoint(rect->left(), center.y()), QPoint(rect->right(), center.y()), double(w));
    if (h < size) check->reportError(QPoint(center.x(), rect->top()), QPoint(center.x(), rect->bottom()), double(h));
    return w >= size && h >= size;
}

bool path::drcMinSize(int size, drcReporter* check, bool sharpAngles) {
    if (points.isEmpty()) return true;
    if (width < size) {
        check->reportError(points.first(), width, double(width));
        return false;
    }
    bool passed = true;
    if (cap == 0 && length() < size) {
        check->reportError(points.first(), points.last(), length());
        passed = false;
    }
    for (qsizetype i = 1; sharpAngles && i + 1 < points.size(); i++) {
        const double turn = std::abs(angle(points.at(i - 1), points.at(i), points.at(i + 1)));
        if (turn <= sharp) continue;
        check->reportErrorDeg(points.at(i), width, turn);
        passed = false;
    }
    return passed;
}

bool polygon::drcMinSize(int limit, drcReporter* check, bool sharpAngles) {
    clean();
    if (points.size() < 4) return false;
    pointArray outline = points;
    QList<pointArray> rings = outline.seperate();
    double area = -1;
    for (pointArray& ring : rings) {
        if (rings.size() < 2) break;
        ring.clean();
        if (ring.area() <= area) continue;
        area = ring.area();
        outline = ring;
    }

    bool passed = true;
    innerWidths(outline, limit, [&](const innerWidth& w) {
        check->reportError(w.foot, w.corner, w.value);
        passed = false;
    });
    for (qsizetype i = 0; sharpAngles && i + 1 < outline.size(); i++) {
        const QPoint before = outline.at(i ? i - 1 : outline.size() - 2);
        const double turn = angle(before, outline.at(i), outline.at(i + 1));
        if (turn <= sharp) continue;
        check->reportErrorDeg(outline.at(i), points.extent(), turn);
        passed = false;
    }
    for (qsizetype i = 0; i < rings.size(); i++)
        for (qsizetype j = i + 1; j < rings.size(); j++) {
            const outlineGap gap(rings.at(i), rings.at(j), limit, outlineGap::rings);
            if (gap.distance >= limit || gap.distance <= 0) continue;
            check->reportError(gap.from, gap.to, gap.distance);
            passed = false;
        }
    return passed;
}

bool box::drcMinDistance(int limit, drcReporter* check, element* other) {
    if (other->isBox()) return reportGap(rect, other->getBox()->rect, limit, check);
    return !other->isPolygon() || other->drcMinDistance(limit, check, this);
}

bool polygon::drcMinDistance(int limit, drcReporter* check, element* other) {
    if (!other->isBox() && !other->isPolygon()) return true;
    const outlineGap gap(points, outlineOf(*other), limit);
    if (gap.distance >= limit || gap.distance <= 0) return true;
    check->reportError(gap.from, gap.to, gap.distance);
    return false;
}

bool box::drcWidthDependentDistance(int limit, int width, drcReporter* check, element* other) {
    if (other->isBox()) {
        const auto isWide = [width](const QRect& r) {
            return rectangle::width(r) > width && rectangle::height(r) > width;
        };
        const QRect& there = other->getBox()->rect;
        return (!isWide(rect) && !isWide(there)) || reportGap(rect, there, limit, check);
    }
    return !other->isPolygon() || polygon(outline(), layerNum).drcWidthDependentDistance(limit, width, check, other);
}

bool box::drcEnclosure(int enclosure, drcReporter* check, element* enclosed) {
    return polygon(outline(), layerNum).drcEnclosure(enclosure, check, enclosed);
}
