#pragma once

#include "layers/layersOfDesign.h"

#include <functional>

// What a script reads in the layer table, or sets there: that of the design which the call is for, or without one that
// of the script. It is at hand for this call alone, and what is set counts when it returns. f calls no Python, which
// may be waiting for this thread.
template <class F>
auto atTable(F f, const layoutDesign* design = nullptr) {
    const layersOfDesign::forCall own(design);
    return f();
}
template <class F>
void setAtTable(F f, const layoutDesign* design = nullptr) {
    const layersOfDesign::forCall own(design);
    const layersOfDesign::forRun set(design);
    f();
}

// A script's layer stands for its number.
inline layer* atHand(const layer* l) { return &layers::num[l - layers::ofProgram.records]; }
template <class part>
auto readLayer(const layer* l, part read) {
    return atTable([=] { return std::invoke(read, *atHand(l)); });
}
