/*
 * Selects and deselects shapes, points and cell references, and walks into referenced cells. In
 * the selecting modes the press stores the start corner and a kind in d.pressState; release
 * compares the end position with that corner and treats equal positions as a click, others as a
 * rectangle. What differs between these modes lies in the selection constants, so one apply serves
 * them all and also writes the statements for a replay. The tracking keeps d.hoverNode current for
 * the marks, and the cycling state holds it still while stacked references are stepped through.
 */
#include "database/areaSelection.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "dialogs/cellSelect.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"

#include <algorithm>
#include <array>
#include <functional>
#include <limits>

// Selecting and deselecting elements, points and cell references, by a click or a rectangle. The press only says which;
// the release does it.

enum pressed { ignored = -1, plain, replacing, withShift, replacingWithShift };

static pressed pressKind(int g) {
    return g == click            ? plain
           : g == ctrlClick      ? replacing
           : g == shiftClick     ? withShift
           : g == ctrlShiftClick ? replacingWithShift
                                 : ignored;
}

static void pressElements(drawingField& d, Qt::MouseButton button) {
    if (button == Qt::MiddleButton) return leaveMode(d);
    const pressed kind = pressKind(gesture(d, button));
    // Replaces whatever the hovering left behind by one point, the start corner; release acts only
    // when exactly one point is present.
    d.setEnteredPoints({d.mousePos});
    d.pressState = kind == ignored ? replacing : kind;
}

static void pressPoints(drawingField& d, Qt::MouseButton button) {
    if (button == Qt::MiddleButton) return leaveMode(d);
    d.pressState = pressKind(gesture(d, button));
    if (d.pressState != ignored) d.setEnteredPoints({d.mousePos});
}

static void pressCells(drawingField& d, Qt::MouseButton button) {
    pressPoints(d, button);
    // Shift does not select here. It looks up the reference under the pointer, and the cycling
    // state makes the release offer the next one.
    if (d.pressState == withShift) {
        findHovered(d, referencesOnly);
        d.pressState = cycling;
    }
    // A rectangle with Shift has no meaning for cells: cellsIn and cellsOut leave that entry
    // empty.
    if (d.pressState == replacingWithShift) d.pressState = ignored;
}

// --- What a click picks, and the statements by which a macro picks the same ---

static QStringList pick(drawingField& d, elementList* node, bool select) {
    if (!node || !node->thisElement) return {};
    // Built before the selection changes, so it describes the element in the state in which a
    // replay will meet it.
    const QString statement = selectionStatement(d, node->thisElement, select);
    select ? d.currentCell->select(node) : d.currentCell->deselect(node);
    return {statement};
}

static QStringList pickElement(drawingField& d, QPoint p, bool select) {
    return pick(d, pickAt(d, p, shapesOnly).node, select);
}

static QStringList pickPoint(drawingField& d, QPoint p, bool select) {
    QPoint vertex(std::numeric_limits<int>::max(), std::numeric_limits<int>::max());
    if (!d.currentCell->nearestPoint(p, &vertex, false)) return {};
    // pSelect and pDeselect take a rectangle, so the vertex serves as both corners. For the same
    // reason its statement is recorded twice.
    const QRect there = drawingField::makeRect(vertex, vertex);
    select ? d.currentCell->pSelect(there) : d.currentCell->pDeselect(there);
    return {pointStatement(vertex), pointStatement(vertex), onDrawing(select ? "pSelect()" : "pDeselect()")};
}

// The reference offered last, when Shift clicks have stepped through those that lie here.
static QStringList pickCell(drawingField& d, QPoint p, bool select) {
    // What the Shift clicks offered last goes first; only without it is the place searched again.
    // The list of picked elements is then emptied, so the next series starts from the beginning.
    elementList* target = d.hoverNode;
    if (!target) target = pickAt(d, p, referencesOnly).node;
    d.pickedElements.clear();
    d.pressState = plain;
    return pick(d, target, select);
}

static void offerNextCell(drawingField& d) {
    const bool otherCell = d.mode == modes::selectCell;  // shows cells, not places
    withDesign(d, [&] { d.hoverNode = pickNext(d, referencesOnly, {}, otherCell).node; });
    if (d.hoverNode) tellCell(d);
    d.update();
}

// --- Walking into cells ---

