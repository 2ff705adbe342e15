/*
 * Hands the current sheet of a design to a painter. Painting needs the lock first: when
 * lockForPainting() returns false, there is nothing to unlock afterwards.
 */
#include "schematic/canvas/sheetPicture.h"

#include "render/paintPixmapThread.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"

bool sheetPicture::lockForPainting() { return design.mutexPaintTryLock(); }

void sheetPicture::unlockAfterPainting() { design.mutexPaintUnlock(); }

void sheetPicture::paint(paintPixmapThread& picture) { paintWhole(picture); }

void sheetPicture::paintWhole(drawpixmap& picture) {
    if (design.currentSheet) design.currentSheet->paint(picture.painter.get());
    picture.waitFinished();
}
