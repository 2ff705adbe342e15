#pragma once

#include "geometry/pointArray.h"

#include <QString>

class cell;
class elementList;

// A macro with these statements, which end its main() themselves.
QString macroProgram(const QString& name, const QString& help, const QString& statements);

// A statement that works on one element of the current cell, whatever else lies there: `calls` reach it as "e->", and
// the points as "points".
QString onElement(cell* c, const elementList* node, const QString& calls, const pointArray& points = {});

// While it lives, nothing that its thread does, or others for it, is recorded: the work has a statement of its own.
// What the user does meanwhile is.
class unrecorded {
 public:
    unrecorded();
    ~unrecorded();
    unrecorded(const unrecorded&) = delete;
    unrecorded& operator=(const unrecorded&) = delete;
};
