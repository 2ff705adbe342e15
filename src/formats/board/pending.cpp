#include "pending.h"

#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
void box::saveGerber(gerber*) { pending("box::saveGerber"); }
void box::saveODB(odb*) { pending("box::saveODB"); }
void path::saveGerber(gerber*) { pending("path::saveGerber"); }
void path::saveODB(odb*) { pending("path::saveODB"); }
void polygon::saveGerber(gerber*) { pending("polygon::saveGerber"); }
void polygon::saveODB(odb*) { pending("polygon::saveODB"); }
void txt::saveGerber(gerber*) { pending("txt::saveGerber"); }
void txt::saveODB(odb*) { pending("txt::saveODB"); }
