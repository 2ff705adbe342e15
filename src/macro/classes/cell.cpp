/*
 * Builds the table through which macros work on cells: selecting, adding, moving, reshaping,
 * measuring and comparing. Many rows bind a method of cell directly; the helpers before the table
 * wrap those whose arguments need a check first. Layers are checked, cells to be placed go through
 * placeable, and moves are tried on a probe before the real cell changes. The checks come before
 * the change, so that a refused statement leaves the cell as it was. Further helpers find an
 * element by its likeness and assign one cell to another.
 */
#include "database/cell.h"

#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/comparedDesigns.h"
#include "database/elementList.h"
#include "database/pointerPicking.h"
#include "database/polygon.h"
#include "drawing/drawingField.h"
#include "drawing/shiftSelection.h"
#include "geometry/layerTranslator.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "macro/onLayer.h"
#include "macro/placing.h"

#include <typeinfo>
#include <utility>

// The extent of nothing is inside out: it starts at the far ends of the integers.
static QPoint lowerCorner(cell* c) {
    // Each selected element can only lower the values: one whose lower corner is (10, 20) brings p
    // there. With nothing selected p keeps the largest int, which callers must expect.
    QPoint p(2147483647, 2147483647);
    c->minimumSelect(&p);
    return p;
}
static QPoint upperCorner(cell* c) {
    // The smallest int. It is written as a difference because 2147483648 doesn't fit into an int,
    // so that -2147483648 would be a wider type.
    QPoint p(-2147483647 - 1, -2147483647 - 1);
    c->maximumSelect(&p);
    return p;
}

static QList<double> densities(cell* c, int layer, QPoint origin, int width, int height, int stepX, int stepY, int nx,
                               int ny) {
    // Limits the number of results to ten million: 5000 by 2000 passes, 5000 by 2001 fails. The
    // product is formed in 64 bits, since 100000 by 100000 would overflow an int and could slip
    // under the limit. Counts of zero or less aren't stopped here but go on to getDensityLayer.
    if (nx > 0 && ny > 0 && qint64(nx) * ny > 10'000'000) throw failure::outOfRange;
    return c->getDensityLayer(layer, origin, width, height, stepX, stepY, nx, ny);
}

// The three points stand for the first and the last place of rows and columns.
static element* addArray(macro& run, cell* parent, cell* placed, const pointArray& points, int columns, int rows) {
    // Refuses fewer than three points or an empty grid before placeable is asked. An array of 1 by
    // 1 is allowed.
    if (points.size() < 3 || columns < 1 || rows < 1) throw failure::outOfRange;
    // What placeable returns is the cell to refer to; it may not be assumed to be the one passed
    // in.
    return parent->addCellrefArray(placeable(run, parent, placed), points, columns, rows);
}

// What moves may be a reference.
static void moveSelection(macro& run, cell* from, cell* to) {
    // A loop of its own ahead of the move: each selected reference has its cell checked against
    // the target, and a refusal at the last one still finds nothing moved. Elements whose depend()
    // is null place no cell and are passed over. The result of placeable isn't needed here.
    for (element* e : from->elements())
        if (e->select && e->depend()) placeable(run, to, e->depend());
    from->group(to);
}

// A negative layer skips the check and reaches the cell unchanged. With 5 and -1, only 5 is
// checked.
static void detachHoles(cell* c, int outlineLayer, int holeLayer) {
    for (int layer : {outlineLayer, holeLayer})
        if (layer >= 0) checkedLayer(layer);
    c->detachHolesSelect(outlineLayer, holeLayer);
}

// Without points there is nothing to add.
template <class... A>
static auto withPoints(element* (cell::*add)(pointArray, int, A...)) {
    // A holds the parameters after the layer: none for the shorter addPath, one int for the
    // longer. One template so serves both overloads, and the method pointer is captured by value
    // because the lambda outlives this call.
    return [add](cell* c, pointArray points, int layer, A... width) -> element* {
        // Checked before the points are looked at, so a wrong layer is noticed even when the array
        // is empty. An empty array gives the macro a null element.
        checkedLayer(layer);
        return points.isEmpty() ? nullptr : (c->*add)(points, layer, width...);
    };
}

// The new box belongs to no cell yet. The unique_ptr takes it over at once and hands it to
// placeShape, so it has an owner all the way.
static element* addBox(macro& run, cell* c, const pointArray& points, int layer) {
    checkedLayer(layer);
    return points.isEmpty() ? nullptr : placeShape(run, c, std::unique_ptr<element>(cell::newBox(points, layer)));
}

