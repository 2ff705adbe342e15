/*
 * Paints the preview from the widget's public fields: the background first, then the symbol, then
 * the label on top of both.
 */
#include "components/symbolWidget.h"

#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QPainter>

void symbolWidget::paintEvent(QPaintEvent*) {
    if (!previewSymbol) return;
    QPainter painter(this);
    painter.fillRect(rect(), setup::backgroundColor);
    previewSymbol->paint(&painter, transform);
    painter.setPen(setup::selectColor);
    painter.drawText(origin + labelOffset + QPoint(0, 10), labelText);
}
