#include "app/action_.h"

#include "app/helpWindow.h"
#include "app/mainWindow.h"
#include "app/shortKey.h"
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

static QList<QAction*> entriesOf(const mainWindow& window) {
    QList<QAction*> all = window.menuBar()->actions() + window.QWidget::actions();
    for (qsizetype i = 0; i < all.size(); i++)
        if (const QMenu* menu = all[i]->menu()) all += menu->actions();
    return all;
}

void action_::shareKeys(const mainWindow& window) {
    const QList<QAction*> all = entriesOf(window);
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

namespace {

// Runs an entry in place of the press that comes next, which a list would take for a letter to jump to. Any later, keys
// that wait for a busy window would overtake it.
class takenPress : public QObject {
 public:
    explicit takenPress(QAction* entry) : QObject(entry) {
        qApp->installEventFilter(this);
        deleteLater();
    }

 private:
    bool eventFilter(QObject*, QEvent* e) override {
        if (e->type() != QEvent::KeyPress) return false;
        qApp->removeEventFilter(this);
        static_cast<QAction*>(parent())->trigger();
        return true;
    }
};

}  // namespace

// Qt takes a digit written with Shift for the digit alone. An open menu passes on what it can't use.
bool action_::runKey(const mainWindow& window, const QKeyEvent& press) {
    if (QApplication::activePopupWidget()) return false;
    const Qt::KeyboardModifiers held = press.modifiers();
    const bool isShiftedDigit = (held & Qt::ShiftModifier) && press.key() >= Qt::Key_0 && press.key() <= Qt::Key_9;
    const QList<QKeyCombination> meanings = shortKey::meanings(press);
    if ((held & Qt::GroupSwitchModifier) || (meanings.size() == 1 && !isShiftedDigit)) return false;
    const QList<QAction*> all = entriesOf(window);
    for (const QKeyCombination key : meanings)
        for (QAction* entry : all) {
            if (!entry->shortcuts().contains(QKeySequence(key))) continue;
            new takenPress(entry);
            return true;
        }
    return false;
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
