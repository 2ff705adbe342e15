#include "design.h"

#include "render/paintPixmapThread.h"
#include "setup/setup.h"

#include <QApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include <gtest/gtest.h>

namespace {

// Clicks at design points, told as "100,50" with what is held in front: s Shift, c Ctrl, a Alt, m the middle button, d
// a press that is released at the next point.
struct canvas : design {
    canvas() {
        resize(1000, 1000);
        paintThread->resize(1000, 1000);
        setView(1, 0, 0);
        snapGrid = false;
        startMacroRecording();
    }
    ~canvas() override { setup::defaultShapeConstraint = 0; }

    void event(QEvent::Type type, QPoint p, Qt::MouseButton button, Qt::MouseButtons held, Qt::KeyboardModifiers keys) {
        const QPoint pixel = paintThread->viewTrans.mapDraw(p);
        QMouseEvent e(type, pixel, pixel, button, held, keys);
        QApplication::sendEvent(this, &e);
    }

    canvas& mouse(const QString& script) {
        bool holding = false;
        for (const QString& word : script.split(' ')) {
            const qsizetype start = word.indexOf(QRegularExpression("[-0-9]"));
            const QString prefix = word.left(start);
            const QPoint p(word.mid(start).section(',', 0, 0).toInt(), word.section(',', 1).toInt());
            Qt::KeyboardModifiers keys;
            if (prefix.contains('s')) keys |= Qt::ShiftModifier;
            if (prefix.contains('c')) keys |= Qt::ControlModifier;
            if (prefix.contains('a')) keys |= Qt::AltModifier;
            const auto button = prefix.contains('m') ? Qt::MiddleButton : Qt::LeftButton;
            event(QEvent::MouseMove, p, Qt::NoButton, holding ? button : Qt::NoButton, keys);
            if (!holding) event(QEvent::MouseButtonPress, p, button, button, keys);
            holding = prefix.contains('d');
            if (!holding) event(QEvent::MouseButtonRelease, p, button, Qt::NoButton, keys);
        }
        return *this;
    }

    void key(int code, QEvent::Type type = QEvent::KeyPress, Qt::KeyboardModifiers keys = {}) {
        QKeyEvent e(type, code, keys);
        QApplication::sendEvent(this, &e);
    }

