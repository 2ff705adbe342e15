#include "database/cell.h"
#include "database/cellref.h"
#include "database/knownRows.h"
#include "layers/layers.h"
#include "render/crowdPicture.h"
#include "render/dots.h"
#include "render/elementRun.h"
#include "render/placement.h"
#include "render/referencePainting.h"
#include "render/shownSize.h"
#include "setup/setup.h"

#include <algorithm>
#include <atomic>
#include <limits>
#include <unordered_map>
#include <utility>

// How a cell draws itself: in full, or where that can't be seen as a mark or a frame; by itself or shared out to the
// painter's threads.

namespace {

// What a cell will cover, and how large that is on the screen.
struct cellSize {
    QPoint lower, upper;
    unsigned long long shapes;
    quint32 width, height;
    quint32 pixel;

    cellSize(cell* c, const raziveImagePainter* painter) : pixel(painter->pixelSize) {
        c->paintInfoGet(&lower, &upper, &shapes);
        width = quint32(upper.x()) - quint32(lower.x());
        height = quint32(upper.y()) - quint32(lower.y());
    }
    bool isVisible(const raziveImagePainter* painter) const { return painter->visibleBox(upper, lower); }
    bool isThin() const { return width < pixel || height < pixel; }
    bool isDot() const { return width < pixel && height < pixel; }
    // Width and height together, in pixels, of a cell that may be reduced to its frame; -1 for others.
    qint64 pixels() const {
        if (width > 65535 || height > 65535 || pixel == 0) return -1;
        return (qint64(width) + height) / pixel;
    }
};

bool mayShow(const extent& place, double reach, const raziveImagePainter* painter) {
    return painter->mayShow(place, std::int64_t(std::min(reach, 1e9)));
}

// Stands for a cell that is thinner than a pixel.
void drawMark(cell* c, const cellSize& size, raziveImagePainter* painter, int detail) {
    const short layer = c->knownDefaultLayer();
    if (layer < 0) return;
    const unsigned int color = painter->getColor(layer);
    const QPoint corner(size.upper.x(), size.lower.y());
    QPoint other = corner;
    if (size.width >= size.pixel) other.setX(size.lower.x());
    if (size.height >= size.pixel) other.setY(size.upper.y());
    if (other != corner && detail == 2) {
        painter->drawLine(corner, other, color);
        return;
    }
    painter->drawPixel(corner, color);
    if (other != corner) painter->drawPixel(other, color);
}

// Draws what the level of detail wants in place of the cell's contents; false when it wants the contents.
bool drawReduced(cell* c, const cellSize& size, raziveImagePainter* painter, int detail) {
    if (detail <= 1) return false;
    if (size.isThin()) {
        if (detail <= 3) drawMark(c, size, painter, detail);
        return true;
    }
    const qint64 pixels = size.pixels();
    if (detail < 5 || pixels < 0 || pixels >= (detail == 5 ? 256 : 2048)) return false;
    const bool frame = pixels >= (detail == 5 ? 32 : 256);
    if (frame) c->paintBoundingRec(painter, setup::gridColor.rgb());
    return true;
}

// The elements of a shared cell are handed over in runs of this length, at the most.
constexpr quint64 longestRun = 16768;

// Whether the picture leaves out so much of a cell that it pays to look for the rest.
bool isCloseUp(cell* c, const raziveImagePainter* painter) {
    const cellSize size(c, painter);
    const extent shown = painter->shown();
    const auto part = [&](int (QPoint::*axis)() const) {
        const double from = std::max((size.lower.*axis)(), (shown.lower.*axis)());
        const double to = std::min((size.upper.*axis)(), (shown.upper.*axis)());
        return std::max(to - from, 0.0) / std::max(double((size.upper.*axis)()) - (size.lower.*axis)(), 1.0);
    };
    return part(&QPoint::x) * part(&QPoint::y) < 0.15;
}

// False: the picture doesn't leave out enough of the cell.
bool shareCloseUp(cell* c, raziveImagePainter* painter, quint64 parts) {
    auto seen = closeUpOf(c, painter);
    if (!seen) return false;
    const std::size_t some = seen->size() / parts + 1;
    for (std::size_t i = 0; i < seen->size(); i += some) {
        std::vector<chainPart> runs = std::move((*seen)[i]);
        for (std::size_t k = i + 1; k < std::min(i + some, seen->size()); k++)
            runs.insert(runs.end(), (*seen)[k].begin(), (*seen)[k].end());
        painter->delegate(std::move(runs));
    }
    return true;
}

void share(cell* c, raziveImagePainter* painter) {
    constexpr quint64 asMany = std::numeric_limits<quint64>::max();
    if (shareCloseUp(c, painter, asMany)) return;
    const quint64 run = std::min(c->nodeCount / 32 + 1, longestRun);
    for (elementList* node = c->firstElement; node && !painter->aborted(); node = skip(node, run))
        painter->delegate(node, int(run));
}

void shareParts(cell* c, raziveImagePainter* painter, quint64 parts);

// Paints as the reference would, but for the contents of its cell, which are shared out.
bool shareContents(const cellref* r, raziveImagePainter* painter, quint64 parts, bool isOnly) {
    constexpr quint64 few = 1000;
    if (!r || !r->refCell || r->refCell->nodeCount < few || painter->detail > 1) return false;
    {
        const referencePainting::deeper level(painter);
        const placement inside(painter, r->pos, r->trans);
        const bool isStamped = shownSize(r->refCell, painter).longerSide <= 64 ||
                               (!isOnly && crowdPicture::suits(r->refCell, painter->trans.magnification));
        if (isStamped || !referencePainting::showsContents(painter)) return false;
        if (cellSize(r->refCell, painter).isVisible(painter)) shareParts(r->refCell, painter, parts);
    }
    const unsigned int color = setup::gridColor.rgb();
    referencePainting::paintName(*r, painter, color);
    referencePainting::paintOrigin(*r, painter);
    return true;
}

// Calls take(run) for a part of a chain in runs that threads can share.
template <class Take>
void eachRunOf(const chainPart& part, const raziveImagePainter* painter, Take take) {
    for (elementList* node = part.first; node != part.end && !painter->aborted();) {
        chainPart run{node, nullptr};
        for (; node != part.end && run.nodes < int(longestRun); node = node->nextElement) run.nodes++;
        take(run);
    }
}

// The last elements of a cell cover others: they come in short parts, which are soon there. False: it isn't known where
// its elements lie, or doesn't pay to ask.
bool shareUncovered(cell* c, raziveImagePainter* painter, quint64 parts) {
    const knownRows rows(c);
    const auto paysToAsk = [painter](const knownRows::row& r) {
        constexpr int many = 1024;         // pixels of a group
        if (r->placesCells) return false;  // there are marks around references
        return shownSize(r->places, painter).pixels <= many * double(r->map.groups().size());
    };
    if (std::ranges::none_of(rows, paysToAsk)) return false;
    std::vector<chainPart> runs;
    measuredRuns known;
    const auto add = [&](const chainPart& run, std::shared_ptr<const knownRows::measured> where) {
        runs.push_back(run);
        known.push_back(std::move(where));
    };
    const auto addUnknown = [&](const chainPart& part) {
        eachRunOf(part, painter, [&add](const chainPart& run) { add(run, nullptr); });
    };
    rows.inOrder(addUnknown, [&](const knownRows::row& r) {
        add({r->first, nullptr, r->elements()}, paysToAsk(r) ? r.was : nullptr);
    });

    constexpr quint64 growth = 12, most = 3;  // of what lies behind a part and of all, for one of so many parts
    std::vector<std::size_t> begins;
    quint64 behind = 0, own = 0;
    for (std::size_t i = runs.size(); i-- > 0;) {
        own += quint64(runs[i].nodes);
        if (i > 0 && own * parts < std::min(behind * growth, c->nodeCount * most)) continue;
        begins.push_back(i);
        behind += std::exchange(own, 0);
    }
    for (; !begins.empty() && !painter->aborted(); begins.pop_back()) {
        const auto from = std::ptrdiff_t(begins.back());
        const auto to = std::ptrdiff_t(begins.size() > 1 ? begins[begins.size() - 2] : runs.size());
        painter->delegate({runs.begin() + from, runs.begin() + to}, {known.begin() + from, known.begin() + to});
    }
    return true;
}

// Shares a cell in a picture whose parts are ordered. They have few numbers, and what comes behind can't be shared
// later.
void shareParts(cell* c, raziveImagePainter* painter, quint64 parts) {
    if (shareCloseUp(c, painter, parts) || shareUncovered(c, painter, parts)) return;
    const quint64 run = c->nodeCount / parts + 1;
    for (elementList* node = c->firstElement; node && !painter->aborted(); node = skip(node, run)) {
        element* const e = node->thisElement;
        if (run > 1 || !e || !shareContents(e->getCellref(), painter, parts / c->nodeCount + 1, c->nodeCount == 1))
            painter->delegate(node, int(run));
    }
}

// One of the passes that mark some of a cell's elements.
template <class Pass>
void markElements(cell* c, raziveImagePainter* painter, Pass pass) {
    if (!cellSize(c, painter).isVisible(painter)) return;
    for (element* e : c->elements()) pass(e);
}

}  // namespace

