#include "schematic/sElement.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <utility>

static const QString devicename = QStringLiteral("devicename");

QString sheet::getNodeName(QPoint p) const { return nodeNames.value(nodeAtPoint.value(p, -1)); }

void sheet::setWireName(int node, const QString& name) {
    for (sElement* e : elements())
        if (e->isWireLabel() && nodeAtPoint.value(e->getPoint(), -1) == node) e->setParameter("name", name);
}

void sheet::setGoundname(const QString& name) {
    nodeNames[0] = name;
    netlist.addNode(name, 0);
}

sElement* sheet::getDevice(const QString& name) const {
    for (sElement* e : elements())
        if (e->getParameter(devicename) == name) return e;
    return nullptr;
}

sElement* sheet::findDevicename(const QString& name) const {
    for (sElement* e : elements())
        if (e->isDevice() && e->getParameter(devicename) == name) return e;
    return nullptr;
}

// Scripts place thousands of devices, and ask for each: only new elements are looked at.
QString sheet::getDevicename(const QString& prefix) const {
    const unsigned now = changes;
    const sElementList* const known = countedAt == now ? counted : nullptr;
    QStringList added;
    const sElementList* node = firstElement;
    for (; node && node != known; node = node->nextElement)
        added += node->thisElement ? node->thisElement->getParameter(devicename) : QString();
    if (!node) names = {};
    for (const QString& name : std::as_const(added)) names.take(name);
    const QString free = names.firstFree(prefix);
    if (!added.isEmpty()) names.release(added.first());  // the newest one gets its name only now
    counted = firstElement ? firstElement->nextElement : nullptr;
    countedAt = now;
    return free;
}

void sheet::highlightDevice(QPainter* painter, const strans& t, const QString& name) const {
    for (const sElement* e : elements())
        if (e->isDevice() && e->getParameter(devicename) == name) e->paintHighlighted(painter, t);
}

void sheet::highlightNode(QPainter* painter, const strans& t, const QString& name) const {
    int node = nodeNames.key(name, netlist.getNode(name));
    if (node < 0) node = QString(name).remove(setup::netlistUnnamedNodes).toInt();
    if (node < 0) return;
    for (const sElement* e : elements())
        if (e->isWire() && nodeAtPoint.value(e->getPoint()) == node) e->paintHighlighted(painter, t);
}

void sheet::paintHighlightMoved(QPainter* painter, const strans& t, QPoint offset, QRect r) const {
    for (const sElement* e : elements()) e->paintHighlightMoved(painter, t, offset, r);
}
