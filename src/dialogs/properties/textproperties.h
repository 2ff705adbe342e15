/*
 * Declares the dialog for a text, which adds one way to end to those of propertyDialog.
 */
#pragma once

#include "dialogs/properties/propertyDialog.h"
#include "ui_textpropertiesdialog.h"

class drawingField;
class txt;

class textproperties : public propertyDialog, private Ui::textpropertiesdialog {
    Q_OBJECT

 public:
    textproperties(drawingField* drawing, QString unitName);

    // Begins above deleted, which is 2, so exec() can return either.
    enum { toPolygonResult = 3 };

 public slots:
    void setElement(txt* t);

 protected:
    void updateElement() override;

 private:
    void showWidthUnit();

    txt* editedText = nullptr;
    int shownAlignment = -1;  // some have no button
};
