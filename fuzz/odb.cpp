#include "readers.h"

#include <cstring>

// The input is the features of one layer.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    static constexpr char matrix[] = "STEP {\nNAME=s\n}\nLAYER {\nROW=1\nNAME=l\n}\n";
    fuzzWrite("job/matrix/matrix", matrix, std::strlen(matrix));
    fuzzWrite("job/steps/s/layers/l/features", data, size);
    return fuzzDesign("job/matrix/matrix", "x.oas");
}
