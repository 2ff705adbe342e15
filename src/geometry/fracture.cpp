// Cutting polygons into boxes, trapezoids and slots. The material lies to the left of every edge.

#include "geometry/pointArray.h"

#include "boolmw/boolEngine.h"
#include "boolmw/memoryCheck.h"
#include "boolmw/trapezoids.h"
#include "database/abortCheck.h"
#include "database/edgeTree.h"
#include "database/element.h"
#include "geometry/affine.h"
#include "geometry/boxIndex.h"
#include "geometry/onlyRounded.h"
#include "geometry/rounding.h"

namespace {

constexpr int unlimited = std::numeric_limits<int>::max();

pointArray boxRing(double x1, double y1, double x2, double y2) {
    const QPoint low(saturate(x1), saturate(y1)), high(saturate(x2), saturate(y2));
    return {low, QPoint(high.x(), low.y()), high, QPoint(low.x(), high.y()), low};
}

struct fractureFailure {};

// The results of one operation on two groups of polygons, everywhere or within a window.
QList<pointArray> combine(const QList<pointArray>& a, const QList<pointArray>& b, BOOL_OP operation,
                          const QRect* window = nullptr) {
    boolEngine engine;
    if (window) engine.setWindow(*window);
    for (pointArray ring : a) engine.addPointArray(GROUP_A, &ring);
    for (pointArray ring : b) engine.addPointArray(GROUP_B, &ring);
    engine.Do_Operation(operation);
    if (engine.failed()) throw fractureFailure();
    return engine.results();
}

// Coordinates in which an edge runs from the origin along the x axis, with the material above it.
struct baseEdge {
    baseEdge(QPoint from, QPoint to) {
        in.rotate(-element::angle(from, to));
        in.translate(-double(from.x()), -double(from.y()));
        out = in.inverted();
    }
    pointArray mapped(const pointArray& ring, const affine& m) const {
        pointArray result = ring;
        for (QPoint& p : result) p = m.map(p);
        return result;
    }
    pointArray enter(const pointArray& ring) const { return mapped(ring, in); }
    pointArray leave(const pointArray& ring) const { return mapped(ring, out); }

