#pragma once

#include "database/pointerPicking.h"

// As elementUnderPointer() does, and finds texts by their letters, too: a unit of the cell has so many pixels.
picked elementUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited, double scale);
