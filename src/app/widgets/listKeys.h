#pragma once

#include <QObject>

#include <functional>

class QAbstractItemView;
class QKeyEvent;
class QModelIndex;

// Keys for a list in a dock: the window has commands on most of them. While the list has the keyboard, the arrows,
// Page, Home and End move in it, and Return does what a click does. All others go on to the drawing.
class listKeys : public QObject {
 public:
    // `show` gets each row that the keys come to. Without it, only the mark moves.
    explicit listKeys(QAbstractItemView* list, std::function<void(const QModelIndex&)> show = {});

    bool eventFilter(QObject* object, QEvent* e) override;

 private:
    void move(QKeyEvent* e);

    QAbstractItemView* const list;
    const std::function<void(const QModelIndex&)> show;
};
