/*
 * Measures on the canvas in four modes: from an origin to the mouse, along a chain of points, the
 * length of an element, and its size with the distance to a picked one. Presses store points or
 * one picked element, the output functions follow the mouse or look for the element under it, and
 * the preview and marks functions draw from that state. The step says how far a measurement has
 * got. The design changes only when the ruler is made permanent, through addToDesign.
 */
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/txt.h"
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "fileio/macroDump.h"
#include "render/lengthText.h"
#include "setup/setup.h"

// Distances, and the lengths and sizes of elements. The angle is with the rotation.

// --- The ruler; Ctrl leaves a line with its length in the design ---

// Along the line, and never upside down.
static element* lengthLabel(const drawingField& d, QPoint from, QPoint to) {
    // The sum is taken in 64 bits, since two large coordinates can overflow an int; the half is
    // cut towards zero, so 3 and 4 give 3.
    const auto half = [](int a, int b) { return int((std::int64_t(a) + b) / 2); };
    const QPoint middle(half(from.x(), to.x()), half(from.y(), to.y()));
    auto* label = new txt(d.activeLayer, middle, lengthText(element::distance(from, to), d.userunits));
    label->setWidth(-setup::fontSize);
    label->setPresentation(1);
    double angle = element::angle(to, from);
    // An angle of -135 becomes 225 and then 45, and 120 becomes -60, which keeps the text
    // readable; exactly 90 and 270 stay as they are.
    if (angle < 0) angle += 360;
    label->rotate(angle > 90 && angle < 270 ? angle - 180 : angle);
    return label;
}

static void placeDimension(drawingField& d, bool straight) {
    const QPoint from = d.enteredPoint(0);
    snapPointer(d);
    if (straight) d.mousePos = drawingField::perpendicular(d.mousePos, from);
    QStringList recorded;
    const auto make = [&] {
        // The head of the list before the line and the label are added is passed on with the new
        // head, so that the record can tell the added elements from the older ones.
        const elementList* others = d.currentCell->firstElement;
        element* line = d.currentCell->addPath(pointArray{from, d.mousePos}, d.activeLayer);
        // addToDesign draws only the element returned, which is the label, so the line is drawn
        // here.
        if (d.paintEnabled) d.drawElement(line);
        element* label = d.currentCell->addElement(lengthLabel(d, from, d.mousePos));
        recorded << addingStatement(d, "razive->drawing->currentCell", d.currentCell->firstElement, others);
        return label;
    };
    // When nothing could be added, the origin stays and the user can click again.
    if (addToDesign(d, make, recorded)) startOver(d);
}

static void pressRuler(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == click) return enterFirst(d);
    if (g == shiftClick || g == middleClick) return startOverOrLeave(d);
    // Without this, a right click would reach the Ctrl branch below.
    if (g == 0) return;
    d.step == 0 ? leaveMode(d) : placeDimension(d, g == ctrlShiftClick);
}

// --- A chain of points ---

static void addToChain(drawingField& d, bool straight) {
    QPoint p = snapPointer(d);
    if (straight && d.step > 0) p = drawingField::perpendicular(p, d.enteredPoint(d.step - 1));
    enterPoint(d, p);
    // enterPoint has appended a copy for the mouse, but previewLength appends the mouse itself, so
    // the list is cut to the entered points.
    d.resizeEnteredPoints(d.step);  // nothing follows the mouse
    d.update();
}

static void pressLength(drawingField& d, Qt::MouseButton button) {
    switch (gesture(d, button)) {
        case click:
            return addToChain(d, false);
        case shiftClick:
            return addToChain(d, true);
        case ctrlClick:
        case middleClick:
            return startOverOrLeave(d);
        case ctrlShiftClick:
            takeBack(d);
    }
}

// --- Elements ---

static void pressElement(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == ctrlClick || g == middleClick) return leaveMode(d);
    if (g != click) return;
    // The old pick goes first, so a click that finds no element leaves none and step becomes 0,
    // otherwise 1.
    d.pickedElements.clear();
    findHovered(d, shapesOnly);
    withDesign(d, [&] {
        if (d.hoverNode && d.hoverNode->thisElement) d.pickedElements.emplace_back(d.hoverNode->thisElement);
    });
    d.step = int(d.pickedElements.size());
}

