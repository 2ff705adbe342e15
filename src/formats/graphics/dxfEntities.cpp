#include "database/cell.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/textValues.h"
#include "formats/board/boardArc.h"
#include "formats/graphics/dxf.h"
#include "formats/graphics/dxfReader.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "setup/errorreport.h"
#include "setup/oneLine.h"
#include "setup/setup.h"

#include <QRegularExpression>

#include <algorithm>
#include <cmath>
#include <numeric>
#include <utility>

// The shapes and texts of DXF files.

void dxfReader::begin(kind k) {
    entity = k;
    if (k == kind::vertex) {
        v.previousBulge = std::exchange(v.bulge, 0);
        v.point1 = QPoint();
        v.vertexFlags = 0;
        return;
    }
    owner = k;
    v = values();
    if (k == kind::text || k == kind::mtext || k == kind::attribute) v.width = -10;
    points.clear();
    groups.clear();
}

cell* dxfReader::target() {
    if (!targetCell) shown = targetCell = design->addCell(dxf::nameOfDrawing);
    return targetCell;
}

void dxfReader::finishEntity() {
    switch (entity) {
        case kind::none:
        case kind::polyline:
            return;
        case kind::block:
            return finishBlock();
        case kind::insert:
        case kind::dimension:
            return finishInsert();
        case kind::text:
        case kind::mtext:
        case kind::attribute:
            return finishText();
        case kind::line:
            target()->addPath({v.point1, v.point2}, layer);
            return;
        case kind::vertex:
            finishVertex();
            if (!pairs.starts("VERTEX")) finishPolyline();
            return;
        case kind::lwpolyline:
            return finishLwpolyline();
        case kind::circle:
            target()->addCircle(layer, mirrored(v.point1), v.radius, 0);
            return;
        case kind::arc:
            return finishArc();
        case kind::solid:
            return finishSolid();
        case kind::point:
            target()->addBox(v.point1.x(), v.point1.y(), 1, 1, layer);
            return;
        case kind::ellipse:
            return finishEllipse();
        case kind::spline:
            return finishSpline();
        case kind::hatch:
            return finishHatch();
    }
}

void dxfReader::addPolygon() {
    const QList<QPoint> outline(points.cbegin(), points.cend());  // in no more memory than it needs
    auto* e = new polygon(pointArray(outline), short(layer), 0);
    target()->addElement(e);
    workers.clean(e);
}

// --- lines of vertices

// A wire has no corner where it ends: a closed one ends in the middle of a side, best where that lies on the grid.
static void endWithinSide(pointArray* ring) {
    const auto hasMiddle = [](QPoint a, QPoint b) {
        if (a == b) return false;
        return a.x() == b.x() || a.y() == b.y() || (((a.x() ^ b.x()) | (a.y() ^ b.y())) & 1) == 0;
    };
    const auto side = std::adjacent_find(ring->begin(), ring->end(), hasMiddle);
    const qsizetype first = side == ring->end() ? 0 : side - ring->begin();
    const QPoint a = ring->at(first), b = ring->at(first + 1);
    const QPoint middle(std::midpoint(a.x(), b.x()), std::midpoint(a.y(), b.y()));
    ring->removeLast();
    std::rotate(ring->begin(), ring->begin() + (first + 1) % ring->size(), ring->end());
    ring->prepend(middle);
    ring->append(middle);
}

void dxfReader::reportWidths() {
    const auto isOther = [this](double width) { return roundAway(width / unit) != v.width; };
    if (v.thinnest <= v.widest && (isOther(v.thinnest) || isOther(v.widest)))
        report->addLoss(dxf::tr("The width of polyline(s) changes. They were read with one width."),
                        decodedText(lastLayer));
}

// Filled, or as wide as the record says.
void dxfReader::addOutline(bool filled) {
    reportWidths();
    if (v.closed && v.width > 0 && points.size() > 3) endWithinSide(&points);
    if (v.isMirrored)
        for (QPoint& p : points) p = mirrored(p);
    if (filled)
        addPolygon();
    else
        target()->addPath(points, layer, v.width);
}

