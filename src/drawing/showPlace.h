#pragma once

#include <QRect>

class drawingField;

// Shows a box, given by two corners, in the middle of the view and a fifth of it wide.
void showPlace(drawingField& drawing, QPoint a, QPoint b);
// The same, unless it fills a good part of the view already.
void findPlace(drawingField& drawing, const QRect& place);

bool showsSelection(drawingField& drawing);  // at least some of it
// Moves the view there at the same scale, unless something can be seen already, or could nowhere.
void findSelection(drawingField& drawing);