static void previewRuler(overlay& o) {
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    o.length(element::distance(o.mouse, o.point(0)));
}

static void previewLength(overlay& o) {
    if (o.step < 1) return;
    pointArray chain = o.points;
    chain << o.mouse;
    o.polyline(chain);
    double sum = 0;
    // With points (0,0) and (30,0) and the mouse at (30,40), the sum is 30 + 40 = 70.
    for (int i = 1; i < chain.size(); ++i) sum += element::distance(chain.at(i - 1), chain.at(i));
    o.length(sum);
}

static void markElementLength(overlay& o) {
    o.withHovered([&o](element& e) {
        o.length(e.length());
        e.paintHighlighted(&o.painter, o.view);
        e.paintHighlightedBackground(&o.painter, o.view);
    });
}

static void markElementSize(overlay& o) {
    o.withHovered([&o](element& e) {
        const double scale = o.drawing.userunits;
        e.paintHighlighted(&o.painter, o.view);
        e.paintSize(&o.painter, o.view, scale, o.unit());
        e.paintHighlightedBackground(&o.painter, o.view);
        element* const first = o.drawing.pickedElements.value(0);
        if (!first || first == &e) return;
        first->paintHighlighted(&o.painter, o.view);
        first->paintDistance(&o.painter, o.view, scale, &e, o.unit());
    });
}

// --- Following the mouse ---

static void trackLength(drawingField& d) {
    // Shift straightens the position as addToChain does on a Shift click, so the preview shows the
    // point that would be entered; before the first point there is nothing to straighten against.
    const int keys = held(d);
    if (keys == otherHeld) return;
    snapMoved(d);
    if (keys == shiftHeld && d.step > 0)
        d.mousePos = drawingField::perpendicular(d.mousePos, d.enteredPoint(d.step - 1));
    tell(d);
}

static void trackShape(drawingField& d) {
    d.hoverNode = nullptr;
    // While the left button is held nothing is looked for, and hoverNode stays null.
    if (!leftHeld(d)) hoverAnew(d, shapesOnly);
    tell(d);
}

static constexpr mouseHelpStep rulerHelp[] = {
    {0, 0, {{{click, "Ruler: origin"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "Ruler: origin"},
       {shiftClick, "perpendicular\nmeasurement"},
       {ctrlClick, "make ruler\npermanent"},
       {middleClick, "abort"}}}},
    {lowestStep, highestStep, {{{click, "Ruler: origin"}}}},
};

// Ctrl and the middle button run startOverOrLeave at each step; only the wording differs, because
// a single point is just abandoned while two or more already give a length.
static constexpr mouseHelpStep lengthHelp[] = {
    {0, 0, {{{click, "Length:\npoint %1"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "Length:\npoint %1"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "abort"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "abort"}}}},
    {2,
     highestStep,
     {{{click, "Length:\npoint %1"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "next length"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "next length"}}}},
    {lowestStep, -1, {{{click, "Length:\npoint %1"}}}},
};

static constexpr mouseHelpStep elementLengthHelp[] = {
    {lowestStep, highestStep, {{{ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep elementSizeHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "measure distance\nto element"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

const mouseMode modes::ruler{.number = 180,
                             .press = pressRuler,
                             .output = trackFromFirst<anyKeys, shiftHeld | ctrlShiftHeld>,
                             .preview = previewRuler,
                             .help = rulerHelp};
const mouseMode modes::length{
    .number = 181, .press = pressLength, .output = trackLength, .preview = previewLength, .help = lengthHelp};
// endsAtOnce makes takeBack start over instead of removing a point, since a picked element is not
// in the list of points.
const mouseMode modes::elementLength{.number = 182,
                                     .endsAtOnce = true,
                                     .press = pressElement,
                                     .output = trackShape,
                                     .marks = markElementLength,
                                     .help = elementLengthHelp};
const mouseMode modes::elementSize{.number = 183,
                                   .endsAtOnce = true,
                                   .press = pressElement,
                                   .output = trackShape,
                                   .marks = markElementSize,
                                   .help = elementSizeHelp};
