/*
 * Places devices on request, from a macro or from a dialog, and tells the user afterwards what is
 * still open. autoPlace does the work for both; autoPlaceGui puts the dialog, the lock, the
 * recorded macro call and the messages around it. What the messages need is noted within the
 * change of the cell, right after placing. Routing has its question and its macro call, but
 * autoRoute itself does nothing.
 */
#include "app/guiWorkThread.h"
#include "app/statusMessages.h"
#include "app/workOperation.h"
#include "database/cell.h"
#include "database/element.h"
#include "design/command.h"
#include "design/recording.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "layoutwindow/parameterDialog.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "netlist/placing/autoPlacer.h"
#include "netlist/placing/missingCells.h"
#include "netlist/placing/placeMode.h"
#include "setup/macroLiteral.h"
#include "ui_aPlacerDialog.h"

#include <algorithm>
#include <iterator>
#include <mutex>
#include <utility>
#include <vector>

// Placing and routing without the mouse.

void netListModule::autoPlace(bool digital, bool analog, int layer, int distance) {
    setCurrentNetlist();  // a script may have just changed the cell
    if (!netlists.current) return;
    // Each call builds a new autoPlacer, so cells and obstacles are measured anew, and devices
    // that an earlier call has placed stay where they are.
    autoPlacer(*drawing, *netlists.current, layer, distance).place(digital, analog);
    drawing->setModifyAdded();
}

// Some of the devices, beyond a common edge.
static bool doOverlap(const cell& c, const netListDevices& devices) {
    std::vector<QRect> places;
    for (element* e : c.elements())
        if (e->depend() && devices.named(e->getDeviceName()) >= 0)
            places.push_back(rectangle::between(e->minimum(), e->maximum()));
    // In the order of their left edges, the first place that starts at or beyond the right edge of
    // a ends the inner loop, as no later one can overlap a. Cells from 0 to 100 and from 100 to
    // 200 only share an edge and don't count.
    std::ranges::sort(places, {}, &QRect::left);
    for (auto a = places.begin(); a != places.end(); ++a)
        for (auto b = std::next(a); b != places.end() && b->left() < a->right(); ++b)
            if (b->bottom() < a->top() && a->bottom() < b->top()) return true;
    return false;
}

void netListModule::autoPlaceGui() {
    parameterDialog<Ui::aPlacerDialog> dialog(raziveWindow);
    dialog.layerNr->setValue(drawing->activeLayer);
    dialog.addLength(dialog.value, dialog.val1Unit, 0);
    if (!dialog.accepted()) return;
    raziveWindow->messages->outdate();
    const bool digital = dialog.digBox->isChecked(), analog = dialog.analogBox->isChecked();
    const int layer = dialog.layerNr->value(), distance = dialog.length(dialog.value);
    // Gives up at once when another operation has the mutex, as waiting would freeze the window.
    // The lock is held to the end of the method, through the messages, too.
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock) return design().tell(tr("Error: Operation in progress. Please wait!"));
    const QString call = macroCall("autoPlace", digital, analog, macroLayer(*drawing, layer), distance) + ";";
    bool overlap = false;
    QSet<QString> placed;
    const auto work = [&] {
        autoPlace(digital, analog, layer, distance);
        placeStatusCheck(netlists.current);
        placed = placedDevices(*drawing, drawing->currentCell->cellName);  // a loaded netlist may call it TOP
        overlap = digital && netlists.current && doOverlap(*drawing->currentCell, netlists.current->devices);
    };
    if (!changeCurrentCell(*drawing, work, {"razive->netlistTool->" + call})) return;
    rebuildPlaceList();
    if (!netlists.current) return;
    // The device that the user is about to place by hand may have just been placed here. Leaving
    // the mode keeps it from being put down twice.
    const QString held = drawing->mode == devicePlaceMode->id() ? devicePlaceMode->heldDevice() : QString();
    if (!held.isEmpty() && placed.contains(held)) drawing->setDefaultMode();
    netListDevices open;
    for (const netListDevice& device : std::as_const(netlists.current->devices))
        if (device.status != netListDevice::placed && !placed.contains(device.devicename)) open.append(device);
    const auto isBare = [](const netListDevice& d) { return d.status == netListDevice::notFound; };
    const auto bare = std::ranges::count_if(std::as_const(open), isBare);
    // The first message that applies ends the method. If only one kind was asked for, open devices
    // may simply be of the other kind, so missing cells are told here only when all open devices
    // lack one.
    if ((digital == analog || open.size() == bare) && tellMissingCells(design(), open)) return;
    for (const netListDevice& device : std::as_const(open))
        if (tellEmptyCell(*drawing, device)) return;
    if (overlap)
        return design().tell(tr("Placed cells overlap. Their shapes on the layer %1 count as outlines.")
                                 .arg(layers::at(layer).getName()));
    if (open.isEmpty() || !(digital || analog)) return;
    const QString name = layers::at(layer).getName();  // the dialog offers the active one
    if (!bare)
        return design().tell(tr("Not placed: %1. Cells with shapes on the step and repeat layer (%2) are digital.")
                                 .arg(open.size())
                                 .arg(name));
    design().tell(tr("Not placed: %1. Devices without a layout cell: %2.").arg(open.size()).arg(bare) + ' ' +
                  tr("Cells with shapes on the step and repeat layer (%1) are digital.").arg(name));
}

// Routing is up to the user. Macros that ask for it go on.
void netListModule::autoRoute() {}

void netListModule::autoRouteGui() {
    if (question(raziveWindow, tr("Automatic Router"), {}, {tr("OK"), tr("Cancel")}) != 0) return;
    drawing->macroAdd("razive->netlistTool->autoRoute();");
    raziveWindow->workThread->startOperation(operations::autoRoute, [this] { autoRoute(); });
}
