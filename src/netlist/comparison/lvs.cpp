/*
 * Runs the comparison of the current cell with a loaded netlist or that of its schematic, and
 * looks after the list of findings. Commands choose a reference and call compare(), where
 * findingsOf() gathers messages with their actions and writes states and names back to the
 * netlists. showFindings() puts the entries in a queue behind resultMutex, since the comparison
 * may run in the work thread, and rebuildLVSList() moves them into the visible list. A click on an
 * item runs one of its actions through runAction(), which marks, shows, places or routes
 * something.
 */
#include "app/guiWorkThread.h"
#include "app/project.h"
#include "app/shownText.h"
#include "app/workOperation.h"
#include "components/designFolder.h"
#include "components/movedComponent.h"
#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/firstPlace.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/showPlace.h"
#include "extraction/outdatedDevices.h"
#include "geometry/placing.h"
#include "geometry/rectangle.h"
#include "layoutwindow/razive.h"
#include "netlist/calledCircuits.h"
#include "netlist/comparison/cellsBelow.h"
#include "netlist/comparison/comparedCircuit.h"
#include "netlist/connectBuilder.h"
#include "netlist/files/includedFiles.h"
#include "netlist/files/spiceWord.h"
#include "netlist/netDock.h"
#include "netlist/netListModule.h"
#include "netlist/routeMode.h"
#include "schematic/schematic.h"
#include "schematic/schematicDesign.h"

#include <QScopeGuard>

#include <algorithm>
#include <cmath>
#include <iterator>

// Layout versus schematic: the commands, and the list of what they find.

// --- The findings ---

void netListModule::addLVSList(QString message, QString action) { addFinding({message, action.split(" ; ")}); }

void netListModule::addFinding(const lvsEntry& entry) {
    const std::lock_guard lock(resultMutex);
    lvsEntries.push_back(entry);
    // Only the message goes into the results; the detail appears in the list alone.
    lvsResults += entry.message;
}

void netListModule::clearLVSList() {
    const std::lock_guard lock(resultMutex);
    // The one empty entry tells rebuildLVSList() to empty the visible list before it adds what
    // follows.
    lvsEntries = {{}};
    lvsResults.clear();
}

QStringList netListModule::getLVSResults() {
    const std::lock_guard lock(resultMutex);
    return lvsResults;
}

static QStringList actionsOf(const QListWidgetItem* item) { return item->data(Qt::UserRole).toStringList(); }

void netListModule::rebuildLVSList() {
    std::vector<lvsEntry> entries;
    {
        const std::lock_guard lock(resultMutex);
        // Taking the whole queue at once keeps the lock short, and an entry is added to the list
        // only once.
        entries.swap(lvsEntries);
    }
    QListWidget* list = form->LVSList;
    // Sorting while items are added would move them one by one; it is done once at the end.
    list->setSortingEnabled(false);
    for (const lvsEntry& entry : entries) {
        if (entry.message.isEmpty()) {
            list->clear();
            continue;
        }
        auto* item = new QListWidgetItem(entry.message + entry.detail);
        item->setToolTip(asTip(entry.actions.join(" ; ")));
        // The actions travel with the item, where actionsOf() finds them on a click.
        item->setData(Qt::UserRole, entry.actions);
        list->addItem(item);
    }
    list->setSortingEnabled(true);
    list->sortItems();
    // Clearing the list deletes its items, so the last one clicked must not be remembered.
    lvsLastItem = nullptr;
    lvsActionIndex = 0;
}

// Another cell says nothing about them.
void netListModule::dropFindingsOfOthers() {
    if (!comparedCell || comparedCell == drawing->currentCell) return;
    // Without a compared cell, the next call returns at once. The empty entry only waits here
    // until the list is rebuilt.
    comparedCell = nullptr;
    const std::lock_guard lock(resultMutex);
    lvsEntries = {{}};
}

