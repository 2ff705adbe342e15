/*
 * Controls the canvas's view: zooming, scrolling, fitting the whole drawing, and rounding or
 * snapping points to useful places. Scale and position live in the paint thread. The methods
 * change them there, call prepareOutput() if the mouse is inside, and then paint. To fit a
 * drawing, its reach is measured first, with symbols and texts, and turned into a scale and a
 * centre.
 */
#include "app/heldKey.h"
#include "components/component.h"
#include "geometry/extent.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "render/paintPixmapThread.h"
#include "schematic/componentPlacement.h"
#include "schematic/port.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "schematic/wireLabel.h"
#include "setup/setup.h"

#include <QMutexLocker>
#include <QThread>
#include <QWheelEvent>

#include <algorithm>
#include <cmath>

// Which part of the sheet is shown, and how large. Scales are pixels per sheet unit.

static double limited(double scale) { return scale > 5 ? 5 : scale > 0 ? scale : 1; }

QPoint schematicDisplay::getDUnits(QPoint pixel) const {
    const QMutexLocker lock(&paintThread->viewMutex);
    return paintThread->viewTrans.matrix.inverted().map(pixel);
}

// May be called from a thread other than the canvas's own; prepareOutput() is then left out.
void schematicDisplay::setView(double scale, int x, int y) {
    paintThread->setScale2(limited(scale), x, y);
    // Another place lies under the pointer.
    if (mouseInside && QThread::currentThread() == thread()) prepareOutput();
    paint();
}

void schematicDisplay::zoom(double factor, QPoint pixel) {
    {
        // The scale is read and set under one lock, so that no other holder changes it in between.
        // limited() cuts 4.5 * 1.2 = 5.4 down to 5, and turns zero, negative or NaN scales into 1.
        const QMutexLocker lock(&paintThread->viewMutex);
        paintThread->changeScale(limited(paintThread->viewTrans.getScale() * factor), pixel.x(), pixel.y());
    }
    if (mouseInside) prepareOutput();
    paint();
}

void schematicDisplay::scalePlus() { zoom(1.2, QPoint(width() / 2, height() / 2)); }
void schematicDisplay::scaleMinus() { zoom(1 / 1.2, QPoint(width() / 2, height() / 2)); }

void schematicDisplay::scalePlusMinus() {
    if (only(Qt::ShiftModifier)) return scalePlus();
    if (only(Qt::ControlModifier)) return scaleMinus();
    scaleFullGui();
}

void schematicDisplay::wheelEvent(QWheelEvent* e) {
    const double base = e->modifiers() == Qt::ShiftModifier ? 1.05 : e->modifiers() == Qt::ControlModifier ? 1.01 : 1.2;
    const QPoint turn = e->angleDelta();  // some platforms turn it sideways while Alt or Shift is held
    // A usual wheel notch is 120, so two notches give 1.2 * 1.2 = 1.44, and turning back gives the
    // inverse factor.
    zoom(std::pow(base, (turn.y() ? turn.y() : turn.x()) / 120.0), e->position().toPoint());
}

// How far a drawing reaches. Vertices don't tell of symbols and texts; a letter takes about seven by fifteen units.
static extent reachOf(const sheet& s) {
    extent all;
    s.infoMinMax(&all.lower, &all.upper);
    // Takes both ends of each line. The next line lies 15 units lower, as y grows upwards: two
    // lines from (0, 0) add y = 0 and y = -15.
    const auto addText = [&all](QPoint start, const QString& text) {
        for (const QString& line : text.split('\n')) {
            all.add(start);
            all.add(start + QPoint(sElement::textWidth(line, 7), 0));
            start.ry() -= 15;
        }
    };
    for (const sElement* e : s.elements()) {
        const QPoint aside = e->isWireLabel() ? static_cast<const wireLabel*>(e)->labelOffset
                             : e->isPort()    ? static_cast<const port*>(e)->nameOffset
                                              : QPoint();
        if (e->isPort() || e->isWireLabel() || e->isText())
            addText(sum(e->getPoint(), aside), e->getParameter(QString()));
        const auto* device = e->isDevice() ? static_cast<const componentPlacement*>(e) : nullptr;
        if (!device || !device->comp) continue;
        if (const auto picture = device->getSymbol()) {
            const auto add = [&](QPoint p) { all.add(device->onSheet(p)); };
            const QRect size = picture->getSize();
            // All four, since two opposite corners don't span the extent of a symbol turned by an
            // oblique angle.
            for (QPoint corner : {size.topLeft(), size.topRight(), size.bottomLeft(), size.bottomRight()}) add(corner);
            for (const sElement* part : picture->elements())
                if (part->isText())
                    add(part->getPoint() + QPoint(sElement::textWidth(part->getParameter(QString()), 7), 0));
        }
        // The label's offset isn't turned with the symbol, so it doesn't go through onSheet().
        addText(device->point + device->labelOffset, device->comp->processLabel(device));
    }
    return all;
}

