#include "formats/graphics/filledRings.h"

#include "boolmw/boolEngine.h"
#include "fileio/loadProgress.h"

#include <new>

// Most rings don't cross themselves, and stay as they are. For a long one it takes less time to fill it than to ask.
static bool isSimple(const pointArray& ring) { return ring.size() < 1000 && !ring.selfIntersecting(); }

std::vector<pointArray> filledRings(std::vector<pointArray> rings, bool evenOdd) {
    if (rings.empty() || (rings.size() == 1 && isSimple(rings[0]))) return rings;
    boolEngine engine;
    engine.setKeepOrientation(true);
    for (pointArray& ring : rings) engine.addPointArray(GROUP_A, &ring);
    evenOdd ? engine.oddOverlap() : engine.Do_Operation(OP_OR);
    loadProgress::endWhenAborted();
    if (engine.failed()) throw std::bad_alloc();
    const QList<pointArray> filled = engine.results();
    return {filled.begin(), filled.end()};
}
