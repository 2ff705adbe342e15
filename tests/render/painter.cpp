/*
 * Holds a painter of lines, polygons, boxes, curves and marks to pixels that are known beforehand
 * or come from another way of drawing the same shape. Random shapes are compared with Qt's own
 * point test, with the polygon of a box or with a plain outline, and their fixed seeds make a
 * failing round come back at the next run. Many tests draw through the painter of a canvas and ask
 * the canvas for its pixels; others use a drawpixmap, which is prepared and reset before drawing.
 */
#include "render/canvas.h"

#include "database/polygon.h"
#include "render/drawpixmap.h"

#include <gtest/gtest.h>

#include <random>

namespace {

constexpr unsigned int solid = 9, edgesOnly = 40;

pointArray closed(pointArray p) {
    p.append(p.at(0));
    return p;
}

}  // namespace

TEST(painter, patternsLieOnThePictureNotOnTheShape) {
    // The boxes begin 3 columns apart, yet the inner columns drawn are 16, 24 and 32 in both. A
    // pattern that began at the shape would move along with it.
    for (int left : {10, 13}) {
        canvas c;
        const pointArray box = closed({{left, 10}, {left + 30, 10}, {left + 30, 30}, {left, 30}});
        c.painter.drawPolygon(&box, canvas::red, 24);  // every eighth column
        for (int x = left; x <= left + 30; x++)
            for (int y = 10; y <= 30; y++) {
                const bool edge = x == left || x == left + 30 || y == 10 || y == 30;
                ASSERT_EQ(c.drawn(x, y), edge || x % 8 == 0) << x << ' ' << y;
            }
    }
}

TEST(painter, fillsWhatTheOutlineHoldsAnOddNumberOfTimes) {
    canvas c;
    pointArray star;
    for (int i = 0; i <= 5; i++) {
        // Steps of 144 degrees visit every second of five tips, and the sixth point falls on the
        // first again. The middle is enclosed twice, an even number, and stays empty; the tips at
        // (50, 95) and (92, 63) are enclosed once.
        const double a = (90 + i * 144) * M_PI / 180;
        star.append(QPoint(50 + int(45 * std::cos(a)), 50 + int(45 * std::sin(a))));
    }
    c.painter.drawPolygon(&star, canvas::red, solid);
    EXPECT_FALSE(c.drawn(50, 50));
    EXPECT_TRUE(c.drawn(50, 85));
    EXPECT_TRUE(c.drawn(85, 62));
    EXPECT_FALSE(c.drawn(85, 85));
}

// Edge pixels are left to the lines; all others have to agree with the middle of the pixel.
TEST(painter, fillsPolygonsWhereverTheyLie) {
    std::mt19937 random(7);
    for (int round = 0; round < 3000; round++) {
        canvas c(40, 30), edges(40, 30);
        pointArray p;
        // From 3 to 7 corners, often outside the 40 by 30 view. The cast comes before the
        // subtraction, as an unsigned difference would wrap round below zero.
        for (int i = 3 + random() % 5; i > 0; i--) p.append(QPoint(int(random() % 90) - 25, int(random() % 70) - 20));
        p = closed(p);
        c.painter.drawPolygon(&p, canvas::red, solid);
        edges.painter.drawPolygon(&p, canvas::red, edgesOnly);
        for (int y = 1; y < 31; y++)
            for (int x = 1; x < 41; x++) {
                bool nearEdge = false;
                for (int dy = -1; dy <= 1; dy++)
                    for (int dx = -1; dx <= 1; dx++) nearEdge = nearEdge || edges.drawn(x + dx, y + dy);
                if (nearEdge) continue;
                ASSERT_EQ(c.drawn(x, y), p.containsPoint(QPoint(x, y), Qt::OddEvenFill))
                    << round << ": " << x << ' ' << y;
            }
        const std::vector<unsigned int> once = c.inner();
        c.painter.drawPolygon(&p, canvas::red, solid);
        ASSERT_EQ(c.inner(), once) << "the first fill left something behind";
    }
}

TEST(painter, boxesLookLikeTheirPolygons) {
    std::mt19937 random(3);
    for (int round = 0; round < 3000; round++) {
        const auto any = [&](int n) { return int(random() % n); };
        const QPoint a(any(90) - 25, any(70) - 20), b(any(90) - 25, any(70) - 20);
        canvas quick(40, 30), plain(40, 30);
        // The two shifts make the middle of the view, (20, 15), the point about which the box is
        // turned and enlarged.
        strans turned;
        turned.translate(20, 15);
        turned.rotate(any(4) * 90);
        turned.scale(1 + any(3) * 0.37);
        turned.translate(-20, -15);
        const pointArray outline = closed({a, {a.x(), b.y()}, b, {b.x(), a.y()}});
        const unsigned int fill = any(42);
        quick.image.setDrawTrans(turned);
        plain.image.setDrawTrans(turned);
        quick.painter.drawBox(a, b, canvas::red, fill);
        plain.painter.drawPolygon(&outline, canvas::red, fill);
        ASSERT_EQ(quick.inner(), plain.inner()) << round << " style " << fill;
    }
}

