#include "database/txt.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/dots.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

// Small texts are lines, then bitmaps of letters; large ones are filled like polygons.
namespace {

constexpr int smallest = 3;        // pixels: below, letters can't be read
constexpr int largestBitmap = 19;  // pixels, or database units

// How a text is turned, and its size on the screen and in the layout.
struct textSize {
    strans trans;
    int width;   // in database units
    int pixels;  // height

    textSize(const txt& t, int size, const strans& view) : trans(t.trans) {
        if (setup::ignoreTextTrans) {
            trans = strans();
            trans.rotate(view.angle);
            if (view.mirror_x) trans.toggleMirror_x();
            if (t.trans->magnification != 1 && t.trans->magnification != 0) trans.scale(t.trans->magnification);
        }
        const double scale = view.magnification * trans.magnification;
        width = size > 0 ? size : truncate(-size / scale);
        pixels = size > 0 ? truncate(size * scale) : -size;
    }
};

// From the anchor to both ends of a length, for the alignments start, middle and end.
struct range {
    int low, high;
    range(int alignment, int length)
        : low(alignment == 1   ? -(length / 2)
              : alignment == 2 ? -length
                               : 0),
          high(alignment == 1   ? length / 2
               : alignment == 2 ? 0
                                : length) {}
};

}  // namespace

void txt::paint(raziveImagePainter* painter) {
    const layer& l = layers::at(layerNum);
    const int detail = painter->detail;
    if (!l.visible || detail > 5) return;
    if (!painter->labels && isLabel(this)) return;
    const unsigned int color = painter->getColor(layerNum);
    if (!setup::displayText || !painter->available()) return painter->drawPixel(pos, color);
    int letters = letterSize(this);
    if (letters == 0) {
        if (detail <= 3) painter->drawPixel(pos, color);
        return;
    }

    if (letters < 0) letters = -painter->textPixels(-letters);
    const textSize size(*this, letters, painter->trans);
    const int length = truncate(double(name->size()) * size.width * 0.7);
    const range x(presentation & 3, length);
    const auto place = [&](int px, int py) {
        const QPoint p = size.trans.mapIn(QPoint(px, py));
        return QPoint(saturatedSum(pos->x(), p.x()), saturatedSum(pos->y(), p.y()));
    };
    if (size.pixels <= smallest) {
        const pointArray line = {place(x.low, 0), place(x.high, 0)};
        if (detail <= 3) painter->drawPolygon(&line, color);
        return;
    }

    // Top, middle and bottom alignment hang the text below, around and above its anchor.
    const int vertical = presentation >> 2 & 3;
    const range y(vertical == 1 ? 1 : vertical == 2 ? 0 : 2, size.width);
    const QPoint lowerLeft = place(x.low, y.low), lowerRight = place(x.high, y.low);
    const QPoint upperLeft = place(x.low, y.high), upperRight = place(x.high, y.high);
    const bool visible = painter->visibleBox(upperLeft, upperRight) || painter->visibleBox(upperLeft, lowerRight) ||
                         painter->visibleBox(lowerLeft, upperRight) || painter->visibleBox(lowerLeft, lowerRight);
    if (!visible || painter->aborted()) return;
    if (size.pixels <= largestBitmap || size.width <= largestBitmap)
        return painter->drawText(name, size.pixels, lowerLeft, size.trans, painter->letterColor(color));

    const QList<pointArray> outlines = painter->renderText(name, size.width, presentation, pos, size.trans);
    if (outlines.isEmpty()) return painter->drawPixel(pos, color);
    for (const pointArray& outline : outlines) painter->drawPolygon(&outline, color, l.getStyle());
}
