#include "background/backgroundPicture.h"

#include "background/backgroundPlugInHandler.h"

void backgroundPicture::setImage(const QImage& pixels) {
    image = pixels.isNull() ? pixels
                            : pixels.convertToFormat(pixels.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied
                                                                              : QImage::Format_RGB32);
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
    anchor = other.anchor == other.centre() ? centre() : other.anchor;
}

void backgroundPicture::process(bool shown) {
    if (plugInHandler) plugInHandler->process(this, shown);
}
