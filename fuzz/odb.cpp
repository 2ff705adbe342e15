#include "readers.h"

// The input is the features of one layer.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    static constexpr std::uint8_t matrix[] = "STEP {\nNAME=s\n}\nLAYER {\nROW=1\nNAME=l\n}\n";
    const QString job = fuzzFile("job/matrix/matrix", matrix, sizeof matrix - 1);
    fuzzFile("job/steps/s/layers/l/features", data, size);
    return fuzzDesign(job, QFileInfo(job).path() + "/x.oas");
}
