/*
 * Writes a text into a small image of its own and lays that over the canvas. The letters are run
 * through three times: to find the place they take, to put paper around them and to colour them.
 * All of this counts in pixels of the screen, and only the final copy goes back to the canvas's
 * coordinates.
 */
#include "render/canvasText.h"

#include "render/canvasNote.h"
#include "render/outlineClip.h"

#include <QPainter>

#include <algorithm>
#include <cstdint>

static strans onScreen(strans view, double pixelRatio) {
    strans fine;
    fine.scale(pixelRatio);
    return view *= fine;
}

canvasText::canvasText(QPainter* p, const strans& view)
    : pixelRatio(p->device()->devicePixelRatioF()), trans(onScreen(view, pixelRatio)), painter(p) {
    static textRender font;
    borrowFrom(&font);
}

void canvasText::drawText(const QString& text, int size, QPoint position, const strans& t, unsigned int color) {
    const QPoint start = toPixel(trans.mapDrawF(position));
    const QRect screen(0, 0, roundUp(painter->device()->width() * pixelRatio),
                       roundUp(painter->device()->height() * pixelRatio));
    if (misses(screen, text, size, start)) return;
    QRect place;
    write(text, size, start, t, trans, [&](const bitmap& b, QPoint corner) {
        if (b.width > 0) place |= QRect(corner, QSize(b.width, b.height));
    });
    constexpr int halo = 2;  // what lies that near is dimmed, so that the letters can be read over shapes
    place = place.adjusted(-halo, -halo, halo, halo) & screen;
    QImage label(place.size(), QImage::Format_ARGB32_Premultiplied);
    // A place wholly off the screen has no size left, which gives a null image.
    if (label.isNull()) return;
    label.fill(Qt::transparent);
    auto* const pixels = reinterpret_cast<std::uint32_t*>(label.bits());
    const QRect all = label.rect();
    const auto eachPixel = [&](auto draw) {
        write(text, size, start - place.topLeft(), t, trans,
              [&](const bitmap& b, QPoint corner) { b.eachPixel(corner, all, draw); });
    };
    const std::uint32_t paper = qPremultiply(notePaper().rgba());
    // The paper of all letters comes before any letter, or the halo of one would wipe out its
    // neighbour. It is set, not blended, so halos that overlap don't grow denser.
    eachPixel([&](int x, int y) {
        const QRect around = QRect(x - halo, y - halo, 2 * halo + 1, 2 * halo + 1) & all;
        for (int row = around.top(); row <= around.bottom(); row++)
            std::fill_n(pixels + row * all.width() + around.left(), around.width(), paper);
    });
    // Opaque, so the premultiplied format needs no conversion.
    eachPixel([&](int x, int y) { pixels[y * all.width() + x] = color | 0xFF000000; });
    label.setDevicePixelRatio(pixelRatio);
    painter->drawImage(QPointF(place.topLeft()) / pixelRatio, label);
}