namespace {
struct fittingView {
    double scale;
    int x, y;
};
}  // namespace

// The extent of an empty sheet runs from the largest number to the smallest.
static fittingView viewOf(const sheet& s, int width, int height) {
    // In 64 bits, so that adding the margin can't overflow at the ends of the int range.
    constexpr std::int64_t margin = 40;
    const extent all = reachOf(s);
    const std::int64_t left = all.lower.x() - margin, right = all.upper.x() + margin;
    const std::int64_t bottom = all.lower.y() - margin, top = all.upper.y() + margin;
    const double scale = std::min((width - 10) / double(right - left), (height - 10) / double(top - bottom));
    // A drawing from (0, 0) to (400, 200) measures 480 by 280 with its margins; a canvas of 970 by
    // 570 pixels then gets scale 2 and centre (200, 100). On an empty sheet right is less than
    // left, which gives scale 1 near the origin.
    return {limited(right > left ? scale : 1), int(left / 2 + right / 2), int(bottom / 2 + top / 2)};
}

// Reads the sheet without locking it: scaleFullGui() and resizeEvent() hold the read lock around
// the call.
void schematicDisplay::scaleFull() {
    if (!currentSheet) return;
    fitImage();  // a schematic can be opened before the canvas is shown
    const fittingView all = viewOf(*currentSheet, width(), height());
    setView(all.scale, all.x, all.y);
}

// A sheet that was all in view stays so: it may have been opened before the canvas was shown.
void schematicDisplay::resizeEvent(QResizeEvent*) {
    const bool isFree = currentSheet && mutexReadTryLock();
    fittingView now{};
    paintThread->getScale2(&now.scale, &now.x, &now.y);
    // Compared with the size that the paint thread has before fitImage() runs, since the old view
    // was fitted to that.
    const fittingView all =
        isFree ? viewOf(*currentSheet, paintThread->viewWidth(), paintThread->viewHeight()) : fittingView{};
    const auto isNear = [&](int a, int b) { return std::abs(double(a) - b) * now.scale < 2; };  // pixels
    // Without the lock all.scale is 0, the quotient isn't finite and fits is false, so scaleFull()
    // isn't called here while somebody else has the sheet.
    const bool fits = std::abs(now.scale / all.scale - 1) < 0.01 && isNear(now.x, all.x) && isNear(now.y, all.y);
    fitImage();
    fits ? scaleFull() : paint();
    if (isFree) mutexReadUnlock();
}

void schematicDisplay::scaleFullGui() {
    if (!mutexReadGuiTryLock()) return;
    scaleFull();
    mutexReadUnlock();
}

// By thirds of the canvas. The setting tells whether the picture or the window over it moves.
void schematicDisplay::scroll(int right, int down) {
    const int sign = setup::scrollDirection ? 1 : -1;
    paintThread->move(sign * right * (width() / 3), sign * down * (height() / 3));
    if (mouseInside) prepareOutput();
    paint();
}

void schematicDisplay::scrollLeft() { scroll(-1, 0); }
void schematicDisplay::scrollRight() { scroll(1, 0); }
void schematicDisplay::scrollUp() { scroll(0, -1); }
void schematicDisplay::scrollDown() { scroll(0, 1); }

// --- Where points go ---

QPoint schematicDisplay::raster(QPoint p) {
    // To the nearest multiple of 8, halves away from zero: 11 becomes 8, 12 becomes 16 and -12
    // becomes -16.
    const auto nearest = [](int v) { return int((std::int64_t(v) + (v > 0 ? 4 : -4)) / 8 * 8); };
    return {nearest(p.x()), nearest(p.y())};
}

QPoint schematicDisplay::snap(QPoint p, const pointArray& offsets, QPoint otherwise,
                              const std::vector<sElement*>& moved) {
    if (!mutexReadTryLock()) return otherwise;
    constexpr double reach = 300, farthest = 8;  // pixels
    const double scale = paintThread->viewTrans.getScale();
    // The reach is given in sheet units: 300 pixels are 150 units at scale 2.
    const QPoint snapped = currentSheet->snap(p, offsets, saturate(std::round(reach / scale)), otherwise, moved);
    mutexReadUnlock();
    const auto isClose = [scale](int place, int pointer) {
        return std::abs(double(place) - pointer) * scale < farthest;
    };
    // Each coordinate is judged by itself. At scale 2, x may snap to a place less than 4 units
    // away while y falls back to otherwise.
    return {isClose(snapped.x(), p.x()) ? snapped.x() : otherwise.x(),
            isClose(snapped.y(), p.y()) ? snapped.y() : otherwise.y()};
}