// Those of an older layout or netlist stay to be worked through, but "No errors." is no longer known.
void netListModule::markOldFindings() {
    // Taking the flag back at once gives one mark for a change, however often this is called.
    if (!findingsAreOld.exchange(false)) return;
    std::unique_lock lock(resultMutex);
    const bool areNewWaiting = !lvsEntries.empty();
    // rebuildLVSList() takes the same mutex, so it has to be free before.
    lock.unlock();
    if (areNewWaiting) rebuildLVSList();
    if (form->LVSList->count() == 0) return;
    const QString mark = tr("(The layout or its netlist has changed since.)");
    // Clicks begin anew, but who has placed a device goes on to the next one.
    if (lvsLastItem && !actionsOf(lvsLastItem).value(0).startsWith(u"placeDevice")) lvsLastItem = nullptr;
    // An older mark goes as well, so that there is only one. None of these items places a device,
    // so lvsLastItem can't point to one of them any more.
    for (const QString& gone : {tr("No errors."), mark})
        for (QListWidgetItem* item : form->LVSList->findItems(gone, Qt::MatchExactly)) delete item;
    form->LVSList->addItem(mark);
}

// --- The comparison ---

// Both netlists are compared as copies.
static void keepFindings(const netList& compared, netList* own) {
    // States are carried over by place, so the copy must have its devices and nodes in the order
    // of the original.
    for (qsizetype i = 0; i < own->devices.size(); i++) own->devices[i].status = compared.devices[i].status;
    for (qsizetype i = 0; i < own->nodes.size(); i++) own->nodes.setStatus(i, compared.nodes[i].status);
}

// Nodes that were found in the reference have its names. Placements of the cell know them by name.
static void keepNames(const netList& compared, const QStringList& before, netList* own, netListStore& netlists) {
    QHash<QString, QString> renamed;
    for (qsizetype i = 0; i < own->nodes.size(); i++) {
        const netListNode& node = compared.nodes[i];
        // The names from before the comparison tell which nodes were renamed by it; they are in
        // the order of the nodes.
        if (node.name == before[i]) continue;
        renamed.insert(before[i], node.name);
        own->nodes.rename(i, node.name, node.isNumbered);
    }
    if (renamed.isEmpty()) return;
    // Each pin is looked up once by its old name. So even names that changed places come out
    // right: A becomes B and isn't turned back.
    for (const auto& n : netlists.all())
        for (netListDevice& device : n->devices)
            if (n->origin == netList::extracted && device.cellname == own->cellname)
                for (netListDeviceConnection& pin : device.connections) pin.name = renamed.value(pin.name, pin.name);
}

// Whether they are joined outside of the cell isn't known here. What a text joins in a placed cell is joined here, too.
void netListModule::tellPartedLabels(const QSet<int>& drawn, const netListComparison::finding& found) {
    const auto tell = [&found](const QString& label, int count, const QStringList& actions) {
        if (count > 1)
            found({tr("(The label %1 is on %2 conductors, which count as connected.)").arg(label).arg(count), actions});
    };
    const auto joinedBy = [this](const element* text) {
        const auto known = joiningTexts.find(text);
        return known == joiningTexts.end() ? 0 : known->second;
    };
    QMap<QString, QMap<int, int>> places;  // of each label, by nodes: how many pieces it joins to the first one there
    for (element* e : drawing->currentCell->elements())
        if (e->isText() && e->getNode() >= 0) places[e->getName()][e->getNode()] += joinedBy(e);
    // A label on two nodes, one of which has another piece joined by the text, is on three
    // conductors: 1 + 2.
    for (const auto& [name, nodes] : places.asKeyValueRange()) {
        int count = 0;
        QStringList actions;
        for (const auto& [node, more] : nodes.asKeyValueRange()) {
            // A node is passed over if it isn't among the compared metal, or if the label has no
            // other node and joins nothing there.
            if (nodes.size() + more < 2 || !drawn.contains(node)) continue;
            count += 1 + more;
            actions += "showNode " + QString::number(node);
        }
        tell(name, count, actions);
    }
    // Below the current cell only joining texts matter, so without them the walk through its cells
    // is spared.
    if (joiningTexts.empty()) return;
    bottomUp(drawing->currentCell, [&](cell* c) {
        // In placed cells each text is counted on its own, and the action can only show the cell.
        for (element* e : c->elements())
            if (c != drawing->currentCell && e->isText())
                tell(e->getName(), 1 + joinedBy(e), {"showCell " + c->cellName});
    });
}

