/*
 * Describes to the macro interpreter the design rule checker: its settings and results, its list
 * of violations and its many checks. Most rows pass a call straight to a method of drc. Properties
 * are used where reading and writing need different code, as for the error layer, which is tested
 * before it is stored, and for the counters, which threads of running checks may change at the
 * same time. The table is built on the first call and shared from then on.
 */
#include "drc/drc.h"

#include "macro/classes.h"
#include "macro/onLayer.h"

// Numbers that checks on other threads count.
static auto count(std::atomic<int> designRules::*number) {
    // Builds a property from a pointer to one of the counters, so errorCount and error share the
    // same code. The pointer is captured by value because the lambdas live on in the table after
    // this function has returned. The result type int is needed: without it the first lambda would
    // try to return a std::atomic<int>, which cannot be copied. One read or one write is atomic,
    // but a macro that reads and then writes takes two steps: if it reads 5 and a check counts to
    // 6 in between, writing 5 + 1 stores 6 and one error is not counted.
    return property{[=](drc* d) -> int { return d->*number; }, [=](drc* d, int value) { d->*number = value; }};
}

// A pointer to a method does not carry the default arguments of its C++ declaration. Values for
// arguments that a macro may leave out therefore stand in the row, as in missing(false) or
// missing(-1, 2), and have to be kept in step with the declarations in drc. The short row of
// minimumSize works differently: its lambda makes an ordinary C++ call with size and layer, so
// there the compiler fills in the rest from the declaration.
template <>
const macroClass& classOf<drc>() {
    using d = drc;
    // The object function hands over the data pointer of the variant as it is and does not use the
    // run. ruleName and result look like fields to a macro but call methods: reading ruleName runs
    // getRuleName, and assigning to it runs nameRule. Names with OnActiveLayer have rows of their
    // own because they are separate methods of drc, not variants that the table derives from the
    // OnLayer rows. A new check thus needs a row for each form that macros should reach.
    static const macroClass c({.name = "drc", .object = [](macro&, const variant& v) { return v.data(); }},
                              members<drc>{
                                  {own, "errorLayer",
                                   property{[](d* r) -> int { return r->errorLayer; },
                                            [](d* r, int layer) { r->errorLayer = checkedLayer(layer); }}},
                                  {own, "errorCount", count(&d::errorCount)},
                                  {own, "error", count(&d::error)},
                                  {own, "ruleName", property{&d::getRuleName, &d::nameRule}},
                                  {own, "result", property{&d::getResult, &d::setResult}},
                                  {own, "setErrorLayerToActiveLayer", &d::setErrorLayerToActiveLayer},
                                  {own, "setCheckCell", &d::setCheckCell},
                                  {own, "setCheckView", &d::setCheckView},
                                  {own, "setCheckRegion", &d::setCheckRegion},
                                  {own, "setRegionMode", &d::setRegionMode},
                                  {own, "setList", &d::setList},
                                  {own, "setGraphical", &d::setGraphical},
                                  {own, "clearDRC", &d::clearDRC},

                                  {own, "getReport", &d::getReport},
                                  {own, "showReport", &d::showReport},
                                  {any, "clearViolationView", &d::clearViolationView},
                                  {own, "saveViolationList", ofFile<d>(qOverload<QString>(&d::saveViolationList))},
                                  {own, "loadViolationList", ofFile<d>(qOverload<QString>(&d::loadViolationList))},
                                  {own, "removeNoDrcViolations", qOverload<int>(&d::removeNoDrcViolations)},
                                  {any, "addViolation", &d::addViolation, missing(0, 2)},
                                  {own, "getViolationName", &d::getViolationName},
                                  {own, "getViolationValue", &d::getViolationValue},
                                  {own, "getViolationStatus", &d::getViolationStatus},
                                  {own, "getViolationType", &d::getViolationType},
                                  {own, "getViolationPoint1", &d::getViolationPoint1},
                                  {own, "getViolationPoint2", &d::getViolationPoint2},

                                  {own, "minimumSize", [](d* r, int size, int layer) { r->minimumSize(size, layer); }},
                                  {own, "minimumSize", &d::minimumSize, missing(true)},
                                  {own, "minimumNotchOnLayer", &d::minimumNotchOnLayer, missing(false, 2)},
                                  {own, "noHolesOnLayer", &d::noHolesOnLayer, missing(false)},
                                  {own, "dimensionOnLayer", &d::dimensionOnLayer, missing(false)},
                                  {own, "minimumDimensionOnLayer", &d::minimumDimensionOnLayer, missing(false)},
                                  {own, "maximumDimensionOnLayer", &d::maximumDimensionOnLayer, missing(false)},
                                  {own, "exactDimensionOnLayer", &d::exactDimensionOnLayer, missing(false)},
                                  {own, "minimumAreaOnLayer", &d::minimumAreaOnLayer, missing(false)},
                                  {own, "maximumAreaOnLayer", &d::maximumAreaOnLayer, missing(false)},
                                  {own, "minimumPerimeterOnLayer", &d::minimumPerimeterOnLayer, missing(false)},
                                  {own, "maximumPerimeterOnLayer", &d::maximumPerimeterOnLayer, missing(false)},
                                  {own, "angle90OnLayer", &d::angle90OnLayer, missing(false)},
                                  {own, "angle45OnLayer", &d::angle45OnLayer, missing(false)},
                                  {own, "maximumAngleOnLayer", &d::maximumAngleOnLayer, missing(false)},
                                  {own, "noSelfintersectionOnLayer", &d::noSelfintersectionOnLayer},
                                  {own, "noSelfintersectionOnActiveLayer", &d::noSelfintersectionOnActiveLayer},
                                  {own, "onGrid", &d::onGrid},
                                  {own, "densityOnLayer", &d::densityOnLayer},

                                  {own, "overlapingElements", &d::overlapingElements},
                                  {own, "overlapingElementsOnActiveLayer", &d::overlapingElementsOnActiveLayer},
                                  {own, "minimumElementDistance", &d::minimumElementDistance, missing(false)},
                                  {own, "minimumElementDistanceOnActiveLayer", &d::minimumElementDistanceOnActiveLayer},
                                  {own, "widthDependentDistance", &d::widthDependentDistance, missing(false)},

                                  {own, "minimumDistance", &d::minimumDistance},
                                  {own, "maximumDistance", &d::maximumDistance},
                                  {own, "minimumDistanceOrOverlap", &d::minimumDistanceOrOverlap, missing(true)},
                                  {own, "inside", &d::inside, missing(-1, 2)},
                                  {own, "minimumInside", &d::minimumInside, missing(-1, 2)},
                                  {own, "maximumInside", &d::maximumInside, missing(-1, 2)},
                                  {own, "exactInside", &d::exactInside, missing(-1, 2)},
                                  {own, "minimumInsideOrOutside", &d::minimumInsideOrOutside, missing(-1, 2)},
                                  {own, "minimumEnclosure", &d::minimumEnclosure},
                                  {own, "minimumOverlap", &d::minimumOverlap},
                                  {own, "minimumOverlapDistance", &d::minimumOverlapDistance},
                                  {own, "layerCombination", &d::layerCombination, missing(-1, 3)},

                                  {own, "noBoxOnLayer", &d::noBoxOnLayer},
                                  {own, "noPathOnLayer", &d::noPathOnLayer},
                                  {own, "noPolygonOnLayer", &d::noPolygonOnLayer},
                                  {own, "noTextOnLayer", &d::noTextOnLayer},
                                  {own, "noElementOnLayer", &d::noElementOnLayer},
                                  {own, "noCircleOnLayer", &d::noCircleOnLayer},
                                  {own, "noZeroWidthOnLayer", &d::noZeroWidthOnLayer},
                                  {own, "onlyCircleOnLayer", &d::onlyCircleOnLayer},
                                  {own, "onlyRectangleOnLayer", &d::onlyRectangleOnLayer},
                                  {own, "noBoxOnActiveLayer", &d::noBoxOnActiveLayer},
                                  {own, "noPathOnActiveLayer", &d::noPathOnActiveLayer},
                                  {own, "noPolygonOnActiveLayer", &d::noPolygonOnActiveLayer},
                                  {own, "noTextOnActiveLayer", &d::noTextOnActiveLayer},
                                  {own, "noElementOnActiveLayer", &d::noElementOnActiveLayer},
                                  {own, "noCircleOnActiveLayer", &d::noCircleOnActiveLayer},
                                  {own, "noZeroWidthOnActiveLayer", &d::noZeroWidthOnActiveLayer},
                                  {own, "onlyCircleOnActiveLayer", &d::onlyCircleOnActiveLayer},
                                  {own, "onlyRectangleOnActiveLayer", &d::onlyRectangleOnActiveLayer},
                              });
    // The reference stays valid until the program ends, since the table is static. qOverload
    // stands in the rows where one of several C++ forms has to be named, as for saveViolationList
    // with a QString and removeNoDrcViolations with an int; adding a second form to another method
    // makes its plain pointer ambiguous, and its row then needs qOverload too.
    return c;
}
