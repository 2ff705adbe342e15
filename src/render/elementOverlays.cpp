/*
 * Draws one element at a time through the canvas painter: highlighted as a whole, with a mark on
 * the vertex asked for, or with its measures and its distance to another element. Database points
 * pass through convert() with the view that the caller hands in, and what is added after that
 * counts in canvas units. The paintSize() and paintDistance() methods build a ruler for the length
 * of the call; it joins the conversion, the lines and the labels in the user's unit. Pen and brush
 * are state of the painter shared by all these steps, so a style has to be set before the lines
 * that rely on it.
 */
#include "database/box.h"
#include "database/edgeTree.h"
#include "database/innerWidths.h"
#include "database/outlines.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "geometry/extent.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/canvasNote.h"
#include "render/lengthText.h"
#include "setup/setup.h"

#include <QPainter>

// What the canvas draws over the finished picture of a design: an element in the highlight colour, its size, and its
// distance to another one.
namespace {

// Leaves pen and brush set on the painter. ruler::line() and markVertex() set no style themselves
// and draw with what was set last.
void setStyle(QPainter* painter) {
    QBrush brush = layer::getBrush(setup::highlightBrush);
    brush.setColor(setup::highlightColor);
    painter->setPen(setup::highlightColor);
    painter->setBrush(brush);
}

// Takes a point already converted to the canvas, so the mark keeps its size at each scale of the
// view: its long arms reach 5 units to each side, the diagonals thicken the centre.
void markVertex(QPainter* painter, QPoint p) {
    const int x = p.x(), y = p.y();
    painter->drawLine(x - 1, y - 1, x + 1, y + 1);
    painter->drawLine(x + 1, y - 1, x - 1, y + 1);
    painter->drawLine(x, y - 5, x, y + 5);
    painter->drawLine(x - 5, y, x + 5, y);
}

// Compares in database units, before the conversion. Two different vertices that fall on the same
// pixel are therefore not confused, while a point near the wanted one gets no mark.
void markVertices(QPainter* painter, const strans& view, const pointArray& points, QPoint wanted) {
    setStyle(painter);
    for (QPoint p : points)
        if (p == wanted) markVertex(painter, element::convert(p, view));
}

// Lengths in the user's unit, on the canvas.
struct ruler {
    QPainter* painter;
    // View and unit are held by reference, so a ruler must not outlive the call whose parameters
    // it was made from.
    const strans& view;
    double factor;
    const QString& unit;

    void line(QPoint a, QPoint b) const { painter->drawLine(element::convert(a, view), element::convert(b, view)); }
    // The shift `aside` is added after the conversion: it moves the label by the same distance on
    // the canvas at any scale.
    void label(QPoint place, double length, QPoint aside = {}) const {
        drawNote(painter, element::convert(place, view) + aside, lengthText(length, factor) + unit);
    }
    // A value of zero or less stands for no width to show, and neither line nor label appears.
    void width(const innerWidth& w) const {
        if (w.value <= 0) return;
        line(w.foot, w.corner);
        label(middle(w.foot, w.corner), w.value);
    }
    // Measures from outline to outline, so the width of a path counts and not just its centre
    // line. The style is set only once there is a gap to draw: a negative distance, or one from
    // outlineGap::none on, leaves the painter as it was.
    void distance(const element& e, const element& other) const {
        const outlineGap gap(outlineOf(e), outlineOf(other));
        if (gap.distance < 0 || gap.distance >= outlineGap::none) return;
        setStyle(painter);
        line(gap.from, gap.to);
        label(middle(gap.from, gap.to), gap.distance);
    }
};

// Points at which the outline turns back along a cut line between its parts.
QSet<int> pointsOnCuts(const pointArray& outline) {
    // Holds indices of points, not of edges: edge i runs from point i to point i + 1, so a
    // matching pair of edges adds both ends of each.
    QSet<int> found;
    const edgeTree edges(outline);
    for (int i = 0; i + 1 < outline.size(); i++) {
        const QPoint a = outline.at(i), b = outline.at(i + 1);
        // The tree is asked with the rectangle around the edge, which spares comparing each edge
        // with all others.
        edges.search(rectangle::between(a, b), [&](int j) {
            const QPoint c = outline.at(j), d = outline.at(j + 1);
            // A negative dot product means that the edges run in opposite directions: (0,0) to
            // (10,0) against (10,0) to (0,0) gives 10 * -10 = -100. An edge that meets itself
            // gives no negative value and drops out. The products are formed in double because
            // those of large coordinates do not fit an int.
            const bool against =
                (double(b.x()) - a.x()) * (double(d.x()) - c.x()) + (double(b.y()) - a.y()) * (double(d.y()) - c.y()) <
                0;
            if (against && element::identical(a, b, c, d)) found.unite({i, i + 1, j, j + 1});
            return true;
        });
    }
    return found;
}

}  // namespace

