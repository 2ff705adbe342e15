#include "database/element.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

#include <cmath>

// Turns the selection about the first point, from the direction of the second to the third; without the second from the
// x axis. The angle mode only measures.

// QPainter counts arcs in sixteenths of a degree, and the other way round in design space.
static void drawAngle(overlay& o, double start, double span, double angle) {
    const QPoint centre = o.point(0);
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
    drawAngle(o, -fromAxis, angle, angle);
    return angle;
}

static void previewMeasured(overlay& o) { previewAngle(o); }

static void preview(overlay& o) {
    const double angle = previewAngle(o);
    if (o.step != 1 && o.step != 2) return;
    o.selection([angle, centre = o.point(0)](strans& t) {
        t.translate(centre.x(), centre.y());
        t.rotate(angle);
        t.translate(-centre.x(), -centre.y());
    });
}

static void trackRotation(drawingField& d) {
    const bool straight = d.step == 2 && held(d) == shiftHeld;
    d.mousePos = straight ? drawingField::perpendicular(d.mousePos, d.enteredPoint(0)) : d.snap(d.mousePos);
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
       {shiftClick, "Rotate graphical\ncenter"},
       {ctrlClick, "copy rotate"},
       {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "Rotate\nwith x-axis"},
       {shiftClick, "Rotate graphical\n1. angle"},
       {ctrlClick, "copy rotate"},
       {middleClick, "abort"}}}},
    {2,
     2,
     {{{click, "Rotate"}, {shiftClick, "Rotate\nperpendicular"}, {ctrlClick, "copy rotate"}, {middleClick, "abort"}}}},
};

const mouseMode modes::angle{
    .number = 185, .output = trackFromFirst<anyKeys>, .preview = previewMeasured, .help = angleHelp};
const mouseMode modes::rotate{.number = 320, .output = trackRotation, .preview = preview, .help = rotateHelp};
