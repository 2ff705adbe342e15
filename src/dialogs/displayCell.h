#pragma once

#include "ui_displayCellDialog.h"

#include <QDialog>

// Asks how placed cells are shown. OK writes the settings; the caller repaints.
class displayCell : public QDialog, public Ui::displayCellDialog {
    Q_OBJECT

 public:
    displayCell();

 protected slots:
    void accept() override;
};
