#pragma once

#include "ui_componentChooser.h"

#include <QWidget>

class component;

// The open libraries and the components of the one that is shown. It follows the registry's list.
class componentChooser : public QWidget, public Ui::componentChooser {
    Q_OBJECT

 public:
    explicit componentChooser(QWidget* parent);

    QString library() const { return comboBox->currentText(); }
    void showLibrary(const QString& name);  // the first one when there is none of that name
    void showLibraries(const QStringList& libs);
    component* chosen() const;         // null without a choice
    void choose(const QString& name);  // a component of the library that is shown

 private:
    void showComponents();
};
