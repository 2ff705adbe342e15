#pragma once

#include "extraction/extractionMethodCore.h"
#include "extraction/placedDevices.h"

#include <QList>
#include <QRect>
#include <QString>

#include <functional>
#include <map>
#include <memory>
#include <set>
#include <utility>
#include <vector>

class cell;
class component;
class drawingField;
class razive;

// Shapes of different cells may make or change a transistor, or join two nodes in its diffusion, though each cell by
// itself has the devices that it should have. So this searches a cell with all that it places: each transistor there
// has its device, on whatever level. Those that were placed with their shapes have the gates that these make by
// themselves, between the same nodes: that they are as large as the device says is a matter of its cell.
class levelSearch {
 public:
    // A placed cell that is whole stands for what lies inside. What the devices of a cell join is known.
    using test = std::function<bool(element* placed)>;
    using joining = std::function<bool(cell* c, int node)>;
    levelSearch(razive* window, drawingField* drawing, cell* top, const test& isWhole, joining isJoined);
    ~levelSearch();

    struct place {
        QString device;
        QRect extent;
    };
    std::vector<place> changed;   // devices that are others here, or missing,
    std::vector<place> reshaped;  // and those that were placed with their shapes
    std::vector<place> lacking;   // whose cells need other wells, and have no gate here either
    struct junction {
        QList<int> nodes;  // of the cell
        place at;
    };
    std::vector<junction> junctions;
    QString obstacle;

 private:
    struct gate;
    const placedDevices::gates& gatesOf(element* device);
    void search(component* own);
    void giveDevices();
    void giveShapes(const placedDevices::spot& s, const boxIndex& places);
    void judge(const gate& g);
    void judgeOpen(const gate& g);
    bool joinsOthers(const gate& g, const place& here);
    bool leadsOn(layerShapes::placedNode node) const;
    void leaveOutUnfilled(std::vector<place>* open) const;

    razive* const window;
    drawingField* const drawing;
    cell* const top;
    const joining isJoined;
    std::map<std::pair<component*, cell*>, placedDevices::gates> made;  // by the cells of devices
    std::set<std::pair<component*, cell*>> open;                        // those that need other wells for them
    const placedDevices devices;
    bool isAcross = false;          // searches have placed devices below the top, too
    std::vector<component*> kinds;  // that transistors have
    std::vector<std::unique_ptr<extractionMethodCore>> searches;
    std::vector<gate> gates;
    std::vector<place> added;  // without a device
};
