#pragma once

#include <QPointF>

#include <cstddef>
#include <vector>

// The curves of drawings as lines.

// A quarter, a whole or any other part of an ellipse, without its first point. Angles in degrees from the x axis toward
// the y axis.
void addEllipticArc(std::vector<QPointF>* points, QPointF center, double rx, double ry, double from, double to);

struct bSpline {
    static constexpr int highestDegree = 25;

    int degree = 0;
    std::vector<double> knots;
    std::vector<QPointF> controls;
    std::vector<double> weights;  // how much each of them draws the curve; none: all alike

    // The smooth curve through some places, none of them twice in a row. A tangent of (0, 0) is free.
    static bSpline through(std::vector<QPointF> places, bool isClosed, QPointF firstTangent, QPointF lastTangent);

    bool isSound() const;  // all the numbers fit together; without that, there is no line
    // No farther from the curve than `flatness`, as long as that takes no more than 256 pieces from knot to knot and
    // some ten thousand in all.
    std::vector<QPointF> line(double flatness) const;

 private:
    QPointF at(std::size_t interval, double knot) const;
    void addPieces(std::vector<QPointF>* points, std::size_t interval, double from, double to, QPointF end,
                   double flatness, int halvings) const;
};
