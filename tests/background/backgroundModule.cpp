/*
 * Drives the background pictures of an editor window through their module, the dock's form and
 * macros, and checks numbers, pixels and recorded commands. The fixture opens the window at a
 * fixed view; add() saves a small picture and hands it to the module, and pixel() reads the canvas
 * at a layout point. At the first scale of 1000 a picture pixel covers 1000 units and the picture
 * hangs below y = 0, so the 20 by 10 one reaches from (0, 0) to (20000, -10000). The form follows
 * the module only after a repaint, hence the refresh() calls between clicks and checks.
 */
#include "background/backgroundModule.h"

#include "background/backgroundDock.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "drawing/drawingField.h"
#include "fileio/filedialog.h"
#include "layoutwindow/editor.h"
#include "macro/programs.h"

#include <QTemporaryDir>
#include <QTest>

struct backgrounds : testing::Test {
    editor e;
    backgroundModule* tool = e.window->backgroundTool;
    backgroundWidget* form = e.window->findChild<backgroundWidget*>();
    QTemporaryDir folder;

    backgrounds() {
        e.window->show();
        e.drawing->setView(0.01, 0, 0);
    }
    // A white picture with a black square in its middle.
    int add(const QString& name = "photo", QSize size = {20, 10}, QRgb inSquare = 0xFF000000) {
        QImage image(size, QImage::Format_RGB32);
        image.fill(Qt::white);
        for (int x = 8; x < 12; x++)
            for (int y = 3; y < 7; y++) image.setPixel(x, y, 0xFF000000);
        image.setPixel(10, 5, inSquare);
        // Later tests find a picture by the part before the first dot, such as "gone" for
        // gone.old.png.
        const QString file = folder.filePath(name + ".old.png");
        EXPECT_TRUE(image.save(file));
        return tool->addBackground(file);
    }
    // getDUnits turns widget pixels into layout units, so two probes 100 pixels apart give the
    // units per pixel. Layout y grows upwards, hence the swapped subtraction. With 100 units per
    // pixel and the corner at (-5000, 5000), the point (2000, -2000) is pixel (70, 70).
    QColor pixel(QPoint layout) {
        const QPoint origin = e.drawing->getDUnits({0, 0}), one = e.drawing->getDUnits({100, 100});
        const double unit = (one.x() - origin.x()) / 100.0;
        return e.drawing->grab().toImage().pixelColor(int((layout.x() - origin.x()) / unit),
                                                      int((origin.y() - layout.y()) / unit));
    }
    void refresh() { e.drawing->grab(); }  // the dock follows the next repaint
};

TEST_F(backgrounds, transformationsKeepTheAnchor) {
    EXPECT_EQ(add(), 0);
    EXPECT_EQ(tool->backgroundScaleGetX(0), 1000);
    tool->setAnchorCenter(0);
    // The picture's centre comes to the rounded (5000, 5000), which puts its corner at (-5000,
    // 10000). Turning by 90 is clockwise: the corner's distance (-10000, 5000) from the anchor
    // becomes (5000, 10000), so it lands at (10000, 15000).
    tool->setAnchor(0, 5000.4, 5000);
    EXPECT_EQ(tool->backgroundOffsetGetX(0), 5000 - 10000);
    tool->backgroundRotate(0, 90);
    EXPECT_NEAR(tool->backgroundOffsetGetX(0), 5000 + 5000, 1e-6);
    EXPECT_NEAR(tool->backgroundOffsetGetY(0), 5000 + 10000, 1e-6);
    EXPECT_EQ(add("next", {40, 30}), 1);  // goes on from there, around its own centre
    EXPECT_EQ(tool->backgroundRotateGet(1), 90);
    // There is no picture 7: the setter has to bear that, and the getter gives 0.
    tool->backgroundScale(7, 1, 1);
    EXPECT_EQ(tool->backgroundScaleGetX(7), 0);
    EXPECT_EQ(tool->toFront(0), 1);
    EXPECT_EQ(tool->addBackground(folder.filePath("missing.so")), -1);
}

