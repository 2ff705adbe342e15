/*
 * Carries out the drawing that modes ask for on top of the picture: marks and texts at widget
 * pixels, the highlight of the hovered element, and previews of a changed selection. Whatever
 * reads the design goes through withDesign. A selection preview has two parts: the cell paints its
 * selection through a changed view, and shapes with only some points selected are copied, changed
 * and painted one by one.
 */
#include "drawing/modes/overlay.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/tracking.h"
#include "layoutwindow/razive.h"
#include "render/canvasNote.h"
#include "render/lengthText.h"
#include "setup/setup.h"

#include <algorithm>

overlay::overlay(drawingField& d, QPainter& p, const strans& v)
    : canvasOverlay(p, v, d.currentPoints(), d.step, d.mousePos), drawing(d) {}

QPoint overlay::moved(int from) const { return offset(point(from), mouse); }

// The arm is added after the conversion to pixels, so the mark keeps its size at each zoom.
void overlay::cross(QPoint p, int arm) {
    useWidget();
    const QPoint at = pixel(p);
    drawVisibly(&painter, [&] {
        painter.drawLine(at - QPoint(arm, arm), at + QPoint(arm, arm));
        painter.drawLine(at + QPoint(-arm, arm), at + QPoint(arm, -arm));
    });
}

void overlay::frame(QLine corners) {
    constexpr int room = 8;
    useWidget();
    // The corners may come in either order, and adjusted would shrink a rectangle with swapped
    // sides instead of widening it. The braces matter too: this form of std::minmax returns
    // values, while the one with two arguments would return references to temporaries.
    const auto [left, right] = std::minmax({pixel(corners.p1()).x(), pixel(corners.p2()).x()});
    const auto [top, bottom] = std::minmax({pixel(corners.p1()).y(), pixel(corners.p2()).y()});
    const QRect place(QPoint(left, top), QPoint(right, bottom));
    painter.setPen(QPen(QColor(setup::highlightColor), 2));
    drawVisibly(&painter, [&] { painter.drawRect(place.adjusted(-room, -room, room, room)); });
    usePen();
}

void overlay::text(const QString& text) {
    useWidget();
    drawNote(&painter, pixel(mouse) + QPoint(10, 10), text);
}

void overlay::length(double databaseUnits, bool withUnit) {
    QString text = lengthText(databaseUnits, drawing.userunits);
    if (withUnit) text += unit();
    this->text(text);
}

QString overlay::unit() const { return razive::getUserunits(drawing.databaseunits / drawing.userunits); }

void overlay::withDesign(const std::function<void()>& paint) {
    withSearchedDesign(drawing, [&] {
        useWidget();
        paint();
    });
}

void overlay::withHovered(const std::function<void(element&)>& paint) {
    if (!drawing.hoverNode) return;
    withDesign([&] {
        // Tested again, because what held before the design was entered need not hold inside.
        if (drawing.hoverNode && drawing.hoverNode->thisElement) paint(*drawing.hoverNode->thisElement);
    });
}

void overlay::highlightHovered() {
    withHovered([this](element& e) {
        e.paintHighlighted(&painter, view);
        e.paintHighlightedBackground(&painter, view);
    });
}

static std::function<void(strans&)> shift(QPoint d) {
    return [d](strans& t) { t.translate(d.x(), d.y()); };
}

static void wholeSelection(overlay& o, const std::function<void(strans&)>& transform) {
    o.withDesign([&] {
        // The transform works on a copy, so the view of the overlay stays as it is for whatever is
        // drawn next.
        strans target = o.view;
        transform(target);
        o.drawing.currentCell->paintHighlightedSelect(&o.painter, target);
    });
}

void overlay::selectedParts(const std::function<void(element&)>& change) {
    withDesign([&] {
        // Counts the elements looked at, not those painted. After 100,000 of them the remaining
        // shapes are left out of the preview, which bounds the time that one repaint takes.
        int left = 100'000;  // at each move of the mouse
        for (const chainPart& part : knownRows(drawing.currentCell).awake())
            for (const elementList* n = part.first; n != part.end; n = n->nextElement) {
                if (left-- == 0) return;
                element* const e = n->thisElement;
                if (!e || e->select || !e->hasSelection()) continue;
                // The change is made to a copy that lives for one turn of the loop; the element in
                // the design is not touched by a preview.
                const std::unique_ptr<element> changed(e->copy());
                change(*changed);
                changed->paintHighlighted(&painter, view);
            }
    });
}

void overlay::selection(const std::function<void(strans&)>& transform) {
    wholeSelection(*this, transform);
    // The view already holds zoom and position, whereas mapSelect works on the points of the
    // design. The transform is therefore applied once more, to a fresh strans.
    strans change;
    transform(change);
    selectedParts([&](element& e) { e.mapSelect(change); });
}

void overlay::movedSelection(QPoint d) {
    wholeSelection(*this, shift(d));
    selectedParts([d](element& e) { e.moveSelect(d); });
}

// Unlike movedSelection, this shows no shapes of which only some points are selected.
void overlay::copiedSelection(QPoint d) { wholeSelection(*this, shift(d)); }
