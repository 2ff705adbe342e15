#pragma once

#include "dialogs/userLength.h"
#include "ui_editTechnologyLayerDialog.h"

#include <QDialog>

// Makes a layer a conductor or a via of the technology, with its dimensions. Writes the layer table on acceptance.
class editTechnologyLayer : public QDialog, private Ui::editTechnologyLayerDialog {
    Q_OBJECT

 public:
    // A negative layer is a new one, at this level of the stack.
    editTechnologyLayer(int layer, double userunits, int level);

 public slots:
    void accept() override;

 private:
    QList<QLineEdit*> fields() const;
    void checkInput();
    void setLayerName(int layer);
    void setViaValues(int layer);
    void setPage();
    void storeVia(int layer);
    void storeConductor(int layer);

    const userLength lengths;
    const int editedLayer;
    int level;
    int sharedLevel;  // -1: it had one of its own
};
