#pragma once

#include "design/undoRun.h"

#include <QList>

class razive;
class schematic;

// The locks that a macro run has taken, and has had. What its thread holds already, as a macro does that calls this
// one, it uses as it is.
struct mutexHandler {
    struct design {
        razive* window;
        int mode;  // of the mouse, when the run took it
    };
    const unsigned run = undoRun::number();  // all that it does is one step of undo
    razive* callers = nullptr;               // its design is locked by whoever runs the macro
    QList<design> designs;                   // held now
    QList<razive*> mayDiffer;                // held once
    QList<razive*> netlists;                 // whose netlists are held now, too
    struct schematicLock {
        schematic* window;
        bool isOwn;  // else that of a script that has called the run
    };
    QList<schematicLock> sheets;  // held now
    QList<schematic*> sheetsMayDiffer;

    // Whether the calling thread may change the sheets: for a run, or for a script that has locked them.
    static bool holdsSheets(const schematic* window);
};