    affine in, out;
};

// The free height above the part from x1 to x2 of an edge, where others leave less than `most`.
int freeHeight(const edgeTree& edges, const baseEdge& frame, int base, int x1, int x2, int most) {
    const QRect place = frame.leave(boxRing(x1, 0, x2, most)).dimension();
    int height = most;
    const auto lower = [&](int j) {
        const pointArray edge = frame.enter({edges.points().at(j), edges.points().at(j + 1)});
        height = pointArray::fractueBoxSub(x1, x2, edge, base - j, height);
        return true;
    };
    edges.search(rectangle::grown(place, 3), lower);
    return height;
}

// Boxes on edge i of an outline, turned with it.
void boxesOnEdge(const edgeTree& edges, int i, int limit, QList<pointArray>& boxes) {
    const pointArray& outline = edges.points();
    const baseEdge frame(outline.at(i), outline.at(i + 1));
    const int length = frame.in.map(outline.at(i + 1)).x();
    if (length <= 0) return;
    // Beside an acute corner, one too small to be cut, no box fits.
    const int count = int(outline.size()) - 1;
    const QPoint next = frame.in.map(outline.at((i + 2) % count));
    const QPoint previous = frame.in.map(outline.at((i + count - 1) % count));
    if ((next.y() > 0 && next.x() < length - 1) || (previous.y() > 0 && previous.x() > 1)) return;
    const auto add = [&](int x1, int x2, int height) { boxes.append(frame.leave(boxRing(x1, 0, x2, height))); };
    const int height =
        freeHeight(edges, frame, i, 0, length, int(std::min<std::int64_t>(limit, 10 * std::int64_t(length))));

    if (limit > 50 * std::int64_t(height) && length > 20 * std::int64_t(height)) {
        // A long thin place: steps that grow while the boxes are flat and shrink while they are much longer than high.
        std::int64_t step = std::min(limit, length / 5 + 1);
        for (std::int64_t x = 0; x < length;) {
            const int end = int(std::min<std::int64_t>(length, x + step));
            const int free = freeHeight(edges, frame, i, int(x), end, limit);
            if (step >= 8 * std::int64_t(free) && step > 99 && length / step <= 50) {
                step /= 2;
                if (step < 30) x = end;
                continue;
            }
            add(int(x), end, free);
            if (step < 3 * std::int64_t(free)) step *= 2;
            x = end;
        }
    } else if (limit <= length) {
        for (std::int64_t x = 0; x < length; x += limit)
            add(int(x), int(std::min<std::int64_t>(length, x + limit)), height);
    } else {
        pointArray box = frame.leave(boxRing(0, 0, length, height));
        box[0] = box[4] = outline.at(i);
        box[1] = outline.at(i + 1);
        boxes.append(box);
    }
}

// How far a place lies outside of a box; negative within. Whole units bend the sides of a thin box, so that each corner
// counts for each side.
double distanceBeyond(const pointArray& box, QPointF place) {
    double farthest = -std::numeric_limits<double>::infinity();
    for (int side = 0; side < 4; side++) {
        const QPointF along = QPointF(box.at(side + 1)) - box.at(side);
        const double length = std::hypot(along.x(), along.y());
        if (length == 0) continue;
        double beyond = std::numeric_limits<double>::infinity();
        for (int corner = 0; corner < 4; corner++) {
            const QPointF away = place - box.at(corner);
            beyond = std::min(beyond, (away.x() * along.y() - away.y() * along.x()) / length);
        }
        farthest = std::max(farthest, beyond);
    }
    return farthest;
}

// Whether a few places show at once that a box has some to itself. They are wide enough not to vanish in whole units.
bool standsAlone(const pointArray& box, const QList<pointArray>& others) {
    constexpr double clear = 3;
    const QPointF origin = box.at(0), along = QPointF(box.at(1)) - origin, up = QPointF(box.at(3)) - origin;
    for (double x : {0.5, 0.1, 0.9})
        for (double y : {0.02, 0.1, 0.5, 0.9}) {
            const QPointF place = origin + x * along + y * up;
            if (distanceBeyond(box, place) < -clear && std::ranges::all_of(others, [&](const pointArray& other) {
                    return distanceBeyond(other, place) > clear;
                }))
                return true;
        }
    return false;
}

// Drops the boxes on edges that the others cover already, the last one first.
void prune(QList<pointArray>& boxes, int onEdges) {
    std::vector<QRect> extents;
    for (const pointArray& box : boxes) extents.push_back(box.dimension());
    const boxIndex nearby(extents);
    for (int i = onEdges - 1; i >= 0; i--) {
        abortCheck::now();
        QList<pointArray> others;
        nearby.search(extents[i], [&](int other) {
            if (other != i && !boxes.at(other).isEmpty()) others.append(boxes.at(other));
        });
        if (!standsAlone(boxes.at(i), others) && combine({boxes.at(i)}, others, OP_A_SUB_B).isEmpty()) boxes[i].clear();
    }
    boxes.removeIf([](const pointArray& box) { return box.isEmpty(); });
}

}  // namespace

// The free height above an interval of the base edge.
int pointArray::fractueBoxSub(int x1, int x2, pointArray outline, int base, int limit) {
    int height = limit;
    const auto lower = [&](double y) {
        if (y >= 1 && y < height) height = int(y);
    };
    for (int j = 0; j + 1 < outline.size(); j++) {
        const QPoint a = outline.at(j), b = outline.at(j + 1);
        if (std::abs(j - base) <= 1 || a.x() <= b.x()) continue;
        if (x1 < a.x() && a.x() < x2) lower(a.y());
        if (x1 < b.x() && b.x() < x2) lower(b.y());
        const auto heightAt = [&](int x) {
            return element::runden(a.y() + (double(b.y()) - a.y()) * (double(x) - a.x()) / (double(b.x()) - a.x()));
        };
        if (b.x() < x2 && x2 <= a.x()) lower(heightAt(x2));
        if (b.x() <= x1 && x1 < a.x()) lower(heightAt(x1));
    }
    return height;
}

