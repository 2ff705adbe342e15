#include "database/cell.h"

#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "geometry/layerTranslator.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "macro/onLayer.h"
#include "macro/placing.h"

// The extent of nothing is inside out: it starts at the far ends of the integers.
static QPoint lowerCorner(cell* c) {
    QPoint p(2147483647, 2147483647);
    c->minimumSelect(&p);
    return p;
}
static QPoint upperCorner(cell* c) {
    QPoint p(-2147483647 - 1, -2147483647 - 1);
    c->maximumSelect(&p);
    return p;
}

static QList<double> densities(cell* c, int layer, QPoint origin, int width, int height, int stepX, int stepY, int nx,
                               int ny) {
    if (nx > 0 && ny > 0 && qint64(nx) * ny > 10'000'000) throw failure::outOfRange;
    return c->getDensityLayer(layer, origin, width, height, stepX, stepY, nx, ny);
}

// The three points stand for the first and the last place of rows and columns.
static element* addArray(macro& run, cell* parent, cell* placed, const pointArray& points, int columns, int rows) {
    if (points.size() < 3 || columns < 1 || rows < 1) throw failure::outOfRange;
    return parent->addCellrefArray(placeable(run, parent, placed), points, columns, rows);
}

// What moves may be a reference.
static void moveSelection(macro& run, cell* from, cell* to) {
    for (element* e : from->elements())
        if (e->select && e->depend()) placeable(run, to, e->depend());
    from->group(to);
}

static void deleteOne(macro& run, cell* c, orNull<element> e) {
    elementList* node = c->firstElement;
    while (node && node->thisElement != e.object) node = node->nextElement;
    if (!e.object || !node) return;
    const unsigned before = deletedParts;
    c->deleteElement(e.object);
    run.running->deletions.add({e.object, node}, before);
}

static cell* copied(const void* c) { return const_cast<cell*>(static_cast<const cell*>(c))->copy(); }

// Gives a cell everything that another one is, down to its name; a cell in a design keeps its place there.
static void assign(void* to, const void* from) {
    if (to == from) return;
    auto* target = static_cast<cell*>(to);
    const std::unique_ptr<cell> reversed(copied(from)), source(reversed->copy());
    for (element* e : source->elements())
        if (e->depend() && target->wouldCycle(e->depend())) throw failure::operatorNotValid;
    const elementHead before = target->firstElement;
    target->firstElement = source->firstElement;
    source->firstElement = before;
    target->describeLike(*source);
    target->paintInfoState = 0;
}

