#pragma once

#include "ui_selectLayerDialog.h"

#include <QDialog>

// Asks for one layer.
class selectLayer : public QDialog, public Ui::selectLayerDialog {
    Q_OBJECT

 public:
    explicit selectLayer(int layer);

    static bool dialog(int* layer, QString prompt);  // false when cancelled; the layer stays then
};
