/*
 * Gives boxes, paths, polygons, texts and both kinds of cell reference a CIF saver that ignores
 * its argument and does nothing but hand its own name to pending().
 */
#include "pending.h"

#include "database/box.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/element.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
void box::saveCIF(cif*) { pending("box::saveCIF"); }
void path::saveCIF(cif*) { pending("path::saveCIF"); }
void polygon::saveCIF(cif*) { pending("polygon::saveCIF"); }
void txt::saveCIF(cif*) { pending("txt::saveCIF"); }
void cellref::saveCIF(cif*) { pending("cellref::saveCIF"); }
void cellrefArray::saveCIF(cif*) { pending("cellrefArray::saveCIF"); }
