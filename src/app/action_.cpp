#include "app/action_.h"

#include "app/helpWindow.h"
#include "app/widgets/shortKeyToolButton.h"
#include "setup/setup.h"

// Undo and Redo also have the keys of most other programs, unless the user has given these to something.
static QList<QKeySequence> secondKeys(helpText topic) {
    if (topic != 54 && topic != 55) return {};
    const QKeySequence key(topic == 54 ? "Ctrl+Z" : "Ctrl+Shift+Z");
    for (const QString& given : std::as_const(shortKeyToolButton::newShortcuts))
        if (QKeySequence::fromString(given, QKeySequence::PortableText) == key) return {};
    return {key};
}

action_::action_(QObject* parent, QString text, QObject* receiver, const char* slot, helpText topic, QKeySequence key)
    : QAction(parent), topic(topic) {
    setText(text);
    QString keyText = shortKeyToolButton::mapShortcut(topic, key.toString(QKeySequence::PortableText));
    setShortcuts(QList{QKeySequence::fromString(keyText, QKeySequence::PortableText)} + secondKeys(topic));
    if (setup::showMenuIcons) setIcon(helpWindow::getIcon(topic));
    if (receiver) connect(this, SIGNAL(triggered()), receiver, slot);
}

void action_::setKey(QAction* entry, const QKeySequence& key) {
    QList<QKeySequence> others = entry->shortcuts().mid(1);
    others.removeAll(key);
    entry->setShortcuts(QList{key} + others);
}

bool action_::event(QEvent* e) {
    if (e->type() == QEvent::QueryWhatsThis && topic) {
        e->accept();
        return true;
    }
    if (e->type() == QEvent::WhatsThis) {
        helpWindow::showHelp(topic);
        QWhatsThis::leaveWhatsThisMode();
        e->accept();
        return true;
    }
    return QAction::event(e);
}

#include "moc_action_.cpp"
