/*
 * Defines members of booleanHandler and booleanThreadManager that, but for the empty constructor,
 * just pass their own name to pending() and leave their arguments unused.
 */
#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "pending.h"

void booleanHandler::boolOnLayer(int, int, int, QString, int, int, int) { pending("booleanHandler::boolOnLayer"); }
booleanThreadManager::booleanThreadManager() {}
void booleanThreadManager::doOperation(QString) { pending("booleanThreadManager::doOperation"); }
void booleanThreadManager::setDest(cell*, int) { pending("booleanThreadManager::setDest"); }
void booleanThreadManager::setSource(cell*, int, int) { pending("booleanThreadManager::setSource"); }
