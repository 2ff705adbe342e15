#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "geometry/cellTools.h"
#include "pending.h"

booleanHandler::~booleanHandler() {}
void booleanHandler::debug(int) { pending("booleanHandler::debug"); }
booleanThreadManager::~booleanThreadManager() {}
cellTools::~cellTools() {}
void cellTools::moveCellRefs(cell*, cell*) { pending("cellTools::moveCellRefs"); }
void cellTools::moveLayer(int, cell*, cell*) { pending("cellTools::moveLayer"); }
