/*
 * Reads, writes, draws and picks a net label: a point on the net and a text that stands
 * labelOffset away from it. An unnamed label is shown as a hyphen, and picking and the leader line
 * measure that shown text. The y axis points up here.
 */
#include "schematic/wireLabel.h"

#include "database/cell.h"
#include "database/element.h"
#include "geometry/pointSum.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>

#include <cstdlib>

wireLabel::wireLabel(const QString& record) {
    const QStringList fields = split(record);
    if (fields.size() < 2) return;
    const QList<QPoint> points = readPoints(fields, 1);
    // value() gives a null point for what is missing, so a record without an offset, as write()
    // makes it for a null one, puts the text at the point.
    point = points.value(0);
    labelOffset = points.value(1);
    name = getString(fields.last());
}

QString wireLabel::write() const {
    if (labelOffset.isNull()) return record({putString(name)});
    return record({QString::number(labelOffset.x()), QString::number(labelOffset.y()), putString(name)});
}

// A click on the text means the label. Beside its point, that is the room to the upper right.
double wireLabel::pointDistance(QPoint p) const {
    // The smaller result wins the click. With the text at its point, a click 10 right and 5 up
    // that misses the letters still gives d - 15; 60 right and 5 up gives d - 1, and 5 to the left
    // gives d + 1.
    constexpr double bonus = 15;
    const double d = distanceTo(p);
    const QPoint from = p - point;
    if (hasTextAt(p)) return -bonus;
    if (labelOffset.isNull() && from.y() > 0 && from.y() < 12 && from.x() >= 0 && from.x() < 50) return d - bonus;
    return from.x() > 0 && from.y() > 0 ? d - 1 : d + 1;
}

// Beside the side of the text that faces the point; a letter is about six units wide.
QPoint wireLabel::leaderEnd() const {
    // The result is relative to the point. For a length of 24, offset (10, 20) ends the line below
    // the middle of the text at (22, 17), (40, 0) left of it at (37, 5), and (-60, 0) right of it
    // at (-33, 5). The min keeps the line from running past the point to the right.
    const int dx = labelOffset.x(), dy = labelOffset.y(), length = textWidth(shownName(), 6);
    if (dy >= 6) return {dx + length / 2, dy - 3};
    if (dy <= -16) return {dx + length / 2, dy + 12};
    if (dx >= 6) return {dx - 3, dy + 5};
    return {std::min(dx + length + 3, 0), dy + 5};
}

void wireLabel::paint(raziveImagePainter* painter) const {
    painter->drawText(shownName(), textSize(painter->trans), point + labelOffset, strans(), setup::wireColor.rgb());
    // Offset (10, 20) makes 30 and gets no line, (10, 21) gets one.
    if (labelOffset.manhattanLength() <= 30) return;
    const QColor a = setup::wireColor, b = setup::backgroundColor;
    // Halving before adding keeps each channel at 254 or less.
    const QColor pale(a.red() / 2 + b.red() / 2, a.green() / 2 + b.green() / 2, a.blue() / 2 + b.blue() / 2);
    painter->drawLine(point, point + leaderEnd(), pale.rgb());
}

void wireLabel::paint(QPainter* painter, const strans& t) const {
    setInk(painter, setup::wireColor, true);
    drawLabel(painter, t, name, labelOffset);
}

void wireLabel::paintHighlighted(QPainter* painter, const strans& t) const {
    setInk(painter, setup::highlightColor, false);
    drawLabel(painter, t, shownName(), labelOffset);
}

void wireLabel::toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const { c->addText(1, toLayout(point), shownName()); }