// Works as addBox does, but the polygon is constructed directly and keeps the points as its
// outline.
static element* addPolygon(macro& run, cell* c, const pointArray& points, int layer) {
    checkedLayer(layer);
    return points.isEmpty() ? nullptr : placeShape(run, c, std::make_unique<polygon>(points, layer));
}

// What would lie outside the coordinates stays as it is.
template <class... A>
static auto inside(void (cell::*place)(A...), QRect (*extent)(cell*) = selectionOf) {
    // The types of the values are deduced from the method, so one wrapper fits a move by a point
    // and a scaling by numbers. By default the extent is that of the selection; rows that act on
    // the whole cell, such as move and resize, pass extentOf instead.
    return [=](cell* c, A... values) {
        // The same method with the same values is first applied to a probe cell that stands for
        // the extent. Only when that stays within the coordinates does the next line touch the
        // real cell; otherwise the statement fails with nothing changed.
        if (!staysInside(extent(c), [=](cell* probe) { (probe->*place)(values...); })) throw failure::outOfRange;
        (c->*place)(values...);
    };
}

// Gives the first of the open designs that knows the cell, or null for a cell that is in none of
// them.
static const drawingField* designOf(const macro& run, cell* c) {
    for (drawingField* design : run.designs())
        if (design->validCell(c)) return design;
    return nullptr;
}

// Cells that they place are the same when they are one. Those of two designs are when name and contents are.
template <class R>
static auto betweenDesigns(R (cell::*compare)(cell*)) {
    return [compare](macro& run, cell* one, cell* other) {
        // Null for either cell, or the same design for both, leads to the ordinary comparison.
        const drawingField *const a = designOf(run, one), *const b = designOf(run, other);
        // Nothing reads this object; it matters by being alive. It is created only for two
        // different designs, lasts through the comparison in the return statement and ends with
        // the lambda.
        std::optional<comparedDesigns> placed;
        if (a && b && a != b) placed.emplace();
        return (one->*compare)(other);
    };
}

// What a recording changes, described by an element outside the design. A file that was read since may have made a box
// of a polygon, or the other way round: the statements that follow need the one that was there.
static elementList* findElement(macro& run, cell* c, orNull<element> like) {
    // Null is accepted here and reported below like an element that isn't found, only without its
    // name in the message.
    element* const searched = like.object;  // none, when the design lacks the cell that it places
    elementList* const found = searched ? elementLike(c, searched) : nullptr;
    if (!found)
        run.running->fail(macro::tr("What the macro changes isn't in this cell.") +
                          (searched ? ' ' + searched->elementName() : QString()));
    // From here on found and searched are both set, which relies on fail not returning. The typeid
    // of the dereferenced elements compares their actual classes, so a box is told from a polygon
    // although both are handled as element.
    if (const element& now = *found->thisElement; typeid(now) != typeid(*searched)) {
        // A copy is put into the cell, so the element that the macro described stays its own. The
        // shape comes from the description, while properties, datatype and selection are taken
        // from the element that is replaced.
        std::unique_ptr<element> same(searched->copy());
        same->properties = now.properties;
        same->setDatatype(now.datatype);
        same->select = now.select;
        // The list entry gets the new element before the old one is deleted, and release() leaves
        // the ownership to the list. The entry itself stays, so found remains valid, but now
        // refers to a deleted element after this line and must not be read any more.
        delete std::exchange(found->thisElement, same.release());
    }
    // The result is the list entry and not the element, so a macro can go on through the list from
    // here.
    return found;
}

// Gives a cell everything that another one is, down to its name; a cell in a design keeps its place there.
static void assign(void* to, const variant& from) {
    // The cast holds because this function is entered only in the table for cell.
    auto* target = static_cast<cell*>(to);
    // A cell assigned to itself is left untouched.
    if (target == from.object<cell>()) return;
    // A copy has its elements in reverse order, as the name of the first one says, so a copy of
    // the copy restores it: 1, 2, 3 becomes 3, 2, 1 and then 1, 2, 3. Both belong to this function
    // and vanish at its end.
    const std::unique_ptr<cell> reversed(from.object<cell>()->copy()), source(reversed->copy());
    // Tests all references before anything changes. If the source places a cell that itself places
    // the target, the target would come to contain itself, so the assignment fails and the target
    // keeps its elements.
    for (element* e : source->elements())
        if (e->depend() && target->wouldCycle(e->depend())) throw failure::operatorNotValid;
    // Exchanges the two lists instead of only overwriting one. The target owns the copied elements
    // afterwards, and its former ones leave with source when that is destroyed; without the
    // exchange, both cells would hold the same list.
    const elementHead before = target->firstElement;
    target->firstElement = source->firstElement;
    source->firstElement = before;
    // Takes over the rest of the description, the name included. The target object stays the same
    // one, so pointers to it remain valid.
    target->describeLike(*source);
}

