#pragma once

#include "app/helpWindow.h"

#include <QAction>
#include <QElapsedTimer>
#include <QList>
#include <QMainWindow>
#include <QMenu>
#include <QPointer>
#include <QToolBar>

class QPrinter;
class lastOpen;
class macroMenuEntry;
class menus;
class multiToolButton;
class singleToolButton;
class statusMessages;
class translationModule;

// The common base of the layout, schematic and text-editor windows: menus, toolbars and the Macros menu built from
// lists of command numbers, the editing mode that tool buttons follow, Undo and Redo, reports and Python text.
// A window destroys itself when it is closed.
class mainWindow : public QMainWindow, public helpWindow {
    Q_OBJECT

 public:
    mainWindow();
    ~mainWindow() override;

    static QThread* guiThread;  // the one that made the first window
    static bool onGuiThread();  // for code that may run elsewhere

    int currentMode = -1;
    statusMessages* const messages;  // whoever has something to say

    // Entries are counted apart from the lists: while a toolbar is built, the entry at toolButtonCount already exists
    // (as null) and spezialToolbar may put its button there.
    QList<QPointer<multiToolButton>> multiToolButtons;
    int multiToolButtonCount = 0;
    QList<QPointer<singleToolButton>> toolButtons;
    int toolButtonCount = 0;
    int actionCount = 0;
    QList<QPointer<QAction>> actions;  // the menu entries of commands, in order of creation
    QList<QPointer<QToolBar>> toolbars;
    int lastToolbar = -1;  // the toolbar being built, or built last
    QList<QPointer<QMenu>> topMenus;
    int menuCount = 0;

    bool canUndo = false, canRedo = false;  // as every button and menu entry of them shows

    QMenu* mainMenu = nullptr;  // the menu of rootMenu, popped up over the canvas
    menus* menuList = nullptr;  // every menu of the window, newest first
    menus* rootMenu = nullptr;
    macroMenuEntry* macroList = nullptr;
    QString windowKind;  // "" in a layout window, "schematic", "textedit"
    lastOpen* lastFiles = nullptr;
    QPrinter* printer = nullptr;
    translationModule* translationTool = nullptr;
    QElapsedTimer lastRefresh;

    // --- what each window decides
    // Builds the widgets of a special toolbar number in toolbars[lastToolbar].
    virtual void spezialToolbar(int id);
    // The object that a receiver name of the command catalogue stands for in this window.
    virtual QObject* getReceiver(QString name);

    // --- toolbars and menus from command numbers
    // 0 a separator; 1 to 19 a drop-down group: its icon, that many commands, the one that is current at first (or -1).
    void addToolbar(QString title, QList<int> commands, bool visible);
    void setToolButton(singleToolButton* button, int command, int mode, bool setIcon);
    // 0 a separator; 1 to 49 a submenu of that many entries behind its naming number; 12000 recent files, 12002 debug,
    // 12003 release notes, 12004 search. A negative first number places the menu before one made earlier. An empty name
    // extends the menu whose index comes first.
    void addMenu(QString name, QList<int> list);
    void addSubMenu(QList<int> list, QString parentPath, QMenu* parent);
    // The menu at a path such as "Utilities/Debug", made when it is missing.
    QMenu* getMenu(QString path);

    // --- the Macros menu
    void addMacros();
    void addMacroTree(QString* folder, QString* title, QString* parentPath);

    // --- Python text, for the host to run. From other threads, and while a script waits, it runs later.
    // 0: it has run, or will; 1: it has ended with an error, or there is no host.
    int callPython(QString code, QString file = {});  // that it was read from
    int callPythonFile(QString path);
    mainWindow* heardByHost();  // this one, or one that passes the code on; null: there is no host

 signals:
    void newMode(int oldMode, int newMode);
    void executePython(QString code);
    void askShow();

 public slots:
    void undoEnable(bool b);
    void redoEnable(bool b);
    void releaseNotes();
    void aboutQt();
    void setNewMode(int i);
    void showMainmenu();
    void showMainmenu(QMenu* m);  // adds the main menu to m
    virtual void macroStart(QString file, QString name);
    void updateMacros();
    void showHelpSlot();
    void initPrinter();
    void forgetPrinter();  // one that has failed: Qt would write empty files from then on
    // Give a command a new short key, from any thread; false when the window's menus lack it.
    bool setShortcut(QString function, QString key);  // by the whole text of its menu entry
    bool setShortcut(int function, QString key);
    void showLibraryManager();
    void doWhatThis();
    void featureRequest();
    void oaRegisterLibrary();
    void oaAbout();
    void oaAddSchematicLibrary();
    static void showReport(QString s, int rang);  // 0 fatal error ... 4 information
    void doShow();                                // from any thread
    void setVisible(bool visible) override;       // likewise, and with it show() and hide()
    // Qt ends the program with its last visible window, but not with one that has waited hidden for who uses its
    // design.
    void closeHidden();

 protected:
    bool event(QEvent* e) override;
    void focusInEvent(QFocusEvent* e) override;
    void paintEvent(QPaintEvent* e) override;
    // To a menu; or to the window itself, where only its key works.
    QAction* addCommand(int id, QWidget* menu);

 private:
    void addToolCommand(QToolBar* toolbar, int id);
    void addToolGroup(QToolBar* toolbar, int count, QList<int>* commands);
    void followMode(singleToolButton* button, int mode);

    QString menuPath(QString name) const;
    QMenu* addTopMenu(QString name, QAction* before);
    void addMenuEntry(int id, QMenu* menu);
    void addDebugMenu(QMenu* menu);
    void showWhetherPossible(int command, bool possible);
    QAction* addEntry(QWidget* menu, QAction* entry);
    QAction* helpMenuAction() const;

    void addMacroFolder(QString folder, QString title, QString parentPath, QStringList outer);
    menus* macroFolderMenu(QString title, QString parentPath);
    void addMacroFiles(QString folder, menus* node, bool icons);
    void addMacroFile(QString file, menus* node, bool icon);
    bool setKey(QAction* entry, const QString& key);
    void takeKey(QAction* owner);  // a key runs the command that got it last

    // Commands that have lost their key to a macro.
    QList<std::pair<QPointer<QAction>, QKeySequence>> keysOfMacros;
};
