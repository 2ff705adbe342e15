/*
 * Turns the shapes of a picture into polygons. Either way of tracing first makes the picture
 * opaque, then groups the pixels near the shape colour into areas. One walk along the borders
 * fills the rings, and the two ways differ in the point they give for a step: a corner, or a place
 * found by edgeSearch.
 */
#include "background/pictureTrace.h"

#include "background/edgeSearch.h"
#include "background/pixelAreas.h"

#include <QPainter>

bool traceSettings::matches(QRgb pixel, const QColor& color, int range) {
    // Strictly less: with a range of 5, red 104 matches 100 but 105 does not, and a range of 0
    // matches nothing.
    const auto near = [range](int a, int b) { return std::abs(a - b) < range; };
    return near(qRed(pixel), color.red()) && near(qGreen(pixel), color.green()) && near(qBlue(pixel), color.blue());
}

QImage opaquePicture(const QImage& picture, const QColor& paper) {
    // Both branches give Format_RGB32, because shapesOf reads the rows as QRgb.
    if (!picture.hasAlphaChannel()) return picture.convertToFormat(QImage::Format_RGB32);
    QImage opaque(picture.size(), QImage::Format_RGB32);
    opaque.fill(paper.isValid() ? paper : Qt::black);
    QPainter(&opaque).drawImage(0, 0, picture);
    return opaque;
}

static pixelAreas shapesOf(const QImage& picture, const traceSettings& s) {
    const auto isShape = [&](int x, int y) {
        const QRgb* row = reinterpret_cast<const QRgb*>(picture.constScanLine(y));
        return traceSettings::matches(row[x], s.shapeColor, s.shapeColorRange);
    };
    return pixelAreas(picture.width(), picture.height(), isShape, unsigned(s.ignorePixel));
}

// The rings of all areas, with the points that `pointOf` gives for the steps along a border.
template <class PointOf>
static QList<tracedArea> collect(const pixelAreas& areas, PointOf pointOf) {
    QList<tracedArea> traced;
    // Points into `traced`, so it holds only until the next begin, which may move the lists and
    // sets it again.
    QPolygonF* ring = nullptr;
    const auto begin = [&](pixelAreas::ring r) {
        while (traced.size() < r.area) traced.append(tracedArea());
        tracedArea& area = traced[r.area - 1];
        if (r.isHole) area.holes.append(QPolygonF());
        ring = r.isHole ? &area.holes.last() : &area.outline;
    };
    const auto step = [&](QPoint corner, QPoint pixel, bool turns) {
        if (const std::optional<QPointF> p = pointOf(corner, pixel, turns)) ring->append(*p);
    };
    areas.follow(begin, step);

    const auto close = [](QPolygonF& r) {
        if (!r.isEmpty()) r.prepend(QPointF(r.last()));
    };
    // A closed triangle has four points, so fewer enclose nothing. Removal waits until the walk is
    // over, as area numbers serve as indices into the list.
    const auto isNothing = [](const QPolygonF& r) { return r.size() < 4; };
    for (tracedArea& area : traced) {
        close(area.outline);
        for (QPolygonF& hole : area.holes) close(hole);
        area.holes.removeIf(isNothing);
    }
    traced.removeIf([&](const tracedArea& area) { return isNothing(area.outline); });
    return traced;
}

QList<tracedArea> traceByColor(const QImage& original, const traceSettings& settings) {
    const QImage picture = opaquePicture(original, settings.paper());
    return collect(shapesOf(picture, settings), [](QPoint corner, QPoint, bool turns) {
        return turns ? std::optional<QPointF>(corner) : std::nullopt;
    });
}

QList<tracedArea> traceByThreshold(const QImage& original, const traceSettings& settings) {
    const QImage picture = opaquePicture(original, settings.backgroundColor);
    const pixelAreas areas = shapesOf(picture, settings);
    const edgeSearch edges(picture, areas, settings);
    QPoint last(-1, -1);
    return collect(areas, [&](QPoint, QPoint pixel, bool) {
        // A pixel at a bend is passed on several sides in a row but gives one point. (-1, -1) is
        // no pixel, so the very first one is searched.
        return std::exchange(last, pixel) == pixel ? std::nullopt : edges.find(pixel);
    });
}
