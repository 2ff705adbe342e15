/*
 * Holds the ring of a filled polygon and closes it where that matters: on construction from points
 * and for the layout. The first and last points of a closed ring coincide, so moveRect() moves
 * both or neither and the ring stays closed.
 */
#pragma once

#include "schematic/drawingShape.h"

// A filled polygon. Its last point repeats the first, except in records that were written otherwise.
class sPolygon : public drawingShape {
 public:
    sPolygon(pointArray p, QColor c) : drawingShape(closed(std::move(p)), c) {}
    explicit sPolygon(const QString& record) : drawingShape(record) {}
    // Goes through the closing constructor, so the copy of an open ring from a record has one
    // point more.
    std::unique_ptr<sElement> copy() const override { return std::make_unique<sPolygon>(points, color); }

    schematicKind getKind() const override { return schematicKind::polygon; }
    void paint(raziveImagePainter* painter) const override;
    using drawingShape::paint;
    void paintHighlightMoved(QPainter* painter, strans t, QPoint offset, QRect r) const override {
        paintStretched(painter, t, offset, r);
    }
    double pointDistance(QPoint p) const override { return cornerDistance(vertices(), p); }

 protected:
    void draw(QPainter* painter, const strans& t, bool highlighted) const override;
    pointArray layoutLine() const override { return closed(points) * 10.0; }

 private:
    static pointArray closed(pointArray ring) {
        // Three corners become four points; a ring that is closed already, or a single point,
        // stays as it is.
        if (ring.size() > 1 && ring.first() != ring.last()) ring.attachPoint(ring.first());
        return ring;
    }
};
