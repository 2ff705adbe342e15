#pragma once

#include "app/workOperation.h"
#include "design/command.h"

#include <QString>
#include <QStringList>

#include <functional>

class QMimeData;
class drawingField;
class razive;

// Changes the selected elements of the current cell, and records the call of the drawing that repeats it. What many of
// them take long for is done by the window's worker: the work has its values in it.
void changeSelection(razive* window, const std::function<void()>& work, const QString& call);

// The same for the mouse. False: the design is busy, the user has been told, and nothing has happened.
bool changeSelection(drawingField& drawing, const std::function<void()>& work, const QStringList& statements,
                     const workOperation& operation = operations::changeSelection);
bool goesToWorker(const drawingField& drawing);  // whether that returns before the work is done

// What the selected references place takes their place. Few of them may stand for many shapes.
void flattenSelection(drawingField& drawing);

// Changes any cells, also the list of them. There is no way back when one has changed, as undo knows the current one.
// The work has its values in it: in a large design the worker does it. False as above.
bool changeCells(drawingField& drawing, const std::function<void()>& work, const QStringList& statements,
                 const workOperation& operation = operations::changeCells);
// The same for work that keeps the history itself.
bool changeWithHistory(drawingField& drawing, const std::function<void()>& work, const QStringList& statements);
// The same for a new cell that is made of what the current one shows. Few references may stand for many shapes.
bool makeFromShown(drawingField& drawing, const std::function<void()>& work, const QStringList& statements);

// Only looks at them; in a large design the worker does.
void readCells(drawingField& drawing, const std::function<void()>& work);
bool isLargeDesign(const drawingField& drawing);  // whether these return before the work is done

// Adds a selection from another design, the worker a large one, and shows the whole cell if wanted. False: nothing has
// happened.
bool pasteSelection(drawingField& drawing, const QMimeData& data, bool fit = false);
