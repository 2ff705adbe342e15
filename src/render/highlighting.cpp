/*
 * Highlights cells and references by walking down the hierarchy: a reference composes the view for
 * each of its instances and hands it to the referenced cell, which draws its elements and follows
 * the references among them. On the way down drawNameless() goes around the paintHighlighted() of
 * references, so just the outermost one writes its name. Counts of shapes and instances are looked
 * up before anything is walked, and past fixed limits a frame or a filled rectangle takes the
 * place of the contents. This keeps the work bounded while the mouse moves.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "geometry/extent.h"
#include "geometry/rectangle.h"
#include "layers/layer.h"
#include "render/canvasText.h"
#include "render/placement.h"
#include "render/referencePainting.h"
#include "setup/setup.h"

#include <QPainter>

// Cells and references over the finished picture, as the mouse moves: in outlines, and where there are many, in frames.
namespace {

void drawFrame(QPainter* painter, const strans& view, QPoint lower, QPoint upper) {
    painter->setPen(setup::highlightColor);
    painter->drawPolygon(element::convert(rectangle::between(lower, upper), view));
}

// A reference may have no cell, and then there is no name to write.
void drawName(const reference& r, QPainter* painter, const strans& view) {
    if (!setup::displayCellName || !r.refCell) return;
    canvasText over(painter, view);
    referencePainting::writeName(r, &over, setup::highlightColor.rgb());
}

// The view is a copy because compose() changes it: each instance has to start from the view of the
// caller. The caller has made sure that there is a cell.
void drawInstance(const reference& r, QPoint position, bool contents, QPainter* painter, strans view) {
    placement::compose(&view, position, r.trans);
    if (contents)
        r.refCell->paintHighlighted(painter, view);
    else
        r.refCell->paintHighlightedBoundingRec(painter, view);
}

// Stands for an array with very many instances.
void drawFilled(const extent& all, QPainter* painter, const strans& view) {
    QBrush brush = layer::getBrush(setup::highlightBrush);
    brush.setColor(setup::highlightColor);
    painter->setPen(setup::highlightColor);
    painter->setBrush(brush);
    const QPoint a = element::convert(all.lower, view), b = element::convert(all.upper, view);
    // QRect includes its lower right corner, hence the 1: from x = 10 to 50 the right edge is 49
    // and the width 40.
    painter->drawRect(QRect(a, b - QPoint(1, 1)));
}

void drawInstances(const reference& r, QPainter* painter, const strans& view) {
    if (!r.refCell) return;
    // Three steps by count: an array of 30 by 40, 1200 instances, becomes one filled rectangle; 10
    // by 10 gives a frame for each; 4 by 5, exactly 20, shows contents if cells are displayed.
    const std::int64_t instances = r.places().count();
    if (instances > 1000) {
        extent all;
        unsigned long long shapes = 0;
        r.paintInfo(&all.lower, &all.upper, &shapes);
        if (!all.isEmpty()) drawFilled(all, painter, view);
        return;
    }
    const bool contents = setup::displayCells && instances <= 20;
    // The view offered by eachInstance() is ignored, as drawInstance() composes its own from
    // position and trans.
    referencePainting::eachInstance(
        r, [&](QPoint position, const strans&) { drawInstance(r, position, contents, painter, view); });
}

// For cells whose names would lie on each other, or on that of the cell around them.
void drawNameless(element* e, QPainter* painter, const strans& view) {
    // Only references return something from depend(), which is what makes the cast valid.
    if (e->depend())
        drawInstances(*static_cast<reference*>(e), painter, view);
    else
        e->paintHighlighted(painter, view);
}

}  // namespace

void cell::paintHighlighted(QPainter* painter, strans view) {
    QPoint lower, upper;
    unsigned long long shapes;
    paintInfoGet(&lower, &upper, &shapes);
    // Without shapes the corners mean nothing, so the count is tested before they are used.
    if (shapes == 0) return;
    if (shapes > 500) return paintHighlightedBoundingRec(painter, view);
    for (element* e : elements()) drawNameless(e, painter, view);
}

void cell::paintHighlightedBoundingRec(QPainter* painter, strans view) {
    QPoint lower, upper;
    unsigned long long shapes;
    paintInfoGet(&lower, &upper, &shapes);
    if (shapes) drawFrame(painter, view, lower, upper);
}

void cell::paintHighlightedSelect(QPainter* painter, strans view) {
    constexpr unsigned long long many = 100'000;
    constexpr qsizetype manyPoints = 600'000;  // of a few huge outlines
    QPoint lower, upper;
    unsigned long long shapes;
    paintInfoGet(&lower, &upper, &shapes);
    // Even looking for the selected elements would take too long here, so nothing is drawn.
    if (nodeCount > many) return;
    int placed = 0;
    qsizetype points = 0;
    // Skipped for cells with many shapes below them: they get the frame anyway, and the sums would
    // not be used.
    if (shapes <= many)
        for (element* e : elements()) {
            if (!e->select) continue;
            placed += e->depend() != nullptr;
            points += e->getPoints().size();
        }
    if (shapes > many || points > manyPoints) {
        // The frame encloses the selected elements, not the cell. With nothing selected the extent
        // stays empty and no frame appears.
        extent selection;
        minimumSelect(&selection.lower);
        maximumSelect(&selection.upper);
        if (!selection.isEmpty()) drawFrame(painter, view, selection.lower, selection.upper);
        return;
    }
    constexpr int readable = 1000;  // names, on one screen
    for (element* e : elements()) {
        if (!e->select) continue;
        // With 1001 selected references all names are dropped, not just those beyond the limit.
        if (placed > readable)
            drawNameless(e, painter, view);
        else
            e->paintHighlighted(painter, view);
    }
}

void cellref::paintHighlighted(QPainter* painter, strans view) {
    drawInstances(*this, painter, view);
    // Comes last so that the name lies over the outlines.
    drawName(*this, painter, view);
}

void cellref::paintHighlighted(QPainter* painter, strans view, QPoint p) {
    if (p == pos) paintHighlighted(painter, view);
}

void cellrefArray::paintHighlighted(QPainter* painter, strans view) {
    drawInstances(*this, painter, view);
    // Written once for the whole array, not for each instance.
    drawName(*this, painter, view);
}

void cellrefArray::paintHighlighted(QPainter* painter, strans view, QPoint p) {
    // Only the exact position of the array counts, not that of its other instances.
    if (p == pos) paintHighlighted(painter, view);
}
