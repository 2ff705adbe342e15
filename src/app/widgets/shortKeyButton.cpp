/*
 * Captures a key combination on a push button. A click starts it; the button filters its own
 * events, so the next key that is not a bare modifier is named, stored and shown, which ends the
 * capture. Losing the focus ends it too, and the old key stays.
 */
#include "app/widgets/shortKeyButton.h"

shortKeyButton::shortKeyButton(QWidget* parent) : QPushButton(parent) {
    connect(this, &QPushButton::clicked, this, &shortKeyButton::activate);
    installEventFilter(this);
}

void shortKeyButton::setShortKey(QString text) {
    keyText = text;
    setText(text.isEmpty() ? tr("none") : text);
}

QString shortKeyButton::getShortKey() { return keyText; }

void shortKeyButton::activate() {
    capturing = true;
    setFocus(Qt::OtherFocusReason);
}

bool shortKeyButton::eventFilter(QObject* object, QEvent* e) {
    if (!capturing || (e->type() != QEvent::KeyPress && e->type() != QEvent::ShortcutOverride))
        return QPushButton::eventFilter(object, e);

    // Accepted, the key comes as a key press instead of running a short key of the dialog.
    if (e->type() == QEvent::ShortcutOverride) {
        e->accept();
        return false;
    }
    auto* press = static_cast<QKeyEvent*>(e);
    // A modifier alone leaves the capture running, so that Control followed by K gives one
    // combination.
    for (int modifier : {Qt::Key_Shift, Qt::Key_Control, Qt::Key_Meta, Qt::Key_Alt, Qt::Key_AltGr})
        if (press->key() == modifier) return false;
    const QKeyCombination key = meanings(*press).first();
    QString name = getKey(key.key());
    setShortKey(name == "none" ? QString() : getModifiers(key.keyboardModifiers()) + name);
    capturing = false;
    // Taken here, the key does not reach the button, where Space would count as a click.
    return true;
}

void shortKeyButton::focusOutEvent(QFocusEvent* e) {
    if (capturing) {
        capturing = false;
        setShortKey(keyText);
    }
    QPushButton::focusOutEvent(e);
}

#include "moc_shortKeyButton.cpp"
