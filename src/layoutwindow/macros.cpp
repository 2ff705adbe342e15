/*
 * Runs macro and Python files, records the user's work as a macro, and writes or imports layer
 * settings. executeMacro checks a file and decides where it runs: Python at once, a macro called
 * from the GUI thread on workThread, and otherwise in the calling thread under suitable locks.
 * Direct runs of a macro file end in runMacro, which executes, records, reports and refreshes in
 * that order. A recording goes from startMacroRecording to stopMacroRecording, which puts the text
 * into the editor; both rely on the status button that addRecordingStatus makes.
 */
#include "app/catalogueRow.h"
#include "app/commands.h"
#include "app/guiWorkThread.h"
#include "app/statusMessages.h"
#include "app/widgets/multiToolButton.h"
#include "design/command.h"
#include "design/locksOfScripts.h"
#include "design/recording.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "fileio/fileFormat.h"
#include "fileio/filegeneral.h"
#include "fileio/loadFile.h"
#include "fileio/tolvaneTech.h"
#include "formats/mask/inductEx.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"
#include "macro/macro.h"
#include "openaccess/oaAPI.h"
#include "setup/errorreport.h"
#include "setup/setup.h"
#include "textedit/textEdit.h"

#include <QApplication>
#include <QDir>
#include <QFileDialog>
#include <QFileInfo>
#include <QInputDialog>
#include <QStatusBar>
#include <QToolButton>

#include <tuple>

// Macro files: run, edited, recorded, and written from the current settings.

static bool isPythonFile(const QString& file) { return setup::pythonEnabled && file.endsWith(".py"); }

// --- Running ---

void razive::macroStart(QString file, QString name) {
    // Hands the file straight to workThread without the checks of executeMacro. The name serves
    // the debug output only.
    if (debug) printf("start macro :'%s'\n", qPrintable(name));
    workThread->startMacro(file);
}

// Where nobody sees the window, a script's user may see the terminal.
static int refuse(razive* window, const QString& why) {
    // The fixed result 1 lets callers report the reason and return a failure code in one
    // statement.
    window->showStatus(why);
    if (!window->isVisible()) qWarning().noquote() << why;
    return 1;
}

int razive::executeMacro(QString file, QString parameter) {
    QString name, help;
    if (!QFileInfo::exists(file)) return refuse(this, tr("There is no file %1.").arg(file));
    // isMacro gets the address of file, so the path used below is the one it leaves there. With
    // Python switched off, a .py file has to pass this test like a macro.
    if (!isPythonFile(file) && !macro::isMacro(&file, &name, &help, nullptr))
        return refuse(this, tr("%1 is no macro: its first line has to be #!/usr/bin/razive").arg(file));
    if (isPythonFile(file)) return executeMacroForce(file, parameter);
    // Here 0 says that workThread took the macro, not how it ended.
    if (onGuiThread()) return workThread->startMacro(file, parameter) ? 0 : 1;
    // A script that holds the design does so for the macro, too.
    if (!drawing->takenByThread()) return runMacro(file, parameter, true);
    // The lock is held around the whole run, so runMacro is told not to take any. How it is given
    // back depends on how it was got: callLock::beside ends with unlockAfterCall, the other kind
    // with endUse. A refused lock needs neither.
    const layoutDesign::callLock lock = drawing->lockForCall();
    if (lock == layoutDesign::callLock::refused) return 1;
    const int code = runMacro(file, parameter, false);
    lock == layoutDesign::callLock::beside ? drawing->unlockAfterCall() : locksOfScripts::endUse();
    return code;
}

int razive::executeMacroForce(QString file, QString parameter) {
    // The first line is not tested here, so this also runs a file that executeMacro would turn
    // away.
    if (!isPythonFile(file)) return runMacro(file, parameter, false);
    if (!QFileInfo(file).isFile()) return refuse(this, tr("There is no file %1.").arg(file));  // a pipe may never end
    if (!heardByHost()) return refuse(this, tr("Only the program itself runs Python files."));
    return callPythonFile(file);
}

