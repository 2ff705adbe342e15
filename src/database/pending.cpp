#include "pending.h"

#include "database/box.h"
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
void reference::cSelect(QRect) { pending("reference::cSelect"); }
void reference::cDeselect(QRect) { pending("reference::cDeselect"); }
void reference::move(QPoint) { pending("reference::move"); }
void reference::moveSelect(QPoint) { pending("reference::moveSelect"); }
void reference::moveOrigin(QPoint) { pending("reference::moveOrigin"); }
void reference::mapSelect(strans) { pending("reference::mapSelect"); }
void reference::minimum(QPoint*) { pending("reference::minimum"); }
void reference::maximum(QPoint*) { pending("reference::maximum"); }
void reference::minimumSelect(QPoint*) { pending("reference::minimumSelect"); }
void reference::maximumSelect(QPoint*) { pending("reference::maximumSelect"); }
void reference::minimumLayer(int, QPoint*) { pending("reference::minimumLayer"); }
void reference::maximumLayer(int, QPoint*) { pending("reference::maximumLayer"); }
void reference::paintInfo(QPoint*, QPoint*, unsigned long long*) const { pending("reference::paintInfo"); }
double reference::areaSelect() { pending("reference::areaSelect"); return 1e99; }
double reference::areaSelected() { pending("reference::areaSelected"); return 1e99; }
double reference::areaLayer(int) { pending("reference::areaLayer"); return 1e99; }
bool reference::nearPoint(QPoint, int) { pending("reference::nearPoint"); return false; }
double reference::nearestDistance(QPoint) { pending("reference::nearestDistance"); return 1e99; }
double reference::nearestDistancePoint(QPoint, QPoint*) const { pending("reference::nearestDistancePoint"); return 1e99; }
double reference::nearestDistance(QPoint, QPoint*) const { pending("reference::nearestDistance"); return 1e99; }
double reference::nearestLine(QPoint, QPoint*, int) { pending("reference::nearestLine"); return 1e99; }
double reference::nearestMiddle(QPoint, QPoint*, int) { pending("reference::nearestMiddle"); return 1e99; }
double reference::nearestCenter(QPoint, QPoint*, int) { pending("reference::nearestCenter"); return 1e99; }
bool reference::pointOnLayer(QPoint, int) { pending("reference::pointOnLayer"); return false; }
void reference::lineDistanceLayer(QPoint, QPoint, int*, int*, int, QPoint, QPoint) { pending("reference::lineDistanceLayer"); }
void reference::findEdge(QPoint, QPoint, int, char, int*) { pending("reference::findEdge"); }
void reference::saveSelect(QDataStream*) { pending("reference::saveSelect"); }
QString cellref::elementName() { pending("cellref::elementName"); return {}; }
bool cellref::showProperties(elementList*, drawingField*, bool) { pending("cellref::showProperties"); return false; }
void cellref::countSelect(elementCount*) { pending("cellref::countSelect"); }
void cellref::setPoints(pointArray) { pending("cellref::setPoints"); }
void cellref::map(strans) { pending("cellref::map"); }
void cellref::resize(double) { pending("cellref::resize"); }
bool cellref::pointInsideElement(QPoint) { pending("cellref::pointInsideElement"); return false; }
unsigned int cellref::hash() { pending("cellref::hash"); return 0; }
unsigned int cellref::hashStructure() { pending("cellref::hashStructure"); return 0; }
bool cellref::identical(element*) { pending("cellref::identical"); return false; }
bool cellref::identicalStructure(element*) { pending("cellref::identicalStructure"); return false; }
elementList* cellref::flatSelect() { pending("cellref::flatSelect"); return nullptr; }
elementList* cellref::flatLayer(int) { pending("cellref::flatLayer"); return nullptr; }
elementList* cellref::flatSelectedElements() { pending("cellref::flatSelectedElements"); return nullptr; }
void cellref::save(QDataStream*) { pending("cellref::save"); }
QString cellrefArray::elementName() { pending("cellrefArray::elementName"); return {}; }
bool cellrefArray::showProperties(elementList*, drawingField*, bool) { pending("cellrefArray::showProperties"); return false; }
void cellrefArray::countSelect(elementCount*) { pending("cellrefArray::countSelect"); }
pointArray cellrefArray::getPoints() { pending("cellrefArray::getPoints"); return {}; }
void cellrefArray::setPoints(pointArray) { pending("cellrefArray::setPoints"); }
void cellrefArray::clean() { pending("cellrefArray::clean"); }
void cellrefArray::map(strans) { pending("cellrefArray::map"); }
void cellrefArray::resize(double) { pending("cellrefArray::resize"); }
unsigned int cellrefArray::hash() { pending("cellrefArray::hash"); return 0; }
unsigned int cellrefArray::hashStructure() { pending("cellrefArray::hashStructure"); return 0; }
bool cellrefArray::identical(element*) { pending("cellrefArray::identical"); return false; }
bool cellrefArray::identicalStructure(element*) { pending("cellrefArray::identicalStructure"); return false; }
elementList* cellrefArray::flatSelect() { pending("cellrefArray::flatSelect"); return nullptr; }
elementList* cellrefArray::flatSelectedElements() { pending("cellrefArray::flatSelectedElements"); return nullptr; }
void cellrefArray::save(QDataStream*) { pending("cellrefArray::save"); }
QPoint cellrefArray::origin(int, int) const { pending("cellrefArray::origin"); return {}; }
