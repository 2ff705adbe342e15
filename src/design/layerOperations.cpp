/*
 * Picks shapes by layer, datatype or kind and deletes, copies, moves, resizes or renumbers them.
 * The deleting, copying and moving methods hand a test to forEachMarked, which sets the select
 * flag on what passes and lets the cell work on the flagged elements. sizeLayer goes in two phases
 * instead: sizedShape objects compute their results on copies, where an abort costs nothing, and
 * only then do the cells get them. Shrinking also needs a touchingShapes for each cell and
 * datatype, so that shapes which share an edge leave no gap.
 */
#include "boolmw/memoryCheck.h"
#include "database/abortCheck.h"
#include "database/abortableJobs.h"
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/edgeFrame.h"
#include "database/elementKinds.h"
#include "database/elementList.h"
#include "database/outlines.h"
#include "design/command.h"
#include "design/layoutDesign.h"
#include "design/recording.h"
#include "design/touchingShapes.h"
#include "design/undoSteps.h"
#include "geometry/rectangle.h"
#include "geometry/shrinkAmong.h"
#include "layers/layers.h"
#include "setup/macroLiteral.h"

#include <QHash>
#include <QMap>
#include <QSet>

#include <algorithm>
#include <cstdlib>
#include <deque>
#include <map>
#include <memory>
#include <new>
#include <utility>
#include <vector>

// Whole layers, in every cell of the design. The selection serves as a mark and is empty afterwards.

static bool isShape(element& e) { return e.isBox() || e.isPolygon() || e.isPath() || e.isText(); }

// A datatype below 0 matches any. Cell references are no shapes and never match, whatever their
// layerNum holds.
static bool isOn(element& e, int layer, int datatype) {
    return isShape(e) && e.layerNum == layer && (datatype < 0 || e.datatype == datatype);
}

// Marks the elements that are wanted, cell by cell, and applies `work` to each cell that has some.
template <typename test, typename work>
static void forEachMarked(layoutDesign* drawing, test wanted, work apply) {
    bool found = false;
    for (cell* c : cellWalk(drawing->firstCell)) {
        c->deselectAll();
        bool any = false;
        for (element* e : c->elements())
            if (wanted(*e)) e->select = any = true;
        // Told once before the first change, so that the design counts as modified even if `apply`
        // leaves by an exception, and once more after the last cell, when the changes are
        // complete.
        if (any && !std::exchange(found, true)) drawing->setModifyChanged();  // the user or the memory may end it
        if (any) apply(*c);
        c->deselectAll();
    }
    if (found) drawing->setModifyChanged();
}

template <typename test>
static void deleteWhere(layoutDesign* drawing, test wanted) {
    forEachMarked(drawing, wanted, [](cell& c) { c.deleteSelect(); });
}

void layoutDesign::extractLayer(int layer) {
    deleteWhere(this, [layer](element& e) { return isShape(e) && e.layerNum != layer; });
}

void layoutDesign::extractActiveLayer() {
    extractLayer(activeLayer);
    deleteText();
}

void layoutDesign::deleteText() {
    deleteWhere(this, [](element& e) { return e.isText(); });
}

void layoutDesign::deleteZeroWidthPath() {
    deleteWhere(this, [](element& e) { return e.isPath() && e.getWidth() < 1; });
}

void layoutDesign::deleteLayer(int layer) { deleteLayer(layer, -1); }

void layoutDesign::deleteLayer(int layer, int datatype) {
    deleteWhere(this, [=](element& e) { return isOn(e, layer, datatype); });
}

void layoutDesign::deleteExceptOneLayer(int layer) {
    steps->prepareForScript();
    // Unlike extractLayer this takes texts on the kept layer too: for layer 5, a text on 5 goes
    // and a box on 5 stays.
    deleteWhere(this, [layer](element& e) { return e.isText() || (isShape(e) && e.layerNum != layer); });
    recountSelect();
    paint();
    macroAdd(onDrawing(macroCall("deleteExceptOneLayer", macroLayer(*this, layer))));
}

namespace {

// A shape, and what it will be. Its cell learns of that when all of them are known.
class sizedShape {
 public:
    sizedShape(cell* in, element* shape, const touchingShapes* all, int number)
        : in(in), shape(shape), touching(all), number(number) {}

