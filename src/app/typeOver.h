#pragma once

#include <QPointer>

class QDialog;

// Selects what stands in the first field of each dialog that opens, and in each field of a dialog that a click leads
// to, so that a value typed at once replaces it. Qt does so only for fields reached by Tab. Watches the whole
// application.
class typeOver : public QObject {
 public:
    using QObject::QObject;
    bool eventFilter(QObject* target, QEvent* event) override;

 private:
    QPointer<QDialog> opened;   // until one of its fields gets the keyboard
    QPointer<QWidget> clicked;  // has just got the keyboard, until the mouse button is released
};
