#pragma once

#include "setup/errorreport.h"
#include "ui_editParameterDialog.h"

#include <QDialog>

#include <map>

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
    void runCallback(const QString& callback);
    void accept() override;
    void reject() override { accept(); }

 private:
    void offerHidden();

    componentPlacement* placement;
    QList<parameterEdit*> rows;
    std::map<QString, errorreport> reports;  // of the last run of each callback: while a value is typed, some fail
};
