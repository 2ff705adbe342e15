#pragma once

#include <QPoint>
#include <QStringList>

#include <functional>

class elementList;
class layoutDesign;

// How a command of the user reaches the open design, whether it comes from a menu or from the mouse. Each takes the
// lock, does the work, counts the selection, records the statements that repeat it, releases the lock and repaints.
// False: the design is busy or the memory is full, the user has been told, and nothing has happened.

// Only looks: nothing is counted, recorded or painted.
bool readDesign(layoutDesign& design, const std::function<void()>& work);

// Selects or deselects.
bool selectInDesign(layoutDesign& design, const std::function<void()>& work, const QStringList& statements);

// Changes the current cell; undo brings it back. For other cells, and for what takes long, a window has
// layoutwindow/changeSelection.h.
bool changeCurrentCell(layoutDesign& design, const std::function<void()>& work, const QStringList& statements);

// The same for work that keeps or ends the history itself, and says itself whether it has changed anything.
bool changeWithoutUndo(layoutDesign& design, const std::function<void()>& work, const QStringList& statements);

// Does the work of an undoable change, on any thread, and tells how many shapes it had to leave as they were.
void tellUntreated(layoutDesign& design, const std::function<void()>& work);

// Does work that may need a lot of memory. False: there isn't enough, and the user has been told.
bool memorySuffices(const std::function<void()>& work);

// A statement on the open design.
inline QString onDrawing(const QString& call) { return "razive->drawing->" + call + ";"; }
QString pointStatement(QPoint p);

// Records statements of an edit. Points of their own don't mix with those that wait for a command of the user.
void recordEdit(layoutDesign& design, const QStringList& statements);
