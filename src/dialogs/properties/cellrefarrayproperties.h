/*
 * Declares the dialog for an array of cell references, built on the base for references.
 */
#pragma once

#include "dialogs/properties/referenceproperties.h"
#include "ui_cellrefarraypropertiesdialog.h"

class cellrefArray;

class cellrefarrayproperties : public referenceproperties, private Ui::cellrefarraypropertiesdialog {
    Q_OBJECT

 public:
    explicit cellrefarrayproperties(drawingField* drawing);

    enum { flatResult = 3 };

 public slots:
    void setElement(cellrefArray* a);

 protected:
    void updateElement() override;

 private:
    /* Null until setElement(); updateElement() writes through it. */
    cellrefArray* editedArray = nullptr;
};
