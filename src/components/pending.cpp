#include "pending.h"

#include "components/components.h"

void components::addLib(QString) { pending("components::addLib"); }
void components::changeLibs() { pending("components::changeLibs"); }