    // Works on a copy and leaves `shape` and its cell alone, so the result can still be thrown
    // away. A rectangle that `touching` has solved is taken as it is; a path, or a shape without
    // neighbours, goes through sizeadjustSelect, and the rest through shrink().
    void size(int value) {
        sized = exactCopy(shape);
        sized->select = true;
        if (const auto rest = touching ? touching->shrunkRectangle(number) : std::nullopt)
            return sized->setPoints(sized->isBox() ? pointArray{rectangle::lower(*rest), rectangle::upper(*rest)}
                                                   : outlineOf(box(*rest, 0)));
        const QList<pointArray> others = touching && !shape->isPath() ? touching->near(number) : QList<pointArray>();
        if (others.isEmpty())
            pieces.reset(sized->sizeadjustSelect(value));
        else
            shrink(-value, others);
    }
    // Corners on a slanted edge that it shares with others have been rounded for each shape by itself, and a gap would
    // stay. Those of the shape before count. `first` is the first one of the area.
    void meetOthers(const sizedShape* first) {
        // Has to run after every size() and in ascending order: it reads the final points of
        // earlier shapes in the area and moves its own onto them.
        if (!touching) return;
        for (const auto& [other, edges] : touching->slantedBefore(number)) {
            const pointArray given = first[other].sized->getPoints();
            pointArray own = sized->getPoints();
            for (QPoint& p : own) {
                constexpr int reach = 3;
                const QRect around = rectangle::grown(QRect(p, p), reach);
                const auto isNear = [&around](QPoint q) { return rectangle::contains(around, q); };
                // Both tests are needed: the distance from the edge's line alone would also accept
                // points far beyond its ends.
                const auto isOn = [&](const QLine& edge) {
                    return rectangle::overlaps(rectangle::between(edge.p1(), edge.p2()), around) &&
                           std::abs(edgeFrame(edge.p1(), edge.p2()).map(p).y) <= reach;
                };
                if (given.contains(p)) continue;
                const auto met = std::ranges::find_if(given, isNear);
                // A corner at (100, 100) moves onto a given (102, 99), within 3 in x and y, but
                // not onto (104, 100); and only if a shared edge passes as near.
                if (met != given.end() && std::ranges::any_of(edges, isOn)) p = *met;
            }
            sized->setPoints(own);
        }
    }
    int place() const { return number; }
    // The element stays the same one: scripts may hold it.
    void apply() {
        // Moves the contents into the existing object, so its address stays valid; the cast holds
        // because `sized` is an exact copy and thus of the same kind.
        inItsKind(*shape, [this]<class Kind>(Kind& own) { own = std::move(static_cast<Kind&>(*sized)); });
        sized.reset();
        in->addElements(pieces.release());
    }

 private:
    void shrink(int by, const QList<pointArray>& others) {
        pointArray rest = outlineOf(*shape);
        QList<pointArray> further = shrinkAmong(rest, others, by);
        // A box that is none any more gives way to polygons.
        if (shape->isBox() && rest.size() > 3 &&
            !(further.isEmpty() && std::unique_ptr<element>(cell::newBox(rest, 0))->isBox())) {
            // More than three points are left here, so first() exists. The outline becomes a
            // polygon in `further`, and the box object, which must stay, shrinks to a single
            // point.
            further.append(rest);
            rest = {rest.first(), rest.first()};
        }
        for (const pointArray& piece : std::as_const(further)) {
            std::unique_ptr<element> part(shape->isBox() ? shape->convertToPolygon() : shape->copy());
            part->setPoints(piece);
            elementChain::addFirst(pieces, part.release());
        }
        sized->setPoints(rest);
    }

    cell* in;
    element* shape;
    const touchingShapes* touching;  // null when nothing shrinks
    int number;                      // among those
    std::unique_ptr<element> sized;
    elementChain::owned pieces;  // that it falls into, besides
};

}  // namespace

static std::vector<element*> shapesOn(int layer, const cell* c) {
    return listInRuns<std::vector<element*>>(c->firstElement, [layer](std::vector<element*>& found, element* e) {
        if (!e->isText() && isOn(*e, layer, -1)) found.push_back(e);
    });
}

// Those that place one of the cells, however deep, and the cells themselves.
static QSet<cell*> holding(QSet<cell*> cells, const layoutDesign* drawing) {
    // Turns the references round, from each cell to those that place it, then follows them
    // upwards. With A placed in B and B in C, {A} grows to {A, B, C}. A cell is opened once, when
    // it joins the set, so the loop ends.
    QHash<cell*, QSet<cell*>> users;
    for (cell* c : cellWalk(drawing->firstCell))
        for (element* e : c->elements())
            if (cell* used = e->depend()) users[used].insert(c);
    QList<cell*> open = cells.values();
    while (!open.isEmpty())
        for (cell* user : users.value(open.takeLast()))
            if (!cells.contains(user)) {
                cells.insert(user);
                open.append(user);
            }
    return cells;
}

static bool arePlaced(const QSet<cell*>& cells, const layoutDesign* drawing) {
    for (cell* c : cellWalk(drawing->firstCell))
        for (element* e : c->elements())
            if (cells.contains(e->depend())) return true;
    return false;
}

