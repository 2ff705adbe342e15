#pragma once

#include "database/reference.h"

#include <functional>

// Places a cell on a lattice of nx columns and ny rows. Instance (i, j) lies at pos + i * columnStep + j * rowStep;
// trans acts on its contents, not on the lattice. Instances are numbered column by column.
class cellrefArray : public reference {
 public:
    cellrefArray() = default;
    // The corner is the place one column and one row away from p.
    cellrefArray(cell* c, QPoint p, QPoint corner, int nx, int ny);
    cellrefArray(cell* c, QPoint p, QPoint corner, int nx, int ny, strans t);
    // Three points: the first instance, and where column nx and row ny would stand.
    cellrefArray(cell* c, pointArray points, int nx, int ny);

    noted<int> nx{1};
    noted<int> ny{1};
    noted<QPoint> columnStep;
    noted<QPoint> rowStep;

    bool isCellrefArray() const override { return true; }
    cellrefArray* getCellrefArray() override { return this; }
    element* copy() override {
        auto* e = new cellrefArray(*this);
        e->name = QString();
        return e;
    }
    QString elementName() override;
    bool showProperties(elementList* node, drawingField* drawing, bool) override;
    // What follows the property dialog, by its result: 1 accepted, 2 delete, 3 flatten.
    bool propertiesDone(elementList* node, int result);
    void countSelect(elementCount* count) override;

    void setNx(int n) override { nx = n; }
    void setNy(int n) override { ny = n; }
    int getNx() override { return nx; }
    int getNy() override { return ny; }
    // The first instance, its neighbour in the next column, its neighbour in the next row.
    pointArray getPoints() override;
    void setPoints(pointArray points) override;
    void clean() override;  // brings the lattice into its normal form: the same places, steps to the right and upward
    void map(strans t) override;
    using element::resize;
    void resize(double factor) override;  // moves the instances only
    // A step can only be mapped to whole units. Whether the last instances would be a unit or more beside their places:
    // then the array should give way to single references before it is mapped.
    bool drifts(const strans& t) const;
    // Hands out the same instances in arrays of at most so many columns and rows, whose points of column nx and row ny
    // fit into 32 bits: what file records can hold. Without properties and selection. False: some are missing, because
    // they lie beyond 32 bits or the arrays would be millions.
    bool split(int limit, const std::function<void(const cellrefArray&)>& use) const;

    // Equal when they place the same cell in the same way; % leaves the position out.
    friend bool operator==(const cellrefArray& a, const cellrefArray& b);
    friend bool operator%(const cellrefArray& a, const cellrefArray& b);
    unsigned int hash() override;
    unsigned int hashStructure() override;
    bool identical(element* e) override;
    bool identicalStructure(element* e) override;

    elementList* flatSelect() override;  // single references
    bool tooManyToFlatten() const;       // billions of instances stay an array
    elementList* flatSelectedElements() override;

    void paint(raziveImagePainter* painter) override;
    void paintSelect(raziveImagePainter* painter) override;
    void paintSelected(raziveImagePainter* painter) override;
    void paintNode(int node, raziveImagePainter* painter) override;
    void paintSurroundView(raziveImagePainter* painter, int column, int row) override;
    void paintHighlighted(QPainter* painter, strans view) override;
    void paintHighlighted(QPainter* painter, strans view, QPoint p) override;

    void saveGDS(gds* file) override;
    void saveOASIS(oasis* file) override;
    void saveCIF(cif* file) override;
    void saveSOURCE(source* file) override;
    void saveDXF(dxf* file) override;
    void saveDXF3d(dxf3d* file) override;
    void saveSVG(svg* file) override;
    void saveEPS(eps* file) override;
    int saveEPSCount() override;
    QString getMacroDump() override;
    void save(QDataStream* stream) override;

    lattice places() const override { return {pos, columnStep, rowStep, nx, ny}; }
};
