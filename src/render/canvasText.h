#pragma once

#include "geometry/rounding.h"
#include "geometry/strans.h"
#include "render/textRender.h"

class QPainter;

// Writes over the finished picture of a canvas as a raziveImagePainter writes into it, so that a highlighted text
// covers the drawn one. For the GUI thread.
class canvasText : public textRender {
 public:
    canvasText(QPainter* painter, const strans& view);  // database units to the canvas
    void drawText(const QString& text, int size, QPoint position, const strans& trans, unsigned int color);
    int textPixels(int size) const { return roundUp(size * pixelRatio); }

    const double pixelRatio;  // pixels of the screen for one of the canvas
    const strans trans;       // to those

 private:
    QPainter* const painter;
};
