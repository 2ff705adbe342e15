/*
 * Measures, hit-tests and paints texts, all based on one textSize that holds the height in
 * database units and in pixels. Positive letter sizes are database units and grow with the view;
 * negative ones are pixels and belong to labels. Painting and measuring choose between anchor
 * point, line, bitmap and outlines by the same steps, so a change to one choice has to be made in
 * the other, or the measured extent no longer fits the picture.
 */
#include "database/outlineDistance.h"
#include "database/txt.h"
#include "database/visibility.h"
#include "geometry/pointSum.h"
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
        // Turning with the view and mirroring where it does not keeps the text upright; only its
        // magnification is taken over.
        if (setup::ignoreTextTrans) {
            trans = strans();
            trans.rotate(view.angle);
            if (!view.mirror_x) trans.toggleMirror_x();
            if (t.trans->magnification != 1 && t.trans->magnification != 0) trans.scale(t.trans->magnification);
        }
        // The size that is not given is derived from the other. At a scale of 0.5, size 100 is 50
        // pixels high, and size -12 is 12 pixels high and 24 units wide.
        const double scale = view.magnification * trans.magnification;
        width = size > 0 ? size : truncate(-size / scale);
        pixels = size > 0 ? truncate(size * scale) : -size;
    }
    bool isBitmap(int largest) const { return pixels <= largest || width <= largestBitmap; }
};

// From the anchor to both ends of a length, for the alignments start, middle and end.
struct range {
    // For a length of 10, start gives 0 to 10, middle -5 to 5 and end -10 to 0.
    int low, high;
    range(int alignment, int length)
        : low(alignment == 1   ? -(length / 2)
              : alignment == 2 ? -length
                               : 0),
          high(alignment == 1   ? length / 2
               : alignment == 2 ? 0
                                : length) {}
};

// Top, middle and bottom alignment hang a text below, around and above its anchor.
range heightOf(const txt& t, int width) {
    // Bits 2 and 3 hold the vertical alignment, the two below them the horizontal one. A
    // presentation of 9 is vertical 2 and horizontal 1: above the anchor and centred.
    const int vertical = t.presentation >> 2 & 3;
    return range(vertical == 1 ? 1 : vertical == 2 ? 0 : 2, width);
}

// The offset is turned and scaled about the anchor before it is moved there; the sums saturate
// instead of overflowing.
QPoint placeIn(const txt& t, const textSize& size, int x, int y) {
    const QPoint p = size.trans.mapIn(QPoint(x, y));
    return QPoint(saturatedSum(t.pos->x(), p.x()), saturatedSum(t.pos->y(), p.y()));
}

// At the most. Some letters reach below their line, and accents above it.
extent extentOf(const txt& t, const textSize& size) {
    const range x(t.presentation & 3, truncate(letterReach(&t) * size.width)), y = heightOf(t, size.width);
    // Half a height on both sides: a top-aligned text of width 20 runs from -30 to 10 instead of
    // -20 to 0.
    const int beyond = size.width / 2;
    extent all;
    for (const int px : {x.low, x.high})
        for (const int py : {saturatedSum(y.low, -beyond), saturatedSum(y.high, beyond)})
            all.add(placeIn(t, size, px, py));
    return all;
}

// The length counts in letter heights, not in units.
QPoint startOf(const txt& t, const textSize& size, double length) {
    const range x(t.presentation & 3, truncate(length * size.width)), y = heightOf(t, size.width);
    return placeIn(t, size, x.low, y.low);
}

// A text that nobody could read.
pointArray lineOf(const txt& t, const textSize& size) {
    // Takes 0.7 of the height for each character, so ten of them at width 10 make a line of 70. It
    // runs at the height of the anchor, whatever the vertical alignment.
    const range x(t.presentation & 3, truncate(0.7 * double(t.name->size()) * size.width));
    return {placeIn(t, size, x.low, 0), placeIn(t, size, x.high, 0)};
}

}  // namespace

