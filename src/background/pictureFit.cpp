#include "background/pictureFit.h"

#include <cmath>
#include <numbers>

namespace {

double squareError(const picturePlacement& p, const QList<pointPair>& pairs) {
    const affine matrix = p.getMatrix();
    double sum = 0;
    for (const pointPair& pair : pairs) {
        const QPointF miss = matrix.map(pair.pixel) - QPointF(pair.target);
        sum += QPointF::dotProduct(miss, miss);
    }
    return sum;
}

// Sums over all pairs, around their centres: of the points as they lie now (x, y) and of their targets (u, v).
struct sums {
    QPointF centre, target;
    double xx = 0, xy = 0, yy = 0, xu = 0, xv = 0, yu = 0, yv = 0;

    sums(const affine& present, const QList<pointPair>& pairs) {
        const double share = 1.0 / double(pairs.size());
        for (const pointPair& p : pairs) {
            centre += present.map(p.pixel) * share;
            target += QPointF(p.target) * share;
        }
        for (const pointPair& p : pairs) {
            const QPointF from = present.map(p.pixel) - centre, to = QPointF(p.target) - target;
            xx += from.x() * from.x();
            xy += from.x() * from.y();
            yy += from.y() * from.y();
            xu += from.x() * to.x();
            xv += from.x() * to.y();
            yu += from.y() * to.x();
            yv += from.y() * to.y();
        }
    }
    // Whether they tell how wide the picture is across the line that they lie closest to: a click that is off by a
    // little would distort all that lies far from it.
    bool spread() const {
        constexpr double least = 0.1;  // of their width along it
        const double half = (xx + yy) / 2, rest = std::hypot((xx - yy) / 2, xy);
        return half - rest > least * least * (half + rest);
    }
};

// The least squares: what has to be done to the picture as it lies.
affine correction(const sums& s) {
    affine a;
    if (s.spread()) {
        const double d = s.xx * s.yy - s.xy * s.xy;
        a.m11 = (s.xu * s.yy - s.yu * s.xy) / d;
        a.m21 = (s.yu * s.xx - s.xu * s.xy) / d;
        a.m12 = (s.xv * s.yy - s.yv * s.xy) / d;
        a.m22 = (s.yv * s.xx - s.xv * s.xy) / d;
    } else if (s.xx + s.yy > 0) {
        a.m11 = a.m22 = (s.xu + s.yv) / (s.xx + s.yy);
        a.m12 = (s.xv - s.yu) / (s.xx + s.yy);
        a.m21 = -a.m12;
    }
    const QPointF moved = a.map(s.centre);
    a.dx = s.target.x() - moved.x();
    a.dy = s.target.y() - moved.y();
    return a;
}

// Turned, sheared along x, scaled and moved: one shear is enough for every matrix.
picturePlacement placementOf(const affine& m, const picturePlacement& present) {
    picturePlacement p;
    p.offsetX = m.dx;
    p.offsetY = m.dy;
    p.scaleY = std::copysign(std::hypot(m.m12, m.m22), present.scaleY);
    const double sine = -m.m12 / p.scaleY, cosine = -m.m22 / p.scaleY;
    p.rotation = std::atan2(sine, cosine) * 180 / std::numbers::pi;
    p.scaleX = m.m11 * cosine - m.m21 * sine;
    p.shearX = (m.m11 * sine + m.m21 * cosine) / p.scaleX;
    if (std::abs(p.shearX) < 1e-12) p.shearX = 0;  // what the rounding has left
    return p;
}

}  // namespace

picturePlacement fitPicture(const picturePlacement& present, const QList<pointPair>& pairs) {
    const double error = squareError(present, pairs);
    if (error <= double(pairs.size())) return present;
    const affine matrix = present.getMatrix(), change = correction(sums(matrix, pairs));
    picturePlacement found = present;
    found.offsetX += change.dx;
    found.offsetY += change.dy;
    if (pairs.size() > 1) found = placementOf(matrix * change, present);
    // Pairs that would leave nothing of the picture give no numbers, and no number is less.
    return squareError(found, pairs) < error ? found : present;
}
