#include "pending.h"

#include "macro/macro.h"

void macro::lockNet() { pending("macro::lockNet"); }
