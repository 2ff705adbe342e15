#pragma once

#include <QDialog>

class QStackedWidget;

// Asks for the values of a command. The first field that one types into has the keyboard, with its content marked, and
// nobody accepts while a layer field names no layer.
class valueDialog : public QDialog {
 public:
    using QDialog::QDialog;

    void beginWith(QWidget* field);                // instead, where the command is about another one
    void turnTo(QStackedWidget* pages, int page);  // and begin with its first field
    bool namesLayers();                            // or the field that doesn't has the keyboard
    void accept() override;

 protected:
    void showEvent(QShowEvent* e) override;
};