template <>
const macroClass& classOf<cell>() {
    using c = cell;
    static const macroClass table(
        {.name = "cell",
         .make = [] { return interpreter::ownCell(new cell); },
         .copy = [](const void* v) { return interpreter::ownCell(copied(v)); },
         .assign = assign,
         .inDesign = true},
        members<cell>{
            {"cellName", &c::cellName},
            {"firstElement", part{[](macro&, c* o) -> elementList* { return o->firstElement; }}},

            // selecting
            {"fSelect", &c::fSelect},
            {"fAllSelect", &c::fAllSelect},
            {"pSelect", &c::pSelect},
            {"cSelect", &c::cSelect},
            {"fDeselect", &c::fDeselect},
            {"fAllDeselect", &c::fAllDeselect},
            {"pDeselect", &c::pDeselect},
            {"CDeselect", &c::cDeselect},
            {"fSelectLayer", &c::fSelectLayer},
            {"fDeselectLayer", &c::fDeselectLayer},
            {"selectTouchingOrOverlapping", qOverload<QRect>(&c::selectTouchingOrOverlapping)},
            {"selectTouchingOrOverlapping", qOverload<pointArray>(&c::selectTouchingOrOverlapping)},
            {"selectTouchingOrOverlapping", qOverload<element*>(&c::selectTouchingOrOverlapping)},
            {"selectAll", &c::selectAll},
            {"invertSelect", &c::invertSelect},
            {"selectVisible", &c::selectVisible},
            {"deselectAll", &c::deselectAll},
            {"pathSelectVisible", &c::pathSelectVisible},
            {"pathDeselect", &c::pathDeselect},
            {"boxSelectVisible", &c::boxSelectVisible},
            {"boxDeselect", &c::boxDeselect},
            {"polygonSelectVisible", &c::polygonSelectVisible},
            {"polygonDeselect", &c::polygonDeselect},
            {"textSelectVisible", &c::textSelectVisible},
            {"textDeselect", &c::textDeselect},
            {"selectLayer", &c::selectLayer},
            {"deselectLayer", &c::deselectLayer},
            {"selectDatatype", &c::selectDatatype},
            {"selectText", &c::selectText, missing(-1)},
            {"deselectText", &c::deselectText, missing(-1)},
            {"selectCellref", &c::selectCellref},
            {"selectNode", &c::selectNode},
            {"deselectNode", &c::deselectNode},
            {"selectNodeOnLayer", &c::selectNodeOnLayer},
            {"deselectNodeOnLayer", &c::deselectNodeOnLayer},
            {"selectLabeledShapesOnLayer", &c::selectLabeledShapesOnLayer, missing(-1)},
            {"deselectLabeledShapesOnLayer", &c::deselectLabeledShapesOnLayer, missing(-1)},

            // adding
            {"addBox", onLayer<c, 1>(qOverload<pointArray, int>(&c::addBox))},
            {"addBox", onLayer<c, 4>(qOverload<int, int, int, int, int>(&c::addBox))},
            {"addPolygon", onLayer<c, 1>(&c::addPolygon)},
            {"addPath", onLayer<c, 1>(qOverload<pointArray, int>(&c::addPath))},
            {"addPath", onLayer<c, 1>(qOverload<pointArray, int, int>(&c::addPath))},
            {"addCellref",
             [](macro& run, c* parent, cell* placed, QPoint p) -> element* {
                 return parent->addCellref(placeable(run, parent, placed), p);
             }},
            {"addCellrefArray", addArray},
            {"addCellrefArray",
             [](macro& run, c* parent, cell* placed, QPoint origin, QPoint step, int columns, int rows) -> element* {
                 return parent->addCellrefArray(placeable(run, parent, placed), origin, step, columns, rows);
             }},
            {"addText", onLayer<c, 0>(&c::addText)},
            {"addCircle", onLayer<c, 0>(qOverload<int, QPoint, QPoint, int>(&c::addCircle)), missing(0)},
            {"addCircle", onLayer<c, 0>(qOverload<int, QPoint, int, int>(&c::addCircle)), missing(0)},
            {"addSector", onLayer<c, 4>(&c::addSector)},
            {"addPolygonArc", onLayer<c, 5>(&c::addPolygonArc)},
            {"addChamferedBox", onLayer<c, 5>(&c::addChamferedBox)},
            {"addCircleBox", onLayer<c, 2>(&c::addCircleBox)},
            {"addRoundedBox", onLayer<c, 5>(&c::addRoundedBox)},
            {"addEllipse", onLayer<c, 0>(&c::addEllipse)},

            // moving, copying and flattening
            {"rotateSelect", &c::rotateSelect},
            {"mirrorSelect", &c::mirrorSelect},
            {"scaleSelect", &c::scaleSelect},
            {"moveToLayerSelect", onLayer<c, 0>(&c::moveToLayerSelect)},
            {"copySelect", [](c* o) { o->copySelect(QPoint(0, 0)); }},
            {"copySelect", &c::copySelect},
            {"deleteRefs", [](c* o, variant, cell* target) { o->deleteRefs(target); }},
            {"flatSelect", &c::flatSelect},
            {"flatAllSelect", &c::flatAllSelect},
            {"deleteSelect", &c::deleteSelect},
            {"moveSelect", &c::moveSelect},
            {"move", &c::move},
            {"cutSelect", &c::cutSelect},
            {"swapLayer", onLayer<c, 0, 1>(&c::swapLayer)},
            {"swapLayerSelect", onLayer<c, 0, 1>(&c::swapLayerSelect)},
            {"setDatatypeSelect", &c::setDatatypeSelect},
            {"mapLayer", &c::mapLayer},
            {"flatCellrefArray", &c::flatCellrefArray},
            {"flatLayer", &c::flatLayer},
            {"flatAllLayer", &c::flatAllLayer},
            {"deleteLayer", &c::deleteLayer},

            // changing shapes
            {"slotSelect", &c::slotSelect},
            {"sizeadjustSelect", qOverload<int>(&c::sizeadjustSelect)},
            {"sizeadjustSelect", qOverload<int, int>(&c::sizeadjustSelect)},
            {"modifyCornersSelect", &c::modifyCornersSelect},
            {"mergeSelect", &c::mergeSelect},
            {"roundSelect", &c::roundSelect},
            {"snapShapeSelect", &c::snapShapeSelect},
            {"edgeRemoveSelect", &c::edgeRemoveSelect},
            {"cropSharpAnglesSelect", &c::cropSharpAnglesSelect},
            {"cropWithSelection", &c::cropWithSelection},
            {"punchWithSelection", &c::punchWithSelection},
            {"detachHolesSelect", &c::detachHolesSelect},
            {"triangulateSelect", onLayer<c, 0>(&c::triangulateSelect)},
            {"chamferSelect", &c::chamferSelect},
            {"filletRoundSelect", &c::filletRoundSelect},
            {"filletBezierSelect", &c::filletBezierSelect},
            {"fractureTriangleSelect", &c::fractureTriangleSelect},
            {"fractureBoxSelect", &c::fractureBoxSelect},
            {"fractureTrapezoidSelect", &c::fractureTrapezoidSelect},
            {"minkowskiSumSelect", &c::minkowskiSumSelect},
            {"addCornerAreaSelect", &c::addCornerAreaSelect},

            // measuring and finding
            {"areaSelect", &c::areaSelect},
            {"areaSelected", &c::areaSelected},
            {"areaLayer", &c::areaLayer},
            {"circumferenceSelect", &c::circumferenceSelect},
            {"circumferenceSelected", &c::circumferenceSelected},
            {"nearestElement", qOverload<QPoint>(&c::nearestElement), continues},
            {"selectedElement", [](c* o) { return o->selectedElement(nullptr); }, continues},
            {"selectedElement", [](c* o, orNull<element> after) { return o->selectedElement(after.object); }, continues},
            {"minimum", qOverload<>(&c::minimum), continues},
            {"minimum", qOverload<QPoint*>(&c::minimum)},
            {"maximum", qOverload<>(&c::maximum), continues},
            {"maximum", qOverload<QPoint*>(&c::maximum)},
            {"minimumSelect", lowerCorner, continues},
            {"minimumSelect", &c::minimumSelect},
            {"maximumSelect", upperCorner, continues},
            {"maximumSelect", &c::maximumSelect},
            {"getDensityLayer", qOverload<int, bool>(&c::getDensityLayer)},
            {"getDensityLayer", densities},

            // shapes of another kind
            {"toBox", &c::toBox},
            {"toPolygon", &c::toPolygon},
            {"toPathSelect", &c::toPathSelect},
            {"toPath", &c::toPath},
            {"toLines", &c::toLines},
            {"toLinesSelect", &c::toLinesSelect},
            {"toBoxSelect", &c::toBoxSelect},
            {"toCircleSelect", &c::toCircleSelect},
            {"toPolygonSelect", &c::toPolygonSelect},
            {"toMeshSelect", &c::toMeshSelect},
            {"closeToPolygonSelect", &c::closeToPolygonSelect},
            {"closeToPolygon", &c::closeToPolygon},
            {"convertToPolygonIfClosedSelect", &c::convertToPolygonIfClosedSelect},
            {"convertToPolygonIfClosed", &c::convertToPolygonIfClosed},
            {"textToPolygon", &c::textToPolygon},
            {"setWidthSelect", &c::setWidthSelect},
            {"setCapSelect", &c::setCapSelect},
            {"replaceText", &c::replaceText},

            // the cell as a whole
            {"copy", [](macro& run, c* o) { return run.keepCopy(o); }, continues},
            {"group", moveSelection},
            {"groupStructure",
             [](macro& run, c* o, orNull<cell> s) {
                 return s.object ? o->groupStructure(placeable(run, o, s.object)) : 0;
             }},
            {"depend", &c::depend},
            {"useCell", &c::useCell},
            {"identical", &c::identical},
            {"compare", &c::compare},
            {"relink",
             [](macro& run, c* o, orNull<cell> from, orNull<cell> to) {
                 if (from.object && to.object) o->relink(from.object, placeable(run, o, to.object));
             }},
            {"relinkSelect",
             [](macro& run, c* o, orNull<cell> to) {
                 if (to.object) o->relinkSelect(placeable(run, o, to.object));
             }},
            {"resize", qOverload<double>(&c::resize)},
            {"deleteElement", deleteOne},
            {"stripIdenticalElements", &c::stripIdenticalElements},
            {"clearProperties", &c::clearProperties},
        });
    return table;
}
