#pragma once

#include "dialogs/properties/propertyDialog.h"

class QComboBox;
class drawingField;
class reference;

// What the dialogs of single references and of arrays have in common: which cell is placed.
class referenceproperties : public propertyDialog {
    Q_OBJECT

 protected:
    explicit referenceproperties(drawingField* drawing);

    // Offers the cells that may be placed, and the present one.
    void showCell(reference* r, QComboBox* chooser);
    void takeCell(reference* r, const QComboBox* chooser);

    drawingField* const drawing;
};
