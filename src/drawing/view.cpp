#include "app/heldKey.h"
#include "app/mainWindow.h"
#include "database/cell.h"
#include "database/txt.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/modes/tracking.h"
#include "geometry/extent.h"
#include "geometry/rounding.h"
#include "render/dots.h"
#include "render/paintPixmapThread.h"
#include "render/shownExtent.h"
#include "setup/setup.h"

#include <QApplication>
#include <QMutexLocker>
#include <QThread>
#include <QTimer>
#include <QWheelEvent>

#include <algorithm>
#include <cmath>
#include <tuple>

// Which part of the current cell is shown, and how large.

namespace {

// Scales are pixels per database unit. What has no extent is shown as large as allowed, nothing at all at 1.
double limited(double scale, double limit) { return scale > limit ? limit : scale > 0 ? scale : 1; }

struct region : extent {
    static region of(QPoint a, QPoint b) {
        const QRect r = drawingField::makeRect(a, b);
        return {{QPoint(r.left(), r.bottom()), QPoint(r.right(), r.top())}};
    }
    static region ofSelection(cell* c) {
        region e;
        c->minimumSelect(&e.lower);
        c->maximumSelect(&e.upper);
        return e;
    }
    static region ofShapes(cell* c, bool isSelection) {
        return isSelection ? ofSelection(c) : region{c->paintedExtent()};
    }
    double width() const { return double(upper.x()) - lower.x(); }
    double height() const { return double(upper.y()) - lower.y(); }
    QPoint centre() const { return QPoint(upper.x() / 2 + lower.x() / 2, upper.y() / 2 + lower.y() / 2); }

    // At which scale it fits the view, with a margin.
    double fitting(const drawpixmap* view) const {
        return std::min((view->viewWidth() - 10) / width(), (view->viewHeight() - 10) / height());
    }
};

// Of a design that nearly reaches the view's limit, as much as can be shown.
void fit(drawpixmap* view, const region& e, double limit) {
    QMutexLocker lock(&view->viewMutex);
    const double halfWidth = view->viewWidth() / 2.0 + 1, halfHeight = view->viewHeight() / 2.0 + 1;
    const double scale =
        std::max(limited(e.fitting(view), limit), std::max(halfWidth, halfHeight) / drawpixmap::farthest);
    const auto inside = [scale](int centre, double half) {
        const double room = std::max(drawpixmap::farthest - half / scale, 0.0);
        return int(std::clamp(double(centre), -room, room));
    };
    view->setScale2(scale, inside(e.centre().x(), halfWidth), inside(e.centre().y(), halfHeight));
}

// Zooms about the middle of the canvas.
template <typename function>
void zoom(drawpixmap* view, function scale) {
    QMutexLocker lock(&view->viewMutex);
    view->changeScale(scale(view->viewTrans.getScale()), view->viewWidth() / 2, view->viewHeight() / 2);
}

void zoom(drawpixmap* view, double steps, double base, QPoint pixel) {
    QMutexLocker lock(&view->viewMutex);
    view->changeScale(limited(view->viewTrans.getScale() * std::pow(base, steps), 12), pixel.x(), pixel.y());
}

// A schematic changes what its layout window shows behind it.
bool isBehindOther(const drawingField* drawing) {
    const auto* inUse = qobject_cast<const mainWindow*>(QApplication::activeWindow());
    return inUse && inUse != drawing->window();
}

// Another shape lies under the pointer and, unless it rests, another place.
void pointerMoved(drawingField* drawing, bool rests = false) {
    if (!drawing->mouseInside) return;
    const auto follow = [drawing, rests] {
        if (isBehindOther(drawing) || (rests && (drawing->hoverFrozen || drawing->pressState == cycling))) return;
        drawing->mousePos = drawing->getDUnits(drawing->mousePixel);
        endCycling(*drawing);
        const mouseMode* row = findMode(drawing->mode);
        if (row && row->hover) row->hover(*drawing);
        drawing->prepareOutput();
        drawing->update();
    };
    if (QThread::currentThread() == drawing->thread())
        follow();
    else
        QMetaObject::invokeMethod(drawing, follow, Qt::QueuedConnection);
}

// The grid follows the scale, and the pointer now lies over another place. The picture comes first.
void viewChanged(drawingField* drawing, bool inSteps = false) {
    drawing->setAutoGrid();
    drawing->paintView(inSteps);
    pointerMoved(drawing);
}

}  // namespace

