/*
 * Checks in pictures of the layout canvas that what follows the mouse can be seen, and that small
 * labels lie at their anchor. For each row of a table a function prepares the cell, a script moves
 * the pointer, and the canvas is grabbed with and without the mouse's additions. The grey values
 * around one place must then differ clearly. The label test compares pictures with an empty one
 * instead. Both use a helper that owns the window and turns layout positions into picture pixels.
 */
#include "app/project.h"
#include "database/txt.h"
#include "formats/layerNames.h"
#include "hand.h"

// What the layout window shows while the mouse moves.

namespace {

// The place is in layout units and has to lie on something drawn for the pointer, away from edges
// that stand there anyway. The function in before draws into a new cell and may change layers.
struct sight {
    const char* name;
    const char* steps;  // see hand.h; 10 nm are a pixel, and 0,0 is in the middle
    QPoint place;       // something follows the mouse there
    void (*before)(drawingField&);
};

void PrintTo(const sight& s, std::ostream* out) { *out << s.name; }

// The box reaches from -100000 to 100000 both ways, far beyond the visible part at the scale used
// here. On this ground a light mark wouldn't stand out.
void fillWithWhite(drawingField& d) {
    d.currentCell->addBox(-100000, -100000, 200000, 200000, 2);
    layers::num[2].setColor(255, 255, 255);
    layers::num[2].setStyle(9);
}
void showBoxOnWhite(drawingField& d) {
    fillWithWhite(d);
    d.currentCell->addBox(-2000, -1000, 4000, 2000, 2);
}
void drawRail(drawingField& d) { d.currentCell->addBox(-4000, -1000, 6000, 2000, 1); }
void drawWire(drawingField& d) {
    d.currentCell->addPath({{-4000, 0}, {0, 0}, {0, 2000}}, 1);
    d.currentCell->addBox(-4000, 3000, 100, 100, 1);
}

// Its frame leads through empty places.
cell* addPart(drawingField& d) {
    cell* const part = d.addCell("part");
    for (const QPoint corner : {QPoint(0, 0), QPoint(3000, 2000)}) part->addBox(corner.x(), corner.y(), 1000, 1000, 1);
    return part;
}
void placePart(drawingField& d) { d.currentCell->addCellref(addPart(d), {0, 0}); }
void placeAtPointer(drawingField& d) { d.setCellrefMode(addPart(d)); }
void placeArray(drawingField& d) { d.setCellrefArrayMode(addPart(d)); }

// Places follow from the steps. The rail ends at -4000 + 6000 = 2000, and moving that edge by 2000
// brings it to x = 4000. The wire's corner goes from 0,0 to 1000,-1000, so the leg from -4000,0
// has its middle at -1500,-500.
const sight sights[] = {
    {"thePointerOnWhite", "o1000,1000", {1000, 1000}, fillWithWhite},
    {"whatLightsUpOnWhite", "o0,0", {2000, 1000}, showBoxOnWhite},
    {"aFrameOnWhite", "B 0,0 o3000,2000", {3000, 1000}, fillWithWhite},
    {"whereTheEndOfARailWillBe", "Ins 1000,-2000>3000,2000 M 2000,0 o4000,0", {4000, 700}, drawRail},
    {"aPlacedCell", "o500,500", {2000, 0}, placePart},
    {"aCellAtThePointer", "o0,0", {2000, 0}, placeAtPointer},
    {"theNextMemberOfAnArray", "-4500,0 o500,500", {2500, 0}, placeArray},
    {"whereACornerWillBe", "Ins -500,-500>500,500 M 0,0 o1000,-1000", {-1500, -500}, drawWire},
};

// Members are built in the order written and destroyed in reverse: table comes before the window
// and goes after it, while user and drawing need shown to exist first.
struct window {
    window() { user(""); }
    ~window() {
        project::closeRazive(shown);
        delete shown;
    }
    // The canvas as it is, or without what follows the mouse.
    QImage picture(bool follows) {
        drawing.mouseInside = follows;
        return drawing.grab().toImage();
    }
    // Valid for the view at the time of the call. The ratio is needed because a grabbed picture
    // counts device pixels.
    QPoint pixel(QPoint place) const {
        return drawing.paintThread->viewTrans.mapDraw(place) * drawing.devicePixelRatio();
    }

    const keptLayers table;
    const QPointer<razive> shown = project::newRazive(viewModeType::full);
    hand user{shown};
    drawingField& drawing = *shown->drawing;
};

struct following : testing::TestWithParam<sight> {};

TEST_P(following, isSeen) {
    const sight& s = GetParam();
    window w;
    w.drawing.setView(0.1, 0, 0);
    s.before(w.drawing);
    // The new shapes have to be on the canvas before the pointer moves over them.
    w.drawing.paint();
    w.user(s.steps);
    const QImage with = w.picture(true), without = w.picture(false);
    int changed = 0;
    for (int x = -3; x <= 3; x++)
        for (int y = -3; y <= 3; y++) {
            const QPoint p = w.pixel(s.place) + QPoint(x, y);
            // Looks at 7 by 7 pixels, as rounding may shift a line a little. A thin straight line
            // through them changes about 7, so more than 3 is asked for, each by over 100 of 255
            // grey levels: a faint difference doesn't count as seen.
            changed += std::abs(qGray(with.pixel(p)) - qGray(without.pixel(p))) > 100;
        }
    EXPECT_GT(changed, 3);
}

INSTANTIATE_TEST_SUITE_P(here, following, testing::ValuesIn(sights), [](const auto& row) { return row.param.name; });

TEST(smallLabels, lieWhereTheyBelong) {
    window w;
    w.drawing.setView(0.1, 0, 0);
    // The pointer rests at the same place for this picture and the later ones, so that the label
    // alone makes the difference.
    w.user("o0,0");
    const QImage empty = w.picture(false);
    element* const label = w.drawing.currentCell->addText(1, {0, 0}, "");
    label->setWidth(120);
    // Narrow and wide letters give texts of very different length, which shows whether the real
    // width is used to align them.
    for (const char* name : {"iiiiiiiiiiii", "WWWWWWWWWWWW"})
        for (const int alignment : {0, 1, 2}) {
            label->setName(name);
            label->getText()->presentation = alignment;
            w.drawing.paint();
            w.user("o0,0");
            const QImage picture = w.picture(false);
            int first = picture.width(), last = 0;
            for (int x = 0; x < picture.width(); x++)
                for (int y = 0; y < picture.height(); y++)
                    if (picture.pixel(x, y) != empty.pixel(x, y)) {
                        first = std::min(first, x);
                        last = std::max(last, x);
                    }
            // Alignment 0, 1 or 2 picks the left end, the middle or the right end of the changed
            // pixels. With changes from 400 to 460, alignment 1 gives 430, and that has to be
            // within 4 pixels of where 0,0 is drawn.
            const int ends[] = {first, (first + last) / 2, last};
            EXPECT_NEAR(ends[alignment], w.pixel({0, 0}).x(), 4 * picture.devicePixelRatio()) << name << alignment;
        }
}

}  // namespace
