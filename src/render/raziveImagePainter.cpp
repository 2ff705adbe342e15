/*
 * Turns shapes in database units into pixels of the buffer, and tells beforehand whether they can
 * be seen. The view is set first, by setTrans or standAt; lines and curves are then mapped,
 * clipped into the shared list of points and passed to the pixel methods of the derived painter.
 * Work may also be put off: delegate gives runs to the threads of the picture, while paintMany and
 * drawLabels can collect cells with their places. An element that another thread asks for is
 * painted in between, when drawn() ends an operation.
 */
#include "render/raziveImagePainter.h"

#include "database/cell.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/cellStamps.h"
#include "render/labelHeaps.h"
#include "render/placement.h"
#include "render/raziveImage.h"
#include "setup/lightBackground.h"
#include "setup/setup.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdlib>

// Painters point here until they get another flag, so aborted() can read through the pointer
// without testing it.
bool raziveImagePainter::defaultAbort = false;

raziveImagePainter::raziveImagePainter(raziveImage* target, composition how) : kind(how), image(target) {
    resize();
    setTrans(target->drawTrans);
}

raziveImagePainter::~raziveImagePainter() = default;

composition raziveImagePainter::wanted() {
    if (setup::paintEngine == 2) return composition::highest;
    if (setup::paintEngine != 1) return composition::cover;
    return isLightBackground() ? composition::darken : composition::lighten;
}

void raziveImagePainter::resize() {
    QImage& buffer = image->buffer;
    // The address is that of the present buffer, so each painter has to come here again when the
    // picture gets another. The window includes its last pixels: a width of 800 gives 0 to 799.
    pixels = reinterpret_cast<std::uint32_t*>(buffer.bits());
    width = buffer.width();
    window = {0, 0, buffer.width() - 1, buffer.height() - 1};
}

// Without a turn, positions on the screen leave out what rounding has left in the other terms of the matrix.
void raziveImagePainter::setTrans(const strans& t) {
    trans = t;
    view = t.matrix;
    if (t.angle == 0) view.m12 = view.m21 = 0;
    // The fraction is dropped: a magnification of 0.4 gives 2 units, one of 4 gives 0.
    pixelSize = truncate(1 / t.magnification);
}

// The counterpart of place(): what a caller has saved with that, this brings back.
void raziveImagePainter::standAt(const paintPlace& p) {
    depth = p.depth;
    colorMode = p.colorMode;
    labels = p.labels;
    setTrans(p.trans);
}

std::uint32_t raziveImagePainter::pictureNumber() const { return image->number; }

unsigned int raziveImagePainter::getColor(short layer) const {
    if (!layers::contains(layer)) return layers::at(layer).pen.color().rgb();
    return colorMode == 1 ? layers::layerColorSurroundView[layer] : layers::layerColor[layer];
}

bool raziveImagePainter::isCrowded() const { return image->isCrowded; }

unsigned int raziveImagePainter::letterColor(unsigned int color) const {
    const bool standsOut = image->isCanvas || image->isWhitePage;
    if (!standsOut || colorMode == 1) return color;  // what surrounds an edited cell is pale
    // Colours go half way to black or white: red 100 becomes 50 on a light background and 177 on a
    // dark one.
    const int farthest = image->isWhitePage || isLightBackground() ? 0 : 255;
    const auto away = [=](int part) { return (part + farthest) / 2; };
    // qRgb fills the top byte, so that is cut off and the rank of the given colour kept.
    return (color & 0xFF000000) | (qRgb(away(qRed(color)), away(qGreen(color)), away(qBlue(color))) & 0xFFFFFF);
}

// May paint a whole element, which can use points and boxPoints again, so call it after the last
// use of them.
void raziveImagePainter::drawn() {
    if (pendingElement.load(std::memory_order_relaxed)) drawElement();
    image->markChanged();
}

