/*
 * Turns the pointer's position into what a click would take and what the window is told. Searches
 * reach four screen pixels from their point, and what they find is kept in hoverNode, which the
 * tell functions read through hovered(). hoverAnew() refreshes it as the pointer moves,
 * heedChanges() drops it once the design's edition has moved on, and findHovered() fills it in
 * when it is empty.
 */
#include "drawing/modes/tracking.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/nodePicking.h"
#include "database/textPicking.h"
#include "drawing/handles.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/paintPixmapThread.h"

#include <algorithm>

// Compares the whole set of modifiers, so Shift together with Alt is otherHeld, not shiftHeld.
// Each result is a single bit, which callers test against a mask of allowed keys.
int held(const drawingField& d) {
    const Qt::KeyboardModifiers keys = d.keyModifiers;
    if (!keys) return noKeys;
    if (keys == Qt::ShiftModifier) return shiftHeld;
    if (keys == Qt::ControlModifier) return ctrlHeld;
    return keys == (Qt::ControlModifier | Qt::ShiftModifier) ? ctrlShiftHeld : otherHeld;
}

int reachOf(const drawingField& d) {
    constexpr double pixels = 4;
    const double scale = d.paintThread->viewTrans.getScale();
    // At a scale of 0.01 pixels per unit the reach is 4 / 0.01 = 400 units, at a scale of 2 it is
    // 2. A scale of zero gives no reach instead of a division by zero.
    return scale > 0 ? saturate(pixels / scale) : 0;
}

static picked pick(drawingField& d, QPoint p, pickKinds kinds, bool limited, const offer& isOffered = {}) {
    const double scale = d.paintThread->viewTrans.getScale();
    return elementUnderPointer(d.currentCell, p, reachOf(d), kinds, limited, scale, isOffered);
}

picked pickAt(drawingField& d, QPoint p, pickKinds kinds) { return pick(d, p, kinds, false); }
picked pickClicked(drawingField& d, pickKinds kinds) { return pick(d, d.mousePos, kinds, false); }
picked pickHovered(drawingField& d, pickKinds kinds) { return pick(d, d.mousePos, kinds, true); }
picked pickSide(drawingField& d, pickKinds kinds, bool limited, const offer& isOffered) {
    return sideUnderPointer(d.currentCell, d.mousePos, reachOf(d), kinds, limited, isOffered);
}
picked pickNode(drawingField& d, bool limited) {
    return nodeUnderPointer(d.currentCell, d.mousePos, reachOf(d), limited);
}

cell* cellOfNode(drawingField& d, element* placed) { return cellWithNode(placed, d.mousePos, reachOf(d)); }

// pickedElements remembers what was already offered, and the hovered element joins it first. With
// A and B under the pointer and A hovered, the first call skips A and gives B. The next one skips
// both, finds nothing new, clears the list and starts again with A. This needs the caller to store
// each result in hoverNode.
picked pickNext(drawingField& d, pickKinds kinds, const offer& isOffered, bool otherCell) {
    if (d.hoverNode) d.pickedElements.emplace_back(d.hoverNode->thisElement);
    const auto isNew = [&](element* e) {
        const auto repeats = [&](element* known) {
            // With otherCell, a second placement of a known cell counts as a repeat. The list can
            // hold null, since the hovered node's element is added unchecked.
            return known == e || (otherCell && known && known->depend() == e->depend());
        };
        return (!isOffered || isOffered(e)) && std::ranges::none_of(d.pickedElements, repeats);
    };
    const picked next = pick(d, d.mousePos, kinds, false, isNew);
    if (next.isHere) return next;
    d.pickedElements.clear();
    return pick(d, d.mousePos, kinds, false, isOffered);
}

bool pointsPastSelection(drawingField& d) {
    if (!d.hoverNode || !d.hoverNode->thisElement) return false;
    return touchesOnlyUnselected(d.currentCell, d.hoverNode, d.mousePos, reachOf(d),
                                 d.paintThread->viewTrans.getScale());
}

