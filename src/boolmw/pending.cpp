#include "boolmw/booleanHandler.h"
#include "pending.h"

booleanHandler::booleanHandler(drawingField*, razive*) {}
void booleanHandler::enableCache() {}
