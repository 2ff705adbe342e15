/*
 * Runs macros against an editor window and checks what they leave behind in the design, its undo
 * history, the recording and the mark for unsaved changes. A test writes statements into a script
 * in a temporary folder, gives its path to executeMacro and serves events until the window's
 * workThread has ended, and then it looks at the outcome. The worker and the test share the
 * design, so a test that changes it or probes it meanwhile goes through the design's mutexes.
 * Where the moment matters, gridX, gridY or activeLayer serve as signals between the macro and the
 * test.
 */
#include "app/guiWorkThread.h"
#include "app/widgets/lineEdit.h"
#include "database/cellList.h"
#include "drawing/scriptPoints.h"
#include "formats/layerNames.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/editor.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFile>
#include <QScopedValueRollback>
#include <QStatusBar>
#include <QTemporaryDir>
#include <QTest>

#include <memory>
#include <optional>

struct macros : testing::Test {
    editor e;
    QTemporaryDir folder;

    // Puts the statements into the main() of a script and returns its path. The file is closed
    // when the QFile goes out of scope, so its text is on disk before the caller can run it.
    // WriteOnly truncates: a second call with the same name replaces the first script, which is
    // why a macro that another one calls needs a name of its own.
    QString written(const QString& statements, const QString& name = "test.razive") {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(("#!/usr/bin/razive\n#name=Test\n#help=\n\nint main(){\n" + statements + "\n}\n").toUtf8());
        return file.fileName();
    }
    // Counts the elements of the current cell alone; what a macro puts into other cells doesn't
    // show here.
    int shapes() { return e.drawing->currentCell->countElements(); }
};

// The worker runs the file beside the window, which stays usable and shows what has changed.
TEST_F(macros, runBesideTheWindow) {
    const QString file = written(
        "for (int i=0;i<10;i++) "
        "{razive->drawing->point(i*10,0);razive->drawing->point(i*10+5,5);razive->drawing->box();}\n"
        "razive->drawing->currentCell->cellName=\"made\";");
    EXPECT_EQ(e.window->executeMacro(file, ""), 0);
    // Waits for both conditions, the end of the worker and the ten boxes. The last pass, i=9,
    // draws from (90,0) to (95,5).
    serveUntil([&] { return !e.window->workThread->isRunning() && shapes() == 10; });
    EXPECT_TRUE(e.drawing->modified());
    // The run is recorded as a single call with the path, not as the statements that the macro
    // carries out.
    EXPECT_EQ(e.recorded(), QStringList("razive->executeMacro(\"" + file + "\");"));
    // The added "x" turns the path into that of a file that doesn't exist, and the result is 1
    // instead of 0.
    EXPECT_EQ(e.window->executeMacro(written("", "none.txt") + "x", ""), 1);
}

TEST_F(macros, findTheLayersOfTheirOwnWindow) {
    const keptLayers table;
    {
        // The name is given while the layers of this design are at work, so it belongs to the
        // design of e and not to the window that comes to the front below.
        const layersOfDesign::atWork file(*e.drawing, layersOfDesign::work::open);
        layers::num[2].setName("GOLD");
    }
    const editor inFront;
    inFront.drawing->layersOfFiles->becomeActive();
    e.window->executeMacro(written("razive->drawing->currentCell->addBox(0,0,9,9,layers::findLayer(\"GOLD\"));"), "");
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    // GOLD is layer 2 in the macro's own window, so the box has to be there. The next check shows
    // that the table in front doesn't know the name: a search in that one would have given a
    // negative number.
    EXPECT_TRUE(e.drawing->useLayer(2));
    EXPECT_LT(layers::findLayer("GOLD"), 0);
}

TEST_F(macros, inPythonLeaveTheMouseAsItWas) {
    // Answers the signal with the same two calls that the Python text names, so the outcome
    // doesn't depend on an interpreter.
    QObject::connect(e.window, &mainWindow::executePython, e.window, [this] {
        const scriptWork calls;
        e.drawing->point(5, 5);
        e.drawing->box();
    });
    const auto run = [this] { e.window->callPython("window.drawing.point(5, 5); window.drawing.box()"); };
    e.drawing->setBoxMode();
    run();
    run();
    EXPECT_EQ(e.drawing->mode, 100);
    // Each run enters one point and then asks for a box. Had the point of the first run stayed,
    // the second run would have found two corners and drawn a shape.
    EXPECT_EQ(shapes(), 0) << "each run begins without points";
    e.drawing->setCommandMode();
    // In command mode the point that was entered before counts: (0,0) from here and (5,5) from the
    // run make one box.
    e.drawing->point(0, 0);
    run();
    EXPECT_EQ(shapes(), 1) << "the user enters points for commands";
}

