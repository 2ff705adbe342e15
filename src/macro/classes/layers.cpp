#include "layers/layers.h"

#include "macro/classes.h"

template <>
const macroClass& classOf<layers>() {
    using l = layers;
    static const macroClass c({.name = "layers", .withoutColons = failure::onlyStaticMembers},
                              members<layers>{
                                  {any, "findLayer", &l::findLayer},
                                  {own, "displayedLayers", &l::displayedLayers},
                                  {any, "showAllLayer", &l::showAllLayer},
                                  {any, "hideAllLayer", &l::hideAllLayer},
                                  {any, "enableAllLayer", &l::enableAllLayer},
                                  {any, "disableAllLayer", &l::disableAllLayer},
                                  {any, "reset3dView", &l::reset3dView},
                                  {any, "disableUnusedLayers", &l::disableUnusedLayers},
                                  {any, "hideUnusedLayers", &l::hideUnusedLayers},
                                  {any, "hideCurrentUnusedLayers", &l::hideCurrentUnusedLayers},
                                  {any, "layerMax", &l::layerMax},
                                  {any, "technologyLevelFrom3d", &l::technologyLevelFrom3d},
                                  {any, "technologyLayerRemoveAll", &l::technologyLayerRemoveAll},
                                  {any, "technologyLayerConductorSize", &l::technologyLayerConductorSize},
                                  {any, "technologyLayerConductorSpaceing", &l::technologyLayerConductorSpaceing},
                                  {any, "technologyLayerAdd", &l::technologyLayerAdd},
                                  {any, "technologyLayerSetParameter", &l::technologyLayerSetParameter},
                                  {any, "num", indexed{[](int i) {
                                       if (!l::contains(i)) throw failure::outOfRange;
                                       return &l::num[i];
                                   }}},
                              });
    return c;
}

template <>
const macroClass& classOf<layer>() {
    using l = layer;
    static const macroClass c({.name = "layer", .isRecord = true},
                              members<layer>{
                                  {any, "name", property{&l::getName, &l::setName}},
                                  {any, "mapToLayer", &l::mapToLayer},
                                  {any, "mapToDatatype", &l::mapToDatatype},
                                  {any, "visible", &l::visible},
                                  {any, "setColor", &l::setColor},
                                  {any, "red", &l::red},
                                  {any, "green", &l::green},
                                  {any, "blue", &l::blue},
                                  {any, "setStyle", &l::setStyle},
                                  {any, "enable", &l::enable},
                                  {any, "disable", &l::disable},
                                  {any, "isEnabled", &l::isEnabled},
                                  {any, "getStyle", &l::getStyle},
                                  {any, "set3dView", &l::set3dView},
                                  {any, "shortkey", &l::shortkey},
                              });
    return c;
}