void element::paintHighlightedBackground(QPainter* painter, strans view) {
    extent all;
    unsigned long long count = 0;
    paintInfo(&all.lower, &all.upper, &count);
    // Has to come before the corners are used, as an empty extent has none that mean anything.
    if (all.isEmpty()) return;  // a reference to an empty cell
    QColor pen = setup::highlightColor, brush = setup::highlightColor;
    pen.setAlpha(60);
    brush.setAlpha(45);
    painter->setPen(pen);
    painter->setBrush(brush);
    // Converted as a polygon rather than as a QRect, since a turned view makes the frame stand at
    // an angle.
    const pointArray frame = convert(rectangle::between(all.lower, all.upper), view);
    painter->drawPolygon(frame);

    constexpr int manyPoints = 500;  // the outline of such a path can take seconds
    // The faint frame is already painted here, so a shape with more than 500 points is still
    // highlighted, just without its outline.
    if (isShape() && getPoints().size() > manyPoints) return;
    const pointArray ring = outlineOf(*this);  // a line without a width has none
    // Shapes without a ring fall back to their own points; references have no outline of their own
    // and show the frame again, now in the full colour.
    const pointArray outline = isShape() ? convert(ring.isEmpty() ? getPoints() : ring, view) : frame;
    painter->setPen(setup::highlightColor);
    painter->setBrush(Qt::NoBrush);
    drawVisibly(painter, [&] { painter->drawPolyline(outline); });
}

// --- boxes

void box::paintHighlighted(QPainter* painter, strans view) {
    setStyle(painter);
    painter->drawPolygon(convert(rect, view));
}

// The corners are listed in no order around the box, as they are only compared with the point.
void box::paintHighlighted(QPainter* painter, strans view, QPoint point) {
    markVertices(painter, view,
                 {QPoint(rect->left(), rect->top()), QPoint(rect->left(), rect->bottom()),
                  QPoint(rect->right(), rect->top()), QPoint(rect->right(), rect->bottom())},
                 point);
}

// Measures along the top and the left edge only, since the opposite ones are equally long.
void box::paintSize(QPainter* painter, strans view, double factor, QString unit) {
    const ruler r{painter, view, factor, unit};
    const QPoint corner(rect->left(), rect->top()), right(rect->right(), rect->top()),
        below(rect->left(), rect->bottom());
    setStyle(painter);
    r.line(corner, right);
    r.line(corner, below);
    // The lines above went through the painter's transform as well; from here on the view alone
    // places the labels. The transform stays reset when the method returns.
    painter->setTransform({});
    // The sum is formed in 64 bits: 1,500,000,000 + 1,600,000,000 exceeds an int, though the
    // middle, 1,550,000,000, fits one again.
    const int x = int((std::int64_t(rect->left()) + rect->right()) / 2),
              y = int((std::int64_t(rect->top()) + rect->bottom()) / 2);
    r.label(QPoint(rect->left(), y), double(rectangle::height(rect)), QPoint(1, 0));
    r.label(QPoint(x, rect->top()), double(rectangle::width(rect)), QPoint(0, -1));
}

void box::paintDistance(QPainter* painter, strans view, double factor, element* other, QString unit) {
    ruler{painter, view, factor, unit}.distance(*this, *other);
}

// --- paths

