#pragma once

#include "ui_rExtractionDialog.h"

#include <QDialog>
#include <QImage>

// Shows the field in a conductor, as strong as it is for 1 V between the contacts, and saves the picture.
class rExtraction : public QDialog, private Ui::rExtractionDialog {
    Q_OBJECT

 public:
    static void dialog(QImage* field, double strongest, double weakest, QWidget* parent);  // in V/m

 private:
    rExtraction(const QImage& field, double strongest, double weakest, QWidget* parent);
    void displayAll();
    void doSave();

    const QImage picture;
};
