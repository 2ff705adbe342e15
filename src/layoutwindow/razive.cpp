/*
 * Builds a layout window, wires its canvas, worker and status bar together, and takes it down
 * again. The constructor depends on its order: the canvas and the worker come first, then the
 * tools that look at the canvas, then menus and settings, then the status bar, and the worker's
 * connections after that. `made` remembers the window's own parts, so that the destructor deletes
 * these even when the public pointers lead elsewhere. The destructor stops the worker before it
 * deletes widgets, tools and design. The event handlers in between keep layers, docks and status
 * bar in step with the window's state.
 */
#include "layoutwindow/razive.h"

#include "app/closedSheets.h"
#include "app/guiWorkThread.h"
#include "app/lastOpen.h"
#include "app/layerdock/layerTool.h"
#include "app/macroMenuEntry.h"
#include "app/mouseHelp.h"
#include "app/project.h"
#include "app/statusMessages.h"
#include "app/widgets/gridwidget.h"
#include "app/widgets/poswidget.h"
#include "app/widgets/selectwidget.h"
#include "app/widgets/shortKeyToolButton.h"
#include "app/widgets/timewidget.h"
#include "background/backgroundModule.h"
#include "barcode/barcodeModule.h"
#include "boolmw/booleanHandler.h"
#include "database/scriptHandles.h"
#include "dialogs/setupWindow.h"
#include "drawing/drawingField.h"
#include "drc/drc.h"
#include "extraction/extractionModule.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "netlist/netListModule.h"
#include "setup/openToRead.h"
#include "setup/setup.h"
#include "view3d/view3dModule.h"

#include <QDockWidget>
#include <QMetaMethod>
#include <QTimer>
#include <QWindow>

#include <utility>

bool& razive::debug = setup::debug;
bool razive::basicMode = false;

static void tell(const char* what) {
    if (razive::debug) printf("%s\n", what);
}

// Also in a floating dock or a dialog of it, which are windows, too.
static bool isIn(const razive* window, const QWidget* used) {
    while (used && used != window) used = used->parentWidget();
    // Null when the chain of parents has ended without meeting the window, also when it began with
    // null.
    return used;
}

namespace {

// Who clicks into a window or types there works with its layers, also where another one has the keyboard. The pointer
// may pass over it while that one is at work.
class useOfWindow : public QObject {
 public:
    // Installed on the application, so it sees the events of all windows and has to sort out its
    // own. The window is its parent and deletes it.
    explicit useOfWindow(razive* window) : QObject(window), window(window) { qApp->installEventFilter(this); }

 private:
    bool eventFilter(QObject* target, QEvent* e) override {
        const QEvent::Type type = e->type();
        // Qt sends ShortcutOverride before it looks for a shortcut. The layers are thus the right
        // ones already when a shortcut starts a command.
        const bool isUse =
            type == QEvent::MouseButtonPress || type == QEvent::MouseButtonDblClick || type == QEvent::ShortcutOverride;
        // Events also go to objects that are no widgets, such as QWindow. The cast makes null of
        // these, and isIn() says no.
        if (isUse && isIn(window, qobject_cast<QWidget*>(target))) window->drawing->layersOfFiles->becomeActive();
        // The filter only watches: the event goes on to its target.
        return false;
    }
    razive* const window;
};

}  // namespace

// --- Construction ---

razive::razive(viewModeType mode) : viewMode(mode) {
    tell("creating new layout");
    // Nothing is painted until the end of the constructor, while docks, bars and settings still
    // move everything about.
    setUpdatesEnabled(false);
    qRegisterMetaType<elementCount>();

    drawing = new drawingField(this);
    drawing->setObjectName("Zeichnung");
    workThread = new guiWorkThread(this);
    drawing->setFocus(Qt::OtherFocusReason);
    setCentralWidget(drawing);

    // Needed before connectDrawing(), which connects the canvas to it.
    setup = new setupWindow(this);
    booleanTool = new booleanHandler(drawing, this);
    booleanTool->enableCache();
    drcTool = new drc(drawing, this);
    netlistTool = new netListModule(drawing, this);
    barcodeTool = new barcodeModule(drawing, this);
    backgroundTool = new backgroundModule(drawing, this);
    extractionTool = new extractionModule(drawing, this);
    // Filled by position, so the order must be that of the struct in the header. view3dTool is its
    // last member and stays null here.
    made = {drawing, booleanTool, drcTool, barcodeTool, backgroundTool, extractionTool, netlistTool};
    if (setup::layerGui) addLayerDock();
    connectDrawing();

    setTitle("");
    chooseViewMode();
    tell("creating GUI");
    if (viewMode == viewModeType::full) add3dDock();
    if (project::defaultGui) buildGui();
    setup::loadSettings(this);
    chooseActiveLayer();
    updateSetupLayerbutton();
    const bool macrosOnly = viewMode == viewModeType::macros || viewMode == viewModeType::macros2;
    if (macrosOnly || (project::defaultGui && viewMode == viewModeType::full)) addMacros();

    buildStatusBar();
    gridAuto();
    setStatusBarSize(width());
    drawing->setFocus(Qt::OtherFocusReason);
    // From here on gridChange() takes the chooser's text. What was put there while building must
    // not count as an entry.
    gridEntry = true;
    // Has to follow buildStatusBar(), since it connects to timeStatus.
    connectWorker();
    connect(qApp, &QGuiApplication::focusWindowChanged, this, &razive::takeFocus);
    new useOfWindow(this);
    layOut();
    setUpdatesEnabled(true);
    startAutostartMacro();
}

