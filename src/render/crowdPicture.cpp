#include "render/crowdPicture.h"

#include "database/cell.h"
#include "geometry/rounding.h"
#include "render/elementRun.h"
#include "render/placement.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <tuple>
#include <utility>

static constexpr int enough = 4;  // shapes for a pixel; of a placed cell no more count
static constexpr int sample = 8;  // one of so many tells where they are many
static constexpr int margin = 4;  // around a picture, in pixels

static QRect pixelsOf(const QRectF& box) {
    const auto pixel = [](double v) { return saturate(std::floor(v)); };
    return QRect(QPoint(pixel(box.left()), pixel(box.top())), QPoint(pixel(box.right()), pixel(box.bottom())));
}

// It's the same for all places that look alike, or a picture would change from one paint to the next.
bool crowdPicture::suits(cell* c, strans view) {
    view.matrix.dx = view.matrix.dy = 0;
    const QRectF box = boxAround(c->paintedExtent(), view);  // after this the number of nodes is known, too
    return c->nodeCount >= many && double(std::min(c->shapeCount, enough * c->nodeCount)) >
                                       enough * (box.width() + 2 * margin) * (box.height() + 2 * margin);
}

// One picture and the places it is for.
struct crowdPicture::original {
    extent place;  // of the elements
    paintPlaces places;
    std::unique_ptr<raziveImage> picture;
    QSize size;  // without the margin
    bool isUpright = false;

    original(const extent& all, paintPlaces p, raziveImagePainter* painter);
    void draw(const std::vector<dot>& looks, const raziveImagePainter* painter) const;
    void copy(raziveImagePainter* painter) const;
};

// The picture lies in the same way on its pixels whichever places can be seen.
crowdPicture::original::original(const extent& all, paintPlaces p, raziveImagePainter* painter)
    : place(all), places(std::move(p)) {
    strans view = places[0].trans;
    for (std::size_t i = 1; i < places.size(); i++)
        if (const strans t = places[i].trans; t.angle < view.angle) view = t;
    isUpright = std::fmod(view.angle, 90) == 0;
    if (isUpright) {
        view = {};
        view.scale(places[0].trans.magnification);
    }
    view.matrix.dx = view.matrix.dy = 0;
    const QPointF corner = boxAround(place, view).topLeft();
    view.matrix.dx = margin + 0.5 - corner.x();  // rounding doesn't matter there
    view.matrix.dy = margin + 0.5 - corner.y();
    size = pixelsOf(boxAround(place, view)).size();
    painter->standAt(places[0]);
    picture = painter->makeStamp(size.width() + 2 * margin, size.height() + 2 * margin);
    picture->setDrawTrans(view);
}

void crowdPicture::original::draw(const std::vector<dot>& looks, const raziveImagePainter* painter) const {
    const auto inPicture = raziveImagePainter::make(picture.get());
    inPicture->abort = painter->abort;
    const raziveImagePainter::ahead gathering(inPicture.get());
    for (const dot& d : looks) {
        if (isUpright) {
            inPicture->drawBox(d.place.lower, d.place.upper, d.color, 0);
        } else {  // two corners are enough for what is smaller than a pixel
            inPicture->drawPixel(d.place.lower, d.color);
            inPicture->drawPixel(d.place.upper, d.color);
        }
    }
}

// Elsewhere it may be turned, and cover a pixel more or less.
void crowdPicture::original::copy(raziveImagePainter* painter) const {
    const QImage whole = picture->buffer.copy(QRect(QPoint(margin, margin), size));
    const affine back = picture->drawTrans.matrix.inverted();
    std::map<std::array<long, 6>, QImage> copies;
    for (std::size_t i = 0; i < places.size() && !painter->aborted(); i++) {
        const strans view = places[i].trans;
        const affine turn = back * view.matrix;
        const QRect pixels = pixelsOf(boxAround(place, view));
        const std::array<long, 6> look = {std::lround(turn.m11), std::lround(turn.m12), std::lround(turn.m21),
                                          std::lround(turn.m22), pixels.width(),        pixels.height()};
        QImage& turned = copies[look];
        if (turned.isNull()) {
            const auto way = QTransform(double(look[0]), double(look[1]), double(look[2]), double(look[3]), 0, 0);
            turned = whole.transformed(way).scaled(pixels.size());
        }
        painter->drawImage(turned, pixels.left(), pixels.top());
    }
}

crowdPicture::crowdPicture(cell* c, std::vector<paintPlaces> alike, raziveImagePainter* painter) {
    const auto order = [](const paintPlaces& p) {
        const strans& t = p[0].trans;
        return std::tuple(-t.magnification, std::fmod(t.angle, 90), t.mirror_x);
    };
    std::ranges::sort(alike, {}, order);
    for (paintPlaces& p : alike) originals.emplace_back(c->paintedExtent(), std::move(p), painter);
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

bool crowdPicture::finish(raziveImagePainter* painter) {
    if (painter->aborted()) return false;
    if (isCrowded.empty()) {
        constexpr int least = enough * side * side / sample;
        for (int n : found) isCrowded.push_back(n >= least);
        return true;
    }
    for (const original& o : originals) o.copy(painter);
    return false;
}
