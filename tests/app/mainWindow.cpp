/*
 * Builds main windows from lists of command numbers and checks their toolbars, menus, short keys,
 * recent files and macro entries. The window class below is the receiver of every command and
 * notes which of its slots ran, so a click or key can be followed from the entry to its effect.
 * Changed short keys, recent files and the macro folder are kept outside the windows and reach
 * later ones too. The tests that change them therefore start by clearing or setting them.
 */
#include "app/mainWindow.h"

#include "app/action_.h"
#include "app/commands.h"
#include "app/lastOpen.h"
#include "app/macroMenuEntry.h"
#include "app/menus.h"
#include "app/widgets/multiToolButton.h"
#include "app/widgets/singleToolButton.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <QLoggingCategory>
#include <QMenuBar>
#include <QStatusBar>
#include <QTemporaryDir>
#include <QTest>
#include <QThread>

// A window whose every command runs on itself.
class window : public mainWindow {
    Q_OBJECT
 public:
    explicit window(QString kind = QString()) {
        QLoggingCategory::setFilterRules("qt.core.qobject.connect=false");  // most commands' slots are missing here
        windowKind = kind;
        // The root's name is the first part of each path, and menu() below puts the same one in
        // front.
        rootMenu->name = "Main" + kind;
    }
    QObject* getReceiver(QString) override { return this; }
    void macroStart(QString file, QString) override { started = file; }

    QStringList done;
    QString started, opened;

    // Takes its path by value, since it is extended here and findMenu() gets its address. Null
    // means that there is no such menu.
    QMenu* menu(QString path) {
        path = "Main" + windowKind + '/' + path;
        menus* node = menus::findMenu(&path, menuList);
        return node ? node->menu.data() : nullptr;
    }
    QString texts(QString path) {
        QStringList result;
        // Keeps a menu that doesn't exist apart from one without entries, which gives an empty
        // text.
        if (!menu(path)) return "missing";
        for (QAction* a : menu(path)->actions()) result << (a->isSeparator() ? "-" : a->text());
        return result.join('|');
    }
    QString menuBarTexts() {
        QStringList result;
        for (QAction* a : menuBar()->actions()) result << a->text();
        return result.join('|');
    }

 signals:
    void lastFilesAdd(QString file);

 public slots:
    void setBoxMode() { done << "box"; }
    void setPathMode() { done << "path"; }
    void open(QString file) { opened = file; }
};

TEST(mainWindow, buildsToolbarsFromCommandNumbers) {
    window w;
    w.addToolbar("Draw", {1000, 0, 1052, 1053, 2, 10000, 1000, 1001, 1, 1080, 1193, 3, 10001}, false);
    // The five places belong to 1000, 1052, 1053, 1080 and 1193. The 1000 and 1001 after 10000 go
    // into a group button and take none. 1080 has a place but no button, so code that walks
    // through toolButtons must expect a null.
    ASSERT_EQ(w.toolButtonCount, 5);
    EXPECT_TRUE(w.toolbars[0]->isHidden());
    w.toolButtons[0]->click();
    EXPECT_EQ(w.done, QStringList("box"));

    EXPECT_FALSE(w.toolButtons[1]->isEnabled());
    w.undoEnable(true);
    EXPECT_TRUE(w.toolButtons[1]->isEnabled());
    EXPECT_FALSE(w.toolButtons[3]) << "a snap toggle is left to the window";

    multiToolButton* group = w.multiToolButtons[0];
    group->click();
    // The group's first click has run its second command, path; activated() picks by index, and 0
    // is box.
    group->activated(0);
    EXPECT_EQ(w.done, QStringList({"box", "path", "box"}));
    // Neither -1 nor 17 is an index in a group of two, and a click then has to do nothing.
    group->set(-1);
    group->click();
    group->set(17);
    group->click();
    EXPECT_EQ(w.done.size(), 3) << "nothing is current";
    EXPECT_EQ(w.multiToolButtonCount, 2) << "an incomplete group ends with the list";
}

