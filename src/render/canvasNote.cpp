/*
 * Lays the background's colour around lines or under a text, so that they stand out from the
 * picture.
 */
#include "render/canvasNote.h"

#include "setup/setup.h"

#include <QPainter>

QColor notePaper() {
    QColor paper = setup::backgroundColor;
    paper.setAlpha(190);
    return paper;
}

void drawVisibly(QPainter* painter, const std::function<void()>& draw) {
    const QPen pen = painter->pen();
    // Cosmetic, so a pen of width 1 gets a border 4 pixels wide at any scale.
    QPen border(setup::backgroundColor, pen.widthF() + 3);
    border.setCosmetic(true);
    painter->setPen(border);
    draw();
    painter->setPen(pen);
    draw();
}

void drawNote(QPainter* painter, QPoint start, const QString& text) {
    painter->fillRect(painter->fontMetrics().boundingRect(text).translated(start).adjusted(-2, -1, 2, 1), notePaper());
    painter->drawText(start, text);
}
