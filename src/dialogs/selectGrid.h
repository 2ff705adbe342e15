#pragma once

#include "ui_selectGridDialog.h"

#include <QDialog>

// Asks for the grid: its steps and offsets, or the smallest step of the automatic one. The caller fills and reads the
// fields, in user units.
class selectGrid : public QDialog, public Ui::selectGridDialog {
    Q_OBJECT

 public:
    selectGrid();
    bool autoGrid() const { return gridAuto->isChecked(); }

 public slots:
    void setUnits(QString unit);
    void setAuto(bool on);
    void setStack(int);
};
