#pragma once

#include <QPoint>

class cell;
class element;
class elementList;

// What a click of the mouse takes: shapes that can be seen within reach of the point, and placed cells with something
// to be seen just there. Where there is nothing, a placed cell with something within reach, then one around the point,
// then whatever lies nearest; the markers of rule checks only then. Among several, the nearest corner or middle decides
// as in cell::nearestElement(). Hidden things are never taken. Null when there is nothing; a limited search gives up
// after 140 ms.

enum pickKinds { shapesOnly = 1, referencesOnly = 2, everything = 3 };

struct picked {
    elementList* node = nullptr;
    QPoint corner;  // of it, the nearest one; of a reference the middle
};
picked elementUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited);

// Whether the pointer touches the element, and nothing that is selected.
bool touchesOnlyUnselected(cell* c, element* e, QPoint p, int reach);

// The element of the cell that has the place and outline of the given one, lies on its layer or places its cell. Boxes
// and rectangular polygons count as one kind, as in files. Among several, the one that is like it in all. Null: none.
elementList* elementLike(cell* c, element* other);