// The points that shape a spline stand before those of the curve itself.
void dxfReader::finishVertex() {
    constexpr int corner = 64, mesh = 128;
    if ((v.vertexFlags & (corner | mesh)) == mesh) return reportSolid("POLYLINE");  // lists the corners of a face
    const bool shapes = v.vertexFlags & 16;
    if (std::exchange(v.afterFrame, shapes) && !shapes) points.clear();
    dxf::addVertex(&points, v.point1, v.previousBulge);
}

void dxfReader::finishPolyline() {
    if (owner != kind::polyline) return;
    owner = kind::none;
    if (v.closed && !points.isEmpty()) dxf::addVertex(&points, QPoint(points.first()), v.bulge);
    addOutline(v.closed && v.width <= 0);
}

// Lobes of one size have no area together until their crossing is taken out.
static bool hasArea(pointArray ring) {
    if (ring.area() > 0) return true;
    ring.clean();
    return ring.area() > 0;
}

// Whether the edge from the last point to the first would lead from one side of the line to the other.
static bool isCrossedByItsEnd(const pointArray& line) {
    const QPoint a = line.last(), b = line.first();
    const auto side = [](QPoint from, QPoint to, QPoint p) {
        const auto length = [](int x, int y) { return __int128(y) - x; };
        const __int128 cross =
            length(from.x(), to.x()) * length(from.y(), p.y()) - length(from.y(), to.y()) * length(from.x(), p.x());
        return (cross > 0) - (cross < 0);
    };
    const auto isBetween = [a, b](QPoint p) {
        return p != a && p != b && rectangle::contains(rectangle::between(a, b), p);
    };
    qsizetype before = 0;  // the last one beside the edge
    for (qsizetype i = 1; i < line.size(); i++) {
        const int now = side(a, b, line[i]);
        if (now == 0) continue;
        const QPoint p = line[before], q = line[i];
        if (now + side(a, b, p) == 0 &&
            (before + 1 == i ? side(p, q, a) + side(p, q, b) == 0 && side(p, q, a) : isBetween(line[before + 1])))
            return true;
        before = i;
    }
    return false;
}

// An open one without a width is an outline all the same, unless it encloses nothing or is crossed by its last edge.
void dxfReader::finishLwpolyline() {
    if (v.closed && !points.isEmpty()) dxf::addVertex(&points, QPoint(points.first()), v.bulge);
    if (v.width > 0 || points.size() < 3) return addOutline(false);
    const bool isClosed = points.first() == points.last();
    if (!isClosed && isCrossedByItsEnd(points)) return addOutline(false);
    if (!isClosed) points.append(QPoint(points.first()));
    const bool filled = hasArea(points);
    if (!filled && !isClosed) points.removeLast();
    addOutline(filled);
}

void dxfReader::takeLwVertex() {
    const int x = length();
    if (!pairs.next()) return;
    if (pairs.code != 20) {
        report->addItem(dxf::tr("missing y coordinate"), severity::strongWarning, decodedText(pairs.value));
        if (pairs.code == 0) return takeRecord();
        return takeGroup();
    }
    dxf::addVertex(&points, QPoint(x, length()), v.bulge);
    v.bulge = 0;
}

// The centre lies on the line that halves the segment.
void dxf::addVertex(pointArray* points, QPoint p, double bulge) {
    if (bulge == 0 || points->isEmpty() || points->last() == p) return points->append(p);
    const QPoint a = points->last();
    const QPointF across(double(a.y()) - p.y(), double(p.x()) - a.x());
    const double chord = std::hypot(across.x(), across.y());
    const double sagitta = bulge * chord / 2;
    const double r = (chord * chord / 4 + sagitta * sagitta) / (2 * sagitta);
    const double distance = std::sqrt(std::max(0.0, r * r - chord * chord / 4)) / chord;
    const bool onLeft = (bulge > 0 && bulge < 1) || bulge <= -1;
    const QPoint half = middle(a, p);
    const QPoint offset(roundUp(across.x() * distance), roundUp(across.y() * distance));
    const QPoint center = onLeft ? sum(half, offset) : difference(half, offset);
    points->append(boardArc(a, p, center, bulge < 0));
}

