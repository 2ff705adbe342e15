/*
 * Draws previews and the mouse marker over the picture. Lines and rectangles pass their
 * coordinates on as given, so the caller first picks the units with useDesign() or useWidget(),
 * and a pen. The marker is computed in widget pixels and needs useWidget().
 */
#include "drawing/modes/canvasOverlay.h"

#include "drawing/drawingField.h"
#include "render/canvasNote.h"
#include "render/drawpixmap.h"
#include "setup/setup.h"

// Replaces the painter's transform instead of adding to it, so repeated calls do no harm.
void canvasOverlay::useDesign() { painter.setTransform(view.matrix.toTransform()); }

void canvasOverlay::useWidget() { painter.resetTransform(); }

// A pen of width 0 is one pixel wide at every scale.
void canvasOverlay::usePen(Qt::PenStyle style) { painter.setPen(QPen(QColor(setup::mouseColor), 0, style)); }

QPoint canvasOverlay::pixel(QPoint p) const { return view.mapDraw(p); }

void canvasOverlay::line(QPoint a, QPoint b) {
    drawVisibly(&painter, [&] { painter.drawLine(a, b); });
}

void canvasOverlay::rectangle(QPoint a, QPoint b) { rectangle(drawingField::makeRectPaintEvent(a, b)); }

void canvasOverlay::rectangle(QRect painted) {
    drawVisibly(&painter, [&] { painter.drawRect(painted); });
}

void canvasOverlay::polyline(const pointArray& line) {
    drawVisibly(&painter, [&] { painter.drawPolyline(line); });
}

static void drawCross(QPainter& painter, QPoint p, int arm) {
    painter.drawLine(p - QPoint(arm, 0), p + QPoint(arm, 0));
    painter.drawLine(p - QPoint(0, arm), p + QPoint(0, arm));
}

void canvasOverlay::pointer(const drawpixmap& picture, QPoint unsnapped) {
    // The order gives setup::mouseView its meaning, from 0 for a point to 3 for two crosses. Other
    // values draw nothing.
    enum { point, cross, lines, dualCross };
    const QPoint p = pixel(mouse);
    drawVisibly(&painter, [&] {
        switch (setup::mouseView) {
            case point:
                painter.drawPoint(p);
                break;
            case cross:
                drawCross(painter, p, 5);
                break;
            case lines:
                painter.drawLine(0, p.y(), picture.viewWidth(), p.y());
                painter.drawLine(p.x(), 0, p.x(), picture.viewHeight());
                break;
            case dualCross:
                // The small cross marks the snapped position, the larger one the pointer itself,
                // which is in pixels already.
                drawCross(painter, p, 1);
                drawCross(painter, unsnapped, 5);
                break;
        }
    });
}
