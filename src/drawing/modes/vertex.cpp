#include "database/box.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "dialogs/pointEntry.h"
#include "design/command.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "geometry/rounding.h"

// Moving and inserting points and moving edges of one shape. setElementMode312() to 314() lay out the entered points.

// The shape under the pointer, with these of the entered points marked on it.
static void markShape(overlay& o, std::initializer_list<int> beneath, std::initializer_list<int> above = {}) {
    if (o.drawing.hoverFrozen) return;
    o.withHovered([&](element& e) {
        e.paintHighlighted(&o.painter, o.view);
        for (int i : beneath) e.paintHighlighted(&o.painter, o.view, o.point(i));
        e.paintHighlightedBackground(&o.painter, o.view);
        for (int i : above) e.paintHighlighted(&o.painter, o.view, o.point(i));
    });
}

static void previewMovePoint(overlay& o) {
    if (o.step < 1) return;
    if (o.points.size() < 2) o.line(o.mouse, o.point(0));
    for (int i = o.points.size() - 1; i > 0; --i) o.line(o.mouse, o.point(i));
}

static void markMovePoint(overlay& o) { markShape(o, {0}); }

static void previewInsertPoint(overlay& o) {
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    if (o.points.size() >= 2) o.line(o.mouse, o.point(1));
}

static void markInsertPoint(overlay& o) { o.points.size() >= 2 ? markShape(o, {0}, {1}) : markShape(o, {0}); }

static void previewMoveEdge(overlay& o) {
    if (o.step < 1) return;
    QPoint d = o.moved();
    if (o.step == 2) d.setY(0);  // a vertical side of a box
    if (o.step == 3) d.setX(0);
    const auto count = o.points.size();
    if (count <= 4) return o.line(o.point(2) + d, o.point(3) + d);
    o.line(o.point(2), o.point(3) + d);
    o.line(o.point(4) + d, o.point(3) + d);
    if (count >= 6) o.line(o.point(4) + d, o.point(5));
}

static void markMoveEdge(overlay& o) {
    const auto count = o.points.size();
    if (count > 4) return markShape(o, {3}, {4});
    if (count > 3) return markShape(o, {3}, {2});
    count > 2 ? markShape(o, {}, {2}) : markShape(o, {});
}

// --- laying out the entered points, at every move before the first click

// The vertex and every point that a side joins to it.
void drawingField::setElementMode312(QPoint vertex) {
    pointArray points{vertex};
    element* e = hoverNode ? hoverNode->thisElement : nullptr;
    if (e && e->isPolygon()) {
        const pointArray ring = e->getPoints();  // the last point repeats the first
        const auto n = ring.size();
        for (qsizetype i = 0; i + 1 < n; ++i)
            if (ring.at(i) == vertex && (i > 0 || n > 2)) points << ring.at(i + 1) << ring.at(i > 0 ? i - 1 : n - 2);
    } else if (e && e->isPath()) {
        const pointArray line = e->getPoints();
        for (qsizetype i = 0; i < line.size(); ++i) {
            if (line.at(i) != vertex) continue;
            if (i > 0) points << line.at(i - 1);
            if (i + 1 < line.size()) points << line.at(i + 1);
        }
    }
    setEnteredPoints(points);
}

// How far a neighbour of the vertex is from the mouse; much less when the mouse lies in its direction.
static double weightedDistance(QPoint mouse, QPoint vertex, QPoint neighbour) {
    const auto ordered = [](int a, int b, int c) { return a <= b && b <= c; };
    double distance = element::distance(mouse, neighbour);
    for (bool between : {ordered(vertex.x(), mouse.x(), neighbour.x()), ordered(neighbour.x(), mouse.x(), vertex.x()),
                         ordered(vertex.y(), mouse.y(), neighbour.y()), ordered(neighbour.y(), mouse.y(), vertex.y())})
        if (between) distance *= 0.125;
    return distance;
}

// A box can't take another vertex; another shape with a vertex there can.
static elementList* beneathBoxes(cell* c, elementList* first, QPoint vertex) {
    elementList* node = first;
    for (int moves = 0; moves < 11 && node && node->thisElement; ++moves) {
        if (!node->thisElement->isBox()) return node;
        node = c->identicalPoint(node, vertex);
        if (node == first) break;
    }
    return nullptr;
}

