/*
 * Plays mouse and key events into a real drawing window and compares what comes out with what is
 * expected. A short script becomes design points, these become pixels of the current view, and the
 * events go synchronously through the window's handlers, so the outcome can be read on the next
 * line. Two things are mostly compared: a text dump of the current cell and the macro recorded
 * meanwhile, which is sometimes also replayed in a second design. Most tests build a fresh window
 * per case, since entered points, selection, undo steps and recording carry over from click to
 * click. Layers, language and the shape constraint are global, so tests that change them have to
 * put them back.
 */
#include "design.h"
#include "design/cellSearch.h"

#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "drawing/baseMode.h"
#include "drawing/modes/tracking.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "macro/programs.h"
#include "render/paintPixmapThread.h"
#include "setup/setup.h"

#include <QApplication>
#include <QKeyEvent>
#include <QMenu>
#include <QMouseEvent>
#include <QTimer>
#include <gtest/gtest.h>

#include <chrono>
#include <cmath>
#include <random>
#include <thread>

namespace {

// Clicks at design points, told as "100,50" with what is held in front: s Shift, c Ctrl, a Alt, m the middle button, d
// a press that is released at the next point.
struct canvas : design {
    // The widget and its paint thread get the same size, so that pixels mapped by the one are
    // valid in the other. At scale 1 a pixel is one design unit, which leaves room for about -500
    // to 500 in both directions. Without the grid, points arrive exactly as the script tells them,
    // and recording is on from the start so that every test finds its commands in macroText.
    canvas() {
        resize(1000, 1000);
        paintThread->resize(1000, 1000);
        setView(1, 0, 0);
        snapGrid = false;
        startMacroRecording();
    }
    // The constraint is global and would otherwise reach the tests that follow, even when an
    // assertion has ended a test early.
    ~canvas() override { setup::defaultShapeConstraint = 0; }

    // Takes a design point and maps it with the view as it is at this moment, so after scrolling
    // or zooming the same point yields another pixel. sendEvent returns after the handlers have
    // run. The button is the one that changes, while held tells the buttons that are down after
    // the event, as Qt has it: a release passes none.
    void send(QEvent::Type type, QPoint p, Qt::MouseButton button, Qt::MouseButtons held, Qt::KeyboardModifiers keys) {
        const QPoint pixel = paintThread->viewTrans.mapDraw(p);
        QMouseEvent e(type, pixel, pixel, button, held, keys);
        QApplication::sendEvent(this, &e);
    }

    // Each word is a move, a press and a release at one point. After a word with d the release is
    // left out and the next word does without its press: "d-5,-5 65,15" moves to -5,-5, presses,
    // moves to 65,15 with the button held and releases there. Keys and button are read anew from
    // each word, so a drag with Control needs the c twice, as in "cd30,-5 c70,20". A press isn't
    // remembered from one call to the next.
    canvas& mouse(const QString& script) {
        bool holding = false;
        for (const QString& word : script.split(' ')) {
            // The first digit or minus sign ends the prefix. In "cd30,-5" that is index 2, which
            // gives the prefix "cd", 30 for x and -5 for y. Letters in front of the number would
            // make toInt return 0, so x is read behind the prefix, whereas y follows the comma and
            // needs no such care.
            const qsizetype start = word.indexOf(QRegularExpression("[-0-9]"));
            const QString prefix = word.left(start);
            const QPoint p(word.mid(start).section(',', 0, 0).toInt(), word.section(',', 1).toInt());
            Qt::KeyboardModifiers keys;
            if (prefix.contains('s')) keys |= Qt::ShiftModifier;
            if (prefix.contains('c')) keys |= Qt::ControlModifier;
            if (prefix.contains('a')) keys |= Qt::AltModifier;
            const auto button = prefix.contains('m') ? Qt::MiddleButton : Qt::LeftButton;
            // The pointer arrives before it presses, as a real one does, so that what lies under
            // it is found before the press is handled.
            send(QEvent::MouseMove, p, Qt::NoButton, holding ? button : Qt::NoButton, keys);
            if (!holding) send(QEvent::MouseButtonPress, p, button, button, keys);
            holding = prefix.contains('d');
            if (!holding) send(QEvent::MouseButtonRelease, p, button, Qt::NoButton, keys);
        }
        return *this;
    }

    // The modifiers are those the event itself reports. For a modifier key these are passed apart
    // from the code, because the two can differ at the moment of the change.
    void key(int code, QEvent::Type type = QEvent::KeyPress, Qt::KeyboardModifiers keys = {}) {
        QKeyEvent e(type, code, keys);
        QApplication::sendEvent(this, &e);
    }

