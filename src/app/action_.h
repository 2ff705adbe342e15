#pragma once

#include "app/helpText.h"

#include <QAction>

class mainWindow;

// The menu entry of one command. Its topic names the command; 0 for an entry that is no command of the catalogue.
class action_ : public QAction {
    Q_OBJECT

 public:
    // slot is in Qt's connect form. A key that the user has given to the topic wins over the given one.
    action_(QObject* parent, QString text, QObject* receiver, const char* slot, helpText topic, QKeySequence key);

    helpText topic;

    // Undo, Save and some more also have the keys of most other programs, while nothing else in the window has these.
    static void shareKeys(const mainWindow& window);
    // Runs the entry that a press means where Qt would run another one, or none. False: the press is Qt's.
    static bool runKey(const mainWindow& window, const QKeyEvent& press);

 protected:
    bool event(QEvent* e) override;
};