TEST(mainWindow, modeButtonsFollowTheMode) {
    window w;
    w.addToolbar("Draw", {1000, 1001, 1193, 1, 10000, 1000, 0}, true);
    // One digit for each button in the order of the list, then one for the group. So "1001" means
    // that Box is checked both as a button of its own and in the group.
    auto checked = [&] {
        QString result;
        for (auto& b : w.toolButtons) result += b->isChecked() ? '1' : '0';
        return result + (w.multiToolButtons[0]->isChecked() ? '1' : '0');
    };
    QList<QPoint> modes;
    QObject::connect(&w, &mainWindow::newMode, [&](int a, int b) { modes << QPoint(a, b); });
    w.setNewMode(100);
    EXPECT_EQ(checked(), "1001");
    w.toolButtons[0]->click();
    // The click has switched the checkable button off. The mode is still 100, so setting it again
    // must not stop at finding no change.
    w.setNewMode(100);
    EXPECT_EQ(checked(), "1001") << "clicking the current mode's button must not uncheck it for good";
    w.setNewMode(150);
    EXPECT_EQ(checked(), "0100");
    w.setNewMode(700);
    EXPECT_EQ(checked(), "0000");
    // The signal gives the old mode and the new one; before the first there is -1.
    EXPECT_EQ(modes[0], QPoint(-1, 100));
}

TEST(mainWindow, buildsMenusFromCommandNumbers) {
    window w;
    for (const char* name : {"Layer", "Two", "Three"}) w.addMenu(name, {});
    // The -3 puts the menu before the last three. The -9 below is more than there are menus, and
    // End goes to the end.
    w.addMenu("Front", {-3, 1000});
    w.addMenu("End", {-9, 0, 6, 1065, 1065, 3, 13009, 1039, 1040, 1041, 1069, 4});
    EXPECT_EQ(w.menuBarTexts(), "&Front|&Layer|&Two|&Three|&End");
    EXPECT_EQ(w.mainMenu->actions().size(), 5);
    EXPECT_EQ(w.texts("End"), "-|&Adjust Utilities|&");

    // Adds to menus that are already there: Layer and End/Adjust Utilities get more entries.
    w.addMenu("", {0, 1189, 4, 2002, 2001, 1, 13005, 1037});
    EXPECT_EQ(w.texts("End/Adjust Utilities"), "&Sizeadjust...|&Zoom Shortcuts");
    EXPECT_EQ(w.texts("Layer"), "-|&Layer Manager...|&Layer Setup");
    EXPECT_EQ(w.texts("Layer/Layer Setup"), "&Set Active Layer|&Shortcuts");
    w.addMenu("", {77, 1000});  // no such menu
    w.addMenu("", {});

    EXPECT_EQ(w.getMenu("Two"), w.menu("Two"));
    QMenu* sub = w.getMenu("Two/New");
    // getMenu() creates what is missing on the path and finds it the next time, so a script can
    // ask twice without getting two menus. A new menu at the top goes to the end of the bar.
    EXPECT_EQ(w.getMenu("Two/New"), sub);
    EXPECT_EQ(w.texts("Two"), "New");
    sub = w.getMenu("Mine/More/New");
    EXPECT_EQ(w.getMenu("Mine/More/New"), sub);
    EXPECT_EQ(w.menuBar()->actions().last()->text(), "&Mine");
    EXPECT_EQ(w.texts("Mine") + w.texts("Mine/More"), "MoreNew");
    w.getMenu("Last");
    EXPECT_EQ(w.menuBar()->actions().last()->text(), "&Last");
}

TEST(mainWindow, aScriptMayClearAMenu) {
    window w;
    w.addMenu("Draw", {1000, 1001});
    // clear() deletes the entries that belong only to this menu, while the window still knows
    // their commands. setShortcut() has to notice that and refuse.
    w.getMenu("Draw")->clear();
    EXPECT_FALSE(w.setShortcut(1000, "F3"));
}