TEST_F(backgrounds, picturesFollowTheNameOfTheirCell) {
    add();
    tool->showCell(0, "noname");
    const QColor seen = pixel({2000, -2000});
    refresh();
    // The picture is bound to the cell, not to the spelling of its name, so a rename takes the
    // binding along into the bundle.
    e.drawing->currentCell->cellName = "chip";
    EXPECT_EQ(pixel({2000, -2000}), seen);
    bool written = true;
    EXPECT_TRUE(tool->saveBundle(folder.filePath("chip.bundle.razive"), &written).contains("showCell(bgNum,\"chip\")"));
    e.drawing->setCell(e.drawing->addCell("other"));
    e.drawing->setView(0.01, 0, 0);
    EXPECT_NE(pixel({2000, -2000}), seen);
    const program named(  // before anything is painted
        "int main(){razive->backgroundTool->showCell(0,\"other\"); razive->drawing->currentCell->cellName=\"last\";}",
        {}, e.window);
    EXPECT_EQ(pixel({2000, -2000}), seen);
}

TEST_F(backgrounds, theDockRecordsWhatItDoes) {
    add();
    refresh();
    // Reading the record empties it, so the list below holds only what the form does from here on.
    e.recorded();
    form->scaleXplus->click();
    form->rotccw->click();
    refresh();
    EXPECT_EQ(form->scaleY->text(), "1.1");
    form->scaleX->setText("2");
    emit form->scaleX->editingFinished();
    refresh();
    // The value is already in force, so a second signal must not record the command again.
    emit form->scaleX->editingFinished();  // the focus goes away
    emit form->xAnchor->editingFinished();
    form->angle->setText("nan");
    emit form->angle->editingFinished();
    form->bgHide->click();
    form->bgFront->click();
    EXPECT_EQ(e.recorded(), (QStringList{"razive->backgroundTool->backgroundScale(0,1100,1100);",
                                         "razive->backgroundTool->backgroundRotate(0,-1);",
                                         "razive->backgroundTool->backgroundScale(0,2000,2000);",
                                         "razive->backgroundTool->hide(0);", "razive->backgroundTool->toFront(0);"}));
}

TEST_F(backgrounds, anAlignmentIsRecordedWithAllItsDigits) {
    add();
    e.recorded();
    // Six digits, the default of QString::number, would turn 123456789 into 123457000. The
    // comparison below is exact, so the recorded command has to carry enough digits to give the
    // same doubles.
    tool->autoAdjust({{0, 0}, {123456789, 1}, {10000, 0}, {123463456, 7}});
    const double scale = tool->backgroundScaleGetX(0), left = tool->backgroundOffsetGetX(0);
    // Spoils the scale so that only the replay can restore it. This direct call leaves no entry in
    // the record, or the replay would end with 1.
    tool->backgroundScale(0, 1, 1);
    const program again("int main(){" + e.recorded().join("") + "}", {}, e.window);
    EXPECT_EQ(tool->backgroundScaleGetX(0), scale);
    EXPECT_EQ(tool->backgroundOffsetGetX(0), left);
}

TEST_F(backgrounds, picturesShowInTheirCell) {
    add();
    tool->setShapeColor(0, 0, 0);
    const QPoint white(2000, -2000), square(10000, -5000);
    e.drawing->setView(0.01, 10000, -5000);
    form->inFront->setChecked(true);
    EXPECT_EQ(pixel(white), QColor(Qt::white));
    EXPECT_EQ(pixel(square), QColor(Qt::black));
    tool->showCell(0, "another");
    const QColor canvas = pixel({-3000, 3000});
    EXPECT_TRUE(pixel(white) == canvas || pixel(square) == canvas);
    tool->showCell(0, e.drawing->currentCell->cellName);
    EXPECT_EQ(pixel(white), QColor(Qt::white));

    // Also while a cell in it is edited in place.
    const QPoint place(3000, -4000);
    auto* reference = e.drawing->currentCell->addCellref(e.drawing->addCell()->thisCell, place);
    // In place, coordinates are those of the inner cell, whose origin lies at (3000, -4000) of the
    // outer one. The white point (2000, -2000) is therefore asked for at (-1000, 2000), the square
    // at (7000, -1000).
    e.drawing->EIP_Down(reference);
    EXPECT_EQ(pixel(white - place), QColor(Qt::white));
    EXPECT_EQ(pixel(square - place), QColor(Qt::black));
}

