#pragma once

#include <QColor>
#include <QImage>
#include <QList>
#include <QPolygonF>

// What counts as a shape in a picture.
struct traceSettings {
    QColor shapeColor, backgroundColor;                 // without one: black
    int shapeColorRange = 5, backgroundColorRange = 5;  // each component differs by less
    int ignorePixel = 100;                              // smaller areas are dropped, smaller holes filled

    // Where the edge lies between the two colours: 0 is the background's brightness, 100 the shape's.
    double threshold = 50;
    bool risingThreshold = true;  // from the background to the shape

    static bool matches(QRgb pixel, const QColor& color, int range);
    // What stands for the transparent parts of a picture, which are no shapes.
    QColor paper() const { return qGray(shapeColor.rgb()) < 128 ? Qt::white : Qt::black; }
};

// Every pixel as 32 bits, on paper where the picture is transparent.
QImage opaquePicture(const QImage& picture, const QColor& paper);

// A connected area. The rings are closed; coordinates are pixels, (0, 0) the upper left corner of the picture.
struct tracedArea {
    QPolygonF outline;
    QList<QPolygonF> holes;
};

// Follows the borders between pixels. Areas that touch only at a corner are two.
QList<tracedArea> traceByColor(const QImage& picture, const traceSettings& settings);

// Puts each border pixel's point where the brightness crosses the threshold on the way to the background.
QList<tracedArea> traceByThreshold(const QImage& picture, const traceSettings& settings);
