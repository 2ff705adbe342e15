#pragma once

#include <QLineEdit>

// The name of a layer in a row of the layer manager; tells when the user enters it.
class layerNameEdit : public QLineEdit {
    Q_OBJECT

 public:
    explicit layerNameEdit(QWidget* parent);

 signals:
    void entered();

 protected:
    void focusInEvent(QFocusEvent* e) override;
};
