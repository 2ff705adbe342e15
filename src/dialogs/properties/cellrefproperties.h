/*
 * Declares the dialog for a single cell reference, which can also show its component.
 */
#pragma once

#include "dialogs/properties/referenceproperties.h"
#include "ui_cellrefpropertiesdialog.h"

class cellref;

class cellrefproperties : public referenceproperties, private Ui::cellrefpropertiesdialog {
    Q_OBJECT

 public:
    explicit cellrefproperties(drawingField* drawing);

    enum { flatResult = 3, arrayResult };

 public slots:
    void setElement(cellref* r);

 protected:
    void updateElement() override;

 private:
    void showPage(bool ofComponent);
    void oaShowCellInfo();

    // Filled by showPage() when the component page opens, and used again on the way back.
    QList<QWidget*> otherTools;  // that go while the component is shown
    cellref* editedRef = nullptr;
};