void drawingField::cellSearched() { pointerMoved(this, true); }

// --- reading and setting

QPoint drawingField::getDUnits(QPoint pixel) { return paintThread->viewTrans.matrix.inverted().map(pixel); }

void drawingField::getView(double* scale, int* x, int* y) { paintThread->getScale2(scale, x, y); }

void drawingField::setView(double scale, int x, int y) {
    if (std::isfinite(scale) && scale > 0) paintThread->setScale2(scale, x, y);
    setAutoGrid();
    paintView();
}

QRect drawingField::getVisibleRect() { return paintThread->getVisibleRect(); }

// --- fitting

namespace {

shownExtent shownAt(cell* top, double scale, bool isSelection) {
    const auto shapesOf = [=](cell* c) -> extent { return region::ofShapes(c, isSelection && c == top); };
    return shownWithLetters(top, isSelection, shapesOf, [scale](const txt* t, shownExtent* shown) {
        addLetters(t, isLabel(t) ? &shown->all : &shown->growing, scale);
    });
}

// The more labels stick out, the less is left for the rest, and then others may.
region shownWhole(cell* c, const drawpixmap* view, double limit, bool isSelection) {
    region all = region::ofShapes(c, isSelection);
    double scale = limited(all.fitting(view), limit);
    for (int tries = 0; tries < 5 && !c->isTextless(); tries++) {
        const shownExtent shown = shownAt(c, scale, isSelection);
        const region growing{shown.growing};
        all = {shown.all};
        if (all.fitting(view) >= .995 * scale) break;  // there is a margin
        const auto fitting = [scale](double size, double all, double pixels) {
            const double labels = std::min((all - size) * scale, pixels / 2);
            return size > 0 ? (pixels - labels) / size : scale;
        };
        scale = std::min({scale, fitting(growing.width(), all.width(), view->viewWidth() - 10),
                          fitting(growing.height(), all.height(), view->viewHeight() - 10)});
    }
    return all;
}

}  // namespace

void drawingField::scaleFull() {
    if (!currentCell) return;
    fitImage();  // a design can be opened before the canvas is shown
    constexpr double largest = 5;
    fit(paintThread, shownWhole(currentCell, paintThread, largest, false), largest);
    if (detailLevel == 0) detailLevel = 99;
    viewChanged(this);
}

void drawingField::showAll() {
    scaleFull();
    if (!currentCell || !currentCell->paintedExtent().isEmpty()) return;
    paintThread->setScale2(userunits, 0, 0);
    viewChanged(this);
}

using shownView = std::tuple<double, int, int>;

static shownView viewOf(drawingField* drawing) {
    shownView v;
    auto& [scale, x, y] = v;
    drawing->getView(&scale, &x, &y);
    return v;
}

// Who moves the view meanwhile no longer waits for it.
static void fitWhenFree(drawingField* drawing, const shownView& asked) {
    if (viewOf(drawing) != asked) return;
    if (!drawing->mutexReadTryLock()) return QTimer::singleShot(50, drawing, [=] { fitWhenFree(drawing, asked); });
    drawing->showAll();
    drawing->mutexReadUnlock();
}

// What is being changed has no extent yet: the user has been told to wait.
void drawingField::scaleFullGui() {
    if (!readDesign(*this, [this] { showAll(); })) fitWhenFree(this, viewOf(this));
}

void drawingField::scaleSelect() {
    fit(paintThread, shownWhole(currentCell, paintThread, 5, true), 5);
    viewChanged(this);
}

void drawingField::scaleSelectGui() {
    readDesign(*this, [this] {
        emit warn("noElementSelected");
        scaleSelect();
    });
}

void drawingField::scaleSelectVisible() {
    double scale = 0;
    int x = 0, y = 0;
    paintThread->getScale2(&scale, &x, &y);
    {
        QMutexLocker lock(&paintThread->viewMutex);
        const region selection = region::ofSelection(currentCell);
        const double fitting = selection.fitting(paintThread);
        const bool goodSize = 20 * scale > fitting && fitting >= scale;
        if (!goodSize) scale = 0.5 * fitting;
        const double halfWidth = (paintThread->viewWidth() - 10) / 2 / scale;
        const double halfHeight = (paintThread->viewHeight() - 10) / 2 / scale;
        if (selection.upper.x() > x + halfWidth || x - halfWidth > selection.lower.x()) x = selection.centre().x();
        if (selection.upper.y() > y + halfHeight || y - halfHeight > selection.lower.y()) y = selection.centre().y();
        paintThread->setScale2(limited(scale, 5), x, y);
    }
    viewChanged(this);
}

