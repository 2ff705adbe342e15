#include "netlist/routeMode.h"

#include "database/box.h"
#include "database/cell.h"
#include "database/path.h"
#include "database/txt.h"
#include "design/command.h"
#include "design/recording.h"
#include "design/undoSteps.h"
#include "drawing/modes/tracking.h"
#include "fileio/macroDump.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "netlist/routeNeighbours.h"
#include "setup/setup.h"

#include <QPainter>

enum conductor { level, width, spacing };  // parameters of a conductor

static int parameter(int layer, conductor which) { return layers::at(layer).getTypeParameter(which); }
static bool conducts(int layer) { return layer >= 0 && layers::at(layer).type == layerTypesType::conductor; }

// --- Begin and end ---

void routeMode::setRouteMode(const QList<pointArray>& lines, const QString& node, const std::vector<routePin>& ofNode) {
    if (drawing->mode == id() && drawing->step > 0) endWire();
    if (!drawing->setMode(this)) return;
    nodename = node;
    emit drawing->message(node);
    connections = lines;
    pins = ofNode;
    if (!conducts(drawing->activeLayer)) {
        const int lowest = layers::findLevel(0);
        const int layer = lowest < 0 || conducts(lowest) ? lowest : layers::findLevel(1);
        if (!conducts(layer)) return leaveMode(*drawing);
        setLayer(layer);
    }
    drawing->setMouseHelp();
    drawing->update();
}

// On the metal of its last click: who goes on with another node may have chosen the layer for that already.
void routeMode::endWire() {
    const int chosen = std::exchange(drawing->activeLayer, metal);
    endShape(*drawing);
    drawing->activeLayer = chosen;
}

void routeMode::init() {
    baseMode::init();
    clicks.clear();
    connections.clear();
    pins.clear();
}

void routeMode::setLayer(int layer) {
    drawing->activeLayer = metal = layer;
    drawing->macroAdd(onDrawing("activeLayer=" + macroLayer(*drawing, layer)));
    emit drawing->activeLayerChanged();
}

// --- The way so far: `step` points are fixed, behind them comes what follows the pointer ---

QPoint routeMode::directed(QPoint p, QPoint from) const {
    if (styles.mode90) return drawingField::perpendicular(p, from);
    if (styles.mode45) return drawingField::angle45(p, from);
    return styles.modeFine ? drawingField::angleFine(p, from) : p;
}

// A pointer well beside the end of the segment is led to round a corner.
bool routeMode::turnsCorner(QPoint p, QPoint end) const {
    return (styles.mode90 || styles.mode45) && 2 * element::distance(p, end) > parameter(drawing->activeLayer, width);
}

void routeMode::prepareOutput() {
    constexpr quint64 many = 50'000;  // shapes, which would stall the pointer
    const QPoint pointer = drawing->mousePos;
    QPoint p = snapMoved(*drawing);
    const cell* const c = drawing->currentCell;
    if (!leftHeld(*drawing) && std::max(c->shapeCount, c->nodeCount) < many)
        p = drawing->mousePos = onShape(pointer, p);
    if (drawing->step == 0) return tell(*drawing);
    const QPoint last = drawing->enteredPoint(drawing->step - 1), end = directed(p, last);
    const bool corner = turnsCorner(p, end);
    drawing->resizeEnteredPoints(drawing->step + (corner ? 2 : 1));
    drawing->setEnteredPoint(drawing->step, end);
    if (corner) drawing->setEnteredPoint(drawing->step + 1, p);
    emit drawing->mousePosDifChange(end, difference(end, last));
}

pointArray routeMode::fixedPoints() const { return drawing->currentPoints().mid(0, drawing->step); }

// Where the node is known to be on a conductor: what hangs together with the route there is no neighbour.
pointArray routeMode::ownPoints(int layer) const {
    pointArray points;
    if (layer == drawing->activeLayer) points = fixedPoints();
    for (const routePin& p : pins)  // texts may have a layer of their own beside the metal
        if (conducts(p.layer) && parameter(p.layer, level) == parameter(layer, level)) points << p.place;
    return points;
}

path routeMode::wire(const pointArray& way) const {
    path made(way, drawing->activeLayer);
    made.setWidth(parameter(drawing->activeLayer, width));
    return made;
}

void routeMode::startPath(QPoint p) {
    drawing->step = 1;
    drawing->setEnteredPoints({p, p});
    emit drawing->mousePosChange(p);
}

bool routeMode::refuse() const {
    emit drawing->message(tr("No room for Route Adjust: the neighbours are closer than the layer allows."));
    return false;
}

