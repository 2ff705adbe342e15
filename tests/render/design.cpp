/*
 * Paints random and hand-made designs into small pictures and compares their pixels. The usual
 * pattern is to paint one view twice, by a quick way and by a plain one, and to demand equal
 * colours or drawn pixels no farther apart than neighbours. Engine, layers, depth and thresholds
 * are global, so each test sets them before it makes a canvas and puts them back afterwards. The
 * later tests edit a large design at random or go through the drawing field, whose paint thread
 * has to be waited for before its picture is read.
 */
#include "database/cellList.h"
#include "noThreads.h"
#include "render/canvas.h"

#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/knownRows.h"
#include "database/txt.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "layers/layersOfDesign.h"
#include "render/crowdPicture.h"
#include "render/paintPixmapThread.h"
#include "render/paintSource.h"

#include <QApplication>
#include <QDeadlineTimer>
#include <QSemaphore>
#include <QSignalSpy>
#include <gtest/gtest.h>

#include <chrono>
#include <random>
#include <thread>

// Whole designs: what is drawn in full, as a mark or not at all, and by how many threads.
namespace {

void fill(cell* c, int count, int extent) {
    // Seeded with the count, so the same count and extent give the same shapes in each run, and a
    // failure can be repeated.
    std::mt19937 random(count);
    const auto any = [&](int n) { return int(random() % n); };
    for (int i = 0; i < count; i++) {
        const int x = any(extent), y = any(extent), layer = any(30);
        // Polygons repeat their first point at the end. Boxes are given by a QRect whose top is
        // the larger y, as y grows upwards in a design, so the rectangle's own height is negative;
        // the corners must keep this order.
        if (i % 3 == 0)
            c->addPolygon({{x, y}, {x + any(900), y + 100}, {x + 200, y + 700}, {x, y}}, layer);
        else
            c->addBox(QRect(QPoint(x, y + 50 + any(900)), QPoint(x + 50 + any(900), y)), layer);
        // The texts come on top of the count: 40 shapes bring one text, at i = 0, and 300 bring
        // six.
        if (i % 50 == 0) c->addText(layer, {x, y}, "text")->setWidth(800);
    }
}

// Puts the origin of the design near the lower left corner of a canvas of usual size and turns y
// over: at scale 1 the point (30, 30) lands on pixel (30, 68), since 98 - 30 = 68. In a picture of
// 600 rows the origin stays at row 98, so most of the rows show negative y.
strans fitting(double scale) {
    strans t;
    t.translate(0, 98);
    t.setMirror_x();
    t.scale(scale);
    return t;
}

// The picture is complete once the object exists: its image is not set to many threads, so nothing
// has to be waited for. The engine in force at the construction is the one that is tested.
struct painted : canvas {
    painted(cell& c, double scale, int detail = 1) {
        image.setDrawTrans(fitting(scale));
        painter.detail = detail;
        c.paint(&painter, false);
    }
};

// Pixels of each that the other one hasn't, not even beside them.
int strayPixels(const canvas& a, const canvas& b) {
    // Looks at the pixel and its eight neighbours; i = 5, for example, is the one to the right, at
    // x + 1 and y.
    const auto isNear = [](const canvas& c, int x, int y) {
        for (int i = 0; i < 9; i++)
            if (c.drawn(x - 1 + i % 3, y - 1 + i / 3)) return true;
        return false;
    };
    int stray = 0;
    // Starting at 2 and ending at 96 keeps the neighbours between 1 and 97, away from the border.
    // A pixel can add two at most, one for each direction of the comparison.
    for (int y = 2; y < 97; y++)
        for (int x = 2; x < 97; x++) stray += (a.drawn(x, y) && !isNear(b, x, y)) + (b.drawn(x, y) && !isNear(a, x, y));
    return stray;
}

struct settings {  // as a test wants them, until it ends
    // These initialisers run before the constructor's body and so keep the values from before the
    // test. The depth is not changed here, but tests do change it, so it is put back as well.
    bool cells = setup::displayCells, names = setup::displayCellName, origins = setup::displayCellOrigin;
    int depth = setup::depthOfCellrefs;
    std::shared_ptr<const layersOfDesign::state> layersBefore = layersOfDesign::now();
    settings() {
        layers::calLayerColor();
        setup::displayCells = true;
        setup::displayCellName = setup::displayCellOrigin = false;
    }
    ~settings() {
        setup::displayCells = cells;
        setup::displayCellName = names;
        setup::displayCellOrigin = origins;
        setup::depthOfCellrefs = depth;
        layersOfDesign::putBack(*layersBefore);
    }
};

}  // namespace

TEST(designPicture, isTheSameEachTimeAndWithAnyNumberOfThreads) {
    const settings shown;
    cell part, top;
    fill(&part, 10000, 30000);
    fill(&top, 30000, 300000);
    for (int i = 0; i < 30; i++) top.addCellref(&part, QPoint(i * 9000, i * 8000))->rotate(i * 30);
    top.addCellrefArray(&part, QPoint(0, 0), QPoint(33000, 31000), 8, 8);
    int number = 0;
    // Every second element is selected, so that both the plain pass and the pass for the selection
    // have something to paint.
    for (element* e : top.elements())
        if (number++ % 2) e->selectAll();
    for (int engine : {0, 1, 2}) {
        const canvas::engine chosen(engine);
        const strans view = fitting(0.002);
        canvas alone(600, 600);
        alone.image.setDrawTrans(view);
        alone.painter.drawGrid(7000, 7000, 0, 0);
        top.paint(&alone.painter, false);
        // Here each element paints its own selection, one after the other, while the other canvas
        // leaves that to the cell. Both ways have to end in the same pixels.
        for (element* e : top.elements()) e->paintSelect(&alone.painter);
        canvas together(600, 600);
        together.image.setMultiThread();
        together.image.setDrawTrans(view);
        // The same canvas is used again in each round, so the test also notices what reset()
        // leaves behind and what depends on the order in which threads happen to finish.
        for (int round = 0; round < 10; round++) {
            together.image.reset();
            together.painter.drawGrid(7000, 7000, 0, 0);
            top.paint(&together.painter, true);
            // The selection goes on top of the shapes. Without this wait a thread could still
            // paint a shape over a selection that is already there.
            together.image.waitFinished();
            top.paintSelect(&together.painter);
            together.image.waitFinished();
            ASSERT_EQ(alone.inner(), together.inner()) << "engine " << engine;
        }
    }
}

// With hundreds of shapes in each pixel nobody draws them all, but it has to look so.
TEST(designPicture, crowdedCellsAreDrawnToTheLastShape) {
    const settings shown;
    cell speck, part, top;
    speck.addBox(0, 0, 90, 40, 3);
    speck.addText(5, {20, 30}, "in it")->setWidth(9);
    fill(&part, 9000, 30000);
    for (int i = 0; i < 200; i++) part.addCellref(&speck, QPoint(30100 + i, i * 149))->rotate(i * 20);
    part.addBox(0, 31000, 30000, 400, 2);
    // A grid of 20 by 20 places. As 37 and 360 have no common factor, the first 360 places all
    // have different angles, and hardly any picture of a part can serve for another place
    // unturned.
    for (int i = 0; i < 400; i++) top.addCellref(&part, QPoint(i % 20 * 70000, i / 20 * 70000))->rotate(i * 37 % 360);
    for (const auto& [engine, paper] : {std::pair(1, Qt::black), {1, Qt::white}, {2, Qt::black}})
        for (double scale : {0.000005, 0.00002, 0.0001, 0.0002, 0.0003})
            for (const bool selected : {false, true}) {
                const canvas::engine chosen(engine, paper);
                canvas shapes(600, 600), tiles(600, 600);
                tiles.image.setMultiThread();
                // Both canvases get the same calls, also with false for the threads. Only
                // setMultiThread() tells them apart, so a difference in the pixels comes from
                // that.
                for (canvas* c : {&shapes, &tiles}) {
                    c->image.setDrawTrans(fitting(scale));
                    selected ? top.paintSelected(&c->painter) : top.paint(&c->painter, false);
                }
                tiles.image.waitFinished();
                EXPECT_EQ(shapes.inner(), tiles.inner()) << engine << ", scale " << scale << ' ' << selected;
            }
}

