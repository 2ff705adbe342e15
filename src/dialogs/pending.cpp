#include "pending.h"

#include "dialogs/layerManager.h"
#include "dialogs/libraryManager.h"
#include "dialogs/setupWindow.h"

// clang-format off
layerManager::layerManager(razive*) { pending("layerManager"); }
layerManager::~layerManager() {}
void layerManager::setRazive(razive*) { pending("layerManager::setRazive"); }
libraryManager::libraryManager() { pending("libraryManager"); }
libraryManager::~libraryManager() {}
void layerManager::reject() { pending("layerManager::reject"); }
void layerManager::accept() { pending("layerManager::accept"); }
setupWindow::setupWindow(razive*) {}
setupWindow::setupWindow(schematic*) {}
void setupWindow::open() { pending("setupWindow::open"); }
void setupWindow::openFont() { pending("setupWindow::openFont"); }
void layerManager::allDisable() { pending("layerManager::allDisable"); }
void layerManager::allEnable() { pending("layerManager::allEnable"); }
void layerManager::change3d(QString) { pending("layerManager::change3d"); }
void layerManager::change3dUpper(QString) { pending("layerManager::change3dUpper"); }
void layerManager::changeColor() { pending("layerManager::changeColor"); }
void layerManager::changeStyle(int) { pending("layerManager::changeStyle"); }
void layerManager::disableUnused() { pending("layerManager::disableUnused"); }
void layerManager::displayAll() { pending("layerManager::displayAll"); }
void layerManager::displayReduced() { pending("layerManager::displayReduced"); }
void layerManager::importLayerSettings() { pending("layerManager::importLayerSettings"); }
void layerManager::layerChanged(int) { pending("layerManager::layerChanged"); }
void layerManager::macroGenerator() { pending("layerManager::macroGenerator"); }
void layerManager::readLayer() { pending("layerManager::readLayer"); }
void layerManager::resetLayer() { pending("layerManager::resetLayer"); }
void layerManager::set3d(int, int) { pending("layerManager::set3d"); }
void layerManager::setPixmap() { pending("layerManager::setPixmap"); }
void layerManager::setType() { pending("layerManager::setType"); }
void layerManager::setup3d() { pending("layerManager::setup3d"); }
void layerManager::showHelp() { pending("layerManager::showHelp"); }
void layerManager::showLayerSetup() { pending("layerManager::showLayerSetup"); }
void layerManager::writeLayer() { pending("layerManager::writeLayer"); }
void libraryManager::fileChanged(QModelIndex const&) { pending("libraryManager::fileChanged"); }
