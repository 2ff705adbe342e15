#include "render/outlineClip.h"

#include "geometry/rounding.h"

#include <algorithm>
#include <cmath>
#include <limits>

// The window and what lies around it form nine regions, numbered like the keys of a number pad:
//
//     7 | 8 | 9      T
//     4 | 5 | 6    L   R
//     1 | 2 | 3      B
//
// Only points strictly inside all four borders lie in region 5. The borders are named by the letters B, T, L and R,
// their corners by two of them.

namespace {

constexpr int inner = 5;
constexpr bool isLow(int region) { return region <= 3; }
constexpr bool isHigh(int region) { return region >= 7; }
constexpr bool isLeft(int region) { return region % 3 == 1; }
constexpr bool isRight(int region) { return region % 3 == 0; }
constexpr bool isCorner(int region) { return region % 2 == 1 && region != inner; }

constexpr bool shareBorder(int a, int b) {
    return (isLow(a) && isLow(b)) || (isHigh(a) && isHigh(b)) || (isLeft(a) && isLeft(b)) || (isRight(a) && isRight(b));
}
constexpr bool liesAt(int region, char border) {
    return border == 'B'   ? isLow(region)
           : border == 'T' ? isHigh(region)
           : border == 'L' ? isLeft(region)
                           : isRight(region);
}

// What a line from one region to another one adds, before its end. One word is one step, with the crossing K of the
// line and a border:
//     K      K, if it lies on the window's edge
//     K!     K in any case
//     K/     K, unless the line is perpendicular to the border: it is there already
//     K|C    K if it lies on the edge, else the corner C
//     K?C    K if it lies on the edge, else the corner C if K lies beyond it
//     K:C    K if it lies on the edge, and on with the next step; else the corner C, and that is all
//     KM     K if it lies strictly on the window's side of the border M, else the crossing with M
// Regions with a common border are missing: such a line runs along the border.
constexpr const char* steps[10][10] = {
    {},
    {"", "", "", "", "", "LB", "B L R|BR", "", "B L T|TL", "B?BR L T?TL R"},
    {"", "", "", "", "B:BL L!", "B/", "B:BR R!", "B:BL T L", "B! T!", "B|BR T R"},
    {"", "", "", "", "B R L|BL", "RB", "", "B R T?TR L?BL", "B R T|TR", ""},
    {"", "", "L:BL B!", "L|BL B R", "", "L/", "L! R!", "", "L:TL T!", "L|TL T R"},
    {"", "LB", "B/", "RB", "L/", "", "R/", "LT", "T/", "RT"},
    {"", "R|BR B L", "R:BR B!", "", "R! L!", "R/", "", "R:TR T L", "R:TR T!", ""},
    {"", "", "T L B|BL", "T?TR L B?BL R", "", "LT", "T L R|TR", "", "", ""},
    {"", "T|TL B L", "T! B!", "T|TR B R", "T:TL L!", "T/", "T:TR R!", "", "", ""},
    {"", "T?TL R B?BR L", "T R B|BR", "", "T R L|TL", "RT", "", "", "", ""},
};

constexpr double farAway = std::numeric_limits<int>::max();
bool isFar(QPointF p) { return std::abs(p.x()) >= farAway || std::abs(p.y()) >= farAway; }

// a + (b - a) * (place - from) / (to - from), truncated toward a.
int between(std::int64_t a, std::int64_t b, std::int64_t from, std::int64_t to, std::int64_t place) {
    const std::int64_t run = b - a, part = place - from, whole = to - from;
    std::int64_t product;
    if (!__builtin_mul_overflow(run, part, &product)) return int(a + product / whole);
    return int(a + std::int64_t(__int128(run) * part / whole));
}

}  // namespace

int outlineClip::regionOf(QPoint p) const {
    const int row = p.y() >= window.bottom ? 0 : p.y() <= window.top ? 6 : 3;
    return row + (p.x() >= window.right ? 3 : p.x() <= window.left ? 1 : 2);
}