static void showHoveredCell(drawingField& d) {
    // The name is copied out, so the canvas switches to the other cell only after the work on the
    // design is over.
    QString name;
    withDesign(d, [&] {
        element* e = hovered(d);
        if (e && e->depend()) name = e->depend()->cellName;
    });
    if (!name.isEmpty()) d.setCellGui(name);
}

// Edits a cell in the first place that it has here.
static void enterFromList(drawingField& d) {
    QStringList names;
    if (!readDesign(d, [&] { names = d.currentCell->usedCells(); })) return;
    if (names.isEmpty()) return emit d.message(drawingField::tr("no cellrefs exists"));
    names.sort();
    // Narrows the list to what the user chose; an empty result counts as a cancelled dialog.
    const auto choose = [&] {
        names = cellSelect::getCells(names);
        return !names.isEmpty();
    };
    if (!ask(d, choose)) return;
    elementList* found = nullptr;
    const auto look = [&names](elementList*& first, elementList* node) {
        // Once a run has its match, this stays null and the later nodes of the run are passed
        // over.
        const cell* placed = first ? nullptr : node->thisElement->depend();
        if (placed && names.contains(placed->cellName)) first = node;
    };
    withDesign(d, [&] {
        // Each run gives its first match, or null if it has none. The first entry that is not null
        // is the place to enter.
        const auto all = gatherInRuns<elementList*>(knownRows(d.currentCell).placingCells(), look);
        if (const auto first = std::ranges::find_if(all, std::identity()); first != all.end()) found = *first;
    });
    if (!found) return;
    // contextCellDown is prepared here as it is for a click, where findHovered settles d.hoverNode
    // beforehand.
    d.hoverNode = found;
    d.contextCellDown();
    d.scaleFullGui();
}

static void pressCellToShow(drawingField& d, Qt::MouseButton button) {
    // Comes before the choice of gesture, because a click and a Shift click both act on the
    // reference found here.
    findHovered(d, referencesOnly);
    switch (gesture(d, button)) {
        case click:
            return d.contextCellDown();
        case shiftClick:
            return showHoveredCell(d);
        case ctrlShiftClick:
            return enterFromList(d);
        case middleClick:
            return leaveMode(d);
        case ctrlClick:
            // Keeps trackCellToShow from replacing the offered reference as soon as the mouse
            // moves.
            d.pressState = cycling;
            offerNextCell(d);
    }
}

// --- What a rectangle takes ---

struct window {
    // Null where a rectangle has no effect; apply then returns without touching the selection.
    const areaSelection* work;
    // The second entry is null where one call is enough, and apply skips it.
    std::array<const char*, 2> statements;
};

// Holds all that tells the releasing modes apart: the direction, what a click picks, and what a
// rectangle does without and with Shift. The constants of this type are static, which lets release
// take them by reference as template arguments.
struct selection {
    bool selects;
    QStringList (*one)(drawingField&, QPoint, bool select);
    window touching;
    window shifted;  // with Shift
};

static constexpr selection elementsIn{
    true, pickElement, {&byArea::fSelect, {"fSelect()"}}, {&byArea::fAllSelect, {"fAllSelect()"}}};
static constexpr selection elementsOut{
    false, pickElement, {&byArea::fDeselect, {"fDeselect()"}}, {&byArea::fAllDeselect, {"fAllDeselect()"}}};
// With Shift, points and cell references are taken in a single pass, but a replay needs two calls
// for it.
static constexpr selection pointsIn{
    true, pickPoint, {&byArea::pSelect, {"pSelect()"}}, {&byArea::pcSelect, {"pSelect()", "cSelect()"}}};
static constexpr selection pointsOut{
    false, pickPoint, {&byArea::pDeselect, {"pDeselect()"}}, {&byArea::pcDeselect, {"pDeselect()", "cDeselect()"}}};
static constexpr selection cellsIn{true, pickCell, {&byArea::cSelect, {"cSelect()"}}, {}};
static constexpr selection cellsOut{false, pickCell, {&byArea::cDeselect, {"cDeselect()"}}, {}};