// One picture of them is copied to all places, up to a pixel beside where it would have been drawn.
TEST(designPicture, crowdsAreCopiedButNotWhatStandsApart) {
    const settings shown;
    cell part, apart, top, others;
    fill(&part, 12000, 30000);
    for (cell* c : {&part, &apart}) {
        // At x 34000 and beyond these boxes lie to the right of the boxes and polygons of fill(),
        // which end before 30950. Each is 0.3 by 0.2 pixels at the scale below, so it is easily
        // lost when a crowd is simplified.
        for (int i = 0; i < 12; i++) c->addBox(34000 + i * 17, i * 2777, 300, 200, 3);
        c->addBox(0, 0, 40000, 38000, 2);
    }
    for (const auto& [all, one] : {std::pair(&top, &part), {&others, &apart}}) {
        for (const QPoint at : {QPoint(45321, 47654), {4123, 3456}}) all->addCellref(one, at);
        all->addCellref(one, QPoint(41890, 46891))->rotate(90);
        all->addCellref(one, QPoint(46789, 43012))->toggleMirrorx();
    }
    // Lowered for this test, so that the 12000 shapes of a part are enough for a crowd.
    const quint64 many = std::exchange(crowdPicture::many, 1000);
    // Makes sure that the copied picture is what gets compared. If the part did not suit, the test
    // could pass by painting shape after shape.
    EXPECT_TRUE(crowdPicture::suits(&part, 0.001));
    for (int engine : {1, 2}) {
        const canvas::engine chosen(engine);
        const painted single(top, 0.001), exact(others, 0.001);
        canvas together;
        together.image.setMultiThread();
        together.image.setDrawTrans(fitting(0.001));
        std::vector<unsigned int> before;
        // The first round has nothing to be compared with. From then on each round must repeat the
        // one before exactly, though threads may finish in another order.
        for (int round = 0; round < 10; round++) {
            together.image.reset();
            top.paint(&together.painter, true);
            together.image.waitFinished();
            EXPECT_TRUE(round == 0 || together.inner() == before) << engine;
            before = together.inner();
        }
        EXPECT_EQ(strayPixels(single, together), 0) << engine;
        // The cell without the crowd shows what stands apart. Compared as false and true, the
        // check fails only where such a pixel is drawn there and missing here; more pixels are
        // allowed, as the crowd adds its own.
        for (int y = 1; y < 99; y++)
            for (int x = 1; x < 99; x++) ASSERT_LE(exact.drawn(x, y), together.drawn(x, y)) << engine;
    }
    crowdPicture::many = many;
}

// Places wait for each other up to a number; without threads, too.
TEST(designPicture, anyNumberOfCellsIsDrawn) {
    const settings shown;
    cell part, top;
    for (int i = 0; i < 64; i++) part.addBox(i % 8 * 100, i / 8 * 100, 40, 70, i % 16);
    for (int i = 0; i < 11000; i++) top.addCellref(&part, QPoint(i % 100 * 6000, i / 100 * 6000));
    // A pitch of 6000 units becomes 6 pixels, so 100 columns fill the width, and 17 rows fit
    // between the origin at row 98 and the upper edge. That leaves 1700 places in view, more than
    // the room of 1000 set below.
    const strans view = fitting(0.001);
    canvas shapes(600, 600), together(600, 600);
    together.image.mayPostpone = true;
    for (canvas* c : {&shapes, &together}) {
        c->image.setDrawTrans(view);
        c->painter.placed.room = 1000;
        top.paint(&c->painter, false);
        // Needed without threads as well: what was postponed has to be on the picture before it is
        // read.
        c->image.waitFinished();
    }
    EXPECT_EQ(shapes.inner(), together.inner());
}

TEST(designPicture, denseCellsKeepTheirLabels) {
    const settings shown;
    cell part, label, top, labels;
    fill(&part, 5000, 20000);
    for (cell* c : {&part, &label}) c->addText(3, {20000, 10000}, "OUTPUT")->setWidth(-12);
    top.addCellref(&part, QPoint(1000, 1000));
    labels.addCellref(&label, QPoint(1000, 1000));
    for (int engine : {0, 1}) {
        const canvas::engine chosen(engine);
        const painted all(top, 0.001), letters(labels, 0.001);
        // Without letters in the picture the loop below would pass whatever the dense cell shows.
        EXPECT_GT(letters.count(), 100);
        for (int y = 1; y < 99; y++)
            for (int x = 1; x < 99; x++) EXPECT_LE(letters.drawn(x, y), all.drawn(x, y)) << engine;
    }
}

TEST(designPicture, textsAndNamesOfCellsStandOut) {
    const settings shown;
    // The colours are derived from the pens, so calLayerColor() has to follow each change of a
    // pen, here and at the end.
    const QPen before = std::exchange(layers::num[3].pen, QPen(QColor(150, 50, 20)));
    layers::calLayerColor();
    cell text, part;
    text.addText(3, {2000, 5000}, "OUTPUT")->setWidth(-12);
    part.cellName = "PART";
    text.addCellref(&part, {2000, 2000});
    setup::displayCellName = true;
    // On a canvas letters move half way from their colour to the contrast of the paper. On black,
    // 150 becomes (150 + 255) / 2 = 202 and the grey 100 of names becomes 177; on white they
    // become 75 and 50. A white page counts as white even if the paper is set to black. Elsewhere
    // the colours stay as they are.
    const struct {
        QColor paper;
        QRgb letters, name;
        bool isCanvas;
        bool isWhitePage = false;
    } cases[] = {{Qt::black, qRgb(202, 152, 137), qRgb(177, 177, 177), true},
                 {Qt::white, qRgb(75, 25, 10), qRgb(50, 50, 50), true},
                 {Qt::black, qRgb(75, 25, 10), qRgb(50, 50, 50), false, true},
                 {Qt::black, qRgb(150, 50, 20), qRgb(100, 100, 100), false},
                 {Qt::white, qRgb(150, 50, 20), qRgb(100, 100, 100), false}};
    for (const auto& c : cases)
        for (int engine : {0, 1}) {
            const canvas::engine chosen(engine, c.paper);
            canvas picture;
            picture.image.isCanvas = c.isCanvas;
            picture.image.isWhitePage = c.isWhitePage;
            picture.image.setDrawTrans(fitting(0.01));
            text.paint(&picture.painter, false);
            const std::vector<unsigned int> colors = picture.inner();
            for (const QRgb color : {c.letters, c.name})
                EXPECT_GT(std::ranges::count(colors, color & 0xFFFFFF), 50) << engine << c.isCanvas;
            picture.painter.colorMode = 1;  // around an edited cell
            // In this mode a colour comes back unchanged, also in the cases where the canvas would
            // have lightened or darkened it.
            EXPECT_EQ(picture.painter.letterColor(canvas::red), canvas::red);
        }
    layers::num[3].pen = before;
    layers::calLayerColor();
}

