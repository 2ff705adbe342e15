/*
 * Brings the coordinates of placed cells into a view. A placement sets the painter's
 * transformation to the composed one and puts back the one it found when it ends, so nested ones
 * must end in reverse order, as scopes do. The painter has to outlive it.
 */
#pragma once

#include "render/raziveImagePainter.h"

#include <QRectF>

#include <algorithm>

// Around what a view shows of a place, in pixels.
inline QRectF boxAround(const extent& place, const strans& view) {
    double left = 1e300, right = -1e300, top = 1e300, bottom = -1e300;
    // All four corners count, since in a turned view any of them can be the outermost.
    for (int x : {place.lower.x(), place.upper.x()})
        for (int y : {place.lower.y(), place.upper.y()}) {
            const QPointF p = view.mapDrawF(QPoint(x, y));
            left = std::min(left, p.x());
            right = std::max(right, p.x());
            top = std::min(top, p.y());
            bottom = std::max(bottom, p.y());
        }
    return QRectF(QPointF(left, top), QPointF(right, bottom));
}

// Lets a painter draw in the coordinates of a placed cell while it lives.
class placement {
 public:
    placement(raziveImagePainter* painter, QPoint position, const strans& placed)
        : painter(painter), before(painter->trans) {
        strans inside = before;
        compose(&inside, position, placed);
        painter->setTrans(inside);
    }
    ~placement() { painter->setTrans(before); }
    placement(const placement&) = delete;
    placement& operator=(const placement&) = delete;

    static void compose(strans* view, QPoint position, const strans& placed) {
        view->translate(position.x(), position.y());
        if (placed.mirror_x) view->toggleMirror_x();
        view->rotate(placed.angle);
        view->scale(placed.magnification);
    }
    // The same for what has been composed from nothing.
    static strans joined(const strans& view, const strans& placed) {
        // There is no position here: the translation comes out of the matrix product.
        strans t = view;
        t.magnification *= placed.magnification;
        t.mirror_x = view.mirror_x != placed.mirror_x;
        // A mirrored view turns the other way: 90 with a placed 180 gives -90, then 270. One
        // correction is enough while both angles are from 0 to below 360.
        t.angle += view.mirror_x ? -placed.angle : placed.angle;
        if (t.angle < 0) t.angle += 360;
        if (t.angle >= 360) t.angle -= 360;
        t.matrix = placed.matrix * view.matrix;
        return t;
    }

 private:
    raziveImagePainter* const painter;
    const strans before;
};
