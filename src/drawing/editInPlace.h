#pragma once

#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QString>

class cell;
class element;

// One entered level of edit in place: which reference the current cell is edited through. The design owns the parent
// and the reference; a parent that is gone is looked up again by its name.
struct editInPlace {
    cell* parentCell = nullptr;
    QString parentName;
    element* reference = nullptr;
    strans trans;  // of the reference
    // Of a reference: its origin. Of an array: [0] origin of the edited member, [1] and [2] the spacings, [3] the
    // array's origin, [4] the numbers of columns and rows.
    pointArray points;
    int column = -1;  // the edited member of an array; -1 for a reference
    int row = -1;
};