// The settings count the interfaces the other way round.
void razive::chooseViewMode() {
    if (viewMode == viewModeType::configured) {
        const int configured = setup::getViewMode();
        // Settings 1 to 4 become the enum values 3 to 0: a configured 1 gives 3, a configured 4
        // gives 0. Other numbers mean the full interface.
        viewMode = configured >= 1 && configured <= 4 ? viewModeType(4 - configured) : viewModeType::full;
    }
    basicMode = viewMode == viewModeType::basic;
}

// Needs the mode that chooseViewMode() has settled. At most one of the branches runs; a window for
// macros gets none of them.
void razive::buildGui() {
    addMouseHelp();
    if (viewMode == viewModeType::viewer) guiSetupViewer();
    if (viewMode == viewModeType::basic) guiSetupBasic();
    if (viewMode == viewModeType::reduced) guiSetupReduced();
    if (viewMode == viewModeType::full) guiSetupFull();
}

void razive::chooseActiveLayer() {
    const layersOfDesign::atHand own(drawing);
    // A reference, so the loop below moves the design's active layer itself. It searches upwards
    // from the present one without starting over, and stops at index layers::count - 1 even if
    // that layer is disabled, too.
    int& active = drawing->activeLayer;
    while (!layers::at(active).isEnabled() && active + 1 < layers::count) active++;
}

void razive::buildStatusBar() {
    posStatus = new poswidget(this, nullptr, "position");
    statusBar()->addWidget(posStatus);         // messages cover it
    statusBar()->setAutoFillBackground(true);  // it covers docks that find no room
    addRecordingStatus();
    timeStatus = new timewidget(this, "time");
    statusBar()->addPermanentWidget(timeStatus);
    // Queued, so that the display changes on its own thread whichever thread has drawn.
    connect(drawing, &drawingField::drawingTime, timeStatus, &timewidget::setDrawTime, Qt::QueuedConnection);
    connect(drawing, &drawingField::detailedLevelChanged, timeStatus, &timewidget::setDrawDetail, Qt::QueuedConnection);
    // The signal tells of changes only, so the first value is set by hand.
    timeStatus->setDrawDetail(drawing->detailLevel);
    gridStatus = new gridwidget(this, nullptr, "grid");
    statusBar()->addPermanentWidget(gridStatus);
    // A viewer has no selection display: selectStatus stays null there.
    if (viewMode == viewModeType::viewer) return;
    selectStatus = new selectwidget(this, nullptr, "select");
    statusBar()->addPermanentWidget(selectStatus);
    connect(drawing, &drawingField::selectChange, selectStatus, &selectwidget::setSelect);
    connect(drawing, &drawingField::selectReset, selectStatus, &selectwidget::reset);
}

// Gives every widget its place once, as showing the window would, but without a flash on the screen.
void razive::layOut() {
    if (setup::isOffScreenApplication) return;
    // showEvent() tests this attribute, too, so the hidden pass doesn't use up the window's first
    // showing.
    setAttribute(Qt::WA_DontShowOnScreen);
    // Creates the native window, which outlives the hiding. windowHandle() below would be null
    // without it.
    setVisible(true);
    setVisible(false);
    setAttribute(Qt::WA_DontShowOnScreen, false);
    // Without a frame yet, pos() has come to mean the inside: the window would move up at each start.
    windowHandle()->setFramePosition(pos());
}