TEST(designPicture, amongManyCellsSmallOnesHaveNoNames) {
    const settings shown;
    setup::displayCellName = true;
    for (bool isCrowded : {true, false})
        for (int size : {500, 3000}) {  // 5 and 30 pixels
            cell top, part;
            part.cellName = "PART";
            part.addBox(0, 0, size, size, 3);
            top.addCellref(&part, {2000, 5000});
            canvas picture;
            picture.image.isCrowded = isCrowded;
            picture.image.setDrawTrans(fitting(0.01));
            top.paint(&picture.painter, false);
            const std::vector<unsigned int> colors = picture.inner();
            const QRgb letters = qRgb(100, 100, 100);
            // Just one of the four cases lacks the name: the cell of 5 pixels in a crowded
            // picture. The grey looked for is the plain one, as the picture is not made a canvas
            // here.
            EXPECT_EQ(std::ranges::count(colors, letters & 0xFFFFFF) > 10, size > 500 || !isCrowded)
                << size << isCrowded;
        }
}

// They are copied to their places and turned there, up to a pixel beside where each would have been drawn.
TEST(designPicture, heapsOfLabelsLookLikeTheirLabels) {
    const settings shown;
    const canvas::engine chosen(1);
    cell part, block;
    fill(&part, 40, 60);
    for (int i = 0; i < 6; i++) part.addText(3, {10 * i, 30}, QString("IN%1").arg(i))->setWidth(-10);
    // 25 columns and 24 rows at a pitch of 100 units, which is one pixel at the scale below, so
    // the labels of neighbours lie on top of each other in a heap.
    for (int i = 0; i < 600; i++) block.addCellref(&part, QPoint(i % 25 * 100, i / 25 * 100));
    for (const char* name : {"OUT", "NOT"}) block.addText(31, {3000, -1000}, name)->setWidth(-10);  // can be read
    block.addText(32, {2400, 1000}, "OVER THE EDGE")->setWidth(-10);
    for (double angle : {0, 37, 200}) {
        cell top;
        for (int x : {3000, 6000}) top.addCellref(&block, QPoint(x, 4000))->rotate(angle);
        // The depth decides between the two ways to be compared, so it has to be set before each
        // picture is painted, not only once.
        setup::depthOfCellrefs = 0;
        const painted heaps(top, 0.01);
        setup::depthOfCellrefs = 9;  // then each is drawn
        const painted single(top, 0.01);
        EXPECT_GT(single.count(), 2000);
        const int few = angle == 0 ? 0 : 20;  // letters follow each other in whole pixels
        EXPECT_LE(strayPixels(heaps, single), few) << angle;
        // The one that can be read stands where it would.
        for (int layer = 0; layer < 30; layer++) layers::num[layer].visible = false;
        // Still painted at depth 9. With layers 0 to 29 hidden, the shapes and labels of the parts
        // are gone and just the block's own texts on layers 31 and 32 are left. Those have to
        // agree in every pixel, even when they are turned.
        const painted wanted(top, 0.01);
        setup::depthOfCellrefs = 0;
        const painted found(top, 0.01);
        for (int layer = 0; layer < 30; layer++) layers::num[layer].visible = true;
        EXPECT_GT(wanted.count(), 30);
        EXPECT_EQ(found.inner(), wanted.inner()) << angle;
    }
}

TEST(designPicture, arraysShowTheTextsOfSingleCells) {
    const settings shown;
    // Each row of the table is one kind of array: dense cells with a label, cells with nothing but
    // labels, tiny cells in great number, texts of negative and positive width, and a single
    // column.
    struct {
        int shapes, texts, size, pitch, columns, rows;
    } const cells[] = {
        {3000, 1, -10, 4500, 3, 3}, {0, 12, -10, 2000, 5, 5}, {9, 1, -8, 100, 61, 61},
        {3000, 1, 900, 4500, 3, 3}, {9, 1, 600, 90, 61, 61},  {3000, 1, -10, 1500, 1, 8},
    };
    for (int engine : {0, 1})
        for (const auto& [shapes, texts, size, pitch, columns, rows] : cells) {
            const canvas::engine chosen(engine);
            cell part, array, singles;
            // 7 and 11 have no factor in common with 800, so the boxes take 800 different places
            // before the first one is used again. 3000 boxes thus lie up to four deep.
            for (int i = 0; i < shapes; i++) part.addBox(i * 7 % 800, i * 11 % 800, 30, 30, 1);
            for (int i = 0; i < texts; i++) part.addText(3, {400 + i, 400}, "ABCD")->setWidth(size);
            for (cell* c : {&array, &singles})
                c->addCellrefArray(&part, {500, 500}, {500 + pitch, 500 + pitch}, columns, rows);
            // Both cells got the same array. Only this one is broken up into single references, so
            // what differs comes from the way arrays are painted.
            singles.flatCellrefArray();
            const painted copies(array, 0.01), each(singles, 0.01);
            EXPECT_GT(each.count(), 300);
            EXPECT_EQ(strayPixels(copies, each), 0) << engine << ' ' << shapes << ' ' << texts << ' ' << size;
        }
}

TEST(designPicture, textsReachIntoItFromTheirPlace) {
    const settings shown;
    cell part, top, array;
    // The text begins 60 pixels to the left of the picture and reaches into it. A decision by its
    // starting point alone would leave it out.
    part.addText(3, {-6000, 9000}, "ABCDEFGH")->setWidth(4000);
    top.addCellref(&part, {0, 0});
    // The second row lies 90000 units higher, 900 pixels beyond the picture, so just the first
    // instance may be seen and the array has to look like the single cell.
    array.addCellrefArray(&part, {0, 0}, {0, 90000}, 1, 2);
    EXPECT_GT(painted(part, 0.01).count(), 300);
    for (cell* c : {&top, &array}) EXPECT_EQ(strayPixels(painted(part, 0.01), painted(*c, 0.01)), 0);
    cell wide;
    // This one begins 300 pixels outside, so that only its end comes into view.
    wide.addText(3, {-30000, 9000}, "WWWWWWWW")->setWidth(4000);
    EXPECT_GT(painted(wide, 0.01).count(), 10) << "the last one";
}

// The next command of the user waits for its end.
TEST(designPicture, anAbortedPaintLeavesWhatWaitsForAThread) {
    struct watched : element {
        void paint(raziveImagePainter*) override { painted = true; }
        bool painted = false;
    };
    canvas c;
    cell top;
    auto* e = new watched;
    top.addElement(e);
    bool stop = false;
    // The address is handed over before the value is set, and the value changes between the
    // rounds; stop must therefore live as long as the image can paint.
    c.image.setPaintAbort(&stop);
    c.image.setMultiThread();
    // The aborted round has to come first, as the element never resets its flag: once painted, it
    // would look painted in the second round, too.
    for (bool aborted : {true, false}) {
        c.image.reset();
        stop = aborted;
        c.painter.delegate(top.firstElement, 1);
        c.image.waitFinished();
        EXPECT_NE(e->painted, aborted);
    }
}