// Returns whether there was room. With the adjusting style a segment moves sideways until it is exactly as far from its
// neighbours as the layer asks.
bool routeMode::addPoint(QPoint p) {
    const QPoint last = drawing->enteredPoint(drawing->step - 1);
    if (p == last) return true;
    const int space = parameter(drawing->activeLayer, spacing), half = parameter(drawing->activeLayer, width) / 2;
    int left = saturate(half + 2.0 * space), right = left;
    if (styles.modeAdjust) {
        path added = wire({last, p});
        withDesign(*drawing, [&] {
            neighboursOf(added, drawing->currentCell, left, ownPoints(drawing->activeLayer))
                ->lineDistanceLayer(last, p, &left, &right, drawing->activeLayer);
        });
    }
    const std::int64_t a = std::int64_t(left) - half - space, b = std::int64_t(right) - half - space;
    pointArray way = fixedPoints();
    if (styles.modeAdjust && (a != space || b != space)) {
        if (a + b < 0 && a != space && b != space) return refuse();
        const double shift = double(a <= b ? a : -b), length = element::distance(last, p);
        const QPoint v = difference(p, last);
        const QPoint by(-element::runden(shift * v.y() / length), element::runden(shift * v.x() / length));
        const QPoint from = sum(last, by);
        p = sum(p, by);
        QPoint corner;
        const bool meets = way.size() > 1 && element::cutPoint3(from, p, way[way.size() - 2], last, &corner) &&
                           int(element::distance(corner, last)) <= space;
        if (meets)
            way.last() = corner;
        else if (from != last)
            way << from;
    }
    way << p;
    drawing->step = int(way.size());
    way << p;
    drawing->setEnteredPoints(way);
    emit drawing->mousePosChange(p);
    return true;
}

// Goes to the pointer, round a corner where the style wants one. Returns the last point on the way, if there was room.
std::optional<QPoint> routeMode::addPoints(QPoint p) {
    QPoint end = directed(p, drawing->enteredPoint(drawing->step - 1));
    if (!addPoint(end)) return {};
    if (turnsCorner(p, end)) {
        end = drawingField::perpendicular(p, drawing->enteredPoint(drawing->step - 1));
        if (!addPoint(end)) return {};
    }
    return end;
}

// A click on a shape of the wire's metal means that: the wire doesn't give way to it, and ends there.
void routeMode::goTo(QPoint p) {
    const int layer = drawing->activeLayer;
    bool isOnShape = false;
    withDesign(*drawing, [&] { isOnShape = drawing->currentCell->pointOnLayer(p, layer); });
    if (!isOnShape) return void(addPoints(p));
    pins.push_back({p, layer});
    if (addPoints(p) && 2 * element::distance(fixedPoints().last(), p) > parameter(layer, width)) reach(p);
    pins.pop_back();
}

// A via goes with the wire below it, unless something else was done since.
bool routeMode::takeBack() {
    if (clicks.empty()) return false;
    const pastClick& last = clicks.back();
    bool isNewest = true;
    const auto undo = [&] {
        isNewest = drawing->steps->newest() == last.undoStep;
        if (!isNewest) return;
        drawing->undo();
        drawing->endRedo();
    };
    if (last.undoStep && !changeWithoutUndo(*drawing, undo, {})) return true;  // the user has been told
    if (!isNewest) return false;
    if (last.left >= 0) setLayer(last.left);
    drawing->step = int(last.before.size());
    drawing->setEnteredPoints(last.before + pointArray{drawing->mousePos});
    clicks.pop_back();
    return true;
}

// --- New shapes ---

// The fixed points as a path, if there are two.
routeMode::shapes routeMode::endPath() {
    shapes made;
    const pointArray way = fixedPoints();
    drawing->step = 0;
    if (way.size() < 2) return made;
    made.push_back(std::make_unique<path>(wire(way)));
    return made;
}

// All at once: one step for undo, whose number it returns; 0 where there is nothing to add, none in a busy design.
std::optional<unsigned> routeMode::add(shapes added) {
    unsigned undoStep = 0;
    if (added.empty()) return undoStep;
    QStringList statements;
    const auto make = [&] {
        cell* c = drawing->currentCell;
        const elementList* const before = c->firstElement;
        element* last = nullptr;
        for (std::unique_ptr<element>& e : added) {
            if (last && drawing->paintEnabled) drawing->drawElement(last);
            last = c->addElement(e.release());
        }
        statements += addingStatement(*drawing, "razive->drawing->currentCell", c->firstElement, before);
        undoStep = drawing->steps->newest();
        return last;
    };
    if (!addToDesign(*drawing, make, statements)) return {};
    return undoStep;
}

