/*
 * Edits a line of text, with help for it and, in the command line, a history. Keys first meet
 * event(), which claims those needed for editing before a shortcut can take them, and then
 * keyPressEvent, which walks through the history. Both steps share historyPos; Escape and Return
 * end the browsing.
 */
#include "app/widgets/lineEdit.h"

#include "app/helpWindow.h"
#include "app/mouseWidget.h"

static constexpr int notBrowsing = -2;

lineEdit::lineEdit() : lineEdit(nullptr) {
    topic = helpText(11);
    hasHistory = true;
}

lineEdit::lineEdit(QWidget* parent) : QLineEdit(parent), topic(helpText(0)) { setWhatsThis("No Documentation!"); }

// With three entries, the first Up gives 3 - 1 = 2, the newest, and the next ones 1 and 0; then -1
// clears the field. A further Up would give -2, which is notBrowsing, so the position is held at
// -1.
void lineEdit::stepBack() {
    int pos = (historyPos == notBrowsing ? int(history.size()) : historyPos) - 1;
    historyPos = std::max(pos, -1);
    if (pos == -1) clear();
    if (pos >= 0) setText(history[pos]);
}

void lineEdit::stepForward() {
    if (historyPos != notBrowsing && historyPos + 1 < history.size()) {
        setText(history[++historyPos]);
    } else {
        clear();
        historyPos = notBrowsing;
    }
}

void lineEdit::keyPressEvent(QKeyEvent* e) {
    if (!hasHistory) return QLineEdit::keyPressEvent(e);
    switch (e->key()) {
        case Qt::Key_Escape:
            clear();
            historyPos = notBrowsing;
            return e->accept();
        case Qt::Key_Up:
            stepBack();
            return e->accept();
        case Qt::Key_Down:
            stepForward();
            return e->accept();
        case Qt::Key_Return:
        case Qt::Key_Enter:
            // Stored before the base class handles the key, because a slot on returnPressed may
            // clear the field.
            if (!text().isEmpty()) history << text();
            if (history.size() > 100) history.removeFirst();
            historyPos = notBrowsing;
            break;
    }
    QLineEdit::keyPressEvent(e);
}

void lineEdit::keyReleaseEvent(QKeyEvent* e) { QWidget::keyReleaseEvent(e); }

static bool neededForEditing(QKeyEvent* e) {
    Qt::KeyboardModifiers m = e->modifiers();
    if (m != Qt::NoModifier && m != Qt::ShiftModifier && m != Qt::KeypadModifier) return false;
    static const QSet<int> keys = {Qt::Key_Backspace, Qt::Key_Delete, Qt::Key_Home,  Qt::Key_End,
                                   Qt::Key_Left,      Qt::Key_Up,     Qt::Key_Right, Qt::Key_Down};
    // Codes below Key_Escape are those of printable characters; the special keys begin there, so
    // the ones needed are listed.
    return e->key() < Qt::Key_Escape || keys.contains(e->key());
}

bool lineEdit::event(QEvent* e) {
    if (e->type() == QEvent::WhatsThis) {
        helpWindow::showHelp(topic);
        QWhatsThis::leaveWhatsThisMode();
        return true;
    }
    // An accepted ShortcutOverride makes Qt deliver the key as a normal key press instead of
    // running the shortcut.
    if (e->type() == QEvent::ShortcutOverride && neededForEditing(static_cast<QKeyEvent*>(e))) e->accept();
    return QLineEdit::event(e);
}

void lineEdit::enterEvent(QEnterEvent* e) {
    mouseWidget::set(topic);
    QWidget::enterEvent(e);
}