// At each start, the coordinates have their place.
TEST_F(macros, tellOfKeysThatTheyTakeWhileTheWindowIsThere) {
    // Writes a script that has just the header with its name and key. ASSERT_TRUE can be used
    // because the lambda returns nothing; on failure it leaves the lambda, not the test.
    const auto write = [this](const QString& name, const char* key) {
        QFile file(folder.filePath(name + ".razive"));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write("#!/usr/bin/razive\n#name=" + name.toUtf8() + "\n#help=\n#shortcut=" + key + "\n");
    };
    // The optional lets the test end the rollback early with reset(), and if the test stops before
    // that, the destructor still puts the old folder back.
    std::optional<QScopedValueRollback<QString>> inUse(std::in_place, setup::macroDirectory, folder.path());
    write("Fence", "F7");
    const editor other;
    other.window->doShow();
    const auto told = [&] {
        QCoreApplication::processEvents();
        return other.window->statusBar()->currentMessage();
    };
    // Fence was in the folder before the window was made, so its key is no news. Gate is added
    // while the window is shown, and updateMacros() has to name it in the status bar.
    EXPECT_EQ(told(), "");
    EXPECT_FALSE(other.window->findChild<QWidget*>("position")->isHidden());
    write("Gate", "F9");
    other.window->updateMacros();
    inUse.reset();  // no setting that the window would store
    EXPECT_TRUE(told().contains("Gate")) << told().toStdString();
}

TEST_F(macros, areAborted) {
    // The loop has no end of its own, so the worker can stop only through the abort.
    e.window->executeMacro(written("while (true) {razive->drawing->gridX++;}"), "");
    EXPECT_TRUE(e.window->workThread->macroRunning());
    {
        // Starting a macro while another one runs leads to a question, and Yes ends the running
        // one. The answer has to be in place before the call, as the question comes up inside it.
        const whenAsked yes("Yes");
        e.window->executeMacroGui();
    }
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    // The lock can be had again, so the aborted worker has given it back. A successful try owns
    // the lock and must be followed by an unlock.
    EXPECT_TRUE(e.drawing->mutexChangeTryLock());
    e.drawing->mutexChangeUnlock();
}

// Also in the midst of a long member, and what it did until then is taken back.
TEST_F(macros, areAbortedInLongWork) {
    // A thousand boxes of 1000 by 1000. In pieces of 10 by 10 each gives 100*100 = 10,000,
    // together 10,000,000, which is the number that the check below compares with.
    for (int i = 0; i < 1000; ++i) e.drawing->currentCell->addBox(i * 2000, 0, 1000, 1000, 1);
    e.window->executeMacro(
        written("razive->drawing->selectAll(); razive->drawing->currentCell->fractureBoxSelect(10);"), "");
    // The read lock can't be had once the macro holds the design, and that is the sign that it has
    // begun. When the try succeeds, the lock is given back at once, or the test itself would keep
    // the macro out.
    serveUntil([&] {
        const bool free = e.drawing->mutexReadTryLock();
        if (free) e.drawing->mutexReadUnlock();
        return !free;
    });
    // Gives the macro time to get from selectAll() into the fracturing, so that the abort comes in
    // the midst of it.
    QThread::msleep(50);
    e.window->workThread->abortOperation();
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    // Fewer than the full number of pieces shows that the work was cut short. The undo then has to
    // bring back the thousand boxes, whatever number of pieces had been made.
    EXPECT_LT(shapes(), 10'000'000);
    e.window->undo();
    EXPECT_EQ(shapes(), 1000);
}

