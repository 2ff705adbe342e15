/*
 * Lets the user pick a conductor and two of its edges with the mouse, where drawing->step tells
 * which of the three is awaited. Moving the mouse finds the edge under the pointer and stores it
 * at once in port1 or port2; a click then just confirms it and goes on. The picked shape is
 * replaced by the outline of all the metal joined to it, and the edge numbers count along that
 * closed ring, so a new shape makes both ports invalid. The slots enter the mode anew at a given
 * step, as far as the earlier choices allow it.
 */
#include "extraction/resistorMode.h"

#include "boolmw/boolEngine.h"
#include "boolmw/layerTree.h"
#include "database/box.h"
#include "database/cell.h"
#include "database/elementList.h"
#include "database/path.h"
#include "drawing/modes/tracking.h"
#include "setup/setup.h"

#include <QPainter>

// The steps: a shape, the first contact, the second one.

void resistorMode::setChooseShape() {
    drawing->setMode(this);
    port1 = port2 = -1;
    emit begun();
}

// Without a shape from before, the mode stays at step 0 and asks for one first.
void resistorMode::setChoosePort1() {
    setChooseShape();
    if (drawing->mode == id() && !shape.isEmpty()) drawing->step = 1;
}

void resistorMode::setChoosePort2() {
    // Starting anew clears both contacts, so the first one is kept aside and put back. If it was
    // still missing, the mode stays at the step before.
    const int first = port1;
    setChoosePort1();
    port1 = first;
    if (drawing->mode == id() && !shape.isEmpty() && port1 >= 0) drawing->step = 2;
}

static bool plainLeftClick(const drawingField& d) {
    return d.mouseButtons == Qt::LeftButton && d.keyModifiers == Qt::NoModifier;
}

void resistorMode::prepareOutput() {
    if (drawing->step == 0) {
        if (drawing->keyModifiers & ~Qt::ControlModifier) return;
        hoverAnew(*drawing, shapesOnly);
    } else if (drawing->step == 1) {
        port1 = edgeAt(drawing->mousePos, -1);
    } else {
        port2 = edgeAt(drawing->mousePos, port1);
    }
    tell(*drawing);
}

static bool between(int v, int a, int b) { return std::min(a, b) <= v && v <= std::max(a, b); }

// One of the two edges at the nearest corner: the one whose other end is nearer. An edge beside which the pointer lies
// counts as much nearer.
int resistorMode::edgeAt(QPoint p, int other) const {
    // The ring is closed, its last point repeating the first, so a rectangle has 5 points but n =
    // 4 corners and edges.
    const int n = int(shape.size()) - 1;
    if (n < 1) return -1;
    int corner = 0;
    for (int i = 1; i < n; i++)
        if (element::distance(shape[i], p) < element::distance(shape[corner], p)) corner = i;
    // An edge has the number of the point where it begins: the one behind the corner has the
    // corner's number, the one before it that of its other end. At corner 0 of a rectangle these
    // are the edges 0 and 3.
    const int before = (corner + n - 1) % n, behind = (corner + 1) % n;
    const auto away = [&](int end) {
        double d = element::distance(shape[end], p);
        for (const auto& [v, a, b] : {std::tuple(p.x(), shape[corner].x(), shape[end].x()),
                                      std::tuple(p.y(), shape[corner].y(), shape[end].y())}) {
            // In each direction where the pointer lies within the span of the edge, the distance
            // shrinks to an eighth, and to a 64th when it is exactly on a level or upright edge.
            // For an edge from (0, 0) to (100, 0) and the pointer at (40, 0), 60 becomes 7.5 by x
            // and about 0.12 by y.
            if (between(v, a, b)) d *= 0.125;
            if (v == a && v == b) d *= 0.125;
        }
        return d;
    };
    const bool isBehind = away(behind) <= away(before);
    const int nearest = isBehind ? corner : before;
    // When the nearer edge is already the other contact, the second edge at the corner is taken,
    // so that the two contacts differ.
    return nearest != other ? nearest : isBehind ? before : corner;
}

