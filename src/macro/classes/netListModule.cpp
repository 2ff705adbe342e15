#include "netlist/netListModule.h"

#include "macro/classes.h"
#include "netlist/netLibrary.h"

// The list of libraries is one for all windows.

static void addLibrary(netListModule*, QString file) {
    netLibrary::inUse << netLibrary{.type = file.endsWith("CATAL") ? 1 : 0, .name = file};
}

static QStringList libraries(netListModule*) {
    QStringList names;
    for (const netLibrary& library : netLibrary::inUse) names << library.name;
    return names;
}

template <>
const macroClass& classOf<netListModule>() {
    static const macroClass c({.name = "netListModule", .title = "netlistmodul"},
                              members<netListModule>{
                                  {"libraryAdd", addLibrary},
                                  {"libraryRemoveAll", [](netListModule*) { netLibrary::inUse.clear(); }},
                                  {"getLibrary", libraries},
                              });
    return c;
}