void routeMode::changeLevel(int step) {
    const int own = parameter(drawing->activeLayer, level);
    for (int next : {own + step, own + 2 * step}) {
        const int layer = next < 0 ? -1 : layers::findLevel(next);
        if (layer < 0) return;
        if (conducts(layer)) return setLayer(layer);
    }
}

// Whether a wire round a corner keeps its distance. What lies where it begins is its own.
bool routeMode::isFree(QPoint from, QPoint corner, QPoint to) const {
    const int layer = drawing->activeLayer;
    const int near = saturate(parameter(layer, width) / 2 + double(parameter(layer, spacing)));
    const int farthest = saturate(near + std::max(element::distance(from, corner), element::distance(corner, to)));
    std::unique_ptr<cell> neighbours;
    path added = wire({from, corner, to});
    withDesign(*drawing, [&] { neighbours = neighboursOf(added, drawing->currentCell, farthest, ownPoints(layer)); });
    const auto isFreeBeside = [&](QPoint a, QPoint b, int left, int right) {
        int freeLeft = left, freeRight = right;
        neighbours->lineDistanceLayer(a, b, &freeLeft, &freeRight, layer);
        return freeLeft == left && freeRight == right;
    };
    const auto isFreeAhead = [&](QPoint a, QPoint b) {
        const auto sign = [](int v) { return (v > 0) - (v < 0); };
        const QPoint across(sign(b.y() - a.y()) * near, sign(a.x() - b.x()) * near);
        return a == b ||
               isFreeBeside(difference(a, across), sum(a, across), saturate(element::distance(a, b) + near), 0);
    };
    const QPoint next = corner == from ? to : corner;
    return isFreeBeside(from, next, near, near) && isFreeAhead(from, next) && isFreeAhead(next, to);
}

// Leads the way to a pin, or to a via that has given way to its neighbours: the last segment ends beside it, then comes
// a corner. Returns whether there was room.
bool routeMode::reach(QPoint centre) {
    pointArray way = fixedPoints();
    if (way.isEmpty() || way.last() == centre) return true;
    const QPoint last = way.last(), before = way.value(way.size() - 2, last);
    const bool upright = before.x() == last.x() && before != last, level = before.y() == last.y() && before != last;
    QPoint corner = upright ? QPoint(last.x(), centre.y()) : QPoint(centre.x(), last.y());
    if (styles.modeAdjust && !isFree(last, corner, centre)) {
        corner = QPoint(last.x(), centre.y());  // a way that only begins can leave to either side
        if (upright || level || !isFree(last, corner, centre)) return refuse();
    }
    if (upright || level) way.removeLast();
    for (const QPoint p : {corner, centre})
        if (way.last() != p) way << p;
    drawing->step = int(way.size());
    way << centre;
    drawing->setEnteredPoints(way);
    return true;
}

// One that has given way to its neighbours may have left the shape, or the label, that it was asked for.
bool routeMode::meets(const via& made, QPoint asked) const {
    bool isThere = made.parts.empty();
    withDesign(*drawing, [&] {
        for (const std::unique_ptr<element>& pad : made.parts)
            isThere = isThere || pad->pointOnLayer(asked, made.target) ||
                      (pad->layerNum == made.target && neighboursOf(*pad, drawing->currentCell, 0, {})->firstElement);
    });
    return isThere || refuse();
}

// Leads through a via between two corners to the next conductor. After a click the wire goes on there; where no via is
// possible, it stays as it is.
void routeMode::leadOn(QPoint a, QPoint b, bool up, pastClick* click) {
    std::optional<via> made = makeVia(a, b, up);  // before the path is there: it is no neighbour
    if (made && click && click->meetsShape && !meets(*made, a)) made.reset();
    if (made && !reach(made->centre)) made.reset();
    if (!made && click) return;
    shapes added = endPath();
    if (made)
        for (std::unique_ptr<element>& e : made->parts) added.push_back(std::move(e));
    const std::optional<unsigned> undoStep = add(std::move(added));
    if (!undoStep || !made) return;
    if (click) {
        click->left = drawing->activeLayer;
        click->undoStep = *undoStep;
    }
    setLayer(made->target);
    if (click) startPath(made->centre);
}

// --- Where a click leads ---

