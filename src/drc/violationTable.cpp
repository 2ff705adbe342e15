/*
 * Makes keys that move through the table act like a click, by taking them before shortcuts do and
 * emitting clicked when the current cell has changed.
 */
#include "drc/violationTable.h"

#include <QKeyEvent>

static bool movesToAnother(const QKeyEvent* e) {
    // Some platforms set the keypad modifier for ordinary arrow keys too.
    const bool plain = !(e->modifiers() & ~Qt::KeypadModifier);
    const int key = e->key();
    return plain && (key == Qt::Key_Up || key == Qt::Key_Down || key == Qt::Key_PageUp || key == Qt::Key_PageDown);
}

// The window has commands on these keys.
bool violationTable::event(QEvent* e) {
    if (e->type() == QEvent::ShortcutOverride && movesToAnother(static_cast<QKeyEvent*>(e))) {
        // Accepting the override makes Qt send the key as a normal key press.
        e->accept();
        return true;
    }
    return QTableView::event(e);
}

void violationTable::keyPressEvent(QKeyEvent* e) {
    const QModelIndex before = currentIndex();
    QTableView::keyPressEvent(e);
    if (currentIndex().isValid() && currentIndex() != before) emit clicked(currentIndex());
}

#include "moc_violationTable.cpp"
