/*
 * Leads through the devices of the current netlist one after another and answers clicks on them.
 * setPlaceMode renews the statuses from the layout and calls placeNext, which picks a device and
 * lets placeCell hang its cell at the pointer; cellPlaced notes the result and calls placeNext
 * again. A clicked device is shown, placed or linked, depending on its status. The functions that
 * change statuses on request try netMutex and give up if it is taken, while placeNext and
 * placeCell don't lock it and rely on their callers.
 */
#include "components/designFolder.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/reference.h"
#include "drawing/drawingField.h"
#include "drawing/modes/tracking.h"
#include "drawing/showPlace.h"
#include "geometry/placing.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "layoutwindow/razive.h"
#include "netlist/calledCircuits.h"
#include "netlist/linkMode.h"
#include "netlist/netDock.h"
#include "netlist/netListModule.h"
#include "netlist/pinNames.h"
#include "netlist/placing/missingCells.h"
#include "netlist/placing/placeMode.h"

#include <algorithm>
#include <mutex>
#include <tuple>

// Placing the devices of the current netlist, and what a click on one of them does.

void netListModule::giveDevice(const layoutDesign& design, element* reference, const netListDevice& device) {
    const designFolder folder(design.files.own());
    reference->setDeviceName(device.devicename);
    reference->setComponent(device.libcomponent);
    reference->setParameter(device.allParameters());
}

// --- The place mode ---

// A pin lies where its cell has its name as a text.
QPoint netListModule::pinPlace(element* placed, element* label) {
    // The label is first turned as the reference is, then moved by its position: a label at (10,
    // 0) in an unturned reference at (100, 50) lies at (110, 50). The cast requires that placed is
    // a cell reference, which connectionsOf checks beforehand.
    return sum(static_cast<reference*>(placed)->pos, placed->getTrans().mapIn(label->minimum()));
}

// For each pin that has a label, where it lies and where placed devices have pins on the same node.
QList<pointArray> netListModule::connectionsOf(const netListDevice& device, cell* placed) const {
    // Holds just the nodes of this device, so that contains() below tells whether another pin is
    // of interest. Pins without a node have a negative number and stay out. The caller makes sure
    // that there is a current netlist.
    QHash<int, pointArray> partners;  // by the nodes
    for (const netListDeviceConnection& pin : device.connections)
        if (pin.node >= 0) partners.insert(pin.node, {});
    const netListDevices& devices = netlists.current->devices;
    pinNames names(*netlists.current);
    for (element* e : drawing->currentCell->elements()) {
        if (!e->isCellref() || !e->depend() || e->getDeviceName().isEmpty()) continue;
        const qsizetype other = devices.named(e->getDeviceName());
        if (other < 0) continue;
        const auto shares = [&](const netListDeviceConnection& pin) { return partners.contains(pin.node); };
        const auto& pins = devices[other].connections;
        // Devices that share no node are dropped before their pin names are matched with their
        // cell.
        if (std::none_of(pins.begin(), pins.end(), shares)) continue;
        const netListDevice named = names.in(e->depend(), devices[other]);
        for (element* label : e->depend()->elements()) {
            const int node = label->isText() ? named.getNode(label->getName()) : -1;
            if (node >= 0 && partners.contains(node)) partners[node] << pinPlace(e, label);
        }
    }
    QList<pointArray> lines;
    QHash<QString, QPoint> labels;  // of several with one name the last
    for (element* label : placed->elements())
        if (label->isText()) labels[label->getName()] = label->minimum();
    // A pin labelled at (0, 10) whose node has partners at (200, 10) and (300, 40) gives the line
    // (0, 10), (200, 10), (300, 40). The first point is in the coordinates of the cell, the others
    // in those of the current cell. Without partners the line has a single point, which placeMode
    // doesn't draw.
    for (const netListDeviceConnection& pin : names.in(placed, device).connections)
        if (pin.node >= 0 && labels.contains(pin.name))
            lines << (pointArray{labels[pin.name]} + partners.value(pin.node));
    return lines;
}

bool tellEmptyCell(drawingField& drawing, const netListDevice& device) {
    layoutDesign& design = drawing;
    const QString used = layoutCellOf(device);
    bool isEmpty = false;
    withDesign(drawing, [&] {
        const cell* const c = design.findCell(used);
        // A cell that doesn't exist isn't an empty one: placeCell has to go on and set the device
        // to notFound.
        isEmpty = c && !c->firstElement;
    });
    if (isEmpty)
        design.tell(netListModule::tr("%1 can be placed when its cell %2 is drawn.").arg(device.devicename, used));
    return isEmpty;
}

