/*
 * Writes the version at the lower left of the start picture and cuts the window to the picture's
 * mask.
 */
#include "app/splash.h"

static QPixmap withVersion(QPixmap picture) {
    if (picture.isNull()) return picture;
    QPainter painter(&picture);
    painter.setPen(Qt::black);
    // The painter measures in device-independent units: at a ratio of 2, 600 pixels are 300 wide.
    QRect area(QPoint(0, 0), picture.deviceIndependentSize().toSize());
    painter.drawText(area.adjusted(8, 8, -8, -8), Qt::AlignLeft | Qt::AlignBottom, "Maskwerk Version 20140405");
    return picture;
}

splash::splash(QPixmap picture) : QSplashScreen(withVersion(picture)) {
    if (!picture.mask().isNull()) setMask(picture.mask());
}

splash::~splash() = default;
