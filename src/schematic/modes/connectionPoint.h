#pragma once

#include <QPoint>

class sheet;

// Where a new wire or bus would connect near a point: at a pin or a vertex, else inside a line, which then gets a
// vertex. The point itself when nothing is in reach.
QPoint wirePointNear(const sheet& s, QPoint p);
QPoint busPointNear(const sheet& s, QPoint p);
