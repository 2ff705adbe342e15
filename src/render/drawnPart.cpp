/*
 * Cuts a picture down to the smallest rectangle around the pixels that differ from its first one.
 * drawnPart keeps just that and where it lies without the margin, while turnedPart adds a border
 * of one pixel and adapts its view.
 */
#include "render/drawnPart.h"

#include "render/raziveImage.h"

#include <algorithm>
#include <iterator>

// The upper left pixel is paper.
static QRect placeIn(const QImage& whole) {
    QRect part;
    const QRgb paper = *reinterpret_cast<const QRgb*>(whole.constBits());
    for (int y = 0; y < whole.height(); y++) {
        const auto* row = reinterpret_cast<const QRgb*>(whole.constScanLine(y));
        const auto isDrawn = [paper](QRgb p) { return p != paper; };
        const QRgb* const end = row + whole.width();
        const QRgb* const first = std::find_if(row, end, isDrawn);
        if (first == end) continue;
        // With pixels 3 to 7 drawn, base() points to 8, behind the last one, hence the - 1 below.
        const auto last = std::find_if(std::reverse_iterator(end), std::reverse_iterator(first), isDrawn);
        part |= QRect(QPoint(int(first - row), y), QPoint(int(last.base() - row) - 1, y));
    }
    return part;
}

drawnPart::drawnPart(const QImage& whole, int margin) {
    const QRect part = placeIn(whole);
    if (part.isEmpty()) return;
    picture = whole.copy(part);
    corner = part.topLeft() - QPoint(margin, margin);
}

turnedPart::turnedPart(const raziveImage& whole) : view(whole.drawTrans.matrix) {
    const QRect part = placeIn(whole.buffer).adjusted(-1, -1, 1, 1);
    // Where nothing is drawn, the border alone is 2 wide; a single pixel makes 3.
    if (part.width() <= 2) return;
    picture = whole.buffer.copy(part);
    // Moves the view with the cut, so that points still meet their pixels.
    view.dx -= part.left();
    view.dy -= part.top();
}