TEST(designPicture, smallCellsBecomeMarksAndFrames) {
    const settings shown;
    const int onePixel = 100;
    // Sizes are in units, 100 to a pixel. A side of 1000 units covers 11 pixels, as both of its
    // end pixels count. The frame of 4000 by 6000 is 41 by 61 pixels, and its outline has 2 * (41
    // + 61) - 4 = 200, since the four corners belong to two sides each.
    struct {
        int width, height, detail, pixels;
    } cases[] = {
        {50, 50, 1, 2},                                                // in full
        {50, 50, 2, 1},       {50, 50, 4, 0},                          // a pixel
        {50, 1000, 2, 11},    {50, 1000, 3, 2},                        // a line, its ends
        {1000, 50, 2, 11},    {1000, 50, 3, 2},   {1000, 1000, 5, 0},  // 20 pixels together
        {4000, 6000, 5, 200}, {4000, 6000, 6, 0},                      // 100: a frame
        {8000, 8000, 6, 0},
    };
    for (const auto& e : cases) {
        cell c;
        c.addBox(QRect(QPoint(1000, 1000 + e.height), QPoint(1000 + e.width, 1000)), 1);
        EXPECT_EQ(painted(c, 1.0 / onePixel, e.detail).count(), e.pixels)
            << e.width << 'x' << e.height << " at " << e.detail;
    }
}

// Large arrays and small cells are put together from pictures of one instance; on whole pixels nobody may see that.
TEST(designPicture, placedCellsLookLikeTheirShapes) {
    const settings shown;
    cell part;
    std::mt19937 random(5);
    // Multiples of 4 stay whole pixels even at the smallest scale of 0.25. The pitches of 32 and
    // 36 units do so too, as 8 and 9 pixels. With fractions, each instance could be rounded
    // differently and the pictures would not have to be equal.
    const auto any = [&](int n) { return int(random() % n) * 4; };
    for (int i = 0; i < 200; i++) {
        const QPoint p(any(3), any(3));
        part.addBox(QRect(p + QPoint(0, 4 + any(5)), p + QPoint(4 + any(4), 0)), i % 20);
    }
    for (const auto& [columns, rows] : {std::pair(2, 2), {9, 7}, {51, 53}})
        for (double scale : {0.25, 0.5, 1.0})
            for (int turn = 0; turn < 4; turn++) {
                cell array, single;
                element* all = array.addCellrefArray(&part, QPoint(-40, -80), QPoint(-8, -44), columns, rows);
                all->rotate(turn * 90);
                if (turn % 2) all->toggleMirrorx();
                // The second point given to the array is the place of its next instance in both
                // directions, so the pitch is -8 + 40 = 32 by -44 + 80 = 36. Each single reference
                // takes over the turn and mirroring of the whole array.
                for (int i = 0; i < columns; i++)
                    for (int j = 0; j < rows; j++)
                        single.addCellref(&part, QPoint(-40 + 32 * i, -80 + 36 * j))->setTrans(all->getTrans());
                constexpr int border = 3;  // cells that reach no farther are left out
                const auto placed = painted(single, scale).inner(border);
                EXPECT_EQ(painted(array, scale).inner(border), placed)
                    << columns << 'x' << rows << " at " << scale << ", turned " << turn;
                // The third way to the same picture is to paint the bare shapes. This dissolves
                // the references, so their own picture has to be taken before.
                single.selectAll();
                single.flatAllSelect();
                EXPECT_EQ(painted(single, scale).inner(border), placed) << "shapes at " << scale << ", turned " << turn;
            }
}

// A printed page is white or black, whatever the canvas is.
TEST(designPicture, arraysHaveTheirColoursOnAnyPaper) {
    const settings shown;
    const QColor before = std::exchange(setup::backgroundColor, QColor(60, 20, 20));
    cell part, array, single;
    for (int i = 0; i < 40; i++) part.addBox(QRect(QPoint(i % 7, 20), QPoint(12, i % 5)), 3);
    array.addCellrefArray(&part, QPoint(0, 0), QPoint(16, 24), 60, 60);
    for (int i = 0; i < 60; i++)
        for (int j = 0; j < 60; j++) single.addCellref(&part, QPoint(16 * i, 24 * j));
    const auto picture = [](cell& c) {
        raziveImage image(98, 98);
        // The paper of this image differs from the background that is set. Copies of an instance
        // that carried the set background with them would show here as rectangles in its colour.
        image.buffer.fill(Qt::black);
        image.setDrawTrans(fitting(0.25));
        c.paint(image.painter.get(), false);
        return image.buffer.copy(4, 4, 90, 90);
    };
    EXPECT_EQ(picture(array), picture(single));
    setup::backgroundColor = before;
}

TEST(designPicture, aDenseArrayHasNoGaps) {
    const settings shown;
    layers::num[1].setStyle(9);
    cell part, array, whole;
    part.addBox(QRect(QPoint(0, 90), QPoint(90, 0)), 1);
    // The pitch is 100 and the box 90, so gaps of 10 units remain, at most 0.3 pixels at the
    // scales below. The last box ends at -30000 + 599 * 100 + 90 = 29990, exactly where the single
    // large box ends.
    array.addCellrefArray(&part, QPoint(-30000, -30000), QPoint(-29900, -29900), 600, 600);
    whole.addBox(QRect(QPoint(-30000, 29990), QPoint(29990, -30000)), 1);
    // Scales at which the pitch is no whole number of pixels, from 0.71 to almost 3, so the
    // instances fall on ever different fractions of a pixel.
    for (const double scale : {0.007085, 0.008689, 0.0093, 0.009956, 0.0167, 0.01993, 0.02725, 0.02997})
        EXPECT_EQ(painted(array, scale).inner(3), painted(whole, scale).inner(3)) << scale;
}

// Instances less than a pixel apart are left out where they cover the same pixels as others.
TEST(designPicture, contactsInAnArrayLookLikeSingleOnes) {
    const settings shown;
    for (int engine : {0, 1, 2}) {
        const canvas::engine chosen(engine);
        // The pitch of 13 by 17 units shrinks from about 4 by 5 pixels to 0.14 by 0.19, where some
        // seven columns share a pixel.
        for (double scale : {0.3, 0.08, 0.011}) {
            cell contact, arrays, singles;
            contact.addBox(3, 4, 11, 9, 1);
            contact.addPolygon({{-5, -2}, {4, -2}, {4, 20}, {-5, 20}, {-5, -2}}, 2);
            for (cell* top : {&arrays, &singles})
                for (int i = 0; i < 40; i++)
                    top->addCellrefArray(&contact, QPoint(i * 71, i * 83), QPoint(i * 71 + 13, i * 83 + 17), 40, 3 + i)
                        ->rotate(i % 4 * 90);
            singles.flatCellrefArray();
            const painted picture(arrays, scale);
            EXPECT_GT(picture.count(), 20);
            EXPECT_EQ(picture.inner(), painted(singles, scale).inner()) << engine << " " << scale;
        }
    }
}

// A file can ask for as many places as there are numbers. Looking at each would take minutes, and all memory.
TEST(designPicture, theLongestRowCostsNoMoreThanItsPixels) {
    const settings shown;
    constexpr int count = 2000000000;
    cell contact, row;
    contact.addBox(0, 0, 2, 9000000, 1);
    // The places run from -1000000000 to 999999999, one unit apart, which still fits an int. At
    // 1e-5 each pixel holds 100000 of them.
    row.addCellrefArray(&contact, QPoint(-count / 2, 0), QPoint(1 - count / 2, 10), count, 1);
    // The row crosses all 98 columns, and 9000000 units are 90 pixels high, so about 8820 pixels
    // are expected.
    EXPECT_GT(painted(row, 1e-5).count(), 8000);
}

