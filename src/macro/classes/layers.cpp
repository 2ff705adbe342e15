/*
 * Opens the layer table and its single layers to macros. The class layers offers static functions
 * and num, which leads by index to one layer; the class layer then reads and changes that entry in
 * place. Changes to visibility, style and enabling run through inTurn, which holds the layers
 * while the change is made. Layers can also be looked up by name, with or without an error for an
 * unknown one.
 */
#include "layers/layers.h"

#include "macro/classes.h"
#include "macro/interpreter.h"
#include "macro/macro.h"

// For recordings, which go on with what they get.
static int needLayer(macro& run, QString name) {
    // A negative number means that the name was not found, and 0 is a valid layer. findLayer hands
    // the negative number to the macro silently, whereas needLayer reports the name through fail
    // first.
    const int found = layers::findLayer(name);
    if (found < 0) run.running->fail(macro::tr("There is no layer of this name: ") + name);
    return found;
}

// Pictures copy the layers meanwhile.
template <class F>
static void inTurn(F set) {
    // The result needs a name so that it lives until set() has returned. As a mere temporary it
    // would be destroyed at the end of this line, before the change begins.
    const auto still = layer::hold();
    set();
}

template <>
const macroClass& classOf<layers>() {
    using l = layers;
    // The functions are static, so they are bound as plain function pointers without an object.
    static const macroClass c({.name = "layers", .withoutColons = failure::onlyStaticMembers},
                              members<layers>{
                                  {joined, "findLayer", &l::findLayer},
                                  {joined, "needLayer", &needLayer},
                                  {own, "displayedLayers", &l::displayedLayers},
                                  {joined, "showAllLayer", &l::showAllLayer},
                                  {joined, "hideAllLayer", &l::hideAllLayer},
                                  {joined, "enableAllLayer", &l::enableAllLayer},
                                  {joined, "disableAllLayer", &l::disableAllLayer},
                                  {joined, "reset3dView", &l::reset3dView},
                                  {joined, "disableUnusedLayers", &l::disableUnusedLayers},
                                  {joined, "hideUnusedLayers", &l::hideUnusedLayers},
                                  {joined, "hideCurrentUnusedLayers", &l::hideCurrentUnusedLayers},
                                  {joined, "layerMax", &l::layerMax},
                                  {joined, "technologyLevelFrom3d", &l::technologyLevelFrom3d},
                                  {joined, "technologyLayerRemoveAll", &l::technologyLayerRemoveAll},
                                  {joined, "technologyLayerConductorSize", &l::technologyLayerConductorSize},
                                  {joined, "technologyLayerConductorSpaceing", &l::technologyLayerConductorSpaceing},
                                  {joined, "technologyLayerAdd", &l::technologyLayerAdd},
                                  {joined, "technologyLayerSetParameter", &l::technologyLayerSetParameter},
                                  {joined, "num", indexed{[](int i) {
                                       // The index is tested before the address is formed, so a
                                       // macro gets no pointer outside the array.
                                       if (!l::contains(i)) throw failure::outOfRange;
                                       // The address of the entry is returned and not a copy, so
                                       // that setting a property of num[i] reaches the shared
                                       // table.
                                       return &l::num[i];
                                   }}},
                              });
    return c;
}

template <>
const macroClass& classOf<layer>() {
    using l = layer;
    // The two halves of the mapping are set together by mapTo, so each setter passes the present
    // value of the other half. With layer 5 and datatype 2, setting mapToLayer to 7 calls mapTo(7,
    // 2). The lambdas given to inTurn copy the pointer and the value, and they have run by the
    // time the setter returns.
    static const macroClass c(
        {.name = "layer", .isRecord = true},
        members<layer>{
            {joined, "name", property{&l::getName, &l::setName}},
            {joined, "mapToLayer",
             property{[](l* r) -> int { return r->mapToLayer; }, [](l* r, int n) { r->mapTo(n, r->mapToDatatype); }}},
            {joined, "mapToDatatype",
             property{[](l* r) -> int { return r->mapToDatatype; }, [](l* r, int n) { r->mapTo(r->mapToLayer, n); }}},
            {joined, "visible",
             property{[](l* r) { return r->visible; }, [](l* r, bool on) { inTurn([=] { r->visible = on; }); }}},
            {joined, "setColor", &l::setColor},
            {joined, "red", &l::red},
            {joined, "green", &l::green},
            {joined, "blue", &l::blue},
            {joined, "setStyle", [](l* r, int style) { inTurn([=] { r->setStyle(style); }); }},
            {joined, "enable", [](l* r) { inTurn([=] { r->enable(); }); }},
            {joined, "disable", [](l* r) { inTurn([=] { r->disable(); }); }},
            {joined, "isEnabled", &l::isEnabled},
            {joined, "getStyle", &l::getStyle},
            {joined, "set3dView", &l::set3dView},
            {joined, "shortkey", property{&l::getShortkey, &l::setShortkey}},
        });
    return c;
}
