/*
 * Copies the selection by the vector between two points. The first click stores the source; the
 * second gesture either makes one copy, through shiftSelection, or asks for a number and lets
 * copySeries make that many, each shifted by the same vector from the one before. d.step tells the
 * two phases apart, and the same button that leaves the mode at step 0 starts the repetition at
 * step 1.
 */
#include "database/abortCheck.h"
#include "database/cell.h"
#include "drawing/copySeries.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "drawing/shiftSelection.h"
#include "layoutwindow/changeSelection.h"

#include <QInputDialog>

static void copyOnce(drawingField& d, bool straight) {
    const QPoint from = d.enteredPoint(0);
    // The result is not needed: the snapped position is read from d.mousePos below, where the
    // perpendicular rule may still change it.
    snapPointer(d);
    if (straight) d.mousePos = drawingField::perpendicular(d.mousePos, from);
    const QStringList recorded = statements({from, d.mousePos}, "copy()");
    // After a failure the step stays at 1, so another destination can be clicked for the same
    // source.
    if (shiftSelection(d, &cell::copySelect, offset(from, d.mousePos), recorded)) d.step = 0;
}

static QStringList repetition(QPoint from, QPoint to, int copies) {
    // For 3 copies the loop reads "for (num=0;num<3;num++){". The last line closes two braces, the
    // loop and the block around num.
    QStringList loop{"{", "int num;", QString("for (num=0;num<%1;num++){").arg(copies)};
    for (const QString& statement : statements({from, to}, "copy()")) loop << "  " + statement;
    return loop << "} } ";
}

static void copyRepeatedly(drawingField& d) {
    // Both points are taken before the step is reset, since the mode is back at its start even if
    // the dialog is cancelled.
    const QPoint from = d.enteredPoint(0), to = snapPointer(d), way = offset(from, to);
    d.step = 0;
    d.setModifyChanged();
    int copies = 2;
    const auto number = [&] {
        bool accepted = false;
        copies = QInputDialog::getInt(&d, drawingField::tr("repeat copy"), drawingField::tr("number repetitions"),
                                      copies, 1, 1000000, 1, &accepted);
        return accepted;
    };
    if (!ask(d, number)) return;
    QRect frame;
    withDesign(d, [&] { frame = d.selectionExtent(); });
    // Checked for the whole number of copies before the first is made, so a series that would
    // leave the drawing area changes nothing.
    if (!staysInside(frame, way, copies))
        return emit d.message(drawingField::tr("The last copies would lie outside the drawing area!"));
    const auto work = [=, &d] {
        copySeries series(d.currentCell);
        for (int i = 0; i < copies && !series.isEmpty() && !abortCheck::isAbortedNow(); ++i) series.next(way);
    };
    changeSelection(d, work, repetition(from, to, copies));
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
    o.copiedSelection(o.moved());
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
