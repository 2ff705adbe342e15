/*
 * Runs what the user types as a statement of the macro language. The text is first completed to a
 * full statement, then executed as one run of undo steps while the design is locked, and recorded
 * if it ended without an error. Undo and redo take a way of their own, outside such a run.
 * Painting is off during the statement, and afterwards all displays are brought up to date, as a
 * statement may have changed anything.
 */
#include "app/widgets/lineEdit.h"
#include "design/command.h"
#include "design/recording.h"
#include "design/undoSteps.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "macro/macro.h"
#include "setup/errorreport.h"
#include "view3d/view3dModule.h"

#include <QToolBar>

// The line for typed commands, hidden until it is asked for.

void razive::addCommandLineDock() {
    const QString title = tr("Command Line Tools");
    commandLineTools = new QToolBar(title, this);
    commandLineTools->setObjectName(title);
    addToolBar(Qt::BottomToolBarArea, commandLineTools);
    commandLineTools->hide();

    commandLine = new lineEdit;
    commandLine->topic = helpText(196);
    commandLineTools->addWidget(commandLine);
    connect(commandLine, &QLineEdit::returnPressed, this, &razive::commandLineEnter);
}

void razive::commandlineActivate() {
    // The mode is set to 1 while the text is asked for. The earlier value is needed only when
    // nothing was typed, to return to it.
    const int before = std::exchange(drawing->modeBeforeTab, 1);
    const QString typed = commandLineTools ? getText("Command Line", "").trimmed() : QString();
    if (typed.isEmpty()) return drawing->leaveCommandMode(before);
    commandLine->setText(typed);
    commandLineEnter();
}

// What is typed becomes a statement on the open design, unless it is a statement already: "move 10 20" moves.
static QString statementOf(const QString& typed) {
    // The last character is left out of the search, so a single closing semicolon doesn't make a
    // block: "a; b" becomes "{ a; b; }", while "a;" is passed on as it is by the next check.
    if (typed.chopped(1).contains(';') && !typed.startsWith('{'))
        return "{ " + typed + (typed.endsWith(';') ? " }" : "; }");
    if (typed.contains(';')) return typed;
    if (typed.contains('(') || typed.contains(')') || typed.contains('=')) return onDrawing(typed);
    const qsizetype blank = typed.indexOf(' ');
    if (blank < 0) return onDrawing(typed + "()");
    // For "move 10 20" the first blank is at 4: "move" is the name, and "10 20" turns into the
    // arguments "10,20".
    return onDrawing(typed.left(blank) + '(' + typed.mid(blank + 1).replace(' ', ',') + ')');
}

// What stopped with an error would stop a recording too. Returns whether undo can take it back.
static bool runTyped(razive* window, const QString& statement, errorreport* report) {
    drawingField* drawing = window->drawing;
    macro run(window, nullptr);
    bool completed = false;
    const unsigned number = undoSteps::newRun();
    drawing->steps->beginMacro(number);
    {
        // Lives only in this block: it has to be gone before the statement itself is recorded
        // below.
        const unrecorded work;
        completed = run.executeSingle(statement, report);
    }
    const bool undoable = drawing->steps->endMacro(number);
    if (run.usesParts) drawing->setModifyByMacro();
    if (!completed) return undoable;
    const bool block = statement.startsWith('{');
    const bool changesDesign = run.usesParts || block || statement.startsWith("razive->drawing->");
    // With "=" in a plain statement nothing counts as an edit, so it is recorded by macroAdd. A
    // block, or a run that used parts, stays an edit even if it assigns something.
    const bool assigns = !run.usesParts && !block && statement.contains('=');  // a setting, such as the active layer
    const bool isEdit = changesDesign && !assigns;
    if (isEdit && statement.contains("->activeLayer")) recordLayer(*drawing);  // what draws by itself says so
    isEdit ? drawing->macroAddEdit(statement) : drawing->macroAdd(statement);
    return undoable;
}

void razive::commandLineEnter() {
    const QString typed = commandLine->text().trimmed();
    // When the lock can't be had, the typed text stays in the line and can be entered again.
    if (typed.isEmpty() || !drawing->mutexChangeGuiTryLock()) return;
    const QString statement = statementOf(typed);
    if (statement == onDrawing("undo()") || statement == onDrawing("redo()")) {
        drawing->mutexChangeUnlock();
        commandLine->clear();
        return statement == onDrawing("undo()") ? undo() : redo();
    }

    errorreport report;
    drawing->paintEnabled = false;
    const bool undoable = runTyped(this, statement, &report);
    drawing->mutexChangeUnlock();

    commandLine->clear();
    emit updateGui();
    drawing->paintEnabled = true;
    drawing->paint();
    if (view3dTool) view3dTool->trigger3dProcess();
    updateSetupLayerbutton();
    countSelection();
    cellsUpdate();
    updateGrid();
    setTitle(designName());
    report.showReport();
    showStatus(undoable ? errorreport::getLastRangString() : tr("This statement can't be undone."));
}
