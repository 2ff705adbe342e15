#include "database/txt.h"

#include "database/elementCount.h"
#include "database/elementList.h"
#include "database/polygon.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "setup/setup.h"

txt::txt() : width(setup::defaultTextWidth) {}

txt::txt(int layer, QPoint p, QString text) : txt() {
    layerNum = layer;
    pos = p;
    name = text;
}

bool txt::replaceText(QString from, QString to) {
    if (name != from) return false;
    name = to;
    return true;
}

void txt::invertSelect() {
    if (layers::at(layerNum).locked)
        deselectAll();
    else
        select = !select;
}

void txt::countSelect(elementCount* count) {
    if (select) count->texts++;
}

void txt::minimum(QPoint* p) { *p = QPoint(std::min(p->x(), pos.x()), std::min(p->y(), pos.y())); }

void txt::maximum(QPoint* p) { *p = QPoint(std::max(p->x(), pos.x()), std::max(p->y(), pos.y())); }

void txt::minimumSelect(QPoint* p) {
    if (select) minimum(p);
}

void txt::maximumSelect(QPoint* p) {
    if (select) maximum(p);
}

void txt::paintInfo(QPoint* min, QPoint* max, unsigned long long* count) const {
    ++*count;
    *min = QPoint(std::min(min->x(), pos.x()), std::min(min->y(), pos.y()));
    *max = QPoint(std::max(max->x(), pos.x()), std::max(max->y(), pos.y()));
}

pointArray txt::getPoints() { return {pos}; }

void txt::setPoints(pointArray list) {
    if (!list.isEmpty()) pos = list.at(0);
}

void txt::move(QPoint d) { pos = QPoint(saturatedSum(pos.x(), d.x()), saturatedSum(pos.y(), d.y())); }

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
    trans.scale(factor);
}

void txt::clean() {
    if (trans.magnification == 0) trans.magnification = 1;
}

void txt::roundSelect(int grid) {
    if (select) pos = round(pos, grid);
}

double txt::nearestDistance(QPoint p) {
    QPoint found;
    return nearestDistance(p, &found);
}

double txt::nearestDistance(QPoint p, QPoint* found) const {
    if (!layers::at(layerNum).visible) return 1.1e99;
    *found = pos;
    return distance(p, pos);
}

double txt::nearestDistance(element*) { return 0; }

bool txt::pointOnLayer(QPoint p, int layer) { return layerNum == layer && p == pos; }

QString txt::elementName() { return QStringLiteral("text \"%1\" on layer %2").arg(name, getLayerName()); }