// A placed chip can hold more shapes than anybody could paint one by one.
TEST(designPicture, aSelectedChipCostsNoMoreThanItsPixels) {
    const settings shown;
    cell levels[7];
    levels[0].addBox(0, 0, 8, 8, 1);
    // Each level is an array of 20 by 20 of the level below, which makes 400 to the power of 6
    // boxes, about 4 * 10^15. The pitch ends at 10 * 20^6 = 640000000, the size of the whole,
    // which fits an int and sets the scale below.
    int pitch = 10;
    for (int i = 1; i < 7; i++, pitch *= 20)
        levels[i].addCellrefArray(&levels[i - 1], QPoint(0, 0), QPoint(pitch, pitch), 20, 20);
    levels[6].selectAll();
    canvas c;
    c.image.setDrawTrans(fitting(98.0 / pitch));
    levels[6].paintSelect(&c.painter);
    EXPECT_GT(c.count(), 8000);
}

TEST(designPicture, referencesShowContentsDownToTheWantedDepth) {
    const settings shown;
    cell inner, middle, top;
    inner.addBox(QRect(QPoint(10, 50), QPoint(50, 10)), 1);
    layers::num[1].setStyle(9);
    middle.addCellref(&inner, {0, 0});
    top.addCellref(&middle, {0, 0});
    // The box lies two references down. A depth of 0 sets no limit and shows it, 1 stops before it
    // and 2 reaches it.
    for (const auto& [depth, full] : {std::pair(0, true), {1, false}, {2, true}}) {
        setup::depthOfCellrefs = depth;
        EXPECT_EQ(painted(top, 1).drawn(30, 68), full) << depth;
    }
    setup::displayCells = false;
    EXPECT_FALSE(painted(top, 1).drawn(30, 68));
    // With cells switched off their inside stays empty, but the left edge at x = 10 is still drawn
    // as part of a frame.
    EXPECT_TRUE(painted(top, 1).drawn(10, 68));
}

// --- close-ups of large cells

namespace {

// A design of 12000 random elements that edits itself at random and paints the current cell in two
// ways. Everything depends on the seed, so a failing round comes back with the same seed. The
// caller sets the view and has painted() and paintedPlain() compared.
struct largeCell : layoutDesign {
    static constexpr int side = 100000;
    std::mt19937 random;
    cell* part = addCell("part");
    canvas picture{300, 200};

    explicit largeCell(unsigned seed) : random(seed) {
        part->addBox(0, 0, 700, 400, 3);
        part->addText(4, {600, 300}, "inside")->setWidth(300);
        for (int i = 0; i < 12000; i++) add();
        currentCell->deselectAll();
        picture.image.setMultiThread();
    }
    int any(int n) { return int(random() % unsigned(n)); }
    QPoint place(int within = side) { return {any(within), any(within)}; }
    void add() {
        const QPoint p = place(), q = p + place(1500);
        // Of 60 kinds one is a reference, one an array and one a text, 7 are paths, 20 polygons
        // and 30 boxes. The rare kinds still occur some 200 times each among 12000.
        const int layer = any(20), kind = any(60);
        if (kind == 0)
            currentCell->addCellref(part, p)->rotate(any(8) * 45);
        else if (kind == 1)
            currentCell->addCellrefArray(part, p, p + QPoint(4000, 3000), 1 + any(4), 1 + any(4));
        else if (kind == 2) {
            element* text = currentCell->addText(layer, p, "some text");
            // Widths of either sign are wanted, and 0 is possible from both sides.
            text->setWidth(any(2) ? -any(40) : any(4000));
            text->setPresentation(any(11));
        } else if (kind < 10) {
            element* path = currentCell->addPath({p, q, any(2) ? QPoint(p.x(), q.y()) : place(3000) + p}, layer);
            path->setWidth(any(900));
            path->setCap(any(3));
        } else if (kind < 30)
            currentCell->addPolygon({p, q, {p.x() - any(900), q.y()}, p}, layer);
        else
            currentCell->addBox(QRect(QPoint(p.x(), q.y() + 1), QPoint(q.x() + 1, p.y())), layer);
    }
    void selectSome() {
        // The window is at most half as wide as the cell and sometimes only a fiftieth of it, so
        // selections range from a few elements to many.
        const QPoint p = place(), q = p + place(side / (2 + any(50)));
        currentCell->deselectAll();
        currentCell->fSelect(QRect(QPoint(p.x(), q.y()), QPoint(q.x(), p.y())));
        currentCell->cSelect(QRect(QPoint(p.x(), q.y()), QPoint(q.x(), p.y())));
    }
    void act() {
        const auto select = [&](auto work) { selectInDesign(*this, work, {}); };
        const auto change = [&](auto work) { changeCurrentCell(*this, work, {}); };
        // One case in nine selects everything and changes nothing. In the others a new selection
        // comes first, as moving and deleting work on it; two of nine then move, one each deletes,
        // adds or undoes, and three leave it at the selection.
        const int kind = any(9);
        if (kind == 0) return select([&] { currentCell->selectAll(); });
        select([&] { selectSome(); });
        if (kind < 3) change([&] { currentCell->moveSelect(place(3000)); });
        if (kind == 3) change([&] { currentCell->deleteSelect(); });
        if (kind == 4) change([&] { add(); });
        if (kind == 5) changeWithoutUndo(*this, [&] { undo(); }, {});
    }
    // Shapes have to be finished before the selection is painted over them, and the selection
    // before the pixels are read. The border is included here, as both pictures come from the same
    // canvas.
    std::vector<unsigned int> painted() {
        picture.image.reset();
        currentCell->paint(&picture.painter, true);
        picture.image.waitFinished();
        currentCell->paintSelect(&picture.painter);
        picture.image.waitFinished();
        return picture.inner(0);
    }
    std::vector<unsigned int> paintedPlain() {  // as if nothing were known of the cells
        // The rows are taken out of each cell and kept alive here while the picture is painted
        // without them. They go back in the order of the same walk, so no cell may be added or
        // removed in between. The assignment also replaces what the painting may have stored
        // meanwhile.
        std::vector<std::shared_ptr<const rowsOfCell>> known;
        for (cell* c : cellWalk(firstCell)) known.push_back(c->rows.exchange(nullptr));
        const std::vector<unsigned int> whole = painted();
        auto next = known.begin();
        for (cell* c : cellWalk(firstCell)) c->rows = *next++;
        return whole;
    }
};

}  // namespace

TEST(designPicture, closeUpsLackNothing) {
    setup::init();  // or the first design would load the stored settings over these
    const settings shown;
    setup::displayCellName = setup::displayCellOrigin = true;
    // Lowered, so that a cell of this size has rows that are known; put back at the end, as it
    // holds for all designs.
    const int usual = std::exchange(knownRows::length, 256);
    int known = 0;
    for (int engine : {0, 1, 2}) {
        const canvas::engine chosen(engine);
        largeCell d(engine + 1);
        for (int round = 0; round < 15; round++) {
            d.act();
            // Has to follow each edit, so that the quick picture can use rows that fit the changed
            // cell.
            knownRows::found(d.currentCell);
            for (int i = 0; i < 4; i++) {
                // The scale runs from 1 down to exp(-5.9) = 0.0027, from a close-up of 300 units
                // to almost the whole cell of 100000. Three views of four are straight, the rest
                // is turned by any whole degree.
                strans view = fitting(std::exp(-d.any(60) / 10.0));
                view.rotate(d.any(4) ? 0 : d.any(360));
                view.translate(-d.any(d.side), -d.any(d.side));
                d.picture.image.setDrawTrans(view);
                const std::vector<unsigned int> whole = d.paintedPlain();
                // Counts the views in which rows were known. Otherwise the plain picture would be
                // compared with itself. There are 3 * 15 * 4 = 180 views, and more than 150 must
                // count.
                known += !knownRows(d.currentCell).empty();
                ASSERT_TRUE(d.painted() == whole) << "engine " << engine << ", " << round << ", " << i;
            }
        }
    }
    knownRows::length = usual;
    EXPECT_GT(known, 150);
}

