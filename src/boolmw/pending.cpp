#include "boolmw/boolEngine.h"
#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "pending.h"

// clang-format off
struct boolEngine::state {};
booleanHandler::booleanHandler(drawingField*, razive*) {}
void booleanHandler::enableCache() {}
bool boolEngine::Do_Operation(BOOL_OP) { pending("boolEngine::Do_Operation"); return false; }
void boolEngine::addPointArray(GroupType, pointArray*) { pending("boolEngine::addPointArray"); }
boolEngine::boolEngine() {}
bool boolEngine::failed() const { pending("boolEngine::failed"); return true; }
pointArray boolEngine::getPointArray(bool* more) { pending("boolEngine::getPointArray"); *more = false; return {}; }
boolEngine::~boolEngine() {}
void booleanHandler::SetState(QString) { pending("booleanHandler::SetState"); }
void booleanHandler::aExorB() { pending("booleanHandler::aExorB"); }
void booleanHandler::aExorBDel() { pending("booleanHandler::aExorBDel"); }
void booleanHandler::aExorBDelGui() { pending("booleanHandler::aExorBDelGui"); }
void booleanHandler::aExorBGui() { pending("booleanHandler::aExorBGui"); }
void booleanHandler::aMinusB() { pending("booleanHandler::aMinusB"); }
void booleanHandler::aMinusBDel() { pending("booleanHandler::aMinusBDel"); }
void booleanHandler::aMinusBDelA() { pending("booleanHandler::aMinusBDelA"); }
void booleanHandler::aMinusBDelAGui() { pending("booleanHandler::aMinusBDelAGui"); }
void booleanHandler::aMinusBDelGui() { pending("booleanHandler::aMinusBDelGui"); }
void booleanHandler::aMinusBGui() { pending("booleanHandler::aMinusBGui"); }
void booleanHandler::aMultiB() { pending("booleanHandler::aMultiB"); }
void booleanHandler::aMultiBDel() { pending("booleanHandler::aMultiBDel"); }
void booleanHandler::aMultiBDelGui() { pending("booleanHandler::aMultiBDelGui"); }
void booleanHandler::aMultiBGui() { pending("booleanHandler::aMultiBGui"); }
void booleanHandler::aPlusB() { pending("booleanHandler::aPlusB"); }
void booleanHandler::aPlusBDel() { pending("booleanHandler::aPlusBDel"); }
void booleanHandler::aPlusBDelGui() { pending("booleanHandler::aPlusBDelGui"); }
void booleanHandler::aPlusBGui() { pending("booleanHandler::aPlusBGui"); }
void booleanHandler::addA(pointArray) { pending("booleanHandler::addA"); }
void booleanHandler::addPointArray(GroupType, pointArray*) { pending("booleanHandler::addPointArray"); }
void booleanHandler::bMinusA() { pending("booleanHandler::bMinusA"); }
void booleanHandler::bMinusADel() { pending("booleanHandler::bMinusADel"); }
void booleanHandler::bMinusADelB() { pending("booleanHandler::bMinusADelB"); }
void booleanHandler::bMinusADelBGui() { pending("booleanHandler::bMinusADelBGui"); }
void booleanHandler::bMinusADelGui() { pending("booleanHandler::bMinusADelGui"); }
void booleanHandler::bMinusAGui() { pending("booleanHandler::bMinusAGui"); }
void booleanHandler::boolOnLayer(int, int, int, QString, int, int, int) { pending("booleanHandler::boolOnLayer"); }
booleanHandler::booleanHandler(drawingField*) {}
booleanHandler::booleanHandler() {}
bool booleanHandler::failed() const { pending("booleanHandler::failed"); return true; }
QList<pointArray> booleanHandler::getAExorB() { pending("booleanHandler::getAExorB"); return {}; }
QList<pointArray> booleanHandler::getAMinusB() { pending("booleanHandler::getAMinusB"); return {}; }
QList<pointArray> booleanHandler::getAMultiB() { pending("booleanHandler::getAMultiB"); return {}; }
QList<pointArray> booleanHandler::getAPlusB() { pending("booleanHandler::getAPlusB"); return {}; }
pointArray booleanHandler::getPointArray(bool* more) { pending("booleanHandler::getPointArray"); *more = false; return {}; }
void booleanHandler::mergeSelect(int) { pending("booleanHandler::mergeSelect"); }
void booleanHandler::mergeSelectToActiveLayer() { pending("booleanHandler::mergeSelectToActiveLayer"); }
void booleanHandler::mergeSelectToLayer() { pending("booleanHandler::mergeSelectToLayer"); }
void booleanHandler::performAPlusB() { pending("booleanHandler::performAPlusB"); }
void booleanHandler::performBMinusA() { pending("booleanHandler::performBMinusA"); }
void booleanHandler::setA(pointArray*) { pending("booleanHandler::setA"); }
void booleanHandler::setA(element*) { pending("booleanHandler::setA"); }
void booleanHandler::setA() { pending("booleanHandler::setA"); }
void booleanHandler::setAGui() { pending("booleanHandler::setAGui"); }
void booleanHandler::setB(QRect) { pending("booleanHandler::setB"); }
void booleanHandler::setB(pointArray*) { pending("booleanHandler::setB"); }
void booleanHandler::setB(element*) { pending("booleanHandler::setB"); }
void booleanHandler::setBGui() { pending("booleanHandler::setBGui"); }
void booleanHandler::setElement(element*, GroupType) { pending("booleanHandler::setElement"); }
void booleanHandler::setLayerAGui() { pending("booleanHandler::setLayerAGui"); }
void booleanHandler::setLayerBGui() { pending("booleanHandler::setLayerBGui"); }
booleanThreadManager::booleanThreadManager() {}
void booleanThreadManager::doOperation(QString) { pending("booleanThreadManager::doOperation"); }
void booleanThreadManager::setDest(cell*, int) { pending("booleanThreadManager::setDest"); }
void booleanThreadManager::setSource(cell*, int, int) { pending("booleanThreadManager::setSource"); }
void boolEngine::SetState(QString) { pending("boolEngine::SetState"); }
void boolEngine::debug(int) { pending("boolEngine::debug"); }
