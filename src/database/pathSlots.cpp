/*
 * Cuts rows of slots into a wire, which becomes a polygon with openings. slotPathSelect works on a
 * cleaned copy of the path: slotOpenings spreads the rows over the width, one slotRow per row
 * walks the segments and appends closed outlines, and withoutSlots subtracts these from the wire's
 * polygon. Slots of neighbouring segments join at their corner, so a segment opens only its own
 * part there. A null result means that nothing was cut.
 */
#include "database/pathSlots.h"

#include "boolmw/booleanHandler.h"
#include "boolmw/memoryCheck.h"
#include "database/abortCheck.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/rounding.h"

namespace {

double length(QPoint a, QPoint b) { return element::distance(a, b); }

// One row: the band between two offsets from the centre line, positive to the right. Lengths run along its near edge.
class slotRow {
 public:
    slotRow(const pointArray& line, int from, int to, const slotSizes& sizes, QList<pointArray>* openings)
        : line(line), sizes(sizes), openings(openings), near(edge(from)), far(edge(to)) {
        for (i = 0; i + 1 < line.size(); i++) {
            across = aside(i, from - to);
            openSegment();
        }
    }

 private:
    // (0, 0) to (100, 0) by 10 gives (0, -10); a negative offset goes left. A segment without
    // length would divide by zero.
    QPoint aside(int k, int by) const {  // to the right of segment k
        const QPoint a = line.at(k), b = line.at(k + 1);
        const double l = length(a, b);
        return QPoint(truncate((double(b.y()) - a.y()) * by / l), truncate((double(a.x()) - b.x()) * by / l));
    }

    // Has as many points as line, so one index serves line, near and far. A corner is the cut of
    // the two moved segments.
    pointArray edge(int offset) const {
        const int n = line.size();
        pointArray moved{line.first() + aside(0, offset)};
        for (int k = 1; k < n - 1; k++) {
            const QPoint before = aside(k - 1, offset), after = aside(k, offset);
            QPoint corner;
            if (!element::cutPoint3(line.at(k - 1) + before, line.at(k) + before, line.at(k) + after,
                                    line.at(k + 1) + after, &corner))
                corner = line.at(k) + after;
            moved.attachPoint(corner);
        }
        moved.attachPoint(line.last() + aside(n - 2, offset));
        return moved;
    }

    QPoint at(int x) const {
        const QPoint a = near.at(i), b = near.at(i + 1);
        // The division below needs a length.
        if (a == b) return a;
        const double l = length(a, b);
        return a + QPoint(truncate((double(b.x()) - a.x()) * x / l), truncate((double(b.y()) - a.y()) * x / l));
    }

    void open(int x1, int x2) {
        const QPoint a = at(x1), b = at(x2);
        openings->append({a, b, b - across, a - across, a});
    }
    // From x to the corner at an end of the segment, where the slot of the next segment joins.
    void openToCorner(int x, int corner) {
        const QPoint p = at(x);
        openings->append({p, p - across, far.at(corner), near.at(corner), p});
    }
    void openToStart(int x) { openToCorner(x, i); }
    void openToEnd(int x) { openToCorner(x, i + 1); }

    // The inner side of a corner cuts a part of the band away.
    int start() const {
        if (i == 0) return sizes.edgeDistance;
        // After a right turn at (100, 0) to (100, -100), a row from -5 to 5 has near starting at
        // (105, 5) and far at (95, -5). Opposite near's start lies (95, 5), so its first 10 face
        // no far edge and the start is 10.
        const QPoint facing = near.at(i) - across;
        return length(far.at(i + 1), far.at(i)) > length(far.at(i + 1), facing) ? 0 : int(length(facing, far.at(i)));
    }
    int end() const {
        const double whole = length(near.at(i + 1), near.at(i));
        if (i == line.size() - 2) return int(whole - sizes.edgeDistance);
        const bool outer = length(far.at(i + 1), far.at(i)) > length(near.at(i + 1) - across, far.at(i));
        return int(outer ? whole : length(near.at(i), across + far.at(i + 1)));
    }

    void openSegment() {
        const bool first = i == 0, last = i == line.size() - 2;
        int from = start(), to = end();
        const int free = to - from;
        if (free < sizes.pitch()) return openShort(from, to, first, last);
        // With minLength 10 and distance 5 the limit is 50: two corner slots with their distances
        // take 30, and fill still gets 20, enough for a slot.
        if (!first && !last && free < 2 * (sizes.distance + 2 * sizes.minLength)) return openHalves(from, to);
        if (!first) {
            openToStart(from + sizes.minLength);
            from += sizes.pitch();
        }
        if (!last) {
            openToEnd(to - sizes.minLength);
            to -= sizes.pitch();
        }
        fill(from, to);
    }

