/*
 * Gives menu entries their keys and takes a key away from the entries that had it before, since Qt
 * triggers neither of two actions when their key is ambiguous. Both setShortcut() functions go
 * through whileOpen(), find the command and pass it to setKey(), which sets the key, notes it
 * under the command's topic and lets takeKey() clear the rivals.
 */
#include "app/action_.h"
#include "app/catalogueRow.h"
#include "app/macroMenuEntry.h"
#include "app/mainWindow.h"
#include "app/statusMessages.h"
#include "app/widgets/shortKeyToolButton.h"
#include "drawing/scriptPoints.h"
#include "macro/inGui.h"

#include <QPointer>

// Menus belong to the GUI thread. The window may go meanwhile.
template <typename Work>
static bool whileOpen(mainWindow* window, Work work) {
    // The window is watched from here on and tested just before the work; if it has gone, the
    // result is false. The work is held by reference, so inGui() has to finish it before it
    // returns.
    return inGui([&, still = QPointer(window)] { return still && work(); });
}

static QString plain(const QAction* entry) { return entry->text().remove('&').remove("..."); }

// Told is only what the user changes at the window: its macros, and those that set keys, do the same at each start.
void mainWindow::takeKey(QAction* owner) {
    const bool isByUser = !workForOthers && !scriptWork::isUnderWay();
    const QKeySequence key = owner->shortcut();
    QList<QAction*> others;
    for (const auto& entry : actions) others << entry.data();
    for (macroMenuEntry* m = macroList; m; m = m->next) others << m->action;
    for (QAction* other : others) {
        // Without the test for an empty key, entries that have no key would count as rivals.
        if (!other || other == owner || key.isEmpty() || other->shortcut() != key) continue;
        other->setShortcut({});
        auto* command = qobject_cast<action_*>(other);
        // A key that a macro takes is remembered together with its loser, so the user is told of
        // it at most once, and not while the window is hidden.
        if (!qobject_cast<action_*>(owner)) {
            const std::pair taken(QPointer<QAction>(other), key);
            const bool isKnown = keysOfMacros.contains(taken);
            if (!isKnown) keysOfMacros.append(taken);
            if (isKnown || !isVisible()) continue;
        } else if (command && command->topic) {
            shortKeyToolButton::newShortcuts[command->topic] = "";
        }
        if (isByUser)
            messages->tell(tr("The key %1 runs \"%2\" now, no longer \"%3\".")
                               .arg(key.toString(QKeySequence::NativeText), plain(owner), plain(other)));
    }
    action_::shareKeys(*this);
}

static action_* findEntry(const mainWindow* window, const std::function<bool(action_*)>& matches) {
    for (const auto& entry : window->actions)
        if (auto* command = qobject_cast<action_*>(entry.data()); command && matches(command)) return command;
    // With null, setKey() returns false.
    return nullptr;
}

bool mainWindow::setKey(QAction* entry, const QString& key) {
    auto* command = qobject_cast<action_*>(entry);
    if (!command) return false;
    // takeKey() reads the key from the entry, so it has to be set first.
    command->setShortcut(QKeySequence::fromString(key, QKeySequence::PortableText));
    if (command->topic) shortKeyToolButton::newShortcuts[command->topic] = key;
    takeKey(command);
    return true;
}

bool mainWindow::setShortcut(int function, QString key) {
    return whileOpen(this, [&] {
        catalogueRow row(this, function);
        if (row.receiver == "NULL") return false;  // no such command
        return setKey(findEntry(this, [&](action_* a) { return a->topic == row.topic; }), key);
    });
}

bool mainWindow::setShortcut(QString function, QString key) {
    // The whole text has to match: "Open" doesn't find "&Open...".
    return whileOpen(this,
                     [&] { return setKey(findEntry(this, [&](action_* a) { return a->text() == function; }), key); });
}
