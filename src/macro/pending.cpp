#include "pending.h"

#include "macro/macro.h"

void macro::lockNet() { pending("macro::lockNet"); }
void macro::executeCallback(QString, componentPlacement*) { pending("macro::executeCallback"); }
