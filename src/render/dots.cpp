/*
 * Tells whether an element or a cell fits into one pixel, and in which colour it shows there. For
 * a reference, dotOf asks the placed cell, which in turn asks each of its elements, so colours are
 * joined from the bottom of the hierarchy upwards. An empty result means that a dot can't stand
 * for it, while a dot that isn't visible means that there is nothing to paint. Cells keep their
 * answer together with the number of the picture, and later calls for this picture read it from
 * there.
 */
#include "render/dots.h"

#include "database/cell.h"
#include "database/reference.h"
#include "database/txt.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

// A width of 0 takes the default with its sign, so a negative default makes such texts labels.
int letterSize(const txt* t) { return t->width ? t->width : setup::defaultTextWidth; }

// The widest ones are 1.3 times as wide as high.
double letterReach(const txt* t) { return 1.3 * double(t->name->size() + 1); }

bool isLabel(const txt* t) { return setup::displayText && letterSize(t) < 0; }

// Tiny letters are a line, of their length at the most.
static extent placeOf(const txt* t) {
    const int size = letterSize(t);
    if (size == 0 || !setup::displayText) return {t->pos, t->pos};
    // It reaches equally far to all sides, so turning the text doesn't matter. Four letters of
    // size 100 at magnification 0.5 reach 100 * 1 * 5 = 500, as smaller magnifications count as 1.
    const double reach = size * std::max(t->trans->magnification, 1.0) * double(t->name->size() + 1);
    const auto moved = [&](double d) { return QPoint(saturate(t->pos->x() + d), saturate(t->pos->y() + d)); };
    return extent{moved(-reach), moved(reach)};
}

// Made where the caller wants it: copies would wait for what has just been written.
static bool measure(element* shape, const raziveImagePainter* painter, dot* look) {
    const bool marks = painter->colorMode == raziveImagePainter::allSelected;
    // A hidden layer is a known answer, too: look stays invisible. Selected shapes are marked even
    // there.
    if (!marks && !layers::at(shape->layerNum).visible) return true;
    unsigned long long shapes = 0;
    shape->paintInfo(&look->place.lower, &look->place.upper, &shapes);
    look->isVisible = true;
    look->color = marks ? setup::selectColor.rgb() : painter->getColor(shape->layerNum);
    return shapes > 0;
}

static std::optional<dot> dotOfShape(element* e, const raziveImagePainter* painter) {
    std::optional<dot> look(std::in_place);
    const bool isKnown = measure(e, painter, &*look);
    if (!isKnown || (look->isVisible && look->place.longerSide() >= painter->pixelSize)) look.reset();
    return look;
}

dot lookOf(element* shape, const raziveImagePainter* painter) {
    dot look;
    // The right side is evaluated first, so this keeps the visibility that measure has just set,
    // unless there were no shapes.
    look.isVisible &= measure(shape, painter, &look);
    return look;
}

std::optional<dot> dotOf(element* e, const raziveImagePainter* painter) {
    if (e->isShape()) return dotOfShape(e, painter);
    dot d;
    cell* const placed = e->depend();
    const bool marks = painter->colorMode == raziveImagePainter::allSelected;
    // A dot stands only for a reference that shows all its contents and no mark of its origin.
    if (placed && (setup::displayCellOrigin || !setup::displayCells || setup::depthOfCellrefs != 0)) return {};
    if (!placed && !marks && !layers::at(e->layerNum).visible) return d;
    if (const txt* const t = e->getText()) {
        if (marks) return {};
        d.isLabelled = isLabel(t);
        // Labelled but not visible: the caller decides whether its letters matter.
        if (d.isLabelled) return d;
        d.place = placeOf(t);
    } else {
        unsigned long long shapes = 0;
        e->paintInfo(&d.place.lower, &d.place.upper, &shapes);
        // A reference without shapes shows nothing, but for other elements the extent is unknown,
        // and so no dot can stand for them.
        if (shapes == 0) return placed ? std::optional(d) : std::nullopt;
    }
    if (d.place.longerSide() >= painter->pixelSize) return {};
    d.isVisible = true;
    if (!placed) {
        d.color = marks ? setup::selectColor.rgb() : painter->getColor(e->layerNum);
        return d;
    }
    // The colour comes from within the cell, but the place remains that of the reference.
    const std::optional<dot> inside = dotOf(placed, painter);
    if (!inside) return {};
    d.color = inside->color;
    d.isVisible = inside->isVisible;
    d.isLabelled = inside->isLabelled;
    return d;
}

// Cells keep their colour as long as a picture is painted: its number, the colour and three flags.
std::optional<dot> dotOf(cell* c, const raziveImagePainter* painter) {
    constexpr std::uint64_t known = 1, visible = 2, labelled = 4;
    dot all;
    all.place = c->paintedExtent();
    if (painter->colorMode == raziveImagePainter::allSelected) {
        all.color = setup::selectColor.rgb();
        all.isVisible = c->knownDefaultLayer() >= 0;
        return all;
    }
    constexpr quint64 tooMany = 100000;  // to look at each for a single pixel
    if (painter->colorMode != 0 || c->nodeCount > tooMany) return {};
    // The lowest three bits are flags, the next 32 the colour, and the number starts at bit 35. A
    // visible, known colour of 1 gives 8 + 2 + 1 = 11 below the number.
    const std::uint64_t number = std::uint64_t(painter->pictureNumber()) << 35;
    // Relaxed order will do, as one word holds the whole answer. Threads that come at the same
    // time may both work it out.
    std::uint64_t look = c->look.load(std::memory_order_relaxed);
    if (look >> 35 != number >> 35) {
        dot sum;
        bool fits = true;
        for (const elementList* node = c->firstElement; node && fits; node = node->nextElement) {
            if (const elementList* next = node->nextElement) {
                // Fetches what the next step reads while this element is still being looked at;
                // prefetching a null pointer does no harm.
                __builtin_prefetch(next->nextElement);
                __builtin_prefetch(next->thisElement);
            }
            if (!node->thisElement) continue;
            const std::optional<dot> one = dotOf(node->thisElement, painter);
            // One element without a dot, or visible outside the extent of the cell, ends the
            // search. This refusal is stored as well, and so isn't worked out again.
            fits = one &&
                   (!one->isVisible || (all.place.contains(one->place.lower) && all.place.contains(one->place.upper)));
            if (fits) sum.add(*one, painter->kind);
        }
        look = number | std::uint64_t(sum.color) << 3 | (fits ? known : 0) | (sum.isVisible ? visible : 0) |
               (sum.isLabelled ? labelled : 0);
        c->look.store(look, std::memory_order_relaxed);
    }
    if (!(look & known)) return {};
    // The cast drops the number above the colour.
    all.color = std::uint32_t(look >> 3);
    all.isVisible = look & visible;
    all.isLabelled = look & labelled;
    return all;
}