// The cell was in use before, so that it is known where its shapes lie.
TEST(designPicture, closeUpsOfPlacedCellsLackNothing) {
    const settings shown;
    const int usual = std::exchange(knownRows::length, 256);
    int known = 0;
    for (int engine : {1, 2}) {
        const canvas::engine chosen(engine);
        largeCell d(engine);
        // The cell that has just been filled becomes the one that is placed. It is not the small
        // part inside the design, which goes by the same name.
        cell *const part = d.currentCell, *const top = d.addCell("top");
        top->addCellref(part, QPoint(0, 0));
        top->addCellref(part, QPoint(d.side, d.side / 3))->rotate(90);
        top->addCellrefArray(part, QPoint(0, d.side), QPoint(d.side, 2 * d.side), 3, 2);
        d.act();
        // Called while the filled cell is still the current one, as the switch to the top cell
        // follows. The top cell then gets its own call.
        knownRows::found(d.currentCell);
        // The current cell may be exchanged only under the lock, which ends with this statement
        // and so is free again when painting begins.
        if (const commandLock lock(d, commandLock::changing); lock) d.setCell(top);
        knownRows::found(d.currentCell);
        for (int i = 0; i < 60; i++) {
            strans view = fitting(std::exp(-d.any(60) / 10.0));
            view.rotate(d.any(4) ? 0 : d.any(360));
            view.translate(-d.any(2 * d.side), -d.any(2 * d.side));
            d.picture.image.setDrawTrans(view);
            const std::vector<unsigned int> whole = d.paintedPlain();
            known += !knownRows(part).empty();
            ASSERT_TRUE(d.painted() == whole) << "engine " << engine << ", " << i;
        }
    }
    knownRows::length = usual;
    EXPECT_GT(known, 100);
}

// Where the last shape covers the others, much is left out when it is known where the shapes lie.
TEST(designPicture, onlyWhatIsCoveredIsLeftOut) {
    const settings shown;
    const canvas::engine chosen(0);
    const int usual = std::exchange(knownRows::length, 256);
    largeCell d(4);
    cell *const part = d.addCell("shapes"), *const top = d.addCell("top");
    const auto any = [&d] { return d.place(); };
    for (int i = 0; i < 30000; i++) {
        const QPoint p = any(), q = p + d.place(1500);
        const int layer = i % 7;
        if (i % 5 == 0)
            part->addPath({p, q, any() / 30 + p}, layer)->setWidth(d.any(900));
        else if (i % 5 == 1)
            part->addPolygon({p, q, {p.x() - d.any(900), q.y()}, p}, layer);
        else
            part->addBox(p.x(), p.y(), d.any(900), d.any(900), layer);
        // A reference amid the shapes: 9001 of them come before it and the rest after, so it has
        // to keep its place in the order and may neither cover all nor be covered by all.
        if (i == 9000) part->addCellref(d.part, any());
    }
    // The first six are turned by right angles, the last two by 33 degrees; every second one is
    // mirrored, and from k = 5 on they are also smaller. The rows of the part have to be followed
    // through each of these.
    for (int k = 0; k < 8; k++) {
        cellref* const r = top->addCellref(part, any() * 3);
        if (k % 2) r->toggleMirrorx();
        r->rotate(k < 6 ? 90 * k : 33);
        if (k > 4) r->scale(0.4);
    }
    // Every layer gets its own colour, so a pixel tells which layer is in front. The largest sum
    // is 0xFFB31D86, which leaves the alpha untouched.
    for (int i = 0; i < 7; i++) layers::layerColor[i] = 0xFF102030u + unsigned(i) * 0x1B2A39;
    for (const auto& [c, scale] : {std::pair(part, 0.002), {top, 0.0005}}) {
        if (const commandLock lock(d, commandLock::changing); lock) d.setCell(c);
        knownRows::found(d.currentCell);
        for (int i = 0; i < 20; i++) {
            strans view = fitting(scale * std::exp(-d.any(10) / 10.0));
            view.rotate(d.any(4) ? 0 : d.any(360));
            view.translate(d.any(d.side / 10), -d.any(d.side / 10));
            d.picture.image.setDrawTrans(view);
            const std::vector<unsigned int> whole = d.paintedPlain();
            // If the rows were not known, both pictures would be made the plain way and their
            // equality would prove nothing.
            ASSERT_FALSE(knownRows(part).empty());
            ASSERT_TRUE(d.painted() == whole) << c->cellName.toStdString() << ", " << i;
        }
    }
    layers::calLayerColor();
    knownRows::length = usual;
}

// Where the last shape covers the others, which one that is depends on where the cell lies between the pixels.
TEST(designPicture, cellsOfAPixelShowTheColoursOfTheirShapes) {
    const settings shown;
    const canvas::engine chosen(0);
    // Seen through inner(), which drops the alpha, the three layers are pure blue, green and red.
    for (int i = 0; i < 3; i++) layers::layerColor[i] = 0xFF0000FFu << 8 * i;
    std::mt19937 random(5);
    cell part, top, flat;
    const auto any = [&random](int n) { return int(random() % unsigned(n)); };
    for (int i = 0; i < 300; i++) part.addBox(any(950), any(950), 50, 50, i % 3);
    // The pitch of 1000 units is less than a pixel at each scale below, so a pixel holds one or
    // more whole cells of 300 boxes.
    for (int i = 0; i < 2500; i++) top.addCellref(&part, QPoint(i % 50 * 1000, i / 50 * 1000));
    std::vector<element*> shapes;
    for (element* placed : top.elements())
        for (element* e : part.elements()) {
            shapes.push_back(e->copy());
            shapes.back()->move(placed->getPoints().at(0));
        }
    // addElement() puts an element in front of those already there. Adding them from the last to
    // the first therefore restores the order in which the placed cells show their shapes.
    std::reverse(shapes.begin(), shapes.end());
    for (element* e : shapes) flat.addElement(e);  // in front of the others
    // Only the number of pixels in each colour is compared, not where they are, since a cell as
    // small as a pixel may come out a little differently in single places.
    const auto colours = [](const painted& p) {
        std::map<unsigned int, int> found;
        for (const unsigned int c : p.inner()) found[c]++;
        return found;
    };
    for (double scale : {0.00045, 0.00085, 0.00097}) {
        // Not const, as looking up a colour that is missing adds it with 0. A colour that only the
        // placed cells show is thus held against 0 and must stay below the tolerance, too.
        std::map<unsigned int, int> truth = colours(painted(flat, scale));
        EXPECT_GE(truth.size(), 3u);
        for (const auto& [colour, count] : colours(painted(top, scale)))
            EXPECT_NEAR(count, truth[colour], 300) << scale << " " << std::hex << colour;
    }
    layers::calLayerColor();
}

