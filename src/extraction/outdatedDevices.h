#pragma once

#include "netlist/comparison/netListComparison.h"

#include <QHash>
#include <QRect>
#include <QSet>
#include <QStringList>

#include <functional>
#include <map>
#include <memory>
#include <utility>
#include <vector>

class cell;
class component;
class drawingField;
class element;
class razive;

// Whether the devices that searches have placed in some cells still are what the layout has there. It searches for them
// again, and changes nothing. The caller holds the design and the netlist tool, and the connections are known.
//
// Each cell is searched by itself. Where nothing has changed, the current cell tells what shapes of different cells
// make.
class outdatedDevices {
 public:
    // The current cell is the last one. A cell that the netlist calls stands for what lies inside.
    outdatedDevices(razive* window, drawingField* drawing, std::vector<cell*> cells, QSet<QString> called);

    const std::vector<cell*> cells;
    const QSet<QString> called;

    std::vector<lvsEntry> errors() const;
    std::vector<lvsEntry> remarks() const;
    bool isHindered() const { return !found.hindered.isEmpty(); }

    // The values that the only gate in the cell of a device has; none where it has several, or shapes don't tell.
    QList<componentParameter> valuesIn(cell* own, component* comp) const;

    // Nodes of a cell that meet in the diffusion of its devices.
    std::vector<netListComparison::junction> junctionsIn(cell* c) const { return junctions.value(c); }

 private:
    struct finding {
        QString message, action;  // what shows it
    };
    struct result {
        std::vector<finding> changed, idle, unclear;  // devices by their names, or what is told of them
        QStringList hindered;
    };
    void lookAt(cell* c, result* told);
    void compare(cell* c, component* own, const std::vector<element*>& earlier, result* told);
    void lookAcross();
    void tellLacking(std::vector<lvsEntry>* all, const QString& form) const;
    static QStringList showingEach(const std::vector<finding>& found);
    static QString listed(std::vector<finding>* devices);
    QString showing(const cell* c, const QRect& place, const QString& device = {}) const;

    razive* const window;
    drawingField* const drawing;
    result found;
    std::vector<finding> across;    // devices that shapes of different cells make or change
    std::vector<finding> reshaped;  // others, which were placed with their own shapes
    std::vector<finding> lacking;   // which need other wells than the layout has
    bool isInner = false;           // the current cell is placed in another one, which may have them
    QHash<cell*, std::vector<netListComparison::junction>> junctions;
    mutable std::map<std::pair<component*, cell*>, QList<componentParameter>> measured;
};
