#pragma once

#include "database/layerElement.h"
#include "database/pointSelection.h"
#include "database/storedPoints.h"

// What paths and polygons share: a list of points, of which single ones can be selected.
class pointShape : public layerElement {
 public:
    pointSelection pointSelect;  // first, and the points fill the rest of the gap before them
    storedPoints points;

    void setAllPSelect() { pointSelect.fill(points.size()); }
    void clearAllPSelect() { pointSelect.clear(); }
    void addPoint(unsigned int k);     // doubles point k; behind the last point stands (0, 0)
    void deletePoint(unsigned int k);  // behind the end the last point goes

    bool isShape() const override { return true; }
    void pSelect(QRect r) override { markPoints(r, true); }
    void pDeselect(QRect r) override { markPoints(r, false); }
    void invertSelect() override;

    using element::maximumSelect;
    using element::minimumSelect;
    void minimumSelect(QPoint* p) override;
    void maximumSelect(QPoint* p) override;

    using element::length;
    double length() override { return points.length(); }
    double areaSelect() override { return select ? areaSelected() : 0; }
    double areaLayer(int layer) override { return layerNum == layer ? areaSelected() : 0; }
    double circumferenceSelect() override { return select ? circumferenceSelected() : 0; }

    pointArray getPoints() override { return points; }
    void setPoints(pointArray list) override;
    void move(QPoint d) override { points.move(d); }
    void moveSelect(QPoint d) override;
    void deleteSelect() override;

    double nearestLine(QPoint p, QPoint* found, int range) override;
    double nearestMiddle(QPoint p, QPoint* found, int range) override;
    void snapSelectGet(snapTargets* targets) override;
    void snapSelectSnap(snapTargets* targets, int range) override;

    bool drcOnGrid(int grid, int layer) override;
    bool drcAngle90(drcReporter* check) override { return reportDirections(check, false); }
    bool drcAngle45(drcReporter* check) override { return reportDirections(check, true); }

 protected:
    void markPoints(QRect r, bool on);
    bool somePointIn(QRect r) const override;
    bool everyPointIn(QRect r) const override;
    void clearPoints() override { pointSelect.clear(); }
    bool treated(int i) const { return select || pointSelect.testBit(i); }
    // A point selection of every point becomes the selection of the whole.
    void settleSelection();

    bool isOffStep(int step) const;  // whether a coordinate is no multiple of it
    bool roundPoints(int grid);      // rounds the selected points; false when there is none
    // Cuts a sharp corner of the points off, so that the new edge is about `width` long; turn is its angle without
    // sign.
    void cropCorner(pointArray& list, int i, double turn, int width);
    // The outline with openings cut into it; empty when there is nothing to cut or it would fall apart.
    static pointArray withoutSlots(pointArray outline, const QList<pointArray>& openings);
    static QPoint toward(QPoint p, QPoint target, double by);

    // Tells the edges that run neither level nor upright, nor diagonally when that is allowed.
    bool reportDirections(drcReporter* check, bool diagonals);
    virtual int markerSize(int edge) const = 0;  // of a violation on the edge that ends at a point
};
