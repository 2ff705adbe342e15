/*
 * Draws, measures and edits an open line held as a list of vertices, where each pair of neighbours
 * is a leg. The exact tests isInside and areAlong serve passes, offer and without, and hold for
 * upright and level legs alone, while distanceFrom measures slanting ones too. A leg is known by
 * the index of the vertex where it begins. Cutting, offering and deleting change points in place;
 * without returns new pieces.
 */
#include "schematic/connection.h"

#include "database/cell.h"
#include "database/element.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>

#include <algorithm>

void connection::paint(raziveImagePainter* painter) const {
    const unsigned int color = lineColor().rgb();
    painter->drawPolygon(&points, color);
    if (points.size() == 1) painter->drawPixel(points[0], color);
}

void connection::paintHighlighted(QPainter* painter, const strans& t) const {
    setInk(painter, setup::highlightColor, false);
    const pointArray line = element::convert(points, t);
    painter->drawPolyline(line);
    // A single vertex has no leg for drawPolyline to draw, so its point is drawn instead.
    if (line.size() == 1) painter->drawPoints(line);
}

static bool between(int a, int b, int value) { return std::min(a, b) < value && value < std::max(a, b); }

bool connection::isInside(QPoint a, QPoint b, QPoint p) {
    return (a.x() == p.x() && b.x() == p.x() && between(a.y(), b.y(), p.y())) ||
           (a.y() == p.y() && b.y() == p.y() && between(a.x(), b.x(), p.x()));
}

bool connection::areAlong(QPoint a, QPoint b, QPoint c, QPoint d) {
    const auto overlap = [](int a, int b, int c, int d) {
        // Touching end to end is no overlap: 0-5 and 5-9 give 5 < 5, but 0-5 and 3-9 give 3 < 5.
        return std::max(std::min(a, b), std::min(c, d)) < std::min(std::max(a, b), std::max(c, d));
    };
    return (a.x() == b.x() && c.x() == d.x() && a.x() == c.x() && overlap(a.y(), b.y(), c.y(), d.y())) ||
           (a.y() == b.y() && c.y() == d.y() && a.y() == c.y() && overlap(a.x(), b.x(), c.x(), d.x()));
}

qsizetype connection::passes(QPoint p) const {
    for (qsizetype i = 1; i < points.size(); i++)
        if (isInside(points[i - 1], points[i], p)) return i - 1;
    return -1;
}

QList<pointArray> connection::without(QPoint from, QPoint to) const {
    QList<pointArray> pieces{points.mid(0, 1)};
    for (qsizetype i = 1; i < points.size(); i++) {
        const QPoint a = points[i - 1], b = points[i];
        if (areAlong(a, b, from, to)) {
            // The way must be taken in the direction of the leg. For a leg from 10 to 0 and a way
            // from 3 to 6, first is 6 and second 3, so the pieces are 10-6 and 3-0.
            const bool isTurned = (a.x() < b.x() || a.y() < b.y()) != (from.x() < to.x() || from.y() < to.y());
            const QPoint first = isTurned ? to : from, second = isTurned ? from : to;
            if (isInside(a, b, first)) pieces.last() += first;
            pieces += pointArray();
            if (isInside(a, b, second)) pieces.last() += second;
        }
        pieces.last() += b;
    }
    // A cut at a vertex can leave a piece of one point, which is no line. A line that wasn't cut
    // comes back whole, even with fewer than two points.
    if (pieces.size() > 1) pieces.removeIf([](const pointArray& piece) { return piece.size() < 2; });
    return pieces;
}

double connection::distanceFrom(QPoint p, qsizetype* nearest) const {
    double best = 9e99;
    for (qsizetype i = 1; i < points.size(); i++) {
        const QPoint a = points[i - 1], b = points[i];
        const QPointF leg = QPointF(b) - a;
        const double along = QPointF::dotProduct(QPointF(p) - a, leg);
        // True where the foot of the perpendicular falls between the ends. For a leg from (0,0) to
        // (10,0), p at (4,3) gives 40 of 100; at (12,0) it gives 120, so the nearer end counts. A
        // leg of no length takes its ends too.
        const bool isBeside = along > 0 && along < QPointF::dotProduct(leg, leg);
        const double away = isBeside ? std::abs(element::distance(a, b, p))
                                     : std::min(element::distance(a, p), element::distance(b, p));
        if (away >= best) continue;
        best = away;
        if (nearest) *nearest = i - 1;
    }
    return best;
}

bool connection::offer(QPoint p) {
    for (qsizetype i = points.size() - 1; i >= 0; i--) {
        // The last vertex is paired with itself, and isInside finds nothing in such a leg.
        const QPoint a = points[i], b = points[std::min(i + 1, points.size() - 1)];
        if (a == p) return true;
        if (isInside(a, b, p)) {
            points.insert(i + 1, p);
            return true;
        }
    }
    return false;
}

// The last vertex in reach, not the nearest one.
bool connection::snapVertex(QPoint* p, double* best) const {
    for (qsizetype i = points.size() - 1; i >= 0; i--)
        if (const double d = element::distance(*p, points[i]); d < *best) {
            *best = d;
            *p = points[i];
            return true;
        }
    return false;
}

bool connection::deleteRect(QRect r) {
    pointArray rest;
    for (qsizetype i = points.size() - 1; i >= 0; i--)
        if (!element::pointInRect(points[i], r)) rest.attachPoint(points[i]);
    // On false, points still has the vertices inside the rectangle.
    if (rest.size() < 2) return false;
    points = rest;
    return true;
}

std::unique_ptr<sElement> connection::cut(QPoint p) {
    if (points.isEmpty()) return nullptr;
    const qsizetype last = points.size() - 1;
    qsizetype nearest = 0;
    for (qsizetype i = last; i > 0; i--)
        if (element::distance(p, points[i]) < element::distance(p, points[nearest])) nearest = i;
    if (nearest == 0 || nearest == last) {
        points.removeAt(nearest);
        return nullptr;
    }
    // The nearest vertex is an inner one here, so both neighbours exist.
    const bool behind = element::distance(p, points[nearest + 1]) <= element::distance(p, points[nearest - 1]);
    const qsizetype before = behind ? nearest : nearest - 1;  // the segment that goes begins here
    if (before == 0) {
        points.removeFirst();
        return nullptr;
    }
    std::unique_ptr<sElement> rest;
    // With vertices 0 to 4 and before at 2, leg 2-3 goes, 0 to 2 stay and 3 to 4 become the rest.
    // A lone last vertex makes no line and is dropped. The rest must be taken before points is
    // shortened.
    if (last - before > 1) {
        rest = copy();
        static_cast<connection*>(rest.get())->points = points.mid(before + 1);
    }
    points = points.mid(0, before + 1);
    return rest;
}

void connection::drawInto(cell* c, int layer, QSet<QPoint>* own, const QSet<QPoint>& others) const {
    c->addPath(points * 10.0, layer)->setWidth(0);
    const auto dot = [c](QPoint p, int dotLayer) { c->addCircle(dotLayer, toLayout(p), 16, 0); };
    for (qsizetype i = points.size() - 1; i >= 0; i--) {
        // Looked up before the insert, or every vertex would get a dot. The set lasts over several
        // calls, so a dot marks a point that an earlier vertex has used.
        if (own->contains(points[i])) dot(points[i], layer);
        own->insert(points[i]);
        if (others.contains(points[i])) dot(points[i], busLayer());
    }
}
