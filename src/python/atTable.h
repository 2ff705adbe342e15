#pragma once

#include "layers/layersOfDesign.h"

// What a script does at the layer table: another thread may have opened a file since, or do it now. f calls no Python,
// which may be waiting for this thread.
template <class F>
auto atTable(F f) {
    const auto turn = layersOfDesign::showThoseOfThread();
    return f();
}
