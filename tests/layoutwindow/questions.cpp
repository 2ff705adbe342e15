/*
 * Checks what the window asks or tells its user when a design is opened, updated, saved or closed,
 * and that no work is lost or file replaced without an answer. Most tests build a design in an
 * editor, set up an answer with whenAsked or a timer, start the command and serve events until the
 * worker or the window is done. The files are then read back to see what was really written. An
 * answer must exist before its dialog opens, and the window may only be gone some events after
 * close() has returned, so its pointer is waited for.
 */
#include "editor.h"

#include "app/guiWorkThread.h"
#include "app/layerdock/layerTool.h"
#include "app/layerdock/layerbutton.h"
#include "database/abortCheck.h"
#include "drawing/design.h"
#include "drc/drc.h"
#include "fileio/filedialog.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileDialog>
#include <QFileInfo>
#include <QInputDialog>
#include <QMessageBox>
#include <QScopedValueRollback>
#include <QStatusBar>
#include <QTemporaryDir>
#include <QTest>

#include <sys/stat.h>

#include <atomic>
#include <optional>
#include <semaphore>
#include <thread>

namespace {

// Runs on another thread while this one serves its questions.
void elsewhere(std::function<void()> work) {
    std::atomic<bool> done = false;
    std::thread other([&] {
        work();
        done = true;
    });
    // The question is shown by this thread, so it has to keep serving events. Joining at once
    // would block both threads: the other waits for its answer, this one for the other's end.
    serveUntil([&] { return done.load(); });
    other.join();
}

TEST(question, reachesTheUserFromAnyThread) {
    editor e;
    const auto type = [](const char* text) {
        return [text](QDialog* dialog) {
            qobject_cast<QInputDialog*>(dialog)->setTextValue(text);
            dialog->accept();
        };
    };
    QString name;
    {
        whenAsked asked(type("abc"));
        elsewhere([&] { name = e.window->getText("Name", "Enter"); });
    }
    EXPECT_EQ(name, "abc");
    // Values that none of the calls is expected to return, so a call that never delivers is
    // noticed.
    int yes = -1, no = -1, number = -1;
    {
        whenAsked asked("Yes");
        elsewhere([&] { yes = e.window->getBool("Really", "?"); });
    }
    {
        whenAsked asked([](QDialog* d) { d->reject(); });
        elsewhere([&] { no = e.window->getBool("Really", "?"); });
    }
    {
        whenAsked asked([](QDialog* d) { d->reject(); });
        elsewhere([&] { number = e.window->getInteger("Number", "?", 7); });
    }
    // The result is no truth value: 0 stands for Yes, and 1 for No or a closed question.
    EXPECT_EQ(yes, 0);
    EXPECT_EQ(no, 1) << "a closed question";
    EXPECT_EQ(number, 7) << "what was proposed";
}

TEST(question, holdsTheGuiThreadUntilItIsReleased) {
    editor e;
    // The release comes before the wait here, as it can when the other thread is quicker. It has
    // to be remembered, or the lock below would wait for a release that has already happened.
    e.window->unlockGuiThread();  // overtakes
    QElapsedTimer clock;
    clock.start();
    e.window->lockGuiThread();
    EXPECT_LT(clock.elapsed(), 10000);
    std::thread other([&] {
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
        e.window->unlockGuiThread();
    });
    e.window->lockGuiThread();
    // The clock has run since before the first lock, so it includes the 100 ms that the other
    // thread sleeps. The 10 ms less leave room for differences between the clocks.
    EXPECT_GE(clock.elapsed(), 90);
    EXPECT_LT(clock.elapsed(), 10000) << "it gave up";
    other.join();
}

TEST(saving, asksBeforeFilesOfOthersAreReplaced) {
    editor e;
    const QTemporaryDir folder;
    const auto content = [&] {
        QFile file(folder.filePath("PAD.sou"));
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    };
    QFile other(folder.filePath("PAD.sou"));
    ASSERT_TRUE(other.open(QIODevice::WriteOnly));
    other.write("of another design");
    other.close();
    // The design is named CHIP.sou, but its cell PAD goes into a file of its own beside it, and
    // that name is already taken by the file written above.
    e.drawing->addCell("PAD");
    e.window->setFileName("", folder.filePath("CHIP.sou"));
    {
        whenAsked asked("No");
        EXPECT_FALSE(saves(e));
    }
    EXPECT_EQ(content(), "of another design");
    {
        whenAsked asked("Yes");
        EXPECT_TRUE(saves(e));
    }
    // The former content had 17 bytes, so the size tells that the file was really replaced.
    EXPECT_EQ(content().size(), 512);
    EXPECT_TRUE(saves(e)) << "they belong to this design now";

    // One byte more makes both files differ from what this design has written, so they count as
    // foreign again. A single answer is set up for the two of them, and 512 bytes afterwards, not
    // 513, show that PAD.sou was written anew.
    for (const char* name : {"PAD.sou", "CHIP.sou"}) {
        QFile changed(folder.filePath(name));
        ASSERT_TRUE(changed.open(QIODevice::Append) && changed.write("x"));
    }
    {
        whenAsked once("Yes");
        EXPECT_TRUE(saves(e));
    }
    EXPECT_EQ(content().size(), 512);
}

TEST(saving, asksBeforeAFileThatAnotherWindowHasSavedIsReplaced) {
    const QTemporaryDir folder;
    const QString file = folder.filePath("chip.gds");
    editor first, second;
    first.box();
    first.window->setFileName("", file);
    ASSERT_TRUE(saves(first));
    // From here on the second window knows the file as it is now. The first one then saves again,
    // which leaves the second with an outdated view of it.
    second.window->open(file);
    serveUntil([&] { return !second.window->workThread->isRunning(); });
    first.box();
    EXPECT_TRUE(saves(first));
    {
        // Return presses whatever button is the default, so this fails as soon as Yes becomes the
        // default of the question.
        whenAsked asked([](QDialog* question) { QTest::keyClick(question, Qt::Key_Return); });
        EXPECT_FALSE(saves(second)) << "the work of others isn't lost by habit";
    }
    {
        whenAsked asked("Yes");
        EXPECT_TRUE(saves(second));
    }
    EXPECT_TRUE(saves(second)) << "it is its own now";
    // The second window has written the file since the first one did, so a user would be asked
    // here. The direct call of save() is the way of scripts and goes through without an answer
    // being set up.
    EXPECT_TRUE(first.window->save()) << "scripts aren't asked";
}

TEST(opening, leavesTheDesignWhenThereIsNoFileToRead) {
    const QTemporaryDir folder;
    editor e;
    e.box();
    // A folder and a device can both be named but hold no layout. The box drawn before must
    // survive the attempt.
    for (const QString& nothing : {folder.path(), QString("/dev/null")}) {
        e.window->open(nothing);
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        EXPECT_EQ(e.drawing->currentCell->countElements(), 1) << nothing.toStdString();
    }
}

TEST(opening, tellsWhetherAFileHasJoinedTheDesign) {
    // The setting is shared by all tests of the program, so it is put back when this one ends,
    // also when an assertion leaves it early.
    const QScopedValueRollback noWindow(setup::showReport, -1);
    const QTemporaryDir folder;
    const QString whole = folder.filePath("a.gds"), damaged = folder.filePath("b.gds");
    editor e;
    e.box();
    // The damaged file is a whole one cut off after 100 bytes, so it begins like a proper file and
    // fails only while it is being read.
    ASSERT_TRUE(e.drawing->saveFile(whole) && QFile::copy(whole, damaged) && QFile::resize(damaged, 100));
    for (void (razive::*join)() : {&razive::chooseImportGui, &razive::chooseUpdateGui})
        for (const QString& file : {whole, damaged}) {
            const whenAsked forAName([&](QDialog* dialog) { acceptFile(dialog, file); });
            (e.window->*join)();
            serveUntil([&] { return !e.window->workThread->isRunning(); });
            // What the worker has posted to the window may still be queued when it stops, and the
            // status line is read next.
            QApplication::processEvents();
            const QString told = e.window->statusBar()->currentMessage();
            // Compares in both directions: the damaged file must be reported, and the whole one
            // must not be.
            EXPECT_EQ(told == "File b.gds could not be loaded.", file == damaged) << told.toStdString();
        }
}

// Only what changes counts. After "No", the design is as it was, with its history.
TEST(updating, asksBeforeItReplacesCells) {
    const QTemporaryDir folder;
    const QString file = folder.filePath("a.gds");
    editor e;
    cell* const top = e.drawing->currentCell;
    top->cellName = "TOP";
    for (const QString name : {"U", "V"}) e.drawing->addCell(name)->addBox(0, 0, 10, 10, 1);
    top->addCellref(e.drawing->findCell("U"), {0, 0});
    ASSERT_TRUE(e.drawing->saveFile(file));
    // Dumps each cell with its name, so that two states of the design can be compared as a whole,
    // including cells that the update should not touch.
    const auto drawn = [&] {
        QStringList cells;
        for (cell* c : cellWalk(e.drawing->firstCell)) cells << c->cellName + ": " + design::dump(c);
        return cells;
    };
    const QStringList saved = drawn();
    // U and TOP now differ from the file while V is the same, so the question must name two cells
    // and leave V out.
    e.drawing->findCell("U")->addBox(0, 0, 20, 20, 1);
    e.drawing->prepareUndo();
    e.box();
    const QStringList before = drawn();
    // Empties the record, so that the check after the refused update sees only what the update
    // itself has recorded.
    e.recorded();

    QString text;
    // Chooses the file, answers the question about replacing cells, and returns the status line.
    // An empty answer means that no question is expected, and none is then prepared for.
    const auto update = [&](const QString& answer) {
        // Declared outside the callback, because the question comes only after the file dialog has
        // closed and the answer to it must still exist then.
        std::unique_ptr<whenAsked> question;
        const whenAsked forAName([&](QDialog* dialog) {
            if (!answer.isEmpty())
                question = std::make_unique<whenAsked>([&](QDialog* box) {
                    text = static_cast<QMessageBox*>(box)->text();
                    for (auto* b : box->findChildren<QPushButton*>())
                        if (b->text() == answer) b->click();
                });
            acceptFile(dialog, file);
        });
        e.window->chooseUpdateGui();
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        QApplication::processEvents();
        return e.window->statusBar()->currentMessage();
    };
    EXPECT_EQ(update("No"), "Update aborted.");
    // Only the first line of the text is compared; more may follow it.
    EXPECT_EQ(text.section('\n', 0, 0), "This replaces 2 cells of the design, and can't be undone: TOP, U");
    EXPECT_EQ(drawn(), before);
    EXPECT_EQ(e.recorded(), QStringList());
    EXPECT_TRUE(e.drawing->canUndo());
    // The first round replaces the cells and brings the design back to the saved state. The second
    // finds no difference and has to finish without a question.
    for (const QString answer : {"Yes", ""}) {  // nothing differs any more
        EXPECT_TRUE(update(answer).startsWith("Updated a.gds"));
        EXPECT_EQ(drawn(), saved);
    }
}

TEST(pipes, nobodyWaitsForThem) {
    const QTemporaryDir folder;
    const QString pipe = folder.filePath("x.py");
    // Opening a named pipe normally blocks until somebody opens its other end, and here nobody
    // does. A plain open would hang the test, so getting to its end is part of what is checked.
    ASSERT_EQ(mkfifo(QFile::encodeName(pipe), 0600), 0);
    const QScopedValueRollback python(setup::pythonEnabled, true);
    editor e;
    e.drawing->saveScreenshot(pipe);
    EXPECT_EQ(e.window->executeMacro(pipe, ""), 1);
}

TEST(closing, asksAboutUnsavedChanges) {
    editor e;
    e.window->doShow();
    e.box();
    e.drawing->setModifyAdded();
    // The empty key stands for closing the question without a button, which must keep the window
    // open just as Cancel does.
    for (const char* key : {"Cancel", ""}) {
        whenAsked stay([&](QDialog* dialog) {
            if (!*key) return dialog->reject();  // Escape
            for (auto* b : dialog->findChildren<QPushButton*>())
                if (b->text() == key) b->click();
        });
        EXPECT_FALSE(e.window->close()) << key;
    }
    ASSERT_TRUE(e.window);
    EXPECT_TRUE(e.drawing->modified());
    whenAsked drop("No");
    EXPECT_TRUE(e.window->close());
    // The window is destroyed by a later event, not inside close(), and the pointer becomes null
    // then.
    serveUntil([&] { return !e.window; });
}

// The status line that tells it after a save goes with the window.
TEST(closing, tellsThatErrorMarkersAreSavedToo) {
    const QTemporaryDir folder;
    const QString another = folder.filePath("another.gds");
    editor e;
    // Written before anything is drawn, so that there is a file to open for the last of the three
    // ways to leave.
    ASSERT_TRUE(e.drawing->saveFile(another));
    e.window->doShow();
    for (const int x : {0, 300}) e.drawing->currentCell->addBox(x, 0, 200, 200, 1);
    // Leaves the design in the given way, refuses the question, and returns whether its text spoke
    // of the markers. Refusing keeps the design, so the same editor serves for all ways and for
    // both rounds.
    const auto tellsMarkers = [&](const std::function<void()>& leave) {
        QString text;
        const whenAsked stay([&](QDialog* question) {
            text = static_cast<QMessageBox*>(question)->text();
            question->reject();
        });
        leave();
        // The question may come only after the call has returned, so its arrival is waited for.
        serveUntil([&] { return stay.asked; });
        return text.contains("Clear DRC");
    };
    const auto close = [&] { e.window->close(); };
    const std::function<void()> ways[] = {close, [&] { e.window->closeDesignGui(); }, [&] { e.window->open(another); }};
    e.drawing->setModifyAdded();
    for (const bool isMarked : {false, true}) {
        // The boxes reach from 0 to 200 and from 300 to 500. The gap of 100 is less than the 200
        // demanded, so the check leaves a marker.
        if (isMarked) e.window->drcTool->minimumElementDistance(200, 1);
        for (const auto& leave : ways) {
            // The difference of the pointers is the index of the way, printed when the check
            // fails.
            EXPECT_EQ(tellsMarkers(leave), isMarked) << &leave - ways;
            serveUntil([&] { return !e.window->workThread->isRunning(); });
        }
    }
    // Keeps the worker busy until the semaphore is released. The question has to come while the
    // operation still runs, otherwise the wait inside tellsMarkers would not end.
    std::binary_semaphore ended(0);
    e.window->workThread->startOperation({designLock::change}, [&] { ended.acquire(); });
    tellsMarkers(close);  // waits for nobody
    ended.release();
}

TEST(closing, waitsForTheWorker) {
    editor e;
    e.window->doShow();
    // Stands in for a reader such as a drawing thread. The window must outlive close() for as long
    // as this lock is held, and go only after it has been given back.
    ASSERT_TRUE(e.drawing->mutexReadTryLock());  // somebody reads the design
    e.window->close();
    QApplication::processEvents();
    EXPECT_TRUE(e.window);
    e.drawing->mutexReadUnlock();
    serveUntil([&] { return !e.window; });
}

TEST(closing, missesNoWorkThatEndsJustThen) {
    editor e;
    e.window->doShow();
    std::binary_semaphore asked(0);
    e.window->workThread->startOperation({designLock::change}, [&] { asked.acquire(); });
    // Forces a rare moment: as soon as closing shows a message, the worker is let go and its end
    // awaited inside that very signal. Closing then goes on with work that has just finished, and
    // must notice this instead of waiting for an end that has already passed.
    QObject::connect(e.window->statusBar(), &QStatusBar::messageChanged, e.window, [&] {
        asked.release();
        guiWorkThread::serveWhile([&] { return e.window->workThread->isRunning(); });
    });
    EXPECT_TRUE(e.window->close());
}

// The design is saved, but a macro is changing it: the question comes when the result is there.
TEST(closing, asksAboutWhatAMacroIsMaking) {
    const QTemporaryDir folder;
    QFile macro(folder.filePath("draw.razive"));
    ASSERT_TRUE(macro.open(QIODevice::WriteOnly));
    // Each turn of the loop sets the two corners of one box, so 300 shapes are there when the
    // macro is done.
    macro.write(
        "#!/usr/bin/razive\n#name=Draw\nint main(){for (int i=0;i<300;i++) "
        "{razive->drawing->p(i,0);razive->drawing->p(i+1,1);razive->drawing->box();}}\n");
    macro.close();
    editor e;
    e.window->doShow();
    e.window->executeMacro(macro.fileName(), "");
    {
        const whenAsked stay("Cancel");
        EXPECT_FALSE(e.window->close());
        // The close was refused at first because the macro was running. The question follows by
        // itself when the worker is through.
        serveUntil([&] { return stay.asked; });
    }
    ASSERT_TRUE(e.window);
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_EQ(e.drawing->currentCell->countElements(), 300);
    e.drawing->setModifySaved();
}

// The user has saved, and isn't asked whether to.
TEST(closing, waitsForASave) {
    const QTemporaryDir folder;
    const QString file = folder.filePath("chip.gds.gz");
    editor e;
    e.window->doShow();
    // Enough shapes of varied place and width that the compressed file takes a while to write, so
    // that close() meets a save still under way.
    for (int i = 0; i < 300000; ++i) e.drawing->currentCell->addBox(i * 7, i % 1000, i % 77 + 1, 5, 1);
    e.drawing->setModifyAdded();
    e.window->filename = file;
    e.window->saveGui();
    e.window->close();
    serveUntil([&] { return !e.window; });
    // A design of its own reads the file, so the count comes from what was written and not from
    // the memory of the closed window.
    drawingField saved;
    EXPECT_TRUE(saved.openFile(file));
    EXPECT_EQ(saved.currentCell->countElements(), 300000);
}

// Who drops the changes of a design still wants to have what was made of it.
TEST(closing, endsOnlyWhatBelongsToTheDesign) {
    // All questions are answered with No. Changes alone cost one question, a running print or 3D
    // export costs one more, and a copy none. Print with changes therefore asks twice, the export
    // without changes once. Only the merge, which works on the dropped design itself, is to be
    // aborted.
    const struct {
        workOperation operation;
        bool isChanged;
        int questions;
        bool isEnded;
    } cases[] = {{operations::print, true, 2, false},
                 {operations::export3d, false, 1, false},
                 {operations::copy, true, 1, false},
                 {operations::copy, false, 0, false},
                 {operations::merge, true, 1, true}};
    for (const auto& c : cases) {
        editor e;
        e.window->doShow();
        if (c.isChanged) e.drawing->setModifyAdded();
        // The operation runs until it is told to finish or is aborted, and notes which of the two
        // it was.
        std::atomic<bool> finish = false, isEnded = false;
        guiWorkThread* const worker = e.window->workThread;
        worker->startOperation(c.operation, [&] {
            while (!finish && !worker->aborted()) QThread::msleep(1);
            isEnded = worker->aborted();
        });
        int questions = 0;
        // The number of questions differs from case to case, so a timer answers whichever dialog
        // is open and counts them.
        QTimer refusing;
        QObject::connect(&refusing, &QTimer::timeout, [&] {
            auto* dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget());
            if (!dialog) return;
            questions++;
            // Button texts may hold an ampersand that marks the shortcut key, so it is removed
            // before the comparison.
            for (auto* b : dialog->findChildren<QPushButton*>())
                if (b->text().remove('&') == "No") return b->click();
        });
        refusing.start(5);
        e.window->close();
        // Operations that should survive are released only now, after closing has begun. The merge
        // is never released: only an abort can end it, and without one the window would not go.
        finish = !c.isEnded;
        serveUntil([&] { return !e.window; });
        EXPECT_EQ(questions, c.questions) << c.operation.icon;
        EXPECT_EQ(isEnded, c.isEnded) << c.operation.icon;
    }
}

