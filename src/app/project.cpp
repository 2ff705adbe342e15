/*
 * Pairs layout windows with their schematic windows in a fixed table, and builds a missing partner
 * on request. One mutex guards the table, the list of editors and two side tables keyed by layout:
 * the files of closed schematics, and unseen schematics set aside for reuse. To build a window, an
 * entry is reserved, the mutex is released during the work, and the result is entered afterwards,
 * unless another has come meanwhile; link then connects the pair. The close functions take windows
 * out again and decide what is remembered for the partner that stays. The shared editor and
 * manager windows are made here on first use too.
 */
#include "app/project.h"

#include "app/closedSheets.h"
#include "app/guiThreadManager.h"
#include "dialogs/layerManager.h"
#include "dialogs/libraryManager.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "openaccess/oaAPI.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "textedit/guiWorkThread3.h"
#include "textedit/textEdit.h"

#include <QPointer>

#include <span>

#include <sys/mman.h>

project project::projects[128];
QList<textEdit*> project::notewerks;
textEdit* project::centralNotewerk = nullptr;
guiThreadManager* project::staticProject = nullptr;
layerManager* project::layerManagerWindow = nullptr;
libraryManager* project::libManager = nullptr;
bool project::defaultGui = true;
bool project::disable3d = false;

// Guards the table; never held while a window is built.
static QMutex table;

static QHash<const razive*, QStringList> closedFiles;  // of the schematics that were closed beside these windows
// Schematics that nobody has seen, and whose layouts have gone there: for the next sheets.
static QHash<const razive*, QPointer<schematic>> unused;

// The searches below go through this span, so the last of the 128 entries stays out and at most
// 127 are in use.
static std::span<project> entries() { return std::span(project::projects).first(127); }

template <typename Window>
static project* findEntry(Window* project::*field, Window* window) {
    // Without this test, null would match the first entry whose field is empty. The caller must
    // hold the lock.
    if (!window) return nullptr;
    for (project& entry : entries())
        if (entry.*field == window) return &entry;
    return nullptr;
}

static project* freeEntry() {
    for (project& entry : entries())
        if (!entry.raziveWindow && !entry.schematicWindow && !entry.reserved) return &entry;
    return nullptr;
}

// Builds a window for an entry that nobody else may take meanwhile. Without an entry the window stays unregistered.
template <typename Window>
static Window* fillEntry(project* entry, Window* project::*field, std::function<Window*()> build) {
    // Called with the table locked, and returns with it locked, so the caller's QMutexLocker stays
    // right. In between the table may change, and what was read from it before may no longer hold.
    if (entry) entry->reserved = true;
    // Still under the lock, so two threads can't both make the manager that build needs.
    project::init();
    table.unlock();
    Window* window = build();
    table.lock();
    if (!entry) return window;
    entry->reserved = false;
    // The caller gets the window that came first, and the surplus one goes when its event loop
    // runs.
    if (entry->*field) {  // somebody else made the partner meanwhile
        if (window) window->deleteLater();
        return entry->*field;
    }
    // A failed build stores null, so an entry without a partner becomes free again.
    return entry->*field = window;
}

static razive* buildRazive(project* entry, viewModeType mode) {
    return fillEntry<razive>(entry, &project::raziveWindow, [=] { return project::staticProject->newRazive(mode); });
}

static schematic* buildSchematic(project* entry) {
    // Both are taken out while the lock is still held, so only one builder gets them. An entry
    // without a layout looks under null, where nothing is ever stored.
    const QStringList sheets = entry ? closedFiles.take(entry->raziveWindow) : QStringList();
    const QPointer<schematic> left = entry ? unused.take(entry->raziveWindow) : nullptr;
    return fillEntry<schematic>(entry, &project::schematicWindow, [=] {
        // The window set aside may have been deleted, which empties the QPointer, or changed, or
        // be in use; then a new one is built. A successful try keeps the change lock.
        const bool isThere = left && !left->drawing->modified() && left->drawing->mutexChangeTryLock();
        schematic* const window = isThere ? left.data() : project::staticProject->newSchematic();
        // A new window without sheets to reopen is done, and leaves before any lock is taken.
        if (!window || (!isThere && sheets.isEmpty())) return window;
        // The reused window already holds the lock from the try and drops its old sheets; the new
        // one has to take the lock. Both then reach the single unlock below.
        isThere ? window->closeDesign() : window->drawing->mutexChangeLock();
        // isUnseen reads this mark, so a schematic opened here can be set aside again by forget as
        // long as nobody has seen it.
        if (!sheets.isEmpty()) window->drawing->cameWithLayout = window->openAlone(sheets);
        window->drawing->mutexChangeUnlock();
        emit window->drawing->sheetsChange();  // who heard of it inside found the sheets in use
        return window;
    });
}

