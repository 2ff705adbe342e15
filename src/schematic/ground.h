#pragma once

#include "schematic/pointElement.h"

#include <cstdlib>

// Ties the net at its point to node 0.
class ground : public pointElement {
 public:
    explicit ground(QPoint p) : pointElement(p) {}
    explicit ground(const QString& record) : pointElement(readPoints(split(record), 0).value(0)) {}
    std::unique_ptr<sElement> copy() const override { return std::make_unique<ground>(*this); }

    schematicKind getKind() const override { return schematicKind::ground; }
    void paint(raziveImagePainter* painter) const override;
    void paint(QPainter* painter, const strans& t) const override;
    void paintHighlighted(QPainter* painter, const strans& t) const override;
    static void paint(QPainter* painter);  // around the painter's origin, with its pen
    int getServices() const override { return elementService::move; }
    bool wirePoint(QPoint p) override { return p == point; }
    bool snapWire(QPoint* p, double* best) const override { return snapPoint(p, best); }
    double pointDistance(QPoint p) const override {
        const QPoint above = point - p;  // the bars stand below the wire
        return above.y() > 1 && above.y() < 9 && std::abs(above.x()) <= 10 ? -15 : distanceWithin(3, p);
    }
    QString write() const override { return record(); }
    void toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const override;

    // Three bars, the widest one through the point, as sheet coordinates.
    std::array<pointArray, 3> bars() const;
};
