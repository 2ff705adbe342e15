/*
 * Two left clicks without modifier keys pick a rectangle: the first is stored and moves the
 * drawing's step to 1, the second emits both corners and leaves the mode.
 */
#include "drc/drcRegionMode.h"

#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"

#include <QPainter>

void drcRegionMode::prepareOutput() { emit drawing->mousePosChange(drawing->mousePos); }

void drcRegionMode::paintImage(QPainter* painter) {
    // Before the first click, first holds no corner of this pick.
    if (drawing->step == 0) return;
    const QRect band = drawingField::makeRectPaintEvent(drawing->mousePos, first);
    painter->drawRects(&band, 1);
}

void drcRegionMode::mousePressed() {
    if (drawing->mouseButtons != Qt::LeftButton || drawing->keyModifiers != Qt::NoModifier) return;
    if (drawing->step == 0) {
        first = drawing->mousePos;
        drawing->step = 1;
        return;
    }
    emit finished(first, drawing->mousePos);
    leaveMode(*drawing);
}

#include "moc_drcRegionMode.cpp"
