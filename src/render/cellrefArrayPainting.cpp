#include "database/cell.h"
#include "database/cellrefArray.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/placement.h"
#include "render/raziveImage.h"
#include "render/referencePainting.h"
#include "setup/setup.h"

#include <algorithm>
#include <optional>

using namespace referencePainting;

// An array draws its instances one by one. Where that would take long, it draws one of them into a small picture and
// stamps that onto the others' places; of a large array whose instances are a few pixels apart, it stamps blocks.
namespace {

constexpr int blockSide = 25;  // instances in a block, in each direction

struct arrayPainting {
    const cellrefArray& array;
    raziveImagePainter* const painter;
    const unsigned int frame;  // colour of frames
    const cellPainting contents;
    const QPoint leftOut;  // column and row of an instance that isn't drawn

    extent cellExtent;
    unsigned long long shapes = 0;
    int width = 0, height = 0;  // of the cell, in pixels

    arrayPainting(const cellrefArray& a, raziveImagePainter* p, unsigned int color, cellPainting draw,
                  QPoint without = {-1, -1})
        : array(a), painter(p), frame(color), contents(draw), leftOut(without) {
        a.refCell->paintInfoGet(&cellExtent.lower, &cellExtent.upper, &shapes);
        const double scale = p->trans.magnification;
        width = truncate((double(cellExtent.upper.x()) - cellExtent.lower.x()) * scale);
        height = truncate((double(cellExtent.upper.y()) - cellExtent.lower.y()) * scale);
    }

    // Calls visit(column, row) for the instances that can be seen, column by column, until the paint is aborted.
    template <class Visit>
    void visible(Visit visit) const {
        const extent window = painter->shown();
        int column = -1;
        bool go = true;
        array.places().touching(window, array.instanceExtent(), [&](int i, int j) {
            if (i != column) go = !painter->aborted();
            column = i;
            if (go && QPoint(i, j) != leftOut) visit(i, j);
        });
    }

    void instances() const {
        visible([this](int i, int j) { paintInstance(array, array.origin(i, j), painter, frame, contents); });
    }

    // Whether every instance looks the same on the screen, moved only.
    bool isPlain() const {
        const strans& t = array.trans;
        const strans& view = painter->trans;
        return t.magnification == 1 && t.angle == 0 && !t.mirror_x && view.angle == 0 && view.mirror_x;
    }
    bool stepsForward() const { return array.columnStep.x() >= 0 && array.rowStep.y() >= 0; }
    bool wantsStamp() const {
        return width <= 149 && height <= 149 && array.places().count() >= 5 && shapes >= 4 && isPlain();
    }
    bool wantsBlocks() const {
        const double scale = painter->trans.magnification;
        return array.nx > 2 * blockSide && array.ny > 2 * blockSide && width <= 11 && height <= 11 && isPlain() &&
               stepsForward() && array.columnStep.y() == 0 && array.rowStep.x() == 0 &&
               array.columnStep.x() * scale < 26 && array.rowStep.y() * scale < 26;
    }

    bool tinyMark() const;
    void stamps() const;
    void blocks() const;

