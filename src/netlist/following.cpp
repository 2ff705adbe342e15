/*
 * Keeps the stored netlists and the layout in step with the sheets of an open schematic. A whole
 * sheet comes in through setNetlist, changed wiring through setNetlistConnections and a single
 * device through changeDevice. All three show the sheet's cell first and then ask for the change
 * lock. Without the lock the change is dropped and the sheet noted in missedSheets, which makes
 * the next change of its connections take over the whole netlist. The rules of the components
 * choose the layout cells, and a name that they resolve is also written to the placement of the
 * device.
 */
#include "components/component.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "netlist/deviceCells.h"
#include "netlist/netListModule.h"
#include "schematic/componentPlacement.h"
#include "setup/errorreport.h"

#include <QFileInfo>

#include <map>
#include <utility>

// The layout follows an open schematic: each sheet has its netlist here and a cell of its name, and the devices get their
// layout cells by the rules of their components.

// The sheet's cell becomes the current one. An untouched new design takes its name instead of a second cell.
void netListModule::showSheet(const QString& sheet) {
    if (!drawing->mutexChangeGuiTryLock()) return;
    // All three have to hold: a single cell, the name "noname" and no element. With one element
    // drawn, the design gets a further cell for the sheet, unless it has one of that name.
    const bool isNew = !drawing->firstCell->nextCell && drawing->currentCell->cellName == u"noname" &&
                       !drawing->currentCell->firstElement;
    if (!isNew && !drawing->existCellname(sheet)) {
        drawing->addCell(sheet);
        design().cellsChanged();
    }
    drawing->mutexChangeUnlock();
    drawing->forceCellGui(sheet);
}

namespace {

// The rules of the components, read once.
class drawnCells {
 public:
    drawnCells(netListModule& tool, errorreport& report) : cells(tool, report) {}

    int apply(netListDevice* device) {
        component* c = device->libcomponent;
        // The text in razive is parsed only for a component that isn't in the map yet. The
        // reference stays valid, since a std::map doesn't move its entries.
        libraryRules& own = rules.try_emplace(c, c->razive).first->second;
        const QString library = c->getLibrary();
        return cells.apply(own, QFileInfo(library).absolutePath(), device, library != "-internal-");
    }

 private:
    deviceCells cells;
    std::map<component*, libraryRules> rules;
};

// "inv" with the parameter "w=2" gives "inv w=2"; without a parameter the trimming leaves just
// "inv".
QString mappedName(const component* c, const componentPlacement* placement) {
    return (c->getName() + ' ' + placement->getParameter()).trimmed();
}

}  // namespace

// Devices that are found keep their cells when the rules have none.
void netListModule::findDrawnCells(netList* list, errorreport* report) {
    drawnCells cells(*this, *report);
    // Removing inside the loop would shift the devices still to come, so their places are
    // collected first.
    std::vector<qsizetype> ignored;
    for (qsizetype i = 0; i < list->devices.size(); i++) {
        netListDevice& device = list->devices[i];
        if (!device.placement || !device.libcomponent) continue;
        const int before = device.status;
        const QString cellname = device.cellname;
        // The rules are asked by component and parameters, not by the layout cell that a found
        // device already holds. That cell's name is put back below if nothing is resolved.
        if (before >= netListDevice::found) device.cellname = mappedName(device.libcomponent, device.placement);
        const int result = cells.apply(&device);
        if (result == deviceCells::resolved)
            device.placement->cellname = device.cellname;
        else if (before >= netListDevice::found)
            device.cellname = cellname;
        // A placed device stays placed, whatever status the rules have given it.
        if (before == netListDevice::placed) device.status = before;
        // A rule to ignore a device removes it only if it had no cell before.
        if (result == deviceCells::ignored && before < netListDevice::found) ignored.push_back(i);
    }
    list->devices.remove(ignored);
}

// Stores a copy under the name of the sheet, in place of an earlier one, and works on that copy,
// so that the caller's netlist keeps its own cell names and status.
void netListModule::setNetlist(QString sheet, netList* drawn) {
    showSheet(sheet);
    pendingSource = netList::schematic;
    if (!lockChange()) {
        missedSheets.insert(sheet);
        return;
    }
    missedSheets.remove(sheet);
    // Has to be asked before the netlist is stored, as afterwards the sheet is known in any case.
    const bool isKnown = getSchematicNetList(sheet);
    netList copy = *drawn;
    copy.origin = netList::schematic;
    copy.cellname = sheet;
    netList* const list = netlists.set(std::move(copy));
    if (!isKnown) setCurrentNetlist();
    placeStatusCheck(list);
    errorreport report;
    report.setTitle(tr("Changing Netlist ") + sheet);
    findDrawnCells(list, &report);
    unlockChange();
    rebuildGui();
    if (drawn->devicesCount() > 0) report.showReport();
}

