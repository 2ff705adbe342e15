#include "app/mainWindow.h"

#include "app/action_.h"
#include "app/catalogueRow.h"
#include "app/commands.h"
#include "app/macroMenuEntry.h"
#include "app/menus.h"
#include "app/project.h"
#include "app/statusMessages.h"
#include "app/waitingCall.h"
#include "app/widgets/multiToolButton.h"
#include "app/widgets/singleToolButton.h"
#include "components/components.h"
#include "design/locksOfScripts.h"
#include "design/undoRun.h"
#include "drawing/drawingField.h"
#include "drawing/scriptPoints.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "macro/inGui.h"
#include "openaccess/oaAPI.h"
#include "schematic/schematic.h"
#include "setup/errorreport.h"
#include "setup/setup.h"
#include "textedit/textEncoding.h"
#include "translation/translationModule.h"

#include <QFile>
#include <QFileInfo>
#include <QMetaMethod>
#include <QPointer>
#include <QPrinter>
#include <QStatusBar>
#include <QTimer>

#include <list>

QThread* mainWindow::guiThread = nullptr;

bool mainWindow::onGuiThread() { return QThread::currentThread() == guiThread; }

mainWindow::mainWindow() : messages(new statusMessages(statusBar())) {
    if (!guiThread) guiThread = qApp->thread();
    setAttribute(Qt::WA_DeleteOnClose);
    setup::init();
    setWindowIcon(QIcon(":/raziveIcon"));

    QString name = "Main";
    rootMenu = new menus(nullptr, &name, &menuList, this);
    mainMenu = rootMenu->menu;
    translationTool = new translationModule(this);
    translationTool->initDock();

    connect(this, &mainWindow::askShow, this, &mainWindow::doShow, Qt::QueuedConnection);
    QTimer::singleShot(500, this, qOverload<>(&QWidget::update));
}

mainWindow::~mainWindow() {
    // The canvas goes with the window's last part, and still tells then that it can't undo any more.
    if (centralWidget()) centralWidget()->disconnect(this);

    delete printer;
    delete translationTool;
    while (macroMenuEntry* entry = macroList) {
        macroList = entry->next;
        delete entry;
    }
    if (razive::debug) printf("razive destruct buttons\n");
    for (const auto& button : multiToolButtons) delete button;
    for (const auto& button : toolButtons) delete button;
    for (const auto& action : actions) delete action;
}

void mainWindow::spezialToolbar(int) {}

QObject* mainWindow::getReceiver(QString) { return nullptr; }

void mainWindow::macroStart(QString, QString) {}

// Scripts may have added further buttons.
void mainWindow::showWhetherPossible(int command, bool possible) {
    const helpText topic = catalogueRow(this, command).topic;
    for (const auto& button : toolButtons)
        if (button && button->topic == topic) button->setEnabled(possible);
    for (const auto& entry : actions)
        if (auto* known = qobject_cast<action_*>(entry.data()); known && known->topic == topic)
            known->setEnabled(possible);
}

void mainWindow::undoEnable(bool b) {
    if (std::exchange(canUndo, b) != b) showWhetherPossible(commands::undo, b);
}

void mainWindow::redoEnable(bool b) {
    if (std::exchange(canRedo, b) != b) showWhetherPossible(commands::redo, b);
}

// Receivers see the old mode; buttons need the signal also when the mode stays, since a click has unchecked them.
void mainWindow::setNewMode(int i) {
    emit newMode(currentMode, i);
    currentMode = i;
}

void mainWindow::showMainmenu() { mainMenu->exec(QCursor::pos()); }

void mainWindow::showMainmenu(QMenu* m) { m->addMenu(mainMenu)->setText(tr("Main Menu")); }

void mainWindow::releaseNotes() {
    if (*setup::changeLogAddress) return setup::releaseNotes();
    messages->tell(tr("There are no release notes for this version."));
}

void mainWindow::aboutQt() { QMessageBox::aboutQt(this, tr("Razive")); }

void mainWindow::showHelpSlot() { showHelp(); }

void mainWindow::doWhatThis() { QWhatsThis::enterWhatsThisMode(); }

void mainWindow::featureRequest() { setUrl("FeatureRequest"); }

void mainWindow::showLibraryManager() { project::showLibraryManager(); }

void mainWindow::oaRegisterLibrary() { oaAPI::registerLibrary(); }

void mainWindow::oaAbout() { oaAPI::about(); }

void mainWindow::oaAddSchematicLibrary() {
    const QString library = oaAPI::getLib();
    if (!library.isEmpty()) components::addLib(library + ".oa");
}

void mainWindow::initPrinter() {
    if (!printer) printer = new QPrinter(QPrinter::HighResolution);
}

void mainWindow::forgetPrinter() { delete std::exchange(printer, nullptr); }