// The only file of the design is a picture of it: saving on the way out must ask for another.
TEST(closing, keepsADesignThatIsOnlyExported) {
    const QTemporaryDir folder;
    editor e;
    e.window->doShow();
    e.box();
    e.window->filename = folder.filePath("part.dump.razive");
    e.drawing->setModifyAdded();
    int questions = 0;
    QTimer cancelling;
    QObject::connect(&cancelling, &QTimer::timeout, [&] {
        auto* dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget());
        if (!dialog) return;
        // The first dialog is the question whether to save and gets a Yes. Whatever comes next is
        // refused, which has to stop the closing.
        if (questions++) return dialog->reject();
        for (auto* b : dialog->findChildren<QPushButton*>())
            if (b->text().remove('&').startsWith("Yes")) return b->click();
    });
    cancelling.start(20);
    EXPECT_FALSE(e.window->close());
    EXPECT_EQ(questions, 2);
    ASSERT_TRUE(e.window);
    EXPECT_TRUE(e.drawing->modified());
    e.drawing->setModifySaved();
}

// The next save would lack the same.
TEST(closing, asksOnceAboutWhatTheFileCannotHold) {
    const QTemporaryDir folder;
    editor e;
    e.window->doShow();
    e.box();
    // CIF has no datatypes, so saving to the file named below loses something and the user has to
    // be told.
    e.drawing->currentCell->firstElement->thisElement->setDatatype(7);
    e.window->filename = folder.filePath("part.cif");
    // The first round agrees to save but refuses the loss, so the window stays and the design
    // remains modified. The second round agrees to both and the window closes.
    for (const bool closes : {false, true}) {
        e.drawing->setModifyAdded();
        QStringList questions;
        QTimer user;
        QObject::connect(&user, &QTimer::timeout, [&] {
            auto* box = qobject_cast<QMessageBox*>(QApplication::activeModalWidget());
            if (!box) return;
            questions << box->text();
            // The condition covers the whole comparison: Yes to everything when closing, otherwise
            // Yes only to the first question.
            const QString answer = closes || questions.size() == 1 ? "Yes" : "No";
            for (auto* b : box->findChildren<QPushButton*>())
                if (b->text().remove('&') == answer) return b->click();
        });
        user.start(20);
        e.window->close();
        // Two questions are the full count for either round. After that either the window is gone
        // or the worker no longer waits for an answer.
        serveUntil([&] { return questions.size() == 2 && (!e.window || !e.window->workThread->waiting); });
        EXPECT_TRUE(questions[1].contains("Datatypes")) << questions[1].toStdString();
        if (closes)
            serveUntil([&] { return !e.window; });
        else
            ASSERT_TRUE(e.window && e.drawing->modified());
    }
}

