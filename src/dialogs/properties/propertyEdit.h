#pragma once

#include "geometry/propertyItem.h"
#include "ui_propertyEditDialog.h"

#include <QDialog>

// Edits the user properties of an element or a cell. The list changes only when the user accepts.
class propertyEdit : public QDialog, private Ui::propertyEditDialog {
    Q_OBJECT

 public:
    explicit propertyEdit(QList<propertyItem>* list);

 public slots:
    void addItem();
    void deleteItem();
    void accept() override;

 private:
    void setTable();
    void takeEdits(int row);

    QList<propertyItem>* target;
    QList<propertyItem> items;
    QList<int> shown;  // which item a row shows
};
