#include "schematic/changeSheet.h"

#include "design/command.h"
#include "schematic/schematicDisplay.h"

#include <QScopeGuard>

#include <new>

bool haveSheets(schematicDisplay& d, const std::function<void()>& work) {
    if (!d.mutexChangeGuiTryLock()) return false;
    bool done = false;
    {
        const auto leave = qScopeGuard([&d] { d.mutexChangeUnlock(); });
        done = memorySuffices(work);
    }
    d.paint();
    return done;
}

static void edit(schematicDisplay& d, const std::function<void()>& work, nets n, void (schematicDesign::*mark)()) {
    if (!d.asStep(work)) return;
    try {
        (d.*mark)();  // first: who hears of another name asks whether it is saved
        if (n == nets::follow) d.updateNetlistConnections();
    } catch (const std::bad_alloc&) {
        d.undo();
        throw;
    }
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
