/*
 * Drives a layout editor with seeded random mouse moves, clicks and commands, and checks that the
 * macro recorded meanwhile makes the same design when another editor runs it. The recording goes
 * through a temporary file into the macro interpreter, and both designs are turned into sorted
 * text that is compared. The same drivers then test undo and redo, commands that are ended
 * halfway, and the search of large cells in a second thread. Layer names, search and work limits,
 * the clipboard and two allocation counters are global, so what one test changes there has to be
 * put back or set anew before the next relies on it.
 */
#include "app/catalogue.h"
#include "app/commands.h"
#include "app/guiWorkThread.h"
#include "app/widgets/lineEdit.h"
#include "barcode/barcodeModule.h"
#include "boolmw/booleanHandler.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "database/pointerPicking.h"
#include "database/workerThread.h"
#include "design/cellSearch.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "design/longWork.h"
#include "design/recording.h"
#include "dialogs/selectCell.h"
#include "drawing/modes/modes.h"
#include "drc/drc.h"
#include "drc/ruleTable.h"
#include "formats/layerNames.h"
#include "formats/mask/namedLayers.h"
#include "geometry/layerTranslator.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/editor.h"
#include "netlist/netListModule.h"
#include "render/paintPixmapThread.h"
#include "setup/errorreport.h"
#include "setup/macroLiteral.h"
#include "setup/setup.h"

#include <QAbstractSpinBox>
#include <QClipboard>
#include <QFile>
#include <QFileDialog>
#include <QKeyEvent>
#include <QLineEdit>
#include <QMetaMethod>
#include <QMouseEvent>
#include <QScopedValueRollback>
#include <QSpinBox>
#include <QTemporaryDir>
#include <gmock/gmock.h>

#include <atomic>
#include <chrono>
#include <cmath>
#include <cstdlib>
#include <future>
#include <map>
#include <new>
#include <numeric>
#include <random>
#include <set>
#include <thread>
#include <tuple>
#include <utility>

// Reaching zero raises the abort flag once and leaves -1, which switches the countdown off. A
// value of zero or more after a command therefore means that the command was through before its
// turn came.
static std::atomic<int> untilWorkEnds = -1;   // allocations of a worker; below zero it never does
// Zero switches this off. The allocation that fails sets it back to zero, so one setting costs one
// allocation, and a test can see from the value whether that has happened.
static std::atomic<std::size_t> missing = 0;  // the next one of so much, or more, fails

