#include "database/shapeBorder.h"

#include "database/outlines.h"
#include "geometry/lineKey.h"

#include <algorithm>
#include <cmath>
#include <utility>

using edge = shapeBorder::edge;

static bool isBefore(QPoint a, QPoint b) { return std::pair(a.x(), a.y()) < std::pair(b.x(), b.y()); }
static bool startsBefore(const edge& a, const edge& b) { return isBefore(a.from, b.from); }

// What edges on one line have in common goes when they run against each other: a cut line is drawn there and back.
static std::vector<edge> withoutCuts(const std::vector<edge>& edges) {
    struct step {
        lineKey on;
        QPoint at;
        int forward;  // how many more edges run forward from here on than backward
    };
    std::vector<step> steps;
    for (const edge& e : edges) {
        const bool isForward = isBefore(e.from, e.to);
        const QPoint a = isForward ? e.from : e.to, b = isForward ? e.to : e.from;
        const lineKey on = lineOf(a, b);
        steps.push_back({on, a, isForward ? 1 : -1});
        steps.push_back({on, b, isForward ? -1 : 1});
    }
    std::sort(steps.begin(), steps.end(),
              [](const step& a, const step& b) { return a.on == b.on ? isBefore(a.at, b.at) : a.on < b.on; });
    std::vector<edge> left;
    int forward = 0;
    for (std::size_t i = 0; i + 1 < steps.size(); i++) {
        forward += steps[i].forward;
        const QPoint a = steps[i].at, b = steps[i + 1].at;
        if (forward != 0 && a != b) left.push_back(forward > 0 ? edge{a, b} : edge{b, a});
    }
    return left;
}

shapeBorder::shapeBorder(const pointArray& outline) : shapeBorder(outline, outline.dimension()) {}

shapeBorder::shapeBorder(const pointArray& outline, const QRect& window) {
    const pointArray ring = counterClockwise(outline);
    const auto isNear = [&](qsizetype i) {
        return rectangle::touches(rectangle::between(ring.at(i - 1), ring.at(i)), window);
    };
    std::vector<QPoint> corners;  // at both ends of these edges, as often as the ring comes there
    bool goesOn = ring.size() > 1 && isNear(ring.size() - 1);
    for (qsizetype i = 1; i < ring.size(); i++) {
        const QPoint a = ring.at(i - 1), b = ring.at(i);
        if (a == b) continue;
        const bool comesFromOther = !std::exchange(goesOn, isNear(i));
        if (!goesOn) continue;
        if (comesFromOther) corners.push_back(a);
        corners.push_back(b);
        all.push_back({a, b});
    }
    // Only cut lines come to a corner a second time, or a shape that meets itself there.
    std::sort(corners.begin(), corners.end(), isBefore);
    if (std::adjacent_find(corners.begin(), corners.end()) != corners.end()) all = withoutCuts(all);
    link();

    constexpr int few = 16;
    if (count() <= few) return;
    std::vector<QRect> boxes;
    for (int i = 0; i < count(); i++) boxes.push_back(boxAt(i));
    index = std::make_shared<boxIndex>(std::move(boxes));
}

// The shape lies between an edge and the first one that leaves its end, seen clockwise from where it came.
void shapeBorder::link() {
    std::sort(all.begin(), all.end(), startsBefore);
    for (int i = 0; i < count(); i++) {
        edge& e = all[i];
        const auto turnTo = [&e](const edge& next) {
            const double ax = double(e.to.x()) - e.from.x(), ay = double(e.to.y()) - e.from.y();
            const double bx = double(next.to.x()) - next.from.x(), by = double(next.to.y()) - next.from.y();
            return std::atan2(ax * by - ay * bx, ax * bx + ay * by);
        };
        const auto [first, last] = std::equal_range(all.begin(), all.end(), edge{e.to, {}}, startsBefore);
        if (first == last) continue;
        const auto next = last - first == 1 ? first : std::max_element(first, last, [&](const edge& a, const edge& b) {
            return turnTo(a) < turnTo(b);
        });
        e.after = int(next - all.begin());
        next->before = i;
    }
}

shapeBorder shapeBorder::turned() const {
    shapeBorder other;
    other.index = index;
    for (const edge& e : all) other.all.push_back({e.to, e.from, e.after, e.before});
    return other;
}
