#include "pending.h"

#include "layoutwindow/razive.h"

// clang-format off
bool razive::debug = false;
razive::razive(viewModeType mode) : viewMode(mode) { pending("razive"); }
razive::~razive() {}
void razive::spezialToolbar(int) { pending("razive::spezialToolbar"); }
QObject* razive::getReceiver(QString) { pending("razive::getReceiver"); return this; }
void razive::macroStart(QString, QString) { pending("razive::macroStart"); }
void razive::keyPressEvent(QKeyEvent*) { pending("razive::keyPressEvent"); }
void razive::keyReleaseEvent(QKeyEvent*) { pending("razive::keyReleaseEvent"); }
void razive::resizeEvent(QResizeEvent*) { pending("razive::resizeEvent"); }
void razive::closeEvent(QCloseEvent*) { pending("razive::closeEvent"); }
void razive::changeEvent(QEvent*) { pending("razive::changeEvent"); }
void razive::boxDeselect() { pending("razive::boxDeselect"); }
void razive::boxSelect() { pending("razive::boxSelect"); }
void razive::chooseUserunits() { pending("razive::chooseUserunits"); }
void razive::deleteActuellCellGui() { pending("razive::deleteActuellCellGui"); }
void razive::deselectAll() { pending("razive::deselectAll"); }
void razive::deselectLayer() { pending("razive::deselectLayer"); }
void razive::disableUnusedLayers() { pending("razive::disableUnusedLayers"); }
void razive::enableAllLayer() { pending("razive::enableAllLayer"); }
void razive::gridAuto() { pending("razive::gridAuto"); }
void razive::gridMinus() { pending("razive::gridMinus"); }
void razive::gridPlus() { pending("razive::gridPlus"); }
void razive::hideCurrentUnusedLayers() { pending("razive::hideCurrentUnusedLayers"); }
void razive::hideUnusedLayers() { pending("razive::hideUnusedLayers"); }
void razive::layerButtonAction(int, char) { pending("razive::layerButtonAction"); }
void razive::macroAdd(QString) { pending("razive::macroAdd"); }
void razive::newCellGui() { pending("razive::newCellGui"); }
void razive::openLayerManager() { pending("razive::openLayerManager"); }
void razive::pathDeselect() { pending("razive::pathDeselect"); }
void razive::pathSelect() { pending("razive::pathSelect"); }
void razive::polygonDeselect() { pending("razive::polygonDeselect"); }
void razive::polygonSelect() { pending("razive::polygonSelect"); }
void razive::selectAll() { pending("razive::selectAll"); }
void razive::selectCellref() { pending("razive::selectCellref"); }
void razive::selectLayer() { pending("razive::selectLayer"); }
void razive::selectVisible() { pending("razive::selectVisible"); }
void razive::setCellnameGui() { pending("razive::setCellnameGui"); }
void razive::setGrid() { pending("razive::setGrid"); }
void razive::showGridToggle() { pending("razive::showGridToggle"); }
void razive::showSelectStatistic() { pending("razive::showSelectStatistic"); }
void razive::textDeselect() { pending("razive::textDeselect"); }
void razive::textSelect() { pending("razive::textSelect"); }
void razive::toggleRenderText() { pending("razive::toggleRenderText"); }
void razive::toggleShowCellRefs() { pending("razive::toggleShowCellRefs"); }
void razive::toggleSurroundView() { pending("razive::toggleSurroundView"); }
