#include "app/project.h"
#include "components/component.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "components/movedComponent.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementRuns.h"
#include "database/knownRows.h"
#include "design/command.h"
#include "design/extractedDevices.h"
#include "drawing/drawingField.h"
#include "drawing/keptView.h"
#include "netlist/netListModule.h"
#include "netlist/placing/deviceCells.h"
#include "schematic/changeSheet.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "schematic/window/guiWorkThread2.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QTimer>

#include <algorithm>
#include <cstdio>
#include <optional>
#include <vector>

// The schematic window beside the layout tells what changes on its sheets. Each sheet has a netlist here, whose devices
// know their layout cells, and a cell of its name, whose references follow. Everything runs on the GUI thread, inside
// the edit: the placements that come along are there as long.

static void tell(const char* what) {
    if (setup::debug) std::printf("schematic: netTools->%s\n", what);
}

namespace {

bool haveSameParameters(const netListDevice& a, const netListDevice& b) {
    return std::ranges::equal(a.parameters, b.parameters, [](const componentParameter& p, const componentParameter& q) {
        return p.name == q.name && p.getValue() == q.getValue();
    });
}

// Whatever their names are.
bool haveSameValues(const netListDevice& a, const netListDevice& b) {
    return a.libcomponent == b.libcomponent && haveSameParameters(a, b);
}

// By the same library, in whatever folder that lies.
bool areDrawnAlike(const netListDevice& a, const netListDevice& b) {
    const auto kind = [](const component* c) {
        return c ? QStringList{c->getName(), QFileInfo(c->getLibrary()).fileName()} : QStringList();
    };
    return haveSameParameters(a, b) && kind(a.libcomponent) == kind(b.libcomponent);
}

// A library that is open only now, or lies in another folder, brings no other one.
bool haveSameRule(const netListDevice& a, const netListDevice& b) {
    const netListDevice::drawingMacro &before = a.drawnBy, &now = b.drawnBy;
    const bool areDated = !before.written.isEmpty() && !now.written.isEmpty();
    const bool hasChanged = before.edition != now.edition || (areDated && before.written != now.written);
    return before.rule == now.rule && !(hasChanged && a.libcomponent == b.libcomponent);
}

bool places(element* e, const QString& device) { return e->depend() && e->getDeviceName() == device; }

netListDevice placedDevice(element* e) { return {.libcomponent = e->getComponent(), .parameters = e->getParameter()}; }

// Whether a comparison finds the same in both.
bool isSame(const netList& a, const netList& b) {
    const auto sameNode = [](const netListNode& n, const netListNode& m) {
        return n.name == m.name && n.number == m.number && n.kind == m.kind;
    };
    const auto samePin = [](const netListDeviceConnection& p, const netListDeviceConnection& q) {
        return p.name == q.name && p.node == q.node;
    };
    const auto sameDevice = [&](const netListDevice& d, const netListDevice& e) {
        return d.devicename == e.devicename && d.cellname == e.cellname && haveSameValues(d, e) &&
               std::ranges::equal(d.connections, e.connections, samePin);
    };
    return std::ranges::equal(a.nodes, b.nodes, sameNode) && std::ranges::equal(a.devices, b.devices, sameDevice);
}

// What comes into the layout for a sheet comes again with it, and is nothing to save.
class unsavedMark {
 public:
    explicit unsavedMark(layoutDesign& design) : design(design), before(design.modified()) {}
    ~unsavedMark() {
        if (!before && design.modified()) design.setModifySaved();
    }

 private:
    layoutDesign& design;
    const bool before;
};

// Finds the layout cells of drawn devices by the rules of their components.
class drawnDevices {
 public:
    drawnDevices(netListModule& tool, errorreport& report, const QString& sheet, bool tellsLack)
        : tool(tool), cells(tool, report, tellsLack), sheet(sheet) {}