// What opens the file is recorded by itself: that has these limits again.
int razive::executeReceivedMacro(QString file, macroOrigin origin, bool takesLocks) {
    // Both objects need names: as temporaries they would be gone before runMacro starts.
    const worksFor sender(origin);
    const unrecorded work;
    return runMacro(file, "", takesLocks);
}

int razive::runMacro(QString file, QString parameter, bool takesLocks) {
    errorreport report;
    // One abort ends this macro and the one that has called it.
    macro run(this, QThread::currentThread() == workThread ? &workThread->abortFlag : nullptr);
    // Left out only when the caller wants no locks and the origin is not own. With takesLocks the
    // macro gets null here, without it this window.
    if (takesLocks || run.origin == macroOrigin::own) run.manageMutexes(takesLocks ? nullptr : this);
    const int code = run.executeFile(file, &report, parameter);
    // Recorded after the run, whatever code came back. The refresh below reads the macro object
    // and so has to happen before run goes out of scope.
    recordMacro(file, parameter, true);
    report.showReport();
    guiWorkThread::refreshAfter(run);
    return code;
}

void razive::recordMacro(QString file, QString parameter, bool changesDesign) {
    // An empty parameter is left out and the statement has one argument; otherwise a comma and the
    // parameter as a literal follow the file.
    const QString value = parameter.isEmpty() ? QString() : ',' + macroLiteral(parameter);
    const QString statement = "razive->executeMacro(" + macroLiteral(file) + value + ");";
    changesDesign ? drawing->macroAddEdit(statement) : drawing->macroAdd(statement);
}

// --- Choosing a file ---

static QString chooseMacro(const QString& title, const QStringList& filters) {
    // With no macro directory in the setup, the dialog starts in the home folder.
    QFileDialog dialog(nullptr, title, setup::macroDirectory.isEmpty() ? QDir::homePath() : setup::macroDirectory);
    dialog.setFileMode(QFileDialog::ExistingFile);
    dialog.setViewMode(QFileDialog::List);
    dialog.setNameFilters(filters);
    // A cancelled dialog gives an empty string, which the callers take as no choice.
    return dialog.exec() == QDialog::Accepted ? dialog.selectedFiles().value(0) : QString();
}

void razive::executeMacroGui() {
    // While a macro is at work, the same command offers to stop it. It returns whatever the
    // answer, so this call starts no second macro.
    if (macroAtWork()) {
        if (confirmed(this, tr("A macro is still running, abort it?"))) abortMacros();
        return;
    }
    const QString file = chooseMacro(tr("Execute Macro"), {tr("Maskwerk Macro") + "(*.razive)",
                                                           tr("python file") + "(*.py)", tr("All Files") + " (*)"});
    if (!file.isEmpty()) executeMacro(file, "");
}

void razive::editMacroGui() {
    const QString file = chooseMacro(tr("Edit Macro"), {tr("Maskwerk Macro") + "(*.razive)",
                                                        tr("python file") + "(*.py)", tr("All Files") + " (*)"});
    textEdit* editor = showNotewerk(true);
    if (editor && !file.isEmpty()) editor->open(file);
}

// --- Recording ---

// Seen only while a recording runs.
void razive::addRecordingStatus() {
    // Icon and text come from the catalogue row of the stop command, so the button matches that
    // command.
    const catalogueRow row(this, commands::stopMacroRecording);
    recordingStatus = new QToolButton(this);
    recordingStatus->setIcon(row.icon);
    recordingStatus->setText(row.menuText);
    recordingStatus->setToolButtonStyle(Qt::ToolButtonTextBesideIcon);
    recordingStatus->setSizePolicy(QSizePolicy::Fixed, QSizePolicy::Ignored);  // the bar is no higher for it
    recordingStatus->hide();
    statusBar()->addPermanentWidget(recordingStatus);
    connect(recordingStatus, &QToolButton::clicked, this, &razive::stopMacroRecording);
}

