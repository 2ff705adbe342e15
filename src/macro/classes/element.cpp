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
                                  {"thisCell", &cellList::thisCell},
                                  {"nextCell", &cellList::nextCell},
                              });
    return c;
}

template <>
const macroClass& classOf<elementList>() {
    macroClass::description d = values<elementList>("elementList");
    d.inDesign = d.isNode = true;
    static const macroClass c(d, members<elementList>{
                                     {"thisElement", &elementList::thisElement},
                                     {"nextElement", &elementList::nextElement},
                                     {"firstOnLayer", &elementList::firstOnLayer},
                                     {"nextOnLayer", &elementList::nextOnLayer},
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
            {"runden", &e::runden},
            {"round", &e::runden},
            {"angle", qOverload<QPoint, QPoint>(&e::angle)},
            {"angle", qOverload<QPoint, QPoint, QPoint>(&e::angle)},
            {"distance", qOverload<QPoint, QPoint>(&e::distance)},
            {"distance", qOverload<QPoint, QPoint, QPoint>(&e::distance)},

            {"layerNum", property{[](e* o) { return int(o->layerNum); },
                                  [](e* o, int layer) { o->layerNum = short(checkedLayer(layer)); }}},
            {"datatype", &e::datatype},
            {"select", &e::select},
            {"getDatatype", &e::getDatatype},
            {"setDatatype", &e::setDatatype},
            {"selectDatatype", &e::selectDatatype},
            {"setDatatypeSelect", &e::setDatatypeSelect},
            {"selectAll", &e::selectAll},
            {"invertSelect", &e::invertSelect},
            {"deselectAll", &e::deselectAll},
            {"selectVisible", &e::selectVisible},
            {"deleteSelect", &e::deleteSelect},

            {"isBox", &e::isBox},
            {"isPolygon", &e::isPolygon},
            {"isCellref", &e::isCellref},
            {"isCellrefArray", &e::isCellrefArray},
            {"isText", &e::isText},
            {"isPath", &e::isPath},
            {"isCircle", qOverload<>(&e::isCircle)},
            {"isCircle", qOverload<QPoint*, int*>(&e::isCircle)},

            {"minimum", qOverload<>(&e::minimum), continues},
            {"minimum", qOverload<QPoint*>(&e::minimum)},
            {"maximum", qOverload<>(&e::maximum), continues},
            {"maximum", qOverload<QPoint*>(&e::maximum)},
            {"minimumSelect", qOverload<>(&e::minimumSelect), continues},
            {"minimumSelect", qOverload<QPoint*>(&e::minimumSelect)},
            {"maximumSelect", qOverload<>(&e::maximumSelect), continues},
            {"maximumSelect", qOverload<QPoint*>(&e::maximumSelect)},
            {"getPoints", &e::getPoints},
            {"setPoints", &e::setPoints},

            {"setWidth", &e::setWidth},
            {"getWidth", &e::getWidth},
            {"setCap", &e::setCap},
            {"getCap", &e::getCap},
            {"setPresentation", &e::setPresentation},
            {"replaceText", &e::replaceText},
            {"setName", &e::setName},
            {"getName", &e::getName},

            {"rotate", &e::rotate},
            {"scale", &e::scale},
            {"setMirrorx", &e::setMirrorx},
            {"clearMirrorx", &e::clearMirrorx},
            {"toggleMirrorx", &e::toggleMirrorx},
            {"setTrans", &e::setTrans},
            {"getTrans", &e::getTrans},
            {"depend", &e::depend, continues},
            {"setCellRef", setReference},
            {"setNx", &e::setNx},
            {"setNy", &e::setNy},
            {"getNx", &e::getNx},
            {"getNy", &e::getNy},
        });
    return c;
}
