#include "database/box.h"
#include "database/cell.h"
#include "database/edgeTree.h"
#include "database/element.h"
#include "database/elementList.h"
#include "dialogs/pointEntry.h"
#include "design/command.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/paintPixmapThread.h"

#include <cmath>
#include <limits>
#include <tuple>

// Moving and inserting points and moving edges of one shape. setElementMode312() to 314() lay out the entered points.

// The shape under the pointer, with these of the entered points marked on it.
static void markShape(overlay& o, std::initializer_list<int> points) {
    if (o.drawing.hoverFrozen) return;
    o.withHovered([&](element& e) {
        e.paintHighlighted(&o.painter, o.view);
        e.paintHighlightedBackground(&o.painter, o.view);
        for (int i : points) e.paintHighlighted(&o.painter, o.view, o.point(i));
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

static void markInsertPoint(overlay& o) { o.points.size() >= 2 ? markShape(o, {0, 1}) : markShape(o, {0}); }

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
    if (count > 4) return markShape(o, {3, 4});
    if (count > 3) return markShape(o, {3, 2});
    count > 2 ? markShape(o, {2}) : markShape(o, {});
}

// --- laying out the entered points, at every move before the first click

// The vertex and every point that a side joins to it.
void drawingField::setElementMode312(QPoint vertex) {
    pointArray points{vertex};
    element* e = hovered(*this);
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

// The side of a line that is nearest to a point, by the number of its end. Where two sides are equally near, the point
// lies beyond their corner: it means the one that it is farther in front of. Of those that no hand can tell apart, the
// shortest is meant, since the others can be picked elsewhere.
static qsizetype sideNear(const pointArray& line, QPoint p, double pixel = 0) {
    qsizetype best = 1;
    std::tuple least(std::numeric_limits<double>::max(), 0.0, 0.0);
    const auto seen = [pixel](double length) { return pixel > 0 ? std::floor(length / pixel) : length; };
    for (qsizetype i = 1; i < line.size(); i++) {
        const QPoint a = line.at(i - 1), b = line.at(i);
        if (a == b) continue;
        const std::tuple away(seen(nearestOnSegment(a, b, p)), -seen(std::abs(element::distance(a, b, p))),
                              element::distance(a, b));
        if (away >= least) continue;
        least = away;
        best = i;
    }
    return best;
}

static bool liesBeyond(QPoint end, QPoint before, QPoint p) {
    const QPointF way(double(end.x()) - before.x(), double(end.y()) - before.y());
    return QPointF::dotProduct(way, QPointF(double(p.x()) - end.x(), double(p.y()) - end.y())) >= 0;
}

// The two ends of the side that the new point goes on; the end of a path alone for a point beyond it.
void drawingField::setElementMode313(QPoint mouse) {
    element* const e = hovered(*this);
    if (!e) return;
    const pointArray line = e->getPoints();
    const qsizetype n = line.size(), side = sideNear(line, mouse);
    if (n < 2) return;
    const bool hasEnds = e->isPath() && line.first() != line.last();
    if (hasEnds && side == n - 1 && liesBeyond(line.last(), line.at(n - 2), mouse))
        setEnteredPoints({line.last()});
    else if (hasEnds && side == 1 && liesBeyond(line.first(), line.at(1), mouse))
        setEnteredPoints({line.first()});
    else
        setEnteredPoints({line.at(side - 1), line.at(side)});
}

// [0] where the side is taken, [1] which one, [2] to [5] the outer neighbour, the two ends and the other neighbour, as
// far as there are any. A side of a box is told as (1: the smaller coordinate, 0: the larger one) and (2: moves in x,
// 3: moves in y), others by the numbers of their ends.
void drawingField::setElementMode314(QPoint mouse) {
    element* const e = hovered(*this);
    if (!e) return;
    pointArray line = e->getPoints();
    if (e->isBox()) {
        const QPoint a = line.at(0), b = line.at(1);
        line = {a, {b.x(), a.y()}, b, {a.x(), b.y()}, a};
    }
    const int n = int(line.size()), end = int(sideNear(line, mouse, 1 / paintThread->viewTrans.getScale())),
              start = end - 1;
    if (n < 2) return;
    static constexpr QPoint boxSides[] = {{0, 3}, {0, 2}, {1, 3}, {1, 2}};
    pointArray points{mouse, e->isBox() ? boxSides[start] : QPoint(start, end)};
    const QPoint a = line.at(start), b = line.at(end);
    if (!e->isPath())
        points << line.at(start > 0 ? start - 1 : n - 2) << a << b << line.at(end + 1 < n ? end + 1 : 1);
    else if (n == 2)
        points << a << b;
    else if (start == 0)
        points << line.at(end + 1) << b << a;
    else
        points << line.at(start - 1) << a << b;
    if (e->isPath() && start > 0 && end + 1 < n) points << line.at(end + 1);
    setEnteredPoints(points);
}

// --- Changing the shape ---

// Nothing happens when the shape is locked, or has gone since it was picked.
static void editShape(drawingField& d, const std::function<void(element&)>& work) {
    const auto change = [&] {
        element* e = hovered(d);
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

struct vertexMode {
    int vertex;       // which of the entered points is the picked one
    pickKinds kinds;  // of which an outline is picked; everything: a corner
    void (drawingField::*layOut)(QPoint);
    void (*finish)(drawingField&, QPoint);
    QPoint (*clicked)(const drawingField&, QPoint);  // what a click at a point passes on
    QPoint (*offered)(const drawingField&, QPoint);  // and what Shift lets the user type instead
};

static bool hasSides(const element* e) { return e->isShape(); }

// A locked shape is picked where nothing else lies: the user is told then.
static elementList* pickSides(drawingField& d, pickKinds kinds, bool limited) {
    const auto isLocked = [](const element* e) { return layers::at(e->layerNum).locked; };
    const picked any = pickSide(d, kinds, limited, hasSides);
    if (!any.node || !isLocked(any.node->thisElement)) return any.node;
    const auto isFree = [&](const element* e) { return hasSides(e) && !isLocked(e); };
    const picked free = pickSide(d, kinds, limited, isFree);
    return free.node && (free.isHere || !any.isHere) ? free.node : any.node;
}

static void pick(drawingField& d, const vertexMode& m, bool limited) {
    const bool isCorner = m.kinds == everything;
    QPoint p = isCorner ? d.enteredPoint(0) : d.mousePos;
    d.hoverNode = isCorner ? d.currentCell->nearestPoint(d.mousePos, &p, false) : pickSides(d, m.kinds, limited);
    (d.*m.layOut)(p);
}

// Another shape that lies here.
static void cycle(drawingField& d, const vertexMode& m) {
    d.pressState = cycling;
    withDesign(d, [&] {
        const bool isCorner = m.kinds == everything;
        const QPoint p = isCorner ? d.enteredPoint(0) : d.mousePos;
        d.hoverNode = isCorner ? d.currentCell->identicalPoint(d.hoverNode, p) : pickNext(d, m.kinds, hasSides).node;
        (d.*m.layOut)(p);
    });
    d.update();
}

// Whether the picked shape still has its point there. An edit of a script can have moved it, or an undo.
static bool isThere(drawingField& d, QPoint vertex) {
    bool found = true;  // a busy design refuses the change as well
    withDesign(d, [&] {
        element* e = hovered(d);
        QPoint nearest;
        found = e && e->nearestDistance(vertex, &nearest) < 1e99 && nearest == vertex;
    });
    return found;
}

// The preview tells the sides of a box by the step.
static int grab(drawingField& d) {
    int step = 1;
    if (d.mode != modes::moveEdge) return step;
    withDesign(d, [&] {
        element* e = hovered(d);
        if (e && e->isBox()) step = d.enteredPoint(1).y();
    });
    d.setEnteredPoint(0, snapPointer(d));
    return step;
}

static QPoint vertex(const drawingField& d, QPoint) { return d.enteredPoint(0); }
static QPoint target(const drawingField&, QPoint p) { return p; }
static QPoint way(const drawingField& d, QPoint p) { return offset(d.enteredPoint(0), p); }
static QPoint noWay(const drawingField&, QPoint) { return {}; }

static constexpr vertexMode moving{0, everything, &drawingField::setElementMode312, movePointTo, target, vertex};
static constexpr vertexMode inserting{0, linesOnly, &drawingField::setElementMode313, insertPointAt, target, target};
static constexpr vertexMode edgeMoving{3, shapesOnly, &drawingField::setElementMode314, moveEdgeBy, way, noWay};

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
        withDesign(d, [&] { pick(d, m, false); });
    }
    if (!d.hoverNode) return;
    if (!goesOn) return cycle(d, m);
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
template <const vertexMode& m>
static void hover(drawingField& d) {
    if (d.step != 0 && d.hoverNode) return;
    d.step = 0;
    hoverAnew(d, [&] { pick(d, m, true); });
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
                                 .hover = hover<moving>,
                                 .output = track<true>,
                                 .preview = previewMovePoint,
                                 .marks = markMovePoint,
                                 .help = movePointHelp};
const mouseMode modes::insertPoint{.number = 313,
                                   .endsAtOnce = true,
                                   .press = press<inserting>,
                                   .hover = hover<inserting>,
                                   .output = track<false>,
                                   .preview = previewInsertPoint,
                                   .marks = markInsertPoint,
                                   .help = insertPointHelp};
const mouseMode modes::moveEdge{.number = 314,
                                .endsAtOnce = true,
                                .press = press<edgeMoving>,
                                .hover = hover<edgeMoving>,
                                .output = track<false>,
                                .preview = previewMoveEdge,
                                .marks = markMoveEdge,
                                .help = moveEdgeHelp};
