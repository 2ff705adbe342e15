#pragma once

#include "database/element.h"
#include "geometry/lattice.h"

// What a single reference and an array have in common: the cell they place, where, and how it is turned, mirrored and
// scaled. A point q of the cell lies in the parent at the place of the instance plus trans.mapIn(q). The cell isn't
// owned; it is set in every design that a reader has finished. The own layer and datatype mean nothing.
class reference : public element {
 public:
    noted<QPoint> pos;              // where the origin of the (first) instance lies
    noted<cell*> refCell{nullptr};  // null only while a reader hasn't found it
    noted<QString> name;            // of the cell, as a reader found it
    noted<strans> trans;

    // Where the instances stand; a single reference has one.
    virtual lattice places() const = 0;
    int columns() const { return places().nx; }
    int rows() const { return places().ny; }
    QPoint origin(int column, int row) const { return places().at(column, row); }
    bool marksErrorsOf(const cell* c) const;  // c holds it: a rule check has placed it there

    // Extent of the painted contents around the place of an instance.
    extent instanceExtent() const;

    cell* depend() override { return refCell; }
    void setCellRef(cell* c) override { refCell = c; }
    void setName(QString n) override { name = n; }
    QString getName() override { return name; }
    void setPos(QPoint p) override { pos = p; }
    void setTrans(strans t) override { trans = t; }
    strans getTrans() override { return trans; }
    int getDatatype() override { return -1; }
    void selectDatatype(int) override {}

    // These turn and scale the contents where they are.
    void setMirrorx() override { trans.edit().setMirror_x(); }
    void clearMirrorx() override { trans.edit().clearMirror_x(); }
    void toggleMirrorx() override { trans.edit().toggleMirror_x(); }
    void rotate(double a) override { trans.edit().rotate(-a); }
    void scale(double factor) override { trans.edit().scale(factor); }

    void selectVisible() override;  // when something of the cell can be seen
    void cSelect(QRect r) override;
    void cDeselect(QRect r) override;
    void move(QPoint d) override;
    void moveSelect(QPoint d) override;
    void moveOrigin(QPoint d) override;  // d in the directions of the cell
    void mapSelect(strans t) override;

    // Extents are those of the turned extent of the cell; the borders of an array come from its corner instances.
    using element::maximum;
    using element::maximumLayer;
    using element::maximumSelect;
    using element::minimum;
    using element::minimumLayer;
    using element::minimumSelect;
    void minimum(QPoint* p) override;
    void maximum(QPoint* p) override;
    void minimumSelect(QPoint* p) override;
    void maximumSelect(QPoint* p) override;
    void minimumLayer(int layer, QPoint* p) override;
    void maximumLayer(int layer, QPoint* p) override;
    void paintInfo(QPoint* lower, QPoint* upper, unsigned long long* count) const override;

    double areaSelect() override;
    double areaSelected() override;
    double areaLayer(int layer) override;

    // The whole element is as far away as the centre of its nearest instance; the other distances reach into the cell.
    using element::nearestDistance;
    double nearestDistance(QPoint p) override;
    double nearestDistancePoint(QPoint p, QPoint* found) const override;
    double nearestDistance(QPoint p, QPoint* found) const override;
    double nearestLine(QPoint p, QPoint* found, int range) override;
    double nearestMiddle(QPoint p, QPoint* found, int range) override;
    double nearestCenter(QPoint p, QPoint* found, int range) override;
    bool pointOnLayer(QPoint p, int layer) override;
    void lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer, QPoint lower, QPoint upper) override;
    void findEdge(QPoint upper, QPoint lower, int layer, char direction, int* edge) override;

    void paintDevice(QString name, raziveImagePainter* painter) override;
    void paintDeviceNode(QString name, int node, raziveImagePainter* painter) override;
    void paintCellname(QString name, raziveImagePainter* painter) override;

    void saveSelect(QDataStream* stream) override;

 protected:
    reference() = default;
    reference(cell* c, QPoint p) : pos(p), refCell(c) {}
    reference(const reference&) = default;
    reference& operator=(const reference&) = default;
};
