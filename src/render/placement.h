#pragma once

#include "render/raziveImagePainter.h"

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

 private:
    raziveImagePainter* const painter;
    const strans before;
};
