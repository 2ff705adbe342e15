#pragma once

#include <Qt>

class pointArray;

// As pointArray::clean(), for which a ring has a hole where it goes round twice: so the canvas shows it, and so frames
// and letters are drawn in one line. In mask files, other programs take that for filled: Qt::WindingFill.
void cleanRing(pointArray& ring, Qt::FillRule rule);

// Takes crossings out of a ring of a design, which stay in it where the user has switched off their repair.
void untangleRing(pointArray& ring);
