#include "boolmw/booleanHandler.h"

#include "macro/classes.h"
#include "macro/onLayer.h"

// Without a second layer it is -1.
static void combineLayers(booleanHandler* tool, int a, int b, int result, QString operation, int nx, int ny,
                          int merge) {
    if (b != -1) checkedLayer(b);
    tool->boolOnLayer(checkedLayer(a), b, checkedLayer(result), operation, nx, ny, merge);
}

template <>
const macroClass& classOf<booleanHandler>() {
    using b = booleanHandler;
    static const macroClass c({.name = "booleanHandler"}, members<booleanHandler>{
                                                              {"mergeSelect", onLayer<b, 0>(&b::mergeSelect)},
                                                              {"getResultingPolygon", &b::getResultingPolygon},
                                                              {"addA", &b::addA},
                                                              {"addB", &b::addB},
                                                              {"addLayerA", onLayer<b, 0>(&b::addLayerA)},
                                                              {"addLayerB", onLayer<b, 0>(&b::addLayerB)},
                                                              {"boolOnLayer", combineLayers, missing(0, 3)},
                                                              {"setA", qOverload<>(&b::setA)},
                                                              {"setB", qOverload<>(&b::setB)},

                                                              // into the current cell
                                                              {"aPlusB", &b::aPlusB},
                                                              {"aMinusB", &b::aMinusB},
                                                              {"bMinusA", &b::bMinusA},
                                                              {"aMultiB", &b::aMultiB},
                                                              {"aExorB", &b::aExorB},
                                                              {"aPlusBDel", &b::aPlusBDel},
                                                              {"aMinusBDel", &b::aMinusBDel},
                                                              {"bMinusADel", &b::bMinusADel},
                                                              {"aMinusBDelA", &b::aMinusBDelA},
                                                              {"bMinusADelB", &b::bMinusADelB},
                                                              {"aMultiBDel", &b::aMultiBDel},
                                                              {"aExorBDel", &b::aExorBDel},

                                                              // inside the tool
                                                              {"performAPlusB", &b::performAPlusB},
                                                              {"performAMinusB", &b::performAMinusB},
                                                              {"performBMinusA", &b::performBMinusA},
                                                              {"performAMultiB", &b::performAMultiB},
                                                              {"performAEorB", &b::performAEorB},
                                                              {"setResultToA", &b::setResultToA},
                                                              {"setResultToB", &b::setResultToB},
                                                          });
    return c;
}
