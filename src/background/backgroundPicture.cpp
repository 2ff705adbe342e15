/*
 * Keeps a picture's fields in step while it changes: the anchor pixel stays at its place in the
 * layout, new pixels lose their link to a stored file, and the cell's name follows the cell once
 * that is found.
 */
#include "background/backgroundPicture.h"

#include "background/backgroundPlugInHandler.h"
#include "database/cell.h"
#include "design/layoutDesign.h"

void backgroundPicture::showIn(const QString& cellName) {
    visibleCell = cellName;
    // If the old cell were kept, followName() would write its name over the new one.
    home = nullptr;
}

void backgroundPicture::followName(layoutDesign& design) {
    if (home)
        visibleCell = home->cellName;
    else if (!visibleCell.isEmpty() && visibleCell != nowhere)
        home = design.findCell(visibleCell);
}

void backgroundPicture::setImage(const QImage& pixels) {
    image = pixels.isNull() ? pixels
                            : pixels.convertToFormat(pixels.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied
                                                                              : QImage::Format_RGB32);
    storedIn.clear();
}

void backgroundPicture::moveAnchor(QPointF place) {
    const QPointF way = place - getMatrix().map(QPointF(anchor));
    offsetX += way.x();
    offsetY += way.y();
}

void backgroundPicture::adjust(const std::function<void(picturePlacement&)>& change) {
    const QPointF place = getMatrix().map(QPointF(anchor));
    change(*this);
    if (!anchor.isNull()) moveAnchor(place);
}

void backgroundPicture::takePlacement(const backgroundPicture& other) {
    picturePlacement::operator=(other);
    // A 100x80 picture anchored at (50,40) gives a 60x60 one the anchor (30,30); an anchor
    // elsewhere is copied as it is.
    anchor = other.anchor == other.centre() ? centre() : other.anchor;
}

void backgroundPicture::process(bool shown) {
    if (plugInHandler) plugInHandler->process(this, shown);
}
