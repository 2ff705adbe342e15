#pragma once

#include "database/pointerPicking.h"
#include "design/cellSearch.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"

#include <functional>

// How the modes follow the pointer: mousePos becomes the point that a click would enter, and the window is told.

enum heldKeys { noKeys = 1, shiftHeld = 2, ctrlHeld = 4, ctrlShiftHeld = 8, otherHeld = 16, anyKeys = 31 };
int held(const drawingField& d);  // one of them

void tell(drawingField& d);                             // the position
void tellFrom(drawingField& d, QPoint from);            // and the way to it
void tellKind(drawingField& d, const char* separator);  // and what lies there, in front of a cell's name the separator
void tellCell(drawingField& d);                         // and the cell placed there, if any

// While the design may be read. A busy one leaves things as they are until the next move.
template <typename Work>
void withDesign(drawingField& d, Work work) {
    if (const commandLock lock(d, commandLock::looking); lock) work();
}

// The same for what follows the pointer, where nothing may wait: a large cell that isn't searched yet leaves things as
// they are, too. When it is, the pointer follows again.
template <typename Work>
void withSearchedDesign(drawingField& d, Work work) {
    if (d.search->isDone()) withDesign(d, work);
}

// Whether a search has to wait: in a large cell it takes as many processors as the picture that has just begun. When
// that is there, or takes longer, the pointer follows again.
bool yieldsToPicture(drawingField& d);

// Finds at each move what is hovered. Until it can, nothing is; a click waits and finds it.
template <typename Work>
void hoverAnew(drawingField& d, Work find) {
    d.hoverNode = nullptr;
    d.hoverEdition = d.edition();
    withSearchedDesign(d, [&] {
        if (!yieldsToPicture(d)) find();
    });
}
void hoverAnew(drawingField& d, pickKinds kinds);

int reachOf(const drawingField& d);  // the few pixels by which a hand misses a place, in database units

// What a click at a place takes, with a few pixels of grace. While the pointer moves, where nothing may stall, the
// search gives up in huge cells.
picked pickAt(drawingField& d, QPoint p, pickKinds kinds);
picked pickClicked(drawingField& d, pickKinds kinds);
picked pickHovered(drawingField& d, pickKinds kinds);
using offer = std::function<bool(element*)>;
picked pickSide(drawingField& d, pickKinds kinds, bool limited, const offer& isOffered);  // of the nearest outline
// The next of those that lie under the pointer, and behind the last one the first again. Of each cell, one place will
// do for who wants to see another cell.
picked pickNext(drawingField& d, pickKinds kinds, const offer& isOffered = {}, bool otherCell = false);
bool pointsPastSelection(drawingField& d);           // at what is hovered, and at nothing that is selected
picked pickNode(drawingField& d, bool limited);      // the same for a click that asks for a node
cell* cellOfNode(drawingField& d, element* placed);  // where the node lies in a placed cell
// For a click where nothing is hovered: the search has given up, or an edit has changed what lies there, and the
// pointer rests since.
void findHovered(drawingField& d, pickKinds kinds);
void hoverPicked(drawingField& d, const picked& found);  // with its corner as the entered point

// Before a press: another shape may lie under the pointer by now. What the user has picked stays his, as long as it is
// there.
void heedChanges(drawingField& d);
element* hovered(const drawingField& d);  // null: nothing

// The pressState while clicks step through what lies at one place. What they offer stays until the pointer moves on.
constexpr int cycling = 5;
void endCycling(drawingField& d);

inline bool leftHeld(const drawingField& d) { return d.mouseButtons & Qt::LeftButton; }
bool spansRectangle(const drawingField& d);  // a drag with the left button, whose release takes what lies in it
// The drag that has just begun selects, as at rest: a click on the sheet may have changed the mode.
void dragAtRest(drawingField& d);

// Whether a shape lies on a locked layer, where selecting skips it and the mouse changes nothing. The user is told.
bool refusesEdits(drawingField& d, const element& shape);

// Like snapPointer(), but never waits: a large cell that isn't searched yet leaves the grid alone to snap to. When it
// is, the pointer snaps again.
QPoint snapMoved(drawingField& d);

// For the rows of the modes. `allowed` are the keys with which a click would do something.
template <int allowed>
void trackSnapped(drawingField& d) {
    if (!(held(d) & allowed)) return;
    snapMoved(d);
    tell(d);
}

// With the way from the first point once there is one; with some keys only straight up or along.
template <int allowed, int straight = 0>
void trackFromFirst(drawingField& d) {
    const int keys = held(d);
    if (!(keys & allowed)) return;
    snapMoved(d);
    if (d.step <= 0) return tell(d);
    const QPoint first = d.enteredPoint(0);
    if (keys & straight) d.mousePos = drawingField::perpendicular(d.mousePos, first);
    tellFrom(d, first);
}

// With the way from the last point entered.
template <int allowed>
void trackFromLast(drawingField& d) {
    if (!(held(d) & allowed)) return;
    snapMoved(d);
    d.step > 0 ? tellFrom(d, d.enteredPoint(d.step - 1)) : tell(d);
}