    // The device and its placement name the cell that was found. Else the device names its component and parameters.
    int findCell(netListDevice* device, const netListDevice* known) {
        component* const c = device->placement ? device->placement->comp : nullptr;
        if (!c) return deviceCells::noRule;
        const unsavedMark mark(tool.design());
        const int before = device->status;
        device->cellname = (c->getName() + ' ' + device->placement->getParameter()).trimmed();
        device->drawnBy = cells.macroFor(c, *device);
        const QString built = device->drawnBy.rule.isEmpty() ? QString() : builtCell(*device, known);
        const int result = built.isEmpty() ? cells.apply(c, device) : deviceCells::resolved;
        if (!built.isEmpty()) {
            device->cellname = built;
            device->status = netListDevice::found;
            const bool isOther = !known || known->drawnBy.written != device->drawnBy.written;
            cell* const drawn = isOther && cells.isNewer(c, *device) ? tool.design().findCell(built) : nullptr;
            hasOlder |= drawn && !hasOnlyTexts(drawn);
        }
        if (result == deviceCells::resolved)
            device->placement->cellname = device->cellname;
        else if (device->drawnBy.written.isEmpty())
            device->drawnBy = {};  // once its library is open, it gets its cell
        if (before == netListDevice::placed) device->status = netListDevice::placed;
        return result;
    }
    bool lackPlugIn() const { return cells.lacksPlugIn; }
    bool hasOlder = false;  // cells of the design's file, which were drawn before their macros were written
    // The one that the layout has for the device with its values.
    QString placedCell(const netListDevice& device) {
        cell* const around = tool.design().findCell(sheet);
        if (!around) return {};
        const designFolder folder(tool.design().files.own());
        for (element* e : around->elements())
            if (places(e, device.devicename) && areDrawnAlike(placedDevice(e), device)) return e->depend()->cellName;
        return {};
    }
    QHash<QString, QString> placedCells() {  // by the names of their devices
        QHash<QString, QString> names;
        if (cell* const around = tool.design().findCell(sheet))
            for (element* e : around->elements())
                if (e->depend()) names[e->getDeviceName()] = e->depend()->cellName;
        return names;
    }
    // For what places it in the layout.
    deviceChange changeOf(const netListDevice& device) {
        const QString& name = device.devicename;
        cell* const shown = tool.design().findCell(device.cellname);
        return {device.identity, name, name, shown, device.libcomponent, device.allParameters()};
    }

 private:
    // A macro would build the same cell once more, with each change of the sheet.
    QString builtCell(const netListDevice& device, const netListDevice* known) {
        if (!known) return placedCell(device);
        const bool isBuilt = areDrawnAlike(*known, device) && haveSameRule(*known, device);
        return isBuilt && cells.exists(known->cellname) ? known->cellname : QString();
    }

    netListModule& tool;
    deviceCells cells;
    QString sheet;
};

// What a netlist had for the devices of its sheet, whatever their names were. A file that was opened again has others
// of the same names.
class devicesBefore {
 public:
    devicesBefore(const netListDevices& before, const netListDevices& now) : before(before) {
        for (const netListDevice& device : before) known[device.identity] = &device;
        for (const netListDevice& device : now) present += device.identity;
    }
    const netListDevice* find(const netListDevice& device) const {
        if (const netListDevice* const same = device.identity ? known.value(device.identity) : nullptr) return same;
        const qsizetype named = before.named(device.devicename);
        const bool isOther = named < 0 || (device.identity && present.contains(before[named].identity));
        return isOther ? nullptr : &before[named];
    }

 private:
    const netListDevices& before;
    QHash<quint64, const netListDevice*> known;
    QSet<quint64> present;
};

struct changedDevice {
    netListDevice now;
    QString nameBefore;
    bool hasOtherCell;  // or the same, but drawn anew: its component has another rule now
};

// Finds the cells of all devices of a sheet, by rules that may run a macro, which may change the netlists. Returns the
// devices that have another name or cell than before.
std::vector<changedDevice> followRules(netListStore& netlists, netList* list, const netList& before,
                                       drawnDevices& drawn) {
    std::vector<qsizetype> ignored;
    std::vector<changedDevice> changed;
    const devicesBefore known(before.devices, list->devices);
    const QHash<QString, QString> placed = drawn.placedCells();
    for (qsizetype i = 0; netlists.holds(list) && i < list->devices.size(); i++) {
        netListDevice device = list->devices[i];
        const bool hadCell = device.status >= netListDevice::found;
        const QString cell = device.cellname;
        const netListDevice* was = known.find(device);
        // What was open before may have had another device of that name, or another cell for its values.
        const bool isAnother = was && was->identity != device.identity && placed.contains(device.devicename) &&
                               (!haveSameValues(*was, device) || placed.value(device.devicename) != was->cellname);
        if (isAnother && !drawn.placedCell(device).isEmpty()) was = nullptr;
        const int result = drawn.findCell(&device, was);
        if (result != deviceCells::resolved && hadCell) device.cellname = cell;
        if (!netlists.holds(list) || i >= list->devices.size()) break;
        const bool hadOne = was && was->status >= netListDevice::found && result == deviceCells::resolved;
        const bool isOther = hadOne && (was->cellname != device.cellname || !haveSameRule(*was, device));
        if (isOther || (was && was->devicename != device.devicename))
            changed.push_back({device, was->devicename, isOther});
        if (result == deviceCells::ignored)
            ignored.push_back(i);
        else
            list->devices[i] = std::move(device);
    }
    if (!netlists.holds(list)) return changed;
    for (qsizetype i : ignored) list->parts.push_back(list->devices[i]);
    list->devices.remove(ignored);
    return changed;
}

}  // namespace

