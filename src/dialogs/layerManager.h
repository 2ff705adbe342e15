#pragma once

#include "ui_layerManagerDialog.h"

#include <QBrush>
#include <QDialog>
#include <QPen>
#include <QPixmap>

#include <functional>

class display3d;
class layerSetupWidget2;
class layersetupbutton;
class razive;
class userunitsValidator;

// Edits the layer table: a row for each displayed layer, and a page for one of them. Nothing reaches the table before
// OK. One for the whole program, held by project::layerManagerWindow.
class layerManager : public QDialog, public Ui::layerManagerDialog {
    Q_OBJECT

 public:
    explicit layerManager(razive* window);
    ~layerManager() override;
    void setRazive(razive* window);  // shows the layers with the units of another window

    // The macro that brings the rows from first to last back, both included.
    QString createLayerMacro(int first, int last);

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
    void readLayer();   // from the current row to the edit page
    void writeLayer();  // and back
    void changeColor();
    void layerChanged(int layer);
    void change3d(QString text);
    void change3dUpper(QString text);
    void finish3dUpper();
    void setup3d();
    void set3d(int level, int thickness);
    void resetLayer();
    void macroGenerator();
    void setType();
    void showHelp();
    void showLayerSetup();

 private:
    void save();  // the rows
    void addRow();
    void removeRow();
    void makeStyleButtons();
    void makeValidators();
    void connectPage();
    void connectBar();
    layerSetupWidget2& current() const { return *layerRows[currentLayer]; }
    void readType();
    void writeType();

    // Lengths are shown with six digits. A field that still shows what the layer holds stands for exactly that.
    QString shown(int length) const;
    int length(const QLineEdit* field, int held) const;
    void showCurrentBand(int bottom, int thickness);
    int bottomOf(int layer) const;
    bool technologyIsFlat(int first, int last) const;
    bool technologyChanges() const;  // by OK: the user has given layers other types or heights

    display3d* setup3dView = nullptr;
    layersetupbutton* styleButtons[40] = {};
    layerSetupWidget2* layerRows[1024] = {};
    QList<userunitsValidator*> lengthValidators;
    QPixmap swatch;
    QBrush currentBrush;
    QPen currentPen;
    int currentStyle = 0;
    int currentLayer = 0;
    int layerRowCount = 0;
    bool updating3d = false;  // the program writes the heights, not the user
    double userunits = 1;
    razive* raziveWindow = nullptr;      // may have closed: project::validRazive() tells
    std::function<void()> beforeImport;  // puts back what an import has changed, until OK
};
