#pragma once

#include "ui_setUserunitDialog.h"

#include <QDialog>

// Asks for the user unit, by name or as a size in metres.
class setUserunit : public QDialog, public Ui::setUserunitDialog {
    Q_OBJECT

 public:
    explicit setUserunit(QString unit);  // as razive::getUserunits() names it

    QString unitName;  // what razive::setUserunits() takes; empty until the user accepts

 public slots:
    void otherUnits(bool on);

 protected slots:
    void accept() override;

 private:
    struct choice {
        QRadioButton* button;
        const char* name;  // with the Greek letter, unlike some labels
    };
    QList<choice> choices() const;
};
