/*
 * Defines executeCallback() as a call of pending() with its name.
 */
#include "pending.h"

#include "macro/macro.h"

void macro::executeCallback(QString, componentPlacement*) { pending("macro::executeCallback"); }
