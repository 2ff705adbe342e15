/*
 * Keeps a rectangle on one layer together with marks for its edges, and answers for it the calls
 * that elements get, from selecting and editing to checking, painting and saving. The methods rely
 * on left <= right and bottom <= top. clean() brings about that order, so code that writes rect
 * directly has to call it if the edges may have changed places. Methods that treat a selection
 * look at select first and at the marks after that.
 */
#pragma once

#include "database/layerElement.h"
#include "geometry/shortSelect.h"

#include <QRect>

// An upright rectangle. Its single edges can be selected; a corner stands for the two edges that meet in it.
class box : public layerElement {
 public:
    box() = default;  // empty, to be filled
    box(int x, int y, int w, int h, int layer);
    // Takes the marks as given and sets no layer.
    box(QRect r, shortSelect s);
    box(QRect r, int layer);

    // Has a meaning of its own while the whole box isn't selected; setting all four bits alone
    // doesn't set select.
    noted<shortSelect, changeMarks::selection> pointSelect;  // 0 top, 1 right, 2 bottom, 3 left
    // QRect's own width() and height() don't fit this use: from left 0 to right 10 width() says
    // 11, and with top 5 and bottom 0 height() says -4. The functions in rectangle take their
    // place.
    noted<QRect> rect;  // top() is the larger y; right() and bottom() are the edges themselves

    void markEdge(char edge, bool on = true);
    void setAllPSelect();
    void clearAllPSelect() {
        // Asks first, so that a box without marks isn't written to.
        if (pointSelect->any()) pointSelect = shortSelect();
    }

    bool isShape() const override { return true; }
    bool isBox() const override { return true; }
    box* getBox() override { return this; }
    element* copy() override { return new box(*this); }
    using element::isRectangle;
    bool isRectangle() override { return true; }
    // The angle is 0 here, and the center is cut to whole coordinates.
    bool isRectangle(QPoint* center, int* w, int* h, double* angle) override;

    // Edges are reached through their corners: a rectangle that just crosses the middle of an edge
    // marks nothing.
    void pSelect(QRect r) override { markEdges(r, true); }
    void pDeselect(QRect r) override { markEdges(r, false); }
    void invertSelect() override;
    void countSelect(elementCount* count) override;

    using element::maximum;
    using element::maximumSelect;
    using element::minimum;
    using element::minimumSelect;
    // These four only move the caller's point outward, so that one pair of points can gather the
    // extents of many elements.
    void minimum(QPoint* p) override;
    void maximum(QPoint* p) override;
    void minimumSelect(QPoint* p) override;
    void maximumSelect(QPoint* p) override;

    pointArray getPoints() override;  // (left, top) and (right, bottom)
    // Takes back what getPoints() gives, and also an outline that forms a box.
    void setPoints(pointArray list) override;
    using element::length;
    double length() override;
    // Gives 0 unless the whole box is selected; marked edges don't count. In spite of its name
    // areaSelected() doesn't ask for the selection, and the two circumferences differ in the same
    // way.
    double areaSelect() override;
    double areaSelected() override;
    double areaLayer(int layer) override;
    double circumferenceSelect() override;
    double circumferenceSelected() override;

    void move(QPoint d) override;
    void moveSelect(QPoint d) override;
    void resize(double factor) override;
    void resize(double factor, int step, bool* offGrid) override;
    void clean() override;
    // False for a box without width or height, such as sizeadjustSelect() leaves when it shrinks
    // one too far.
    bool correct() override { return rect->left() != rect->right() && rect->top() != rect->bottom(); }
    void roundSelect(int grid) override;
    elementList* sizeadjustSelect(int d) override;
    // Each side moves by the distance, so the width grows by twice dx; negative values shrink. The
    // box changes in place and the result is null.
    elementList* sizeadjustSelect(int dx, int dy) override;

    element* convertToPolygon() const override;
    element* convertToPath(elementList* more) const override;
    elementList* convertToMesh(int width, int spacing) override;

    bool nearPoint(QPoint p, int d) override;
    double nearestDistance(QPoint p) override;
    // Measures to the corners, not to the edges: a point at the middle of a long edge is still far
    // away.
    double nearestDistance(QPoint p, QPoint* found) const override;
    double nearestDistance(element* other) override;
    double nearestLine(QPoint p, QPoint* found, int range) override;
    double nearestMiddle(QPoint p, QPoint* found, int range) override;
    double nearestCenter(QPoint p, QPoint* found, int range) override;
    bool pointInsideElement(QPoint p) override;
    bool pointOnLayer(QPoint p, int layer) override;
    void lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer, QPoint min, QPoint max) override;
    void findEdge(QPoint a, QPoint b, int layer, char direction, int* best) override;
    void snapSelectGet(snapTargets* targets) override;
    // Call it after snapSelectGet() has gathered the targets of the other elements.
    void snapSelectSnap(snapTargets* targets, int range) override;

    using element::identical;
    unsigned int hash() override;
    unsigned int hashStructure() override;
    bool identical(element* other) override;
    bool identicalStructure(element* other) override;

    bool drcMinSize(int size, drcReporter* check, bool sharpAngles) override;
    bool drcMinDistance(int distance, drcReporter* check, element* other) override;
    bool drcWidthDependentDistance(int distance, int width, drcReporter* check, element* other) override;
    bool drcEnclosure(int enclosure, drcReporter* check, element* enclosed) override;
    bool drcOnGrid(int grid, int layer) override;
    bool drcAngle(double limit, drcReporter* check) override;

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
    void saveCSV(csv* file) override;
    QString getMacroDump() override;
    void save(QDataStream* stream) override;

 protected:
    bool convertBehind(elementList* node, int result) override;
    bool somePointIn(QRect r) const override;
    bool everyPointIn(QRect r) const override;
    // Forgets the edge marks but leaves select alone.
    void clearPoints() override { clearAllPSelect(); }

 private:
    pointArray outline() const;  // closed and counter-clockwise, from the upper left corner
    int selectedEdges() const;
    void markEdges(QRect r, bool on);  // those that meet in corners within r
    void exchangeMarks(char a, char b);
};

bool operator==(const box& a, const box& b);
bool operator%(const box& a, const box& b);  // the same shape, wherever it lies
