#pragma once

#include "schematic/drawingShape.h"

// The circle or ellipse that fills the box between two opposite corners.
class sCircle : public drawingShape {
 public:
    sCircle(QPoint p1, QPoint p2, QColor c) : drawingShape({p1, p2}, c) {}
    explicit sCircle(const QString& record);
    std::unique_ptr<sElement> copy() const override { return std::make_unique<sCircle>(*this); }

    schematicKind getKind() const override { return schematicKind::circle; }
    void paint(raziveImagePainter* painter) const override;
    using drawingShape::paint;
    double pointDistance(QPoint p) const override;
    QPoint centre() const;

 protected:
    void draw(QPainter* painter, const strans& t, bool highlighted) const override;
    pointArray layoutLine() const override;  // a circle, as wide as the ellipse
};