// Also one that waits for somebody else's work.
TEST_F(macros, areAbortedWhileTheyWait) {
    // The test takes the change lock before the macro starts and keeps it until the worker has
    // ended, so the macro can't get to its statement and the abort has to reach it while it waits.
    ASSERT_TRUE(e.drawing->mutexChangeTryLock());
    e.window->executeMacro(written("razive->drawing->gridX=77;"), "");
    QThread::msleep(20);
    e.window->workThread->abortOperation();
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_NE(e.drawing->gridX, 77);
    e.drawing->mutexChangeUnlock();
}

// The macro goes on with its own points, mode and layer, whatever the user tries meanwhile.
TEST_F(macros, letTheUserWaitWithTheMouse) {
    // The macro enters its first point, sets gridY to 77 to say that it has come this far, and
    // then loops until the test sets gridX to 77. The second part completes the box from (0,0) to
    // (10,10). It begins with a semicolon, so that the two parts also fit together without braces:
    // the semicolon is then the empty body of the loop.
    const QString first = "razive->drawing->point(0,0); razive->drawing->gridY=77; while (razive->drawing->gridX!=77) ",
                  second = ";razive->drawing->point(10,10); razive->drawing->box();";
    drawingField* d = e.drawing;
    const auto point = [d] { QTest::mouseClick(d, Qt::LeftButton, {}, {20, 20}); };
    const std::function<void()> inputs[] = {
        point,
        [d] { QTest::keyClick(d, Qt::Key_Escape); },
        [d] { QTest::keyClick(d, Qt::Key_Tab); },
        [d] { d->setBoxMode(); },
        [d] { d->setCellrefMode(d->currentCell); },
        [this] { e.window->aktiveLayerChange(5); },
    };
    QStringList told;
    QObject::connect(d, &drawingField::message, [&](const QString& text) { told << text; });
    for (const auto& input : inputs) {
        // The difference of the addresses is the index of the input, so a failure tells which of
        // them it was.
        SCOPED_TRACE(&input - inputs);
        // Both signals have to be reset before each run. A gridY of 77 from the last pass would
        // end the wait below too early, and a gridX of 77 would let the macro go on before the
        // input comes.
        d->gridX = d->gridY = 10;
        e.window->executeMacro(written(first + "{}" + second), "");
        serveUntil([d] { return d->gridY == 77; });
        // Drops what was told before the input, so that exactly one message has to come from the
        // input itself.
        told.clear();
        input();
        EXPECT_EQ(told, QStringList("Error: Operation in progress. Please wait!"));
        d->gridX = 77;
        serveUntil([this] { return !e.window->workThread->isRunning(); });
        ASSERT_EQ(shapes(), 1);
        element* made = d->currentCell->firstElement->thisElement;
        // The corners (0,0) and (10,10) are kept as upper left and lower right. A point taken from
        // the mouse would change them, an accepted layer change would show in layerNum, and an
        // accepted mode in the check after it.
        EXPECT_EQ(made->getPoints(), pointArray({QPoint(0, 10), QPoint(10, 0)}));
        EXPECT_EQ(made->layerNum, 1);
        EXPECT_EQ(d->mode, 0);
        // Takes the box back, so that the next pass can again expect exactly one shape.
        e.window->undo();
    }
    d->setBoxMode();
    point();
    EXPECT_EQ(d->step, 1) << "the design is the user's again";
    // The user has entered one corner of a box. The macro uses points and a box of its own, and
    // afterwards the mode, the step and this point must be what they were.
    const pointArray entered = d->currentPoints();
    // Nobody gives a signal to this run: gridX has to be 77 still from the last input, and so the
    // loop ends at once.
    e.window->executeMacro(written(first + second), "");
    serveUntil([this] { return !e.window->workThread->isRunning(); });
    EXPECT_EQ(d->mode, 100);
    EXPECT_EQ(d->step, 1);
    EXPECT_EQ(d->currentPoints(), entered);
}

// It has begun between the press and the release.
TEST_F(macros, tellOfTheClickThatTheyInterrupt) {
    drawingField* d = e.drawing;
    d->setFselectMode();
    // Just the press; the release follows when the macro has the design, and must then be refused
    // with a single message.
    QTest::mousePress(d, Qt::LeftButton, {}, {20, 20});
    e.window->executeMacro(
        written("razive->drawing->point(0,0); razive->drawing->gridY=77; while (razive->drawing->gridX!=77) {}"), "");
    serveUntil([d] { return d->gridY == 77; });
    QStringList told;
    QObject::connect(d, &drawingField::message, [&](const QString& text) { told << text; });
    QTest::mouseRelease(d, Qt::LeftButton, {}, {20, 20});
    EXPECT_EQ(told, QStringList("Error: Operation in progress. Please wait!"));
    // Lets the macro's loop end. Without it the worker would run on and the wait below couldn't
    // finish.
    d->gridX = 77;
    serveUntil([this] { return !e.window->workThread->isRunning(); });
}