bool yieldsToPicture(drawingField& d) {
    if (!knownRows::areMany(d.currentCell->nodeCount) || !d.paintThread->hasBegun()) return false;
    static QMetaObject::Connection waiting;  // the pointer is over one canvas at a time
    // Each move that gets here replaces the wait of the one before, so they don't pile up.
    QObject::disconnect(waiting);
    const auto follow = [&design = static_cast<layoutDesign&>(d)] { design.cellSearched(); };
    // Queued, so the search runs in the thread of the canvas and not in the one that paints. The
    // connection has to stand before hasBegun() is asked again, or a picture finished in between
    // would go unnoticed.
    waiting = QObject::connect(d.paintThread, &paintPixmapThread::updateRequest, &d, follow,
                               Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
    return d.paintThread->hasBegun();  // or it was there before it could tell
}

void hoverAnew(drawingField& d, pickKinds kinds) {
    hoverAnew(d, [&] { d.hoverNode = pickHovered(d, kinds).node; });
}

void hoverPicked(drawingField& d, const picked& found) {
    d.hoverNode = found.node;
    // When nothing is found, the first entered point is handed back unchanged.
    d.setEnteredPoints({found.node ? found.corner : d.enteredPoint(0)});
}

void findHovered(drawingField& d, pickKinds kinds) {
    if (!d.hoverNode) withDesign(d, [&] { d.hoverNode = pickClicked(d, kinds).node; });
}

void heedChanges(drawingField& d) {
    // A pick counts as the user's while cycling, or after the first step in a mode that doesn't
    // select. Otherwise the node goes as soon as the edition differs from the one hoverAnew()
    // noted.
    const bool hasPicked = d.pressState == cycling || (d.step > 0 && !modeIs(d.mode, &mouseMode::selects));
    if (!hasPicked && d.hoverEdition != d.edition()) d.hoverNode = nullptr;
}

void endCycling(drawingField& d) {
    if (d.pressState != cycling) return;
    d.pressState = 0;
    d.pickedElements.clear();
    d.setEnteredPoints({d.mousePos});
}

QPoint snapMoved(drawingField& d) {
    if (d.search->isDone()) return d.mousePos = d.snap(d.mousePos, true);
    return d.mousePos = d.snapGrid ? d.raster(d.mousePos) : d.mousePos;
}

bool spansRectangle(const drawingField& d) {
    constexpr int notTaken = -1;  // such as the press that ended another mode
    if (!leftHeld(d) || d.pressState == notTaken) return false;
    // In the normal mode only steps up to 1 count, while zoom and the selecting modes span a
    // rectangle at any step.
    return d.mode == modes::normal ? d.step <= 1 : d.mode == modes::zoom || modeIs(d.mode, &mouseMode::selects);
}

void dragAtRest(drawingField& d) {
    const QPoint now = d.mousePos;
    d.setDefaultMode();
    const mouseMode* const rest = findMode(d.mode);
    if (!rest || !rest->drags) return;
    // The press is replayed where the button went down, not where the pointer is by now. So
    // mousePos is moved back for the call and restored after it.
    d.mousePos = d.getDUnits(d.pressPixel);
    rest->press(d, Qt::LeftButton);
    d.mousePos = now;
}

bool refusesEdits(drawingField& d, const element& shape) {
    const bool locked = layers::at(shape.layerNum).locked;
    if (locked) emit d.message(drawingField::tr("The layer of this shape is locked."));
    return locked;
}

void tell(drawingField& d) { emit d.mousePosChange(d.mousePos); }

void tellFrom(drawingField& d, QPoint from) { emit d.mousePosDifChange(d.mousePos, offset(from, d.mousePos)); }

element* hovered(const drawingField& d) { return d.hoverNode ? d.hoverNode->thisElement : nullptr; }

static QString kind(element* e, const char* separator) {
    if (e->isBox()) return drawingField::tr("Box");
    if (e->isPolygon()) return drawingField::tr("Polygon");
    if (e->isPath()) return drawingField::tr("Path");
    if (e->isText()) return drawingField::tr("Text");
    if (!e->depend()) return {};
    const QString reference = e->isCellref() ? drawingField::tr("Cellref") : drawingField::tr("CellrefArray");
    // A placed cell that is no plain reference is taken for an array. What has no cell and no
    // known shape has left with an empty text above, on which tellKind() stays silent.
    return reference + separator + e->depend()->cellName;
}

void tellKind(drawingField& d, const char* separator) {
    QString text;
    withSearchedDesign(d, [&] {
        if (element* e = hovered(d)) text = kind(e, separator);
    });
    // Sent after the lock on the design has been released; only the copied text is needed by now.
    if (!text.isEmpty()) emit d.mousePosMessage(d.mousePos, text);
}

void tellCell(drawingField& d) {
    QString name;
    withSearchedDesign(d, [&] {
        if (element* e = hovered(d); e && e->depend()) name = e->depend()->cellName;
    });
    // Unlike tellKind(), this still reports the bare position when there is no name.
    if (name.isEmpty()) return tell(d);
    emit d.mousePosMessage(d.mousePos, name);
}
