/*
 * Both dialogs are opened through readCells, which gets the drawing and a closure that holds only
 * the window pointer.
 */
#include "dialogs/selectStatistic.h"
#include "dialogs/statistic.h"
#include "drawing/drawingField.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"

void razive::showStatistic() {
    readCells(*drawing, [this] { statistic::dialog(this); });
}

void razive::showSelectStatistic() {
    readCells(*drawing, [this] { selectStatistic::dialog(this); });
}
