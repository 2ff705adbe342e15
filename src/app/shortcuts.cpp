#include "app/action_.h"
#include "app/catalogueRow.h"
#include "app/mainWindow.h"
#include "app/widgets/shortKeyToolButton.h"

// Menus belong to the GUI thread. It never waits for a worker without serving such calls, and a window that goes
// releases them.
template <typename Work>
static bool onGuiThread(mainWindow* window, Work work) {
    if (QThread::currentThread() == window->thread()) return work();
    bool result = false;
    QMetaObject::invokeMethod(
        window, [&] { result = work(); }, Qt::BlockingQueuedConnection);
    return result;
}

static bool setKey(QAction* entry, helpText topic, const QString& key) {
    if (!entry) return false;
    entry->setShortcut(QKeySequence::fromString(key, QKeySequence::PortableText));
    if (topic) shortKeyToolButton::newShortcuts[topic] = key;
    return true;
}

static action_* findEntry(const mainWindow* window, const std::function<bool(action_*)>& matches) {
    for (const auto& entry : window->actions)
        if (auto* command = qobject_cast<action_*>(entry.data()); command && matches(command)) return command;
    return nullptr;
}

bool mainWindow::setShortcut(int function, QString key) {
    return onGuiThread(this, [&] {
        catalogueRow row(this, function);
        if (row.receiver == "NULL") return false;  // no such command
        return setKey(findEntry(this, [&](action_* a) { return a->topic == row.topic; }), row.topic, key);
    });
}

bool mainWindow::setShortcut(QString function, QString key) {
    return onGuiThread(this, [&] {
        action_* entry = findEntry(this, [&](action_* a) { return a->text() == function; });
        return setKey(entry, entry ? entry->topic : helpText(0), key);
    });
}
