#include "drawing/drawingField.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "macro/classes.h"
#include "macro/onLayer.h"

// Shows a cell that is given by its pointer or by its name; only a name tells whether it was there.
static variant setCell(macro& run, drawingField* drawing, const variant& which) {
    if (!which.is<cell>() || !which.isPointer()) return variant::of(drawing->setCell(which.getString()));
    checkInDesign(run, which);
    cell* c = which.object<cell>();
    if (c && drawing->validCell(c)) drawing->setCell(c);
    return {};
}

static void setGrid(drawingField* drawing, int grid) {
    drawing->gridX = drawing->gridY = grid;
    drawing->gridOffsetX = drawing->gridOffsetY = 0;
}

template <>
const macroClass& classOf<drawingField>() {
    using d = drawingField;
    static const macroClass c(
        {.name = "drawingField", .notAName = QT_TRANSLATE_NOOP("macro", "Keyword for Class drawingField expected")},
        members<drawingField>{
            {"activeLayer", property{[](d* o) { return o->activeLayer; },
                                     [](d* o, int layer) { o->activeLayer = checkedLayer(layer); }}},
            {"gridX", &d::gridX},
            {"gridY", &d::gridY},
            {"gridOffsetX", &d::gridOffsetX},
            {"gridOffsetY", &d::gridOffsetY},
            {"gridMinimum", &d::gridMinimum},
            {"gridauto", &d::gridauto},
            {"userunits", &d::userunits},
            {"databaseunits", &d::databaseunits},
            {"currentCell", &d::currentCell},
            {"firstCell", &d::firstCell},
            {"libname", &d::libname},
            {"fileType", &d::fileType},
            {"previousCell", &d::previousCell},

            // files
            {"modified", &d::modified},
            {"openFile", &d::openFile},
            {"importFile", &d::importFile},
            {"updateFile", &d::updateFile},
            {"saveFile", &d::saveFile},
            {"saveScreenshot", &d::saveScreenshot},
            {"writeViewMacro", &d::writeViewMacro},

            // entered points
            {"point", qOverload<QPoint>(&d::point)},
            {"point", qOverload<int, int>(&d::point)},
            {"p", &d::p},
            {"pointRel", qOverload<QPoint>(&d::pointRel)},
            {"pointRel", qOverload<int, int>(&d::pointRel)},
            {"pRel", &d::pRel},
            {"pDir", &d::pDir},
            {"pointMove", qOverload<QPoint>(&d::pointMove)},
            {"pointMove", qOverload<int, int>(&d::pointMove)},
            {"pMove", &d::pMove},
            {"delPoint", &d::delPoint},
            {"clearPoints", &d::clearPoints},

            // new elements
            {"box", &d::box},
            {"dot", &d::dot},
            {"addBoundingBox", &d::addBoundingBox},
            {"polygon", &d::polygon},
            {"addConvexPolygon", &d::addConvexPolygon},
            {"path", &d::path},
            {"text", &d::text},
            {"cellref", &d::cellRef},
            {"cellRef", &d::cellRef},
            {"cellrefarray", &d::cellrefarray},
            {"circle", &d::circle},
            {"circleBox", &d::circleBox},
            {"ellipse", &d::ellipse},
            {"circleFit", &d::circleFit},
            {"sector", &d::sector},
            {"polygonArc", &d::polygonArc},
            {"arc", &d::arc},
            {"spiral", &d::spiral},
            {"bezier2", &d::bezier2},
            {"bezier3", &d::bezier3},

            // selection
            {"fSelect", &d::fSelect},
            {"fDeselect", &d::fDeselect},
            {"fAllSelect", &d::fAllSelect},
            {"fAllDeselect", &d::fAllDeselect},
            {"pSelect", &d::pSelect},
            {"pDeselect", &d::pDeselect},
            {"cSelect", &d::cSelect},
            {"cDeselect", &d::cDeselect},
            {"selectAll", &d::selectAll},
            {"deselectAll", &d::deselectAll},
            {"invertSelect", &d::invertSelect},
            {"selectVisible", &d::selectVisible},
            {"boxSelect", &d::boxSelect},
            {"boxDeselect", &d::boxDeselect},
            {"pathSelect", &d::pathSelect},
            {"pathDeselect", &d::pathDeselect},
            {"polygonSelect", &d::polygonSelect},
            {"polygonDeselect", &d::polygonDeselect},
            {"textSelect", &d::textSelect},
            {"textDeselect", &d::textDeselect},
            {"selectActiveLayer", &d::selectActiveLayer},
            {"deselectActiveLayer", &d::deselectActiveLayer},
            {"selectText", &d::selectText},
            {"selectCellref", &d::selectCellref},

            // editing the selection
            {"alignCenterXY", &d::alignCenterXY},
            {"alignCenterX", &d::alignCenterX},
            {"alignCenterY", &d::alignCenterY},
            {"alignLeft", &d::alignLeft},
            {"alignRight", &d::alignRight},
            {"alignTop", &d::alignTop},
            {"alignBottom", &d::alignBottom},
            {"alignValue", &d::alignValue},
            {"arrayCopy", &d::arrayCopy},
            {"scale", qOverload<>(&d::scale)},
            {"scale", qOverload<QPoint, QPoint>(&d::scale)},  // the view
            {"mergeSelect", &d::mergeSelect},
            {"deleteSelect", &d::deleteSelect},
            {"move", &d::move},
            {"moveX", &d::moveX},
            {"moveY", &d::moveY},
            {"rotate", &d::rotate},
            {"cut", &d::cut},
            {"mirror", &d::mirror},
            {"copyMirror", &d::copyMirror},
            {"copy", &d::copy},
            {"centerXY", &d::centerXY},
            {"centerX", &d::centerX},
            {"centerY", &d::centerY},
            {"moveOrgin", &d::moveOrigin},
            {"moveOrigin", &d::moveOrigin},

            // shapes of another kind, and tidying
            {"toBox", &d::toBox},
            {"toCircle", &d::toCircle},
            {"toLines", &d::toLines},
            {"toPolygon", &d::toPolygon},
            {"toPath", &d::toPath},
            {"closeToPolygon", &d::closeToPolygon},
            {"closedPathToPolygon", &d::closedPathToPolygon},
            {"setWidth", &d::setWidth},
            {"setCap", &d::setCap},
            {"stripIdenticalElements", &d::stripIdenticalElements},
            {"removeOverlap", qOverload<>(&d::removeOverlap)},
            {"removeOverlap", qOverload<int>(&d::removeOverlap)},
            {"deleteText", &d::deleteText},
            {"deleteZeroWidthPath", &d::deleteZeroWidthPath},

            // cells
            {"addCell", qOverload<>(&d::addCell), continues},
            {"newCell", &d::newCell},
            {"setCell", [](macro& run, d* drawing, variant which) { return setCell(run, drawing, which); }},
            {"findCell", &d::findCell},
            {"existCellname", &d::existCellname},
            {"findTopCell", &d::findTopCell},
            {"cellUp", &d::cellUp},
            {"deleteCurrentCell", &d::deleteCurrentCell},
            {"deleteActuellCell", &d::deleteCurrentCell},
            {"copyCurrentCell", &d::copyCurrentCell},
            {"extractCurrentCell", &d::extractCurrentCell},
            {"compareCell", &d::compareCell},
            {"relink", &d::relink},
            {"flat", &d::flat},
            {"flatAll", &d::flatAll},
            {"group", &d::group},
            {"groupSimple", &d::groupSimple},
            {"groupStructure", &d::groupStructure},
            {"groupGlobal", &d::groupGlobal},
            {"stripUnneeded", &d::stripUnneeded},
            {"stripEmptyCells", &d::stripEmptyCells},
            {"removeCellArrays", &d::removeCellArrays},
            {"removeNotOrthogonalCellref", &d::removeNotOrthogonalCellref},
            {"removeScaledCellref", &d::removeScaledCellref},
            {"searchPattern", &d::searchPattern},

            // layers
            {"swapLayer", onLayer<d, 0, 1>(&d::swapLayer)},
            {"swapLayerSelect", onLayer<d, 0, 1>(&d::swapLayerSelect)},
            {"swapLayerAll", onLayer<d, 0, 1>(&d::swapLayerAll)},
            {"deleteLayer", qOverload<int>(&d::deleteLayer)},
            {"deleteLayer", qOverload<int, int>(&d::deleteLayer)},
            {"separateLayer", &d::separateLayer},
            {"sizeLayer", &d::sizeLayer},
            {"extractActiveLayer", &d::extractActiveLayer},
            {"extractLayer", &d::extractLayer},
            {"copyLayer", onLayer<d, 2>(&d::copyLayer)},
            {"moveLayer", onLayer<d, 2>(&d::moveLayer)},
            {"mapLayer", &d::mapLayer},
            {"useLayer", &d::useLayer},
            {"unusedLayer", &d::unusedLayer},
            {"deleteExceptOneLayer", &d::deleteExceptOneLayer},

            // shapes made from others
            {"copyDimension", &d::copyDimension, missing(-1)},
            {"copyTouching", &d::copyTouching, missing(-1)},
            {"copyOverlapping", &d::copyOverlapping, missing(-1)},
            {"copyTouchingOrOverlapping", &d::copyTouchingOrOverlapping, missing(-1)},
            {"copyArea", onLayer<d, 2>(&d::copyArea)},
            {"crossSection", qOverload<>(&d::crossSection)},
            {"crossSection", qOverload<QPoint, QPoint>(&d::crossSection)},
            {"densityFill", &d::densityFill},

            // view, grid and undo
            {"scrollLeft", &d::scrollLeft},
            {"scrollRight", &d::scrollRight},
            {"scrollUp", &d::scrollUp},
            {"scrollDown", &d::scrollDown},
            {"scalePlus", &d::scalePlus},
            {"scaleMinus", &d::scaleMinus},
            {"scaleFull", &d::scaleFull},
            {"scaleEins", &d::scaleEins},
            {"scaleSelect", &d::scaleSelect},
            {"setView", &d::setView},
            {"getView", &d::getView},
            {"setGrid", setGrid},
            {"showGridToggle", &d::showGridToggle},
            {"setAutoGrid", &d::setAutoGrid},
            {"prepareUndo", &d::prepareUndo},
            {"undo", &d::undo},
            {"redo", &d::redo},
            {"resetUndo", &d::resetUndo},
        });
    return c;
}

layoutDesign* argument<layoutDesign*>::from(macro& run, const variant& v) {
    return argument<drawingField*>::from(run, v);
}

bool argument<layoutDesign*>::fits(const variant& v) { return argument<drawingField*>::fits(v); }
