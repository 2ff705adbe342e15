/*
 * Runs selecting, moving and copying as a small state machine whose step and points live in the
 * display. press and release change the step, output keeps the points up to date with the pointer,
 * and the finish functions apply the result through changeSheet and go back to rest. preview draws
 * the guiding lines, and marks shows the outcome by running the same move and copy functions on a
 * trial copy of the sheet. So a change to these functions shows both while dragging and after the
 * click.
 */
#include "database/element.h"
#include "drawing/drawingField.h"
#include "geometry/pointSum.h"
#include "schematic/canvas/deviceNames.h"
#include "schematic/canvas/pastedCopies.h"
#include "schematic/connection.h"
#include "schematic/connectivity.h"
#include "schematic/modes/carry.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/openPieces.h"
#include "schematic/modes/passingLines.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sElement.h"
#include "schematic/sheet.h"

#include <QPainter>

#include <functional>

// The canvas at rest: the element nearest to the pointer is the one that commands act on. A click shows it in the
// layout, a second one opens its properties, a drag spans a region. The commands that move or copy start a step, which
// the next click ends.

namespace {

// press, release and output set only the first three themselves. A step from 10 on lasts until a
// finish function puts atRest back.
enum steps {
    atRest = 0,
    clicked = 1,
    regionChosen = 2,
    movingLabel = 10,
    movingElement = 20,
    copyingElement = 30,
    movingRegion = 120,
    copyingRegion = 130
};

// --- Pressing ---

// Shows the clicked device or net in the layout. A click beside everything means none.
void probe(schematicDisplay& d) {
    const QPoint reach(16, 16);
    if (!d.showsMark({d.lastMousePixel - reach, d.lastMousePixel + reach}) || !d.mutexReadTryLock()) return;
    const sElement* e = d.selected();
    // What the signals need is taken while the lock is held, and they are emitted after it is
    // released: a receiver that runs at once doesn't find the sheets locked from here. A node of
    // -1 means no net, while 0 is a valid one.
    const QString sheetName = d.currentSheet->sheetName,
                  device = e && e->isDevice() ? e->getParameter("devicename") : "";
    const int node = e && e->isWire() ? d.currentSheet->nodeAtPoint.value(e->getPoint(), -1) : -1;
    d.mutexReadUnlock();
    if (!device.isEmpty()) emit d.processDevice(sheetName, device);
    if (node >= 0) emit d.processNode(sheetName, node);
}

// The press is the first click of the wire mode.
void startWire(schematicDisplay& d) {
    d.setWireMode();
    // With Ctrl still set, the press would count as ctrlClick, which begins no route at step 0.
    // The keys are put back afterwards because the route reads Ctrl, too, to turn its way.
    const Qt::KeyboardModifiers keys = std::exchange(d.keyModifiers, Qt::NoModifier);
    sheetModes::wire.press(d, Qt::LeftButton);
    d.keyModifiers = keys;
}

void pick(schematicDisplay& d) {
    // The width of 4 pixels in sheet units, so the reach grows when zoomed out: where 4 pixels are
    // 12 units, it is 12, and where they are 1 unit, the minimum of 5 holds. cursorPos has to be
    // the place of lastMousePixel for this, and the caller has to hold the sheets.
    const int pixels = d.getDUnits(d.lastMousePixel + QPoint(4, 0)).x() - d.cursorPos.x();
    d.selectedElement = d.currentSheet->nearestElement(d.cursorPos, std::max(5, pixels));
}

// The sheets may have been in use when the pointer came here.
void openProperties(schematicDisplay& d) {
    // output skips its pick when it doesn't get the lock, so the element is looked up again here.
    // Whether it is a device is noted at the same time, while the sheets are still held.
    bool isDevice = false;
    const auto look = [&] {
        pick(d);
        isDevice = d.selectedElement && d.selectedElement->isDevice();
    };
    haveSheets(d, look, false);
    if (!d.selectedElement) return;
    d.mouseButtons = {};  // a dialog or a menu takes the release
    isDevice ? d.editParameterElementUsed() : d.openMenu(false);
}

void pressAtRest(schematicDisplay& d, int g) {
    if (g == click && d.step == clicked) return openProperties(d);
    if (g == click) {
        // A single point means that a press is under way: release and preview both test for
        // exactly one. Whether it becomes a click or a region is decided in release.
        d.points = {d.cursorPos};
    } else if (g == shiftClick && d.selectedElement) {
        d.mouseButtons = {};
        d.openMenu(false);
    } else if (g == ctrlClick) {
        startWire(d);
    }
}

// --- Ending a step ---

strans shiftedBy(QPoint offset) {
    strans t;
    t.translate(offset.x(), offset.y());
    return t;
}

void moveElement(sheet& s, sElement* e, QPoint from, QPoint to, bool leavesWires) {
    // Only a leg of a line goes when wires follow. With leavesWires, a line moves whole below,
    // like any other element.
    if (!leavesWires && e->isConnection()) return slide(s, static_cast<connection*>(e), from, to);
    if (!leavesWires) return carry(s, {e}, shiftedBy(to - from));
    e->move(to - from);
    // Comes after the move, as it has to work from the new places.
    joinPassingLines(s, {e});
}

void copyElement(schematicDisplay& d, const sElement& e, QPoint offset) {
    sElement* const copy = d.currentSheet->addElement(e.copy());
    copy->move(offset);
    // Without this, a copied device would keep the name of its original.
    deviceNames(d).rename(copy);
    joinPassingLines(*d.currentSheet, {copy});
}

void finishElement(schematicDisplay& d, int g) {
    if (d.points.size() != 3) return;  // the pointer hasn't moved yet
    const bool straight = g == shiftClick;
    const QPoint start = d.points[0], end = straight ? drawingField::perpendicular(d.points[2], start) : d.points[2];
    const auto work = [&] {
        sElement* e = d.selected();
        if (!e) return;
        // points[1] is how far the label stands from the start. With start (10, 10), points[1] (5,
        // 0) and end (30, 10), the label goes by (15, 0), from (15, 10) to the pointer.
        if (d.step == movingLabel) return e->moveLabel(end - start - d.points[1]);
        if (d.step == copyingElement) return copyElement(d, *e, end - start);
        moveElement(*d.currentSheet, e, start, end, g == ctrlClick);
    };
    // Moving a label changes no connection, so only the other steps need the nets to follow. The
    // work reads the step as well, which is why it is reset only afterwards.
    changeSheet(d, work, d.step == movingLabel ? nets::stay : nets::follow);
    d.step = atRest;
    d.update();
}

// A line on which something hangs goes where the pointer is: others in reach may be of another net. A copied one would
// catch itself.
bool catches(const schematicDisplay& d, const sElement& e) {
    if (!e.isConnection()) return true;
    const bool leavesWires = d.keyModifiers & Qt::ControlModifier;
    // Only a line that goes as a whole may catch something: with Ctrl, or with two loose ends.
    // Otherwise hangElement passes no pins, and hangNear then neither looks for a connection nor
    // brings the place to the grid. The caller holds the lock, since isLoose reads the sheet.
    return d.step == movingElement && (leavesWires || isLoose(*d.currentSheet, e.getPoints()));
}

// With Shift, it stays level or upright, whatever is near aside.
QPoint settled(QPoint offset, bool straight, const std::function<QPoint(QPoint)>& hang) {
    if (!straight) return hang(offset);
    // hang may answer with a place a little aside, so the other coordinate is set to 0 again: for
    // a way of (50, 0) and an answer of (48, 3), the result is (48, 0). A way of (0, 0) counts as
    // level.
    const QPoint way = drawingField::perpendicular(offset, QPoint()), next = hang(way);
    return way.y() == 0 ? QPoint(next.x(), 0) : QPoint(0, next.y());
}

void hangElement(schematicDisplay& d, bool straight) {
    // Without the lock, the pointer's own place stands, which output has already put into
    // points[2].
    if (!d.mutexReadTryLock()) return;
    sElement* const e = d.selected();
    std::vector<sElement*> moved;
    // Of a copy, the original stays, so it isn't excluded and the copy may connect to it.
    if (e && d.step == movingElement) moved.push_back(e);
    const bool isBus = e && (e->isBus() || e->isBusport());
    const pointArray pins = e && catches(d, *e) ? pinsOf(*e) : pointArray();
    // Released first, because hangNear takes the lock itself.
    d.mutexReadUnlock();
    d.points[2] = d.points[0] + settled(d.cursorPos - d.points[0], straight, [&](QPoint offset) {
                      return hangNear(d, pins, moved, offset, offset, !isBus);
                  });
}

QPoint regionCentre(const pointArray& points) { return middle(points.value(0), points.value(1)); }

// Where the points inside the region go. Of a device, all pins do.
QSet<QPoint> placesAfter(const std::vector<sElement*>& elements, QRect region, QPoint offset) {
    // For copyRegion, which has joinPassingLines work with these places after the offset.
    QSet<QPoint> places;
    for (const sElement* e : elements)
        for (QPoint p : connectionPoints(*e))
            if (e->isDevice() || element::pointInRect(p, region)) places += sum(p, offset);
    return places;
}

// The copy of a line that leads out of the region ends where the original goes on, and finds a way to there.
void stretch(connection* line, QRect region, QPoint offset, openPieces* open) {
    const auto isInside = [region](QPoint p) { return element::pointInRect(p, region); };
    pointArray& points = line->points;
    // Each round cuts legs that lie wholly outside from the front and then reverses, so the second
    // round does the other end and restores the order. Of A, B outside, C inside and D, E outside,
    // B, C, D remain. The line needs a vertex in the region: that is where the cutting stops.
    for (int end = 0; end < 2; end++) {
        while (!isInside(points[0]) && !isInside(points[1])) points.removeFirst();
        std::ranges::reverse(points);
    }
    // Which vertices were inside must be judged by the old places, as moveRect changes them. The
    // indices have to match afterwards, so nothing may be added or removed in between.
    const pointArray before = points;
    line->moveRect(region, offset);
    for (qsizetype i = 1; i < points.size(); i++) {
        // Legs with both ends on the same side need no new way, nor do those that have shrunk to a
        // point. The others may now be slanted and are handed over to be led.
        if (isInside(before[i - 1]) == isInside(before[i]) || points[i - 1] == points[i]) continue;
        open->add({line, {points[i - 1], points[i]}, {}, true});
    }
}

// Only on a trial, nobody names the copies.
void copyRegion(sheet& s, QRect region, QPoint offset, schematicDisplay* named) {
    const std::vector<sElement*> originals = s.elementsIn(region);
    // Taken from the originals, before any copy is on the sheet.
    const QSet<QPoint> places = placesAfter(originals, region, offset);
    std::vector<sElement*> added;
    openPieces open(s);
    for (const sElement* e : originals) {
        // The loop runs over the list made beforehand, so adding to the sheet doesn't make it copy
        // its own copies.
        sElement* const copy = added.emplace_back(s.addElement(e->copy()));
        copy->isConnection() ? stretch(static_cast<connection*>(copy), region, offset, &open)
                             : copy->moveRect(region, offset);
    }
    if (named) {
        deviceNames names(*named);
        for (sElement* copy : added) names.rename(copy);
    }
    // The order matters: findNets sees the copies at their places with passing lines joined, and
    // only then do the open pieces get their way.
    open.slant();
    joinPassingLines(s, added, places);
    findNets(s);
    open.lead();
}

void moveRegion(sheet& s, QRect region, QPoint offset, bool leavesWires) {
    std::vector<sElement*> moved = s.elementsIn(region);
    // The condition moves elements as it sorts them out, which works because erase_if asks exactly
    // once for each. Only what has connection points is left for the steps below.
    std::erase_if(moved, [&](sElement* e) {
        if (!connectionPoints(*e).isEmpty()) return false;
        e->moveRect(region, offset);  // a drawing may only have a corner there
        return true;
    });
    if (!leavesWires) return carry(s, moved, shiftedBy(offset), region);
    // When wires are left, a line with any vertex outside stays as it is, and one wholly inside
    // moves with the devices.
    std::erase_if(moved, [region](const sElement* e) {
        const auto isOutside = [region](QPoint p) { return !element::pointInRect(p, region); };
        return e->isConnection() && std::ranges::any_of(e->getPoints(), isOutside);
    });
    for (sElement* e : moved) e->move(offset);
    joinPassingLines(s, moved);
}

QRect chosenRegion(const schematicDisplay& d) { return drawingField::makeRect(d.points.value(1), d.points.value(0)); }

// With the region's centre at the pointer.
void hangRegion(schematicDisplay& d, bool straight) {
    if (!d.mutexReadTryLock()) return;
    const QPoint centre = regionCentre(d.points);
    const QRect region = chosenRegion(d);
    std::vector<sElement*> hanging = (d.pasted ? d.pasted->picture : *d.currentSheet).elementsIn(region);
    pointArray pins;
    for (const sElement* e : hanging)
        for (QPoint p : e->isBus() || e->isBusport() ? pointArray() : pinsOf(*e))
            if (e->isDevice() || element::pointInRect(p, region)) pins += p;
    d.mutexReadUnlock();
    // Emptied, so that a copy can also connect to what it was copied from.
    if (d.step != movingRegion) hanging.clear();  // the originals stay
    // The offset is brought to the grid rather than the pointer's place, so that the region keeps
    // its position relative to the grid. cursorPos is overwritten, and finishRegion takes its
    // offset from there.
    d.cursorPos = centre + settled(d.cursorPos - centre, straight, [&](QPoint offset) {
                      return hangNear(d, pins, hanging, offset, schematicDisplay::raster(offset));
                  });
}

void finishRegion(schematicDisplay& d, int g) {
    // Settles once more for this press, so that the change uses its place and its Shift key, and
    // not those of the last pointer move.
    hangRegion(d, g == shiftClick);
    const QPoint centre = regionCentre(d.points);
    const QRect region = chosenRegion(d);
    changeSheet(d, [&] {
        if (d.step == movingRegion)
            moveRegion(*d.currentSheet, region, d.cursorPos - centre, g == ctrlClick);
        else if (d.pasted)
            putDown(d, *d.pasted, d.cursorPos - centre);
        else
            copyRegion(*d.currentSheet, region, d.cursorPos - centre, &d);
    });
    // Only after the change, whose work still reads the pasted picture.
    d.pasted.reset();
    d.step = atRest;
    d.update();
}

void press(schematicDisplay& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    switch (d.step) {
        case atRest:
        case clicked:
            return pressAtRest(d, g);
        case movingLabel:
            if (g == click) finishElement(d, g);
            return;
        case movingElement:
        case copyingElement:
            // Ctrl means leaving the wires, which has no sense for a copy, so it is ignored there.
            // Other gestures don't end the step either.
            if (g == click || g == shiftClick || (g == ctrlClick && d.step == movingElement)) finishElement(d, g);
            return;
        case movingRegion:
        case copyingRegion:
            if (g == click || g == shiftClick || (g == ctrlClick && d.step == movingRegion)) finishRegion(d, g);
    }
}

// A click, or a region when the pointer has gone far enough.
void release(schematicDisplay& d, QPoint) {
    // A second click arrives here with the step still at clicked, and is dropped: it has already
    // opened the properties on the press.
    if (d.step != atRest || d.points.size() != 1) return;
    if (!d.mouseMoved) {
        d.step = clicked;
        return probe(d);
    }
    const QPoint way = d.cursorPos - d.points[0];
    // The sum of both directions counts, in sheet units: (12, 8) makes 20 and is still no region,
    // (12, 9) is one.
    if (way.manhattanLength() <= 20) return d.update();
    d.step = regionChosen;
    d.points.append(d.cursorPos);
    d.openRegionMenu();
    // A command from the menu may have set its own step, which must stand. Only an untouched
    // choice goes back to rest.
    if (d.step == regionChosen) d.step = atRest;
}

// --- Following the pointer ---

void output(schematicDisplay& d) {
    const bool straight = d.keyModifiers == Qt::ShiftModifier;
    switch (d.step) {
        case clicked:  // the next click is the second one while it is about the same place
            // The pixel of the press is converted anew, so scrolling or zooming in between also
            // ends the wait for a second click.
            if (!d.mouseMoved && d.getDUnits(d.pressPixel) == d.points.value(0)) return;
            d.step = atRest;
            [[fallthrough]];
        case atRest: {
            // While the button is held, the element stays the one picked before the press,
            // whatever the pointer passes.
            if ((d.mouseButtons & Qt::LeftButton) || !d.mutexReadTryLock()) return;
            pick(d);
            d.mutexReadUnlock();
            return;
        }
        case movingLabel:
        case movingElement:
        case copyingElement:
            // finishElement takes three points as the sign that the pointer has been followed.
            // Where no label offset was given, points[1] becomes (0, 0).
            d.points.resize(3);
            d.points[2] = d.cursorPos;
            if (d.step == movingLabel) return;
            return hangElement(d, straight);
        case movingRegion:
        case copyingRegion:
            hangRegion(d, straight);
    }
}

void preview(sheetOverlay& o) {
    const bool dragging = (o.display.mouseButtons & Qt::LeftButton) && o.display.mouseMoved;
    switch (o.step) {
        case atRest:
            if (dragging && o.points.size() == 1) o.rectangle(o.mouse, o.point(0));
            return;
        case regionChosen:
            return o.rectangle(o.point(1), o.point(0));
        case movingLabel:
            // From where the label stands now, not from the start of the drag.
            if (o.points.size() == 3) o.line(o.point(0) + o.point(1), o.point(2));
            return;
        case movingElement:
        case copyingElement:
            if (o.points.size() == 3) o.line(o.point(0), o.point(2));
            return;
        case movingRegion:
        case copyingRegion:
            o.rectangle(o.point(1), o.point(0));
            o.line(regionCentre(o.points), o.mouse);
    }
}

// Shows what a click would change, with the wires that follow. Not on large sheets: the pointer would have to wait.
bool tryOut(sheetOverlay& o, const std::function<void(sheet&, sElement* selected)>& click) {
    constexpr int most = 500;
    bool isTried = false;
    o.withSheet([&](const sheet& s) {
        const sElement* const chosen = o.display.selected();
        sElement* selected = nullptr;
        int count = 0;
        for ([[maybe_unused]] const sElement* e : s.elements()) count++;
        // Leaves isTried false, so that marks falls back to painting the elements shifted.
        if (count > most) return;
        const std::unique_ptr<sheet> trial = s.copy();
        QSet<QString> present;
        // Goes along with the loop below, and so relies on the copy having the same elements in
        // the same order. It turns the selected element into its counterpart, as the click must
        // touch the trial only.
        auto twin = trial->elements().begin();
        for (const sElement* e : s.elements()) {
            if (e == chosen) selected = *twin;
            present += e->write();
            ++twin;
        }
        // The nets have to be there before the click, as they are on the real sheet.
        findNets(*trial);
        click(*trial, selected);
        for (const sElement* e : trial->elements())
            if (!present.contains(e->write())) e->paintHighlighted(&o.painter, o.view);
        isTried = true;
    });
    return isTried;
}

void marks(sheetOverlay& o) {
    const bool held = o.display.mouseButtons & Qt::LeftButton;
    const bool leavesWires = o.display.keyModifiers & Qt::ControlModifier;
    if ((o.step == atRest || o.step == clicked) && !held)
        o.withSelected([&](const sElement& e) { e.paintHighlighted(&o.painter, o.view); });
    if ((o.step == movingElement || o.step == copyingElement) && o.points.size() == 3) {
        const QPoint offset = o.point(2) - o.point(0);
        // Only a move is tried out, since a copied element leads no wires after it.
        const bool isTried = o.step == movingElement && tryOut(o, [&](sheet& s, sElement* e) {
                                 if (e) moveElement(s, e, o.point(0), o.point(2), leavesWires);
                             });
        if (!isTried) o.withSelected([&](const sElement& e) { e.paintHighlightMoved(&o.painter, o.view, offset); });
    }
    if (o.step == movingRegion || o.step == copyingRegion) {
        const QPoint offset = o.mouse - regionCentre(o.points);
        const QRect region = drawingField::makeRect(o.point(1), o.point(0));
        // Not for pasted elements: the region then refers to their own picture, not to this sheet.
        const bool isTried = !o.display.pasted && tryOut(o, [&](sheet& s, sElement*) {
            o.step == movingRegion ? moveRegion(s, region, offset, leavesWires)
                                   : copyRegion(s, region, offset, nullptr);
        });
        if (!isTried)
            o.withSheet([&](const sheet& s) {
                const sheet& moved = o.display.pasted ? o.display.pasted->picture : s;
                moved.paintHighlightMoved(&o.painter, o.view, offset, region);
            });
    }
}

// Has to agree with what press accepts in each step: the copying steps name no ctrlClick because
// it does nothing there.
constexpr mouseHelpStep help[] = {
    {atRest,
     atRest,
     {{{click, "show in layout:\ncomponent/node"}, {shiftClick, "edit component"}, {ctrlClick, "start wire"}}}},
    {clicked, clicked, {{{click, "edit properties"}, {shiftClick, "edit component"}}}},
    {movingLabel, movingLabel, {{{click, "set new\nlabel origin"}}}},
    {movingElement,
     movingElement,
     {{{click, "set new\norigin"}, {shiftClick, "perpendicular|\n|move"}, {ctrlClick, "leave wires"}}}},
    {copyingElement, copyingElement, {{{click, "copy"}, {shiftClick, "perpendicular|\n|copy"}}}},
    {copyingRegion, copyingRegion, {{{click, "copy"}, {shiftClick, "perpendicular|\n|copy"}}}},
    {movingRegion,
     movingRegion,
     {{{click, "move"}, {shiftClick, "perpendicular|\n|move"}, {ctrlClick, "leave wires"}}}},
};

}  // namespace

// The functions keep nothing between calls, so whatever has to last from one event to the next
// belongs into the display.
const sheetMode sheetModes::edit{.number = schematicDisplay::editMode,
                                 .press = press,
                                 .output = output,
                                 .release = release,
                                 .preview = preview,
                                 .marks = marks,
                                 .help = help};