// References know the blocks of the schematic by their names, which are those of the sheets: `names` has the ones
// before by the present ones.
static void followBlocks(layoutDesign& design, const schematicDisplay& sheets, const QMap<QString, QString>& names) {
    QHash<QString, QString> blocks;
    for (const auto& [now, before] : names.asKeyValueRange())
        for (const QString& name : {now, before})
            if (sheets.findBlock(name)) blocks[before] = now;
    if (blocks.isEmpty()) return;
    for (cell* c : cellWalk(design.firstCell))
        eachInRuns(knownRows(c).placingCells(), [&](element* e) { followRenamedBlocks(e, blocks); });
}

// One of the names that some sheets have from each other; none when there are no such ones.
static QString exchangedName(const QMap<QString, QString>& names) {
    for (const QString& first : names.keys()) {
        QString name = names[first];
        for (qsizetype i = 1; i < names.size() && name != first && names.contains(name); i++) name = names[name];
        if (name == first && names[first] != first) return first;
    }
    return {};
}

// With the design's lock: the cells of sheets follow their names. One that has the new name already belongs to the
// sheet from now on. The drawn one that it had before takes the next name: a mistyped one must not rename the cell of a
// part. False: somebody has the netlists.
bool netListModule::followNames() {
    if (renamedSheets.isEmpty()) return true;
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock) return false;
    const schematic* const partner = project::schematicBeside(raziveWindow);
    const bool isUnsaved = partner && partner->drawing->modified();
    QMap<QString, QString> names = std::exchange(renamedSheets, {});
    if (partner) followBlocks(*drawing, *partner->drawing, names);
    while (!names.isEmpty()) {
        const auto isFree = [&](const QString& name) { return !drawing->existCellname(name); };
        const auto next = std::find_if(names.keyBegin(), names.keyEnd(), isFree);  // before another one gets its name
        if (const QString name = next == names.keyEnd() ? exchangedName(names) : QString(); !name.isEmpty()) {
            const QString meanwhile = drawing->freeName("renamed_");
            names[meanwhile] = std::exchange(names[name], meanwhile);
            continue;
        }
        const QString now = next == names.keyEnd() ? names.firstKey() : *next, before = names.take(now);
        if (before == now) continue;  // taken back
        if (netList* const list = getSchematicNetList(before)) {
            const netList* const replaced = getSchematicNetList(now);
            netlists.remove([replaced](const netList& n) { return &n == replaced; });
            list->cellname = now;
        }
        cell* const c = drawing->findCell(waitingCells.contains(before) ? waitingCells.take(before) : before);
        if (!c || c->cellName == now) continue;
        if (drawing->existCellname(now)) {
            if (c->firstElement) waitingCells[now] = c->cellName;
            continue;
        }
        if (sheetCells.remove(c->cellName)) sheetCells += now;
        const bool isDrawn = c->firstElement;
        const QString first = unsavedNames.contains(c->cellName) ? unsavedNames.take(c->cellName) : c->cellName;
        if (isDrawn && isUnsaved && first != now) unsavedNames[now] = first;
        drawing->renameCell(c, now);
        if (isDrawn) drawing->setModifyChanged();
    }
    return true;
}

void netListModule::sheetsChanged(int change) {
    if (!change) unsavedNames.clear();
}

