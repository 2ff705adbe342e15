/*
 * Picks the extraction method that a component asks for by name. A table pairs each name with a
 * function that builds one class, and the lookup returns a new object that belongs to the caller.
 */
#include "extraction/extractionMethods.h"

#include "components/component.h"

#include <algorithm>
#include <iterator>

template <typename Method>
static std::unique_ptr<extractionMethodCore> make(component* c, razive* window, drawingField* drawing, cell* layout) {
    return std::make_unique<Method>(c, window, drawing, layout);
}

// A new method needs an entry here. The search stops at the first match, so a second entry of the
// same name would have no effect.
static constexpr struct {
    const char* name;
    std::unique_ptr<extractionMethodCore> (*make)(component*, razive*, drawingField*, cell*);
} methods[] = {
    {"BJT-vertical", make<extractionBJTvertical>},       {"BJT-lateral", make<extractionBJTlateral>},
    {"C-nodeToGround", make<extractionCapNodeToGround>}, {"C-parallelPlate", make<extractionCapParallelPlate>},
    {"MOS-default", make<extractionMOSdefault>},         {"R-thinFilm", make<extractionRthinFilm>},
};

std::unique_ptr<extractionMethodCore> extractionMethodCore::of(component* comp, razive* raziveWindow,
                                                               drawingField* drawing, cell* layout) {
    const auto method = std::find_if(std::begin(methods), std::end(methods),
                                     [comp](const auto& m) { return comp->extractionMethod == QLatin1String(m.name); });
    // An unknown or empty name gives null, which the caller must expect.
    return method == std::end(methods) ? nullptr : method->make(comp, raziveWindow, drawing, layout);
}
