#include "pending.h"

#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/element.h"
#include "database/layerElement.h"
#include "database/path.h"
#include "database/pointShape.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
bool box::showProperties(elementList*, drawingField*, bool) { pending("box::showProperties"); return false; }
bool path::showProperties(elementList*, drawingField*, bool) { pending("path::showProperties"); return false; }
bool polygon::showProperties(elementList*, drawingField*, bool) { pending("polygon::showProperties"); return false; }
bool txt::showProperties(elementList*, drawingField*, bool) { pending("txt::showProperties"); return false; }
bool cellref::showProperties(elementList*, drawingField*, bool) { pending("cellref::showProperties"); return false; }
bool cellrefArray::showProperties(elementList*, drawingField*, bool) { pending("cellrefArray::showProperties"); return false; }
void cell::buildConnect() { pending("cell::buildConnect"); }
void element::setComponent(component*) { pending("element::setComponent"); }
