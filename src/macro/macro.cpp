/*
 * Carries a macro run from its text to its result. execute() hands Python files to the host and
 * gives other texts to an interpreter, while guarded() turns a failure into a message in the
 * report. Meanwhile the object keeps what the run relies on: bound windows, the layers from
 * before, and cells that are in no design. end() frees those cells and then the locks, but the
 * windows stay bound until the destructor.
 */
#include "macro/macro.h"

#include "app/guiWorkThread.h"
#include "app/project.h"
#include "components/components.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "macro/interpreter.h"
#include "macro/mutexHandler.h"
#include "macro/string.h"
#include "macro/textLimit.h"
#include "schematic/schematic.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileInfo>

#include <atomic>
#include <ctime>
#include <utility>

// The timer starts only on the GUI thread, so its isValid() later tells aborted() where the run
// is.
macro::macro(bool* abortFlag) : abortFlag(abortFlag), text(new macroText) {
    if (mainWindow::onGuiThread()) sinceQuestion.start();
}

macro::macro(razive* window, bool* abortFlag) : macro(abortFlag) { use(window); }

// The order matters: the deleters of the cells write to the designs, so they run before the locks
// go, and releasing locks still reaches into the windows, so these are let go last.
macro::~macro() {
    aside.reset();
    copies.clear();
    endMutexes();
    for (razive* window : windows) window->workThread->users--;
}

void macro::load(QString* filename) {
    const QFileInfo file(*filename);
    // The run's own file is entry 0, which the Python check and the error report read. Its folder
    // comes from the resolved place, not from the path as given.
    filesRead = {placeOf(file)};
    ownFolder = QFileInfo(filesRead.first()).path();
    text->load(file.absoluteFilePath());
}
void macro::setRazive(razive* window) { use(window); }
void macro::setSchematic(schematic* window) { schematicWindow = window; }
void macro::setNotewerk(textEdit* window) { textEditWindow = window; }
void macro::define(QString s1, QString s2) { text->replace(s1, s2); }
void macro::defineValue(const QString& name, const QString& value) { text->addValue(name, value); }

// --- What a run holds on to ---

razive* macro::bind(razive* window) {
    // Counted once per run however often it is bound, to match the single decrement in the
    // destructor.
    if (window && !windows.contains(window)) {
        windows << window;
        window->workThread->users++;
    }
    return window;
}

void macro::use(razive* window) { raziveWindow = bind(window); }

void macro::chooseLayer(drawingField* design, int layer) {
    // Keeps the layer from before the first change: with 3 active, choosing 7 and then 12 still
    // leaves 3 for runMain() to restore after a failure.
    if (!layersBefore.contains(design)) layersBefore[design] = design->activeLayer;
    design->activeLayer = layer;
}

QList<drawingField*> macro::designs() const {
    QList<drawingField*> all;
    for (razive* window : windows) all << window->drawing;
    return all;
}

cell* macro::keepCopy(cell* original) { return copies.emplace_back(beside(original->copy())).get(); }

element* macro::keepAside(element* e) {
    if (!aside) aside = beside(new cell);
    return aside->addElement(e);
}

std::shared_ptr<cell> macro::beside(cell* c) const {
    // The deleter shares this list, so the cell leaves just the designs that it was entered in,
    // and a window bound later doesn't know it. The designs must outlive the returned pointer.
    const QList<drawingField*> all = designs();
    for (drawingField* design : all) design->looseCells += c;
    return std::shared_ptr<cell>(c, [all](cell* c) {
        for (drawingField* design : all) design->looseCells.removeOne(c);
        delete c;
    });
}

void macro::end() {
    running = nullptr;
    aside.reset();
    copies.clear();
    releaseAllMutex();
}

// --- Running ---

// The worker also looks at the memory, which takes as long as a statement. A few large texts may fill that.
static bool isNextTick() {
    // tv_nsec is never negative, so the first call on a thread returns true. The coarse clock
    // stands still between kernel ticks, and calls within one return false.
    static thread_local long last = -1;
    timespec tick;
    clock_gettime(CLOCK_MONOTONIC_COARSE, &tick);
    return std::exchange(last, tick.tv_nsec) != tick.tv_nsec;
}

// On the GUI thread nobody can end an endless macro from outside: now and then it asks.
bool macro::aborted() {
    // Read atomically, since another thread may set it during the run. Waiting for a lock polls
    // this method too, so the question below can also come up there.
    if (abortFlag && std::atomic_ref(*abortFlag)) return true;
    if (isNextTick() && abortCheck::isAbortedNow()) return true;
    if (sinceQuestion.isValid() && endsInGui) return true;
    if (!sinceQuestion.isValid() || sinceQuestion.elapsed() < patience) return false;
    const bool abort = confirmed(raziveWindow, tr("A macro is still running, abort it?"));
    // Restarted after the answer, so the time that the user takes for it doesn't count.
    sinceQuestion.start();
    return abort;
}

// The whole text of a Python file goes to the host.
static bool isPython(const QString& text, const QString& file) {
    // Without a line break indexOf() gives -1, for which left() returns the whole text.
    const QStringView firstLine = QStringView(text).left(text.indexOf('\n'));
    return setup::pythonEnabled && (file.endsWith(".py") || firstLine.contains(QLatin1String("python")));
}

