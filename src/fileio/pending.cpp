#include "pending.h"

#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
QString box::getMacroDump() { pending("box::getMacroDump"); return {}; }
QString path::getMacroDump() { pending("path::getMacroDump"); return {}; }
QString polygon::getMacroDump() { pending("polygon::getMacroDump"); return {}; }
QString txt::getMacroDump() { pending("txt::getMacroDump"); return {}; }
