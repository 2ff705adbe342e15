/*
 * Runs the mouse modes that align or centre the selection. A constexpr alignment holds the way to
 * move, the command to record and, for the modes with one click, the anchor that can be typed. The
 * templates align, press and pressMiddle take such a record as their argument, which yields the
 * plain function pointers that the mode tables at the end need. A click is snapped, becomes a
 * shift of the selection and is recorded as statements; alignValue asks for a number between its
 * second click and the shift.
 */
#include "app/widgets/askNumber.h"
#include "database/cell.h"
#include "database/element.h"
#include "dialogs/pointEntry.h"
#include "design/command.h"
#include "drawing/alignedSelection.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "drawing/shiftSelection.h"
#include "geometry/rectangle.h"

// Moves the selection so that its centre or a side lies at an entered point, in the middle of two, or at a distance.

// A point of the selection that Shift lets the user type, and the commands that bring it there.
struct anchor {
    // Stays source text here; moveByDialog() translates it with tr() when the dialog opens.
    const char* title;
    QPoint (*of)(const QRect& selection);
    // One typed point can need two commands: the lower left is recorded as alignLeft() followed by
    // alignBottom(). Without a second, one command is recorded.
    const char* first;
    const char* second = nullptr;
};

// Serves both the left and the bottom mode. A typed point therefore moves the selection along both
// axes in either of them, while a click in these modes goes through the record's own way.
static constexpr anchor lowerLeft{QT_TRANSLATE_NOOP("drawingField", "Lower Left"), rectangle::lower, "alignLeft()",
                                  "alignBottom()"};
static constexpr anchor upperRight{QT_TRANSLATE_NOOP("drawingField", "Upper Right"), rectangle::upper, "alignTop()",
                                   "alignRight()"};
// A lambda without captures converts to the function pointer in anchor, so the record can stay
// constexpr.
static constexpr anchor centreAnchor{QT_TRANSLATE_NOOP("drawingField", "Center"),
                                     [](const QRect& r) { return middle(r.topLeft(), r.bottomRight()); }, "centerXY()"};

// The selection stays as it is while the user types.
static void moveByDialog(drawingField& d, const anchor& a) {
    letGo(d);
    QStringList recorded;
    const auto work = [&] {
        // The target starts as the present place, so a dialog that leaves it alone asks for no
        // shift. From (100, 50) to (130, 40) the whole selection moves by (30, -10).
        const QPoint from = a.of(d.selectionExtent());
        QPoint to = from;
        // Leaving here, or after a shift that fails, keeps recorded empty, so no command is noted
        // for a move that didn't happen.
        if (!pointEntry::editPoint(&d, &to, drawingField::tr(a.title))) return;
        if (!shiftInside(d, &cell::moveSelect, offset(from, to))) return;
        recorded = statements({to}, a.first);
        if (a.second) recorded += statements({to}, a.second);
    };
    // The list is still empty when this call begins and is filled while the work runs. It has to
    // be passed by reference; a copy taken now would hold no statements.
    changeCurrentCell(d, work, recorded);
}

// The records below are template arguments by reference, so they have to be static objects, not
// temporaries.
struct alignment {
    alignedSelection::way way;
    const char* command;
    // Null in the three middle records, which go with pressMiddle() and never open the dialog. A
    // record used with press() must set it, because a Shift click dereferences it.
    const anchor* typed = nullptr;
};

// clang-format off
static constexpr alignment
    left{alignedSelection::left, "alignLeft()", &lowerLeft},
    right{alignedSelection::right, "alignRight()", &upperRight},
    top{alignedSelection::top, "alignTop()", &upperRight},
    bottom{alignedSelection::bottom, "alignBottom()", &lowerLeft},
    both{alignedSelection::centre, "centerXY()", &centreAnchor},
    alongX{alignedSelection::centreX, "centerX()", &centreAnchor},
    alongY{alignedSelection::centreY, "centerY()", &centreAnchor},
    middleBoth{alignedSelection::centre, "alignCenterXY()"},
    middleX{alignedSelection::centreX, "alignCenterX()"},
    middleY{alignedSelection::centreY, "alignCenterY()"};
// clang-format on

template <const alignment& a>
static bool align(drawingField& d, QPoint to, const pointArray& clicked) {
    // The target and the recorded points can differ. After clicks at (0, 0) and (100, 40), a
    // middle mode moves to (50, 20) but records both clicks.
    return shiftSelection(
        d, [to](const QRect& selection) { return a.way(selection, to); }, statements(clicked, a.command));
}

template <const alignment& a>
static void press(drawingField& d, Qt::MouseButton button) {
    // Whatever is neither an abort, a Shift click nor a plain click ends at the third test, so
    // Ctrl and Shift together do nothing here.
    const int g = gesture(d, button);
    if (g == ctrlClick || g == middleClick) return startOverOrLeave(d);
    if (g == shiftClick) return moveByDialog(d, *a.typed);
    if (g != click) return;
    // The snapped point is both the target and the recorded point, so the command names the place
    // that was really used.
    const QPoint p = snapPointer(d);
    tell(d);
    align<a>(d, p, {p});
}

