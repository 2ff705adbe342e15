/*
 * Drives the barcode tool in a real editor window, by mouse clicks and by direct calls, and looks
 * at what reaches the drawing, the recorded macro and the messages. Each test gets a fresh
 * fixture, whose editor owns the window, the drawing and the tool. Two clicks mark the area and
 * the second opens a dialog for the text, while clicks with shift mark a line along which a symbol
 * is read.
 */
#include "barcode/barcodeModule.h"

#include "database/cell.h"
#include "drawing/drawingField.h"
#include "layoutwindow/editor.h"
#include "macro/programs.h"

#include <QLineEdit>
#include <QTest>

struct barcodes : testing::Test {
    // The editor must be declared before the tool, which is taken from its window.
    editor e;
    barcodeModule* tool = e.window->barcodeTool;
    QString told;

    barcodes() {
        QObject::connect(e.drawing, &drawingField::message, [this](QString s) { told = s; });
        e.window->show();
        e.drawing->setView(0.001, 0, 0);
    }
    int shapes() { return int(e.drawing->currentCell->countElements()); }
    void click(QPoint pixel, Qt::KeyboardModifiers keys = {}) {
        QTest::mouseClick(e.drawing, Qt::LeftButton, keys, pixel);
    }
    void enter(const QString& text) {
        // The answer has to be ready before the click, as the click opens the dialog.
        whenAsked dialog([&](QDialog* d) {
            d->findChild<QLineEdit*>()->setText(text);
            d->accept();
        });
        click({200, 60});
    }
};

TEST_F(barcodes, aSymbolLiesInTheUpperLeftCorner) {
    tool->setQrCode();
    tool->data = "A";
    ASSERT_TRUE(tool->placeBarcode({2100, 1000}, {0, 0}));
    QPoint lower(9999, 9999), upper(-9999, -9999);
    e.drawing->currentCell->minimum(&lower);
    e.drawing->currentCell->maximum(&upper);
    // The height of 1000 is the tighter side: 1000 / 21 is 47.6 and the module becomes 48, so the
    // symbol measures 1008 and ends at y = -8.
    EXPECT_EQ(lower, QPoint(0, 1000 - 21 * 48));
    EXPECT_EQ(upper, QPoint(21 * 48, 1000));
}

TEST_F(barcodes, theMouseDrawsRecordsAndReads) {
    tool->setCode39Mode();
    click({20, 20});
    enter("A-1");
    const int drawn = shapes();
    EXPECT_GT(drawn, 10);
    const QStringList lines = e.recorded();
    ASSERT_EQ(lines.size(), 4);
    EXPECT_EQ(lines[0], "razive->barcodeTool->setCode39();");
    EXPECT_EQ(lines[3], "razive->barcodeTool->addBarcode(\"A-1\");");

    // The line starts left of the symbol and ends right of it, so it crosses all bars.
    click({10, 40}, Qt::ShiftModifier);
    {
        whenAsked content([&](QDialog* d) {
            EXPECT_TRUE(static_cast<QMessageBox*>(d)->text().endsWith("\nA-1"));
            d->accept();
        });
        click({210, 45}, Qt::ShiftModifier);
    }
    // The lock is held over both the undo and the macro, which change the drawing.
    e.drawing->mutexChangeLock();  // it may be painted
    e.drawing->undo();
    EXPECT_EQ(shapes(), 0);
    // The recorded lines must run as a program and draw the same number of shapes again.
    const program again("int main(){" + lines.join("") + "}", {}, e.window);
    EXPECT_EQ(shapes(), drawn);
    e.drawing->mutexChangeUnlock();
}

TEST_F(barcodes, aMirroredCodeIsRead) {
    for (const auto set : {&barcodeModule::setCode39, &barcodeModule::setCode39Mod43, &barcodeModule::setCode128}) {
        (tool->*set)();
        tool->data = "A-12";
        ASSERT_TRUE(tool->placeBarcode({0, 0}, {200000, 20000}));
        cell* const c = e.drawing->currentCell;
        c->selectAll();
        // Mirrored at x = 0, the symbol lies between -200000 and 0, and the line below meets its
        // bars in reverse order.
        c->scaleSelect({0, 0}, {1, 1}, {-1, 1});
        tool->readBarcode({-201000, 10000}, {1000, 10000});
        EXPECT_EQ(tool->data, "A-12");
        // Otherwise the next kind would be drawn among these bars.
        c->selectAll();
        c->deleteSelect();
    }
}

TEST_F(barcodes, whatCannotBeDrawnLeavesNoTrace) {
    tool->setMicroQrCodeMode();
    click({20, 20});
    enter(QString::fromUtf8("\u20AC\u20AC\u20AC\u20AC\u20AC"));  // 18 bytes
    EXPECT_EQ(told, "MicroQrCode can not hold this text!");
    tool->setCode128();
    for (const char* text : {"{AB}", "\u20AC"}) {  // one code set would leave them out
        // A message left from the round before would pass for a new one.
        told.clear();
        tool->data = text;
        EXPECT_FALSE(tool->placeBarcode({0, 0}, {100000, 100}));
        EXPECT_EQ(told, "Code128 can not hold this text!");
    }
    tool->setCode39();
    // The asterisk is the start and stop sign of Code 39.
    tool->data = "A*B";  // drawn, no scanner would read it
    EXPECT_FALSE(tool->placeBarcode({0, 0}, {100000, 100}));
    EXPECT_EQ(told, "Code39 can not hold this text!");
    tool->data = "AB";
    EXPECT_FALSE(tool->placeBarcode({0, 0}, {10, 100}));
    EXPECT_EQ(told, "The area is too small for this barcode!");
    // None of the refused texts may have left a shape, a macro line or a changed design.
    EXPECT_EQ(shapes(), 0);
    EXPECT_EQ(e.recorded(), QStringList());
    EXPECT_FALSE(e.drawing->modified());
}
