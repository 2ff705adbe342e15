/*
 * Fills the menus and toolbars of the editor window, with a default set and with entries that
 * callers describe as text. Such a text goes through commands(), which turns the parts between
 * semicolons into the numbers that addMenu() and addToolbar() take. Calls from other threads are
 * passed on to the GUI thread first, where the same method runs again and does the work.
 */
#include "app/commands.h"
#include "app/catalogueRow.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

static constexpr int recentFiles = 12000, releaseNotesEntry = 12003;

void textEdit::setDefaultGui() {
    addMenu(tr("File"), {commands::newWindow, commands::openFile, commands::save, commands::saveAs,
                         commands::textSaveAll, commands::textClose, commands::quit, 0, commands::textSearch,
                         commands::textSearchNext, commands::textReplace, recentFiles});
    addMenu(tr("Help"), {0, commands::help, releaseNotesEntry, 0, commands::whatsThis});
    addToolbar(tr("File Operations"), {commands::openFile, commands::save, commands::saveAs}, true);
    addSearchDock();
}

// What is neither a known name nor a number is a separator, 0.
QList<int> textEdit::commands(const QString& text, QHash<QString, int> names) {
    // The hash is a copy. A catalogue name that equals one the caller passed takes its place.
    for (int id : {commands::openFile, commands::save, commands::saveAs}) names.insert(catalogueRow(this, id).name, id);
    QList<int> list;
    // A known name goes before a number, and toInt() gives 0 for other words: "Last Opened;
    // 6003;;x" becomes 12000, 6003, 0, 0 when menuAdd() asks.
    for (const QString& part : text.split(';')) list << names.value(part.trimmed(), part.toInt());
    return list;
}

void textEdit::menuAdd(QString name, QString entries) {
    if (handOver([=, this] { menuAdd(name, entries); })) return;
    QList<int> list = commands(entries, {{"Last Opened", recentFiles}, {"Release Notes", releaseNotesEntry}});
    // "6003" becomes 0, 6003, while "-2;6003" stays as it is. A name in front counts as 0 here and
    // gets the separator too.
    if (entries.section(';', 0, 0).toInt() >= 0) list.prepend(0);  // a negative number places the menu
    addMenu(name, list);
}

void textEdit::toolBarAdd(QString name, QString buttons) {
    if (!onGuiThread()) {
        // Queued by hand because handOver() would wait. The lambda holds its own copies of the
        // texts, and Qt drops the call if the window is destroyed before it runs.
        QMetaObject::invokeMethod(
            this, [=, this] { toolBarAdd(name, buttons); }, Qt::QueuedConnection);
        return;
    }
    addToolbar(name, commands(buttons, {}), true);
}

static void showFirst(const QList<QPointer<QToolBar>>& toolbars, const QString& title, bool visible) {
    // A toolbar that has been deleted leaves a null QPointer behind. Of several with the same
    // title only the first is changed.
    for (const auto& toolbar : toolbars)
        if (toolbar && toolbar->windowTitle() == title) return toolbar->setVisible(visible);
}

void textEdit::showToolBar(QString title) {
    if (!handOver([=, this] { showToolBar(title); })) showFirst(toolbars, title, true);
}

void textEdit::hideToolBar(QString title) {
    if (!handOver([=, this] { hideToolBar(title); })) showFirst(toolbars, title, false);
}

void textEdit::spezialToolbar(int) {}

QObject* textEdit::getReceiver(QString name) {
    if (name == "drawing") return drawing;
    return this;
}
