/*
 * Paints the background pictures together with the layout, either on the canvas or into an image.
 * Both ways take copies of the pictures from shownPictures under the mutex and then paint them one
 * by one with paintPicture, without holding it. The order chosen decides whether the layout goes
 * below, above or is mixed in by difference. Drags of the placing mode change a placement through
 * the same drag functions, whether paintDrag only outlines the result or dragCurrent keeps and
 * records it.
 */
#include "background/backgroundDock.h"
#include "background/backgroundModule.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/topView.h"
#include "render/canvasNote.h"
#include "render/paintPixmapThread.h"
#include "setup/macroLiteral.h"
#include "setup/setup.h"

#include <QPainter>

#include <algorithm>

// Pictures on the canvas and on paper.

static constexpr int placeMode = 590, pickMode = 591;

// Never waits for the drawing: when its read lock isn't free, the name found last is used. The
// drawing's lock comes before the mutex and is released only after the name has been stored.
QString backgroundModule::topCell() {
    const bool readable = drawing->mutexReadTryLock();
    if (readable) followNames();
    const QMutexLocker lock(&mutex);
    if (!readable) return knownTopCell;
    knownTopCell = drawing->shownCell()->cellName;
    drawing->mutexReadUnlock();
    return knownTopCell;
}

// Only the canvas runs the plug-ins. Paper shows what they gave last, the same in all of its strips.
QList<backgroundPicture> backgroundModule::shownPictures(bool onCanvas) {
    // topCell locks the mutex itself, so it has to come before the lock below.
    const QString cell = topCell();
    // A preview above noPreview leaves only the current picture on the canvas; any other mode but
    // 0 does so only while picking.
    const bool onlyCurrent = onCanvas && (previewMode > noPreview || (previewMode && drawing->mode == pickMode));
    QList<backgroundPicture> shown;
    const QMutexLocker lock(&mutex);
    for (int i = 0; i < pictures.size(); i++) {
        backgroundPicture& p = pictures[i];
        if (p.type == noBackground) continue;
        const bool isShown = p.visibleCell.isEmpty() || p.visibleCell == cell;
        // Works on the stored picture, before the copy is taken, so that the result is there for
        // paper too. Hidden pictures are also told that they aren't shown.
        if (onCanvas) p.process(isShown);
        if (isShown && (!onlyCurrent || i == currentPicture)) shown << p;
    }
    return shown;
}

// Draws only the part that the canvas shows, so that the effort doesn't grow with the picture.
void backgroundModule::paintPicture(QPainter* painter, const backgroundPicture& picture, const affine& view,
                                    QSize canvas) {
    const affine matrix = picture.getMatrix() * view;
    const double size = std::abs(matrix.m11) + std::abs(matrix.m12) + std::abs(matrix.m21) + std::abs(matrix.m22);
    // Less than a pixel would be left of it. At a scale of 0.0004 size is 0.0008, and a picture
    // 1000 pixels wide gives 0.8. A matrix of zeros also ends here, before it would be inverted.
    if (size * std::max(picture.width(), picture.height()) < 1) return;
    // The canvas is mapped back into the picture's pixels: at twice the size, 800 by 600 canvas
    // pixels need only 400 by 300 of them. For a turned picture the bounding rectangle takes in
    // some more.
    const affine back = matrix.inverted();
    QPolygonF corners;
    for (int x : {0, canvas.width()})
        for (int y : {0, canvas.height()}) corners << back.map(QPointF(x, y));
    const QRectF seen = corners.boundingRect().intersected(picture.image.rect());
    if (seen.isEmpty()) return;
    const QRect part = seen.toAlignedRect().adjusted(-1, -1, 1, 1).intersected(picture.image.rect());

    painter->setTransform(matrix.toTransform());
    if (previewMode <= noPreview) {
        painter->drawImage(QRectF(part), picture.image, QRectF(part));
    } else {
        QImage pixels = picture.image.copy(part);
        // Spares the preview pixels that the canvas can't show. An unturned picture at a scale of
        // 0.25 has a size of 0.5, so 4000 by 2000 pixels become 2000 by 1000. Thin parts keep at
        // least one pixel, and drawing into the same rectangle keeps the place.
        if (size < 1) pixels = pixels.scaled((QSizeF(part.size()) * size).toSize().expandedTo(QSize(1, 1)));
        painter->drawImage(QRectF(part), generatePreview(pixels), QRectF(pixels.rect()));
    }
    painter->resetTransform();
}

// These are the values of drawing->step that paintDrag passes on; below 1 there is no drag.
enum { move = 1, scale, turn, shear };

// What a drag of the placing mode makes of a placement.
static void drag(picturePlacement& p, int step, QPoint way) {
    switch (step) {
        case move:
            // Drops the fraction first, so a dragged picture lands on whole offsets: 10.7 moved by
            // 5 becomes 15.
            p.offsetX = std::trunc(p.offsetX) + way.x();
            p.offsetY = std::trunc(p.offsetY) + way.y();
            break;
        case scale:
            p.scaleX += way.x() / 1000.0;
            // Upwards is negative in way, so dragging up by 50 adds 0.05.
            p.scaleY -= way.y() / 1000.0;
            break;
        case turn:
            p.rotation -= (double(way.x()) + way.y()) / 10000;
            break;
        case shear:
            p.shearX += way.x() / 1000000.0;
            p.shearY += way.y() / 1000000.0;
            break;
    }
}

