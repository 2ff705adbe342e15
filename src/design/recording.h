#pragma once

#include "geometry/pointArray.h"

#include <QString>

#include <map>

class element;
class layoutDesign;

// A macro with these statements, which end its main() themselves.
QString macroProgram(const QString& name, const QString& help, const QString& statements);

// A layer in a statement: by its name where a drawing has chosen the number, since others have it on another one.
// There, a missing name ends the macro. Each statement has its layers from here.
QString macroLayer(const layoutDesign& design, int layer);

// The statements that make an element anew, on its layer. They reach it as "e->", with the variables of
// fileio/macroDump.cpp.
class elementStatements {
 public:
    explicit elementStatements(const layoutDesign& design) : design(design) {}
    QString operator()(element* e);

 private:
    const layoutDesign& design;
    std::map<int, QString> toLayers;  // of many elements, most lie on few
};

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
