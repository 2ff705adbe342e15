#pragma once

#include "netlist/netListReader.h"
#include "netlist/netListStore.h"

#include <QMutex>
#include <QObject>

#include <atomic>

class QListWidgetItem;
class componentPlacement;
class drawingField;
class errorreport;
class layoutDesign;
class libraryRun;
class netDock;
class netWidget;
class razive;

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
    bool netMutexTryLock() { return netMutex.tryLock(); }
    void netMutexUnlock() { netMutex.unlock(); }
    QMutex netMutex;  // guards everything below

    // --- The netlists; each belongs to the cell of its name

    netListStore netlists;
    netList* getLoadedNetList(QString name) { return netlists.find(netList::loaded, name); }
    netList* getSchematicNetList(QString name) { return netlists.find(netList::schematic, name); }
    netList* getExtractedNetList(QString name);  // extracts the current cell when there is none
    void deleteLoadedNetlist(QString name);
    void deleteAllExtractedNetlists();
    void setCurrentNetlist();  // the one of the current cell, from the source that the user has chosen

    // --- Files; loading changes the design too

    static bool isFormat(const QString& name);  // one of the settings, or the dump
    void saveNetlist(netList* netlist, QString fileName, QString format);
    void saveCurrentNetlist(QString fileName, QString format);
    // The current cell's netlist in a format by its number: 1 Alliance, 2 SPICE, 3 Qucs, else a dump.
    void netlistSave(QString fileName, int format);
    void extractedNetlistSave(QString fileName, int format);
    void editExtractedNetList();  // shows the one that is there

    void loadNetlist(QString fileName, netlistformat format = netlistAutomatic);
    void netlistLoad(QString fileName);  // the same for scripts: recorded
    // Takes in what a reader has found: ties calls to the sub-circuits of the same file, and gives each netlist a cell.
    void postLoadNetlist(std::vector<netList> read, errorreport* report, QStringList globalNodes);
    void loadLibrary(errorreport* report);  // finds layout cells for the devices of the current netlist
    // Offers one device of a library: open devices whose type has the words of its name take its cell and the names of
    // its pins. Whether any did.
    bool needDevice(const netListDevice& offered, errorreport* report);

    // --- The connections of the layout

    bool checkConnect();  // whether they are known and up to date
    void buildConnect();
    void extractNetlist();

    static void renameDevice(netListDevice* device, const QString& name);  // in whichever tool it is
    void placeStatusCheck(netList* netlist);                               // how far the layout has its devices

    // How a route goes on: at most one of the first three.
    struct routeStyles {
        bool mode90 = true, mode45 = false, modeFine = false, modeAdjust = true;
    } styles;

    void initDock();  // adds the dock, hidden
    void showDock();

 signals:
    void newCells();
    void showDevice(QString device);
    void showNode(QString node);

 public slots:
    void rebuildGui();  // refreshes the dock when it is visible
    void rebuild();     // the same for who holds the locks
    void rebuildPlaceList();
    void rebuildNodeList();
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
    void changeDevice(QString cellname, QString devicename, componentPlacement* placement);
    void processDevice(QString cellname, QString device);
    void processNode(QString cellname, int node);
    void autoRoute();

 private:
    static QString loadStatement(const QString& fileName);
    QString netlistText(netList& netlist, const QString& format, const QString& fileName);
    void saveAs(const netList* netlist, QString fileName, int format);
    void saveAsNetlist();
    void showNetlist(netList* netlist);
    void findCells(libraryRun& libraries, netList* list);
    void findConnections(bool anew);
    bool lockChange();
    void unlockChange();
    bool makeRoom();
    void chooseNetlist();
    void chooseSource();  // as the panel says
    void connectDock();
    void toggleStyle(bool* style);

    drawingField* drawing;
    razive* raziveWindow;
    netDock* dock;
    netWidget* form;  // what the dock holds
    bool showPlaceConnections = true, showNodeConnections = true;
    std::atomic<int> source = netList::schematic;  // the origin that the user has chosen
    std::atomic<int> pendingSource = -1;           // and the one that the next refresh of the dock chooses
    bool libraryBusy = false;                      // the current netlist has to stay
};
