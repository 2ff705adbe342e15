#include "app/action_.h"

#include "app/helpWindow.h"
#include "app/mainWindow.h"
#include "app/widgets/shortKeyToolButton.h"
#include "setup/setup.h"

#include <QMenuBar>

#include <algorithm>

action_::action_(QObject* parent, QString text, QObject* receiver, const char* slot, helpText topic, QKeySequence key)
    : QAction(parent), topic(topic) {
    setText(text);
    QString keyText = shortKeyToolButton::mapShortcut(topic, key.toString(QKeySequence::PortableText));
    setShortcut(QKeySequence::fromString(keyText, QKeySequence::PortableText));
    if (setup::showMenuIcons) setIcon(helpWindow::getIcon(topic));
    if (receiver) connect(this, SIGNAL(triggered()), receiver, slot);
}

void action_::shareKeys(const mainWindow& window) {
    QList<QAction*> all = window.menuBar()->actions() + window.QWidget::actions();
    for (qsizetype i = 0; i < all.size(); i++)
        if (const QMenu* menu = all[i]->menu()) all += menu->actions();
    // By help topic: Undo, Redo, Save, Open, Print, Select All.
    static const QHash<int, const char*> keys = {{54, "Ctrl+Z"}, {55, "Ctrl+Shift+Z"}, {27, "Ctrl+S"},
                                                 {25, "Ctrl+O"}, {29, "Ctrl+P"},       {37, "Ctrl+A"}};
    for (QAction* entry : all) {
        const auto* command = qobject_cast<action_*>(entry);
        if (!command || !keys.contains(command->topic)) continue;
        const QKeySequence own = command->shortcut(), second(keys.value(command->topic));
        const bool isFree = std::ranges::none_of(all, [&](const QAction* e) { return e->shortcut() == second; });
        entry->setShortcuts(isFree ? QList{own, second} : QList{own});
    }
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
