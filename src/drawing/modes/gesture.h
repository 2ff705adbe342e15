#pragma once

#include "design/command.h"
#include "drawing/modes/modes.h"

#include <QPoint>
#include <QStringList>

#include <functional>

class element;
class pointArray;

// What the press handlers of the mouse modes share: telling presses apart, entering points, ending, adding shapes.

// click, shiftClick, ctrlClick, ctrlShiftClick or middleClick; 0 for any other button or keys. The keys count exactly.
int gesture(Qt::MouseButton button, Qt::KeyboardModifiers keys);
int gesture(const drawingField& d, Qt::MouseButton button);

void leaveMode(drawingField& d);
void startOver(drawingField& d);         // forgets the points entered; the mode stays
void startOverOrLeave(drawingField& d);  // the second time leaves

int enteredCount(const drawingField& d);  // the points that the mode has got, or what else it has begun with
bool takeBack(drawingField& d);           // the last point, or what the mode has begun with; false: nothing is there
bool hasBegunShape(const drawingField& d);
bool isWholeShape(const drawingField& d);  // whether what is drawn has the corners that it needs
// Corners go with their mode and their cell, which surprises who has found no way to finish the shape.
void tellDropped(drawingField& d);
bool endShape(drawingField& d);  // when it has them, a wire at any point; false: it hasn't

// A press that opens a dialog never sees its release: nothing may wait for it.
void letGo(drawingField& d);
// Runs a dialog from a press. False: the user cancelled, or the canvas has gone meanwhile.
bool ask(drawingField& d, const std::function<bool()>& dialog);

QPoint snapPointer(drawingField& d);         // mousePos, from now on snapped
void enterFirst(drawingField& d);            // the clicked point alone
void enterPoint(drawingField& d, QPoint p);  // behind those entered; one more follows the mouse
QPoint constrained(QPoint p, QPoint from);   // as the settings want new edges

// A press in a mode that takes `count` points: a click enters the next one, Shift, Ctrl and the middle button give up.
// The last point calls `complete`; when that returns false, the click doesn't count and the next one completes.
void pressSequence(drawingField& d, Qt::MouseButton button, int count, const std::function<bool()>& complete);
void enterNext(drawingField& d, QPoint p, int count, const std::function<bool()>& complete);

QStringList statements(const pointArray& points, const QString& call);  // enter the points and call the command

// Selects again the element that a click is about to select. Another design may have others there.
QString selectionStatement(const drawingField& d, element* e, bool selects = true);

// Adds the element that `make` builds and links into the current cell, and shows it at once. False: the design is busy,
// the user has been told; or there was none.
bool addToDesign(drawingField& d, const std::function<element*()>& make, const QStringList& statements);
// Whether clicks at one place, or on one line, leave a shape without area. The user is told.
bool hasNoArea(drawingField& d, element& drawn);
void tellNoArea(drawingField& d);
// What the user has drawn on a hidden layer would seem to be lost: the layer is shown again, in all windows.
void showDrawnLayer(drawingField& d, int layer);
