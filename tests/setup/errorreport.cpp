/*
 * Feeds items to a report and compares its text, its most severe message, its rank and its
 * notices, and the reasons that checkFile() gives. The rank and the last notice are static and are
 * read after getReport(), so the order of these calls matters.
 */
#include "setup/errorreport.h"
#include "setup/notice.h"

#include <QTemporaryDir>

TEST(ErrorReport, GroupsAndMerges) {
    errorreport report;
    report.setTitle("Open of DXF-File");
    // The three items x become one line: it counts 3, names a and b once each, and stands under
    // the most severe of their levels. The item without text and the one with level 9 leave no
    // trace.
    report.addItem("y", severity::warning, "");
    report.addItem("x", severity::warning, "b");
    report.addItem("x", severity::error, "a");
    report.addItem("x", severity::strongWarning, "b");
    report.addItem("", severity::fatal, "lost");
    report.addItem("unknown severity", severity::level(9));
    EXPECT_EQ(report.getReport(), "Open of DXF-File\n\nErrors:\n\n3 x (a,b)\n\n\nWarnings:\n\n1 y\n\n\n");
    EXPECT_EQ(errorreport::getLastRang(), 1);
    EXPECT_EQ(errorreport::getLastRangString(), "with errors");

    report.clear();
    EXPECT_EQ(report.getReport(), "\n\n");
    EXPECT_EQ(errorreport::getLastRang(), 5);
    EXPECT_EQ(errorreport::getLastRangString(), "");
}

TEST(ErrorReport, MostSevereMessage) {
    errorreport report;
    EXPECT_EQ(report.getMostErrorMessage(), "");
    report.addItem("warning", severity::warning);
    report.addItem("first", severity::error);
    report.addItem("second", severity::error);
    // Neither the last item nor this fatal one is told, but the first of the errors. Only abort()
    // takes precedence over it.
    report.addItem("Executing abort.", severity::fatal);
    EXPECT_EQ(report.getMostErrorMessage(), "first");
    report.abort("");
    EXPECT_EQ(report.getMostErrorMessage(), "Aborted. ");
}

TEST(ErrorReport, TellsAllItsNotices) {
    errorreport first, second;
    for (const char* text : {"new names: a, b", "rounded"}) addNotice(&first, text);
    first.getReport();
    // The later notice comes first. The report of `second`, which has none, empties the text
    // again.
    EXPECT_EQ(lastNotice(), "rounded new names: a, b");
    second.getReport();
    EXPECT_EQ(lastNotice(), "");
}

TEST(ErrorReport, ManyDifferentMessagesStayFast) {
    errorreport report;
    // Comparing each item with all before it would take about 20 billion steps for each of the
    // loops.
    for (int i = 0; i < 200000; ++i) report.addItem("label", severity::warning, QString::number(i));
    for (int i = 0; i < 200000; ++i) report.addItem("message " + QString::number(i), severity::warning);
    // The details are sorted as text, so 10 and 100 come before 2.
    EXPECT_TRUE(report.getReport().contains("200000 label (0,1,10,100,"));
}

TEST(ErrorReport, ReasonsOfFileProblems) {
    QTemporaryDir dir;
    errorreport report;
    // The second argument changes the reason for the same path, so both paths are asked with both
    // values.
    EXPECT_EQ(report.checkFile(dir.path(), false), "File is not a valid File.");
    EXPECT_EQ(report.checkFile(dir.filePath("none"), false), "File does not exist.");
    EXPECT_EQ(report.checkFile(dir.filePath("none"), true), "File cannot be created.");
    EXPECT_EQ(report.checkFile(dir.path(), true), "Unknown problem with File.");
}
