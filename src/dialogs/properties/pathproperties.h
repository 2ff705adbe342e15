#pragma once

#include "dialogs/properties/propertyDialog.h"
#include "ui_pathpropertiesdialog.h"

class path;

// A path that follows an arc can be edited as one.
class pathproperties : public propertyDialog, private Ui::pathpropertiesdialog {
    Q_OBJECT

 public:
    pathproperties(double units, QString unitName);

    enum { toPolygonResult = 3, closeToPolygonResult, toPathResult, toLinesResult };

 public slots:
    void setElement(path* p, bool pointsOnly);
    void editPoint();  // goes on with the points of the arc

 protected:
    void updateElement() override;

 private:
    path* editedPath = nullptr;
    bool arcEdited = false;
};
