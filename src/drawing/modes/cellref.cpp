/*
 * Puts references to d.placeCell into the current cell, one per click or an array from two clicks.
 * Both handlers end in place(), which builds the element inside addToDesign and gathers the
 * statements to record; gestures other than a click or middle click go to turnPlacedCell. The
 * marks paint a temporary reference from placedCell, the builder that the single placement uses
 * too.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/placedCell.h"
#include "drawing/modes/tracking.h"

// Placing a cell, once or as an array. The turning and mirroring stay for the next placement.

// Adds the reference that `make` builds.
static bool place(drawingField& d, const std::function<element*()>& make, const pointArray& points, const QString& call,
                  const QString& arguments = {}) {
    // Still empty when addToDesign is called: the statements are filled in while makeAndTurn runs,
    // so they have to be read after it. A null result means that nothing was made and nothing is
    // recorded here.
    QStringList recorded;
    const auto makeAndTurn = [&]() -> element* {
        if (!isPlaceable(d)) return nullptr;
        element* placed = make();
        recorded = placingStatements(d, points, call, arguments);
        return placed;
    };
    return addToDesign(d, makeAndTurn, recorded);
}

static void placeOne(drawingField& d) {
    const QPoint p = snapPointer(d);
    // release() hands the new reference over to the cell, so no second owner is left to delete it.
    const auto make = [&] { return d.currentCell->addElement(placedCell(d, p).release()); };
    place(d, make, {p}, "cellref");
}

// The numbers of columns and rows travel in the third point.
static void placeArray(drawingField& d) {
    const QPoint spacing = snapPointer(d);
    // Any step but 1 counts as the first click: the point is stored as the origin, and the next
    // click gives the spacing.
    if (d.step != 1) {
        d.setEnteredPoint(0, spacing);
        d.step = 1;
        return;
    }
    const QPoint origin = d.enteredPoint(0), counts = d.enteredPoint(2);
    const auto make = [&] {
        return d.currentCell->addCellrefArray(d.placeCell, origin, spacing, counts.x(), counts.y(), d.placementTrans);
    };
    // The step goes back only after a successful placement; otherwise the origin stays and the
    // second click can be repeated. The counts in the third point are not touched here.
    if (place(d, make, {origin, spacing}, "cellrefarray", ',' + drawingField::str(counts))) d.step = 0;
}

template <void complete(drawingField&)>
static void press(drawingField& d, Qt::MouseButton button) {
    const int how = gesture(d, button);
    if (how == click) return complete(d);
    how == middleClick ? startOverOrLeave(d) : turnPlacedCell(d, how);
}

// Calls `paint` with a reference that isn't part of the design.
template <typename function>
static void withPlacement(overlay& o, function paint) {
    if (!o.drawing.placeCell) return;
    o.withDesign([&] {
        // The reference belongs to this block and is gone after it, so paint must not keep its
        // address.
        if (const auto placed = placedCell(o.drawing, o.mouse)) paint(*placed);
    });
}

static void markCell(overlay& o) {
    withPlacement(o, [&o](::cellref& placed) {
        placed.paintHighlighted(&o.painter, o.view);
        placed.element::paintHighlightedBackground(&o.painter, o.view);
    });
}

// Large arrays are hinted at by a few members.
static void limit(std::int64_t& columns, std::int64_t& rows) {
    // Both values are last indices, one less than the counts. 20 by 3 members arrive as 19 and 2:
    // 38 is over 30, so columns becomes 8 and 9 by 3 are drawn. 100 by 100 arrive as 99 and 99,
    // become 8 and 8, still 64, and end as 3 and 3, which is 4 by 4.
    if (columns * rows <= 30) return;
    if (columns >= 9) columns = 8;
    if (rows >= 9) rows = 8;
    if (columns * rows > 30) columns = rows = 3;
}

static void markArray(overlay& o) {
    if (o.step > 1) return;
    withPlacement(o, [&o](::cellref& placed) {
        placed.paintHighlighted(&o.painter, o.view);
        if (o.step < 1) return;
        const QPoint origin = o.point(0), spacing = o.moved();
        placed.setPos(origin);
        placed.paintHighlighted(&o.painter, o.view);
        std::int64_t columns = o.point(2).x() - 1, rows = o.point(2).y() - 1;
        limit(columns, rows);
        for (std::int64_t i = 0; i <= columns; ++i)
            for (std::int64_t j = 0; j <= rows; ++j) {
                // The index is 64 bits wide, so a large count times a large spacing does not
                // overflow before saturate brings the sum back into the range of a coordinate.
                placed.setPos(QPoint(saturate(origin.x() + i * spacing.x()), saturate(origin.y() + j * spacing.y())));
                placed.element::paintHighlightedBackground(&o.painter, o.view);
            }
    });
}

static constexpr mouseHelpStep cellrefHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "Cellref:\norigin"},
       {shiftClick, "rotate\nccw"},
       {ctrlClick, "rotate\ncw"},
       {ctrlShiftClick, "mirror"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep cellrefArrayHelp[] = {
    {0,
     0,
     {{{click, "CellrefArray:\norigin"},
       {shiftClick, "rotate\nccw"},
       {ctrlClick, "rotate\ncw"},
       {ctrlShiftClick, "mirror"},
       {middleClick, "end mode"}}}},
    {lowestStep,
     highestStep,
     {{{click, "CellrefArray:\nspacing"},
       {shiftClick, "rotate\nccw"},
       {ctrlClick, "rotate\ncw"},
       {ctrlShiftClick, "mirror"},
       {middleClick, "abort"}}}},
};

const mouseMode modes::cellref{.number = 120,
                               .draws = true,
                               .endsAtOnce = true,
                               .placesCell = true,
                               .press = press<placeOne>,
                               .output = trackSnapped<anyKeys>,
                               .marks = markCell,
                               .help = cellrefHelp};
const mouseMode modes::cellrefArray{.number = 130,
                                    .draws = true,
                                    .placesCell = true,
                                    .press = press<placeArray>,
                                    .output = trackFromFirst<anyKeys>,
                                    .marks = markArray,
                                    .help = cellrefArrayHelp};
