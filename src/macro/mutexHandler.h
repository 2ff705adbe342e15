#pragma once

#include <QList>

class razive;
class schematic;

// The locks that a macro run has taken: 0 never, 1 held, 2 released since.
struct mutexHandler {
    struct design {
        razive* window;
        int mode;  // of the mouse, when the run took it
    };
    int raziveLock = 0;
    int schematicLock = 0;
    QList<design> designs;     // held now
    QList<razive*> mayDiffer;  // held once
    QList<razive*> netlists;   // whose netlists are held now, too

    // Held by a run of this thread. A bundle that it opens runs inside of that.
    static inline thread_local const schematic* sheetsHeld = nullptr;
};
