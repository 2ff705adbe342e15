/*
 * Adds to the shared drawing shape what is particular to an open line: how it is drawn, copied and
 * measured. Colour and record are left to the base class.
 */
#pragma once

#include "schematic/drawingShape.h"

// An open line through its points.
class polyline : public drawingShape {
 public:
    polyline(pointArray p, QColor c) : drawingShape(std::move(p), c) {}
    explicit polyline(const QString& record) : drawingShape(record) {}
    std::unique_ptr<sElement> copy() const override { return std::make_unique<polyline>(*this); }

    schematicKind getKind() const override { return schematicKind::polyline; }
    void paint(raziveImagePainter* painter) const override;
    using drawingShape::paint;
    void paintHighlightMoved(QPainter* painter, strans t, QPoint offset, QRect r) const override {
        paintStretched(painter, t, offset, r);
    }
    // Measured by the corners rather than by the pieces between them.
    double pointDistance(QPoint p) const override { return cornerDistance(vertices(), p); }

 protected:
    void draw(QPainter* painter, const strans& t, bool highlighted) const override;
    // A layout has ten units for one of the sheet: (3, 4) becomes (30, 40).
    pointArray layoutLine() const override { return points * 10.0; }
};
