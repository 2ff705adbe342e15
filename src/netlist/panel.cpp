/*
 * Connects the netlist dock to its actions and fills its lists from the current netlist. A rebuild
 * picks the source, sets the current netlist and then renews the devices, nodes and findings.
 * Edits of the design take a slower path: they set a flag, and a timer later checks what is placed
 * and renews the device list if a state has changed. The design's read lock and netMutex guard
 * what is read; this code only tries them, so the window never waits for a worker. Each row keeps
 * its place in the netlist, since the lists are sorted.
 */
#include "app/commands.h"
#include "app/guiWorkThread.h"
#include "app/shownText.h"
#include "app/widgets/listKeys.h"
#include "database/cell.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "netlist/calledCircuits.h"
#include "netlist/netDock.h"
#include "netlist/netListModule.h"
#include "netlist/placing/missingCells.h"

#include <QScrollBar>
#include <QSet>
#include <QTimer>

#include <algorithm>
#include <mutex>

// The dock of the netlist tool: what its buttons do, and the lists of devices and nodes.

// --- Wiring ---

void netListModule::connectDock() {
    using m = netListModule;
    const struct {
        singleToolButton* button;
        void (m::*slot)();
        int topic;
        QString tip;
        // Points to the switch that the button indicates; null for buttons that only start
        // something.
        bool* flag = nullptr;
    } buttons[] = {
        {form->autoPlace, &m::autoPlaceGui, 402, tr("Automatic Placement")},
        {form->showNodeConnection, &m::nodeShowConnections, 235, tr("Show Connections"), &showNodeConnections},
        {form->route90, &m::setRoute90, 241, tr("Route 90") + QChar(0xb0), &styles.mode90},
        {form->route45, &m::setRoute45, 240, tr("Route 45") + QChar(0xb0), &styles.mode45},
        {form->routefine, &m::setRouteFine, 242, tr("Route Fine"), &styles.modeFine},
        {form->routesnap, &m::setRouteAdjust, 239, tr("Route Adjust"), &styles.modeAdjust},
        {form->autoRoute, &m::autoRouteGui, 401, tr("Automatic Routing")},
        {form->buildConnect, &m::buildConnectGui, 244, tr("build connections")},
        {form->setShowNode, &m::setShowNodeMode, 243, tr("set node mode")},
    };
    for (const auto& b : buttons) {
        connect(b.button, &QToolButton::clicked, this, b.slot);
        if (b.flag) b.button->setIndicator(b.flag);
        b.button->setHelpText(helpText(b.topic));
        b.button->setToolTip(asTip(b.tip));
    }
    for (auto* choice : {form->schematicNetlist, form->loadedNetlist, form->extractedNetlist})
        connect(choice, &QRadioButton::clicked, this, &m::rebuildGui);
    connect(form->placedCells, &QListWidget::itemClicked, this, &m::placeListClicked);
    connect(form->placedCells, &QListWidget::itemDoubleClicked, this, &m::placeListDblClicked);
    connect(form->routeList, &QListWidget::itemClicked, this, &m::nodeListClicked);
    connect(form->routeList, &QListWidget::itemDoubleClicked, this, &m::nodeListDblClicked);
    connect(form->LVSList, &QListWidget::itemClicked, this, &m::lvsListClicked);
    // Here the keys show the finding of the row, just as a click would be expected to choose it.
    new listKeys(form->LVSList, [this](const QModelIndex& row) { showFinding(form->LVSList->item(row.row())); });
    for (QListWidget* list : {form->placedCells, form->routeList}) new listKeys(list);  // a click starts a mode
    form->netToolBox->setCurrentWidget(form->page_2);
    form->autoRoute->hide();

    // Queued: whoever changes the design still holds it.
    connect(dock, &QDockWidget::visibilityChanged, this, &m::rebuildGui, Qt::QueuedConnection);
    connect(dock, &QDockWidget::visibilityChanged, this, &m::renewPlaceStatus, Qt::QueuedConnection);
    connect(drawing, &drawingField::currentCellChanged, this, &m::rebuildGui, Qt::QueuedConnection);
    connect(drawing, &drawingField::removeAllCells, this, &m::rebuildGui, Qt::QueuedConnection);
    connect(raziveWindow, &razive::updateGui, this, &m::rebuildGui, Qt::QueuedConnection);
    connect(raziveWindow->workThread, &guiWorkThread::updateGui, this, &m::rebuildGui, Qt::QueuedConnection);
    // Thousands of sheets may come one after the other, each with a cell. The window lists them when all are there.
    auto* const listing = new QTimer(this);
    // Each newCells starts the 50 ms again: signals at 0, 30 and 60 ms give one update at 110 ms.
    listing->setSingleShot(true);
    listing->setInterval(50);
    connect(listing, &QTimer::timeout, raziveWindow, &razive::cellsUpdate);
    connect(this, &m::newCells, listing, qOverload<>(&QTimer::start));
}