// False: it has ended with an error.
static bool passOn(const QPointer<mainWindow>& window, const QString& code, const QString& file, mainWindow* origin) {
    const undoRun oneStep;
    std::list<scriptRun> runs;
    for (const razive* open : project::layoutWindows()) runs.emplace_back(*open->drawing);
    window->setProperty("pythonFile", file);  // the host takes both
    window->setProperty("pythonWindow", QVariant::fromValue<QObject*>(origin));
    window->setProperty("pythonFailed", false);
    const unsigned before = locksOfScripts::last();
    {
        const razive* layout = qobject_cast<razive*>(origin);
        if (!layout) layout = project::layoutBeside(qobject_cast<schematic*>(origin));
        const layersOfDesign::forScript shown(layout ? layout->drawing : nullptr);
        emit window->executePython(code);
    }
    locksOfScripts::endSince(before);
    if (const QList<razive*> open = project::layoutWindows(); !open.isEmpty()) open[0]->updateSetupLayerbutton();
    const bool hasFailed = window && window->property("pythonFailed").toBool();
    errorreport report;
    components::saveNewComponents(&report, hasFailed);
    if (!report.getMostErrorMessage().isEmpty()) report.showReport();  // else the last one is the script's
    return !hasFailed;
}

// Scripts share their names: what the user starts while another one waits begins when that has ended.
static void whenNoneWaits(QObject* caller, const std::function<void()>& run) {
    if (!waitingCall::any()) return run();
    QTimer::singleShot(50, caller, [=] { whenNoneWaits(caller, run); });
}

// It may not have met this window yet.
mainWindow* mainWindow::heardByHost() {
    const QMetaMethod request = QMetaMethod::fromSignal(&mainWindow::executePython);
    if (isSignalConnected(request)) return this;
    return inGui([&]() -> mainWindow* {
        for (QWidget* widget : QApplication::topLevelWidgets())
            if (auto* known = qobject_cast<mainWindow*>(widget); known && known->isSignalConnected(request))
                return known;
        return nullptr;
    });
}

int mainWindow::callPython(QString code, QString file) {
    if (razive::debug) printf("trigger python\n");
    if (!heardByHost()) return 1;
    const auto run = [=, this] {
        mainWindow* const window = heardByHost();
        return window && passOn(window, code, file, this);
    };
    if (onGuiThread() && !waitingCall::any()) return run() ? 0 : 1;
    QMetaObject::invokeMethod(this, [=, this] { whenNoneWaits(this, run); });
    return 0;
}

int mainWindow::callPythonFile(QString path) {
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly)) return 1;
    const std::optional<QString> code = textEncoding().decode(file.readAll(), path);
    return code ? callPython(*code, QFileInfo(path).absoluteFilePath()) : 1;
}

void mainWindow::showReport(QString s, int rang) {
    errorreport::showReport(s, s.split('\n', Qt::SkipEmptyParts).value(0), rang);
}

void mainWindow::doShow() {
    if (!onGuiThread()) return emit askShow();
    if (isVisible()) setWindowState(windowState() & ~Qt::WindowMinimized);
    setVisible(true);
    raise();
    activateWindow();
}

void mainWindow::closeHidden() {
    if (!close()) return;
    for (const QWidget* w : QApplication::topLevelWidgets())
        if (w->isVisible() && w->testAttribute(Qt::WA_QuitOnClose)) return;
    if (QApplication::quitOnLastWindowClosed()) QApplication::quit();
}

void mainWindow::setVisible(bool visible) {
    if (QThread::currentThread() == thread()) return QMainWindow::setVisible(visible);
    QMetaObject::invokeMethod(this, [=, this] { setVisible(visible); });
}

// An Escape that the control with the keyboard doesn't use is for the drawing. A text only gives the keyboard back.
static bool passToDrawing(const mainWindow& window, QKeyEvent* e) {
    QWidget *const drawing = window.centralWidget(), *const user = window.focusWidget();
    if (e->key() != Qt::Key_Escape || !drawing || user == drawing || drawing->isAncestorOf(user)) return false;
    const bool isText = user && user->testAttribute(Qt::WA_InputMethodEnabled);
    drawing->setFocus();
    if (!isText && window.focusWidget() == drawing) QCoreApplication::sendEvent(drawing, e);
    return true;
}

// Who waits for a dialog's answer needs the window afterwards, and has the dialog itself on the stack, where its parent
// must not delete it.
bool mainWindow::event(QEvent* e) {
    if (e->type() == QEvent::StatusTip) return true;  // of menus without one, which would clear the line
    if (e->type() == QEvent::ShortcutOverride) {
        action_::shareKeys(*this);  // scripts add entries as they like
        if (action_::runKey(*this, *static_cast<QKeyEvent*>(e))) {
            e->accept();
            return true;
        }
    }
    if (e->type() == QEvent::KeyPress && passToDrawing(*this, static_cast<QKeyEvent*>(e))) return true;
    if (e->type() != QEvent::DeferredDelete || !QApplication::activeModalWidget()) return QMainWindow::event(e);
    for (auto* dialog : findChildren<QDialog*>())
        if (dialog->isModal() && dialog->isVisible()) dialog->reject();
    QTimer::singleShot(50, this, &QObject::deleteLater);
    return true;
}

void mainWindow::paintEvent(QPaintEvent*) {
    if (lastRefresh.isValid() && lastRefresh.elapsed() <= 600) return;
    lastRefresh.start();
    menuBar()->update();
    for (const auto& toolbar : toolbars)
        if (toolbar && toolbar->isVisible()) toolbar->update();
}

void mainWindow::focusInEvent(QFocusEvent*) { QTimer::singleShot(300, this, qOverload<>(&QWidget::update)); }

#include "moc_mainWindow.cpp"
