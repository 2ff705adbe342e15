/*
 * Bodies that an element falls back on where its kind brings none of its own. The layer variants
 * compare layerNum and then call the virtual method without a layer, so a kind that overrides
 * fSelect or minimum(QPoint*) gets the filtered form with it. The extents by value and the
 * rectangle tests rest on the same virtual calls.
 */
#include "database/element.h"

#include "database/datatype.h"
#include "database/elementCount.h"
#include "geometry/extent.h"
#include "geometry/layerTranslator.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"

// Builds a plain element, so a kind with data of its own has to override this. The properties,
// node and device entries among them, stay with the original.
element* element::copy() {
    element* e = new element(*this);
    e->properties.clear();
    return e;
}

void element::moveToLayerSelect(int layer) {
    if (select) layerNum = layer;
}

void element::mapLayer(layerTranslator* t) { layerNum = t->map(layerNum); }

void element::selectDatatype(int type) {
    // The range is tested before the cast: 65537 would narrow to 1 and match datatype 1.
    if (isDatatype(type) && datatype == short(type)) selectAll();
}

// A number that no file holds changes nothing.
void element::setDatatype(int type) {
    if (isDatatype(type)) datatype = short(type);
}

void element::setDatatypeSelect(int type) {
    if (select) setDatatype(type);
}

void element::fSelectLayer(QRect r, short layer) {
    if (layerNum == layer) fSelect(r);
}

void element::fDeselectLayer(QRect r, short layer) {
    if (layerNum == layer) fDeselect(r);
}

void element::selectVisible() {
    if (layers::at(layerNum).visible) select = true;
}

void element::countSelect(elementCount* count) {
    if (select) count->cellrefs++;
}

bool element::hasSelection() {
    if (select) return true;
    // It isn't selected as a whole here, so only single points are left to look for.
    elementCount count;
    countSelect(&count);
    return count.points > 0;
}

void element::minimumLayer(int layer, QPoint* p) {
    if (layerNum == layer) minimum(p);
}

void element::maximumLayer(int layer, QPoint* p) {
    if (layerNum == layer) maximum(p);
}

QPoint element::minimum() {
    // Starts at the far end, so that the first point found lowers it; without one it comes back
    // unchanged.
    QPoint p = extent().lower;
    minimum(&p);
    return p;
}

QPoint element::maximum() {
    QPoint p = extent().upper;
    maximum(&p);
    return p;
}

QPoint element::minimumSelect() {
    QPoint p = extent().lower;
    minimumSelect(&p);
    return p;
}

QPoint element::maximumSelect() {
    QPoint p = extent().upper;
    maximumSelect(&p);
    return p;
}

QPoint element::minimumLayer(int layer) {
    QPoint p = extent().lower;
    minimumLayer(layer, &p);
    return p;
}

QPoint element::maximumLayer(int layer) {
    QPoint p = extent().upper;
    maximumLayer(layer, &p);
    return p;
}

bool element::inRect(QRect r) {
    const QPoint min = minimum(), max = maximum();
    // Borders count: an extent that ends at x = 10 touches a rectangle that begins there.
    return min.x() <= r.right() && max.x() >= r.left() && min.y() <= r.top() && max.y() >= r.bottom();
}

bool element::fullInRect(QRect r) {
    const QPoint min = minimum(), max = maximum();
    return r.left() <= min.x() && max.x() <= r.right() && r.bottom() <= min.y() && max.y() <= r.top();
}

void element::resize(double factor, int, bool*) { resize(factor); }

void element::addProperty(QList<propertyItem> items) { properties.append(items); }

void element::addProperty(propertyItem item) { properties.append(item); }

QString element::elementName() { return QStringLiteral("unknow element"); }

QString element::getLayerName() {
    if (!layers::contains(layerNum)) return QString::number(layerNum);
    return QStringLiteral("\"%1\" (%2)").arg(layers::at(layerNum).getName()).arg(layerNum);
}
