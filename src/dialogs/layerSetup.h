#pragma once

#include "ui_layerSetupDialog.h"

#include <QDialog>

// Asks how many layers have a control in the layer dock and in the layer manager, and whether loading a design hides
// the layers that it doesn't use. Shows the number of the last layer, which is one less than their count.
class layerSetup : public QDialog, public Ui::layerSetupDialog {
    Q_OBJECT

 public:
    layerSetup();

 protected slots:
    void accept() override;
};