// A macro goes on after a file that it couldn't open.
TEST(saving, keepsTheFileOfTheDesignBefore) {
    const QTemporaryDir folder;
    const QString mine = folder.filePath("mine.gds"), damaged = folder.filePath("damaged.gds");
    QFile file(damaged);
    // The file stays open in this test, so it is flushed for others to see its content.
    ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write("no layout") && file.flush());
    for (const QString& name : {folder.filePath("missing.gds"), folder.path(), QString("/dev/null"), damaged}) {
        editor e;
        e.window->doShow();
        e.box();
        ASSERT_TRUE(e.drawing->saveFile(mine));
        e.window->filename = mine;
        EXPECT_FALSE(e.drawing->openFile(name)) << name.toStdString();
        // The first three names hold nothing to read and leave the box in place. The damaged file
        // is a regular one, and the design has already been emptied when reading it fails.
        EXPECT_EQ(e.drawing->currentCell->countElements(), name == damaged ? 0 : 1) << name.toStdString();
        // With two more boxes the design has three shapes, or two after the damaged file. The file
        // written before has one, so a save that reached it by mistake would show in the count
        // below.
        e.box();
        e.box();
        {
            const whenAsked forAName([](QDialog* dialog) { dialog->reject(); });
            // After the failed open the name is no longer taken for granted: save() asks for one,
            // and fails when the dialog is refused.
            EXPECT_FALSE(e.window->save()) << name.toStdString();
        }
        layoutDesign saved;
        ASSERT_TRUE(saved.openFile(mine));
        EXPECT_EQ(saved.currentCell->countElements(), 1) << name.toStdString();
        {
            const whenAsked forAName([&](QDialog* dialog) { acceptFile(dialog, folder.filePath("new.gds")); });
            EXPECT_TRUE(e.window->save()) << name.toStdString();
        }
        // No answer is set up here, so this passes only if the name chosen just before is used
        // again.
        EXPECT_TRUE(e.window->save()) << "the name is known now";
    }
}