std::optional<std::vector<std::vector<chainPart>>> closeUpOf(cell* c, raziveImagePainter* painter) {
    const knownRows known(c);
    if (known.empty() || !isCloseUp(c, painter)) return {};
    std::unordered_map<const knownRows::measured*, double> reach;
    for (const knownRows::row& r : known) {
        double& most = reach[r.was.get()];
        for (const auto& [placed, shown] : r->placed)
            most = std::max(most, referencePainting::letterReach(placed, painter));
        most += 8 * (double(painter->pixelSize) + 1);  // of roundings and marks
    }
    using parts = std::vector<chainPart>;
    const auto seenOf = [&](const knownRows::row& r) {
        const double beyond = reach.at(r.was.get());
        return r->seen([&](const extent& place) { return mayShow(place, beyond, painter); });
    };
    std::vector<parts> seen = known.ofEach<parts>(seenOf, [painter] { return painter->aborted(); });

    std::vector<parts> all;
    const auto addAll = [&](const chainPart& part) {
        eachRunOf(part, painter, [&all](const chainPart& run) { all.push_back({run}); });
    };
    auto next = seen.begin();
    known.inOrder(addAll, [&](const knownRows::row&) {
        constexpr std::size_t few = 64;  // for a task
        parts& found = *next++;
        if (found.empty()) return;
        if (all.empty() || all.back().size() > few)
            all.push_back(std::move(found));
        else
            all.back().insert(all.back().end(), found.begin(), found.end());
    });
    return all;
}