void path::paintHighlighted(QPainter* painter, strans view) {
    const pointArray line = convert(points, view);
    setStyle(painter);
    QPen pen = layers::at(layerNum).pen;
    pen.setBrush(painter->brush());  // filled as boxes and polygons are: what lies below stays visible
    pen.setJoinStyle(Qt::MiterJoin);
    const Qt::PenCapStyle caps[] = {Qt::FlatCap, Qt::RoundCap, Qt::SquareCap};
    // Another cap value keeps the cap of the layer's pen.
    if (cap >= 0 && cap <= 2) pen.setCapStyle(caps[cap]);
    // A positive width is in database units and follows the scale: 250 at a scale of 0.05 gives
    // 12.5, truncated to 12. A result of 0 is Qt's cosmetic pen, still one pixel wide.
    if (width > 0) pen.setWidth(truncate(width * view.getScale()));
    // A negative width is taken as canvas units and does not grow with the scale. At width 0 the
    // pen keeps the width it has from the layer.
    if (width < 0) pen.setWidth(-width);
    painter->setPen(pen);
    painter->drawPolyline(line);
    // Draws the centre line again on top, thin and solid, so that the course of a wide path can be
    // followed.
    painter->setPen(setup::highlightColor);
    painter->setBrush(QColor(setup::highlightColor));
    painter->drawPolyline(line);
}

void path::paintHighlighted(QPainter* painter, strans view, QPoint point) {
    markVertices(painter, view, points, point);
}

void path::paintSize(QPainter* painter, strans view, double factor, QString unit) {
    if (points.size() < 2) return;
    const ruler r{painter, view, factor, unit};
    const QPoint last = points.last(), before = points.at(points.size() - 2);
    setStyle(painter);
    // Equal end points give no direction, and the division by their distance below would be one by
    // zero.
    if (last != before) {
        // Scales the last segment to half the width and turns it by 90 degrees both ways. For
        // (0,0) to (100,0) and width 40, part is 0.2 and dx 20: the line runs across the end from
        // (100,-20) to (100,20).
        const double part = 0.5 * width / distance(last, before);
        const double dx = (double(last.x()) - before.x()) * part, dy = (double(last.y()) - before.y()) * part;
        r.line(last + QPoint(runden(dy), runden(-dx)), last + QPoint(runden(-dy), runden(dx)));
    }
    painter->setTransform({});
    // The width stands at the end where the cross line is, the length at the start, so the two
    // labels stay apart on an open path.
    r.label(last, width, QPoint(1, -1));
    r.label(points.first(), length(), QPoint(1, -1));
}

void path::paintDistance(QPainter* painter, strans view, double factor, element* other, QString unit) {
    if (points.size() > 1) ruler{painter, view, factor, unit}.distance(*this, *other);
}

// --- polygons

void polygon::paintHighlighted(QPainter* painter, strans view) {
    setStyle(painter);
    painter->drawPolygon(convert(points, view));
}

void polygon::paintHighlighted(QPainter* painter, strans view, QPoint point) {
    markVertices(painter, view, points, point);
}

void polygon::paintSize(QPainter* painter, strans view, double factor, QString unit) {
    // The first point is repeated at the end, so a triangle has four points.
    if (points.size() < 4) return;
    const ruler r{painter, view, factor, unit};
    const pointArray outline = counterClockwise(points);
    const widthRange widths(outline);
    setStyle(painter);
    r.width(widths.smallest);
    r.width(widths.largest);
    const QSet<int> cuts = pointsOnCuts(outline);
    // Stops before the last point, which repeats the first. For the same reason the neighbour
    // before point 0 is the last but one: in a square of five points that is point 3.
    for (int i = 0; i + 1 < outline.size(); i++) {
        if (cuts.contains(i)) continue;
        const double turn = angle(outline.at(i ? i - 1 : outline.size() - 2), outline.at(i), outline.at(i + 1));
        // The tenth of a degree keeps right angles that are slightly off the grid from being
        // labelled.
        if (turn > 90.1) drawNote(painter, convert(outline.at(i), view), QString::number(turn, 'f', 2) + QChar(0xb0));
    }
}

void polygon::paintDistance(QPainter* painter, strans view, double factor, element* other, QString unit) {
    ruler{painter, view, factor, unit}.distance(*this, *other);
}

// --- texts

void txt::paintHighlighted(QPainter* painter, strans view) {
    // The cross is placed by the view alone. The caller's transform is put back afterwards, so
    // several texts can be drawn in a row.
    const QTransform saved = painter->transform();
    painter->setPen(setup::highlightColor);
    painter->setTransform({});
    const QPoint p = convert(pos, view);
    painter->drawLine(p - QPoint(3, 3), p + QPoint(3, 3));
    painter->drawLine(p + QPoint(-3, 3), p + QPoint(3, -3));
    painter->setTransform(saved);
}

void txt::paintHighlighted(QPainter* painter, strans view, QPoint point) {
    if (point == pos) paintHighlighted(painter, view);
}