void netListModule::showFindings(const std::vector<lvsEntry>& found) {
    // Remembered for dropFindingsOfOthers(), which discards the findings once another cell is
    // shown.
    comparedCell = drawing->currentCell;
    clearLVSList();
    for (const lvsEntry& entry : found) addFinding(entry);
}

void netListModule::compare(netList* reference) {
    const bool wereOld = findingsAreOld.exchange(false);  // a change from now on counts for the next ones
    // If the comparison is aborted, the old findings remain in the list, so their mark of age has
    // to come back. A change made in the meantime sets the flag itself and is kept, too.
    auto stay = qScopeGuard([=, this] { findingsAreOld = findingsAreOld || wereOld; });
    const std::vector<lvsEntry> found = findingsOf(reference);
    stay.dismiss();
    showFindings(found);
}

// What no netlist tells could be wrong. Devices of placed cells have the name of their cell before their own.
static void tellUncompared(const uncompared& rest, const netList& wanted, const netListComparison::finding& found) {
    const auto tell = [&](const QString& message, const QString& device) {
        // A device that the netlist doesn't list by this name lies in a placed cell: "CELL/M1" can
        // only lead to CELL.
        const bool isInside = wanted.devices.named(device) < 0;
        found({message, {isInside ? "showCell " + device.section('/', 0, 0) : "showDevice " + device}});
    };
    for (const QString& device : rest.guessed)
        tell(netListModule::tr("order of pins only guessed %1").arg(device), device);
    for (const auto& [device, value] : rest.values)
        tell(netListModule::tr("value %1 of %2 is not compared").arg(value, device), device);
    for (const auto& [name, values] : rest.ofCalls.asKeyValueRange())
        found({netListModule::tr("value %1 of %2 is not compared").arg(values, name)});
    for (const auto& [model, components] : rest.models.asKeyValueRange())
        found({netListModule::tr("model %1 is not known: its devices may be of another kind").arg(model),
               {},
               ' ' + netListModule::tr("(taken for %1)").arg(components.join(netListModule::tr(" or ")))});
    for (const QString& name : rest.undefined)
        found({netListModule::tr("the netlist doesn't define %1, so its connections are not compared").arg(name),
               {"showCell " + name}});
    for (const QString& file : rest.files)
        found({netListModule::tr("devices in the included file %1 are not compared").arg(file)});
}

static QString shortened(const QStringList& names) {
    constexpr int most = 10;  // of a whole library, the line would fill the panel
    // Of twelve names, ten are written, followed by the dots.
    return names.mid(0, most).join(", ") + (names.size() > most ? ", ..." : "");
}

static void tellCells(const QString& message, const QStringList& cells, const netListComparison::finding& found) {
    QStringList actions;
    // The actions cover the full list, also the cells that the message cuts off, so repeated
    // clicks reach them.
    for (const QString& name : cells) actions += "showCell " + name;
    if (!cells.isEmpty()) found({message.arg(shortened(cells)), actions});
}

static QString withoutDevices() {
    return netListModule::tr("Not compared inside, since no devices were placed or extracted there: %1");
}

