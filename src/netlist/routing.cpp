/*
 * Shows where a picked node runs in the layout and hands its pins to the route mode. A pick in the
 * panel or on a schematic sheet becomes a node number, from which the placed pins are gathered,
 * brought into view if needed and joined by lines. The netlist is read under netMutex, which the
 * two pick handlers take before they call routeNode(), and the drawing under its own read lock.
 * Both locks are only tried, so a busy one costs a pick or its pins, but doesn't block the window.
 */
#include "app/workOperation.h"
#include "database/cell.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "geometry/extent.h"
#include "geometry/rectangle.h"
#include "layoutwindow/razive.h"
#include "netlist/netDock.h"
#include "netlist/netListModule.h"
#include "netlist/pinNames.h"
#include "netlist/routeMode.h"

#include <QSet>

#include <mutex>
#include <numeric>

// Routing the nodes of the current netlist.

// Joins points to one tree: the one nearest to the last comes next, and is tied to the nearest that is joined already.
static QList<pointArray> joined(const pointArray& points) {
    // A single point comes back as a list with that one point, and n points give n - 1 lines. For
    // (0,0), (5,0), (6,0), (0,-8) the order is as given, yet the last is tied to (0,0), at
    // distance 8, and not to (6,0), at 14.
    if (points.size() < 2) return points.isEmpty() ? QList<pointArray>() : QList<pointArray>{points};
    QList<pointArray> lines;
    pointArray open = points, done{open.takeFirst()};
    const auto nearest = [](const pointArray& among, QPoint to) {
        qsizetype best = 0;
        double least = 1e99;
        for (qsizetype i = 0; i < among.size(); i++) {
            // Converted before subtracting, as the difference of two far coordinates may not fit
            // an int.
            const double d = std::abs(double(among[i].x()) - to.x()) + std::abs(double(among[i].y()) - to.y());
            if (d >= least) continue;
            least = d;
            best = i;
        }
        return best;
    };
    while (!open.isEmpty()) {
        const QPoint next = open.takeAt(nearest(open, done.last()));
        lines << pointArray{next, done[nearest(done, next)]};
        done << next;
    }
    return lines;
}

// Those on a node, as far as their devices are placed.
std::vector<routePin> netListModule::pinsOf(int node) const {
    // Points into the current netlist, so that must not change until the pins are found.
    QHash<QString, const netListDevice*> devices;  // on the node
    for (const netListDevice& device : netlists.current->devices)
        if (device.connected(node)) devices.insert(device.devicename, &device);
    pinNames names(*netlists.current);
    std::vector<routePin> found;
    for (element* e : drawing->currentCell->elements()) {
        if (!e->isCellref() || !e->depend() || e->getDeviceName().isEmpty()) continue;
        const netListDevice* own = devices.value(e->getDeviceName());
        if (!own) continue;
        QSet<QString> pins;
        for (const netListDeviceConnection& pin : names.in(e->depend(), *own).connections)
            if (pin.node == node) pins.insert(pin.name);
        // The pin's place and layer come from the text of its name in the placed cell. Several
        // such texts give several pins, and a pin without one gives none.
        for (element* label : e->depend()->elements())
            if (label->isText() && pins.contains(label->getName()))
                found.push_back({pinPlace(e, label), label->layerNum});
    }
    return found;
}

// All of them, where none is in the view; at its scale if it has room.
static void findPins(drawingField& drawing, const std::vector<routePin>& pins) {
    const QRect view = drawing.getVisibleRect();
    extent all;
    for (const routePin& pin : pins) {
        if (rectangle::contains(view, pin.place)) return;
        all.add(pin.place);
    }
    if (all.isEmpty()) return;
    double scale = 0;
    int x = 0, y = 0;
    drawing.getView(&scale, &x, &y);
    // std::midpoint can't overflow, as a plain sum of two coordinates could.
    drawing.setView(scale, std::midpoint(all.lower.x(), all.upper.x()), std::midpoint(all.lower.y(), all.upper.y()));
    // The visible part is asked for again, since the view has just moved.
    if (!rectangle::contains(drawing.getVisibleRect(), rectangle::between(all.lower, all.upper)))
        drawing.scale(all.lower, all.upper);
}

// The caller holds netMutex. Without the drawing's read lock the pins stay empty, and the route
// mode still gets the node's name.
void netListModule::routeNode(int node, bool isPicked) {
    if (!netlists.current) return;
    std::vector<routePin> pins;
    if (drawing->mutexReadTryLock()) {
        pins = pinsOf(node);
        drawing->mutexReadUnlock();
    }
    if (isPicked) findPins(*drawing, pins);
    constexpr std::size_t most = 2000;  // nobody can follow more lines
    pointArray places;
    // Without connections shown, or beyond the limit, pins get no lines but are still passed on.
    // The limit also bounds joined(), which compares 2000 distances in each of 1999 steps, about 4
    // million.
    for (std::size_t i = 0; showNodeConnections && i < std::min(pins.size(), most); i++) places << pins[i].place;
    if (raziveWindow->checkTechnologyLayer())
        nodeRouteMode->setRouteMode(joined(places), netlists.current->getNodeName(node), pins);
}

void netListModule::setRouteMode() {
    if (raziveWindow->checkTechnologyLayer()) nodeRouteMode->setRouteMode({}, "node_unnamed");
}

// --- Nodes that are picked in the panel or in the schematic ---

void netListModule::nodeListClicked(QListWidgetItem* item) {
    // Kept before the lock is tried, so that nodeShowConnections() finds the node even if this
    // click gets no further.
    currentNode = item->text();
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock || !netlists.current) return;
    const qsizetype place = placeOf(item);
    if (place < 0) return;
    routeNode(netlists.current->nodes[place].number, true);
    emit showNode(currentNode);
}

void netListModule::nodeShowConnections() {
    showNodeConnections = !showNodeConnections;
    const QList<QListWidgetItem*> items =
        form->routeList->findItems(currentNode, Qt::MatchExactly | Qt::MatchCaseSensitive);
    // The click is repeated to draw the node with the new setting; it takes netMutex itself.
    if (!currentNode.isEmpty() && !items.isEmpty()) nodeListClicked(items.first());
}

void netListModule::processNode(QString cellname, int node) {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    const netList* list = netlists.current;
    // Node numbers belong to one netlist, so the number counts only while that sheet's own is
    // loaded.
    if (!lock || !list || list->origin != netList::schematic || list->cellname != cellname) return;
    const QList<QListWidgetItem*> items =
        form->routeList->findItems(list->getNodeName(node), Qt::MatchExactly | Qt::MatchCaseSensitive);
    if (!items.isEmpty()) form->routeList->setCurrentItem(items.first());
    routeNode(node, true);
}