// Queued: a macro that opens windows must find this one in its place among them.
static void executeSoon(razive* window, const QString& file) {
    // Copies the file name, since it runs after the caller has returned. With the window as
    // context, Qt drops the call if that is deleted before.
    const auto execute = [=] { window->executeMacro(file, ""); };
    if (!file.isEmpty()) QMetaObject::invokeMethod(window, execute, Qt::QueuedConnection);
}

static bool isForHost(const QString& file) {
    QFile macro(file);
    // Either the ending or the first line decides, for example "#!/usr/bin/env python3". At most
    // 1000 bytes are read, as a file without line breaks could be long. One that can't be opened
    // counts as no Python.
    return file.endsWith(".py") || (openToRead(macro) && macro.readLine(1000).contains("python"));
}

// Once in a program run.
void razive::startAutostartMacro() {
    // The flag is set before the macro starts, so further windows that it opens don't start it
    // again.
    if (std::exchange(setup::autostartMacroDone, true)) return;
    const QString file = setup::autostartMacro;
    // A Python file waits in macroForHost until somebody listens to executePython; connectNotify()
    // starts it then. Any other file is queued at once.
    isForHost(file) ? void(macroForHost = file) : executeSoon(this, file);
}

// Qt calls this for each connection to a signal of the window. The exchange empties macroForHost,
// so a second listener hands over an empty name, which executeSoon() ignores.
void razive::connectNotify(const QMetaMethod& signal) {
    if (signal == QMetaMethod::fromSignal(&mainWindow::executePython))
        executeSoon(this, std::exchange(macroForHost, {}));
}

void razive::connectDrawing() {
    connect(drawing, &drawingField::mousePosChange, this, &razive::zeigeMousePos);
    connect(drawing, &drawingField::mousePosMessage, this, &razive::zeigeMousePosMessage);
    connect(drawing, &drawingField::mousePosDifChange, this, &razive::zeigeDifPos);
    connect(drawing, &drawingField::tabPressed, this, &razive::commandlineActivate);
    // Direct, so the text is told on the thread that emits and before it goes on, without waiting
    // for the event loop.
    connect(drawing, &drawingField::message, this, &razive::zeigeString, Qt::DirectConnection);
    connect(workThread, qOverload<QString>(&guiWorkThread::showMessage), this, &razive::zeigeString,
            Qt::DirectConnection);
    messages->follow(workThread);
    connect(drawing, &drawingField::changed, messages, &statusMessages::worked);
    // The lambda keeps the last count from call to call. Going from none to three elements counts
    // as work; the same count again doesn't, nor does going back to none.
    connect(drawing, &drawingField::selectChange, messages, [this, before = elementCount()](elementCount now) mutable {
        if (now != std::exchange(before, now) && now != elementCount()) messages->worked();
    });
    connect(drawing, qOverload<>(&drawingField::rightclick), this, qOverload<>(&razive::showMainmenu));
    connect(drawing, qOverload<QMenu*>(&drawingField::rightclick), this, qOverload<QMenu*>(&razive::showMainmenu));
    connect(drawing, &drawingField::gridChange, this, &razive::updateGrid);
    connect(drawing, &drawingField::moveByRequest, this, &razive::moveBy);
    connect(drawing, &drawingField::copyByRequest, this, &razive::copyBy);
    connect(drawing, &drawingField::activeLayerChanged, this, &razive::updateSetupLayerbutton, Qt::QueuedConnection);
    connect(drawing, &drawingField::newMode, this, &razive::setNewMode, Qt::QueuedConnection);
    connect(drawing, &drawingField::cellsChange, this, &razive::cellsUpdate, Qt::QueuedConnection);
    connect(drawing, &drawingField::currentCellChanged, this, &razive::currentCellUpdate, Qt::QueuedConnection);
    connect(drawing, &drawingField::warn, this, &razive::warn);
    connect(drawing, &drawingField::report, this, &razive::showReport, Qt::QueuedConnection);
    // While steps through the history are still to be done, both directions stay enabled, whatever
    // the design reports in between.
    connect(drawing, &drawingField::undoEnable, this, [this](bool can) { undoEnable(can || isTravelling()); });
    connect(drawing, &drawingField::redoEnable, this, [this](bool can) { redoEnable(can || isTravelling()); });
    connect(drawing, &drawingField::requestFontSetup, setup, &setupWindow::openFont);
    const auto forgetBundle = [this] {
        closedSheets::forget(this);
        // The drawn netlists stay while a schematic is beside the window. The tool is null once
        // the destructor has deleted it, which happens before the design goes.
        if (made.netlistTool && !project::schematicBeside(this)) made.netlistTool->netlists.dropDrawn();
        QMutexLocker lock(&filenameMutex);
        if (!bundle.file.isEmpty()) drawing->gridauto = true;  // its grid goes with it
        bundle = {};
    };
    // Direct, so the old bundle is forgotten before the emitter goes on. This can be on a worker's
    // thread, hence the mutex around `bundle`.
    connect(drawing, &drawingField::removeAllCells, this, forgetBundle, Qt::DirectConnection);
    connect(this, &razive::doAddToolBar, this, &razive::toolBarAdd, Qt::QueuedConnection);
}

