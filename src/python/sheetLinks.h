#pragma once

#include "sipAPImwcore.h"

class schematicDesign;
class sElementList;
class sheet;
class sheetList;

// The same as links.h for the lists of schematics. What a script takes out of a sheet or a schematic stays with that,
// and can only come back there. What a script has made itself belongs to the program once it is in a list. Where the
// current sheet leaves, the first one is shown.
//
// Who calls these has the schematic. Like all that scripts do to a sheet, they neither repaint it nor find its nets
// again.
bool setFirstElement(PyObject* value, sheet* s);
bool setNextElement(PyObject* value, sElementList* node);
bool setElement(PyObject* value, sElementList* node);
bool setFirstSheet(PyObject* value, schematicDesign* design);
bool setNextSheet(PyObject* value, sheetList* node);
bool setSheet(PyObject* value, sheetList* node);

// What other threads change stands still meanwhile. Null: RuntimeError is raised.
sheet* copyOf(sheet* original);
sheetList* copyOf(sheetList* original);

void leadOn(sheetList* node);  // a script's own node, to the next one: it notices the end of that
void endSheetLinks(void* part);
