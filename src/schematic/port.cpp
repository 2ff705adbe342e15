/*
 * Reads, writes and draws ports and exports them to a layout. The drawing methods set the ink
 * first and leave dot and label to pointElement.
 */
#include "schematic/port.h"

#include "database/cell.h"
#include "database/element.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

port::port(const QString& record) {
    const QStringList fields = split(record);
    point = QPoint(fields.value(0).toInt(), fields.value(1).toInt());
    name = getString(fields.value(2));
    // A record without the fourth field gives an ordinary port, which is how write() stores one.
    global = fields.value(3).trimmed() == u"global";
}

QString port::write() const {
    return record(global ? QStringList{putString(name), QStringLiteral("global")} : QStringList{putString(name)});
}

void port::paint(raziveImagePainter* painter) const {
    // Takes the bare name, whereas the overlays below add the mark of a global port.
    painter->drawText(name, textSize(painter->trans), point + nameOffset, strans(), setup::wireColor.rgb());
    painter->drawRing(point, setup::wireColor.rgb());
}

void port::paint(QPainter* painter, const strans& t) const {
    setInk(painter, setup::selectColor, true);
    drawDot(painter, t, shownName(), nameOffset);
}

void port::paintHighlighted(QPainter* painter, const strans& t) const {
    setInk(painter, setup::highlightColor, false);
    drawDot(painter, t, shownName(), nameOffset);
}

void port::highlightPin(QPainter* painter, const strans& t) const {
    setInk(painter, setup::highlightColor, false);
    drawDot(painter, t, QString());
}

void port::toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const {
    c->addCircle(wireLayer(), toLayout(point), 5, 0);
    // The text starts 2 sheet units left of and below the circle's centre, and bears the global
    // mark.
    c->addText(wireLayer(), toLayout(point - QPoint(2, 2)), shownName())->setWidth(120);
}
