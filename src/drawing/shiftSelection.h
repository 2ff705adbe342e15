#pragma once

#include "design/command.h"

#include <QPoint>
#include <QRect>
#include <QStringList>

class cell;
class drawingField;

// The extent of what is selected in a cell; inside out when that is nothing.
QRect selectionOf(cell* c);

// Whether the selection still has 32-bit coordinates after so many steps.
bool staysInside(const QRect& selection, QPoint step, int times = 1);

// Moves or copies the selection. Beyond the drawing area its corners would meet, so the user is told instead. False:
// nothing was done.
bool shiftInside(drawingField& d, void (cell::*work)(QPoint), QPoint way);

// The same as a command of the user. False: the design is busy.
bool shiftSelection(drawingField& d, void (cell::*work)(QPoint), QPoint way, const QStringList& statements,
                    reach touched = reach::selection);
