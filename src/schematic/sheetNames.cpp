#include "schematic/componentPlacement.h"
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

QString sheet::getDevicename(const QString& prefix) const {
    const unsigned now = elementName::changes;
    if (std::exchange(countedAt, now) != now) taken.clear();
    takenNumbers& known = taken[prefix];
    const sElement* newest = nullptr;
    for (const sElement* e : elements()) {
        if (e == known.newest) break;
        const QString name = e->getParameter(devicename);
        if (!newest && !name.isEmpty()) newest = e;
        const uint number = name.startsWith(prefix) ? QStringView(name).mid(prefix.size()).toUInt() : 0;
        if (name == prefix + QString::number(number)) known.numbers.insert(number);
    }
    if (newest) known.newest = newest;
    while (known.numbers.contains(known.free)) known.free++;
    return prefix + QString::number(known.free);
}

void sheet::nameNewest() {
    sElement* const e = firstElement ? firstElement->thisElement : nullptr;
    if (!e || !e->isDevice()) return;
    auto* const device = static_cast<componentPlacement*>(e);
    if (device->devicename->isEmpty()) device->devicename.begin(getDevicename(device->prefix()));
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
