/*
 * Builds and tears down the main window of the schematic editor and carries out its small
 * commands. The constructor makes the worker and the canvas first, since the connections, the
 * abort button and the docks refer to them; their signals then drive the window's slots and the
 * status messages. Undo and redo share one helper that works on the canvas's sheets, while macros
 * go to the worker or to the partner layout window. The destructor keeps a strict order: script
 * calls end before the worker goes, and settings are saved before the docks go.
 */
#include "schematic/schematic.h"

#include "app/helpWindow.h"
#include "app/mouseHelp.h"
#include "app/mouseWidget.h"
#include "app/menus.h"
#include "app/project.h"
#include "app/statusMessages.h"
#include "app/widgets/shortKeyToolButton.h"
#include "app/widgets/timewidget.h"
#include "components/component.h"
#include "components/components.h"
#include "components/libDock.h"
#include "components/libWidget.h"
#include "database/scriptHandles.h"
#include "dialogs/setupWindow.h"
#include "layoutwindow/razive.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/schematicDisplay.h"
#include "schematic/window/guiWorkThread2.h"
#include "setup/setup.h"
#include "textedit/textEdit.h"

#include <QColorDialog>
#include <QKeyEvent>
#include <QStatusBar>
#include <QToolButton>

#include <cstdio>

schematic::schematic() {
    // Stays off until the constructor ends, so that the half-built window isn't painted.
    setUpdatesEnabled(false);
    windowKind = "schematic";
    rootMenu->name = "Main" + windowKind;
    worker = new guiWorkThread2(this);
    drawing = ownDrawing = new schematicDisplay(this);
    setCentralWidget(drawing);
    setupDialog = new setupWindow(this);
    connect(drawing, qOverload<>(&schematicDisplay::rightclick), this, qOverload<>(&schematic::showMainmenu));
    connect(drawing, qOverload<QMenu*>(&schematicDisplay::rightclick), this,
            qOverload<QMenu*>(&schematic::showMainmenu));
    connect(drawing, &schematicDisplay::message, worker, &guiWorkThread2::showMessage);
    // Queued, so that the slot runs from the event loop and not inside the canvas code that emits.
    connect(drawing, &schematicDisplay::newMode, this, &schematic::setNewMode, Qt::QueuedConnection);
    connect(drawing, &schematicDisplay::useOaLib, this, &schematic::setFileName);
    connect(drawing, &schematicDisplay::undoEnable, this, &schematic::undoEnable);
    connect(drawing, &schematicDisplay::redoEnable, this, &schematic::redoEnable);
    connect(drawing, &schematicDisplay::sheetsChange, this, &schematic::sheetsUpdate, Qt::QueuedConnection);
    connect(worker, &guiWorkThread2::setWindowTitle, this, &schematic::setTitle, Qt::QueuedConnection);
    connect(worker, &guiWorkThread2::sheetsUpdate, this, &schematic::sheetsUpdate, Qt::QueuedConnection);
    // Direct, so the lambda runs in the thread that emits. Messages of the canvas come this way
    // too, as they are forwarded to the worker's signal.
    connect(
        worker, &guiWorkThread2::showMessage, messages, [this](const QString& text) { messages->tell(text); },
        Qt::DirectConnection);
    messages->follow(worker);
    connect(drawing, &schematicDisplay::changed, messages, &statusMessages::worked);
    connect(this, &schematic::doAddToolBar, this, &schematic::toolBarAdd, Qt::QueuedConnection);

    addAbortButton();
    if (project::defaultGui) {
        addComponentDock();
        addMouseHelp();
        guiSetup();
    }
    setup::loadSettings(this);
    if (project::defaultGui) addMacros();
    setTitle(filename);
    drawing->setEditMode();
    setUpdatesEnabled(true);
}

schematic::~schematic() {
    // Comes first, so that directly connected slots still find the worker, the canvas and the
    // docks.
    emit closed();
    scriptHandles::end(this);
    // A script may have set another canvas; the steps below must end the calls on the one made
    // here.
    drawing = ownDrawing;
    scriptHandles::end(drawing);
    drawing->endScriptCalls();
    // The member is null before the deletion starts, so whatever is served during the wait finds
    // no half-destroyed worker.
    delete std::exchange(worker, nullptr);  // waits for it, and serves it meanwhile
    project::closeSchematic(this);
    components::saveSettings();
    setup::saveSettings(this);
    delete std::exchange(componentDock, nullptr);
    delete std::exchange(mouseHelpDock, nullptr);
    delete std::exchange(setupDialog, nullptr);
}