// A mask that was opened after the sheets lacks their cells, and has no say in which sheet is shown.
void netListModule::sheetShown(const QString& name) {
    schematic* const partner = project::schematicBeside(raziveWindow);
    bool hasCell = true;
    readDesign(*drawing, [&] { hasCell = drawing->existCellname(name); });
    if (!partner || hasCell) return;
    const int chosen = chosenSource();
    haveSheets(*partner->drawing, [partner] { partner->drawing->updateCurrentNetlist(); });
    if (chosenSource() == chosen) return;
    pendingSource = chosen;  // who only looks at a sheet goes on with the netlist that he has loaded
    rebuildGui();
}

// The sheets go, and what waits for them. Where that is unsaved, their file has the names of before, and the layout
// gets them back.
void netListModule::giveUpNames() {
    waitingCells.clear();
    const schematic* const partner = project::schematicBeside(raziveWindow);
    if (partner && partner->drawing->modified()) {
        renamedSheets.clear();
        for (const auto& [now, first] : unsavedNames.asKeyValueRange()) renamedSheets[first] = now;
    }
    followSoon();
}

// No schematic needs to be there any more.
void netListModule::followSoon() {
    if (renamedSheets.isEmpty()) return;
    const bool isFree = drawing->mutexChangeTryLock(), isDone = isFree && followNames();
    if (isFree) drawing->mutexChangeUnlock();
    if (!isDone) return QTimer::singleShot(200, this, &netListModule::followSoon);
    emit newCells();
}

// The same for cells that were made for sheets, which have gone since: they go as well when nobody has used them.
bool netListModule::dropCells() {
    const schematic* const partner = project::schematicBeside(raziveWindow);
    if (!partner || sheetCells.isEmpty()) return false;
    QSet<QString> gone = sheetCells;
    for (const sheetList* node = partner->drawing->firstSheet; node; node = node->nextSheet)
        gone.remove(node->thisSheet->sheetName);
    sheetCells -= gone;
    QList<cell*> unused;
    for (const QString& name : std::as_const(gone)) {
        cell* const c = drawing->findCell(name);
        if (c && !c->firstElement && !drawing->depend(c)) unused += c;
    }
    if (!unused.isEmpty()) drawing->deleteCells(unused);
    return !unused.isEmpty();
}

// As a schematic begins, until somebody draws on it.
static bool isBlank(const QString& sheet, razive* layout) {
    const schematic* const partner = project::schematicBeside(layout);
    const auto* const drawn = partner && sheet == u"noname" ? partner->drawing->findSheet(sheet) : nullptr;
    return drawn && !drawn->firstElement;
}

// Takes both locks, and makes the cell of a sheet the current one. A change that comes too early comes once more.
bool netListModule::openSheet(const QString& sheet, bool isShown) {
    renewPlaceStatusSoon();
    if (drawing->mutexChangeTryLock()) {  // else catchUp() comes, and the user has nothing to wait for
        const bool areRenamed = !renamedSheets.isEmpty(), isFollowing = followNames();
        const unsavedMark mark(*drawing);
        // The first sheet takes over an untouched design; others get a cell of their own.
        const bool isUntouched = !drawing->firstCell->nextCell && drawing->currentCell->cellName == u"noname";
        const bool isThere = drawing->existCellname(sheet), hasCell = isThere || !isBlank(sheet, raziveWindow);
        const bool isNew = isFollowing && hasCell && !isThere && !isUntouched;
        if (isNew) {
            drawing->addCell(sheet);
            sheetCells += sheet;
        }
        const bool areFewer = isShown && dropCells();
        drawing->mutexChangeUnlock();
        if (isNew || areFewer || areRenamed) emit newCells();
        if (isFollowing && hasCell && (isShown || isUntouched)) drawing->forceCellGui(sheet);
        if (isFollowing && lockChange()) return true;
    }
    if (missedSheets.isEmpty()) QTimer::singleShot(200, this, &netListModule::catchUp);
    missedSheets[sheet];
    isBehind = true;
    return false;
}

