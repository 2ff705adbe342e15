#pragma once

#include "geometry/propertyItem.h"
#include "ui_propertyEditDialog.h"

#include <QDialog>

// Edits the properties of an element or a cell in a table. The caller's list changes only when the user confirms.
//
// What is typed becomes a number where it is an integer, and a text otherwise; a value is a number only beside a number
// as its name.
class propertyEdit : public QDialog, public Ui::propertyEditDialog {
    Q_OBJECT

 public:
    explicit propertyEdit(QList<propertyItem>* list);

 public slots:
    void setTable();  // shows the working copy, sorted by name
    void addItem();
    void deleteItem();
    void updateItem(QTableWidgetItem* current, QTableWidgetItem* previous);  // takes over the row that was left
    void accept() override;

 private:
    void finishEditing();
    bool takeRow(int row);

    QList<propertyItem>* target;
    QList<propertyItem> items;
};