// A click means the shape under the pointer also where the grid misses that, on the wire's metal or on the one that a
// via leads to. A wire that has come off the grid in this way goes straight on where there is no shape.
QPoint routeMode::onShape(QPoint pointer, QPoint snapped) const {
    if (!drawing->snapGrid || snapped != drawing->raster(pointer)) return snapped;
    const int keys = held(*drawing), stepX = drawing->gridX, stepY = drawing->gridY;
    std::vector<int> metals{drawing->activeLayer};
    if (keys & (shiftHeld | ctrlHeld)) metals.push_back(nextLayers(keys == shiftHeld).target);
    QPoint p = snapped;
    withDesign(*drawing, [&] {
        cell* const c = drawing->currentCell;
        p = onMissedShape(c, metals, pointer, snapped, {stepX, stepY});
        if (p != snapped || drawing->step == 0) return;
        const auto isNear = [](int a, int b, int step) { return 2 * std::abs(std::int64_t(a) - b) < step; };
        const QPoint last = drawing->enteredPoint(drawing->step - 1);
        const QPoint ahead(isNear(pointer.x(), last.x(), stepX) ? last.x() : snapped.x(),
                           isNear(pointer.y(), last.y(), stepY) ? last.y() : snapped.y());
        const auto isFree = [&](QPoint q) {
            return std::ranges::none_of(metals, [&](int layer) { return c->pointOnLayer(q, layer); });
        };
        if (ahead != snapped && isFree(pointer) && isFree(snapped) && isFree(ahead)) p = ahead;
    });
    return p;
}

// --- The mouse ---

void routeMode::mousePressed() { pressPos = snapPointer(*drawing); }

void routeMode::mouseReleased() {
    const Qt::KeyboardModifiers keys = drawing->keyModifiers;
    const bool left = drawing->mouseButtons == Qt::LeftButton;
    const bool ends = drawing->mouseButtons == Qt::MiddleButton ||
                      (left && (keys & (Qt::AltModifier | Qt::MetaModifier)) != Qt::NoModifier);
    const bool draws = drawing->step > 0 ? ends || (left && keys != (Qt::ShiftModifier | Qt::ControlModifier))
                                         : left && keys == Qt::NoModifier;
    if (draws && !conducts(drawing->activeLayer)) {
        emit drawing->warn(tr("%1 is no conductor.").arg(layers::at(drawing->activeLayer).getName()));
    } else if (ends) {
        add(endPath());
    } else if (left) {
        metal = drawing->activeLayer;
        const QPoint pointer = drawing->mousePos, p = snapPointer(*drawing);
        p == pressPos ? clicked(pointer, p, keys) : dragged(p, keys);
    }
    drawing->setMouseHelp();
    drawing->update();
}

// A hand isn't still between two clicks.
bool routeMode::isSamePlace(QPoint a, QPoint b) const { return element::distance(a, b) <= reachOf(*drawing); }

// The second click with the same keys ends the wire. Shift and Ctrl do so where they have led it to a shape of the next
// metal; elsewhere, and where it begins itself, they make the next via.
bool routeMode::endsOnVia(QPoint pointer, Qt::KeyboardModifiers keys) {
    pastClick& via = clicks.back();
    const bool isSecond = std::exchange(via.keys, keys) == keys;
    via.isEnd = isSecond && (keys == Qt::NoModifier || (via.meetsShape && !isSamePlace(firstClick, pointer)));
    return via.isEnd;
}

void routeMode::clicked(QPoint pointer, QPoint snapped, Qt::KeyboardModifiers keys) {
    const bool up = keys == Qt::ShiftModifier, isVia = up || keys == Qt::ControlModifier;
    const bool hasBoth = keys == (Qt::ShiftModifier | Qt::ControlModifier);
    const bool isOnLast = !clicks.empty() && isSamePlace(clicks.back().pointer, pointer);
    QPoint p = onShape(pointer, snapped);
    if (drawing->step == 0) {
        const bool isOneMore = isVia && isOnLast && clicks.back().isEnd && clicks.back().keys == keys;
        clicks.clear();
        if (isOneMore) return;
        if (isVia) return changeLevel(up ? 1 : -1);
        if (hasBoth) return addLabel(p);
        if (keys != Qt::NoModifier) return;
        firstClick = pointer;
        return startPath(p);
    }
    if (hasBoth) return void(::takeBack(*drawing));
    if (drawing->step == 1 && isOnLast && clicks.back().left >= 0) {  // on the via where the wire goes on
        if (endsOnVia(pointer, keys)) return startOver(*drawing);
        p = drawing->enteredPoint(0);
    }
    pastClick click{fixedPoints(), pointer, keys};
    if (isVia) {
        const auto meetsNext = [&, next = nextLayers(up).target](QPoint place) {
            bool meets = false;
            withDesign(*drawing, [&] { meets = drawing->currentCell->pointOnLayer(place, next); });
            return meets;
        };
        click.meetsShape = meetsNext(p);
        if (const std::optional<QPoint> end = addPoints(p)) {
            const QPoint place = click.meetsShape && !meetsNext(*end) ? p : *end;  // not beside the clicked shape
            leadOn(place, place, up, &click);
        }
    } else if (keys == Qt::NoModifier) {
        goTo(p);
    }
    if (click.left >= 0 || fixedPoints() != click.before) clicks.push_back(std::move(click));
}

