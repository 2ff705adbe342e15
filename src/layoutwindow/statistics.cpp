#include "dialogs/selectStatistic.h"
#include "dialogs/statistic.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

// The design must not change while it is counted.
static void count(razive* window, int (*report)(razive*)) {
    if (!window->drawing->mutexReadGuiTryLock()) return;
    report(window);
    window->drawing->mutexReadUnlock();
}

void razive::showStatistic() { count(this, &statistic::dialog); }
void razive::showSelectStatistic() { count(this, &selectStatistic::dialog); }