// The vertex and the other end of the side that the new point goes on; the vertex alone beyond the end of a path.
void drawingField::setElementMode313(QPoint vertex) {
    if (!hoverNode) return;
    hoverNode = beneathBoxes(currentCell, hoverNode, vertex);
    element* e = hoverNode ? hoverNode->thisElement : nullptr;
    if (!e) return;
    if (!e->isPolygon() && !e->isPath()) {
        hoverNode = nullptr;
        return;
    }
    const pointArray line = e->getPoints();
    pointArray points{vertex};
    double best = 1e99;
    for (qsizetype i = 0; i < line.size(); ++i) {
        if (line.at(i) != vertex) continue;
        for (qsizetype k : {i - 1, i + 1}) {
            if (k < 0 || k >= line.size()) continue;
            const double distance = weightedDistance(mousePos, vertex, line.at(k));
            if (distance >= best) continue;
            best = distance;
            points = {vertex, line.at(k)};
        }
    }
    const bool atEnd = e->isPath() && !line.isEmpty() && (line.first() == vertex || line.last() == vertex);
    if (atEnd && element::distance(mousePos, vertex) < best) points = {vertex};
    setEnteredPoints(points);
}

// [0] the mouse, [1] which edge, [2] to [5] the outer neighbour, the two ends and the other neighbour.
static pointArray outlineEdge(const pointArray& line, bool isPath, QPoint mouse, QPoint snapped, QPoint vertex) {
    const qsizetype n = line.size();
    qsizetype first = -1, second = -1, before = 0, behind = 0;
    double best = 1e99;
    for (qsizetype i = 0; i < n; ++i) {
        if (line.at(i) != vertex) continue;
        for (int side : {-1, 1}) {
            const qsizetype k = i + side;
            if (k < 0 || k >= n) continue;
            const double distance = weightedDistance(mouse, vertex, line.at(k));
            if (distance >= best) continue;
            best = distance;
            first = i;
            second = k;
            // Beyond the ends of the list a ring goes on behind its closing point.
            const auto wrapped = [n](qsizetype at) { return at < 0 ? n - 2 : at >= n ? 1 : at; };
            before = wrapped(i - side);
            behind = wrapped(k + side);
        }
    }
    if (first < 0) return {snapped};
    const QPoint edge{int(first), int(second)};
    const QPoint end = line.at(second);
    if (isPath && n == 2) return {snapped, QPoint(0, 1), line.at(0), line.at(1)};
    if (isPath && first != 0 && (second == n - 1 || second == 0)) return {snapped, edge, line.at(before), vertex, end};
    if (isPath && (first == 0 || first == n - 1)) return {snapped, edge, line.at(behind), end, vertex};
    return {snapped, edge, line.at(before), vertex, end, line.at(behind)};
}

// The side of a box nearest to the mouse, whatever vertex was found. The edge is told as (1: the smaller coordinate, 0:
// the larger one) and (2: moves in x, 3: moves in y).
static pointArray boxEdge(const pointArray& corners, QPoint mouse) {
    const int left = corners.at(0).x(), top = corners.at(0).y(), right = corners.at(1).x(), bottom = corners.at(1).y();
    const QPoint a(left, bottom), b(left, top), c(right, top), d(right, bottom);
    const QPoint centre(roundUp(right / 2.0) + roundUp(left / 2.0), roundUp(bottom / 2.0) + roundUp(top / 2.0));
    const auto distance = [](int p, int q) { return std::abs(std::int64_t(p) - q); };
    const bool atLeft = mouse.x() < centre.x(), atBottom = mouse.y() < centre.y();
    if (distance(mouse.y(), atBottom ? bottom : top) < distance(mouse.x(), atLeft ? left : right)) {
        if (atBottom) return {mouse, QPoint(1, 3), b, a, d, c};
        return {mouse, QPoint(0, 3), a, b, c, d};
    }
    if (atLeft) return {mouse, QPoint(1, 2), c, b, a, d};
    return {mouse, QPoint(0, 2), b, c, d, a};
}

void drawingField::setElementMode314(QPoint vertex) {
    element* e = hoverNode ? hoverNode->thisElement : nullptr;
    if (!e) return;
    const QPoint snapped = snap(mousePos);
    if (e->isPolygon() || e->isPath()) {
        setEnteredPoints(outlineEdge(e->getPoints(), e->isPath(), mousePos, snapped, vertex));
    } else if (e->isBox()) {
        mousePos = snapped;
        setEnteredPoints(boxEdge(e->getPoints(), snapped));
    } else {
        hoverNode = nullptr;
    }
}

// --- Changing the shape ---

// Nothing happens when the shape is locked, or has gone since it was picked.
static void editShape(drawingField& d, const std::function<void(element&)>& work) {
    const auto change = [&] {
        element* e = d.hoverNode ? d.hoverNode->thisElement : nullptr;
        if (!e || refusesEdits(d, *e)) return;
        d.prepareUndo();
        const onElement recorded(d, e);
        e->deselectAll();
        work(*e);
        e->deselectAll();
        if (d.dropIdleEdit()) return;
        d.setModifyChanged();
        d.macroAddEdit(recorded("e->deselectAll(); e->setPoints(points);", e->getPoints()));
    };
    if (!changeWithoutUndo(d, change, {})) return;
    d.hoverNode = nullptr;
    d.step = 0;
}

