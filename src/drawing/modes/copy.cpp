#include "database/cell.h"
#include "design/command.h"
#include "drawing/copySeries.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "geometry/rectangle.h"

#include <QInputDialog>

static void copyOnce(drawingField& d, bool straight) {
    const QPoint from = d.enteredPoint(0);
    snapPointer(d);
    if (straight) d.mousePos = drawingField::perpendicular(d.mousePos, from);
    const QPoint way = offset(from, d.mousePos);
    if (changeDesign(
            d, [&] { d.currentCell->copySelect(way); }, statements({from, d.mousePos}, "copy()"), true))
        d.step = 0;
}

// Whether the last of so many copies still has 32-bit coordinates.
static bool fits(const QRect& selection, QPoint way, int copies) {
    const auto within = [copies](int coordinate, int step) {
        const std::int64_t last = coordinate + std::int64_t(step) * copies;
        return last == saturate(last);
    };
    if (selection.left() > selection.right()) return true;  // nothing is selected
    const QPoint lower = rectangle::lower(selection), upper = rectangle::upper(selection);
    return within(lower.x(), way.x()) && within(upper.x(), way.x()) && within(lower.y(), way.y()) &&
           within(upper.y(), way.y());
}

static QStringList repetition(QPoint from, QPoint to, int copies) {
    QStringList loop{"{", "int num;", QString("for (num=0;num<%1;num++){").arg(copies)};
    for (const QString& statement : statements({from, to}, "copy()")) loop << "  " + statement;
    return loop << "} } ";
}

static void copyRepeatedly(drawingField& d) {
    const QPoint from = d.enteredPoint(0), to = snapPointer(d), way = offset(from, to);
    d.step = 0;
    d.setModifyAdded();
    int copies = 2;
    const auto number = [&] {
        bool accepted = false;
        copies = QInputDialog::getInt(&d, drawingField::tr("repeat copy"), drawingField::tr("number repetitions"),
                                      copies, 1, 1000000, 1, &accepted);
        return accepted;
    };
    if (!ask(d, number)) return;
    QStringList recorded;
    const auto work = [&] {
        if (!fits(d.selectionExtent(), way, copies))
            return emit d.message(drawingField::tr("The last copies would lie outside the drawing area!"));
        copySeries series(d.currentCell);
        for (int i = 0; i < copies && !series.isEmpty(); ++i) series.next(way);
        recorded = repetition(from, to, copies);
    };
    changeDesign(d, work, recorded, true);
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    const bool begins = d.step == 0;
    if (g == click) {
        begins ? enterFirst(d) : copyOnce(d, false);
    } else if (g == shiftClick && begins) {
        letGo(d);
        emit d.copyByRequest();
    } else if (g == shiftClick) {
        copyOnce(d, true);
    } else if (g == ctrlClick || g == middleClick) {
        begins ? leaveMode(d) : copyRepeatedly(d);
    }
}

static void preview(overlay& o) {
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    o.movedSelection(o.moved());
}

static constexpr mouseHelpStep help[] = {
    {0,
     0,
     {{{click, "Copy: source\npoint"}, {shiftClick, "copy by"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "set destination\npoint"},
       {shiftClick, "perpendicular\ncopy"},
       {ctrlClick, "repeat copy"},
       {middleClick, "repeat copy"}}}},
};

const mouseMode modes::copy{.number = 330,
                            .press = press,
                            .output = trackFromFirst<noKeys | shiftHeld | ctrlHeld, shiftHeld>,
                            .preview = preview,
                            .help = help};
