#pragma once

#include "layers/layer.h"
#include "ui_layerpropertiesdialog.h"

#include <QBrush>
#include <QDialog>
#include <QPen>
#include <QPixmap>

class layersetupbutton;

// Edits one layer. The dialog itself writes the lock and, once its extended view was opened, the 3D values, the file
// layer and whether the layer is in use. Who opens it sets the state and takes name, colour, fill, short key and state
// over when it is accepted.
class layerproperties : public QDialog, public Ui_layerpropertiesdialog {
    Q_OBJECT

 public:
    layerproperties();
    layerproperties(int layer, double userunits);  // userunits: the size of a database unit in user units

    layersetupbutton* styleButtons[40] = {};
    int currentStyle = 0;
    QBrush brush;
    QPen pen;  // its colour is the chosen one
    QPixmap pixmap;
    int layerNumber = -1;
    layer shown;  // when the dialog opened: only what differs from it is the user's
    bool allShown = false;
    bool layerEnabled = true;
    double userunits = 1.0;

 public slots:
    void reject() override;
    void accept() override;
    void changeStyle(int number);
    void setPixmap();
    void changeColor();
    void displayAll();
    void disableClicked();

 private:
    void makeStyleButtons();
    void setBrush();
};
