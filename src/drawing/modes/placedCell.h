#pragma once

#include "geometry/pointArray.h"

#include <QStringList>

#include <memory>

class cellref;
class drawingField;

// What the modes that place a cell share. The cell, and how it is turned, are the canvas's.

// Another cell may have come to be shown since the mode began, and the one to place may have gone. Needs a lock.
bool isPlaceable(const drawingField& d);
// A reference that belongs to nobody yet; null without a cell.
std::unique_ptr<cellref> placedCell(const drawingField& d, QPoint p);
// What repeats the placement that has just come to the front of the cell. The call takes these arguments after the
// name.
QStringList placingStatements(const drawingField& d, const pointArray& points, const QString& call,
                              const QString& arguments = {});
void turnPlacedCell(drawingField& d, int gesture);  // as presses with Shift and Ctrl do
