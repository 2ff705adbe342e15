#include "render/crowdPicture.h"

#include "database/cell.h"
#include "render/elementRun.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"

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
    const auto side = [scale](double from, double to) { return (to - from) * scale + 2 * margin; };
    const double pixels = side(place.lower.x(), place.upper.x()) * side(place.lower.y(), place.upper.y());
    return c->nodeCount >= many && double(std::min(c->shapeCount, enough * c->nodeCount)) > enough * pixels;
}

// One picture and the places it is for.
struct crowdPicture::original {
    paintPlaces places;
    std::unique_ptr<raziveImage> picture;

    original(const extent& place, paintPlaces p, raziveImagePainter* painter);
    void draw(const std::vector<dot>& looks, const raziveImagePainter* painter) const;
    void draw(const original& larger) const;
    void copy(raziveImagePainter* painter) const;
};

crowdPicture::original::original(const extent& place, paintPlaces p, raziveImagePainter* painter)
    : places(std::move(p)) {
    painter->standAt(places[0]);
    picture = painter->makeStamp(place, margin);
}

void crowdPicture::original::draw(const std::vector<dot>& looks, const raziveImagePainter* painter) const {
    const auto inPicture = raziveImagePainter::make(picture.get());
    inPicture->abort = painter->abort;
    const raziveImagePainter::ahead gathering(inPicture.get());
    for (const dot& d : looks) inPicture->drawBox(d.place.lower, d.place.upper, d.color, 0);
}

// What has fallen into several pixels there comes together in one.
void crowdPicture::original::draw(const original& larger) const {
    const QImage& whole = larger.picture->buffer;
    const affine back = larger.picture->drawTrans.matrix.inverted();
    const raziveImagePainter::ahead gathering(picture->painter.get());
    for (int y = 1; y < whole.height(); y++) {
        const auto* const row = reinterpret_cast<const std::uint32_t*>(whole.constScanLine(y));
        for (int x = 1; x < whole.width(); x++)
            if (row[x] != row[0]) picture->painter->drawPixel(back.map(QPointF(x + 0.5, y + 0.5)).toPoint(), row[x]);
    }
}

void crowdPicture::original::copy(raziveImagePainter* painter) const {
    for (std::size_t i = 0; i < places.size() && !painter->aborted(); i++) {
        painter->standAt(places[i]);
        painter->drawTurned(picture->buffer, picture->drawTrans.matrix);
    }
}

crowdPicture::crowdPicture(cell* c, std::vector<paintPlaces> byScale, raziveImagePainter* painter) {
    std::ranges::sort(byScale, std::greater(), [](const paintPlaces& p) { return p[0].trans.magnification; });
    for (paintPlaces& p : byScale) originals.emplace_back(c->paintedExtent(), std::move(p), painter);
    columns = originals[0].picture->width() / side + 1;
    rows = originals[0].picture->height() / side + 1;
    found.resize(std::size_t(columns) * std::size_t(rows));
}

crowdPicture::~crowdPicture() = default;

std::size_t crowdPicture::blockOf(const dot& look) const {
    const QPointF p = originals[0].picture->drawTrans.mapDrawF(look.place.lower);
    const int column = std::clamp(int(p.x()) / side, 0, columns - 1), row = std::clamp(int(p.y()) / side, 0, rows - 1);
    return std::size_t(row) * std::size_t(columns) + std::size_t(column);
}

void crowdPicture::take(const chainPart& run, raziveImagePainter* painter) {
    painter->standAt(originals[0].places[0]);
    isCrowded.empty() ? count(run, painter) : paint(run, painter);
}

static int countOf(element* e) {
    const cell* const placed = e->depend();
    return placed ? int(std::min<quint64>(placed->shapeCount, enough)) : 1;
}

void crowdPicture::count(const chainPart& run, raziveImagePainter* painter) {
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
        if (!look || (look->isLabelled && painter->labels) || (look->isVisible && !isCrowded[blockOf(*look)]))
            apart.push_back(e);
        else if (look->isVisible)
            crowd.push_back(*look);
    }
    originals[0].draw(crowd, painter);
    for (const original& o : originals) {
        for (std::size_t i = 0; i < o.places.size() && !apart.empty(); i++) {
            painter->standAt(o.places[i]);
            for (element* e : apart) {
                if (painter->aborted()) return;
                paintElement(e, painter);
            }
        }
    }
}

bool crowdPicture::finish(raziveImagePainter* painter) {
    if (painter->aborted()) return false;
    if (isCrowded.empty()) {
        constexpr int least = enough * side * side / sample;
        for (int n : found) isCrowded.push_back(n >= least);
        return true;
    }
    for (const original& o : originals) {
        if (&o != &originals[0]) o.draw(originals[0]);
        o.copy(painter);
    }
    return false;
}
