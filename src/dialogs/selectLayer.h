#pragma once

#include "dialogs/valueDialog.h"
#include "ui_selectLayerDialog.h"

// Asks for one layer.
class selectLayer : public valueDialog, public Ui::selectLayerDialog {
    Q_OBJECT

 public:
    explicit selectLayer(int layer);

    static bool dialog(int* layer, QString prompt);  // false when cancelled; the layer stays then
};
