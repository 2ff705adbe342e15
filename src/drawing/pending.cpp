/*
 * Answers a paint event of the canvas by passing the method's name to pending().
 */
#include "drawing/drawingField.h"
#include "pending.h"

void drawingField::paintEvent(QPaintEvent*) { pending("drawingField::paintEvent"); }