    // The recording, without what every line has, and without how a clicked element is found again.
    QString recorded() {
        // Matches the block that looks up a clicked element and captures the commands behind it,
        // such as e->selectAll(). The lazy quantifiers stop at the first thisElement and the first
        // closing brace, so two clicks in a row stay two matches. The block may span lines, hence
        // the option for the dot.
        static const QRegularExpression clicked(R"(\{cell like.*?thisElement; (.*?)\})",
                                                QRegularExpression::DotMatchesEverythingOption);
        // This has to come before the semicolons are removed, because the pattern relies on the
        // one after thisElement.
        const QString text = QString(macroText).replace(clicked, "\\1");
        // What remains is one line with the commands separated by spaces, for example "point(0,0)
        // point(200,100) box()".
        return text.trimmed().remove("razive->drawing->").remove(";").replace('\n', ' ');
    }
    // Shapes are separated by "; " and the newest comes first. "box 1 0,10 10,0 *" is a box on
    // layer 1 with its corners, the asterisk marking it as selected. Polygons repeat their first
    // point at the end.
    QString shapes() { return dump(currentCell); }
};

// One case of a table: the setter that starts the mode, the script for canvas::mouse, and the
// expected results of shapes() and recorded(). Empty strings expect that nothing is drawn and
// nothing recorded.
struct drawn {
    void (drawingField::*mode)();
    const char* clicks;
    const char* shapes;
    const char* recorded;
};

// Drawing and recording are checked together, so that a shape changed by a held key is recorded
// with the points it really got, not with those that were clicked.
TEST(mouse, drawsWhatItRecords) {
    // Shift makes a square of the shorter side: 200,100 becomes 100,100. With Control the first
    // point is the centre: from 10,10 to 60,40 is 50,30, so the opposite corner is -40,-20. The
    // middle button drops the point of a box begun, and the box starts anew at 10,10. For polygons
    // and paths it completes the shape, if there are points enough: two for a path, three for a
    // polygon. In the long polygon script cs1,1 takes back 40,70 and c7,7 closes the shape without
    // adding a point.
    const drawn cases[] = {
        {&drawingField::setBoxMode, "0,0 200,100", "box 1 0,100 200,0", "point(0,0) point(200,100) box()"},
        {&drawingField::setBoxMode, "0,0 s200,100", "box 1 0,100 100,0", "point(0,0) point(100,100) box()"},
        {&drawingField::setBoxMode, "10,10 c60,40", "box 1 -40,40 60,-20", "point(60,40) point(10,10) dot()"},
        {&drawingField::setBoxMode, "0,0 a50,50", "", ""},
        {&drawingField::setCircleMode, "0,0 0,0", "", ""},  // no area: other programs refuse such a file
        {&drawingField::setCircleBoxMode, "0,0 cs100,0", "", ""},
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
        // A new window for each case, so that no half-entered shape or earlier command gets into
        // the next comparison.
        canvas d;
        (d.*c.mode)();
        d.mouse(c.clicks);
        EXPECT_EQ(d.shapes(), c.shapes) << c.clicks;
        EXPECT_EQ(d.recorded(), c.recorded) << c.clicks;
    }
}

// The picture is read right after the second click without painting again, so the box has to be
// put into the finished picture by the drawing itself.
TEST(mouse, showsAtOnceWhatItDraws) {
    canvas d;
    // A complete picture of the empty cell must exist first. The wait ensures that no paint still
    // under way could add the box later and so hide a failure.
    d.paintEnabled = true;
    d.paintThread->startPaint();
    d.paintThread->wait();
    d.setBoxMode();
    d.mouse("100,100 300,300");
    const QImage seen = d.paintThread->getImage();
    // Only the y of the mapped point matters. Design height 200 lies halfway between the box's
    // lower and upper side, at 100 and 300, so this row of pixels crosses both upright sides.
    const int row = d.paintThread->viewTrans.mapDraw(QPoint(0, 200)).y();
    int lit = 0;
    for (int x = 0; x < seen.width(); x++) lit += seen.pixel(x, row) == layers::num[1].pen.color().rgb();
    // One pixel for the side at x 100 and one for that at x 300. More are allowed.
    EXPECT_GE(lit, 2);
}

// 100,3 is pulled to 100,0 and 96,50 to 100,50. The way from there straight back to 0,0 would be
// oblique, so closing has to add the corner 0,50.
TEST(mouse, closesConstrainedPolygonsRoundACorner) {
    canvas d;
    // Set after the canvas is built and put back to 0 by its destructor.
    setup::defaultShapeConstraint = 3;
    d.setPolygonMode();
    d.mouse("0,0 100,3 96,50 m0,0");
    EXPECT_EQ(d.shapes(), "polygon 1 0,0 100,0 100,50 0,50 0,0");
}

// A click that can't change the design because another holds the lock must not lose the points
// entered so far. The same click, repeated once the lock is free, completes the shape.
TEST(mouse, keepsWhatWasEnteredWhileTheDesignIsBusy) {
    const std::pair<void (drawingField::*)(), const char*> cases[] = {
        {&drawingField::setBoxMode, "0,0"}, {&drawingField::setPolygonMode, "0,0 100,0 100,50"}};
    for (const auto& [mode, clicks] : cases) {
        canvas d;
        (d.*mode)();
        d.mouse(clicks);
        // Taking the lock also proves that the clicks before have given it back. The mouse code
        // runs in this same thread, so a click that waited for the lock would never return.
        ASSERT_TRUE(d.mutexChangeTryLock());
        // Mode 100 is the box, which is completed by its second point. The polygon has its three
        // points already and is closed with the middle button.
        const char* last = d.mode == 100 ? "200,100" : "m0,0";
        d.mouse(last);
        EXPECT_EQ(d.shapes(), "");
        d.mutexChangeUnlock();
        d.mouse(last);
        EXPECT_NE(d.shapes(), "");
    }
}

// Selects the box at the origin, then drags a rectangle from 40,-5 to 70,15 round the other one.
// Plainly dragged, the rectangle replaces the selection, with Shift it adds to it, and Escape
// halfway leaves the first box selected.
TEST(mouse, aChangeDuringADragLeavesTheDragAsItWas) {
    const auto drag = [](Qt::KeyboardModifiers keys, int pressedMeanwhile) {
        canvas d;
        d.at({{50, 0}, {60, 10}}).box();
        d.at({{0, 0}, {10, 10}}).box();
        d.deselectAll();
        d.setDefaultMode();
        d.mouse("5,5");
        d.send(QEvent::MouseButtonPress, {40, -5}, Qt::LeftButton, Qt::LeftButton, keys);
        // 0 stands for no key. The key arrives between press and move, while the button is down.
        if (pressedMeanwhile) d.key(pressedMeanwhile);
        // A press must not keep the design locked until the release, or nothing else could change
        // it during the drag. The returned word matches none of the expected dumps, so the
        // comparison fails and tells why.
        if (!d.mutexChangeTryLock()) return QString("busy");
        d.mutexChangeUnlock();
        d.send(QEvent::MouseMove, {70, 15}, Qt::NoButton, Qt::LeftButton, keys);
        d.send(QEvent::MouseButtonRelease, {70, 15}, Qt::LeftButton, {}, keys);
        return d.shapes();
    };
    EXPECT_EQ(drag({}, 0), "box 1 0,10 10,0; box 1 50,10 60,0 *");
    EXPECT_EQ(drag(Qt::ShiftModifier, 0), "box 1 0,10 10,0 *; box 1 50,10 60,0 *");
    EXPECT_EQ(drag({}, Qt::Key_Escape), "box 1 0,10 10,0 *; box 1 50,10 60,0");
}

// Selecting by click and by rectangle. Without a key, a click or rectangle in the default mode
// first drops the old selection and Shift keeps it; in the mode of setFselectMode it is kept
// unless Control is held. The recording names the corners of a rectangle with the last one first.
TEST(mouse, selectsMovesAndCopies) {
    // A null mode stays in the default mode, which is set for every case before the clicks.
    struct {
        void (drawingField::*mode)();
        const char* clicks;
        const char* shapes;
        const char* recorded;
    } const cases[] = {
        // Two boxes side by side and a path above them.
        {nullptr, "5,5", "box 1 0,10 10,0 *; box 1 50,10 60,0; path 1 0,90 60,90", "deselectAll() e->selectAll()"},
        {nullptr, "5,5 s55,5", "box 1 0,10 10,0 *; box 1 50,10 60,0 *; path 1 0,90 60,90",
         "deselectAll() e->selectAll() e->selectAll()"},
        {nullptr, "d-5,-5 65,15", "box 1 0,10 10,0 *; box 1 50,10 60,0 *; path 1 0,90 60,90",
         "deselectAll() point(65,15) point(-5,-5) fSelect() point(65,15) point(-5,-5) cSelect()"},
        {&drawingField::setFselectMode, "5,5 d30,-5 70,20", "box 1 0,10 10,0 *; box 1 50,10 60,0 *; path 1 0,90 60,90",
         "e->selectAll() point(70,20) point(30,-5) fSelect()"},
        {&drawingField::setFselectMode, "5,5 cd30,-5 c70,20", "box 1 0,10 10,0; box 1 50,10 60,0 *; path 1 0,90 60,90",
         "e->selectAll() deselectAll() point(70,20) point(30,-5) fSelect()"},
    };
    for (const auto& c : cases) {
        canvas d;
        d.at({{0, 90}, {60, 90}}).path();
        d.at({{50, 0}, {60, 10}}).box();
        d.at({{0, 0}, {10, 10}}).box();
        d.deselectAll();
        d.setDefaultMode();
        // Cleared after the set-up, because drawing and deselecting are recorded as well and would
        // precede the commands of the clicks.
        d.macroText.clear();
        if (c.mode) (d.*c.mode)();
        d.mouse(c.clicks);
        EXPECT_EQ(d.shapes(), c.shapes) << c.clicks;
        EXPECT_EQ(d.recorded(), c.recorded) << c.clicks;
    }
}

// Two designs get the same content. One is clicked, the other runs the recorded macro, and both
// dumps must agree down to the selection mark. This checks that the recorded description of an
// element finds exactly that element again, even among shapes that resemble each other.
TEST(mouse, takesWhatLiesUnderThePointerAndSoDoesTheReplay) {
    // Called for both designs, so it must not depend on anything but its argument: the order of
    // adding decides the order in the dump.
    const auto fill = [](drawingField& d) {
        cell* part = d.addCell(QString("part"));
        part->addBox(QRect(QPoint(0, 100), QPoint(100, 0)), 1);
        cell* c = d.currentCell;
        c->addBox(QRect(QPoint(-10, 400), QPoint(10, -400)), 1);               // a gate
        c->addBox(QRect(QPoint(20, 20), QPoint(40, -20)), 2);                  // and a contact beside its middle
        c->addPath(pointArray({{-450, -450}, {450, -450}}), 3)->setWidth(20);  // a rail
        c->addText(4, QPoint(0, -430), "vdd");                                 // and its label
        c->addPath(pointArray({{-450, 450}, {450, 450}}), 3);                  // a line without width
        // Two equal boxes on different layers. The click at 250,50 is expected to take the one on
        // layer 6, which is added last.
        for (int layer : {5, 6}) c->addBox(QRect(QPoint(200, 100), QPoint(300, 0)), layer);
        // Nine squares of 50 on one layer. A click at -325,75 is in the middle of one of them, and
        // -325,99 is a single unit from the edge it shares with its neighbour above.
        for (int x : {-400, -350, -300})  // tiles share their corners
            for (int y : {0, 50, 100}) c->addBox(QRect(QPoint(x, y + 50), QPoint(x + 50, y)), 7);
        c->addCellref(part, QPoint(300, 200));
        // The names are built from the name of the current cell. The first triangle spans x from
        // -6 to 6 and so lies within the gate, which the click at 1,294 has to take although it
        // hits the triangle too. The second one stands alone at 500 and is itself taken at
        // 505,294.
        for (int x : {-6, 500}) {  // what rule checks marked, in the gate and beside all shapes
            cell* errors = d.addCell(c->cellName + (x < 0 ? ":width" : ":distance"));
            errors->addPolygon({{x, 290}, {x + 12, 290}, {x + 12, 300}, {x, 290}}, 0);
            c->addCellref(errors, QPoint(0, 0));
        }
    };
    // Some clicks miss on purpose: 14,200 is 4 units beside the gate, and 100,-200 is 90 units
    // away from it but still farther from all else, so the gate is taken as the nearest.
    struct {
        const char* click;
        const char* selected;
    } const cases[] = {{"5,0", "box 1"},
                       {"30,0", "box 2"},
                       {"0,-452", "path 3"},
                       {"0,-428", "text vdd 4"},
                       {"100,447", "path 3"},
                       {"250,50", "box 6"},
                       {"-325,75", "box 7"},
                       {"395,205", "part"},
                       {"14,200", "box 1"},
                       {"100,-200", "box 1"},
                       {"-325,99", "box 7"},
                       {"1,294", "box 1"},
                       {"505,294", "noname:distance"}};
    for (const auto& c : cases) {
        canvas clicked;
        razive other;
        fill(clicked);
        fill(*other.drawing);
        clicked.mouse(c.click);
        // The filter looks for plain text, so the asterisk is no wildcard. Exactly one entry may
        // remain, and the assertion also protects the call of first() below.
        const QStringList selected = clicked.shapes().split("; ").filter("*");
        ASSERT_EQ(selected.size(), 1) << c.click;
        EXPECT_TRUE(selected.first().startsWith(c.selected)) << c.click << " took " << selected.first().toStdString();
        // The recorded lines are statements without a function around them, hence the main. The
        // program works on the other design, and its report is shown when the dumps differ.
        const program replay("int main(){" + clicked.macroText + "}", {}, &other);
        EXPECT_EQ(design::dump(other.drawing->currentCell), clicked.shapes()) << c.click << ": " << replay.report;
    }
}

// Shapes of all kinds, cells and arrays, over each other.
static void fillAtRandom(drawingField& d, std::mt19937& random) {
    // The upper end is excluded: any(1, 9) gives 1 to 8. The range must not be empty, since the
    // remainder of a division by zero is undefined.
    const auto any = [&random](int from, int to) { return from + int(random() % unsigned(to - from)); };
    const auto place = [&any] { return QPoint(any(-450, 450), any(-450, 450)); };
    // Adds one shape of random kind at p with sides from 1 to size - 1. The casts to void drop the
    // returned elements, so that all branches of the lambda have the same return type.
    const auto shape = [&](cell* c, QPoint p, int size) {
        const int w = any(1, size), h = any(1, size), layer = any(1, 9);
        // Yields 0 to 3, so each kind gets about a quarter and the default branch stands for 3.
        switch (any(0, 4)) {
            case 0:
                return void(c->addBox(p.x(), p.y(), w, h, layer));
            case 1:
                return void(c->addPolygon({p, p + QPoint(w, 0), p + QPoint(w, h), p}, layer));
            case 2:
                return c->addPath({p, p + QPoint(3 * w, 0), p + QPoint(3 * w, h)}, layer)->setWidth(any(0, 20));
            default:
                c->addText(layer, p, "vdd");
        }
    };
    cell* const part = d.addCell(QString("part"));
    for (int i = 0; i < 5; i++) shape(part, QPoint(any(0, 60), any(0, 60)), 40);
    // Thirty shapes, with a turned cell at every third round, which makes ten, and an array of 3
    // by 2 cells at rounds 0, 10 and 20.
    for (int i = 0; i < 30; i++) {
        shape(d.currentCell, place(), 200);
        if (i % 3 == 0) d.currentCell->addCellref(part, place())->rotate(any(0, 360));
        if (i % 10 == 0) d.currentCell->addCellrefArray(part, place(), QPoint(any(20, 90), any(20, 90)), 3, 2);
    }
}

// What is highlighted before a click is a promise: the click has to take that very element,
// however many lie over each other. The seed is fixed so that a failure comes back on the next
// run.
TEST(mouse, takesWhatItHasHighlighted) {
    std::mt19937 random(11);
    // Goes to a place 5 units beside the point first, so that the second move is a real one even
    // if the pointer rested there already after the previous mode.
    const auto goTo = [](canvas& d, QPoint p) {
        for (const int away : {5, 0}) d.send(QEvent::MouseMove, p + QPoint(away, 0), Qt::NoButton, {}, {});
    };
    // These modes take an element with one click. The null pointer stands for the default mode.
    void (drawingField::*const picking[])() = {&drawingField::setFselectMode, &drawingField::setCselectMode,
                                               &drawingField::setLengthElementMode, nullptr};
    // These modes would start to change a shape with a click, so only what they highlight is
    // examined.
    void (drawingField::*const changing[])() = {&drawingField::setInsertPointMode, &drawingField::setMoveEdgeMode};
    for (int i = 0; i < 10; i++) {
        canvas d;
        fillAtRandom(d, random);
        for (int k = 0; k < 40; k++) {
            // From -490 to 489, which keeps every point inside the window.
            const QPoint p(int(random() % 980) - 490, int(random() % 980) - 490);
            const QString click = design::str(p).replace(' ', ',');
            SCOPED_TRACE(click.toStdString());
            for (const auto mode : picking) {
                d.deselectAll();
                mode ? (d.*mode)() : d.setDefaultMode();
                goTo(d, p);
                // Noted before the click, which may itself change what is highlighted.
                element* const shown = d.hoverNode ? d.hoverNode->thisElement : nullptr;
                ASSERT_TRUE(shown);
                d.mouse(click);
                // Mode 182 collects elements in a list and doesn't select them. value(0) gives a
                // null pointer for an empty list, so a click without effect fails the check
                // instead of reading past the end.
                const bool isTaken = d.mode == 182 ? d.pickedElements.value(0) == shown : shown->select;
                EXPECT_TRUE(isTaken);
            }
            for (const auto mode : changing) {
                (d.*mode)();
                goTo(d, p);
                EXPECT_TRUE(d.hoverNode);
                // The mode must also have points to show for the highlighted shape, before
                // anything is pressed.
                EXPECT_FALSE(d.currentPoints().isEmpty());
            }
        }
    }
}

// A block of routed cells. A click on a cell's own wires may take the cell.
TEST(mouse, takesWiresOverPlacedCells) {
    std::mt19937 random(2);
    canvas d;
    // Four bars of 6 by 50 side by side, 36 wide in all. Placed every 40 by 60 units, 24 columns
    // and 16 rows, they leave narrow gaps, so nearly every wire runs across many cells.
    cell* const part = d.make("part");
    for (int i = 0; i < 4; i++) part->addBox(10 * i, 0, 6, 50, 1);
    for (int x = -480; x < 480; x += 40)
        for (int y = -480; y < 480; y += 60) d.currentCell->addCellref(part, {x, y});
    int taken = 0;
    constexpr int all = 500;
    for (int i = 0; i < all; i++) {
        const int y = int(random() % 900) - 450, x = int(random() % 900) - 450;
        element* const wire = d.currentCell->addPath({{-470, y}, {470, y}}, 2);
        wire->setWidth(6);
        d.deselectAll();
        // The wire is 6 wide and reaches 3 units to both sides of y. The click is off by -2 to 2,
        // so it hits the wire each time.
        d.mouse(QString("%1,%2").arg(x).arg(y + int(random() % 5) - 2));
        // Counted before the tidying up below, which selects the wire in any case.
        taken += wire->select;
        // At the end of these steps the wire alone is selected, so deleteSelect removes nothing
        // else and the next round begins with the bare block of cells.
        d.selectAll();
        d.currentCell->deselectAll();
        wire->select = true;
        d.deleteSelect();
    }
    // At least 400 of the 500 wires. The rest allows for clicks where a bar of a cell is taken
    // instead.
    EXPECT_GE(taken, all * 8 / 10);
}

// The hand moves by 2,1 between press and release. Taken as a rectangle from 5,5 to 7,6 it would
// enclose nothing and leave the box unselected.
TEST(mouse, aTremblingClickIsAClick) {
    canvas d;
    d.at({{0, 0}, {10, 10}}).box();
    d.deselectAll();
    d.setDefaultMode();
    d.mouse("d5,5 7,6");
    EXPECT_EQ(d.shapes(), "box 1 0,10 10,0 *");
}

// The press comes without a move after the view has changed. A pick kept from the time before
// would still be the box on layer 1, whereas the point 338,5 lies in the one on layer 2, which
// spans x from 300 to 340.
TEST(mouse, picksAnewWhenTheViewMoves) {
    canvas d;
    d.currentCell->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
    d.currentCell->addBox(QRect(QPoint(300, 30), QPoint(340, -10)), 2);
    d.send(QEvent::MouseMove, {5, 5}, Qt::NoButton, {}, {});
    d.scroll(-333, 0);
    d.zoomPos(0, 0, 0, 0, 1);
    d.send(QEvent::MouseButtonPress, {338, 5}, Qt::LeftButton, Qt::LeftButton, {});
    d.send(QEvent::MouseButtonRelease, {338, 5}, Qt::LeftButton, {}, {});
    EXPECT_EQ(d.shapes(), "box 2 300,30 340,-10 *; box 1 0,10 10,0");
}

// No recording would repeat it.
TEST(mouse, takesWhatTheDraggedViewShows) {
    // The view is dragged 300 pixels to the right with the right button, then the left button
    // clicks without another move. The pixel that showed 350,50 in the far box now shows 50,50 in
    // the near one, and what is seen must be taken.
    canvas d;
    element* const near = d.currentCell->addBox(0, 0, 100, 100, 1);
    element* const far = d.currentCell->addBox(300, 0, 100, 100, 1);
    // Worked out once, before the drag. Mapped again afterwards, the same design point would give
    // another pixel.
    const QPoint from = d.paintThread->viewTrans.mapDraw(QPoint(50, 50)), to = from + QPoint(300, 0);
    // Works in pixels, unlike canvas::send, because the pointer's place on the window matters here
    // while the view moves beneath it.
    const auto send = [&d](QEvent::Type type, QPoint pixel, Qt::MouseButton button, Qt::MouseButtons held) {
        QMouseEvent e(type, pixel, pixel, button, held, {});
        QApplication::sendEvent(&d, &e);
    };
    send(QEvent::MouseMove, from, Qt::NoButton, {});
    send(QEvent::MouseButtonPress, from, Qt::RightButton, Qt::RightButton);
    send(QEvent::MouseMove, to, Qt::NoButton, Qt::RightButton);
    send(QEvent::MouseButtonRelease, to, Qt::RightButton, {});
    send(QEvent::MouseButtonPress, to, Qt::LeftButton, Qt::LeftButton);
    send(QEvent::MouseButtonRelease, to, Qt::LeftButton, {});
    EXPECT_TRUE(near->select);
    EXPECT_FALSE(far->select);
}

// The selected box covers the clicked one from 0 to 10 completely, so nothing would be left of it.
// The design must then stay as it was, including the first box, which has no width and would
// disappear in any general tidying.
TEST(mouse, subtractingAllOfAShapeTidiesNothingUp) {
    canvas d;
    d.currentCell->addBox(QRect(QPoint(200, 50), QPoint(200, 0)), 1);
    d.currentCell->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
    d.currentCell->addBox(QRect(QPoint(-50, 50), QPoint(50, -50)), 1)->selectAll();
    const QString before = d.shapes();
    d.contextSubtractFrom();
    d.mouse("1,1");
    EXPECT_EQ(d.shapes(), before);
    // Nothing has changed, so there is nothing for a replay to do.
    EXPECT_EQ(d.recorded(), "");
}

// The entry for deleting acts on the shape under the pointer if that isn't selected, and on the
// selection if a selected shape lies there too or if nothing does. Of three boxes two must remain
// in each case.
TEST(mouse, theMenuDeletesWhatIsClickedThoughOthersAreSelected) {
    const QString selected = "box 1 0,10 10,0 *", other = "box 1 100,10 110,0";
    // At 5,5 the selected box and the unselected one from 4 to 50 overlap, and the selected one is
    // preferred. In the first case the recording has to select the clicked shape before it
    // deletes, otherwise a replay would delete the wrong one.
    const struct {
        QPoint clicked;
        QString deleted, recorded;
    } cases[] = {
        {{105, 5}, other, "deselectAll() e->selectAll() currentCell->deleteSelect()"},
        {{5, 5}, selected, "currentCell->deleteSelect()"},   // it is there, too
        {{80, 5}, selected, "currentCell->deleteSelect()"},  // nothing is
    };
    for (const auto& c : cases) {
        canvas d;
        d.currentCell->addBox(100, 0, 10, 10, 1);
        d.currentCell->addBox(4, 4, 46, 46, 1);
        d.currentCell->addBox(0, 0, 10, 10, 1)->selectAll();
        d.send(QEvent::MouseButtonPress, c.clicked, Qt::RightButton, Qt::RightButton, {});
        // Queued before the release that opens the menu. The menu runs its own event loop, in
        // which this is called, and only when the menu is closed does the release return to the
        // test.
        QTimer::singleShot(0, [&] {
            auto* menu = qobject_cast<QMenu*>(QApplication::activePopupWidget());
            QAction* remove = nullptr;
            for (QAction* entry : menu->actions()) {
                const bool removes = entry->text().contains("Delete");
                if (removes) remove = entry;
                menu->setActiveAction(entry);
                menu->grab();  // paints it, shown by now or not
                // The flag says that the shape under the pointer is meant and not the selection.
                // So it is expected for the deleting entry alone, and there only in the case where
                // the clicked shape is deleted.
                EXPECT_EQ(d.hoverInMenu, removes && c.deleted == other) << entry->text().toStdString();
            }
            menu->close();
            EXPECT_FALSE(d.hoverInMenu);
            // Triggered after the menu has closed and the flag is reset, so the action can't lean
            // on the highlighting to know its shape.
            remove->trigger();
        });
        d.send(QEvent::MouseButtonRelease, c.clicked, Qt::RightButton, {}, {});
        EXPECT_EQ(d.recorded(), c.recorded);
        EXPECT_EQ(d.currentCell->countElements(), 2);
        // The selection mark is cut off before the search, so that a shape which was merely
        // deselected doesn't pass for deleted.
        EXPECT_FALSE(d.shapes().contains(QString(c.deleted).remove(" *"))) << d.shapes().toStdString();
    }
}

// Opens the same menu in two languages and compares entry by entry. An entry whose text is the
// same in both has no translation.
TEST(mouse, theMenuHasNoEnglishForOthers) {
    const auto texts = [] {
        // Built on each call, after the language has been set, so that no text made for the
        // previous language is reused. A placed cell and a selected box are there to give the menu
        // something to offer.
        canvas d;
        cell* const part = d.addCell("part");
        part->addBox(0, 0, 10, 10, 1);
        d.currentCell->addCellref(part, {0, 0});
        d.currentCell->addBox(50, 50, 10, 10, 1)->selectAll();
        QStringList all;
        d.send(QEvent::MouseButtonPress, {5, 5}, Qt::RightButton, Qt::RightButton, {});
        // Has to be queued before the release, since the menu holds up the test until it is
        // closed.
        QTimer::singleShot(0, [&all] {
            auto* menu = qobject_cast<QMenu*>(QApplication::activePopupWidget());
            for (const QAction* entry : menu->actions()) all << entry->text();
            menu->close();
        });
        d.send(QEvent::MouseButtonRelease, {5, 5}, Qt::RightButton, {}, {});
        return all;
    };
    const QStringList english = texts();
    setup::setLang("german");
    const QStringList german = texts();
    // Put back before the assertions: a failed ASSERT leaves the test at once, and later tests
    // look for English texts.
    setup::setLang("english");
    // Without this, two empty menus would pass the comparison below.
    ASSERT_GT(english.size(), 10);
    ASSERT_EQ(german.size(), english.size());
    for (qsizetype i = 0; i < english.size(); i++) EXPECT_NE(german[i].toStdString(), english[i].toStdString());
}

// Qt reports the second of two quick presses as a double click, although the mode has changed in
// between. It has to count as the first point of the move: from 5,5 to 25,5 the box goes 20 to the
// right.
TEST(mouse, twoClicksWithAKeyBetweenAreNoDoubleClick) {
    canvas d;
    d.at({{0, 0}, {10, 10}}).box();
    d.setDefaultMode();
    d.mouse("5,5");
    d.setMoveMode();
    d.send(QEvent::MouseButtonDblClick, {5, 5}, Qt::LeftButton, Qt::LeftButton, {});
    d.send(QEvent::MouseButtonRelease, {5, 5}, Qt::LeftButton, {}, {});
    d.mouse("25,5");
    EXPECT_EQ(d.shapes(), "box 1 20,10 30,0 *");
}

// The first middle click completes the path and stays in its mode, 150. The second one, which Qt
// reports as a double click because it is quick, still has to leave the mode, and must not add a
// second path.
TEST(mouse, theMiddleButtonEndsThePathAndTheModeHoweverQuickly) {
    canvas d;
    d.setPathMode();
    d.mouse("0,0 100,0 m100,0");
    EXPECT_EQ(d.mode, 150);
    d.send(QEvent::MouseButtonDblClick, {100, 0}, Qt::MiddleButton, Qt::MiddleButton, {});
    d.send(QEvent::MouseButtonRelease, {100, 0}, Qt::MiddleButton, {}, {});
    EXPECT_EQ(d.mode, d.defaultMode);
    EXPECT_EQ(d.shapes(), "path 1 0,0 100,0");
}

// A double click may close a dialog with its second press, and the release then arrives at the
// design without a press of its own. Joined to the older press at 1,1 it would span a rectangle to
// 200,200, which encloses the box at 100,100.
TEST(mouse, aDoubleClickInADialogSelectsNothingBelow) {
    canvas d;
    d.currentCell->addBox(QRect(QPoint(100, 110), QPoint(110, 100)), 1);
    d.mouse("1,1");
    d.currentCell->deselectAll();
    d.send(QEvent::MouseButtonRelease, {200, 200}, Qt::LeftButton, {}, {});
    EXPECT_EQ(d.shapes(), "box 1 100,110 110,100");
}

// The click at 6,6 picks the corner that was moved to 5,5, and undo takes it back to 0,0. With the
// old pick still held, 1,1 would be taken as the new place. Instead 1,1 has to pick the corner
// again and -20,-10 to place it.
TEST(mouse, undoBetweenTwoClicksOnAPointStartsAnew) {
    canvas d;
    d.at({{0, 0}, {100, 0}, {0, 100}}).polygon();
    d.prepareUndo();
    d.currentCell->move(QPoint(5, 5));
    d.setMovePointMode();
    d.mouse("6,6");
    d.undo();
    d.mouse("1,1 -20,-10");
    EXPECT_EQ(d.shapes(), "polygon 1 -20,-10 100,0 0,100 -20,-10");
}

// From 3,7 to 103,12 the way is mainly horizontal, so Shift keeps y at 7, although 7 isn't on the
// grid of 10. Only x is rounded, from 103 to 100. Rounding both would tilt the line.
TEST(mouse, shiftKeepsTheLineStraightOffTheGridToo) {
    canvas d;
    d.at({{3, 7}, {50, 200}, {3, 300}}).polygon();
    d.snapGrid = true;
    // Switched off so that the spacing set on the next line is the one in use.
    d.gridauto = false;
    d.gridX = d.gridY = 10;
    d.setMovePointMode();
    d.mouse("3,7 s103,12");
    EXPECT_EQ(d.shapes(), "polygon 1 100,7 50,200 3,300 100,7");
}

// The picked box is deleted while the pointer stays where it is. The next press comes without a
// move and must search again, as the element remembered from before no longer exists; now the
// large box is under the pointer.
TEST(mouse, picksAgainUnderAPointerThatRests) {
    canvas d;
    d.currentCell->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
    d.currentCell->addBox(QRect(QPoint(-100, 100), QPoint(100, -100)), 2);
    d.mouse("5,5");
    ASSERT_TRUE(d.mutexChangeTryLock());
    d.deleteSelect();
    d.mutexChangeUnlock();
    d.send(QEvent::MouseButtonPress, {5, 5}, Qt::LeftButton, Qt::LeftButton, {});
    d.send(QEvent::MouseButtonRelease, {5, 5}, Qt::LeftButton, Qt::NoButton, {});
    EXPECT_EQ(d.shapes(), "box 2 -100,100 100,-100 *");
}

// As long as the picture isn't there, a move highlights nothing. When it has arrived, the
// pointer's position is followed up without another mouse event.
TEST(mouse, searchesALargeCellWhenThePictureIsThere) {
    const int length = std::exchange(knownRows::length, 8);
    {
        // The inner block ends the window's life before the global length is put back, so the
        // whole search runs under one value.
        canvas d;
        for (int i = 0; i < 1000; i++) d.currentCell->addBox(QRect(QPoint(10 * i, 5), QPoint(10 * i + 5, 0)), 1);
        // Serves events while it waits, since results and signals from other threads are delivered
        // by the event loop. It gives up after 20000 rounds of at least a millisecond and returns
        // whether the condition holds by then.
        const auto serveUntil = [](auto done) {
            for (int i = 0; i < 20000 && !done(); i++) {
                QApplication::processEvents();
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
            }
            return done();
        };
        d.currentCell->paintedExtent();
        ASSERT_TRUE(serveUntil([&] { return d.search->isDone(); }));
        // Behind a window that is in use, such as the report of another test, it would wait for the mouse.
        QApplication::processEvents();
        QApplication::setActiveWindow(nullptr);
        d.mode = 10;                  // which always tells the position
        d.paintThread->startPaint();  // has to wait
        d.paintThread->wait();
        d.send(QEvent::MouseMove, {12, 2}, Qt::NoButton, {}, {});
        // The point 12,2 lies in the box from 10 to 15, so it is the absent picture that keeps
        // this empty and not an empty place.
        EXPECT_FALSE(d.hoverNode);
        int followed = 0;
        // Connected after the move, so the signals counted are those that come without the mouse.
        QObject::connect(&d, &drawingField::mousePosChange, &d, [&followed] { followed++; });
        d.paintEnabled = true;
        EXPECT_TRUE(serveUntil([&] { return followed > 0; }));
    }
    knownRows::length = length;
}

// Each case moves, copies or scales the selected box from 0 to 10 and then takes that back with a
// single undo, which must restore the selection too.
TEST(mouse, movesTheSelection) {
    // Shift keeps the longer direction, so 30,20 becomes 30,0, and the middle button copies
    // instead of moving. After contextMoveScale the first click decides: at the corner 10,10 the
    // opposite corner 0,0 stays fixed and 30,20 scales by 3 and 2, whereas in the middle at 5,5
    // the box is moved.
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

// Curves have too many points to be written out, so each clicked one is compared with the same
// command called directly. The listed points are those that remain after keys and corrections have
// had their effect.
TEST(mouse, drawsTheCurvesThatAReplayDraws) {
    // With Shift 100,70 becomes 70,70. Control and Shift keep the point and give an ellipse. In
    // the case of circleFit, cs9,9 takes back 7,7; in that of polygonArc, s9,9 drops both points
    // entered and the three behind it count.
    struct {
        void (drawingField::*mode)();
        const char* clicks;
        std::initializer_list<QPoint> points;
        void (drawingField::*replay)();
        const char* command;
    } const cases[] = {
        {&drawingField::setCircleMode, "0,0 100,0", {{0, 0}, {100, 0}}, &drawingField::circle, "circle()"},
        {&drawingField::setCircleBoxMode, "0,0 100,70", {{0, 0}, {100, 70}}, &drawingField::circleBox, "circleBox()"},
        {&drawingField::setCircleBoxMode, "0,0 s100,70", {{0, 0}, {70, 70}}, &drawingField::circleBox, "circleBox()"},
        {&drawingField::setCircleBoxMode, "0,0 cs100,70", {{0, 0}, {100, 70}}, &drawingField::ellipse, "ellipse()"},
        {&drawingField::setCircleFitMode,
         "0,100 100,0 0,-100 7,7 cs9,9 m0,0",
         {{0, 100}, {100, 0}, {0, -100}},
         &drawingField::circleFit,
         "circleFit()"},
        {&drawingField::setSectorMode,
         "0,0 100,0 0,50",
         {{0, 0}, {100, 0}, {0, 50}},
         &drawingField::sector,
         "sector()"},
        {&drawingField::setArcMode, "0,0 100,0 0,50", {{0, 0}, {100, 0}, {0, 50}}, &drawingField::arc, "arc()"},
        {&drawingField::setPolygonArcMode,
         "0,0 50,0 s9,9 0,0 100,0 0,200",
         {{0, 0}, {100, 0}, {0, 200}},
         &drawingField::polygonArc,
         "polygonArc()"},
        {&drawingField::setSpiralMode,
         "0,0 100,0 0,200",
         {{0, 0}, {100, 0}, {0, 200}},
         &drawingField::spiral,
         "spiral()"},
        {&drawingField::setBezier2Mode,
         "0,0 100,0 50,100",
         {{0, 0}, {100, 0}, {50, 100}},
         &drawingField::bezier2,
         "bezier2()"},
        {&drawingField::setBezier3Mode,
         "0,0 300,0 0,300 300,300",
         {{0, 0}, {300, 0}, {0, 300}, {300, 300}},
         &drawingField::bezier3,
         "bezier3()"},
    };
    for (const auto& c : cases) {
        canvas clicked, replayed;
        (clicked.*c.mode)();
        clicked.mouse(c.clicks);
        replayed.at(c.points);
        (replayed.*c.replay)();
        // Two empty drawings would be equal as well, so this has to be ruled out first.
        EXPECT_NE(clicked.shapes(), "") << c.command;
        EXPECT_EQ(clicked.shapes(), replayed.shapes()) << c.command;
        QStringList recorded;
        for (QPoint p : c.points) recorded << "point(" + design::str(p) + ")";
        EXPECT_EQ(clicked.recorded(), recorded.join(' ') + ' ' + c.command);
    }
}

// No circle passes through three different points of one line. The attempt must leave no shape and
// also no entered points, so that the next circle starts from nothing.
TEST(mouse, drawsNoCircleThroughPointsOnALine) {
    canvas d;
    d.setCircleFitMode();
    d.mouse("0,0 0,50 0,100 m0,0");
    EXPECT_EQ(d.shapes(), "");
    EXPECT_EQ(d.step, 0);
}

// Like the test of moving, for commands that need one to three points. After each the step is back
// at 0, ready for the next use, and one undo is enough.
TEST(mouse, transformsTheSelection) {
    // The mirror line at x 50 takes 0 to 10 to 100 to 90. For scaling, the second 0,0 is passed
    // over as it has no distance from the first, then 10,10 to 20,30 scales by 2 and 3. The cut
    // goes along x 4, as Shift pulls 5,20 to 4,20, and leaves parts from 0 to 4 and from 4 to 10.
    // Aligning the centre between 20 and 40 puts it at 30, so the box spans 25 to 35.
    const drawn cases[] = {
        {&drawingField::setMirrorMode, "50,0 50,10", "box 1 90,10 100,0 *", "point(50,0) point(50,10) mirror()"},
        {&drawingField::setMirrorMode, "50,0 s52,10", "box 1 90,10 100,0 *", "point(50,0) point(50,10) mirror()"},
        {&drawingField::setMirrorMode, "50,0 c50,10", "box 1 0,10 10,0; box 1 90,10 100,0 *",
         "point(50,0) point(50,10) copyMirror()"},
        {&drawingField::setScaleMode, "0,0 0,0 10,10 20,30", "box 1 0,30 20,0 *",
         "point(0,0) point(10,10) point(20,30) scale()"},
        {&drawingField::setRotateMode, "s0,0 0,50", "box 1 -10,10 0,0 *", "point(0,0) rotate(90.000000)"},
        {&drawingField::setRotateMode, "s0,0 s0,0 s30,0 s3,50", "box 1 -10,10 0,0 *", "point(0,0) rotate(90.000000)"},
        {&drawingField::setRotateMode, "s0,0 c0,50", "box 1 0,10 10,0; box 1 -10,10 0,0 *",
         "point(0,0) copy() point(0,0) rotate(90.000000)"},
        {&drawingField::setCopyMode, "0,0 30,20", "box 1 0,10 10,0; box 1 30,30 40,20 *",
         "point(0,0) point(30,20) copy()"},
        {&drawingField::setCopyMode, "0,0 s30,20", "box 1 0,10 10,0; box 1 30,10 40,0 *",
         "point(0,0) point(30,0) copy()"},
        {&drawingField::setCutMode, "4,-5 s5,20", "box 1 4,10 10,0 *; polygon 1 4,10 0,10 0,0 4,0 4,10 *",
         "point(4,-5) point(4,20) cut()"},
        {&drawingField::setAlignLeftMode, "30,70", "box 1 30,10 40,0 *", "point(30,70) alignLeft()"},
        {&drawingField::setAlignTopMode, "30,70", "box 1 0,70 10,60 *", "point(30,70) alignTop()"},
        {&drawingField::setCenterMode, "30,70", "box 1 25,75 35,65 *", "point(30,70) centerXY()"},
        {&drawingField::setAlignCenterXMode, "20,0 40,70", "box 1 25,10 35,0 *",
         "point(20,0) point(40,70) alignCenterX()"},
    };
    for (const drawn& c : cases) {
        canvas d;
        d.at({{0, 0}, {10, 10}}).box();
        d.selectAll();
        d.setDefaultMode();
        d.macroText.clear();
        (d.*c.mode)();
        d.mouse(c.clicks);
        EXPECT_EQ(d.shapes(), c.shapes) << c.clicks;
        EXPECT_EQ(d.recorded(), c.recorded) << c.clicks;
        EXPECT_EQ(d.step, 0) << c.clicks;
        d.undo();
        EXPECT_EQ(d.shapes(), "box 1 0,10 10,0 *");
    }
}

// For modes with various numbers of points, the last click comes while the design is locked. It
// must change nothing and keep the points before it, so that the same click completes the command
// afterwards.
TEST(mouse, completesWithTheNextClickWhenTheDesignWasBusy) {
    const std::pair<void (drawingField::*)(), const char*> cases[] = {
        {&drawingField::setCircleMode, "0,0"},    {&drawingField::setBezier3Mode, "0,0 9,9 5,5"},
        {&drawingField::setScaleMode, "0,0 5,5"}, {&drawingField::setAlignCenterMode, "0,0"},
        {&drawingField::setRulerMode, "0,0"},     {&drawingField::setCutMode, "4,-5"},
    };
    for (const auto& [mode, clicks] : cases) {
        canvas d;
        d.at({{0, 0}, {10, 10}}).box();
        d.selectAll();
        (d.*mode)();
        d.mouse(clicks);
        // Control is held in mode 180, where the check needs the click to leave something in the
        // design.
        const QString before = d.shapes(), last = d.mode == 180 ? "c4,20" : "4,20";
        ASSERT_TRUE(d.mutexChangeTryLock());
        d.mouse(last);
        EXPECT_EQ(d.shapes(), before);
        d.mutexChangeUnlock();
        d.mouse(last);
        EXPECT_NE(d.shapes(), before) << d.mode;
        EXPECT_EQ(d.step, 0) << d.mode;
    }
}

// One window goes through single placements, undo, an array and a refused placement, so each part
// starts from what the one before has left.
TEST(mouse, placesCellsTurnedAndMirrored) {
    canvas d;
    cell* part = d.make("part");
    part->addBox(0, 0, 10, 5, 1);
    d.macroText.clear();
    d.setCellrefMode(part);
    d.mouse("s0,0 100,50");
    // The click with Shift turns the cell by 90 degrees before it is placed. Its box of 10 by 5
    // then reaches from -5 to 0 in x and from 0 to 10 in y, and placed at 100,50 its lower left
    // corner is 95,50. Turned the other way it would be 100,40.
    EXPECT_EQ(d.currentCell->firstElement->thisElement->minimum(), QPoint(95, 50)) << "counter-clockwise";
    d.mouse("cs0,0 c0,0 0,0");
    EXPECT_EQ(d.shapes(), "part 1 0,0 a180; part 1 100,50 a90");
    EXPECT_EQ(d.recorded().count("cellref(\"part\")"), 2);
    EXPECT_EQ(d.recorded().count("e->rotate("), 2);
    d.undo();
    // Undo has taken back the last placement but not the mode, so another click places the cell
    // again.
    d.mouse("7,7");
    EXPECT_EQ(d.mode, 120);
    EXPECT_NE(d.shapes().indexOf("7,7"), -1) << "the undone placement can be repeated";
    d.mouse("m0,0");
    EXPECT_EQ(d.mode, 0);

    d.macroText.clear();
    d.setCellrefArrayMode(part, 3, 0);
    // The middle button drops the first point, and the array then runs from 10,10 to 510,-290. The
    // count of 0 rows given above is recorded as 1.
    d.mouse("0,0 m0,0 10,10 510,-290");
    EXPECT_EQ(d.recorded(), "point(10,10) point(510,-290) cellrefarray(\"part\",3,1)");
    // The newest element is the first in the list.
    element* array = d.currentCell->firstElement->thisElement;
    ASSERT_TRUE(array->isCellrefArray());
    EXPECT_EQ(array->getNx(), 3);

    // A cell that contained itself would have no end when it is drawn or measured.
    d.setCellrefMode(d.currentCell);
    EXPECT_NE(d.mode, 120) << "a cell can't be placed in itself";
}

// With Control the ruler leaves its measure behind as a text and a path. 1000 units are shown as
// 1: from 0,0 to 300,400 is 500, hence "0.5", at an angle of 53.13 degrees. In the last case Shift
// straightens 5,400 to 0,400 first.
TEST(mouse, leavesADimensionInTheDesign) {
    struct {
        const char* clicks;
        double angle;
        const char* length;
    } const cases[] = {{"0,0 c300,400", 53.13, "0.5"},
                       {"300,0 c0,0", 0, "0.3"},
                       {"0,400 c0,0", 90, "0.4"},
                       {"0,0 cs5,400", 270, "0.4"}};
    for (const auto& c : cases) {
        canvas d;
        d.setRulerMode();
        d.mouse(c.clicks);
        // The text is added last and so stands first in the list, with the path as its next
        // element.
        const elementList* first = d.currentCell->firstElement;
        ASSERT_TRUE(first && first->thisElement->isText()) << c.clicks;
        EXPECT_NEAR(first->thisElement->getTrans().getAngle(), c.angle, 0.01) << c.clicks;
        EXPECT_TRUE(first->nextElement->thisElement->isPath());
        EXPECT_EQ(first->thisElement->getName(), c.length) << c.clicks;
        EXPECT_TRUE(d.modified());
    }
}

// The first click picks a point or side near it, the second puts it in its new place. The
// recording must hold a single change of points per edit.
TEST(mouse, editsPointsAndSides) {
    // The closed outline names its first point twice. Moving that corner has to move both ends, or
    // the polygon would open.
    const pointArray triangle{{0, 0}, {100, 0}, {0, 100}, {0, 0}};
    // After m5,5 drops the pick, the click at -20,-10 picks the corner 0,0 anew, and Shift makes
    // 0,-30 of -20,-30. A side moves by the distance between the clicks: from 40,1 to 40,-19 is 20
    // down. The box's left side goes 150 to the right, past the right side at 100, and the box has
    // to come out in order again, from 100 to 150.
    struct {
        void (drawingField::*mode)();
        element* shape;
        const char* clicks;
        const char* shapes;
    } const cases[] = {
        {&drawingField::setMovePointMode, new ::polygon(triangle, 1), "1,1 -20,-10",
         "polygon 1 -20,-10 100,0 0,100 -20,-10"},
        {&drawingField::setMovePointMode, new ::polygon(triangle, 1), "1,1 m5,5 -20,-10 s-20,-30",
         "polygon 1 0,-30 100,0 0,100 0,-30"},
        {&drawingField::setInsertPointMode, new ::polygon(triangle, 1), "20,1 50,-10",
         "polygon 1 0,0 50,-10 100,0 0,100 0,0"},
        {&drawingField::setInsertPointMode, new ::path(pointArray({{0, 0}, {100, 0}}), 1), "-5,5 -50,9",
         "path 1 -50,9 0,0 100,0"},
        {&drawingField::setMoveEdgeMode, new ::polygon(triangle, 1), "40,1 40,-19",
         "polygon 1 0,-20 100,-20 0,100 0,-20"},
        {&drawingField::setMoveEdgeMode, new ::box(QRect(QPoint(0, 100), QPoint(100, 0)), 1), "2,40 152,90",
         "box 1 100,100 150,0"},
    };
    for (const auto& c : cases) {
        canvas d;
        // The shape is handed to the cell and isn't deleted here. Each one is made for a single
        // case, so it belongs to one design.
        d.currentCell->addElement(c.shape);
        (d.*c.mode)();
        d.mouse(c.clicks);
        EXPECT_EQ(d.shapes(), c.shapes) << c.clicks;
        EXPECT_EQ(d.recorded().count("e->setPoints(points)"), 1);
        EXPECT_TRUE(d.modified());
        d.undo();
        EXPECT_NE(d.shapes(), c.shapes);
    }
}

// Moving a point or side to where it was, or cutting with a line that ends inside the box, must
// not leave an undo step that does nothing, nor mark the design as changed.
TEST(mouse, leavesTheHistoryAloneWhereItChangesNothing) {
    const std::pair<void (drawingField::*)(), const char*> cases[] = {{&drawingField::setMovePointMode, "0,0 0,0"},
                                                                      {&drawingField::setMoveEdgeMode, "0,50 0,50"},
                                                                      {&drawingField::setCutMode, "50,-50 50,50"}};
    for (const auto& [mode, clicks] : cases) {
        canvas d;
        d.currentCell->addBox(0, 0, 100, 100, 1)->selectAll();
        // Building the box counts as a change itself, so both records are cleared before the
        // clicks.
        d.resetUndo();
        d.setModifySaved();
        (d.*mode)();
        d.mouse(clicks);
        EXPECT_FALSE(d.canUndo() || d.modified()) << clicks;
    }
}

// A shape drawn on a hidden layer would seem to be lost, so drawing has to switch the layer on,
// whether it was just hidden or disabled as well.
TEST(mouse, showsTheLayerThatItDrawsOn) {
    layer& own = layers::num[1];
    for (bool enabled : {true, false}) {
        canvas d;
        own.enabled = enabled;
        own.visible = false;
        d.setBoxMode();
        d.mouse("0,0 200,100");
        EXPECT_TRUE(own.visible && own.enabled);
        // The layers are global, and the next round and later tests need this one in use.
        own.enable();
    }
}

// Each mode that edits points must refuse, leave no undo step and say so.
TEST(mouse, leavesShapesOfLockedLayersAsTheyAre) {
    canvas d;
    d.at({{0, 0}, {100, 0}, {0, 100}}).polygon();
    d.resetUndo();
    const QString before = d.shapes();
    QString told;
    // Messages are appended, so a text told twice would fail the comparison just as a missing one
    // does.
    QObject::connect(&d, &drawingField::message, [&](const QString& text) { told += text; });
    layers::num[1].locked = true;
    for (auto mode :
         {&drawingField::setMovePointMode, &drawingField::setInsertPointMode, &drawingField::setMoveEdgeMode}) {
        told.clear();
        (d.*mode)();
        d.mouse("40,1 40,-19");
        EXPECT_EQ(d.shapes(), before);
        EXPECT_EQ(told, "The layer of this shape is locked.");
        EXPECT_FALSE(d.canUndo());
    }
    // Reached even after failed checks, because these are EXPECTs, which let the test go on.
    layers::num[1].locked = false;
}

// Two cells with equal boxes lie at the same place, so the position alone can't tell them apart. A
// click with Control offers one of them, and the plain click must enter the one that was offered.
TEST(mouse, walksIntoCellsThatLieOnEachOther) {
    canvas d;
    cell* top = d.currentCell;
    for (const char* name : {"a", "b"}) {
        cell* c = d.make(name);
        c->addBox(0, 0, 10, 10, 1);
        top->addCellref(c, QPoint(0, 0));
    }
    d.setSelectCellMode();
    d.mouse("c5,5");
    ASSERT_TRUE(d.hoverNode);
    // Noted before the click, because entering the cell changes both the current cell and what is
    // highlighted.
    const QString offered = d.hoverNode->thisElement->depend()->cellName;
    d.mouse("5,5");
    EXPECT_EQ(d.currentCell->cellName, offered);
    EXPECT_EQ(d.editInPlaceStack.size(), 1);
    d.EIP_StopGui();
    EXPECT_EQ(d.currentCell, top);
    d.setSelectCellMode();
    d.mouse("s400,400");
    // With Shift the cell is opened alone. The click is far from the boxes of 10 by 10 and still
    // finds one, the nearest.
    EXPECT_NE(d.currentCell, top) << "shown by itself";
}

// Another thread changes the design after each click. Only what that deletes is forgotten.
TEST(mouse, goesOnBesideAScript) {
    const std::pair<void (drawingField::*)(), const char*> cases[] = {
        {&drawingField::setMovePointMode, "100,100 200,150"},
        {&drawingField::setMovePointMode, "c100,100 100,100 200,150"},
        {&drawingField::setInsertPointMode, "100,100 200,150"},
        {&drawingField::setMoveEdgeMode, "100,50 150,50"},
        {&drawingField::setCselectMode, "s5,5 5,5"},
        {&drawingField::setCselectMode, "s5,5 s5,5 5,5"},
        {&drawingField::setSelectCellMode, "c5,5 c5,5 5,5"},
        {&drawingField::setPolygonMode, "0,0 50,0 50,90 m0,0"},
    };
    // nobody comes first and so is 0, which lets the value be tested like a bool below.
    enum beside { nobody, adding, deleting };
    // Runs the clicks of a case with a change after each and returns the outcome as text. The name
    // of the current cell is part of it, since a mode that enters cells shows its effect there and
    // not in the shapes of the top cell.
    const auto after = [](const auto& c, beside script) {
        canvas d;
        cell* top = d.currentCell;
        for (const char* name : {"a", "b", "c"}) {
            cell* part = d.make(name);
            part->addBox(0, 0, 10, 10, 1);
            top->addCellref(part, QPoint(0, 0));
        }
        for (int layer : {2, 3}) top->addPolygon(pointArray{{0, 0}, {100, 0}, {100, 100}, {0, 0}}, layer);
        // Changes the design under its lock, as any other thread has to. The added box lies far
        // from the clicks on a layer of its own, so it must not influence what they take.
        const auto change = [&] {
            d.mutexChangeLock();
            if (script == deleting) top->selectAll();
            if (script == deleting) top->deleteSelect();
            top->addBox(-400, -400, 10, 10, 8);
            d.mutexChangeUnlock();
        };
        (d.*c.first)();
        for (const QString& word : QString(c.second).split(' ')) {
            // Each word is a call of its own, which works as long as no script here holds the
            // button between two words.
            d.mouse(word);
            // Joined at once, so the change falls between two clicks and the outcome doesn't
            // depend on timing. If a click had kept the lock, the thread would wait for it and
            // this would hang.
            if (script) std::thread(change).join();
        }
        // Removes the added boxes, so that the result can be compared with that of a run without a
        // second thread.
        top->deleteLayer(8);
        return d.currentCell->cellName + ": " + d.dump(top);
    };
    for (const auto& c : cases) {
        EXPECT_EQ(after(c, adding), after(c, nobody)) << c.second;
        // Nothing is compared here. The clicks have to get through although the shapes they picked
        // are gone.
        after(c, deleting);
    }
}

// A mode whose press handler takes twice as long as the time after which a held button becomes a
// drag.
struct slowMode : baseMode {
    using baseMode::baseMode;
    int id() override { return 705; }
    void mousePressed() override {
        // With the interval of 100 set in the test below, this is 200 ms. It is read at each
        // press, so it follows a later change of the interval.
        std::this_thread::sleep_for(std::chrono::milliseconds(2 * drawing->dragTimer.interval()));
    }
};

// The release is waiting already when a press has taken long: it doesn't become a drag.
TEST(mouse, startsNoDragBecauseAPressTakesLong) {
    canvas d;
    slowMode slow(&d);
    d.setMode(&slow);
    d.dragTimer.setInterval(100);
    d.send(QEvent::MouseButtonPress, {5, 5}, Qt::LeftButton, Qt::LeftButton, {});
    // QTimer reports 0 when it is overdue and -1 when it isn't running. More than 0 means that the
    // time was counted from the end of the handler, since the 200 ms spent there would have used
    // up the 100.
    EXPECT_GT(d.dragTimer.remainingTime(), 0);
    d.send(QEvent::MouseButtonRelease, {5, 5}, Qt::LeftButton, {}, {});
    EXPECT_FALSE(d.dragTimer.isActive());
}

// The point 10,10 becomes the origin, so the box goes from 10,10 to 0,0, and the placement in the
// other cell goes from 100,0 to 110,10. Both shifts cancel out and the cell above looks the same.
// The middle click before finds nothing to drop and leaves the mode on.
TEST(mouse, movesTheOriginAndEveryPlacementWithIt) {
    canvas d;
    cell* part = d.currentCell;
    part->cellName = "part";
    part->addBox(10, 10, 5, 5, 1);
    cell* top = d.make("top");
    top->addCellref(part, QPoint(100, 0));
    d.setCellOriginMode();
    d.mouse("m0,0 10,10");
    EXPECT_EQ(d.shapes(), "box 1 0,5 5,0");
    EXPECT_EQ(d.dump(top), "part 1 110,10");
    EXPECT_EQ(d.mode, 0);
}

// A double click and its release at another place don't span a rectangle, because the press that
// begins one is missing.
TEST(mouse, zoomsOnlyByItsOwnPress) {
    canvas d;
    d.setZoomMode();
    d.mouse("d-100,-100 100,100");
    double scale;
    int x, y;
    d.getView(&scale, &x, &y);
    // The rectangle is 200 units wide and is fitted into the window of 1000 pixels with a small
    // margin, which gives about 4.95 pixels per unit.
    EXPECT_NEAR(scale, 990 / 200.0, 0.02);
    d.send(QEvent::MouseButtonDblClick, {0, 0}, Qt::LeftButton, Qt::LeftButton, {});
    d.send(QEvent::MouseButtonRelease, {50, 50}, Qt::LeftButton, {}, {});
    double after;
    d.getView(&after, &x, &y);
    // Compared exactly, since the view must not have been set at all.
    EXPECT_EQ(after, scale);
    d.mouse("m0,0");
    EXPECT_EQ(d.mode, 0);
}

// Control leads a level down with each double click and Shift leads back up. The cells are nested
// twice, so that the way back is seen to end one level higher and not at the top.
TEST(mouse, doubleClicksLeadIntoCellsAndBack) {
    canvas d;
    cell* inner = d.make("inner");
    inner->addBox(QRect(QPoint(0, 100), QPoint(100, 0)), 1);
    cell* outer = d.make("outer");
    outer->addCellref(inner, QPoint(0, 0));
    d.currentCell->addCellref(outer, QPoint(0, 0));
    // A double click reaches a widget as press, release, double click, release. The script gives
    // the first two, and the keys are held throughout.
    const auto twice = [&d](const QString& click, Qt::KeyboardModifiers keys) {
        d.mouse(click);
        d.send(QEvent::MouseButtonDblClick, {50, 0}, Qt::LeftButton, Qt::LeftButton, keys);
        d.send(QEvent::MouseButtonRelease, {50, 0}, Qt::LeftButton, {}, keys);
        return d.currentCell->cellName;
    };
    EXPECT_EQ(twice("c50,0", Qt::ControlModifier), "outer");
    EXPECT_EQ(twice("c50,0", Qt::ControlModifier), "inner");
    EXPECT_EQ(twice("s50,0", Qt::ShiftModifier), "outer");
    // Sent without a release, as it would be when a dialog opens. The record of held buttons has
    // to be empty right after it.
    d.send(QEvent::MouseButtonDblClick, {50, 0}, Qt::LeftButton, Qt::LeftButton, Qt::ShiftModifier);
    EXPECT_FALSE(d.mouseButtons) << "a dialog takes the release, and no frame may follow the mouse";
}

// Each Escape gives up one thing: first the points entered, then the mode, then the selection.
// With nothing left to give up, the default mode stays.
TEST(keys, escapeGivesUpStepByStep) {
    canvas d;
    d.at({{0, 0}, {10, 10}}).box();
    d.setPolygonMode();
    d.mouse("0,0 50,50");
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.mode, 110);
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.mode, 0);
    d.mouse("5,5");
    EXPECT_EQ(d.currentCell->countSelect().boxes, 1);
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.currentCell->countSelect().boxes, 0);
    d.selectAll();
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.currentCell->countSelect().boxes, 0);
    d.key(Qt::Key_Escape);
    EXPECT_EQ(d.mode, 0) << "clicks still select";
}