void netListModule::initDock() {
    // The window becomes the dock's parent below, so a second call ends here and adds nothing
    // twice.
    if (dock->parent()) return;
    raziveWindow->addDockWidget(Qt::RightDockWidgetArea, dock);
    dock->hide();
    const struct {
        singleToolButton* button;
        int command;
        bool withIcon = true;
    } buttons[] = {
        {form->layerManager, commands::layerManager},
        {form->techLayer, commands::editTechnologyLayer},
        {form->saveNetlist, commands::saveNetlist},
        {form->editNetlist, commands::editNetlist},
        {form->editExtractedNetlist, commands::netListExtractedEdit},
        {form->loadNetlist, commands::loadNetlist},
        {form->importLibs, commands::addLibrary},
        {form->placeShowConnections, commands::showConnections, false},
        {form->lvs, commands::raziveVerusSchematic},
        {form->lvsLoaded, commands::raziveVerusLoadedNetlist},
    };
    for (const auto& b : buttons) raziveWindow->setToolButton(b.button, b.command, -1, b.withIcon);
    form->placeShowConnections->setIndicator(&showPlaceConnections);
}

// A hidden dock needs no rebuild here: when it appears, visibilityChanged brings one.
void netListModule::showDock() { dock->isVisible() ? rebuildGui() : raziveWindow->openPanel(dock); }

// --- The lists ---

void netListModule::chooseSource() {
    const std::pair<QRadioButton*, int> choices[] = {{form->schematicNetlist, netList::schematic},
                                                     {form->loadedNetlist, netList::loaded},
                                                     {form->extractedNetlist, netList::extracted}};
    // A wish for a source is taken once; -1 stands for none, so the next rebuild leaves the user's
    // choice alone.
    const int wanted = pendingSource.exchange(-1);
    // The wanted button is checked before its state is read. With schematic checked and extracted
    // wanted, source is schematic at first and extracted after the last round.
    for (const auto& [button, origin] : choices) {
        if (origin == wanted) button->setChecked(true);
        if (button->isChecked()) source = origin;
    }
}

// Commands of the menu work on the current netlist without the dock, too.
void netListModule::rebuildGui() {
    const bool isShown = dock->isVisible();
    if (isShown) chooseSource();
    // If either lock is taken, this call changes no list. Since both are only tried,
    // renewPlaceStatus() can take them in the other order without a deadlock.
    if (!drawing->mutexReadTryLock()) return;
    // The netlist lock ends with this statement, before the design is given back.
    if (const std::unique_lock lock(netMutex, std::try_to_lock); lock) isShown ? rebuild() : setCurrentNetlist();
    drawing->mutexReadUnlock();
}

void netListModule::rebuild() {
    // Comes first, as the lists below are made from netlists.current. The list of nodes is renewed
    // along with that of the devices.
    setCurrentNetlist();
    rebuildPlaceList();
    dropFindingsOfOthers();
    rebuildLVSList();
}

