/*
 * Finds the row of a mode by its number, searching a table whose entries point to rows defined
 * elsewhere.
 */
#include "schematic/modes/sheetModes.h"

using namespace sheetModes;

static const sheetMode* const table[] = {
    &placeComponent, &wire,      &bus,    &labelNode, &port, &busPort, &ground, &line,
    &polygon,        &rectangle, &circle, &arc,       &text, &zoom,    &edit,
};

const sheetMode* findSheetMode(int number) {
    for (const sheetMode* mode : table)
        if (mode->number == number) return mode;
    return nullptr;
}
