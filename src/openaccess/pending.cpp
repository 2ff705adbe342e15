#include "pending.h"

#include "openaccess/oaAPI.h"

void oaAPI::about() { pending("oaAPI::about"); }
void oaAPI::registerLibrary() { pending("oaAPI::registerLibrary"); }
QStringList oaAPI::getLibs() {
    pending("oaAPI::getLibs");
    return {};
}
