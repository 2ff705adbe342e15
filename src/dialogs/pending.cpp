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
