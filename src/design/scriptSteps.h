#pragma once

class cell;
class layoutDesign;

// The steps of undo of a script that a window runs. What it edits in a design before it begins one is one as well, so
// that the user takes back all of it and no more. He does so in the cell that he was in, whichever the script turns to.
namespace scriptSteps {
void setRunning(bool now);  // in the thread of the windows
bool isRunning();           // asked in any thread
void enter(const layoutDesign* design);
cell* firstCell(const layoutDesign* design);  // that was current; it may have gone
bool isMissing(const layoutDesign* design);
void note(const layoutDesign* design);
void forget(const layoutDesign* design);  // what comes last now may be the user's
}  // namespace scriptSteps