template <>
const macroClass& classOf<cell>() {
    using c = cell;
    // Several rows with one name are overloads, told apart by their parameters, as with addBox or
    // minimum. New and copied cells go to interpreter::ownCell, which takes charge of them. The
    // numbers of onLayer are the positions of the layers: swapLayer has them at 0 and 1.
    // copySelect without a point copies by (0, 0), which can't leave the coordinates, so it does
    // without inside. deleteRefs takes a first argument that it ignores.
    static const macroClass table(
        {.name = "cell",
         .make = [] { return interpreter::ownCell(new cell); },
         .copy = [](const variant& v) { return interpreter::ownCell(v.object<cell>()->copy()); },
         .assign = assign,
         .mayEnd = true,
         .inDesign = true},
        members<cell>{
            {any, "cellName", &c::cellName},
            {any, "firstElement", part{[](macro&, c* o) -> elementList* { return o->firstElement; }}},

            // selecting
            {any, "fSelect", &c::fSelect},
            {any, "fAllSelect", &c::fAllSelect},
            {any, "pSelect", &c::pSelect},
            {any, "cSelect", &c::cSelect},
            {any, "fDeselect", &c::fDeselect},
            {any, "fAllDeselect", &c::fAllDeselect},
            {any, "pDeselect", &c::pDeselect},
            {any, "CDeselect", &c::cDeselect},
            {any, "fSelectLayer", &c::fSelectLayer},
            {any, "fDeselectLayer", &c::fDeselectLayer},
            {any, "selectTouchingOrOverlapping", qOverload<QRect>(&c::selectTouchingOrOverlapping)},
            {any, "selectTouchingOrOverlapping", qOverload<pointArray>(&c::selectTouchingOrOverlapping)},
            {any, "selectTouchingOrOverlapping", qOverload<element*>(&c::selectTouchingOrOverlapping)},
            {any, "selectAll", &c::selectAll},
            {any, "invertSelect", &c::invertSelect},
            {any, "selectVisible", &c::selectVisible},
            {any, "deselectAll", &c::deselectAll},
            {any, "pathSelectVisible", &c::pathSelectVisible},
            {any, "pathDeselect", &c::pathDeselect},
            {any, "boxSelectVisible", &c::boxSelectVisible},
            {any, "boxDeselect", &c::boxDeselect},
            {any, "polygonSelectVisible", &c::polygonSelectVisible},
            {any, "polygonDeselect", &c::polygonDeselect},
            {any, "textSelectVisible", &c::textSelectVisible},
            {any, "textDeselect", &c::textDeselect},
            {any, "selectLayer", &c::selectLayer},
            {any, "deselectLayer", &c::deselectLayer},
            {any, "selectDatatype", &c::selectDatatype},
            {any, "selectText", &c::selectText, missing(-1)},
            {any, "deselectText", &c::deselectText, missing(-1)},
            {any, "selectCellref", &c::selectCellref},
            {any, "selectNode", &c::selectNode},
            {any, "deselectNode", &c::deselectNode},
            {any, "selectNodeOnLayer", &c::selectNodeOnLayer},
            {any, "deselectNodeOnLayer", &c::deselectNodeOnLayer},
            {any, "selectLabeledShapesOnLayer", &c::selectLabeledShapesOnLayer, missing(-1)},
            {any, "deselectLabeledShapesOnLayer", &c::deselectLabeledShapesOnLayer, missing(-1)},

            // adding
            {any, "addBox", addBox},
            {any, "addBox", onLayer<c, 4>(qOverload<int, int, int, int, int>(&c::addBox))},
            {any, "addPolygon", addPolygon},
            {any, "addPath", withPoints(qOverload<pointArray, int>(&c::addPath))},
            {any, "addPath", withPoints(qOverload<pointArray, int, int>(&c::addPath))},
            {any, "addCellref",
             [](macro& run, c* parent, cell* placed, QPoint p) -> element* {
                 // The reference is made to what placeable returns for this parent, so the check
                 // comes before the parent gets a new element.
                 return parent->addCellref(placeable(run, parent, placed), p);
             }},
            {any, "addCellrefArray", addArray},
            {any, "addCellrefArray",
             [](macro& run, c* parent, cell* placed, QPoint origin, QPoint step, int columns, int rows) -> element* {
                 // Here the grid is given by origin and step, and the counts go on unchecked by
                 // this lambda, unlike in addArray.
                 return parent->addCellrefArray(placeable(run, parent, placed), origin, step, columns, rows);
             }},
            {any, "addText", onLayer<c, 0>(&c::addText)},
            {any, "addCircle", onLayer<c, 0>(qOverload<int, QPoint, QPoint, int>(&c::addCircle)), missing(0)},
            {any, "addCircle", onLayer<c, 0>(qOverload<int, QPoint, int, int>(&c::addCircle)), missing(0)},
            {any, "addSector", onLayer<c, 4>(&c::addSector)},
            {any, "addPolygonArc", onLayer<c, 5>(&c::addPolygonArc)},
            {any, "addChamferedBox", onLayer<c, 5>(&c::addChamferedBox)},
            {any, "addCircleBox", onLayer<c, 2>(&c::addCircleBox)},
            {any, "addRoundedBox", onLayer<c, 5>(&c::addRoundedBox)},
            {any, "addEllipse", onLayer<c, 0>(&c::addEllipse)},

            // moving, copying and flattening
            {any, "rotateSelect", inside(&c::rotateSelect)},
            {any, "mirrorSelect", inside(&c::mirrorSelect)},
            {any, "scaleSelect", inside(&c::scaleSelect)},
            {any, "moveToLayerSelect", onLayer<c, 0>(&c::moveToLayerSelect)},
            {any, "copySelect", [](c* o) { o->copySelect(QPoint(0, 0)); }},
            {any, "copySelect", inside(&c::copySelect)},
            {any, "deleteRefs", [](c* o, variant, cell* target) { o->deleteRefs(target); }},
            {any, "flatSelect", &c::flatSelect},
            {any, "flatAllSelect", &c::flatAllSelect},
            {any, "deleteSelect", &c::deleteSelect},
            {any, "moveSelect", inside(&c::moveSelect)},
            {any, "move", inside(&c::move, extentOf)},
            {any, "cutSelect", &c::cutSelect},
            {any, "swapLayer", onLayer<c, 0, 1>(&c::swapLayer)},
            {any, "swapLayerSelect", onLayer<c, 0, 1>(&c::swapLayerSelect)},
            {any, "setDatatypeSelect", [](c* o, int type) { o->setDatatypeSelect(checkedDatatype(type)); }},
            {any, "mapLayer", &c::mapLayer},
            {any, "flatCellrefArray", &c::flatCellrefArray},
            {any, "flatLayer", &c::flatLayer},
            {any, "flatAllLayer", &c::flatAllLayer},
            {any, "deleteLayer", &c::deleteLayer},

            // changing shapes
            {any, "slotSelect", &c::slotSelect},
            {any, "sizeadjustSelect", qOverload<int>(&c::sizeadjustSelect)},
            {any, "sizeadjustSelect", qOverload<int, int>(&c::sizeadjustSelect)},
            {any, "modifyCornersSelect", &c::modifyCornersSelect},
            {any, "mergeSelect", &c::mergeSelect},
            {any, "roundSelect", &c::roundSelect},
            {any, "snapShapeSelect", &c::snapShapeSelect},
            {any, "edgeRemoveSelect", &c::edgeRemoveSelect},
            {any, "cropSharpAnglesSelect", &c::cropSharpAnglesSelect},
            {any, "cropWithSelection", &c::cropWithSelection},
            {any, "punchWithSelection", &c::punchWithSelection},
            {any, "detachHolesSelect", detachHoles},
            {any, "triangulateSelect", onLayer<c, 0>(&c::triangulateSelect)},
            {any, "chamferSelect", &c::chamferSelect},
            {any, "filletRoundSelect", &c::filletRoundSelect},
            {any, "filletBezierSelect", &c::filletBezierSelect},
            {any, "fractureTriangleSelect", &c::fractureTriangleSelect},
            {any, "fractureBoxSelect", &c::fractureBoxSelect},
            {any, "fractureTrapezoidSelect", &c::fractureTrapezoidSelect},
            {any, "minkowskiSumSelect", &c::minkowskiSumSelect},
            {any, "addCornerAreaSelect", &c::addCornerAreaSelect},

            // measuring and finding
            {any, "areaSelect", &c::areaSelect},
            {any, "areaSelected", &c::areaSelected},
            {any, "areaLayer", &c::areaLayer},
            {any, "circumferenceSelect", &c::circumferenceSelect},
            {any, "circumferenceSelected", &c::circumferenceSelected},
            {any, "nearestElement", qOverload<QPoint>(&c::nearestElement), continues},
            {any, "findElement", findElement, continues},
            {any, "selectedElement", [](c* o) { return o->selectedElement(nullptr); }, continues},
            {any, "selectedElement", [](c* o, orNull<element> after) { return o->selectedElement(after.object); },
             continues},
            {any, "minimum", qOverload<>(&c::minimum), continues},
            {any, "minimum", qOverload<QPoint*>(&c::minimum)},
            {any, "maximum", qOverload<>(&c::maximum), continues},
            {any, "maximum", qOverload<QPoint*>(&c::maximum)},
            {any, "minimumSelect", lowerCorner, continues},
            {any, "minimumSelect", &c::minimumSelect},
            {any, "maximumSelect", upperCorner, continues},
            {any, "maximumSelect", &c::maximumSelect},
            {any, "getDensityLayer", qOverload<int, bool>(&c::getDensityLayer)},
            {any, "getDensityLayer", densities},

            // shapes of another kind
            {any, "toBox", &c::toBox},
            {any, "toPolygon", &c::toPolygon},
            {any, "toPathSelect", &c::toPathSelect},
            {any, "toPath", &c::toPath},
            {any, "toLines", &c::toLines},
            {any, "toLinesSelect", &c::toLinesSelect},
            {any, "toBoxSelect", &c::toBoxSelect},
            {any, "toCircleSelect", &c::toCircleSelect},
            {any, "toPolygonSelect", &c::toPolygonSelect},
            {any, "toMeshSelect", &c::toMeshSelect},
            {any, "closeToPolygonSelect", &c::closeToPolygonSelect},
            {any, "closeToPolygon", &c::closeToPolygon},
            {any, "convertToPolygonIfClosedSelect", &c::convertToPolygonIfClosedSelect},
            {any, "convertToPolygonIfClosed", &c::convertToPolygonIfClosed},
            {any, "textToPolygon", &c::textToPolygon},
            {any, "setWidthSelect", &c::setWidthSelect},
            {any, "setCapSelect", &c::setCapSelect},
            {any, "replaceText", &c::replaceText},

            // the cell as a whole
            {any, "copy", [](macro& run, c* o) { return run.keepCopy(o); }, continues},
            {any, "group", moveSelection},
            {any, "groupStructure",
             [](macro& run, c* o, orNull<cell> s) {
                 // Without a cell nothing is searched for, and the macro gets 0.
                 return s.object ? o->groupStructure(placeable(run, o, s.object)) : 0;
             }},
            {any, "depend", &c::depend},
            {any, "useCell", &c::useCell},
            {any, "identical", betweenDesigns(&c::identical)},
            {any, "compare", betweenDesigns(&c::compare)},
            {any, "relink",
             [](macro& run, c* o, orNull<cell> from, orNull<cell> to) {
                 // Null as the new cell does nothing, and neither does a cell that this one
                 // doesn't use. placeable is asked only when there is something to relink.
                 if (to.object && o->useCell(from.object)) o->relink(from.object, placeable(run, o, to.object));
             }},
            {any, "relinkSelect",
             [](macro& run, c* o, orNull<cell> to) {
                 // Null leaves the selected references as they are.
                 if (to.object) o->relinkSelect(placeable(run, o, to.object));
             }},
            {any, "resize", inside(qOverload<double>(&c::resize), extentOf)},
            {any, "deleteElement",
             [](c* o, orNull<element> e) {
                 // Deleting null is allowed and does nothing, so a macro may pass on the result of
                 // a search that found no element.
                 if (e.object) o->deleteElement(e.object);
             }},
            {any, "stripIdenticalElements", &c::stripIdenticalElements},
            {any, "clearProperties", &c::clearProperties},
        });
    return table;
}