// The caller repaints.
void drawingField::scale(QPoint p1, QPoint p2) {
    fit(paintThread, region::of(p1, p2), 12);
    setAutoGrid();
    pointerMoved(this);
    if (detailLevel == 0) detailLevel = 99;
}

// --- zooming

void drawingField::scalePlus() {
    zoom(paintThread, [](double s) { return limited(1.5 * s, 12); });
    viewChanged(this);
}

void drawingField::scaleMinus() {
    zoom(paintThread, [](double s) { return limited(s * 2 / 3, 12); });
    viewChanged(this);
}

void drawingField::scaleEins() {
    zoom(paintThread, [this](double) { return userunits; });
    viewChanged(this);
}

void drawingField::scalePlusMinus() {
    if (only(Qt::ShiftModifier)) return scalePlus();
    if (only(Qt::ControlModifier)) return scaleMinus();
    scaleFullGui();
}

void drawingField::wheelEvent(QWheelEvent* event) {
    const double base = event->modifiers() == Qt::ShiftModifier     ? 1.1
                        : event->modifiers() == Qt::ControlModifier ? 1.01
                                                                    : 1.5;
    const QPoint turn = event->angleDelta();  // some platforms turn it sideways while Alt or Shift is held
    zoom(paintThread, (turn.y() ? turn.y() : turn.x()) / 120.0, base, event->position().toPoint());
    viewChanged(this, true);
}

void drawingField::zoomPos(int steps, int x, int y) {
    zoom(paintThread, steps / 120.0, 1.5, QPoint(x, y));
    viewChanged(this);
}

// The zoom mode's rectangle, from where the button went up to where it went down: dragged to the right, it fills the
// canvas; dragged to the left, what was visible shrinks to its size.
void drawingField::zoomPos(int x1, int y1, int x2, int y2) {
    if (x1 == x2 || y1 == y2) return scalePlus();
    const region area = region::of(QPoint(x1, y1), QPoint(x2, y2));
    if (x1 > x2) {
        fit(paintThread, area, 12);
    } else {
        const region visible =
            region::of(getDUnits(QPoint(0, 0)), getDUnits(QPoint(paintThread->viewWidth(), paintThread->viewHeight())));
        QMutexLocker lock(&paintThread->viewMutex);
        const double share = (area.width() + area.height()) / (visible.width() + visible.height());
        paintThread->setScale2(limited(paintThread->viewTrans.getScale() * share, 12), area.centre().x(),
                               area.centre().y());
    }
    viewChanged(this);
}

void drawingField::zoomPos(int dx, int dy, int xc, int yc, double factor) {
    {
        QMutexLocker lock(&paintThread->viewMutex);
        paintThread->move(dx, dy);
        const double scale = paintThread->viewTrans.getScale() * factor;
        if (std::isfinite(scale) && scale > 0) paintThread->changeScale(scale, xc, yc);
    }
    viewChanged(this);
}

// --- scrolling

void drawingField::scroll(int x, int y) {
    QMutexLocker lock(&paintThread->viewMutex);
    paintThread->move(x, y);
    lock.unlock();
    paintView();
}

// By thirds of the canvas. The setting tells whether the picture or the window over it moves.
static void scrollThird(drawingField* drawing, int right, int down) {
    const int sign = setup::scrollDirection ? 1 : -1;
    const drawpixmap* view = drawing->paintThread;
    drawing->scroll(sign * right * (view->viewWidth() / 3), sign * down * (view->viewHeight() / 3));
    pointerMoved(drawing);
}

void drawingField::scrollLeft() { scrollThird(this, -1, 0); }
void drawingField::scrollRight() { scrollThird(this, 1, 0); }
void drawingField::scrollUp() { scrollThird(this, 0, -1); }
void drawingField::scrollDown() { scrollThird(this, 0, 1); }
