#pragma once

#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QPainter>
#include <QPoint>
#include <QRect>
#include <QString>

#include <functional>

class drawingField;
class element;

// Draws what follows the mouse over the finished picture. Each paint event makes one. Overlays that read the design are
// left out while a change has it; nothing here waits.
class overlay {
 public:
    overlay(drawingField& drawing, QPainter& painter, const strans& view);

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

    // --- in widget pixels, whatever was set before
    void cross(QPoint p, int arm = 2);  // a diagonal mark
    void text(const QString& text);     // beside the pointer
    void length(double databaseUnits, bool withUnit = true);
    QString unit() const;  // the name of the user unit

    // --- the design, in widget pixels; left out while a change has it
    void withDesign(const std::function<void()>& paint);
    // Calls `paint` with the element under the pointer, if there is one.
    void withHovered(const std::function<void(element&)>& paint);
    void highlightHovered();
    void selection(const std::function<void(strans&)>& transform);  // where an operation would put the selection
    void movedSelection(QPoint d);

    drawingField& drawing;
    QPainter& painter;
    const strans view;  // design to widget
    // Copies: macros on other threads may change the canvas's own at any moment.
    const pointArray points;
    const int step;
    const QPoint mouse;

    // An entered point; (0, 0) beyond the end.
    QPoint moved(int from = 0) const;  // from an entered point to the mouse
    QPoint point(int i) const { return i >= 0 && i < points.size() ? points.at(i) : QPoint(); }
};
