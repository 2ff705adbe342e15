#include "schematic/sElement.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <algorithm>
#include <vector>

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
    std::vector<uint> taken{0};
    for (const sElement* e : elements())
        if (const QString name = e->getParameter(devicename); name.startsWith(prefix))
            taken.push_back(QStringView(name).mid(prefix.size()).toUInt());
    std::vector<bool> isTaken(taken.size() + 1);
    for (const uint n : taken)
        if (n < isTaken.size()) isTaken[n] = true;
    return prefix + QString::number(std::ranges::find(isTaken, false) - isTaken.begin());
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
