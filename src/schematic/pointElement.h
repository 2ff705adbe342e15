#pragma once

#include "schematic/sElement.h"

// An element that stands at one point.
class pointElement : public sElement {
 public:
    QPoint getPoint() const override { return point; }
    pointArray getPoints() const override { return {point}; }

    QPoint point;

 protected:
    pointElement() = default;
    explicit pointElement(QPoint p) : point(p) {}
    std::span<const QPoint> vertices() const override { return {&point, 1}; }
    std::span<QPoint> vertices() override { return {&point, 1}; }

    double distanceTo(QPoint p) const;
    double distanceWithin(double reach, QPoint p) const;  // a click within reach wins over other elements
    bool isOnText(QPoint p, const QString& text, QPoint offset) const;
    static constexpr QPoint belowFreeText{0, -3};  // the offset of one that stands on no line
    bool snapPoint(QPoint* p, double* best) const;
    static constexpr QPoint aside{2, 2};  // from a port to its name
    void drawDot(QPainter* painter, const strans& t, const QString& name, QPoint offset = aside) const;
    // Over the text that the picture has there. It stays upright, however the symbol around it is turned.
    void drawLabel(QPainter* painter, const strans& t, const QString& text, QPoint offset) const;
};