void razive::connectWorker() {
    using worker = guiWorkThread;
    // An automatic connection would call the slot at once when the GUI thread itself emits, as
    // guiUpdate() may. Queued, it runs from the event loop in either case.
    const auto queued = [this](auto signal, auto* receiver, auto slot) {
        connect(workThread, signal, receiver, slot, Qt::QueuedConnection);
    };
    queued(&worker::operationTime, timeStatus, &timewidget::setTime);
    queued(&worker::operationIcon, timeStatus, &timewidget::setIcon);
    // showMessage has two overloads: this one opens a dialog, the one with a single text goes to
    // the status line in connectDrawing().
    queued(qOverload<QString, QString>(&worker::showMessage), this, &razive::showMessage);
    queued(&worker::setWindowTitle, this, &razive::setTitle);
    queued(&worker::recountSelect, this, &razive::countSelection);
    queued(&worker::cellsUpdate, this, &razive::cellsUpdate);
    queued(&worker::updateGrid, this, &razive::updateGrid);
    queued(&worker::updateSetupLayerbutton, this, &razive::updateSetupLayerbutton);
    // The signals beginning with ask belong to questions for which the worker waits. Their slots
    // have to complete the ticket, or the worker gets no answer.
    queued(&worker::askSaveModifications, this, &razive::askSaveModifications);
    queued(&worker::askOpenFilename, this, &razive::askOpenFilename);
    queued(&worker::askSaveFilename, this, &razive::askSaveFilename);
    queued(&worker::askText, this, &razive::askText);
    queued(&worker::askDouble, this, &razive::askDouble);
    queued(&worker::askInteger, this, &razive::askInteger);
    queued(&worker::askBool, this, &razive::askBool);
    queued(&worker::askCell, this, &razive::askCell);
    queued(&worker::askPrint, this, &razive::askPrint);
    queued(&worker::askScreenshot, this, &razive::askScreenshot);
    queued(&worker::askCellName, this, &razive::askCellName);
    queued(&worker::askShowMessage, this, &razive::askShowMessage);
    queued(&worker::askShowToolBar, this, &razive::showToolBar);
}

// --- Teardown ---

template <typename Part>
static void end(Part*& part, const char* line) {
    if (!part) return;
    tell(line);
    // The pointer is null before the destructor of the part runs, so whatever that calls finds
    // null and not a half destroyed object. A deleted child also leaves its parent's list, so Qt
    // doesn't delete it a second time.
    delete std::exchange(part, nullptr);
}

// Widgets first, then the tools, and the design that they all look at last.
razive::~razive() {
    // Comes first, while everything that a listener may ask for still exists.
    emit closed();
    tell("razive destruct");
    scriptHandles::end(this);
    scriptHandles::end(made.drawing);
    workThread->finish();  // it may be using any of these
    made.drawing->endScriptCalls();
    project::closeRazive(this);
    // A script may have put another canvas there, so the window's own one is put back.
    drawing = made.drawing;  // widgets and tools look at it while they go

    end(posStatus, "razive destruct posStatus");
    end(gridStatus, "razive destruct gridStatus");
    end(timeStatus, "razive destruct timeStatus");
    end(setup, "razive destruct setup");
    end(selectStatus, "razive destruct selectStatus");
    end(lastFiles, "razive destruct lstFiles");
    end(commandLineTools, "razive destruct commandLineTools");
    end(layerTools, "razive destruct layerTools");
    end(mouseHelp, "razive destruct mouseHelp");
    // Each entry is unhooked before it is deleted: its `next` is read first and becomes the new
    // head.
    tell("razive destruct macroList");
    while (macroList) delete std::exchange(macroList, macroList->next);
    view3dTool = made.view3dTool;
    end(made.view3dTool, "razive destruct view3dTool");
    end(made.barcodeTool, "razive destruct barcodeTool");
    end(made.backgroundTool, "razive destruct backgroundTool");
    end(made.extractionTool, "razive destruct extractionTool");
    end(made.netlistTool, "razive destruct netListTool");
    end(made.booleanTool, "razive destruct booleanTool");
    end(made.drcTool, "razive destruct drcTool");
    end(workThread, "razive destruct workThread");
    end(made.drawing, "razive destruct drawing");
    tell("razive destruct end");
}