// The devices stay as they are, but for those that are gone.
void netListModule::setNetlistConnections(QString sheet, netList* drawn) {
    showSheet(sheet);
    if (!lockChange()) {
        missedSheets.insert(sheet);
        return;
    }
    netList* const list = getSchematicNetList(sheet);
    // After a missed change the stored devices may be out of date too, so new connections alone
    // wouldn't do. The lock is given back first because setNetlist takes it itself.
    if (!list || missedSheets.contains(sheet)) {
        unlockChange();
        return setNetlist(sheet, drawn);
    }
    list->nodes = drawn->nodes;
    list->nodeCounter = drawn->nodeCounter;
    std::vector<qsizetype> gone;
    // Devices are matched by name: if M1 and M2 are stored and only M1 is drawn, M1 takes the
    // drawn connections and M2 goes. A device that is only in the drawn netlist isn't added here.
    for (qsizetype i = 0; i < list->devices.size(); i++)
        if (const netListDevice* same = drawn->getDevice(drawn->getDeviceNum(list->devices[i].devicename)))
            list->devices[i].connections = same->connections;
        else
            gone.push_back(i);
    list->devices.remove(gone);
    if (list == netlists.current) rebuildNodeList();
    unlockChange();
}

// The placed cells of a device; without a placement they go. Returns the last one.
element* netListModule::followReferences(cell* c, const QString& device, const componentPlacement* placement) {
    // With a placement only "found" is filled, without one only "gone". Deleting waits until the
    // loop over the elements has ended.
    element* found = nullptr;
    QList<element*> gone;
    for (element* e : c->elements())
        if (e->depend() && e->getDeviceName() == device) (placement ? found = e : gone.emplace_back(e));
    // Without a match there is nothing to undo, and the design doesn't count as modified.
    if (!found && gone.isEmpty()) return nullptr;
    drawing->prepareUndo();
    for (element* e : gone) c->deleteElement(e);
    if (placement)
        for (element* e : c->elements())
            if (e->depend() && e->getDeviceName() == device) e->setDeviceName(placement->devicename);
    drawing->setModifyChanged();
    return found;
}

// The netlist and the layout know the device by oldName, while the placement has the new name
// already. A null placement means that the device has left the schematic.
void netListModule::changeDevice(QString sheet, QString oldName, componentPlacement* placement) {
    showSheet(sheet);
    if (!lockChange()) {
        missedSheets.insert(sheet);
        return;
    }
    netList* list = getSchematicNetList(sheet);
    if (!list) {
        netList empty;
        empty.cellname = sheet;
        empty.origin = netList::schematic;
        list = netlists.add(std::move(empty));
        setCurrentNetlist();
    }
    errorreport report;
    report.setTitle(tr("Changing Netlist Device ") + '"' + oldName + "\" (" + sheet + ')');
    cell* const c = drawing->findCell(sheet);
    // Runs before the netlist changes: it finds the placed cells by the old name and gives them
    // the new one, by which changeCell looks for them later.
    const bool isPlaced = c && followReferences(c, oldName, placement);
    int place = list->getDeviceNum(oldName);
    if (!placement) {
        if (place >= 0) list->devices.removeAt(place);
    } else {
        // An unknown device enters under its old name, so that new and known ones go through the
        // same renaming.
        if (place < 0) {
            list->devices.append({.devicename = oldName});
            place = list->devicesCount() - 1;
        }
        list->devices.rename(place, placement->devicename);
        netListDevice& device = list->devices[place];
        device.placement = placement;
        device.libcomponent = placement->comp;
        device.parameters = placement->getParsedParameter();
        if (placement->comp) changeCell(list, place, isPlaced, &report);
    }
    if (list == netlists.current) rebuildPlaceList();
    unlockChange();
    report.showReport();
    drawing->paint();
}

// Asks the rules again after a change of component or parameters and swaps the placed cells to
// match. The device needs both its placement and its component here.
void netListModule::changeCell(netList* list, int place, bool isPlaced, errorreport* report) {
    netListDevice& device = list->devices[place];
    device.cellname = mappedName(device.libcomponent, device.placement);
    const int result = drawnCells(*this, *report).apply(&device);
    // "device" refers into the list, so it must not be touched after this removal.
    if (result == deviceCells::ignored) return list->devices.removeAt(place);
    if (result != deviceCells::resolved) return;
    device.placement->cellname = device.cellname;
    if (!isPlaced) return;
    device.status = netListDevice::placed;
    cell *parent = drawing->findCell(list->cellname), *used = drawing->findCell(device.cellname);
    for (element* e : parent->elements()) {
        if (!e->depend() || e->getDeviceName() != device.devicename) continue;
        // The name and parameters are handed on even if no cell of the resolved name exists; then
        // the reference keeps its old cell.
        giveDevice(e, device);
        if (!used || e->depend() == used) continue;
        // A sheet "top" can take neither "top" itself nor a cell that contains it. The old cell
        // stays and the report gets an error.
        if (parent->wouldCycle(used))
            report->addItem(tr("A cell can't be placed in itself"), severity::error, device.devicename);
        else
            e->setCellRef(used);
    }
}