// What touches or overlaps the first shape on its layer, and what touches that. Empty when it is more than wanted.
static std::vector<std::unique_ptr<element>> connectedTo(element* first, const layerTree& drawn, std::size_t most) {
    std::vector<std::unique_ptr<element>> found;
    found.emplace_back(first->copy());
    std::unordered_set<layerTree::place, layerTree::hash> taken;
    // The list grows while it is walked: shapes found around one entry are searched around in
    // their turn. The loop ends when no entry is left or the limit is passed.
    for (std::size_t i = 0; i < found.size() && found.size() <= most; i++) {
        const QRect box = rectangle::between(found[i]->minimum(), found[i]->maximum());
        layerTree::each(drawn.top(), box, {}, [&](const layerTree::shape& s, QPoint at) {
            const layerTree::place place{&s, at};
            if (found.size() > most || !s.solid || s.source == first || taken.contains(place)) return;
            // The boxes are compared first, which spares a copy and the exact test for shapes that
            // are clearly apart.
            if (!rectangle::touches(place.box(), box)) return;
            std::unique_ptr<element> copy = place.copy();
            if (!(*copy && *found[i])) return;
            taken.insert(place);
            found.push_back(std::move(copy));
        });
    }
    if (found.size() > most) found.clear();
    return found;
}

// The piece of metal that a shape is part of; empty for too many shapes. Those that meet it in a corner only carry no
// current.
pointArray resistorMode::wholePiece(element* e, const pointArray& outline) const {
    const layerTree drawn(drawing->currentCell, {e->layerNum}, drawing->markers.filter());
    const auto pieces = connectedTo(e, drawn, 10000);
    // No pieces means too many. A single one is the shape itself, whose outline needs no union.
    if (pieces.size() < 2) return pieces.empty() ? pointArray() : outline;
    boolEngine engine;
    for (const auto& piece : pieces) engine.addElement(GROUP_A, piece.get());
    engine.Do_Operation(OP_OR);
    // The union may fall into several rings, since shapes that meet in a corner count as connected
    // above. The ring that shares an area with the picked outline is the wanted one.
    for (pointArray ring : engine.results()) {
        boolEngine common;
        pointArray own = outline;
        common.addPointArray(GROUP_A, &ring);
        common.addPointArray(GROUP_B, &own);
        common.Do_Operation(OP_AND);
        if (!common.results().isEmpty()) return ring;
    }
    return {};
}

// Elements other than polygons, boxes and paths with a width leave the outline empty, and the
// click does nothing. The fields change after the last check, so a failed choice keeps the former
// shape.
void resistorMode::takeShape() {
    element* const e = hovered(*drawing);
    if (!e) return;
    pointArray outline;
    if (e->isPolygon()) outline = e->getPoints();
    if (e->isBox())
        if (const std::unique_ptr<element> polygon(e->convertToPolygon()); polygon) outline = polygon->getPoints();
    if (e->isPath() && e->getWidth() > 0) outline = e->getPath()->toPolygon(false);
    if (outline.isEmpty()) return;
    outline = wholePiece(e, outline);
    if (outline.isEmpty()) {
        emit drawing->message(tr("This conductor has too many shapes for the calculation of a resistance."));
        return;
    }
    shape = outline;
    shapeLayer = e->layerNum;
    port1 = port2 = -1;
    drawing->step = 1;
    drawing->update();
}

void resistorMode::mousePressed() {
    if (!plainLeftClick(*drawing)) return;
    if (drawing->step == 0) {
        findHovered(*drawing, shapesOnly);
        // The design is read under the lock. If it can't be had at once, the click is dropped
        // instead of making the user wait.
        if (!drawing->mutexReadGuiTryLock()) return;
        takeShape();
        drawing->mutexReadUnlock();
    } else if (drawing->step == 1) {
        if (port1 >= 0) drawing->step = 2;
    } else if (port2 >= 0) {
        emit finished();
        leaveMode(*drawing);
        drawing->update();
    }
}

void resistorMode::paintCell(QPainter* painter) {
    const strans view = widgetView();
    if (drawing->step == 0)
        return withSearchedDesign(*drawing, [&] {
            if (!drawing->hoverNode || !drawing->hoverNode->thisElement) return;
            drawing->hoverNode->thisElement->paintHighlighted(painter, view);
            drawing->hoverNode->thisElement->paintHighlightedBackground(painter, view);
        });
    painter->setPen(QPen(QColor(setup::highlightColor), 3));
    for (const int port : {port1, port2})
        if (port >= 0 && port + 1 < shape.size())
            painter->drawPolyline(element::convert(pointArray{shape[port], shape[port + 1]}, view));
}

void resistorMode::paintAlways(QPainter* painter) {
    // At step 0 the shape of an earlier choice may still be stored, but it no longer counts.
    if (drawing->step == 0) return;
    painter->setPen(setup::gridColor);
    painter->setBrush(setup::gridColor);
    painter->drawPolygon(element::convert(shape, widgetView()));
}

#include "moc_resistorMode.cpp"
