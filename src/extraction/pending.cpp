/*
 * Gives the members of extractionModule bodies that just pass their own names to pending(); the
 * constructor ignores both arguments, and the other functions use none of theirs.
 */
#include "extraction/extractionModule.h"
#include "pending.h"

// clang-format off
extractionModule::extractionModule(drawingField*, razive*) {}
void extractionModule::initDock() { pending("extractionModule::initDock"); }
void extractionModule::manualPlace(component*) { pending("extractionModule::manualPlace"); }
void extractionModule::extractComponent(QString, QString) { pending("extractionModule::extractComponent"); }
void extractionModule::removeExtractedDevices() { pending("extractionModule::removeExtractedDevices"); }
void extractionModule::showDock() { pending("extractionModule::showDock"); }
