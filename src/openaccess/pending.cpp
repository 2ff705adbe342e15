/*
 * Passes the name of the called function to pending() and, where a result is due, gives a fixed
 * one: no libraries, not available, 3 from loadLibraryCell(), false from getView(). The parameters
 * have no names, so nothing is read from them or written through their pointers.
 */
#include "pending.h"

#include "openaccess/oaAPI.h"

void oaAPI::about() { pending("oaAPI::about"); }
void oaAPI::registerLibrary() { pending("oaAPI::registerLibrary"); }
QStringList oaAPI::getLibs() {
    pending("oaAPI::getLibs");
    return {};
}
bool oaAPI::available() {
    pending("oaAPI::available");
    return false;
}
void oaAPI::raziveLoad(QString, QString, QString, layoutDesign*) { pending("oaAPI::raziveLoad"); }
void oaAPI::loadLayerMap(QString) { pending("oaAPI::loadLayerMap"); }
void oaAPI::importLayer(QString, razive*) { pending("oaAPI::importLayer"); }
void oaAPI::netlistLoad(QString, razive*) { pending("oaAPI::netlistLoad"); }
int oaAPI::loadLibraryCell(netListDevice*, QString, QString, QString, QString, drawingField*, errorreport*) { pending("oaAPI::loadLibraryCell"); return 3; }
void oaAPI::writeSymbol(component*) { pending("oaAPI::writeSymbol"); }
bool oaAPI::getView(QString*, QString*, QString*) { pending("oaAPI::getView"); return false; }
