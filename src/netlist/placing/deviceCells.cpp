/*
 * Finds or makes the layout cell of a device by the library rule that fits it, and gives the
 * device the cell's name and names for its pins. apply() picks the rule and hands it on by its
 * section: to import a file, run a macro, ask OpenAccess or fill in a package. These methods end
 * in use() once they have a cell. They take the words of a rule one after another, so the order of
 * their reads is the format of the rule. Where a rule comes from decides whether its macros run
 * and which files it may read.
 */
#include "netlist/placing/deviceCells.h"

#include "app/project.h"
#include "components/component.h"
#include "components/components.h"
#include "database/bottomUp.h"
#include "database/cell.h"
#include "database/cellContent.h"
#include "database/cellList.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "drawing/keptView.h"
#include "fileio/fileFormat.h"
#include "fileio/filegeneral.h"
#include "layoutwindow/razive.h"
#include "macro/macro.h"
#include "macro/macroFiles.h"
#include "netlist/files/netListLines.h"
#include "netlist/netListModule.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaView.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QRegularExpression>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <mutex>
#include <utility>

// A colon as the second character marks a drive, so C:/lib/a stays as it is, while a in /lib
// becomes /lib/a.
static QString pathIn(const QString& directory, const QString& name) {
    const bool absolute = name.startsWith(u'/') || name.indexOf(u':') == 1;
    return absolute ? name : directory + '/' + name;
}

// A rule on its way to one device. It refers to the rule and its origin without owning them, so it
// must not outlive the apply() that makes it. Reading uses up the fields: what next() has taken,
// rest() no longer gives.
struct deviceCells::call {
    const libraryRules::rule& rule;
    netListWords fields;
    const origin& from;
    netListDevice* device;

    QStringList rest() {
        QStringList words;
        while (!fields.atEnd()) words += fields.next();
        return words;
    }
    QString path(const QString& name) const { return pathIn(from.folder, name); }
};

// Since a report has said that the plug-in is missing.
static std::atomic<bool> isLackKnown = false;

bool deviceCells::userKnowsLack() { return isLackKnown; }

deviceCells::deviceCells(netListModule& tool, errorreport& report, bool tellsLack)
    : tool(tool), report(report), tellsLack(tellsLack) {}
// The design hears of all new cells once, when the work on the devices is over, not after each of
// them.
deviceCells::~deviceCells() {
    if (hasMade) tool.design().cellsChanged();
}

// A snapshot by address. What is not in it after an import or a macro is new, whatever its name.
static QSet<cell*> cellsOf(const layoutDesign& design) {
    QSet<cell*> all;
    for (cell* c : cellWalk(design.firstCell)) all.insert(c);
    return all;
}

// Takes the design as changed without comparing, because an import or a macro doesn't say here
// which cells it has made.
void deviceCells::findMade() {
    hasMade = true;
    cellnames = tool.design().cellNames();
}

// The names are fetched once and kept. Code that adds or renames a cell has to insert the new name
// or call findMade(), or else a later device would not find the cell.
bool deviceCells::exists(const QString& cellname) {
    if (cellnames.isEmpty()) cellnames = tool.design().cellNames();
    return cellnames.contains(cellname);
}

// A schematic asks with each change; the user is told once.
static void tellRefused(errorreport& report, const QString& file,
                        const QString& text = netListModule::tr("Macros of received libraries are not run")) {
    static std::mutex turn;
    static QSet<QString> told;
    const std::lock_guard guard(turn);
    // Only the file counts, not the text: a file that was refused for one reason is no longer an
    // error when it is refused for another.
    const auto rang = told.contains(file) ? severity::strongWarning : severity::error;
    told += file;
    report.addItem(text, rang, file);
}

static bool isIn(const QString& folder, const QString& file) {
    const QString place = QFileInfo(folder).canonicalFilePath();  // empty when it has gone
    // The slash keeps /work/lib2/a from counting as a file in /work/lib. A file that doesn't exist
    // has an empty canonical path and so lies in no folder.
    return !place.isEmpty() && file.startsWith(place + '/');
}

