/*
 * Paints one frame of the canvas from back to front: a plain fill, the finished picture of the
 * background or of the paint thread, then marks, the preview and the pointer. The order of the
 * calls is the order of the layers. Preview and pointer are left out while the mouse is outside.
 */
#include "background/backgroundModule.h"
#include "drawing/baseMode.h"
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "render/paintPixmapThread.h"
#include "setup/setup.h"

#include <QMutexLocker>
#include <QPainter>
#include <QTimer>

// The canvas shows the picture that the paint thread makes, and draws over it what follows the mouse.
namespace {

constexpr int addOnModes = 600;

void drawPreview(overlay& over, baseMode* addOn) {
    const drawingField& drawing = over.drawing;
    const mouseMode* mode = addOn ? nullptr : findMode(drawing.mode);
    over.useDesign();
    if (addOn) addOn->paintImage(&over.painter);
    if (mode && mode->preview) mode->preview(over);

    // The preview may have left another pen or other coordinates behind, so both are set again for
    // the rectangle.
    over.usePen();
    over.useDesign();
    if (spansRectangle(drawing)) over.rectangle(drawingField::makeRectPaintEvent(over.mouse, over.point(0)));

    over.useWidget();
    if (addOn) addOn->paintCell(&over.painter);
    if (mode && mode->marks) mode->marks(over);
    over.usePen();
    over.useWidget();
}

}  // namespace

void drawingField::paintEvent(QPaintEvent*) {
    // Put off to the event loop, so that the size isn't changed in the middle of painting.
    if (paintThread->pixelRatio != devicePixelRatioF())  // the window has come to another display
        QTimer::singleShot(0, this, &drawingField::checkDrawingSize);
    QPainter painter(this);
    painter.fillRect(rect(), setup::backgroundColor);
    painter.setPen(QPen(QColor(setup::mouseColor), 0));
    QFont font;
    font.setPixelSize(std::max(setup::fontSize, 1));
    painter.setFont(font);
    if (background) {
        // A background that answers true has ended the frame: no marks and no pointer follow.
        if (background->backgroundPaint(&painter)) return;
    } else {
        paintThread->show(&painter, paintThread->latest());
    }

    // Held to the end of the function, as the overlay and the pointer both use the thread's view.
    const QMutexLocker lock(&paintThread->viewMutex);
    overlay over(*this, painter, paintThread->widgetView());
    if (mode == modes::command)
        for (int i = 0; i < step; i++) over.cross(over.point(i));
    if (framed) over.frame(*framed);
    // Mode 601 goes to the add-on, 600 doesn't. With an add-on, drawPreview() looks up no mode of
    // its own.
    baseMode* addOn = mode > addOnModes ? addOnMode : nullptr;
    if (addOn) addOn->paintAlways(&painter);
    if (hoverInMenu) over.highlightHovered();
    if (!mouseInside) return;
    drawPreview(over, addOn);
    over.pointer(*paintThread, over.pixel(getDUnits(mousePixel)));
}
