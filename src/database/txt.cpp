/*
 * Carries out what an element has to do for a label that consists of one point. Selection, extents
 * and distances look at pos, and the calls that end in Select do nothing unless the text is
 * selected. map() and resize() change trans along with pos, so that the letters follow the design.
 */
#include "database/txt.h"

#include "database/elementCount.h"
#include "database/elementList.h"
#include "database/polygon.h"
#include "geometry/extent.h"
#include "geometry/pointSum.h"
#include "layers/layers.h"
#include "setup/setup.h"

txt::txt() : width(setup::defaultTextWidth) {}

txt::txt(int layer, QPoint p, QString text) : txt() {
    const changeMarks::copying isNew;
    layerNum = layer;
    pos = p;
    name = text;
}

// Only the whole text counts: replacing "A" leaves "AB" as it is and returns false.
bool txt::replaceText(QString from, QString to) {
    if (name != from) return false;
    name = to;
    return true;
}

void txt::invertSelect() {
    // A text on a locked layer can lose its selection this way but never gain one.
    if (layers::at(layerNum).locked)
        deselectAll();
    else
        select = !select;
}

void txt::countSelect(elementCount* count) {
    if (select) count->texts++;
}

void txt::minimum(QPoint* p) { extent::lowerTo(p, pos); }

void txt::maximum(QPoint* p) { extent::raiseTo(p, pos); }

void txt::minimumSelect(QPoint* p) {
    if (select) minimum(p);
}

void txt::maximumSelect(QPoint* p) {
    if (select) maximum(p);
}

void txt::paintInfo(QPoint* min, QPoint* max, unsigned long long* count) const {
    ++*count;
    extent::lowerTo(min, pos);
    extent::raiseTo(max, pos);
}

pointArray txt::getPoints() { return {pos}; }

void txt::setPoints(pointArray list) {
    // Further points are ignored, and an empty list leaves the text where it is.
    if (!list.isEmpty()) pos = list.at(0);
}

void txt::move(QPoint d) { pos = sum(pos, d); }

void txt::moveSelect(QPoint d) {
    if (select) move(d);
}

void txt::map(strans t) {
    trans *= t;
    pos = t.matrix.map(pos);
}

void txt::mapSelect(strans t) {
    if (select) map(t);
}

void txt::resize(double factor) {
    pos = (pointArray{pos} * factor).first();
    trans.edit().scale(factor);
}

void txt::clean() {
    if (trans->magnification == 0) trans.edit().magnification = 1;
}

void txt::roundSelect(int grid) {
    if (select) pos = round(pos, grid);
}

double txt::nearestDistance(QPoint p) {
    QPoint found;
    return nearestDistance(p, &found);
}

double txt::nearestDistance(QPoint p, QPoint* found) const {
    // This is larger than any distance between two points, so a hidden text loses against whatever
    // can be seen. found stays untouched.
    if (!layers::at(layerNum).visible) return 1.1e99;
    *found = pos;
    return distance(p, pos);
}

double txt::nearestDistance(element*) { return 0; }

bool txt::pointOnLayer(QPoint p, int layer) { return layerNum == layer && p == pos; }

QString txt::elementName() { return QStringLiteral("text \"%1\" on layer %2").arg(name, getLayerName()); }
