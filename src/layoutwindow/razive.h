#pragma once

#include "app/mainWindow.h"
#include "app/viewModeType.h"
#include "background/picturePlacement.h"

#include <QMutex>
#include <QWaitCondition>

#include <atomic>
#include <functional>
#include <memory>

class QToolButton;
class backgroundModule;
class barcodeModule;
class booleanHandler;
class cellCombo;
class drawingField;
class drc;
class extractionModule;
class gridwidget;
class guiWorkThread;
class historySteps;
class layerTool;
class lineEdit;
class mouseHelp;
class netListModule;
class newComboBox;
class poswidget;
class schematicDesign;
class selectwidget;
class setupWindow;
class textEdit;
class timewidget;
class view3dModule;
enum class macroOrigin : unsigned char;

// The layout window: one open design, its tools, and the commands on it.
//
// Slots ending in Gui run on the GUI thread, take the design's lock and hand long work to the window's worker. Their
// namesakes without it work on any thread and leave the lock to the caller: macros and scripts hold it themselves.
// Every command records the statement that repeats it while a macro is recorded.
class razive : public mainWindow {
    Q_OBJECT

 public:
    explicit razive(viewModeType mode = viewModeType::full);  // hidden, and not in the registry yet
    ~razive() override;

    static bool& debug;     // write diagnostic lines to standard output
    static bool basicMode;  // the window last built has the Basic interface: context menus hide what is advanced

    drawingField* drawing = nullptr;  // the central widget
    booleanHandler* booleanTool = nullptr;
    drc* drcTool = nullptr;
    QString filename;  // empty for a new design
    barcodeModule* barcodeTool = nullptr;
    backgroundModule* backgroundTool = nullptr;
    extractionModule* extractionTool = nullptr;
    netListModule* netlistTool = nullptr;
    view3dModule* view3dTool = nullptr;  // null without a 3D view
    // What the window has made itself, and deletes: a script may have put others in the places above.
    struct {
        drawingField* drawing;
        booleanHandler* booleanTool;
        drc* drcTool;
        barcodeModule* barcodeTool;
        backgroundModule* backgroundTool;
        extractionModule* extractionTool;
        netListModule* netlistTool;
        view3dModule* view3dTool;
    } made{};
    QToolBar* commandLineTools = nullptr;
    ::mouseHelp* mouseHelp = nullptr;
    setupWindow* setup = nullptr;
    guiWorkThread* workThread = nullptr;
    QMutex guiLockMutex;  // of lockGuiThread()
    QWaitCondition guiLockCondition;
    // Where the snap buttons stand in toolButtons; 0 for none.
    int snapToPointButton = 0, snapToGridButton = 0, snapToMiddleButton = 0;
    int snapToLineButton = 0, snapToCenterButton = 0, snapToIntersectionButton = 0;
    layerTool* layerTools = nullptr;
    viewModeType viewMode;
    cellCombo* cellChooser = nullptr;
    newComboBox* gridChooser = nullptr;
    int macroRecordingButton = 0;  // in multiToolButtons
    selectwidget* selectStatus = nullptr;
    QToolButton* recordingStatus = nullptr;
    gridwidget* gridStatus = nullptr;
    timewidget* timeStatus = nullptr;
    poswidget* posStatus = nullptr;
    bool gridEntry = false;  // gridChange() takes the grid chooser's text
    lineEdit* commandLine = nullptr;

    // --- Building the window ---

    void guiSetupViewer();
    void guiSetupBasic();
    void guiSetupReduced();
    void guiSetupFull();
    void addLayerDock();
    void addMouseHelp();
    void addCommandLineDock();
    void add3dDock();
    void openPanel(QDockWidget* dock);  // beside the canvas, at a useful height
    void setStatusBarSize(int width);
    void menuAdd(QString title, QString names);  // command names separated by ";"
    void hideToolBar(QString name);
    void hideMenuBar();
    void showMenuBar();
    bool isMenuBarVisible();
    void spezialToolbar(int id) override;
    QObject* getReceiver(QString name) override;
    void guiUpdate();
    razive* newRaziveWindow();
    textEdit* showNotewerk(bool link);

    // Workers and macros use the file name beside the GUI thread: all of them go through these.
    QString currentFilename() const;
    void changeFilename(const QString& name);
    void nameDesign(const QString& name);  // for macros and scripts, also before they open it
    QString designName() const;            // for the user: empty where Save has to ask for one
    bool hasUnsaved() const;               // or its bundle is older
    QString bundleFile() const;            // the own file, or a copy that closing brings up to date