TEST_F(backgrounds, tracingIsOneStepOfTheHistory) {
    add();
    tool->setShapeColor(0, 0, 0);
    form->ignorePixel->setValue(0);
    e.recorded();
    form->vectorPixel->click();
    ASSERT_EQ(e.drawing->currentCell->countElements(), 1);
    QPoint lower(99999, 99999), upper(-99999, -99999);
    e.drawing->currentCell->minimum(&lower);
    e.drawing->currentCell->maximum(&upper);
    // Columns 8 to 11 and rows 3 to 6 are black, so the outline ends at (11 + 1) * 1000 and -(6 +
    // 1) * 1000.
    EXPECT_EQ(lower, QPoint(8000, -7000));
    EXPECT_EQ(upper, QPoint(12000, -3000));
    EXPECT_EQ(e.recorded().last(), "razive->backgroundTool->vectorizePixel(0);");
    e.window->undo();
    EXPECT_EQ(e.drawing->currentCell->countElements(), 0);
}

TEST_F(backgrounds, tracingWithoutAResultSaysSo) {
    add();
    QString told;
    QObject::connect(e.drawing, &drawingField::message, [&](const QString& text) { told = text; });
    form->vectorThreshold->click();  // both colors are black at first
    EXPECT_TRUE(told.startsWith("No shapes found.")) << told.toStdString();
}

TEST_F(backgrounds, theMouseMovesAndPicks) {
    add();
    form->bgOrigin->click();
    EXPECT_EQ(e.drawing->mode, 590);
    // Fifty pixels at 0.01 pixels per unit are 5000 units; the tolerance of 200 allows for two
    // pixels.
    QTest::mousePress(e.drawing, Qt::LeftButton, {}, {100, 100});
    QTest::mouseMove(e.drawing, {150, 100});
    QTest::mouseRelease(e.drawing, Qt::LeftButton, {}, {150, 100});
    EXPECT_NEAR(tool->backgroundOffsetGetX(0), 5000, 200);
    EXPECT_EQ(tool->backgroundOffsetGetY(0), 0);
    // The middle button scales instead: the same 50 pixels take 1000 to about 1005.
    QTest::mousePress(e.drawing, Qt::MiddleButton, {}, {100, 100});
    QTest::mouseMove(e.drawing, {150, 100});
    QTest::mouseRelease(e.drawing, Qt::MiddleButton, {}, {150, 100});
    EXPECT_NEAR(tool->backgroundScaleGetX(0), 1005, 0.2);
    // What is traced later lies right only when a replay brings the picture here, too.
    const double x = tool->backgroundOffsetGetX(0), scale = tool->backgroundScaleGetX(0);
    tool->backgroundOffset(0, 0, 0);
    tool->backgroundScale(0, 1000, 1000);
    const program again("int main(){" + e.recorded().join("") + "}", {}, e.window);
    EXPECT_EQ(tool->backgroundOffsetGetX(0), x);
    EXPECT_EQ(tool->backgroundScaleGetX(0), scale);
    tool->backgroundOffset(0, 0, 0);
    form->shapeColorChoose->click();
    // With the offset back at 0 and the scale near 1005, the square covers x from about 8040 to
    // 12060, so this point still picks black.
    tool->colorChoosen({10000, -5000});
    EXPECT_NE(e.drawing->mode, 591);
    EXPECT_TRUE(form->shapeColorPreview->isChecked());
    form->ignorePixel->setValue(0);
    form->vectorPixel->click();
    EXPECT_EQ(e.drawing->currentCell->countElements(), 1);  // it was the square
}

TEST_F(backgrounds, aPixelThatIsALittleOffIsPickedAsWhatLiesAroundIt) {
    add("photo", {20, 10}, 0xFF0A0A0A);
    form->shapeColorChoose->click();
    // The middle of picture pixel (10, 5), the one that differs from the black around it.
    tool->colorChoosen({10500, -5500});
    form->ignorePixel->setValue(2);
    form->vectorPixel->click();
    EXPECT_EQ(e.drawing->currentCell->countElements(), 1);  // the square
}