    void openShort(int from, int to, bool first, bool last) {
        // The segment beyond the corner adds its own part to the slot, so a first or last segment
        // keeps its part to half of maxLength.
        const int free = to - from, half = sizes.maxLength / 2;
        if (first)
            openToEnd(free < 0 ? to : free > half ? to - half : from);
        else if (last)
            openToStart(free < 0 ? from : free > half ? from + half : to);
        else
            openings->append({near.at(i), far.at(i), far.at(i + 1), near.at(i + 1), near.at(i)});
    }

    void openHalves(int from, int to) {
        // From 0 to 40 with distance 5, left is 18 and right 23: the odd unit goes right, so the
        // gap stays 5.
        const int middle = to / 2 + from / 2, half = sizes.distance / 2, longest = sizes.maxLength - sizes.width;
        int left = middle - half, right = middle + half + sizes.distance % 2;
        if (left - from > longest) left = from + longest;
        if (to - right > longest) right = to - longest;
        openToStart(left);
        openToEnd(right);
    }

    void fill(int from, int to) {  // with equal slots
        const int free = to - from;
        if (sizes.minLength > free) return;
        // The most slots of minLength that fit: free 100, minLength 10 and distance 5 give 90 / 15
        // + 1 = 7, and 7 * 10 + 6 * 5 = 100.
        const int count = (free - sizes.minLength) / sizes.pitch() + 1;
        int size = (sizes.distance + free) / count - sizes.distance, gap = sizes.distance;
        if (size > sizes.maxLength) {
            // The excess goes to the gaps, so the step between slots stays the same.
            gap += size - sizes.maxLength;
            size = sizes.maxLength;
        }
        for (int k = 0; k < count; k++) open(from + k * (gap + size), from + k * (gap + size) + size);
    }

    const pointArray& line;
    const slotSizes& sizes;
    QList<pointArray>* openings;
    pointArray near, far;
    int i = 0;      // the current segment
    QPoint across;  // from the far to the near edge there
};

// The offsets between which the rows lie, spread evenly over the width.
QList<std::pair<int, int>> rowOffsets(int width, const slotSizes& sizes) {
    const int a = sizes.width, room = width - 2 * sizes.edgeDistance - a;
    // Width 100 with the other sizes 10 has room 70: 4 rows, gap 70 / 3 - 10 = 13. They span 6 to
    // 16, 29 to 39, -7 to -17 and -30 to -40.
    const int count = room / (a + sizes.distance) + 1;
    const int gap = count > 1 ? room / (count - 1) - a : sizes.distance, pitch = gap + a;
    QList<std::pair<int, int>> rows;
    int right = gap / 2, left = right - gap;  // the inner edges of the first row on each side
    if (count % 2) {
        rows.append({a / 2 - a, a / 2});
        right = a / 2 + gap;
        left = a / 2 - a - gap;
    }
    for (int k = 0; k < count / 2; k++) {
        rows.append({right + k * pitch, right + k * pitch + a});
        rows.append({left - k * pitch, left - k * pitch - a});
    }
    return rows;
}

}  // namespace

QList<pointArray> slotOpenings(const pointArray& line, int width, const slotSizes& sizes) {
    // Keeps the divisors in rowOffsets and fill positive and room from going negative.
    if (sizes.width + sizes.distance <= 0 || sizes.pitch() <= 0 || width - 2 * sizes.edgeDistance < sizes.width)
        return {};
    QList<pointArray> openings;
    for (const auto& [from, to] : rowOffsets(width, sizes)) slotRow(line, from, to, sizes, &openings);
    return openings;
}

element* path::slotPathSelect(int slotWidth, int minLength, int maxLength, int edgeDistance, int distance) {
    path line = *this;
    line.clean();  // every segment has a length now, except that of a dot
    if (line.points.size() < 2 || line.points.at(0) == line.points.at(1)) return nullptr;
    const pointArray slotted =
        withoutSlots(line.toPolygon(false),
                     slotOpenings(line.points, width, {slotWidth, minLength, maxLength, edgeDistance, distance}));
    return slotted.isEmpty() ? nullptr : takeOver(new polygon(slotted, layerNum));
}

pointArray pointShape::withoutSlots(pointArray outline, const QList<pointArray>& openings) {
    if (openings.isEmpty()) return {};
    booleanHandler engine;
    engine.setA(&outline);
    abortCheck check;
    memoryCheck isThereMemory;
    for (pointArray opening : openings) {
        check();
        isThereMemory();
        engine.addPointArray(GROUP_B, &opening);
    }
    const QList<pointArray> left = engine.getAMinusB();
    // Several pieces mean that the slots cut the wire apart; that counts as a failure like an
    // error of the engine.
    return left.size() == 1 && !engine.failed() ? left.first() : pointArray();
}
