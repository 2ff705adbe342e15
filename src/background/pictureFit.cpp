#include "background/pictureFit.h"

#include "geometry/rounding.h"

#include <random>

namespace {

// The squared distances of the rounded points from their targets.
double squareError(const picturePlacement& p, const QList<pointPair>& pairs) {
    const affine matrix = p.getMatrix();
    double sum = 0;
    for (const pointPair& pair : pairs) {
        const QPointF mapped = matrix.map(pair.pixel);
        const double dx = double(roundAway(mapped.x())) - pair.target.x();
        const double dy = double(roundAway(mapped.y())) - pair.target.y();
        sum += dx * dx + dy * dy;
    }
    return sum;
}

// One trial of the pattern search: offsets in steps of the distance, turns and a tenth of the shears in steps of the
// angle.
struct move {
    double offsetX, offsetY, scaleX, scaleY, shearX, shearY, rotation;
};
constexpr move moves[] = {
    {1, 0, 1, 1, 0, 0, 0},         {-1, 0, 1, 1, 0, 0, 0},        {0, 1, 1, 1, 0, 0, 0},     {0, -1, 1, 1, 0, 0, 0},
    {0, 0, 2, 2, 0, 0, 0},         {0, 0, 0.5, 0.5, 0, 0, 0},     {0, 0, 1.1, 1.1, 0, 0, 0}, {0, 0, 0.9, 0.9, 0, 0, 0},
    {0, 0, 1.001, 1.001, 0, 0, 0}, {0, 0, 0.999, 0.999, 0, 0, 0}, {0, 0, 1, 1.001, 0, 0, 0}, {0, 0, 1, 0.999, 0, 0, 0},
    {0, 0, 0.999, 1, 0, 0, 0},     {0, 0, 1.001, 1, 0, 0, 0},     {0, 0, 1, 1, 0, 0, 1},     {0, 0, 1, 1, 0, 0, -1},
    {0, -0.1, 1, 1, 0, 0, 1},      {0, 0.1, 1, 1, 0, 0, -1},      {0, 0.1, 1, 1, 0, 0, 1},   {0, -0.1, 1, 1, 0, 0, -1},
    {0, 0, 1, 1, 0.1, 0, 0},       {0, 0, 1, 1, -0.1, 0, 0},      {0, 0, 1, 1, 0, 0.1, 0},   {0, 0, 1, 1, 0, -0.1, 0},
};

picturePlacement changed(picturePlacement p, const move& m, double distance, double angle) {
    p.offsetX += m.offsetX * distance;
    p.offsetY += m.offsetY * distance;
    p.scaleX *= m.scaleX;
    p.scaleY *= m.scaleY;
    p.shearX += m.shearX * angle;
    p.shearY += m.shearY * angle;
    p.rotation += m.rotation * angle;
    return p;
}

constexpr int allTrials = 500000, coarseTrials = 50000, fineTrials = 10000;  // counted down

}  // namespace

picturePlacement fitPicture(const picturePlacement& present, const QList<pointPair>& pairs) {
    picturePlacement best = present;
    double error = squareError(best, pairs);
    double distance = std::sqrt(error / std::max<double>(pairs.size(), 1)), angle = 45;
    std::size_t next = 0;
    std::minstd_rand random(1);  // the same points give the same placement
    const auto around = [&](double reach) { return (int(random() % 100) - 50) * reach; };

    for (int trial = allTrials; trial > 0 && error > pairs.size(); trial--) {
        move m = moves[next];
        if (trial <= coarseTrials) {
            const double reach = trial > fineTrials ? 1 : 0.1;
            m = {around(1),
                 around(1),
                 1 + around(1e-4 * reach),
                 1 + around(1e-4 * reach),
                 around(1e-3 * reach),
                 around(1e-3 * reach),
                 around(1e-3 * reach)};
            distance = angle = 1;
        }
        const picturePlacement candidate = changed(best, m, distance, angle);
        if (const double e = squareError(candidate, pairs); e < error) {
            best = candidate;
            error = e;
            next = 0;
        } else if (++next == std::size(moves)) {
            next = 0;
            distance /= 4;
            angle /= 4;
        }
    }
    return best;
}
