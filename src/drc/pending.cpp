/*
 * Gives the members of drc bodies that do no work of their own: each passes its qualified name to
 * pending and ignores its arguments, and the constructor is empty. The names are literals and have
 * to be changed together with the methods.
 */
#include "drc/drc.h"
#include "pending.h"

// clang-format off
drc::drc(drawingField*, razive*) {}
// This method, showDock and toggleViolationView have bodies in panel.cpp too, so one program can
// link just one of the two files.
void drc::initDock() { pending("drc::initDock"); }
void drc::reportError(QPoint, QPoint, double) { pending("drc::reportError"); }
void drc::reportError(QPoint, int, double) { pending("drc::reportError"); }
void drc::reportErrorDeg(QPoint, int, double) { pending("drc::reportErrorDeg"); }
void drc::setErrorLayer() { pending("drc::setErrorLayer"); }
void drc::showReport() { pending("drc::showReport"); }
void drc::noElementGui() { pending("drc::noElementGui"); }
void drc::noPathGui() { pending("drc::noPathGui"); }
void drc::noBoxGui() { pending("drc::noBoxGui"); }
void drc::noTextGui() { pending("drc::noTextGui"); }
void drc::noPolygonGui() { pending("drc::noPolygonGui"); }
void drc::noCircleGui() { pending("drc::noCircleGui"); }
void drc::onlyCircleGui() { pending("drc::onlyCircleGui"); }
void drc::toggleViolationView() { pending("drc::toggleViolationView"); }
void drc::clearViolationView() { pending("drc::clearViolationView"); }
void drc::loadViolationList() { pending("drc::loadViolationList"); }
void drc::saveViolationList() { pending("drc::saveViolationList"); }
void drc::setRegionMode() { pending("drc::setRegionMode"); }
void drc::showDock() { pending("drc::showDock"); }
void drc::noZeroWidthGui() { pending("drc::noZeroWidthGui"); }
void drc::clearDRCgui() { pending("drc::clearDRCgui"); }
void drc::removeNoDrcViolations() { pending("drc::removeNoDrcViolations"); }
void drc::onlyRectangleGui() { pending("drc::onlyRectangleGui"); }
void drc::updateGui() { pending("drc::updateGui"); }
