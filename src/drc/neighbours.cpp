/*
 * Answers whether two shapes touch or lie too close, going from cheap to exact: first their boxes,
 * then outlines, which for shapes with many corners are cut to the surroundings of the other
 * shape.
 */
#include "drc/neighbours.h"

#include "database/box.h"
#include "database/polygon.h"
#include "geometry/cleanRectangle.h"
#include "geometry/signedArea.h"

std::unique_ptr<element> outlineNear(const pairSearch::place& p, const pairSearch::place& other, std::int64_t reach) {
    QRect window = rectangle::grown(other.box(), reach + 2);
    if (!p.outline || rectangle::contains(window, p.box())) return outlined(p.copy());
    // The kept outline is relative to the place of the shape, so the window is shifted there and
    // the part is moved back at the end.
    window = rectOf({rectangle::lower(window), rectangle::upper(window)}, difference({}, p.at));
    pointArray part = p.outline->around(window);
    // Cut short, it may run the other way round as a whole. Farther out it doesn't.
    while (signedArea(part) < 0) {
        // Growing by the longer side on all four sides at least triples the window, so few rounds
        // are needed.
        window = rectangle::grown(window, std::max(rectangle::width(window), rectangle::height(window)));
        part = p.outline->around(window);
    }
    part.move(p.at);
    return std::make_unique<polygon>(storedPoints(part), short(0), short(0));
}

std::unique_ptr<element> measured(const pairSearch::place& p, const pairSearch::place& other, std::int64_t reach) {
    if (p.s->upright) return std::make_unique<box>(p.box(), 0);
    std::unique_ptr<element> outline = outlineNear(p, other, reach);
    // A part cut from a long outline may happen to be a rectangle, so a kept outline isn't tested.
    const bool isBox = !p.outline && outline->isPolygon() && isUprightRectangle(outline->getPoints());
    return isBox ? std::make_unique<box>(p.box(), 0) : std::move(outline);
}

double gapBetween(const QRect& a, const QRect& b) {
    const auto apart = [](int lowA, int highA, int lowB, int highB) {
        // Widened before subtracting, as coordinates far apart would overflow an int.
        return double(std::max({std::int64_t(0), std::int64_t(lowA) - highB, std::int64_t(lowB) - highA}));
    };
    const double dx = apart(a.left(), a.right(), b.left(), b.right());
    const double dy = apart(a.bottom(), a.top(), b.bottom(), b.top());
    // Gaps of 3 across and 4 upwards give 5. With one of them 0 the other is the distance, without
    // rounding.
    return dx == 0 ? dy : dy == 0 ? dx : std::sqrt(dx * dx + dy * dy);
}

bool isCloser(const pairSearch::place& a, const pairSearch::place& b, int limit, findings& found) {
    const double gap = gapBetween(a.box(), b.box());
    // A gap equal to the limit is wide enough.
    if (gap >= limit || (gap == 0 && a.s->upright && b.s->upright && !found.isMerged)) return false;
    return !measured(b, a, limit)->drcMinDistance(limit, &found, measured(a, b, limit).get());
}

bool isTouching(const pairSearch::place& a, const pairSearch::place& b) {
    if (!rectangle::touches(a.box(), b.box())) return false;
    return (a.s->upright && b.s->upright) || (*outlineNear(a, b) && *outlineNear(b, a));
}
