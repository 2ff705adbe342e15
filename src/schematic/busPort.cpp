/*
 * Reads a bus port from its record and draws it as a dot or ring with a shortened label, or as a
 * circle on the bus layer of a layout.
 */
#include "schematic/busPort.h"

#include "database/cell.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

busPort::busPort(const QString& record) {
    const QStringList fields = split(record);
    // Missing fields count as empty, so a short record gives a port at 0 instead of failing.
    point = QPoint(fields.value(0).toInt(), fields.value(1).toInt());
    name = getString(fields.value(2));
}

QString busPort::getLabel() const {
    const QStringList nets = name->split(u',');
    // "a,b,c,d" becomes "a...d", while "a,b" is shown whole.
    return nets.size() < 3 ? name : nets.first() + "..." + nets.last();
}

void busPort::paint(raziveImagePainter* painter) const {
    painter->drawRing(point, setup::busColor.rgb());
    painter->drawText(getLabel(), textSize(painter->trans), point + aside, strans(), setup::busColor.rgb());
}

void busPort::paint(QPainter* painter, const strans& t) const {
    setInk(painter, setup::selectColor, true);
    drawDot(painter, t, getLabel());
}

void busPort::paintHighlighted(QPainter* painter, const strans& t) const {
    setInk(painter, setup::highlightColor, false);
    drawDot(painter, t, QString());
}

void busPort::toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const { c->addCircle(busLayer(), toLayout(point), 5, 0); }
