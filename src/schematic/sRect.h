/*
 * Stores two opposite corners and derives the other two on demand. Moving one stored corner with
 * moveRect() therefore changes the size but keeps the sides parallel to the axes.
 */
#pragma once

#include "schematic/drawingShape.h"

// A rectangle between two opposite corners, whichever they are.
class sRect : public drawingShape {
 public:
    sRect(QPoint p1, QPoint p2, QColor c) : drawingShape({p1, p2}, c) {}
    explicit sRect(const QString& record);
    std::unique_ptr<sElement> copy() const override { return std::make_unique<sRect>(*this); }

    schematicKind getKind() const override { return schematicKind::rect; }
    void paint(raziveImagePainter* painter) const override;
    using drawingShape::paint;
    double pointDistance(QPoint p) const override;

 protected:
    void draw(QPainter* painter, const strans& t, bool highlighted) const override;
    // Five points with the first repeated, so the line closes; the factor is that of toLayout().
    pointArray layoutLine() const override { return outline() * 10.0; }

 private:
    pointArray outline() const;
};