std::unique_ptr<raziveImage> raziveImagePainter::makeStamp(int width, int height) {
    auto stamp = std::make_unique<raziveImage>(width, height);
    // The stamp listens to the same flag, so that ending the paint ends its drawing, too.
    stamp->setPaintAbort(abort);
    stamp->painter->depth = depth;
    stamp->painter->colorMode = colorMode;
    stamp->painter->labels = labels;
    // Heaps that exist are shared. If there are none yet, the stamp makes its own when it needs
    // them.
    stamp->painter->heaps = heaps;
    stamp->painter->borrowFrom(this);
    stamp->number = image->number;
    stamp->isCanvas = image->isCanvas;
    stamp->isWhitePage = image->isWhitePage;
    stamp->isCrowded = image->isCrowded;
    stamp->texts = image->texts;
    stamp->stamps = image->stamps;
    stamp->mayPostpone = true;
    stamp->setTransparent();
    return stamp;
}

std::unique_ptr<raziveImage> raziveImagePainter::makeStamp(const extent& place, strans stampView, int margin) {
    const QRectF box = boxAround(place, stampView);
    // Moves the box so that its corner lies at the margin: with its left side at 120 and a margin
    // of 2, dx changes by -118.
    stampView.matrix.dx += margin - box.left();
    stampView.matrix.dy += margin - box.top();
    auto stamp = makeStamp(int(box.width()) + 2 * margin, int(box.height()) + 2 * margin);
    stamp->setDrawTrans(stampView);
    return stamp;
}

// --- what can be seen: the border of three pixels doesn't count

bool raziveImagePainter::visiblePoint(QPoint p) const {
    // Zoomed out, the rounded pixel is tested, otherwise the exact position. In a window from 0 to
    // 799, x has to lie between 3 and 796.
    const QPointF q = trans.magnification < 1 ? QPointF(pixel(p)) : map(p);
    return q.x() >= window.left + 3 && q.x() <= window.right - 3 && q.y() >= window.top + 3 &&
           q.y() <= window.bottom - 3;
}

bool raziveImagePainter::visibleBox(QPoint a, QPoint b) const {
    QPointF lower(1e300, 1e300), upper(-1e300, -1e300);
    const auto include = [&](QPoint corner) {
        const QPointF q = trans.magnification < 1 ? QPointF(pixel(corner)) : map(corner);
        lower = QPointF(std::min(lower.x(), q.x()), std::min(lower.y(), q.y()));
        upper = QPointF(std::max(upper.x(), q.x()), std::max(upper.y(), q.y()));
    };
    include(a);
    include(b);
    // In an upright view two opposite corners hold the extremes. In a turned one all four are
    // needed, and the box around them may reach the window where the shape itself doesn't.
    if (!upright()) {
        include(QPoint(a.x(), b.y()));
        include(QPoint(b.x(), a.y()));
    }
    return upper.x() >= window.left + 3 && lower.x() <= window.right - 3 && upper.y() >= window.top + 3 &&
           lower.y() <= window.bottom - 3;
}

bool raziveImagePainter::mayShow(const extent& place, std::int64_t reach) const {
    // Added in 64 bits, since a coordinate near the end of int would overflow.
    const auto moved = [](QPoint q, std::int64_t d) { return QPoint(saturate(q.x() + d), saturate(q.y() + d)); };
    return visibleBox(moved(place.lower, -reach), moved(place.upper, reach));
}

extent raziveImagePainter::shown() const {
    const affine back = trans.matrix.inverted();
    const double right = window.right + 1, bottom = window.bottom + 1;
    extent area;
    for (QPointF corner : {QPointF(0, 0), QPointF(right, bottom), QPointF(0, bottom), QPointF(right, 0)}) {
        const QPointF p = back.map(corner);
        // Adding each corner rounded down and up includes the units that the edge of the picture
        // cuts, however the view is turned or mirrored.
        area.add(QPoint(saturate(std::floor(p.x())), saturate(std::floor(p.y()))));
        area.add(QPoint(saturate(std::ceil(p.x())), saturate(std::ceil(p.y()))));
    }
    return area;
}

