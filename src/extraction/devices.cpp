/*
 * Runs the extraction of a component on the current cell and keeps the references that stand for
 * the found devices. A run collects earlier devices, lets the extraction method compare them with
 * what it found, deletes those that are out of date or placed anew, and then places the new ones
 * through placeExtractedDevice. Each device is a cell of its own with one text per port, placed by
 * a reference that carries name, component and parameters. The window's commands at the end wrap
 * this with the lock on the nets, the undo history and the macro statements.
 */
#include "app/guiWorkThread.h"
#include "components/component.h"
#include "components/components.h"
#include "components/compSelect.h"
#include "components/designFolder.h"
#include "database/bottomUp.h"
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellref.h"
#include "design/command.h"
#include "design/extractedDevices.h"
#include "drawing/drawingField.h"
#include "extraction/extractionModule.h"
#include "extraction/extractionMethodCore.h"
#include "extraction/placeExtractedDeviceMode.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"
#include "netlist/deviceTable.h"
#include "netlist/netListModule.h"
#include "setup/macroLiteral.h"

#include <QApplication>
#include <QScopeGuard>

#include <algorithm>
#include <mutex>
#include <optional>
#include <tuple>

// Finding devices in the layout, and the references that stand for them.

// --- The devices of a cell ---

using deviceNodes = std::vector<elementList*>;

// The test sees just those elements that isExtractedDevice accepts for this cell, so a caller need
// not check that again.
template <class Test>
static deviceNodes devicesOf(cell* c, Test isMeant) {
    const auto add = [&](deviceNodes& found, elementList* node) {
        if (isExtractedDevice(node->thisElement, c) && isMeant(node->thisElement)) found.push_back(node);
    };
    return listInRuns<deviceNodes>(c->firstElement, add);
}

// With their cells, unless others place these.
int extractionModule::deleteDevices(const std::vector<elementList*>& references) {
    // A set, as several references may place the same device cell, which is to be handed over
    // once.
    QSet<cell*> devices;
    for (elementList* node : references) {
        devices.insert(node->thisElement->depend());
        emptyNode(node);
    }
    // The emptied references have to leave the cell before the device cells are checked for being
    // unused.
    drawing->currentCell->clean();
    drawing->deleteUnusedForUndo(devices.values());
    return int(references.size());
}

// Below the top, one that has devices of the component.
static const cell* cellWithDevices(cell* top, const component* comp) {
    const cell* found = nullptr;
    const auto isMeant = [comp](element* e) { return e->getComponent() == comp; };
    // The walk goes on after a hit, but found keeps the first cell; the top is left out, since its
    // own devices are the ones that count.
    bottomUp(top, [&](cell* c) {
        if (!found && c != top && !devicesOf(c, isMeant).empty()) found = c;
    });
    return found;
}

// --- Finding them ---

// Those that the user has named, and then M1, M2 and so on: of several at one place the first one stays. A copy comes
// behind its original.
static deviceNodes byNames(const deviceNodes& devices, const QString& prefix) {
    // Tuples compare from left to right: false sorts before true, so names without a number come
    // first, then numbers by value and not as text. With the prefix M, the names M10, out and M2
    // become out, M2, M10. The index comes last and keeps equal names in their former order.
    std::vector<std::tuple<bool, int, QString, std::size_t>> sorted;
    for (elementList* node : devices) {
        const QString name = node->thisElement->getDeviceName();
        bool isNumbered = false;
        const int number = name.startsWith(prefix) ? name.mid(prefix.size()).toInt(&isNumbered) : 0;
        sorted.emplace_back(isNumbered, number, name, sorted.size());
    }
    std::sort(sorted.begin(), sorted.end());
    deviceNodes result;
    for (const auto& device : sorted) result.push_back(devices[std::get<std::size_t>(device)]);
    return result;
}

