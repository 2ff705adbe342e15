/*
 * Draws a crowded or small cell by copying a picture of it that is made once for each look and
 * then kept. For the tiniest, draw first tries the cell's last shapes from endOf, which may settle
 * it without a picture. Otherwise stampOf gives a known or an empty stamp, the first thread to
 * come fills it through paint, and the picture is copied to the cell's place. Stamps and endings
 * lie on shelves, each with its own lock, and one count of pixels limits the stamps of all
 * shelves.
 */
#include "render/cellStamps.h"

#include "database/cell.h"
#include "database/knownRows.h"
#include "render/crowdPicture.h"
#include "render/elementRun.h"
#include "render/letterings.h"
#include "render/placement.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "render/shownSize.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>
#include <vector>

// Holds the lock just to find or enter the stamp; it is drawn later, outside the lock. Once the
// pixels exceed the room, new looks get null, but known ones are still served.
std::shared_ptr<cellStamps::stamp> cellStamps::stampOf(const cellLook& look) {
    shelf& own = shelves[cellLook::hash()(look) / 7 % shelves.size()];
    const std::lock_guard guard(own.mutex);
    const auto known = own.made.find(look);
    if (known != own.made.end()) return known->second;
    if (pixels > cellLook::room) return {};
    return own.made[look] = std::make_shared<stamp>();
}

// Whether it shows something beyond its shapes.
static bool hasMarks(const cell* c) {
    return (setup::displayText && !c->isTextless()) || (setup::displayCellOrigin && !c->placesNothing());
}

// The last elements cover the others: they come first, and what comes then has often no pixel left.
static void paintBackwards(cell* c, raziveImagePainter* painter) {
    constexpr quint64 least = 32, parts = 250;
    const quint64 some = std::max(least, c->nodeCount / parts + 1);
    std::vector<elementList*> begins;
    for (elementList* node = c->firstElement; node && begins.size() < parts; node = skip(node, some))
        begins.push_back(node);
    // Texts and origin marks can show beyond the shapes, so a covered extent can't end the work
    // where there are some.
    const bool mayEnd = !hasMarks(c);
    for (std::size_t i = begins.size(); i-- > 0 && !painter->aborted();) {
        // The numbers follow the order in the cell, though painting goes backwards. With at most
        // 250 runs the highest is 251, which still fits into the top 8 bits.
        painter->part = std::uint32_t(i + 2) << 24;
        if (mayEnd && painter->isCovered(c->paintedExtent())) return;
        paintRun(begins[i], painter, i + 1 < begins.size() ? int(some) : std::numeric_limits<int>::max());
    }
}

// A cell with many references, or very many shapes, is worth all threads.
void cellStamps::paint(cell* c, raziveImage* image) {
    const bool hasFewShapes = c->placesNothing() && !knownRows::areMany(c->nodeCount);
    if (c->nodeCount < crowdPicture::many || hasFewShapes) return paintBackwards(c, image->painter.get());
    image->setMultiThread();
    c->paint(image->painter.get(), true);
    // The picture is read right after this returns, so the threads must be done with it.
    image->waitFinished();
}

std::shared_ptr<const cellStamps::ending> cellStamps::endOf(cell* c, const raziveImagePainter* painter) {
    constexpr quint64 most = 128;
    const cellLook look(c, {}, 0, painter->colorMode);
    shelf& own = shelves[cellLook::hash()(look) / 7 % shelves.size()];
    const std::lock_guard guard(own.mutex);
    std::shared_ptr<const ending>& known = own.ends[look];
    if (known) return known;
    // Of 1000 elements the first 872 are passed over, and the ending starts as incomplete.
    const quint64 before = c->nodeCount > most ? c->nodeCount - most : 0;
    ending end{{}, before == 0};
    for (const elementList* node = skip(c->firstElement, before); node; node = node->nextElement) {
        if (!node->thisElement) continue;
        // Anything but a shape drops what was gathered before it: only the shapes behind the last
        // such element count, and they aren't all.
        if (node->thisElement->isShape())
            end.shapes.push_back(lookOf(node->thisElement, painter));
        else
            end = {{}, false};
    }
    std::erase_if(end.shapes, [](const dot& d) { return !d.isVisible; });
    std::ranges::reverse(end.shapes);
    return known = std::make_shared<const ending>(std::move(end));
}

static int marginOf(const lettering& letters) { return 4 + (setup::displayText ? letters.reach : 0); }

bool cellStamps::draw(cell* c, raziveImagePainter* painter) {
    const lettering& letters = painter->letteringOf(c);
    const bool isCut = letters.growing > 0 || letters.reach > letterings::farthest;
    if (setup::displayText && isCut) return false;
    const bool isCrowd = crowdPicture::suits(c, painter->trans.magnification);
    const shownSize size(c, painter);
    const bool isSmall = size.longerSide <= 64 && c->shapeCount >= 8 && double(c->shapeCount) >= 2 * size.pixels;
    if (!isCrowd && !isSmall) return false;
    if (size.longerSide < 4 && !hasMarks(c)) {
        const auto end = endOf(c, painter);
        if (painter->drawLast(c->paintedExtent(), end->shapes, end->areAll)) return true;
    }
    strans view = painter->trans;
    view.matrix.dx = view.matrix.dy = 0;  // wherever it is copied to, it is the same
    const std::shared_ptr<stamp> one = stampOf(cellLook(c, view.matrix, painter->depth, painter->colorMode));
    if (!one) return false;
    // Threads that want the same stamp wait here until it is made. The shelf's lock is free
    // meanwhile, so other looks can still be fetched.
    std::call_once(one->isMade, [&] {
        const int margin = marginOf(letters);
        const auto image = painter->makeStamp(c->paintedExtent(), view, margin);
        strans between = image->drawTrans;  // two pixels, or it would touch fewer of them than most do
        between.matrix.dx += 0.5;
        between.matrix.dy += 0.5;
        image->setDrawTrans(between);
        paint(c, image.get());
        one->part = drawnPart(image->buffer, margin);
        pixels += std::size_t(one->part.picture.width()) * one->part.picture.height();
    });
    // Floor rounds down on both sides of zero: -0.3 becomes -1, where a cast alone would give 0
    // and shift the picture by a pixel.
    const QPointF corner = boxAround(c->paintedExtent(), painter->trans).topLeft();
    painter->drawImage(one->part.picture, int(std::floor(corner.x())) + one->part.corner.x(),
                       int(std::floor(corner.y())) + one->part.corner.y());
    return true;
}
