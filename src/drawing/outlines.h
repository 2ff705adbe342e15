#pragma once

#include "geometry/pointArray.h"

// Shapes that a few entered points define. The preview, the click and the replay of a macro draw the same outline.
// Angles run counter-clockwise; an outline that the points don't define is empty.
namespace outlines {

double circularStep();  // degrees between the points of a circle, whatever the setting holds

pointArray circle(QPoint centre, QPoint edge);
pointArray circleBox(QPoint corner, QPoint opposite);
pointArray circleFit(const pointArray& points);
pointArray ellipse(QPoint corner, QPoint opposite);
pointArray arc(QPoint centre, QPoint start, QPoint end);         // radius of the start, direction of the end
pointArray sector(QPoint centre, QPoint start, QPoint end);      // the arc and the centre
pointArray polygonArc(QPoint centre, QPoint start, QPoint end);  // a piece of a ring between two radii
pointArray spiral(QPoint centre, QPoint start, QPoint end);
pointArray bezier2(QPoint start, QPoint end, QPoint control);
pointArray bezier3(QPoint start, QPoint end, QPoint control1, QPoint control2);

// p moved to the distance of `radius` from the centre, in its own direction.
QPoint project(QPoint centre, QPoint radius, QPoint p);

}  // namespace outlines