TEST_F(backgrounds, aBundleBringsThemBack) {
    add("wafer");
    add("gone");
    add("hidden");
    tool->backgroundRotate(0, 1 / 3.0);
    tool->hide(2);
    // Removing the second picture doesn't renumber the third: "hidden" stays 2 and, counted from
    // 1, is written as background3.
    tool->setCurrentBackgroundGui("gone");
    tool->clearCurrentBackgroundGui();
    bool written = true;
    const QString text = tool->saveBundle(folder.filePath("chip.BUNDLE.razive"), &written);
    EXPECT_TRUE(written);
    EXPECT_TRUE(QFile::exists(folder.filePath("chip.background3.png")));
    EXPECT_FALSE(QFile::exists(folder.filePath("chip.background2.png")));

    QString name = folder.filePath("chip.BUNDLE.razive");  // pictures are sought beside it
    QFile file(name);
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(("int main(){" + text + "}").toUtf8());
    // Clears the pictures before the macro runs, so that those checked afterwards can only come
    // from the bundle.
    tool->clearBackground();
    file.close();
    const QString before = QDir::currentPath();
    QDir::setCurrent(folder.path());
    macro run(e.window, nullptr);
    run.load(&name);
    errorreport report;
    run.execute(&report, {});
    QDir::setCurrent(before);
    EXPECT_NEAR(tool->backgroundRotateGet(0), 1 / 3.0, 1e-6);
    EXPECT_EQ(tool->saveBundle(folder.filePath("again.bundle.razive"), &written).count("addBackground"), 2);
    tool->saveBundle("/no/such/folder/chip.bundle.razive", &written);
    EXPECT_FALSE(written);
}

TEST_F(backgrounds, livePicturesRunWhileTheyShow) {
    const QString plugIn = QCoreApplication::applicationDirPath() + "/libcounterPlugIn.so";
    ASSERT_EQ(tool->addBackground(plugIn), 0);
    ASSERT_EQ(tool->addBackground(plugIn), 1);  // both share the library's object
    // Scale and offset are reset for each measurement, since the last one changed them. Doubling
    // the scale around the centre then shifts the offset by an amount that depends on the width; 0
    // means that no image has arrived yet.
    const auto width = [&] {
        refresh();
        tool->setAnchorCenter(1);
        tool->backgroundScale(1, 1, 1);
        tool->backgroundOffset(1, 0, 0);
        tool->backgroundScale(1, 2, 2);
        return tool->backgroundOffsetGetX(1);  // moves with the centre of the picture
    };
    serveUntil([&] { return width() != 0; });
    // Picture 0 keeps the x that the plug-in gives in getPos(); width() moves picture 1 only.
    EXPECT_EQ(tool->backgroundOffsetGetX(0), 4711);
    EXPECT_EQ(form->imageName->text(), "counter");
    tool->setCurrentBackgroundGui("counter");
    tool->clearCurrentBackgroundGui();
    refresh();  // the other one goes on
    tool->hideAll();
    refresh();
    tool->clearBackground();
    EXPECT_EQ(tool->addBackground(QCoreApplication::applicationDirPath() + "/libmaskwerk.so"), -1);
}