// What was left out or taken for right, which is no matter for "No errors.".
static void tellRemarks(const uncompared& rest, const cellsBelow& blocks, const netListComparison::finding& found) {
    tellCells(netListModule::tr("(Not compared inside, for want of a netlist: %1)"), blocks.unknown, found);
    tellCells('(' + withoutDevices() + ')', blocks.unfilled, found);
    tellCells(netListModule::tr("(W and L not compared, for want of a component: %1)"), rest.sizes, found);
    tellCells(netListModule::tr("(W and L not compared, since one cell stands for any: %1)"), rest.anySizes, found);
    for (const auto& [name, values] : rest.ofModels.asKeyValueRange())
        found({'(' + netListModule::tr("value %1 of %2 is not compared").arg(values, name) + ')'});
    if (!rest.sameModels.isEmpty())
        found({netListModule::tr("(Taken for the same: %1)").arg(shortened(rest.sameModels))});
    const auto tellDevices = [&found](const QString& message, const QStringList& devices) {
        QStringList actions;
        // A slash means that the device is inside of a placed cell, whose name comes first.
        for (const QString& device : devices)
            actions += device.contains('/') ? "showCell " + device.section('/', 0, 0) : "showDevice " + device;
        if (!devices.isEmpty()) found({message, actions});
    };
    tellDevices(
        netListModule::tr("(Devices that the netlist lacks, and which conduct nothing: %1)").arg(shortened(rest.idle)),
        rest.idle);
    tellDevices(netListModule::tr("(Resistors that the layout lacks, and which conduct nothing: %1)")
                    .arg(shortened(rest.idleThere)),
                rest.idleThere);
    // Both are the end of the list when nothing was measured; the test for that comes before they
    // are read.
    const auto least = std::ranges::min_element(rest.measured, {}, &measuredValue::second),
               greatest = std::ranges::max_element(rest.measured, {}, &measuredValue::second);
    if (!rest.measured.isEmpty() && std::max(-least->second, greatest->second) > joinedValue::typedError) {
        QStringList devices, differences;
        // With one resistor, or the same device at both ends, it is told only once.
        for (const auto& [device, difference] : {*least, *greatest}) {
            if (devices.contains(device)) continue;
            // Rounded to a tenth of a percent: 0.01234 becomes 1.2.
            const QString share = QString::number(std::round(1000 * difference) / 10);
            differences += netListModule::tr("%1 by %2 %").arg(device, share);
            devices += device;
        }
        tellDevices(netListModule::tr("(Measured resistances differ: %1)").arg(differences.join(", ")), devices);
    }
    for (const QString& name : rest.parts)
        found({netListModule::tr("(The cell %1 was taken for a part of devices.)").arg(name), {"showCell " + name}});
}

// What a device is, only its component tells. Libraries stay behind when a layout goes to somebody else.
static void tellMissing(const std::vector<cell*>& cells, const netListComparison::finding& found) {
    QMap<QString, QMap<QString, QString>> actions;  // of each component's devices
    for (cell* c : cells)
        for (element* e : c->elements()) {
            const QString missing = missingComponentOf(e), name = e->getDeviceName();
            if (missing.isEmpty()) continue;
            // Only devices of the last cell can be shown by their own name; for the others the
            // action leads to their cell. The order of the list matters here.
            if (c == cells.back())
                actions[missing][name] = "showDevice " + name;
            else
                actions[missing][c->cellName + '/' + name] = "showCell " + c->cellName;
        }
    for (const auto& [missing, devices] : actions.asKeyValueRange())
        found({netListModule::tr("device without component %1").arg(shortened(devices.keys()) + " (" + missing + ')'),
               devices.values()});
}

// In the cells that are compared. What was found holds as long as the connections do, unless another netlist calls
// other cells, or something was missing.
const outdatedDevices* netListModule::searchAgain(const netList& reference, const comparisonRun& run) {
    cell* const top = drawing->currentCell;
    const std::vector<cell*> compared = run.cellsWithDevices(top, reference);
    QSet<QString> called;
    // Cells that the reference calls influence the search, so they are part of what has to be
    // equal for its result to be used again. Models don't count.
    bottomUp(top, [&](cell* c) {
        if (run.called.know(c->cellName) && !run.isModel(c->cellName)) called.insert(c->cellName);
    });
    const bool isOther = !outdated || outdated->cells != compared || outdated->called != called;
    // The result is kept between comparisons, and the pointer given out is valid only until the
    // next renewal.
    if (isOther || changeLevel != 0 || outdated->isHindered())
        outdated = std::make_unique<outdatedDevices>(raziveWindow, drawing, compared, called);
    return outdated.get();
}

