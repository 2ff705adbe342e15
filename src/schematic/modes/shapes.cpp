/*
 * Draws lines, polygons, rectangles, circles, arcs and texts by clicks. The display holds the
 * state of an unfinished shape: `step` counts the entered points, and while it is above zero
 * `points` has one more, which the output function keeps at the pointer. The press functions
 * either enter a point or hand the finished list to an add function and then drop the state, in
 * that order, as the add functions read `points`. Texts need no steps and ask for their content
 * instead.
 */
#include "database/element.h"
#include "drawing/drawingField.h"
#include "geometry/pointSum.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QPainter>

// Shapes without electrical meaning. `points` holds the entered ones and one that follows the pointer. They stand where
// the pointer is, off the grid.

namespace {

void drop(schematicDisplay& d) {
    d.step = 0;
    d.points.clear();
}

// Keeps `points` one longer than `step`. A first click at A gives step 1 and {A, A}. The pointer
// then moves the second entry to B, and the next click gives step 2 and {A, B, B}: the entry that
// followed becomes fixed, and a new one follows.
void enter(schematicDisplay& d) {
    if (d.step == 0) d.points = {d.cursorPos};
    d.step++;
    d.points.resize(d.step);
    d.points.append(d.cursorPos);
}

void follow(schematicDisplay& d) {
    if (d.step <= 0) return;
    // Restores the length that the next line relies on, whatever the list held before.
    d.points.resize(d.step + 1);
    d.points[d.step] = d.cursorPos;
}

template <class Add>
void addShape(schematicDisplay& d, Add add) {
    const auto work = [&] { add(d); };
    addToSheet(d, work, nets::stay);
}

// Shapes of a fixed number of points: the last click completes them.
template <int count, sElement* (*add)(schematicDisplay&)>
void pressFixed(schematicDisplay& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    // Leaving works before the first point; later the same gestures do nothing here.
    if (d.step == 0 && leaves(g)) return d.setEditMode();
    if (g != click) return;
    // With a count of 3, the clicks at steps 0 and 1 enter points. The one at step 2 goes on, sets
    // points[2] to the pointer, and the shape has its three points.
    if (d.step < count - 1) return enter(d);
    follow(d);
    addShape(d, add);
    drop(d);
}

// Lines and polygons, which the middle button or Shift completes with what is entered.
template <sElement* (*add)(schematicDisplay&)>
void pressOpen(schematicDisplay& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == click) return enter(d);
    if (d.step == 0) return leaves(g) ? d.setEditMode() : void();
    if (g != middleClick && g != shiftClick) return;
    // Cuts off the point at the pointer, which nobody has clicked. A single entered point makes no
    // shape and is just dropped.
    d.points.resize(d.step);
    if (d.points.size() > 1) addShape(d, add);
    drop(d);
}

sElement* addRect(schematicDisplay& d) { return d.currentSheet->addRect(d.points[0], d.points[1], *d.defaultColor); }
sElement* addCircle(schematicDisplay& d) {
    return d.currentSheet->addCircle(d.points[0], d.points[1], *d.defaultColor);
}
sElement* addArc(schematicDisplay& d) { return d.currentSheet->addArc(d.points, *d.defaultColor); }
sElement* addLine(schematicDisplay& d) { return d.currentSheet->addPolyline(d.points, *d.defaultColor); }
// The first point is repeated at the end to close the outline: A, B, C is stored as A, B, C, A.
sElement* addPolygon(schematicDisplay& d) {
    return d.currentSheet->addPolygon(d.points + pointArray{d.points[0]}, *d.defaultColor);
}

void pressText(schematicDisplay& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (leaves(g)) return d.setEditMode();
    QString text;
    // The dialog opens for a plain click alone. When askText returns false the display may be
    // gone, so nothing may touch it after that.
    if (g != click || !askText(d, schematicDisplay::tr("Add Text"), schematicDisplay::tr("Enter Text:"), &text)) return;
    addShape(d, [&](schematicDisplay&) { d.currentSheet->addText(d.cursorPos, *d.defaultColor, text); });
}

