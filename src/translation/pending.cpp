/*
 * Gives translationModule members that just pass their name to pending, besides a constructor that
 * keeps the window. translationModule.cpp defines the same members, so one program can link only
 * one of the two.
 */
#include "pending.h"

#include "translation/translationModule.h"

// clang-format off
translationModule::translationModule(mainWindow* window) : window(window) {}
translationModule::~translationModule() = default;
void translationModule::initDock() { pending("translationModule::initDock"); }
void translationModule::complete() { pending("translationModule::complete"); }
void translationModule::setItem(int) { pending("translationModule::setItem"); }
void translationModule::start() { pending("translationModule::start"); }
void translationModule::storeChanges() { pending("translationModule::storeChanges"); }
