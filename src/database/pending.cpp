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
void element::moveToLayerSelect(int) { pending("element::moveToLayerSelect"); }
void element::mapLayer(layerTranslator*) { pending("element::mapLayer"); }
void element::selectDatatype(int) { pending("element::selectDatatype"); }
void element::setDatatypeSelect(int) { pending("element::setDatatypeSelect"); }
void element::fSelectLayer(QRect, short) { pending("element::fSelectLayer"); }
void element::fDeselectLayer(QRect, short) { pending("element::fDeselectLayer"); }
void element::selectVisible() { pending("element::selectVisible"); }
void element::countSelect(elementCount*) { pending("element::countSelect"); }
void element::minimumLayer(int, QPoint*) { pending("element::minimumLayer"); }
void element::maximumLayer(int, QPoint*) { pending("element::maximumLayer"); }
bool element::inRect(QRect) { pending("element::inRect"); return false; }
bool element::fullInRect(QRect) { pending("element::fullInRect"); return false; }
void element::resize(double, int, bool*) { pending("element::resize"); }
void element::addProperty(QList<propertyItem>) { pending("element::addProperty"); }
void element::addProperty(propertyItem) { pending("element::addProperty"); }
void element::setNode(int) { pending("element::setNode"); }
void element::clearNode() { pending("element::clearNode"); }
int element::getNode() { pending("element::getNode"); return 0; }
void element::connectNodes(int, int) { pending("element::connectNodes"); }
int element::connectTo(int) { pending("element::connectTo"); return 0; }
int element::connectFrom(int) { pending("element::connectFrom"); return 0; }
QString element::elementName() { pending("element::elementName"); return {}; }
void element::paintHighlightedBackground(QPainter*, strans) { pending("element::paintHighlightedBackground"); }
void layerElement::useLayer(QBitArray*) { pending("layerElement::useLayer"); }
void layerElement::fSelect(QRect) { pending("layerElement::fSelect"); }
void layerElement::fAllSelect(QRect) { pending("layerElement::fAllSelect"); }
void layerElement::fDeselect(QRect) { pending("layerElement::fDeselect"); }
void layerElement::fAllDeselect(QRect) { pending("layerElement::fAllDeselect"); }
void layerElement::selectAll() { pending("layerElement::selectAll"); }
void layerElement::selectVisible() { pending("layerElement::selectVisible"); }
void layerElement::deselectAll() { pending("layerElement::deselectAll"); }
void layerElement::selectLayer(int) { pending("layerElement::selectLayer"); }
void layerElement::deselectLayer(int) { pending("layerElement::deselectLayer"); }
void layerElement::saveSelect(QDataStream*) { pending("layerElement::saveSelect"); }
void pointShape::pSelect(QRect) { pending("pointShape::pSelect"); }
void pointShape::pDeselect(QRect) { pending("pointShape::pDeselect"); }
void pointShape::invertSelect() { pending("pointShape::invertSelect"); }
void pointShape::minimumSelect(QPoint*) { pending("pointShape::minimumSelect"); }
void pointShape::maximumSelect(QPoint*) { pending("pointShape::maximumSelect"); }
void pointShape::setPoints(pointArray) { pending("pointShape::setPoints"); }
void pointShape::moveSelect(QPoint) { pending("pointShape::moveSelect"); }
void pointShape::deleteSelect() { pending("pointShape::deleteSelect"); }
double pointShape::nearestLine(QPoint, QPoint*, int) { pending("pointShape::nearestLine"); return 0; }
double pointShape::nearestMiddle(QPoint, QPoint*, int) { pending("pointShape::nearestMiddle"); return 0; }
void pointShape::snapSelectGet(snapTargets*) { pending("pointShape::snapSelectGet"); }
void pointShape::snapSelectSnap(snapTargets*, int) { pending("pointShape::snapSelectSnap"); }
bool pointShape::drcOnGrid(int, int) { pending("pointShape::drcOnGrid"); return false; }
bool pointShape::drcAngle90(drc*) { pending("pointShape::drcAngle90"); return false; }
bool pointShape::drcAngle45(drc*) { pending("pointShape::drcAngle45"); return false; }
bool pointShape::somePointIn(QRect) const { pending("pointShape::somePointIn"); return false; }
bool pointShape::everyPointIn(QRect) const { pending("pointShape::everyPointIn"); return false; }
bool box::isRectangle(QPoint*, int*, int*, double*) { pending("box::isRectangle"); return false; }
void box::pSelect(QRect) { pending("box::pSelect"); }
void box::pDeselect(QRect) { pending("box::pDeselect"); }
void box::invertSelect() { pending("box::invertSelect"); }
void box::countSelect(elementCount*) { pending("box::countSelect"); }
void box::minimum(QPoint*) { pending("box::minimum"); }
void box::maximum(QPoint*) { pending("box::maximum"); }
void box::minimumSelect(QPoint*) { pending("box::minimumSelect"); }
void box::maximumSelect(QPoint*) { pending("box::maximumSelect"); }
pointArray box::getPoints() { pending("box::getPoints"); return {}; }
void box::setPoints(pointArray) { pending("box::setPoints"); }
double box::length() { pending("box::length"); return 0; }
double box::areaSelect() { pending("box::areaSelect"); return 0; }
double box::areaSelected() { pending("box::areaSelected"); return 0; }
double box::areaLayer(int) { pending("box::areaLayer"); return 0; }
double box::circumferenceSelect() { pending("box::circumferenceSelect"); return 0; }
double box::circumferenceSelected() { pending("box::circumferenceSelected"); return 0; }
void box::move(QPoint) { pending("box::move"); }
void box::moveSelect(QPoint) { pending("box::moveSelect"); }
void box::resize(double) { pending("box::resize"); }
void box::resize(double, int, bool*) { pending("box::resize"); }
void box::clean() { pending("box::clean"); }
void box::roundSelect(int) { pending("box::roundSelect"); }
elementList* box::sizeadjustSelect(int) { pending("box::sizeadjustSelect"); return nullptr; }
elementList* box::sizeadjustSelect(int, int) { pending("box::sizeadjustSelect"); return nullptr; }
element* box::convertToPolygon() const { pending("box::convertToPolygon"); return nullptr; }
element* box::convertToPath(elementList*) const { pending("box::convertToPath"); return nullptr; }
elementList* box::convertToMesh(int, int) { pending("box::convertToMesh"); return nullptr; }
bool box::nearPoint(QPoint, int) { pending("box::nearPoint"); return false; }
double box::nearestDistance(QPoint) { pending("box::nearestDistance"); return 0; }
double box::nearestDistance(QPoint, QPoint*) const { pending("box::nearestDistance"); return 0; }
double box::nearestDistance(element*) { pending("box::nearestDistance"); return 0; }
double box::nearestLine(QPoint, QPoint*, int) { pending("box::nearestLine"); return 0; }
double box::nearestMiddle(QPoint, QPoint*, int) { pending("box::nearestMiddle"); return 0; }
double box::nearestCenter(QPoint, QPoint*, int) { pending("box::nearestCenter"); return 0; }
bool box::pointInsideElement(QPoint) { pending("box::pointInsideElement"); return false; }
bool box::pointOnLayer(QPoint, int) { pending("box::pointOnLayer"); return false; }
void box::lineDistanceLayer(QPoint, QPoint, int*, int*, int, QPoint, QPoint) { pending("box::lineDistanceLayer"); }
void box::findEdge(QPoint, QPoint, int, char, int*) { pending("box::findEdge"); }
void box::snapSelectGet(snapTargets*) { pending("box::snapSelectGet"); }
void box::snapSelectSnap(snapTargets*, int) { pending("box::snapSelectSnap"); }
unsigned int box::hash() { pending("box::hash"); return 0; }
unsigned int box::hashStructure() { pending("box::hashStructure"); return 0; }
bool box::identical(element*) { pending("box::identical"); return false; }
bool box::identicalStructure(element*) { pending("box::identicalStructure"); return false; }
bool box::drcMinSize(int, drc*, bool) { pending("box::drcMinSize"); return false; }
bool box::drcMinDistance(int, drc*, element*) { pending("box::drcMinDistance"); return false; }
bool box::drcWidthDependentDistance(int, int, drc*, element*) { pending("box::drcWidthDependentDistance"); return false; }
bool box::drcEnclosure(int, drc*, element*) { pending("box::drcEnclosure"); return false; }
bool box::drcOnGrid(int, int) { pending("box::drcOnGrid"); return false; }
bool box::drcAngle(double, drc*) { pending("box::drcAngle"); return false; }
QString box::elementName() { pending("box::elementName"); return {}; }
bool box::showProperties(elementList*, drawingField*, bool) { pending("box::showProperties"); return false; }
void box::paintInfo(QPoint*, QPoint*, unsigned long long*) const { pending("box::paintInfo"); }
void box::paintHighlighted(QPainter*, strans) { pending("box::paintHighlighted"); }
void box::paintHighlighted(QPainter*, strans, QPoint) { pending("box::paintHighlighted"); }
void box::paintSize(QPainter*, strans, double, QString) { pending("box::paintSize"); }
void box::paintDistance(QPainter*, strans, double, element*, QString) { pending("box::paintDistance"); }
void box::save(QDataStream*) { pending("box::save"); }
bool box::somePointIn(QRect) const { pending("box::somePointIn"); return false; }
bool box::everyPointIn(QRect) const { pending("box::everyPointIn"); return false; }
void path::setWidth(int) { pending("path::setWidth"); }
bool path::isRectangle() { pending("path::isRectangle"); return false; }
bool path::isArc(QPoint*, int*, double*, double*) { pending("path::isArc"); return false; }
bool path::isArc() { pending("path::isArc"); return false; }
void path::countSelect(elementCount*) { pending("path::countSelect"); }
void path::minimum(QPoint*) { pending("path::minimum"); }
void path::maximum(QPoint*) { pending("path::maximum"); }
double path::areaSelected() { pending("path::areaSelected"); return 0; }
double path::circumferenceSelected() { pending("path::circumferenceSelected"); return 0; }
void path::map(strans) { pending("path::map"); }
void path::mapSelect(strans) { pending("path::mapSelect"); }
void path::resize(double) { pending("path::resize"); }
void path::resize(double, int, bool*) { pending("path::resize"); }
void path::clean() { pending("path::clean"); }
bool path::correct() { pending("path::correct"); return false; }
void path::roundSelect(int) { pending("path::roundSelect"); }
elementList* path::cutSelect(QPoint, QPoint) { pending("path::cutSelect"); return nullptr; }
elementList* path::sizeadjustSelect(int) { pending("path::sizeadjustSelect"); return nullptr; }
bool path::mergeSelect(path*) { pending("path::mergeSelect"); return false; }
element* path::slotPathSelect(int, int, int, int, int) { pending("path::slotPathSelect"); return nullptr; }
void path::cropSharpAnglesSelect(int) { pending("path::cropSharpAnglesSelect"); }
void path::expandCaps(int, int) { pending("path::expandCaps"); }
element* path::convertToPolygon() const { pending("path::convertToPolygon"); return nullptr; }
element* path::convertToPath(elementList*) const { pending("path::convertToPath"); return nullptr; }
element* path::convertToLines(elementList*) const { pending("path::convertToLines"); return nullptr; }
element* path::closeToPolygon() { pending("path::closeToPolygon"); return nullptr; }
element* path::convertToPolygonIfClosed() { pending("path::convertToPolygonIfClosed"); return nullptr; }
bool path::nearPoint(QPoint, int) { pending("path::nearPoint"); return false; }
double path::nearestDistance(QPoint) { pending("path::nearestDistance"); return 0; }
double path::nearestDistance(QPoint, QPoint*) const { pending("path::nearestDistance"); return 0; }
double path::nearestDistance(element*) { pending("path::nearestDistance"); return 0; }
bool path::pointInsideElement(QPoint) { pending("path::pointInsideElement"); return false; }
bool path::pointNearElement(QPoint) { pending("path::pointNearElement"); return false; }
bool path::pointOnLayer(QPoint, int) { pending("path::pointOnLayer"); return false; }
void path::lineDistanceLayer(QPoint, QPoint, int*, int*, int, QPoint, QPoint) { pending("path::lineDistanceLayer"); }
void path::findEdge(QPoint, QPoint, int, char, int*) { pending("path::findEdge"); }
unsigned int path::hash() { pending("path::hash"); return 0; }
unsigned int path::hashStructure() { pending("path::hashStructure"); return 0; }
bool path::identical(element*) { pending("path::identical"); return false; }
bool path::identicalStructure(element*) { pending("path::identicalStructure"); return false; }
bool path::drcMinSize(int, drc*, bool) { pending("path::drcMinSize"); return false; }
bool path::drcAngle(double, drc*) { pending("path::drcAngle"); return false; }
bool path::drcSelfintersection(drc*) { pending("path::drcSelfintersection"); return false; }
QString path::elementName() { pending("path::elementName"); return {}; }
bool path::showProperties(elementList*, drawingField*, bool) { pending("path::showProperties"); return false; }
void path::paintInfo(QPoint*, QPoint*, unsigned long long*) const { pending("path::paintInfo"); }
void path::paintHighlighted(QPainter*, strans) { pending("path::paintHighlighted"); }
void path::paintHighlighted(QPainter*, strans, QPoint) { pending("path::paintHighlighted"); }
void path::paintSize(QPainter*, strans, double, QString) { pending("path::paintSize"); }
void path::paintDistance(QPainter*, strans, double, element*, QString) { pending("path::paintDistance"); }
void path::save(QDataStream*) { pending("path::save"); }
int path::markerSize(int) const { pending("path::markerSize"); return 0; }
bool polygon::hasHoles() { pending("polygon::hasHoles"); return false; }
bool polygon::isCircle() { pending("polygon::isCircle"); return false; }
bool polygon::isCircle(QPoint*, int*) { pending("polygon::isCircle"); return false; }
bool polygon::isRectangle() { pending("polygon::isRectangle"); return false; }
bool polygon::isRectangle(QPoint*, int*, int*, double*) { pending("polygon::isRectangle"); return false; }
bool polygon::partialSelected() { pending("polygon::partialSelected"); return false; }
QList<QPoint> polygon::notSelectedPoints() { pending("polygon::notSelectedPoints"); return {}; }
bool polygon::isSector(QPoint*, int*, double*, double*) { pending("polygon::isSector"); return false; }
bool polygon::isSector() { pending("polygon::isSector"); return false; }
void polygon::countSelect(elementCount*) { pending("polygon::countSelect"); }
void polygon::nextPoint() { pending("polygon::nextPoint"); }
void polygon::minimum(QPoint*) { pending("polygon::minimum"); }
void polygon::maximum(QPoint*) { pending("polygon::maximum"); }
double polygon::areaSelected() { pending("polygon::areaSelected"); return 0; }
void polygon::map(strans) { pending("polygon::map"); }
void polygon::mapSelect(strans) { pending("polygon::mapSelect"); }
void polygon::mapSelectWithCheck(strans) { pending("polygon::mapSelectWithCheck"); }
void polygon::resize(double) { pending("polygon::resize"); }
void polygon::resize(double, int, bool*) { pending("polygon::resize"); }
void polygon::clean() { pending("polygon::clean"); }
void polygon::roundSelect(int) { pending("polygon::roundSelect"); }
elementList* polygon::cutSelect(QPoint, QPoint) { pending("polygon::cutSelect"); return nullptr; }
elementList* polygon::sizeadjustSelect(int) { pending("polygon::sizeadjustSelect"); return nullptr; }
elementList* polygon::sizeadjustSelect(int, int) { pending("polygon::sizeadjustSelect"); return nullptr; }
bool polygon::mergeSelect(polygon*) { pending("polygon::mergeSelect"); return false; }
void polygon::slotSelect(int, int, int, int, int) { pending("polygon::slotSelect"); }
void polygon::edgeRemoveSelect(int) { pending("polygon::edgeRemoveSelect"); }
void polygon::cropSharpAnglesSelect(int) { pending("polygon::cropSharpAnglesSelect"); }
void polygon::modifyCornersSelect(double, double) { pending("polygon::modifyCornersSelect"); }
void polygon::addCornerAreaSelect(double, double, int) { pending("polygon::addCornerAreaSelect"); }
void polygon::chamferSelect(double, int, int) { pending("polygon::chamferSelect"); }
void polygon::filletRoundSelect(double, int, int) { pending("polygon::filletRoundSelect"); }
void polygon::filletBezierSelect(double, int, int) { pending("polygon::filletBezierSelect"); }
element* polygon::convertToPath(elementList*) const { pending("polygon::convertToPath"); return nullptr; }
element* polygon::convertToBox() { pending("polygon::convertToBox"); return nullptr; }
element* polygon::convertToCircle() { pending("polygon::convertToCircle"); return nullptr; }
elementList* polygon::convertToMesh(int, int) { pending("polygon::convertToMesh"); return nullptr; }
bool polygon::nearPoint(QPoint, int) { pending("polygon::nearPoint"); return false; }
double polygon::nearestDistance(QPoint) { pending("polygon::nearestDistance"); return 0; }
double polygon::nearestDistance(QPoint, QPoint*) const { pending("polygon::nearestDistance"); return 0; }
double polygon::nearestDistance(element*) { pending("polygon::nearestDistance"); return 0; }
double polygon::nearestCenter(QPoint, QPoint*, int) { pending("polygon::nearestCenter"); return 0; }
bool polygon::pointInsideElement(QPoint) { pending("polygon::pointInsideElement"); return false; }
bool polygon::pointOnLayer(QPoint, int) { pending("polygon::pointOnLayer"); return false; }
void polygon::lineDistanceLayer(QPoint, QPoint, int*, int*, int, QPoint, QPoint) { pending("polygon::lineDistanceLayer"); }
void polygon::findEdge(QPoint, QPoint, int, char, int*) { pending("polygon::findEdge"); }
unsigned int polygon::hash() { pending("polygon::hash"); return 0; }
unsigned int polygon::hashStructure() { pending("polygon::hashStructure"); return 0; }
bool polygon::identical(element*) { pending("polygon::identical"); return false; }
bool polygon::identicalStructure(element*) { pending("polygon::identicalStructure"); return false; }
bool polygon::drcMinSize(int, drc*, bool) { pending("polygon::drcMinSize"); return false; }
bool polygon::drcMinDistance(int, drc*, element*) { pending("polygon::drcMinDistance"); return false; }
bool polygon::drcWidthDependentDistance(int, int, drc*, element*) { pending("polygon::drcWidthDependentDistance"); return false; }
bool polygon::drcEnclosure(int, drc*, element*) { pending("polygon::drcEnclosure"); return false; }
bool polygon::drcAngle(double, drc*) { pending("polygon::drcAngle"); return false; }
bool polygon::drcNotch(int, drc*) { pending("polygon::drcNotch"); return false; }
bool polygon::drcSlot(int, drc*) { pending("polygon::drcSlot"); return false; }
bool polygon::drcSelfintersection(drc*) { pending("polygon::drcSelfintersection"); return false; }
bool polygon::drcInside(int, bool, drc*, element*) { pending("polygon::drcInside"); return false; }
QString polygon::elementName() { pending("polygon::elementName"); return {}; }
bool polygon::showProperties(elementList*, drawingField*, bool) { pending("polygon::showProperties"); return false; }
void polygon::paintInfo(QPoint*, QPoint*, unsigned long long*) const { pending("polygon::paintInfo"); }
void polygon::paintHighlighted(QPainter*, strans) { pending("polygon::paintHighlighted"); }
void polygon::paintHighlighted(QPainter*, strans, QPoint) { pending("polygon::paintHighlighted"); }
void polygon::paintSize(QPainter*, strans, double, QString) { pending("polygon::paintSize"); }
void polygon::paintDistance(QPainter*, strans, double, element*, QString) { pending("polygon::paintDistance"); }
void polygon::save(QDataStream*) { pending("polygon::save"); }
bool txt::replaceText(QString, QString) { pending("txt::replaceText"); return false; }
void txt::invertSelect() { pending("txt::invertSelect"); }
void txt::countSelect(elementCount*) { pending("txt::countSelect"); }
void txt::minimum(QPoint*) { pending("txt::minimum"); }
void txt::maximum(QPoint*) { pending("txt::maximum"); }
void txt::minimumSelect(QPoint*) { pending("txt::minimumSelect"); }
void txt::maximumSelect(QPoint*) { pending("txt::maximumSelect"); }
pointArray txt::getPoints() { pending("txt::getPoints"); return {}; }
void txt::setPoints(pointArray) { pending("txt::setPoints"); }
void txt::moveSelect(QPoint) { pending("txt::moveSelect"); }
void txt::map(strans) { pending("txt::map"); }
void txt::mapSelect(strans) { pending("txt::mapSelect"); }
void txt::resize(double) { pending("txt::resize"); }
void txt::clean() { pending("txt::clean"); }
void txt::roundSelect(int) { pending("txt::roundSelect"); }
elementList* txt::convertText() { pending("txt::convertText"); return nullptr; }
double txt::nearestDistance(QPoint) { pending("txt::nearestDistance"); return 0; }
double txt::nearestDistance(QPoint, QPoint*) const { pending("txt::nearestDistance"); return 0; }
double txt::nearestDistance(element*) { pending("txt::nearestDistance"); return 0; }
bool txt::pointOnLayer(QPoint, int) { pending("txt::pointOnLayer"); return false; }
unsigned int txt::hash() { pending("txt::hash"); return 0; }
unsigned int txt::hashStructure() { pending("txt::hashStructure"); return 0; }
bool txt::identical(element*) { pending("txt::identical"); return false; }
bool txt::identicalStructure(element*) { pending("txt::identicalStructure"); return false; }
QString txt::elementName() { pending("txt::elementName"); return {}; }
bool txt::showProperties(elementList*, drawingField*, bool) { pending("txt::showProperties"); return false; }
void txt::paintInfo(QPoint*, QPoint*, unsigned long long*) const { pending("txt::paintInfo"); }
void txt::paintHighlighted(QPainter*, strans) { pending("txt::paintHighlighted"); }
void txt::paintHighlighted(QPainter*, strans, QPoint) { pending("txt::paintHighlighted"); }
void txt::save(QDataStream*) { pending("txt::save"); }
QList<int> element::getNodes(int) { pending("element::getNodes"); return {}; }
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