static void apply(drawingField& d, const selection& s, QPoint position, QStringList* statements) {
    cell& c = *d.currentCell;
    // Read before s.one is called, since pickCell sets d.pressState back to plain.
    const bool replaces = d.pressState == replacing || d.pressState == replacingWithShift;
    // Relies on the order of the enumerators: both kinds with Shift come last. The cycling state
    // does not get here, because release handles it first.
    const bool shift = d.pressState >= withShift;
    // Deselecting with Ctrl starts from a full selection: if 3 of 10 elements are hit, the other 7
    // end up selected.
    if (replaces) *statements << onDrawing(s.selects ? "deselectAll()" : "selectAll()");
    const QPoint from = d.enteredPoint(0);
    if (position == from) {
        // A click has to set the starting state itself; for a rectangle, byArea::select is given
        // it as begin.
        if (replaces) s.selects ? c.deselectAll() : c.selectAll();
        *statements << s.one(d, position, s.selects);
        return;
    }
    const window& w = shift ? s.shifted : s.touching;
    if (!w.work) return;
    const auto begin = !replaces ? byArea::asItIs : s.selects ? byArea::withNothing : byArea::withEverything;
    byArea::select(&c, drawingField::makeRect(position, from), *w.work, begin);
    // Each call needs its own two corners. A Shift rectangle that selects points records six
    // statements: both corners and pSelect(), then both corners and cSelect(). With Ctrl as well,
    // deselectAll() stands in front of them.
    for (const char* call : w.statements)
        if (call) *statements << pointStatement(position) << pointStatement(from) << onDrawing(call);
}

template <const selection& s>
static void release(drawingField& d, QPoint position) {
    // A release without a matching press, or after an ignored one, changes nothing.
    if (d.pressState == ignored || d.currentPoints().size() != 1) return;
    if (d.pressState == cycling) return offerNextCell(d);
    QStringList statements;
    // The list is still empty when it is passed on; apply fills it while the work runs.
    selectInDesign(
        d, [&] { apply(d, s, position, &statements); }, statements);
}

// --- Following the mouse ---

static void tellRectangle(drawingField& d) {
    if (d.mouseButtons == Qt::LeftButton && d.currentPoints().size() == 1) tellFrom(d, d.enteredPoint(0));
}

// True with no key or with Ctrl alone. With Shift the hovered element is left as it was, and the
// modes using this test search no further.
static bool searches(const drawingField& d) { return held(d) & (noKeys | ctrlHeld); }

static void trackElements(drawingField& d) {
    if (searches(d)) {
        // Cleared even while the left button is down, so no shape stays hovered during a drag.
        d.hoverNode = nullptr;
        if (!leftHeld(d)) hoverAnew(d, shapesOnly);
        tell(d);
    }
    tellRectangle(d);
}

static void trackPoints(drawingField& d) {
    if (searches(d) && !leftHeld(d)) {
        // Starts from the vertex kept so far, which is reported again if the search leaves it
        // unchanged.
        QPoint vertex = d.enteredPoint(0);
        hoverAnew(d, [&] { d.hoverNode = d.currentCell->nearestPoint(d.mousePos, &vertex, true); });
        emit d.mousePosChange(vertex);
        // While hovering, point 0 holds the vertex that markPoint highlights. The next press
        // overwrites it with the start corner of a possible rectangle.
        d.setEnteredPoint(0, vertex);
    }
    tellRectangle(d);
}

static void trackCells(drawingField& d) {
    // In the cycling state the mouse may move without losing the reference offered or the list of
    // those already stepped through.
    if (searches(d) && !leftHeld(d) && d.pressState != cycling) {
        d.pickedElements.clear();
        hoverAnew(d, referencesOnly);
        tellCell(d);
    }
    tellRectangle(d);
}

static void trackCellToShow(drawingField& d) {
    // Shift is let through here, unlike in the selecting modes, because a Shift click shows the
    // cell under the pointer.
    if (!(held(d) & (noKeys | shiftHeld)) || leftHeld(d) || d.pressState == cycling) return;
    hoverAnew(d, referencesOnly);
    tellCell(d);
}

static bool dragging(const overlay& o) { return o.drawing.mouseButtons & Qt::LeftButton; }

static void markElement(overlay& o) {
    // During a drag the rectangle decides what is taken, so no single shape is marked.
    if (!dragging(o)) o.highlightHovered();
}

static void markPoint(overlay& o) {
    if (dragging(o)) return;
    o.withHovered([&o](element& e) {
        // Passes on the vertex that trackPoints stored, so the highlight can single out that point
        // of the element.
        e.paintHighlighted(&o.painter, o.view, o.point(0));
        e.paintHighlightedBackground(&o.painter, o.view);
    });
}

// While Shift clicks step through stacked references, the offered one stays visible.
static void markCell(overlay& o) {
    if (!dragging(o) || o.drawing.pressState == cycling) o.highlightHovered();
}

