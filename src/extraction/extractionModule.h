#pragma once

#include <QObject>

class component;
class drawingField;
class razive;

// Extracts devices, resistances, capacitances and inductances from the design of a layout window, which owns it.
class extractionModule : public QObject {
    Q_OBJECT

 public:
    extractionModule(drawingField* drawing, razive* window);

    void initDock();  // adds the dock, hidden
    void manualPlace(component* c);
    void extractComponent(QString name, QString library);  // under a change lock
    void removeExtractedDevices();

 public slots:
    void showDock();
};