TEST(painter, tinyPolygonsLookLikeTheirOutlines) {
    layers::calLayerColor();
    strans small;
    // The corners are at most 94 units, here 0.94 pixels, from the first one. Such a polygon has
    // to leave the same pixels as its first corner and its outline drawn separately.
    small.scale(0.01);
    for (int engine : {0, 1, 2}) {
        const canvas::engine chosen(engine);
        canvas shapes(40, 30), outlines(40, 30);
        for (canvas* c : {&shapes, &outlines}) c->image.setDrawTrans(small);
        // Seeded anew for each engine, so that all three get the same polygons.
        std::mt19937 random(5);
        for (int round = 0; round < 3000; round++) {
            const QPoint corner(int(random() % 4600) - 300, int(random() % 3600) - 300);
            pointArray p{corner};
            for (int i = 0; i < 4; i++) p.append(corner + QPoint(int(random() % 95), int(random() % 95)));
            const pointArray outline = closed(p);
            const short layer = 1 + round % 5;
            const unsigned int color = shapes.painter.getColor(layer);
            polygon(storedPoints(outline), layer, 0).paint(&shapes.painter);
            outlines.painter.drawPixel(corner, color);
            outlines.painter.drawPolygon(&outline, color, layers::at(layer).getStyle());
            ASSERT_EQ(shapes.inner(0), outlines.inner(0)) << round << " engine " << engine;
        }
    }
}

// Halfway points are what could differ: at x = 11 the line is at 10.5, at x = 13 at 11.5. Both
// directions must take the greater row, 11 and 12.
TEST(painter, linesAreTheSameInBothDirections) {
    canvas there, back;
    there.painter.drawLine({10, 10}, {14, 12}, canvas::red);
    back.painter.drawLine({14, 12}, {10, 10}, canvas::red);
    for (QPoint p : {QPoint(10, 10), QPoint(11, 11), QPoint(12, 11), QPoint(13, 12), QPoint(14, 12)})
        EXPECT_TRUE(there.drawn(p.x(), p.y()));
    EXPECT_EQ(there.count(), 5);
    EXPECT_EQ(there.inner(), back.inner());
}

TEST(painter, pixelsJoinAsTheSettingsSay) {
    // Two colours fall on one pixel. With engine 1, red and green become yellow over black, while
    // yellow and cyan keep only their common green over white; a dark paper's blue of 133 stays as
    // 0x85. With engine 2 the greater top byte wins in either order, 5 over 3. Engine 0 shows the
    // later colour.
    struct {
        int engine;
        QColor paper;
        unsigned int first, second, expected;
    } cases[] = {
        {1, Qt::black, 0xFFFF0000, 0xFF00FF00, 0xFFFFFF00},
        {1, Qt::white, 0xFFFFFF00, 0xFF00FFFF, 0xFF00FF00},
        {1, QColor(134, 133, 133), 0xFFFF0000, 0xFF00FF00, 0xFFFFFF85},  // still dark
        {2, Qt::white, 0x05102030, 0x03FFFFFF, 0x05102030},
        {2, Qt::white, 0x03FFFFFF, 0x05102030, 0x05102030},
        {0, Qt::white, 0x05102030, 0x03FFFFFF, 0x01FFFFFF},  // of the first part of the picture
    };
    for (const auto& e : cases) {
        const canvas::engine chosen(e.engine, e.paper);
        canvas c;
        for (unsigned int color : {e.first, e.second}) c.painter.drawPixel({20, 20}, color);
        EXPECT_EQ(c.at(20, 20), e.expected) << e.engine;
    }
}

TEST(painter, aPictureFollowsNewSettings) {
    const canvas::engine dark(1, Qt::black);
    drawpixmap picture(50, 50, 0, 0, 1);
    // The paper turns white after the picture was made for black. Red shows only if the picture
    // adopts the rule for white; joined as on black, it would be lost in the white.
    setup::backgroundColor = Qt::white;
    picture.drawPrepare();
    picture.reset();
    picture.painter->drawPixel({10, -10}, canvas::red);
    EXPECT_EQ(picture.getImage().pixel(12, 12), canvas::red);
}

TEST(painter, aScaledDisplayGetsAllItsPixels) {
    drawpixmap picture(150, 75, 10, -5, 1);
    picture.pixelRatio = 1.5;
    EXPECT_EQ(QSize(picture.viewWidth(), picture.viewHeight()), QSize(100, 50));
    EXPECT_EQ(picture.getVisibleRect(), QRect(QPoint(-10, 5), QPoint(90, -45)));
    picture.drawPrepare();
    picture.reset();
    picture.painter->drawPixel({10, -15}, canvas::red);
    EXPECT_EQ(picture.getImage().pixel(32, 32), canvas::red);  // its border, and 1.5 times 20

    // With the same ratio on both sides no pixel may be resampled: (1, 1) of the picture goes to
    // (0, 0) of the display.
    QImage display(152, 77, QImage::Format_RGB32);
    display.setDevicePixelRatio(1.5);
    QPainter painter(&display);
    picture.show(&painter, picture.latest());
    EXPECT_EQ(display.copy(0, 0, 150, 75), picture.getImage().copy(1, 1, 150, 75));
}

