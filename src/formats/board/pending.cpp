/*
 * Each saveODB here ignores the odb object and only passes its own name to pending; a program can
 * link these or those of odbWriter.cpp, not both.
 */
#include "pending.h"

#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
void box::saveODB(odb*) { pending("box::saveODB"); }
void path::saveODB(odb*) { pending("path::saveODB"); }
void polygon::saveODB(odb*) { pending("polygon::saveODB"); }
void txt::saveODB(odb*) { pending("txt::saveODB"); }