// Boxes that fill one cell of the grid over what the edge boxes left free.
QList<pointArray> pointArray::fractueBoxSub(int x1, int x2, int y1, int y2, pointArray outline, pointArray remainder) {
    const pointArray cell = boxRing(x1, y1, x2, y2);
    const QRect window = cell.dimension();
    if (combine({remainder}, {}, OP_OR, &window).isEmpty()) return {};
    const QList<pointArray> outside = combine({cell}, {outline}, OP_A_SUB_B, &window);
    if (outside.isEmpty()) return {cell};

    const auto both = [&](std::initializer_list<std::array<int, 4>> parts) {
        QList<pointArray> boxes;
        for (const auto& part : parts) boxes += fractueBoxSub(part[0], part[1], part[2], part[3], outline, remainder);
        return boxes;
    };
    for (QPoint p : outside.first()) {
        if (x1 + 1 < p.x() && p.x() < x2 - 1) return both({{p.x(), x2, y1, y2}, {x1, p.x(), y1, y2}});
        if (y1 + 1 < p.y() && p.y() < y2 - 1) return both({{x1, x2, y1, p.y()}, {x1, x2, p.y(), y2}});
    }
    const int mx = x1 / 2 + x2 / 2, my = y1 / 2 + y2 / 2;
    if (my <= std::int64_t(y1) + 50 || mx <= std::int64_t(x1) + 50) return {};
    return both({{x1, mx, my, y2}, {x1, mx, y1, my}, {mx, x2, y1, my}, {mx, x2, my, y2}});
}

// Drops the boxes that reach out of a region: an outline that runs back along itself gives them no limit.
static void keepInside(QList<pointArray>& boxes, const pointArray& region) {
    const auto wideOnes = [](QList<pointArray> parts) {
        parts.removeIf(isOnlyRounded);
        return parts;
    };
    const QList<pointArray> outside = wideOnes(combine(boxes, {region}, OP_A_SUB_B));
    boxes.removeIf([&](const pointArray& box) {
        return std::ranges::any_of(outside, [&](const pointArray& part) {
            return rectangle::overlaps(box.dimension(), part.dimension()) &&
                   !wideOnes(combine({box}, {part}, OP_AND)).isEmpty();
        });
    });
}

// The boxes of one region, which hangs together.
static QList<pointArray> boxesOf(pointArray region, int limit) {
    const pointArray whole = region;
    region.chamferBasic(100, 1, 14, {});
    QList<pointArray> boxes;
    const edgeTree edges(region);
    for (int i = 0; i + 1 < region.size(); i++) {
        abortCheck::now();
        boxesOnEdge(edges, i, limit, boxes);
    }
    keepInside(boxes, whole);
    const int onEdges = int(boxes.size());

    memoryCheck isThereMemory;
    for (const pointArray& rest : combine({region}, boxes, OP_A_SUB_B)) {
        const QRect box = rest.dimension();
        for (std::int64_t x = box.left(); x < box.right(); x += limit)
            for (std::int64_t y = box.bottom(); y < box.top(); y += limit) {
                isThereMemory();
                boxes += pointArray::fractueBoxSub(int(x), int(std::min<std::int64_t>(x + limit, box.right())), int(y),
                                                   int(std::min<std::int64_t>(y + limit, box.top())), region, rest);
            }
    }
    prune(boxes, onEdges);
    return boxes;
}