// The cells would go back with the layout to whoever has sent the rule. Each file is asked about once, and "No" counts
// also beside a schematic that the rule was copied to.
bool deviceCells::mayRead(const QString& fileName, const origin& from) {
    const QString file = QFileInfo(fileName).canonicalFilePath();
    // With a known sender, only the sender's folder goes without a question at this point. The
    // folder of the rule has its turn after the answers, so that it can't override an earlier
    // "No".
    if (isIn(from.sender.isEmpty() ? from.folder : from.sender, file)) return true;
    static std::mutex turn;
    static QHash<QString, bool> answers;
    std::unique_lock guard(turn);
    if (const auto known = answers.constFind(file); known != answers.constEnd()) return *known;
    // Released while the question is open, as other threads would have to wait for the user's
    // answer as well.
    guard.unlock();
    if (isIn(from.folder, file)) return true;
    razive* const window = tool.window();
    const schematic* const partner = project::schematicBeside(window);
    // This refusal is not kept among the answers, so the question can still be asked once a window
    // is visible.
    if (!window->isVisible() && !(partner && partner->isVisible())) return false;  // nobody could answer
    const QString text = netListModule::tr(
        "A received device takes its cell from a file elsewhere:\n%1\n"
        "Do you want to read it?");
    const bool may = window->getBool("Maskwerk", text.arg(file)) == 0;
    guard.lock();
    return answers[file] = may;
}

void deviceCells::importFile(const QString& fileName, const origin& from) {
    const fileFormat* format = from.trusted ? nullptr : fileFormat::of(fileName);
    if (format && format->isMacro) return tellRefused(report, fileName);
    if (!from.trusted && !from.isDrawnHere && QFileInfo::exists(fileName) && !mayRead(fileName, from))
        return tellRefused(report, fileName, netListModule::tr("Rules of received devices read no files elsewhere"));
    layoutDesign& design = tool.design();
    const keptView view(*tool.window()->drawing);
    const worksFor file(macroOrigin::joined);  // a bundle would close the design that is to take the cell
    // The file may bring cells and change the view, so view has to exist before the import, and
    // the names are read again after it.
    design.importFile(fileName);
    findMade();
}

// Besides a missing rule, noRule may mean that a package's file gave no cell. The caller can't
// tell the two apart and may treat such a device as one without a rule.
deviceCells::results deviceCells::apply(libraryRules& rules, const origin& from, netListDevice* device) {
    const libraryRules::rule* rule = rules.find(*device);
    if (!rule) return noRule;
    call c{*rule, netListWords(rule->fields), from, device};
    switch (rule->section) {
        case libraryRules::cellFile:
            return cellFile(c);
        case libraryRules::macroFile:
            return macroFile(c);
        case libraryRules::openAccess:
            return openAccess(c);
        case libraryRules::ignore:
            return ignored;
        default:
            return device->placement ? drawnPackage(c) : package(c);
    }
}

libraryRules& deviceCells::rulesOf(component* c) {
    const auto known = ownRules.find(c);
    // The rules of a component are read once for each deviceCells. An entry stays as it was first
    // read, even if the component's text changes later.
    if (known != ownRules.end()) return known->second;
    const QReadLocker guard(&component::lock);
    return ownRules.emplace(c, c->razive).first->second;
}

// The blocks of a schematic lie in its file. Before it has one, they are what the user has drawn, or has copied from
// another one.
deviceCells::origin deviceCells::originOf(const component& c) const {
    const QString library = c.getLibrary();
    const schematic* const partner = project::schematicBeside(tool.window());
    // There are three kinds: libraries of the user, library files, whose names are paths, and
    // blocks, whose names have no slash.
    const bool isTrusted = components::isOfUser(library), isBlock = !isTrusted && !library.contains(u'/');
    const QString file = isBlock && partner ? partner->drawing->files.own() : QString();
    const QReadLocker guard(&component::lock);
    const QString sender = isBlock ? c.origin.folder : QString();
    // A saved schematic gives its own folder, an unsaved one the folder that the block came from.
    // The sender is passed on in both cases, because mayRead() goes by it first. A block with
    // neither counts as drawn here, and its imports ask no question.
    const QString home = file.isEmpty() ? sender : QFileInfo(file).absolutePath();
    return {.folder = home.isEmpty() ? QFileInfo(library).absolutePath() : home,
            .trusted = isTrusted,
            .isDrawnHere = isBlock && home.isEmpty(),
            .sender = sender};
}