void project::init() {
    if (!staticProject) staticProject = new guiThreadManager;
}

bool project::buildingWindow() { return staticProject && staticProject->building; }

// Qt and OpenGL end the program, or wait for a thread that never began, when the memory is full before a window is
// complete. Each thread also sets addresses aside, which count where the process has a limit.
static bool hasRoomForWindow() {
    constexpr std::size_t memory = std::size_t(256) << 20, addresses = std::size_t(2560) << 20;
    // Reserving addresses with PROT_NONE needs no memory and fails only at an address limit.
    // Making 256 MiB of them writable then asks the system to commit memory, though no page is
    // touched.
    void* const room = mmap(nullptr, addresses, PROT_NONE, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0);
    if (room == MAP_FAILED) return false;
    const bool fits = !mprotect(room, memory, PROT_READ | PROT_WRITE);
    munmap(room, addresses);
    return fits;
}

razive* project::newRazive(viewModeType mode) {
    if (!hasRoomForWindow()) return nullptr;
    QMutexLocker lock(&table);
    project* entry = freeEntry();
    // A full table gives no window here, whereas getRazive without a layout's schematic and the
    // getFree functions then build an unregistered one.
    return entry ? buildRazive(entry, mode) : nullptr;
}

schematic* project::newSchematic() {
    if (!hasRoomForWindow()) return nullptr;
    QMutexLocker lock(&table);
    project* entry = freeEntry();
    return entry ? buildSchematic(entry) : nullptr;
}

void project::closeRazive(razive* window) {
    if (razive::debug) printf("project close layout %p\n", static_cast<void*>(window));
    QMutexLocker lock(&table);
    // A schematic set aside for this layout returns to the table, if the place beside it is empty,
    // so that it can be found and reused without the layout.
    schematic* const left = unused.take(window);
    if (project* entry = findEntry(&project::raziveWindow, window)) {
        entry->raziveWindow = nullptr;
        if (!entry->schematicWindow) entry->schematicWindow = left;
    }
    // A later window may get the same address and must not inherit these files.
    closedFiles.remove(window);
}

void project::closeSchematic(schematic* window) {
    QMutexLocker lock(&table);
    project* entry = findEntry(&project::schematicWindow, window);
    // A schematic that was set aside has no entry, so nothing is remembered for it.
    if (!entry) return;
    entry->schematicWindow = nullptr;
    // The window must still be whole here: its filename and drawing are read. For a view, the file
    // that oaAPI names takes the place of the window's own name.
    const bool isView = window->filename.endsWith(".oa");
    const QString own = isView ? oaAPI::savedFile(window->drawing) : window->filename;
    const QStringList files = window->drawing->filesOfSheets(own);
    // Kept only while the layout is open. buildSchematic takes the list when the layout next asks
    // for its schematic, and reopens those sheets.
    if (entry->raziveWindow && !files.isEmpty()) closedFiles[entry->raziveWindow] = files;
}

bool project::validRazive(razive* window) {
    QMutexLocker lock(&table);
    // Only compares addresses and never reads the window, so a pointer to a window already deleted
    // may be asked about.
    return findEntry(&project::raziveWindow, window);
}

bool project::validSchematic(schematic* window) {
    QMutexLocker lock(&table);
    return findEntry(&project::schematicWindow, window);
}

// Only looks, and returns null when there is no partner; getSchematic builds one.
schematic* project::schematicBeside(razive* window) {
    QMutexLocker lock(&table);
    project* entry = findEntry(&project::raziveWindow, window);
    return entry ? entry->schematicWindow : nullptr;
}

razive* project::layoutBeside(schematic* window) {
    QMutexLocker lock(&table);
    project* entry = findEntry(&project::schematicWindow, window);
    return entry ? entry->raziveWindow : nullptr;
}

schematic* closedSheets::orOpen(razive* window) {
    bool areClosed;
    {
        // The lock ends with this block, because both functions called below take the same mutex,
        // which isn't recursive.
        QMutexLocker lock(&table);
        areClosed = closedFiles.contains(window);
    }
    return areClosed ? project::getSchematic(window) : project::schematicBeside(window);
}

// With sheets of the layout that the user hasn't seen, and that no macro or script uses while it opens the next one.
static bool isUnseen(const schematic* window) {
    return window && window->drawing->cameWithLayout && !window->isVisible() && !window->drawing->modified() &&
           window->drawing->ofThread() == schematicDesign::hold::none;
}

void closedSheets::forget(razive* window) {
    QMutexLocker lock(&table);
    closedFiles.remove(window);
    project* const entry = findEntry(&project::raziveWindow, window);
    // Emptying the field makes the layout look as if it had no schematic. The window waits under
    // the layout's key until buildSchematic takes it for the next sheets, or closeRazive puts it
    // back.
    if (entry && isUnseen(entry->schematicWindow)) unused[window] = std::exchange(entry->schematicWindow, nullptr);
}

