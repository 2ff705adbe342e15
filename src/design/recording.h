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

// Stands in front of a statement that draws on the active layer: who runs the macro may have chosen another one, and
// has it again behind the macro.
void recordLayer(layoutDesign& design);
// He has it before that, too: whatever a macro does to a saved design counts as a change.
void recordSave(layoutDesign& design, const QString& statement);

// While it lives, nothing that its thread does, or others for it, is recorded: the work has a statement of its own.
// What the user does meanwhile is.
class unrecorded {
 public:
    unrecorded();
    ~unrecorded();
    unrecorded(const unrecorded&) = delete;
    unrecorded& operator=(const unrecorded&) = delete;
};