TEST(painter, anUnfinishedPictureLiesOverTheOneBefore) {
    struct slowPicture : drawpixmap {
        slowPicture() : drawpixmap(50, 50, 0, 0, 1) {}
        bool isUnfinished() const override { return unfinished; }
        void begin(const void* what) {
            subject = what;
            drawPrepare();
            reset();
        }
        QColor at(int x, int y) { return latest().toImage().pixelColor(x + 2, y + 2); }
        bool unfinished = false;
    } picture;
    picture.begin("cell");
    picture.painter->drawPixel({10, -10}, canvas::red);
    EXPECT_EQ(picture.at(10, 10), QColor(canvas::red));

    picture.unfinished = true;
    // The old picture moves along with the view: its red pixel goes from 10 to 15, while the new
    // green one at 20 appears at 25.
    picture.move(5, 0);
    picture.begin("cell");
    picture.painter->drawPixel({20, -10}, canvas::green);
    EXPECT_EQ(picture.at(15, 10), QColor(canvas::red));
    EXPECT_EQ(picture.at(25, 10), QColor(canvas::green));

    picture.begin("another cell");
    EXPECT_NE(picture.at(15, 10), QColor(canvas::red));
}

TEST(painter, marksKeepTheirDistanceFromTheBorder) {
    // The margin is the least distance from the left border at which a mark is drawn whole. A dot
    // of 3 by 3 pixels reaches 1 to the side, so it has all 9 pixels at x = 1 and fewer at x = 0.
    struct {
        void (*draw)(raziveImagePainter&, QPoint);
        int margin, pixels;
    } marks[] = {
        {[](raziveImagePainter& p, QPoint at) { p.drawPixel(at, canvas::red); }, 0, 1},
        {[](raziveImagePainter& p, QPoint at) { p.drawDot(at, canvas::red); }, 1, 9},
        {[](raziveImagePainter& p, QPoint at) { p.drawRing(at, canvas::red); }, 2, 12},
        {[](raziveImagePainter& p, QPoint at) { p.drawPoint(at, canvas::red); }, 3, 13},
        {[](raziveImagePainter& p, QPoint at) { p.drawTarget(at, canvas::red); }, 7, 24},
    };
    for (const auto& m : marks) {
        canvas in, out;
        m.draw(in.painter, {m.margin, 50});
        m.draw(out.painter, {m.margin - 1, 50});
        EXPECT_EQ(in.count(), m.pixels);
        EXPECT_LT(out.count(), m.pixels);
    }
}

TEST(painter, theGridNeedsRoomForItsDots) {
    // Dots need 8 pixels between them: 0.8 * 10 is enough, 0.7 * 10 = 7 is not. A step of zero or
    // less would never get across the view. In the last case dots are 20 pixels apart, though 100
    // pixels make 1000000000 units, almost half the range of an int.
    struct {
        double scale;
        int step;
        bool dots;
    } cases[] = {{0.7, 10, false}, {0.8, 10, true}, {1, 0, false}, {1, -5, false}, {1e-7, 200000000, true}};
    for (const auto& e : cases) {
        canvas c;
        strans t;
        t.scale(e.scale);
        c.image.setDrawTrans(t);
        c.painter.drawGrid(e.step, e.step, 0, 0);
        EXPECT_EQ(c.count() > 5, e.dots) << e.scale << ' ' << e.step;
    }
}

TEST(painter, largeCurvesShowWhereTheyCrossTheView) {
    canvas c;
    c.painter.drawCircle({50, -1000}, {2050, 1000}, canvas::red);  // only its left end is seen
    EXPECT_GT(c.count(), 50);
    canvas arc;
    // The order of start and end decides which half is drawn. Swapped below, the same points give
    // the left half, which passes x = 50.
    arc.painter.drawArc({1050, 50}, {1050, -950}, {1050, 1050}, canvas::red);  // the right half
    EXPECT_EQ(arc.count(), 0);
    arc.painter.drawArc({1050, 50}, {1050, 1050}, {1050, -950}, canvas::red);
    EXPECT_GT(arc.count(), 50);
}

TEST(painter, anAbortedPaintDrawsNothingMore) {
    canvas c;
    bool stop = true;
    // The image gets the address of the flag, so clearing it later lets the same canvas draw
    // again.
    c.image.setPaintAbort(&stop);
    const pointArray p = closed({{10, 10}, {40, 10}, {40, 40}});
    c.painter.drawPolygon(&p, canvas::red, solid);
    c.painter.drawBox({10, 10}, {40, 40}, canvas::red, solid);
    EXPECT_EQ(c.count(), 0);
    stop = false;
    c.painter.drawBox({10, 10}, {40, 40}, canvas::red, solid);
    EXPECT_EQ(c.count(), 31 * 31);
}