bool raziveImagePainter::clip(const pointArray& polygon, bool filled) {
    points.clear();
    if (polygon.isEmpty()) return false;
    outlineClip outline(window, &points);
    outline.start(map(polygon.at(0)));
    for (qsizetype i = 1; i < polygon.size(); i++) outline.lineTo(map(polygon.at(i)));
    // A filled polygon around the whole window shows although none of its edges does, so it needs
    // another test than an outline.
    return filled ? outline.encloses() : outline.crosses();
}

// --- lines and curves

void raziveImagePainter::drawLine(QPoint a, QPoint b, unsigned int color) {
    drawCurve({pixel(a), pixel(b)}, color);
    drawn();
}

// Takes pixels.
void raziveImagePainter::drawCurve(const pointArray& curve, unsigned int color) {
    // The curve needs at least one point. Clipping comes first because drawPixelLine expects lines
    // inside the window.
    points.clear();
    outlineClip outline(window, &points);
    outline.start(curve.at(0));
    for (qsizetype i = 1; i < curve.size(); i++) outline.lineTo(curve.at(i));
    if (!outline.crosses()) return;
    for (std::size_t i = 1; i < points.size(); i++) drawPixelLine(points[i - 1], points[i], color);
}

void raziveImagePainter::drawCircle(QPoint corner, QPoint opposite, unsigned int color) {
    if (!visibleBox(corner, opposite)) return;
    const QPoint a = pixel(corner), b = pixel(opposite);
    const QPoint centre(roundUp((double(a.x()) + b.x()) * 0.5), roundUp((double(a.y()) + b.y()) * 0.5));
    // Drops the fraction and keeps the sign: 10 and 15 give -2, 15 and 10 give 2. The difference
    // is taken in 64 bits, as it may not fit into an int.
    const auto half = [](int from, int to) { return int((std::int64_t(from) - to) / 2); };
    drawCurve(element::ellipse(centre, half(a.x(), b.x()), half(a.y(), b.y()), 5), color);
    image->markChanged();
}

void raziveImagePainter::drawArc(QPoint centre, QPoint start, QPoint end, unsigned int color) {
    // The ends of a spiral lie at different distances: with 30 and 50, the box reaches 50 to each
    // side.
    const double radius = std::max(element::distance(centre, start), element::distance(centre, end));
    const auto corner = [&](double r) { return QPoint(saturate(centre.x() + r), saturate(centre.y() + r)); };
    if (!visibleBox(corner(-radius), corner(radius))) return;
    QPoint from = pixel(start), to = pixel(end);
    // Mirroring reverses the sense of rotation, so the ends change places to keep the same part of
    // the curve.
    if (trans.mirror_x) std::swap(from, to);
    drawCurve(element::spirale(pixel(centre), from, to, 5), color);
    image->markChanged();
}

// --- marks, stored as they are whatever lies below

void raziveImagePainter::store(QPoint p, std::uint32_t color) {
    if (kind == composition::cover) return putPixel(p, color);
    // Other threads may write the same pixel, hence the atomic store. Nothing tests p here: it has
    // to lie inside the picture.
    std::atomic_ref<std::uint32_t>(pixels[p.y() * qsizetype(width) + p.x()]).store(color, std::memory_order_relaxed);
}

template <class offsets>
void raziveImagePainter::mark(QPoint p, int margin, unsigned int color, const offsets& where) {
    const QPoint at = pixel(p);
    // A mark that doesn't fit in whole is left out, so its pixels need no test of their own.
    if (!window.contains(at, margin)) return;
    for (QPoint d : where) store(at + d, color);
    drawn();
}

