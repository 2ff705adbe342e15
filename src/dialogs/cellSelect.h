#pragma once

#include "ui_cellSelectDialog.h"

#include <QDialog>

// Asks for any number of the given cell names.
class cellSelect : public QDialog, public Ui::cellSelectDialog {
    Q_OBJECT

 public:
    explicit cellSelect(QStringList names);

 public slots:
    static QStringList getCells(QStringList names);  // empty when cancelled

 protected slots:
    void accept() override;
};
