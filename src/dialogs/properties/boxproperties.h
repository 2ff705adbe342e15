/*
 * Declares the dialog that edits one box, with results of its own for turning it into a polygon or
 * path.
 */
#pragma once

#include "dialogs/properties/propertyDialog.h"
#include "ui_boxpropertiesdialog.h"

class box;

class boxproperties : public propertyDialog, private Ui::boxpropertiesdialog {
    Q_OBJECT

 public:
    boxproperties(double units, QString unitName);

    enum { toPolygonResult = 3, toPathResult };

 public slots:
    void setElement(box* b);

 protected:
    void updateElement() override;

 private:
    box* editedBox = nullptr;
};