TEST(designPicture, aPlacedCellMayShowNothingBetweenItsShapes) {
    const settings shown;
    const int usual = std::exchange(knownRows::length, 256);
    layoutDesign d;
    cell *const part = d.currentCell, *const top = d.addCell("top");
    // The shapes form two slanting columns, one ending at x 4048 and the other beginning at
    // 100001. The view below shows about 1000 units from x 50000 on, inside the extent of the cell
    // but far from both.
    for (int i = 0; i < 4000; i++) part->addBox(i % 2 * 100000 + i, i, 50, 50, 1);
    top->addCellref(part, QPoint(0, 0));
    knownRows::found(d.currentCell);
    if (const commandLock lock(d, commandLock::changing); lock) d.setCell(top);
    knownRows::found(d.currentCell);
    canvas c;
    c.image.setMultiThread();
    strans view = fitting(0.1);
    view.translate(-50000, 0);
    c.image.setDrawTrans(view);
    EXPECT_FALSE(knownRows(part).empty());
    top->paint(&c.painter, true);
    c.image.waitFinished();
    for (int y = 0; y < 100; y++)
        for (int x = 0; x < 100; x++) ASSERT_FALSE(c.drawn(x, y));
    knownRows::length = usual;
}

// --- the canvas

namespace {

// A real drawing field on the screen, of a fixed size, so that tests can reckon with its middle at
// (150, 100).
struct shownDesign : drawingField {
    shownDesign() {
        resize(300, 200);
        checkDrawingSize();
        setup::showGrid = false;
        show();  // grab() resizes what is hidden, and that begins another paint
    }
    QImage picture() {
        paint();
        // paint() just begins the picture in the thread. Without the wait grab() would take
        // whatever was shown before.
        paintThread->wait();
        return grab().toImage();
    }
};

}  // namespace

TEST(canvasPicture, liesUnderTheMarksOfTheMouse) {
    const settings shown;
    shownDesign d;
    d.currentCell->addBox(QRect(QPoint(0, 20), QPoint(40, 0)), 1);
    d.setView(2, 20, 10);
    const QImage picture = d.picture();
    const QColor paper = picture.pixelColor(5, 5);
    // Works on a copy of the transform; the shift by one pixel leads from the painted image to the
    // place where the field shows it.
    strans view = d.paintThread->viewTrans;
    view.matrix.dx += 1;
    view.matrix.dy += 1;
    const QPoint corner = view.mapDraw(QPoint(0, 0));
    EXPECT_NE(picture.pixelColor(corner), paper);
    EXPECT_EQ(picture.pixelColor(corner + QPoint(-1, 1)), paper);
    // The view has (20, 10) in the middle. The origin lies 20 units to the left and 10 below, so
    // at 150 - 40 = 110 and 100 + 20 = 120, and the shift adds one to each.
    EXPECT_EQ(corner, QPoint(111, 121));  // 2 pixels per unit about the middle (150, 100)
}

TEST(canvasPicture, waitsWhileAChangeHasTheDesign) {
    shownDesign d;
    d.currentCell->addBox(QRect(QPoint(0, 20), QPoint(40, 0)), 1);
    d.setView(2, 20, 10);
    const QImage before = d.picture();
    ASSERT_TRUE(d.mutexChangeTryLock());
    // The box is in the design now, but the thread can't have the design while the change holds
    // it, so the next picture must still be the old one.
    d.currentCell->addBox(QRect(QPoint(-20, 30), QPoint(60, -10)), 1);
    EXPECT_EQ(d.picture(), before);
    d.mutexChangeUnlock();
    EXPECT_NE(d.picture(), before);
}

