/*
 * The methods here, apart from the constructor, hand their own qualified names to pending and do
 * nothing with their arguments, the model or the drawing. The constructor has an empty body and
 * ignores both pointers. No method calls another or leaves a state behind for it.
 */
#include "view3d/view3dModule.h"
#include "pending.h"

// clang-format off
view3dModule::view3dModule(drawingField*, razive*) {}
void view3dModule::setupButtons() { pending("view3dModule::setupButtons"); }
void view3dModule::addAnglesButton(QToolBar*) { pending("view3dModule::addAnglesButton"); }
void view3dModule::setup3d() { pending("view3dModule::setup3d"); }
void view3dModule::renderAll() { pending("view3dModule::renderAll"); }
void view3dModule::renderSelect() { pending("view3dModule::renderSelect"); }
void view3dModule::renderAuto() { pending("view3dModule::renderAuto"); }
void view3dModule::renderOff() { pending("view3dModule::renderOff"); }
void view3dModule::screenshot3dGui() { pending("view3dModule::screenshot3dGui"); }
void view3dModule::renderView() { pending("view3dModule::renderView"); }
void view3dModule::trigger3dProcess() { pending("view3dModule::trigger3dProcess"); }
void view3dModule::exportDXF(QString) { pending("view3dModule::exportDXF"); }
// The angle is a fixed 0 here, whatever set3dPerspective was given, and the same holds for the
// other two.
double view3dModule::get3dAngleA() { pending("view3dModule::get3dAngleA"); return 0; }
double view3dModule::get3dAngleB() { pending("view3dModule::get3dAngleB"); return 0; }
double view3dModule::get3dAngleC() { pending("view3dModule::get3dAngleC"); return 0; }
void view3dModule::set3dPerspective(double, double, double) { pending("view3dModule::set3dPerspective"); }
void view3dModule::showAngles() { pending("view3dModule::showAngles"); }