QPoint outlineClip::clamped(QPoint p) const {
    const int x = p.x() >= window.right ? window.right : std::max(p.x(), window.left);
    const int y = p.y() >= window.bottom ? window.bottom : std::max(p.y(), window.top);
    return QPoint(x, y);
}

void outlineClip::start(QPointF p) {
    exactNow = p;
    now = toPixel(p);
    region = regionOf(now);
    result->push_back(clamped(now));
}

void outlineClip::lineTo(QPointF p) {
    exactLast = exactNow;
    last = now;
    const int from = region;
    exactNow = p;
    now = toPixel(p);
    region = regionOf(now);
    if (from == inner && region == inner) {
        result->push_back(now);
        inside = true;
        return;
    }
    if (from == region && isCorner(region)) return;
    if (shareBorder(from, region)) {
        // An outline around the window crosses what lies above its upper right corner once more than it comes back.
        if (isHigh(from) && isHigh(region) && isRight(from) != isRight(region)) around = !around;
    } else {
        inside = true;
        cross(steps[from][region], from);
    }
    result->push_back(clamped(now));
}

// A crossing is computed from the end that lies on the window's side, and truncated toward it.
QPoint outlineClip::crossing(char border, bool fromEnd) const {
    const bool level = border == 'B' || border == 'T';
    const int place = border == 'B'   ? window.bottom
                      : border == 'T' ? window.top
                      : border == 'L' ? window.left
                                      : window.right;
    if (isFar(exactLast) || isFar(exactNow)) {
        const QPointF a = fromEnd ? exactNow : exactLast, d = exactNow - exactLast;
        return level ? QPoint(saturate(a.x() + d.x() * (place - a.y()) / d.y()), place)
                     : QPoint(place, saturate(a.y() + d.y() * (place - a.x()) / d.x()));
    }
    const QPoint a = fromEnd ? now : last, b = fromEnd ? last : now;
    return level ? QPoint(between(a.x(), b.x(), a.y(), b.y(), place), place)
                 : QPoint(place, between(a.y(), b.y(), a.x(), b.x(), place));
}

bool outlineClip::within(char border, QPoint p) const {
    return border == 'B' || border == 'T' ? p.x() >= window.left && p.x() <= window.right
                                          : p.y() >= window.top && p.y() <= window.bottom;
}

void outlineClip::cross(const char* step, int from) {
    const auto corner = [this](const char* name) {
        return QPoint(name[1] == 'L' ? window.left : window.right, name[0] == 'B' ? window.bottom : window.top);
    };
    while (*step) {
        const char border = *step++;
        const QPoint at = crossing(border, liesAt(from, border));
        const bool onEdge = within(border, at);
        const char kind = *step;
        if (kind == ' ' || kind == 0) {
            if (onEdge) result->push_back(at);
        } else if (kind == '!') {
            result->push_back(at);
            step++;
        } else if (kind == '/') {
            const bool perpendicular = border == 'B' || border == 'T' ? last.x() == now.x() : last.y() == now.y();
            if (!perpendicular) result->push_back(at);
            step++;
        } else if (kind == '|' || kind == '?' || kind == ':') {
            const QPoint c = corner(step + 1);
            step += 3;
            const bool level = border == 'B' || border == 'T';
            const int beyond = level ? (c.x() == window.left ? c.x() - at.x() : at.x() - c.x())
                                     : (c.y() == window.top ? c.y() - at.y() : at.y() - c.y());
            if (onEdge)
                result->push_back(at);
            else if (kind != '?' || beyond > 0)
                result->push_back(c);
            if (kind == ':' && !onEdge) return;
        } else {  // the name of the other border
            const bool windowSide = kind == 'B' ? at.y() < window.bottom : at.y() > window.top;
            result->push_back(windowSide ? at : crossing(kind, liesAt(from, kind)));
            step++;
        }
        if (*step == ' ') step++;
    }
}
