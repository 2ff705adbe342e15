/*
 * Paints the highlights of references, arrays and selections into small images in memory and
 * probes pixels to see what was drawn. Several tests take a count at a limit and the next one
 * above it, so a limit that moves fails on one side. The switches in setup are global and outlive
 * a test. The tests that turn names on turn them off again, because a name left on could add
 * pixels to later pictures.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>
#include <gtest/gtest.h>

// Many shapes are outlined by the frame of their cell, many instances by the frame of their array.
namespace {

// Paints the element once, in the constructor, with a plain strans, so the tests can use cell
// coordinates as pixels. The painter ends with the constructor, before a test reads the image.
struct overlayPicture {
    QImage image{200, 200, QImage::Format_RGB32};

    explicit overlayPicture(element* e) {
        image.fill(Qt::black);
        QPainter painter(&image);
        e->paintHighlighted(&painter, strans());
    }
    bool drawn(QPoint p) const { return image.pixelColor(p) != QColor(Qt::black); }
};

}  // namespace

TEST(highlighting, showsContentsUpToAPoint) {
    setup::displayCells = true;
    setup::displayCellName = false;
    // The big box counts as the first shape, which is why the loop below starts at 1. With 501
    // shapes just the outline of the cell remains.
    for (int shapes : {500, 501}) {
        cell c;
        c.addBox(QRect(QPoint(10, 110), QPoint(110, 10)), 1);
        for (int i = 1; i < shapes; i++) c.addBox(QRect(QPoint(50, 60), QPoint(60, 50)), 1);
        cellref r(&c, QPoint(20, 30));
        const overlayPicture picture(&r);
        EXPECT_TRUE(picture.drawn({30, 100})) << shapes;  // the outline, moved by the reference
        // The small boxes have their left edge at x = 50, from y = 50 to 60. Moved by (20, 30), it
        // passes through (70, 85).
        EXPECT_EQ(picture.drawn({70, 85}), shapes <= 500) << shapes;
    }
}

TEST(highlighting, drawsLargeArraysAsOne) {
    setup::displayCells = true;
    setup::displayCellName = false;
    cell c;
    c.addBox(QRect(QPoint(0, 8), QPoint(8, 0)), 1);
    c.addBox(QRect(QPoint(2, 6), QPoint(4, 4)), 1);
    // 4 x 5 = 20 places show the shapes inside, 3 x 7 = 21 just a frame for each place, and 1001
    // one outline around them all.
    struct {
        int columns, rows;
        bool inner, frames;
    } cases[] = {{4, 5, true, true}, {3, 7, false, true}, {1001, 1, false, false}};
    for (const auto& e : cases) {
        cellrefArray array(&c, QPoint(20, 20), QPoint(30, 30), e.columns, e.rows);
        const overlayPicture picture(&array);
        // The second column starts 10 after the first, at x = 30, so its inner box has an edge at
        // 30 + 2 = 32 and its frame one at 30. The edge at x = 20 belongs to the first place and
        // to the whole array alike, so it shows in each case.
        EXPECT_EQ(picture.drawn({32, 25}), e.inner) << e.columns;
        EXPECT_EQ(picture.drawn({30, 24}), e.frames) << e.columns;
        EXPECT_TRUE(picture.drawn({20, 24})) << e.columns;
    }
}

TEST(highlighting, coversTheNameOfACell) {
    setup::displayCellName = true;
    cell c, below;
    c.cellName = "PART";
    below.cellName = "BELOW";  // drawn in neither
    c.addCellref(&below, {0, 0});
    cellref r(&c, QPoint(20, 30));
    raziveImage picture(198, 198);
    for (const auto& [angle, pixels] : {std::pair(0, 1), {30, 1}, {0, 2}}) {  // of the screen for one of the canvas
        strans view, fine;
        // Divided here because fine multiplies it again: with 2 pixels, 25 * 2 = 50, so the name
        // keeps its place on the screen.
        view.translate(50 / pixels, 100 / pixels);
        view.setMirror_x();
        view.rotate(angle);
        fine.scale(pixels);
        strans onScreen = view;
        // The canvas needs the scale in its transformation. The QPainter below takes it from the
        // device pixel ratio of its image, set before the painter opens, and so gets the unscaled
        // view.
        picture.setDrawTrans(onScreen *= fine);
        picture.pixelRatio = pixels;
        picture.setBackground();
        r.paint(picture.painter.get());
        QImage over(200, 200, QImage::Format_RGB32);
        over.fill(Qt::black);
        over.setDevicePixelRatio(pixels);
        QPainter painter(&over);
        r.paintHighlighted(&painter, view);
        int letters = 0, different = 0;
        for (int y = 10; y < 190; y++)
            for (int x = 10; x < 190; x++) {
                // The mask drops the alpha byte, so the colour alone decides.
                const bool isDrawn = ((picture.buffer.pixel(x, y) ^ picture.background) & 0xFFFFFF) != 0;
                letters += isDrawn;
                different += isDrawn != (over.pixelColor(x, y) != QColor(Qt::black));
            }
        // Two blank pictures would agree as well, so enough letters must be there.
        EXPECT_GT(letters, 50);
        EXPECT_EQ(different, 0) << angle;
    }
    setup::displayCellName = false;
}

TEST(highlighting, darkensWhatLiesAroundAName) {
    setup::displayCellName = true;
    cell c;
    c.cellName = "PART";
    cellref r(&c, QPoint(20, 30));
    QImage picture(200, 200, QImage::Format_RGB32);
    // On black, the dark surroundings of the letters could not be told from the background.
    picture.fill(Qt::white);
    QPainter painter(&picture);
    r.paintHighlighted(&painter, strans());
    setup::displayCellName = false;
    int letters = 0;
    // Leaving out the outermost pixels keeps all four neighbours inside the image.
    for (int y = 1; y < 199; y++)
        for (int x = 1; x < 199; x++) {
            if (picture.pixelColor(x, y) != QColor(setup::highlightColor)) continue;
            letters++;
            for (QPoint beside : {QPoint(x - 1, y), QPoint(x + 1, y), QPoint(x, y - 1), QPoint(x, y + 1)})
                EXPECT_NE(picture.pixelColor(beside), QColor(Qt::white));
        }
    EXPECT_GT(letters, 50);
}

TEST(highlighting, namesOnlyAsManyCellsAsCanBeRead) {
    setup::displayCellName = true;
    for (int places : {1000, 1001}) {
        cell top, part;
        part.cellName = "PART";
        // The references share one place and the cell has no shapes, so a name is all that could
        // make the picture differ from the empty one.
        for (int i = 0; i < places; i++) top.addCellref(&part, {20, 30})->selectAll();
        QImage picture(200, 200, QImage::Format_RGB32);
        picture.fill(Qt::black);
        QPainter painter(&picture);
        top.paintHighlightedSelect(&painter, strans());
        QImage empty(picture.size(), picture.format());
        empty.fill(Qt::black);
        EXPECT_EQ(picture == empty, places > 1000) << places;
    }
    setup::displayCellName = false;
}

TEST(highlighting, framesASelectionOfVeryManyPoints) {
    for (int steps : {100, 350'000}) {
        cell c;
        pointArray stairs{{0, 0}};
        // Two points a step: 100 steps make about 200 points, 350,000 about 700,000.
        for (int i = 0; i < steps; i++) stairs << QPoint(i + 1, i) << QPoint(i + 1, i + 1);
        c.addPolygon(stairs << QPoint(steps, 0) << QPoint(0, 0), 1)->selectAll();
        QImage picture(200, 200, QImage::Format_RGB32);
        picture.fill(Qt::black);
        QPainter painter(&picture);
        strans view;
        // Brings both sizes to 100 pixels, so one probe serves for both.
        view.scale(100.0 / steps);
        c.paintHighlightedSelect(&painter, view);
        // The stairs climb the diagonal and return along x = 100 and y = 0. At (0, 80) only a
        // frame around the whole polygon can leave a mark.
        const bool framed = picture.pixelColor(0, 80) != QColor(Qt::black);
        EXPECT_EQ(framed, steps > 100) << "where the frame has an edge and the stairs have none";
    }
}
