#pragma once

#include <QDialog>

#include "ui_selectViewDialog.h"

// Lets the user choose a library of OpenAccess, one of its cells, and a view of that.
class selectView : public QDialog, public Ui::selectViewDialog {
    Q_OBJECT

 public:
    explicit selectView(QWidget* parent);

    QString selectedLib, selectedCell, selectedView;  // empty while nothing is chosen

 private slots:
    void getCells(QString library);
    void getViews(QString cell);
    void setView(QString view) { selectedView = view; }
};
