#pragma once

#include "schematic/sElement.h"

// What wires and buses share: an open line that connects at its vertices only.
class connection : public sElement {
 public:
    void paint(raziveImagePainter* painter) const override;
    using sElement::paint;
    void paintHighlighted(QPainter* painter, const strans& t) const override;
    void paintHighlightMoved(QPainter* painter, strans t, QPoint offset, QRect r) const override {
        paintStretched(painter, t, offset, r);
    }
    int getServices() const override { return elementService::cut | elementService::move; }
    QPoint getPoint() const override { return points.value(0); }
    pointArray getPoints() const override { return points; }
    std::unique_ptr<sElement> cut(QPoint p) override;
    bool deleteRect(QRect r) override;
    QString write() const override { return record(); }

    double distanceFrom(QPoint p, qsizetype* nearest = nullptr) const;  // its vertices and segments
    qsizetype passes(QPoint p) const;  // behind which vertex, before the next one; -1: nowhere
    // The pieces that stay without the straight way from one point to another.
    QList<pointArray> without(QPoint from, QPoint to) const;

    // Of upright and level legs: whether p lies between the ends of one, and whether two look like one line, since they
    // have more than a point in common.
    static bool isInside(QPoint a, QPoint b, QPoint p);
    static bool areAlong(QPoint a, QPoint b, QPoint c, QPoint d);

    pointArray points;

 protected:
    explicit connection(pointArray line) : points(std::move(line)) {}
    explicit connection(const QString& record) : points(readPoints(split(record), 0)) {}

    std::span<const QPoint> vertices() const override { return {points.constData(), std::size_t(points.size())}; }
    std::span<QPoint> vertices() override { return {points.data(), std::size_t(points.size())}; }

    virtual QColor lineColor() const = 0;
    bool offer(QPoint p);  // a vertex at p; on an upright or level segment a new one
    bool snapVertex(QPoint* p, double* best) const;
    void drawInto(cell* c, int layer, QSet<QPoint>* own, const QSet<QPoint>& others) const;
};
