#include "render/canvasNote.h"

#include "setup/setup.h"

#include <QPainter>

void drawNote(QPainter* painter, QPoint start, const QString& text) {
    QColor paper = setup::backgroundColor;
    paper.setAlpha(190);
    painter->fillRect(painter->fontMetrics().boundingRect(text).translated(start).adjusted(-2, -1, 2, 1), paper);
    painter->drawText(start, text);
}
