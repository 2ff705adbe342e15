/*
 * Defines export members of the shape, text and reference classes in one place. Each of them only
 * hands its own qualified name to pending and leaves its writer argument untouched. The counting
 * members return 0 after that call, as their signature needs a value. Box, path and polygon also
 * have the csv member, and path and polygon the dc2 one.
 */
#include "pending.h"

#include "database/box.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
void box::saveEPS(eps*) { pending("box::saveEPS"); }
int box::saveEPSCount() { pending("box::saveEPSCount"); return 0; }
void box::saveCSV(csv*) { pending("box::saveCSV"); }
void path::saveEPS(eps*) { pending("path::saveEPS"); }
int path::saveEPSCount() { pending("path::saveEPSCount"); return 0; }
void path::saveDC2(dc2*) { pending("path::saveDC2"); }
void path::saveCSV(csv*) { pending("path::saveCSV"); }
void polygon::saveEPS(eps*) { pending("polygon::saveEPS"); }
int polygon::saveEPSCount() { pending("polygon::saveEPSCount"); return 0; }
void polygon::saveDC2(dc2*) { pending("polygon::saveDC2"); }
void polygon::saveCSV(csv*) { pending("polygon::saveCSV"); }
void txt::saveEPS(eps*) { pending("txt::saveEPS"); }
int txt::saveEPSCount() { pending("txt::saveEPSCount"); return 0; }
void cellref::saveEPS(eps*) { pending("cellref::saveEPS"); }
int cellref::saveEPSCount() { pending("cellref::saveEPSCount"); return 0; }
void cellrefArray::saveEPS(eps*) { pending("cellrefArray::saveEPS"); }
int cellrefArray::saveEPSCount() { pending("cellrefArray::saveEPSCount"); return 0; }
