#pragma once

#include "schematic/sElement.h"

// What the shapes without electrical meaning share: points and a colour.
class drawingShape : public sElement {
 public:
    using sElement::paint;
    void paint(QPainter* painter, const strans& t) const override;
    void paintHighlighted(QPainter* painter, const strans& t) const override;
    int getServices() const override { return elementService::setColor | elementService::move; }
    void setColor(QColor c) override { color = c; }
    QColor getColor() const override { return color; }
    QString write() const override { return record({sElement::getColor(color)}); }
    void toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const override;

    pointArray points;
    QColor color;

 protected:
    drawingShape(pointArray p, QColor c) : points(std::move(p)), color(c) {}
    explicit drawingShape(const QString& record);

    std::span<const QPoint> vertices() const override { return {points.constData(), std::size_t(points.size())}; }
    std::span<QPoint> vertices() override { return {points.data(), std::size_t(points.size())}; }

    // With the pen set, and for a filled shape the brush too.
    virtual void draw(QPainter* painter, const strans& t, bool highlighted) const = 0;
    virtual pointArray layoutLine() const = 0;  // what a layout shows of it; empty for nothing
    double cornerDistance(std::span<const QPoint> corners, QPoint p) const;  // a click between them counts as a hit
};