namespace {

struct row {
    QString text, tip;
    const char* icon;  // null for none
    qsizetype place;   // in the netlist
};

void fill(QListWidget* list, std::vector<row> rows) {
    // Sorting parts a row's position from its place in the netlist, which is why the place is
    // stored with the item. Rows with the same text keep the order of the netlist.
    std::stable_sort(rows.begin(), rows.end(), [](const row& a, const row& b) { return a.text < b.text; });
    // Each icon is loaded once per filling. The key is the address of the path, not its letters,
    // which is enough for literals.
    QHash<const char*, QIcon> icons;
    const int scrolled = list->verticalScrollBar()->value();
    list->setUpdatesEnabled(false);
    list->clear();
    for (const row& r : rows) {
        if (r.icon && !icons.contains(r.icon)) icons.insert(r.icon, QIcon(r.icon));
        auto* item = new QListWidgetItem(icons.value(r.icon), r.text);
        item->setToolTip(asTip(r.tip));
        item->setData(Qt::UserRole, r.place);
        list->addItem(item);  // last: a list searches itself for each item that changes
    }
    // A list lays out its items later. Without doing it now, the scroll bar would still have the
    // range of the empty list and cut the old position off.
    if (scrolled > 0) {
        list->doItemsLayout();
        list->verticalScrollBar()->setValue(scrolled);
    }
    list->setUpdatesEnabled(true);
}

// Null for a value outside the list, so that an unknown state shows no icon instead of reading
// past the end.
const char* choose(int value, std::initializer_list<const char*> icons) {
    return value < 0 || value >= int(icons.size()) ? nullptr : icons.begin()[value];
}

}  // namespace

static std::vector<int> statesOf(const netList* netlist) {
    std::vector<int> states;
    if (netlist)
        for (const netListDevice& device : netlist->devices) states.push_back(device.status);
    return states;
}

// Keeps the chosen row when there is nothing new.
void netListModule::renewPlaceList() {
    // Only states are compared, so this is for changes within one netlist. rebuild() fills the
    // list in any case, as another netlist may have the same states.
    if (shownStates != statesOf(netlists.current)) rebuildPlaceList();
}

void netListModule::rebuildPlaceList() {
    shownStates = statesOf(netlists.current);
    std::vector<row> rows;
    if (netlists.current)
        for (const netListDevice& device : netlists.current->devices)
            rows.push_back(
                {device.devicename,
                 device.status == netListDevice::notFound ? tr("no layout cell") : layoutCellOf(device),
                 choose(device.status, {nullptr, ":/libraryMissingIcon", nullptr, ":/libraryIcon", ":/libraryOkIcon"}),
                 qsizetype(rows.size())});
    fill(form->placedCells, std::move(rows));
    rebuildNodeList();  // the nodes of what was placed since wait for wires
}

void netListModule::rebuildNodeList() {
    std::vector<row> rows;
    if (netlists.current)
        for (const netListNode& node : netlists.current->nodes)
            rows.push_back(
                {node.name, QString::number(node.number),
                 choose(node.status, {":/icons/nodeicon.png", ":/icons/nodeiconok.png", ":/icons/nodeiconerror.png"}),
                 qsizetype(rows.size())});
    fill(form->routeList, std::move(rows));
}

// The list may be older than the netlist, so the place counts only if the node there still has the
// name of the row; otherwise -1. The caller holds netMutex and has checked that there is a current
// netlist.
qsizetype netListModule::placeOf(const QListWidgetItem* node) const {
    const netListNodes& nodes = netlists.current->nodes;
    const qsizetype place = node->data(Qt::UserRole).toLongLong();
    return place < nodes.size() && nodes[place].name == node->text() ? place : -1;
}

// The user marks nodes as done or faulty.
void netListModule::nodeListDblClicked(QListWidgetItem* item) {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock || !netlists.current) return;
    netListNodes& nodes = netlists.current->nodes;
    const qsizetype place = placeOf(item);
    if (place < 0) return;
    const int status = nodes[place].status;
    // Goes round: 0 becomes 1, 1 becomes 2, and 2 becomes 0 again. Other states aren't the user's
    // to change and stay.
    if (status >= netListNode::open && status <= netListNode::faulty) nodes.setStatus(place, (status + 1) % 3);
    // This clears the list and deletes item, which mustn't be used afterwards.
    rebuildNodeList();
}

