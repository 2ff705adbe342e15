#pragma once

#include "app/helpWindow.h"

#include <QApplication>
#include <QContextMenuEvent>
#include <QCursor>
#include <QMenu>

// A context menu whose entries take text and icon from their help topics. It steps aside while a modifier key is held:
// the event then goes on to the parent.
class topicMenu : public QMenu {
 public:
    template <typename Receiver, typename Slot>
    void add(int topic, Receiver* receiver, Slot slot) {
        addAction(helpWindow::getIcon(helpText(topic)), helpWindow::getMenuname(helpText(topic)), receiver, slot);
    }

    void run(QContextMenuEvent* e) {
        if (QApplication::keyboardModifiers()) return e->ignore();
        exec(QCursor::pos());
    }
};