deviceCells::results deviceCells::apply(component* c, netListDevice* device) {
    return apply(rulesOf(c), originOf(*c), device);
}

// Only names the file, without loading or running it. The path is empty if no rule fits or the
// rule is of another section.
QString deviceCells::macroPath(component* c, const netListDevice& device) {
    const libraryRules::rule* rule = rulesOf(c).find(device);
    if (!rule || rule->section != libraryRules::macroFile) return {};
    return pathIn(originOf(*c).folder, netListWords(rule->fields).next());
}

const QDateTime& deviceCells::changed(const QString& macro) {
    QDateTime& known = macroDates[macro];
    // An invalid date is not relied on: the next call asks for it again.
    if (!known.isValid()) known = macroChanged(macro);
    return known;
}

netListDevice::drawingMacro deviceCells::macroFor(component* c, const netListDevice& device) {
    const QString macro = macroPath(c, device);
    if (macro.isEmpty()) return {};
    // One that never runs may be any file. Its devices still find the cells that the layout has for them.
    const QString written = originOf(*c).trusted ? changed(macro).toString(Qt::ISODateWithMs) : QString();
    // A path means that the rule was found, so find() can't give null here. A change of the rule's
    // words, the macro's date or the component's edition makes the result differ from an earlier
    // one.
    return {rulesOf(c).find(device)->fields, written, c->edition};
}

bool deviceCells::isNewer(component* c, const netListDevice& device) {
    const QString own = tool.design().files.own();
    const QFileInfo design(fileFormat::isBundle(own) ? filegeneral::layoutOfBundle(own) : own);
    // Without a layout file there is nothing to compare with, so the path stays empty and the
    // answer is no.
    const QString macro = originOf(*c).trusted && design.isFile() ? macroPath(c, device) : QString();
    constexpr int moment = 5;  // seconds: who copies a project, or checks it out, writes both files in one
    // A macro written 4 seconds after the layout is not newer, one written 6 seconds after it is.
    return !macro.isEmpty() && changed(macro) > design.lastModified().addSecs(moment);
}

// Pins without a name take those of the rule.
deviceCells::results deviceCells::use(netListDevice* device, const QString& cellname, const QStringList& pins) {
    device->status = netListDevice::found;
    device->cellname = cellname;
    const qsizetype own = device->connections.size();
    // An empty list on either side is no mismatch: the rule may name no pins, or the device may
    // have no connections. A mismatch is only reported, and the cell is used all the same.
    if (own && !pins.isEmpty() && own != pins.size())
        report.addItem(netListModule::tr("Number of connections does not match"), severity::strongWarning,
                       device->devicename);
    device->nameOpenPins(pins);
    return resolved;
}

static void tellPins(const netListDevice& device, const QStringList& pins, const char* kind) {
    if (!setup::debug) return;
    std::printf("connections device: %d netlist %d %s\n", int(device.connections.size()), int(pins.size()), kind);
}

// --- A cell of a layout file, or an empty one ---

deviceCells::results deviceCells::cellFile(call& c) {
    const QString file = c.fields.nextButLast(), name = c.rule.cell();
    // The cell's name is known from the rule already. Its word is passed over so that rest()
    // begins with the pins.
    c.fields.next();
    const QStringList pins = c.rest();
    // A dot instead of a file asks for an empty cell, to be drawn later. It is made only if the
    // design has none of this name.
    if (!exists(name) && file == u".") {
        tool.design().addCell(name);
        cellnames.insert(name);
        hasMade = true;
        report.addItem(netListModule::tr("empty cell added"), severity::information, name);
    }
    // A cell of the design is taken as it is, and the file is read only for a missing one. After a
    // refused import the name is still missing, and the device fails below.
    if (!exists(name)) importFile(c.path(file), c.from);
    if (!exists(name)) {
        report.addItem(netListModule::tr("Library file does not contain cell"), severity::strongWarning, name);
        return failed;
    }
    tellPins(*c.device, pins, "");
    return use(c.device, name, pins);
}

// --- A cell that a macro builds and makes the current one ---