// Escape comes while the button is still down. Moves after it must not bring the rectangle back,
// and the release must neither select nor zoom. Checked for the three modes in which a drag spans
// a rectangle.
TEST(keys, escapeGivesUpARectangle) {
    canvas d;
    d.at({{0, 0}, {10, 10}}).box();
    d.at({{50, 0}, {60, 10}}).box();
    d.setDefaultMode();
    d.mouse("5,5");
    // Taken before the first drag, so that all three rounds are measured against the same view.
    const QRect view = d.getVisibleRect();
    for (auto mode : {&drawingField::setDefaultMode, &drawingField::setFselectMode, &drawingField::setZoomMode}) {
        (d.*mode)();
        d.send(QEvent::MouseButtonPress, {40, -10}, Qt::LeftButton, Qt::LeftButton, {});
        d.send(QEvent::MouseMove, {70, 20}, Qt::NoButton, Qt::LeftButton, {});
        d.key(Qt::Key_Escape);
        d.send(QEvent::MouseMove, {70, 30}, Qt::NoButton, Qt::LeftButton, {});
        EXPECT_FALSE(spansRectangle(d));
        d.send(QEvent::MouseButtonRelease, {70, 30}, Qt::LeftButton, {}, {});
        EXPECT_EQ(d.currentCell->countSelect().boxes, 1) << "as before";
        EXPECT_EQ(d.getVisibleRect(), view);
    }
}

