/*
 * Declares the polygon with its two levels of selection: the flag for the whole shape and the
 * marks on single points. Cutting, sizing, merging and slotting need the flag, while mapSelect
 * falls back on the marks when it isn't set. Whether the ring is a circle, a sector or a rectangle
 * is worked out from the points at each call and not stored, so an edit can change the answer.
 * Conversions to path, box and circle return a new element and leave this one as it is.
 */
#pragma once

#include "database/elementCount.h"
#include "database/pointShape.h"

// A filled shape of any outline, as a closed ring of points. A hole is joined to the outline by a cut line that the
// ring runs along there and back.
class polygon : public pointShape {
 public:
    polygon() = default;
    polygon(pointArray list, int layer);
    // For points that are already in order; the constructor above cleans its list, this one
    // doesn't.
    polygon(storedPoints list, short layer, short type);  // as it is

    bool isPolygon() const override { return true; }
    polygon* getPolygon() override { return this; }
    element* copy() override { return new polygon(*this); }
    bool hasHoles() override;
    bool isCircle() override;
    // The results may be written even when the answer is false, so use them only after true. The
    // same holds for isSector.
    bool isCircle(QPoint* center, int* radius) override;
    bool isRectangle() override;
    bool isRectangle(QPoint* center, int* w, int* h, double* angle) override;
    // False once the whole polygon is selected, even if points are marked too.
    virtual bool partialSelected();
    virtual QList<QPoint> notSelectedPoints();
    virtual bool isSector(QPoint* center, int* radius, double* startAngle, double* endAngle);
    virtual bool isSector();

    void countSelect(elementCount* count) override {
        // Adds 1 or 0, as select is a flag.
        count->polygons += select;
        // Marks count only while the whole isn't selected: with three marks set, a selected
        // polygon adds one polygon and no points, an unselected one adds three points.
        count->points += !select * pointSelect.count();
    }
    void nextPoint() override;
    using element::maximum;
    using element::minimum;
    // Lowers the given point where needed instead of overwriting it, so start it high; maximum
    // raises it likewise.
    void minimum(QPoint* p) override;
    void maximum(QPoint* p) override;
    // Doesn't look at the selection; the caller decides whether the polygon counts.
    double areaSelected() override;
    double circumferenceSelected() override { return length(); }

    // Moves the whole ring, selected or not.
    void map(strans t) override;
    void mapSelect(strans t) override;
    void mapSelectWithCheck(strans t) override;  // links holes anew instead of turning their cut lines
    void resize(double factor) override;
    void resize(double factor, int step, bool* offGrid) override;
    // Points may be dropped or reordered, so indices taken before the call no longer hold. Marks
    // are kept by place.
    void clean() override;
    // A triangle has four stored points, the fewest that enclose an area.
    bool correct() override { return points.size() > 3; }
    // This and the two sizeadjustSelect calls return the further pieces as a chain that the caller
    // has to put into the cell, or they are lost. Null means there are none, not that nothing
    // changed.
    elementList* cutSelect(QPoint a, QPoint b) override;
    elementList* sizeadjustSelect(int d) override;
    elementList* sizeadjustSelect(int dx, int dy) override;
    using element::mergeSelect;
    bool mergeSelect(polygon* other) override;
    // Tests neither selection nor layer and doesn't clean its input first; mergeSelect does all
    // that before calling it.
    bool mergeBoolean(polygon* other);  // false, and unchanged, when the union is more than one shape
    void slotSelect(int slotWidth, int minLength, int maxLength, int edgeDistance, int distance) override;

    // Gives one path for each ring, outline and holes alike; those after the first go into the
    // list, if there is one.
    element* convertToPath(elementList* more) const override;
    // Null unless the ring is a rectangle parallel to the axes.
    element* convertToBox() override;
    element* convertToCircle() override;
    elementList* convertToMesh(int width, int spacing) override;

    bool nearPoint(QPoint p, int d) override;
    double nearestDistance(QPoint p) override;
    double nearestDistance(QPoint p, QPoint* found) const override;
    double nearestDistance(element* other) override;
    double nearestCenter(QPoint p, QPoint* found, int range) override;
    bool pointInsideElement(QPoint p) override;
    bool pointOnLayer(QPoint p, int layer) override;
    void lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer, QPoint min, QPoint max) override;
    void findEdge(QPoint a, QPoint b, int layer, char direction, int* best) override;

    using element::identical;
    unsigned int hash() override;
    unsigned int hashStructure() override;
    bool identical(element* other) override;
    bool identicalStructure(element* other) override;

    bool drcMinSize(int size, drcReporter* check, bool sharpAngles) override;
    bool drcMinDistance(int distance, drcReporter* check, element* other) override;
    bool drcWidthDependentDistance(int distance, int width, drcReporter* check, element* other) override;
    bool drcEnclosure(int enclosure, drcReporter* check, element* enclosed) override;
    bool drcAngle(double limit, drcReporter* check) override;
    bool drcNotch(int width, drcReporter* check) override;
    bool drcSlot(int width, drcReporter* check) override;
    bool drcSelfintersection(drcReporter* check) override;
    bool drcInside(int distance, bool exact, drcReporter* check, element* enclosing) override;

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
    int markerSize(int) const override { return points.extent(); }

 private:
    // An empty list gives null. The pieces get the layer of this polygon.
    elementList* spread(const QList<pointArray>& pieces);  // further pieces as new selected polygons
};

bool operator==(const polygon& a, const polygon& b);  // the same ring, wherever it starts
bool operator%(const polygon& a, const polygon& b);   // the same shape, wherever it lies