// Replaces the allocation of the whole test program, so it must not allocate anything itself.
// Threads other than workers pass through to malloc. With untilWorkEnds at 2, two allocations of a
// worker pass and the third finds zero and raises the flag.
void* operator new(std::size_t size) {
    // The worker is looked up only while one of the two counters is set, so ordinary allocations
    // cost two comparisons more and no lookup.
    workerThread* const worker = untilWorkEnds < 0 && missing == 0 ? nullptr : workerThread::current();
    // The allocation itself still succeeds here: the flag merely asks the worker to stop, as a
    // user would. It is a plain object that another thread may read, hence the atomic_ref.
    if (worker && untilWorkEnds >= 0 && untilWorkEnds-- == 0) std::atomic_ref(worker->abortFlag).store(true);
    // The exchange succeeds only if the limit is still the one that was read, so of several
    // workers that allocate at once just one fails. With a limit of 50000, an allocation of 49999
    // bytes passes and leaves the limit in place for the next one.
    if (std::size_t least = missing; worker && least && size >= least && missing.compare_exchange_strong(least, 0))
        throw std::bad_alloc();
    if (void* const memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
// Memory from malloc has to go back through free, so both forms of delete are replaced together
// with new. The compiler may choose the one with a size wherever it knows the type.
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace {

// A closed outline has no first corner and no direction.
QString ring(pointArray points) {
    // The last point repeats the first one and would appear twice as the outline is rotated. There
    // must be at least one point. The array is a copy, so the caller keeps its own.
    points.removeLast();
    QString least;
    // The reversal stands in the step of the loop, so the first pass sees the points as they are
    // and the second one backwards. A triangle gives three starting corners in two directions, six
    // texts, of which the least is kept.
    for (int direction = 0; direction < 2; ++direction, std::reverse(points.begin(), points.end()))
        for (qsizetype i = 0; i < points.size(); ++i) {
            // One corner further with each turn: after as many turns as there are points the array
            // is as it was, which the reversal and the second pass build on.
            std::rotate(points.begin(), points.begin() + 1, points.end());
            QString line;
            for (QPoint p : points) line += ' ' + drawingField::str(p);
            // Least means least as text, not as numbers. That is enough, since the same outline
            // yields the same set of texts wherever it begins. An empty text marks that there is
            // no candidate yet.
            if (least.isEmpty() || line < least) least = line;
        }
    return least;
}

// Every shape of every cell, as text. What a drawing calls by a name has that here.
QStringList contents(drawingField* drawing) {
    const layersOfDesign::atWork own(*drawing);
    const auto nameOf = [drawing](const cell* c) {
        // Without a colon indexOf gives -1 and the sum is 0, which means a plain name. With "ab:1
        // 2" it is 3, so that left(3) keeps "ab:" and mid(3) gives the rule.
        const qsizetype rule = c->cellName.indexOf(':') + 1;  // of its markers
        if (!rule) return c->cellName;
        // The name of a marker cell contains layer numbers, and two drawings may have the same
        // layer on different numbers. Each word that is an integer is replaced by what macroLayer
        // calls that layer in this drawing, and the names become comparable.
        QStringList words = ruleIdentity(c->cellName.mid(rule)).split(' ');
        for (QString& word : words) {
            bool isLayer = false;
            if (const int n = word.toInt(&isLayer); isLayer) word = macroLayer(*drawing, n);
        }
        return c->cellName.left(rule) + words.join(' ');
    };
    QStringList lines;
    for (cell* c : cellWalk(drawing->firstCell)) {
        for (element* e : c->elements()) {
            QString line = nameOf(c) + ": " + e->elementName().section(' ', 0, 0) + ' ';
            // A reference is described by the cell that it places, where other elements have their
            // layer.
            line += e->depend() ? nameOf(e->depend()) : macroLayer(*drawing, e->layerNum);
            const strans t = e->getTrans();
            // The datatype comes first in the text, since its marker %4 stands in front. Scale and
            // cap are not in this line, so a test that has to notice them needs everything() or a
            // check of its own.
            line +=
                QString(" %4 %1 %2 %3").arg(t.getAngle()).arg(t.getMirror_x()).arg(e->getWidth()).arg(e->getDatatype());
            const pointArray points = e->getPoints();
            // Only for polygons does the starting corner not matter. Other elements keep the order
            // of their points, so a path that runs the other way counts as a difference.
            if (e->isPolygon())
                line += ring(points);
            else
                for (QPoint p : points) line += ' ' + drawingField::str(p);
            lines << line;
        }
        // A line for the cell itself makes an empty cell visible, too. The number of lines is thus
        // the number of cells plus that of elements.
        lines << nameOf(c);
    }
    // The order of cells and elements is no difference here, but their number is: two identical
    // boxes stay two lines.
    lines.sort();
    return lines;
}

// As if a drawing had been opened that calls nine layers A to I. It may have others before them.
void bringLayers(drawingField& d, int others = 0) {
    const layersOfDesign::atWork file(d, layersOfDesign::work::open);
    errorreport report;
    namedLayers names(&report, nullptr);
    QStringList all;
    // These take the first numbers. With nine of them A lies on 10 and B on 11, while without them
    // A is 1 and B is 2. Tests use that to tell whether a recording goes by names or by numbers.
    for (int i = 0; i < others; ++i) all << QString("before ") + QChar('A' + i);
    for (int i = 0; i < 9; ++i) all << QChar('A' + i);
    names.add(all);
    d.activeLayer = 1 + others;
}

// As the first picture does it.
static void measure(cell* c) {
    // The three results are dropped. The call is made for what the cell remembers of it, which
    // expectRest has to reset before it can measure anew.
    QPoint lower, upper;
    unsigned long long shapes = 0;
    c->paintInfoGet(&lower, &upper, &shapes);
}

// An editor with a user whose choices all come from one generator, so that a seed repeats a whole
// session. Adding or removing a single draw shifts whatever follows it and turns each seed into
// another session.
struct session : editor {
    explicit session(unsigned seed = 1) : random(seed) {
        drawing->resize(800, 600);
        drawing->currentCell->cellName = "top";
        // A pixel is 20 units wide and the middle of the canvas, (400, 300), lies at (5000, 5000),
        // with y growing upwards. Pixel (250, 450) is therefore (5000 - 150 * 20, 5000 - 150 * 20)
        // = (2000, 2000). The fixed pixels in the tests below depend on this view and on the size
        // of the canvas.
        drawing->setView(0.05, 5000, 5000);
        drawing->activeLayer = 1;
        drawing->gridauto = false;
        // A grid of 100 units is 5 pixels, so the points that somewhere() gives lie on it and
        // snapping leaves them where they are.
        drawing->gridX = drawing->gridY = 100;
        drawing->snapGrid = true;
        // Runs from the start, so a test may simply stop it at the end. Starting it again begins
        // with an empty text, for tests that prepare something which the recording must not
        // contain.
        drawing->startMacroRecording();
    }

    // Gives 0 to n - 1, and n must be above zero. The remainder is taken of the raw generator,
    // whose numbers the C++ standard fixes, whereas the results of its distributions may differ
    // between libraries.
    int upTo(int n) { return int(random() % unsigned(n)); }
    void mouse(QEvent::Type type, QPoint p, Qt::MouseButton button, Qt::MouseButtons held, Qt::KeyboardModifiers keys) {
        QMouseEvent e(type, p, drawing->mapToGlobal(p), button, held, keys);
        // Sent rather than posted: the canvas has handled the event when this returns, so the next
        // line of a test sees its effect.
        QApplication::sendEvent(drawing, &e);
    }
    void drag(QPoint from, QPoint to, Qt::KeyboardModifiers keys = {}, Qt::MouseButton button = Qt::LeftButton) {
        // The pointer arrives before the button goes down, as with a real mouse, so that the
        // canvas can look up what lies under it.
        mouse(QEvent::MouseMove, from, Qt::NoButton, {}, keys);
        mouse(QEvent::MouseButtonPress, from, button, button, keys);
        // Without a move in between it is a click. During the move the event names no button, but
        // reports the one that is held, and at the release none is held any more, as Qt itself
        // reports it.
        if (from != to) mouse(QEvent::MouseMove, to, Qt::NoButton, button, keys);
        mouse(QEvent::MouseButtonRelease, to, button, {}, keys);
    }
    void click(QPoint p, Qt::KeyboardModifiers keys = {}) { drag(p, p, keys); }
    void key(int k) {
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent e(type, k, {});
            QApplication::sendEvent(drawing, &e);
        }
    }
    // Columns 50 to 730 and rows 50 to 530, in steps of 20, all inside the canvas. The braces make
    // the compiler evaluate x before y, so a seed gives the same point with each compiler.
    QPoint somewhere() { return {50 + 20 * upTo(35), 50 + 20 * upTo(25)}; }
    // Never twice on a spot: an outline has an area.
    void clicks(int n) {
        // The first point is compared with (0, 0), which somewhere() doesn't give, so it is taken
        // at once. Zero clicks are allowed, and act() makes use of that. A negative number would
        // not end the loop.
        for (QPoint last, p; n--; last = p) {
            while ((p = somewhere()).x() == last.x() || p.y() == last.y()) continue;  // a box needs an area
            click(p);
        }
    }
    void type(const QString& text) {
        // The command line is created on first use. Without its dock there is no field to write
        // into.
        if (!window->commandLineTools) window->addCommandLineDock();
        window->commandLine->setText(text);
        window->commandLineEnter();
    }
    void work(void (razive::*command)()) {
        (window->*command)();
        finishWork();
    }
    void finishWork() {
        // Commands may hand their work to a thread and return at once. Events are served during
        // the wait, because the worker may itself wait for the window to handle a signal.
        serveUntil([this] { return !window->workThread->isRunning(); });
        QApplication::sendPostedEvents();  // the window has heard of it, and counted the selection
    }

    // One action of a user; 70 of them make a session.
    void act() {
        static constexpr void (drawingField::*modes[])() = {
            &drawingField::setMoveMode,    &drawingField::setCopyMode,    &drawingField::setMirrorMode,
            &drawingField::setCutMode,     &drawingField::setMoveXMode,   &drawingField::setMovePointMode,
            &drawingField::setScaleMode,   &drawingField::setFselectMode, &drawingField::setPselectMode,
            &drawingField::setMoveEdgeMode};
        static constexpr void (razive::*commands[])() = {&razive::deleteSelect, &razive::toPolygon,
                                                         &razive::toPath,       &razive::groupSimpleGui,
                                                         &razive::flatAll,      &razive::selectAll,
                                                         &razive::mergeSelect,  &razive::toBox,
                                                         &razive::toLines,      &razive::stripIdenticalElements};
        // The limits below are weights out of 26: boxes get 4, polygons 2, clicks and drags of the
        // default mode 3, and so on. A new action needs its share here as well as a branch.
        const int what = upTo(26);
        if (what < 4) {
            drawing->setBoxMode();
            clicks(2);
        } else if (what < 6) {
            drawing->setPolygonMode();
            clicks(3 + upTo(3));
            // The corners are set with the left button, three to five of them, and the middle
            // button ends the outline.
            drag(somewhere(), somewhere(), {}, Qt::MiddleButton);
        } else if (what < 9) {
            drawing->setDefaultMode();
            const QPoint from = somewhere();
            // Two of three are clicks, the others drags to another place, and half of them hold
            // Shift to go on with the selection that is there.
            drag(from, upTo(3) ? from : somewhere(), upTo(2) ? Qt::ShiftModifier : Qt::NoModifier);
        } else if (what < 11) {
            (drawing->*modes[upTo(int(std::size(modes)))])();
            clicks(2);
        } else if (what < 14) {
            work(commands[upTo(int(std::size(commands)))]);
        } else if (what < 17) {
            // Two undos for each redo, so that there is something to repeat. With travels off, the
            // action is still drawn from the generator but does nothing.
            if (travels) work(what < 16 ? &razive::undo : &razive::redo);
        } else if (what < 18) {
            window->aktiveLayerChange(1 + upTo(4));
        } else if (what < 19) {
            drawing->setCommandMode();
            // None, one or two points are given with the mouse before the typed command, which
            // covers a command that still needs points as well as one that has them.
            clicks(upTo(3));
            if (upTo(2)) type("box");
        } else if (what < 20) {
            drawing->hoverNode = nullptr;  // or it depends on when the last picture was there
            upTo(2) ? key(Qt::Key_Escape) : drawing->contextDelete();
        } else if (what < 21) {
            window->clipboardCopy();
            window->clipboardPaste();
        } else if (what < 22) {
            drawing->setDefaultMode();
            drawing->hoverNode = nullptr;  // as above
            // The context command works on what the pointer has found, so the move must come
            // first. The click afterwards names the second shape.
            mouse(QEvent::MouseMove, somewhere(), Qt::NoButton, {}, {});
            upTo(2) ? drawing->contextAddTo() : drawing->contextSubtractFrom();
            click(somewhere());
        } else if (what < 24) {
            combine();
        } else {
            showAnotherCell();
        }
    }

    void showAnotherCell() {
        QList<cell*> cells;
        for (cell* c : cellWalk(drawing->firstCell)) cells << c;
        // Of six ways, two show a cell by its name, possibly the one that is already shown, one
        // goes back, one goes up, and two go down into what lies under the pointer.
        const int way = upTo(6);
        if (way < 2) drawing->setCellGui(cells[upTo(int(cells.size()))]->cellName);
        if (way == 2) drawing->setPreviousCellGui();
        if (way == 3) drawing->cellUpGui();
        if (way < 4) return;
        drawing->setDefaultMode();
        mouse(QEvent::MouseMove, somewhere(), Qt::NoButton, {}, {});
        drawing->contextCellDown();
    }

    void combine() {
        // Setting the first operand stands twice in the table, so that the operations find one
        // more often. Any of them may still be called without it, which the recording has to
        // repeat just as well.
        static constexpr void (booleanHandler::*operations[])() = {
            &booleanHandler::setAGui,   &booleanHandler::setBGui,       &booleanHandler::setAGui,
            &booleanHandler::aPlusBGui, &booleanHandler::aMinusBGui,    &booleanHandler::aMultiBDelGui,
            &booleanHandler::aExorBGui, &booleanHandler::aMinusBDelAGui};
        (window->booleanTool->*operations[upTo(int(std::size(operations)))])();
        finishWork();
    }

    std::mt19937 random;
    bool travels = true;  // undo and redo are among its actions
};

int exitCode(const QString& recording, editor& e) {
    QTemporaryDir folder;
    QFile file(folder.filePath("recording.razive"));
    EXPECT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(recording.toUtf8());
    // What is still in the buffer must be in the file before the interpreter opens it. The file
    // goes with its folder when this function returns.
    file.close();
    // The macro runs while this thread holds the change lock. The result is kept in a variable so
    // that the lock is given back first, also after a macro that has ended with an error.
    e.drawing->mutexChangeLock();
    const int code = e.window->executeMacroForce(file.fileName(), "");
    e.drawing->mutexChangeUnlock();
    return code;
}

void run(const QString& recording, editor& e) {
    // Zero is success. The last error report is added to the failure, since the number alone tells
    // little.
    EXPECT_EQ(exitCode(recording, e), 0) << errorreport::getLastReport().toStdString();
}

// What a window holds after it has run a recording.
QStringList replayed(const QString& recording, const std::function<void(drawingField*)>& prepare = {}) {
    editor other;
    // The same name and layer that a session begins with: recordings name the cell they draw in,
    // and contents() prints its name. What prepare sets comes later and wins, such as another
    // active layer.
    other.drawing->currentCell->cellName = "top";
    other.drawing->activeLayer = 1;
    if (prepare) prepare(other.drawing);
    run(recording, other);
    return contents(other.drawing);
}

// MASKWERK_SESSIONS=200 runs more sessions, MASKWERK_FIRST=9000 others.
std::vector<int> seeds(int usual) {
    // Qt gives 0 for a variable that is missing or no number, which leaves the usual count and a
    // start at 1. With 200 and 9000 the seeds are 9000 to 9199.
    const int sessions = qEnvironmentVariableIntValue("MASKWERK_SESSIONS");
    std::vector<int> all(std::size_t(sessions > 0 ? sessions : usual));
    std::iota(all.begin(), all.end(), std::max(qEnvironmentVariableIntValue("MASKWERK_FIRST"), 1));
    return all;
}

TEST(recordings, replayToTheSameDesign) {
    for (const int seed : seeds(8)) {
        session s(seed);
        s.window->startMacroRecording();
        for (int i = 0; i < 70; ++i) s.act();
        const QString recording = s.drawing->stopMacroRecording();
        // Another layer is active where the recording runs. The shapes still have to land on the
        // layers of the session, so the recording must name them itself.
        const auto onOtherLayer = [](drawingField* d) { d->activeLayer = 7; };
        ASSERT_EQ(replayed(recording, onOtherLayer), contents(s.drawing)) << "session " << seed << "\n"
                                                                          << recording.toStdString();
    }
}

// A user who tries every command that has to do with the open design, and agrees to whatever the dialogs propose, or to
// something near it.
struct explorer : session {
    explicit explorer(unsigned seed) : session(seed) {
        for (int n = 0; n < layers::count; ++n) layers::num[n].setName(QString::number(n));  // as recordings call them
        for (layer& l : layers::num) l.visible = l.enabled = true;
        for (const commandRow& row : commandTable()) {
            // The thousands of an id tell the window that a command belongs to: 2001 and 2999
            // would both give 2. Commands of windows other than the one with commands::box are
            // left out.
            constexpr auto windowOf = [](int command) { return command / 1000; };
            if (windowOf(row.id) != windowOf(commands::box) || elsewhere().contains(row.id)) continue;
            QObject* called = receiver(row);
            const bool isMode = row.topic.mode >= 0;
            // Modes of the drawing are taken, but not its other commands, which come through the
            // window or the canvas menu. Pointers to the rows are kept, so the table has to
            // outlive this object.
            if (called && (isMode || called != drawing))
                (isMode || called == window->barcodeTool ? modes : edits) << &row;
        }
        for (const commandRow& row : canvasMenu) edits << &row;
        answers.setInterval(1);
        // A modal dialog runs its own event loop inside the command that opened it, and the test
        // would wait there forever. The timer fires within that loop and answers. A menu is closed
        // without a choice.
        QObject::connect(&answers, &QTimer::timeout, [this] {
            if (auto* dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget())) answer(dialog);
            if (QWidget* menu = QApplication::activePopupWidget()) menu->close();
        });
        answers.start();
    }
    ~explorer() {  // commands open windows
        // Only the window of this editor stays, since the base class still needs it. Left open,
        // the others would be found by the next explorer.
        for (razive* other : project::layoutWindows()) {
            if (other == window) continue;
            project::closeRazive(other);
            delete other;
        }
    }

    // The same kind of row as in the command table, so that one path calls both. Each slot begins
    // with the 1 that Qt's SLOT macro puts before the signature, and callers skip it with slot +
    // 1.
    static constexpr commandRow canvasMenu[] = {{0, "Group", "drawing", "1contextGroup()", {0, "", "", "", ""}},
                                                {0, "Flat", "drawing", "1contextFlat()", {0, "", "", "", ""}},
                                                {0, "Rotate", "drawing", "1contextRotate()", {0, "", "", "", ""}},
                                                {0, "Mirror", "drawing", "1contextMirror()", {0, "", "", "", ""}},
                                                {0, "Delete", "drawing", "1contextDelete()", {0, "", "", "", ""}},
                                                {0, "To Layer", "drawing", "1contextMoveLayer()", {0, "", "", "", ""}},
                                                {0, "Polygon", "drawing", "1contextToPolygon()", {0, "", "", "", ""}}};

    QObject* receiver(const commandRow& row) {
        const std::map<QByteArray, QObject*> all{{"drawing", drawing},
                                                 {"layout", window},
                                                 {"booleanTool", window->booleanTool},
                                                 {"barcodeTool", window->barcodeTool},
                                                 {"drcTool", window->drcTool}};
        // A row whose receiver isn't among these gives null, and the constructor then leaves it
        // out. Whoever calls this for a row of modes or edits can count on an object.
        const auto found = all.find(row.receiver);
        return found == all.end() ? nullptr : found->second;
    }

    // Files, other windows, reports, settings and help.
    static const std::set<int>& elsewhere() {
        using namespace commands;
        // clang-format off
        static const std::set<int> all{
            newWindow, openFile, attachFile, updateCells, save, saveAs, screenshot, print, commands::setup,
            help, about, whatsThis, quit, nextRazive, startMacroRecording, stopMacroRecording, executeMacro,
            updateMacros, generateTechnologyMacro, generateViewMacro, addTechnologyLayer, editTechnologyLayer,
            commands::layerManager, save3DSetup, commands::schematic, openRaziveWindow, saveSaveAs,
            openFileImportFile, openFileImportFileUpdateFile, createRegisterLibrary, setWorkingLibrary,
            readLayerMap, aboutOpenAccess, loadOpenAccessNetlist, loadOpenAccessView,
            showOpenAccessViewParameter, editMacro, closeDesign, commands::libraryManager,
            electricalExtraction, extractComponent, extractComponentManual, deleteExtractedDevices,
            showStatistic, selectStatistic, featureRequest, notewerk};
        // clang-format on
        return all;
    }

    void answer(QDialog* dialog) {
        // File dialogs are declined, so that no random session reads or writes a file of the user.
        if (qobject_cast<QFileDialog*>(dialog)) return dialog->reject();
        for (auto* field : dialog->findChildren<QSpinBox*>())
            if (upTo(2)) field->setValue(field->minimum() + upTo(5));
        for (auto* field : dialog->findChildren<QLineEdit*>()) {
            bool isNumber = false;
            field->text().toDouble(&isNumber);
            // A spin box has a QLineEdit inside, which is found as a child, too. Its value has
            // been dealt with above, and writing here would get past its range. Fields that hold
            // words are left as proposed.
            if (!isNumber || upTo(2) || qobject_cast<QAbstractSpinBox*>(field->parent())) continue;
            // Between 1.0 and 3.9 in steps of 0.1, for example 1 + 12 * 0.1 = 2.2.
            field->setText(QString::number(1 + upTo(30) * 0.1));
            // Qt clears this mark in setText and sets it when somebody types, and dialogs may look
            // at it to see what has changed.
            field->setModified(true);
        }
        for (auto* button : dialog->findChildren<QAbstractButton*>())
            if (button->isCheckable() && !upTo(3)) button->click();
        // The ampersand of a shortcut is taken out first, so "&OK" matches as well. If the button
        // is disabled by what was entered, the dialog is given up; otherwise it would stay open
        // and the timer would come back to it.
        for (auto* button : dialog->findChildren<QPushButton*>())
            if (QStringList{"OK", "Yes"}.contains(button->text().remove('&')))
                return button->isEnabled() ? button->click() : dialog->reject();
        dialog->accept();
    }

    void explore() {
        // One of three actions is a plain one of the session, so that the commands find shapes to
        // work on.
        if (!upTo(3)) return act();
        const bool withMouse = upTo(2);
        const auto& choice = withMouse ? modes : edits;
        const commandRow& row = *choice[upTo(int(choice.size()))];
        QObject* called = receiver(row);
        // Qt looks for the signature without the leading 1. A row whose slot has been renamed
        // gives -1 and fails here by its name, instead of silently doing nothing.
        const int slot = called->metaObject()->indexOfMethod(row.slot + 1);
        ASSERT_GE(slot, 0) << row.name;
        // A direct call: it returns when the slot does, with any dialog already answered.
        called->metaObject()->method(slot).invoke(called, Qt::DirectConnection);
        // Only modes need the mouse, and get one to four gestures. Some of them end before all are
        // used, and the rest then begins the mode again or selects something.
        for (int n = withMouse ? 1 + upTo(4) : 0; n--;) {
            // Ten of twelve gestures have no key, one has Shift and one Ctrl.
            const Qt::KeyboardModifiers keys = upTo(6)   ? Qt::NoModifier
                                               : upTo(2) ? Qt::ShiftModifier
                                                         : Qt::ControlModifier;
            const QPoint from = somewhere();
            drag(from, upTo(5) ? from : somewhere(), keys, upTo(8) ? Qt::LeftButton : Qt::MiddleButton);
        }
        finishWork();
    }

    // As the Python binding does it.
    void callAsScript() {
        static constexpr void (drawingField::*calls[])() = {&drawingField::selectAll,    &drawingField::invertSelect,
                                                            &drawingField::deleteSelect, &drawingField::toPolygon,
                                                            &drawingField::mergeSelect,  &drawingField::toBox};
        ASSERT_EQ(drawing->lockForCall(), layoutDesign::callLock::taken);
        // Eight values for six table entries: the last two both mean group(), which belongs to the
        // window and so can't stand in the table.
        const int what = upTo(int(std::size(calls)) + 2);
        what < int(std::size(calls)) ? (drawing->*calls[what])() : window->group();
        drawing->unlockAfterCall();
    }

    QList<const commandRow*> modes, edits;
    QTimer answers;
};

TEST(recordings, repeatEveryCommand) {
    for (const int seed : seeds(8)) {
        explorer s(seed);
        // Odd seeds work in a drawing with layers A to I, even ones in a mask that knows layers by
        // number, so that both ways of naming a layer are recorded.
        const bool isOfDrawing = seed % 2;
        if (isOfDrawing) bringLayers(*s.drawing);
        QApplication::clipboard()->clear();  // what has come from a mask may lie on any layer
        const auto prepare = [=](drawingField* d) {
            // The replay has nine other layers first. What the session drew on 1 has to arrive on
            // 10, and as contents() writes the names, the two texts are equal only if the
            // recording has found it.
            if (isOfDrawing) bringLayers(*d, 9);
        };
        for (int i = 0; i < 40; ++i) s.explore();
        s.answers.stop();
        const QStringList made = contents(s.drawing);
        // Commands may have hidden or locked layers in the global table, which the replay uses as
        // well. It has to start with the same layers at hand as the session did.
        for (layer& l : layers::num) l.visible = l.enabled = true;
        const QString recording = s.drawing->stopMacroRecording();
        ASSERT_EQ(replayed(recording, prepare), made) << "session " << seed << "\n" << recording.toStdString();
    }
}

// The cells by name, with all that their elements are, in order. What encloses nothing goes whenever a cell is tidied
// up, and isn't missed.
std::map<QString, QStringList> everything(drawingField* drawing) {
    // Stricter than contents(): elements stay in their order, layers are numbers, and scale, cap
    // and array counts are included. That suits states of one drawing, where undo has to restore
    // precisely this, but not a comparison of two drawings.
    const layersOfDesign::atWork own(*drawing);
    std::map<QString, QStringList> cells;
    for (cell* c : cellWalk(drawing->firstCell)) {
        // The access creates the entry, so a cell without elements is part of the state, too.
        QStringList& lines = cells[c->cellName];
        for (element* e : c->elements()) {
            if (!e->correct()) continue;
            const strans t = e->getTrans();
            QString line = QString("%1 %2/%3 w%4 c%5 a%6 m%7 x%8 %9")
                               .arg(e->elementName())
                               .arg(e->layerNum)
                               .arg(e->getDatatype())
                               .arg(e->getWidth())
                               .arg(e->getCap())
                               .arg(t.getAngle(), 0, 'g', 17)
                               .arg(t.getScale(), 0, 'g', 17)
                               .arg(t.getMirror_x())
                               .arg(e->depend() ? e->depend()->cellName : e->getName());
            line += QString(" %1x%2").arg(e->getNx()).arg(e->getNy());
            for (QPoint p : e->getPoints()) line += ' ' + drawingField::str(p);
            lines << line;
        }
    }
    return cells;
}

// What the pointer finds at some points.
std::vector<const void*> picks(drawingField* drawing) {
    // Addresses are compared, not shapes. Two results can be compared only as long as no element
    // has been made or deleted in between.
    std::vector<const void*> found;
    cell* c = drawing->currentCell;
    for (element* e : c->selection()) found.push_back(e);
    // Five columns, 0 to 9200, and four rows, 300 to 9000, make 20 points spread over the part of
    // the design that the sessions draw in.
    for (int x = 0; x < 10000; x += 2300)
        for (int y = 300; y < 10000; y += 2900) {
            const QPoint p(x, y);
            QPoint vertex(2147483647, 2147483647);
            found.push_back(c->nearestElement(p));
            found.push_back(c->nearestForm(p, false));
            found.push_back(c->nearestCell(p, false));
            found.push_back(c->nearestPoint(p, &vertex, false));
            found.push_back(elementUnderPointer(c, p, 100, pickKinds::everything, false).node);
            for (QPoint near : {c->nearestPoint(p, 500), c->nearestLine(p, 500), c->nearestMiddleLine(p, 500)}) {
                // Farther than the 500 that was asked for, a search that skips rows may give
                // another answer than a full one. Such results are set to one value, so that they
                // don't count as a difference.
                if (element::distance(p, near) > 500) near = {};  // there it may be left out
                // The point is packed into a number of pointer size, x in the upper 32 bits, so
                // that it fits into the same list. It is compared and not followed as an address.
                found.push_back(reinterpret_cast<const void*>(std::intptr_t(near.x()) << 32 ^ near.y()));
            }
        }
    return found;
}

// What commands pass over has no selection, and all that is known lies where they think.
void expectRest(drawingField* drawing) {
    // Asked first, with whatever is already known of the cell, and again at the very end, when the
    // knowledge has been rebuilt. Skipping rows must not change any answer.
    const auto sought = picks(drawing);
    const commandLock lock(*drawing, commandLock::looking);
    for (const knownRows::row& r : knownRows::found(drawing->currentCell)) {
        int elements = 0;
        extent painted;
        unsigned long long shapes = 0;
        // A row includes its last element, so the walk ends at the one behind it. Leaving the row
        // before that, through a broken link, would reach null, which the next line catches.
        for (elementList* n = r->first; n != r->last->nextElement; n = n->nextElement) {
            ASSERT_TRUE(n && n->thisElement);
            elements++;
            // Commands skip a row that rests. A selected element in there would be left out of a
            // deletion or a move.
            EXPECT_FALSE(r.rests() && n->thisElement->hasSelection()) << n->thisElement->elementName().toStdString();
            EXPECT_TRUE(n->thisElement->correct());
            n->thisElement->paintInfo(&painted.lower, &painted.upper, &shapes);
        }
        EXPECT_EQ(elements, r->elements());
        EXPECT_EQ(painted.lower, r->painted.lower);
        EXPECT_EQ(painted.upper, r->painted.upper);
        EXPECT_EQ(shapes, r->shapes);
    }
    cell* const c = drawing->currentCell;
    // A cell that claims to place nothing must not use other cells, or else commands would skip
    // those.
    EXPECT_EQ(c->placesNothing() && !c->usedCells().isEmpty(), false);
    const auto painted = [c] {
        extent place;
        unsigned long long shapes = 0;
        c->paintInfoGet(&place.lower, &place.upper, &shapes);
        return std::tuple(place.lower, place.upper, shapes);
    };
    const auto known = painted();
    // The extent of a cell includes what it places, so the remembered ones of all cells are
    // dropped, not just that of the current one. Measured anew, the result has to be what was
    // known.
    for (cell* any : cellWalk(drawing->firstCell)) any->paintInfoState = 0;
    EXPECT_EQ(painted(), known);
    elementCount selected;
    for (element* e : drawing->currentCell->elements()) e->countSelect(&selected);
    // The cell may keep its count by rows, while the loop above has asked each element. Both must
    // agree.
    EXPECT_TRUE(drawing->currentCell->countSelect() == selected);
    EXPECT_EQ(picks(drawing), sought);
}

// Makes any cell a large one.
struct shortRuns {
    shortRuns() { knownRows::length = 3; }
    ~shortRuns() { knownRows::length = usual; }
    // Initialised before the body of the constructor runs, so it holds the length from before, and
    // the destructor puts that back. Declare the object before the cells are filled and searched.
    const int usual = knownRows::length;
};

// A user doesn't notice what commands pass over.
TEST(recordings, workAlikeInLargeCells) {
    for (const int seed : seeds(8)) {
        const auto work = [seed] {
            session s(seed);
            QStringList states;
            for (int i = 0; i < 70; ++i) {
                s.act();
                states << s.drawing->currentCell->getMacroDump();
                // The dump is followed by one digit for each element, so a state differs also when
                // only the selection does. The index in the message is the number of the action
                // that first went another way.
                for (element* e : s.drawing->currentCell->elements()) states.back() += e->hasSelection() ? '1' : '0';
            }
            return states;
        };
        // This run has to be complete before the short rows begin on the next line, as their
        // length is global.
        const QStringList usual = work();
        const shortRuns large;
        const QStringList here = work();
        for (qsizetype i = 0; i < usual.size(); ++i) ASSERT_EQ(here[i], usual[i]) << "session " << seed << ", " << i;
    }
}

// While another thread looks through it, a click finds its shape, and soon the pointer does, too.
TEST(recordings, theFirstMoveInALargeCellWaitsForNothing) {
    const shortRuns large;
    session s;
    cell* c = s.drawing->currentCell;
    // Twenty columns and twenty rows, 500 apart. The pixel (400, 300) is (5000, 5000), which is
    // the lower left corner of number 210, as 10 + 20 * 10.
    for (int i = 0; i < 400; ++i) c->addBox(i % 20 * 500, i / 20 * 500, 300, 300, 1);
    c->selectAll();
    measure(s.drawing->currentCell);
    s.drawing->setModifyAdded();
    const QPoint middle(400, 300);
    s.click(middle);
    // Everything was selected before, so a click that hadn't found its shape would leave 400 or
    // none.
    EXPECT_EQ(c->countSelect().boxes, 1);
    s.drawing->setModifyAdded();
    serveUntil([&] {
        // The pointer leaves and comes back until the search has ended. The middle is the last
        // stop, so a shape that is found there is the one that was clicked.
        for (QPoint p : {s.somewhere(), middle}) s.mouse(QEvent::MouseMove, p, Qt::NoButton, {}, {});
        return s.drawing->hoverNode;
    });
    ASSERT_TRUE(s.drawing->hoverNode);
    EXPECT_TRUE(s.drawing->hoverNode->thisElement->select);
}

// A corner nearby is found as soon as the cell is searched, without another move.
TEST(recordings, theFirstMoveInALargeCellSnapsLater) {
    const shortRuns large;
    session s;
    drawingField& d = *s.drawing;
    // The corner is 2 units from the pointer in both directions, a tenth of a pixel, and off the
    // grid, so the grid position and the corner can be told apart.
    const QPoint pixel(400, 300), pointer = d.getDUnits(pixel), corner = pointer + QPoint(2, 2);
    for (int i = 0; i < 400; ++i) d.currentCell->addBox(corner.x() + i * 500, corner.y(), 300, 300, 1);
    measure(s.drawing->currentCell);
    d.setModifyAdded();
    d.snapPoint = true;
    d.setPathMode();
    s.mouse(QEvent::MouseMove, pixel, Qt::NoButton, {}, {});
    // The search can't have helped yet, so the pointer is only on the grid. From here on no mouse
    // event is sent: the end of the search alone has to move the position to the corner.
    EXPECT_EQ(d.mousePos, d.raster(pointer));
    serveUntil([&] { return d.mousePos == corner; });
}

// Also after changes of the one that was shown meanwhile, which it places.
TEST(recordings, aLargeCellIsKnownWhenItComesBack) {
    const shortRuns large;
    session s;
    drawingField& d = *s.drawing;
    cell* const other = d.addCell("other");
    for (cell* c : {d.currentCell, other})
        for (int i = 0; i < 4000; ++i) c->addBox(i % 20 * 500, i / 20 * 500, 300, 300, 1);
    // The current cell places the other one, so a change in there also alters the extent of this
    // one, although it isn't shown at that time.
    d.currentCell->addCellref(other, {20000, 0});
    measure(d.currentCell);
    d.setModifyAdded();
    serveUntil([&d] { return d.search->isDone(); });
    d.setCellGui("other");
    serveUntil([&d] { return d.search->isDone(); });
    d.setBoxMode();
    s.clicks(2);
    d.setCellGui("top");
    serveUntil([&d] { return d.search->isDone(); });  // another cell may just be looked through
    EXPECT_EQ(d.currentCell->countSelect().boxes, 0);
    expectRest(&d);
}

// In no mode does the pointer wait for another thread that looks through the cell.
TEST(recordings, thePointerFollowsWhileALargeCellIsSearched) {
    const shortRuns large;
    session s;
    drawingField& d = *s.drawing;
    for (int i = 0; i < 400; ++i) d.currentCell->addBox(i % 20 * 500, i / 20 * 500, 300, 300, 1);
    d.currentCell->selectAll();
    measure(s.drawing->currentCell);
    d.setModifyAdded();
    d.snapPoint = true;
    // With the search ended, nothing but the code that handles the pointer or paints could fill
    // the rows. If they are still empty after each mode, that code hasn't looked through the cell
    // in this thread.
    d.search->end();  // nobody else looks through it
    for (int mode = 0; mode <= 600; ++mode) {
        // Numbers without a mode are skipped, so a new mode up to 600 is tested without a change
        // here.
        if (!findMode(mode)) continue;
        for (int step = 0; step < 2; ++step) {
            d.mode = mode;
            d.step = step;
            // Many modes work on the shape under the pointer. One is set by hand, since no search
            // will find it.
            d.hoverNode = d.currentCell->firstElement;
            s.mouse(QEvent::MouseMove, s.somewhere(), Qt::NoButton, {}, {});
            // Paints at once, in this thread, so that drawing the preview of the mode is covered
            // together with the move.
            d.grab();
        }
        ASSERT_TRUE(knownRows(d.currentCell).empty()) << "mode " << mode;
    }
}

// Nor does it in a small cell while others are searched.
TEST(recordings, thePointerFollowsInASmallCellBesideLargeOnes) {
    const shortRuns large;
    drawingField d;
    cell* const other = d.addCell("other");
    for (int i = 0; i < 300'000; ++i) other->addBox(i % 500 * 50, i / 500 * 50, 30, 30, 1);
    measure(other);
    // The cell that is shown is empty, so there is nothing to search, and the 300,000 boxes of the
    // other one must not keep it from being done.
    d.search->begin();
    EXPECT_TRUE(d.search->isDone());
}

// What changes while it is searched is searched again.
TEST(recordings, aRestingPointerFindsItsShapeAfterAChange) {
    const shortRuns large;
    session s;
    cell* c = s.drawing->currentCell;
    for (int i = 0; i < 20'000; ++i) c->addBox(i % 500 * 500, i / 500 * 500, 300, 300, 1);
    measure(s.drawing->currentCell);
    s.drawing->setModifyAdded();
    s.mouse(QEvent::MouseMove, QPoint(400, 300), Qt::NoButton, {}, {});
    ASSERT_FALSE(s.drawing->hoverNode);
    ASSERT_TRUE(s.drawing->mutexAddGuiTryLock());
    // The box changes the cell under a search that has begun with the state before it. The lock is
    // held until that search has had time to end, so its result is out of date when it arrives and
    // must lead to another search.
    c->addBox(-1000, -1000, 300, 300, 1);
    s.drawing->setModifyAdded();
    std::this_thread::sleep_for(std::chrono::milliseconds(300));  // the search ends meanwhile
    s.drawing->mutexAddUnlock();
    s.drawing->paint();
    serveUntil([&] { return s.drawing->hoverNode; });
    EXPECT_TRUE(s.drawing->hoverNode);
}

// Whatever a change adds or takes away under it, and whatever the size of the cell.
TEST(recordings, aRestingPointerFollowsEachChange) {
    session s;
    drawingField& d = *s.drawing;
    const QPoint pixel(400, 300), p = d.getDUnits(pixel);
    QString told;
    QObject::connect(&d, &drawingField::mousePosMessage, [&](QPoint, const QString& text) { told = text; });
    // A move clears the text and a message sets it. A text that stays is thus what the canvas says
    // about the present position.
    QObject::connect(&d, &drawingField::mousePosChange, [&](QPoint) { told.clear(); });
    s.mouse(QEvent::MouseMove, pixel, Qt::NoButton, {}, {});
    const auto isTold = [&](const QString& text) {
        // Text and shape have to agree: a text needs a shape under the pointer, and no text needs
        // none. Waiting for the text alone could miss a pointer to a shape that undo has removed.
        serveUntil([&] { return told == text && !d.hoverNode == text.isEmpty(); }, 20000);
    };
    changeCurrentCell(d, [&] { d.currentCell->addBox(p.x() - 500, p.y() - 500, 1000, 1000, 1); }, {});
    isTold("Box");
    s.window->undo();
    isTold("");
    s.window->redo();
    isTold("Box");
    d.mutexChangeLock();  // a script's
    d.currentCell->addPolygon({p, p + QPoint(300, 0), p + QPoint(0, 300), p}, 1);
    d.paint();
    // The events are served while the lock is still held, so the canvas can't look at the cell yet
    // and has to come back to it after the unlock.
    QApplication::processEvents();
    d.mutexChangeUnlock();
    isTold("Polygon");
}

// While another thread searches it.
TEST(recordings, aDragInALargeCellBeginsAtOnce) {
    const shortRuns large;
    session s;
    drawingField& d = *s.drawing;
    for (int i = 0; i < 400; ++i) d.currentCell->addBox(i % 20 * 500, i / 20 * 500, 300, 300, 1);
    measure(d.currentCell);
    d.setModifyAdded();
    d.search->end();
    const QPoint from(400, 300), to(600, 500);
    s.mouse(QEvent::MouseButtonPress, from, Qt::LeftButton, Qt::LeftButton, {});
    s.mouse(QEvent::MouseMove, to, Qt::NoButton, Qt::LeftButton, {});
    d.grab();
    // The press, the move and the painting have been handled, and still nobody has looked through
    // the cell: the drag didn't wait for it.
    EXPECT_TRUE(knownRows(d.currentCell).empty());
    // Back where it began before the button is released, so nothing is moved and the gesture
    // counts as a click on one box.
    s.mouse(QEvent::MouseMove, from, Qt::NoButton, Qt::LeftButton, {});
    s.mouse(QEvent::MouseButtonRelease, from, Qt::LeftButton, {}, {});
    EXPECT_EQ(d.currentCell->countSelect().boxes, 1) << "a click after all";
}

// A canvas that notes when its cell has been searched. The flag is atomic because the call may
// come from a thread other than the one that waits for it.
struct searchedCanvas : drawingField {
    void cellSearched() override { searched = true; }
    std::atomic<bool> searched = false;
};

// What a click needs is found as soon as the design is painted, also after each change.
TEST(recordings, aLargeCellIsSearchedBeforeTheFirstClick) {
    const shortRuns large;
    searchedCanvas d;
    for (int i = 0; i < 400; ++i) d.currentCell->addBox(i % 20 * 500, i / 20 * 500, 300, 300, 1);
    for (int change = 0; change < 2; ++change) {
        // Cleared before the change, not after it, or a quick search could be missed.
        d.searched = false;
        changeCurrentCell(d, [&d] { d.currentCell->addBox(0, 0, 300, 300, 2); }, {});
        serveUntil([&] { return bool(d.searched); }, 20000);
    }
}

// A search that ends early has found some of what rests, and nothing wrong.
TEST(recordings, aSearchOfALargeCellCanStop) {
    // 98304 boxes in one line, enough for several rows of the usual length, since shortRuns isn't
    // used here.
    constexpr int many = 6 * 16384;  // shorter rows aren't worth a search
    cell c;
    for (int i = 0; i < many; ++i) c.addBox(i * 50, 0, 30, 30, 1);
    const auto elementsOf = [](const knownRows& rows) {
        int elements = 0;
        for (const knownRows::row& r : rows) elements += r->elements();
        return elements;
    };
    int asked = 0;
    // The question is answered with yes from the fourth time on. Some rows are known by then, but
    // not all, and the result must be usable as it is.
    const int some = elementsOf(knownRows::found(&c, [&] { return ++asked > 3; }));
    EXPECT_GT(some, 0);
    EXPECT_LT(some, many);
    // Selecting after the search that was cut short shows that the rows which it left behind don't
    // hide any element from a command.
    c.selectAll();
    EXPECT_EQ(c.countSelect().boxes, many);
    c.deselectAll();
    EXPECT_EQ(elementsOf(knownRows::found(&c)), many);
}

// The cells go only when the thread that looks through them has left.
TEST(recordings, aCanvasClosesWhileItsLargeCellIsSearched) {
    const shortRuns large;
    drawingField d;
    for (int i = 0; i < 300'000; ++i) d.currentCell->addBox(i % 500 * 50, i / 500 * 50, 30, 30, 1);
    measure(d.currentCell);
    // Holds the test to its purpose: if the search were already done, closing the canvas would
    // prove nothing. The drawing is destroyed at the end of the scope while the other thread is
    // still at work.
    EXPECT_FALSE(d.search->isDone());
    std::this_thread::sleep_for(std::chrono::milliseconds(10));  // it is on its way
}

// There is no cell then.
TEST(recordings, theMouseMovesWhileAFileIsOpened) {
    session s;
    s.drawing->mutexChangeLock();
    // Null stands for the moment at which the old cells are gone and the new ones aren't there
    // yet. The cell is put back before the lock goes, so nobody else meets the gap.
    cell* c = std::exchange(s.drawing->currentCell, nullptr);
    s.mouse(QEvent::MouseMove, s.somewhere(), Qt::NoButton, {}, {});
    s.drawing->currentCell = c;
    s.drawing->mutexChangeUnlock();
}

// A call of a script that holds a lock takes none.
TEST(recordings, whatAScriptSelectsInItsLockIsDeleted) {
    const shortRuns large;
    session s;
    for (int i = 0; i < 40; ++i) s.drawing->currentCell->addBox(i * 100, 0, 50, 50, 1);
    selectInDesign(*s.drawing, [&] { s.drawing->deselectAll(); }, {});
    ASSERT_TRUE(s.drawing->mutexReadTryLock());
    // Read lock and count together tell lockForCall that the script already holds a lock, and it
    // answers notNeeded. Hence there is no unlockAfterCall here, and both are taken back in
    // reverse order.
    ++s.drawing->scriptLocks;
    ASSERT_EQ(s.drawing->lockForCall(), layoutDesign::callLock::notNeeded);
    s.drawing->selectAll();
    --s.drawing->scriptLocks;
    s.drawing->mutexReadUnlock();
    changeCurrentCell(*s.drawing, [&] { s.drawing->deleteSelect(); }, {});
    // None of the 40 boxes may remain. Had selectAll left the rows marked as resting, the deletion
    // would have passed over them.
    EXPECT_EQ(s.drawing->currentCell->countElements(), 0);
}

// A cell that places another one, and one more: with shapes of all kinds, all selected.
void fillAnew(drawingField& d) {
    // An earlier command may have hidden layers, and hidden shapes can't be selected.
    for (layer& l : layers::num) l.visible = l.enabled = true;
    d.mutexChangeLock();
    d.deleteAllCell();
    cell* const part = d.addCell("part");
    // The list is evaluated from left to right, so "part" exists before the others place it, and
    // "top" ends up as the current cell. Each gets five boxes, five paths and five texts, and the
    // two later ones also a two by two array of "part".
    for (cell* c : {part, d.addCell("other"), d.currentCell = d.addCell("top")}) {
        for (int x = 0; x < 5000; x += 1000) {
            c->addBox(x, 0, 700, 700, 1);
            c->addPath({{x, 1000}, {x + 500, 1000}, {x + 500, 1500}}, 2, 0);
            c->addText(1, {x, 0}, "text");
        }
        if (c != part) c->addCellrefArray(part, {0, 5000}, {9000, 9000}, 2, 2);
        c->selectAll();
    }
    d.mutexChangeUnlock();
}

// Leaves to the worker what it does for large designs.
struct alwaysLong {
    // With limits of zero no work counts as small, and commands go to the worker even for a
    // handful of shapes. The old limits are read before this body runs and come back in the
    // destructor.
    alwaysLong() { longWork::selection = longWork::design = 0; }
    ~alwaysLong() { std::tie(longWork::selection, longWork::design) = usual; }
    const std::pair<std::uint64_t, std::uint64_t> usual{longWork::selection, longWork::design};
};

// Whatever a command does, and in whichever cells: its recording does the same, and it goes back as a whole, or there
// is no way back. Closing asks when it has changed something. One that hasn't leaves the history alone.
void tryEachCommand(int elsewhere = 0) {
    const shortRuns large;
    explorer s(1);
    drawingField& d = *s.drawing;
    // Called before the command and again before its recording is run, so that both start from the
    // same design. With others at 9, a shape on layer 1 is moved to 10, which has the name A in
    // that drawing.
    const auto begin = [&](int others) {
        fillAnew(d);
        s.window->drcTool->errorLayer = 0;
        if (!elsewhere) return;
        bringLayers(d, others);
        layerTranslator moved;
        for (int n = 1; n <= 9; ++n) moved.mapLayer(n, n + others);
        d.mapLayer(&moved);
    };
    for (const commandRow* row : s.edits) {
        SCOPED_TRACE(row->name);
        begin(0);
        s.window->booleanTool->forgetGroups();
        // Changing the units of a design leaves its shapes as they are, so the units are part of
        // the state.
        const auto state = [&d] { return std::tuple(everything(&d), d.userunits, d.databaseunits); };
        const auto before = state();
        d.startMacroRecording();
        const QString add = onDrawing(macroCall("currentCell->addBox", 0, 0, 9, 9, macroLayer(d, 9)));
        changeCurrentCell(d, [&d] { d.currentCell->addBox(0, 0, 9, 9, 9); }, {add});
        // One step is left to redo. A command that changes nothing must leave it there, and any
        // real step must remove it, which the check of canRedo below depends on.
        s.work(&razive::undo);
        d.setModifySaved();
        // invokeMethod wants the bare name: from "1undo()" the first character and the last two
        // are cut, and "undo" remains.
        QMetaObject::invokeMethod(s.receiver(*row), QByteArray(row->slot + 1).chopped(2));
        s.finishWork();
        const QString recording = d.stopMacroRecording();
        const QStringList made = contents(&d);
        // Two different things: a command may change the design without a way back, or make a step
        // that changes nothing. Only a command that does neither counts as one that hasn't done
        // anything.
        const bool isStep = d.canUndo(), isIdle = state() == before;
        EXPECT_EQ(d.modified(), !isIdle);
        EXPECT_EQ(d.canRedo(), isIdle && !isStep);
        while (d.canUndo()) s.work(&razive::undo);
        // Without a step there is no way back to check. Here the undo has gone as far as it can,
        // which must be the state before the command, in all cells.
        if (isStep) {
            EXPECT_EQ(state(), before);
        }
        begin(elsewhere);
        // The recording runs in the same window, whose design has been filled anew. What it makes
        // is compared by the names of layers, so it may lie on other numbers.
        run(recording, s);
        EXPECT_EQ(contents(&d), made) << recording.toStdString();
    }
}

TEST(recordings, eachCommandIsRepeatedAndTakenBack) { tryEachCommand(); }

TEST(recordings, eachCommandIsRepeatedAndTakenBackByTheWorker) {
    const alwaysLong work;
    tryEachCommand();
}

// Drawings that call a layer by the same name have it on different numbers.
TEST(recordings, eachCommandFindsItsLayersInAnotherDrawing) {
    const alwaysLong work;
    tryEachCommand(9);
}

TEST(recordings, aLayerThatIsChosenMeanwhileIsForWhatFollows) {
    const alwaysLong work;
    const auto fill = [](drawingField* d) { d->currentCell->addBox(0, 0, 900, 900, 3)->selectAll(); };
    session s;
    fill(s.drawing);
    const auto choose = [&s] { s.window->aktiveLayerChange(2); };
    // The worker sends this signal and, with a blocking connection, waits until the window has
    // changed the layer. So the change surely falls into the running command. Such a connection
    // needs two threads, which is why alwaysLong is set.
    QObject::connect(s.window->workThread, &guiWorkThread::operationIcon, s.window, choose,
                     Qt::BlockingQueuedConnection);
    s.drawing->contextMoveLayer();
    s.finishWork();
    EXPECT_EQ(s.drawing->activeLayer, 2);
    // The box must go to the layer that was active when the command began, in the session as in
    // the recording, while the choice of layer 2 holds for what comes later.
    EXPECT_EQ(replayed(s.drawing->stopMacroRecording(), fill), contents(s.drawing));
}

// Whether the user or a short memory ends it, and wherever: the design is as before, with its history, or the command
// is through.
TEST(recordings, eachCommandIsAllOrNothing) {
    const shortRuns large;
    const alwaysLong work;
    explorer s(1);
    drawingField& d = *s.drawing;
    const auto add = [&d] { d.currentCell->addBox(0, 0, 9, 9, 9); };
    int ended = 0;
    for (const commandRow* row : s.edits) {
        QStringList whole;
        constexpr int all = -1;
        // The first round, with -1, isn't interrupted and shows the whole result. Then the worker
        // is stopped after 1, 4, 16 allocations and so on up to 262144, or until a command ends
        // before its turn.
        for (int allocations = all; allocations < 1'000'000; allocations = std::max(4 * allocations, 1)) {
            SCOPED_TRACE(std::string(row->name) + " " + std::to_string(allocations));
            fillAnew(d);
            s.window->booleanTool->forgetGroups();
            const QStringList first = contents(&d);
            changeCurrentCell(d, add, {});
            const QStringList before = contents(&d);
            // The history now has a step on each side: one box that can be undone and, after the
            // undo below, one that can be redone. Both have to survive a command that was stopped.
            changeCurrentCell(d, add, {});
            const QStringList last = contents(&d);
            s.work(&razive::undo);
            d.setModifySaved();
            // Dialogs are answered from this generator. Each round needs the same answers, or its
            // result couldn't be compared with the whole one.
            s.random.seed(1);
            untilWorkEnds = allocations;
            QMetaObject::invokeMethod(s.receiver(*row), QByteArray(row->slot + 1).chopped(2));
            s.finishWork();
            // What is left is read and the countdown switched off in one go, before the checks
            // below start workers of their own. In the first round -1 comes back, which doesn't
            // count as through.
            const bool isThrough = untilWorkEnds.exchange(all) >= 0;
            if (allocations == all) whole = contents(&d);
            if (isThrough) break;
            // The flag was raised too late to stop anything, and the command is complete. Only
            // other results are held to the state before.
            if (contents(&d) == whole) continue;
            ended++;
            EXPECT_EQ(contents(&d), before);
            EXPECT_FALSE(d.modified());
            s.work(&razive::redo);
            EXPECT_EQ(contents(&d), last);
            s.work(&razive::undo);
            s.work(&razive::undo);
            EXPECT_EQ(contents(&d), first);
        }
    }
    // Guards the test itself: if the countdown no longer reached the workers, each comparison
    // above would pass without having tested anything.
    EXPECT_GT(ended, 100);
}

// Whether it was told before or not, and whether there is memory for the way back without the reserve.
TEST(recordings, aFullMemoryLeavesNoHalfEdit) {
    constexpr std::size_t nothing = 0, some = 50000;
    // With zero just the exception below is thrown. With 50000 the worker's next allocation of
    // that size fails as well, at a time when the edit is being taken back.
    for (const std::size_t size : {nothing, some}) {
        editor e;
        drawingField& d = *e.drawing;
        constexpr int count = 3000;
        for (int i = 0; i < count; ++i) e.box();
        changeCurrentCell(d, [&] { e.box(200); }, {});
        // Leaves the extra box as a step to redo, which is tried again at the end.
        e.window->undo();
        d.setModifySaved();
        // Takes what has been recorded so far, so that the later check sees just what the failed
        // operation adds.
        e.recorded();
        const auto half = [&d, size] {
            d.selectAll();
            // The design is empty at the moment of the exception, the worst point to stop at: each
            // of the 3000 boxes has to come back.
            d.deleteSelect();
            missing = size;
            throw std::bad_alloc();
        };
        e.window->workThread->startOperation(operations::densityFill, half, "half");
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        // Zero also shows that the armed failure has really happened, and not merely that nothing
        // went wrong.
        EXPECT_EQ(missing.exchange(0), 0);
        EXPECT_EQ(d.currentCell->countElements(), count);
        EXPECT_FALSE(d.modified());
        EXPECT_EQ(e.recorded(), QStringList());
        e.window->redo();
        EXPECT_EQ(d.currentCell->countElements(), count + 1);
    }
}

// Undo passes every state that the user has seen, as far back as it goes, and redo the same ones.
TEST(recordings, undoAndRedoPassEveryState) {
    using state = std::map<QString, QStringList>;
    const shortRuns large;
    for (const int seed : seeds(4)) {
        SCOPED_TRACE(seed);
        std::vector<state> seen;
        explorer s(seed);
        s.travels = false;
        // The test counts the steps itself and needs to know which states lie in the history. Undo
        // among the random commands would mix them up.
        s.edits.removeIf([](const commandRow* r) { return r->id == commands::undo || r->id == commands::redo; });
        seen.push_back(everything(s.drawing));
        QObject::connect(s.drawing, &drawingField::undoEnable, [&seen](bool can) {
            if (!can) seen.clear();  // there is no way back to them
        });
        QObject::connect(s.drawing, &drawingField::message, [](const QString& text) {
            EXPECT_FALSE(text.contains("there is no way back")) << "every change was prepared";
        });
        for (int round = 0; round < 5; ++round) {
            for (int i = 0; i < 12; ++i) {
                if (s.upTo(8)) {
                    s.explore();
                } else {  // becomes a part of the edit before
                    // What a script changes has no step of its own. Undo no longer stops at the
                    // state just before it, so equal entries at the end of the list go, and the
                    // new state takes their place.
                    const state last = everything(s.drawing);
                    while (!seen.empty() && seen.back() == last) seen.pop_back();
                    s.callAsScript();
                }
                seen.push_back(everything(s.drawing));
                ASSERT_NO_FATAL_FAILURE(expectRest(s.drawing)) << i;
                // The macro above returns only for fatal failures. The others are caught here, or
                // the same fault would be reported for all later actions.
                if (HasFailure()) return;
            }
            // A copy, because the last undo reports that no more is possible, and the connection
            // above then clears the list.
            const std::vector<state> known = seen;
            std::vector<state> passed{seen.back()};
            while (s.drawing->canUndo()) {
                s.work(&razive::undo);
                passed.push_back(everything(s.drawing));
            }
            constexpr int levels = 20;
            auto next = passed.begin();
            for (auto k = known.rbegin(); k != known.rend(); ++k) {
                // The search goes on from the last match, not behind it, so two actions that left
                // the same state may share one. States that undo passes in addition are allowed,
                // but none may be missing or out of order.
                next = std::find(next, passed.end(), *k);
                // The history has an end. After at least 20 undos the older states may have been
                // dropped, and that is no failure.
                if (next == passed.end() && passed.size() > levels) break;
                ASSERT_NE(next, passed.end()) << k - known.rbegin() << " actions back";
            }
            const int steps = int(passed.size()) - 1, stay = s.upTo(steps + 1);
            // With 5 steps and stay at 2 the redo passes 4, 3 and 2, and stops two steps short of
            // the newest state. The next round then edits in the middle of the history.
            for (int i = steps; i-- > stay;) {
                s.work(&razive::redo);
                ASSERT_EQ(everything(s.drawing), passed[i]) << i;
            }
            // The list is turned round again, oldest first, without the states that weren't
            // redone, since the next edit makes them unreachable.
            seen.assign(passed.rbegin(), passed.rend() - stay);
        }
    }
}

// Scripts and other tools call these without a word to undo. It gives a state that was there before, or ends.
TEST(recordings, undoIsRightAfterEveryCall) {
    QTemporaryDir folder;
    const auto file = [&folder](const char* name, const char* text) {
        // Closed at the end of the lambda, so the text is on disk before a macro or a netlist is
        // read from it.
        QFile f(folder.filePath(name));
        EXPECT_TRUE(f.open(QIODevice::WriteOnly));
        f.write(text);
        return f.fileName();
    };
    const QString macro =
        file("delete.razive", "#!/usr/bin/razive\n#name=\n#help=\n\nint main(){razive->drawing->deleteSelect();}");
    const QString netlist = file("a.sp", ".subckt inv in out\nR1 in out 1k\n.ends\n");
    const struct {
        const char* name;
        std::function<void(razive*)> make;
    } calls[] = {
        {"group", [](razive* w) { w->group(); }},
        {"elements", [](razive* w) { w->drawing->deleteSelect(); }},
        {"places", [](razive* w) { w->drawing->swapLayer(1, 2); }},
        {"boolean", [](razive* w) { w->booleanTool->setA(), w->booleanTool->aPlusBDel(); }},
        {"barcode",
         [](razive* w) {
             w->drawing->point(0, 0), w->drawing->point(900000, 300000);
             w->barcodeTool->addBarcode("A1");
         }},
        {"rules", [](razive* w) { w->drcTool->minimumDistance(2000, 1, 1); }},
        {"macro", [&](razive* w) { w->executeMacroForce(macro, ""); }},
        {"netlist",
         [&](razive* w) { w->netlistTool->netlistLoad(netlist), w->netlistTool->autoPlace(true, true, 1, 100); }},
        {"import",
         [](razive* w) {
             // The design is saved, changed and then read back, first as an import and then as an
             // update. The folder goes when the lambda ends.
             const QTemporaryDir other;
             w->drawing->saveFile(other.filePath("a.gds"));
             w->drawing->swapLayer(1, 2);
             w->drawing->importFile(other.filePath("a.gds"));
             w->drawing->updateFile(other.filePath("a.gds"));
         }},
    };
    for (const auto& call : calls) {
        SCOPED_TRACE(call.name);
        editor e;
        // Six boxes that overlap, two on each of the layers 1 to 3, so that the boolean operation,
        // the rule check and the exchange of layers all have something to work on.
        for (int n = 0; n < 6; ++n) e.drawing->currentCell->addBox(300 * n, 200 * n, 900, 500, 1 + n % 3);
        const auto content = [&e] { return everything(e.drawing)[e.drawing->currentCell->cellName]; };
        const QStringList before = content();
        e.drawing->currentCell->firstElement->thisElement->select = true;
        const auto move = [&e] { e.drawing->currentCell->moveSelect(QPoint(50, 0)); };
        // One ordinary step before the call. If the call leaves undo with a wrong idea of the
        // cell, going back over this move would give a state that never was.
        changeCurrentCell(*e.drawing, move, {});
        const QStringList edited = content();
        e.drawing->selectAll();
        ASSERT_EQ(e.drawing->lockForCall(), layoutDesign::callLock::taken);  // the painter reads the cells
        call.make(e.window);
        e.drawing->unlockAfterCall();
        const QStringList called = content();
        // Undo has ended either when it isn't possible after the call or when a message says so on
        // the way. In both cases the result of the call has to stay as it is.
        bool ended = !e.drawing->canUndo();
        QObject::connect(e.drawing, &drawingField::message,
                         [&ended](const QString& text) { ended |= text.contains("there is no way back"); });
        while (e.drawing->canUndo()) {
            e.window->undo();
            EXPECT_THAT((QList{before, edited, called}), testing::Contains(content()));
        }
        EXPECT_EQ(content(), ended ? called : before);
    }
}

// What the property dialogs make of an element, whatever lies around it.
TEST(recordings, repeatTheDialogs) {
    struct {
        const char* name;
        std::function<element*(cell*, cell*)> make;
        QList<const char*> buttons;
    } const cases[] = {
        {"box",
         [](cell* c, cell*) { return c->addBox(0, 0, 900, 500, 3); },
         {"OK", "toPolygon", "toPath", "deleteBox"}},
        {"path",
         [](cell* c, cell*) {
             return c->addPath({{0, 0}, {900, 0}, {900, 700}}, 3, 40);
         },
         {"OK", "toPolygon"}},
        {"text",
         [](cell* c, cell*) {
             return c->addText(3, {50, 60}, "a \"b\"");
         },
         {"OK"}},
        {"reference",
         [](cell* c, cell* part) {
             element* e = c->addCellref(part, {10, 20});
             e->rotate(30);
             e->setMirrorx();
             return e;
         },
         {"OK", "flat"}},
    };
    for (const auto& c : cases)
        for (const char* button : c.buttons) {
            const auto prepare = [&c](drawingField* d) {
                cell* part = d->addCell(QString("part"));
                part->addBox(0, 0, 70, 30, 2);
                d->currentCell->addBox(0, 0, 10, 10, 1);
                // The element lies between two others in the list, so it is the second one from
                // either end, and the test can find it whichever end new elements are added to.
                c.make(d->currentCell, part)->select = true;
                d->currentCell->addBox(0, 0, 20, 20, 1);
            };
            session s;
            prepare(s.drawing);
            const QStringList before = contents(s.drawing);
            s.drawing->hoverNode = s.drawing->currentCell->firstElement->nextElement;
            {
                // Has to exist before the dialog opens, since contextProperties comes back only
                // when it is closed. The block ends its life right afterwards.
                const whenAsked changed([button](QDialog* dialog) {
                    // Each dialog has some of these fields, and those that it lacks are skipped.
                    // At least one value must change, or else the check for a difference below
                    // would fail for OK.
                    for (const char* field : {"angle", "orginX", "left", "datatype"})
                        if (auto* edit = dialog->findChild<QLineEdit*>(field)) {
                            edit->setText("12");
                            edit->setModified(true);
                        }
                    // The datatype is a text field in some dialogs and a spin box in others, so
                    // both are tried.
                    if (auto* layer = dialog->findChild<QSpinBox*>("datatype")) layer->setValue(7);
                    auto* chosen = dialog->findChild<QAbstractButton*>(button);
                    ASSERT_TRUE(chosen) << button;
                    chosen->click();
                });
                s.drawing->contextProperties();
            }
            EXPECT_NE(contents(s.drawing), before) << c.name << ' ' << button;
            EXPECT_EQ(replayed(s.drawing->stopMacroRecording(), prepare), contents(s.drawing))
                << c.name << ' ' << button;
        }
}

// The list of a cell is another one after saving and opening, and a rectangle has become a box.
TEST(recordings, findTheirShapesInTheSavedDesign) {
    const auto pile = [](cell* c) {
        // Four boxes of the same size in the same place, on layers 1 to 4. A click alone can't say
        // which is meant, so the recording must describe the one that was chosen, and not by its
        // place in the list.
        for (int layer = 1; layer < 5; layer++) c->addBox(2000, 2000, 2000, 2000, layer);
        c->addBox(2000, 4000, 2000, 2000, 5);  // covers the upper corners
    };
    const auto rectangles = [](cell* c) {
        for (int x : {2000, 6000}) c->addPolygon({{x, 2000}, {x + 2000, 2000}, {x + 2000, 4000}, {x, 4000}}, 1);
        c->addPath({{2000, 8000}, {4000, 8000}, {4000, 9000}}, 1, 100);
    };
    const auto drag = [](session& s, QPoint from, QPoint to) {
        s.click(from);
        s.click(to);
    };
    const struct {
        const char* name;
        std::function<void(cell*)> fill;
        std::function<void(session&)> act;
    } cases[] = {
        {"delete one of a pile", pile,
         [](session& s) {
             // Pixel (300, 400) is (3000, 3000), the middle of the pile.
             s.click({300, 400});
             s.work(&razive::deleteSelect);
         }},
        {"move a corner", rectangles,
         [&drag](session& s) {
             s.drawing->setMovePointMode();
             // From (2000, 2000) to (1600, 1400): the lower left corner of the first rectangle.
             // The next line does the same to the second one, whose corner is at (6000, 2000).
             drag(s, {250, 450}, {230, 480});
             drag(s, {450, 450}, {440, 490});
         }},
        {"insert a point", rectangles,
         [&drag](session& s) {
             s.drawing->setInsertPointMode();
             drag(s, {450, 450}, {430, 400});
             drag(s, {250, 450}, {230, 400});
         }},
        {"move a side", rectangles,
         [&drag](session& s) {
             s.drawing->setMoveEdgeMode();
             // Pixel (350, 400) is (4000, 3000), the middle of the right side of the first
             // rectangle, which moves 400 units to the right.
             drag(s, {350, 400}, {370, 400});
             drag(s, {550, 400}, {570, 400});
         }},
    };
    const QTemporaryDir folder;
    const auto reopened = [&folder](drawingField* d) {
        const QString file = folder.filePath("result.gds");
        d->saveFile(file);
        editor e;
        e.drawing->openFile(file);
        // Both results are compared after a round through a file. One of them has come from a file
        // already, and saving changes some kinds of shapes.
        return contents(e.drawing);
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        session s;
        c.fill(s.drawing->currentCell);
        const QString file = folder.filePath("start.gds");
        s.drawing->saveFile(file);
        const QStringList before = contents(s.drawing);
        // Only now, so that the recording holds what is done to the saved design and not how it
        // was filled.
        s.drawing->startMacroRecording();
        c.act(s);
        EXPECT_NE(contents(s.drawing), before);
        editor other;
        other.drawing->openFile(file);
        const QString recording = s.drawing->stopMacroRecording();
        run(recording, other);
        EXPECT_EQ(reopened(other.drawing), reopened(s.drawing)) << recording.toStdString();
    }
}

// The clean-up takes more points away from such an outline each time that it sees it.
TEST(recordings, findFinelyDrawnShapes) {
    const auto disc = [](cell* c) {
        pointArray rim;
        // The loop includes 1000, whose angle is a full turn, so the last point closes the outline
        // on the first one.
        for (int i = 0; i <= 1000; ++i) {
            const double angle = 2 * M_PI * i / 1000;
            rim << QPoint(roundUp(20000 * std::cos(angle)), roundUp(20000 * std::sin(angle)));
        }
        return c->addPolygon(rim, 1);
    };
    session s;
    element* const drawn = disc(s.drawing->currentCell);
    // Made from the drawn element before the other editor exists. It wraps a statement into code
    // that looks up this element where the macro runs, so it must describe the outline in a way
    // that fits the second copy.
    const onElement recorded(*s.drawing, drawn);
    editor other;
    element* const found = disc(other.drawing->currentCell);
    run(macroProgram("", "", recorded("e->layerNum=9;") + "}"), other);
    EXPECT_EQ(found->layerNum, 9);
}

TEST(recordings, changeTheClickedShapeOrEnd) {
    const std::function<void(session&)> acts[] = {[](session& s) {
                                                      s.drawing->setMovePointMode();
                                                      s.click({250, 450});
                                                      s.click({230, 480});
                                                  },
                                                  [](session& s) {
                                                      s.drawing->setDefaultMode();
                                                      // Pixel (330, 430) is (3600, 2400), inside the
                                                      // triangle.
                                                      s.click({330, 430});
                                                      s.work(&razive::deleteSelect);
                                                  }};
    const auto addClicked = [](editor& e) {
        e.drawing->currentCell->addPolygon({{2000, 2000}, {4000, 2000}, {4000, 4000}}, 1);
    };
    for (const auto& act : acts) {
        session s;
        addClicked(s);
        s.window->startMacroRecording();
        s.drawing->setBoxMode();
        s.clicks(2);
        act(s);
        const QString recording = s.drawing->stopMacroRecording();
        for (const bool isThere : {false, true}) {
            editor other;
            other.drawing->activeLayer = 9;
            // Differs from the clicked triangle by 100 units in one corner. A recording that took
            // the nearest shape instead of the same one would change it.
            other.drawing->currentCell->addPolygon({{2000, 2000}, {4000, 2000}, {4100, 4000}}, 1);
            other.drawing->currentCell->addBox(3400, 2500, 200, 200, 4);  // where the click was
            const QStringList others = contents(other.drawing);
            if (isThere) addClicked(other);
            // Without the clicked shape the macro has to end with an error. Its earlier box may
            // have been drawn by then, so the check below asks for the other shapes to be there,
            // not for nothing new.
            EXPECT_EQ(exitCode(recording, other) == 0, isThere) << recording.toStdString();
            EXPECT_EQ(errorreport::getLastReport().contains("isn't in this cell"), !isThere);
            EXPECT_THAT(contents(other.drawing), testing::IsSupersetOf(others));
            EXPECT_EQ(other.drawing->activeLayer, 9) << "the user's";
        }
    }
}

// The user is asked before another design's file goes, and what is saved in the end stays saved.
TEST(recordings, saveUnderTheNameOfTheirDay) {
    const QTemporaryDir folder;
    const QString file = folder.filePath("out.gds");
    const auto content = [&file] {
        editor e;
        e.drawing->openFile(file);
        return contents(e.drawing);
    };
    session s;
    s.window->startMacroRecording();
    s.drawing->setBoxMode();
    s.clicks(2);
    ASSERT_TRUE(s.window->saveNow(file));
    const QStringList first = content();
    const QString recording = s.drawing->stopMacroRecording();
    editor other;
    other.window->show();
    other.box();
    other.drawing->activeLayer = 9;
    {
        const whenAsked replaces("No");
        // The answer "No" ends the macro with an error, leaves the file as the session saved it
        // and gives the window no file name.
        EXPECT_NE(exitCode(recording, other), 0);
    }
    EXPECT_EQ(content(), first);
    EXPECT_EQ(other.window->currentFilename(), "");
    {
        const whenAsked replaces("Yes");
        run(recording, other);
    }
    EXPECT_NE(content(), first);
    // There is no whenAsked now. The file belongs to this design since the last run, so saving
    // must not ask.
    run(recording, other);  // its own by now
    other.drawing->setModifyByMacro();
    EXPECT_FALSE(other.drawing->modified());
    EXPECT_EQ(other.drawing->activeLayer, 9);
}

// Another user has chosen another layer, and other values for new shapes.
TEST(recordings, drawAsOnTheirDay) {
    // Sets both values for this test and puts the old ones back at the end, also after they are
    // changed to zero below.
    const QScopedValueRollback width(setup::defaultPathWidth, 500), cap(setup::defaultPathCap, 2);
    session s;
    s.drawing->activeLayer = 5;
    s.window->startMacroRecording();
    s.drawing->setPathMode();
    for (QPoint p : {QPoint(100, 100), QPoint(300, 100), QPoint(300, 300)}) s.click(p);
    s.drag({300, 300}, {300, 300}, {}, Qt::MiddleButton);
    element* const drawn = s.drawing->currentCell->firstElement->thisElement;
    ASSERT_TRUE(drawn && drawn->isPath());
    const QString recording = s.drawing->stopMacroRecording();
    // The user who runs the recording has other defaults. The path still has to come out with a
    // width of 500 and a cap of 2, so these must stand in the recording.
    setup::defaultPathWidth = setup::defaultPathCap = 0;
    editor other;
    other.drawing->activeLayer = 1;
    run(recording, other);
    element* const repeated = other.drawing->currentCell->firstElement->thisElement;
    ASSERT_TRUE(repeated);
    EXPECT_TRUE(repeated->identical(drawn)) << recording.toStdString();
    EXPECT_EQ(repeated->getCap(), 2);
    EXPECT_EQ(other.drawing->activeLayer, 1) << "the user goes on where he was";
}

// What a drawing calls B lies elsewhere in other designs, or nowhere. A and C were only chosen.
TEST(recordings, drawOnTheLayerOfTheSameName) {
    const numberedLayers table;
    session s;
    bringLayers(*s.drawing);
    s.window->startMacroRecording();
    // Layer 3 is chosen and left again without drawing. A recording that named it would fail in
    // designs without a C, even though it isn't needed.
    for (int layer : {3, 2}) s.window->aktiveLayerChange(layer);
    s.drawing->setBoxMode();
    s.clicks(2);
    const QString recording = s.drawing->stopMacroRecording();
    const struct {
        const char* where;
        bool isDrawing, hasUserTheName;
        // Zero means that the recording has to fail and draw nothing. With nine layers before it,
        // B is 2 + 9 = 11. If both the drawing and the user's table know a B, the one of the
        // drawing counts.
        int layer;
    } cases[] = {{"a mask", false, false, 0},
                 {"another drawing", true, false, 11},
                 {"a mask of a user who has the name", false, true, 7},
                 {"a drawing of his", true, true, 11}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.where);
        editor other;
        if (c.isDrawing) bringLayers(*other.drawing, 9);
        const auto call = [&](const char* name) {
            run(macroProgram("", "", QString("layers::num[7].name=\"%1\";}").arg(name)), other);
        };
        if (c.hasUserTheName) call("B");
        EXPECT_EQ(exitCode(recording, other) == 0, c.layer > 0);
        EXPECT_EQ(errorreport::getLastReport().contains("no layer of this name: B"), c.layer == 0);
        const elementList* const drawn = other.drawing->currentCell->firstElement;
        EXPECT_EQ(drawn ? drawn->thisElement->layerNum : 0, c.layer) << recording.toStdString();
        // The table of layer names is global. The name is given back, or the next case would find
        // a B where it expects none.
        if (c.hasUserTheName) call("7");
    }
}

TEST(recordings, leaveTheActiveLayerToTheUser) {
    const struct {
        const char* name;
        std::function<void(session&)> act;
        // The session records with layer 1 active and the macro runs with 3. If a tool goes by the
        // active layer, it has to take 3 there, so the first case leaves 1 and 2 and not 2 and 3.
        QList<int> layers;  // of the shapes that the macro leaves where there was one on 1, 2 and 3 each
        int active;
    } cases[] = {
        {"a tool for the active layer",
         [](session& s) {
             s.window->selectActiveLayer();
             s.work(&razive::deleteSelect);
         },
         {1, 2},
         3},
        {"what is drawn behind that",
         [](session& s) {
             s.window->selectActiveLayer();
             s.work(&razive::deleteSelect);
             s.drawing->setBoxMode();
             s.clicks(2);
         },
         {1, 2, 3},
         3},
        {"a layer chosen in it",
         [](session& s) {
             s.clicks(2);
             s.window->aktiveLayerChange(4);
             s.clicks(2);
         },
         {1, 1, 2, 3, 4},
         4},
        {"what is taken back, and drawn in another cell",
         [](session& s) {
             s.clicks(2);
             s.window->newCellGui();
             s.drawing->setBoxMode();
             s.clicks(2);
             s.drawing->setPreviousCellGui();
             s.window->undo();
             s.drawing->setBoxMode();
             s.clicks(2);
         },
         {1, 1, 2, 3},
         3},
        {"boolean operations",
         [](session& s) {
             s.window->selectAll();
             s.window->booleanTool->setAGui();
             s.finishWork();
             s.window->booleanTool->aPlusBDelGui();
             s.finishWork();
         },
         {1},
         3},
    };
    const auto fill = [](editor& e) {
        for (int layer : {1, 2, 3}) e.drawing->currentCell->addBox(0, 0, 100, 100, layer);
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        session s;
        fill(s);
        s.window->startMacroRecording();
        s.drawing->setBoxMode();
        c.act(s);
        const QString recording = s.drawing->stopMacroRecording();
        editor other;
        fill(other);
        other.drawing->activeLayer = 3;
        // The macro may end in another cell, so the one to look at is remembered before it runs.
        cell* const shown = other.drawing->currentCell;
        run(recording, other);
        QList<int> layers;
        for (element* e : shown->elements()) layers << e->layerNum;
        std::sort(layers.begin(), layers.end());
        EXPECT_EQ(layers, c.layers) << recording.toStdString();
        EXPECT_EQ(other.drawing->activeLayer, c.active) << recording.toStdString();
    }
}

// A typed name makes a cell, names an empty one, or shows one that is there.
TEST(recordings, followTypedCellNames) {
    session s;
    // "first" names the empty cell that the session begins with, the next two make cells, and the
    // last one goes back to a cell that has a box already.
    for (const char* name : {"first", "second", "third", "first"}) {
        s.drawing->forceCellGui(name);
        s.drawing->setBoxMode();
        s.clicks(2);
    }
    EXPECT_EQ(replayed(s.drawing->stopMacroRecording()), contents(s.drawing));
}

// What is drawn behind it goes into the same cell.
TEST(recordings, followTheCellTree) {
    const auto prepare = [](drawingField* d) {
        for (const QString name : {"old", "gone"}) d->addCell(name);
    };
    session s;
    prepare(s.drawing);
    selectCell tree(s.window);
    const auto choose = [&tree](const char* name) {
        const QAbstractItemModel* all = tree.cellTree->model();
        const QModelIndexList found = all->match(all->index(0, 0), Qt::DisplayRole, name, 1, Qt::MatchStartsWith);
        // With no match value(0) gives an invalid index, and the tree then has no current entry,
        // so the following command wouldn't reach the cell.
        tree.cellTree->setCurrentIndex(found.value(0));
    };
    tree.contextNewCell();
    choose("gone");
    {
        const whenAsked sure("Yes");
        tree.contextDeleteCell();
    }
    choose("old");
    tree.contextSetCellname();
    // Writes into the entry as its editor does when the user has typed a name.
    tree.cellTree->model()->setData(tree.cellTree->currentIndex(), "new");
    QApplication::processEvents();
    s.drawing->setBoxMode();
    s.clicks(2);
    EXPECT_TRUE(s.drawing->findCell("new") && !s.drawing->findCell("gone"));
    EXPECT_EQ(replayed(s.drawing->stopMacroRecording(), prepare), contents(s.drawing));
}

// Undo of older work can't be repeated elsewhere: the recording goes on without it, and the user is told.
TEST(recordings, leaveOlderWorkAlone) {
    session s;
    s.drawing->setBoxMode();
    s.clicks(2);
    s.drawing->startMacroRecording();
    s.clicks(2);
    QStringList told;
    QObject::connect(s.drawing, &drawingField::message, [&told](const QString& text) { told << text; });
    s.window->undo();
    // The first undo takes back a box of this recording, which is simply removed from the text.
    // The second one reaches behind its start, and that is what the user hears of.
    EXPECT_EQ(told, QStringList());
    s.window->undo();
    EXPECT_EQ(told.size(), 1);
    EXPECT_EQ(s.drawing->macroText, "");
    s.window->redo();
    s.window->redo();
    // Two redos, but one box: the first brings back the older work, which isn't part of this
    // recording, and the second the box that is.
    EXPECT_EQ(s.drawing->macroText.count("box()"), 1);
}

TEST(recordings, pasteBesideAnotherCellOfTheSameName) {
    session s;
    const auto box = [&s] {
        s.drawing->setBoxMode();
        s.clicks(2);
    };
    box();
    s.window->selectAll();
    s.work(&razive::groupSimpleGui);
    s.window->selectAll();
    s.window->clipboardCopy();
    s.drawing->setCellGui("grouped_1");
    // The cell in the drawing is now another one than that on the clipboard, under the same name.
    // The paste has to bring its own under a new name, and the recording must do so, too.
    box();
    s.drawing->setCellGui("top");
    s.window->clipboardPaste();
    EXPECT_TRUE(s.drawing->existCellname("grouped_1_"));
    EXPECT_EQ(replayed(s.drawing->stopMacroRecording()), contents(s.drawing));
}

TEST(recordings, loseWhatIsTakenBack) {
    session s;
    const auto box = [&s](int x) {
        s.drawing->setBoxMode();
        s.click({x, 100});
        s.click({x + 50, 200});
    };
    box(100);
    box(200);
    s.window->undo();
    box(300);
    box(400);
    s.window->newCellGui();
    s.window->selectAll();
    s.drawing->setPreviousCellGui();
    s.window->undo();
    const QString recording = s.drawing->stopMacroRecording();
    // Of four boxes the one at 200 is undone at once and the one at 400 at the end, after a visit
    // to another cell. Those at 100 and 300 remain.
    EXPECT_EQ(recording.count("->box()"), 2);
    EXPECT_EQ(recording.count("selectAll"), 1) << "in the other cell, where it stays";
    // If the recording held the undone boxes and called undo for them, it could reach into these
    // two, which belong to whoever runs it.
    const auto withOwnWork = [](drawingField* d) {
        d->currentCell->addBox(0, 0, 7, 7, 5);
        d->currentCell->addBox(0, 0, 8, 8, 5);
    };
    // A line for each of the two cells, two boxes of the user and two of the recording make six.
    EXPECT_EQ(replayed(recording, withOwnWork).size(), 6) << "two cells, four boxes";
}

}  // namespace
