#pragma once

#include "database/componentParameter.h"
#include "ui_componentFields.h"

#include <QWidget>

class element;

// The component that an element stands for: its device name and its parameters.
class componentFields : public QWidget, private Ui::componentFields {
    Q_OBJECT

 public:
    explicit componentFields(QWidget* parent = nullptr);

    bool showComponent(element* e);  // false for an element without one
    void takeInto(element* e);       // only what the user has changed

 private:
    void addRow(const componentParameter& parameter);
    QList<componentParameter> parameters() const;

    QString shownName;
    bool edited = false;  // something in the table
};
