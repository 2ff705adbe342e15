#pragma once

#include <QObject>

class componentPlacement;
class netList;
class drawingField;
class razive;

// The netlists of a layout window: loaded, extracted and drawn ones, and what places and routes by them. The window
// owns it.
class netListModule : public QObject {
    Q_OBJECT

 public:
    netListModule(drawingField* drawing, razive* window);

    void initDock();  // adds the dock, hidden
    void showDock();
    void rebuildGui();  // refreshes the dock when it is visible

 signals:
    void showDevice(QString device);
    void showNode(QString node);

 public slots:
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
    void setNetlist(QString cellname, netList* n);
    void setNetlistConnections(QString cellname, netList* n);
    void changeDevice(QString cellname, QString devicename, componentPlacement* placement);
    void processDevice(QString cellname, QString device);
    void processNode(QString cellname, int node);
    void autoRoute();
};