    // The recording, without what every line has.
    QString recorded() { return macroText.trimmed().remove("razive->drawing->").remove(";").replace('\n', ' '); }
    QString shapes() { return dump(currentCell); }
};

struct drawn {
    void (drawingField::*mode)();
    const char* clicks;
    const char* shapes;
    const char* recorded;
};

TEST(mouse, drawsWhatItRecords) {
    const drawn cases[] = {
        {&drawingField::setBoxMode, "0,0 200,100", "box 1 0,100 200,0", "point(0,0) point(200,100) box()"},
        {&drawingField::setBoxMode, "0,0 s200,100", "box 1 0,100 100,0", "point(0,0) point(100,100) box()"},
        {&drawingField::setBoxMode, "10,10 c60,40", "box 1 -40,40 60,-20", "point(60,40) point(10,10) dot()"},
        {&drawingField::setBoxMode, "0,0 a50,50", "", ""},
        {&drawingField::setBoxMode, "0,0 m0,0 10,10 30,30", "box 1 10,30 30,10", "point(10,10) point(30,30) box()"},
        {&drawingField::setPolygonMode, "0,0 100,0 100,50 m7,7", "polygon 1 0,0 100,0 100,50 0,0",
         "point(0,0) point(100,0) point(100,50) polygon()"},
        {&drawingField::setPolygonMode, "s5,5 0,0 s100,9 100,50 40,70 cs1,1 c7,7", "polygon 1 0,0 100,0 100,50 0,0",
         "point(0,0) point(100,0) point(100,50) polygon()"},
        {&drawingField::setPolygonMode, "0,0 100,0 m7,7", "", ""},
        {&drawingField::setPathMode, "0,0 100,0 m7,7", "path 1 0,0 100,0", "point(0,0) point(100,0) path()"},
        {&drawingField::setPathMode, "0,0 m7,7", "", ""},
    };
    for (const drawn& c : cases) {
        canvas d;
        (d.*c.mode)();
        d.mouse(c.clicks);
        EXPECT_EQ(d.shapes(), c.shapes) << c.clicks;
        EXPECT_EQ(d.recorded(), c.recorded) << c.clicks;
    }
}

TEST(mouse, closesConstrainedPolygonsRoundACorner) {
    canvas d;
    setup::defaultShapeConstraint = 3;
    d.setPolygonMode();
    d.mouse("0,0 100,3 96,50 m0,0");
    EXPECT_EQ(d.shapes(), "polygon 1 0,0 100,0 100,50 0,50 0,0");
}

TEST(mouse, keepsWhatWasEnteredWhileTheDesignIsBusy) {
    const std::pair<void (drawingField::*)(), const char*> cases[] = {
        {&drawingField::setBoxMode, "0,0"}, {&drawingField::setPolygonMode, "0,0 100,0 100,50"}};
    for (const auto& [mode, clicks] : cases) {
        canvas d;
        (d.*mode)();
        d.mouse(clicks);
        ASSERT_TRUE(d.mutexChangeTryLock());
        const char* last = d.mode == 100 ? "200,100" : "m0,0";
        d.mouse(last);
        EXPECT_EQ(d.shapes(), "");
        d.mutexChangeUnlock();
        d.mouse(last);
        EXPECT_NE(d.shapes(), "");
    }
}

TEST(mouse, selectsMovesAndCopies) {
    struct {
        void (drawingField::*mode)();
        const char* clicks;
        const char* shapes;
        const char* recorded;
    } const cases[] = {
        // Two boxes side by side and a path above them.
        {nullptr, "5,5", "box 1 0,10 10,0 *; box 1 50,10 60,0; path 1 0,90 60,90",
         "deselectAll() point(5,5) fSelect()"},
        {nullptr, "5,5 s55,5", "box 1 0,10 10,0 *; box 1 50,10 60,0 *; path 1 0,90 60,90",
         "deselectAll() point(5,5) fSelect() point(55,5) fSelect()"},
        {nullptr, "d-5,-5 65,15", "box 1 0,10 10,0 *; box 1 50,10 60,0 *; path 1 0,90 60,90",
         "deselectAll() point(65,15) point(-5,-5) fSelect() point(65,15) point(-5,-5) cSelect()"},
        {&drawingField::setFselectMode, "5,5 d30,-5 70,20", "box 1 0,10 10,0 *; box 1 50,10 60,0 *; path 1 0,90 60,90",
         "point(5,5) fSelect() point(70,20) point(30,-5) fSelect()"},
        {&drawingField::setFselectMode, "5,5 cd30,-5 c70,20", "box 1 0,10 10,0; box 1 50,10 60,0 *; path 1 0,90 60,90",
         "point(5,5) fSelect() deselectAll() point(70,20) point(30,-5) fSelect()"},
    };
    for (const auto& c : cases) {
        canvas d;
        d.at({{0, 90}, {60, 90}}).path();
        d.at({{50, 0}, {60, 10}}).box();
        d.at({{0, 0}, {10, 10}}).box();
        d.deselectAll();
        d.setDefaultMode();
        d.macroText.clear();
        if (c.mode) (d.*c.mode)();
        d.mouse(c.clicks);
        EXPECT_EQ(d.shapes(), c.shapes) << c.clicks;
        EXPECT_EQ(d.recorded(), c.recorded) << c.clicks;
    }
}

TEST(mouse, movesTheSelection) {
    struct {
        void (drawingField::*mode)();
        const char* clicks;
        const char* shapes;
        const char* recorded;
    } const cases[] = {
        {&drawingField::setMoveMode, "0,0 30,20", "box 1 30,30 40,20 *", "point(0,0) point(30,20) move()"},
        {&drawingField::setMoveMode, "0,0 s30,20", "box 1 30,10 40,0 *", "point(0,0) point(30,0) move()"},
        {&drawingField::setMoveMode, "0,0 m30,20", "box 1 0,10 10,0; box 1 30,30 40,20 *",
         "point(0,0) point(30,20) copy()"},
        {&drawingField::setMoveXMode, "0,0 30,20", "box 1 30,10 40,0 *", "point(0,0) point(30,20) moveX()"},
        {&drawingField::setMoveYMode, "0,0 30,20", "box 1 0,30 10,20 *", "point(0,0) point(30,20) moveY()"},
        {&drawingField::contextMoveScale, "10,10 30,20", "box 1 0,20 30,0 *",
         "point(0,0) point(10,10) point(30,20) scale()"},
        {&drawingField::contextMoveScale, "5,5 25,5", "box 1 20,10 30,0 *", "point(5,5) point(25,5) move()"},
    };
    for (const auto& c : cases) {
        canvas d;
        d.at({{0, 0}, {10, 10}}).box();
        d.selectAll();
        d.setDefaultMode();
        d.macroText.clear();
        (d.*c.mode)();
        d.mouse(c.clicks);
        EXPECT_EQ(d.shapes(), c.shapes) << c.clicks;
        EXPECT_EQ(d.recorded(), c.recorded) << c.clicks;
        d.undo();
        EXPECT_EQ(d.shapes(), "box 1 0,10 10,0 *");
    }
}

TEST(mouse, zoomsOnlyByItsOwnPress) {
    canvas d;
    d.setZoomMode();
    d.mouse("d-100,-100 100,100");
    double scale;
    int x, y;
    d.getView(&scale, &x, &y);
    EXPECT_NEAR(scale, 990 / 200.0, 0.02);
    d.event(QEvent::MouseButtonDblClick, {0, 0}, Qt::LeftButton, Qt::LeftButton, {});
    d.event(QEvent::MouseButtonRelease, {50, 50}, Qt::LeftButton, {}, {});
    double after;
    d.getView(&after, &x, &y);
    EXPECT_EQ(after, scale);
    d.mouse("m0,0");
    EXPECT_EQ(d.mode, 0);
}

TEST(keys, escapeGivesUpStepByStep) {
    canvas d;
    d.at({{0, 0}, {10, 10}}).box();
    d.setPolygonMode();
    d.mouse("0,0 50,50");
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.mode, 110);
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.mode, 0);
    d.selectAll();
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.currentCell->countSelect().boxes, 0);
    d.key(Qt::Key_Escape);
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.mode, 1) << "ready for a command";
}

TEST(keys, tabKeepsThePointsForACommand) {
    canvas d;
    d.setBoxMode();
    d.mouse("7,8");
    d.key(Qt::Key_Tab);
    EXPECT_EQ(d.mode, 1);
    EXPECT_EQ(d.step, 1);
    EXPECT_EQ(d.enteredPoint(0), QPoint(7, 8));
}

TEST(keys, modifiersShowAtOnce) {
    canvas d;
    d.setBoxMode();
    d.mouse("0,0");
    d.event(QEvent::MouseMove, {200, 100}, Qt::NoButton, {}, {});
    EXPECT_EQ(d.mousePos, QPoint(200, 100));
    d.key(Qt::Key_Shift);  // the event tells the keys as they were before
    EXPECT_EQ(d.mousePos, QPoint(100, 100));
    d.key(Qt::Key_Shift, QEvent::KeyRelease, Qt::ShiftModifier);
    EXPECT_EQ(d.mousePos, QPoint(200, 100));
}

}  // namespace
