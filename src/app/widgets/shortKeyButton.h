#pragma once

#include "app/shortKey.h"

#include <QPushButton>

// A push button that takes a short key from the user: after a click, the next key pressed is the new one.
class shortKeyButton : public QPushButton, protected shortKey {
    Q_OBJECT

 public:
    explicit shortKeyButton(QWidget* parent);

    void setShortKey(QString text);
    QString getShortKey();

 protected:
    bool eventFilter(QObject* object, QEvent* e) override;
    void focusOutEvent(QFocusEvent* e) override;

 private slots:
    void activate();

 private:
    QString keyText;
    bool capturing = false;
};
