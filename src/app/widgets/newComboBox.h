#pragma once

#include "app/helpText.h"

#include <QComboBox>

// A combo box with a help topic, as wide as its minimum width.
class newComboBox : public QComboBox {
    Q_OBJECT

 public:
    explicit newComboBox(QWidget* parent);
    QSize sizeHint() const override;

    helpText topic{11};

 protected:
    bool event(QEvent* e) override;
    void enterEvent(QEnterEvent* e) override;
};