// One row covers each step, since the selecting modes keep their state in d.pressState and do not
// count entered points.
static constexpr mouseHelpStep selectElementsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "select single\nform"},
       {ctrlClick, "select only this\nform"},
       {drag, "select forms\npartly in window"},
       {shiftDrag, "select forms\nwholly in window"},
       {ctrlDrag, "select only forms\npartly in window"},
       {ctrlShiftDrag, "select only forms\nwholly in window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep deselectElementsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "deselect single\nform"},
       {drag, "deselect forms\npartly in window"},
       {shiftDrag, "deselect forms\nwholly in window"},
       {ctrlClick, "select all except\nsingle form"},
       {ctrlDrag, "select all except\npartly in window"},
       {ctrlShiftDrag, "select all except\nwholly in window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep selectPointsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "select point"},
       {drag, "select points\nin window"},
       {ctrlClick, "select only this\npoint"},
       {ctrlDrag, "select only points\nin window"},
       {shiftDrag, "select point+cells\nin window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep deselectPointsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "deselect point"},
       {drag, "deselect points\nin window"},
       {ctrlClick, "select all except\nsingle point"},
       {ctrlDrag, "select all except\nin window"},
       {shiftDrag, "deselect point+cells\nin window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep selectCellsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "select single\ncell"},
       {drag, "select cells\nin window"},
       {shiftClick, "next\ncell"},
       {ctrlClick, "select only this\ncell"},
       {ctrlDrag, "select only cells\nin window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep deselectCellsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "deselect single\ncell"},
       {drag, "deselect cells\nin window"},
       {shiftClick, "next\ncell"},
       {ctrlClick, "select all except\nsingle cell"},
       {ctrlDrag, "select all except\nin window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep selectCellHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "cell\nedit in place"},
       {shiftClick, "select cell\nto view"},
       {ctrlClick, "next\ncell"},
       {ctrlShiftClick, "choose cell\nfrom list"},
       {middleClick, "end mode"}}}},
};

// Shares its press, tracking and marks with deselectElements; the constant given to release is
// what reverses the effect.
const mouseMode modes::selectElements{.number = 10,
                                      .drags = true,
                                      .selects = true,
                                      .endsAtOnce = true,
                                      .press = pressElements,
                                      .output = trackElements,
                                      .release = release<elementsIn>,
                                      .marks = markElement,
                                      .help = selectElementsHelp};
const mouseMode modes::deselectElements{.number = 15,
                                        .drags = true,
                                        .selects = true,
                                        .endsAtOnce = true,
                                        .press = pressElements,
                                        .output = trackElements,
                                        .release = release<elementsOut>,
                                        .marks = markElement,
                                        .help = deselectElementsHelp};
const mouseMode modes::selectPoints{.number = 20,
                                    .drags = true,
                                    .selects = true,
                                    .endsAtOnce = true,
                                    .press = pressPoints,
                                    .output = trackPoints,
                                    .release = release<pointsIn>,
                                    .marks = markPoint,
                                    .help = selectPointsHelp};
const mouseMode modes::deselectPoints{.number = 25,
                                      .drags = true,
                                      .selects = true,
                                      .endsAtOnce = true,
                                      .press = pressPoints,
                                      .output = trackPoints,
                                      .release = release<pointsOut>,
                                      .marks = markPoint,
                                      .help = deselectPointsHelp};
// Shift clicks here step through stacked references, and the plain click that follows selects the
// one offered.
const mouseMode modes::selectCells{.number = 30,
                                   .drags = true,
                                   .selects = true,
                                   .endsAtOnce = true,
                                   .press = pressCells,
                                   .output = trackCells,
                                   .release = release<cellsIn>,
                                   .marks = markCell,
                                   .help = selectCellsHelp};
const mouseMode modes::deselectCells{.number = 35,
                                     .drags = true,
                                     .selects = true,
                                     .endsAtOnce = true,
                                     .press = pressCells,
                                     .output = trackCells,
                                     .release = release<cellsOut>,
                                     .marks = markCell,
                                     .help = deselectCellsHelp};
// Has no release: the gestures take effect at the press itself, so a drag selects nothing in this
// mode.
const mouseMode modes::selectCell{
    .number = 600, .press = pressCellToShow, .output = trackCellToShow, .marks = markCell, .help = selectCellHelp};