// Each time that a file with the device is opened, its macro draws the cell anew. Where the one from before is still
// there, and nothing places it, that takes the place of the new one.
static void dropRepeated(layoutDesign& design, const QSet<cell*>& before) {
    cell* const built = design.currentCell;
    // There is no double if the macro has ended in a cell from before, or has left its new one
    // empty.
    if (before.contains(built) || !built->firstElement) return;
    const std::size_t content = cellContent(built);
    static const QRegularExpression number("\\d*$");
    // A repeated cell differs by the number at its end: nmos and nmos12 have the same stem.
    const auto stem = [](const cell* c) { return QString(c->cellName).remove(number); };
    for (cell* c : cellWalk(design.firstCell)) {
        if (!before.contains(c) || stem(c) != stem(built) || design.depend(c) || cellContent(c) != content) continue;
        QList<cell*> made;
        bottomUp(built, [&](cell* part) {
            if (!before.contains(part)) made << part;
        });
        // The old cell becomes the current one before the new ones go, as the current one is among
        // them. It is also the one whose name macroFile() reads afterwards.
        design.setCell(c);
        return design.deleteUnusedCells(made);
    }
}

deviceCells::results deviceCells::macroFile(call& c) {
    QString file = c.path(c.fields.next());
    const QStringList pins = c.rest();
    tellPins(*c.device, pins, "(macro)");
    if (!c.from.trusted) {
        const component* const placed = c.device->placement ? c.device->placement->comp : nullptr;
        placed ? tellRefused(report, file, whyNoMacroRuns(placed->getLibrary())) : tellRefused(report, file);
        return failed;
    }
    layoutDesign& design = tool.design();
    const keptView view(*tool.window()->drawing);
    macro run(tool.window(), nullptr);
    run.device = c.device;
    // load() gets a pointer to the path, so the folder is worked out before it.
    const QString folder = QFileInfo(file).absolutePath();
    run.load(&file);
    for (qsizetype i = 0; i < pins.size(); i++) run.define(QString("NETLIST_PIN%1_NAME").arg(i + 1), pins[i]);
    run.defineValue("NETLIST_DEVICENAME", c.device->devicename);
    run.defineValue("NETLIST_PARAMETER", c.device->cellname);
    run.define("NETLIST_PATH", c.from.folder);
    run.define("NETLIST_LIBRARYPATH", c.from.folder);
    run.define("NETLIST_MACROPATH", folder);
    // Taken right before the run, so that dropRepeated() can tell the macro's cells from all
    // others.
    const QSet<cell*> before = cellsOf(design);
    run.execute(&report, "");
    dropRepeated(design, before);
    // Comes after dropRepeated(), so that the names don't include a cell that was just deleted.
    findMade();
    const QString built = design.currentCell->cellName;
    // The macro reports its cell by leaving it as the current one. If the current cell is still
    // the one noted in view, there is nothing to give to the device.
    if (built == view.cellname) return failed;
    return use(c.device, built, pins);
}

deviceCells::results deviceCells::openAccess(call& c) {
    const oaView v = oaView::inRule(&c.fields);
    if (setup::debug)
        std::printf("OpenAccess\nuse oa\nuse %s %s %s\n", qPrintable(v.library), qPrintable(v.cell),
                    qPrintable(v.view));
    if (!oaAPI::available()) {
        if (exists(v.cell)) return failed;  // the device finds it by itself
        lacksPlugIn = true;
        if (!tellsLack) return failed;
        report.addItem(QObject::tr("OpenAccess is not available!"),
                       isLackKnown.exchange(true) ? severity::strongWarning : severity::error);
        return failed;
    }
    // A library that nobody knows by its name may lie beside the rules. It is known once it has been read.
    const auto wanted = [&] {
        // The key of a view that failed. Parameters belong to it, as a cell may load with some
        // values and fail with others, and the folder counts only while the library is not known
        // by its name. It is worked out again after loading, since that may have made the library
        // known.
        QStringList view{v.name(), oaAPI::checkLib(v.library, {}, false) ? QString() : c.from.folder};
        for (const componentParameter& p : c.device->allParameters()) view += p.name + '=' + p.getValue();
        return view;
    };
    if (failedViews.contains(wanted())) return failed;
    const int result =
        oaAPI::loadLibraryCell(c.device, c.from.folder, v.library, v.cell, v.view, tool.window()->drawing, &report);
    // Comes before the look at the result, because a load that fails may have left cells, too.
    findMade();
    // Results from 0 upwards go back to the caller as they are, and the same view isn't tried
    // again. Below 0, the device already holds the name of its cell.
    if (result >= 0) {
        failedViews.insert(wanted());
        return results(result);
    }
    return use(c.device, c.device->cellname, c.rest());
}

