#pragma once

#include "ui_pointEntryDialog.h"

#include <QDialog>
#include <QPoint>

class drawingField;

// Asks for a point in user units.
class pointEntry : public QDialog, public Ui::pointEntryDialog {
    Q_OBJECT

 public:
    pointEntry(double userunits, drawingField* drawing);

    // Lets the user edit *p, in database units. False when cancelled; *p stays then.
    static bool editPoint(drawingField* drawing, QPoint* p, QString title);

 public slots:
    void setPoint(QPoint p);
    QPoint getPoint();

 private:
    int decimalCount;
    double userunits;
};