std::vector<lvsEntry> netListModule::findingsOf(netList* reference) {
    netList* const extracted = netlists.find(netList::extracted, drawing->currentCell->cellName);
    // Without one of the netlists the message is the only finding, and nothing else is touched.
    if (!extracted) return {{tr("No extracted netlist."), {}}};
    if (!reference) return {{tr("No netlist."), {}}};
    const netListStore::selection own(netlists);
    const designFolder folder(drawing->files.own());
    comparisonRun run(netlists, drawing->joints, drawing->firstCell, drawing->currentCell, *reference,
                      [&](const comparisonRun& known) { return searchAgain(*reference, known); });
    cellsBelow blocks(drawing->currentCell, *reference, run);  // which tells their ground as well
    comparedResult both = comparedCircuit::compare(drawing->currentCell, *extracted, *reference, run);
    std::vector<lvsEntry> all;
    const auto found = [&all](const lvsEntry& entry) { all.push_back(entry); };
    // Errors of the devices themselves come before those of the connections, and those inside of
    // placed cells come last.
    std::ranges::for_each(run.devices->errors(), found);
    std::ranges::for_each(both.findings, found);
    blocks.tell(both.cells);
    for (const QString& name : blocks.wrong)
        found({tr("errors inside of the cell %1").arg(name), {"showCell " + name}});
    // The last point where an abort may come: below, names and states are written to the module
    // and to both netlists, which must not stay half done.
    abortCheck::now();  // nothing ends what follows
    {
        // markOnSheet() reads these names under the same mutex when somebody clicks.
        const std::lock_guard lock(resultMutex);
        namesOfSheet = std::move(both.names);
    }
    keepFindings(both.drawn, extracted);
    // Must use the names from before, as the copy already has the new ones.
    keepNames(both.drawn, both.namesBefore, extracted, netlists);
    keepFindings(both.wanted, reference);
    uncompared rest = std::move(both.rest);
    rest.add(blocks.rest);
    tellUncompared(rest, both.wanted, found);
    const netlistGaps gaps = gapsOf(*reference);
    for (const QString& device : gaps.devices) found({tr("device without component %1").arg(device)});
    tellMissing(run.devices->cells, found);
    for (const QString& block : gaps.blocks) found({tr("symbol without the ports of its sheet %1").arg(block)});
    // Cells that the run knows as transistors are no blocks that lack devices, so both lists lose
    // them before they are told.
    for (QStringList* cells : {&blocks.unfilled, &blocks.bereft})
        cells->removeIf([&run](const QString& name) { return run.transistors.contains(name); });
    blocks.bereft.removeIf([&rest](const QString& name) { return rest.sizes.contains(name); });  // which is told
    tellCells(withoutDevices(), blocks.bereft, found);
    // The order decides: whatever was found above prevents this line, whatever follows is a remark
    // in the list beside it. A new check that should count as an error belongs above.
    if (all.empty()) found({tr("No errors.")});
    std::ranges::for_each(run.devices->remarks(), found);
    for (const QString& file : std::as_const(reference->missingFiles))
        found({tr("(The included file %1 could not be opened.)").arg(file)});
    if (both.otherNames) found({tr("(Devices with another name in the netlist: %1)").arg(both.otherNames)});
    // Both sources were appended to each other, so the names are sorted only now.
    for (QStringList* list : {&rest.sizes, &rest.anySizes, &rest.sameModels}) list->sort();
    tellRemarks(rest, blocks, found);
    tellPartedLabels(both.metal, found);
    const auto markers = drawing->markers.below(drawing->currentCell);
    for (const QString& text : drawing->remarks(markers, connectBuilder::technologyLayers())) found({'(' + text + ')'});
    return all;
}

