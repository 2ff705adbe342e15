#pragma once

#include "drawing/modes/canvasOverlay.h"

#include <functional>

class schematicDisplay;
class sElement;
class sheet;

// What follows the mouse over the picture of a sheet.
class sheetOverlay : public canvasOverlay {
 public:
    sheetOverlay(schematicDisplay& display, QPainter& painter, const strans& view);

    // In widget pixels, and left out while a change has the sheet.
    void withSheet(const std::function<void(const sheet&)>& paint);
    void withSelected(const std::function<void(const sElement&)>& paint);  // when there is such an element

    schematicDisplay& display;
};
