/*
 * Lends painting functions the current sheet or its selected element under a read lock, which is
 * held until they return. If the lock is not free, nothing is painted, so drawing does not wait.
 */
#include "schematic/modes/sheetOverlay.h"

#include "schematic/schematicDisplay.h"

sheetOverlay::sheetOverlay(schematicDisplay& d, QPainter& p, const strans& v)
    : canvasOverlay(p, v, d.points, d.step, d.cursorPos), display(d) {}

void sheetOverlay::withSheet(const std::function<void(const sheet&)>& paint) {
    if (!display.mutexReadTryLock()) return;
    useWidget();
    if (display.currentSheet) paint(*display.currentSheet);
    display.mutexReadUnlock();
}

void sheetOverlay::withSelected(const std::function<void(const sElement&)>& paint) {
    withSheet([&](const sheet&) {
        if (const sElement* e = display.selected()) paint(*e);
    });
}
