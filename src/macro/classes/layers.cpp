#include "layers/layers.h"

#include "macro/classes.h"

template <>
const macroClass& classOf<layers>() {
    using l = layers;
    static const macroClass c({.name = "layers", .withoutColons = failure::onlyStaticMembers},
                              members<layers>{
                                  {"findLayer", &l::findLayer},
                                  {"displayedLayers", &l::displayedLayers},
                                  {"showAllLayer", &l::showAllLayer},
                                  {"hideAllLayer", &l::hideAllLayer},
                                  {"enableAllLayer", &l::enableAllLayer},
                                  {"disableAllLayer", &l::disableAllLayer},
                                  {"reset3dView", &l::reset3dView},
                                  {"disableUnusedLayers", &l::disableUnusedLayers},
                                  {"hideUnusedLayers", &l::hideUnusedLayers},
                                  {"hideCurrentUnusedLayers", &l::hideCurrentUnusedLayers},
                                  {"layerMax", &l::layerMax},
                                  {"technologyLevelFrom3d", &l::technologyLevelFrom3d},
                                  {"technologyLayerRemoveAll", &l::technologyLayerRemoveAll},
                                  {"technologyLayerConductorSize", &l::technologyLayerConductorSize},
                                  {"technologyLayerConductorSpaceing", &l::technologyLayerConductorSpaceing},
                                  {"technologyLayerAdd", &l::technologyLayerAdd},
                                  {"technologyLayerSetParameter", &l::technologyLayerSetParameter},
                                  {"num", indexed{[](int i) {
                                       if (!l::contains(i)) throw failure::outOfRange;
                                       return &l::num[i];
                                   }}},
                              });
    return c;
}

template <>
const macroClass& classOf<layer>() {
    using l = layer;
    static const macroClass c({.name = "layer", .isRecord = true}, members<layer>{
                                                                       {"name", property{&l::getName, &l::setName}},
                                                                       {"mapToLayer", &l::mapToLayer},
                                                                       {"mapToDatatype", &l::mapToDatatype},
                                                                       {"visible", &l::visible},
                                                                       {"setColor", &l::setColor},
                                                                       {"red", &l::red},
                                                                       {"green", &l::green},
                                                                       {"blue", &l::blue},
                                                                       {"setStyle", &l::setStyle},
                                                                       {"enable", &l::enable},
                                                                       {"disable", &l::disable},
                                                                       {"isEnabled", &l::isEnabled},
                                                                       {"getStyle", &l::getStyle},
                                                                       {"set3dView", &l::set3dView},
                                                                       {"shortkey", &l::shortkey},
                                                                   });
    return c;
}