void raziveImagePainter::drawDot(QPoint p, unsigned int color) {
    static constexpr std::array<QPoint, 9> square = {
        {{-1, -1}, {0, -1}, {1, -1}, {-1, 0}, {0, 0}, {1, 0}, {-1, 1}, {0, 1}, {1, 1}}};
    mark(p, 1, color, square);
}

// The border of a square of 5 by 5 pixels without its corners. Its offsets reach 2, which is the
// margin that its users ask for.
static constexpr std::array<QPoint, 12> ring = {
    {{-1, -2}, {0, -2}, {1, -2}, {-2, -1}, {2, -1}, {-2, 0}, {2, 0}, {-2, 1}, {2, 1}, {-1, 2}, {0, 2}, {1, 2}}};

void raziveImagePainter::drawRing(QPoint p, unsigned int color) { mark(p, 2, color, ring); }

// Joins what lies below as shapes do: it stands among those that other threads draw, now sooner, now later.
void raziveImagePainter::drawTarget(QPoint p, unsigned int color) {
    const QPoint at = pixel(p);
    if (!window.contains(at, 2)) return;
    for (QPoint d : ring) putPixel(at + d, color);
    for (QPoint side : {QPoint(-1, 0), QPoint(1, 0), QPoint(0, -1), QPoint(0, 1)}) {
        const QPoint tip = at + 7 * side;
        // The tip lies one pixel beyond what is drawn. At x = 5 it would be at -2, so the left arm
        // is missing while the ring is drawn.
        if (!window.contains(tip)) continue;
        for (int i = 4; i <= 6; i++) putPixel(at + i * side, color);
    }
    drawn();
}

int raziveImagePainter::textPixels(int size) const { return roundUp(size * image->pixelRatio); }

// --- the grid

static int nearestLine(int value, int step, int origin) {
    const std::int64_t d = std::int64_t(value) - origin, half = step / 2;
    // Half a step is added away from zero before the division cuts: with step 10 and origin 0, 17
    // gives 20 and -17 gives -20. The step must not be 0.
    return saturate(origin + step * ((d > 0 ? d + half : d - half) / step));
}

// Every fifth and tenth dot leans towards the colour of the origin.
static std::uint32_t dotColor(int gridShare) {
    const QColor grid = setup::gridColor, zero = setup::zeroColor;
    // With 100 for the grid and 200 for the origin, a share of 3 gives 125 and a share of 1 gives
    // 150.
    const auto mix = [gridShare](int g, int z) { return (z + gridShare * g) / (gridShare + 1); };
    return qRgb(mix(grid.red(), zero.red()), mix(grid.green(), zero.green()), mix(grid.blue(), zero.blue()));
}

void raziveImagePainter::drawGrid(int xStep, int yStep, int xOrigin, int yOrigin) {
    const QPoint zero = pixel(QPoint(0, 0));
    const auto put = [this](QPoint p, std::uint32_t color) {
        if (window.contains(p)) store(p, color);
    };
    const auto apart = [&](QPoint step) {
        const QPoint d = pixel(step) - zero;
        // Neighbours closer than 8 pixels, both directions added, would fill the picture and make
        // the loops below very long.
        return std::abs(d.x()) + std::abs(d.y()) > 7;
    };
    if (xStep >= 1 && yStep >= 1 && apart(QPoint(xStep, 0)) && apart(QPoint(0, yStep))) {
        const extent area = shown();
        // The nearest line may lie inside the area: for 17 and a step of 10 it is 20, so the loop
        // has to start at 10.
        const std::int64_t x0 = std::int64_t(nearestLine(area.lower.x(), xStep, xOrigin)) - xStep;
        const std::int64_t y0 = std::int64_t(nearestLine(area.lower.y(), yStep, yOrigin)) - yStep;
        const std::uint32_t plain = setup::gridColor.rgb(), fifth = dotColor(3), tenth = dotColor(1);
        const auto on = [](std::int64_t i, std::int64_t j, int n) { return i % n == 0 && j % n == 0; };
        for (std::int64_t x = x0; x <= area.upper.x(); x += xStep)
            for (std::int64_t y = y0; y <= area.upper.y(); y += yStep) {
                const std::int64_t i = x / xStep, j = y / yStep;
                // Both numbers must be multiples, and 10 is asked before 5: (10, 20) is a tenth,
                // (10, 15) a fifth and (10, 3) plain.
                put(toPixel(view.map(QPointF(x, y))), on(i, j, 10) ? tenth : on(i, j, 5) ? fifth : plain);
            }
    }
    for (QPoint d : {QPoint(0, 0), QPoint(1, 1), QPoint(-1, 1), QPoint(-1, -1), QPoint(1, -1)})
        put(zero + d, setup::zeroColor.rgb());
    image->markChanged();
}

