#include "netlist/netListModule.h"

#include "app/project.h"
#include "database/cell.h"
#include "design/locksOfScripts.h"
#include "drawing/drawingField.h"
#include "extraction/outdatedDevices.h"
#include "layoutwindow/razive.h"
#include "netlist/linkMode.h"
#include "netlist/netDock.h"
#include "netlist/placing/placeMode.h"
#include "netlist/routeMode.h"
#include "setup/netLibrary.h"

static int windows = 0;

netListModule::netListModule(drawingField* drawing, razive* window)
    : drawing(drawing),
      raziveWindow(window),
      dock(new netDock(tr("Netlist"))),
      form(dock->panel),
      deviceLinkMode(new linkMode(drawing)),
      devicePlaceMode(new placeMode(drawing)),
      nodeRouteMode(new routeMode(drawing, styles)) {
    connectDock();
    connect(deviceLinkMode.get(), &linkMode::linked, this, &netListModule::linked);
    connect(devicePlaceMode.get(), &placeMode::cellPlaced, this, &netListModule::cellPlaced);
    if (windows++ == 0) netLibrary::loadSettings();  // later ones find what the others have added
    // A file may bring a netlist along with its cells, on the thread that reads it.
    connect(drawing, &drawingField::changed, this, &netListModule::drawingChanged, Qt::DirectConnection);
    connect(drawing, &drawingField::newNetlist, this, qOverload<const netList&>(&netListModule::setNetlist),
            Qt::DirectConnection);
    connect(drawing, &drawingField::currentCellChanged, this, &netListModule::dropDevice);
    // At once: a cell of the next design may get the address of the compared one.
    const auto dropFindings = [this] {
        comparedCell = nullptr;
        const std::lock_guard lock(resultMutex);
        lvsEntries = {{}};
    };
    connect(drawing, &drawingField::removeAllCells, this, dropFindings, Qt::DirectConnection);
    connect(drawing, &drawingField::removeAllCells, this, [this] {  // a sheet that stays has no cell of the next design
        for (auto* names : {&renamedSheets, &waitingCells, &unsavedNames}) names->clear();
        sheetCells.clear();
    });
}

netListModule::~netListModule() {
    locksOfScripts::forget(&scripts);
    netMutex.try_lock();  // unless a script has left it locked
    netMutex.unlock();
    windows--;
    netLibrary::saveSettings();
    delete dock;
}

// A device that hangs at the pointer is none of another cell.
void netListModule::dropDevice() {
    const bool isHeld = drawing->mode == devicePlaceMode->id() || drawing->mode == deviceLinkMode->id();
    const netList* list = netlists.current;
    if (isHeld && list && list->cellname != drawing->currentCell->cellName) drawing->enterMode(drawing->defaultMode);
}

layoutDesign& netListModule::design() const { return *drawing; }

// --- The netlists ---

void netListModule::deleteLoadedNetlist(QString name) {
    netlists.remove([&](const netList& n) { return n.origin == netList::loaded && n.cellname == name; });
}

void netListModule::deleteAllExtractedNetlists() {
    netlists.remove([](const netList& n) { return n.origin == netList::extracted; });
    setCurrentNetlist();
}

void netListModule::setNetlist(const netList& net) {
    netList named = net;
    if (named.cellname.isEmpty()) named.cellname = drawing->currentCell->cellName;
    named.design = drawing->files.design();
    netlists.post(std::move(named));
}

void netListModule::setCurrentNetlist() {
    if (libraryBusy) return;
    netlists.current = netlists.find(chosenSource(), drawing->currentCell->cellName);
    currentDevice = -1;
}

int netListModule::chosenSource() const {
    const int next = pendingSource;  // stays until the dock is shown: scripts go on with what they have loaded
    return next < 0 ? source.load() : next;
}

void netListModule::renameDevice(netListDevice* device, const QString& name) {
    for (const project& entry : project::projects)
        if (entry.raziveWindow) entry.raziveWindow->netlistTool->netlists.rename(device, name);
    device->devicename = name;
}
