#include "pending.h"

#include "dialogs/layerManager.h"
#include "dialogs/libraryManager.h"

// clang-format off
layerManager::layerManager(razive*) { pending("layerManager"); }
layerManager::~layerManager() {}
void layerManager::setRazive(razive*) { pending("layerManager::setRazive"); }
libraryManager::libraryManager() { pending("libraryManager"); }
libraryManager::~libraryManager() {}
void layerManager::reject() { pending("layerManager::reject"); }
void layerManager::accept() { pending("layerManager::accept"); }
