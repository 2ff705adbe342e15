#include "schematic/canvas/netNames.h"

#include "schematic/sElement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "setup/errorreport.h"

#include <algorithm>
#include <memory>
#include <vector>

static const QString nameField = QStringLiteral("name");

sElement* labelAt(const sheet& s, QPoint p) {
    for (sElement* e : s.elements())
        if (e->isWireLabel() && e->getPoint() == p) return e;
    return nullptr;
}

// The net of a label or port as its wires make it, without the others of its name.
static int wiredNet(sheet* s, const sElement& named) {
    const QString name = named.getParameter(nameField);
    std::vector<sElement*> same;
    for (sElement* e : s->elements())
        if ((e->isWireLabel() || e->isPort()) && e->getParameter(nameField) == name) same.push_back(e);
    for (sElement* e : same) e->setParameter(nameField, {});
    s->rebuildNetList();
    for (sElement* e : same) e->setParameter(nameField, name);
    return s->nodeAtPoint.value(named.getPoint(), -1);
}

static void nameWired(sheet* s, sElement* label, const QString& name) {
    const int node = wiredNet(s, *label);
    if (node < 0)
        label->setParameter(nameField, name);
    else
        s->setWireName(node, name);
    s->rebuildNetList();
}

namespace {
struct portNet {
    QString name;
    int node;
    bool isOpen;  // nothing is on it but the port
};
}  // namespace

// In the order of the ports.
static std::vector<portNet> portNets(const sheet& s) {
    QHash<int, int> points;
    for (int node : s.nodeAtPoint) points[node]++;
    std::vector<portNet> nets;
    for (const sElement* e : s.elements()) {
        if (!e->isPortOrBusport()) continue;
        for (const auto& [name, node] : s.getPortNodes(*e))
            nets.push_back({name, node, node < 0 || points[node] < (e->isPort() ? 2 : 1)});
    }
    return nets;
}

static bool isAt(const std::vector<portNet>& ports, int node) {
    return std::ranges::find(ports, node, &portNet::node) != ports.end();
}

static bool isNamed(const std::vector<portNet>& ports, const std::pair<QString, int>& net) {
    return std::ranges::any_of(ports, [&](const portNet& p) { return std::pair(p.name, p.node) == net; });
}

// The port that would lose its net, or that doesn't let it take the name. A wire may go over to another port.
static QString portAgainst(const sheet& s, const sElement& label, const QString& name) {
    const std::unique_ptr<sheet> trial = s.copy();
    sElement* const twin = labelAt(*trial, label.getPoint());
    nameWired(trial.get(), twin, name);
    if (const QString kept = twin->getParameter(nameField); kept != name) return kept;
    const std::vector<portNet> before = portNets(s), after = portNets(*trial);
    if (std::ranges::find(before, name, &portNet::name) != before.end()) return {};
    for (std::size_t i = 0; i < before.size(); i++)
        if (after[i].isOpen && !before[i].isOpen) return before[i].name;
    return {};
}

void renameLabel(sheet* s, sElement* label, const QString& name) {
    const QString port = portAgainst(*s, *label, name);
    if (port.isEmpty()) return nameWired(s, label, name);
    errorreport report;
    report.setTitle(s->sheetName);
    report.addItem(schematicDisplay::tr("The net keeps the name of its port: set that one"), severity::error, port);
    report.showReport();
}

void renameNet(sheet* s, sElement* label, const QString& name) {
    const int node = s->nodeAtPoint.value(label->getPoint(), -1);
    if (node < 0 || isAt(portNets(*s), node)) return renameLabel(s, label, name);
    s->setWireName(node, name);
    s->rebuildNetList();
}

// The ports on the same wires have one name.
static void nameWiredPorts(const sheet& s, const sElement& port, const QString& name) {
    const std::unique_ptr<sheet> wires = s.copy();
    const int net = wiredNet(wires.get(), port);
    for (sElement* e : s.elements())
        if (e->isPort() && net >= 0 && wires->nodeAtPoint.value(e->getPoint(), -1) == net)
            e->addParameter(nameField, name);
}

// A bus port that lists other nets than before, or in another order, leaves them as they are.
void renamePort(sheet* s, sElement* port, const QString& name) {
    const auto before = s->getPortNodes(*port);
    if (port->isPort() && !name.isEmpty()) nameWiredPorts(*s, *port, name);
    port->addParameter(nameField, name);
    const auto now = s->getPortNodes(*port);
    const std::vector<portNet> ports = portNets(*s);
    const auto lists = [](const auto& nets, const QString& net) {
        return std::ranges::any_of(nets, [&](const auto& one) { return one.first == net; });
    };
    for (qsizetype i = 0; before.size() == now.size() && i < now.size(); i++) {
        const auto& [old, node] = before[i];
        const QString& next = now[i].first;
        if (node < 0 || next.isEmpty() || lists(now, old) || lists(before, next)) continue;
        if (!isNamed(ports, before[i])) s->setWireName(node, next);
    }
    s->rebuildNetList();  // a ground on the net may keep its name
}