void cell::paint(raziveImagePainter* painter, bool top) {
    if (painter->aborted()) return;
    const cellSize size(this, painter);
    if (!size.isVisible(painter)) {
        const double reach = referencePainting::letterReach(this, painter);
        if (reach == 0 || !mayShow({size.lower, size.upper}, reach, painter)) return;
    }
    constexpr int rounding = 1;  // of stamps
    if (!top && (isTextless() || !setup::displayText) && painter->isCovered({size.lower, size.upper}, rounding)) return;
    bool isLabelled = !top;
    if (!top && size.isDot() && painter->detail < raziveImageDispatcher::onlyLacking) {
        const std::optional<dot> look = dotOf(this, painter);
        isLabelled = !look || (look->isLabelled && painter->labels);
        if (!isLabelled && (!look->isVisible || painter->drawWhole(*look))) return;
    }
    if (isLabelled && painter->drawLabels(this)) {
        painter->labels = false;
        paint(painter, false);
        painter->labels = true;
        return;
    }
    if (drawReduced(this, size, painter, painter->detail)) return;
    constexpr quint64 parts = 100;
    if (top)
        painter->kind == composition::cover ? shareParts(this, painter, parts) : share(this, painter);
    else if (!painter->paintMany(this))
        paintRun(firstElement, painter);
}

