#pragma once

#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QPainter>
#include <QPoint>
#include <QRect>

class drawpixmap;

// Draws what follows the mouse over the finished picture of a canvas. Each paint event makes one.
class canvasOverlay {
 public:
    canvasOverlay(QPainter& painter, const strans& view, pointArray points, int step, QPoint mouse)
        : painter(painter), view(view), points(std::move(points)), step(step), mouse(mouse) {}

    // --- where the painter draws
    void useDesign();                                 // database units, lines one pixel wide
    void useWidget();                                 // widget pixels
    void usePen(Qt::PenStyle style = Qt::SolidLine);  // in the mouse colour
    QPoint pixel(QPoint p) const;                     // the widget pixel of a design point

    // --- in database units
    void line(QPoint a, QPoint b);
    void rectangle(QPoint a, QPoint b);
    void rectangle(QRect painted);  // as makeRectPaintEvent() gives it
    void polyline(const pointArray& points);

    // The marker at the mouse, as the settings want it. `unsnapped` is a widget pixel.
    void pointer(const drawpixmap& picture, QPoint unsnapped);

    QPainter& painter;
    const strans view;  // design to widget
    // Copies: macros on other threads may change the canvas's own at any moment.
    const pointArray points;
    const int step;
    const QPoint mouse;

    // An entered point; (0, 0) beyond the end.
    QPoint point(int i) const { return i >= 0 && i < points.size() ? points.at(i) : QPoint(); }
};
