#pragma once

#include "database/componentParameter.h"
#include "extraction/fastCap.h"
#include "extraction/fastHenry.h"
#include "extraction/fastResistance.h"

#include <QMap>
#include <QObject>
#include <QSet>

#include <functional>
#include <memory>
#include <optional>
#include <vector>

class QPushButton;
class QTableWidget;
class component;
class drawingField;
class element;
class elementList;
class layoutDesign;
class extractionDock;
class extractionWidget;
class placeExtractedDeviceMode;
class razive;
class resistorMode;
class userunitsValidator;
template <typename Model>
class extractionThread;

// Extracts devices, resistances, capacitances and inductances from the design of a layout window, which owns it.
//
// The models that it is are those of the pages: what the user has added, and the last finished results. Each
// calculation runs on a copy, in a thread of its own.
class extractionModule : public QObject, public fastResistance, public fastCap, public fastHenry {
    Q_OBJECT

 public:
    extractionModule(drawingField* drawing, razive* window);
    ~extractionModule() override;  // ends the calculations that run

    static QMap<QString, double> rhoList;      // resistivities in nano-ohm metres by the names of metals
    static QMap<QString, double> epsilonList;  // permittivities by the names of dielectrics

    layoutDesign& design() const;
    void initDock();  // adds the dock, hidden

    // --- Devices of the current cell: references to cells that hold the names of their ports. Under a change lock.

    // Finds all of a component, by its method, in place of those that it found before. The caller holds the netlist
    // tool, too. An abort throws workAborted.
    void extractComponent(QString name, QString library);
    void removeExtractedDevices();
    int removeDevices(bool andProperties);  // the same, and how many there were; then no element keeps a property
    void manualPlace(component* c);         // by the mouse, which takes the lock itself
    // Each port has a name, a layer and a point. A device without a name gets a free one. Null: there is nothing to
    // place.
    element* placeExtractedDevice(component* c, QStringList portNames, QList<int> portLayers, pointArray portPoints,
                                  QList<componentParameter> parameters, QString deviceName);
    QString unusedDevicename(QString prefix);

 public slots:
    void showDock();

    // The page of resistances
    void rMaterialChanges();
    void rhoEdited();
    void rThickEdited();
    void rSquareEdited();
    void rThickness(int thickness);  // in database units
    void calcRSquare();
    void calcR();
    void doCalcR();  // the user has picked a conductor and its contacts
    void doCalcRThread();
    void showR();
    void showRImage();

    // The page of capacitances
    void cMaterialChanges();
    void epsilonEdited();
    void conductorC();
    void groundC();
    void clearC();
    void calcC();
    void updateCStats();
    void updateCResults();

    // The page of inductances
    void conductorL();
    void clearL();
    void calcL();
    void updateLStats();
    void updateLResults();

 private:
    int deleteDevices(const std::vector<elementList*>& references);
    void connectResistancePage();
    void connectCapacitancePage();
    void connectInductancePage();
    void connectDevicePage();
    void addC(bool ground);
    // The button of a page starts its calculation, and ends it while it runs.
    template <typename Model>
    void startOrEnd(const std::unique_ptr<extractionThread<Model>>& thread, void (extractionModule::*start)());
    template <typename Model, typename Slot>  // false: one is running
    bool startCalculation(std::unique_ptr<extractionThread<Model>>& thread, QPushButton* button,
                          std::function<void(Model&)> work, Slot finished);

    drawingField* const drawing;
    razive* const raziveWindow;
    extractionDock* const dock;
    extractionWidget* const form;
    std::unique_ptr<resistorMode> shapeMode;
    std::unique_ptr<placeExtractedDeviceMode> deviceMode;
    userunitsValidator* thicknessValidator = nullptr;  // the field owns it
    std::unique_ptr<extractionThread<fastResistance>> resistanceThread;
    std::unique_ptr<extractionThread<fastCap>> capacitanceThread;
    std::unique_ptr<extractionThread<fastHenry>> inductanceThread;
    std::optional<QSet<QString>> cellNames;  // of the design, while many devices are placed
};
