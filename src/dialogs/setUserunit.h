#pragma once

#include "dialogs/valueDialog.h"
#include "ui_setUserunitDialog.h"

// Asks for the user unit.
class setUserunit : public valueDialog, public Ui::setUserunitDialog {
 public:
    explicit setUserunit(double metres) {
        setupUi(this);
        unit->build("userunits", 1e-10);
        unit->setMetres(metres);
    }
};
