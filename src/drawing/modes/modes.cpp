/*
 * Looks up the row of a mouse mode by its number in one table of pointers, and reads a mode's
 * traits through the same search.
 */
#include "drawing/modes/modes.h"

using namespace modes;

// clang-format off
static const mouseMode* const table[] = {
    &normal, &command, &selectElements, &deselectElements, &selectPoints, &deselectPoints, &selectCells,
    &deselectCells, &box, &polygon, &cellref, &cellrefArray, &text, &path, &node, &ruler, &length,
    &elementLength, &elementSize, &angle, &circleFit, &circleBox, &spiral, &circle, &sector, &arc, &polygonArc,
    &bezier2, &bezier3, &zoom, &mirror, &moveX, &moveY, &move, &movePoint, &insertPoint, &moveEdge, &cellOrigin,
    &rotate, &copy, &cut, &scale, &properties, &alignCenter, &alignCenterX, &alignCenterY, &center, &centerX,
    &centerY, &alignLeft, &alignRight, &alignTop, &alignBottom, &alignValue, &cross, &placeBackground,
    &pickColor, &fitBackground, &selectCell, &barcodeTool, &linkTool, &placeTool, &routeTool, &resistorTool,
    &drcRegionTool, &placeExtractedTool,
};
// clang-format on

const mouseMode* findMode(int number) {
    // The search stops at the first match, so a second row with the same number would never be
    // found.
    for (const mouseMode* mode : table)
        if (mode->number == number) return mode;
    return nullptr;
}

bool modeIs(int number, bool mouseMode::*trait) {
    const mouseMode* mode = findMode(number);
    // An unknown number has no trait, so callers need not check the mode first.
    return mode && mode->*trait;
}