// The button offers what comes next: 0 to start, 1 to stop.
static void offer(razive* window, int next) {
    // Where the window has no such button, value gives an empty pointer and only the status bar
    // changes.
    if (auto* button = window->multiToolButtons.value(window->macroRecordingButton).data()) button->set(next);
    window->recordingStatus->setVisible(next == 1);
}

bool razive::mayLoseRecording() {
    // The question comes only if there is something to lose and someone to ask: with a hidden
    // window, a hidden status button or an empty recording the answer is yes at once. isHidden is
    // about the button itself, hence the separate test of the window.
    const bool isShown = isVisible() && !recordingStatus->isHidden();
    return !isShown || drawing->recordedText().isEmpty() ||
           confirmedLoss(this, tr("A macro is being recorded. Do you want to discard it?"));
}

static void present(textEdit* editor, const QString& text, const QString& title) {
    editor->setText(text);
    editor->setFileTitle(title);
    editor->setLexer("CPP");
}

// What is selected is what the macro will work on, as is the cell: the user chooses both before he runs it.
void razive::startMacroRecording() {
    if (!mayLoseRecording()) return;
    // The recording opens with the active layer, so a replay starts on that layer, whichever is
    // active by then.
    drawing->startMacroRecording(onDrawing("activeLayer=" + macroLayer(*drawing, drawing->activeLayer)));
    offer(this, 1);
}

void razive::stopMacroRecording() {
    if (!drawing->macroRecording) return messages->refuse(tr("Start Recording first!"));
    // The editor is fetched before the recording is ended: without one the recording goes on and
    // its text is not lost.
    textEdit* editor = showNotewerk(true);
    if (!editor) return;
    present(editor, drawing->stopMacroRecording(), tr("recorded macro"));
    offer(this, 0);
}

// --- Settings as macros ---

// Asks where to write a macro, and lets `write` do it.
static void generate(razive* window, const QString& title, const std::function<void(const QString&)>& write) {
    QString file = QFileDialog::getSaveFileName(window, title, QDir::homePath(), "*");
    if (file.isEmpty()) return window->showStatus(razive::tr("Aborted."));
    // A name without a dot gets the ending: tech becomes tech.razive, while tech.txt stays as
    // typed. Only the file name is looked at, so a dot in a folder's name does not count.
    if (!QFileInfo(file).fileName().contains('.')) {
        file += ".razive";
        // The file dialog has asked about another name.
        if (QFileInfo::exists(file) &&
            !confirmedLoss(window, razive::tr("%1 already exists.\nDo you want to replace it?").arg(file)))
            return window->showStatus(razive::tr("Aborted."));
    }
    // write returns nothing, so the message below is taken from the state in which errorreport is
    // afterwards.
    write(file);
    window->updateMacros();
    constexpr int error = 1;
    const bool written = errorreport::getLastRang() > error;
    window->showStatus(written ? razive::tr("Macro generated.") : errorreport::getLastRangString());
}

void razive::generateTechnologyMacro() {
    const QString title = tr("Generate Technology Macro");
    const int last = layers::count - 1;
    bool chosen = false;
    const int from =
        QInputDialog::getInt(this, title, tr("Enter first Layer to be generated:"), 1, 0, last, 1, &chosen);
    if (!chosen) return;
    // The first layer is the lower limit here, so the range cannot be reversed: after 5, the
    // choice runs from 5 to the last layer.
    const int to = QInputDialog::getInt(this, title, tr("Enter last Layer to be generated:"),
                                        layers::displayedCount() - 1, from, last, 1, &chosen);
    if (!chosen) return;
    // The lambda holds from and to by reference, which works because generate calls it before
    // returning.
    generate(this, tr("Generate Technology Macro: Choose Filename"),
             [&](const QString& file) { layers::writeLayerMacro(from, to, file, "", drawing); });
}