void routeMode::addLabel(QPoint p) {
    auto label = std::make_unique<txt>(drawing->activeLayer, p, nodename);
    label->setWidth(setup::defaultTextWidth);
    label->setPresentation(setup::defaultTextPresentation);
    shapes added;
    added.push_back(std::move(label));
    add(std::move(added));
}

// A path that is under way ends in the middle of the area.
void routeMode::dragged(QPoint p, Qt::KeyboardModifiers keys) {
    const bool isVia = keys == Qt::ShiftModifier || keys == Qt::ControlModifier;
    if (!isVia && keys != Qt::NoModifier) return;
    if (drawing->step > 0 && !addPoint(directed(middle(pressPos, p), drawing->enteredPoint(drawing->step - 1)))) return;
    if (isVia) {
        leadOn(p, pressPos, keys == Qt::ShiftModifier, nullptr);
    } else {
        QRect area = rectangle::between(p, pressPos);
        const bool fits = !styles.modeAdjust || fitArea(&area);
        shapes added = endPath();
        if (fits) added.push_back(std::make_unique<box>(area, drawing->activeLayer));
        add(std::move(added));
    }
    pressPos = p;
}

// Moves each side of an area to exactly the distance that the layer asks for from the nearest edge beside it.
bool routeMode::fitArea(QRect* area) const {
    const int layer = drawing->activeLayer, s = parameter(layer, spacing), least = parameter(layer, width);
    enum side { left, top, right, bottom };  // as the nearest edge lies to the window
    std::unique_ptr<cell> neighbours;
    box added(*area, layer);
    withDesign(*drawing,
               [&] { neighbours = neighboursOf(added, drawing->currentCell, saturate(2.0 * s), ownPoints(layer)); });
    const auto edge = [&](int x1, int y1, int x2, int y2, side nearest) {
        return neighbours->findEdge(QPoint(x2, y2), QPoint(x1, y1), layer, char(nearest));
    };
    QRect r = *area;
    const int lower = saturate(double(r.bottom()) - s), upper = saturate(double(r.top()) + s);
    int found = edge(r.left() - 2 * s, lower, r.left(), upper, left);
    if (found > area->left() - 2 * s) r.setLeft(found + s);
    found = edge(r.right(), lower, r.right() + 2 * s, upper, right);
    if (found < area->right() + 2 * s) r.setRight(found - s);
    found = edge(r.left() - s, r.top(), r.right() + s, r.top() + 2 * s, bottom);
    if (found < area->top() + 2 * s) r.setTop(found - s);
    found = edge(r.left() - s, r.bottom() - 2 * s, r.right() + s, r.bottom(), top);
    if (found > area->bottom() - 2 * s) r.setBottom(found + s);
    *area = r;
    return (rectangle::width(r) >= least && rectangle::height(r) >= least) || refuse();
}

// --- What is shown ---

void routeMode::paintAlways(QPainter* painter) {
    const strans shown = widgetView();
    for (const pointArray& line : connections) {
        if (line.size() > 1) {
            painter->drawPolyline(element::convert(line, shown));
        } else if (!line.isEmpty()) {
            const QPoint p = shown.mapDraw(line.first());
            painter->drawLine(p - QPoint(6, 6), p + QPoint(6, 6));
            painter->drawLine(p - QPoint(6, -6), p + QPoint(6, -6));
            painter->drawEllipse(QRect(p - QPoint(8, 8), p + QPoint(7, 7)));
        }
    }
}

void routeMode::paintImage(QPainter* painter) {
    if (leftHeld(*drawing) && drawing->mousePos != pressPos)
        painter->drawRect(drawingField::makeRectPaintEvent(drawing->mousePos, pressPos));
    if (drawing->step == 0) return;
    painter->drawPolyline(wire(drawing->currentPoints()).toPolygon(false));
}

#include "moc_routeMode.cpp"