TEST(opening, leavesTheDesignAloneForASheetOfQucs) {
    const QTemporaryDir folder;
    QFile sheet(folder.filePath("amplifier.sch"));
    ASSERT_TRUE(sheet.open(QIODevice::WriteOnly) && sheet.write("<Qucs Schematic 0.0.19>\n") && sheet.flush());
    editor e;
    e.box();
    e.drawing->setModifySaved();
    for (void (razive::*choose)() : {&razive::choose, &razive::chooseImport, &razive::chooseUpdate}) {
        // Reading the report here keeps an error of an earlier round from passing for one of this
        // round.
        errorreport().getReport();  // the last one from here on
        const whenAsked forAName([&](QDialog* dialog) { acceptFile(dialog, sheet.fileName()); });
        (e.window->*choose)();
        EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
        EXPECT_TRUE(errorreport::getLastReport().contains(
            "cannot be opened in the layout window. The schematic window opens it."));
    }
}

// Counts the shapes of the current cell in a file, or gives -1 when it can't be opened, which
// keeps a missing file apart from an empty design.
static int shapesOf(const QString& file) {
    layoutDesign saved;
    return saved.openFile(file) ? int(saved.currentCell->countElements()) : -1;
}

TEST(saving, theUserKeepsHisFileWhenAScriptFindsNone) {
    const QTemporaryDir folder;
    const QString mine = folder.filePath("mine.gds");
    editor e;
    e.box();
    ASSERT_TRUE(e.drawing->saveFile(mine));
    e.window->filename = mine;
    EXPECT_FALSE(e.drawing->openFile(folder.filePath("missing.gds")));
    EXPECT_FALSE(e.drawing->lacksShapes);
    e.box();
    // Unlike the save() of a script, the save of the user goes to his own file without asking for
    // a name, since the missing file has left his design whole. One shape was saved and one drawn
    // since, which makes two.
    EXPECT_TRUE(saves(e));
    EXPECT_EQ(shapesOf(mine), 2);
    ASSERT_TRUE(QFile::remove(mine));
    // The folder doesn't exist, so writing fails. As the former file has just been removed, the
    // design must count as modified again.
    EXPECT_FALSE(e.drawing->saveFile(folder.filePath("no folder/mine.gds")));
    EXPECT_TRUE(e.drawing->modified()) << "no file has it";
    e.drawing->setModifySaved();
}

