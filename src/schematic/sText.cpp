/*
 * Reads a text from its record, paints it and puts it into a layout as a label. One template does
 * the painting for both kinds of painter; canvasText gives a QPainter the calls it needs.
 */
#include "schematic/sText.h"

#include "database/cell.h"
#include "database/element.h"
#include "layers/layers.h"
#include "render/canvasText.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>

sText::sText(const QString& record) {
    const QStringList fields = split(record);
    // A short record leaves the members at their defaults. The last two fields are colour and
    // text, so with three fields there is a colour but no point.
    if (fields.size() < 3) return;
    const QList<QPoint> points = readPoints(fields, 2);
    if (!points.isEmpty()) point = points.last();
    color = sElement::getColor(fields[fields.size() - 2]);
    text = getString(fields.last());
}

// In a symbol that stands on its head the letters stay upright and take the place of the turned text.
template <class Painter>
static void write(const sText& t, Painter* painter, QColor color) {
    strans letters;
    if (!painter->trans.getMirror_x()) letters.setMirror_x();
    const int size = sElement::textSize(painter->trans);
    const double angle = painter->trans.getAngle();
    QPoint start = t.point;
    // The margins leave quarter turns at 90 and 270 degrees alone. At 180 the letters are turned
    // back, and the start moves by the text's length and by 12 units, the height that textSize()
    // uses.
    if (angle > 91 && angle < 269) {
        letters.rotate(-angle);
        start += painter->textLength(t.text, size, letters, painter->trans) +
                 QPoint(0, painter->trans.getMirror_x() ? 12 : -12);
    }
    painter->drawText(t.text, size, start, letters, color.rgb());
}

void sText::paint(raziveImagePainter* painter) const { ::write(*this, painter, color); }

void sText::paint(QPainter* painter, const strans& t) const {
    canvasText over(painter, t);
    ::write(*this, &over, color);
}

void sText::paintHighlighted(QPainter* painter, const strans& t) const {
    canvasText over(painter, t);
    ::write(*this, &over, setup::highlightColor);
}

// The sets of vertices stay unused, as a text connects nothing.
void sText::toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const {
    element* label = c->addText(layers::bestColorUsed(color), toLayout(point), text);
    label->setWidth(120);
    label->setPresentation(8);  // starts at the point, its lower edge there
}