// Shift shows the outline closed, as it will be.
void followPolygon(schematicDisplay& d) {
    follow(d);
    // From two entered points on, as with one the line would shrink to nothing. Other modifiers
    // held along with Shift do not count.
    if (d.step > 1 && d.keyModifiers == Qt::ShiftModifier) d.points[d.step] = d.points[0];
}

// --- Previews ---

void previewLine(sheetOverlay& o) {
    if (o.step > 0) o.polyline(o.points);
}

void previewRect(sheetOverlay& o) {
    if (o.step > 0) o.rectangle(o.mouse, o.point(0));
}

void previewCircle(sheetOverlay& o) {
    if (o.step <= 0) return;
    previewRect(o);
    // Halving and doubling keeps the ellipse even about its middle. From (0, 0) to (10, 6) the
    // half is (5, 3), and the ellipse fills 10 by 6 from (0, 0).
    const QPoint size = o.mouse - o.point(0), half(size.x() / 2, size.y() / 2);
    o.painter.drawEllipse(QRect(middle(o.point(0), o.mouse) - half, QSize(2 * half.x(), 2 * half.y())));
}

// After the center a line shows the radius; after the next point the arc itself follows the
// pointer as its third point.
void previewArc(sheetOverlay& o) {
    if (o.step == 1) o.polyline(o.points);
    if (o.step == 2) o.polyline(element::spirale(o.point(0), o.point(1), o.point(2), 5));
}

// --- Help ---

constexpr mouseHelpStep first(const char* text, int lowest = 0) {
    return {lowest, 0, {{{click, text}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}};
}
// Without bounds this row spans all steps and so overlaps others; in the tables it stands after
// the narrower ones.
constexpr mouseHelpStep next(const char* text, int from = lowestStep, int to = highestStep) {
    return {from, to, {{{click, text}}}};
}
// Starts at step 1, because the end gestures complete a shape only once a point is entered.
constexpr mouseHelpStep open(const char* text, const char* end) {
    return {1, highestStep, {{{click, text}, {shiftClick, end}, {middleClick, end}}}};
}

constexpr mouseHelpStep lineHelp[] = {first("line\nenter point", lowestStep), open("line\nenter point", "line\nexit")};
constexpr mouseHelpStep polygonHelp[] = {first("polygon\nenter point", lowestStep),
                                         open("polygon\nenter point", "polygon\nclose")};
constexpr mouseHelpStep rectHelp[] = {first("rectangle:\n1st point"), next("rectangle:\n2nd point")};
constexpr mouseHelpStep circleHelp[] = {first("circle:\n1st point"), next("circle:\n2nd point")};
constexpr mouseHelpStep arcHelp[] = {first("arc: center"), next("arc: 1st point", 1, 1), next("arc: 2nd point")};
constexpr mouseHelpStep textHelp[] = {
    {lowestStep, highestStep, {{{click, "place text"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}}};

}  // namespace

const sheetMode sheetModes::line{
    .number = 5006, .press = pressOpen<addLine>, .output = follow, .preview = previewLine, .help = lineHelp};
const sheetMode sheetModes::polygon{.number = 5011,
                                    .press = pressOpen<addPolygon>,
                                    .output = followPolygon,
                                    .preview = previewLine,
                                    .help = polygonHelp};
const sheetMode sheetModes::rectangle{
    .number = 5007, .press = pressFixed<2, addRect>, .output = follow, .preview = previewRect, .help = rectHelp};
const sheetMode sheetModes::circle{
    .number = 5008, .press = pressFixed<2, addCircle>, .output = follow, .preview = previewCircle, .help = circleHelp};
const sheetMode sheetModes::arc{
    .number = 5009, .press = pressFixed<3, addArc>, .output = follow, .preview = previewArc, .help = arcHelp};
// `step` stays 0 in this mode, so there is nothing to follow or preview.
const sheetMode sheetModes::text{.number = 5010, .press = pressText, .help = textHelp};