// A macro asks the user through the window, and a closing window ends it.
TEST_F(macros, askTheUser) {
    e.window->executeMacro(written("if (razive->getBool(\"a\",\"b\")==0) razive->drawing->gridX=77;"), "");
    {
        // The question is shown while events are served, so the answer has to live as long as the
        // wait. The macro receives Yes as 0, and thus gridX becomes 77.
        const whenAsked yes("Yes");
        serveUntil([&] { return !e.window->workThread->isRunning(); });
    }
    EXPECT_EQ(e.drawing->gridX, 77);
}

// Called macros run in turn, each in its own folder, under the locks of the first.
TEST_F(macros, callOthers) {
    // Opens a file by a name without a folder. That inner.txt is later found beside the script
    // shows which folder the called macro worked in.
    const QString inner =
        written("file f; f.filename=\"inner.txt\"; f.open(false); f.close(); return 3;", "inner.razive");
    // The value that the inner main() returns, 3, is the result of the call and goes into gridX;
    // gridY shows that the outer macro goes on after it.
    const QString outer =
        written("razive->drawing->gridX=razive->executeMacro(\"" + inner + "\"); razive->drawing->gridY=5;");
    e.window->executeMacro(outer, "");
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_EQ(e.drawing->gridX, 3);
    EXPECT_EQ(e.drawing->gridY, 5);
    EXPECT_TRUE(QFile::exists(folder.filePath("inner.txt")));
}

