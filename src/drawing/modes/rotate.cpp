/*
 * Turns or copies the selection about a centre, with the angle either typed into a dialog or shown
 * with the mouse, and also serves a mode that only measures angles. Point 0 is the centre and
 * point 1 an optional reference direction; the pointer gives the final direction. All turning ends
 * in turn, which rounds the angle, hands the work to placeSelection and supplies the statements
 * for a replay. The step falls back to 0 only when a turn to the pointer has succeeded. Both modes
 * share previewAngle for the lines, the arc and the number.
 */
#include "database/cell.h"
#include "database/element.h"
#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "drawing/shiftSelection.h"
#include "ui_rotateDialog.h"

#include <cmath>

// Turns the selection about the first point, from the direction of the second to the third; without the second from the
// x axis. The angle mode only measures.

static bool turn(drawingField& d, double measured, QPoint centre, bool copies) {
    // The angle is cut to six decimals and read back, so that 33.33333349 turns the selection by
    // 33.333333 both now and in a replay.
    const QString recordedAngle = QString::number(measured, 'f', 6);
    const double angle = recordedAngle.toDouble();  // a replay turns by no more digits
    const QStringList recorded = statements({centre}, "rotate(" + recordedAngle + ")");
    const auto work = [=](cell* c) {
        // The copy is made first, without any shift, and the rotation follows; the recorded
        // statements keep that order.
        if (copies) c->copySelect(QPoint(0, 0));
        c->rotateSelect(angle, centre);
    };
    return placeSelection(d, work, copies ? statements({QPoint(0, 0)}, "copy()") + recorded : recorded);
}

// The centre is out of sight until the user wants to change it.
static bool askAngle(drawingField& d, double* angle, QPoint* centre) {
    QDialog dialog;
    Ui::rotateDialog form;
    form.setupUi(&dialog);
    form.center->hide();
    const int decimals = userunitsValidator::decimals(d.userunits);
    const auto show = [&](QLineEdit* field, int coordinate) {
        field->setValidator(new userunitsValidator(d.userunits, field));
        field->setText(QString::number(coordinate * d.userunits, 'f', decimals));
    };
    // With user units of 0.001, a coordinate of 1500 is shown as 1.5 and comes back as 1500. The
    // quotient may fall just short of a whole number, so it is rounded rather than cut.
    const auto entered = [&](const QLineEdit* field) { return roundAway(field->text().toDouble() / d.userunits); };
    show(form.orginX, centre->x());
    show(form.orginY, centre->y());
    if (dialog.exec() != QDialog::Accepted) return false;
    *angle = form.angle->value();
    // isHidden tells whether the group was hidden explicitly, which still holds after the dialog
    // has closed; isVisible would be false by then in either case. A centre that was not shown
    // keeps its exact value.
    if (!form.center->isHidden()) *centre = QPoint(entered(form.orginX), entered(form.orginY));
    return true;
}

static void turnByDialog(drawingField& d, bool copies) {
    double angle = 0;
    QPoint centre = snapPointer(d);
    // The snapped centre is taken before the dialog opens and serves as its default. A cancelled
    // dialog turns nothing.
    if (ask(d, [&] { return askAngle(d, &angle, &centre); })) turn(d, angle, centre, copies);
}

static void turnToPointer(drawingField& d, bool copies, bool straight) {
    const QPoint centre = d.enteredPoint(0);
    snapPointer(d);
    if (straight) d.mousePos = drawingField::perpendicular(d.mousePos, centre);
    // What the angle is measured from lies opposite to the direction that it starts in.
    const QPoint back = d.step == 1 ? QPoint(-100, 0) : offset(d.enteredPoint(1), centre);
    // With the centre at (0, 0), a reference at (50, 0) gives back = (-50, 0). That is the
    // direction of the (-100, 0) used without a reference, so both cases turn alike.
    if (turn(d, element::angle(centre + back, centre, d.mousePos), centre, copies)) d.step = 0;
}

static void enterReference(drawingField& d) {
    if (d.step == 0) return enterFirst(d);
    const QPoint p = snapPointer(d);
    // A reference on the centre has no direction. The click is ignored, and the step stays at 1.
    if (p == d.enteredPoint(0)) return;
    d.setEnteredPoints({d.enteredPoint(0), p});
    d.step = 2;
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == middleClick) return startOverOrLeave(d);
    // Shift leads through the graphical way: centre, reference, then a turn at a right angle. A
    // plain or Ctrl click at step 0 opens the dialog instead, but once a centre is entered it
    // turns to the pointer.
    if (g == shiftClick) return d.step == 2 ? turnToPointer(d, false, true) : enterReference(d);
    if (g != click && g != ctrlClick) return;
    d.step == 0 ? turnByDialog(d, g == ctrlClick) : turnToPointer(d, g == ctrlClick, false);
}

