#pragma once

#include "ui_gotoXYDialog.h"

#include <QDialog>

// Asks for a place and how much of the design to show, in user units. The caller fills and reads the fields.
class gotoXY : public QDialog, public Ui::gotoXYDialog {
    Q_OBJECT

 public:
    gotoXY(double userunits, QWidget* parent);
};
