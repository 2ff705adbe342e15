#pragma once

#include <QPoint>

class cell;
class element;
class elementList;

// What a click of the mouse means: the nearest outline, first of what is touched, that is, has the point or its outline
// within reach of it. Placed cells are touched where something of them can be seen, and else come next where they
// surround the point; the markers of rule checks come last. Hidden things are never meant. Null when there is nothing;
// a limited search gives up after 140 ms.

enum pickKinds { shapesOnly = 1, referencesOnly = 2, everything = 3, linesOnly = 4 };  // lines: paths and polygons

struct picked {
    elementList* node = nullptr;
    QPoint corner;        // of it, the nearest one; of a reference the middle
    bool isHere = false;  // the pointer touches it, or is in a cell that is placed there
};
picked elementUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited);

// The element of the cell that has the place and outline of the given one, lies on its layer or places its cell. Boxes
// and rectangular polygons count as one kind, as in files. Among several, the one that is like it in all. Null: none.
elementList* elementLike(cell* c, element* other);
