#pragma once

#include "netlist/comparison/netListComparison.h"

#include <QHash>
#include <QRect>
#include <QSet>
#include <QStringList>

#include <vector>

class cell;
class component;
class drawingField;
class element;
class extractionMethodCore;
class razive;

// Whether the devices that searches have placed in some cells still are what the layout has there. It searches for them
// again, and changes nothing. The caller holds the design and the netlist tool, and the connections are known.
class outdatedDevices {
 public:
    // A cell that the netlist calls stands for what lies inside.
    outdatedDevices(razive* window, drawingField* drawing, std::vector<cell*> cells, QSet<QString> called);

    const std::vector<cell*> cells;
    const QSet<QString> called;

    struct finding {
        QString message, action;  // what a click does
    };
    std::vector<finding> errors() const;
    std::vector<finding> remarks() const;

    // Nodes of a cell that meet in the diffusion of its devices.
    std::vector<netListComparison::junction> junctionsIn(cell* c) const { return junctions.value(c); }

 private:
    void lookAt(cell* c);
    void compare(cell* c, component* own, const std::vector<element*>& earlier);
    QString showing(const cell* c, const QRect& place, const QString& device = {}) const;

    razive* const window;
    drawingField* const drawing;
    std::vector<finding> changed, idle, unclear;  // devices by their names, or what is told of them
    QHash<cell*, std::vector<netListComparison::junction>> junctions;
    QStringList hindered;
};
