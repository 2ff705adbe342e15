#include "netlist/placing/windowLibraries.h"

#include "design/layoutDesign.h"
#include "layers/layersOfDesign.h"
#include "setup/netLibrary.h"

void windowLibraries::add(layoutDesign& design, const QString& fileName, bool received) {
    netLibrary::add(fileName, received);
    if (auto& own = design.layersOfFiles->libraries) *own += netLibrary::inUse().last();
}

void windowLibraries::removeAt(layoutDesign& design, qsizetype place) {
    const QString name = netLibrary::names().value(place);
    netLibrary::removeAt(place);
    if (auto& own = design.layersOfFiles->libraries) own->removeIf([&](const netLibrary& l) { return l.name == name; });
}

void windowLibraries::removeAll(layoutDesign& design, bool received) {
    netLibrary::removeAll(received);
    if (auto& own = design.layersOfFiles->libraries) own->clear();
}
