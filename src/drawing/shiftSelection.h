#pragma once

#include "design/command.h"

#include <QPoint>
#include <QRect>
#include <QStringList>

#include <functional>

class cell;
class drawingField;

// The extents of a cell and of what is selected in it; inside out when that is nothing.
QRect extentOf(cell* c);
QRect selectionOf(cell* c);

// Whether the selection still has 32-bit coordinates after so many steps.
bool staysInside(const QRect& selection, QPoint step, int times = 1);

// The same for work on a cell that turns, mirrors or scales what lies in this extent.
bool staysInside(const QRect& extent, const std::function<void(cell*)>& work);

// Moves or copies the selection. Beyond the drawing area its corners would meet, so the user is told instead. False:
// nothing was done.
bool shiftInside(drawingField& d, void (cell::*work)(QPoint), QPoint way);

// Does other work that places the selection anew, under the same condition.
bool placeInside(drawingField& d, const std::function<void(cell*)>& work);

// The same as commands of the user. False: the design is busy.
bool shiftSelection(drawingField& d, void (cell::*work)(QPoint), QPoint way, const QStringList& statements);
bool placeSelection(drawingField& d, const std::function<void(cell*)>& work, const QStringList& statements);

// Moves the selection on a way that depends on where it lies then.
bool shiftSelection(drawingField& d, const std::function<QPoint(const QRect& selection)>& way,
                    const QStringList& statements);