// The first and the closing point of a polygon go together.
static void movePointTo(drawingField& d, QPoint target) {
    const QPoint vertex = d.enteredPoint(0);
    editShape(d, [&](element& e) {
        e.pSelect(drawingField::makeRect(vertex, vertex));
        e.moveSelect(offset(vertex, target));
    });
}

// Between the vertex and the neighbour wherever they follow each other.
static void insertBetween(pointArray& line, QPoint vertex, QPoint neighbour, QPoint p) {
    for (qsizetype i = 1; i < line.size(); ++i) {
        const QPoint a = line.at(i - 1), b = line.at(i);
        if ((a == vertex && b == neighbour) || (a == neighbour && b == vertex)) line.insert(i++, p);
    }
}

static void insertPointAt(drawingField& d, QPoint p) {
    const pointArray side = d.currentPoints();
    editShape(d, [&](element& e) {
        if (!e.isPath() && !e.isPolygon()) return;
        pointArray line = e.getPoints();
        const QPoint vertex = side.value(0);
        if (side.size() == 2)
            insertBetween(line, vertex, side.at(1), p);
        else if (e.isPath())
            vertex == line.value(0) ? line.prepend(p) : line.append(p);
        e.setPoints(line);
    });
}

static void moveEnd(pointArray& line, bool ring, int i, QPoint way) {
    if (i < 0 || i >= line.size()) return;
    line[i] += way;
    if (ring && i == line.size() - 1) line[0] += way;
    if (ring && i == 0) line[line.size() - 1] += way;
}

// The edge is told as setElementMode314() lays it out.
static void moveSide(box& b, QPoint edge, QPoint way) {
    const bool smaller = edge.x() == 1, acrossX = edge.y() == 2;
    QRect& r = b.rect.edit();
    if (acrossX)
        smaller ? r.setLeft(r.left() + way.x()) : r.setRight(r.right() + way.x());
    else
        smaller ? r.setBottom(r.bottom() + way.y()) : r.setTop(r.top() + way.y());
    b.clean();
}

static void moveEdgeBy(drawingField& d, QPoint way) {
    const QPoint edge = d.enteredPoint(1);
    editShape(d, [&](element& e) {
        if (box* b = e.getBox()) return moveSide(*b, edge, way);
        if (!e.isPath() && !e.isPolygon()) return;
        pointArray line = e.getPoints();
        moveEnd(line, e.isPolygon(), edge.x(), way);
        moveEnd(line, e.isPolygon(), edge.y(), way);
        e.setPoints(line);
    });
}

// --- Presses ---

static void pick(drawingField& d, void (drawingField::*layOut)(QPoint)) {
    QPoint found = d.enteredPoint(0);
    d.hoverNode = d.currentCell->nearestPoint(d.mousePos, &found, false);
    (d.*layOut)(found);
}

// Another shape that has a point here.
static void cycle(drawingField& d, int vertex, void (drawingField::*layOut)(QPoint)) {
    d.pressState = cycling;
    withDesign(d, [&] {
        const QPoint p = d.enteredPoint(vertex);
        d.hoverNode = d.currentCell->identicalPoint(d.hoverNode, p);
        (d.*layOut)(p);
    });
    d.update();
}

// Whether the picked shape still has its point there. An edit of a script can have moved it, or an undo.
static bool isThere(drawingField& d, QPoint vertex) {
    bool found = true;  // a busy design refuses the change as well
    withDesign(d, [&] {
        element* e = d.hoverNode ? d.hoverNode->thisElement : nullptr;
        QPoint nearest;
        found = e && e->nearestDistance(vertex, &nearest) < 1e99 && nearest == vertex;
    });
    return found;
}

// The preview tells the sides of a box by the step.
static int grab(drawingField& d) {
    int step = 1;
    if (d.mode == 314)
        withDesign(d, [&] {
            element* e = d.hoverNode ? d.hoverNode->thisElement : nullptr;
            if (e && e->isBox()) step = d.enteredPoint(1).y();
        });
    return step;
}

static QPoint vertex(const drawingField& d, QPoint) { return d.enteredPoint(0); }
static QPoint target(const drawingField&, QPoint p) { return p; }
static QPoint way(const drawingField& d, QPoint p) { return offset(d.enteredPoint(0), p); }

