/*
 * Gives members of backgroundModule a body that does no work of its own: each passes its name to
 * pending, and those with a result then return an empty string or false. The constructor doesn't
 * even do that and ignores both of its pointers. No state is read or changed here, so the order of
 * calls doesn't matter to these bodies.
 */
#include "background/backgroundModule.h"
#include "geometry/strans.h"
#include "pending.h"

// clang-format off
backgroundModule::backgroundModule(drawingField*, razive*) {}
// The argument is ignored, and callers get an empty string whatever they pass.
QString backgroundModule::saveBundle(QString) { pending("backgroundModule::saveBundle"); return {}; }
void backgroundModule::initDock() { pending("backgroundModule::initDock"); }
void backgroundModule::setBackgroundGui() { pending("backgroundModule::setBackgroundGui"); }
void backgroundModule::clearBackgroundGui() { pending("backgroundModule::clearBackgroundGui"); }
void backgroundModule::clearCurrentBackgroundGui() { pending("backgroundModule::clearCurrentBackgroundGui"); }
void backgroundModule::setCenterCurrentBackgroundGui() { pending("backgroundModule::setCenterCurrentBackgroundGui"); }
void backgroundModule::setPlaceCurrentBackgroundModeGui() { pending("backgroundModule::setPlaceCurrentBackgroundModeGui"); }
void backgroundModule::setShapeColor() { pending("backgroundModule::setShapeColor"); }
void backgroundModule::chooseShapeColor() { pending("backgroundModule::chooseShapeColor"); }
void backgroundModule::previewShapeColor() { pending("backgroundModule::previewShapeColor"); }
void backgroundModule::showAllGui() { pending("backgroundModule::showAllGui"); }
void backgroundModule::showAllCellGui() { pending("backgroundModule::showAllCellGui"); }
void backgroundModule::hideAllGui() { pending("backgroundModule::hideAllGui"); }
void backgroundModule::showCurrentGui() { pending("backgroundModule::showCurrentGui"); }
void backgroundModule::showCurrentCellGui() { pending("backgroundModule::showCurrentCellGui"); }
void backgroundModule::hideCurrentGui() { pending("backgroundModule::hideCurrentGui"); }
void backgroundModule::setAutomodeGui() { pending("backgroundModule::setAutomodeGui"); }
void backgroundModule::frontCurrentGui() { pending("backgroundModule::frontCurrentGui"); }
void backgroundModule::showDock() { pending("backgroundModule::showDock"); }
// False is also what the caller would get after a normal paint that includes the layout; the
// painter stays untouched.
bool backgroundModule::backgroundPaint(QPainter*) {
    pending("backgroundModule::backgroundPaint");
    return false;
}
// Reports the same name as the overload above, so the text alone doesn't tell which of the two was
// called.
void backgroundModule::backgroundPaint(QPainter*, strans) { pending("backgroundModule::backgroundPaint"); }
