#pragma once

class layoutDesign;

// While one lives, a script runs that a window has started. What it does to a design, from its first change on, in
// whichever way and in whichever thread, is one step of undo there; where that isn't possible, the user is told. One
// that it starts itself is a part of it. Lives in the thread of the windows.
class undoRun {
 public:
    undoRun();
    ~undoRun();
    undoRun(const undoRun&) = delete;
    undoRun& operator=(const undoRun&) = delete;

    // A call of the calling thread, which has the design for itself.
    static void enter(layoutDesign& design, bool isEdit);
    // For a macro, in any thread: a script that waits for it has called it, and ends what it has begun.
    static unsigned number();
    static bool goesOn(unsigned run);

 private:
    const unsigned run;  // 0: a part of another one
};
