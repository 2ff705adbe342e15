#include "geometry/extent.h"
#include "geometry/pointSum.h"
#include "macro/inGui.h"
#include "netlist/files/circuitNames.h"
#include "netlist/files/netListTemplate.h"
#include "render/paintPixmapThread.h"
#include "schematic/changeSheet.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QHash>
#include <QRegularExpression>
#include <QScopeGuard>
#include <QTimer>

#include <new>
#include <vector>

// What the layout hears of the nets and devices, and what it shows here. The signals carry pointers into the sheets:
// the caller has the lock, and the GUI thread handles them at once.

// A sheet that has got another name keeps its layout, also where others place it as a block. Whether any has: the
// netlists of all sheets name its cell.
bool schematicDisplay::tellNames() {
    bool isRenamed = false;
    for (const sheetList* node = firstSheet; node; node = node->nextSheet) {
        sheet& s = *node->thisSheet;
        const QString before = std::exchange(s.toldName, s.sheetName);
        if (before.isEmpty() || before == s.sheetName) continue;
        s.renameBlock(before);
        inGui([&] { emit sheetRenamed(before, s.sheetName); });
        isRenamed = true;
    }
    if (isRenamed) nameBlocks();
    return isRenamed;
}

void schematicDisplay::updateNetlist() {
    tellNames();
    const netListGeneration all;
    for (const sheetList* node = firstSheet; node; node = node->nextSheet) {
        node->thisSheet->rebuildNetList();
        if (node->thisSheet.get() != currentSheet)
            inGui([&] { emit currentNetlistChange(node->thisSheet->sheetName, &node->thisSheet->netlist); });
    }
    inGui([&] { emit currentNetlistChange(currentSheet->sheetName, &currentSheet->netlist); });  // the last one counts
}

void schematicDisplay::updateCurrentNetlist() {
    if (tellNames()) return updateNetlist();
    currentSheet->rebuildNetList();
    inGui([&] { emit currentNetlistChange(currentSheet->sheetName, &currentSheet->netlist); });
}

void schematicDisplay::updateNetlistConnections() {
    if (tellNames()) return updateNetlist();
    currentSheet->rebuildNetList();
    inGui([&] { emit currentNetlistConnectionsChange(currentSheet->sheetName, &currentSheet->netlist); });
}

// When there is memory again. Until then, each change of a sheet finds its nets, too.
static void followSoon(schematicDisplay* d) {
    QTimer::singleShot(1000, d, [d] {
        if (!d->mutexChangeTryLock()) return followSoon(d);
        const auto leave = qScopeGuard([d] { d->mutexChangeUnlock(); });
        try {
            d->updateNetlist();
        } catch (const std::bad_alloc&) {
            followSoon(d);
        }
    });
}

// A device is told under its name before, also when it has another one now. What has gone comes first and what is new
// last, since others may have had or get their names.
void schematicDisplay::sheetReverted(sheet* now, sheet* before) {
    const bool isRenamed = tellNames();
    QHash<quint64, componentPlacement*> devices;
    for (sElement* e : now->elements()) {
        if (!e->isDevice()) continue;
        auto* const device = static_cast<componentPlacement*>(e);
        devices.insert(device->identity, device);
    }
    std::vector<std::pair<QString, componentPlacement*>> gone, changed;
    for (const sElement* e : before->elements()) {
        if (!e->isDevice()) continue;
        const auto* was = static_cast<const componentPlacement*>(e);
        componentPlacement* const device = devices.take(was->identity);
        if (!device || *was != *device) (device ? changed : gone).emplace_back(was->devicename, device);
    }
    for (componentPlacement* device : std::as_const(devices)) changed.emplace_back(device->devicename, device);
    inGui([&] {
        for (const auto* all : {&gone, &changed})
            for (const auto& [name, device] : *all) emit deviceChanged(now->sheetName, name, device);
    });
    try {
        isRenamed ? updateNetlist() : updateNetlistConnections();
    } catch (const std::bad_alloc&) {  // which may be why the sheet goes back
        followSoon(this);
    }
}

