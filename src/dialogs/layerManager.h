#pragma once

#include <QBrush>
#include <QDialog>
#include <QPen>
#include <QPixmap>

class display3d;
class layerSetupWidget2;
class layersetupbutton;
class razive;
namespace Ui {
class layerManagerDialog;
}

// Edits the layer table: a row for each displayed layer, and a page for one of them. Nothing reaches the table before
// OK. One for the whole program, held by project::layerManagerWindow.
class layerManager : public QDialog {
    Q_OBJECT

 public:
    explicit layerManager(razive* window);
    ~layerManager() override;
    void setRazive(razive* window);  // shows the layers with the units of another window

 public slots:
    void displayAll();
    void displayReduced();

 protected slots:
    void reject() override;
    void accept() override;
    void changeStyle(int bs);
    void setPixmap();
    void allEnable();
    void allDisable();
    void disableUnused();
    void importLayerSettings();
    void readLayer();
    void writeLayer();
    void changeColor();
    void layerChanged(int layer);
    void change3d(QString text);
    void change3dUpper(QString text);
    void setup3d();
    void set3d(int level, int thickness);
    void resetLayer();
    void macroGenerator();
    void setType();
    void showHelp();
    void showLayerSetup();

 private:
    Ui::layerManagerDialog* form = nullptr;
    display3d* setup3dView = nullptr;
    layersetupbutton* styleButtons[40] = {};
    layerSetupWidget2* layerRows[1024] = {};
    QPixmap swatch;
    QBrush currentBrush;
    QPen currentPen;
    int currentStyle = 0;
    int currentLayer = 0;
    int layerRowCount = 0;
    bool updating3d = false;
    double userunits = 1;
    razive* raziveWindow = nullptr;
};
