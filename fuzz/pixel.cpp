/*
 * Reads the input as a PNG image and saves it as GDS.
 */
#include "readers.h"

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    return fuzzReader("x.png", data, size, "saved.gds");
}