QString schematicDisplay::generateWithGaps(const QString& format, const QString& file, errorreport* report) {
    // Scripts place devices without a word. The text names its circuits anew.
    changeInside([this] {
        const netListGeneration before;
        QStringList endless;
        for (sheet* s : sheetsOfNetlist(currentSheet, &endless)) s->rebuildNetList();
    });
    const netListGeneration generation;
    const QString text = schematicDesign::generateNetList(format, file);
    netlistGaps gaps = gapsOfNetlist(currentSheet, format);
    gaps.sheets.removeIf([&text](const QString& name) {  // that a text on the sheet defines
        const QRegularExpression definition(
            "^\\s*\\.subckt\\s+" + QRegularExpression::escape(name) + "\\s",
            QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
        return text.contains(definition);
    });
    addGaps(gaps, report);
    generation.addLoss(report);
    circuitNames::check(text, format, report);
    return text;
}

QString schematicDisplay::generateNetList(QString format, QString file) {
    errorreport report;
    report.setTitle(QCoreApplication::translate("netListModule", "Netlist") + " \"" + currentSheet->sheetName + "\", " +
                    tr("Format:") + ' ' + format);
    const QString text = generateWithGaps(format, file, &report);
    report.showReport();
    return text;
}

// The text names the design's file.
bool schematicDisplay::saveNetList(QString filename, QString format, QString design) {
    errorreport report;
    report.setTitle(tr("Save of Netlist-File") + " \"" + filename + "\", " + tr("Format:") + ' ' + format);
    const bool known = setup::netlistFormats().contains(format);
    const QString failure = known ? saveWhole(filename, generateWithGaps(format, design, &report).toUtf8()) : QString();
    if (!known) report.abort(tr("Unknown netlist format."));
    if (!failure.isNull()) report.abort(tr("Can not open File.") + ' ' + failure);
    report.showReport();
    return known && failure.isNull();
}

void schematicDisplay::addGaps(const netlistGaps& gaps, errorreport* report) {
    for (const QString& device : gaps.devices)
        report->addLoss(tr("The netlist lacks devices whose component is in no open library."), device);
    for (const QString& device : gaps.others) netListGeneration::miss(device);
    for (const QString& block : gaps.blocks)
        report->addLoss(tr("The ports of a block have changed: \"Use as Component\" there."), block);
    for (const QString& block : gaps.symbols)
        report->addLoss(tr("The ports of a block have changed: set a new symbol for its component."), block);
    for (const QString& value : gaps.partial)
        report->addLoss(tr("Simulators read only the beginning of a value such as 4k7 or 4,7k: write 4.7k."), value);
    for (const QString& value : gaps.nameless)
        report->addLoss(tr("A value names a parameter that only a placed block has."), value);
    for (const QString& c : gaps.pins)
        report->addLoss(tr("The netlist text of a component names pins that its symbol lacks."), c);
    for (const QString& value : gaps.empty) report->addLoss(tr("A value is empty."), value);
    for (const QString& value : gaps.left)
        report->addLoss(tr("The netlist lacks a value of a device: this format has no place for it."), value);
    for (const QString& pin : gaps.passed)
        report->addLoss(tr("A wire passes a pin that it isn't connected with."), pin);
    for (const QString& wire : gaps.strange)
        report->addLoss(tr("A wire has a name that no port of its bus has. Commas separate names: a0,a1,a2."), wire);
    for (const QString& block : gaps.grounds)
        report->addLoss(tr("The ground inside a block is one of its ports, and nothing is connected to that."), block);
    for (const QString& block : gaps.endless)
        report->addLoss(tr("A block lies in itself: its netlist has no end."), block);
    QStringList sheets = gaps.sheets;
    sheets.sort();
    if (!sheets.isEmpty()) addNotice(report, tr("Not in the netlist: %1").arg(sheets.join(", ")));
}

// --- What the layout wants to see ---

// Moves the view there, unless some of it is to be seen.
static void findMarked(schematicDisplay& d, std::vector<const sElement*> (sheet::*partsOf)(const QString&) const,
                       const QString& name) {
    if (name.isEmpty() || !d.mutexReadTryLock()) return;
    extent view, first;
    for (const QPoint pixel : {QPoint(0, 0), QPoint(d.width(), d.height())}) view.add(d.getDUnits(pixel));
    bool isInView = false;
    for (const sElement* e : (d.currentSheet->*partsOf)(name)) {
        extent place;
        e->infoMinMax(&place.lower, &place.upper);
        if (first.isEmpty()) first = place;
        isInView |= view.touches(place);
    }
    d.mutexReadUnlock();
    if (isInView || first.isEmpty()) return;
    double scale = 0;
    int x = 0, y = 0;
    d.paintThread->getScale2(&scale, &x, &y);
    const QPoint centre = middle(first.lower, first.upper);
    d.setView(scale, centre.x(), centre.y());
}

void schematicDisplay::showNode(QString name) {
    setEditMode();
    highlightNode = name;
    findMarked(*this, &sheet::partsOfNode, name);
}

void schematicDisplay::showDevice(QString name) {
    setEditMode();
    highlightDevice = name;
    findMarked(*this, &sheet::partsOfDevice, name);
}

void schematicDisplay::cleanCellnames() {
    haveSheets(*this, [this] {
        for (const sheetList* node = firstSheet; node; node = node->nextSheet) node->thisSheet->cleanCellnames();
    });
}

// --- Sheets that the layout asks for ---

void schematicDisplay::setSheetGui(QString s) {
    if (haveSheets(*this, [&] { setSheet(s); })) emit sheetsChange();
}

// The layout window names each cell that it shows, also those without a sheet and those that it heard of from here: a
// script may have gone on to another sheet meanwhile. Only another sheet is worth the history.
void schematicDisplay::followCell(QString s) {
    if (s == announcedSheet || !mutexReadTryLock()) return;
    const bool other = currentSheet->sheetName != s && existSheetname(s);
    mutexReadUnlock();
    if (other) setSheetGui(s);
}

// An empty sheet takes the name, in the files that have it, unless Undo can fill it again; else a new one comes.
void schematicDisplay::forceSheetGui(QString s) {
    bool other = false;
    haveSheets(*this, [&] {
        other = currentSheet->sheetName != s;
        if (!other) return;
        sheet* const named = findSheet(s);
        const bool isBlank = !currentSheet->firstElement && !currentSheet->subComponent && !canUndo();
        sheet* const target = named ? named : isBlank ? currentSheet : addSheet()->thisSheet.get();
        if (target == currentSheet) {
            resetUndo();
            target->toldName.clear();  // the layout cell of what it was before must not follow
        }
        target->sheetName = s;
        setSheet(target);
    });
    if (other) emit sheetsChange();
}
