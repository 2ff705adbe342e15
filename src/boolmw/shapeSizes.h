#pragma once

#include "geometry/affine.h"
#include "geometry/extent.h"

#include <algorithm>
#include <cmath>

// How many shapes there are, and how large: tiles are chosen to suit them.
struct shapeSizes {
    struct lengths {
        double sum = 0, largest = 0;
        void add(double length) {
            sum += length;
            largest = std::max(largest, length);
        }
    };
    lengths widths, heights;
    double count = 0;

    void add(const extent& box) {
        widths.add(double(box.upper.x()) - box.lower.x());
        heights.add(double(box.upper.y()) - box.lower.y());
        count++;
    }
    // The shapes of a cell at many places, turned by a matrix.
    void add(const shapeSizes& part, const affine& m, double places) {
        const auto addTurned = [&](lengths& to, double x, double y) {
            to.sum += places * (std::abs(x) * part.widths.sum + std::abs(y) * part.heights.sum);
            to.largest = std::max(to.largest, std::abs(x) * part.widths.largest + std::abs(y) * part.heights.largest);
        };
        addTurned(widths, m.m11, m.m21);
        addTurned(heights, m.m12, m.m22);
        count += places * part.count;
    }
};