 private:
    int margin() const { return width / 4 + 4; }
    std::unique_ptr<raziveImage> picture(int w, int h) const;
    std::unique_ptr<raziveImage> stamp() const;
    // Where the picture of an instance goes: pixel of its upper left corner.
    QPoint corner(int column, int row) const {
        const int third = painter->pixelSize / 3;
        const QPoint at = array.origin(column, row);
        const QPoint upperLeft(saturate(std::int64_t(at.x()) + cellExtent.lower.x() + third),
                               saturate(std::int64_t(at.y()) + cellExtent.upper.y() + third));
        // Pictures that begin outside the view are rounded like all others, or they would lie a pixel aside.
        const QPointF pixel = painter->trans.mapDrawF(upperLeft);
        const auto whole = [](double v) { return int(std::floor(std::clamp(v, -1e9, 1e9))); };
        return QPoint(whole(pixel.x()) - margin(), whole(pixel.y()) - margin());
    }
};

// An array of cells that are smaller than a pixel is one filled parallelogram.
bool arrayPainting::tinyMark() const {
    const int pixel = painter->pixelSize;
    if (painter->detail < 3 || array.trans.magnification != 1 || cellExtent.isEmpty()) return false;
    if (double(cellExtent.upper.x()) - cellExtent.lower.x() >= pixel) return false;
    if (double(cellExtent.upper.y()) - cellExtent.lower.y() >= pixel) return false;
    cell* c = array.refCell;
    if (c->defaultLayer <= -2) c->defaultLayer = c->firstElement ? c->firstElement->getDefaultLayer() : -1;
    if (c->defaultLayer < 0) return true;
    strans turn;
    turn.rotate(array.trans.angle);
    const QPoint first = turn.matrix.map(cellExtent.lower);
    const auto at = [&](int column, int row) { return array.origin(column, row) + first; };
    const pointArray outline = {at(0, 0), at(array.nx - 1, 0), at(array.nx - 1, array.ny - 1), at(0, array.ny - 1),
                                at(0, 0)};
    constexpr unsigned int solid = 9;
    painter->drawPolygon(&outline, painter->getColor(c->defaultLayer), solid);
    return true;
}

std::unique_ptr<raziveImage> arrayPainting::picture(int w, int h) const {
    auto image = std::make_unique<raziveImage>(w, h);
    image->setPaintAbort(painter->abort);
    image->painter->depth = painter->depth;
    image->painter->colorMode = painter->colorMode;
    return image;
}

std::unique_ptr<raziveImage> arrayPainting::stamp() const {
    const int m = margin();
    auto image = picture(width + 2 * m, height + 2 * m);
    strans t;
    t.translate(m, m);
    t.scale(painter->trans.magnification);
    t.toggleMirror_x();
    t.translate(-cellExtent.lower.x(), -cellExtent.upper.y());
    image->setDrawTrans(t);
    contents(array.refCell, image->painter.get());
    return image;
}

void arrayPainting::stamps() const {
    const auto image = stamp();
    visible([&](int i, int j) {
        const QPoint at = corner(i, j);
        painter->drawImage(image->buffer, at.x(), at.y());
    });
}

void arrayPainting::blocks() const {
    const int m = margin();
    const double scale = painter->trans.magnification;
    const auto one = stamp();
    const auto block = picture(2 * m + truncate(array.columnStep.x() * scale * blockSide) + width,
                               2 * m + truncate(array.rowStep.y() * scale * blockSide) + height);
    const double third = painter->pixelSize / 3 * scale;
    const auto offset = [&](int i, int step) { return truncate(double(i) * step * scale + third); };
    for (int i = 0; i < blockSide && !painter->aborted(); i++)
        for (int j = 0; j < blockSide; j++)
            block->painter->drawImage(one->buffer, offset(i, array.columnStep.x()), offset(j, array.rowStep.y()));

    // The last block of a row or column overlaps the one before it. Blocks that fall onto the same pixel are one.
    const auto next = [](int from, int end) {
        return from + blockSide >= end ? end : std::min(from + blockSide, end - blockSide);
    };
    const extent window = painter->shown();
    const auto outside = [](std::int64_t from, std::int64_t to, int lower, int upper) {
        return to < lower || from > upper;
    };
    std::optional<int> lastX;
    for (int i = 0; i < array.nx && !painter->aborted(); i = next(i, array.nx)) {
        const std::int64_t x =
            std::int64_t(array.pos.x()) + std::int64_t(i) * array.columnStep.x() + cellExtent.lower.x();
        const std::int64_t right =
            x + std::int64_t(blockSide) * array.columnStep.x() + cellExtent.upper.x() - cellExtent.lower.x();
        const int column = corner(i, 0).x();
        if (outside(x, right, window.lower.x(), window.upper.x()) || lastX == column) continue;
        lastX = column;
        std::optional<int> lastY;
        for (int j = 0; j < array.ny; j = next(j, array.ny)) {
            const QPoint at = corner(i, j + blockSide - 1);
            if (lastY == at.y() || at.y() > 32767 || at.y() < -32768) continue;
            lastY = at.y();
            painter->drawImage(block->buffer, at.x(), at.y());
        }
    }
}

extent wholeExtent(const cellrefArray& a) {
    extent all;
    unsigned long long shapes = 0;
    a.paintInfo(&all.lower, &all.upper, &shapes);
    return all;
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
        else if (work.wantsBlocks())
            work.blocks();
        else if (work.wantsStamp() && work.stepsForward())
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
    else if (work.wantsStamp() && work.stepsForward())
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
