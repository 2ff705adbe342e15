/*
 * Describes to the macro interpreter what a macro can read, set and call on a drawing. Most rows
 * of the table lead straight to a field or method of drawingField, and the small functions before
 * it stand in where an argument has to be tested, limited or converted first. The table is built
 * on the first call of classOf and then shared by all later ones. At the end, a parameter of type
 * layoutDesign* is served by the conversion for drawingField*, so methods that ask for the design
 * accept a drawing.
 */
#include "drawing/drawingField.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/densityFillShapes.h"
#include "macro/classes.h"
#include "macro/macro.h"
#include "macro/onLayer.h"

// Shows a cell that is given by its pointer or by its name; only a name tells whether it was there.
static variant setCell(drawingField* drawing, const variant& which) {
    // Only a pointer to a cell takes the second way. Everything else, a cell held as a value
    // included, is turned into text by getString and looked up as a name, and the answer of that
    // lookup goes back to the macro.
    if (!which.is<cell>() || !which.isPointer()) return variant::of(drawing->setCell(which.getString()));
    cell* c = which.object<cell>();
    // The pointer comes from a macro variable, so it is tested for null and then put to validCell
    // before the drawing uses it. One that fails either test changes nothing and raises no error,
    // and the macro gets the same empty result as after a success.
    if (c && drawing->validCell(c)) drawing->setCell(c);
    return {};
}

static void arrayCopy(drawingField* drawing, int nx, int ny) {
    // The cast comes before the multiplication because two int values can overflow: 50,000 by
    // 50,000 is 2,500,000,000, more than an int holds. Exactly 100,000,000 copies, such as 10,000
    // by 10,000, still pass, and 10,001 by 10,000 throws. Both counts are tested for being
    // positive first, since two negative ones would also give a positive product; zero and
    // negative counts go on to the drawing's own arrayCopy.
    if (nx > 0 && ny > 0 && qint64(nx) * ny > 100'000'000) throw failure::outOfRange;
    drawing->arrayCopy(nx, ny);
}

static void densityFill(drawingField* drawing, int layer, double density, int distance, int fillSize, int spacing,
                        int windowSize) {
    // The limit is on the number of windows, ten million, and not on windowSize itself, because
    // the count is worked out for this drawing. It has to be tested before densityFill starts, so
    // that a refused call leaves the drawing unchanged. The other arguments are passed on as the
    // macro gave them.
    if (densityFillShapes(drawing).windows(windowSize) > 1e7) throw failure::outOfRange;
    drawing->densityFill(layer, density, distance, fillSize, spacing, windowSize);
}

// Makes the grid square and puts its origin back to zero. After setGrid(50) both gridX and gridY
// are 50 and both offsets are 0, whatever they were before. A macro that wants an offset therefore
// has to set gridOffsetX and gridOffsetY after this call, not ahead of it.
static void setGrid(drawingField* drawing, int grid) {
    drawing->gridX = drawing->gridY = grid;
    drawing->gridOffsetX = drawing->gridOffsetY = 0;
}

// Setter behind activeLayer. Reading that property takes the field directly, but an assignment
// goes through the run, so making activeLayer a plain field row like gridX would bypass both
// run.chooseLayer and checkedLayer. The layer arrives as text and toInt makes it a number, so "12"
// becomes layer 12.
static void chooseLayer(macro& run, drawingField* drawing, const QString& layer) {
    run.chooseLayer(drawing, checkedLayer(layer.toInt()));
}

