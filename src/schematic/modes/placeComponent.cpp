/*
 * Puts the chosen component on the sheet at a click, and turns or mirrors it beforehand. The
 * output step shifts the cursor position to suit the pins, and the click takes that position
 * together with the current turn. A click first checks under a read lock whether the device may go
 * there, gives the lock back, and then changes the sheet through addToSheet. Nothing here resets
 * the turn, so the next device starts with the same one.
 */
#include "components/component.h"
#include "schematic/canvas/blocks.h"
#include "schematic/canvas/deviceNames.h"
#include "schematic/componentPlacement.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/passingLines.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"

#include <QPainter>

// Placing a component: it hangs at the pointer, its pins line up with those of the sheet.

// Nobody would see a second one: a double click places one device.
static bool isThere(const schematicDisplay& d) {
    for (const sElement* e : d.currentSheet->elements()) {
        if (!e->isDevice()) continue;
        const auto& device = static_cast<const componentPlacement&>(*e);
        // All three must match: the same component at the same point, but turned by 90 degrees, is
        // still placed.
        if (device.comp == d.placeComponent && device.point == d.cursorPos && device.trans == d.placeTrans) return true;
    }
    return false;
}

static void place(schematicDisplay& d) {
    d.prepareOutput();
    if (!d.placeComponent || !d.mutexReadTryLock()) return;
    const bool isLeftOut = isThere(d) || refused(d, d.placeComponent);
    d.mutexReadUnlock();
    if (isLeftOut) return;
    QString name;
    schematicDisplay* const owner = ownerOf(d.placeComponent);
    addToSheet(d, [&] {
        sElement* device = d.currentSheet->addPlacement(d.placeComponent, d.cursorPos, d.placeTrans);
        bringBlocks(d, owner);
        deviceNames(d).rename(device);
        joinPassingLines(*d.currentSheet, {device});
        // Read after the rename, so that the signal below carries the name the device ends up
        // with.
        name = device->getParameter("devicename");
    });
    // Sent once the change is done; a device with an empty name is not announced.
    if (!name.isEmpty()) emit d.processDevice(d.currentSheet->sheetName, name);
}

static void press(schematicDisplay& d, Qt::MouseButton button) {
    switch (gesture(d, button)) {
        case click:
            return place(d);
        case shiftClick:
            d.placeTrans.rotate(-90);
            break;
        case ctrlClick:
            d.placeTrans.rotate(90);
            break;
        case ctrlShiftClick:
            d.placeTrans.toggleMirror_x();
            break;
        case middleClick:
            return d.setEditMode();
    }
    // The turns come here, since they move the pins relative to the pointer; placing and leaving
    // have returned before.
    d.prepareOutput();
    d.update();
}

static void output(schematicDisplay& d) {
    // Placed at the origin, the component gives its pins as offsets from the pointer. Without pins
    // the pointer itself goes to the raster.
    const pointArray pins = componentPlacement(d.placeComponent, QPoint(), d.placeTrans).getSnapPoints();
    d.cursorPos = pins.isEmpty() ? schematicDisplay::raster(d.cursorPos) : placeNear(d, pins);
}

static void marks(sheetOverlay& o) {
    const auto picture = o.display.placeComponent ? o.display.placeComponent->getSymbol() : nullptr;
    if (!picture) return;
    // A copy, so that the shift to the pointer leaves the view of the overlay alone.
    strans here = o.view;
    here.translate(o.mouse.x(), o.mouse.y());
    picture->paint(&o.painter,
                   componentPlacement(o.display.placeComponent, QPoint(), o.display.placeTrans).turned(here));
}

static constexpr mouseHelpStep help[] = {{lowestStep,
                                          highestStep,
                                          {{{click, "place component"},
                                            {shiftClick, "rotate\nccw"},
                                            {ctrlClick, "rotate\ncw"},
                                            {ctrlShiftClick, "mirror"},
                                            {middleClick, "end mode"}}}}};

const sheetMode sheetModes::placeComponent{
    .number = 5000, .press = press, .output = output, .marks = marks, .help = help};
