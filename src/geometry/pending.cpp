/*
 * Gives the thread manager its destructor, which has an empty body.
 */
#include "boolmw/booleanThreadManager.h"
#include "pending.h"

booleanThreadManager::~booleanThreadManager() {}
