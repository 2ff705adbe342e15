#pragma once

#include "ui_setUserunitDialog.h"

#include <QDialog>

// Asks for the user unit.
class setUserunit : public QDialog, public Ui::setUserunitDialog {
 public:
    explicit setUserunit(double metres) {
        setupUi(this);
        unit->build("userunits", 1e-10);
        unit->setMetres(metres);
    }
};