// Works in a fixed order: search, compare with the earlier devices, delete, place. The comparison
// needs the earlier references, so nothing may be deleted before it, and the messages are gathered
// until the end because they depend on what was placed.
void extractionModule::extractComponent(QString name, QString library) {
    std::optional<designFolder> folder(std::in_place, drawing->files.own());
    component* const c = components::findComponent(name, library);
    if (!c) return raziveWindow->showStatus(tr("component not found"));
    const QString wanted = c->extractionMethod;
    if (wanted.isEmpty()) return raziveWindow->showStatus(tr("no extraction info for component") + " \"" + name + '"');
    const auto run = extractionMethodCore::of(c, raziveWindow, drawing, drawing->currentCell);
    if (!run) return raziveWindow->showStatus(tr("unknown extraction method") + " \"" + wanted + '"');
    run->prepare();
    run->doExtraction();
    // Has to be filled before anything is deleted, as both dropPlaced and the choice of what stays
    // rest on it.
    deviceTable table;
    bottomUp(drawing->currentCell, [&table](cell* below) { table.add(below); });
    const int before = run->dropPlaced(table);
    // placeExtractedDevice puts only texts into a device cell. One that holds anything else isn't
    // taken for an earlier result and so isn't deleted here.
    const auto isEarlier = [c](element* e) { return e->getComponent() == c && hasOnlyTexts(e->depend()); };
    const deviceNodes earlier = byNames(devicesOf(drawing->currentCell, isEarlier), c->prefix);
    deviceNodes going;
    std::vector<element*> devices;
    for (const elementList* node : earlier) devices.push_back(node->thisElement);
    // Has one entry for each earlier device in the same order, so one index serves earlier,
    // devices and found.
    const std::vector<extractionMethodCore::again> found = run->compareWith(devices);
    QStringList deleted, kept;
    for (std::size_t i = 0; i < earlier.size(); i++) {
        const bool isMissing = found[i] == extractionMethodCore::missing;
        // A missing device stays if the run was hindered or if a search wouldn't find it anyway,
        // but not if the table knows it as a double. All others go, even those found as before;
        // these are just not reported as deleted.
        const bool stays = isMissing && (run->isHindered() || !isFoundBySearch(devices[i])) &&
                           !table.isDouble(drawing->currentCell, devices[i]);
        if (!stays) going.push_back(earlier[i]);
        if (found[i] != extractionMethodCore::asBefore) (stays ? kept : deleted).append(devices[i]->getDeviceName());
    }
    deleteDevices(going);
    // Taken after the deletion, so that the set agrees with the drawing when placing begins.
    // placeExtractedDevice then looks names up here and adds its own.
    cellNames = drawing->cellNames();
    // Also runs if placing throws: a set left behind would answer for later placements with old
    // names.
    const auto forget = qScopeGuard([this] { cellNames.reset(); });
    folder.reset();  // the mask may be saved elsewhere, where a short name means another library
    run->placeFound();

    QStringList notices;
    if (!deleted.isEmpty()) notices += tr("Earlier devices deleted: %1.").arg(listedDevices(deleted));
    if (before)
        notices += before > 1 ? tr("%1 devices of this kind were placed before.").arg(before)
                              : tr("1 device of this kind was placed before.");
    // If devices were placed before, none is new and nothing hindered the run, its problem is left
    // out, as finding nothing more is then no surprise.
    if (!before || run->count() || run->isHindered()) notices += run->getProblem();
    if (!kept.isEmpty()) notices += tr("Not found again, but still there: %1.").arg(listedDevices(kept));
    if (const cell* const part = run->count() ? cellWithDevices(drawing->currentCell, c) : nullptr)
        notices += tr("The cell %1 has its own devices of this kind: those of %2 count.")
                       .arg(part->cellName, drawing->currentCell->cellName);
    // An empty text equals QString() in Qt, so a run without a problem leaves no extra blank in
    // the message.
    notices.removeAll(QString());
    // After what building the connections told.
    if (!notices.isEmpty()) emit drawing->message(notices.join(' '));
}

// --- One device ---

QString extractionModule::unusedDevicename(QString prefix) {
    return deviceNames(drawing->currentCell, prefix).unused();
}

