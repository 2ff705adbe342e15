#include "database/element.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/elementList.h"
#include "macro/onLayer.h"
#include "macro/placing.h"

// --- The chains of a design ---

// A variable is a node of its own, which names what the node in the design names, and owns nothing.
static std::shared_ptr<void> looseCellNode() {
    const auto end = [](void* p) {
        auto* node = static_cast<cellList*>(p);
        node->thisCell = nullptr;
        delete node;
    };
    std::shared_ptr<void> node(new cellList, end);
    delete std::exchange(static_cast<cellList*>(node.get())->thisCell, nullptr);
    return node;
}

static void linkCell(void* to, const void* from) {
    auto* node = static_cast<cellList*>(to);
    node->thisCell = static_cast<const cellList*>(from)->thisCell;
    node->nextCell = static_cast<const cellList*>(from)->nextCell;
}

template <>
const macroClass& classOf<cellList>() {
    static const macroClass c({.name = "cellList",
                               .make = looseCellNode,
                               .copy =
                                   [](const void* v) {
                                       std::shared_ptr<void> node = looseCellNode();
                                       linkCell(node.get(), v);
                                       return node;
                                   },
                               .assign = linkCell,
                               .inDesign = true,
                               .isNode = true},
                              members<cellList>{
                                  {any, "thisCell", &cellList::thisCell},
                                  {any, "nextCell", &cellList::nextCell},
                              });
    return c;
}

template <>
const macroClass& classOf<elementList>() {
    macroClass::description d = values<elementList>("elementList");
    d.inDesign = d.isNode = true;
    static const macroClass c(d, members<elementList>{
                                     {any, "thisElement", &elementList::thisElement},
                                     {any, "nextElement", &elementList::nextElement},
                                     {any, "firstOnLayer", &elementList::firstOnLayer},
                                     {any, "nextOnLayer", &elementList::nextOnLayer},
                                 });
    return c;
}

// --- Shapes, texts and references ---

template <>
const macroClass& classOf<element>() {
    using e = element;
    static const macroClass c(
        {.name = "element",
         .make = [] { return std::shared_ptr<void>(std::make_shared<element>()); },
         .copy =
             [](const void* v) {
                 return std::shared_ptr<void>(std::make_shared<element>(*static_cast<const element*>(v)));
             },
         .assign = [](void* to, const void* from) { *static_cast<element*>(to) = *static_cast<const element*>(from); },
         .inDesign = true},
        members<element>{
            {any, "runden", &e::runden},
            {any, "round", &e::runden},
            {any, "angle", qOverload<QPoint, QPoint>(&e::angle)},
            {any, "angle", qOverload<QPoint, QPoint, QPoint>(&e::angle)},
            {any, "distance", qOverload<QPoint, QPoint>(&e::distance)},
            {any, "distance", qOverload<QPoint, QPoint, QPoint>(&e::distance)},

            {any, "layerNum", property{[](e* o) { return int(o->layerNum); },
                                  [](e* o, int layer) { o->layerNum = short(checkedLayer(layer)); }}},
            {any, "datatype", property{[](e* o) { return int(o->datatype); },
                                  [](e* o, int type) { o->datatype = short(checkedDatatype(type)); }}},
            {any, "select", &e::select},
            {any, "getDatatype", &e::getDatatype},
            {any, "setDatatype", [](e* o, int type) { o->setDatatype(checkedDatatype(type)); }},
            {any, "selectDatatype", &e::selectDatatype},
            {any, "setDatatypeSelect", [](e* o, int type) { o->setDatatypeSelect(checkedDatatype(type)); }},
            {any, "selectAll", &e::selectAll},
            {any, "invertSelect", &e::invertSelect},
            {any, "deselectAll", &e::deselectAll},
            {any, "selectVisible", &e::selectVisible},
            {any, "deleteSelect", &e::deleteSelect},

            {any, "isBox", &e::isBox},
            {any, "isPolygon", &e::isPolygon},
            {any, "isCellref", &e::isCellref},
            {any, "isCellrefArray", &e::isCellrefArray},
            {any, "isText", &e::isText},
            {any, "isPath", &e::isPath},
            {any, "isCircle", qOverload<>(&e::isCircle)},
            {any, "isCircle", qOverload<QPoint*, int*>(&e::isCircle)},

            {any, "minimum", qOverload<>(&e::minimum), continues},
            {any, "minimum", qOverload<QPoint*>(&e::minimum)},
            {any, "maximum", qOverload<>(&e::maximum), continues},
            {any, "maximum", qOverload<QPoint*>(&e::maximum)},
            {any, "minimumSelect", qOverload<>(&e::minimumSelect), continues},
            {any, "minimumSelect", qOverload<QPoint*>(&e::minimumSelect)},
            {any, "maximumSelect", qOverload<>(&e::maximumSelect), continues},
            {any, "maximumSelect", qOverload<QPoint*>(&e::maximumSelect)},
            {any, "getPoints", &e::getPoints},
            {any, "setPoints", &e::setPoints},

            {any, "setWidth", &e::setWidth},
            {any, "getWidth", &e::getWidth},
            {any, "setCap", &e::setCap},
            {any, "getCap", &e::getCap},
            {any, "setPresentation", &e::setPresentation},
            {any, "replaceText", &e::replaceText},
            {any, "setName", &e::setName},
            {any, "getName", &e::getName},

            {any, "rotate", &e::rotate},
            {any, "scale", &e::scale},
            {any, "setMirrorx", &e::setMirrorx},
            {any, "clearMirrorx", &e::clearMirrorx},
            {any, "toggleMirrorx", &e::toggleMirrorx},
            {any, "setTrans", &e::setTrans},
            {any, "getTrans", &e::getTrans},
            {any, "depend", &e::depend, continues},
            {any, "setCellRef", setReference},
            {any, "setNx", &e::setNx},
            {any, "setNy", &e::setNy},
            {any, "getNx", &e::getNx},
            {any, "getNy", &e::getNy},
        });
    return c;
}
