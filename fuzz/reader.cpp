#include "readers.h"

// One program for each format: READ_AS and SAVED_AS are the names of its files.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    return fuzzReader(READ_AS, data, size, SAVED_AS);
}