// Nor does the design that a script opens belong to the file of the one before.
TEST(saving, asksForANameAfterAScriptHasOpenedAnotherFile) {
    const QTemporaryDir folder;
    const QString mine = folder.filePath("mine.gds"), other = folder.filePath("other.gds");
    // Before each script mine holds one shape and other holds two, with mine open in the window.
    // One more box is drawn after the script and the user saves. If the script only opens other,
    // the design has three shapes but the save asks and is refused, so the files keep one and two.
    // If it also names the design mine, those three go there.
    const struct {
        const char* what;
        std::function<void(razive*)> script;
        bool asks;
        int inMine, inOther;
    } cases[] = {
        {"only opens", [&](razive* w) { w->drawing->openFile(other); }, true, 1, 2},
        {"is a recording",
         [&](razive* w) {
             // Another spelling of the path to other.gds, through the parent folder. It has to be
             // recognised as the same file that is opened next.
             w->changeFilename(folder.filePath("../") + QFileInfo(folder.path()).fileName() + "/other.gds");
             w->drawing->openFile(other);
         },
         false, 1, 3},
        {"names the design itself",
         [&](razive* w) {
             w->drawing->openFile(other);
             w->changeFilename(mine);
         },
         false, 3, 2},
        {"saves",
         [&](razive* w) {
             w->drawing->openFile(other);
             EXPECT_FALSE(w->save());
         },
         true, 1, 2},
        {"makes a copy",
         [&](razive* w) {
             // The name given before the opening holds for one design: the first save writes the
             // two shapes of other to mine. The second opening starts another design, for which
             // save() has no name any more.
             w->nameDesign(mine);
             w->drawing->openFile(other);
             EXPECT_TRUE(w->save());
             w->drawing->openFile(other);
             EXPECT_FALSE(w->save()) << "of the next design";
         },
         true, 2, 2},
        {"imports", [&](razive* w) { w->drawing->importFile(other); }, false, 3, 2},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.what);
        editor e;
        e.box();
        ASSERT_TRUE(e.drawing->saveFile(mine));
        e.box();
        ASSERT_TRUE(e.drawing->saveFile(other));
        e.window->open(mine);
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        // The script runs in this thread and not in the worker, so the test has to take the lock
        // for changing the design itself and give it back before the window is updated.
        e.drawing->mutexChangeLock();  // the picture may not be done
        c.script(e.window);
        e.box();
        e.drawing->setModifyAdded();
        e.drawing->mutexChangeUnlock();
        e.window->guiUpdate();
        EXPECT_EQ(e.window->windowTitle(), c.asks ? other : e.window->currentFilename());
        // Stays empty where no dialog is expected, so that an unexpected one isn't quietly
        // answered.
        std::optional<whenAsked> forAName;
        if (c.asks)
            forAName.emplace([&](QDialog* dialog) {
                // The dialog should propose the file that the script has opened, not the one that
                // the user had before.
                EXPECT_EQ(static_cast<QFileDialog*>(dialog)->selectedFiles(), QStringList(other));
                dialog->reject();
            });
        e.window->saveGui();
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        EXPECT_EQ(shapesOf(mine), c.inMine);
        EXPECT_EQ(shapesOf(other), c.inOther);
    }
}

