/*
 * Reads how often and at what distances a record repeats its element. Regular repetitions become
 * columns and rows with a step for each, while the others become a list of offsets from the first
 * copy, which `readList` adds up. Type 0 leaves the object as it is, so that a record can use the
 * previous repetition again.
 */
#include "formats/mask/oasisRepetition.h"

#include "fileio/fileFailure.h"
#include "formats/mask/oasis.h"
#include "formats/mask/oasisInput.h"
#include "geometry/rounding.h"

#include <limits>

// Numbers of copies are written less 2.
static int copies(oasisInput& in) {
    const quint64 n = in.number64();
    // The limit leaves room for the 2 that are added below: a written 3 means 5 copies.
    if (n > quint64(std::numeric_limits<int>::max() - 2))
        throw fileFailure(oasis::tr("Repetition is larger than the memory."));
    return int(n) + 2;
}

// A distance without direction.
static int space(oasisInput& in) { return saturate(std::int64_t(in.number())); }

void oasisRepetition::read(oasisInput& in) {
    const quint32 next = in.number();
    if (next == 0) return;
    if (next > 11) throw fileFailure(oasis::tr("Repetition unknown."));
    *this = {};
    type = int(next);
    switch (type) {
        case 1:
            columns = copies(in);
            rows = copies(in);
            columnStep = QPoint(space(in), 0);
            rowStep = QPoint(0, space(in));
            break;
        case 2:
            columns = copies(in);
            columnStep = QPoint(space(in), 0);
            break;
        case 3:
            rows = copies(in);
            rowStep = QPoint(0, space(in));
            break;
        case 8:
            columns = copies(in);
            rows = copies(in);
            columnStep = in.stepG();
            rowStep = in.stepG();
            break;
        case 9:
            columns = copies(in);
            columnStep = in.stepG();
            break;
        default:
            readList(in);
    }
}

// Types 4 and 5 run to the right, 6 and 7 upward, 10 and 11 anywhere. The odd ones are multiples of a grid.
void oasisRepetition::readList(oasisInput& in) {
    const int n = copies(in);
    const std::int64_t grid = type % 2 ? in.number() : 1;
    std::int64_t x = 0, y = 0;
    offsets.emplace_back(0, 0);
    // The first copy is the (0, 0) from above, so n copies have n - 1 distances. Type 5 with 3
    // copies, a grid of 10 and the distances 3 and 4 gives 0, 30 and 70.
    for (int i = 1; i < n; ++i) {
        in.need();
        const QPoint step = type > 9 ? in.stepG() : type < 6 ? QPoint(space(in), 0) : QPoint(0, space(in));
        x += saturate(step.x() * grid);
        y += saturate(step.y() * grid);
        offsets.emplace_back(saturate(x), saturate(y));
    }
}
