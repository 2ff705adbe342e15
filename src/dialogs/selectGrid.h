#pragma once

#include "dialogs/valueDialog.h"
#include "ui_selectGridDialog.h"

// Asks for the grid: its steps and offsets, or the smallest step of the automatic one. The caller fills and reads the
// fields, in user units.
class selectGrid : public valueDialog, public Ui::selectGridDialog {
    Q_OBJECT

 public:
    selectGrid();
    bool autoGrid() const { return gridAuto->isChecked(); }

 public slots:
    void setUnits(QString unit);
    void setAuto(bool on);
    void setStack(int);
};
