#pragma once

#include "drawing/baseMode.h"
#include "geometry/pointArray.h"
#include "netlist/netListDevice.h"

#include <QObject>

class cell;

// The mouse mode that places the cell of a device. Lines lead from its pins to the nearest points that they belong to.
class placeMode : public QObject, public baseMode {
    Q_OBJECT

 public:
    explicit placeMode(drawingField* drawing) : baseMode(drawing) {}

    // For each pin where it lies in the cell, then the points in the current cell that it is to be connected to.
    void setPlaceCellMode(cell* placed, const QList<pointArray>& connections, const netListDevice& d);

    void setConnections(const QList<pointArray>& lines);  // of the same device
    const QString& heldDevice() const { return device.devicename; }

    int id() override { return 702; }
    void init() override;
    void paintImage(QPainter* painter) override;
    void paintCell(QPainter* painter) override;
    void prepareOutput() override;
    void mousePressed() override;

 signals:
    void cellPlaced(QString device);

 private:
    void fitView();
    void place();

    netListDevice device;
    QList<pointArray> connections;
};
