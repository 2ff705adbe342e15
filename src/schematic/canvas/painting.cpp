/*
 * Paints the widget in layers: background, the newest picture of the paint thread, the parts
 * probed in the layout, and, while the mouse is inside, the preview, marks and pointer of the
 * current mode. The mode's row supplies the two callbacks, and either may be missing. A probe is
 * drawn also without the mouse.
 */
#include "render/paintPixmapThread.h"
#include "schematic/modes/sheetModes.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/sElement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <QMutexLocker>
#include <QPainter>

// The canvas shows the picture that the paint thread makes, and draws over it what follows the mouse.

// What was clicked in the layout. The element under the pointer matters more.
static void drawProbed(sheetOverlay& over) {
    // A device wins where both a device and a node are set.
    const schematicDisplay& d = over.display;
    if (d.mode != schematicDisplay::editMode || d.step != 0 || d.selectedElement) return;
    const bool isDevice = !d.highlightDevice.isEmpty();
    if (!isDevice && d.highlightNode.isEmpty()) return;
    over.withSheet([&](const sheet& s) {
        for (const sElement* e : isDevice ? s.partsOfDevice(d.highlightDevice) : s.partsOfNode(d.highlightNode))
            e->paintHighlighted(&over.painter, over.view);
    });
}

void schematicDisplay::paintEvent(QPaintEvent*) {
    QPainter painter(this);
    painter.fillRect(rect(), setup::backgroundColor);
    paintThread->show(&painter, paintThread->latest());

    // Held until the function returns, so that the probe, preview, marks and pointer share one
    // view.
    const QMutexLocker lock(&paintThread->viewMutex);
    const strans view = paintThread->widgetView();
    sheetOverlay over(*this, painter, view);
    over.usePen();
    drawProbed(over);
    if (!mouseInside) return;

    const sheetMode* row = findSheetMode(mode);
    over.usePen();
    over.useDesign();
    if (row && row->preview) row->preview(over);
    over.usePen();
    over.useWidget();
    if (row && row->marks) row->marks(over);
    over.usePen();
    painter.setBrush(Qt::NoBrush);
    over.useWidget();
    over.pointer(*paintThread, over.pixel(getDUnits(lastMousePixel)));
}
