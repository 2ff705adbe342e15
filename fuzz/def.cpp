#include "readers.h"

#include "layers/layers.h"

// Wires and vias need layers that a library would have brought.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    const std::pair<const char*, int> library[] = {{"M1", 2}, {"VIA1", 1}, {"M2", 2}};
    for (int n = 0; n < 3; ++n) {
        layers::num[n + 1].setName(library[n].first);
        layers::num[n + 1].setType(library[n].second);
    }
    return fuzzReader("x.def", data, size, "x.oas");
}
