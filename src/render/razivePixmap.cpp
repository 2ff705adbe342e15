#include "render/razivePixmap.h"

void razivePixmap::resize(int width, int height) {
    std::lock_guard guard(imageMutex);
    raziveImage::resize(width, height);
}

QImage razivePixmap::getImage() {
    std::lock_guard guard(imageMutex);
    return buffer.copy();
}

QPixmap razivePixmap::getPixmap() {
    if (changed.exchange(false)) pixmap = QPixmap::fromImage(getImage());
    return pixmap;
}
