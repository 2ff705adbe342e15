#include "database/cell.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

// Distances, and the lengths and sizes of elements. The angle is with the rotation.

static void previewRuler(overlay& o) {
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    o.length(element::distance(o.mouse, o.point(0)));
}

static void previewLength(overlay& o) {
    if (o.step == 1) o.cross(o.point(0));
    if (o.step < 2) return;
    o.polyline(o.points);
    double sum = 0;
    for (int i = 1; i < o.points.size(); ++i) sum += element::distance(o.points.at(i - 1), o.points.at(i));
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
        if (o.drawing.pickedElements.isEmpty()) return;
        element* first = o.drawing.pickedElements.first();
        first->paintHighlighted(&o.painter, o.view);
        first->paintDistance(&o.painter, o.view, scale, &e, o.unit());
    });
}

// --- Following the mouse ---

static void trackLength(drawingField& d) {
    const int keys = held(d);
    if (keys == otherHeld) return;
    snapPointer(d);
    if (keys == shiftHeld && d.step > 0)
        d.mousePos = drawingField::perpendicular(d.mousePos, d.enteredPoint(d.step - 1));
    tell(d);
}

static void trackShape(drawingField& d) {
    d.hoverNode = nullptr;
    withDesign(d, [&] {
        if (!leftHeld(d)) d.hoverNode = d.currentCell->nearestForm(d.mousePos, false);
    });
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

static constexpr mouseHelpStep lengthHelp[] = {
    {0, 0, {{{click, "Length:\n%1.point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "Length:\n%1.point"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "abort"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "abort"}}}},
    {2,
     highestStep,
     {{{click, "Length:\n%1.point"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "next length"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "next length"}}}},
    {lowestStep, -1, {{{click, "Length:\n%1.point"}}}},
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
                             .output = trackFromFirst<anyKeys, shiftHeld | ctrlShiftHeld>,
                             .preview = previewRuler,
                             .help = rulerHelp};
const mouseMode modes::length{.number = 181, .output = trackLength, .preview = previewLength, .help = lengthHelp};
const mouseMode modes::elementLength{
    .number = 182, .output = trackShape, .marks = markElementLength, .help = elementLengthHelp};
const mouseMode modes::elementSize{
    .number = 183, .output = trackShape, .marks = markElementSize, .help = elementSizeHelp};
