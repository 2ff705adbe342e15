/*
 * Builds the tables through which a macro reaches the sheets and elements of a schematic. Each
 * classOf makes its table on the first call and keeps it in a local static, so later calls return
 * the same object. A macro follows nextSheet from sheet to sheet and nextElement from element to
 * element, and works on an element's parameters by name.
 */
#include "macro/looseNode.h"
#include "schematic/sElement.h"
#include "schematic/sElementList.h"
#include "schematic/sheetList.h"

template <>
const macroClass& classOf<sheetList>() {
    static const macroClass c(
        {.name = "sheetList", .mayEnd = true},
        members<sheetList>{
            {own, "thisSheet", part{[](macro&, sheetList* node) { return node->thisSheet.get(); }}},
            {own, "nextSheet", &sheetList::nextSheet},
        });
    return c;
}

template <>
const macroClass& classOf<sheet>() {
    static const macroClass c(
        {.name = "sheet", .mayEnd = true},
        members<sheet>{
            {own, "sheetName", &sheet::sheetName},
            {own, "firstElement", part{[](macro&, sheet* s) { return s->firstElement; }}},
            {own, "getDevice", [](sheet* s, QString name) { return s->getDevice(name); }},
            {own, "existsDevicename", [](sheet* s, QString name) { return s->existsDevicename(name); }},
        });
    return c;
}

template <>
const macroClass& classOf<sElementList>() {
    // The same two member pointers are given twice: looseNode needs them to handle the list as
    // values, the rows below to let a macro name them.
    static const macroClass c(
        looseNode<sElementList, sElement, &sElementList::thisElement, &sElementList::nextElement>::values(
            "sElementList"),
        members<sElementList>{
            {own, "thisElement", &sElementList::thisElement},
            {own, "nextElement", &sElementList::nextElement},
        });
    return c;
}

template <>
const macroClass& classOf<sElement>() {
    // The rows that add or set a parameter are marked own, while those that get one are marked
    // any.
    static const macroClass c(
        {.name = "sElement", .mayEnd = true},
        members<sElement>{
            {own, "addParameter", [](sElement* e, QString name, QString value) { e->addParameter(name, value); }},
            {own, "setParameter", [](sElement* e, QString name, QString value) { e->setParameter(name, value); }},
            {any, "getParameter", [](sElement* e, QString name) { return e->getParameter(name); }},
            {any, "getIntParameter", [](sElement* e, QString name) { return e->getIntParameter(name); }},
            {any, "getDoubleParameter", [](sElement* e, QString name) { return e->getDoubleParameter(name); }},
        });
    return c;
}
