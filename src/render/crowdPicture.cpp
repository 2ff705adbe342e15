/*
 * Paints the crowded blocks of a cell once, in its largest scale, and copies that picture to all
 * places. Elements pass through take twice: first a sample is counted into found, which comeAgain
 * turns into isCrowded, then dots of crowded blocks go into the picture and the other visible
 * elements straight to each place. copy has to wait for the end of the second pass, since it reads
 * the finished picture. Threads add to found under the mutex and share the places by the counter
 * copied.
 */
#include "render/crowdPicture.h"

#include "database/cell.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "render/shapeTiles.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <optional>
#include <utility>

static constexpr int enough = 4;  // shapes for a pixel; of a placed cell no more count
static constexpr int sample = 8;  // one of so many tells where they are many
static constexpr int margin = 4;  // around a picture, in pixels

// However the cell is turned, or a picture would change from one paint to the next.
bool crowdPicture::suits(cell* c, double scale) {
    const extent place = c->paintedExtent();  // after this the number of nodes is known, too
    if (c->nodeCount < many) return false;
    const auto side = [scale](double from, double to) { return (to - from) * scale + 2 * margin; };
    const double pixels = side(place.lower.x(), place.upper.x()) * side(place.lower.y(), place.upper.y());
    // A cell of 920 by 920 units at scale 0.1 takes 92 + 8 = 100 pixels each way, so it needs more
    // than 40,000 shapes. As a node counts for 4 at the most, 10,000 nodes are just too few,
    // however much they place.
    return double(std::min(c->shapeCount, enough * c->nodeCount)) > enough * pixels;
}

static strans upright(const raziveImagePainter* painter) {
    strans view;
    view.scale(painter->trans.magnification);
    return view;
}

// Threads share what has been cut into parts.
static void cut(std::vector<paintPlaces>* places) {
    constexpr std::size_t few = 8;
    for (std::size_t i = 0, all = places->size(); i < all; i++) {
        // A copy, because the entry is overwritten below and push_back may move the whole vector.
        // The parts it appends aren't cut again, as the loop keeps the first size.
        const paintPlaces whole = (*places)[i];
        // 100 places make parts of 12: the first stays here, eight more are appended, and the last
        // of these has 4.
        const std::size_t part = std::max(few, whole.size() / few);
        (*places)[i] = whole.part(0, std::min(part, whole.size()));
        for (std::size_t k = part; k < whole.size(); k += part)
            places->push_back(whole.part(k, std::min(k + part, whole.size())));
    }
}

crowdPicture::crowdPicture(cell* c, std::vector<paintPlaces> byScale, raziveImagePainter* painter)
    : place(c->paintedExtent()), places(std::move(byScale)) {
    cut(&places);
    // From here on places[0][0] has the largest scale, which take and copy rely on.
    std::ranges::stable_sort(places, std::greater(), [](const paintPlaces& p) { return p[0].trans.magnification; });
    painter->standAt(places[0][0]);
    picture = painter->makeStamp(place, upright(painter), margin);
    // One more for a block that is only partly filled: 100 pixels make 100 / 16 + 1 = 7 columns.
    columns = picture->width() / side + 1;
    rows = picture->height() / side + 1;
    found.resize(std::size_t(columns) * std::size_t(rows));
}

crowdPicture::~crowdPicture() = default;

std::size_t crowdPicture::blockOf(const dot& look) const {
    const QPointF p = picture->drawTrans.mapDrawF(look.place.lower);
    // Dots at or beyond the edge count for the outermost block, which keeps the index within
    // found. In 7 columns, a dot at (37, 50) is in column 2 and row 3, and so in block 23.
    const int column = std::clamp(int(p.x()) / side, 0, columns - 1), row = std::clamp(int(p.y()) / side, 0, rows - 1);
    return std::size_t(row) * std::size_t(columns) + std::size_t(column);
}

void crowdPicture::take(const chainPart& run, raziveImagePainter* painter) {
    painter->standAt(places[0][0]);
    painter->labels = std::ranges::any_of(places, &paintPlaces::showLabels);
    // The pass is known by isCrowded alone, so no thread may still be counting when comeAgain
    // fills it.
    isCrowded.empty() ? count(run, painter) : paint(run, painter);
}

static int countOf(element* e) {
    const cell* const placed = e->depend();
    return placed ? int(std::min<quint64>(placed->shapeCount, enough)) : 1;
}

