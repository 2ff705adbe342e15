/*
 * Defines one counter that each thread has for itself and one that all share.
 */
#include "database/deletedParts.h"

#include "database/changingThreads.h"

constinit thread_local unsigned deletedParts = 0;
std::atomic<unsigned> changingThreads = 0;