// --- other threads

void raziveImagePainter::delegate(elementList* first, int count) { delegate({{first, nullptr, count}}); }

void raziveImagePainter::delegate(std::vector<chainPart> runs, measuredRuns known) {
    // The place is taken now, so this painter may move on before the runs are painted.
    image->add(place(), std::move(runs), std::move(known));
}

bool raziveImagePainter::mayPostpone() const { return kind != composition::cover && image->mayPostpone; }

bool raziveImagePainter::paintMany(cell* c) {
    if (kind == composition::cover) return image->stamps->draw(c, this);
    // Only a cell that is small in both counts is refused: 10 nodes with 200000 shapes wait, 10
    // nodes with 500 don't.
    if (!mayPostpone() || (c->nodeCount < 64 && c->shapeCount < 100000)) return false;
    postpone(c, false);
    return true;
}

void raziveImagePainter::postpone(cell* c, bool isHeap) {
    // Painting what waits once the room is used up keeps the places from taking ever more memory.
    if (placed.places >= placed.room) image->paintPlaced(this);
    // The same cell in another colour mode, or for its labels alone, waits under a key of its own.
    placed.all[{c, colorMode, isHeap}].add(place());
    placed.places++;
}

labelHeaps& raziveImagePainter::ownHeaps() {
    if (!heaps) heaps = std::make_shared<labelHeaps>(image->texts);
    return *heaps;
}

int raziveImagePainter::textReach(cell* c, double scale) { return ownHeaps().texts.reach(c, scale, this); }

const lettering& raziveImagePainter::letteringOf(cell* c) { return ownHeaps().texts.of(c, this); }

bool raziveImagePainter::drawLabels(cell* c) {
    if (kind == composition::cover || !labels || detail > 1) return false;  // small cells may be marks
    if (!ownHeaps().isHeap(c, this)) return false;
    // Put off or drawn now, the labels are taken care of, and the caller must not draw them again.
    if (mayPostpone())
        postpone(c, true);
    else
        ownHeaps().draw(c, this);
    return true;
}

void raziveImagePainter::drawHeaps(cell* c, const paintPlaces& places) {
    for (std::size_t i = 0; i < places.size() && !aborted(); i++) {
        // The painter is left at the last place, so a caller that needs the old one has to save
        // it.
        standAt(places[i]);
        ownHeaps().draw(c, this);
    }
}

void raziveImagePainter::drawElement(element* e) {
    element* none = nullptr;
    // Only one element can wait; until it is taken, further requests change nothing. The pointer
    // doesn't own it, so it has to live until it is drawn or dropped.
    pendingElement.compare_exchange_strong(none, e);
}

void raziveImagePainter::drawElement() {
    // Taken out before it is painted, because its own shapes end in drawn(), which would otherwise
    // start it again without end.
    element* e = pendingElement.exchange(nullptr);
    if (!e) return;
    const paintPlace before = place();
    colorMode = 0;
    labels = true;
    setTrans(image->drawTrans);
    e->paint(this);
    standAt(before);
}

void raziveImagePainter::dropElement() { pendingElement = nullptr; }