// The layout's own file has no room for them.
TEST_F(backgrounds, whoSavesOrClosesHearsWhatHappensToThem) {
    QString told;
    QObject::connect(e.drawing, &drawingField::message, [&](const QString& text) { told = text; });
    const auto saved = [&](const QString& filter, const QString& name) {
        // The answer has to be ready before saveAs() opens its dialog, as that call waits for it.
        const whenAsked forAName([&](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter(filter);
            acceptFile(dialog, folder.filePath(name));
        });
        EXPECT_TRUE(e.window->saveAs());
        return told;
    };
    const QString kept = "Background pictures are kept in bundles only.",
                  behind = "The bundle is older: b.bundle.razive";
    e.box();
    EXPECT_FALSE(saved(filedialog::gdsFilter, "a.gds").contains(kept));
    add();
    EXPECT_TRUE(saved(filedialog::gdsFilter, "a.gds").endsWith(kept)) << told.toStdString();
    EXPECT_FALSE(saved(filedialog::raziveBundleFilter, "b.bundle.razive").contains(kept));
    EXPECT_FALSE(e.window->hasUnsaved());
    // Writing a bundle with Save As doesn't make it the file of Save: the moved picture is missing
    // from it, and the message names the bundle left behind.
    tool->backgroundOffset(0, 3000, 0);
    EXPECT_TRUE(e.window->save());
    EXPECT_TRUE(told.endsWith(behind)) << told.toStdString();

    // Opened, it is the file that Save writes.
    tool->backgroundOffset(0, 0, 0);
    e.window->open(folder.filePath("b.bundle.razive"));
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_FALSE(e.window->hasUnsaved());
    // Hiding a picture doesn't count as an unsaved change, moving it does.
    tool->hide(0);
    EXPECT_FALSE(e.window->hasUnsaved());
    tool->backgroundOffset(0, 4000, 0);
    EXPECT_TRUE(e.window->hasUnsaved());
    EXPECT_TRUE(e.window->save());
    EXPECT_FALSE(told.contains(behind)) << told.toStdString();
    EXPECT_FALSE(e.window->hasUnsaved());
    tool->backgroundOffset(0, 5000, 0);
    const whenAsked toSave("Yes");
    e.window->close();
    // The form goes with the closed window, so from here on only the written file is looked at.
    serveUntil([&] { return !e.window; });
    QFile bundle(folder.filePath("b.bundle.razive"));
    ASSERT_TRUE(bundle.open(QIODevice::ReadOnly));
    EXPECT_TRUE(bundle.readAll().contains("backgroundOffset(bgNum,5000"));
}

TEST_F(backgrounds, aScreenshotHasThemAsTheCanvas) {
    add();
    // The box lies within the picture, as the three orders differ only where both overlap.
    e.drawing->currentCell->addBox(3000, -3000, 2000, 1000, 1);
    e.drawing->setView(0.01, 10000, -5000);
    const QString file = folder.filePath("shot.png");
    for (QRadioButton* order : {form->mix, form->inBackground, form->inFront}) {
        order->setChecked(true);
        // The layout is painted in a thread; without the wait the canvas could be grabbed before
        // it is done.
        e.drawing->paintThread->wait();
        const QImage canvas = e.drawing->grab().toImage();
        e.drawing->saveScreenshot(file);
        const QImage shot(file);
        int differ = 0;
        // The screenshot has an extra row at the top and column at the left, so canvas pixel (0,
        // 0) is found at (1, 1).
        for (int y = 0; y < canvas.height(); ++y)
            for (int x = 0; x < canvas.width(); ++x) differ += shot.pixel(x + 1, y + 1) != canvas.pixel(x, y);
        EXPECT_LT(differ, 100) << order->text().toStdString();
    }
}

TEST_F(backgrounds, whatIsNoPictureIsntAdded) {
    for (const bool hasPicture : {false, true}) {  // a menu leads to those that are there
        if (hasPicture) add();
        // With no picture there, a file is asked for, and rejecting that must leave the form
        // closed.
        const whenAsked which([](QDialog* dialog) { dialog->reject(); });
        tool->setBackgroundGui();
        EXPECT_EQ(form->isVisible(), hasPicture);
    }
    const QString file = folder.filePath("notes.png");
    QFile notes(file);
    ASSERT_TRUE(notes.open(QIODevice::WriteOnly));
    notes.write("no picture");
    notes.close();
    const QRect view = e.drawing->paintThread->getVisibleRect();
    // The first round starts with the picture added above, the second with none, because each
    // round ends with clearBackground(). The failed choice must change neither count.
    for (const int pictures : {1, 0}) {
        e.recorded();
        const whenAsked which([&](QDialog* dialog) { acceptFile(dialog, file); });
        form->bgImageAdd->click();
        EXPECT_TRUE(e.recorded().isEmpty());
        EXPECT_EQ(e.drawing->paintThread->getVisibleRect(), view);
        refresh();
        EXPECT_EQ(form->bgImages->count(), pictures);
        tool->clearBackground();
    }
    // Unlike a choice in the dialog, a direct call gives the unreadable file a number, so the next
    // picture of a macro becomes 1 as planned.
    EXPECT_EQ(tool->addBackground(file), 0) << "the numbers of those that a macro adds after it";
}
