#pragma once

#include "app/mainWindow.h"
#include "fileio/fileResult.h"

#include <functional>

class guiWorkThread2;
class libDock;
class mouseHelp;
class razive;
class schematicDisplay;
class setupWindow;
class sheetCombo;

// The main window of the schematic editor. Commands of menus (their names end in Gui where there is a plain form, too)
// do nothing while somebody else has the schematic.
class schematic : public mainWindow {
    Q_OBJECT

 public:
    schematic();
    ~schematic() override;

    void addComponentDock();
    void addMouseHelp();
    void hideToolBar(QString title);
    void showToolBar(QString title);
    void menuAdd(QString name, QString entries);
    void guiUpdate();
    void spezialToolbar(int id) override;
    QObject* getReceiver(QString name) override;

    sheetCombo* sheetSelector = nullptr;  // null until the "Sheet" toolbar is built
    mouseHelp* mouseHelpDock = nullptr;
    libDock* componentDock = nullptr;
    setupWindow* setupDialog = nullptr;
    guiWorkThread2* worker = nullptr;
    schematicDisplay* drawing = nullptr;
    schematicDisplay* ownDrawing = nullptr;  // a script may have put another one in its place
    QString filename;

    QString generateNetList(QString format);  // of the current sheet; the caller keeps changes out
    void updateNetlistGui();                  // of all sheets, for the layout window
    bool mayDrop(const QString& title);       // asks about unsaved changes
    // Asks where a save would take others' place, for a caller who keeps changes out. A file that the user has just
    // chosen may hold anything, unless it has changed since this schematic had it.
    bool mayReplace(const QString& file, bool isChosen = false);
    void print();
    void screenshot();

 signals:
    void lastFilesAdd(QString file);
    void newCurrentSheet(QString name);
    void closed();
    void sheetsChanged(QStringList list, QString currentCell);
    void doAddToolBar(QString name, QString buttons);

 public slots:
    bool open(QString file);  // joins the sheets that are there; false when it failed or somebody has them
    // In their place, for who has locked them; they stay when it fails. Further files join.
    bool openAlone(const QStringList& files);
    void openGui(QString file);  // joins, too; but a file that is open already is read anew, or asked about
    void openRazive();
    void openNotewerk();
    void chooseGui();
    void choose();
    void saveGui();
    void saveAsGui();
    void saveAsSaveGui();
    bool save();
    void closeDesignGui();
    void closeDesign();
    void saveNetList(QString filename, QString type);
    bool saveAs();
    void screenshotGui();
    void printGui();
    void sheetsUpdate();
    void setSheetnameGui();
    void setCurrentSheetname(QString name);
    void setSheetname();
    void newSheetGui();
    void newSheetGui(QString name, QString text);
    void newSheet();
    void deleteCurrentSheetGui();
    void deleteCurrentSheet();
    void emitNewSheet(const QString& name);
    void setColor();
    void setTitle(QString title);
    void toRazive();
    void toRazive(razive* window);
    void useAsComponent();
    void macroStart(QString file, QString name) override;
    void setFileName(QString file);
    void undo();
    void redo();
    void editMacroGui();
    void executeMacroGui();
    void oaShowCellInfo();
    void oaChooseViewGui();
    void oaChooseWorkingLibrary();
    void guiSetup();
    void toolBarAdd(QString name, QString buttons);

 protected:
    void keyPressEvent(QKeyEvent* e) override;
    void keyReleaseEvent(QKeyEvent* e) override;
    void closeEvent(QCloseEvent* e) override;

 private:
    fileResult write(const QString& file);
    bool openLocked(const QString& file);
    void goOnBeside(const QString& file);
    bool whenFree(const std::function<bool()>& work);  // with the lock; false also when somebody has it
    void addAbortButton();                             // there as long as a macro runs
    void setToolBarVisible(const QString& title, bool visible);

    bool leftSaved = false;  // by its user, while somebody else had the sheets
    QString unsaved;         // what the last save has left out, for the user; empty for nothing
};
