#pragma once

#include "ui_parameterWidget.h"

#include <QWidget>

class componentParameter;
class componentPlacement;
class editParameter_;

// A row of the parameter dialog: the device name or one parameter of a placed component. What the user enters goes into
// the placement at once, and the parameter's callback may change others then.
class parameterEdit : public QWidget, private Ui::parameterWidget {
    Q_OBJECT

 public:
    parameterEdit(componentPlacement* placement, int parameterIndex, editParameter_* dialog);  // -1: the device name
    void updateContents();                                                                     // after a callback
    bool isShown() const { return shown; }
    bool takeFocus();  // false where nothing can be entered

 private:
    const componentParameter& parameter() const;
    QString meant(const QString& text) const;
    void valueChanged(const QString& text);

    componentPlacement* placement;
    int parameterIndex;  // callbacks may move the list
    editParameter_* parameterDialog;
    QString replaced;   // what the user types over
    bool shown = true;  // by its display condition
};