TEST(mainWindow, commandsTakeNewShortKeys) {
    // This table is shared by all windows and hands changed keys to those built later, so it is
    // cleared before and after.
    shortKeyToolButton::newShortcuts.clear();
    window w;
    w.addMenu("Draw", {1000, 1001, 1046, 12003});
    EXPECT_TRUE(w.setShortcut(1000, "Ctrl+K"));
    EXPECT_EQ(w.actions[0]->shortcut(), QKeySequence("Ctrl+K"));
    EXPECT_FALSE(w.setShortcut(1069, "F3")) << "not a command";
    EXPECT_FALSE(w.setShortcut(1002, "F3")) << "not in this window";
    // An entry is found by its exact text, with the & that marks its letter.
    EXPECT_FALSE(w.setShortcut("Path", "F3"));
    EXPECT_TRUE(w.setShortcut("&Path", ""));
    EXPECT_TRUE(w.setShortcut("&Release Notes...", "F3"));

    window later;
    later.addMenu("Draw", {1000, 1001, 12003});
    // The key was given in the other window and comes from the shared table when this menu is
    // built.
    EXPECT_EQ(later.actions[0]->shortcut(), QKeySequence("Ctrl+K"));
    EXPECT_TRUE(later.actions[1]->shortcut().isEmpty());
    EXPECT_TRUE(later.actions[2]->shortcut().isEmpty()) << "entries without a topic share nothing";

    bool changed = false;
    // Entries may be changed in the GUI thread only. Events are handled until the worker is done,
    // so a call that is passed on to this thread can run; a bare wait() would keep it from
    // running.
    QThread* worker = QThread::create([&] { changed = w.setShortcut(1001, "F4"); });
    worker->start();
    while (!worker->isFinished()) QCoreApplication::processEvents();
    delete worker;
    EXPECT_TRUE(changed);
    EXPECT_EQ(w.actions[1]->shortcut(), QKeySequence("F4"));
    shortKeyToolButton::newShortcuts.clear();
}

// A second entry with the same key would make both dead, and a second button would stay as it began.
TEST(mainWindow, commandsMayStandInSeveralPlaces) {
    shortKeyToolButton::newShortcuts.clear();
    window w;
    // Set before there is any entry or button for undo, so those made later have to begin in the
    // remembered state.
    w.undoEnable(true);
    w.addMenu("Draw", {1000, 1052});
    w.addMenu("Mine", {1000, 1052});
    w.addToolbar("Mine", {1052, 1052}, true);
    // Both menus hold the same action objects, not copies. Enabling and short key therefore can't
    // differ between them.
    EXPECT_EQ(w.menu("Draw")->actions(), w.menu("Mine")->actions());
    const auto possible = [&] {
        return QList<bool>(
            {w.menu("Mine")->actions()[1]->isEnabled(), w.toolButtons[0]->isEnabled(), w.toolButtons[1]->isEnabled()});
    };
    EXPECT_EQ(possible(), QList<bool>({true, true, true}));
    w.undoEnable(false);
    EXPECT_EQ(possible(), QList<bool>({false, false, false}));
}

TEST(mainWindow, aKeyRunsTheCommandThatGotItLast) {
    shortKeyToolButton::newShortcuts.clear();
    window w;
    w.addMenu("Draw", {1000, 1001});
    // B belonged to Box. Path gets it, Box is left without a key, and the status bar tells which
    // command lost it.
    EXPECT_TRUE(w.setShortcut(1001, "B"));
    EXPECT_TRUE(w.actions[0]->shortcut().isEmpty());
    EXPECT_EQ(w.actions[1]->shortcut(), QKeySequence("B"));
    EXPECT_TRUE(w.statusBar()->currentMessage().contains("Box"));
    shortKeyToolButton::newShortcuts.clear();
}

TEST(mainWindow, undoHasAnotherKeyWhileThatIsFree) {
    shortKeyToolButton::newShortcuts.clear();
    window w;
    w.addMenu("Draw", {1000, 1052});
    const auto keys = [&] { return QKeySequence::listToString(w.actions[1]->shortcuts()); };
    EXPECT_EQ(keys(), "F6; Ctrl+Z");
    // Each step builds on the one before. Box takes Ctrl+Z, and undo keeps only F6; Box returns to
    // B, and Ctrl+Z comes back by itself. As the chosen key of undo it is listed once, and after U
    // is chosen it is the second key again.
    for (const auto& [command, key, expected] : {std::tuple(1000, "Ctrl+Z", "F6"),
                                                 {1000, "B", "F6; Ctrl+Z"},
                                                 {1052, "Ctrl+Z", "Ctrl+Z"},
                                                 {1052, "U", "U; Ctrl+Z"}}) {
        w.setShortcut(command, key);
        EXPECT_EQ(keys(), expected) << command << key;
    }
    shortKeyToolButton::newShortcuts.clear();
}

