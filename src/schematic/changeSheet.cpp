#include "schematic/changeSheet.h"

#include "schematic/schematicDisplay.h"

bool haveSheets(schematicDisplay& d, const std::function<void()>& work) {
    if (!d.mutexChangeGuiTryLock()) return false;
    work();
    d.mutexChangeUnlock();
    d.paint();
    return true;
}

static void edit(schematicDisplay& d, const std::function<void()>& work, void (schematicDesign::*mark)()) {
    if (!d.asStep(work)) return;
    (d.*mark)();  // first: who hears of another name asks whether it is saved
    d.updateNetlistConnections();
}

void editSheet(schematicDisplay& d, const std::function<void()>& work) {
    edit(d, work, &schematicDesign::setModifyChanged);
}

bool changeSheet(schematicDisplay& d, const std::function<void()>& work) {
    return haveSheets(d, [&] { editSheet(d, work); });
}

bool addToSheet(schematicDisplay& d, const std::function<void()>& work) {
    return haveSheets(d, [&] { edit(d, work, &schematicDesign::setModifyAdded); });
}