// Where an outline only touches itself, it gives no limit to the boxes on its edges, so each region is treated by
// itself. A plain ring keeps its start, on which depends which boxes stay. When the engine fails, there are none: some
// of them would take the polygon's place.
QList<pointArray> pointArray::fractureBox(int limit) const {
    QList<pointArray> boxes;
    try {
        for (const pointArray& region : combine({*this}, {}, OP_OR))
            boxes += boxesOf(region.identical(*this) ? *this : region, limit > 0 ? limit : unlimited);
    } catch (const fractureFailure&) {
        return {};
    }
    return boxes;
}

QList<pointArray> pointArray::fractureTrapezoid(int limit) const { return trapezoidsOf(*this, limit); }

static int longestEdge(const pointArray& ring) {
    const auto length = [&](int i) { return element::distance(ring.at(i), ring.at(i + 1)); };
    int longest = 0;
    for (int i = 1; i + 1 < ring.size(); i++)
        if (length(i) > length(longest)) longest = i;
    return longest;
}

struct stretch {
    std::int64_t low, high;
};

// Where along a base edge the outline leaves room for something of this width.
static stretch freeAlong(const pointArray& local, int base, int width) {
    std::int64_t low = 0, high = local.at(base + 1).x();
    for (int j = 0; j + 1 < local.size(); j++) {
        const QPoint a = local.at(j), b = local.at(j + 1);
        if (j == base || a.x() <= b.x() || a.x() <= low || b.x() >= high || (a.y() < 1 && b.y() < 1)) continue;
        const auto crossing = [&] {
            return roundAway(a.x() + (double(b.x()) - a.x()) * (double(width) - a.y()) / (double(b.y()) - a.y()));
        };
        if (a.y() < width && b.y() < width) {
            if (b.x() - low <= high - a.x() || b.x() - low < 1)
                low = high - a.x() > 0 ? a.x() : high;
            else
                high = b.x();
        } else if (a.y() < width) {
            high = std::min<std::int64_t>(high, crossing());
        } else if (b.y() < width) {
            low = std::max<std::int64_t>(low, crossing());
        }
    }
    return {low, high};
}

QList<pointArray> pointArray::slot(int width, int minimum, int maximum, int margin, int spacing) const {
    QList<pointArray> rows;
    if (std::int64_t(minimum) + spacing <= 0 || size() < 4) return rows;
    QList<pointArray> work;
    pointArray start = *this;
    if (margin > 0) work = start.sizeAdjust(-margin);
    work.append(start);
    abortCheck check;
    memoryCheck isThereMemory;

    for (int w = 0; w < work.size(); w++) {
        const pointArray polygon = work.at(w);
        const int edges = int(polygon.size()) - 1;
        if (edges < 3) continue;
        const int longest = longestEdge(polygon);
        for (int tried = 0; tried < edges; tried++) {
            const int e = (longest + tried) % edges;
            const baseEdge frame(polygon.at(e), polygon.at(e + 1));
            const auto [low, high] = freeAlong(frame.enter(polygon), e, width);
            const std::int64_t free = high - low;
            if (free <= 0 || free < minimum) continue;

            const std::int64_t count = (free - minimum) / (std::int64_t(minimum) + spacing) + 1;
            const std::int64_t length = std::min<std::int64_t>(maximum, (free - (count - 1) * spacing) / count);
            for (std::int64_t i = 0; i < count; i++) {
                check();
                isThereMemory();
                const double x = double(low + i * (length + spacing));
                rows.append(frame.leave(boxRing(x, 0, x + double(length), width)));
            }
            const pointArray used = frame.leave(
                boxRing(double(low) - spacing, -double(spacing), double(high) + spacing, double(width) + spacing));
            try {
                for (const pointArray& rest : combine({polygon}, {used}, OP_A_SUB_B))
                    if (rest.area() < polygon.area()) work.append(rest);
            } catch (const fractureFailure&) {  // no further rows in this one
            }
            break;
        }
    }
    return rows;
}
