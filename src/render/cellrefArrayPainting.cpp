#include "database/arrayNodes.h"
#include "database/box.h"
#include "database/cell.h"
#include "database/cellrefArray.h"
#include "database/polygon.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/drawnPart.h"
#include "render/crowdPicture.h"
#include "render/placement.h"
#include "render/raziveImage.h"
#include "render/referencePainting.h"
#include "setup/setup.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>
#include <vector>

using namespace referencePainting;

// The instances of an array look the same on the screen; only their places differ. They are drawn one by one, or where
// that would take longer, one of them is drawn into a small picture that is stamped onto all places. Of a large array
// whose instances are a few pixels apart, whole blocks are stamped.
namespace {

constexpr int longestBlock = 50;  // instances in a block, in each direction

extent wholeExtent(const cellrefArray& a) {
    extent all;
    unsigned long long shapes = 0;
    a.paintInfo(&all.lower, &all.upper, &shapes);
    return all;
}

struct arrayPainting {
    const cellrefArray& array;
    raziveImagePainter* const painter;
    const unsigned int frame;  // colour of frames
    const cellPainting contents;
    const QPoint leftOut;  // column and row of an instance that isn't drawn

    extent cellExtent;
    extent reached;  // by an instance with its texts, around its place
    unsigned long long shapes = 0;
    strans first;               // the cell of the first instance to pixels
    QPointF corner;             // upper left corner of an instance, in pixels from its place
    int width = 0, height = 0;  // of an instance, in pixels
    int margin = 0;             // around a picture of it, for marks and texts

    arrayPainting(const cellrefArray& a, raziveImagePainter* p, unsigned int color, cellPainting draw,
                  QPoint without = {-1, -1});

    // Calls visit(column, row) for the places at which a shape can be seen, column by column, until the paint is
    // aborted.
    template <class Visit>
    void visible(const lattice& places, const extent& shape, Visit visit) const {
        int column = -1;
        bool go = true;
        places.touching(painter->shown(), shape, [&](int i, int j) {
            if (i != column) go = !painter->aborted();
            column = i;
            if (go) visit(i, j);
        });
    }
    // Calls visit(place) for the instances that can be seen.
    template <class Visit>
    void visible(Visit visit) const {
        visible(array.places(), reached, [&](int i, int j) {
            if (QPoint(i, j) != leftOut) visit(array.origin(i, j));
        });
    }
    // The same, but of neighbours that cover the same pixels for one only. pixelsOf(place) gives the pixels that decide
    // how an instance looks.
    template <class PixelsOf, class Visit>
    void different(PixelsOf pixelsOf, Visit visit) const;

    void instances() const;

    int marginOfMarks() const { return width / 4 + 4; }
    // None for an array outside the view, or tiny beside its texts, when they lie in a heap that nobody could read:
    // there can be thousands.
    int marginOfTexts() const {
        const extent all = wholeExtent(array);
        const double reach = painter->textReach(array.refCell, first.magnification);
        if (!painter->mayShow(all, std::int64_t(std::min(reach / first.magnification, 1e9)))) return 0;
        constexpr double legible = 4;  // pixels from one text to the next
        const auto isApart = [](QPointF s, int count) { return count > 1 && s.manhattanLength() >= legible; };
        if (isApart(step(array.columnStep), array.nx) || isApart(step(array.rowStep), array.ny)) return int(reach);
        const affine& m = painter->trans.matrix;
        const double pixels = std::abs(m.m11 * m.m22 - m.m12 * m.m21) * (double(all.upper.x()) - all.lower.x()) *
                              (double(all.upper.y()) - all.lower.y());
        return reach * reach > 4 * (pixels + 1) ? 0 : int(reach);
    }
    // Copying a pixel takes about a hundredth of the time that a shape takes. Texts need a large picture, but once.
    bool wantsStamp() const {
        const auto pixels = [this](int around) { return (width + 2.0 * around) * (height + 2.0 * around); };
        const double count = double(array.places().count()), time = double(shapes) * 100;
        return width < 150 && height < 150 && count >= 5 && shapes >= 4 && time > pixels(marginOfMarks()) &&
               time * count > pixels(margin);
    }
    bool wantsBlocks() const {
        const QPointF a = step(array.columnStep), b = step(array.rowStep);
        return array.nx > longestBlock && array.ny > longestBlock && width < 12 && height < 12 &&
               std::abs(a.x()) + std::abs(b.x()) < 26 && std::abs(a.y()) + std::abs(b.y()) < 26;
    }