void razive::generate3dSetupMacro() {
    generate(this, tr("Generate 3d Setup Macro: Choose Filename"),
             [&](const QString& file) { layers::write3dSetupMacro(file, drawing); });
}

void razive::generateViewMacro() {
    // The read lock covers only the making of the text and is released before the editor comes up.
    // If it cannot be had, the command ends without a text.
    if (!drawing->mutexReadGuiTryLock()) return;
    const QString text = drawing->getViewMacro();
    drawing->mutexReadUnlock();
    if (textEdit* editor = showNotewerk(true)) present(editor, text, tr("view macro"));
}

// --- Layer settings of other programs ---

void razive::importLayerSettings() { chooseLayerSettings(); }

static void readLayerSettings(razive* window, const QString& file) {
    // The name alone decides, and the first match wins. Only the .ldf reader is given the
    // databaseunits of the drawing.
    if (file.contains("layer.map"))
        oaAPI::loadLayerMap(file);
    else if (file.endsWith("tech.db"))
        oaAPI::importLayer(file, window);
    else if (file.contains("Tolvane.tech"))
        tolvaneTech::load(file);
    else if (file.endsWith(".lyp"))
        tolvaneTech::kload(file);
    else if (file.endsWith(".ldf"))
        inductEx::kload(file, window->drawing->databaseunits);
    else
        window->showStatus("unsupported file format");
}

// The user's own table takes them, too, but for those that come to a bundle of another technology.
static void takeLayersOf(razive* window, const QString& bundle) {
    layoutDesign& design = *window->drawing;
    // Asked before the run, as the statements may change what the table holds.
    const bool staysThere = design.layersOfFiles->hasOtherTechnology();
    const QStringList statements = filegeneral::layerStatements(bundle);
    errorreport report;
    report.setTitle(razive::tr("Import Layer Settings") + " \"" + bundle + '"');
    bool isDone = false;
    {
        // The inner block ends table, sender and work before anything is reported or recorded.
        // Nothing is recorded during the run; the statements are added one by one below, and only
        // if the run succeeded.
        layersOfDesign::atWork table(design, layersOfDesign::work::setUp);
        table.isTechnology = true;
        const worksFor sender(macroOrigin::joined);
        const unrecorded work;
        macro run(window, nullptr);
        // The braces join the statements into one block, so there is a single result for them all.
        // After a failure, refuse has to be called while table still exists.
        isDone = run.executeSingle("{ " + statements.join(' ') + " }", &report);
        if (!isDone) table.refuse();
    }
    if (!isDone) return report.showReport();
    for (const QString& statement : statements) window->macroAdd(statement);
    if (!staysThere) window->showStatus(razive::tr("All masks and new designs have these layers now."));
}

bool razive::chooseLayerSettings() {
    QWidget* const dialog = QApplication::activeModalWidget();  // the layer manager stays in front of this window
    const QString file =
        QFileDialog::getOpenFileName(dialog ? dialog : this, tr("Import Layer Settings"), QDir::homePath(),
                                     "Tenchnology files ( *_layer.map *.razive Tolvane.tech tech.db *.lyp *.ldf )");
    if (file.isEmpty()) return false;
    // isMacro may write through the pointers it gets, so it works on a copy of the path and on a
    // string that is not read afterwards.
    QString name = file, ignored;
    // A .razive file that is neither a bundle nor a macro goes on to readLayerSettings, like the
    // formats of other programs.
    if (fileFormat::isBundle(file))
        takeLayersOf(this, file);
    else if (file.endsWith(".razive") && macro::isMacro(&name, &ignored, &ignored, nullptr))
        executeReceivedMacro(file, macroOrigin::joined, true);
    else
        std::ignore = loadFile(tr("Import Layer Settings"), file, [&](errorreport*) { readLayerSettings(this, file); });
    // Needed after each of the three ways above. The result true says that a file was chosen, not
    // that it could be read; false means a cancelled dialog.
    showLayerTable();
    return true;
}
