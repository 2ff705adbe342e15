#include "netlist/netListModule.h"

#include "database/cell.h"
#include "drawing/drawingField.h"
#include "netlist/netLibrary.h"

static int windows = 0;

netListModule::netListModule(drawingField* drawing, razive* window) : drawing(drawing), raziveWindow(window) {
    if (windows++ == 0) netLibrary::loadSettings();  // later ones find what the others have added
    // A file may bring a netlist along with its cells, on the thread that reads it.
    connect(drawing, &drawingField::newNetlist, this, qOverload<const netList&>(&netListModule::setNetlist),
            Qt::DirectConnection);
}

netListModule::~netListModule() {
    windows--;
    netLibrary::saveSettings();
}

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
    netlists.post(std::move(named));
}

void netListModule::setCurrentNetlist() {
    if (!libraryBusy) netlists.current = netlists.find(source, drawing->currentCell->cellName);
}
