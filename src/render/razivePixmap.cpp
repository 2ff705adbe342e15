#include "render/razivePixmap.h"

void razivePixmap::resize(int width, int height) {
    const std::lock_guard guard(imageMutex);
    raziveImage::resize(width, height);
}

// A layer's rank stands where others expect the opacity.
static void copyOpaque(const QImage& from, QImage* to) {
    for (int y = 0; y < from.height(); y++) {
        const auto* source = reinterpret_cast<const std::uint32_t*>(from.constScanLine(y));
        auto* target = reinterpret_cast<std::uint32_t*>(to->scanLine(y));
        for (int x = 0; x < from.width(); x++) target[x] = source[x] | 0xFF000000;
    }
}

QImage razivePixmap::getImage() {
    const std::lock_guard guard(imageMutex);
    QImage copy(buffer.size(), buffer.format());
    if (!copy.isNull()) copyOpaque(buffer, &copy);  // there is memory for it
    return copy;
}

// What is drawn during the copy raises the flag again, and comes with the next snapshot.
QPixmap razivePixmap::getPixmap() {
    if (changed.exchange(false) || pixmap.isNull())
        pixmap = QPixmap::fromImage(getImage(), Qt::ThresholdDither | Qt::AvoidDither);
    return pixmap;
}
