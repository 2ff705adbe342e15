#pragma once

#include "database/pointShape.h"

// A wire: a line of points with a width. When its last point repeats the first one it is closed.
class path : public pointShape {
 public:
    path() = default;
    path(pointArray list, int layer);

    noted<int> width{0};  // a negative one isn't scaled by placements
    noted<int> cap{0};    // 0 flat, 1 round, 2 half the width further; others are kept and count as flat

    pointArray toPolygon(bool simple) const;  // the outline; simple keeps a path that turns back in one piece
    pointArray toPolygonSimple() const { return toPolygon(true); }
    // The outline of any width, odd ones too: its corners may lie half a unit off.
    pointArray fineOutline(int ofWidth) const;
    bool isHeldBy(pointArray outline) const;  // false when cleaning takes a part of a thin wire for a spike

    bool isPath() const override { return true; }
    path* getPath() override { return this; }
    element* copy() override { return new path(*this); }
    void setWidth(int w) override;
    int getWidth() override { return width; }
    void setCap(int c) override { cap = c; }
    int getCap() override { return cap; }
    using element::isRectangle;
    bool isRectangle() override;
    virtual bool isArc(QPoint* center, int* radius, double* startAngle, double* endAngle);  // counter-clockwise
    virtual bool isArc();

    void countSelect(elementCount* count) override;
    using element::maximum;
    using element::minimum;
    void minimum(QPoint* p) override;
    void maximum(QPoint* p) override;
    double areaSelected() override;
    double circumferenceSelected() override;

    void map(strans t) override;
    void mapSelect(strans t) override;
    void resize(double factor) override;
    void resize(double factor, int step, bool* offGrid) override;
    void clean() override;
    bool correct() override;
    void roundSelect(int grid) override;
    elementList* cutSelect(QPoint a, QPoint b) override;
    using element::sizeadjustSelect;
    elementList* sizeadjustSelect(int value) override;
    using element::mergeSelect;
    bool mergeSelect(path* other) override;
    element* slotPathSelect(int slotWidth, int minLength, int maxLength, int edgeDistance, int distance) override;
    void cropSharpAnglesSelect(int size) override;
    void expandCaps(int startExtension, int endExtension) override;

    // Where the grid has no outline of a thin slanted wire, it is a few units wider.
    element* convertToPolygon() const override;
    element* convertToPath(elementList* more) const override;
    element* convertToLines(elementList* more) const override;
    element* closeToPolygon() override;
    element* convertToPolygonIfClosed() override;

    bool nearPoint(QPoint p, int d) override;
    double nearestDistance(QPoint p) override;
    double nearestDistance(QPoint p, QPoint* found) const override;
    double nearestDistance(element* other) override;
    bool pointInsideElement(QPoint p) override;
    bool pointNearElement(QPoint p) override;
    bool pointOnLayer(QPoint p, int layer) override;
    void lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer, QPoint min, QPoint max) override;
    void findEdge(QPoint a, QPoint b, int layer, char direction, int* best) override;

    using element::identical;
    unsigned int hash() override;
    unsigned int hashStructure() override;
    bool identical(element* other) override;
    bool identicalStructure(element* other) override;

    bool drcMinSize(int size, drcReporter* check, bool sharpAngles) override;
    bool drcAngle(double limit, drcReporter* check) override;
    bool drcSelfintersection(drcReporter* check) override;

    QString elementName() override;
    bool showProperties(elementList* node, drawingField* field, bool plain) override;

    void paint(raziveImagePainter* painter) override;
    void paintSelect(raziveImagePainter* painter) override;
    void paintSelected(raziveImagePainter* painter) override;
    void paintInfo(QPoint* min, QPoint* max, unsigned long long* count) const override;
    void paintHighlighted(QPainter* painter, strans view) override;
    void paintHighlighted(QPainter* painter, strans view, QPoint point) override;
    void paintSize(QPainter* painter, strans view, double factor, QString unit) override;
    void paintDistance(QPainter* painter, strans view, double factor, element* other, QString unit) override;

    void saveGDS(gds* file) override;
    void saveOASIS(oasis* file) override;
    void saveCIF(cif* file) override;
    void saveSOURCE(source* file) override;
    void saveDXF(dxf* file) override;
    void saveDXF3d(dxf3d* file) override;
    void saveSVG(svg* file) override;
    void saveEPS(eps* file) override;
    int saveEPSCount() override;
    void saveGerber(gerber* file) override;
    void saveODB(odb* file) override;
    void saveDC2(dc2* file) override;
    void saveCSV(csv* file) override;
    QString getMacroDump() override;
    void save(QDataStream* stream) override;

 protected:
    bool convertBehind(elementList* node, int result) override;
    int markerSize(int edge) const override;

 private:
    path* like(pointArray part) const;  // a new path that differs only in its points
};

bool operator==(const path& a, const path& b);  // also when one runs the other way round
bool operator%(const path& a, const path& b);   // the same shape, wherever it lies