    // Whether the sheets go into the bundle that is being saved. Save asks nothing, and leaves those that are there
    // when the schematic shows others.
    bool savesSheets(const schematicDesign& shown, const QString& file);
    QString leftBundle() const;  // by Save As, which goes on in another one

    // The name of a user unit of this size in metres; "2.5e-05 m" for a size without a name.
    static QString getUserunits(double metres);

    // Status texts when a command finds nothing to work on; GUI thread only. False: it needn't ask for values. Who
    // records it means another selection.
    bool warnNoSelectedShapes();
    bool warnNoSelectedElements();
    bool warnNoSelectedPoints();
    bool warnNoSelectedCellrefs();
    bool warnNoSingleShapeSelected();  // whether one is selected

 signals:
    void newCurrentCell(const QString& name);
    void closed();
    void cellsChanged(QStringList cells, QString currentCell);
    void lastFilesAdd(QString file);
    void updateGui();
    void doAddToolBar(QString title, QString names);

 public slots:
    // --- Asking the user, from any thread ---
    QString getText(QString caption, QString lable, QString value = QString());  // empty when cancelled
    int getInteger(QString caption, QString lable, int value = 0);               // `value` when cancelled
    double getDouble(QString caption, QString lable, double value = 0, int digits = 1);
    int getBool(QString caption, QString lable);  // 0 for Yes, 1 for No
    QString getOpenFilename();                    // empty when cancelled
    QString getSaveFilename();
    void showMessage(QString caption, QString label);  // returns when the user has read it
    void showStatus(QString lable);
    // The 3D view keeps the GUI thread still, for 10 seconds at most. Released by a direct call from another thread.
    void lockGuiThread();
    void unlockGuiThread();

    // --- Answers to the worker's questions ---
    void askSaveModifications();
    void askOpenFilename();
    void askSaveFilename(QString proposed);
    void askText(QString caption, QString lable, QString value);
    void askDouble(QString caption, QString lable, double value, int digits);
    void askInteger(QString caption, QString lable, int value);
    void askBool(QString caption, QString lable);
    void askCell();
    void askPrint();
    void askScreenshot();
    void askCellName();
    void askShowMessage(QString caption, QString label);

    // --- Files ---
    void open(QString fileName, bool waits = false);  // for worker and design, however long that takes
    bool openNow(const QString& fileName);            // by who has the design; whether the file is there now
    void choose();
    void chooseGui();
    void chooseImport();
    void chooseImportGui();
    void chooseUpdate();
    void chooseUpdateGui();
    void openImportGui();
    void openImportUpdateGui();
    void newDoc();
    bool save();  // whether the design is in its file now
    void saveGui();
    bool saveAs();
    bool saveNow(const QString& fileName);  // the same under a given name; whether the file is written
    void saveAsGui();
    void saveAsSaveGui();
    void print();
    void printGui();
    void screenshot();
    void screenshotGui();
    void saveScreenshot(QString fileName);
    void closeDesign();
    void closeDesignGui();
    void setTitle(QString fileName);
    void setFileName(QString oldName, QString newName);  // after a load or a save: which of them Save writes to

    void paint();
    void warn(QString name);  // "noShapeSelected", "noElementSelected" ... or a text for the status line

    // --- Cells ---
    void cellsUpdate();
    void currentCellUpdate();
    void emitNewCurrentCell(const QString& name);
    void setCellCombo(QString name);
    void followSheet(const QString& name);   // which the schematic beside the window shows now
    void openFromList(const QString& name);  // of cells, which shows the open one again when the design is busy
    void setCell();
    void setCellGui();
    void setCellname();
    void setCellnameGui();
    void setCurrentCellname(QString name);
    void newCell();
    void newCellGui();
    void deleteActuellCell();
    void deleteActuellCellGui();
    void copyCurrentCell();
    void extractCell();
    void compareCell();
    void addCellref();
    void addCellrefArray();

    // --- Selection ---
    void countSelection();  // anew; a busy design keeps its old figures
    void selectAll();
    void selectVisible();
    void deselectAll();
    void deSelectAll();
    void invertSelect();
    void pathSelect();
    void pathDeselect();
    void boxSelect();
    void boxDeselect();
    void polygonSelect();
    void polygonDeselect();
    void textSelect();
    void textDeselect();
    void selectActiveLayer();
    void deselectActiveLayer();
    void selectLayer();
    void deselectLayer();
    void selectCellref();
    void selectLabeledShapes();
    void areaSelect();
    void showSelectStatistic();