TEST(mainWindow, commandsHaveTheKeysOfOtherProgramsWhereTheseAreFree) {
    window w;
    w.addMenu("File", {commands::save, commands::openFile, commands::print, commands::selectAll});
    const auto keys = [&] {
        QStringList all;
        for (int i = 0; i < 4; i++) all += QKeySequence::listToString(w.actions[i]->shortcuts());
        return all.join(", ");
    };
    EXPECT_EQ(keys(), "S; Ctrl+S, O; Ctrl+O, Shift+Print; Ctrl+P, Shift+Backspace; Ctrl+A");
    // The new entry needs Ctrl+S, so save gives up its second key and keeps S.
    w.addMenu("Draw", {commands::convertToMesh});
    EXPECT_TRUE(keys().startsWith("S, O; Ctrl+O"));
    // The script sets its key through Qt alone, so the window doesn't hear of it. It finds out at
    // the ShortcutOverride, which Qt sends before it looks for a matching entry, and can still
    // give up Ctrl+O in time.
    w.getMenu("Mine")->addAction("of a script")->setShortcut(QKeySequence("Ctrl+O"));
    QKeyEvent pressed(QEvent::ShortcutOverride, Qt::Key_O, Qt::ControlModifier);
    QApplication::sendEvent(&w, &pressed);
    EXPECT_TRUE(keys().startsWith("S, O, "));
}

// French, Belgian and Czech keyboards write digits with Shift.
TEST(mainWindow, aKeyInTheRowOfDigitsRunsWhatItWritesElseItsDigit) {
    window w;
    for (const char* key : {"1", "Shift+1", "Ctrl+1", "6", "-", "7"}) {
        QAction* entry = w.getMenu("Mine")->addAction(key);
        entry->setShortcut(QKeySequence(key));
        QObject::connect(entry, &QAction::triggered, [&w, key] { w.done << key; });
    }
    const struct {
        int key;
        Qt::KeyboardModifiers modifiers;
        // The scan code of the key; for the row of digits the digit is this less 9, so 10 is 1, 15
        // is 6 and 16 is 7. At 15 the key writes a minus, which has an entry and wins over the 6.
        // At 16 è has none, so 7 runs; the same letter at 34 is outside the row and runs nothing.
        quint32 place;
        const char* runs;  // by this window; Qt runs others
    } presses[] = {
        {Qt::Key_Ampersand, {}, 10, "1"},
        {Qt::Key_1, Qt::ShiftModifier, 10, "Shift+1"},
        {Qt::Key_Ampersand, Qt::ControlModifier, 10, "Ctrl+1"},
        {Qt::Key_Minus, {}, 15, "-"},
        {Qt::Key_Egrave, {}, 16, "7"},
        {Qt::Key_Egrave, {}, 34, ""},
        {Qt::Key_QuoteLeft, Qt::GroupSwitchModifier, 16, ""},
        {Qt::Key_Ampersand, Qt::ShiftModifier, 16, ""},
        {Qt::Key_1, {}, 10, ""},
        {Qt::Key_1, Qt::KeypadModifier, 87, ""},
    };
    // Nothing else happens between the presses: a busy window gets several at once.
    const auto runs = [&w](int key, Qt::KeyboardModifiers modifiers, quint32 place) {
        QKeyEvent pressed(QEvent::ShortcutOverride, key, modifiers, place, 0, 0);
        // A new event counts as accepted. Ignoring it first shows afterwards whether the window
        // has claimed the key.
        pressed.ignore();
        QApplication::sendEvent(&w, &pressed);
        // The override only claims the key; the command runs with the key press that follows.
        EXPECT_TRUE(w.done.isEmpty()) << "a dialog would open inside the event";
        QKeyEvent goesOn(QEvent::KeyPress, key, modifiers, place, 0, 0);
        QSpontaneKeyEvent::setSpontaneous(&goesOn);  // Qt looks for the entries of others a second time
        // notify() is called directly because sendEvent() would clear the spontaneous mark set
        // above.
        qApp->notify(&w, &goesOn);
        EXPECT_EQ(goesOn.isAccepted(), pressed.isAccepted()) << "a list with the keyboard would jump to that letter";
        return std::exchange(w.done, {}).join(' ');
    };
    for (const auto& p : presses) EXPECT_EQ(runs(p.key, p.modifiers, p.place), p.runs) << p.key;
    w.getMenu("Mine")->popup({});
    EXPECT_EQ(runs(Qt::Key_1, Qt::ShiftModifier, 10), "") << "an open menu has the keyboard";
}

