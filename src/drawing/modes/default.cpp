#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"
#include "setup/setup.h"

#include <QApplication>
#include <QPalette>
#include <QPixmap>

#include <algorithm>

// The canvas at rest: a click selects. The context menu starts the further steps: 2 and 3 move or scale the selection
// by a handle, 4 moves or copies it by a vector, 300 and 301 add it to a shape or cut it out of one.

static QPoint plus(QPoint p, QPoint d) { return p + d; }

static void previewHandle(overlay& o) {
    const QPoint lower = o.point(0), upper = o.point(1), grabbed = o.point(2), target = o.point(3);
    const auto points = handles(lower, upper);
    // The centre wins where a selection without size has all handles in one place.
    const auto found = points.back() == grabbed ? points.end() - 1 : std::find(points.begin(), points.end(), grabbed);
    if (found == points.end()) return;
    const auto index = found - points.begin();
    if (index == 8) {
        const QPoint d = offset(grabbed, target);
        o.rectangle(plus(lower, d), plus(upper, d));
        o.movedSelection(d);
    } else if (index < 4) {
        o.rectangle(target, points[(index + 2) % 4]);
    } else if (index % 2 == 0) {  // the left or right side follows in x
        o.rectangle(QPoint(target.x(), lower.y()), index == 4 ? upper : QPoint(lower.x(), upper.y()));
    } else {
        o.rectangle(QPoint(lower.x(), target.y()), index == 5 ? QPoint(upper.x(), lower.y()) : upper);
    }
}

static void preview(overlay& o) {
    if (o.step >= 2 && o.step < 300) {
        o.painter.setPen(QPen(setup::gridColor, 0));
        o.rectangle(o.point(0), o.point(1));
        o.usePen();
    }
    if (o.step == 3) previewHandle(o);
    if (o.step == 4) {
        const QPoint d = offset(o.point(2), o.point(3));
        o.line(o.point(2), o.point(3));
        o.rectangle(plus(o.point(0), d), plus(o.point(1), d));
        o.movedSelection(d);
    }
}

static void markHandles(overlay& o) {
    const auto points = handles(o.point(0), o.point(1));
    const auto dot = [&o](QPoint p, int radius, const QColor& colour) {
        o.painter.setPen(QPen(colour, 0));
        o.painter.setBrush(colour);
        o.painter.drawEllipse(QRect(o.pixel(p) - QPoint(radius, radius), QSize(2 * radius, 2 * radius)));
    };
    for (int i = 0; i < 8; ++i) dot(points[i], 3, setup::gridColor);
    dot(points[8], 8, QApplication::palette().color(QPalette::Active, QPalette::Button));
    o.painter.setBrush(Qt::NoBrush);
    static const QPixmap moveIcon(":/icons/moveicon.png");
    o.painter.drawPixmap(o.pixel(points[8]) - QPoint(7, 7), moveIcon);
    o.usePen();
    o.cross(o.point(2), 3);
}

static void marks(overlay& o) {
    if (o.step == 2) return markHandles(o);
    const bool picking = o.step > 299 || (o.step <= 1 && !(o.drawing.mouseButtons & Qt::LeftButton));
    if (picking && !o.drawing.hoverFrozen) o.highlightHovered();
}

static constexpr mouseHelpStep help[] = {
    {lowestStep,
     1,
     {{{click, "select element"},
       {drag, "select elements\nin window"},
       {shiftClick, "add element\nto selection"},
       {shiftDrag, "add window\nto selection"},
       {ctrlClick, "double click\nstart EditInPlace"},
       {shiftClick, "double click\nend EditInPlace"},
       {click, "double click\nproperties"}}}},
    {2, 2, {{{click, "source point"}}}},
    {3, 3, {{{click, "dest. point"}}}},
    {4, 4, {{{click, "copy"}, {shiftClick, "move"}, {middleClick, "move"}}}},
    {300, 300, {{{click, "add selected\nshapes"}}}},
    {301, 301, {{{click, "substract\nselected shapes"}}}},
};

const mouseMode modes::normal{.number = 0, .preview = preview, .marks = marks, .help = help};
