/*
 * Decides whether two shapes touch when the second one's cell is shifted by an offset. Boxes that
 * are apart end it, and two rectangles need no more. Otherwise outlines become edge trees, the
 * large ones kept in a map under a mutex; a search for meeting edges comes first, then a test
 * whether one shape lies within the other.
 */
#include "netlist/shapeContact.h"

#include "database/edgeTree.h"
#include "database/element.h"
#include "database/outlines.h"

namespace {

constexpr qsizetype large = 50;  // points of an outline that is worth keeping

std::int64_t side(QPoint a, QPoint b, std::int64_t x, std::int64_t y) {
    // Differences of two ints reach 2^32 in size, so their products can exceed 64 bits.
    const __int128 cross =
        __int128(std::int64_t(b.x()) - a.x()) * (y - a.y()) - __int128(std::int64_t(b.y()) - a.y()) * (x - a.x());
    return cross > 0 ? 1 : cross < 0 ? -1 : 0;
}

// The segment's box touches the rectangle.
bool crosses(QPoint a, QPoint b, const QRect& r) {
    // Four corners strictly on one side add up to 4 or -4. A corner on the line counts 0, so a sum
    // of 3 is contact.
    const std::int64_t sum = side(a, b, r.left(), r.bottom()) + side(a, b, r.left(), r.top()) +
                             side(a, b, r.right(), r.bottom()) + side(a, b, r.right(), r.top());
    return sum > -4 && sum < 4;
}

// For a point that lies on no edge.
bool isInside(const edgeTree& outline, QPoint p) {
    bool inside = false;
    const QRect ray = rectangle::make(p.x(), p.y(), std::numeric_limits<int>::max(), p.y());
    outline.search(ray, [&](int i) {
        const QPoint a = outline.points().at(i), b = outline.points().at(i + 1);
        // Just one end may lie above the point, so a ray through a corner keeps the right parity.
        // The edge must also pass to the right.
        if ((a.y() > p.y()) != (b.y() > p.y())) inside ^= (side(a, b, p.x(), p.y()) > 0) == (b.y() > a.y());
        return true;
    });
    return inside;
}

bool touches(const edgeTree& outline, const QRect& r) {
    if (outline.points().isEmpty()) return false;
    bool touch = false;
    outline.search(r, [&](int i) {
        touch = crosses(outline.points().at(i), outline.points().at(i + 1), r);
        return !touch;
    });
    // Without a crossing edge, one lies wholly within the other or they are apart, and one point
    // of each tells.
    return touch || isInside(outline, rectangle::lower(r)) || rectangle::contains(r, outline.points().first());
}

}  // namespace

shapeContact::shapeContact() = default;
shapeContact::~shapeContact() = default;

shapeContact::outline shapeContact::outlineOf(const layerTree::shape& s) {
    const bool keep = s.source->getPoints().size() > large;
    if (keep) {
        // The key is an address: a shape must stay alive and unchanged while its outline is kept.
        const std::lock_guard lock(mutex);
        if (const auto found = known.find(&s); found != known.end()) return found->second;
    }
    const bool inPlace = s.asDrawn || s.placed->matrix.toTransform().isIdentity();
    const auto made = std::make_shared<const edgeTree>(inPlace ? ::outlineOf(*s.source) : ::outlineOf(*s.copyAt({})));
    if (!keep) return made;
    const std::lock_guard lock(mutex);
    // The outline was built without the lock, so another thread may have been faster; emplace then
    // keeps the first one.
    return known.emplace(&s, made).first->second;
}

bool shapeContact::touch(const layerTree::shape& a, const layerTree::shape& b, QPoint offset) {
    const QRect first = a.boxAt({}), second = b.boxAt(offset);
    if (!rectangle::touches(first, second)) return false;
    const auto isRectangle = [](const layerTree::shape& s) { return s.upright || s.source->isText(); };
    if (isRectangle(a) && isRectangle(b)) return true;
    const auto hasOutline = [&](const layerTree::shape& s) { return isRectangle(s) || s.solid; };
    if (!hasOutline(a) || !hasOutline(b)) return false;
    if (isRectangle(a))
        return touches(*outlineOf(b), rectangle::between(difference(rectangle::lower(first), offset),
                                                         difference(rectangle::upper(first), offset)));
    const outline own = outlineOf(a);
    if (isRectangle(b)) return touches(*own, second);
    const outline other = outlineOf(b);
    // The smaller one moves: the edges of the larger one are known where they are.
    const bool moveSecond = other->points().size() <= own->points().size();
    const edgeTree& fixed = moveSecond ? *own : *other;
    pointArray moved = (moveSecond ? other : own)->points();
    if (moved.isEmpty()) return false;
    moved.move(moveSecond ? offset : difference({}, offset));
    const edgeTree small(moved);
    // isInside needs a point on no edge, so the edges are compared first.
    return outlinesTouch(small, fixed) || isInside(fixed, small.points().first()) ||
           isInside(small, fixed.points().first());
}
