#include "macro/classes.h"
#include "schematic/sElement.h"
#include "schematic/sheetList.h"

template <>
const macroClass& classOf<sheetList>() {
    static const macroClass c({.name = "sheetList"},
                              members<sheetList>{
                                  {"thisSheet", part{[](macro&, sheetList* node) { return node->thisSheet.get(); }}},
                                  {"nextSheet", &sheetList::nextSheet},
                              });
    return c;
}

template <>
const macroClass& classOf<sheet>() {
    static const macroClass c(
        {.name = "sheet"}, members<sheet>{
                               {"sheetName", &sheet::sheetName},
                               {"firstElement", part{[](macro&, sheet* s) { return s->firstElement; }}},
                               {"getDevice", [](sheet* s, QString name) { return s->getDevice(name); }},
                               {"existsDevicename", [](sheet* s, QString name) { return s->existsDevicename(name); }},
                           });
    return c;
}

template <>
const macroClass& classOf<sElementList>() {
    static const macroClass c(values<sElementList>("sElementList"), members<sElementList>{
                                                                        {"thisElement", &sElementList::thisElement},
                                                                        {"nextElement", &sElementList::nextElement},
                                                                    });
    return c;
}

template <>
const macroClass& classOf<sElement>() {
    static const macroClass c(
        {.name = "sElement"},
        members<sElement>{
            {"addParameter", [](sElement* e, QString name, QString value) { e->addParameter(name, value); }},
            {"setParameter", [](sElement* e, QString name, QString value) { e->setParameter(name, value); }},
            {"getParameter", [](sElement* e, QString name) { return e->getParameter(name); }},
            {"getIntParameter", [](sElement* e, QString name) { return e->getIntParameter(name); }},
            {"getDoubleParameter", [](sElement* e, QString name) { return e->getDoubleParameter(name); }},
        });
    return c;
}
