#include "setup/errorreport.h"

#include <QTemporaryDir>

TEST(ErrorReport, GroupsAndMerges) {
    errorreport report;
    report.setTitle("Open of DXF-File");
    report.addItem("y", 3, "");
    report.addItem("x", 3, "b");
    report.addItem("x", 1, "a");
    report.addItem("x", 2, "b");
    report.addItem("", 0, "lost");
    report.addItem("unknown severity", 9);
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
    report.addItem("warning", 3);
    report.addItem("first", 1);
    report.addItem("second", 1);
    report.addItem("Executing abort.", 0);
    EXPECT_EQ(report.getMostErrorMessage(), "first");
    report.abort("");
    EXPECT_EQ(report.getMostErrorMessage(), "Aborted. ");
}

TEST(ErrorReport, ManyDifferentMessagesStayFast) {
    errorreport report;
    for (int i = 0; i < 200000; ++i) report.addItem("label", 3, QString::number(i));
    for (int i = 0; i < 200000; ++i) report.addItem("message " + QString::number(i), 3);
    EXPECT_TRUE(report.getReport().contains("200000 label (0,1,10,100,"));
}

TEST(ErrorReport, ReasonsOfFileProblems) {
    QTemporaryDir dir;
    errorreport report;
    EXPECT_EQ(report.checkFile(dir.path(), false), "File is not a valid File.");
    EXPECT_EQ(report.checkFile(dir.filePath("none"), false), "File does not exist.");
    EXPECT_EQ(report.checkFile(dir.filePath("none"), true), "File cannot be created.");
    EXPECT_EQ(report.checkFile(dir.path(), true), "Unknown problem with File.");
}
