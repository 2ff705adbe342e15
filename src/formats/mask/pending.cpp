#include "pending.h"

#include "database/box.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/element.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
void element::saveOASISProperty(oasis*) { pending("element::saveOASISProperty"); }
void box::saveOASIS(oasis*) { pending("box::saveOASIS"); }
void box::saveCIF(cif*) { pending("box::saveCIF"); }
void path::saveOASIS(oasis*) { pending("path::saveOASIS"); }
void path::saveCIF(cif*) { pending("path::saveCIF"); }
void polygon::saveOASIS(oasis*) { pending("polygon::saveOASIS"); }
void polygon::saveCIF(cif*) { pending("polygon::saveCIF"); }
void txt::saveOASIS(oasis*) { pending("txt::saveOASIS"); }
void txt::saveCIF(cif*) { pending("txt::saveCIF"); }
void cellref::saveOASIS(oasis*) { pending("cellref::saveOASIS"); }
void cellref::saveCIF(cif*) { pending("cellref::saveCIF"); }
void cellrefArray::saveOASIS(oasis*) { pending("cellrefArray::saveOASIS"); }
void cellrefArray::saveCIF(cif*) { pending("cellrefArray::saveCIF"); }
