#pragma once

#include <QMenu>

// A menu of an editor window. In What's-This mode a click opens the help page of the entry instead of running it.
class menuAction : public QMenu {
 public:
    menuAction();

 protected:
    bool event(QEvent* e) override;
};