// --- A package, with the names of the device and of its pins in its texts ---

cell* deviceCells::addCopy(cell* original) {
    hasMade = true;
    cellList* entry = tool.design().addCell();
    // The new entry comes with a cell of its own, which the copy replaces. The original stays
    // unchanged for the next device, and the caller has to give the copy its name.
    delete std::exchange(entry->thisCell, original->copy());
    return entry->thisCell;
}

// Beside another cell of its name, an imported one has a number.
static bool isCalled(const cell* c, const QString& name) {
    if (!c->cellName.startsWith(name)) return false;
    const QStringView rest = QStringView(c->cellName).mid(name.size());
    // For the name SO, this accepts SO, SO1 and also SO8, but not SO-1.
    return std::all_of(rest.begin(), rest.end(), [](QChar digit) { return digit.isDigit(); });
}

// A cell that may be changed. Cells that the design had before, or that others place, stay as they are.
cell* deviceCells::packageCell(const QString& fileName, const QString& name, const origin& from) {
    // Keeps a copy of each package as it was imported, so the file is read once and every further
    // device starts from unchanged texts. A failed import leaves the entry empty, and the next
    // device tries again.
    std::unique_ptr<cell>& original = packages[{fileName, name}];
    if (original) return addCopy(original.get());
    layoutDesign& design = tool.design();
    const bool known = exists(name);
    const QSet<cell*> before = cellsOf(design);
    importFile(fileName, from);
    cell* imported = nullptr;
    // The exact name wins over one with a number, whichever comes first.
    for (cell* c : cellWalk(design.firstCell))
        if (!before.contains(c) && isCalled(c, name) && (!imported || c->cellName == name)) imported = c;
    if (!imported) return nullptr;
    // Copied before the caller fills in the texts of the first device.
    original.reset(imported->copy());
    // A new cell under a name that was known before has taken the place of the old one. It then
    // belongs to the design, like a cell that others place, and the device gets a copy.
    const bool hasReplaced = known && imported->cellName == name;
    return hasReplaced || design.depend(imported) ? addCopy(original.get()) : imported;
}

// All at once, so that a new name is not taken for an old one.
static QSet<QString> replaceTexts(cell* c, const QHash<QString, QString>& texts) {
    QSet<QString> replaced;
    for (element* e : c->elements()) {
        if (!e->isText()) continue;
        // Each text is looked up once by its old name, so 1 and 2 can change places in one pass.
        const auto text = texts.constFind(e->getName());
        if (text == texts.constEnd()) continue;
        replaced.insert(text.key());
        e->setName(*text);
    }
    return replaced;
}

namespace {

// What a package's cell may be called.
struct packageNames {
    packageNames(const netListDevice& device, const QString& library) {
        const QString &type = device.cellname, &name = device.devicename;
        static const QRegularExpression separators("[-_ ]");
        const QString piece = type.split(separators, Qt::SkipEmptyParts).value(0, type);
        // For the type amp-so8, the device U1 and the library so8n, these are amp-so8, amp-so8-U1,
        // amp, amp-U1 and amp-so8n-U1.
        all = {type, type + '-' + name, piece, piece + '-' + name, piece + '-' + library + '-' + name};
    }
    // A cell that shows the device's name serves this device alone, so its own name contains that,
    // too. Without such a text, devices of one type share the cell.
    const QString& chosen(bool named, bool later) const { return all[named ? (later ? 4 : 1) : (later ? 2 : 0)]; }