// --- Events ---

void razive::takeFocus() {
    // The signal comes for every change of focus in the program. When another program gets the
    // focus, there is no active window and the layers stay as they are.
    if (!isIn(this, QApplication::activeWindow())) return;
    drawing->layersOfFiles->becomeActive();
    updateSetupLayerbutton();
}

void razive::changeEvent(QEvent* e) {
    // Null while the window is being built and after the destructor has deleted it.
    if (e->type() == QEvent::ActivationChange && lastFiles) lastFiles->update();
    if (e->type() == QEvent::WindowStateChange && drawing) {
        const Qt::WindowStates now = windowState();
        // The exact comparison leaves out a minimized window, also one that was maximized before:
        // it has both flags then.
        if (now == Qt::WindowMaximized || now == Qt::WindowFullScreen || now == Qt::WindowNoState)
            drawing->checkDrawingSize();
    }
    QMainWindow::changeEvent(e);
}

// A dock that floats since the last time was shown ahead of its window, and lies behind it now.
void razive::showEvent(QShowEvent* e) {
    QMainWindow::showEvent(e);
    // Spontaneous events come from the window system, for example when a minimized window returns;
    // they don't concern this.
    if (!e->spontaneous() && drawing->maybeModified) drawing->setModifyChanged();  // by a script that has filled it
    // The order matters: with the attribute set, `shown` isn't touched, and the next real showing
    // still counts as the first.
    if (testAttribute(Qt::WA_DontShowOnScreen) || std::exchange(shown, true)) return;
    // Waits for the event loop, so that the window itself is on the screen before its floating
    // docks are shown again above it.
    QTimer::singleShot(0, this, [this] {
        for (auto* dock : findChildren<QDockWidget*>()) {
            if (!dock->isFloating() || dock->isHidden()) continue;
            dock->hide();
            dock->show();
        }
    });
}

void razive::resizeEvent(QResizeEvent* e) {
    QMainWindow::resizeEvent(e);
    setStatusBarSize(e->size().width());
}

void razive::keyPressEvent(QKeyEvent* e) {
    // Each press turns the display of shortcuts over. The flag follows the presses, not the state
    // of the lock on the keyboard.
    if (e->key() == Qt::Key_CapsLock) {
        shortKeyToolButton::displayShortkey = !shortKeyToolButton::displayShortkey;
        update();
        for (auto* button : findChildren<shortKeyToolButton*>()) button->update();
    }
    QMainWindow::keyPressEvent(e);
}

void razive::keyReleaseEvent(QKeyEvent* e) { QMainWindow::keyReleaseEvent(e); }

// --- Title, refresh, further windows ---

void razive::setTitle(QString title) {
    // An empty title falls back to the design's own file, and then to the program's name.
    if (title.isEmpty()) title = drawing->files.own();  // one that Save mustn't write over
    if (title.isEmpty()) title = "Maskwerk";
    if (!onGuiThread()) {
        // Sends the title already resolved. The slot is this method again, on the GUI thread.
        emit workThread->setWindowTitle(title);
        return;
    }
    // For a name ending in ".oa" the library says more than the file, so its name is shown.
    setWindowTitle(title.endsWith(".oa") ? drawing->libname : title);
}

// Callable from a worker: setTitle() changes threads by itself, and connectWorker() queues the
// signals for layer button, cells and grid.
void razive::guiUpdate() {
    emit updateGui();
    setTitle(designName());
    emit workThread->updateSetupLayerbutton();
    emit workThread->cellsUpdate();
    emit workThread->updateGrid();
    emit workThread->trigger3dProcessRequest();
}

razive* razive::newRaziveWindow() {
    // Passes on the mode that is in use here. chooseViewMode() has replaced `configured` by then,
    // so the new window doesn't consult the settings again.
    razive* window = project::newRazive(viewMode);
    if (!window) return nullptr;
    window->setTitle("");
    window->doShow();
    return window;
}

#include "moc_razive.cpp"
