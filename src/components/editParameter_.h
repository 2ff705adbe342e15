#pragma once

#include "ui_editParameterDialog.h"

#include <QDialog>

class componentPlacement;
class parameterEdit;

// The values of one placed component, a row each. Edits go into the placement as they are made, so the dialog always
// ends accepted.
class editParameter_ : public QDialog, private Ui::editParameterDialog {
    Q_OBJECT

 public:
    explicit editParameter_(componentPlacement* placement);

    bool isConfirmed = false;  // by OK

 public slots:
    void updateParameter();  // a callback may have changed any value
    void showAll();          // also the rows that their parameters hide
    void accept() override;
    void reject() override { accept(); }

 private:
    void offerHidden();

    componentPlacement* placement;
    QList<parameterEdit*> rows;
};