void netListModule::placeCell(int index) {
    netList* const list = netlists.current;
    if (!list || index < 0 || index >= list->devicesCount()) return;
    // Kept even if the design turns out to be busy, so that placeShowConnections can come back to
    // this device.
    currentDevice = index;
    netListDevice& device = list->devices[index];
    if (!drawing->mutexReadTryLock()) return;
    cell* const placed = drawing->findCell(layoutCellOf(device));
    QList<pointArray> lines;
    if (placed && showPlaceConnections) lines = connectionsOf(device, placed);
    // Released before tellEmptyCell, which asks for the design itself through withDesign.
    drawing->mutexReadUnlock();
    if (tellEmptyCell(*drawing, device)) return drawing->setDefaultMode();
    if (placed) return devicePlaceMode->setPlaceCellMode(placed, lines, device);
    // placeNext considers devices with the status found only, so this one isn't offered again
    // while it stays notFound.
    device.status = netListDevice::notFound;
    rebuildPlaceList();
}

// The sheet may get its wires while the device hangs at the pointer.
void netListModule::renewHeldDevice() {
    if (drawing->mode != devicePlaceMode->id() || !netlists.current || !showPlaceConnections) return;
    // The mode has a copy of the device, so its entry in the current netlist is looked up by name.
    const qsizetype held = netlists.current->devices.named(devicePlaceMode->heldDevice());
    if (held < 0) return;
    const netListDevice& device = netlists.current->devices[held];
    if (cell* const placed = drawing->findCell(layoutCellOf(device)))
        devicePlaceMode->setConnections(connectionsOf(device, placed));
}

bool tellMissingCells(layoutDesign& design, const netListDevices& devices) {
    const auto count = [&](auto is) { return std::count_if(devices.begin(), devices.end(), is); };
    const auto bare = count([](const netListDevice& d) { return d.status == netListDevice::notFound; });
    // Includes the devices without a cell: of ten with seven placed, one found and two notFound,
    // three are open and two bare. Nothing is told when bare is 0, even if devices are still open.
    const auto open = count([](const netListDevice& d) { return d.status != netListDevice::placed; });
    if (bare) design.tell(netListModule::tr("Not placed: %1. Devices without a layout cell: %2.").arg(open).arg(bare));
    return bare;
}

static void mark(QListWidget* list, const QString& device) {
    const QList<QListWidgetItem*> items = list->findItems(device, Qt::MatchExactly | Qt::MatchCaseSensitive);
    if (!items.isEmpty()) list->setCurrentItem(items.first());
}

// The device with most connections to placed ones comes next, among equal ones that with most connections at all. Those
// of empty cells come last.
void netListModule::placeNext() {
    const netListDevices& devices = netlists.current->devices;
    QSet<QString> drawn;
    withDesign(*drawing, [&] {
        for (const cellList* node = drawing->firstCell; node; node = node->nextCell)
            if (node->thisCell->firstElement) drawn += node->thisCell->cellName;
    });
    struct count {
        int placed = 0, all = 0;
    };
    QHash<int, count> pins;  // by their nodes
    for (const netListDevice& device : devices)
        for (const netListDeviceConnection& pin : device.connections) {
            // A node with four pins, one of them on a placed device, gets all = 4 and placed = 1.
            pins[pin.node].all++;
            pins[pin.node].placed += device.status == netListDevice::placed;
        }
    int best = -1;
    std::tuple<bool, int, int> most;
    for (qsizetype i = 0; i < devices.size(); i++) {
        if (devices[i].status != netListDevice::found) continue;
        int placed = 0, all = 0;
        for (const netListDeviceConnection& pin : devices[i].connections) {
            const auto isOwn = [&](const netListDeviceConnection& p) { return p.node == pin.node; };
            const auto& own = devices[i].connections;
            placed += pins[pin.node].placed;
            // A device isn't its own neighbour, so its pins on the node are taken off: with two of
            // the four pins its own, each of them adds 2. The placed count needs no such step,
            // because a device that is a candidate here isn't placed and added nothing to it.
            all += pins[pin.node].all - int(std::count_if(own.begin(), own.end(), isOwn));
        }
        // Tuples compare from left to right: (true, 0, 5) beats (false, 9, 9), and (true, 2, 3)
        // beats (true, 1, 9). An empty cell can therefore win only when no candidate has a drawn
        // one, and placeCell then tells the user.
        const std::tuple matches(drawn.contains(layoutCellOf(devices[i])), placed, all);
        // Among equals the earlier device stays. The test of best lets the first candidate in even
        // if it matches nothing, as (false, 0, 0) equals the initial value.
        if (best >= 0 && matches <= most) continue;
        best = int(i);
        most = matches;
    }
    if (best < 0) return void(tellMissingCells(design(), devices));
    placeCell(best);
    mark(form->placedCells, devices[best].devicename);
    emit showDevice(devices[best].devicename);
}

