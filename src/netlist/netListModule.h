#pragma once

#include "design/scriptCalls.h"
#include "geometry/pointArray.h"
#include "netlist/comparison/lvsEntry.h"
#include "netlist/files/netListReader.h"
#include "netlist/netListStore.h"
#include "netlist/routeStyles.h"
#include "netlist/toolMutex.h"

#include <QMap>
#include <QObject>

#include <atomic>
#include <functional>
#include <mutex>
#include <optional>
#include <unordered_map>
#include <vector>

class QListWidgetItem;
class cell;
class componentPlacement;
class comparisonRun;
class connectBuilder;
class drawingField;
class element;
class errorreport;
class layoutDesign;
class libraryRun;
class linkMode;
class netDock;
class netWidget;
class outdatedDevices;
class placeMode;
class razive;
class routeMode;
struct netlistGaps;

// The netlist tool of a layout window: its loaded, extracted and drawn netlists, and what places and routes by them.
// The window owns it.
//
// Operations take no lock; those whose names end in Gui, and the other slots of commands, do. Locks are taken in one
// order: the design's, then this tool's.
class netListModule : public QObject {
    Q_OBJECT

 public:
    netListModule(drawingField* drawing, razive* window);
    ~netListModule() override;

    razive* window() const { return raziveWindow; }
    layoutDesign& design() const;

    void netMutexLock() { netMutex.lock(); }  // it is not recursive
    bool netMutexTryLock() { return netMutex.try_lock(); }
    void netMutexUnlock() { netMutex.unlock(); }
    toolMutex netMutex;   // guards everything below
    scriptCalls scripts;  // by which the locks of scripts know it
    // Waits for it, unless the calling thread has it already. Holds nothing then, nor when givenUp() ended the wait.
    std::unique_lock<toolMutex> holdForCall(const std::function<bool()>& givenUp = {});
    // The design and the tool for a command, or none of them: the user is told why.
    bool lockChange();
    void unlockChange();

    // --- The netlists; each belongs to the cell of its name

    netListStore netlists;
    netList* getLoadedNetList(QString name) { return netlists.find(netList::loaded, name); }
    netList* getSchematicNetList(QString name) { return netlists.find(netList::schematic, name); }
    netList* getExtractedNetList(QString name);  // extracts the current cell when there is none
    void deleteLoadedNetlist(QString name);
    void deleteAllExtractedNetlists();
    void setCurrentNetlist();  // the one of the current cell, from the source that the user has chosen
    // While sheets tell again what the user hasn't touched: the layouts go on showing their cells.
    static inline bool staysInCell = false;  // GUI thread

    // --- Files; loading changes the design too

    // Each returns whether there was a netlist, and its file could be written or read: the report says why not.
    bool saveNetlist(netList* netlist, QString fileName, QString format, QString named = {});  // so in the text
    void saveCurrentNetlist(QString fileName, QString format);
    static bool isFormat(const QString& name);  // one of the settings, or the dump
    // The current cell's netlist in a format by its number: 1 Alliance, 2 SPICE, 3 Qucs, else a dump.
    bool netlistSave(QString fileName, int format);
    bool extractedNetlistSave(QString fileName, int format);
    void editExtractedNetList();  // shows the one that is there

    bool loadNetlist(QString fileName, netlistformat format = netlistAutomatic);
    bool netlistLoad(QString fileName);  // the same for scripts: recorded
    // Takes in what a reader has found: ties calls to the sub-circuits of the same file, and gives each netlist a cell.
    void postLoadNetlist(std::vector<netList> read, errorreport* report, QStringList globalNodes);
    void loadLibrary(errorreport* report);  // finds layout cells for the devices of the current netlist
    // Offers one device of a library: open devices whose type has the words of its name take its cell and the names of
    // its pins. Whether any did.
    bool needDevice(const netListDevice& offered, errorreport* report);

    // --- The connections of the layout

    // An abort of the user throws workAborted, here and in the next group. What was known before stays then.

    bool checkConnect();  // whether they are known and up to date
    void buildConnect();
    void extractNetlist();  // of the current cell and those below it, from what is known

    // --- Layout versus schematic: the extracted netlist of the current cell, and the loaded or else the drawn one