// --- Docks ---

void schematic::addComponentDock() {
    if (componentDock) return;
    componentDock = new libDock(tr("Components"), this);
    addDockWidget(Qt::LeftDockWidgetArea, componentDock);
    // Bound to the canvas that is set at this moment; a later change of the pointer doesn't move
    // the connection.
    connect(componentDock->browser, &libWidget::placeComponent, drawing, &schematicDisplay::setPlaceComponentMode);
}

void schematic::addMouseHelp() {
    if (mouseHelpDock) return;
    mouseHelpDock = new mouseHelp(this);
    addDockWidget(Qt::LeftDockWidgetArea, mouseHelpDock);
    connect(mouseWidget::mouseInfo, &mouseWidget::changed, mouseHelpDock->helpWidget, &mouseWidget::updateHelp);
}

// The only thing to press while a macro has the sheets.
void schematic::addAbortButton() {
    auto* abort = new QToolButton(this);
    abort->setIcon(helpWindow::getPixmap(":macroIcon"));
    abort->setText(timewidget::tr("Abort"));
    abort->setToolButtonStyle(Qt::ToolButtonTextBesideIcon);
    abort->hide();
    statusBar()->addPermanentWidget(abort);
    // The thread emits this from itself, but the button lives in the GUI thread, so the call is
    // queued there.
    connect(worker, &QThread::started, abort, &QWidget::show);
    connect(worker, &QThread::finished, abort, &QWidget::hide);
    // A QThread object belongs to the thread that created it, so the slot runs in the GUI thread
    // and needs no event loop in the worker.
    connect(abort, &QToolButton::clicked, worker, &guiWorkThread2::abortOperation);
}

// --- Keys and small commands ---

void schematic::keyPressEvent(QKeyEvent* e) {
    if (e->key() == Qt::Key_CapsLock) {
        // Flips with each press and doesn't ask for the real state of Caps Lock. The flag is
        // shared by all windows, but only the buttons of this one are repainted at once.
        shortKeyToolButton::displayShortkey = !shortKeyToolButton::displayShortkey;
        for (auto* button : findChildren<shortKeyToolButton*>()) button->update();
    }
    mainWindow::keyPressEvent(e);
}

void schematic::keyReleaseEvent(QKeyEvent* e) { mainWindow::keyReleaseEvent(e); }

// The next command is about what lies under the pointer now, also when that rests.
static void revert(schematic* window, void (schematicDesign::*step)()) {
    window->messages->outdate();
    schematicDisplay& d = *window->drawing;
    // When this is false, the sheet list and the picture stay as they are.
    if (!haveSheets(d, [&] { (d.*step)(); })) return;
    window->sheetsUpdate();
    if (d.mouseInside) d.prepareOutput();
}

// A gesture that is under way is dropped first and the history stays untouched; only the next call
// takes back a step.
void schematic::undo() {
    if (isUnderWay(*drawing)) return dropGesture(*drawing);
    revert(this, &schematicDesign::undo);
}

void schematic::redo() { revert(this, &schematicDesign::redo); }

void schematic::setColor() {
    const QColor color = QColorDialog::getColor(*drawing->defaultColor);
    // A cancelled dialog gives an invalid colour, and the old one stays. newColor keeps its
    // colours in a deque that only grows at its end, so pointers to earlier ones remain valid.
    if (color.isValid()) drawing->defaultColor = schematicDisplay::newColor(color);
}

void schematic::openNotewerk() {
    textEdit* editor = project::getCentralNotewerk();
    if (!editor) return;
    editor->schematicWindow = this;
    editor->doShow();
}

// --- Macros; those of the menu run here, the layout window edits them ---

void schematic::macroStart(QString file, QString name) {
    // The name serves this output only; the worker gets just the file.
    if (setup::debug) std::printf("start macro (schematic):'%s'\n", qPrintable(name));
    worker->startMacro(file);
}

void schematic::editMacroGui() {
    if (razive* partner = project::getRazive(this)) partner->editMacroGui();
}

void schematic::executeMacroGui() {
    if (razive* partner = project::getRazive(this)) partner->executeMacroGui();
}

#include "moc_schematic.cpp"
