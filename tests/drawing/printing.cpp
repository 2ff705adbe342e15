/*
 * Prints a design and saves screenshots, then reads the files back. The fixture moves to a
 * temporary folder first, because the file names are relative and a test may list or expect
 * nothing else there. Success means whole files of the right kind. A failure, by a full disk or an
 * abort, must leave the folder as it was and be told by a return value, an exception or a message.
 */
#include "design.h"

#include "database/abortCheck.h"
#include "formats/layerNames.h"
#include "fullDisk.h"
#include "setup/setup.h"

#include <QDir>
#include <QFile>
#include <QImage>
#include <QImageReader>
#include <QPrinter>
#include <QScopedValueRollback>
#include <QTemporaryDir>
#include <gtest/gtest.h>

#include <set>

namespace {

struct printed : design {
    QTemporaryDir folder;
    QString before = QDir::currentPath();
    printed() {
        QDir::setCurrent(folder.path());
        at({{0, 0}, {1000, 1000}}).box();
        setView(0.25, 500, 500);
        // Grid marks would differ from the background, and the screenshot test expects empty
        // columns left of the box.
        setup::showGrid = false;
    }
    // Leaves the folder before the member that owns it is destroyed, since the body of a
    // destructor runs first.
    ~printed() override { QDir::setCurrent(before); }
};

TEST(printing, putsTheViewOnOnePage) {
    printed d;
    QStringList progress;
    // Keeps the second word of a message, which is the number of the progress.
    QObject::connect(&d, &drawingField::message, [&](const QString& text) { progress << text.section(' ', 1, 1); });
    QPrinter printer(QPrinter::HighResolution);
    printer.setOutputFormat(QPrinter::PdfFormat);
    printer.setOutputFileName("page.pdf");
    printer.setPageSize(QPageSize(QPageSize::A4));
    printer.setFullPage(true);
    printer.setResolution(600);
    EXPECT_TRUE(d.print(&printer, false));
    // With false only the printer's own file is written. The call without it also makes print.pdf
    // and print.ps.
    EXPECT_EQ(QDir().entryList(QDir::Files), QStringList("page.pdf")) << "another print may be the user's";
    progress.clear();
    d.print(&printer);
    EXPECT_EQ(progress, QStringList({"100"}));
    for (const char* name : {"page.pdf", "print.pdf", "print.ps"}) {
        QFile file(name);
        ASSERT_TRUE(file.open(QIODevice::ReadOnly)) << name;
        const QByteArray page = file.readAll();
        EXPECT_TRUE(page.startsWith(QString(name).endsWith("ps") ? "%!PS" : "%PDF")) << name;
        EXPECT_GT(page.size(), 5000) << name;
        // DCTDecode is the filter for JPEG data, whose lossy compression blurs sharp edges.
        EXPECT_FALSE(page.contains("DCTDecode")) << name << " smears its lines";
    }
}

TEST(printing, followsTheColoursOfLayers) {
    const keptLayers table;
    printed d;
    QPrinter printer(QPrinter::HighResolution);
    printer.setOutputFormat(QPrinter::PdfFormat);
    printer.setOutputFileName("page.pdf");
    std::set<QByteArray> pages;
    for (int blue : {0, 255}) {
        for (layer& l : layers::num) l.setColor(200, 0, blue);
        EXPECT_TRUE(d.print(&printer));
        QFile file("print.ps");
        EXPECT_TRUE(file.open(QIODevice::ReadOnly));
        // Read in each round, as the next print replaces the file. The set keeps equal contents
        // once, so a size of 2 proves that the colour reached the page.
        pages.insert(file.readAll());
    }
    EXPECT_EQ(pages.size(), 2u);
}

TEST(printing, aFullDiskIsNoSuccess) {
    printed d;
    QPrinter printer(QPrinter::HighResolution);
    printer.setOutputFormat(QPrinter::PdfFormat);
    printer.setOutputFileName("page.pdf");
    EXPECT_TRUE(d.print(&printer));
    const auto content = [] {
        QFile file("page.pdf");
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    };
    const QByteArray old = content();
    {
        // The limit holds within this block only. The failed print must neither touch the earlier
        // page nor leave the printer with another file name.
        const fullDisk full(1000);
        EXPECT_FALSE(d.print(&printer));
    }
    EXPECT_EQ(content(), old);
    EXPECT_EQ(printer.outputFileName(), "page.pdf");
}

TEST(printing, anAbortPrintsNothing) {
    printed d;
    QPrinter printer(QPrinter::HighResolution);
    printer.setOutputFormat(QPrinter::PdfFormat);
    printer.setOutputFileName("page.pdf");
    workerThread ended;
    ended.abortFlag = true;
    // Puts a worker that is already aborted in place for this scope. It is declared before the
    // rollback, so it outlives the pointer to it.
    const QScopedValueRollback<workerThread*> aborted(workContext::own.worker, &ended);
    EXPECT_THROW(d.print(&printer), workAborted);
    EXPECT_TRUE(QDir().isEmpty());
}

TEST(printing, savesThePictureInTheFormatOfTheName) {
    printed d;
    const std::pair<const char*, const char*> cases[] = {
        {"a.jpg", "jpeg"}, {"b", "png"}, {"my.pics.JPG", "jpeg"}, {"c.xyz", "png"}};
    for (const auto& [name, format] : cases) {
        d.saveScreenshot(name);
        // The format is read from the content of the file, not from its name. The last suffix
        // counts in either case, and without a known one the picture is a PNG.
        EXPECT_EQ(QImageReader::imageFormat(name), format) << name;
    }
    QImage picture("b");
    // Looks along row 250, which crosses the box. The picture is captured by reference, so the
    // later load is seen here too.
    const auto drawn = [&picture](int left, int right) {
        for (int x = left; x < right; ++x)
            if (picture.pixel(x, 250) != setup::backgroundColor.rgb()) return true;
        return false;
    };
    // At a scale of 0.25 the box is 250 pixels wide, and its left side falls near column 125.
    EXPECT_TRUE(drawn(120, 130)) << "a side of the box";
    EXPECT_FALSE(drawn(0, 120));

    cell* part = d.make("part");
    part->addBox(QRect(QPoint(400, 600), QPoint(600, 400)), 1);
    d.EIP_Down(d.currentCell->addCellref(part, QPoint(0, 0)));
    d.saveScreenshot("c.png");
    picture.load("c.png");
    EXPECT_TRUE(drawn(120, 130)) << "the surroundings of a cell that is edited in its place";

    bool told = false;
    QObject::connect(&d, &drawingField::message, [&] { told = true; });
    d.saveScreenshot("missing/folder.png");
    EXPECT_TRUE(told);
    told = false;
    const fullDisk full(500);
    d.saveScreenshot("c.png");
    EXPECT_TRUE(told);
    // Still equal to what was loaded before the disk was full.
    EXPECT_TRUE(QImage("c.png") == picture) << "the old one stays";
}

}  // namespace
