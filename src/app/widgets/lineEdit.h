#pragma once

#include "app/helpText.h"

#include <QLineEdit>
#include <QStringList>

// A text field with a help topic; the command line also has a history of the lines entered (Up, Down). The keys that
// editing needs come to it before any short key of the window.
class lineEdit : public QLineEdit {
 public:
    lineEdit();  // the command line
    explicit lineEdit(QWidget* parent);

    helpText topic;

 protected:
    bool event(QEvent* e) override;
    void keyPressEvent(QKeyEvent* e) override;
    void keyReleaseEvent(QKeyEvent* e) override;
    void enterEvent(QEnterEvent* e) override;

 private:
    void stepBack();
    void stepForward();

    bool hasHistory = false;
    QStringList history;  // oldest first, at most 100
    int historyPos = -1;  // the entry shown; -1 before the oldest one, -2 when not browsing
};