struct vertexMode {
    int vertex;  // which of the entered points is the picked one
    void (drawingField::*layOut)(QPoint);
    void (*finish)(drawingField&, QPoint);
    QPoint (*clicked)(const drawingField&, QPoint);  // what a click at a point passes on
    QPoint (*offered)(const drawingField&, QPoint);  // and what Shift lets the user type instead
};

static constexpr vertexMode moving{0, &drawingField::setElementMode312, movePointTo, target, vertex};
static constexpr vertexMode inserting{0, &drawingField::setElementMode313, insertPointAt, target, target};
static constexpr vertexMode edgeMoving{3, &drawingField::setElementMode314, moveEdgeBy, way, way};

static void type(drawingField& d, const vertexMode& m) {
    QPoint p = m.offered(d, snapPointer(d));
    if (ask(d, [&] { return pointEntry::editPoint(&d, &p, QString()); })) m.finish(d, p);
}

template <const vertexMode& m>
static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    d.pressState = 0;
    const bool goesOn = g == click || g == shiftClick;
    if (!goesOn && g != ctrlClick && g != middleClick) return;
    if (!goesOn && d.step != 0) {
        d.hoverNode = nullptr;
        return startOver(d);
    }
    if (!d.hoverNode || (d.step != 0 && !isThere(d, d.enteredPoint(m.vertex)))) {
        d.step = 0;
        withDesign(d, [&] { pick(d, m.layOut); });
    }
    if (!d.hoverNode) return;
    if (!goesOn) return cycle(d, m.vertex, m.layOut);
    if (d.step == 0 && g == shiftClick) return type(d, m);
    if (d.step == 0) {
        d.step = grab(d);
        return;
    }
    snapPointer(d);
    if (g == shiftClick) d.mousePos = drawingField::perpendicular(d.mousePos, d.enteredPoint(0));
    m.finish(d, m.clicked(d, d.mousePos));
}

// --- Following the mouse ---

// An edit, an undo or another cell can take the shape away between two events.
template <void (drawingField::*layOut)(QPoint)>
static void hover(drawingField& d) {
    if (d.step != 0 && d.hoverNode) return;
    d.step = 0;
    hoverAnew(d, [&] { pick(d, layOut); });
}

template <bool tellsWay>
static void track(drawingField& d) {
    const int keys = held(d);
    if (!(keys & (noKeys | shiftHeld))) return;
    if (d.step <= 0) return tell(d);
    const QPoint from = d.enteredPoint(0);
    snapMoved(d);
    if (keys == shiftHeld) d.mousePos = drawingField::perpendicular(d.mousePos, from);
    tellsWay ? tellFrom(d, from) : tell(d);
}

static constexpr mouseHelpStep movePointHelp[] = {
    {0,
     0,
     {{{click, "move point:\nthis element"},
       {shiftClick, "open point\ndialog"},
       {ctrlClick, "next element"},
       {middleClick, "next element"}}}},
    {1, 1, {{{click, "move to"}, {shiftClick, "perpendicular\nmove"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep insertPointHelp[] = {
    {0,
     0,
     {{{click, "insert point\nvia mouse"},
       {shiftClick, "insert point\nvia dialog"},
       {ctrlClick, "next element"},
       {middleClick, "next element"}}}},
    {1,
     1,
     {{{click, "insert point"}, {shiftClick, "perpendicular\npoint"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep moveEdgeHelp[] = {
    {0,
     0,
     {{{click, "move edge\nvia mouse"},
       {shiftClick, "move edge\nvia dialog"},
       {ctrlClick, "next element"},
       {middleClick, "next element"}}}},
    {1, 1, {{{click, "move"}, {shiftClick, "perpendicular\nmove"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

const mouseMode modes::movePoint{.number = 312,
                                 .endsAtOnce = true,
                                 .press = press<moving>,
                                 .hover = hover<&drawingField::setElementMode312>,
                                 .output = track<true>,
                                 .preview = previewMovePoint,
                                 .marks = markMovePoint,
                                 .help = movePointHelp};
const mouseMode modes::insertPoint{.number = 313,
                                   .endsAtOnce = true,
                                   .press = press<inserting>,
                                   .hover = hover<&drawingField::setElementMode313>,
                                   .output = track<false>,
                                   .preview = previewInsertPoint,
                                   .marks = markInsertPoint,
                                   .help = insertPointHelp};
const mouseMode modes::moveEdge{.number = 314,
                                .endsAtOnce = true,
                                .press = press<edgeMoving>,
                                .hover = hover<&drawingField::setElementMode314>,
                                .output = track<false>,
                                .preview = previewMoveEdge,
                                .marks = markMoveEdge,
                                .help = moveEdgeHelp};
