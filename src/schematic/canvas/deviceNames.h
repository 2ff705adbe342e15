#pragma once

#include "schematic/takenNames.h"

class sElement;
class schematicDisplay;

// Gives copied and new devices of the current sheet names of their own: the component's prefix and the first free
// number. Many at a time cost little. The caller has the change lock.
class deviceNames {
 public:
    explicit deviceNames(schematicDisplay& display);  // with all that will be renamed on the sheet already

    void rename(sElement* element);  // tells the layout too; does nothing to other elements than devices

 private:
    schematicDisplay& display;
    takenNames taken;
};