netList* netListModule::referenceFor(int origin) {
    const netListStore::selection own(netlists);
    const QString& name = drawing->currentCell->cellName;
    // A netlist of the cell's own name goes before circuits from included files.
    if (netList* const known = netlists.find(origin, name)) return known;
    // The exact name is tried in all netlists first, and then the form that it has in SPICE.
    for (const QString& word : {name, spiceWord(name)})
        for (const auto& deck : netlists.all())
            if (const netList* const circuit = deck->included ? deck->included->find(word) : nullptr;
                circuit && deck->origin == origin)
                return &includedReference.emplace(inDeck(*circuit, *deck));
    return nullptr;
}

void netListModule::lvs() {
    netList* loaded = referenceFor(netList::loaded);
    // The netlist of the schematic is asked for only if none was loaded. With neither,
    // findingsOf() gets null and says so.
    compare(loaded ? loaded : referenceFor(netList::schematic));
    drawing->macroAdd("razive->netlistTool->lvs();");
}

void netListModule::raziveVersusNetlist() {
    compare(referenceFor(netList::loaded));
    drawing->macroAdd("razive->netlistTool->raziveVersusNetlist();");
}

void netListModule::raziveVersusSchematic() {
    compare(referenceFor(netList::schematic));
    drawing->macroAdd("razive->netlistTool->raziveVersusSchematic();");
}

void netListModule::compareGui(int reference) {
    if (!lockChange()) return;
    // Only whether there is one counts here. The operation looks it up again, since the pointer
    // may not last until then.
    const bool exists = referenceFor(reference);
    unlockChange();
    form->netToolBox->setCurrentWidget(form->Seite_2);  // the findings
    raziveWindow->openPanel(dock);
    if (!exists) {
        // The message isn't the result of a comparison, so it must not be marked as outdated.
        findingsAreOld = false;
        showFindings({reference == netList::loaded ? lvsEntry{tr("No netlist loaded."), {"openNetlist"}}
                                                   : lvsEntry{tr("No netlist from schematic."), {}}});
        return rebuildLVSList();
    }
    raziveWindow->workThread->startOperation(operations::compareNetlists, [=, this] {
        // If something else uses the netlists, the operation gives up instead of waiting.
        const std::unique_lock lock(netMutex, std::try_to_lock);
        if (!lock) return;
        // Extraction builds on the connections, and the comparison on both, so they are brought up
        // to date in this order.
        if (!checkConnect() && !renewConnections()) return;
        if (!isExtracted()) extractNetlist();
        reference == netList::loaded ? raziveVersusNetlist() : raziveVersusSchematic();
    });
}

void netListModule::LVSloadedGui() { compareGui(netList::loaded); }
void netListModule::LVSGui() {
    // The sheets may have changed while the layout was busy.
    schematic* const partner = project::schematicBeside(raziveWindow);
    bool isKnown = false;
    // Only looks whether the schematic has given a netlist for this cell; if the design can't be
    // read, nothing starts.
    if (!readDesign(*drawing, [&] { isKnown = getSchematicNetList(drawing->currentCell->cellName); })) return;
    // The sheet has to renew its netlist before compareGui() looks for it.
    if (partner && (isBehind || isKnown)) partner->updateNetlistGui();
    compareGui(netList::schematic);
}

// --- Clicks on findings: each one runs the next of their actions ---

void netListModule::lvsListClicked(QListWidgetItem* item) {
    const QStringList actions = actionsOf(item);
    if (actions.isEmpty()) return void(lvsLastItem = nullptr);
    // With three actions, clicks on one item run 0, 1, 2 and then 0 again; another item begins
    // with 0.
    const int next = item == lvsLastItem ? (lvsActionIndex + 1) % int(actions.size()) : 0;
    const bool routes = actions[next].startsWith(u"routeNode");
    // Brings the place into view before routing. It forgets the last item, so the two lines below
    // must come after it.
    if (routes) showFinding(item);
    lvsActionIndex = next;
    lvsLastItem = item;
    runAction(actions[next]);
    // The netlist has no such node, or none is chosen: the click marks what it can't route.
    if (routes && drawing->mode != nodeRouteMode->id() && next + 1 < actions.size())
        runAction(actions[++lvsActionIndex]);
}

