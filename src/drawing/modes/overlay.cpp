#include "drawing/modes/overlay.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/tracking.h"
#include "layoutwindow/razive.h"
#include "render/canvasNote.h"
#include "render/lengthText.h"

overlay::overlay(drawingField& d, QPainter& p, const strans& v)
    : canvasOverlay(p, v, d.currentPoints(), d.step, d.mousePos), drawing(d) {}

QPoint overlay::moved(int from) const { return offset(point(from), mouse); }

void overlay::cross(QPoint p, int arm) {
    useWidget();
    const QPoint at = pixel(p);
    painter.drawLine(at - QPoint(arm, arm), at + QPoint(arm, arm));
    painter.drawLine(at + QPoint(-arm, arm), at + QPoint(arm, -arm));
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
        if (drawing.hoverNode && drawing.hoverNode->thisElement) paint(*drawing.hoverNode->thisElement);
    });
}

void overlay::highlightHovered() {
    withHovered([this](element& e) {
        e.paintHighlighted(&painter, view);
        e.paintHighlightedBackground(&painter, view);
    });
}

void overlay::selection(const std::function<void(strans&)>& transform) {
    withDesign([&] {
        strans target = view;
        transform(target);
        drawing.currentCell->paintHighlightedSelect(&painter, target);
    });
}

void overlay::movedSelection(QPoint d) {
    selection([d](strans& t) { t.translate(d.x(), d.y()); });
}
