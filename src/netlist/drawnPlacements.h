#pragma once

#include <QString>

#include <vector>

class element;
class layoutDesign;
class netListDevice;

// The references in the current cell that place devices of its sheet. They follow the sheet in each state of the cell:
// Undo in the layout gives none of them an old name, and none to a device that has gone. All of this belongs inside the
// change lock.
namespace drawnPlacements {

struct change {
    quint64 identity;  // of the device
    QString before;    // the name that its references have
    QString now;       // none when it has gone
};
// All at once: one may have the name that another one had. References go and come back with their devices.
void follow(layoutDesign& design, std::vector<change> changes);

// The last one that places a device shows the cell that it has now.
void showCell(layoutDesign& design, const netListDevice& device);

element* find(const layoutDesign& design, const QString& device);  // that last one; null for none

}  // namespace drawnPlacements