// The first of its actions that shows something tells the place.
void netListModule::showFinding(const QListWidgetItem* item) {
    // The next click on this item begins with its first action again.
    lvsLastItem = nullptr;
    for (const QString& action : actionsOf(item)) {
        // Without permission to start, nothing is placed and no file is chosen; this only shows.
        runAction(action, false);
        if (action.startsWith(u"show")) return;
    }
}

// The name of something in a list, or else its number there. -1: there is none.
template <class List, class Number>
static int findNamed(const List& list, const QString& text, Number numberOf) {
    const qsizetype place = list.named(text);
    // Names go first: a device called "7" is found before the one at place 7.
    if (place >= 0) return numberOf(place);
    bool isNumber = false;
    const int number = text.toInt(&isNumber);
    return isNumber ? number : -1;
}

// The node of a text in the current cell. -1: no text has the name, or the design is in use.
static int nodeOfText(drawingField* drawing, const QString& name) {
    // A busy design isn't waited for, so that clicks don't block the window.
    if (!drawing->mutexReadGuiTryLock()) return -1;
    int node = -1;
    // Of several texts with this name, the last one counts.
    for (element* e : drawing->currentCell->elements())
        if (e->isText() && e->getName() == name) node = e->getNode();
    drawing->mutexReadUnlock();
    return node;
}

static extent placeIn(const QString& argument) {
    const QStringList corners = argument.split(' ');
    // "10 20 300 400" gives (10, 20) and (300, 400). Further words are ignored, and missing ones
    // count as 0.
    const auto corner = [&](int i) { return QPoint(corners.value(i).toInt(), corners.value(i + 1).toInt()); };
    return {corner(0), corner(2)};
}

// The marks of an extracted device are small, and what is marked may lie outside of the view.
static void showMarked(drawingField* drawing, const std::function<extent()>& find) {
    if (!drawing->mutexReadGuiTryLock()) return;
    // The search needs the lock, but moving the view doesn't, so it is released in between. An
    // empty place leaves the view as it is.
    const extent place = find();
    drawing->mutexReadUnlock();
    if (!place.isEmpty()) findPlace(*drawing, rectOf(place));
}

static void showPlaceOf(drawingField* drawing, const QString& device) {
    showMarked(drawing, [&] {
        for (element* e : drawing->currentCell->elements())
            if (e->depend() && e->getDeviceName() == device) return extent{e->minimum(), e->maximum()};
        return extent();
    });
}

// All of a node, where nothing of it is in the view.
static void showPlaceOf(drawingField* drawing, int node) {
    if (node < 0 || !drawing->mutexReadGuiTryLock()) return;
    extent place;
    for (element* e : drawing->currentCell->elements())
        if (e->getNode() == node) place.add({e->minimum(), e->maximum()});
    drawing->mutexReadUnlock();
    // It is the box around the whole node that is compared with the view, so a node on both sides
    // of it stays as it is.
    if (!place.isEmpty() && !rectangle::touches(drawing->getVisibleRect(), rectOf(place)))
        drawing->scale(place.lower, place.upper);
}

// A part of a cell; without one, all of it.
static void showInside(drawingField* drawing, const QString& cellName, extent part = {}) {
    showMarked(drawing, [&] {
        cell* const c = drawing->findCell(cellName);
        // With several placements the first one stands for the others. The part is given in
        // coordinates of the cell and is moved to where that placement lies.
        const std::optional<affine> place = c ? firstPlace(c, drawing->currentCell) : std::nullopt;
        return place ? placedBox(part.isEmpty() ? c->paintedExtent() : part, *place) : extent();
    });
}

