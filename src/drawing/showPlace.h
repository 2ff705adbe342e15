#pragma once

#include <QPoint>

class drawingField;

// Shows a box, given by two corners, in the middle of the view and a fifth of it wide.
void showPlace(drawingField& drawing, QPoint a, QPoint b);
