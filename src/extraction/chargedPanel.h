#pragma once

#include "extraction/fastShape.h"

#include <vector>

// A panel with its charge spread evenly over it.
class chargedPanel {
 public:
    explicit chargedPanel(const fastShape& shape);  // whose centre is known

    double area = 0;
    // The mean potential over another panel, for a charge of 1 C: in multiples of 1/(4 pi epsilon0).
    double potentialOn(const chargedPanel& other) const;
    // The same at some places there that stand for all.
    std::size_t places() const { return samples.size(); }
    double potentialOn(const chargedPanel& other, std::size_t place) const;

 private:
    double potentialAt(const fastPoint& p) const;

    struct edge {
        fastPoint from, to, along, outward;
    };
    std::vector<edge> edges;
    fastPoint normal, center;
    std::vector<fastPoint> samples;  // stand for all points of it
    double size = 0;
};