// A scale of 0 means that there is no view: labels then count as their anchor, and other texts are
// measured by their outlines.
void addLetters(const txt* t, extent* shown, double scale) {
    const int letters = setup::displayText ? letterSize(t) : 0;
    if (letters == 0 || (letters < 0 && scale == 0)) return shown->add(t->pos);
    strans view;
    // textSize would mirror an upright text if the view were not mirrored.
    view.setMirror_x();
    if (scale != 0) view.scale(scale);
    const textSize size(*t, letters, view);
    const extent most = extentOf(*t, size);
    // Saves the exact measuring below for texts whose generous bounds add nothing.
    if (shown->contains(most.lower) && shown->contains(most.upper)) return;
    if (scale != 0 && size.pixels <= smallest) {
        for (QPoint end : lineOf(*t, size)) shown->add(end);
    } else if (scale != 0 && size.isBitmap(largestBitmap)) {
        // With start alignment the text begins at the anchor whatever its length, so that it need
        // not be measured.
        const QPoint start = startOf(*t, size, t->presentation & 3 ? writtenLength(t) : 0);
        // The frame is in pixels with y pointing down, hence the division by the scale and the
        // minus sign. QRect's right and bottom are the last pixels inside, so 1 is added for the
        // far edge.
        const QRect frame = bitmapFrame(t, size.pixels, size.trans, view);
        for (const int x : {frame.left(), frame.right() + 1})
            for (const int y : {frame.top(), frame.bottom() + 1})
                shown->add(sum(start, QPoint(roundAway(x / scale), roundAway(-y / scale))));
    } else {
        for (QPointF corner : letterCorners(t, size.width, t->presentation))
            shown->add(placeIn(*t, size, roundAway(corner.x()), roundAway(corner.y())));
    }
}

// Distances are in database units, and `nothing` stands for a text that is out of reach or on a
// hidden layer. The scale must not be 0 here, as label heights are divided by it.
double letterDistance(const txt& t, QPoint p, double scale, double reach) {
    constexpr double nothing = 2e99;
    if (!layers::at(t.layerNum).visible) return nothing;
    const double toPlace = element::distance(p, t.pos);
    const int letters = setup::displayText ? letterSize(&t) : 0;
    if (letters == 0) return toPlace;
    const double height = letters < 0 ? -letters / scale : letters * t.trans->magnification;
    // A rough bound without any transformation: at height 24 and a letter reach of 4 it allows
    // 192, so a point 500 away is dropped for a reach of 10.
    if (toPlace - 2 * height * letterReach(&t) > reach) return nothing;  // most are far
    strans view;
    view.setMirror_x();
    view.scale(scale);
    const textSize size(t, letters, view);
    if (size.pixels <= smallest) return toPlace;
    if (extentOf(t, size).distance(p) > reach) return nothing;
    const range x(t.presentation & 3, truncate(writtenLength(&t) * size.width)), y = heightOf(t, size.width);
    const int below = size.width / 3;  // some letters hang below their line
    const extent frame{{x.low, saturatedSum(y.low, -below)}, {x.high, y.high}};
    // The point is brought into the unturned frame of the text, where the box is upright; the
    // magnification turns the result back into layout units.
    return outlineDistance(frame, size.trans.mapOut(difference(p, t.pos))) * size.trans.magnification;
}

void txt::paint(raziveImagePainter* painter) {
    const layer& l = layers::at(layerNum);
    const int detail = painter->detail;
    if (!l.visible || detail > 5) return;
    if (!painter->labels && isLabel(this)) return;
    const unsigned int color = painter->getColor(layerNum);
    // Without letters, a dot still marks where the text is.
    if (!setup::displayText || !painter->available()) return painter->drawPixel(pos, color);
    int letters = letterSize(this);
    if (letters == 0) {
        if (detail <= 3) painter->drawPixel(pos, color);
        return;
    }

    // The sign is kept, as it tells textSize that these are pixels.
    if (letters < 0) letters = -painter->textPixels(-letters);
    const textSize size(*this, letters, painter->trans);
    if (size.pixels <= smallest) {
        const pointArray line = lineOf(*this, size);
        if (detail <= 3) painter->drawPolygon(&line, color);
        return;
    }

    const extent all = extentOf(*this, size);
    // Comes before the text is measured or rendered, which is wasted on texts out of view.
    if (!painter->visibleBox(all.lower, all.upper) || painter->aborted()) return;
    if (size.isBitmap(painter->textPixels(largestBitmap))) {
        const QPoint start = startOf(*this, size, presentation & 3 ? writtenLength(this, painter) : 0);
        return painter->drawText(name, size.pixels, start, size.trans, painter->letterColor(color));
    }

    const QList<pointArray> outlines = painter->renderText(name, size.width, presentation, pos, size.trans);
    // A text that yields no outlines still leaves a dot.
    if (outlines.isEmpty()) return painter->drawPixel(pos, color);
    for (const pointArray& outline : outlines) painter->drawPolygon(&outline, color, l.getStyle());
}
