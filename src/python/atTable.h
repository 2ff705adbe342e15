#pragma once

#include "layers/layersOfDesign.h"

#include <functional>

// What a script reads in the layer table, or sets there. f calls no Python, which may be waiting for this thread.
template <class F>
auto atTable(F f) {
    const layersOfDesign::atHand own(nullptr);
    return f();
}
template <class F>
void setAtTable(F f) {
    const layersOfDesign::forRun own(nullptr);
    f();
}

// A script's layer stands for its number.
inline layer* atHand(const layer* l) { return &layers::num[l - layers::ofProgram.records]; }
template <class part>
auto readLayer(const layer* l, part read) {
    return atTable([=] { return std::invoke(read, *atHand(l)); });
}
