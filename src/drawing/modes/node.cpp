/*
 * A left click looks up the node under the pointer and stores its number in the canvas, then asks
 * for a repaint; without a click, the tracking keeps the hovered element up to date for the
 * highlight.
 */
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"

// Shows what belongs to a node, a device or a cell of the netlist; the picture itself highlights it.

static void press(drawingField& d, Qt::MouseButton button) {
    if (button != Qt::LeftButton) return;
    // Filled inside withDesign and used after it, so the repaint and the message come once the
    // work on the design is over. If nothing is picked, the node shown so far stays.
    bool found = false;
    QString inside;
    withDesign(d, [&] {
        const elementList* const node = pickNode(d, false).node;
        element* const e = node ? node->thisElement : nullptr;
        found = e;
        if (!found) return;
        if (e->depend()) inside = cellOfNode(d, e)->cellName;
        // An element that refers to a cell gives -1 instead of a node number.
        d.shownNode = e->depend() ? -1 : e->getNode();
    });
    if (!found) return;
    d.step = 1;
    d.paint();
    if (!inside.isEmpty()) emit d.message(drawingField::tr("This wire lies in the cell \"%1\".").arg(inside));
}

static void marks(overlay& o) { o.highlightHovered(); }

static void track(drawingField& d) {
    if (d.mouseButtons == Qt::LeftButton && d.mouseMoved) return dragAtRest(d);
    if (held(d) == noKeys) hoverAnew(d, [&] { d.hoverNode = pickNode(d, true).node; });
    trackFromFirst<anyKeys, shiftHeld | ctrlShiftHeld>(d);
}

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "show node"}}}},
};

const mouseMode modes::node{
    .number = 170, .endsAtOnce = true, .press = press, .output = track, .marks = marks, .help = help};