template <const alignment& a>
static void pressMiddle(drawingField& d, Qt::MouseButton button) {
    // The lambda reads points 0 and 1, so it may run only once pressSequence() has collected the
    // two it is told to wait for. Its result says whether the shift worked.
    pressSequence(d, button, 2, [&d] {
        const QPoint first = d.enteredPoint(0), second = d.enteredPoint(1);
        return align<a>(d, middle(first, second), {first, second});
    });
}

// --- To a distance ---

static bool alignByValue(drawingField& d) {
    double value = 0;
    const auto enter = [&] {
        return askNumber(&d, drawingField::tr("Align Value"), drawingField::tr("Enter value:"), {-1000000, 1000000, 6},
                         &value);
    };
    // A cancelled question ends here, before anything has moved.
    if (!ask(d, enter)) return false;
    // The typed value is in user units and the shift needs whole database units: with userunits at
    // 0.001, 2.5 becomes 2500.
    const int distance = roundAway(value / d.userunits);
    const QPoint first = d.enteredPoint(0), second = d.enteredPoint(1);
    // The arguments run against the order of the clicks: the second point is the one that moves,
    // the first stays fixed.
    const QPoint way = alignedSelection::toDistance(second, first, distance);
    // The recorded command carries the distance in database units, not the number as typed.
    return shiftSelection(d, &cell::moveSelect, way,
                          statements({first, second}, QString("alignValue(%1)").arg(distance)));
}

static void pressValue(drawingField& d, Qt::MouseButton button) {
    pressSequence(d, button, 2, [&] { return alignByValue(d); });
}

static void markMiddle(overlay& o) {
    // Needs one entered point to halve with. With that at (0, 0) and the mouse at (100, 40), the
    // cross lies at (50, 20), where a second click would put the target.
    if (o.step >= 1) o.cross(middle(o.point(0), o.mouse));
}

static void previewValue(overlay& o) {
    // The length shown is the present distance between the two points. The wanted one is asked for
    // after the second click.
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    o.length(element::distance(o.mouse, o.point(0)), false);
}

// The row for step 0 has to stand before the one for all steps; the other way round, it would
// never be reached.
static constexpr mouseHelpStep alignCenterHelp[] = {
    {0, 0, {{{click, "Align:\n1st point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {lowestStep,
     highestStep,
     {{{click, "Align:\n2nd point"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep centerHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "center\npoint"}, {shiftClick, "center at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignLeftHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "align left"}, {shiftClick, "align at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignRightHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "align right"}, {shiftClick, "align at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignTopHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "align top"}, {shiftClick, "align at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignBottomHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "align bottom"}, {shiftClick, "align at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

// Covers just steps 0 and 1, while the first and then the second point is awaited.
static constexpr mouseHelpStep alignValueHelp[] = {
    {0, 0, {{{click, "align value:\nfixed point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set moving point"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

// The initializers have to keep the order of the fields in canvasMode, and a field left out keeps
// its default.
const mouseMode modes::alignCenter{.number = 500,
                                   .press = pressMiddle<middleBoth>,
                                   .output = trackFromLast<noKeys>,
                                   .preview = previewLine,
                                   .marks = markMiddle,
                                   .help = alignCenterHelp};
const mouseMode modes::alignCenterX{.number = 501,
                                    .press = pressMiddle<middleX>,
                                    .output = trackFromLast<noKeys>,
                                    .preview = previewLine,
                                    .marks = markMiddle,
                                    .help = alignCenterHelp};
const mouseMode modes::alignCenterY{.number = 502,
                                    .press = pressMiddle<middleY>,
                                    .output = trackFromLast<noKeys>,
                                    .preview = previewLine,
                                    .marks = markMiddle,
                                    .help = alignCenterHelp};
// Moves the same way as alignCenter, but to the clicked point itself, and its record has the
// anchor that press() needs for a Shift click.
const mouseMode modes::center{.number = 503,
                              .press = press<both>,
                              .output = trackFromLast<noKeys>,
                              .preview = previewLine,
                              .marks = markMiddle,
                              .help = centerHelp};
const mouseMode modes::centerX{.number = 504,
                               .press = press<alongX>,
                               .output = trackFromLast<noKeys>,
                               .preview = previewLine,
                               .marks = markMiddle,
                               .help = centerHelp};
const mouseMode modes::centerY{.number = 505,
                               .press = press<alongY>,
                               .output = trackFromLast<noKeys>,
                               .preview = previewLine,
                               .marks = markMiddle,
                               .help = centerHelp};
// The four side modes set neither preview nor marks, so these pointers stay null.
const mouseMode modes::alignLeft{
    .number = 510, .press = press<left>, .output = trackFromFirst<noKeys>, .help = alignLeftHelp};
const mouseMode modes::alignRight{
    .number = 512, .press = press<right>, .output = trackFromFirst<noKeys>, .help = alignRightHelp};
const mouseMode modes::alignTop{
    .number = 514, .press = press<top>, .output = trackFromFirst<noKeys>, .help = alignTopHelp};
const mouseMode modes::alignBottom{
    .number = 516, .press = press<bottom>, .output = trackFromFirst<noKeys>, .help = alignBottomHelp};
const mouseMode modes::alignValue{.number = 520,
                                  .press = pressValue,
                                  .output = trackFromFirst<noKeys>,
                                  .preview = previewValue,
                                  .help = alignValueHelp};
