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
void element::paintHighlightedBackground(QPainter*, strans) { pending("element::paintHighlightedBackground"); }
bool pointShape::drcOnGrid(int, int) { pending("pointShape::drcOnGrid"); return false; }
bool pointShape::drcAngle90(drc*) { pending("pointShape::drcAngle90"); return false; }
bool pointShape::drcAngle45(drc*) { pending("pointShape::drcAngle45"); return false; }
bool box::drcMinSize(int, drc*, bool) { pending("box::drcMinSize"); return false; }
bool box::drcMinDistance(int, drc*, element*) { pending("box::drcMinDistance"); return false; }
bool box::drcWidthDependentDistance(int, int, drc*, element*) { pending("box::drcWidthDependentDistance"); return false; }
bool box::drcEnclosure(int, drc*, element*) { pending("box::drcEnclosure"); return false; }
bool box::drcOnGrid(int, int) { pending("box::drcOnGrid"); return false; }
bool box::drcAngle(double, drc*) { pending("box::drcAngle"); return false; }
bool box::showProperties(elementList*, drawingField*, bool) { pending("box::showProperties"); return false; }
void box::paintHighlighted(QPainter*, strans) { pending("box::paintHighlighted"); }
void box::paintHighlighted(QPainter*, strans, QPoint) { pending("box::paintHighlighted"); }
void box::paintSize(QPainter*, strans, double, QString) { pending("box::paintSize"); }
void box::paintDistance(QPainter*, strans, double, element*, QString) { pending("box::paintDistance"); }
bool path::drcMinSize(int, drc*, bool) { pending("path::drcMinSize"); return false; }
bool path::drcAngle(double, drc*) { pending("path::drcAngle"); return false; }
bool path::drcSelfintersection(drc*) { pending("path::drcSelfintersection"); return false; }
bool path::showProperties(elementList*, drawingField*, bool) { pending("path::showProperties"); return false; }
void path::paintHighlighted(QPainter*, strans) { pending("path::paintHighlighted"); }
void path::paintHighlighted(QPainter*, strans, QPoint) { pending("path::paintHighlighted"); }
void path::paintSize(QPainter*, strans, double, QString) { pending("path::paintSize"); }
void path::paintDistance(QPainter*, strans, double, element*, QString) { pending("path::paintDistance"); }
int path::markerSize(int) const { pending("path::markerSize"); return 0; }
bool polygon::drcMinSize(int, drc*, bool) { pending("polygon::drcMinSize"); return false; }
bool polygon::drcMinDistance(int, drc*, element*) { pending("polygon::drcMinDistance"); return false; }
bool polygon::drcWidthDependentDistance(int, int, drc*, element*) { pending("polygon::drcWidthDependentDistance"); return false; }
bool polygon::drcEnclosure(int, drc*, element*) { pending("polygon::drcEnclosure"); return false; }
bool polygon::drcAngle(double, drc*) { pending("polygon::drcAngle"); return false; }
bool polygon::drcNotch(int, drc*) { pending("polygon::drcNotch"); return false; }
bool polygon::drcSlot(int, drc*) { pending("polygon::drcSlot"); return false; }
bool polygon::drcSelfintersection(drc*) { pending("polygon::drcSelfintersection"); return false; }
bool polygon::drcInside(int, bool, drc*, element*) { pending("polygon::drcInside"); return false; }
bool polygon::showProperties(elementList*, drawingField*, bool) { pending("polygon::showProperties"); return false; }
void polygon::paintHighlighted(QPainter*, strans) { pending("polygon::paintHighlighted"); }
void polygon::paintHighlighted(QPainter*, strans, QPoint) { pending("polygon::paintHighlighted"); }
void polygon::paintSize(QPainter*, strans, double, QString) { pending("polygon::paintSize"); }
void polygon::paintDistance(QPainter*, strans, double, element*, QString) { pending("polygon::paintDistance"); }
elementList* txt::convertText() { pending("txt::convertText"); return nullptr; }
bool txt::showProperties(elementList*, drawingField*, bool) { pending("txt::showProperties"); return false; }
void txt::paintHighlighted(QPainter*, strans) { pending("txt::paintHighlighted"); }
void txt::paintHighlighted(QPainter*, strans, QPoint) { pending("txt::paintHighlighted"); }
bool cellref::showProperties(elementList*, drawingField*, bool) { pending("cellref::showProperties"); return false; }
bool cellrefArray::showProperties(elementList*, drawingField*, bool) { pending("cellrefArray::showProperties"); return false; }
void cell::buildConnect() { pending("cell::buildConnect"); }
