#include "render/crowdPicture.h"

#include "database/cell.h"
#include "render/elementRun.h"
#include "render/placement.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"

#include <algorithm>
#include <cmath>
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
    void copy(raziveImagePainter* painter, QRect shown) const;
};

crowdPicture::original::original(const extent& place, paintPlaces p, raziveImagePainter* painter)
    : places(std::move(p)) {
    strans view;
    view.scale(places[0].trans.magnification);
    const QRectF box = boxAround(place, view);
    view.matrix.dx = margin - box.left();
    view.matrix.dy = margin - box.top();
    painter->standAt(places[0]);
    picture = painter->makeStamp(int(box.width()) + 2 * margin, int(box.height()) + 2 * margin);
    picture->setDrawTrans(view);
}

void crowdPicture::original::draw(const std::vector<dot>& looks, const raziveImagePainter* painter) const {
    const auto inPicture = raziveImagePainter::make(picture.get());
    inPicture->abort = painter->abort;
    const raziveImagePainter::ahead gathering(inPicture.get());
    for (const dot& d : looks) inPicture->drawBox(d.place.lower, d.place.upper, d.color, 0);
}

// Where two pixels are equally near, the last digits would decide, which differ from one paint to the next.
static double steady(double position) { return (std::floor(position * 1024 + 0.5) + 0.5) / 1024; }

// Each pixel there takes the nearest one of the picture.
void crowdPicture::original::copy(raziveImagePainter* painter, QRect shown) const {
    const QImage& whole = picture->buffer;
    const auto* const pixels = reinterpret_cast<const std::uint32_t*>(whole.constBits());
    const QRectF box = QRectF(whole.rect()).adjusted(1, 1, -1, -1);  // the margin is empty
    for (std::size_t i = 0; i < places.size() && !painter->aborted(); i++) {
        const affine there = picture->drawTrans.matrix.inverted() * places[i].trans.matrix, back = there.inverted();
        const QRect part = there.toTransform().mapRect(box).toAlignedRect() & shown;
        QImage turned(part.size(), whole.format());
        for (int y = 0; y < part.height(); y++) {
            auto* const row = reinterpret_cast<std::uint32_t*>(turned.scanLine(y));
            const QPointF first = back.map(QPointF(part.left() + 0.5, part.top() + y + 0.5));
            QPointF p(steady(first.x()), steady(first.y()));
            for (int x = 0; x < part.width(); x++, p += QPointF(back.m11, back.m12))
                row[x] = box.contains(p) ? pixels[int(p.y()) * qsizetype(whole.width()) + int(p.x())] : pixels[0];
        }
        painter->drawImage(turned, part.left(), part.top());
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
    for (const original& o : originals) {
        o.draw(crowd, painter);
        for (std::size_t i = 0; i < o.places.size() && !apart.empty(); i++) {
            painter->standAt(o.places[i]);
            for (element* e : apart) {
                if (painter->aborted()) return;
                paintElement(e, painter);
            }
        }
    }
}

bool crowdPicture::finish(raziveImagePainter* painter, QRect shown) {
    if (painter->aborted()) return false;
    if (isCrowded.empty()) {
        constexpr int least = enough * side * side / sample;
        for (int n : found) isCrowded.push_back(n >= least);
        return true;
    }
    for (const original& o : originals) o.copy(painter, shown);
    return false;
}