// Returns null without touching the drawing if there is no component or port, or if the three port
// lists differ in length. Otherwise the caller gets the new reference, which already belongs to
// the current cell.
element* extractionModule::placeExtractedDevice(component* c, QStringList portNames, QList<int> portLayers,
                                                pointArray portPoints, QList<componentParameter> parameters,
                                                QString deviceName) {
    const qsizetype count = portPoints.size();
    if (!c || count == 0 || portNames.size() != count || portLayers.size() != count) return nullptr;
    if (deviceName.isEmpty()) deviceName = unusedDevicename(c->prefix);
    cell* const current = drawing->currentCell;
    // Device M3 in the cell inv gets the cell inv#M3; if that name is taken, freeName starts from
    // inv#M3_.
    QString cellName = current->cellName + '#' + deviceName;
    const auto isTaken = [&] { return cellNames ? cellNames->contains(cellName) : drawing->existCellname(cellName); };
    if (isTaken()) cellName = drawing->freeName(cellName + '_');  // left over from a device that was deleted
    if (cellNames) cellNames->insert(cellName);

    cell* const device = drawing->addCell(cellName);
    drawing->keepForUndo(device);
    // Texts are kept relative to the origin, and the reference moves them back: with the origin
    // (100, 20), a port at (140, 50) becomes a text at (40, 30).
    const QPoint origin = rectangle::lower(portPoints.dimension());
    for (qsizetype i = 0; i < count; i++)
        device->addText(portLayers[i], difference(portPoints[i], origin), portNames[i]);
    cellref* const reference = current->addCellref(device, origin);
    reference->setDeviceName(deviceName);
    reference->setComponent(c);
    reference->setParameter(parameters);
    return reference;
}

void extractionModule::manualPlace(component* c) { deviceMode->setComponent(c); }

void extractionModule::removeExtractedDevices() { removeDevices(false); }

int extractionModule::removeDevices(bool andProperties) {
    cell* const current = drawing->currentCell;
    const designFolder folder(drawing->files.own());
    const deviceNodes references = devicesOf(current, [](element* e) { return e->getComponent(); });
    // Without devices there is still work to do if the properties have to go; otherwise no undo
    // step is made.
    if (references.empty() && !andProperties) return 0;
    drawing->prepareUndo();
    deleteDevices(references);
    if (andProperties) current->clearProperties();
    drawing->setModifyChanged();
    return int(references.size());
}

// --- The window's commands ---

void razive::extractComponent() {
    component* const chosen = compSelect::dialog();
    if (!chosen) return;
    // Name and library go on instead of the pointer: the macro statement needs them as text, and
    // the operation looks the component up again.
    const QString name = chosen->getName(), library = chosen->getLibraryBase();
    const auto extract = [=, this] {
        // Doesn't wait for the mutex: if the netlist tool holds it, the user gets a message and
        // nothing is extracted.
        const std::unique_lock lock(netlistTool->netMutex, std::try_to_lock);  // methods ask for the nodes
        if (!lock) return showStatus(extractionModule::tr("The netlist tool is busy. Please try again."));
        extractionTool->extractComponent(name, library);
    };
    workThread->startOperation(
        operations::extractComponent, extract,
        "razive->extractionTool->extractComponent(" + macroLiteral(name) + "," + macroLiteral(library) + ");");
}

void razive::extractManual() { extractionTool->manualPlace(compSelect::dialog()); }

// With Shift no element keeps a property.
void razive::extractRemove() {
    // Only Shift alone counts: with Ctrl held as well, the comparison is false and the properties
    // stay.
    const bool all = QApplication::keyboardModifiers() == Qt::ShiftModifier;
    QStringList statements = {"razive->extractionTool->removeExtractedDevices();"};
    if (all) statements.append("razive->drawing->currentCell->clearProperties();");
    const auto remove = [=, this] {
        const int count = extractionTool->removeDevices(all);
        showStatus(count ? tr("Extracted devices deleted: %1").arg(count)
                         : tr("No extracted devices in the cell %1.").arg(drawing->currentCell->cellName));
    };
    changeWithHistory(*drawing, remove, statements);
}
