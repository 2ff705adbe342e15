#pragma once

#include "database/element.h"
#include "drawing/baseMode.h"
#include "netlist/netListDevice.h"

#include <QObject>

// The mouse mode that makes a placed cell a device of the netlist: a click gives the cell its name and parameters.
class linkMode : public QObject, public baseMode {
    Q_OBJECT

 public:
    explicit linkMode(drawingField* drawing) : baseMode(drawing) {}

    void setLinkMode(const netListDevice& d);

    int id() override { return 701; }
    void paintCell(QPainter* painter) override;
    void prepareOutput() override;
    void mouseReleased() override;

 signals:
    void linked(element* reference);  // while the design is held to change it

 private:
    netListDevice device;
};
