#include "render/paintPixmapThread.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/schematicDisplay.h"

#include <QPainter>

#include <algorithm>
#include <cstdlib>

// A drag to the right enlarges a part of the sheet to the whole canvas; one to the left shrinks what is visible into
// the rectangle. A click enlarges by one step.

static void press(schematicDisplay& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (leaves(g)) return d.setEditMode();
    if (g == click) d.points = {d.cursorPos};
}

static void release(schematicDisplay& d, QPoint end) {
    if (d.points.size() != 1) return;
    const QPoint start = d.points.takeFirst();
    if (start == end) return d.scalePlus();
    const double w = std::abs(double(end.x()) - start.x()), h = std::abs(double(end.y()) - start.y());
    double scale = std::min((d.width() - 10) / w, (d.height() - 10) / h);
    if (end.x() < start.x()) {
        const double now = d.paintThread->viewTrans.getScale();
        scale = now * now * (w + h) / (d.width() + d.height());
    }
    d.setView(scale, start.x() / 2 + end.x() / 2, start.y() / 2 + end.y() / 2);
}

static bool dragging(const sheetOverlay& o) { return (o.display.mouseButtons & Qt::LeftButton) && !o.points.isEmpty(); }

static void preview(sheetOverlay& o) {
    if (dragging(o)) o.rectangle(o.mouse, o.point(0));
}

// A plus or a minus beside the pointer.
static void marks(sheetOverlay& o) {
    if (!dragging(o)) return;
    const QPoint p = o.pixel(o.mouse) + QPoint(5, -5);
    o.painter.drawLine(p - QPoint(2, 0), p + QPoint(2, 0));
    if (o.mouse.x() >= o.point(0).x()) o.painter.drawLine(p - QPoint(0, 2), p + QPoint(0, 2));
}

// The help of the layout canvas's zoom mode fits.
const sheetMode sheetModes::zoom{.number = 200, .press = press, .release = release, .preview = preview, .marks = marks};
