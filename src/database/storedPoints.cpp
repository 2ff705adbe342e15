/*
 * Packs points into one of four forms and unpacks them again. The constructors choose by number:
 * more than eight, without a closing point, go into a pointArray on the heap, fewer into the
 * fields themselves or a block from shapeMemory. at() and pointView give back the full round and
 * work out what isn't kept, which is two corners of a rectangle and the closing point. The form
 * and the count together tell which member of the union holds.
 */
#include "database/storedPoints.h"

#include "database/shapeMemory.h"
#include "geometry/pointSum.h"

#include <memory>

namespace {

// The block has to go back to shapeMemory with the same number of bytes, which the destructor
// works out from the count.
QPoint* copyOf(const QPoint* points, int count) {
    auto* copy = static_cast<QPoint*>(shapeMemory::take(count * sizeof(QPoint)));
    std::uninitialized_copy_n(points, count, copy);
    return copy;
}

// The corner behind a, on the way round a rectangle counter-clockwise.
QPoint cornerBetween(QPoint a, QPoint opposite) {
    // From (0,0) to (10,5) this gives (10,0), and on the way back from (10,5) to (0,0) it gives
    // (0,5). Swapping the arguments thus yields the other corner.
    const bool risesToTheRight = (opposite.x() > a.x()) == (opposite.y() > a.y());
    return risesToTheRight ? QPoint(opposite.x(), a.y()) : QPoint(a.x(), opposite.y());
}

// Any corner may come first, but a clockwise round fails here and is kept as a ring, since only
// the counter-clockwise corners can be worked out again.
bool isRectangle(const QPoint* p, qsizetype n) {
    return n == 5 && p[0] == p[4] && p[0].x() != p[2].x() && p[0].y() != p[2].y() &&
           p[1] == cornerBetween(p[0], p[2]) && p[3] == cornerBetween(p[2], p[0]);
}

int longerSide(const QRect& box) { return saturate(std::max(rectangle::width(box), rectangle::height(box))); }

}  // namespace

storedPoints::storedPoints(const pointArray& list) {
    const qsizetype n = list.size();
    if (n > most && isMany(list.constData(), n))
        keepMany(list);
    else
        keepFew(list.constData(), n);
}

storedPoints::storedPoints(const QPoint* points, qsizetype n) {
    if (n > most && isMany(points, n))
        keepMany(QList<QPoint>(points, points + n));
    else
        keepFew(points, n);
}

void storedPoints::keepMany(const pointArray& list) {
    // The list has its own first point, so x is free for the extent, which extent() then returns
    // without a walk through the points.
    held.x = longerSide(list.dimension());
    held.all = new pointArray(list);
    held.kind = many;
}

void storedPoints::keepFew(const QPoint* p, qsizetype n) {
    if (n == 0) return;
    const bool isClosed = n > 1 && p[0] == p[n - 1];
    held.x = p[0].x();
    held.y = p[0].y();
    // A closed square of 5 points that isn't upright has a count of 4, and rest holds 3 of them,
    // as the first is in x and y.
    const int count = int(n) - isClosed;
    if (::isRectangle(p, n)) {
        held.second = {p[2].x(), p[2].y()};
        held.kind = rectangle;
    } else {
        if (count == 2) held.second = {p[1].x(), p[1].y()};
        if (count > 2) held.rest = copyOf(p + 1, count - 1);
        held.kind = isClosed ? ring : line;
    }
    held.count = std::uint8_t(count);
}

storedPoints::storedPoints(const storedPoints& other) {
    // The pointers still belong to the other one until the next two lines replace them with
    // copies.
    fields copy = other.held;
    if (copy.kind == many) copy.all = new pointArray(*copy.all);
    if (other.hasRest()) copy.rest = copyOf(copy.rest, copy.count - 1);
    held = copy;
}

storedPoints::~storedPoints() {
    if (held.kind == many) delete held.all;
    if (hasRest()) shapeMemory::give(held.rest, (held.count - 1) * sizeof(QPoint));
}

storedPoints::operator pointArray() const {
    if (held.kind == many) return *held.all;
    const pointView view(*this);
    return QList<QPoint>(view.begin(), view.end());
}

QPoint storedPoints::at(qsizetype i) const {
    if (held.kind == many) return held.all->at(i);
    const QPoint start(held.x, held.y);
    // The index behind the last kept point is the closing point of a ring or rectangle.
    if (i == 0 || i == held.count) return start;
    if (hasRest()) return held.rest[i - 1];
    const QPoint second(held.second.x, held.second.y);
    if (held.kind != rectangle || i == 2) return second;
    return i == 1 ? cornerBetween(start, second) : cornerBetween(second, start);
}

void storedPoints::move(QPoint d) {
    changeMarks::set(this, changeMarks::contents);
    if (held.kind == many) return held.all->move(d);
    // Nothing is written before the check of the rectangle is past: change() starts from the
    // points as they were, and would move a changed corner twice.
    const QPoint start = sum(first(), d);
    if (held.kind == rectangle || held.count == 2) {
        const QPoint second = sum(QPoint(held.second.x, held.second.y), d);
        // At the end of the numbers a rectangle may lose its area.
        if (held.kind == rectangle && (start.x() == second.x() || start.y() == second.y()))
            return change([d](pointArray& list) { list.move(d); });
        held.second = {second.x(), second.y()};
    }
    for (int i = 1; hasRest() && i < held.count; i++) held.rest[i - 1] = sum(held.rest[i - 1], d);
    held.x = start.x();
    held.y = start.y();
}

double storedPoints::length() const { return pointView(*this)->length(); }

double storedPoints::area() const { return pointView(*this)->area(); }

QRect storedPoints::dimensionOfAll() const {
    const pointView points(*this);
    QRect box(first(), first());
    for (QPoint p : points) box = rectangle::united(box, QRect(p, p));
    return box;
}

int storedPoints::extent() const {
    if (held.kind == many) return held.x;
    return isEmpty() ? 0 : longerSide(dimension());
}

pointView::pointView(const storedPoints& points) {
    if (points.held.kind == storedPoints::many) {
        list = points.held.all;
        first = list->constData();
        last = first + list->size();
        return;
    }
    const storedPoints::fields& held = points.held;
    const QPoint start(held.x, held.y), second(held.second.x, held.second.y);
    // There is room for eight points and the closing one.
    QPoint* end = few;
    if (held.count > 0) *end++ = start;
    if (held.kind == storedPoints::rectangle) {
        *end++ = cornerBetween(start, second);
        *end++ = second;
        *end++ = cornerBetween(second, start);
    } else if (held.count > 1) {
        end = points.hasRest() ? std::copy_n(held.rest, held.count - 1, end) : &(*end = second) + 1;
    }
    if (held.kind != storedPoints::line) *end++ = start;
    last = end;
}

const pointArray& pointView::makeList() const {
    // The list only refers to the points between first and last and doesn't own them.
    static_cast<QList<QPoint>&>(own) = QList<QPoint>(QArrayDataPointer<QPoint>::fromRawData(first, last - first));
    return *(list = &own);
}