TEST_F(macros, whatIsRecordedRunsAgain) {
    e.box();
    e.window->selectAll();
    e.window->toPolygon();
    e.window->newCellGui();
    const QString recording = e.drawing->stopMacroRecording();

    editor other;
    // The recording works on what is there, so the second window needs the same box before the
    // replay.
    other.box();
    QFile file(folder.filePath("recording.razive"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(recording.toUtf8());
    // The script must be closed before it is run, or part of its text could still be in the
    // buffer.
    file.close();
    EXPECT_EQ(other.window->executeMacroForce(file.fileName(), ""), 0) << errorreport::getLastReport().toStdString();
    // The replay ends in the new cell, as the user did, and the box in the first cell has become a
    // polygon.
    EXPECT_EQ(other.drawing->currentCell->cellName, "noname_1");
    EXPECT_TRUE(other.drawing->findCell("noname")->selectedElement(nullptr)->isPolygon());
}

// Each week's design has a file of its own.
TEST_F(macros, saveTheDesignThatIsOpen) {
    const QString lastWeeks = folder.filePath("a.gds"), thisWeeks = folder.filePath("b.gds");
    // Each pass adds a box before it saves: b.gds comes first and gets one, a.gds gets two. The
    // box drawn after changeFilename() makes three in a.gds.
    for (const QString& file : {thisWeeks, lastWeeks}) {
        e.box();
        ASSERT_TRUE(e.drawing->saveFile(file));
    }
    e.window->changeFilename(lastWeeks);
    e.box();
    e.recorded();
    ASSERT_TRUE(saves(e));
    // The job adds a box and then repeats the recorded save. The call of recorded() before the
    // save has dropped what came earlier.
    const QString job = written("razive->drawing->currentCell->addBox(500,0,9,9,3);" + e.recorded().join('\n'));

    editor other;
    other.window->openNow(thisWeeks);
    other.drawing->mutexChangeLock();
    EXPECT_EQ(other.window->executeMacroForce(job, ""), 0) << errorreport::getLastReport().toStdString();
    other.drawing->mutexChangeUnlock();
    // The other window opened b.gds with one box, and the job made it two; a.gds keeps its three.
    // Had the recorded save gone to the file that was open during recording, b.gds would still
    // hold one and a.gds two.
    for (const auto& [file, count] : {std::pair(thisWeeks, 2), std::pair(lastWeeks, 3)}) {
        ASSERT_TRUE(e.drawing->openFile(file));
        EXPECT_EQ(shapes(), count) << file.toStdString();
    }
}

// What follows in the macro is about the file.
TEST_F(macros, openNothingOverUnsavedWork) {
    // The template is saved while the design is empty, so whatever is found after opening it was
    // drawn by the job.
    const QString file = folder.filePath("template.gds");
    ASSERT_TRUE(e.drawing->saveFile(file));
    e.recorded();
    e.window->openNow(file);
    const QString job = written(e.recorded().join('\n') + "razive->drawing->currentCell->addBox(500,0,9,9,3);");
    e.box();
    // The design has to count as unsaved, as this is what brings up the question when the job
    // opens the template.
    e.drawing->setModifyChanged();
    e.window->show();
    // The count is 1 in both cases, so the layer tells them apart. Cancel ends the job before it
    // draws, and the user's box on layer 1 stays; No gives that box up, and the job draws on layer
    // 3 in the template. Cancel has to come first, because No removes the box.
    for (const auto& [answer, boxOnLayer] : {std::pair("Cancel", 1), std::pair("No", 3)}) {
        whenAsked asked{QString(answer)};
        e.window->executeMacro(job, "");
        serveUntil([this] { return !e.window->workThread->isRunning(); });
        EXPECT_EQ(shapes(), 1);
        EXPECT_EQ(e.drawing->currentCell->firstElement->thisElement->layerNum, boxOnLayer);
    }
}

TEST_F(macros, areNotLostWhileTheyAreRecorded) {
    e.window->show();
    e.window->startMacroRecording();
    // Gives the recording something that could be lost. No must keep it, both when a new recording
    // is asked for and when the window is to close; close() then returns false.
    e.window->selectAll();
    {
        whenAsked again("No");
        e.window->startMacroRecording();
    }
    {
        whenAsked left("No");
        EXPECT_FALSE(e.window->close());
    }
    EXPECT_TRUE(e.drawing->stopMacroRecording().contains("selectAll"));
}

TEST_F(macros, commandLine) {
    const keptLayers table;
    e.window->addCommandLineDock();
    // What is typed, and the statement that is recorded for it. Short forms get the path to the
    // drawing, parentheses and a semicolon; several statements are put into braces; a complete one
    // stays as it is. Text that can't be run leaves no record.
    const std::pair<const char*, const char*> entries[] = {
        {"point 10 20", "razive->drawing->point(10,20);"},
        {" point(30,40) ", "razive->drawing->point(30,40);"},
        {"box", "razive->drawing->box();"},
        {"gridX=30", "razive->drawing->gridX=30;"},
        {"razive->drawing->p(1,1); razive->drawing->p(2,2); razive->drawing->box();",
         "{ razive->drawing->p(1,1); razive->drawing->p(2,2); razive->drawing->box(); }"},
        {"layers::num[3].visible=false;", "layers::num[3].visible=false;"},
        {"nonsense", ""},
    };
    for (auto [typed, statement] : entries) {
        e.window->commandLine->setText(typed);
        e.window->commandLineEnter();
        // Each pass expects its own statement alone, so recorded() has to hand out just what was
        // added since the last call.
        EXPECT_EQ(e.recorded().join(' '), statement);
        EXPECT_EQ(e.window->commandLine->text(), "");
    }
    // The first two entries and the box give one shape, the entry with three statements gives the
    // other.
    EXPECT_EQ(shapes(), 2);
    EXPECT_EQ(e.drawing->gridX, 30);

    // what is typed while the design is busy stays in the line
    ASSERT_TRUE(e.drawing->mutexChangeTryLock());
    // The test holds the change lock, so the entry can't be carried out and its text mustn't be
    // cleared.
    e.window->commandLine->setText("box");
    e.window->commandLineEnter();
    EXPECT_EQ(e.window->commandLine->text(), "box");
    e.drawing->mutexChangeUnlock();
}

// A recording that begins while a macro runs holds what the user does, not what the macro does.
TEST_F(macros, leaveTheRecordingToTheUser) {
    e.drawing->stopMacroRecording();
    // The many repetitions keep the macro running while the recording starts. The first of them
    // already sets the layer, and that is the signal to begin.
    const QString file = written("for (int i=0;i<300000;i++) razive->drawing->activeLayer=3;");
    e.window->executeMacro(file, "");
    serveUntil([this] { return e.drawing->activeLayer == 3; });
    e.window->startMacroRecording();
    e.window->macroAdd("the user's;");
    serveUntil([this] { return !e.window->workThread->isRunning(); });
    // The end of the macro mustn't end the recording that the user began in the meantime.
    EXPECT_TRUE(e.drawing->macroRecording);
    EXPECT_EQ(e.recorded(), QStringList("the user's;"));
}

// A change is asked about when the window closes; a look at the design isn't one.
TEST_F(macros, commandLineMarksChanges) {
    e.window->addCommandLineDock();
    // Clears the mark before each entry, so that the result speaks of this entry alone.
    const auto modifiedBy = [this](const char* typed) {
        e.drawing->setModifySaved();
        e.window->commandLine->setText(typed);
        e.window->commandLineEnter();
        return e.drawing->modified();
    };
    EXPECT_TRUE(modifiedBy("currentCell->addBox(0,0,5,5,1)"));
    EXPECT_FALSE(modifiedBy("selectAll"));
    EXPECT_TRUE(modifiedBy("searchPattern"));
    EXPECT_TRUE(modifiedBy("undo"));
    // The save in the next entry needs a file name. It comes after the box in the same entry, and
    // so nothing unsaved is left.
    e.window->changeFilename(folder.filePath("chip.gds"));
    EXPECT_FALSE(modifiedBy("razive->drawing->currentCell->addBox(0,0,5,5,1); razive->save();"));
}

// Nor is there anything to ask about when a macro has saved what it made.
TEST_F(macros, leaveASavedDesignSaved) {
    e.window->changeFilename(folder.filePath("chip.gds"));
    const QString draw = "razive->drawing->currentCell->addBox(0,0,5,5,1);", save = "razive->save();",
                  hold = "cell *c=razive->drawing->currentCell;",
                  open = "razive->drawing->openFile(\"" + folder.filePath("chip.gds") + "\");",
                  saveBeside = "razive->saveAs(\"" + folder.filePath("beside.bundle.razive") + "\");";
    // Saves first and draws afterwards, so the caller ends with unsaved work although a save took
    // place inside.
    const QString inner = written(save + draw, "inner.razive");
    // Statements, and whether the design counts as modified after them. What matters is whether a
    // change follows the last save, even through a pointer that was fetched before it. Saving a
    // copy beside the file neither sets nor clears the mark. The order counts too: the cases that
    // open chip.gds need the file that earlier ones have saved.
    const std::pair<QString, bool> cases[] = {
        {draw + save + "razive->showStatus(\"saved\");", false},
        {draw, true},
        {hold + save + "c->addBox(0,0,5,5,1);", true},
        {hold + "element *e=c->addBox(0,0,5,5,1);" + save + "c->deleteElement(e);", true},
        {draw + saveBeside, true},
        {draw + save + saveBeside, false},
        {draw + save + draw + saveBeside, true},
        {draw + "razive->drawing->importFile(\"" + written("", "damaged.gds") + "\");", true},
        {save + "razive->drawing->userunits=0.01;", true},
        {"razive->executeMacro(\"" + inner + "\");", true},
        {open, false},
        {open + draw + saveBeside, true},
    };
    for (const auto& [statements, modified] : cases) {
        e.drawing->setModifySaved();
        // Atomic, because the listener runs in the thread that emits the signal, which can be the
        // worker.
        std::atomic<bool> told = false;
        // Connected without a receiver, so the listener is called directly during the emission.
        // The failed try for the read lock therefore shows that the design is still locked at that
        // moment.
        const auto listener = QObject::connect(e.drawing, &drawingField::changed, [&](char level) {
            if (level > 0) told = true;
            EXPECT_FALSE(e.drawing->mutexReadTryLock()) << "somebody else may save it first";
        });
        e.window->executeMacro(written(statements), "");
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        // The listener refers to a variable of this pass and expects a locked design, so it must
        // be gone before the next pass.
        QObject::disconnect(listener);
        EXPECT_TRUE(told) << "the connections may have changed";
        EXPECT_EQ(e.drawing->modified(), modified) << statements.toStdString();
        // The title follows through events, after the worker's end. It is emptied afterwards so
        // that the next pass can't succeed with the title of this one.
        serveUntil([&] { return e.window->windowTitle() == e.window->currentFilename(); });
        e.window->setTitle("");
        e.drawing->mutexChangeLock();  // it may be painted
        e.drawing->undo();
        e.drawing->mutexChangeUnlock();
        // The undo may lead back over an opened file, and the current cell must then be one that
        // the design still has.
        EXPECT_TRUE(e.drawing->validCell(e.drawing->currentCell)) << statements.toStdString();
    }
}

// What another macro calls changes a window of its own under the same rules: locked, and as one step.
TEST_F(macros, lockWhatACalledOneOpens) {
    const QString inner =
        written("razive->newRaziveWindow()->drawing->currentCell->addBox(0,0,5,5,7);", "inner.razive");
    // The windows from before the run; a razive that isn't among them is the one that the inner
    // macro opened.
    const QWidgetList before = QApplication::topLevelWidgets();
    e.window->executeMacro(written("razive->executeMacro(\"" + inner + "\");"), "");
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    for (QWidget* widget : QApplication::topLevelWidgets()) {
        auto* opened = qobject_cast<razive*>(widget);
        if (!opened || before.contains(widget)) continue;
        EXPECT_TRUE(opened->drawing->canUndo());
        EXPECT_TRUE(opened->drawing->mutexChangeTryLock());
        opened->drawing->mutexChangeUnlock();
        // The window was made by the macro and would otherwise stay for the tests that follow.
        delete opened;
        return;
    }
    ADD_FAILURE() << "no window";
}

// A macro that looks at a design, or at another part of it, takes nothing from the user.
TEST_F(macros, leaveHistoryAndMarkWhenNothingChanges) {
    const QString cell = "cell *c=razive->drawing->currentCell; ";
    // Statements, and whether they change the design. Deleting an empty selection changes nothing.
    // The case that adds a box and deletes the one behind it leaves the same number of shapes, so
    // a count alone wouldn't reveal the change.
    const std::pair<QString, bool> cases[] = {
        {cell + "c->areaSelect();", false},
        {"razive->drawing->scaleFull(); razive->drawing->selectAll();", false},
        {"razive->drawing->deselectAll(); razive->drawing->deleteSelect();", false},
        {cell + "c->cellName+=\"x\";", true},
        {cell + "c->firstElement->thisElement->layerNum=3;", true},
        {cell + "c->addBox(0,0,100,100,1); c->deleteElement(c->firstElement->nextElement->thisElement);", true},
        {"razive->drawing->libname=\"x\";", true},
        {"razive->drawing->addCell();", true},
    };
    // Holds the change lock during the work, so that no painting reads the design meanwhile.
    const auto unpainted = [this](const std::function<void()>& work) {
        e.drawing->mutexChangeLock();
        work();
        e.drawing->mutexChangeUnlock();
    };
    for (const auto& [statements, changes] : cases) {
        // Draws two boxes as two steps and takes the second back: one shape is left, with one step
        // to undo and one to redo.
        unpainted([this] {
            e.window->closeDesign();
            for (int i = 0; i < 2; i++) {
                e.drawing->prepareUndo();
                e.box();
            }
            e.drawing->undo();
            e.drawing->setModifySaved();
        });
        e.window->executeMacro(written(statements), "");
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        EXPECT_EQ(e.drawing->modified(), changes) << statements.toStdString();
        EXPECT_EQ(e.drawing->canRedo(), !changes) << statements.toStdString();
        // Without a change the user's history is whole: undo leads to 0 shapes, and two redos lead
        // to 2. With a change, undo takes back the run and leads to 1; the first redo repeats the
        // run, and there is nothing left for the second. The values are copied into the lambda
        // because structured bindings can't be captured directly before C++20.
        unpainted([&, changes = changes, text = statements.toStdString()] {
            e.drawing->undo();
            EXPECT_EQ(shapes(), changes ? 1 : 0) << text;
            e.drawing->redo();
            e.drawing->redo();
            EXPECT_EQ(shapes(), changes ? 1 : 2) << text;
        });
    }
}

// However many levels the macro makes, its run is one; its own undo() never reaches the user's work.
TEST_F(macros, areTakenBackInOneStep) {
    const auto run = [this](const QString& statements) {
        e.window->executeMacro(written(statements), "");
        serveUntil([&] { return !e.window->workThread->isRunning(); });
    };
    const QString draw = "razive->drawing->point(0,0); razive->drawing->point(9,9); razive->drawing->box();";
    e.drawing->prepareUndo();
    e.box();
    e.drawing->prepareUndo();
    e.box(50);
    e.drawing->setBoxMode();
    // The macro's undo() comes before it has done anything, and mustn't remove the second box. So
    // 2 boxes and 25 new ones make 27; the flat() in each pass adds levels that must still end as
    // one step.
    run("razive->drawing->undo(); for (int i=0;i<25;i++) {razive->drawing->flat();" + draw + "}");
    EXPECT_EQ(e.drawing->mode, 100);
    EXPECT_EQ(shapes(), 27);
    e.window->undo();
    EXPECT_EQ(shapes(), 2);
    e.window->undo();
    EXPECT_EQ(shapes(), 1);
    e.window->redo();
    e.window->redo();
    EXPECT_EQ(shapes(), 27);

    // new cells go and come with the run, where they were
    run("cell *c=razive->drawing->addCell()->thisCell; c->cellName=\"other\"; "
        "c=razive->drawing->addCell()->thisCell; c->cellName=\"part\"; "
        "razive->drawing->currentCell->addCellref(c,razive->drawing->currentCell->minimum());");
    // The cell added last stands first in the list, and after undo and redo it has to be there
    // again. The reference to it raises the current cell to 28 elements.
    ASSERT_EQ(e.drawing->firstCell->thisCell->cellName, "part");
    e.window->undo();
    EXPECT_FALSE(e.drawing->findCell("part"));
    e.window->redo();
    EXPECT_EQ(e.drawing->firstCell->thisCell->cellName, "part");

    // rule checks that run again give back the markers that they had replaced
    const QString rules =
        "for (int i=0;i<25;i++) {string s; s.setNum(i); razive->drcTool->ruleName=s; "
        "razive->drcTool->noBoxOnLayer(1);}";
    e.drawing->prepareUndo();
    e.box(70);
    run(rules);
    // The cell with the markers of rule 0. Its address is kept to see whether undo brings back
    // this very cell and not just one with the same name.
    cell* const markers = e.drawing->findCell(e.drawing->currentCell->cellName + ":0");
    run(draw + rules);  // they find another box
    EXPECT_FALSE(e.drawing->validCell(markers));
    e.window->undo();
    EXPECT_TRUE(e.drawing->validCell(markers));
    e.window->undo();
    // Three steps back: the second run of the rules with its box, the first run, and the box of
    // size 70. What is left are 27 boxes and the reference, 28 elements.
    e.window->undo();
    EXPECT_EQ(shapes(), 28);

    // and what it has done to other cells
    cell* const other = e.drawing->firstCell->thisCell;
    // This cell isn't the current one, so the run's step has to cover it as well.
    const int before = other->countElements();
    run("razive->drawing->firstCell->thisCell->addBox(0,0,1,1,1);");
    EXPECT_EQ(other->countElements(), before + 1);
    e.window->undo();
    EXPECT_EQ(other->countElements(), before);
}

TEST_F(macros, workOnTheWindowThatTheyName) {
    e.drawing->currentCell->addBox(0, 0, 5, 5, 1);
    e.drawing->currentCell->addBox(0, 0, 5, 5, 2);
    // The first call names the drawing of a new window, the second one its own. Had the first
    // worked on this design, it would have kept layer 2 and the second would have found nothing on
    // layer 1.
    e.window->executeMacro(written("razive->drawing->separateLayer(razive->newRaziveWindow()->drawing,2);"
                                   "razive->drawing->separateLayer(razive->drawing,1);"),
                           "");
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    // Takes over the new window, so that it is deleted even if an assertion below ends the test
    // early.
    const std::unique_ptr<razive> other(project::getNextRazive(e.window));
    project::closeRazive(other.get());
    ASSERT_EQ(shapes(), 1);
    EXPECT_EQ(e.drawing->currentCell->firstElement->thisElement->layerNum, 1);
}
