#pragma once

#include "schematic/drawingShape.h"

// An arc by its centre, start and end, counter-clockwise; a full turn when both lie in one direction. Unequal distances
// give a spiral. Fewer than three points draw nothing.
class sArc : public drawingShape {
 public:
    sArc(pointArray p, QColor c) : drawingShape(std::move(p), c) {}
    explicit sArc(const QString& record) : drawingShape(record) {}
    std::unique_ptr<sElement> copy() const override { return std::make_unique<sArc>(*this); }

    schematicKind getKind() const override { return schematicKind::arc; }
    void paint(raziveImagePainter* painter) const override;
    using drawingShape::paint;
    double pointDistance(QPoint p) const override;

 protected:
    void draw(QPainter* painter, const strans& t, bool highlighted) const override;
    pointArray layoutLine() const override;
};
