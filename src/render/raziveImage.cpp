#include "render/raziveImage.h"

#include "setup/setup.h"

#include <QPainter>

raziveImage::raziveImage(int width, int height) : buffer(width + 2, height + 2, QImage::Format_RGB32) {
    setBackground();
}

raziveImage::~raziveImage() = default;

void raziveImage::resize(int width, int height) {
    buffer = QImage(width + 2, height + 2, QImage::Format_RGB32);
    reset();
    printMessage("Please wait...");
}

void raziveImage::reset() {
    setBackground();
    changed = true;
}

void raziveImage::setBackground() { buffer.fill(setup::backgroundColor); }

void raziveImage::setDrawTrans(strans trans) {
    drawTrans = trans;
    background = setup::backgroundColor.rgb();
}

void raziveImage::printMessage(const QString& text) {
    QPainter painter(&buffer);
    painter.setPen(setup::selectColor);
    painter.setFont(QFont("Arial", 20));
    painter.drawText(QPointF(100, 100), text);
    changed = true;
}

void raziveImage::waitFinished() {}