// What the sheet has for the same thing is marked there; where it has nothing, the mark before goes.
void netListModule::markOnSheet(int node) {
    std::unique_lock lock(resultMutex);
    const QString name = namesOfSheet.nodes.value(node);
    // Released before the signal, since connected slots may run within it.
    lock.unlock();
    emit showNode(name);
}

void netListModule::markOnSheet(const QString& device) {
    std::unique_lock lock(resultMutex);
    // A device that has no other name on the sheet is looked for under its own.
    const QString name = namesOfSheet.devices.value(device, device);
    lock.unlock();
    emit showDevice(name);
}

// What it shows is marked in the mode for that, and lines of a route that hasn't begun follow.
void netListModule::runAction(const QString& action, bool mayStart) {
    // Only the first space separates, so the argument may have spaces itself.
    const QString command = action.section(' ', 0, 0), argument = action.section(' ', 1);
    // Showing alone doesn't switch to the marking mode, but uses it if it is already on.
    const bool marks = mayStart || drawing->mode == modes::node;
    if (command == u"openNetlist") {
        if (mayStart) chooseNetlistGui();
    } else if (command == u"placeDevice") {
        const std::unique_lock lock(netMutex, std::try_to_lock);
        if (!lock) return;
        if (netList* list = mayStart ? netlists.current : nullptr) {
            const int device = findNamed(list->devices, argument, [](qsizetype at) { return int(at); });
            // A number comes back from findNamed() as it was typed, so it has to be checked
            // against the list.
            if (device >= 0 && device < list->devicesCount()) placeCell(device);
        }
        // The sheet marks the device even if nothing was placed.
        emit showDevice(argument);
    } else if (command == u"routeNode") {
        const std::unique_lock lock(netMutex, std::try_to_lock);
        if (!lock) return;
        // Without permission to start, a route is chosen only if the routing mode is on and still
        // at its first step.
        const bool isRouting = drawing->mode == nodeRouteMode->id() && drawing->step == 0;
        if (netList* list = mayStart || isRouting ? netlists.current : nullptr) {
            const int node = findNamed(list->nodes, argument, [&](qsizetype at) { return list->nodes[at].number; });
            // This also sorts out -1 and numbers that the netlist doesn't have.
            if (list->containsNode(node)) routeNode(node);
        }
        emit showNode(argument);
    } else if (command == u"showDevice") {
        if (marks) drawing->showDevice(argument);
        showPlaceOf(drawing, argument);
        markOnSheet(argument);
    } else if (command == u"showCell") {
        if (marks) drawing->showCell(argument);
        showInside(drawing, argument);
    } else if (command == u"showPlace") {  // and run another action
        // "1 2 3 4 showNode 7" first runs "showNode 7". The view moves to the place afterwards, so
        // that the place has the last word over the node.
        runAction(argument.section(' ', 4), mayStart);
        findPlace(*drawing, rectOf(placeIn(argument)));
    } else if (command == u"showInside") {  // of a placed cell
        // Four numbers come first here, too, and the rest is the name of the cell.
        const QString cellName = argument.section(' ', 4);
        if (marks) drawing->showCell(cellName);
        showInside(drawing, cellName, placeIn(argument));
    } else if (command == u"showNode") {
        bool isNumber = false;
        int node = argument.toInt(&isNumber);
        // A number is taken as the node itself; other arguments are labels, whose node is -1 if no
        // text has them.
        if (!isNumber) node = nodeOfText(drawing, argument);
        if (marks) drawing->showNode(node);
        showPlaceOf(drawing, node);
        markOnSheet(node);
    } else if (command == u"showDeviceNode") {
        // The last slash counts, as names of devices may contain some: "CELL/M1/2" is pin 2 of
        // CELL/M1.
        const qsizetype slash = argument.lastIndexOf(u'/');
        if (slash < 0) return;
        if (marks) drawing->showDeviceNode(argument.left(slash), argument.mid(slash + 1).toInt());
        showPlaceOf(drawing, argument.left(slash));
        markOnSheet(argument.left(slash));
    }
}
