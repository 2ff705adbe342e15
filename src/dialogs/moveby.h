#pragma once

#include "ui_moveByDialog.h"

#include <QDialog>

class razive;

// Asks for a vector in user units. The caller reads the two fields.
class moveby : public QDialog, public Ui::moveByDialog {
    Q_OBJECT

 public:
    explicit moveby(razive* window);
};
