#include "app/action_.h"
#include "app/macroMenuEntry.h"
#include "app/mainWindow.h"
#include "app/menus.h"
#include "macro/macro.h"
#include "setup/setup.h"

// By character code, as names are compared everywhere in the macro folder.
static QStringList sorted(QStringList names) {
    std::sort(names.begin(), names.end());
    return names;
}

static QStringList foldersIn(const QString& folder) {
    QStringList names = QDir(folder).entryList(QDir::Dirs | QDir::NoDotAndDotDot, QDir::Unsorted);
    names.removeIf([](const QString& name) { return name.startsWith('.'); });
    return sorted(names);
}

static QStringList filesIn(const QString& folder) {
    QStringList names = QDir(folder).entryList(QDir::Files, QDir::Unsorted);
    names.removeIf([](const QString& name) { return name.startsWith('.') || name.endsWith('~'); });
    return sorted(names);
}

// The first level of the macro folder tells which kind of window takes what lies below.
static bool servesWindow(const QString& group, const QString& windowKind) {
    if (group == "callback") return false;
    if (!windowKind.isEmpty()) return group.contains(windowKind);
    return !group.contains("schematic") && !group.contains("textedit");
}

void mainWindow::addMacros() {
    const QString root = setup::macroDirectory;
    if (root.isEmpty()) return;
    for (const QString& group : foldersIn(root)) {
        if (!servesWindow(group, windowKind)) continue;
        QString folder = root + '/' + group, title = "Main" + windowKind, none;
        addMacroTree(&folder, &title, &none);
    }
    if (!windowKind.isEmpty()) return;
    QString path = "Main/" + tr("Utilities") + '/' + tr("Macros");
    if (menus* node = menus::findMenu(&path, menuList)) addMacroFiles(root, node, false);
}

void mainWindow::addMacroTree(QString* folder, QString* title, QString* parentPath) {
    addMacroFolder(*folder, *title, *parentPath, {});
}

// outer holds the real paths of the folders above: a link back to one of them would never end.
void mainWindow::addMacroFolder(QString folder, QString title, QString parentPath, QStringList outer) {
    QString real = QFileInfo(folder).canonicalFilePath();
    if (real.isEmpty() || outer.contains(real)) return;
    outer << real;

    menus* node = macroFolderMenu(title, parentPath);
    QString path = node->name;
    for (const QString& name : foldersIn(folder)) addMacroFolder(folder + '/' + name, name, path, outer);
    addMacroFiles(folder, node, setup::showMenuIcons);
}

// The menu that a folder stands for, by its own or its translated name; a new one when there is none.
menus* mainWindow::macroFolderMenu(QString title, QString parentPath) {
    QString path = parentPath.isEmpty() ? title : parentPath + '/' + title;
    QString translated = parentPath + '/' + tr(title.toUtf8().constData());
    for (QString* p : {&path, &translated})
        if (menus* node = menus::findMenu(p, menuList); node && node->menu) return node;

    auto* node = new menus(nullptr, &path, &menuList, this);
    node->menu->setTitle(title);
    menus* parent = menus::findMenu(&parentPath, menuList);
    if (parent && parent->menu) parent->menu->addMenu(node->menu);
    if (parent == rootMenu) menuBar()->insertMenu(title == "Utilities" ? helpMenuAction() : nullptr, node->menu);
    return node;
}

QAction* mainWindow::helpMenuAction() const {
    for (int i = menuCount - 1; i > 0; i--)
        if (topMenus[i] && topMenus[i]->title() == '&' + tr("Help")) return topMenus[i]->menuAction();
    return nullptr;
}

void mainWindow::addMacroFiles(QString folder, menus* node, bool icons) {
    for (const QString& name : filesIn(folder)) addMacroFile(folder + '/' + name, node, icons);
}

void mainWindow::addMacroFile(QString file, menus* node, bool icon) {
    QString name = tr("Noname"), help = tr("No help available."), key;
    if (!node->menu || !macro::isMacro(&file, &name, &help, &key)) return;
    auto* entry = new macroMenuEntry(&file, &macroList, this, &name, &help, node);
    entry->action = node->menu->addAction(name, entry, &macroMenuEntry::start);
    if (icon) entry->action->setIcon(QIcon(":/macroIcon"));
    if (!key.isEmpty()) {
        entry->action->setShortcut(QKeySequence(key));
        addAction(entry->action);  // its menu may not hang in the menu bar, and the key works all the same
        takeKey(entry->action);
    }
    entry->action->setWhatsThis(help);
}

void mainWindow::updateMacros() {
    while (macroMenuEntry* entry = macroList) {
        macroList = entry->next;
        delete entry->action;
        delete entry;
    }
    for (const auto& [command, key] : keysOfMacros)
        if (command) command->setShortcut(key);
    addMacros();
    keysOfMacros.removeIf([](const auto& taken) { return !taken.first || !taken.first->shortcut().isEmpty(); });
    action_::shareKeys(*this);
}
