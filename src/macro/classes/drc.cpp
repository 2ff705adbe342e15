#include "drc/drc.h"

#include "macro/classes.h"

// Numbers that checks on other threads count.
static auto count(std::atomic<int> designRules::*number) {
    return property{[=](drc* d) -> int { return d->*number; }, [=](drc* d, int value) { d->*number = value; }};
}

template <>
const macroClass& classOf<drc>() {
    using d = drc;
    static const macroClass c(
        {.name = "drc"},
        members<drc>{
            {"errorLayer", count(&d::errorLayer)},
            {"errorCount", count(&d::errorCount)},
            {"error", count(&d::error)},
            {"ruleName", property{&d::getRuleName, &d::nameRule}},
            {"result", property{&d::getResult, &d::setResult}},
            {"setErrorLayerToActiveLayer", &d::setErrorLayerToActiveLayer},
            {"setCheckCell", &d::setCheckCell},
            {"setCheckView", &d::setCheckView},
            {"setCheckRegion", &d::setCheckRegion},
            {"setRegionMode", &d::setRegionMode},
            {"setList", &d::setList},
            {"setGraphical", &d::setGraphical},
            {"clearDRC", &d::clearDRC},

            {"getReport", &d::getReport},
            {"showReport", &d::showReport},
            {"clearViolationView", &d::clearViolationView},
            {"saveViolationList", qOverload<QString>(&d::saveViolationList)},
            {"loadViolationList", qOverload<QString>(&d::loadViolationList)},
            {"removeNoDrcViolations", qOverload<int>(&d::removeNoDrcViolations)},
            {"addViolation", &d::addViolation, missing(0, 2)},
            {"getViolationName", &d::getViolationName},
            {"getViolationValue", &d::getViolationValue},
            {"getViolationStatus", &d::getViolationStatus},
            {"getViolationType", &d::getViolationType},
            {"getViolationPoint1", &d::getViolationPoint1},
            {"getViolationPoint2", &d::getViolationPoint2},

            {"minimumSize", [](d* r, int size, int layer) { r->minimumSize(size, layer); }},
            {"minimumSize", &d::minimumSize, missing(true)},
            {"minimumNotchOnLayer", &d::minimumNotchOnLayer, missing(false, 2)},
            {"noHolesOnLayer", &d::noHolesOnLayer, missing(false)},
            {"dimensionOnLayer", &d::dimensionOnLayer, missing(false)},
            {"minimumDimensionOnLayer", &d::minimumDimensionOnLayer, missing(false)},
            {"maximumDimensionOnLayer", &d::maximumDimensionOnLayer, missing(false)},
            {"exactDimensionOnLayer", &d::exactDimensionOnLayer, missing(false)},
            {"minimumAreaOnLayer", &d::minimumAreaOnLayer, missing(false)},
            {"maximumAreaOnLayer", &d::maximumAreaOnLayer, missing(false)},
            {"minimumPerimeterOnLayer", &d::minimumPerimeterOnLayer, missing(false)},
            {"maximumPerimeterOnLayer", &d::maximumPerimeterOnLayer, missing(false)},
            {"angle90OnLayer", &d::angle90OnLayer, missing(false)},
            {"angle45OnLayer", &d::angle45OnLayer, missing(false)},
            {"maximumAngleOnLayer", &d::maximumAngleOnLayer, missing(false)},
            {"noSelfintersectionOnLayer", &d::noSelfintersectionOnLayer},
            {"noSelfintersectionOnActiveLayer", &d::noSelfintersectionOnActiveLayer},
            {"onGrid", &d::onGrid},
            {"densityOnLayer", &d::densityOnLayer},

            {"overlapingElements", &d::overlapingElements},
            {"overlapingElementsOnActiveLayer", &d::overlapingElementsOnActiveLayer},
            {"minimumElementDistance", &d::minimumElementDistance, missing(false)},
            {"minimumElementDistanceOnActiveLayer", &d::minimumElementDistanceOnActiveLayer},
            {"widthDependentDistance", &d::widthDependentDistance, missing(false)},

            {"minimumDistance", &d::minimumDistance},
            {"maximumDistance", &d::maximumDistance},
            {"minimumDistanceOrOverlap", &d::minimumDistanceOrOverlap, missing(true)},
            {"inside", &d::inside, missing(-1, 2)},
            {"minimumInside", &d::minimumInside, missing(-1, 2)},
            {"maximumInside", &d::maximumInside, missing(-1, 2)},
            {"exactInside", &d::exactInside, missing(-1, 2)},
            {"minimumInsideOrOutside", &d::minimumInsideOrOutside, missing(-1, 2)},
            {"minimumEnclosure", &d::minimumEnclosure},
            {"minimumOverlap", &d::minimumOverlap},
            {"minimumOverlapDistance", &d::minimumOverlapDistance},
            {"layerCombination", &d::layerCombination, missing(-1, 3)},

            {"noBoxOnLayer", &d::noBoxOnLayer},
            {"noPathOnLayer", &d::noPathOnLayer},
            {"noPolygonOnLayer", &d::noPolygonOnLayer},
            {"noTextOnLayer", &d::noTextOnLayer},
            {"noElementOnLayer", &d::noElementOnLayer},
            {"noCircleOnLayer", &d::noCircleOnLayer},
            {"noZeroWidthOnLayer", &d::noZeroWidthOnLayer},
            {"onlyCircleOnLayer", &d::onlyCircleOnLayer},
            {"onlyRectangleOnLayer", &d::onlyRectangleOnLayer},
            {"noBoxOnActiveLayer", &d::noBoxOnActiveLayer},
            {"noPathOnActiveLayer", &d::noPathOnActiveLayer},
            {"noPolygonOnActiveLayer", &d::noPolygonOnActiveLayer},
            {"noTextOnActiveLayer", &d::noTextOnActiveLayer},
            {"noElementOnActiveLayer", &d::noElementOnActiveLayer},
            {"noCircleOnActiveLayer", &d::noCircleOnActiveLayer},
            {"noZeroWidthOnActiveLayer", &d::noZeroWidthOnActiveLayer},
            {"onlyCircleOnActiveLayer", &d::onlyCircleOnActiveLayer},
            {"onlyRectangleOnActiveLayer", &d::onlyRectangleOnActiveLayer},
        });
    return c;
}
