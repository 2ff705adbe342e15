/*
 * Gives layout cells to the open devices of a netlist. The constructor reads the libraries once;
 * findCells() then asks the components, if the setup wants it, next each library in turn, its
 * catalogue before its rules, and last the cells drawn in the design. A device that is found is
 * left out of later passes, so the earlier source wins. Macros run on the way may delete the
 * netlist, which is why it is looked up again between the passes. needDevice() goes another way:
 * it gives an offered cell to the open devices that fit it.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/deletedParts.h"
#include "design/layoutDesign.h"
#include "netlist/calledCircuits.h"
#include "netlist/comparison/drawnNames.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/spiceValue.h"
#include "netlist/netListModule.h"
#include "netlist/placing/libraryRun.h"
#include "netlist/placing/missingCells.h"
#include "setup/errorreport.h"
#include "setup/netLibrary.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QFile>
#include <QFileInfo>

#include <utility>

// --- What the libraries hold ---

// A catalogue lists its cells in lines such as "inv_x1 C".
static QStringList cellsOfCatalogue(const QString& text) {
    QStringList cells;
    for (const QString& line : QString(text).remove(u'\r').split(u'\n')) {
        // A line must have just two fields with one blank between: "inv_x1  C" with two blanks
        // splits into three and is passed over.
        const QStringList fields = line.split(u' ');
        if (fields.size() == 2 && fields[1] == u"C") cells += fields[0];
    }
    return cells;
}

libraryRun::libraryRun(netListModule& t, errorreport& r) : tool(t), report(r), cells(t, r) {
    // Relies on the order of the types in netLibrary: those after allianceCatalogue are not read
    // here.
    for (const netLibrary& entry : netLibrary::inUse())
        if (entry.type <= netLibrary::allianceCatalogue) read(entry);
}

void libraryRun::read(const netLibrary& entry) {
    QFile file(entry.name);
    // A library that can't be opened is reported and adds no entry; the constructor goes on with
    // the next one.
    if (!openToRead(file))
        return report.addItem(netListModule::tr("Can not open File ") + '"' + entry.name + '"', severity::fatal);
    const QString text = QString::fromUtf8(file.readAll());
    const bool isCatalogue = entry.type == netLibrary::allianceCatalogue;
    // A catalogue gets no rules and another library no catalogue, so findCells() can take both
    // steps for each entry without asking for its type.
    libraries.push_back({.from = {.folder = QFileInfo(entry.name).absolutePath(), .trusted = !entry.received},
                         .rules = libraryRules(isCatalogue ? QString() : text),
                         .catalogue = isCatalogue ? cellsOfCatalogue(text) : QStringList()});
}

// --- Components by the type of a device ---

// "inv_x4": the component "inv", four times as strong.
libraryRun::componentOfType libraryRun::findStronger(const QString& type) {
    // The markers with an underscore come first, or "inv_x4" would be cut into "inv_" and "4". As
    // it is, "_x" is found at 3, the name is "inv", the factor 4, and the result "inv output=X4"
    // with the strength "X4".
    qsizetype at = -1;
    int length = 0;
    for (const char* marker : {"_x", "_X", "x", "X"}) {
        if (at >= 0) break;
        at = type.lastIndexOf(QLatin1String(marker));
        length = int(qstrlen(marker));
    }
    bool isNumber = false;
    // A marker at the very start leaves no name, and one without a number behind it, as in "fox",
    // is part of the name; both give no component.
    const int factor = at > 0 ? type.mid(at + length).toInt(&isNumber) : 0;
    if (!isNumber) return {};
    const QString strength = 'X' + QString::number(factor);
    for (const QString& name : {type.left(at), type.left(at).toUpper()})
        if (component* found = components::findComponent(name, ""))
            return {found, name + " output=" + strength, strength};
    return {};
}

libraryRun::componentOfType libraryRun::findComponent(const QString& type) {
    if (component* found = components::findComponent(type, "")) return {found, type};
    if (component* found = components::findComponent(type.toUpper(), "")) return {found, type.toUpper()};
    // For "nch w=2u" the component is looked up as "nch", but the whole type is kept as the cell
    // name, with its parameters. Without a blank the loop finds nothing, since the type was tried
    // above.
    const qsizetype blank = type.indexOf(u' ');
    const QString name = type.left(blank);
    for (const QString& written : {name, name.toUpper(), name.toLower()})
        if (component* found = blank > 0 ? components::findComponent(written, "") : nullptr) return {found, type};
    return findStronger(blank > 0 ? type.left(blank) : type);
}

int libraryRun::useComponent(netListDevice* device) {
    const QString type = device->cellname;
    auto known = components.find(type);
    // A type without a component is remembered too, so each type is searched for once in a run.
    if (known == components.end()) known = components.emplace(type, findComponent(type)).first;
    const componentOfType& c = known->second;
    if (!c.found) return deviceCells::noRule;
    // The component's rules see the device under its new name. Unless it was a netlist's call, it
    // keeps component, name and strength even if no rule resolves it, and the later passes work
    // with those.
    const netListDevice before = *device;
    device->libcomponent = c.found;
    device->cellname = c.cellname;
    if (!c.strength.isEmpty()) device->strength = c.strength;
    const int result = cells.apply(c.found, device);
    // The call of a sub-circuit that is there stays one.
    if (result != deviceCells::resolved && before.status == netListDevice::isNetlist) *device = before;
    return result;
}

// "M1 d g s b nch w=2u" is a device of the component "nch". For one that is placed, a macro would draw the cell anew,
// in which the user may have drawn.
int libraryRun::useModel(netListDevice* device) {
    if (!isSpiceElement(*device) || placed.contains(device->devicename)) return deviceCells::noRule;
    // Works on a copy: unless the model is resolved, the device stays the element it was, and
    // after noRule findCells() tries useComponent() on it unchanged.
    netListDevice own = *device;
    own.cellname = device->cellname.mid(2);
    own.parameters = spiceParameters(own.cellname);
    const int result = useComponent(&own);
    if (result == deviceCells::resolved) *device = std::move(own);
    return result;
}

// --- The passes over a netlist ---

// Asks for each open device. A rule may run a macro, which may load other netlists: the answer is written back if the
// device is still there. Devices that are to be ignored leave the netlist.
void libraryRun::eachOpenDevice(netList* list, const std::function<int(netListDevice*)>& apply) {
    // Only noted in the loop and removed after it, so that the indices stay right meanwhile.
    std::vector<qsizetype> ignored;
    for (qsizetype i = 0; i < list->devices.size(); i++) {
        if (list->devices[i].status >= netListDevice::found) continue;
        // A copy, because a macro run by apply() may change or delete the list that a reference
        // would point into.
        netListDevice device = list->devices[i];
        const unsigned before = deletedParts;
        const int result = apply(&device);
        // The list may be gone itself, so it is looked up before its devices are touched.
        if (deletedParts != before && (!tool.netlists.holds(list) || i >= list->devices.size())) return;
        // Another device may have moved to this index; the answer isn't meant for that one.
        if (list->devices[i].devicename != device.devicename) continue;
        const bool isCall = device.isOrdered || list->devices[i].status == netListDevice::isNetlist;
        // The called name is taken from the entry in the list, which still has the old cell name;
        // the copy already has the new one.
        if (isCall && list->devices[i].cellname != device.cellname) {
            device.called = list->devices[i].netlistName();
            device.libraryCell = device.cellname;
        }
        if (result == deviceCells::ignored)
            ignored.push_back(i);
        else
            list->devices[i] = std::move(device);
    }
    // Must come before the removal, which makes the indices invalid.
    if (list->origin == netList::loaded)
        for (qsizetype i : ignored) list->parts.push_back(list->devices[i]);
    list->devices.remove(ignored);
}

// Each cell of a catalogue has a file of its own beside it.
void libraryRun::useCatalogue(const library& l, netList& list) {
    QSet<QString> needed;
    // A device without a cell name asks for a cell named like itself.
    for (const netListDevice& device : list.devices)
        if (device.status < netListDevice::isNetlist)
            needed.insert(device.cellname.isEmpty() ? device.devicename : device.cellname);
    for (const QString& name : l.catalogue) {
        if (!needed.contains(name)) continue;
        const QString file = l.from.folder + '/' + name;
        if (!cells.exists(name)) {
            QString found = file;
            // The last ending that exists wins: with "inv_x1.ap" and "inv_x1.cif" the second is
            // read. With none of them, the bare name is tried.
            for (const char* ending : {".ap", ".gds", ".cif"})
                if (QFile::exists(file + ending)) found = file + ending;
            cells.importFile(found, l.from);
            // importFile() returns nothing, so only a second look at the design tells whether the
            // file had the cell.
            if (cells.exists(name))
                report.addItem(netListModule::tr("use Cell"), severity::information, file);
            else
                report.addItem(netListModule::tr("Library file does not contain cell"), severity::strongWarning, name);
        }
        if (cells.exists(name)) list.needCell(name);
    }
}

void libraryRun::findCells(netList* list) {
    // Also makes the list current again, since a macro may have switched to another one; if it is
    // gone, no netlist is current.
    const auto isThere = [&] {
        const bool there = list && tool.netlists.holds(list);
        tool.netlists.current = there ? list : nullptr;
        return there;
    };
    if (!isThere()) return;
    // Has to be set before the first pass, as useModel() leaves placed devices alone.
    placed = placedDevices(tool.design(), list->cellname);
    if (setup::netListImportUseComponentLibrary)
        eachOpenDevice(list, [&](netListDevice* device) {
            const int result = useModel(device);
            // Only noRule leads on to the component of the whole type; a model that failed or is
            // ignored keeps that answer.
            return result == deviceCells::noRule ? useComponent(device) : result;
        });
    for (library& l : libraries) {
        if (!isThere()) return;
        useCatalogue(l, *list);
        eachOpenDevice(list, [&](netListDevice* device) { return cells.apply(l.rules, l.from, device); });
    }
    if (!isThere()) return;
    drawnNames drawn(false);
    // Runs after the libraries, so that cells they brought count as well. Empty cells are left
    // out.
    for (const cell* c : cellWalk(tool.design().firstCell))
        if (c->firstElement) drawn.add(c->cellName);
    eachOpenDevice(list, [&drawn](netListDevice* device) {
        const QString used = layoutCellOf(*device), there = drawn.of(used);
        // Only an ordered device whose cell is drawn under another spelling goes on;
        // eachOpenDevice() then stores that spelling as its libraryCell.
        if (!device->isOrdered || device->status == netListDevice::isNetlist || there == used)
            return deviceCells::noRule;
        device->cellname = there;  // "M1 d g s b NCH" may be the cell "nch"
        return deviceCells::resolved;
    });
    // Other states stay, such as that of a call whose sub-circuit is there.
    for (netListDevice& device : list->devices)
        if (device.status == netListDevice::notChecked) device.status = netListDevice::notFound;
}

void netListModule::loadLibrary(errorreport* report) {
    libraryRun libraries(*this, *report);
    findCells(libraries, netlists.current);
}

void netListModule::findCells(libraryRun& libraries, netList* list) {
    // A macro may load a netlist and come here again. The inner call then finds true and puts true
    // back, so the flag falls only when the outermost one ends.
    const bool outerBusy = std::exchange(libraryBusy, true);
    libraries.findCells(list);
    libraryBusy = outerBusy;
}

bool netListModule::needDevice(const netListDevice& offered, errorreport* report) {
    bool needed = false;
    if (!netlists.current) return needed;
    for (netListDevice& device : netlists.current->devices) {
        // The offered device's name serves as the condition. All open devices that fit get the
        // cell, not just the first.
        if (device.status >= netListDevice::found || !device.canUse(offered.devicename)) continue;
        device.status = netListDevice::found;
        device.cellname = offered.cellname;
        // A different number of pins only gives a warning; the device counts as found all the
        // same.
        if (device.connectionsCount() != offered.connectionsCount())
            report->addItem(tr("Number of connections does not match"), severity::strongWarning, device.devicename);
        device.nameOpenPins(offered.getConnectionNames());
        needed = true;
    }
    return needed;
}
