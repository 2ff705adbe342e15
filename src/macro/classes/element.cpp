/*
 * Describes to the macro interpreter the parts a cell design is made of: the chains of cells and
 * of elements, and the element itself. The two list classes are nodes, each with a content pointer
 * and a link to the next node, and a macro walks them by following that link. All three
 * descriptions pass through inDesign, which gives them the same two marks. Numbers for layers and
 * datatypes are tested before they reach an element, because it stores them in a narrower type.
 */
#include "database/element.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/elementList.h"
#include "macro/interpreter.h"
#include "macro/looseNode.h"
#include "macro/macro.h"
#include "macro/onLayer.h"
#include "macro/placing.h"

// Takes the description by value, so it changes and returns its own copy, and a temporary such as
// the result of node::values can be passed in directly. A further class of the design needs this
// call too, or it lacks both marks.
static macroClass::description inDesign(macroClass::description d) {
    d.mayEnd = d.inDesign = true;
    return d;
}

// --- The chains of a design ---

template <>
const macroClass& classOf<cellList>() {
    using node = looseNode<cellList, cell, &cellList::thisCell, &cellList::nextCell>;
    // The two member pointers tell looseNode which field holds the content of a node and which one
    // links to the next. Swapping them does not compile, as their types differ.
    static const macroClass c(inDesign(node::values("cellList")), members<cellList>{
                                                                      {any, "thisCell", &cellList::thisCell},
                                                                      {any, "nextCell", &cellList::nextCell},
                                                                  });
    return c;
}

template <>
const macroClass& classOf<elementList>() {
    using node = looseNode<elementList, element, &elementList::thisElement, &elementList::nextElement>;
    // As for cells, thisElement is the content and nextElement the link. firstOnLayer and
    // nextOnLayer are just rows of the table, and looseNode is not told about them.
    static const macroClass c(inDesign(node::values("elementList")),
                              members<elementList>{
                                  {any, "thisElement", &elementList::thisElement},
                                  {any, "nextElement", &elementList::nextElement},
                                  {any, "firstOnLayer", &elementList::firstOnLayer},
                                  {any, "nextOnLayer", &elementList::nextOnLayer},
                              });
    return c;
}

// --- Shapes, texts and references ---

// Of a longer list, a box takes the first two points.
static void setPoints(macro& run, element* e, const pointArray& points) {
    // Builds a trial box from the points to learn whether they form one; the unique_ptr deletes it
    // at the end of the expression. The cheap tests come first, so nothing is allocated for other
    // shapes or for two points. Five points that close a rectangle give a box and stay silent,
    // while an L-shaped outline gives another shape and leads to the message.
    const bool isOther =
        e->isBox() && points.size() > 2 && !std::unique_ptr<element>(cell::newBox(points, e->layerNum))->isBox();
    if (isOther) run.running->tell(macro::tr("A box takes two corners or a closed rectangle."));
    // Runs after the message as well: it informs the user and does not reject the points.
    e->setPoints(points);
}

template <>
const macroClass& classOf<element>() {
    using e = element;
    // The setters of layerNum and datatype test the int first and cast to short afterwards. In the
    // reverse order 65537 would already have become 1 and pass as another layer. The datatype can
    // be set by three rows, the property, setDatatype and setDatatypeSelect, and each calls
    // checkedDatatype itself, so a new one has to do the same. setCellRef goes to the free
    // function setReference, not to a method of element.
    static const macroClass c(
        inDesign(values<element>("element")),
        members<element>{
            {any, "runden", &e::runden},
            {any, "round", &e::runden},
            {any, "angle", qOverload<QPoint, QPoint>(&e::angle)},
            {any, "angle", qOverload<QPoint, QPoint, QPoint>(&e::angle)},
            {any, "distance", qOverload<QPoint, QPoint>(&e::distance)},
            {any, "distance", qOverload<QPoint, QPoint, QPoint>(&e::distance)},

            {any, "layerNum",
             property{[](e* o) { return int(o->layerNum); },
                      [](e* o, int layer) { o->layerNum = short(checkedLayer(layer)); }}},
            {any, "datatype",
             property{[](e* o) { return int(o->datatype); },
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
            {any, "setPoints", setPoints},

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
