#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "pending.h"

booleanHandler::~booleanHandler() {}
void booleanHandler::debug(int) { pending("booleanHandler::debug"); }
booleanThreadManager::~booleanThreadManager() {}
