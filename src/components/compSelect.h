#pragma once

#include "ui_compSelectDialog.h"

#include <QDialog>

class component;

// Asks for a component of the open libraries.
class compSelect : public QDialog, private Ui::compSelectDialog {
    Q_OBJECT

 public:
    compSelect() { setupUi(this); }
    static component* dialog();  // null when the user chose none
};
