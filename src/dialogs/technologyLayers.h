#pragma once

#include "ui_technologyLayersDialog.h"

#include <QDialog>

class razive;

// The conductors and vias of the technology as a stack, the top one first. Every change goes into the layer table at
// once.
class technologyLayers : public QDialog, private Ui::technologyLayersDialog {
    Q_OBJECT

 public:
    explicit technologyLayers(QWidget* parent);

    void setRazive(razive* window) { raziveWindow = window; }  // whose units the dimensions are typed in
    double getUserunits() const;

 public slots:
    void technologyLayerUp();
    void technologyLayerDown();
    void technologyLayerNew();
    void technologyLayerRemove();
    void technologyLayerEdit(QListWidgetItem* item);
    void rebuildTechnologyList();

 private:
    void addRow(int level, int layer, const QString& companion);
    void edit(int layer, int level);
    void moveBy(int rows);

    razive* raziveWindow = nullptr;
};
