#pragma once

#include "dialogs/properties/propertyDialog.h"
#include "geometry/pointArray.h"
#include "ui_polygonpropertiesdialog.h"

class polygon;

// A polygon that is a rectangle, a circle or a sector can be edited as one.
class polygonproperties : public propertyDialog, private Ui::polygonpropertiesdialog {
    Q_OBJECT

 public:
    polygonproperties(double units, QString unitName);

    enum { toBoxResult = 3, toPathResult };

 public slots:
    void setElement(polygon* p, bool pointsOnly);
    void editPoint();  // goes on with the points of the shape
    void convertToCircle();

 protected:
    void updateElement() override;

 private:
    bool showShape();
    pointArray shapePoints() const;

    polygon* editedPolygon = nullptr;
    bool shapeEdited = false;
};