    void lvs();
    void raziveVersusNetlist();
    void raziveVersusSchematic();
    // Findings go to scripts at once, to the panel with its next refresh. An action is what clicks on one do in turn:
    // commands and their arguments, joined by " ; ".
    void addLVSList(QString message, QString action);
    void clearLVSList();
    QStringList getLVSResults();

    static void renameDevice(netListDevice* device, const QString& name);  // in whichever tool it is
    void placeStatusCheck(netList* netlist);                               // how far the layout has its devices

    // Its name, component and parameters.
    static void giveDevice(const layoutDesign& design, element* reference, const netListDevice& device);

    // Places the devices of the current netlist: cells that are smaller on the layer than as a whole go into rows that
    // touch there, the others stand apart by the distance.
    void autoPlace(bool digital, bool analog, int layer, int distance);

    routeStyles styles;

    void initDock();  // adds the dock, hidden
    void showDock();

 signals:
    void newCells();
    void showDevice(QString device);
    void showNode(QString node);

 public slots:
    void rebuildGui();  // follows the current cell, and refreshes the dock when it is visible
    void rebuild();     // the same for who holds the locks
    void rebuildLVSList();
    void drawingChanged(char level);
    void rebuildPlaceList();
    void rebuildNodeList();
    void placeCell(int device);                       // hangs a device of the current netlist at the pointer
    void routeNode(int node, bool isPicked = false);  // of the current netlist; a picked one comes into view
    void placeListClicked(QListWidgetItem* item);
    void placeListDblClicked(QListWidgetItem* item);
    void nodeListClicked(QListWidgetItem* item);
    void nodeListDblClicked(QListWidgetItem* item);
    void lvsListClicked(QListWidgetItem* item);
    void nodeShowConnections();
    void setRoute90();
    void setRoute45();
    void setRouteFine();
    void setRouteAdjust();
    void chooseNetlistGui();
    void saveAsNetlistGui();
    void libraryAdd();
    void libraryRemove();
    void libraryRebuild();
    void technologyLayerRemove();
    void technologyLayerDown();
    void technologyLayerUp();
    void placeShowConnections();
    void setPlaceMode();
    void setRouteMode();
    void setShowNodeMode();
    void buildConnectGui();
    void saveExtractNetlistGui();
    void LVSGui();
    void netListEdit();
    void LVSloadedGui();
    void netListExtractedEdit();
    void autoPlaceGui();
    void autoRouteGui();
    void setNetlist(const netList& net);  // from any thread
    void setNetlist(QString cellname, netList* n);
    void setNetlistConnections(QString cellname, netList* n);
    void renameSheet(QString before, QString now);
    void sheetsChanged(int change);  // 0: they are saved
    void sheetShown(const QString& name);
    void giveUpNames();
    void changeDevice(QString cellname, QString devicename, componentPlacement* placement);
    void processDevice(QString cellname, QString device);
    void processDevice(QString device);  // places, links or shows it
    void cellPlaced(QString device);
    void dropDevice();
    void linked(element* reference);
    void processNode(QString cellname, int node);
    void autoRoute();

