#include "schematic/sElement.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <climits>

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

QString sheet::getDevicename(const QString& prefix) const {
    QSet<QString> taken;
    for (const sElement* e : elements()) taken += e->getParameter(devicename);
    int n = 1;
    while (taken.contains(prefix + QString::number(n))) n++;
    return prefix + QString::number(n);
}

void sheet::highlightDevice(QPainter* painter, const strans& t, const QString& name) const {
    for (const sElement* e : elements())
        if (e->isDevice() && e->getParameter(devicename) == name) e->paintHighlighted(painter, t);
}

// Nets without a name go by a prefix and their number.
void sheet::highlightNode(QPainter* painter, const strans& t, const QString& name) const {
    int node = nodeNames.key(name, INT_MIN);
    if (node == INT_MIN) node = QString(name).remove(setup::netlistUnnamedNodes).toInt();
    if (node < 0) return;
    for (const sElement* e : elements())
        if (e->isWire() && nodeAtPoint.value(e->getPoint()) == node) e->paintHighlighted(painter, t);
}

void sheet::paintHighlightMoved(QPainter* painter, const strans& t, QPoint offset, QRect r) const {
    for (const sElement* e : elements()) e->paintHighlightMoved(painter, t, offset, r);
}
