/*
 * Edits, measures and compares lists of points that stand for rings or open lines. area() and
 * length() walk the edges from point i to i + 1 and add no closing edge, so a ring has to repeat
 * its first point at the end. They subtract in double, and minSize() in 64 bits, as two
 * coordinates may lie further apart than an int holds.
 */
#include "geometry/pointArray.h"

#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "geometry/strans.h"
#include "database/element.h"

#include <algorithm>
#include <cstdio>

// An index past the end appends. A -1 handed in turns into the largest unsigned number and so
// appends, too.
void pointArray::insert(unsigned int i, QPoint p) { QPolygon::insert(std::min(qsizetype(i), size()), p); }

void pointArray::addPoint(unsigned int i) {
    if (qsizetype(i) < size())
        insert(i + 1, at(i));
    else
        append(QPoint(0, 0));
}

void pointArray::deletePoint(unsigned int i) {
    if (isEmpty()) return;
    if (qsizetype(i) < size())
        removeAt(i);
    else
        removeLast();
}

void pointArray::resize(int n) {
    // A negative n empties the list.
    if (n != size()) QPolygon::resize(std::max(n, 0));
}

void pointArray::move(QPoint d) {
    const auto moved = [d](QPoint p) { return sum(p, d); };
    // Only a list that no copy shares is changed in place; otherwise the moved points go into a
    // new buffer, and the other holders keep the old one.
    if (isDetached()) {
        std::transform(begin(), end(), begin(), moved);
        return;
    }
    // Readers place one outline many times. Writing to a shared list would not tell when there is no memory.
    QList<QPoint> own;
    own.reserve(size());
    own.resize(size());
    std::transform(cbegin(), cend(), own.begin(), moved);
    QList<QPoint>::swap(own);
}

void pointArray::flip() { std::reverse(begin(), end()); }

void pointArray::map(const strans& t) {
    for (QPoint& p : *this) p = t.matrix.map(p);
}

pointArray pointArray::operator*(double factor) const {
    pointArray scaled = *this;
    for (QPoint& p : scaled) p = QPoint(roundUp(p.x() * factor), roundUp(p.y() * factor));
    return scaled;
}

// Sums the signed trapezoids between each edge and the x axis. For the ring (0,0) (10,0) (10,10)
// (0,10) (0,0) only the upper edge counts: (10 - 0) * (10 + 10) * 0.5 = 100. The absolute value
// drops the direction of the ring.
double pointArray::area() const {
    double sum = 0;
    for (qsizetype i = 0; i + 1 < size(); i++) {
        const QPoint a = at(i), b = at(i + 1);
        sum += (double(a.x()) - b.x()) * (double(a.y()) + b.y()) * 0.5;
    }
    return std::abs(sum);
}

double pointArray::angle() const {
    const qsizetype n = size();
    if (n < 3) return 0;
    double sum = 0;
    for (qsizetype i = 0; i + 2 < n; i++) sum += element::angle(at(i), at(i + 1), at(i + 2));
    // The loop leaves out the corner at the closing point. Its neighbours are the last but one
    // point and the second, as the last repeats the first.
    if (n >= 4) sum += element::angle(at(n - 2), at(0), at(1));
    return sum;
}

double pointArray::length() const {
    double sum = 0;
    for (qsizetype i = 0; i + 1 < size(); i++)
        sum += std::hypot(double(at(i).x()) - at(i + 1).x(), double(at(i).y()) - at(i + 1).y());
    return sum;
}

QRect pointArray::dimension() const {
    if (isEmpty()) return {};
    QPoint low = first(), high = first();
    for (QPoint p : *this) {
        low = QPoint(std::min(low.x(), p.x()), std::min(low.y(), p.y()));
        high = QPoint(std::max(high.x(), p.x()), std::max(high.y(), p.y()));
    }
    return QRect(QPoint(low.x(), high.y()), QPoint(high.x(), low.y()));
}

int pointArray::minSize() const {
    if (size() < 2) return 0;
    const QRect box = dimension();
    return saturate(std::min(std::int64_t(box.right()) - box.left(), std::int64_t(box.top()) - box.bottom()));
}

// Tries each point of the other ring as the start and compares n - 1 points, leaving out the
// closing one. A B C A matches B C A B from start 2: A, B, then j wraps to 1 for C. Two empty
// lists do not count as identical.
bool pointArray::identical(const pointArray& other) const {
    const qsizetype n = size();
    if (n != other.size() || n == 0) return false;
    if (n == 1) return first() == other.first();
    for (qsizetype start = 0; start < n; start++) {
        qsizetype i = 0, j = start;
        while (i < n - 1 && at(i) == other.at(j)) {
            i++;
            if (++j == n) j = 1;  // the first point is the last one again
        }
        if (i >= n - 1) return true;
    }
    return false;
}

QList<int> pointArray::identicalEdges(const pointArray& other) const {
    QList<int> edges;
    for (qsizetype i = 0; i + 1 < size(); i++)
        for (qsizetype j = 0; j + 1 < other.size(); j++)
            if ((other.at(j + 1) == at(i) && other.at(j) == at(i + 1)) ||
                (other.at(j + 1) == at(i + 1) && other.at(j) == at(i))) {
                edges.append(int(i));
                // An edge is listed once, however many edges of the other ring lie on it.
                break;
            }
    return edges;
}

namespace {

// Ranges that only touch, such as 0 to 5 and 5 to 9, count as apart.
bool apart(int a0, int a1, int b0, int b1) {
    return std::min(a0, a1) >= std::max(b0, b1) || std::max(a0, a1) <= std::min(b0, b1);
}

}  // namespace

bool pointArray::selfIntersecting() const {
    const qsizetype n = size();
    for (qsizetype i = 0; i + 1 < n; i++) {
        const QPoint a = at(i), b = at(i + 1);
        // Starts two edges on, as the next edge shares point b with this one.
        for (qsizetype j = i + 2; j + 1 < n; j++) {
            const QPoint c = at(j), d = at(j + 1);
            if (apart(a.x(), b.x(), c.x(), d.x()) || apart(a.y(), b.y(), c.y(), d.y())) continue;
            if (i == 0 && j == n - 2) continue;  // they meet at the closing point
            QPoint crossing;
            if (element::cutPoint2(a, b, c, d, &crossing) && !element::nearlyParallel(a, b, c, d)) return true;
        }
    }
    return false;
}

pointArray pointArray::cutPoints(QPoint a, QPoint b) const {
    pointArray cuts;
    for (qsizetype i = 0; i + 1 < size(); i++) {
        const QPoint c = at(i), d = at(i + 1);
        QPoint crossing;
        if (element::cutPoint(a, b, c, d, &crossing)) cuts.append(crossing);
        if (element::parallel(a, b, c, d) && !element::onLine2(a, b, c) && element::onLine2(a, b, d)) cuts.append(c);
    }
    return cuts;
}

bool pointArray::doAngle(double turn, int mask) {
    // The 0.001 keeps right angles among the milder turns: 90 has bit 2 and 135 has bit 1, so a
    // mask of 2 leaves out the first and lets the second in. A turn of 0 falls under bit 4.
    const int corner = turn > 90.001 ? 1 : turn > 0 ? 2 : turn > -90.001 ? 4 : 8;
    return !(mask & corner);
}

void pointArray::debug() const {
    std::printf("debug pointArray\n");
    for (qsizetype i = 0; i + 1 < size(); i++) std::printf("%d (%d/%d)\n", int(i), at(i).x(), at(i).y());
    std::fflush(stdout);
}
