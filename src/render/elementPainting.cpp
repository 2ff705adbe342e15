/*
 * Turns database shapes into calls of raziveImagePainter, in database units; the painter's own
 * view maps them to pixels. The same shape is drawn in one of three ways, which paintElement()
 * chooses by colour mode: paint() uses the colour and style of the layer, paintSelected() marks
 * the whole shape, and paintSelect() marks what is selected of it. Both kinds of marks share the
 * mark() functions, which ignore the level of detail, so a selection does not vanish when shapes
 * are left out. Visibility is checked in paint(), whereas paintSelect() asks whether the layer is
 * enabled.
 */
#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/dots.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

// How boxes, polygons and paths draw themselves, and how the selection marks them. The pixel size and the level of
// detail decide what is left out: what lies within a pixel from level 4 on, what is hardly larger from level 5 on.
namespace {

const layer& layerOf(const element* e) { return layers::at(e->layerNum); }

// Selected shapes on a hidden layer are marked more faintly.
unsigned int selectionColor(const layer& l) {
    const QColor mark = setup::selectColor;
    if (l.visible) return mark.rgb();
    // Dark colours would disappear if darkened further, so below a channel sum of 300 the grid
    // colour is used, brightened, as a factor under 100 does in Qt. Yellow has 510 and is reduced
    // to a fifth, (51,51,0); pure blue has 255 and takes the grid colour.
    return mark.red() + mark.green() + mark.blue() < 300 ? setup::gridColor.darker(90).rgb() : mark.darker(500).rgb();
}

// Both sides have to be smaller than the pixel, so a long thin box does not count. The differences
// are formed in 64 bits since corners far apart overflow an int. With a pixel size of 0 the
// horizontal test fails for any box whose left is not beyond its right.
bool withinPixel(const QRect& r, int pixel) {
    return std::int64_t(r.top()) - r.bottom() - 1 < pixel && std::int64_t(r.right()) - r.left() + 1 < pixel;
}

// A tiny box still gets one pixel. The style 0 has no marks in fillPattern, so what lies inside
// the box is not covered by a pattern.
void mark(const box& b, raziveImagePainter* painter, unsigned int color) {
    const QRect& r = b.rect;
    if (withinPixel(r, painter->pixelSize))
        painter->drawPixel(QPoint(r.left(), r.top()), color);
    else
        painter->drawBox(QPoint(r.left(), r.top()), QPoint(r.right(), r.bottom()), color, 0);
}

void mark(const polygon& p, raziveImagePainter* painter, unsigned int color) {
    // The tiny case below reads the first point, which an empty list does not have.
    if (p.points.isEmpty()) return;
    if (p.points.extent() >= painter->pixelSize)
        painter->drawPolygon(&*pointView(p.points), color);
    else
        painter->drawPixel(p.points.at(0), color);
}

void mark(const path& p, raziveImagePainter* painter, unsigned int color) {
    // A negative width always gets its outline, a positive one from the pixel size on. At a pixel
    // size of 10, widths 10 and -4 are outlined, while 4 and 0 show just the centre line.
    if (p.width != 0 && (p.width >= painter->pixelSize || p.width < 1)) {
        const pointArray outline = p.toPolygon(false);
        painter->drawPolygon(&outline, color);
    } else {
        painter->drawPolygon(&*pointView(p.points), color);
    }
}

// The whole shape, or those of its points that are selected.
template <typename shape>
void markSelection(const shape& s, raziveImagePainter* painter) {
    const layer& l = layerOf(&s);
    if (!l.isEnabled()) return;
    const unsigned int color = selectionColor(l);
    if (s.select) return mark(s, painter, color);
    // Relies on pointSelect having a bit for each point, at the same index.
    for (qsizetype i = 0; i < s.points.size(); i++)
        if (s.pointSelect.testBit(i)) painter->drawPoint(s.points.at(i), color);
}

extent placeOf(const storedPoints& points) {
    extent all;
    for (QPoint p : pointView(points)) all.add(p);
    return all;
}

// Making the outline of a path takes longer than painting it. Sharp corners reach far beyond the centre line.
bool mayShow(const path& p, const raziveImagePainter* painter) {
    // Widened to 64 bits before the multiplication, as 8 times a width of 300,000,000 no longer
    // fits an int; the absolute value covers negative widths. Width 100 at a pixel size of 10
    // gives 800 + 40 + 4 = 844 units around the points.
    const std::int64_t reach = 8 * std::abs(std::int64_t(p.width)) + 4 * std::int64_t(painter->pixelSize) + 4;
    return painter->mayShow(placeOf(p.points), reach);
}

}  // namespace

void layerElement::paintNode(int node, raziveImagePainter* painter) {
    // The layer is checked here because paintSelected() of boxes, polygons and paths draws on
    // hidden layers too.
    if (layerOf(this).visible && getNode() == node) paintSelected(painter);
}

// --- boxes

void box::paint(raziveImagePainter* painter) {
    const layer& l = layerOf(this);
    if (!l.visible) return;
    // The level is atomic and may change during a paint. One read makes both tests below use the
    // same value.
    const int pixel = painter->pixelSize, detail = painter->detail.load(std::memory_order_relaxed);
    if (detail > 3) {
        if (withinPixel(rect, pixel)) return;
        // Width and height together: at a pixel size of 10, a box of 30 by 40 has 70, less than
        // 80, and is left out from level 5 on; one of 50 by 40 is drawn.
        const std::int64_t size = std::int64_t(rect->right()) - rect->left() + rect->top() - rect->bottom();
        if (detail > 4 && size < std::int64_t(8) * pixel) return;
    }
    painter->drawBox(QPoint(rect->left(), rect->top()), QPoint(rect->right(), rect->bottom()),
                     painter->getColor(layerNum), l.getStyle());
}