    QStringList all;
};

QString withoutCondition(QString type, const QString& condition) {
    if (type.startsWith(condition)) return type;
    // The bare condition comes last, or else its separator would stay behind: amp-so8 without so8
    // becomes amp, not amp with a hyphen.
    for (const char* separator : {"-", " ", "_", ""}) type.remove(separator + condition);
    return type;
}

}  // namespace

deviceCells::results deviceCells::package(call& c) {
    const QString file = c.fields.nextButLast(), library = c.fields.next();
    const bool isParts = c.rule.section == libraryRules::parts;
    const int count = isParts ? 0 : c.fields.rest().toInt();
    const QStringList pairs = isParts ? c.rest() : QStringList();
    netListDevice& device = *c.device;
    QList<netListDeviceConnection>& pins = device.connections;
    const packageNames names(device, library);
    const auto nameOpenPins = [&] {
        // Pairs hold a pin's name and then its label. Pins beyond them get their number: with B 1
        // as the only pair, three open pins become B, 2 and 3.
        for (qsizetype i = 0; i < pins.size(); i++)
            if (pins[i].name.isEmpty()) pins[i].name = pairs.value(2 * i, QString::number(i + 1));
    };
    // A cell under any of these names is taken without reading the file, so a second run over the
    // same netlist makes no new cells.
    for (const QString& name : names.all)
        if (exists(name)) {
            nameOpenPins();
            return use(&device, name);
        }

    cell* made = packageCell(c.from.folder + '/' + file, library, c.from);
    if (!made) return noRule;
    const QString type = device.cellname;
    QHash<QString, QString> texts{{"devicename", device.devicename}};
    if (count > 0 || !pairs.isEmpty()) texts["type"] = withoutCondition(type, c.rule.condition);
    for (qsizetype i = 0; i < std::min<qsizetype>(count, pins.size()); i++)
        if (!pins[i].name.isEmpty()) texts[QString::number(i + 1)] = pins[i].name;
    // From the pairs B 1 C 2, the text 1 becomes B and the text 2 becomes C.
    for (qsizetype k = 0; k < pairs.size(); k += 2) texts[pairs.value(k + 1, "0")] = pairs[k];
    // Whether the package has a text for the device's name decides what its cell is called.
    const bool named = replaceTexts(made, texts).contains("devicename");
    nameOpenPins();
    made->cellName = names.chosen(named, !type.startsWith(c.rule.condition));
    cellnames.insert(made->cellName);
    // A subcircuit that was loaded for the type must also be found under the new cell's name. It
    // gets a copy, unless there is a netlist of that name already.
    if (const netList* known = tool.getLoadedNetList(type); known && !tool.getLoadedNetList(made->cellName)) {
        netList copy = *known;
        copy.cellname = made->cellName;
        tool.netlists.add(std::move(copy));
    }
    report.addItem(netListModule::tr("use library"), severity::information, library);
    return use(&device, made->cellName);
}

// The same for a device of a schematic, whose component gives the names.
deviceCells::results deviceCells::drawnPackage(call& c) {
    const QString file = c.fields.nextButLast(), library = c.fields.next();
    const QStringList pairs = c.rest();
    netListDevice& device = *c.device;
    const QString component = device.libcomponent ? device.libcomponent->getName() : QString("component");
    const QString condition = c.rule.condition == u"*" ? QString() : c.rule.condition + '-';
    // An npn with the condition so8 for T1 becomes npn-so8-T1, and with the condition * it becomes
    // npn-T1. With the device's name in it, the cell is found again the next time.
    const QString name = component + '-' + condition + device.devicename;
    if (exists(name)) return use(&device, name);

    cell* made = packageCell(c.path(file), library, c.from);
    if (!made) return noRule;
    QHash<QString, QString> texts{{"devicename", device.devicename}, {"type", component}};
    for (qsizetype k = 0; k < pairs.size(); k += 2) {
        const QString label = pairs.value(k + 1, "missing");
        // Unconnected labels go before any text is replaced. Later, a pin that has just got the
        // same name would be removed with them.
        if (pairs[k] == u"nc")
            made->removeText(label);
        else
            texts[label] = pairs[k];
    }
    replaceTexts(made, texts);
    made->cellName = name;
    cellnames.insert(name);
    report.addItem(netListModule::tr("use library"), severity::information, library);
    return use(&device, name);
}
