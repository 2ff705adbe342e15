#include "schematic/changeSheet.h"

#include "schematic/schematicDisplay.h"

bool haveSheets(schematicDisplay& d, const std::function<void()>& work) {
    if (!d.mutexChangeGuiTryLock()) return false;
    work();
    d.mutexChangeUnlock();
    d.paint();
    return true;
}

static void edit(schematicDisplay& d, const std::function<void()>& work, nets n, void (schematicDesign::*mark)()) {
    if (!d.asStep(work)) return;
    (d.*mark)();  // first: who hears of another name asks whether it is saved
    if (n == nets::follow) d.updateNetlistConnections();
}

void editSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    edit(d, work, n, &schematicDesign::setModifyChanged);
}

bool changeSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    return haveSheets(d, [&] { editSheet(d, work, n); });
}

bool addToSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    return haveSheets(d, [&] { edit(d, work, n, &schematicDesign::setModifyAdded); });
}