    // --- Editing ---
    void undo();
    void redo();
    void clipboardCopy();
    void clipboardPaste();
    void deleteSelect();
    void deleteSelectGui();  // for the user: not what he can't have in mind
    void moveBy();
    void copyBy();
    void copyLayer();
    void moveLayer();
    void mergeSelect();
    void separateSelect();
    void toPolygon();
    void toPath();
    void toBox();
    void toCircle();
    void toLines();
    void toMeshSelect();
    void closedPathToPolygon();
    void cropWithSelection();
    void punchWithSelection();
    void cropSharpAnglesSelect();
    void modifyCorners();
    void edgeRemoveSelect();
    void roundSelect();
    void sizeadjustSelect();
    void snapShapesSelect();
    void insertSlotsSelect();
    void fracture();
    void flat();
    void flatAll();
    void flatDialogGui();
    void group();
    void groupGui();
    void groupSimpleGui();
    void groupStructureGui();
    void groupGlobalGui();
    void groupDialogGui();
    void deleteText();
    void deleteZeroWidthPath();
    void stripIdenticalElements();
    void stripEmptyCells();
    void stripUnneeded();
    void removeCellArrays();
    void removeNotOrthogonalCellref();
    void removeScaledCellref();
    void cleanElements();

    // --- Layers ---
    void layerButtonAction(int layer, char action);
    void aktiveLayerChange(int layer);
    void updateLayerbutton();
    void updateSetupLayerbutton();
    void showLayerTable();  // in all windows, after a change
    void hideUnusedLayers();
    void hideCurrentUnusedLayers();
    void disableUnusedLayers();
    void disableAllLayer();
    void enableAllLayer();
    void openLayerManager();
    void importLayerSettings();
    bool chooseLayerSettings();   // false: no file was chosen
    bool checkTechnologyLayer();  // whether there is one; tells the user when not
    void technologyLayerNew();
    void technologyLayerEdit();
    void extractLayer();
    void deleteLayer();
    void separateLayer();
    void mapLayer();
    void sizeLayer();
    void layerDensity();
    void densityFill();
    void removeOverlap();
    void booleanOnLayer();
    void searchPattern();

    // --- Grid, units and view ---
    void updateGrid();
    QString getUserunits();
    void setUserunits(QString unit);
    void chooseUserunits();
    void setGrid();
    void gridChange(const QString& s);  // a text that is no length above zero changes nothing
    void gridPlus();
    void gridMinus();
    void gridAuto();
    void gridAutoPlusMinus();
    void showGridToggle();
    void toggleRenderText();
    void toggleSurroundView();
    void toggleShowCellRefs();
    void toggleSnapToGrid();
    void toggleSnapToPoint();
    void toggleSnapToLine();
    void toggleSnapToMiddle();
    void toggleSnapToCenter();
    void toggleSnapToIntersection();
    void toggleMenu();
    void gotoxy();
    void showStatistic();
    void zeigeMousePos(QPoint pos);
    void zeigeDifPos(QPoint pos, QPoint dif);
    void zeigeMousePosMessage(QPoint pos, QString text);
    void zeigeString(QString s);

    // --- Rule checks ---
    void drcAngles();
    void drcArea();
    void drcDensity();
    void drcDimension();
    void drcEnclosure();
    void drcGrid();
    void drcInside();
    void drcLayerCombination();
    void drcMinDistance();
    void drcMinDistanceOrOverlap();
    void drcMinElementDistance();
    void drcMinOverlap();
    void drcMinSize();
    void drcNoHoles();
    void drcNotches();
    void drcOverlapDistance();
    void drcOverlappingElements();
    void drcPerimeter();
    void drcSelfintersection();
    void drcWidthDependentDistance();

    // --- Macros and the command line ---
    void macroAdd(QString line);
    void macroStart(QString file, QString name) override;
    int executeMacro(QString file, QString parameter);       // on the GUI thread: hands it to the worker
    int executeMacroForce(QString file, QString parameter);  // here and now, under the caller's locks
    // Likewise, for a file that was received: it can't start programs or reach other files.
    int executeReceivedMacro(QString file, macroOrigin origin, bool takesLocks = false);
    int runMacro(QString file, QString parameter, bool takesLocks);
    void recordMacro(QString file, QString parameter, bool changesDesign);  // as run
    void startMacroRecording();
    void stopMacroRecording();
    void executeMacroGui();
    void editMacroGui();
    void generateViewMacro();
    void generateTechnologyMacro();
    void generate3dSetupMacro();
    void commandLineEnter();
    void commandlineActivate();
    void debugOnOff();