// A point entered with the mouse stays available when Tab changes to mode 1, so that it can be
// combined with typed input.
TEST(keys, tabKeepsThePointsForACommand) {
    canvas d;
    d.setBoxMode();
    d.mouse("7,8");
    d.key(Qt::Key_Tab);
    EXPECT_EQ(d.mode, 1);
    EXPECT_EQ(d.step, 1);
    EXPECT_EQ(d.enteredPoint(0), QPoint(7, 8));
}

// The constrained position has to follow the key without a move of the mouse: with Shift 200,100
// becomes 100,100, and when the key is let go the full position returns. So the unconstrained
// place must be remembered.
TEST(keys, modifiersShowAtOnce) {
    canvas d;
    d.setBoxMode();
    d.mouse("0,0");
    d.send(QEvent::MouseMove, {200, 100}, Qt::NoButton, {}, {});
    EXPECT_EQ(d.mousePos, QPoint(200, 100));
    d.key(Qt::Key_Shift);  // the event tells the keys as they were before
    EXPECT_EQ(d.mousePos, QPoint(100, 100));
    // The release still reports Shift as held. Reading the modifiers alone would keep the
    // constraint, so the key's own code has to be taken into account.
    d.key(Qt::Key_Shift, QEvent::KeyRelease, Qt::ShiftModifier);
    EXPECT_EQ(d.mousePos, QPoint(200, 100));
}

}  // namespace
