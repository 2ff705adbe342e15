#pragma once

#include "geometry/propertyItem.h"

#include <QDialog>

#include "ui_oaCellInfoDialog.h"

// Shows where OpenAccess keeps a cell or a sheet, and the parameters that it came with. "Clear" forgets all of it.
class oaCellInfo : public QDialog, private Ui::oaCellInfoDialog {
    Q_OBJECT

 public:
    explicit oaCellInfo(QList<propertyItem>* list);  // which outlives the dialog

 public slots:
    void accept() override;

 private:
    void setTable();

    QList<propertyItem>* list;
};