schematic* project::getSchematic(razive* window) {
    if (!window) return nullptr;
    QMutexLocker lock(&table);
    project* entry = findEntry(&project::raziveWindow, window);
    // A layout that isn't registered yet gets an entry of its own here.
    if (!entry) entry = freeEntry();
    if (!entry) return nullptr;
    // Has to be set before buildSchematic, which looks for closed files and a waiting schematic
    // under this pointer.
    entry->raziveWindow = window;
    if (entry->schematicWindow) return entry->schematicWindow;
    schematic* partner = buildSchematic(entry);
    // The table is still locked, so link must not reach a function that locks it.
    if (partner) link(window, partner);
    return partner;
}

razive* project::getRazive(schematic* window) {
    if (!window) return nullptr;
    QMutexLocker lock(&table);
    project* entry = findEntry(&project::schematicWindow, window);
    if (!entry) entry = freeEntry();
    if (!entry) return nullptr;
    // As in getSchematic, this also registers a window that was unknown.
    entry->schematicWindow = window;
    if (entry->raziveWindow) return entry->raziveWindow;
    razive* partner = buildRazive(entry, viewModeType::full);
    if (partner) link(partner, window);
    return partner;
}

razive* project::getRazive() {
    QMutexLocker lock(&table);
    for (project& entry : entries())
        if (entry.raziveWindow) return entry.raziveWindow;
    // Reached only when no layout is open at all.
    return buildRazive(freeEntry(), viewModeType::configured);
}

// Another file may take the place of what is saved. But a layout and its schematic stay together, unless nobody has
// seen the latter yet.
static bool isFree(const project& entry, const razive* layout) {
    const schematic* const partner = entry.schematicWindow;
    return layout && !layout->hasUnsaved() && (!partner || isUnseen(partner));
}

static bool isFree(const project& entry, const schematic* sheets) {
    // A schematic beside a layout is never free, even when the layout itself could be replaced.
    return sheets && !sheets->drawing->modified() && !entry.raziveWindow;
}

template <typename Window>
static Window* findFree(Window* project::*field) {
    // The type of the field chooses between the two tests above. Both begin with a test for null,
    // so empty entries pass by.
    for (const project& entry : entries())
        if (isFree(entry, entry.*field)) return entry.*field;
    return nullptr;
}

bool project::isFree(razive* window) {
    QMutexLocker lock(&table);
    const project* const entry = findEntry(&project::raziveWindow, window);
    // The colons are needed: inside the class, the member of this name hides the file's own
    // functions.
    return entry && ::isFree(*entry, window);
}

bool project::isFree(schematic* window) {
    QMutexLocker lock(&table);
    const project* const entry = findEntry(&project::schematicWindow, window);
    return entry && ::isFree(*entry, window);
}

// The window may hold a saved file, which the caller's next one replaces. Nothing is closed or
// emptied here.
razive* project::getFreeRazive() {
    QMutexLocker lock(&table);
    razive* const window = findFree(&project::raziveWindow);
    return window ? window : buildRazive(freeEntry(), viewModeType::configured);
}

schematic* project::getFreeSchematic() {
    QMutexLocker lock(&table);
    schematic* const window = findFree(&project::schematicWindow);
    return window ? window : buildSchematic(freeEntry());
}

razive* project::getNextRazive(razive* window) {
    QMutexLocker lock(&table);
    project* entry = findEntry(&project::raziveWindow, window);
    if (!entry) return nullptr;
    std::span all = entries();
    std::size_t i = entry - all.data();
    // Goes round the table, from entry 126 on to 0, and stops at the latest at the window it began
    // with: a single layout is its own successor.
    do {
        i = (i + 1) % all.size();
    } while (!all[i].raziveWindow);
    return all[i].raziveWindow;
}

QList<razive*> project::layoutWindows() {
    QMutexLocker lock(&table);
    QList<razive*> windows;
    for (project& entry : entries())
        if (entry.raziveWindow) windows << entry.raziveWindow;
    return windows;
}

double project::getUserunits() {
    QMutexLocker lock(&table);
    // Negative means that no such window was found, while 1 is the answer when there is no layout
    // at all.
    double active = -1, visible = -1, hidden = 1;
    for (project& entry : entries()) {
        razive* window = entry.raziveWindow;
        if (!window) continue;
        // Picks the variable for this window's rank. Within a rank the last window in the table
        // wins, and a visible one with 0.001 goes before a hidden one with 0.005.
        double& best = window == QApplication::activeWindow() ? active : window->isVisible() ? visible : hidden;
        best = window->drawing->userunits;
    }
    return active > 0 ? active : visible > 0 ? visible : hidden;
}

