/*
 * Keeps the drawing of a component as a chain of elements that is read from text line by line,
 * written back, copied, measured, snapped to and painted. Ports and bus ports are elements among
 * the others, and the pin queries pick them out by asking each element for its type. Searches for
 * a pin stop at the first match in the order of the chain.
 */
#include "schematic/symbol.h"

#include "database/element.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "schematic/elementRecords.h"
#include "schematic/port.h"
#include "schematic/sElement.h"
#include "setup/setup.h"

#include <QPainter>
#include <QRegularExpression>
#include <QSet>

#include <climits>
#include <vector>

std::unique_ptr<symbol> symbol::copy() const {
    auto twin = std::make_unique<symbol>();
    twin->symbolName = symbolName;
    std::vector<const sElement*> newestFirst;
    for (const sElement* e : elements()) newestFirst.push_back(e);
    // addElement() turns the order round, so the elements are added from the last to the first to
    // give the twin the same order.
    for (auto e = newestFirst.rbegin(); e != newestFirst.rend(); ++e) twin->addElement((*e)->copy());
    return twin;
}

QString symbol::writeSymbol() const {
    QString text = QStringLiteral("<Symbol>\n");
    for (const sElement* e : elements()) text += e->write();
    return text + "</Symbol>\n";
}

QStringList symbol::shapes() const {
    QStringList records = writeSymbol().split(u'\n');
    records.sort();
    return records;
}

void symbol::readSymbol(const QString& text) {
    static const QRegularExpression lineEnd(QStringLiteral("[\n\r]"));
    for (QStringView line : QStringView(text).split(lineEnd, Qt::SkipEmptyParts)) {
        if (!line.startsWith(u'<')) continue;
        // The last bracket ends the record, so one inside the line stays part of it; without any,
        // the rest of the line is taken. Kinds that are unknown or not meant for symbols are
        // skipped.
        const qsizetype end = line.lastIndexOf(u'>');
        const QStringView body = end < 0 ? line.mid(1) : line.mid(1, end - 1);
        const elementRecord* record = elementRecordOf(body);
        if (record && record->inSymbols)
            addElement(record->read(body.mid(sElement::tag(record->kind).size() + 1).toString()));
    }
}

void symbol::center() {
    QPoint min, max;
    infoMinMax(&min, &max);
    // Worked out once before the first move, since every move changes the box.
    const QPoint offset = -middle(min, max);
    for (sElement* e : elements()) e->move(offset);
}

QRect symbol::getSize() const {
    QPoint min, max;
    infoMinMax(&min, &max);
    // infoMinMax() leaves this value when no element has a point, and no box can be made from it.
    if (max == QPoint(INT_MIN, INT_MIN)) return {};
    return rectangle::make(min.x(), min.y(), max.x(), max.y());
}

pointArray symbol::getPorts() const {
    pointArray points;
    for (const sElement* e : elements())
        if (e->isPort()) points.attachPoint(e->getPoint());
    return points;
}

QStringList symbol::getPortnames() const {
    QStringList names;
    for (const sElement* e : elements()) {
        if (e->isPort()) names += e->getParameter("name");
        // A bus port named "a,b" gives a and b, and empty parts are dropped. The name of a plain
        // port is taken whole.
        if (e->isBusport()) names += e->getParameter("name").split(u',', Qt::SkipEmptyParts);
    }
    return names;
}

bool symbol::portPoint(QPoint p) const {
    for (sElement* e : elements())
        if (e->isPort() && e->wirePoint(p)) return true;
    return false;
}

// The distance is a copy, so whatever snapWire() writes to it does not reach the caller.
bool symbol::snapPort(QPoint* p, double distance) const {
    for (const sElement* e : elements())
        if (e->isPort() && e->snapWire(p, &distance)) return true;
    return false;
}

bool symbol::snapBusPort(QPoint* p, double distance) const {
    for (const sElement* e : elements())
        if (e->isBusport() && e->snapBus(p, &distance)) return true;
    return false;
}

void symbol::paint(raziveImagePainter* painter) const {
    for (const sElement* e : elements())
        if (!e->isPortOrBusport()) e->paint(painter);
}

void symbol::paint(QPainter* painter, const strans& t) const {
    for (const sElement* e : elements()) e->paint(painter, t);
}

void symbol::paintHighlighted(QPainter* painter, const strans& t) const {
    QSet<QString> written;  // by the symbol itself: a second time, nobody could read them
    for (const sElement* e : elements())
        if (e->isText()) written.insert(e->getParameter("text"));
    // A port whose name already stands there as a text gets only its pin highlighted; everything
    // else is highlighted whole.
    for (const sElement* e : elements())
        if (e->isPort() && written.contains(e->getParameter("name")))
            static_cast<const port*>(e)->highlightPin(painter, t);
        else
            e->paintHighlighted(painter, t);
    if (firstElement) return;
    sElement::setInk(painter, setup::highlightColor, true);
    painter->drawLine(element::convert(QPoint(-5, -5), t), element::convert(QPoint(5, 5), t));
    painter->drawLine(element::convert(QPoint(-5, 5), t), element::convert(QPoint(5, -5), t));
}
