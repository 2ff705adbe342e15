/*
 * Filters the key events of one list, so that its keys work although the window has shortcuts on
 * them. Such a key is first claimed as ShortcutOverride and then carried out as KeyPress. The
 * filter is a child of the list and is deleted with it.
 */
#include "app/widgets/listKeys.h"

#include <QAbstractItemView>
#include <QKeyEvent>

listKeys::listKeys(QAbstractItemView* list, std::function<void(const QModelIndex&)> show)
    : QObject(list), list(list), show(std::move(show)) {
    list->installEventFilter(this);
}

static bool moves(int key) {
    for (int own : {Qt::Key_Up, Qt::Key_Down, Qt::Key_Left, Qt::Key_Right, Qt::Key_PageUp, Qt::Key_PageDown,
                    Qt::Key_Home, Qt::Key_End})
        if (key == own) return true;
    return false;
}

// In a table, Home and End would move along the row.
void listKeys::move(QKeyEvent* e) {
    const QModelIndex before = list->currentIndex();
    const int last = list->model()->rowCount() - 1;
    // Other keys go straight to the view's event(), since sending them would bring them back to
    // this filter. The cast is needed because event() is public only in QObject.
    if (e->key() == Qt::Key_Home || e->key() == Qt::Key_End)
        list->setCurrentIndex(list->model()->index(e->key() == Qt::Key_Home ? 0 : last, 0));
    else
        static_cast<QObject*>(list)->event(e);
    const QModelIndex now = list->currentIndex();
    // A key that moves nothing, such as Up in the first row, does not show the row again.
    if (show && now.isValid() && now != before) show(now);
}

bool listKeys::eventFilter(QObject*, QEvent* e) {
    if (e->type() != QEvent::ShortcutOverride && e->type() != QEvent::KeyPress) return false;
    auto* const key = static_cast<QKeyEvent*>(e);
    const bool isReturn = key->key() == Qt::Key_Return || key->key() == Qt::Key_Enter;
    if ((key->modifiers() & ~Qt::KeypadModifier) || !(isReturn || moves(key->key()))) return false;
    e->accept();
    if (e->type() == QEvent::ShortcutOverride) return true;
    if (!isReturn)
        move(key);
    else if (list->currentIndex().isValid())
        emit list->clicked(list->currentIndex());
    return true;
}
