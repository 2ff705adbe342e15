#pragma once

#include "database/componentParameter.h"
#include "drawing/baseMode.h"
#include "geometry/pointArray.h"

#include <QObject>
#include <QStringList>

class component;
class extractionModule;

// The mouse mode that places devices of a component by hand: one click for each port, on the layer that is active then.
class placeExtractedDeviceMode : public QObject, public baseMode {
    Q_OBJECT

 public:
    placeExtractedDeviceMode(drawingField* drawing, extractionModule* module) : baseMode(drawing), module(module) {}

    int id() override { return 706; }
    void paintImage(QPainter* painter) override;
    void prepareOutput() override;
    void mousePressed() override;

 public slots:
    void setComponent(component* c);  // starts the mode, unless the component has no ports
    void setParameter(QList<componentParameter> p) { parameters = std::move(p); }  // of the next devices
    void setDevicename(QString name) { devicename = std::move(name); }             // a free one when it is empty

 private:
    void place();

    extractionModule* const module;
    component* comp = nullptr;
    QStringList portNames;
    QString devicename;
    // Of the ports clicked so far; how many the step tells.
    QList<int> portLayers;
    pointArray portPoints;
    QList<componentParameter> parameters;
};
