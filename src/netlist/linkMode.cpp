/*
 * Lets the user pick a placed cell by a click and makes it a given device of the netlist.
 * setLinkMode keeps a copy of the device and starts the mode, moving the mouse highlights the
 * reference below it, and a click hands the device over and leaves the mode.
 */
#include "netlist/linkMode.h"

#include "database/cell.h"
#include "database/element.h"
#include "design/command.h"
#include "drawing/modes/tracking.h"
#include "netlist/netListModule.h"

void linkMode::setLinkMode(const netListDevice& d) {
    device = d;
    drawing->setMode(this);
    emit drawing->message(device.devicename);
    drawing->setMouseHelp();
}

void linkMode::prepareOutput() {
    // A drag with the left button has its own handling, and the search for a reference rests
    // meanwhile.
    if (leftHeld(*drawing) && drawing->mouseMoved) return dragAtRest(*drawing);
    if (drawing->keyModifiers != Qt::NoModifier) return;
    cell* found = nullptr;
    if (!leftHeld(*drawing)) hoverAnew(*drawing, referencesOnly);
    withSearchedDesign(*drawing, [&] {
        if (drawing->hoverNode) found = drawing->hoverNode->thisElement->depend();
        if (found) emit drawing->message(found->cellName);
    });
    if (!found) emit drawing->mousePosChange(drawing->mousePos);
    drawing->update();
}

void linkMode::paintCell(QPainter* painter) {
    if (leftHeld(*drawing)) return;
    withSearchedDesign(*drawing, [&] {
        if (drawing->hoverNode) drawing->hoverNode->thisElement->paintHighlighted(painter, widgetView());
    });
}

void linkMode::mouseReleased() {
    // The end of a drag must not link anything.
    if (gesture(*drawing, Qt::MouseButton(drawing->mouseButtons.toInt())) != click) return;
    elementList* node = nullptr;
    const auto link = [&] {
        node = pickClicked(*drawing, referencesOnly).node;
        if (!node) return;
        netListModule::giveDevice(*drawing, node->thisElement, device);
        // Emitted inside the change, so receivers still find the design held.
        emit linked(node->thisElement);
    };
    changeCurrentCell(*drawing, link, {});
    // The click met no reference, so the mode starts anew and waits for another one.
    if (!node) return void(drawing->setMode(this));
    drawing->tellNotRecorded();
    leaveMode(*drawing);
}

#include "moc_linkMode.cpp"
