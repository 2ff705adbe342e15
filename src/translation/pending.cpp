#include "pending.h"

#include "translation/translationModule.h"

translationModule::translationModule(mainWindow* window) : window(window) {}
translationModule::~translationModule() = default;
void translationModule::initDock() { pending("translationModule::initDock"); }