// The sheets tell again what they have told too early. Placements of back then may be gone. A bundle
// opens with the cell of its layout, whatever sheet it shows.
void netListModule::catchUp() {
    schematic* const partner = project::schematicBeside(raziveWindow);
    schematicDisplay* const d = partner ? partner->drawing : nullptr;
    QString shown;
    if (d && !missedSheets.isEmpty()) {
        const bool isFree = drawing->mutexChangeTryLock();
        if (isFree) {
            shown = drawing->currentCell->cellName;  // another file may replace it at any other time
            drawing->mutexChangeUnlock();
        }
        if (!isFree || !d->mutexChangeTryLock()) return QTimer::singleShot(200, this, &netListModule::catchUp);
    }
    const auto missed = std::exchange(missedSheets, {});
    isBehind = false;
    if (!d || missed.isEmpty()) return;
    const auto follow = [&](sheet* s) {
        if (!s) return;
        const QString name = s->sheetName;
        if (!openSheet(name)) {
            missedSheets[name] = missed.value(name);
            return;
        }
        unlockChange();
        std::vector<std::pair<QString, componentPlacement*>> changed;
        for (const missedDevice& device : missed.value(name))
            if (sElement* const now = device.now.isEmpty() ? nullptr : s->findDevicename(device.now))
                changed.emplace_back(device.known, static_cast<componentPlacement*>(now));
            else
                changeDevice(name, device.known, nullptr);
        if (lockChange()) {
            for (sElement* e : s->elements())  // some may have gone and come back meanwhile
                if (auto* const device = e->isDevice() ? static_cast<componentPlacement*>(e) : nullptr;
                    device && drawing->aside.contains(device->identity))
                    changed.emplace_back(device->devicename, device);
            unlockChange();
        }
        for (const auto& [known, device] : changed) changeDevice(name, known, device);
        s->rebuildNetList();
        setNetlist(name, &s->netlist);
    };
    for (const QString& name : missed.keys())
        if (name != d->currentSheet->sheetName) follow(d->findSheet(name));
    follow(d->currentSheet);  // the last one is shown
    if (d->cameWithLayout && !d->modified() && drawing->existCellname(shown)) drawing->setCellGui(shown);
    d->mutexChangeUnlock();
    d->paint();
}

void netListModule::updateBlocks(netList* ofSheet, const QString& format) const {
    schematic* const partner = project::schematicBeside(raziveWindow);
    if (!partner || !partner->drawing->mutexChangeTryLock()) return;
    if (sheet* s = partner->drawing->findSheet(ofSheet->cellname)) {
        partner->drawing->updateBlocks(s, format);
        ofSheet->nodeWords = s->netlist.nodeWords;
        ofSheet->deviceWords = s->netlist.deviceWords;
    }
    partner->drawing->mutexChangeUnlock();
    partner->drawing->paint();  // the lock has ended a paint
}

// The values of drawn devices, also in the cells that the layout places.
static void checkValues(const netList& n, netListStore& netlists, QSet<const netList*>* known, netlistGaps* gaps) {
    *known += &n;
    for (const netListDevice& device : n.devices) {
        if (device.libcomponent) {
            componentPlacement drawn;
            drawn.comp = device.libcomponent;
            drawn.parameters = device.parameters;
            gaps->checkValues(drawn, n.cellname + '/' + device.devicename, nullptr);
        } else if (const netList* placed = netlists.find(n.origin, device.cellname);
                   placed && !known->contains(placed)) {
            checkValues(*placed, netlists, known, gaps);
        }
    }
}

netlistGaps netListModule::gapsOf(const netList& n, const QString& format) {
    if (n.origin == netList::extracted && (format == u"spice" || format == u"qucs")) {
        netlistGaps drawn;
        QSet<const netList*> known;
        checkValues(n, netlists, &known, &drawn);
        return {.partial = drawn.partial};  // sheets tell the others
    }
    schematic* const partner = n.origin == netList::schematic ? project::schematicBeside(raziveWindow) : nullptr;
    if (!partner || !partner->drawing->mutexReadTryLock()) return {};
    sheet* const s = partner->drawing->findSheet(n.cellname);
    const netlistGaps gaps = s ? partner->drawing->gapsOfNetlist(s, format) : netlistGaps();
    partner->drawing->mutexReadUnlock();
    return gaps;
}

void netListModule::renameSheet(QString before, QString now) {
    tell("renameSheet");
    ageFindings();
    renamedSheets[now] = renamedSheets.contains(before) ? renamedSheets.take(before) : before;
    if (missedSheets.contains(before)) missedSheets[now] = missedSheets.take(before);
    if (openSheet(now, false)) unlockChange();
}

// --- Whole netlists ---

