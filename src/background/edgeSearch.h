#pragma once

#include "background/pictureTrace.h"
#include "background/pixelAreas.h"

#include <optional>

// Finds where exactly the edge of an area lies: on the way from a border pixel to the nearest pixel of the background
// colour, where the brightness crosses the threshold.
class edgeSearch {
 public:
    edgeSearch(const QImage& picture, const pixelAreas& areas, const traceSettings& settings);

    // In pixels; nothing when there is no background near, or no crossing.
    std::optional<QPointF> find(QPoint pixel) const;

 private:
    // Counts marked pixels of a part of a row or column at once. The counts may overflow; differences stay right.
    class counts {
     public:
        counts(const pixelAreas& areas, const std::function<bool(int, int)>& isMarked);
        int inRow(int y, int first, int last) const { return difference(rows, y * (width + 1), first, last); }
        int inColumn(int x, int first, int last) const { return difference(columns, x * (height + 1), first, last); }

     private:
        static int difference(const std::vector<quint16>& sums, std::size_t start, int first, int last) {
            return quint16(sums[start + last + 1] - sums[start + first]);
        }
        const std::size_t width, height;
        std::vector<quint16> rows, columns;
    };

    bool isBackground(int x, int y) const;
    std::optional<QPoint> nearestBackground(QPoint pixel) const;
    double level(QPointF position) const;
    int brightness(int x, int y) const;

    const QImage& picture;
    const pixelAreas& areas;
    const traceSettings& settings;
    const counts inAreas, inBackground;
};