// Each third click starts anew.
static void pressMeasured(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == shiftClick || g == ctrlClick || g == middleClick) return startOverOrLeave(d);
    if (g != click) return;
    if (d.step != 1) return enterFirst(d);
    d.setEnteredPoints({d.enteredPoint(0), snapPointer(d)});
    d.step = 2;
}

// QPainter counts arcs in sixteenths of a degree, and the other way round in design space.
static void drawAngle(overlay& o, double start, double span, double angle) {
    const QPoint centre = o.point(0);
    // The arc runs halfway between centre and mouse: at a distance of 101 the radius is 50.
    const double radius = std::trunc(0.5 * element::distance(o.mouse, centre));
    o.painter.drawArc(QRectF(centre.x() - radius, centre.y() - radius, 2 * radius, 2 * radius), truncate(16 * start),
                      truncate(16 * span));
    o.text(QString::number(angle, 'f', 2));
}

// Draws the angle and returns it; 0 where none is shown yet.
static double previewAngle(overlay& o) {
    if (o.step != 1 && o.step != 2) return 0;
    const QPoint centre = o.point(0);
    const double fromAxis = element::angle(QPoint(centre.x() - 100, centre.y()), centre, o.mouse);
    o.line(o.mouse, centre);
    if (o.step == 1) {
        drawAngle(o, 0, -fromAxis, fromAxis);
        return fromAxis;
    }
    const QPoint start = o.point(1), back = offset(start, centre);
    const double angle = element::angle(centre + back, centre, o.mouse);
    o.line(start, centre);
    // The arc begins at the mouse and leads back to the reference. With the reference at 20
    // degrees and the mouse at 50, it starts at -50 and spans 30, ending at -20, where the
    // reference line lies.
    drawAngle(o, -fromAxis, angle, angle);
    return angle;
}

static void previewMeasured(overlay& o) { previewAngle(o); }

static void preview(overlay& o) {
    const double angle = previewAngle(o);
    // An angle of 0 can also be a real one, so the step decides whether there is something to
    // show.
    if (o.step != 1 && o.step != 2) return;
    // The call made last acts first on a point: the centre is taken to the origin, the turn is
    // made there, and the centre is put back. The centre itself therefore stays in place.
    o.selection([angle, centre = o.point(0)](strans& t) {
        t.translate(centre.x(), centre.y());
        t.rotate(angle);
        t.translate(-centre.x(), -centre.y());
    });
}

static void trackRotation(drawingField& d) {
    // The right angle applies only once a reference is entered, just as a Shift click turns only
    // at step 2; before that, Shift enters points, which are snapped.
    const bool straight = d.step == 2 && held(d) == shiftHeld;
    d.mousePos = straight ? drawingField::perpendicular(d.mousePos, d.enteredPoint(0)) : snapMoved(d);
    d.step > 0 ? tellFrom(d, d.enteredPoint(0)) : tell(d);
}

static constexpr mouseHelpStep angleHelp[] = {
    {0, 0, {{{click, "Angle: center"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "Angle: set\nfirst angle"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {2, 2, {{{click, "Angle: center"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep rotateHelp[] = {
    {0,
     0,
     {{{click, "Rotate:\ncenter"},
       {shiftClick, "Rotate graphically:\ncenter"},
       {ctrlClick, "copy rotate"},
       {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "Rotate\nwith x-axis"},
       {shiftClick, "Rotate graphically:\n1st angle"},
       {ctrlClick, "copy rotate"},
       {middleClick, "abort"}}}},
    {2,
     2,
     {{{click, "Rotate"}, {shiftClick, "Rotate\nperpendicular"}, {ctrlClick, "copy rotate"}, {middleClick, "abort"}}}},
};

const mouseMode modes::angle{.number = 185,
                             .press = pressMeasured,
                             .output = trackFromFirst<anyKeys>,
                             .preview = previewMeasured,
                             .help = angleHelp};
const mouseMode modes::rotate{
    .number = 320, .press = press, .output = trackRotation, .preview = preview, .help = rotateHelp};
