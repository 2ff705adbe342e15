#pragma once

#include "database/pointerPicking.h"

// For who asks which node lies below the pointer: a shape that has one, where the pointer touches such a shape, else
// any that it touches. Where that lies in a placed cell, the reference. Elsewhere the shape that elementUnderPointer()
// takes.
picked nodeUnderPointer(cell* c, QPoint p, int reach, bool limited);

// The cell that has such a wire where the pointer touches a placed one: that one, or another that it places there.
cell* cellWithNode(element* placed, QPoint p, int reach);