void cell::paintBoundingRec(raziveImagePainter* painter, unsigned int color) {
    const cellSize size(this, painter);
    if (size.shapes) painter->drawBox(size.upper, size.lower, color, 0);
}

void cell::paintSurroundView(raziveImagePainter* painter, element* edited, int column, int row) {
    if (painter->aborted()) return;
    const cellSize size(this, painter);
    const int detail = painter->detail;
    if (!size.isVisible(painter) || detail >= 6) return;
    if ((!size.isThin() || detail >= 4) && drawReduced(this, size, painter, detail)) return;

    const quint64 run = std::min(nodeCount / 8 + 1, longestRun);
    elementList* first = firstElement;
    quint64 length = 0;
    for (elementList* node = firstElement; node; node = node->nextElement) {
        const bool isEdited = node->thisElement == edited;
        length += !isEdited;
        if (!isEdited && length < run && node->nextElement) continue;
        if (length > 0) painter->delegate(first, int(length));
        if (isEdited) edited->paintSurroundView(painter, column, row);
        if (painter->aborted()) return;
        first = node->nextElement;
        length = 0;
    }
}

void cell::paintSelect(raziveImagePainter* painter) {
    if (!cellSize(this, painter).isVisible(painter)) return;
    using list = std::vector<element*>;
    constexpr int many = 10000;  // are worth all threads of the painter
    std::atomic<int> count = 0;
    const auto add = [&count](list& found, element* e) {
        if (!e->hasSelection()) return;
        found.push_back(e);
        count++;
    };
    const auto enough = [&] { return painter->aborted() || count > many; };
    const auto lists = gatherInRuns<list>(knownRows(this).awake(), add, enough);
    if (count > many) {
        painter->colorMode = raziveImagePainter::selectionOnly;
        share(this, painter);
        painter->colorMode = 0;
        return;
    }
    for (const list& found : lists)
        for (element* e : found) {
            if (painter->aborted()) return;
            e->paintSelect(painter);
        }
}
// Of a whole chip that is selected, most cells are smaller than a pixel.
void cell::paintSelected(raziveImagePainter* painter) {
    const cellSize size(this, painter);
    if (painter->aborted() || !size.isVisible(painter)) return;
    const unsigned int color = setup::selectColor.rgb();
    if (size.isDot()) {
        if (knownDefaultLayer() >= 0) painter->drawPixel(QPoint(size.upper.x(), size.lower.y()), color);
        return;
    }
    const std::uint8_t before = std::exchange(painter->colorMode, raziveImagePainter::allSelected);
    if (!painter->paintMany(this)) paintRun(firstElement, painter);
    painter->colorMode = before;
}
void cell::paintNode(int node, raziveImagePainter* painter) {
    markElements(this, painter, [&](element* e) { e->paintNode(node, painter); });
}
void cell::paintDevice(QString name, raziveImagePainter* painter) {
    markElements(this, painter, [&](element* e) { e->paintDevice(name, painter); });
}
void cell::paintDeviceNode(QString name, int node, raziveImagePainter* painter) {
    markElements(this, painter, [&](element* e) { e->paintDeviceNode(name, node, painter); });
}
void cell::paintCellname(QString name, raziveImagePainter* painter) {
    markElements(this, painter, [&](element* e) { e->paintCellname(name, painter); });
}
