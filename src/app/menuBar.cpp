#include "app/action_.h"
#include "app/catalogueRow.h"
#include "app/commands.h"
#include "app/lastOpen.h"
#include "app/mainWindow.h"
#include "app/menus.h"
#include "app/mouseHelp.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

// Numbers in menu lists that are no commands.
enum menuCode { recentFiles = 12000, debugMenu = 12002, releaseNotesEntry = 12003, searchEntry = 12004 };

static bool isSubMenuCount(int id) { return id > 0 && id < 50; }

// The naming number and count entries that belong to a submenu; fewer when the list ends first.
static QList<int> takeSubMenu(QList<int>* list, int count) {
    QList<int> part = list->mid(0, count + 1);
    list->remove(0, part.size());
    return part;
}

QString mainWindow::menuPath(QString name) const { return "Main" + windowKind + '/' + name; }

QMenu* mainWindow::addTopMenu(QString name, QAction* before) {
    QMenu* menu = menus::addMenu(rootMenu, &name, &menuList, this);
    topMenus << menu;
    menuCount++;
    menu->setTitle('&' + name);
    menuBar()->insertMenu(before, menu);
    return menu;
}

void mainWindow::addMenu(QString name, QList<int> list) {
    QMenu* menu;
    if (name.isEmpty()) {
        menu = topMenus.value(list.value(0, -1));
        name = tr("Layer");
    } else {
        int place = menuCount + list.value(0);
        QMenu* next = place < menuCount ? topMenus.value(place).data() : nullptr;
        menu = addTopMenu(name, next ? next->menuAction() : nullptr);
        mainMenu->addMenu(menu);
    }
    if (!menu) return;

    while (!list.isEmpty()) {
        int id = list.takeFirst();
        if (isSubMenuCount(id)) {
            addSubMenu(takeSubMenu(&list, id), menuPath(name), menu);
        } else if (id >= 0) {
            addMenuEntry(id, menu);
        }
    }
    action_::shareKeys(*this);
}

void mainWindow::addMenuEntry(int id, QMenu* menu) {
    switch (id) {
        case 0:
            menu->addSeparator();
            break;
        case recentFiles:
            menu->addSeparator();
            lastFiles = windowKind == "schematic"
                            ? new lastOpen(menu, this, 20, SLOT(openGui(QString)))
                            : new lastOpen(menu, this, windowKind == "textedit" ? 40 : 0, SLOT(open(QString)));
            connect(this, SIGNAL(lastFilesAdd(QString)), lastFiles, SLOT(add(QString)), Qt::QueuedConnection);
            break;
        case debugMenu:
            if (razive::debug) addDebugMenu(menu);
            break;
        case releaseNotesEntry: {
            QAction* entry = addEntry(menu, new action_(menu, "&Release Notes...", this, SLOT(releaseNotes()), {}, {}));
            if (setup::showMenuIcons) entry->setIcon(QIcon(":/icons/releasenotesicon.png"));
            entry->setWhatsThis("Release Notes for 20140405");
            break;
        }
        case searchEntry: {
            QAction* entry = addEntry(menu, new QAction('&' + tr("Search"), menu));
            if (setup::showMenuIcons) entry->setIcon(QIcon(":/icons/searchicon.png"));
            connect(entry, &QAction::triggered, this, [this] {
                if (auto* dock = findChild<mouseHelp*>()) dock->search();
            });
            break;
        }
        default:
            addCommand(id, menu);
    }
}

void mainWindow::addDebugMenu(QMenu* menu) {
    menu->addSeparator();
    QString name = "Debug", utilities = menuPath("Utilities");
    QMenu* debug = menus::addMenu(menus::findMenu(&utilities, menuList), &name, &menuList, this);
    debug->setTitle(tr("Debug"));
    menu->addMenu(debug);
    addEntry(debug, new action_(debug, tr("Debug On/Off"), this, SLOT(debugOnOff()), {}, {}));
    addEntry(debug, new action_(debug, tr("Clean"), this, SLOT(cleanElements()), {}, {}));
    menu->addSeparator();
}

QAction* mainWindow::addEntry(QWidget* menu, QAction* entry) {
    actions << entry;
    actionCount++;
    menu->addAction(entry);
    return entry;
}

// One entry serves all menus of the window: two with one key would both be dead.
QAction* mainWindow::addCommand(int id, QWidget* menu) {
    catalogueRow row(this, id);
    for (const auto& entry : actions) {
        auto* known = qobject_cast<action_*>(entry.data());
        if (!known || row.receiver == "NULL" || known->topic != row.topic || menu->actions().contains(known)) continue;
        menu->addAction(known);
        return known;
    }
    QKeySequence key = windowKind == "textedit" ? getNoNativeShortKey(row.topic) : row.key;
    QAction* entry =
        addEntry(menu, new action_(menu, '&' + row.menuText, getReceiver(row.receiver), row.slot, row.topic, key));
    if (id == commands::undo) entry->setEnabled(canUndo);
    if (id == commands::redo) entry->setEnabled(canRedo);
    if (id == commands::pdeselect) {  // the key Delete, which does one thing however long it is held
        entry->installEventFilter(this);
        entry->setAutoRepeat(false);
    }
    return entry;
}

// Scripts call a menu by the name that it shows, or by the English one: those work in every language. A name may have a
// slash in it.
static menus* findBelow(const QString& parent, const QString& path, menus* all) {
    for (qsizetype end = path.size(); end > 0; end = path.lastIndexOf('/', end - 1)) {
        const QString name = path.left(end), rest = path.mid(end + 1);
        for (const QString& shown : {name, mainWindow::tr(name.toUtf8().constData())}) {
            QString full = parent + '/' + shown;
            menus* node = menus::findMenu(&full, all);
            if (node && !rest.isEmpty()) node = findBelow(full, rest, all);
            if (node && node->menu) return node;
        }
    }
    return nullptr;
}