// Also what a change ends that leaves all as it was.
TEST(canvasPicture, isPaintedWhenTheDesignIsFreeAgain) {
    const settings shown;
    shownDesign d;
    fill(d.currentCell, 300'000, 100'000);
    d.resize(400, 300);
    d.setView(0.002, 50'000, 50'000);
    const auto painted = [&d] {
        while (d.paintThread->isRunning()) QApplication::processEvents();
        return d.grab().toImage();
    };
    d.setDetailLevelAll();
    const QImage whole = painted();
    const auto isWhole = [&] {  // but for single pixels, where threads have met
        const QImage now = painted();
        int others = 0;
        for (int y = 0; y < now.height(); y++)
            for (int x = 0; x < now.width(); x++) others += now.pixel(x, y) != whole.pixel(x, y);
        return others < 200;
    };
    // Two orders are tried. With true the paint is begun just before the change takes the design;
    // with false the view changes while the design is taken, after another view was painted
    // completely. Nothing in the design is altered in either case.
    for (const bool begins : {false, true}) {
        d.setView(begins ? 0.002 : 0.001, 50'000, 50'000);
        if (!begins) painted();
        ASSERT_TRUE(d.mutexChangeTryLock());
        if (!begins) d.setView(0.002, 50'000, 50'000);
        QApplication::processEvents();
        d.mutexChangeUnlock();
        QElapsedTimer clock;
        clock.start();
        while (!isWhole() && clock.elapsed() < 20'000) QApplication::processEvents();
        EXPECT_TRUE(isWhole()) << begins;
    }
}

// A source that paints nothing but can be held: begun gets a permit when a paint has been entered,
// mayEnd lets it go on, and ended counts those that are through. The count is atomic, as the test
// reads it from another thread.
struct slowSource : paintSource {
    bool lockForPainting() override { return true; }
    void unlockAfterPainting() override {}
    void paint(paintPixmapThread&) override {
        begun.release();
        // The limit of 3 seconds keeps a test from hanging. It also reveals a call that waits for
        // the paint: it would return only after the limit, when ended is no longer 0.
        mayEnd.tryAcquire(1, 3000);
        ended++;
    }
    void paintWhole(drawpixmap&) override {
        begun.release();
        mayEnd.tryAcquire(1, 3000);
        ended++;
    }
    QSemaphore begun, mayEnd;
    std::atomic<int> ended = 0;
};

// The GUI thread has other things to do until a paint has stopped.
TEST(canvasPicture, isBegunAnewWithoutAWait) {
    auto source = std::make_unique<slowSource>();
    // The source moves into the picture below, so this reference is good only as long as the
    // picture lives.
    slowSource& s = *source;
    paintPixmapThread picture(std::move(source), 0, 0, 1);
    picture.startPaint();
    s.begun.acquire();
    picture.startPaint();
    // Both requests arrive while the first paint is held. They count as one, so two paints are
    // expected at the end rather than three.
    picture.startPaint();
    EXPECT_EQ(s.ended, 0);
    // More permits than needed, so that a surplus third paint would end quickly and show in the
    // count.
    s.mayEnd.release(3);
    picture.wait();
    EXPECT_EQ(s.ended, 2);
}

TEST(canvasPicture, goesOnWhileAnotherThreadMakesAWholeOne) {
    auto source = std::make_unique<slowSource>();
    slowSource& s = *source;
    paintPixmapThread picture(std::move(source), 0, 0, 1);
    // Declared after the picture, so it is joined before the picture is destroyed.
    std::jthread other([&picture] { picture.wholePicture(); });
    s.begun.acquire();
    picture.abortPaint();
    picture.fit(QSize(30, 20), 1);
    // Still 0, so neither of the two calls above has waited for the other thread.
    EXPECT_EQ(s.ended, 0);
    s.mayEnd.release();
}

TEST(canvasPicture, staysUntilTheNextOneHasTheDesign) {
    struct takenSource : slowSource {
        bool lockForPainting() override {
            // Reports each attempt to get the design, holds it until the test allows it to end,
            // and then fails. A paint is therefore never entered.
            begun.release();
            mayEnd.acquire();
            return false;
        }
    };
    auto source = std::make_unique<takenSource>();
    takenSource& s = *source;
    paintPixmapThread picture(std::move(source), 0, 0, 1);
    const QSignalSpy shown(&picture, &paintPixmapThread::updateRequest);
    // This permit lets the first attempt fail at once. The second one finds none and is held in
    // the middle, where the test wants it.
    s.mayEnd.release();
    picture.startPaint();
    picture.wait();
    picture.startPaint();
    s.begun.acquire(2);
    picture.updates();  // as its timer does
    EXPECT_EQ(shown.count(), 0);
    // The held attempt has to be let go before the picture is destroyed, or its thread could not
    // end. There is no time limit in this source.
    s.mayEnd.release(2);
}

TEST(canvasPicture, needsNoThreads) {
    const auto picture = [] {
        shownDesign d;
        fill(d.currentCell, 20'000, 100'000);
        d.setView(0.002, 50'000, 50'000);
        return d.picture();
    };
    const auto compare = [&] {
        // The usual picture has to be made first, while threads can still be started.
        const QImage usual = picture();
        refuseThreads();
        _exit(picture() == usual ? 0 : 1);
    };
    // The comparison runs in a process of its own, so threads are refused there alone and the
    // tests that follow still have theirs. The exit code carries the result back.
    EXPECT_EXIT(compare(), testing::ExitedWithCode(0), "");
}

TEST(canvasPicture, followsTheViewBeforeItIsPainted) {
    shownDesign d;
    for (int i = 0; i < 8; i++) d.currentCell->addBox(QRect(QPoint(5 * i, 3 * i + 20), QPoint(5 * i + 10, i)), i);
    d.setView(2, 20, 10);
    const QImage before = d.picture();
    ASSERT_TRUE(d.mutexChangeTryLock());
    d.paintThread->move(30, 20);
    // No new paint can get the design, so the old picture is shown shifted: its pixel (0, 0) now
    // lies at (30, 20). Only the piece that was visible before can be compared.
    EXPECT_EQ(d.picture().copy(30, 20, 200, 150), before.copy(0, 0, 200, 150));
    d.mutexChangeUnlock();
}

TEST(canvasPicture, showsWhatIsAddedInPlaceWhereverTheCellLies) {
    shownDesign d;
    cell* part = d.addCell("part");
    cellref* here = d.currentCell->addCellref(part, QPoint(0, 0));
    d.currentCell->addCellref(part, QPoint(60, 0));
    d.setView(2, 20, 10);
    d.EIP_Down(here);
    d.picture();
    // The cell under edit is placed twice, so the box has to appear at both places. What is shown
    // after the addition must equal a picture that is painted anew.
    ASSERT_TRUE(addToDesign(d, [&] { return part->addBox(QRect(QPoint(0, 20), QPoint(20, 0)), 1); }, {}));
    d.paintThread->wait();
    const QImage shown = d.grab().toImage();
    EXPECT_EQ(shown, d.picture());
}

// Painting it takes long, as anything does on a busy machine.
struct slowBox : box {
    using box::box;
    // Leaves no pixels, so it costs time without changing what a finished picture looks like.
    void paint(raziveImagePainter*) override { std::this_thread::sleep_for(std::chrono::milliseconds(250)); }
};

// What a picture leaves out for its speed comes back by itself, also where no picture is quick.
TEST(canvasPicture, lacksNoShapeInTheEnd) {
    const settings shown;
    for (const bool busy : {false, true}) {
        shownDesign d;
        const auto add = [&d](element* e) { d.currentCell->addElement(e); };
        // 504 boxes of 0.2 pixels, 10 pixels apart, so that none can hide behind another when they
        // are left out.
        for (int x = 0; x < 2800; x += 100)
            for (int y = 0; y < 1800; y += 100) add(new box(QRect(QPoint(x, y + 2), QPoint(x + 2, y)), 1));
        if (busy) add(new slowBox(QRect(QPoint(0, 2), QPoint(2, 0)), 1));
        d.setView(0.1, 1400, 900);
        const auto picture = [&d] { return d.paintThread->latest().toImage(); };
        d.picture();
        const QImage whole = picture();
        d.setDetailLevel5();
        d.paintThread->wait();
        // Shows that the lower detail really leaves something out; otherwise there would be
        // nothing that could come back.
        ASSERT_NE(picture(), whole) << "each shape is smaller than a pixel";
        // 0 leaves the choice to the field, which begins with what is quick and has to complete it
        // by itself.
        d.detailLevel = 0;
        d.paint();
        const QDeadlineTimer end(20000);
        while (picture() != whole && !end.hasExpired()) QApplication::processEvents(QEventLoop::AllEvents, 20);
        EXPECT_TRUE(picture() == whole) << busy;
    }
}

// Also while the view moves on before any picture is complete. All else stays.
TEST(canvasPicture, losesWhatIsHidden) {
    const settings shown;
    shownDesign d;
    d.currentCell->addBox(QRect(QPoint(0, 800), QPoint(1000, 0)), 1);
    d.currentCell->addBox(QRect(QPoint(1500, 800), QPoint(2500, 0)), 2);
    d.currentCell->addElement(new slowBox(QRect(QPoint(0, 2), QPoint(2, 0)), 2));
    d.setView(0.1, 1250, 400);
    // Compares 5 by 5 pixels around an edge of a box with a piece of bare paper in the corner. At
    // an edge the piece holds box and paper at once, so it differs from the corner as long as the
    // box is shown.
    const auto isSeen = [&d](int x) {
        const QImage picture = d.grab().toImage();
        const QPoint edge = d.paintThread->viewTrans.mapDraw(QPoint(x, 400));
        return picture.copy(QRect(edge - QPoint(2, 2), QSize(5, 5))) != picture.copy(0, 0, 5, 5);
    };
    d.picture();
    EXPECT_TRUE(isSeen(1000) && isSeen(1500));
    layers::num[1].visible = false;
    d.paint();
    const QDeadlineTimer end(5000);
    // The view goes 10 pixels to and fro every 50 milliseconds. The slow box alone takes 250, so
    // no picture is complete before the next step, and the hidden layer has to vanish all the
    // same.
    for (int step = 1; isSeen(1000) && !end.hasExpired(); step = -step) {
        d.scroll(10 * step, 0);
        const QDeadlineTimer next(50);
        while (!next.hasExpired()) QApplication::processEvents();
        EXPECT_TRUE(isSeen(1500));
    }
    EXPECT_FALSE(isSeen(1000));
    layers::num[1].visible = true;
}

TEST(canvasPicture, choosesItsDetailFromTheDesign) {
    shownDesign d;
    d.currentCell->addBox(QRect(QPoint(0, 20), QPoint(40, 0)), 1);
    // Atomic, as the function is called in whichever thread sends the signal. -1 is no level, so a
    // signal that never comes fails the test.
    std::atomic<int> level = -1;
    QObject::connect(&d, &drawingField::detailedLevelChanged, [&level](quint8 l) { level = l; });
    // A value that no choice would leave in place: after the paint the field must be back at 0,
    // and the signal must report 1, full detail, for a design of one box.
    d.detailLevel = 99;
    d.picture();
    EXPECT_EQ(level, 1);
    EXPECT_EQ(d.detailLevel, 0);
}
