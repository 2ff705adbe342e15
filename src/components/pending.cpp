#include "pending.h"

#include "components/components.h"

// clang-format off
void components::addLib(QString) { pending("components::addLib"); }
void components::changeLibs() { pending("components::changeLibs"); }
QString components::addLib() { pending("components::addLib"); return {}; }
component* components::findComponent(QString, QString) { pending("components::findComponent"); return nullptr; }