// Where a cell is placed with a scale, its shapes have changed by another distance. Empty when none is.
static QString placedScaled(const layoutDesign* drawing, const QSet<cell*>& changed) {
    // The label is the key: a cell placed ten times at 0.5 is named once, one placed at 0.5 and at
    // 2 twice.
    QMap<QString, cell*> scaled;
    for (cell* c : cellWalk(drawing->firstCell))
        for (element* e : c->elements())
            if (cell* used = e->depend(); used && e->getTrans().magnification != 1)
                scaled.insert(QString("%1 (%2x)").arg(used->cellName).arg(e->getTrans().magnification), used);
    if (scaled.isEmpty()) return {};
    // A scale acts on all that lies below the placed cell, so cells that merely contain a changed
    // one count too.
    const QSet<cell*> meant = holding(changed, drawing);
    scaled.removeIf([&](auto place) { return !meant.contains(place.value()); });
    constexpr qsizetype most = 5;
    QStringList names = scaled.keys().mid(0, most);
    if (scaled.size() > most) names << "...";
    if (names.isEmpty()) return {};
    return QObject::tr("Size Layer: cells placed with a scale got another distance there: %1").arg(names.join(", "));
}

void layoutDesign::sizeLayer(int layer, int value) {
    const auto deselect = [this] {
        for (cell* c : cellWalk(firstCell)) c->deselectAll();
    };
    if (value == 0) return deselect();
    // The shapes keep pointers to these entries; a deque doesn't move them when it grows at the
    // end, as a vector would.
    std::deque<touchingShapes> touching;  // of each cell, and of one datatype: each is an area of its own
    std::vector<sizedShape> shapes;
    QSet<cell*> changed;
    const auto size = [&](std::size_t i) {
        memoryCheck::at(i);
        shapes[i].size(value);
    };
    try {
        for (cell* c : cellWalk(firstCell)) {
            std::map<int, std::vector<element*>> areas;
            for (element* e : shapesOn(layer, c)) areas[e->datatype].push_back(e);
            for (const auto& [datatype, own] : areas) {
                if (value < 0) touching.emplace_back(own, -value);
                for (int i = 0; i < int(own.size()); i++)
                    shapes.emplace_back(c, own[i], value < 0 ? &touching.back() : nullptr, i);
                changed.insert(c);
            }
        }
        if (shapes.empty()) return;
        constexpr std::size_t atOnce = 16;  // few large ones may take minutes
        abortableJobs(shapes.size(), atOnce, size, tellsShare("Size Layer"));
        // Shapes of an area lie in a row, so going back by the place finds its first: entry 7 with
        // place 2 has its area begin at entry 5. One by one and in order, since each may read the
        // result of earlier ones.
        for (std::size_t i = 0; i < shapes.size(); i++) shapes[i].meetOthers(&shapes[i] - shapes[i].place());
        abortCheck::last();
    } catch (const workAborted&) {
        // No cell has been touched so far; the results vanish with `shapes`.
        return;
    }
    QStringList hints;
    if (value < 0 && arePlaced(changed, this))
        hints << QObject::tr(
            "Size Layer: each cell by itself. Where placed cells touch or overlap, merge the layer first.");
    if (const QString scaled = placedScaled(this, changed); !scaled.isEmpty()) hints << scaled;
    steps->otherCellsChange(hints);
    for (sizedShape& s : shapes) s.apply();
    for (cell* c : changed) c->clean();
    deselect();
    setModifyChanged();
}

// With `target` equal to `layer` each shape is doubled just once, as the marks are set before the
// first copy.
void layoutDesign::copyLayer(int layer, int datatype, int target) {
    forEachMarked(
        this, [=](element& e) { return isOn(e, layer, datatype); },
        [target](cell& c) {
            // New elements go to the head, where the walk has been.
            for (element* e : c.elements())
                if (e->select) c.addElement(e->copy())->layerNum = short(target);
        });
}

void layoutDesign::moveLayer(int layer, int datatype, int target) {
    forEachMarked(
        this, [=](element& e) { return isOn(e, layer, datatype); }, [target](cell& c) { c.moveToLayerSelect(target); });
}

// Counts as a change even if neither layer has a shape, unlike mapLayer.
void layoutDesign::swapLayer(int a, int b) {
    currentCell->swapLayer(a, b);
    setModifyChanged();
}

void layoutDesign::swapLayerSelect(int a, int b) {
    currentCell->swapLayerSelect(a, b);
    setModifyChanged();
}

void layoutDesign::swapLayerAll(int a, int b) {
    for (cell* c : cellWalk(firstCell)) c->swapLayer(a, b);
    setModifyChanged();
}

void layoutDesign::mapLayer(layerTranslator* t) {
    // Each run notes into an `any` of its own, and these are joined below. A translation that
    // changes no layer number leaves the design unmodified.
    const auto map = [t](char& any, element* e) {
        const int before = e->layerNum;
        e->mapLayer(t);
        any |= e->layerNum != before;
    };
    bool found = false;
    for (cell* c : cellWalk(firstCell))
        for (const char any : gatherInRuns<char>(c->firstElement, map)) found |= any;
    if (found) setModifyChanged();
}