void crowdPicture::count(const chainPart& run, raziveImagePainter* painter) {
    // Each thread counts for itself and takes the mutex only once, to add its numbers at the end.
    std::vector<int> own(found.size());
    const elementList* node = run.first;
    for (int i = 0; node && i < run.nodes && !painter->aborted(); i++, node = node->nextElement) {
        if (i % sample != 0 || !node->thisElement) continue;
        const std::optional<dot> look = dotOf(node->thisElement, painter);
        if (look && look->isVisible) own[blockOf(*look)] += countOf(node->thisElement);
    }
    const std::lock_guard guard(mutex);
    std::ranges::transform(own, found, found.begin(), std::plus());
}

void crowdPicture::paint(const chainPart& run, raziveImagePainter* painter) {
    std::vector<dot> crowd;
    std::vector<element*> apart;
    const elementList* node = run.first;
    for (int i = 0; node && i < run.nodes && !painter->aborted(); i++, node = node->nextElement) {
        element* const e = node->thisElement;
        if (!e) continue;
        const std::optional<dot> look = dotOf(e, painter);
        // Painted in full is what has no dot, has letters that show, or lies in a block with few
        // others. An element that isn't visible goes to neither list.
        if (!look || (look->isLabelled && painter->labels) || (look->isVisible && !isCrowded[blockOf(*look)]))
            apart.push_back(e);
        else if (look->isVisible)
            crowd.push_back(*look);
    }
    if (!apart.empty()) {
        shapeTiles tiles(apart, painter);
        for (const paintPlaces& some : places)
            for (std::size_t i = 0; i < some.size() && !painter->aborted(); i++) {
                painter->standAt(some[i]);
                tiles.paint(painter);
            }
    }
    const auto inPicture = raziveImagePainter::make(picture.get());
    inPicture->abort = painter->abort;
    const raziveImagePainter::ahead gathering(inPicture.get());
    // Once is enough for the crowd, as copy brings it to the places; those apart have been painted
    // at each of them above.
    for (const dot& d : crowd) inPicture->drawBox(d.place.lower, d.place.upper, d.color, 0);
}

bool crowdPicture::comeAgain() {
    if (!isCrowded.empty()) return false;
    // A block has 16 * 16 = 256 pixels and is crowded from 4 shapes for each. Of these 1024 the
    // sample meets one in 8, which leaves 128.
    constexpr int least = enough * side * side / sample;
    for (int n : found) isCrowded.push_back(n >= least);
    return true;
}

// In the scale of the painter. What has fallen into several pixels comes together in one.
std::unique_ptr<raziveImage> crowdPicture::reduced(raziveImagePainter* painter) const {
    std::unique_ptr<raziveImage> smaller = painter->makeStamp(place, upright(painter), margin);
    const QImage& whole = picture->buffer;
    const affine back = picture->drawTrans.matrix.inverted();
    const raziveImagePainter::ahead gathering(smaller->painter.get());
    for (int y = 1; y < whole.height(); y++) {
        const auto* const row = reinterpret_cast<const std::uint32_t*>(whole.constScanLine(y));
        // The first pixel of a row tells the colour of its paper, so the loop starts behind it.
        // Adding 0.5 maps the middle of a pixel back into the design, not its corner.
        for (int x = 1; x < whole.width(); x++)
            if (row[x] != row[0]) smaller->painter->drawPixel(back.map(QPointF(x + 0.5, y + 0.5)).toPoint(), row[x]);
    }
    return smaller;
}

void crowdPicture::copy(raziveImagePainter* painter) {
    // Each thread gets an index of its own from the counter, so no part is copied twice.
    for (std::size_t i = copied++; i < places.size(); i = copied++) {
        painter->standAt(places[i][0]);
        const bool isLargest = painter->trans.magnification == places[0][0].trans.magnification;
        // Made once for all places of this part, and kept here because one refers to it until the
        // loop ends.
        const std::unique_ptr<raziveImage> smaller = isLargest ? nullptr : reduced(painter);
        const raziveImage& one = isLargest ? *picture : *smaller;
        for (std::size_t k = 0; k < places[i].size(); k++) {
            if (painter->aborted()) return;
            painter->standAt(places[i][k]);
            painter->drawTurned(one.buffer, one.drawTrans.matrix);
        }
    }
}