QMenu* mainWindow::getMenu(QString path) {
    const QString root = "Main" + windowKind;
    if (const menus* node = findBelow(root, path, menuList)) return node->menu;

    qsizetype slash = path.lastIndexOf('/');
    if (slash < 0) return addTopMenu(path, nullptr);

    QString name = path.mid(slash + 1);
    const QString above = path.left(slash);
    if (!above.isEmpty()) getMenu(above);
    menus* parent = findBelow(root, above, menuList);
    QMenu* menu = menus::addMenu(parent, &name, &menuList, this);
    menu->setTitle(name);
    if (parent && parent->menu) parent->menu->addMenu(menu);
    return menu;
}

// Submenus that have a title of their own; without an icon here they take their first command's.
struct category {
    int id;
    const char* title;
    const char* icon = nullptr;
};
static constexpr category categories[] = {
    {commands::cellFromList, QT_TRANSLATE_NOOP("mainWindow", "Cell Tools")},
    {commands::spiral, QT_TRANSLATE_NOOP("mainWindow", "Circular Utilities")},
    {commands::removeSmallEdges, QT_TRANSLATE_NOOP("mainWindow", "Shape Utilities")},
    {commands::sizeadjust, QT_TRANSLATE_NOOP("mainWindow", "Adjust Utilities")},
    {commands::ruler, QT_TRANSLATE_NOOP("mainWindow", "Measurement Tools")},
    {commands::bMinusA, QT_TRANSLATE_NOOP("mainWindow", "Boolean Tools")},
    {commands::snapToGrid, QT_TRANSLATE_NOOP("mainWindow", "Snapping")},
    {commands::convertToPolygon, QT_TRANSLATE_NOOP("mainWindow", "Convert Utilities")},
    {commands::minimumDistance, QT_TRANSLATE_NOOP("mainWindow", "DRC Tools")},
    {commands::startMacroRecording, QT_TRANSLATE_NOOP("mainWindow", "Macros"), ":/macroIcon"},
    {commands::generateTechnologyMacro, QT_TRANSLATE_NOOP("mainWindow", "Technology")},
    {commands::copyCurrentCell, QT_TRANSLATE_NOOP("mainWindow", "Global Tools")},
    {commands::alignToCenter, QT_TRANSLATE_NOOP("mainWindow", "Align Utilities")},
    {commands::clipboardCopy, QT_TRANSLATE_NOOP("mainWindow", "Clipboard")},
    {commands::renderAll, QT_TRANSLATE_NOOP("mainWindow", "3D View")},
    {commands::code39, QT_TRANSLATE_NOOP("mainWindow", "Barcodes")},
    {commands::setActiveLayer, QT_TRANSLATE_NOOP("mainWindow", "Layer Shortkeys")},
    {commands::layerVisibilityToggle, QT_TRANSLATE_NOOP("mainWindow", "Layer Setup")},
    {13000, QT_TRANSLATE_NOOP("mainWindow", "Special Select"), ":/icons/specialselecticon.png"},
    {13001, QT_TRANSLATE_NOOP("mainWindow", "Netlist Tools"), ":/icons/netlisticon.png"},
    {13002, QT_TRANSLATE_NOOP("mainWindow", "Misc"), ":/miscIcon"},
    {13003, QT_TRANSLATE_NOOP("mainWindow", "Fine Select"), ":/icons/pselecticon.png"},
    {13004, QT_TRANSLATE_NOOP("mainWindow", "Edit In Place"), ":/icons/cellicon.png"},
    {13005, QT_TRANSLATE_NOOP("mainWindow", "Shortcuts")},
    {13006, QT_TRANSLATE_NOOP("mainWindow", "Navigation Shortcuts")},
    {13007, QT_TRANSLATE_NOOP("mainWindow", "Group Shortcuts")},
    {13008, QT_TRANSLATE_NOOP("mainWindow", "Draw Shortcuts")},
    {13009, QT_TRANSLATE_NOOP("mainWindow", "Zoom Shortcuts")},
    {13010, QT_TRANSLATE_NOOP("mainWindow", "Grid Shortcuts")},
    {13011, QT_TRANSLATE_NOOP("mainWindow", "Shape Checks"), ":/icons/drcnoelementicon.png"},
    {13012, QT_TRANSLATE_NOOP("mainWindow", "Import/Export"), ":/icons/netlistloadicon.png"},
};
static constexpr int openAccessTools = commands::aboutOpenAccess;  // a name, the same in every language

void mainWindow::addSubMenu(QList<int> list, QString parentPath, QMenu* parent) {
    if (list.isEmpty()) return;
    int first = list.takeFirst();
    catalogueRow row(this, first);
    QString name = first == openAccessTools ? "OpenAccess" : row.menuText;
    QIcon icon = row.icon;
    for (const category& c : categories) {
        if (c.id != first) continue;
        name = tr(c.title);
        if (c.icon) icon = QIcon(c.icon);
    }

    QMenu* menu = menus::addMenu(menus::findMenu(&parentPath, menuList), &name, &menuList, this);
    menu->setTitle('&' + name);
    menu->setWhatsThis(getWhatsthis(row.topic));
    if (setup::showMenuIcons) menu->setIcon(icon);
    parent->addMenu(menu);

    while (!list.isEmpty()) {
        int id = list.takeFirst();
        if (id == 0) {
            menu->addSeparator();
        } else if (isSubMenuCount(id)) {
            addSubMenu(takeSubMenu(&list, id), parentPath + '/' + name, menu);
        } else if (id > 0) {
            addCommand(id, menu);
        }
    }
}
