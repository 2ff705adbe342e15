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
void box::saveSOURCE(source*) { pending("box::saveSOURCE"); }
void path::saveOASIS(oasis*) { pending("path::saveOASIS"); }
void path::saveCIF(cif*) { pending("path::saveCIF"); }
void path::saveSOURCE(source*) { pending("path::saveSOURCE"); }
void polygon::saveOASIS(oasis*) { pending("polygon::saveOASIS"); }
void polygon::saveCIF(cif*) { pending("polygon::saveCIF"); }
void polygon::saveSOURCE(source*) { pending("polygon::saveSOURCE"); }
void txt::saveOASIS(oasis*) { pending("txt::saveOASIS"); }
void txt::saveCIF(cif*) { pending("txt::saveCIF"); }
void txt::saveSOURCE(source*) { pending("txt::saveSOURCE"); }
void cellref::saveOASIS(oasis*) { pending("cellref::saveOASIS"); }
void cellref::saveCIF(cif*) { pending("cellref::saveCIF"); }
void cellref::saveSOURCE(source*) { pending("cellref::saveSOURCE"); }
void cellrefArray::saveOASIS(oasis*) { pending("cellrefArray::saveOASIS"); }
void cellrefArray::saveCIF(cif*) { pending("cellrefArray::saveCIF"); }
void cellrefArray::saveSOURCE(source*) { pending("cellrefArray::saveSOURCE"); }
