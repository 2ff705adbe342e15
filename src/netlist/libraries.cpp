/*
 * Gives the open devices of the current netlist their layout cells. loadLibrary first tries the
 * components that match the type of a device, if the setup wants that, and then each library in
 * use, in their order. Rule libraries go through eachOpenDevice, catalogues through useCatalogue,
 * which imports cell files. A device that reaches the status "found" is passed over by later
 * rules, so earlier sources win. Rules may run macros that replace netlists, so the list is looked
 * up again in the store before it is used further.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/deletedParts.h"
#include "netlist/deviceCells.h"
#include "netlist/netLibrary.h"
#include "netlist/netListModule.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>

#include <utility>

// Layout cells for the devices of netlists, out of libraries.

static bool isOpen(const netListDevice& device) { return device.status < netListDevice::found; }

static QString folderOf(const QString& fileName) { return QFileInfo(fileName).absolutePath(); }

// --- Components by the type of a device ---

namespace {

struct componentOfType {
    component* found = nullptr;
    QString cellname;  // under which it was found
    QString strength;  // "X4" of a cell that is made four times as strong
};

// "inv_x4": the component "inv", four times as strong.
componentOfType findStronger(const QString& type) {
    // The markers with an underscore come first: with "x" alone, "inv_x4" would be split into
    // "inv_" and "4".
    qsizetype at = -1;
    int length = 0;
    for (const char* marker : {"_x", "_X", "x", "X"}) {
        if (at >= 0) break;
        at = type.lastIndexOf(QLatin1String(marker));
        length = int(qstrlen(marker));
    }
    bool isNumber = false;
    // A marker at the very start leaves no name, and text behind it that isn't a number means no
    // strength: "mux" has an "x" but nothing after it.
    const int factor = at > 0 ? type.mid(at + length).toInt(&isNumber) : 0;
    if (!isNumber) return {};
    const QString strength = 'X' + QString::number(factor);
    // "inv_x4" is looked up as "inv" and then as "INV". If "inv" is found, the cell name becomes
    // "inv output=X4" and the strength "X4".
    for (const QString& name : {type.left(at), type.left(at).toUpper()})
        if (component* found = components::findComponent(name, ""))
            return {found, name + " output=" + strength, strength};
    return {};
}

// Goes from the exact to the vague: the whole type, the type in capitals, the part before the
// first blank, and last a strength at its end. For "inv w=2" the component "inv" is found, but the
// whole text stays the cell name.
componentOfType findComponent(const QString& type) {
    if (component* found = components::findComponent(type, "")) return {found, type};
    if (component* found = components::findComponent(type.toUpper(), "")) return {found, type.toUpper()};
    const qsizetype blank = type.indexOf(u' ');
    if (blank > 0)
        if (component* found = components::findComponent(type.left(blank), "")) return {found, type};
    return findStronger(blank > 0 ? type.left(blank) : type);
}

}  // namespace

// --- The passes over the current netlist ---

// Asks for each open device. A rule may run a macro, which may load other netlists: the answer is written back if the
// device is still there. Devices that are to be ignored leave the netlist.
static void eachOpenDevice(netListStore& netlists, const std::function<int(netListDevice*)>& apply) {
    // Kept in a variable, since a macro may make another netlist the current one during the loop.
    netList* const list = netlists.current;
    if (!list) return;
    std::vector<qsizetype> ignored;
    for (qsizetype i = 0; i < list->devices.size(); i++) {
        if (!isOpen(list->devices[i])) continue;
        // The rule works on a copy, because a reference into the list could dangle once a macro
        // has changed the netlists.
        netListDevice device = list->devices[i];
        const unsigned before = deletedParts;
        const int result = apply(&device);
        // The store is asked only if deletedParts has moved, so the usual case stays cheap. If the
        // list is gone or has become too short, the pass ends without writing anything back.
        if (deletedParts != before && (!netlists.holds(list) || i >= list->devices.size())) return;
        // Another device may stand at this place by now; the answer isn't meant for that one.
        if (list->devices[i].devicename != device.devicename) continue;
        if (result == deviceCells::ignored)
            ignored.push_back(i);
        else
            list->devices[i] = std::move(device);
    }
    list->devices.remove(ignored);
}

// Looks up each type and reads the rules of each component once, however many devices share them.
// Types without a component are remembered too.
static void useComponents(netListStore& netlists, deviceCells& cells) {
    QHash<QString, componentOfType> known;
    std::map<component*, libraryRules> rules;
    eachOpenDevice(netlists, [&](netListDevice* device) -> int {
        const QString type = device->cellname;
        if (!known.contains(type)) known.insert(type, findComponent(type));
        const componentOfType c = known.value(type);
        if (!c.found) return deviceCells::noRule;
        // The component stays with the device even if its rules resolve no cell.
        device->libcomponent = c.found;
        device->cellname = c.cellname;
        // The strength also becomes a parameter: "inv_x4" gives the device output = "X4".
        if (!c.strength.isEmpty()) {
            device->parameters.emplace_back().name = "output";
            device->parameters.last().stringValue = c.strength;
        }
        const QString library = c.found->getLibrary();
        const int before = device->status;
        libraryRules& own = rules.try_emplace(c.found, c.found->razive).first->second;
        const int result = cells.apply(own, folderOf(library), device, library != "-internal-");
        // The call of a sub-circuit that is there stays one.
        if (result != deviceCells::resolved && before == netListDevice::isNetlist) device->cellname = type;
        return result;
    });
}

static bool readLibrary(const QString& fileName, errorreport* report, QString* text) {
    QFile file(fileName);
    if (file.open(QIODevice::ReadOnly)) {
        *text = QString::fromUtf8(file.readAll());
        return true;
    }
    report->addItem(netListModule::tr("Can not open File ") + '"' + fileName + '"', severity::fatal);
    return false;
}

// A catalogue lists its cells in lines such as "inv_x1 C"; each has a file of its own beside it.
static void useCatalogue(const QString& text, const QString& folder, netListStore& netlists, deviceCells& cells,
                         errorreport* report) {
    if (!netlists.current) return;
    // Only the cells that devices still lack are worth importing. A device without a cell name is
    // looked up by its own name.
    QSet<QString> needed;
    for (const netListDevice& device : netlists.current->devices)
        if (device.status < netListDevice::isNetlist)
            needed.insert(device.cellname.isEmpty() ? device.devicename : device.cellname);
    for (const QString& line : QString(text).remove(u'\r').split(u'\n')) {
        const QStringList fields = line.split(u' ');
        // The line has to be split into exactly two fields: "inv_x1 C" counts, but a second blank
        // makes a third field and the line is passed over.
        if (fields.size() != 2 || fields[1] != u"C" || !needed.contains(fields[0])) continue;
        const QString file = folder + '/' + fields[0];
        // A cell that the design already has isn't imported over.
        if (!cells.exists(fields[0])) {
            QString found = file;
            // The last file that exists is taken, so ".cif" goes before ".gds" and that before
            // ".ap". Without any of them the plain name is tried.
            for (const char* ending : {".ap", ".gds", ".cif"})
                if (QFile::exists(file + ending)) found = file + ending;
            cells.importFile(found);
            if (cells.exists(fields[0]))
                report->addItem(netListModule::tr("use Cell"), severity::information, file);
            else
                report->addItem(netListModule::tr("Library file does not contain cell"), severity::strongWarning,
                                fields[0]);
        }
        if (cells.exists(fields[0])) netlists.current->needCell(fields[0]);
    }
}

void netListModule::loadLibrary(errorreport* report) {
    // The old value is put back at the end, so that a load inside another one doesn't clear the
    // flag too early.
    const bool outerBusy = std::exchange(libraryBusy, true);
    netList* const list = netlists.current;
    deviceCells cells(*this, *report);
    if (list && setup::netListImportUseComponentLibrary) useComponents(netlists, cells);
    for (const netLibrary& library : netLibrary::inUse()) {
        QString text;
        // A library that can't be read is reported and skipped; the others still get their turn.
        if (library.type > netLibrary::allianceCatalogue || !readLibrary(library.name, report, &text)) continue;
        const QString folder = folderOf(library.name);
        // A macro of the library before may have changed the current netlist or deleted this one.
        // With null, both kinds of library do nothing.
        netlists.current = netlists.holds(list) ? list : nullptr;
        if (library.type == netLibrary::allianceCatalogue) {
            useCatalogue(text, folder, netlists, cells, report);
            continue;
        }
        libraryRules rules(text);
        eachOpenDevice(netlists,
                       [&](netListDevice* device) { return cells.apply(rules, folder, device, !library.received); });
    }
    netlists.current = netlists.holds(list) ? list : nullptr;
    // Only after the last library is it certain that a device has no cell, so notChecked becomes
    // notFound here.
    if (netlists.current)
        for (netListDevice& device : netlists.current->devices)
            if (device.status == netListDevice::notChecked) device.status = netListDevice::notFound;
    libraryBusy = outerBusy;
}
