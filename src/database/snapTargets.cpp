/*
 * Keeps targets in columns sorted by x, each sorted by y, and moves a point, a height or an x onto
 * one within range. snapPoint and snapColumn visit columns through outward and stop early, while
 * snapHeight scans those along its side from left to right. Targets that only the given shape owns
 * are passed over.
 */
#include "database/snapTargets.h"

#include <cstdint>
#include <cstdlib>
#include <iterator>

namespace {

std::int64_t apart(int a, int b) { return std::abs(std::int64_t(a) - b); }

}  // namespace

// A point added again keeps its first age; a different owner clears the owner, so the point then
// serves every shape.
void snapTargets::add(QPoint p, const element* owner) {
    const auto [known, isNew] = columns[p.x()].try_emplace(p.y(), target{count, owner});
    if (isNew) count++;
    if (known->second.owner != owner) known->second.owner = nullptr;
}

snapTargets::column::const_iterator snapTargets::nearest(const column& c, int y, const element* shape) {
    auto above = c.lower_bound(y), below = above;
    while (above != c.end() && !above->second.isFor(shape)) ++above;
    do {
        if (below == c.begin()) return above;
        --below;
    } while (!below->second.isFor(shape));
    if (above == c.end()) return below;
    const std::int64_t up = apart(above->first, y), down = apart(below->first, y);
    // With targets at 10 and 20 and y 15, both lie 5 away and the lower age decides.
    if (up == down) return above->second.age < below->second.age ? above : below;
    return up < down ? above : below;
}

template <typename function>
void snapTargets::outward(int x, int range, function test) const {
    // left stays one past the next column on its side, so a column at x itself counts as right, at
    // distance 0.
    auto right = columns.lower_bound(x), left = right;
    while (true) {
        const std::int64_t toRight = right == columns.end() ? INT64_MAX : apart(right->first, x);
        const std::int64_t toLeft = left == columns.begin() ? INT64_MAX : apart(std::prev(left)->first, x);
        if (std::min(toLeft, toRight) > range) return;
        const auto next = toLeft <= toRight ? --left : right++;
        if (!test(*next, std::min(toLeft, toRight))) return;
    }
}

bool snapTargets::snapPoint(QPoint* p, int range, const element* shape) const {
    const QPoint from = *p;
    // For range 5 this is 36: offsets 3 and 5 give 34 and pass, 4 and 5 give 41 and don't.
    std::int64_t best = (std::int64_t(range) + 1) * (std::int64_t(range) + 1);
    bool found = false;
    outward(from.x(), range, [&](const auto& c, std::int64_t aside) {
        // Columns come nearest first, so none further out can beat best.
        if (aside * aside >= best) return false;
        const auto target = nearest(c.second, from.y(), shape);
        if (target == c.second.end()) return true;
        const int y = target->first;
        const std::int64_t height = apart(y, from.y());
        if (height <= range && aside * aside + height * height < best) {
            best = aside * aside + height * height;
            *p = QPoint(c.first, y);
            found = true;
        }
        return true;
    });
    return found;
}

bool snapTargets::snapHeight(int* y, int left, int right, int range, const element* shape) const {
    const int from = *y;
    std::int64_t best = std::int64_t(range) + 1;
    bool found = false;
    const std::int64_t end = std::int64_t(right) + range;
    const std::int64_t begin = std::int64_t(left) - range + 1;
    // Both ends are exclusive: left 0, right 100 and range 5 take x from -4 to 104.
    for (auto c = columns.lower_bound(int(std::max<std::int64_t>(begin, INT32_MIN))); c != columns.end(); ++c) {
        if (c->first >= end) break;
        const auto target = nearest(c->second, from, shape);
        if (target == c->second.end() || apart(target->first, from) >= best) continue;
        best = apart(target->first, from);
        *y = target->first;
        found = true;
    }
    return found;
}

bool snapTargets::snapColumn(int* x, int bottom, int top, int range, const element* shape) const {
    bool found = false;
    outward(*x, range, [&](const auto& c, std::int64_t aside) {
        // The reach past both ends grows with the distance: for 0 to 10, a column 3 aside takes y
        // from -2 to 12.
        const std::int64_t begin = std::max<std::int64_t>(bottom - aside + 1, INT32_MIN);
        auto first = c.second.lower_bound(int(begin));
        while (first != c.second.end() && !first->second.isFor(shape)) ++first;
        found = first != c.second.end() && first->first < top + aside;
        if (found) *x = c.first;
        return !found;
    });
    return found;
}