    // --- The 3D view; without one nothing happens ---
    void trigger3dRenderAll();  // when the macro that runs has ended; likewise the next two
    void trigger3dRenderSelect();
    void trigger3dRenderAuto();
    void renderAll();
    void renderView();
    void renderSelect();
    void renderAuto();
    void renderOff();
    void setup3d();
    void screenshot3d();
    void screenshot3dGui();

    // --- Other windows and tools ---
    void toolBarAdd(QString title, QString names);
    void showToolBar(QString name);
    void nextRazive();
    void openSchematic();
    void openNotewerk();
    void about();
    void showExtraction();
    void extractComponent();
    void extractManual();
    void extractRemove();
    void oaChooseViewGui();
    void oaChooseWorkingLibrary();
    void oaLoadNetlistGui();
    void oaShowCellInfo();

 protected:
    bool eventFilter(QObject* entry, QEvent* e) override;  // the key Delete, before it deselects points
    void keyPressEvent(QKeyEvent* e) override;
    void keyReleaseEvent(QKeyEvent* e) override;
    void resizeEvent(QResizeEvent* e) override;
    void closeEvent(QCloseEvent* e) override;
    void changeEvent(QEvent* e) override;
    void showEvent(QShowEvent* e) override;
    void connectNotify(const QMetaMethod& signal) override;

 private:
    void connectDrawing();
    void connectWorker();
    void takeFocus();
    void chooseViewMode();
    void buildGui();
    void chooseActiveLayer();
    void buildStatusBar();
    void addRecordingStatus();
    void layOut();
    void startAutostartMacro();
    QString macroForHost;  // which runs Python files, and has to hear this window first

    mutable QMutex filenameMutex;  // guards filename and the bundle
    // The own file, or one that the design was saved as beside that, which Save goes on writing.
    struct {
        QString file;
        unsigned changes = 0;                                  // of the design, which it has
        bool isOlder = false;                                  // than the own file
        QList<std::pair<QString, picturePlacement>> pictures;  // as it has them
        QString sheets;  // the file that the schematic beside had when this one became the design's
        int cells = 0;   // as drawnCells() counts them
    } bundle;
    int drawnCells() const;
    bool isSetUpOtherwise() const;    // than the bundle says: pictures, layers, libraries
    QString olderBundle() const;      // beside the own file, when it lacks changes
    bool bundleLosesCells() const;    // when that one is saved
    bool isOlder() const;             // the own file
    QStringList filesToSave() const;  // by who leaves the design; none: Save asks for a name

    enum class unsaved { save, drop, keep };  // in the order of the buttons
    unsaved askToSave();
    unsaved decideToLeave();
    bool macroAtWork();  // of this window, or of a text editor
    void abortMacros();
    bool waitsForChanges(std::function<void()> again);
    bool mayReplaceDesign();
    bool mayReplaceSheets(const QString& file);  // those beside, when the file may bring others
    bool load(const QString& file);
    bool opensInstead(const QString& file);  // of joining the design
    enum class saving { own, next, copy };   // by Save, by Save As, or beside the own file
    bool write(const QString& file, saving why);
    QString toldOfSaved(const QString& file, bool hasPictures);  // when that has worked
    bool saveUnder(const QString& file, bool asks);
    void printView(bool withCopies);
    bool needsName() const;    // before it can be saved,
    bool asksForName() const;  // also where a script has opened another file
    bool mayReplace(const QString& file, saving why);
    bool confirmLoss(const QString& text);  // confirmedLoss() from any thread
    bool mayLoseRecording();
    bool saveForUser();
    bool saveToLeave();
    QString chooseSaveFile(const QString& proposed);  // from any thread
    std::atomic<bool> loading = false;                // a half read design has no changes of the user's
    std::atomic<saving> purpose = saving::copy;       // of the save under way; scripts write copies
    std::atomic<bool> leavesSheets = false;           // the last one: the schematic shows others
    std::atomic<bool> savedPart = false;              // by the last save: the design has more, or was changed meanwhile
    bool left = false;                                // the window may close
    bool shown = false;

    QString announcedCell;  // by newCurrentCell()
    void announce(const QString& cell);

    void travel(bool back);                  // through the history
    bool isTravelling() const;               // both ways may be possible after the steps that are still to do
    bool travelsInWorker(bool back);         // or has told the user why not
    std::weak_ptr<historySteps> travelling;  // what the worker has to do of that

    int guiHolds = 0;  // releases that lockGuiThread() still waits for; guarded by guiLockMutex
};
