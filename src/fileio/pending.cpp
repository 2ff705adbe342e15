/*
 * Passes the qualified name of each getMacroDump to pending and then hands back a null QString. A
 * caller that joins the dumps of several elements therefore gets no text from these six classes.
 */
#include "pending.h"

#include "database/box.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
QString box::getMacroDump() { pending("box::getMacroDump"); return {}; }
QString path::getMacroDump() { pending("path::getMacroDump"); return {}; }
QString polygon::getMacroDump() { pending("polygon::getMacroDump"); return {}; }
QString txt::getMacroDump() { pending("txt::getMacroDump"); return {}; }
QString cellref::getMacroDump() { pending("cellref::getMacroDump"); return {}; }
QString cellrefArray::getMacroDump() { pending("cellrefArray::getMacroDump"); return {}; }
