#include "render/canvasText.h"

#include "render/canvasNote.h"
#include "render/outlineClip.h"

#include <QPainter>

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
    place = place.adjusted(-2, -1, 2, 1) & screen;
    QImage label(place.size(), QImage::Format_ARGB32_Premultiplied);
    if (label.isNull()) return;
    label.fill(notePaper());
    auto* const pixels = reinterpret_cast<std::uint32_t*>(label.bits());
    const QRect all = label.rect();
    write(text, size, start - place.topLeft(), t, trans, [&](const bitmap& b, QPoint corner) {
        b.eachPixel(corner, all, [&](int x, int y) { pixels[y * all.width() + x] = color | 0xFF000000; });
    });
    label.setDevicePixelRatio(pixelRatio);
    painter->drawImage(QPointF(place.topLeft()) / pixelRatio, label);
}
