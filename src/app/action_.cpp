#include "app/action_.h"

#include "app/helpWindow.h"
#include "app/widgets/shortKeyToolButton.h"
#include "setup/setup.h"

action_::action_(QObject* parent, QString text, QObject* receiver, const char* slot, helpText topic, QKeySequence key)
    : QAction(parent), topic(topic) {
    setText(text);
    QString keyText = shortKeyToolButton::mapShortcut(topic, key.toString(QKeySequence::PortableText));
    setShortcut(QKeySequence::fromString(keyText, QKeySequence::PortableText));
    if (setup::showMenuIcons) setIcon(helpWindow::getIcon(topic));
    if (receiver) connect(this, SIGNAL(triggered()), receiver, slot);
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