// --- arcs and solids

// Its ends are rounded once, as those of the lines that they meet.
pointArray dxfReader::arc(QPointF center, double radius, double from, double to) {
    const auto rounded = [](QPointF p) { return QPoint(roundAway(p.x()), roundAway(p.y())); };
    const auto onRim = [&](double degrees) {
        affine turn;
        turn.rotate(degrees);
        return rounded(center + turn.map(QPointF(radius, 0)));
    };
    const QPoint start = onRim(from), end = onRim(to);
    // Where both ends are rounded to one point, the angles tell whether the arc is short or nearly a circle.
    const double sweep = std::fmod(std::fmod(to - from, 360) + 360, 360);
    if (start == end && sweep > 0 && sweep < 180) return {start, end};
    return element::spirale(rounded(center), start, end, setup::circularDefault);
}

void dxfReader::finishArc() {
    if (v.isMirrored) {
        v.angle = 180 - v.angle;
        v.angle2 = 180 - v.angle2;
        std::swap(v.angle, v.angle2);
    }
    const QPointF center(v.isMirrored ? -v.arcCenter.x() : v.arcCenter.x(), v.arcCenter.y());
    target()->addPath(arc(center, v.arcRadius, v.angle, v.angle2), layer, v.width);
}

void dxfReader::setCorner(int number, bool isY) {
    if (points.size() <= number) points.resize(number + 1);
    isY ? points[number].setY(length()) : points[number].setX(length());
}

// The last two corners stand in the file the other way round. Where that makes a bow tie, a program has written them in
// another order: the largest outline is meant.
void dxfReader::finishSolid() {
    if (v.width == 0 && points.size() == 4) {
        const auto ring = [this](int second, int third, int fourth) {
            return pointArray{points.at(0), points.at(second), points.at(third), points.at(fourth), points.at(0)};
        };
        pointArray outline = ring(1, 3, 2);
        if (outline.selfIntersecting())
            for (const pointArray& other : {ring(1, 2, 3), ring(2, 1, 3)})
                if (other.area() > outline.area()) outline = other;
        points = outline;
    }
    addOutline(v.width == 0);
}

// --- texts

void dxfReader::takeAlignment() {
    const int n = integerIn(pairs.value);
    if (n < 0 || n > 5) return;
    if (pairs.code == 72)
        v.alignment = (v.alignment & ~3) | (n < 3 ? n : 1);
    else if (n <= 3)
        v.alignment = (v.alignment & 3) | (n < 2 ? 8 : n == 2 ? 4 : 0);
}

void dxfReader::finishText() {
    if (entity == kind::text && v.alignment != 8) {
        if (v.hasAlignX) v.point1.setX(v.point2.x());
        if (v.hasAlignY) v.point1.setY(v.point2.y());
    }
    const QString text = decodedText(v.textBefore.append(v.text));
    static const QRegularExpression sign("%%([cdpuok%]|[0-9]{3})", QRegularExpression::CaseInsensitiveOption);
    if ((text.contains("%%") && text.contains(sign)) || text.contains("\\U+") ||
        (entity == kind::mtext && text.contains('\\')))
        report->addItem(dxf::tr("Codes for signs, fonts and lines stay in the text(s) as they are."),
                        severity::strongWarning, oneLine(text));
    element* e = target()->addText(layer, mirrored(v.point1), text);
    e->setWidth(v.width == 0 || v.width == 1 ? -10 : v.width);
    e->setPresentation(v.alignment);
    if (entity == kind::attribute) return;
    e->rotate(std::fmod(v.isMirrored ? v.angle - 180 : v.angle, 360));
    if (v.isMirrored) e->setMirrorx();
}
