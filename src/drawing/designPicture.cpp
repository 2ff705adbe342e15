#include "drawing/designPicture.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "render/paintPixmapThread.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QScopeGuard>

static constexpr std::uint8_t anew = 99;  // as much detail as time allows
static constexpr std::uint8_t onlyLacking = raziveImageDispatcher::onlyLacking;

const void* designPicture::subject() const { return field.currentCell; }

unsigned designPicture::edition() const { return field.edition(); }

bool designPicture::lockForPainting() {
    time.start();
    return field.paintEnabled && field.mutexPaintTryLock();
}

void designPicture::unlockAfterPainting() { field.mutexPaintUnlock(); }

std::shared_ptr<void> designPicture::ownLayers() const { return std::make_shared<layersOfDesign::atWork>(field); }

void designPicture::paint(paintPixmapThread& picture) {
    const auto atEnd = qScopeGuard([&picture] { picture.waitFinished(); });  // where the memory ends: threads use that
    const std::uint8_t started = chooseDetail();
    const bool automatic = std::atomic_ref(field.detailLevel) == 0;
    if (automatic && picture.hasOneBefore()) {
        detailLevel = 1;
        paintCells(picture, 1);
        picture.waitFinished();
    } else {
        paintCells(picture, started);
        automatic ? finishInSteps(picture) : picture.waitFinished();
    }
    if (detailLevel != started) emit field.detailedLevelChanged(detailLevel);

    paintMarks(picture);
    emit field.drawingTime(int(time.elapsed()));
}

// Where there is nothing else to see, a large cell soon shows its large parts.
void designPicture::finishInSteps(drawpixmap& picture) {
    picture.waitFinishedReduceDetails();
    detailLevel = picture.getDetailLevel();
    if (detailLevel == 1 || picture.painter->aborted()) return;
    if (detailLevel != onlyLacking) picture.reset();  // with marks or frames in place of cells
    paintCells(picture, 1);                           // for as long as it takes, or until the user goes on
    picture.waitFinished();
}

void designPicture::paintWhole(drawpixmap& picture) {
    const std::uint8_t wish = std::atomic_ref(field.detailLevel);
    paintCells(picture, wish == 0 || wish == anew ? 1 : wish);
    picture.waitFinished();
    paintMarks(picture);
}

void designPicture::paintCells(drawpixmap& picture, std::uint8_t detail) {
    picture.painter->detail = detail;
    picture.setDetailLevel(detail);
    paintCells(picture);
}

void designPicture::paintCells(drawpixmap& picture) {
    raziveImagePainter* painter = picture.painter.get();
    if (setup::showGrid) painter->drawGrid(field.gridX, field.gridY, field.gridOffsetX, field.gridOffsetY);
    field.firstCell->clearDefaultLayer();
    if (field.surroundView && !field.editInPlaceStack.isEmpty()) paintSurroundings(picture);
    constexpr quint64 few = 1000;        // parts, among which each name can be found
    field.currentCell->paintedExtent();  // counts them
    picture.isCrowded = field.currentCell->nodeCount > few;
    field.currentCell->paint(painter, true);
}

// They lie over everything else, which has to be finished.
void designPicture::paintMarks(drawpixmap& picture) {
    if (field.mode == modes::node) paintShownNode(picture);
    field.currentCell->paintSelect(picture.painter.get());
    picture.waitFinished();
}

// How much detail the picture starts with. Without a wish of the user it follows the last paint, and all is there when
// the whole cell is shown anew.
std::uint8_t designPicture::chooseDetail() {
    const std::atomic_ref wish(field.detailLevel);
    if (wish == anew) {
        detailLevel = 1;
        wish = 0;
        emit field.detailedLevelChanged(detailLevel);
    } else if (wish != 0) {
        detailLevel = wish;
    }
    return detailLevel;
}

// The cells around the one that is edited in place, each as the references below it place it.
void designPicture::paintSurroundings(drawpixmap& picture) {
    raziveImagePainter* painter = picture.painter.get();
    layers::calLayerColorSurroundView();
    painter->colorMode = 1;
    strans t = picture.drawTrans;
    for (auto level = field.editInPlaceStack.crbegin(); level != field.editInPlaceStack.crend(); ++level) {
        t.scale(1 / level->trans.getScale());
        t.rotate(-level->trans.getAngle());
        if (level->trans.getMirror_x()) t.toggleMirror_x();
        t.translate(-level->points.at(0).x(), -level->points.at(0).y());
        cell* parent = field.validCell(level->parentCell) ? level->parentCell : field.findCell(level->parentName);
        painter->setTrans(t);
        if (parent) parent->paintSurroundView(painter, level->reference, level->column, level->row);
    }
    painter->setTrans(picture.drawTrans);
    painter->colorMode = 0;
}

void designPicture::paintShownNode(drawpixmap& picture) {
    raziveImagePainter* painter = picture.painter.get();
    cell* c = field.currentCell;
    const int node = field.shownNode;
    const QString name = field.shownDevice;
    painter->joints = &field.joints;
    switch (field.step) {
        case 1:
            if (node >= 0) c->paintNode(node, painter);
            break;
        case 2:
            if (!name.isEmpty()) c->paintDevice(name, painter);
            break;
        case 3:
            if (node >= 0 && !name.isEmpty()) c->paintDeviceNode(name, node, painter);
            break;
        case 4:
            if (!name.isEmpty()) c->paintCellname(name, painter);
            break;
    }
}
