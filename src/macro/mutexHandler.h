#pragma once

// The locks that a macro run has taken: 0 never, 1 held, 2 released since.
struct mutexHandler {
    int raziveLock = 0;
    int schematicLock = 0;
    int netLock = 0;
};