void box::paintSelected(raziveImagePainter* painter) { mark(*this, painter, setup::selectColor.rgb()); }

void box::paintSelect(raziveImagePainter* painter) {
    const layer& l = layerOf(this);
    if (!l.isEnabled()) return;
    const unsigned int color = selectionColor(l);
    if (select) return mark(*this, painter, color);
    const QPoint upperLeft(rect->left(), rect->top()), upperRight(rect->right(), rect->top());
    const QPoint lowerLeft(rect->left(), rect->bottom()), lowerRight(rect->right(), rect->bottom());
    // For a box the bits stand for edges, not corners: 0 is the top, 1 the right, 2 the bottom and
    // 3 the left one.
    if (pointSelect->testBit(0)) painter->drawLine(upperLeft, upperRight, color);
    if (pointSelect->testBit(1)) painter->drawLine(lowerRight, upperRight, color);
    if (pointSelect->testBit(2)) painter->drawLine(lowerLeft, lowerRight, color);
    if (pointSelect->testBit(3)) painter->drawLine(upperLeft, lowerLeft, color);
}

// --- polygons

void polygon::paint(raziveImagePainter* painter) {
    const layer& l = layerOf(this);
    if (!l.visible || points.isEmpty()) return;
    const unsigned int color = painter->getColor(layerNum);
    const bool isTiny = points.extent() < painter->pixelSize;
    if (isTiny) {
        if (painter->detail > 3) return;
        // Does not end the method: the pixel makes sure that something shows, and the shape is
        // still handed on below.
        painter->drawPixel(points.at(0), color);
    }
    // Points 0 and 2 are opposite corners of a rectangle, which is all that drawBox() needs.
    if (points.isRectangle())
        painter->drawBox(points.at(0), points.at(2), color, l.getStyle());
    else if (!isTiny || !painter->drawWhole({placeOf(points), color, true}))
        painter->drawPolygon(&*pointView(points), color, l.getStyle());
}

void polygon::paintSelected(raziveImagePainter* painter) { mark(*this, painter, setup::selectColor.rgb()); }

void polygon::paintSelect(raziveImagePainter* painter) { markSelection(*this, painter); }

// --- paths

void path::paint(raziveImagePainter* painter) {
    const layer& l = layerOf(this);
    if (!l.visible || points.isEmpty()) return;
    const unsigned int color = painter->getColor(layerNum);
    const int pixel = painter->pixelSize, detail = painter->detail;
    if (width == 0 || (width > 0 && width < pixel)) {
        // Width 0 is drawn at each level, since such a line is never wider; one that is merely
        // thin at this scale goes from level 4 on.
        if (width == 0 || detail <= 3) painter->drawPolygon(&*pointView(points), color);
        return;
    }
    // At a pixel size of 10, a width of 15 is left out from level 5 on, while 20 is drawn.
    if (width < std::int64_t(2) * pixel && detail > 4) return;
    if (!mayShow(*this, painter)) return;
    if (pixel > 0) {
        const pointArray outline = toPolygon(false);
        painter->drawPolygon(&outline, color, l.getStyle());
        return;
    }
    // A database unit is larger than a pixel: the outline needs finer points.
    constexpr int finer = 4;
    // Counting from the first point keeps the multiplied coordinates small: 4 * 1,000,000,000
    // would overflow, but points at x = 1,000,000,000 and 1,000,000,010 become 0 and 40. What
    // still goes too far is clamped by saturate().
    const QPoint origin = points.at(0);
    pointArray centre;
    for (QPoint p : pointView(points))
        centre.append(QPoint(saturate(finer * (std::int64_t(p.x()) - origin.x())),
                             saturate(finer * (std::int64_t(p.y()) - origin.y()))));
    // The width grows with the coordinates. A width of 3 becomes 12, and its half, 6, is a whole
    // number here, where 1.5 database units would have to be rounded.
    const pointArray outline = centre.pathToPolygon(saturate(std::int64_t(finer) * width), cap, false);
    const strans before = painter->trans;
    strans inside = before;
    // Takes both changes back while drawing: a fine x of 40 is divided by 4 and moved by the
    // origin, which gives 1,000,000,010 again.
    inside.translate(origin.x(), origin.y());
    inside.scale(1.0 / finer);
    painter->setTrans(inside);
    painter->drawPolygon(&outline, color, l.getStyle());
    // Without this, the elements painted next would appear at a quarter of their size and shifted.
    painter->setTrans(before);
}

void path::paintSelected(raziveImagePainter* painter) { mark(*this, painter, setup::selectColor.rgb()); }

void path::paintSelect(raziveImagePainter* painter) { markSelection(*this, painter); }

// --- texts: their letters stand in textPainting.cpp

void txt::paintSelected(raziveImagePainter* painter) {
    // A text is marked only at its position. Unlike the shapes it checks the layer itself.
    if (layerOf(this).visible) painter->drawPoint(pos, setup::selectColor.rgb());
}

// A text has no parts to select, so there is nothing to mark unless the whole is selected.
void txt::paintSelect(raziveImagePainter* painter) {
    const layer& l = layerOf(this);
    if (select && l.isEnabled()) painter->drawPoint(pos, selectionColor(l));
}
