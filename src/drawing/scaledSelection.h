#pragma once

#include <QPoint>

class cell;
class drawingField;

// By how much `from` has to move away from the origin to lie at `to`, on one axis. 1 where no factor brings it there.
inline double scaleFactor(int origin, int from, int to) {
    const double before = double(from) - origin, after = double(to) - origin;
    return before == 0 || after == 0 ? 1 : after / before;
}

// Scales what is selected in a cell. Placed cells keep their proportions: the user is told where they don't follow.
void scaleSelection(drawingField& d, cell* c, QPoint origin, QPoint from, QPoint to);
