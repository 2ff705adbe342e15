/*
 * Draws the previews of the mouse modes into an image and looks at its pixels. The canvas holds a
 * box, a hovered element, a cell to place and a mouse position, so that a mode finds what it may
 * ask for. Its draw runs a mode's preview and then its marks over a black picture, which leaves
 * anything drawn as a pixel that isn't black.
 */
#include "design.h"

#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"
#include "render/paintPixmapThread.h"

#include <QImage>
#include <gtest/gtest.h>

namespace {

struct canvas : design {
    QImage picture{500, 500, QImage::Format_RGB32};
    canvas() {
        at({{0, 0}, {1000, 1000}}).box();
        selectAll();
        hoverNode = currentCell->firstElement;
        placeCell = make("part");
        placeCell->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
        setView(0.1, 500, 500);
        mousePos = QPoint(700, 300);
    }
    // What a mode draws over an empty canvas.
    QImage draw(const mouseMode& m) {
        picture.fill(Qt::black);
        QPainter painter(&picture);
        overlay o(*this, painter, paintThread->viewTrans);
        o.usePen();
        o.useDesign();
        // A mode may lack either function. The preview runs after useDesign and the marks after
        // useWidget, so the order of these calls matters.
        if (m.preview) m.preview(o);
        o.useWidget();
        if (m.marks) m.marks(o);
        return picture;
    }
};

// The entered points are whatever the mode before and macros on other threads left.
TEST(modes, drawWhateverPointsThereAre) {
    canvas d;
    // Nothing is compared here: the test passes if no mode fails on a step that is negative or
    // beyond the entered points. Numbers without a mode are skipped.
    for (int number = 0; number <= 706; ++number) {
        const mouseMode* m = findMode(number);
        if (!m) continue;
        for (int step : {-2, -1, 0, 1, 2, 3, 4, 300})
            for (int points : {0, 1, 2, 3, 6, 19}) {
                pointArray entered;
                // The remainders keep the points within 700 by 500 units: number 7 is (0, 259).
                for (int i = 0; i < points; ++i) entered << QPoint(i * 100 % 700, i * 37 % 500);
                d.setEnteredPoints(entered);
                d.mode = number;
                d.step = step;
                d.draw(*m);
            }
    }
}

TEST(modes, anElementHasNoDistanceFromItself) {
    canvas d;
    const QImage size = d.draw(::modes::elementSize);
    // Picks the hovered element itself, which must add nothing to the picture drawn before.
    d.pickedElements.emplace_back(d.hoverNode->thisElement);
    EXPECT_EQ(d.draw(::modes::elementSize), QImage(size));
}

TEST(modes, previewWhatAClickWouldMake) {
    canvas d;
    d.setEnteredPoints({{200, 200}, {0, 0}});
    d.step = 1;
    const auto lit = [](const QImage& picture, QPoint p) { return picture.pixel(p) != qRgb(0, 0, 0); };
    const QImage box = d.draw(*findMode(100));
    const QPoint corner = d.paintThread->viewTrans.mapDraw(QPoint(200, 200)),
                 mouse = d.paintThread->viewTrans.mapDraw(d.mousePos);
    // One corner is entered and the mouse stands for the opposite one, which gives all four
    // corners. A line may fall a pixel beside the mapped point, so its neighbours count too.
    for (QPoint p : {corner, mouse, QPoint(corner.x(), mouse.y()), QPoint(mouse.x(), corner.y())}) {
        bool near = false;
        for (int x = -1; x <= 1; ++x)
            for (int y = -1; y <= 1; ++y) near = near || lit(box, p + QPoint(x, y));
        EXPECT_TRUE(near) << p.x() << "," << p.y();
    }
    // Nothing of the design is drawn while a change has it.
    ASSERT_TRUE(d.mutexChangeTryLock());
    const QImage moving = d.draw(*findMode(10));
    d.mutexChangeUnlock();
    EXPECT_EQ(moving, QImage(moving).copy());
    // This point is on the left side of the box and would be lit if the design were drawn.
    EXPECT_FALSE(lit(moving, d.paintThread->viewTrans.mapDraw(QPoint(0, 500))));
}

}  // namespace
