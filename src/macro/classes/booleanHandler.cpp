#include "boolmw/booleanHandler.h"

#include "macro/classes.h"

template <>
const macroClass& classOf<booleanHandler>() {
    using b = booleanHandler;
    static const macroClass c({.name = "booleanHandler"}, members<booleanHandler>{
                                                              {"mergeSelect", &b::mergeSelect},
                                                              {"getResultingPolygon", &b::getResultingPolygon},
                                                              {"addA", &b::addA},
                                                              {"addB", &b::addB},
                                                              {"addLayerA", &b::addLayerA},
                                                              {"addLayerB", &b::addLayerB},
                                                              {"boolOnLayer", &b::boolOnLayer, missing(0, 3)},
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
