/*
 * Formats pointer positions for the status bar: design integers times userunits, with the unit's
 * name in brackets.
 */
#include "app/widgets/poswidget.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

// What the canvas tells about the pointer, in user units.

static QString text(drawingField* drawing, QPoint p) {
    // Twelve significant digits hide the rounding of the product: 3 * 0.1 shows 0.3, not
    // 0.30000000000000004.
    const auto number = [drawing](int c) { return QString::number(c * drawing->userunits, 'g', 12); };
    return number(p.x()) + ',' + number(p.y());
}

void razive::zeigeMousePos(QPoint pos) {
    // Null before buildStatusBar() and again during the destructor.
    if (posStatus) posStatus->setPos(text(drawing, pos) + " [" + getUserunits() + ']');
}

void razive::zeigeDifPos(QPoint pos, QPoint dif) {
    if (posStatus) posStatus->setPos(text(drawing, pos) + " (" + text(drawing, dif) + ") [" + getUserunits() + ']');
}

void razive::zeigeMousePosMessage(QPoint pos, QString message) {
    if (posStatus) posStatus->setPos("   ( " + text(drawing, pos) + " [" + getUserunits() + "] )", message);
}
