/*
 * Gives the potential that one flat, evenly charged panel causes on another, without the factor
 * 1/(4 pi epsilon0). The constructor turns a rectangle or triangle into an area, a normal, edges
 * with their outward directions and a few sample points. potentialAt integrates over the panel for
 * one point, and the two potentialOn functions average this over the other panel's samples or take
 * it at one of them.
 */
#include "extraction/chargedPanel.h"

#include <algorithm>

chargedPanel::chargedPanel(const fastShape& shape) : center(shape.center) {
    const auto corners = shape.points();
    const std::size_t n = corners.size();
    const fastPoint across = (corners[1] - corners[0]) * (corners[2] - corners[0]);
    // Corners on one line leave area at 0 and give no edges or samples, so places() is 0 for such
    // a shape.
    if (across.length() == 0) return;
    // Sides of 3 and 4 at a right angle have a cross product of length 12: the rectangle's area,
    // twice the triangle's.
    area = n == 4 ? across.length() : 0.5 * across.length();
    normal = (1 / across.length()) * across;
    for (std::size_t i = 0; i < n; i++) {
        const fastPoint from = corners[i], to = corners[(i + 1) % n], way = to - from;
        size = std::max(size, 2 * (from - center).length());
        if (way.length() == 0) continue;
        const fastPoint along = (1 / way.length()) * way;
        edges.push_back({from, to, along, along * normal});
    }
    // Gauss points of a rectangle; for a triangle those that are right for quadratic functions.
    const double share = n == 4 ? 1 / std::sqrt(3.0) : 0.5;
    for (const fastPoint& corner : corners) samples.push_back(center + share * (corner - center));
}

// In closed form, edge by edge: the integral over a flat polygon of 1 / distance.
double chargedPanel::potentialAt(const fastPoint& p) const {
    const double height = scalarProduct(p - center, normal), above = std::abs(height);
    double sum = 0;
    for (const edge& e : edges) {
        const fastPoint toFrom = e.from - p, toEnd = e.to - p;
        const double distance = scalarProduct(toFrom, e.outward);
        const double square = distance * distance + height * height;
        // A point in line with the edge gets nothing from it; if height is 0 too, off would be 0
        // and divide below.
        if (std::abs(distance) <= 1e-12 * size) continue;
        const double begin = scalarProduct(toFrom, e.along), end = scalarProduct(toEnd, e.along);
        const double off = std::sqrt(square);
        sum += distance * (std::asinh(end / off) - std::asinh(begin / off));
        if (above > 0)
            sum -= above * (std::atan(distance * end / (square + above * toEnd.length())) -
                            std::atan(distance * begin / (square + above * toFrom.length())));
    }
    return std::abs(sum) / area;
}

double chargedPanel::potentialOn(const chargedPanel& other) const {
    // From afar a panel looks like a point.
    const double distance = (center - other.center).length();
    // With sizes 2 and 3 the limit is a distance of 12.
    if (distance > 4 * std::max(size, other.size)) return 1 / distance;
    double sum = 0;
    for (const fastPoint& p : other.samples) sum += potentialAt(p);
    return sum / double(other.samples.size());
}

double chargedPanel::potentialOn(const chargedPanel& other, std::size_t place) const {
    const fastPoint& p = other.samples[place];
    const bool isFar = (center - other.center).length() > 4 * std::max(size, other.size);
    return isFar ? 1 / (center - p).length() : potentialAt(p);
}