static void drag(backgroundPicture& p, int step, QPoint way) {
    // The cast picks the overload for placements; without it this function would call itself
    // forever. The other steps go through adjust instead.
    if (step == move) return drag(static_cast<picturePlacement&>(p), step, way);
    p.adjust([=](picturePlacement& q) { drag(q, step, way); });
}

// What repeats a drag in a macro. What is traced afterwards depends on it, so every digit counts.
static QString dragStatement(const picturePlacement& p, int step, int n) {
    // Writes the picture's number first, then the values reached by the drag, not the way it took.
    // An unknown step gives no text, and dragCurrent then records nothing.
    const auto call = [n](const char* member, std::initializer_list<double> values) {
        QString text = QString(member) + "(" + QString::number(n);
        for (double value : values) text += "," + macroLiteral(value);
        return text + ")";
    };
    switch (step) {
        case move:
            return call("backgroundOffset", {p.offsetX, p.offsetY});
        case scale:
            return call("backgroundScale", {p.scaleX, p.scaleY});
        case turn:
            return call("backgroundRotate", {p.rotation});
        case shear:
            return call("backgroundShear", {p.shearX, p.shearY});
    }
    return {};
}

bool backgroundModule::dragCurrent(int step, QPoint way) {
    const int n = currentPicture;
    QString statement;
    const bool dragged = with(n, [&](backgroundPicture& p) {
        drag(p, step, way);
        statement = dragStatement(p, step, n);
        return true;
    });
    if (!statement.isEmpty()) record(statement);
    // The next paint of the canvas sees this and calls updateGui.
    guiOutdated = guiOutdated || dragged;
    return dragged;
}

// The frame of the current picture, as the drag that is on its way would leave it.
void backgroundModule::paintDrag(QPainter* painter, const affine& view) {
    if (drawing->mode != placeMode || drawing->step < 1) return;
    // Takes the picture by value, so the drag changes only a copy.
    const QPolygonF frame = with(currentPicture, [&](backgroundPicture p) {
        drag(p, drawing->step, drawing->mousePos - drawing->enteredPoint(0));
        const affine matrix = p.getMatrix() * view;
        const double w = p.width(), h = p.height();
        return QPolygonF({matrix.map(QPointF(0, 0)), matrix.map(QPointF(w, 0)), matrix.map(QPointF(w, h)),
                          matrix.map(QPointF(0, h))});
    });
    drawVisibly(painter, [&] { painter->drawPolygon(frame); });
}

// Returns true only where a preview has been painted and the layout is left out for it. Picking
// leaves the layout out as well, whatever the order, but returns false.
bool backgroundModule::backgroundPaint(QPainter* painter) {
    const QPixmap layout = drawing->paintThread->latest();
    const QList<backgroundPicture> shown = shownPictures(true);
    if (guiOutdated) updateGui();
    const bool picking = drawing->mode == pickMode, inFront = chosenOrder == order::inFront;
    if (shown.isEmpty() && !picking) {
        drawing->paintThread->show(painter, layout);
        return false;
    }

    affine view = topView(*drawing).matrix;
    view.dx += 1;  // where the layout's picture stands
    view.dy += 1;
    const auto drawPictures = [&] {
        for (const backgroundPicture& p : shown) paintPicture(painter, p, view, drawing->size());
        paintDrag(painter, view);
    };
    if (inFront && !picking) {
        drawing->paintThread->show(painter, layout);
        drawPictures();
        return false;
    }
    drawPictures();
    if (picking) return false;
    if (previewMode > noPreview) return true;
    if (chosenOrder == order::mixed) {
        // White in the layout inverts the picture below it, black leaves it as it is. The usual
        // mode has to be restored for whatever is painted next.
        painter->setCompositionMode(QPainter::CompositionMode_Difference);
        drawing->paintThread->show(painter, layout);
        painter->setCompositionMode(QPainter::CompositionMode_SourceOver);
        return false;
    }
    // Masks out the background colour so that the pictures show through. The mask is made again
    // only when the cache key tells of another layout.
    if (clearLayoutOf != layout.cacheKey()) {
        clearLayout = layout;
        clearLayout.setMask(layout.createMaskFromColor(setup::backgroundColor));
        clearLayoutOf = layout.cacheKey();
    }
    drawing->paintThread->show(painter, clearLayout);
    return false;
}

void backgroundModule::backgroundPaint(QImage* layout, const affine& view, QRgb ground, order how) {
    const QList<backgroundPicture> shown = shownPictures(false);
    if (shown.isEmpty()) return;
    // The shapes have to be saved before the layout is filled with the ground.
    QImage shapes = layout->convertToFormat(QImage::Format_ARGB32);
    if (how == order::behind) {
        auto* pixels = reinterpret_cast<QRgb*>(shapes.bits());
        // Converted opaque pixels have full alpha, so the ground needs it too: 0x00FFFFFF would
        // never match 0xFFFFFFFF. Four bytes per pixel leave no gaps between the lines, so one run
        // covers the image.
        std::replace(pixels, pixels + qsizetype(shapes.width()) * shapes.height(), ground | 0xFF000000, QRgb(0));
    }
    if (how != order::inFront) layout->fill(ground);
    QPainter painter(layout);
    for (const backgroundPicture& p : shown) paintPicture(&painter, p, view, layout->size());
    if (how == order::mixed) painter.setCompositionMode(QPainter::CompositionMode_Difference);
    if (how != order::inFront) painter.drawImage(0, 0, shapes);
}
