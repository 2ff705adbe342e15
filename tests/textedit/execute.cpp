/*
 * Runs what the editor holds, a design or a macro, and checks the layout window that belongs to
 * it. executeGui() returns before the work is done, so the tests wait with serveUntil() for the
 * window, the worker or the end of either. Several macros loop until the test changes something
 * that they read or closes their window.
 */
#include "editor.h"

#include "app/guiWorkThread.h"
#include "drawing/drawingField.h"
#include "setup/setup.h"
#include "textedit/guiWorkThread3.h"

struct execute : editorTest {};

TEST_F(execute, opensADesignInANewWindow) {
    textEdit* editor = open();
    editor->open(write("a.cif", "DS 1 1 1;\n9 top;\nL 1;\nB 100 200 50 100;\nDF;\nC 1;\nE\n"));
    // Makes a change, so that there is something to save.
    editor->drawing->append("\n");
    editor->executeGui();
    EXPECT_FALSE(editor->drawing->modified()) << "it is saved first";
    serveUntil([=] { return project::validRazive(editor->raziveWindow) && !editor->raziveWindow->filename.isEmpty(); });
    EXPECT_EQ(editor->raziveWindow->filename, path("a.cif"));
    // Waits for the worker as well, so that the window isn't deleted while it still loads.
    serveUntil([=] { return editor->raziveWindow->isVisible() && !editor->raziveWindow->workThread->isRunning(); });
}

TEST_F(execute, needsAFileThatHoldsTheText) {
    textEdit* editor = open();
    editor->setText("#!/usr/bin/razive\nint main(){return 0;}\n");
    {
        // Without a file name nothing may start.
        whenAsked cancelled((QString()));
        editor->executeGui();
    }
    EXPECT_FALSE(editor->workThread->isRunning());
    EXPECT_FALSE(project::validRazive(editor->raziveWindow));
}

TEST_F(execute, runsAMacroWithItsLayoutWindow) {
    textEdit* editor = open();
    // A setting of the whole program, so it is put back after the report has come.
    const int chosen = std::exchange(setup::showReport, 5);
    editor->open(write("m.razive",
                       "#!/usr/bin/razive\n#name=Demo\n"
                       "int main(){while(razive->drawing->activeLayer==7){} return 3;}\n"));
    editor->executeGui();
    serveUntil([=] { return !editor->workThread->isRunning(); });
    ASSERT_TRUE(project::validRazive(editor->raziveWindow));
    // The report of the run opens as a second document.
    serveUntil([=] { return editor->countFiles() == 2; });
    EXPECT_EQ(editor->drawing->title, "Executing Macro \"Demo\" (" + path("m.razive") + ").");
    setup::showReport = chosen;

    EXPECT_TRUE(editor->drawing->isReadOnly()) << "what is typed is meant for the macro";
    editor->activateWindow();
    // The window system activates windows in its own time, so this has to be awaited.
    serveUntil([=] { return editor->isActiveWindow(); });
    int& activeLayer = editor->raziveWindow->drawing->activeLayer;
    activeLayer = 7;
    editor->executeGui();
    EXPECT_TRUE(editor->workThread->isRunning()) << "Exec goes on with the macro";
    QApplication::processEvents();
    EXPECT_TRUE(editor->isActiveWindow()) << "the layout window is there already";
    activeLayer = 1;
    serveUntil([=] { return !editor->workThread->isRunning(); });
}

TEST_F(execute, aMacroEndsWithTheDesignThatItWorksOn) {
    textEdit* editor = open();
    editor->open(write("m.razive",
                       "#!/usr/bin/razive\nint main(){while(true){razive->drawing->currentCell->cellName=\"x\";}}\n"));
    // This macro has no end of its own and keeps using the cell of the design.
    editor->executeGui();
    serveUntil([=] { return project::validRazive(editor->raziveWindow); });
    const QPointer<razive> window(editor->raziveWindow);
    // From here on the macro is at work in the window's thread.
    serveUntil([=] { return window->workThread->users > 0; });
    // No answer is prepared for this first attempt; the question about aborting is expected from
    // the second.
    window->close();
    {
        whenAsked abort("Yes");
        window->close();
    }
    // Lives until the end of the test, so the question about changes has to come while the window
    // goes.
    whenAsked unsaved("No");
    serveUntil([=] { return !window; });
}

TEST_F(execute, aClosingWindowLetsItsWorkerEnd) {
    const QPointer<textEdit> editor(open());
    editor->doShow();
    // saveAs() keeps this thread waiting for its dialog in the GUI thread.
    std::unique_ptr<QThread> macro(QThread::create([window = editor.data()] { window->saveAs(); }));
    macro->start();
    // Closes the editor instead of answering the dialog. The waiting thread must still come to its
    // end, and the window has to be deleted.
    whenAsked closing([&](QDialog*) { editor->close(); });
    serveUntil([&] { return macro->isFinished() && !editor; });
}
