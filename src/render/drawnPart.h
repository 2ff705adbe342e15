#pragma once

#include "geometry/affine.h"

#include <QImage>
#include <QPoint>

class raziveImage;

// A picture without the margin that nothing was drawn in.
struct drawnPart {
    QImage picture;
    QPoint corner;  // from that of what the margin lay around
    drawnPart() = default;
    drawnPart(const QImage& whole, int margin);
};

// The same to be copied to places where it is turned and scaled: with a border, and how it maps database units.
struct turnedPart {
    QImage picture;
    affine view;
    turnedPart() = default;
    explicit turnedPart(const raziveImage& whole);
};
