/*
 * Follows error reports to the editor that shows them. A report goes to an open textEdit or, if
 * there is none, brings up a window of its own, which must not happen while a window is being
 * built or closed. Since a report can arrive later than the call, the tests wait with serveUntil
 * before they look.
 */
#include "editor.h"

#include "setup/errorreport.h"
#include "setup/setup.h"

struct reports : editorTest {};

static void report(const QString& title) {
    errorreport report;
    report.setTitle(title);
    report.addItem("Cell name too long", severity::error, "Zellenüberschuss");
    report.showReport();
}

TEST_F(reports, appearInTheOpenEditor) {
    textEdit* editor = open();
    report("first");
    elsewhere([] { report("second"); });
    // The title is the sign that the report has arrived; the text is checked only after that.
    serveUntil([&] { return editor->drawing->title == "second"; });

    // "first" took the empty document and "second" added one, which makes two and not three.
    ASSERT_EQ(editor->countFiles(), 2) << "the empty document is used first";
    EXPECT_TRUE(editor->isVisible());
    EXPECT_EQ(editor->drawing->text(), "second\n\nErrors:\n\n1 Cell name too long (Zellenüberschuss)\n\n\n");
    EXPECT_STREQ(editor->drawing->lexer()->language(), "errorReport");
    EXPECT_FALSE(editor->drawing->modified());
}

// Without an editor the report makes one, and the layout window that it belongs to.
TEST_F(reports, waitForTheWindowThatIsBeingBuilt) {
    setup::init();
    project::staticProject->building++;
    report("while building");
    EXPECT_TRUE(project::notewerks.isEmpty());
    // Has to come before the wait, as the held report can make its window only when the count is
    // back.
    project::staticProject->building--;
    serveUntil([] { return !project::notewerks.isEmpty(); });
    EXPECT_EQ(project::centralNotewerk->drawing->title, "while building");
}

TEST_F(reports, areShownUpToTheChosenSeverity) {
    textEdit* editor = open();
    // exchange sets the limit and keeps the old one, which is shared by the whole program and
    // restored below.
    const int chosen = std::exchange(setup::showReport, 2);
    // With a limit of 2, severity 3 is dropped and 2 is still shown. An empty report is dropped
    // even at 0.
    errorreport::showReport("text", "hidden", 3);
    errorreport::showReport("", "", 0);
    EXPECT_EQ(editor->drawing->title, "");
    errorreport::showReport("text", "shown", 2);
    EXPECT_EQ(editor->drawing->title, "shown");
    setup::showReport = chosen;
}

// Otherwise the last window to close would bring up another one.
TEST_F(reports, ofAClosingWindowAreNotShown) {
    textDisplay library;
    const QString shape = "BONDRY:\nLAYER: 1\nDTATYP: 0\nXY: 0 0 9 0 9 9 0 9 0 0\nENDEL:\n";
    library.setText("HEADER: 600\nBGNLIB:\nLIBNAM:a\nUNITS: 0.001 1e-9\nBGNSTR:\nSTRNAM:a\n" + shape.repeated(200000) +
                    "ENDSTR:\nENDLIB:\n");
    ASSERT_TRUE(library.saveFile(path("a.gds")));

    QPointer<razive> window(project::newRazive(viewModeType::full));
    window->doShow();
    window->open(path("a.gds"));
    window->close();
    // The QPointer turns null when the window is deleted. The events after that give a late report
    // its chance to open a window.
    serveUntil([&] { return !window; });
    QApplication::processEvents();
    EXPECT_TRUE(project::notewerks.isEmpty());
}
