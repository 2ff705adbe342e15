#include "drc/neighbours.h"

#include "database/box.h"
#include "geometry/cleanRectangle.h"

std::unique_ptr<element> measured(const pairSearch::place& p) {
    if (p.s->upright) return std::make_unique<box>(p.box(), 0);
    std::unique_ptr<element> outline = outlined(p.copy());
    const bool isBox = outline->isPolygon() && isUprightRectangle(outline->getPoints());
    return isBox ? std::make_unique<box>(p.box(), 0) : std::move(outline);
}

double gapBetween(const QRect& a, const QRect& b) {
    const auto apart = [](int lowA, int highA, int lowB, int highB) {
        return double(std::max({std::int64_t(0), std::int64_t(lowA) - highB, std::int64_t(lowB) - highA}));
    };
    const double dx = apart(a.left(), a.right(), b.left(), b.right());
    const double dy = apart(a.bottom(), a.top(), b.bottom(), b.top());
    return dx == 0 ? dy : dy == 0 ? dx : std::sqrt(dx * dx + dy * dy);
}

bool isCloser(const pairSearch::place& a, const pairSearch::place& b, int limit, findings& found) {
    const double gap = gapBetween(a.box(), b.box());
    if (gap >= limit || (gap == 0 && a.s->upright && b.s->upright && !found.isMerged)) return false;
    return !measured(b)->drcMinDistance(limit, &found, measured(a).get());
}

bool isTouching(const pairSearch::place& a, const pairSearch::place& b) {
    if (!rectangle::touches(a.box(), b.box())) return false;
    return (a.s->upright && b.s->upright) || (*outlined(a.copy()) && *outlined(b.copy()));
}
