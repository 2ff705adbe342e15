#include "render/canvasText.h"

#include "render/outlineClip.h"

#include <QPainter>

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
    const QRect screen(0, 0, roundUp(painter->device()->width() * pixelRatio),
                       roundUp(painter->device()->height() * pixelRatio));
    write(text, size, toPixel(trans.mapDrawF(position)), t, trans, [&](const bitmap& b, QPoint corner) {
        const QRect shown = QRect(corner, QSize(b.width, b.height)) & screen;
        if (shown.isEmpty()) return;
        const QImage whole(b.bits.data(), b.width, b.height, b.rowLength, QImage::Format_Mono);
        QImage letter = whole.copy(shown.translated(-corner));
        letter.setColorTable({0, color});
        letter.setDevicePixelRatio(pixelRatio);
        painter->drawImage(QPointF(shown.topLeft()) / pixelRatio, letter);
    });
}
