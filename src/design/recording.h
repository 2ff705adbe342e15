#pragma once

#include "geometry/pointArray.h"

#include <QString>

class element;
class layoutDesign;

// A macro with these statements, which end its main() themselves.
QString macroProgram(const QString& name, const QString& help, const QString& statements);

// A statement that works on one element of the current cell. It finds it by what it was before the work, since a file
// has the elements in another order, or ends the macro. `calls` reach it as "e->", its node as "node->", and the points
// as "points".
class onElement {
 public:
    onElement(const layoutDesign& design, element* before);
    QString operator()(const QString& calls, const pointArray& points = {}) const;

 private:
    QString finding;  // empty: nothing is recorded
};

// The statement that is recorded next draws on the active layer: the macro then has that of today.
void recordLayer(layoutDesign& design);

// While it lives, nothing that its thread does, or others for it, is recorded: the work has a statement of its own.
// What the user does meanwhile is.
class unrecorded {
 public:
    unrecorded();
    ~unrecorded();
    unrecorded(const unrecorded&) = delete;
    unrecorded& operator=(const unrecorded&) = delete;
};