 private:
    static QString loadStatement(const QString& fileName);
    QString netlistText(netList& netlist, const QString& format, const QString& fileName, const QString& named);
    bool saveAs(const netList* netlist, QString fileName, int format);
    void saveAsNetlist();
    int chosenSource() const;
    bool showsExtracted() const;  // the current netlist, or what takes its place, is that of the layout
    void showNetlist(netList* netlist);
    void findCells(libraryRun& libraries, netList* list);
    void findConnections(bool anew, const std::function<void()>& next);
    void whenFree(const std::function<void()>& next);
    void editCurrentNetlist();
    void editFoundNetlist();
    void saveFoundNetlist();
    bool renewConnections();  // false: they can't be found, and the user was told
    void takeConnections(connectBuilder& found);
    void forgetConnections();
    void startBuilding();
    void extract();
    bool isExtracted();  // the current cell, with the libraries that are open
    netList* referenceFor(int origin);
    void compare(netList* reference);
    std::vector<lvsEntry> findingsOf(netList* reference);
    const outdatedDevices* searchAgain(const netList& reference, const comparisonRun& run);
    void tellPartedLabels(const QSet<int>& drawn, const std::function<void(const lvsEntry&)>& found);
    void addFinding(const lvsEntry& entry);
    void showFindings(const std::vector<lvsEntry>& found);
    void compareGui(int reference);
    void dropFindingsOfOthers();
    void markOldFindings();
    void placeNext();
    bool openSheet(const QString& sheet, bool isShown = true);
    void followSoon();
    bool followNames();
    bool dropCells();
    struct missedDevice {
        quint64 identity;
        QString known, now;  // the name that the layout knows, and the present one; none for what is gone
    };
    static void noteMissed(const QString& devicename, const componentPlacement* placement,
                           std::vector<missedDevice>* devices);
    void catchUp();
    void updateBlocks(netList* ofSheet, const QString& format) const;
    netlistGaps gapsOf(const netList& n, const QString& format = {});  // of a layout only its values, of a file none
    static QPoint pinPlace(element* placed, element* label);  // of a label in a placed cell, in the cell around it
    QList<pointArray> connectionsOf(const netListDevice& device, cell* placed) const;
    void renewHeldDevice();
    std::vector<routePin> pinsOf(int node) const;
    void runAction(const QString& action, bool mayStart = true);
    void markOnSheet(int node);
    void markOnSheet(const QString& device);
    void showFinding(const QListWidgetItem* item);         // the mode and the active layer stay
    qsizetype placeOf(const QListWidgetItem* node) const;  // in the current netlist; -1: the list shows an earlier one
    bool makeRoom();
    void chooseNetlist();
    void chooseSource();  // as the panel says
    void connectDock();
    void toggleStyle(bool* style);
    void ageFindings();  // the layout or a netlist is another one now
    void renewPlaceStatusSoon();
    void renewPlaceStatus();
    void renewPlaceList();

    drawingField* drawing;
    razive* raziveWindow;
    netDock* dock;
    netWidget* form;  // what the dock holds
    bool showPlaceConnections = true, showNodeConnections = true;
    std::unique_ptr<linkMode> deviceLinkMode;
    std::unique_ptr<placeMode> devicePlaceMode;
    std::unique_ptr<routeMode> nodeRouteMode;
    int currentDevice = -1;    // that the place mode got last; its place in the current netlist
    QString currentNode = {};  // that was clicked last
    // Changes of these schematic sheets came while the design was busy.
    QMap<QString, std::vector<missedDevice>> missedSheets;
    std::atomic<bool> isBehind = false;        // there are some
    QMap<QString, QString> renamedSheets;      // the names that the layout knows, by the present ones
    QMap<QString, QString> waitingCells;       // whose sheets, by their names, have got the name of another cell
    QMap<QString, QString> unsavedNames;       // of drawn cells that follow their sheets, with those in the file
    QSet<QString> sheetCells;                  // that were made for a sheet
    bool sheetsLackPlugIn = false;             // for OpenAccess: one of those that come together has told that
    std::atomic<signed char> changeLevel = 2;  // the farthest change of the drawing since the connections were built
    std::vector<int> builtWith;                // their technology
    QStringList extractedWith;                 // the libraries that the devices in their netlists are from
    std::unordered_map<const element*, int> joiningTexts;  // see connectBuilder
    std::unique_ptr<outdatedDevices> outdated;             // that LVS has found, while the connections hold
    std::vector<int> shownStates;                          // of the devices, as the dock has them
    std::atomic<bool> placesOutdated = false;  // the drawing has changed since the devices were looked up in it

    std::mutex resultMutex;  // guards the next three
    std::vector<lvsEntry> lvsEntries;
    QStringList lvsResults;
    namesOnSheet namesOfSheet;               // for clicks on them
    QListWidgetItem* lvsLastItem = nullptr;  // that was clicked, and which of its actions ran
    int lvsActionIndex = 0;
    std::optional<netList> includedReference;  // of the current cell, which an included file defines
    const cell* comparedCell = nullptr;        // that the findings are of; only to tell another one from it
    std::atomic<bool> findingsAreOld = false;  // the drawing or a netlist has changed since

    std::atomic<int> source = netList::schematic;  // the origin that the user has chosen
    std::atomic<int> pendingSource = -1;           // and the one that the next refresh of the dock chooses
    bool libraryBusy = false;                      // the current netlist has to stay
};
