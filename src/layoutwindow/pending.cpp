/*
 * Each of these commands does nothing but hand its own qualified name to pending().
 */
#include "pending.h"

#include "layoutwindow/razive.h"

// clang-format off
void razive::extractComponent() { pending("razive::extractComponent"); }
void razive::extractManual() { pending("razive::extractManual"); }
void razive::extractRemove() { pending("razive::extractRemove"); }
