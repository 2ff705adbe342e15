/*
 * Applies a change to the common list of import libraries first, then to the design's own list if
 * it has one.
 */
#include "netlist/placing/windowLibraries.h"

#include "design/layoutDesign.h"
#include "layers/layersOfDesign.h"
#include "setup/netLibrary.h"

#include <functional>

static void changeOwn(const layoutDesign& design, const std::function<void(QList<netLibrary>&)>& change) {
    // Works on a copy, which takes effect when it is handed back to listLibraries.
    std::optional<QList<netLibrary>> own = design.layersOfFiles->libraries();
    if (!own) return;
    change(*own);
    design.layersOfFiles->listLibraries(own);
}

void windowLibraries::add(layoutDesign& design, const QString& fileName, bool received) {
    netLibrary::add(fileName, received);
    changeOwn(design, [](QList<netLibrary>& own) { own += netLibrary::inUse().last(); });
}

void windowLibraries::removeAt(layoutDesign& design, qsizetype place) {
    // Read before the removal, after which the place means another entry. The own list may have
    // another order, so the library is found there by name.
    const QString name = netLibrary::names().value(place);
    netLibrary::removeAt(place);
    changeOwn(design,
              [&](QList<netLibrary>& own) { own.removeIf([&](const netLibrary& l) { return l.name == name; }); });
}

void windowLibraries::removeAll(layoutDesign& design, bool received) {
    netLibrary::removeAll(received);
    changeOwn(design, [](QList<netLibrary>& own) { own.clear(); });
}