void netListModule::cellPlaced(QString name) {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    netList* const list = netlists.current;
    if (!lock || !list) return;
    const int device = list->getDeviceNum(name);
    // If the netlist doesn't know the name, the device that placeCell chose last is taken.
    if (netListDevice* placed = list->getDevice(device >= 0 ? device : currentDevice)) {
        list->notePlaced(placed);
        rebuildPlaceList();
    }
    placeNext();
}

void netListModule::setPlaceMode() {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    currentDevice = -1;
    if (!lock) return;
    // Where a netlist is loaded, or its devices are listed.
    form->netToolBox->setCurrentWidget(netlists.current ? form->page_2 : form->netsetup);
    raziveWindow->openPanel(dock);
    if (!netlists.current) return design().tell(tr("No netlist loaded."));
    // Has to precede placeNext, which counts connections by the status of the devices.
    withDesign(*drawing, [this] { placeStatusCheck(netlists.current); });  // placements may have been undone
    rebuildPlaceList();
    placeNext();
}

void netListModule::placeShowConnections() {
    showPlaceConnections = !showPlaceConnections;
    const std::unique_lock lock(netMutex, std::try_to_lock);
    // Enters the mode anew, with or without lines. If no device has been chosen, currentDevice is
    // -1 and placeCell returns at once.
    if (lock) placeCell(currentDevice);
}

// --- Devices that are picked in the panel or in the schematic ---

void netListModule::placeListClicked(QListWidgetItem* item) {
    if (!netlists.current) return;
    const QString device = item->text();  // the list may be filled anew
    processDevice(device);
    emit showDevice(device);
}

void netListModule::placeListDblClicked(QListWidgetItem* item) { placeListClicked(item); }

void netListModule::processDevice(QString cellname, QString device) {
    {
        const std::unique_lock lock(netMutex, std::try_to_lock);
        const netList* list = netlists.current;
        // The request counts only if the current netlist comes from the schematic of that very
        // cell; a device of the same name elsewhere is another one. The lock ends with this block,
        // as processDevice(device) tries to take it itself.
        if (!lock || !list || list->origin != netList::schematic || list->cellname != cellname) return;
    }
    mark(form->placedCells, device);
    processDevice(device);
}

void netListModule::processDevice(QString name) {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    netListDevice* const device =
        lock && netlists.current ? netlists.current->getDevice(netlists.current->getDeviceNum(name)) : nullptr;
    if (!device) return drawing->setDefaultMode();
    const QString used = layoutCellOf(*device);
    bool hasUnnamed = false;
    extent place;
    withDesign(*drawing, [&] {
        placeStatusCheck(netlists.current);
        for (element* e : drawing->currentCell->elements()) {
            // An unnamed reference to the cell that this device uses may be the device itself,
            // drawn by hand. It then goes to the link mode below instead of being placed a second
            // time.
            hasUnnamed |= e->depend() && e->depend()->cellName == used && e->getDeviceName().isEmpty();
            // Several elements may bear the name; the extent covers them all.
            if (e->depend() && e->getDeviceName() == name) place.add({e->minimum(), e->maximum()});
        }
    });
    renewPlaceList();
    if (device->status == netListDevice::placed && !device->action.isEmpty()) {
        runAction(device->action);
    } else if (device->status == netListDevice::placed) {
        drawing->showDevice(name);
        // The view moves only if nothing of the device is in sight.
        if (!place.isEmpty() && !rectangle::touches(drawing->getVisibleRect(), rectOf(place)))
            findPlace(*drawing, rectOf(place));
    } else if (device->status == netListDevice::found && !hasUnnamed) {
        // The distance from the first entry is the index: the third device gives 2.
        placeCell(int(device - &netlists.current->devices[0]));
    } else {
        // Reached by devices without a layout cell too, since they can still be linked to
        // something drawn.
        deviceLinkMode->setLinkMode(*device);
    }
}

// The device takes the names that its cell has for the pins. Those that don't occur there give way.
void netListModule::linked(element* reference) {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock || !netlists.current) return;
    netListDevice* device = netlists.current->getDevice(netlists.current->getDeviceNum(reference->getDeviceName()));
    if (!device) return;
    netlists.current->notePlaced(device);
    const QStringList labels = pinLabels(reference->depend());
    // With pins 1, G, S and labels D, G, S the name 1 is cleared, and namePins gets the labels to
    // name that pin. A cell with fewer labels than the device has pins can't name them all, so
    // there the names are kept.
    if (labels.size() >= device->connections.size())
        for (netListDeviceConnection& pin : device->connections)
            if (!labels.contains(pin.name)) pin.name.clear();
    device->hasGuessedPins = false;
    namePins(device, *netlists.current, labels);
    rebuildPlaceList();
}