TEST(mainWindow, keepsRecentFilesForEachKindOfWindow) {
    // The list is kept in the settings, so entries of earlier runs would show up here.
    QSettings().clear();
    window first, second, text("textedit");
    for (window* w : {&first, &second, &text}) w->addMenu("File", {12000});
    for (int i = 0; i < 10; i++) first.lastFiles->add(QString("/a/%1").arg(i));
    second.lastFiles->add("/b/R&D");
    first.lastFiles->add("/a/5");
    // Neither of these may get into the list.
    for (const char* nothingToOpen : {"", "lib1.oa"}) first.lastFiles->add(nothingToOpen);
    text.lastFiles->update();

    QStringList visible;
    for (QAction* a : first.menu("File")->actions())
        if (a->isVisible() && !a->isSeparator()) visible << a->text();
    // Nine files are kept, the newest first. Adding /a/5 again moves it to the front instead of
    // listing it twice, and /a/0 and /a/1 have dropped out. The file added in the second window
    // shows here too, with its & doubled so that the menu doesn't take it for a mark.
    EXPECT_EQ(visible, QStringList({"/a/5", "/b/R&&D", "/a/9", "/a/8", "/a/7", "/a/6", "/a/4", "/a/3", "/a/2"}));
    first.menu("File")->actions().last()->trigger();
    // The path itself has to be opened, not the text of the entry.
    EXPECT_EQ(first.opened, "/a/2");
    EXPECT_FALSE(text.menu("File")->actions().last()->isVisible());
    EXPECT_EQ(QSettings().value("lastOpen/1"), "/a/5");
}

static void write(const QString& path, const QByteArray& text) {
    QDir().mkpath(QFileInfo(path).path());
    QFile file(path);
    // ASSERT_TRUE leaves only this function, which has to return void for it; the test itself goes
    // on.
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(text);
}

TEST(mainWindow, showsTheMacroFolderInItsMenus) {
    QTemporaryDir folder;
    auto macroFile = [&](const QString& path, const QByteArray& name) {
        write(folder.filePath(path), "#!razive\n#name=" + name + "\n#help=h\n#shortcut=Ctrl+9\n");
    };
    macroFile("top", "Top");
    macroFile("lib/Draw/b", "B");
    macroFile("lib/Draw/a", "A");
    // This name ending in ~ and the text without a macro's first line must not become entries.
    macroFile("lib/Draw/old~", "Old");
    macroFile("lib/Utilities/New/deep", "Deep");
    macroFile("callback/x", "X");
    macroFile("schematic/s", "S");
    write(folder.filePath("lib/Draw/text"), "no macro");
    // The link leads back to a folder above it, so a search that follows it blindly would never
    // end.
    QFile::link(folder.filePath("lib"), folder.filePath("lib/Draw/loop"));
    setup::macroDirectory = folder.path();

    window w;
    w.addMenu("Draw", {1000});
    w.addMenu("Help", {});
    w.addMacros();
    // The macros stand in the order of their file names although b was written first, and after
    // the command that was already there.
    EXPECT_EQ(w.texts("Draw"), "&Box|A|B");
    EXPECT_EQ(w.texts("Utilities/New"), "Deep");
    // Utilities is new and goes before Help, which stays last.
    EXPECT_EQ(w.menuBarTexts(), "&Draw|Utilities|&Help");
    w.menu("Draw")->actions().last()->trigger();
    EXPECT_EQ(w.started, folder.filePath("lib/Draw/b"));

    QFile::remove(folder.filePath("lib/Draw/a"));
    // Reads the folder again: the entry of the removed file goes, and the command stays.
    w.updateMacros();
    EXPECT_EQ(w.texts("Draw"), "&Box|B");

    window schematic("schematic");
    schematic.addMacros();
    // A window of this kind shows the macros of the folder with its name; the window above shows
    // none of them.
    EXPECT_EQ(schematic.mainMenu->actions().first()->text(), "S");

    setup::macroDirectory = "";
    w.updateMacros();
    EXPECT_FALSE(w.macroList);
}

TEST(mainWindow, showsItselfFromAnyThread) {
    window w;
    QThread* worker = QThread::create([&] { w.doShow(); });
    worker->start();
    // No events are handled while this waits, so doShow() must return without waiting for the GUI
    // thread. The window appears only when that thread handles its events again.
    worker->wait();
    delete worker;
    EXPECT_FALSE(w.isVisible());
    QCoreApplication::processEvents();
    EXPECT_TRUE(w.isVisible());
}

#include "mainWindow.moc"