// Names of the devices whose elements place a cell. Empty if the design has no cell of that name.
// The design has to be held for reading.
QSet<QString> placedDevices(layoutDesign& design, const QString& cellname) {
    QSet<QString> names;
    if (cell* c = design.findCell(cellname))
        for (element* e : c->elements())
            if (e->depend()) names.insert(e->getDeviceName());
    return names;
}

// What the design has of a netlist's devices. The caller holds the design to read it.
void netListModule::placeStatusCheck(netList* netlist) {
    if (!netlist) return;
    // Both sets are made once, so that each device costs a lookup and not a search through the
    // design.
    const QSet<QString> cells = drawing->cellNames(), placed = placedDevices(*drawing, netlist->cellname);
    for (netListDevice& device : netlist->devices) {
        const QString used = layoutCellOf(device);
        // Extracted devices come from the layout itself, so they count as placed without a search.
        // For others a placed device of that name goes first; without one, it is found if its
        // layout cell exists, and not found if the cell is missing or has no name.
        if (netlist->origin == netList::extracted)
            device.status = netListDevice::placed;
        else if (placed.contains(device.devicename))
            netlist->notePlaced(&device);
        else
            device.status = used.isEmpty() || !cells.contains(used) ? netListDevice::notFound : netListDevice::found;
    }
}

void netListModule::ageFindings() {
    // Set before the renewal is asked for, which ends by marking the old findings.
    findingsAreOld = true;
    renewPlaceStatusSoon();
}

// Devices come and go with edits and with what is undone. Many changes in a row are looked at once, and none before the
// dock is there to show them.
void netListModule::renewPlaceStatusSoon() {
    // Only the first of many changes gets past this; the later ones are covered by the renewal it
    // has asked for.
    if (placesOutdated.exchange(true)) return;
    const auto wait = [this] { QTimer::singleShot(200, this, &netListModule::renewPlaceStatus); };
    QMetaObject::invokeMethod(this, wait, Qt::QueuedConnection);  // a worker has no timers
}

void netListModule::renewPlaceStatus() {
    // With the dock hidden the flag stays set. The connection to visibilityChanged then brings the
    // renewal once the dock appears.
    if (!dock->isVisible() || !placesOutdated) return;
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock || !drawing->mutexReadTryLock()) {
        // Unlike rebuildGui(), this tries again, since the flag is still set and
        // renewPlaceStatusSoon() would start no other timer. A netlist lock already taken is
        // released on return.
        QTimer::singleShot(200, this, &netListModule::renewPlaceStatus);
        return;
    }
    // Cleared before the check, so that a change noted from here on starts a new round.
    placesOutdated = false;
    placeStatusCheck(netlists.current);
    // The lists need only the netlist, which stays locked to the end.
    drawing->mutexReadUnlock();
    markOldFindings();
    renewPlaceList();
}

// --- The styles of routing: at most one of three, and a switch ---

void netListModule::toggleStyle(bool* style) {
    // Read before the reset, because style points to one of the three. With 90 on, a click on 45
    // leaves only 45; a second click on 45 leaves none.
    const bool on = !*style;
    styles.mode90 = styles.mode45 = styles.modeFine = false;
    *style = on;
    form->route45->setChecked(styles.mode45);
    form->route90->setChecked(styles.mode90);
    form->routefine->setChecked(styles.modeFine);
}

void netListModule::setRoute90() { toggleStyle(&styles.mode90); }
void netListModule::setRoute45() { toggleStyle(&styles.mode45); }
void netListModule::setRouteFine() { toggleStyle(&styles.modeFine); }

void netListModule::setRouteAdjust() {
    // Independent of the three styles, so it stays as it is when they change.
    styles.modeAdjust = !styles.modeAdjust;
    form->routesnap->setChecked(styles.modeAdjust);
}