// Signals and slots are named by text: the schematic and netlist tools bring them along.
void project::link(razive* layoutWindow, schematic* schematicWindow) {
    QObject* drawing = layoutWindow->getReceiver("drawing");
    QObject* netlist = layoutWindow->getReceiver("netlistTool");
    QObject* sheets = schematicWindow->getReceiver("drawing");
    // Qt matches these names at run time: a renamed signal or slot still compiles, and just a
    // warning tells that its link is absent.
    const struct {
        QObject* sender;
        const char* signal;
        QObject* receiver;
        const char* slot;
    } links[] = {
        {schematicWindow, SIGNAL(newCurrentSheet(QString)), layoutWindow, SLOT(followSheet(QString))},
        {schematicWindow, SIGNAL(newCurrentSheet(QString)), netlist, SLOT(sheetShown(QString))},
        {layoutWindow, SIGNAL(newCurrentCell(QString)), sheets, SLOT(followCell(QString))},
        {sheets, SIGNAL(currentNetlistChange(QString, netList*)), netlist, SLOT(setNetlist(QString, netList*))},
        {sheets, SIGNAL(currentNetlistConnectionsChange(QString, netList*)), netlist,
         SLOT(setNetlistConnections(QString, netList*))},
        {sheets, SIGNAL(sheetRenamed(QString, QString)), netlist, SLOT(renameSheet(QString, QString))},
        {sheets, SIGNAL(changed(int)), netlist, SLOT(sheetsChanged(int))},
        {sheets, SIGNAL(givenUp()), netlist, SLOT(giveUpNames())},
        {sheets, SIGNAL(deviceChanged(QString, QString, componentPlacement*)), netlist,
         SLOT(changeDevice(QString, QString, componentPlacement*))},
        {sheets, SIGNAL(processDevice(QString, QString)), netlist, SLOT(processDevice(QString, QString))},
        {sheets, SIGNAL(processNode(QString, int)), netlist, SLOT(processNode(QString, int))},
        {drawing, SIGNAL(removeAllCells()), sheets, SLOT(cleanCellnames())},
        {netlist, SIGNAL(showDevice(QString)), sheets, SLOT(showDevice(QString))},
        {netlist, SIGNAL(showNode(QString)), sheets, SLOT(showNode(QString))},
    };
    // A window may lack one of the tools, and its links are left out. UniqueConnection lets link
    // run twice for a pair, as when two callers asked for the same partner, without calling slots
    // twice.
    for (const auto& l : links)
        if (l.sender && l.receiver) QObject::connect(l.sender, l.signal, l.receiver, l.slot, Qt::UniqueConnection);
}

void project::addNotewerk(textEdit* editor) {
    QMutexLocker lock(&table);
    notewerks << editor;
}

void project::removeNotewerk(textEdit* editor) {
    QMutexLocker lock(&table);
    notewerks.removeAll(editor);
    // Otherwise getCentralNotewerk would go on handing out an editor that is gone.
    if (centralNotewerk == editor) centralNotewerk = nullptr;
}

void project::abortMacros(razive* window) {
    // Holding the lock keeps removeNotewerk from taking an editor out of the list during the loop.
    QMutexLocker lock(&table);
    for (textEdit* editor : notewerks)
        if (editor->raziveWindow == window) editor->workThread->requestAbort();
}

textEdit* project::getCentralNotewerk() {
    if (centralNotewerk) return centralNotewerk;
    razive* window = getRazive();
    // When no layout can be had, this stays null and the next call tries again.
    return centralNotewerk = window ? window->showNotewerk(true) : nullptr;
}

textEdit* project::getOpenNotewerk() {
    {
        // Released before getRazive, which locks the table itself.
        QMutexLocker lock(&table);
        for (textEdit* editor : notewerks)
            if (editor != centralNotewerk) return editor;
    }
    // The central editor comes second, after any other open one; only if there is neither is a new
    // one made, which becomes the central one.
    razive* const window = centralNotewerk ? nullptr : getRazive();
    if (window) centralNotewerk = staticProject->newTextEdit(window);
    return centralNotewerk;
}

void project::showLayerManager(razive* window) {
    if (!layerManagerWindow) layerManagerWindow = new layerManager(nullptr);
    // The window may have been closed since the caller got its pointer; the manager then keeps the
    // layout it had.
    if (validRazive(window)) layerManagerWindow->setRazive(window);
    layerManagerWindow->show();
}

void project::showLibraryManager() {
    if (!libManager) libManager = new libraryManager;
    libManager->show();
}

// Does nothing but return a nonzero value, which is how Xlib's function of this name reports
// success.
int project::XInitThreads() { return 1; }

#include "moc_project.cpp"
