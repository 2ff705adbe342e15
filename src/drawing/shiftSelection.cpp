#include "drawing/shiftSelection.h"

#include "database/cell.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layoutwindow/changeSelection.h"

QRect selectionOf(cell* c) {
    QPoint lower(2147483647, 2147483647), upper(-2147483647 - 1, -2147483647 - 1);
    c->minimumSelect(&lower);
    c->maximumSelect(&upper);
    return QRect(QPoint(lower.x(), upper.y()), QPoint(upper.x(), lower.y()));
}

bool staysInside(const QRect& selection, QPoint step, int times) {
    const auto within = [times](int coordinate, int by) {
        const std::int64_t last = coordinate + std::int64_t(by) * times;
        return last == saturate(last);
    };
    if (selection.left() > selection.right()) return true;  // nothing is selected
    const QPoint lower = rectangle::lower(selection), upper = rectangle::upper(selection);
    return within(lower.x(), step.x()) && within(upper.x(), step.x()) && within(lower.y(), step.y()) &&
           within(upper.y(), step.y());
}

bool shiftInside(drawingField& d, void (cell::*work)(QPoint), QPoint way) {
    const bool inside = staysInside(d.selectionExtent(), way);
    if (inside) {
        (d.currentCell->*work)(way);
    } else {
        emit d.message(drawingField::tr("The selection would lie outside the drawing area!"));
    }
    return inside;
}

bool shiftSelection(drawingField& d, void (cell::*work)(QPoint), QPoint way, const QStringList& statements,
                    reach touched) {
    if (goesToWorker(d))
        return changeSelection(
            d, [=, &d] { shiftInside(d, work, way); }, statements);
    QStringList recorded;
    const auto shift = [&] {
        if (shiftInside(d, work, way)) recorded = statements;
    };
    return changeDesign(d, shift, recorded, touched);
}