TEST(closing, leavesNothingBehind) {
    // Guarded pointers turn null when their object is destroyed, so they can be asked after the
    // editor is gone.
    QList<QPointer<QObject>> parts;
    {
        editor e;
        for (const char* name : {"setup", "booleanTool", "drcTool", "layerTools", "drawing"})
            parts << e.window->getReceiver(name);
        // Makes sure that each name leads to a part of its own. Were it null or the window itself,
        // the check at the end would say nothing about that part.
        for (const auto& part : parts) ASSERT_TRUE(part && part != e.window);
    }
    for (const auto& part : parts) EXPECT_FALSE(part);
}

TEST(closing, takesTheNamesOfTheFileOutOfTheLayerList) {
    editor e;
    const QTemporaryDir folder;
    QFile file(folder.filePath("named.dxf"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    // A minimal DXF drawing with one circle on a layer called TOPMET, a name that the layer list
    // can only have from this file.
    file.write("0\nSECTION\n2\nENTITIES\n0\nCIRCLE\n8\nTOPMET\n10\n0\n20\n0\n40\n5\n0\nENDSEC\n0\nEOF\n");
    file.close();
    // Events are served first, since the list may be brought up to date by a queued update.
    const auto isListed = [&] {
        QApplication::processEvents();
        const layerTool* list = e.window->layerTools;
        return std::any_of(list->buttons, list->buttons + list->buttonCount,
                           [](const layerbutton* b) { return b->text() == "TOPMET"; });
    };
    e.window->open(file.fileName());
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_TRUE(isListed());
    e.window->closeDesignGui();
    EXPECT_FALSE(isListed());
}

TEST(closing, emptiesTheDesign) {
    editor e;
    e.box();
    e.drawing->addCell("other");
    e.drawing->userunits = 1;
    // No answer is prepared for a question about unsaved changes, so the design is marked as saved
    // before it is closed.
    e.drawing->setModifySaved();
    e.window->closeDesignGui();
    EXPECT_EQ(e.drawing->currentCell->cellName, "noname");
    EXPECT_FALSE(e.drawing->existCellname("other"));
    // The unit set above belongs to the closed design and must not carry over to the next one.
    EXPECT_EQ(e.drawing->userunits, 0.001);
    EXPECT_FALSE(e.drawing->modified());
    EXPECT_EQ(e.window->windowTitle(), "Maskwerk");
}

}  // namespace

// Save goes on writing the file that holds the whole design.
TEST(saving, asAPartKeepsTheName) {
    editor e;
    // A mask pattern, a picture and a bundle leave the name of the design alone, while the OASIS
    // file below takes it over.
    for (const char* part : {"mask.pat", "picture.png", "all.bundle.razive"}) {
        e.window->setFileName("/tmp/chip.gds", part);
        EXPECT_EQ(e.window->currentFilename(), "/tmp/chip.gds") << part;
    }
    e.window->setFileName("/tmp/chip.gds", "/tmp/chip.oas");
    EXPECT_EQ(e.window->currentFilename(), "/tmp/chip.oas");
}

TEST(saving, isEndedByEscapeWhereTheDesignStaysUnsaved) {
    const QTemporaryDir folder;
    for (const char* name : {"a.png", "a.gds", "a.bundle.razive"}) {
        editor e;
        e.box();
        std::atomic<bool> isWritten = false, goesOn = true;
        const whenAsked forAName([&](QDialog* dialog) {
            const QString file = folder.filePath(name);
            if (file.endsWith("razive"))
                static_cast<QFileDialog*>(dialog)->selectNameFilter(filedialog::raziveBundleFilter);
            acceptFile(dialog, file);
        });
        // Saves from the worker, as the window does, and then keeps the operation alive. Escape
        // thus meets an operation whose file is already chosen, without a race against its end.
        e.window->workThread->startOperation(operations::saveAsFile, [&] {
            e.window->saveAs();
            isWritten = true;
            while (goesOn && !abortCheck::isAbortedNow()) QThread::msleep(1);
        });
        serveUntil([&] { return isWritten.load(); });
        QKeyEvent escape(QEvent::KeyPress, Qt::Key_Escape, {});
        QApplication::sendEvent(e.drawing, &escape);
        // The picture may be given up, as the design isn't saved by it. For the layout file and
        // the bundle the operation has to go on in spite of Escape.
        EXPECT_EQ(e.window->workThread->aborted(), QString(name) == "a.png") << name;
        // Lets the two operations end that Escape has not aborted.
        goesOn = false;
        serveUntil([&] { return !e.window->workThread->isRunning(); });
    }
}

// Who leaves the design brings the bundle up to date, too.
TEST(saving, forgetsNoBundle) {
    for (const bool savesBefore : {false, true}) {
        const QTemporaryDir folder;
        const QString own = folder.filePath("ring.gds"), bundle = folder.filePath("my.bundle.razive");
        editor e;
        e.window->doShow();
        // The layout is saved first and the bundle second. The messages below show that the layout
        // keeps its place as the file of the design.
        for (const QString& file : {own, bundle}) {
            const whenAsked forAName([&](QDialog* dialog) {
                if (file == bundle) static_cast<QFileDialog*>(dialog)->selectNameFilter(filedialog::raziveBundleFilter);
                acceptFile(dialog, file);
            });
            EXPECT_TRUE(e.window->saveAs());
        }
        QString told;
        QObject::connect(e.drawing, &drawingField::message, [&told](const QString& text) { told = text; });
        e.window->save();
        EXPECT_EQ(told, "File " + own + " saved.") << "both are up to date";
        e.box();
        e.drawing->setModifyAdded();
        // Saving writes the layout file only and leaves the bundle behind. Whether this happened
        // decides which files the question on closing has to name.
        if (savesBefore) {
            e.window->save();
            EXPECT_EQ(told, "File " + own + " saved. The bundle is older: my.bundle.razive");
        }
        const whenAsked toSave([&](QDialog* dialog) {
            const QString text = static_cast<QMessageBox*>(dialog)->text();
            // The files to be written follow the first blank line of the question: just the bundle
            // if the layout is already saved, otherwise both, one per line.
            EXPECT_EQ(text.section("\n\n", 1), savesBefore ? bundle : own + '\n' + bundle);
            static_cast<QMessageBox*>(dialog)->defaultButton()->click();
        });
        e.window->close();
        serveUntil([&] { return !e.window; });
        // Both files must hold the one box, though the user pressed only the default button. The
        // layout of the bundle lies beside it in my.gds.gz.
        EXPECT_EQ(shapesOf(own), 1);
        EXPECT_EQ(shapesOf(folder.filePath("my.gds.gz")), 1);
    }
}

// Who strips a mask for a delivery has the other cells in the bundle only.
TEST(saving, warnsOfABundleThatLosesCells) {
    const struct {
        const char* what;
        std::function<void(drawingField&)> change;
        bool loses;
    } cases[] = {
        {"stripped", [](drawingField& d) { d.stripUnneeded(); }, true},
        {"drawn on", [](drawingField& d) { d.addCell("more")->addBox(0, 0, 9, 9, 1); }, false},
        {"without markers and empty cells",
         [](drawingField& d) {
             // Neither an empty cell nor one for markers counts as a loss, so deleting these two
             // must not lead to the warning.
             for (const char* name : {"top:rule", "sheet"}) d.deleteCell(d.findCell(name));
         },
         false},
    };
    for (const auto& c : cases) {
        const QTemporaryDir folder;
        editor e;
        e.window->doShow();
        e.box();
        e.drawing->addCell("sheet");
        // No cell is placed in another one, so stripping the design takes away part, which holds a
        // shape that the bundle would lose.
        for (const char* name : {"top:rule", "part"}) e.drawing->addCell(name)->addBox(0, 0, 9, 9, 1);
        const auto saveAs = [&](const QString& filter, const char* name) {
            const whenAsked forAName([&](QDialog* dialog) {
                static_cast<QFileDialog*>(dialog)->selectNameFilter(filter);
                acceptFile(dialog, folder.filePath(name));
            });
            EXPECT_TRUE(e.window->saveAs());
        };
        // The bundle is written first, with all cells. The change and the mask file come after it,
        // so on closing the bundle is the older of the two and is about to be replaced.
        saveAs(filedialog::raziveBundleFilter, "my.bundle.razive");
        c.change(*e.drawing);
        e.drawing->setModifyChanged();
        saveAs(filedialog::gdsFilter, "mask.gds");
        const whenAsked toSave([&](QDialog* dialog) {
            auto* const box = static_cast<QMessageBox*>(dialog);
            EXPECT_EQ(box->text().contains("The bundle loses the cells"), c.loses) << c.what;
            // Where cells would be lost, Return has to leave the bundle as it is; otherwise it may
            // save.
            EXPECT_EQ(box->defaultButton()->text().remove('&'), c.loses ? "Cancel" : "Yes") << c.what;
            dialog->reject();
        });
        e.window->close();
        EXPECT_TRUE(e.window);
    }
}

// OASIS has no sizes of texts, but the bundle beside it has all. Those of markers are nothing to lose.
TEST(saving, leavesADesignWhoseBundleHasAll) {
    const QTemporaryDir folder;
    const QString mask = folder.filePath("mask.cif"), bundle = folder.filePath("my.bundle.razive");
    editor e;
    e.window->doShow();
    // The datatype is what CIF can't hold, so a shape made here is incomplete in the mask file but
    // whole in the bundle.
    const auto add = [](cell* c) { c->addBox(0, 0, 10, 10, 1)->setDatatype(7); };
    cell* const markers = e.drawing->addCell("noname:markers");
    add(markers);
    e.drawing->markers.add(markers, "rule");
    ASSERT_TRUE(e.drawing->saveFile(mask));
    // The only shape so far is a marker. That its datatype is missing from the file must not leave
    // the design modified.
    EXPECT_FALSE(e.drawing->modified()) << errorreport::getLastReport().toStdString();
    // The bundle gets the first shape, and the mask file is saved after the second one. So the
    // bundle is one shape behind, and the design stays modified because the mask file lacks the
    // datatypes.
    for (const QString& file : {bundle, mask}) {
        add(e.drawing->currentCell);
        e.drawing->setModifyAdded();
        const whenAsked forAName([&](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter(file == bundle ? filedialog::raziveBundleFilter
                                                                               : filedialog::cifFilter);
            acceptFile(dialog, file);
        });
        e.window->saveAs();
    }
    EXPECT_TRUE(e.drawing->modified());
    const whenAsked toSave("Yes");
    e.window->close();
    serveUntil([&] { return !e.window; });
    // One Yes is enough: the bundle is brought up to date and holds both shapes, and nothing is
    // asked about the datatypes.
    EXPECT_EQ(shapesOf(folder.filePath("my.gds.gz")), 2);
}

// Who opens a bundle goes on with all of it.
TEST(saving, keepsAnOpenedBundleTogether) {
    const QTemporaryDir folder;
    const QString bundle = folder.filePath("my.bundle.razive"), layout = folder.filePath("my.gds.gz");
    editor e;
    e.window->doShow();
    const auto saveAs = [&e](const QString& filter, const QString& file) {
        const whenAsked forAName([&](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter(filter);
            acceptFile(dialog, file);
        });
        return e.window->saveAs();
    };
    QString told;
    QObject::connect(e.drawing, &drawingField::message, [&told](const QString& text) { told = text; });
    const auto edit = [&e] {
        e.box();
        e.drawing->setModifyAdded();
    };
    edit();
    // Not the usual value, so it shows whether the settings in the bundle are kept while the
    // bundle is in use and dropped when another file is opened.
    e.drawing->gridauto = false;
    ASSERT_TRUE(saveAs(filedialog::raziveBundleFilter, bundle));
    e.window->open(bundle);
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    ASSERT_EQ(e.window->currentFilename(), bundle);
    // The title is set by a later event than the end of the worker, so it is waited for.
    serveUntil([&] { return e.window->windowTitle() == bundle; });
    edit();
    EXPECT_TRUE(saveAs(filedialog::raziveBundleFilter, bundle));
    edit();
    e.window->save();
    EXPECT_EQ(told, "File " + bundle + " saved.");
    // One shape from before the bundle was opened and one from each of the two edits since. The
    // plain save has written the layout of the bundle as well.
    EXPECT_EQ(shapesOf(layout), 3);
    edit();
    // Saving under another name makes the mask file the one that save() writes, and the bundle is
    // from then on only reported as older.
    EXPECT_TRUE(saveAs(filedialog::gdsFilter, folder.filePath("mask.gds")));
    e.window->save();
    EXPECT_TRUE(told.endsWith("The bundle is older: my.bundle.razive")) << told.toStdString();
    EXPECT_FALSE(e.drawing->gridauto);
    EXPECT_TRUE(e.drawing->openFile(folder.filePath("mask.gds")));
    EXPECT_TRUE(e.drawing->gridauto) << "the other one was the bundle's";
}

TEST(saving, tellsThatTheFormatHasNoRoomForAShape) {
    const QTemporaryDir folder;
    editor e;
    QString told;
    QObject::connect(e.drawing, &drawingField::message, [&](const QString& text) { told = text; });
    const auto saved = [&](const char* name) {
        const QString file = folder.filePath(name);
        const whenAsked forAName([&](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter(filedialog::electromaskFilter);
            acceptFile(dialog, file);
        });
        // The path differs with each run, so it is cut out of the message; this is why two spaces
        // remain in the expected texts. A failed save gives an empty string, which matches neither
        // of them.
        return e.window->saveAs() ? told.remove(file) : QString();
    };
    e.box(2000);
    EXPECT_EQ(saved("whole.pat"), "File  saved.");
    // The box alone fits the format. The circle is the shape it has no room for, so the same
    // design now has to be reported as saved with errors.
    e.drawing->currentCell->addCircle(1, QPoint(0, 0), 1000, 36);
    EXPECT_EQ(saved("part.pat"), "File  saved with errors");
}
