#pragma once

#include <QStringList>

class schematicDesign;
class sheet;

// Whether the libraries have the sheets of a schematic as they are.
namespace sheetOrigin {

// That the view of a sheet holds what the sheet holds now, or doesn't hold all of it.
void remember(schematicDesign* design, const sheet* s, bool isWhole = true);

struct others {
    QStringList unsaved;  // names of those with something that no view holds
    // The views of some have been deleted or replaced since: the schematic may have the only ones.
    bool areLost = false;
};
others othersOf(const schematicDesign* design);  // all sheets but the current one

}  // namespace sheetOrigin
