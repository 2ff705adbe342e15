#pragma once

#include "app/widgets/newComboBox.h"

// A list of names. Made editable, it takes a new name for what it shows.
class renamingComboBox : public newComboBox {
    Q_OBJECT

 public:
    explicit renamingComboBox(QWidget* parent);

 public slots:
    void endEdit();

 protected:
    virtual void rename(const QString& name) = 0;
    void keyPressEvent(QKeyEvent* e) override;
    void focusOutEvent(QFocusEvent* e) override;
};