void netListModule::setNetlist(QString cellname, netList* n) {
    tell("setNetlist");
    pendingSource = netList::schematic;
    // When all sheets tell theirs, the layout stays where it is until the shown one does.
    const schematic* const partner = project::schematicBeside(raziveWindow);
    const bool isShown = !partner || partner->drawing->currentSheet->sheetName == cellname;
    if (!openSheet(cellname, isShown && !staysInCell)) return;
    errorreport report;
    report.setTitle(tr("Changing Netlist %1").arg(cellname));
    netList copy = *n;
    copy.cellname = cellname;
    copy.origin = netList::schematic;
    const netList* const known = getSchematicNetList(cellname);
    const netList before = known ? *known : netList();
    netList* list = netlists.set(std::move(copy));
    if (known) placeStatusCheck(list);
    drawnDevices drawn(*this, report, cellname, !sheetsLackPlugIn);
    const auto changed = followRules(netlists, list, before, drawn);
    if (!changed.empty()) {
        const keptView view(*drawing);
        drawing->setCell(cellname);
        std::vector<deviceChange> changes;
        for (const changedDevice& device : changed) {
            changes.push_back(drawn.changeOf(device.now));
            changes.back().before = device.nameBefore;
            if (!device.hasOtherCell) changes.back().shown = nullptr;
        }
        drawing->followDevices(changes);
    }
    // A window that opens tells again what is known.
    if (!netlists.holds(list) || !isSame(before, *list)) ageFindings();
    sheetsLackPlugIn = !isShown && (sheetsLackPlugIn || drawn.lackPlugIn());  // the shown one comes last
    setCurrentNetlist();
    if (netlists.current == list) {
        rebuild();
        renewHeldDevice();
    }
    unlockChange();
    if (drawn.hasOlder && partner)
        emit partner->worker->showMessage(
            tr("Devices may be drawn by an older macro. OK in Edit Component draws them anew, without what "
               "was drawn in their cells since."));
    if (!n->devices.isEmpty()) report.showReport();
}

// The devices stay, with their cells, and take the new connections. New ones have come by changeDevice(), so that those
// that are not there are ignored ones.
void netListModule::setNetlistConnections(QString cellname, netList* n) {
    tell("setConnections");
    ageFindings();
    if (!openSheet(cellname)) return;
    netList* list = missedSheets.contains(cellname) ? nullptr : getSchematicNetList(cellname);
    if (list) {
        list->nodes = n->nodes;
        list->nodeCounter = n->nodeCounter;
        std::vector<qsizetype> gone;
        for (qsizetype i = 0; i < list->devices.size(); i++) {
            const int now = n->getDeviceNum(list->devices[i].devicename);
            if (now < 0) {
                gone.push_back(i);
                continue;
            }
            list->devices[i].connections = n->devices[now].connections;
            list->devices[i].placement = n->devices[now].placement;
            list->devices[i].identity = n->devices[now].identity;
        }
        list->devices.remove(gone);
        list->parts.clear();
        for (const netListDevice& device : n->devices)
            if (list->devices.named(device.devicename) < 0) list->parts.push_back(device);
        if (list == netlists.current) {
            rebuildNodeList();
            renewHeldDevice();
        }
    }
    unlockChange();
    if (!list) setNetlist(cellname, n);
}

// --- Single devices ---

// A change that came too early.
void netListModule::noteMissed(const QString& devicename, const componentPlacement* placement,
                               std::vector<missedDevice>* devices) {
    const QString now = placement ? placement->devicename : QString();
    const auto isIt = [&](const missedDevice& d) {
        return placement ? d.identity == placement->identity : d.now == devicename;
    };
    const auto noted = std::ranges::find_if(*devices, isIt);
    if (noted != devices->end())
        noted->now = now;
    else if (!std::ranges::count(*devices, devicename, &missedDevice::known))  // else it is new, with that name
        devices->push_back({placement ? placement->identity : 0, devicename, now});
}

// In place of the device of the name. Nothing: that one goes.
static void replaceDevice(netList* list, const QString& devicename, std::optional<netListDevice> device) {
    const int place = list->getDeviceNum(devicename);
    if (device && place >= 0) {
        list->devices[place] = std::move(*device);
    } else if (device) {
        list->devices.append(std::move(*device));
    } else if (place >= 0) {
        list->devices.removeAt(place);
    }
}

static bool places(cell* around, const QString& device) {
    for (element* e : around->elements())
        if (places(e, device)) return true;
    return false;
}

static netListDevice asOnSheet(netListDevice device, componentPlacement* placement) {
    device.devicename = placement->devicename;
    device.placement = placement;
    device.identity = placement->identity;
    device.libcomponent = placement->comp;
    device.parameters = placement->getParsedParameter();
    return device;
}