int macro::execute(errorreport* error, QString parameter) {
    if (const QString file = filesRead.value(0); isPython(text->text(), file)) {
        if (origin != own) {
            error->addItem(refusal("Python"), severity::error);
            return 1;
        }
        mainWindow* window = raziveWindow ? static_cast<mainWindow*>(raziveWindow) : schematicWindow;
        if (window && window->heardByHost()) return window->callPython(text->python(), file);
        error->addItem(tr("Only the program itself runs Python files."), severity::error);
        return 1;
    }
    // raziveWindow is public and may have been set without use(). Binding it keeps it open and
    // puts its design into designs() before the run makes cells.
    bind(raziveWindow);
    const int result = runMain(error, parameter);
    end();
    return result;
}

// What stops a run, as a message at the place that was read last.
template <class F>
static bool guarded(const interpreter& run, errorreport* error, F work) {
    failure f;
    try {
        work();
        return true;
    } catch (failure thrown) {
        f = thrown;
    } catch (const workAborted&) {
        f = failure::aborted;
    } catch (const std::bad_alloc&) {
        f = failure::outOfMemory;
    }
    if (razive::debug) printf("macro error %d\n", int(f));
    // A missing semicolon is reported in place of the failure itself. A failure without a text
    // adds no message, but the result is still false.
    if (const QString place = run.placeWithoutEnd(); !place.isEmpty())
        error->addItem(macro::tr("; expected."), severity::error, place);
    else if (const char* message = failureText(f))
        error->addItem(macro::tr(message), severity::error, run.place());
    return false;
}

// That of a schematic goes by the layout beside it, and opens none.
static const layoutDesign* layersFor(razive* window, schematic* sheets) {
    if (!window) window = project::layoutBeside(sheets);
    return window ? window->drawing : nullptr;
}

int macro::runMain(errorreport* error, const QString& parameter) {
    if (text->isEmpty()) {
        error->addItem(tr("Unexpected end of File/File not found."), severity::error);
        return 1;
    }
    text->engineeringNumbers = engineeringNumbers;
    text->mayInclude = origin == own;
    const layersOfDesign::forRun shown(layersFor(raziveWindow, schematicWindow));
    interpreter run(*this, *text, error);
    running = &run;
    std::optional<int> result;
    if (!guarded(run, error, [&] { result = run.runMain(parameter); })) {
        for (const auto& [design, layer] : layersBefore.asKeyValueRange()) design->activeLayer = layer;
        error->addItem(tr("Executing abort."), severity::error, QFileInfo(filesRead.value(0)).fileName());
        if (razive::debug) printf("\n%s\n", error->getReport().toLocal8Bit().constData());
        return 1;
    }
    // A run that ends without a value and without a failure counts as failed too. A main that
    // returns 1 gives the same code, so only the report tells them apart.
    if (!result) return 1;
    if (razive::debug) printf("Macro completed");
    error->addItem(tr("Macro completed."), severity::information);
    return *result;
}

int macro::executeFile(QString file, errorreport* report, const QString& parameter) {
    QString name, help;
    isMacro(&file, &name, &help, nullptr);
    report->setTitle(QString("Executing Macro \"%1\" (%2).").arg(name, file));
    load(&file);
    const int code = execute(report, parameter);
    components::saveNewComponents(report, code);
    if (code)
        report->addItem(guiWorkThread::tr("main function exit code: ") + QString::number(code),
                        severity::strongWarning);
    return code;
}

int macro::execute() {
    errorreport report;
    return execute(&report);
}

bool macro::executeSingle(QString line, errorreport* error) {
    text->setText(line + '\n');
    bind(raziveWindow);
    const layersOfDesign::forRun shown(raziveWindow ? raziveWindow->drawing : nullptr);
    bool completed = false;
    {
        // The block destroys the interpreter before end() releases the locks.
        interpreter run(*this, *text, error);
        running = &run;
        completed = guarded(run, error, [&] { run.runStatement(); });
    }
    end();
    return completed;
}

std::optional<QString> macro::evaluate(const QString& expression, const componentPlacement* component) {
    const textLimit small(1 << 16);  // pictures and netlists wait for it
    onlyValues = true;
    placement = const_cast<componentPlacement*>(component);  // members that change it are refused
    text->engineeringNumbers = true;
    text->setText(expression + ";\n");
    errorreport unread;
    interpreter run(*this, *text, &unread);
    running = &run;
    QString result;
    const auto work = [&] {
        const variant value = run.evaluate();
        // What isn't a double counts as 1 here and so goes to getString(). A double of 47 does
        // too, while 4700 and 0.005 go through setEng(), as do 0 and negative numbers.
        const double number = value.is<double>() ? value.getDouble() : 1;
        result = number < 0.01 || number > 999 ? pseudoClasses::string().setEng(number) : value.getString();
    };
    // The messages are dropped with the report: a failed expression is just no value.
    if (!guarded(run, &unread, work)) return std::nullopt;
    return result;
}
