#pragma once

#include "app/helpText.h"

#include <QAction>

// The menu entry of one command. Its topic names the command; 0 for an entry that is no command of the catalogue.
class action_ : public QAction {
    Q_OBJECT

 public:
    // slot is in Qt's connect form. A key that the user has given to the topic wins over the given one.
    action_(QObject* parent, QString text, QObject* receiver, const char* slot, helpText topic, QKeySequence key);

    helpText topic;

    // The key that menus show. Undo and Redo keep their second one.
    static void setKey(QAction* entry, const QKeySequence& key);

 protected:
    bool event(QEvent* e) override;
};