// A row with a pointer to a data member, such as gridX, gives a macro the field itself, so an
// assignment runs no code of the drawing. Where a method has several C++ forms, qOverload picks
// one for each row: point has a row for a QPoint and another for two ints. The numbers in
// onLayer<d, 0, 1> are positions of layer arguments counted from zero, so they have to be adapted
// when the parameters of such a method change order.
template <>
const macroClass& classOf<drawingField>() {
    using d = drawingField;
    // Initialised once, even if several threads make the first call together. QT_TRANSLATE_NOOP
    // just marks the message for the translators and leaves the text as it is. A real translation
    // at this point would be kept in the static object and stay in the language of the first call.
    // The first text in each row is the name that macros write, so changing it breaks macros that
    // use it.
    static const macroClass c(
        {.name = "drawingField", .notAName = QT_TRANSLATE_NOOP("macro", "Keyword for Class drawingField expected")},
        members<drawingField>{
            {any, "activeLayer", property{[](d* o) { return o->activeLayer; }, chooseLayer}},
            {any, "gridX", &d::gridX},
            {any, "gridY", &d::gridY},
            {any, "gridOffsetX", &d::gridOffsetX},
            {any, "gridOffsetY", &d::gridOffsetY},
            {any, "gridMinimum", &d::gridMinimum},
            {any, "gridauto", &d::gridauto},
            {opened, "userunits", &d::userunits},
            {opened, "databaseunits", &d::databaseunits},
            {any, "currentCell", &d::currentCell},
            {any, "firstCell", &d::firstCell},
            {opened, "libname", &d::libname},
            {opened, "fileType", &d::fileType},
            {any, "previousCell", &d::previousCell},

            // files
            {any, "modified", &d::modified},
            {opened, "openFile", ofFile<d>(&d::openFile)},
            {opened, "importFile", ofFile<d>(&d::importFile)},
            {opened, "updateFile", ofFile<d>(&d::updateFile)},
            {own, "saveFile", ofFile<d>(&d::saveFile)},
            {own, "saveScreenshot", ofFile<d>(&d::saveScreenshot)},
            {own, "writeViewMacro", ofFile<d>(&d::writeViewMacro)},

            // entered points
            {any, "point", qOverload<QPoint>(&d::point)},
            {any, "point", qOverload<int, int>(&d::point)},
            {any, "p", &d::p},
            {any, "pointRel", qOverload<QPoint>(&d::pointRel)},
            {any, "pointRel", qOverload<int, int>(&d::pointRel)},
            {any, "pRel", &d::pRel},
            {any, "pDir", &d::pDir},
            {any, "pointMove", qOverload<QPoint>(&d::pointMove)},
            {any, "pointMove", qOverload<int, int>(&d::pointMove)},
            {any, "pMove", &d::pMove},
            {any, "delPoint", &d::delPoint},
            {any, "clearPoints", &d::clearPoints},

            // new elements
            {any, "box", &d::box},
            {any, "dot", &d::dot},
            {any, "addBoundingBox", &d::addBoundingBox},
            {any, "polygon", &d::polygon},
            {any, "addConvexPolygon", &d::addConvexPolygon},
            {any, "path", &d::path},
            {any, "text", &d::text},
            {any, "cellref", &d::cellRef},
            {any, "cellRef", &d::cellRef},
            {any, "cellrefarray", &d::cellrefarray},
            {any, "circle", &d::circle},
            {any, "circleBox", &d::circleBox},
            {any, "ellipse", &d::ellipse},
            {any, "circleFit", &d::circleFit},
            {any, "sector", &d::sector},
            {any, "polygonArc", &d::polygonArc},
            {any, "arc", &d::arc},
            {any, "spiral", &d::spiral},
            {any, "bezier2", &d::bezier2},
            {any, "bezier3", &d::bezier3},

            // selection
            {any, "fSelect", &d::fSelect},
            {any, "fDeselect", &d::fDeselect},
            {any, "fAllSelect", &d::fAllSelect},
            {any, "fAllDeselect", &d::fAllDeselect},
            {any, "pSelect", &d::pSelect},
            {any, "pDeselect", &d::pDeselect},
            {any, "cSelect", &d::cSelect},
            {any, "cDeselect", &d::cDeselect},
            {any, "selectAll", &d::selectAll},
            {any, "deselectAll", &d::deselectAll},
            {any, "invertSelect", &d::invertSelect},
            {any, "selectVisible", &d::selectVisible},
            {any, "boxSelect", &d::boxSelect},
            {any, "boxDeselect", &d::boxDeselect},
            {any, "pathSelect", &d::pathSelect},
            {any, "pathDeselect", &d::pathDeselect},
            {any, "polygonSelect", &d::polygonSelect},
            {any, "polygonDeselect", &d::polygonDeselect},
            {any, "textSelect", &d::textSelect},
            {any, "textDeselect", &d::textDeselect},
            {any, "selectActiveLayer", &d::selectActiveLayer},
            {any, "deselectActiveLayer", &d::deselectActiveLayer},
            {any, "selectText", &d::selectText},
            {any, "selectCellref", &d::selectCellref},

            // editing the selection
            {any, "alignCenterXY", &d::alignCenterXY},
            {any, "alignCenterX", &d::alignCenterX},
            {any, "alignCenterY", &d::alignCenterY},
            {any, "alignLeft", &d::alignLeft},
            {any, "alignRight", &d::alignRight},
            {any, "alignTop", &d::alignTop},
            {any, "alignBottom", &d::alignBottom},
            {any, "alignValue", &d::alignValue},
            {any, "arrayCopy", arrayCopy},
            {any, "scale", qOverload<>(&d::scale)},
            {any, "scale", qOverload<QPoint, QPoint>(&d::scale)},  // the view
            {any, "mergeSelect", &d::mergeSelect},
            {any, "deleteSelect", &d::deleteSelect},
            {any, "move", &d::move},
            {any, "moveX", &d::moveX},
            {any, "moveY", &d::moveY},
            {any, "rotate", &d::rotate},
            {any, "cut", &d::cut},
            {any, "mirror", &d::mirror},
            {any, "copyMirror", &d::copyMirror},
            {any, "copy", &d::copy},
            {any, "centerXY", &d::centerXY},
            {any, "centerX", &d::centerX},
            {any, "centerY", &d::centerY},
            {any, "moveOrgin", &d::moveOrigin},
            {any, "moveOrigin", &d::moveOrigin},

            // shapes of another kind, and tidying
            {any, "toBox", &d::toBox},
            {any, "toCircle", &d::toCircle},
            {any, "toLines", &d::toLines},
            {any, "toPolygon", &d::toPolygon},
            {any, "toPath", &d::toPath},
            {any, "closeToPolygon", &d::closeToPolygon},
            {any, "closedPathToPolygon", &d::closedPathToPolygon},
            {any, "setWidth", &d::setWidth},
            {any, "setCap", &d::setCap},
            {any, "stripIdenticalElements", &d::stripIdenticalElements},
            {any, "removeOverlap", qOverload<>(&d::removeOverlap)},
            {any, "removeOverlap", qOverload<int>(&d::removeOverlap)},
            {any, "deleteText", &d::deleteText},
            {any, "deleteZeroWidthPath", &d::deleteZeroWidthPath},

            // cells
            {any, "addCell", qOverload<>(&d::addCell), continues},
            {any, "newCell", &d::newCell},
            {any, "setCell", setCell},
            {any, "findCell", &d::findCell},
            {any, "existCellname", &d::existCellname},
            {any, "findTopCell", &d::findTopCell},
            {any, "cellUp", &d::cellUp},
            {any, "deleteCurrentCell", &d::deleteCurrentCell},
            {any, "deleteActuellCell", &d::deleteCurrentCell},
            {any, "copyCurrentCell", &d::copyCurrentCell},
            {any, "extractCurrentCell", &d::extractCurrentCell},
            {any, "compareCell", &d::compareCell},
            {any, "relink", &d::relink},
            {any, "flat", &d::flat},
            {any, "flatAll", &d::flatAll},
            {any, "group", &d::group},
            {any, "groupSimple", &d::groupSimple},
            {any, "groupStructure", &d::groupStructure},
            {any, "groupGlobal", &d::groupGlobal},
            {any, "stripUnneeded", &d::stripUnneeded},
            {any, "stripEmptyCells", &d::stripEmptyCells},
            {any, "removeCellArrays", &d::removeCellArrays},
            {any, "removeNotOrthogonalCellref", &d::removeNotOrthogonalCellref},
            {any, "removeScaledCellref", &d::removeScaledCellref},
            {any, "searchPattern", &d::searchPattern},

            // layers
            {any, "swapLayer", onLayer<d, 0, 1>(&d::swapLayer)},
            {any, "swapLayerSelect", onLayer<d, 0, 1>(&d::swapLayerSelect)},
            {any, "swapLayerAll", onLayer<d, 0, 1>(&d::swapLayerAll)},
            {any, "deleteLayer", qOverload<int>(&d::deleteLayer)},
            {any, "deleteLayer", qOverload<int, int>(&d::deleteLayer)},
            {any, "separateLayer", &d::separateLayer},
            {any, "sizeLayer", &d::sizeLayer},
            {any, "extractActiveLayer", &d::extractActiveLayer},
            {any, "extractLayer", &d::extractLayer},
            {any, "copyLayer", onLayer<d, 2>(&d::copyLayer)},
            {any, "moveLayer", onLayer<d, 2>(&d::moveLayer)},
            {any, "mapLayer", &d::mapLayer},
            {any, "useLayer", &d::useLayer},
            {any, "unusedLayer", &d::unusedLayer},
            {any, "deleteExceptOneLayer", &d::deleteExceptOneLayer},

            // shapes made from others
            {any, "copyDimension", &d::copyDimension, missing(-1)},
            {any, "copyTouching", &d::copyTouching, missing(-1)},
            {any, "copyOverlapping", &d::copyOverlapping, missing(-1)},
            {any, "copyTouchingOrOverlapping", &d::copyTouchingOrOverlapping, missing(-1)},
            {any, "copyArea", onLayer<d, 2>(&d::copyArea)},
            {any, "crossSection", qOverload<>(&d::crossSection)},
            {any, "crossSection", qOverload<QPoint, QPoint>(&d::crossSection)},
            {any, "densityFill", densityFill},

            // view, grid and undo
            {any, "scrollLeft", &d::scrollLeft},
            {any, "scrollRight", &d::scrollRight},
            {any, "scrollUp", &d::scrollUp},
            {any, "scrollDown", &d::scrollDown},
            {any, "scalePlus", &d::scalePlus},
            {any, "scaleMinus", &d::scaleMinus},
            {any, "scaleFull", &d::scaleFull},
            {any, "scaleEins", &d::scaleEins},
            {any, "scaleSelect", &d::scaleSelect},
            {any, "setView", &d::setView},
            {any, "getView", &d::getView},
            {any, "setGrid", setGrid},
            {any, "showGridToggle", &d::showGridToggle},
            {any, "setAutoGrid", &d::setAutoGrid},
            {any, "prepareUndo", &d::prepareUndo},
            {opened, "undo", &d::undo},
            {opened, "redo", &d::redo},
            {opened, "resetUndo", &d::resetUndo},
        });
    // Several methods are reachable under two names: cellref and cellRef, moveOrgin and
    // moveOrigin, deleteActuellCell and deleteCurrentCell. Both rows of such a pair point to the
    // same method, so a change to one has to be made to the other as well.
    return c;
}

// Reads the value as a drawingField* and lets the return convert it to layoutDesign*. The compiler
// does this only because drawingField derives from layoutDesign, and it has to see the full class
// for it, which the include at the top provides. Leave the conversion implicit: it adjusts the
// address if the base does not lie at the start of the object, and it keeps null as null.
layoutDesign* argument<layoutDesign*>::from(macro& run, const variant& v) {
    return argument<drawingField*>::from(run, v);
}

// Has to judge values by the same type that from converts. If one of the two were changed alone, a
// value could be accepted here that from cannot turn into a design, or the other way round.
bool argument<layoutDesign*>::fits(const variant& v) { return argument<drawingField*>::fits(v); }
