#include "netlist/netListModule.h"
#include "pending.h"

// clang-format off
void netListModule::placeListClicked(QListWidgetItem*) { pending("netListModule::placeListClicked"); }
void netListModule::placeListDblClicked(QListWidgetItem*) { pending("netListModule::placeListDblClicked"); }
void netListModule::nodeListClicked(QListWidgetItem*) { pending("netListModule::nodeListClicked"); }
void netListModule::lvsListClicked(QListWidgetItem*) { pending("netListModule::lvsListClicked"); }
void netListModule::nodeShowConnections() { pending("netListModule::nodeShowConnections"); }
void netListModule::placeShowConnections() { pending("netListModule::placeShowConnections"); }
void netListModule::setPlaceMode() { pending("netListModule::setPlaceMode"); }
void netListModule::setRouteMode() { pending("netListModule::setRouteMode"); }
void netListModule::setShowNodeMode() { pending("netListModule::setShowNodeMode"); }
void netListModule::buildConnectGui() { pending("netListModule::buildConnectGui"); }
void netListModule::LVSGui() { pending("netListModule::LVSGui"); }
void netListModule::LVSloadedGui() { pending("netListModule::LVSloadedGui"); }
void netListModule::autoPlaceGui() { pending("netListModule::autoPlaceGui"); }
void netListModule::autoRouteGui() { pending("netListModule::autoRouteGui"); }
void netListModule::processDevice(QString, QString) { pending("netListModule::processDevice"); }
void netListModule::processNode(QString, int) { pending("netListModule::processNode"); }
netList* netListModule::getExtractedNetList(QString) { pending("netListModule::getExtractedNetList"); return nullptr; }
bool netListModule::checkConnect() { pending("netListModule::checkConnect"); return false; }
void netListModule::buildConnect() { pending("netListModule::buildConnect"); }
void netListModule::extractNetlist() { pending("netListModule::extractNetlist"); }
void netListModule::autoRoute() { pending("netListModule::autoRoute"); }
