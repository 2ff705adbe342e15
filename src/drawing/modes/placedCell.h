#pragma once

#include <QPoint>

#include <memory>

class cellref;
class drawingField;

// What the modes that place a cell share. The cell, and how it is turned, are the canvas's.

// Another cell may have come to be shown since the mode began, and the one to place may have gone. Needs a lock.
bool isPlaceable(const drawingField& d);
// A reference that belongs to nobody yet; null without a cell.
std::unique_ptr<cellref> placedCell(const drawingField& d, QPoint p);
void turnPlacedCell(drawingField& d, int gesture);  // as presses with Shift and Ctrl do
