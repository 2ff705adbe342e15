#pragma once

#include "database/pointerPicking.h"

#include <functional>

// As elementUnderPointer() does, where a unit of the cell has so many pixels: texts are where their letters are. It
// takes only what is offered, if somebody says what that is.
picked elementUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited, double scale,
                           const std::function<bool(element*)>& isOffered = {});

// The nearest outline for who works on its sides: it counts the same from inside and from outside.
picked sideUnderPointer(cell* c, QPoint p, int reach, pickKinds kinds, bool limited,
                        const std::function<bool(element*)>& isOffered);

// Whether the pointer touches an element of the cell, and nothing that is selected.
bool touchesOnlyUnselected(cell* c, elementList* n, QPoint p, int reach, double scale);
