#pragma once

#include "geometry/affine.h"
#include "geometry/pointArray.h"

#include <QList>
#include <QPointF>
#include <QRectF>
#include <QStringView>

#include <optional>
#include <vector>

// The little languages within the attributes of SVG files. Coordinates are those of the picture: y points down.

// Reads numbers that stand between blanks and commas, or directly behind each other as in "10-5.5.5".
class svgNumbers {
 public:
    explicit svgNumbers(QStringView text) : rest(text) {}

    bool next(double* value);  // false, and nothing read, where no number stands
    bool nextFlag(bool* value);
    QChar nextLetter();  // null where none stands
    QStringView remaining();

 private:
    void skipSeparators();
    QStringView rest;
};

// A list of transformations as one map; the last one of the list acts first. What it doesn't know is added to
// `unknown`.
affine svgTransform(QStringView list, QStringList* unknown);

std::optional<QRectF> svgViewBox(QStringView text);  // nothing unless it has four numbers

// How a part of the picture with coordinates of its own, those of `viewBox`, lies in the room that it gets. Without
// them only its place counts. `aspect` is the attribute preserveAspectRatio.
affine svgViewport(QRectF room, QStringView viewBox, QStringView aspect);

struct svgSubpath {
    std::vector<QPointF> points;
    bool closed = false;  // the last point doesn't repeat the first
};

// Path data with its curves as lines. It ends where it has a fault.
std::vector<svgSubpath> svgPath(QStringView data);
