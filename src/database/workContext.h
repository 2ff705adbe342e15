#pragma once

#include <cstddef>
#include <functional>
#include <optional>

class designFolder;
class workerThread;
struct cleanupCounts;
struct layerTable;
struct untreatedShapes;
enum class macroOrigin : unsigned char;

// What the work of a thread goes by, beside what it is told. Whoever shares work out (helpingThreads, parallelJobs,
// inRuns) has nothing to hand over: threads that help have the same. So a thread_local variable that changes what these
// do belongs in here.
struct workContext {
    workerThread* worker = nullptr;                // for whom the user can end it (database/abortCheck.h)
    layerTable* layers;                            // of the design that it works for (layers/layersOfDesign.h)
    int unrecorded = 0;                            // design/recording.h
    int markers = 0;                               // design/markerChange.h
    const std::function<bool()>* hasty = nullptr;  // database/hastyMeasures.h
    macroOrigin origin{};                          // macro/macroOrigin.h
    designFolder* folder = nullptr;                // components/designFolder.h
    std::ptrdiff_t longestText = 1 << 27;          // macro/textLimit.h
    cleanupCounts* cleaned = nullptr;              // geometry/cleanupCounts.h
    untreatedShapes* untreated = nullptr;          // database/untreatedShapes.h

    static constinit thread_local workContext own;
};