    // Whether instances are painted together with all other places of their cell.
    bool joinsCrowd() const {
        constexpr int most = 10'000;
        return painter->mayPostpone() && array.places().count() <= most &&
               crowdPicture::suits(array.refCell, first.magnification);
    }

    bool tinyMark() const;
    void stamps() const;
    void blocks() const;

 private:
    // Columns or rows in blocks of so many.
    struct span {
        int first, blocks, side;
    };
    static std::array<span, 2> divided(int n, QPointF step);
    void blocks(const drawnPart& one, const span& columns, const span& rows) const;
    QPointF step(QPoint s) const {  // in pixels
        const affine& m = painter->trans.matrix;
        return QPointF(m.m11 * s.x() + m.m21 * s.y(), m.m12 * s.x() + m.m22 * s.y());
    }
    std::unique_ptr<raziveImage> picture(int w, int h) const;
    drawnPart stamp() const;
    static QPoint whole(QPointF p) {
        const auto pixel = [](double v) { return int(std::floor(std::clamp(v, -1e9, 1e9) + 0.5)); };
        return QPoint(pixel(p.x()), pixel(p.y()));
    }
    static void put(const drawnPart& part, raziveImagePainter* onto, QPointF upperLeft) {
        const QPoint at = whole(upperLeft) + part.corner;
        onto->drawImage(part.picture, at.x(), at.y());
    }
};

arrayPainting::arrayPainting(const cellrefArray& a, raziveImagePainter* p, unsigned int color, cellPainting draw,
                             QPoint without)
    : array(a),
      painter(p),
      frame(color),
      contents(draw),
      leftOut(without),
      reached(a.instanceExtent()),
      first(p->trans) {
    if (!reached.isEmpty()) {
        const int reach = saturate(letterReach(a.refCell, p, a.trans->magnification));
        reached = {difference(reached.lower, {reach, reach}), sum(reached.upper, {reach, reach})};
    }
    a.refCell->paintInfoGet(&cellExtent.lower, &cellExtent.upper, &shapes);
    placement::compose(&first, a.pos, a.trans);
    const QRectF box = boxAround(cellExtent, first);
    width = truncate(box.width());
    height = truncate(box.height());
    corner = box.topLeft() - p->trans.mapDrawF(a.pos);
    margin = marginOfMarks();
    if (wantsBlocks() || wantsStamp()) margin = std::max(margin, marginOfTexts());
}

// An array of cells that are smaller than a pixel is one filled parallelogram.
bool arrayPainting::tinyMark() const {
    const int pixel = painter->pixelSize;
    if (painter->detail < 3 || array.trans->magnification != 1 || cellExtent.isEmpty()) return false;
    if (double(cellExtent.upper.x()) - cellExtent.lower.x() >= pixel) return false;
    if (double(cellExtent.upper.y()) - cellExtent.lower.y() >= pixel) return false;
    const short layer = array.refCell->knownDefaultLayer();
    if (layer < 0) return true;
    const extent instance = array.instanceExtent();
    const auto at = [&](int column, int row) { return array.origin(column, row) + instance.lower; };
    const pointArray outline = {at(0, 0), at(array.nx - 1, 0), at(array.nx - 1, array.ny - 1), at(0, array.ny - 1),
                                at(0, 0)};
    constexpr unsigned int solid = 9;
    painter->drawPolygon(&outline, painter->getColor(layer), solid);
    return true;
}

std::unique_ptr<raziveImage> arrayPainting::picture(int w, int h) const {
    return painter->makeStamp(w + 2 * margin, h + 2 * margin);
}

drawnPart arrayPainting::stamp() const {
    const auto image = painter->makeStamp(cellExtent, first, margin);
    constexpr unsigned long long many = 1000000;
    if (shapes > many) image->setMultiThread();
    contents(array.refCell, image->painter.get());
    image->waitFinished();
    return {image->buffer, margin};
}

// Pixels go one way along an array, so that the next ones that differ are found in few steps.
template <class SidesOf>
static std::vector<int> firstOfEqual(lattice::span range, SidesOf sidesOf) {
    std::vector<int> found;
    for (std::int64_t i = range.first; i <= range.last; i++) {
        found.push_back(int(i));
        const std::vector<int> sides = sidesOf(int(i));
        const auto isEqual = [&](std::int64_t k) { return k <= range.last && sidesOf(int(k)) == sides; };
        std::int64_t step = 1;
        for (; isEqual(i + step); step *= 2) i += step;
        for (; step > 0; step /= 2)
            if (isEqual(i + step)) i += step;
    }
    return found;
}

template <class PixelsOf, class Visit>
void arrayPainting::different(PixelsOf pixelsOf, Visit visit) const {
    const bool upright = array.columnStep->y() == 0 && array.rowStep->x() == 0 && painter->trans.angle == 0;
    const double dx = std::abs(step(array.columnStep).x()), dy = std::abs(step(array.rowStep).y());
    if (!upright || leftOut.x() >= 0 || (dx >= 1 && dy >= 1) || reached.isEmpty()) return visible(visit);
    // Columns differ only in x here, and rows only in y.
    const lattice places = array.places();
    const extent origins = lattice::whereItTouches(painter->shown(), reached);
    const lattice across{{places.pos.x(), 0}, places.columnStep, {}, places.nx, 1},
        upward{{0, places.pos.y()}, places.rowStep, {}, places.ny, 1};
    const lattice::span columns = across.columnsIn({{origins.lower.x(), 0}, {origins.upper.x(), 0}}),
                        rows = upward.columnsIn({{0, origins.lower.y()}, {0, origins.upper.y()}});
    const auto sides = [&](QPoint place, int (QPoint::*side)() const) {
        std::vector<int> found;
        for (QPoint p : pixelsOf(place)) found.push_back((p.*side)());
        return found;
    };
    const std::vector<int> wanted = firstOfEqual(rows, [&](int j) { return sides(places.at(0, j), &QPoint::y); });
    for (int i : firstOfEqual(columns, [&](int i) { return sides(places.at(i, 0), &QPoint::x); })) {
        if (painter->aborted()) return;
        for (int j : wanted) visit(places.at(i, j));
    }
}

// How a cell with a few upright rectangles looks, such as a contact, depends on their corners alone.
void arrayPainting::instances() const {
    const auto draw = [this](QPoint place) { paintInstance(array, place, painter, frame, contents); };
    constexpr std::size_t few = 4;
    std::vector<QPoint> corners;
    for (element* e : array.refCell->elements()) {
        const polygon* p = e->getPolygon();
        if (corners.size() == 2 * few || !(e->isBox() || (p && p->points.isRectangle()))) return visible(draw);
        corners.push_back(p ? p->points.at(0) : e->getBox()->rect->topLeft());
        corners.push_back(p ? p->points.at(2) : e->getBox()->rect->bottomRight());
    }
    affine view = first.matrix;
    if (first.angle == 0) view.m12 = view.m21 = 0;  // as painters do
    const auto pixelsOf = [&](QPoint place) {
        affine moved = painter->trans.matrix;
        moved.translate(place.x(), place.y());
        view.dx = moved.dx;
        view.dy = moved.dy;
        std::vector<QPoint> pixels;
        for (QPoint p : corners) pixels.push_back(toPixel(view.map(QPointF(p))));
        return pixels;
    };
    different(pixelsOf, draw);
}

void arrayPainting::stamps() const {
    const drawnPart one = stamp();
    const auto at = [this](QPoint place) { return painter->trans.mapDrawF(place) + corner; };
    different([&](QPoint place) { return std::array{whole(at(place))}; },
              [&](QPoint place) { put(one, painter, at(place)); });
}

// Blocks stand on whole pixels. Where they are nearly so long, none of them leaves a gap to the next one. What makes no
// full block stands in a smaller one behind the others.
std::array<arrayPainting::span, 2> arrayPainting::divided(int n, QPointF step) {
    const auto off = [&](int side) {
        const QPointF length = side * step;
        return (std::abs(length.x() - std::round(length.x())) + std::abs(length.y() - std::round(length.y()))) / side;
    };
    int best = longestBlock;
    for (int side = longestBlock; side > longestBlock / 4; side--)
        if (off(side) < off(best)) best = side;
    return {span{0, n / best, best}, span{n - n % best, 1, n % best}};
}

void arrayPainting::blocks() const {
    const drawnPart one = stamp();
    // No instance may be in two blocks: where pixels lighten or darken, it would show.
    for (const span& columns : divided(array.nx, step(array.columnStep)))
        for (const span& rows : divided(array.ny, step(array.rowStep)))
            if (columns.side > 0 && rows.side > 0) blocks(one, columns, rows);
}

// Blocks that aren't whole pixels long come a pixel closer now and then, or leave one free. That shows least where the
// last instance of a block is as far from the next block as instances are from each other, whatever rounding makes of
// both. Returns by what part of a pixel the instances of a block are moved for that.
static double phase(double step, double length) {
    const double size = std::abs(step), rest = std::abs(length) - std::round(std::abs(length));
    const double part = std::clamp(size - std::floor(size) - rest - (rest < 0), 0.0, 0.98) + 0.01 - 0.5;
    return step < 0 ? -part : part;
}

void arrayPainting::blocks(const drawnPart& one, const span& columns, const span& rows) const {
    // A block, and where its upper left corner lies from the place of its first instance.
    const QPointF a = step(array.columnStep), b = step(array.rowStep);
    const int lastColumn = columns.side - 1, lastRow = rows.side - 1;
    const auto before = [](double v) { return std::floor(std::min(0.0, v)); };  // in whole pixels, as all blocks do
    const QPointF reach(before(lastColumn * a.x()) + before(lastRow * b.x()),
                        before(lastColumn * a.y()) + before(lastRow * b.y()));
    const auto image = picture(truncate(columns.side * std::abs(a.x()) + rows.side * std::abs(b.x())) + width,
                               truncate(columns.side * std::abs(a.y()) + rows.side * std::abs(b.y())) + height);
    const QPointF start(margin - reach.x() + phase(a.x() + b.x(), columns.side * a.x() + rows.side * b.x()),
                        margin - reach.y() + phase(a.y() + b.y(), columns.side * a.y() + rows.side * b.y()));
    for (int i = 0; i < columns.side && !painter->aborted(); i++)
        for (int j = 0; j < rows.side; j++) put(one, image->painter.get(), start + i * a + j * b);
    const drawnPart block(image->buffer, margin);

    // Its extent in the layout.
    extent shape;
    lattice inBlock = array.places();
    inBlock.pos = QPoint(0, 0);
    for (int i : {0, lastColumn})
        for (int j : {0, lastRow}) {
            shape.add(sum(inBlock.at(i, j), reached.lower));
            shape.add(sum(inBlock.at(i, j), reached.upper));
        }

    // Blocks that fall onto the same pixel are one.
    const lattice places{array.origin(columns.first, rows.first), columns.side * array.columnStep,
                         rows.side * array.rowStep, columns.blocks, rows.blocks};
    QPoint last;
    bool any = false;
    visible(places, shape, [&](int i, int j) {
        const QPointF at = painter->trans.mapDrawF(places.at(i, j)) + corner + reach;
        const QPoint pixel(roundUp(at.x()), roundUp(at.y()));
        if (any && pixel == last) return;
        any = true;
        last = pixel;
        put(block, painter, at);
    });
}

}  // namespace