// Whether the layout places the device with other values.
static bool isOutdated(const layoutDesign& design, const netListDevice& device) {
    const designFolder folder(design.files.own());
    cell* const around = design.currentCell;
    for (element* e : around->elements())
        if (places(e, device.devicename) && !standsForShapes(e) && !haveSameValues(placedDevice(e), device))
            return true;
    return false;
}

// The device of the sheet, whatever its name was. One of a file that was opened again is known by that only.
static qsizetype findKnown(const netListDevices& devices, const componentPlacement* placement, const QString& name) {
    const qsizetype named = devices.named(name);
    if (!placement || (named >= 0 && devices[named].identity == placement->identity)) return named;
    const auto known = std::ranges::find(devices, placement->identity, &netListDevice::identity);
    return known == devices.end() ? named : known - devices.begin();
}

// For the layout, too. Another device that has the name still gets its own one next: until then it has the one that is
// free now.
static std::vector<deviceChange> rename(netListDevices& devices, qsizetype place, const QString& now) {
    const QString before = devices[place].devicename;
    std::vector<deviceChange> changes{{devices[place].identity, before, now}};
    const qsizetype other = before == now ? -1 : devices.named(now);
    devices.rename(place, now);
    if (other >= 0) {
        changes.push_back({devices[other].identity, now, before});
        devices.rename(other, before);
    }
    return changes;
}

void netListModule::changeDevice(QString cellname, QString devicename, componentPlacement* placement) {
    tell("changeDevice");
    if (!openSheet(cellname)) {
        ageFindings();
        return noteMissed(devicename, placement, &missedSheets[cellname]);
    }
    netList* list = getSchematicNetList(cellname);
    const qsizetype known = list ? findKnown(list->devices, placement, devicename) : -1;
    netListDevice before = known < 0 ? netListDevice() : list->devices[known];
    if (list && known < 0 && !placement)  // the layout may place it all the same, as where its library is missing
        for (const netListDevice& part : list->parts)
            if (part.devicename == devicename) before.identity = part.identity;
    std::optional<netListDevice> device;
    if (placement) device = asOnSheet(before, placement);
    // The user may have linked it to a cell of his own, which stays as long as the values do.
    const bool keepsCell = placement && before.identity == placement->identity && haveSameValues(before, *device) &&
                           !isOutdated(*drawing, before);
    if (keepsCell && before.devicename == device->devicename) {
        list->devices[known].placement = placement;
        return unlockChange();
    }
    ageFindings();
    if (!list) {
        netList empty;
        empty.cellname = cellname;
        empty.origin = netList::schematic;
        list = netlists.set(std::move(empty));
        setCurrentNetlist();
    }
    errorreport report;
    report.setTitle(tr("Changing Netlist Device \"%1\" (%2)").arg(devicename, cellname));
    const QString now = placement ? QString(placement->devicename) : QString();
    if (known >= 0 && placement)
        drawing->followDevices(rename(list->devices, known, now));
    else if (drawing->existCellname(cellname))  // a sheet that is empty again may have none
        drawing->followDevices({{placement ? placement->identity : before.identity, devicename, now}});
    if (placement && !keepsCell) {
        // Who replaces a component wants the cell of the new one, also where another library calls it the same.
        if (before.libcomponent != device->libcomponent) before.drawnBy = {};
        drawnDevices drawn(*this, report, cellname, !deviceCells::userKnowsLack());
        const int result = drawn.findCell(&*device, known < 0 ? nullptr : &before);
        if (result != deviceCells::resolved) placement->cellname.clear();  // that cell was for its old values
        if (result == deviceCells::resolved) {
            const deviceChange change = drawn.changeOf(*device);
            const bool isPlaced = places(drawing->currentCell, now);
            if (!isPlaced || isOutdated(*drawing, *device)) drawing->followDevices({change});
            if (isPlaced) {
                device->status = netListDevice::placed;
                if (drawing->currentCell->wouldCycle(change.shown))
                    report.addItem(tr("A cell can't be placed in itself"), severity::error, device->cellname);
            }
        }
        if (result == deviceCells::ignored) device.reset();
    }
    if (netlists.holds(list)) {
        replaceDevice(list, placement ? now : devicename, std::move(device));
        if (list == netlists.current) rebuildPlaceList();
    }
    unlockChange();
    report.showReport();
    drawing->paint();
}
