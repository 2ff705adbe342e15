/*
 * Builds the table through which macros combine shapes with the booleanHandler. Shapes reach the
 * tool as point arrays or by layer, and the rows after that start the operations. Layer numbers go
 * through a check before the tool gets them, by onLayer or by combineLayers, and point arrays go
 * through withArea, which tells the user about those that enclose nothing. The tool is passed into
 * each call, so what one statement puts into it is there for the next.
 */
#include "boolmw/booleanHandler.h"

#include "macro/classes.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "macro/onLayer.h"
#include "macro/placing.h"

// Without a second layer it is -1.
static void combineLayers(macro& run, booleanHandler* tool, int a, int b, int result, QString operation, int nx, int ny,
                          int merge) {
    // An empty text means that there is nothing to say about this operation. The warning comes
    // before the layers are checked and before the tool starts.
    const QString warning = booleanHandler::warningAbout(operation);
    if (!warning.isEmpty()) run.running->tell(warning, severity::strongWarning);
    // Checked apart from the other two layers, because -1 has to get through: with b = 5 the layer
    // is checked, with b = -1 it goes to the tool as it is.
    if (b != -1) checkedLayer(b);
    // Both checks are arguments of the call, so they are done before boolOnLayer begins to change
    // anything.
    tool->boolOnLayer(checkedLayer(a), b, checkedLayer(result), operation, nx, ny, merge);
}

// Two points, as getPoints() gives them for a box, add nothing.
static auto withArea(void (booleanHandler::*add)(pointArray)) {
    // The method pointer is captured by value, since withArea has returned long before a macro
    // calls the lambda. This way addA and addB share one wrapper.
    return [add](macro& run, booleanHandler* tool, pointArray points) {
        // An area takes at least three corners: an array of 2 points is reported, one of 3 is not.
        if (points.size() < 3) tellNoArea(run);
        (tool->*add)(points);
    };
}

template <>
const macroClass& classOf<booleanHandler>() {
    using b = booleanHandler;
    // onLayer<b, 0> names the position of the argument that is a layer, counted from 0. setA and
    // setB have overloads, of which macros get the one without arguments.
    static const macroClass c({.name = "booleanHandler"}, members<booleanHandler>{
                                                              {any, "mergeSelect", onLayer<b, 0>(&b::mergeSelect)},
                                                              {any, "getResultingPolygon", &b::getResultingPolygon},
                                                              {any, "addA", withArea(&b::addA)},
                                                              {any, "addB", withArea(&b::addB)},
                                                              {any, "addLayerA", onLayer<b, 0>(&b::addLayerA)},
                                                              {any, "addLayerB", onLayer<b, 0>(&b::addLayerB)},
                                                              {any, "boolOnLayer", combineLayers, missing(0, 3)},
                                                              {any, "setA", qOverload<>(&b::setA)},
                                                              {any, "setB", qOverload<>(&b::setB)},

                                                              // into the current cell
                                                              {any, "aPlusB", &b::aPlusB},
                                                              {any, "aMinusB", &b::aMinusB},
                                                              {any, "bMinusA", &b::bMinusA},
                                                              {any, "aMultiB", &b::aMultiB},
                                                              {any, "aExorB", &b::aExorB},
                                                              {any, "aPlusBDel", &b::aPlusBDel},
                                                              {any, "aMinusBDel", &b::aMinusBDel},
                                                              {any, "bMinusADel", &b::bMinusADel},
                                                              {any, "aMinusBDelA", &b::aMinusBDelA},
                                                              {any, "bMinusADelB", &b::bMinusADelB},
                                                              {any, "aMultiBDel", &b::aMultiBDel},
                                                              {any, "aExorBDel", &b::aExorBDel},

                                                              // inside the tool
                                                              {any, "performAPlusB", &b::performAPlusB},
                                                              {any, "performAMinusB", &b::performAMinusB},
                                                              {any, "performBMinusA", &b::performBMinusA},
                                                              {any, "performAMultiB", &b::performAMultiB},
                                                              {any, "performAEorB", &b::performAEorB},
                                                              {any, "setResultToA", &b::setResultToA},
                                                              {any, "setResultToB", &b::setResultToB},
                                                          });
    return c;
}