void cellrefArray::paint(raziveImagePainter* painter) {
    if (painter->aborted()) return;
    const unsigned int color = setup::gridColor.rgb();
    if (refCell) {
        const deeper level(painter);
        const arrayPainting work(*this, painter, color, paintContents);
        if (!setup::displayCells)
            work.instances();
        else if (work.tinyMark())
            ;
        else if (work.joinsCrowd())
            work.instances();
        else if (work.wantsBlocks())
            work.blocks();
        else if (work.wantsStamp())
            work.stamps();
        else
            work.instances();
    }
    if (painter->aborted()) return;
    paintName(*this, painter, color);
    paintOrigin(*this, painter);
}

void cellrefArray::paintSurroundView(raziveImagePainter* painter, int column, int row) {
    if (painter->aborted() || !refCell) return;
    const deeper level(painter);
    const arrayPainting work(*this, painter, setup::gridColor.rgb(), paintContents, QPoint(column, row));
    if (!setup::displayCells)
        work.instances();
    else if (work.tinyMark())
        ;
    else if (work.wantsStamp())
        work.stamps();
    else
        work.instances();
}

void cellrefArray::paintSelected(raziveImagePainter* painter) {
    if (painter->aborted()) return;
    const unsigned int color = setup::selectColor.rgb();
    if (refCell) {
        const deeper level(painter);
        const arrayPainting work(*this, painter, color, [](cell* c, raziveImagePainter* p) { c->paintSelected(p); });
        if (places().count() > 1000) {
            const extent all = wholeExtent(*this);
            if (!all.isEmpty()) painter->drawBox(all.lower, all.upper, color, 0);
        } else if (setup::displayCells && work.wantsStamp())
            work.stamps();
        else
            work.instances();
    }
    paintName(*this, painter, color);
}

void cellrefArray::paintSelect(raziveImagePainter* painter) {
    if (select) paintSelected(painter);
}

void cellrefArray::paintNode(int node, raziveImagePainter* painter) {
    if (painter->aborted() || !refCell || !painter->joints) return;
    const deeper level(painter);
    if (!showsContents(painter)) return;
    painter->joints->each(this, [&](std::int64_t place, arrayNodes::joint j) {
        if (j.node != node || painter->aborted()) return;
        const placement inside(painter, origin(int(place / ny), int(place % ny)), trans);
        refCell->paintNode(j.inner, painter);
    });
}
