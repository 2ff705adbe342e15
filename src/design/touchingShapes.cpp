/*
 * Finds out which shapes have to shrink together, because each by itself would leave a gap. The
 * constructor does all the comparing in three passes: it describes each shape, marks those that
 * another one covers, and then collects what the remaining ones have in common. Each pass needs
 * the results of the one before for all shapes. The questions asked afterwards only read these
 * tables, by the index of the shape in the list.
 */
#include "design/touchingShapes.h"

#include "boolmw/boolEngine.h"
#include "boolmw/memoryCheck.h"
#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "database/abortableJobs.h"
#include "database/cell.h"
#include "database/edgeFrame.h"
#include "database/edgeTree.h"
#include "database/element.h"
#include "database/outlines.h"
#include "database/shapeBorder.h"
#include "geometry/cleanRing.h"

#include <utility>

// What joins a hole to the outline may run anywhere.
static bool hasSlantedEdge(const pointArray& outline) {
    constexpr qsizetype fewestWithHole = 10;
    const bool isAnywhere = std::ranges::adjacent_find(outline, isSlanted) != outline.end();
    // With ten points or more, a slanted pair may be just the join to a hole, so the border
    // decides instead of the list of points.
    if (!isAnywhere || outline.size() < fewestWithHole) return isAnywhere;
    const shapeBorder border(outline);
    for (int i = 0; i < border.count(); i++)
        if (isSlanted(border.at(i).from, border.at(i).to)) return true;
    return false;
}

touchingShapes::touchingShapes(const std::vector<element*>& all, int by)
    : shapes(all),
      by(by),
      extents(all.size()),
      rectangular(all.size()),
      upright(all.size()),
      large(all.size()),
      within(all.size()),
      joints(all.size()),
      slanted(all.size()) {
    constexpr std::size_t atOnce = 4096;
    constexpr qsizetype many = 32;
    // A job writes only to the places of its own index, and the flags are chars because bits would
    // share bytes between jobs.
    const auto forAll = [&](auto work) {
        abortableJobs(all.size(), atOnce, [=](std::size_t i) {
            memoryCheck::at(i);
            work(int(i));
        });
    };
    forAll([this](int i) {
        extents[i] = rectangle::between(shapes[i]->minimum(), shapes[i]->maximum());
        const pointArray outline = shapes[i]->isBox() ? pointArray() : outlineOf(*shapes[i]);
        // An outline that newBox() turns into a box is an upright rectangle, whatever kind of
        // element it came from. The element made for this test goes at once.
        rectangular[i] = shapes[i]->isBox() || std::unique_ptr<element>(cell::newBox(outline, 0))->isBox();
        upright[i] = rectangular[i] || !hasSlantedEdge(outline);
        if (outline.size() > many) large[i] = std::make_unique<edgeTree>(outline);
    });
    // Needs all extents, and both passes below search it.
    boxes = std::make_unique<boxIndex>(extents, abortCheck::now, parallelParts);
    forAll([this](int i) { within[i] = liesInAnother(i); });
    forAll([this](int i) { find(i); });
}

touchingShapes::~touchingShapes() = default;

bool touchingShapes::any() const {
    return std::ranges::any_of(joints, [](const std::vector<QRect>& own) { return !own.empty(); });
}

// Boxes that only touch give a width or height of 0, which needEachOther() tells from a real
// stretch in common.
static QRect common(const QRect& a, const QRect& b) {
    return rectangle::make(std::max(a.left(), b.left()), std::max(a.bottom(), b.bottom()),
                           std::min(a.right(), b.right()), std::min(a.top(), b.top()));
}

// Of equal ones, the first one counts. What only a path covers doesn't: that shrinks by itself.
bool touchingShapes::liesInAnother(int shape) const {
    bool found = false;
    boxes->search(extents[shape], [&](int other) {
        if (found || other == shape || shapes[other]->isPath()) return;
        if (!rectangle::contains(extents[other], extents[shape])) return;
        // If shapes 2 and 5 are equal, 5 lies within 2, as 2 < 5, but 2 doesn't lie within 5,
        // since it covers that as well. Without this, both would be left out.
        found = covers(other, shape) && (other < shape || extents[other] != extents[shape] || !covers(shape, other));
    });
    return found;
}

// Only asked where the box of the one lies in that of the other. Those that don't need each other may be left out.
bool touchingShapes::covers(int one, int other) const {
    // It fills its whole box, and the other's box lies in that.
    if (rectangular[one]) return true;
    if (!needEachOther(one, other)) return false;
    const QRect window = rectangle::grown(extents[other], 1);
    pointArray inner = outlineOf(*shapes[other]),
               outer = large[one] ? large[one]->around(window) : outlineOf(*shapes[one]);
    untangleRing(inner);
    untangleRing(outer);
    boolEngine engine;
    engine.addPointArray(GROUP_A, &inner);
    engine.addPointArray(GROUP_B, &outer);
    engine.Do_Operation(OP_A_SUB_B);
    // A failed operation counts as not covered, so the shape is kept.
    return !engine.failed() && engine.results().isEmpty();
}

void touchingShapes::find(int shape) {
    if (within[shape]) return;
    boxes->search(extents[shape], [&](int other) {
        std::vector<QLine> edges;
        // Both shapes of a pair note the joint, each in its own find(), but only the later one
        // notes the slanted edges: of 3 and 7, just 7 does. Without a list, the comparison may end
        // at the first hit.
        const bool mayShareSlanted = other < shape && !upright[shape] && !upright[other];
        if (other == shape || within[other] || !needEachOther(shape, other, mayShareSlanted ? &edges : nullptr)) return;
        joints[shape].push_back(common(extents[shape], extents[other]));
        if (!edges.empty()) slanted[shape].push_back({other, std::move(edges)});
    });
}

// Where that holds for all edges that are near each other, two shapes shrink to the same area as when they are one.
static bool crossSquarely(QPoint a, QPoint b, QPoint c, QPoint d, std::int64_t reach) {
    const edgeFrame frame(a, b);
    edgeFrame::place low = frame.map(c), high = frame.map(d);
    if (low.y > high.y) std::swap(low, high);
    // The second edge has to run across the first, go on by reach to both sides, and stay as far
    // from both ends. With a reach of 20 and a first edge from 0 to 100, one that crosses at 50
    // does, one at 15 doesn't.
    return std::abs(std::int64_t(low.x) - high.x) <= 1 && low.y <= -reach && high.y >= reach && low.x >= reach &&
           low.x <= frame.length() - reach;
}

// Whether two edges lie on one line and have a stretch of it in common; of slanted ones, the whole edge.
static bool abut(QPoint a, QPoint b, QPoint c, QPoint d) {
    if (isSlanted(a, b)) return a == d && b == c;  // both run round their shape the same way
    const auto overlap = [](int a, int b, int c, int d) {
        // Meeting in a point isn't enough: 0 to 10 and 10 to 20 give 10 > 10, which is false.
        return std::min(std::max(a, b), std::max(c, d)) > std::max(std::min(a, b), std::min(c, d));
    };
    return (a.x() == b.x() && c.x() == d.x() && a.x() == c.x() && overlap(a.y(), b.y(), c.y(), d.y())) ||
           (a.y() == b.y() && c.y() == d.y() && a.y() == c.y() && overlap(a.x(), b.x(), c.x(), d.x()));
}

// Two rectangles do where one goes on beyond the end of the other one but begins near that. Those that cross don't.
bool touchingShapes::needEachOther(int one, int other, std::vector<QLine>* slantedInBoth) const {
    // Both sides retreat by `by`, so an overlap under twice that opens a gap. In 64 bits, as
    // doubling could overflow an int.
    const std::int64_t reach = 2 * std::int64_t(by);
    if (rectangular[one] && rectangular[other]) {
        const QRect &a = extents[one], &b = extents[other], both = common(a, b);
        // With by = 10, 0 to 100 and 90 to 200 overlap by 10, less than 20: alone they would
        // shrink to 10 to 90 and 100 to 190. From 70 on, they overlap by 30 and still meet. Where
        // one range lies inside the other or they share an end, neither goes on beyond the other
        // in the sense meant here.
        const auto goesOn = [reach](int from, int to, int otherFrom, int otherTo) {
            return (from < otherFrom) == (to < otherTo) && from != otherFrom && to != otherTo &&
                   std::int64_t(std::min(to, otherTo)) - std::max(from, otherFrom) < reach;
        };
        return (rectangle::height(both) > 0 && goesOn(a.left(), a.right(), b.left(), b.right())) ||
               (rectangle::width(both) > 0 && goesOn(a.bottom(), a.top(), b.bottom(), b.top()));
    }
    const auto points = [this](int i) { return large[i] ? large[i]->points().size() : 0; };
    // The edges of the first are walked and the tree of the second is searched, so the one with
    // fewer points goes first. Collected edges may thus have the direction of either shape.
    if (points(one) > points(other)) std::swap(one, other);
    const bool areUpright = upright[one] && upright[other];
    const auto needs = [&](const edgeTree& a, const edgeTree& b) {
        if (areUpright && !outlinesTouch(a, b)) return false;
        bool found = false;
        // One hit answers the question, but a list of slanted edges needs the walk to the end.
        for (qsizetype i = 1; i < a.points().size() && (!found || slantedInBoth); i++) {
            const QPoint from = a.points().at(i - 1), to = a.points().at(i);
            const bool joinsAsWhole = !areUpright && isSlanted(from, to);
            // A slanted edge has to match as a whole, so its partner passes through its start, and
            // searching at that point suffices.
            const QRect edge = rectangle::between(from, joinsAsWhole ? from : to);
            b.search(rectangle::grown(edge, areUpright ? reach - 1 : 0), [&](int j) {
                const QPoint start = b.points().at(j), end = b.points().at(j + 1);
                // Among upright shapes, a nearby pair of edges is harmless only if it crosses
                // squarely; with a slanted shape, only edges that lie on each other count.
                const bool join = areUpright ? !crossSquarely(from, to, start, end, reach) : abut(from, to, start, end);
                if (join && joinsAsWhole && slantedInBoth) slantedInBoth->emplace_back(from, to);
                found |= join;
                return !join;
            });
        }
        return found;
    };
    const auto needsOther = [&](const edgeTree& outline) {
        // Small outlines have no tree of their own and get one for this call.
        return large[other] ? needs(outline, *large[other]) : needs(outline, edgeTree(outlineOf(*shapes[other])));
    };
    return large[one] ? needsOther(*large[one]) : needsOther(edgeTree(outlineOf(*shapes[one])));
}

// A gap between two would lie near what they have in common, and so does whatever else fills it.
std::vector<int> touchingShapes::among(int shape) const {
    std::vector<int> found;
    for (const QRect& place : joints[shape])
        boxes->search(rectangle::grown(place, 2 * std::int64_t(by)), [&](int other) {
            if (other != shape && !within[other]) found.push_back(other);
        });
    std::sort(found.begin(), found.end());
    // Several joints may find the same shape; unique() only drops equal neighbours, hence the
    // sorting before.
    found.erase(std::unique(found.begin(), found.end()), found.end());
    return found;
}

QList<pointArray> touchingShapes::near(int shape) const {
    // Reaches one `by` beyond the places that among() searches, as the joints lie in the shape's
    // own box. Only large outlines are cut to it.
    const QRect window = rectangle::grown(extents[shape], 3 * std::int64_t(by));
    QList<pointArray> outlines;
    for (int other : among(shape))
        outlines.append(large[other] ? large[other]->around(window) : outlineOf(*shapes[other]));
    return outlines;
}

std::optional<QRect> touchingShapes::shrunkRectangle(int shape) const {
    if (!rectangular[shape] || shapes[shape]->isPath()) return {};
    constexpr std::size_t few = 20;
    const QRect box = extents[shape], window = rectangle::grown(box, by);
    std::vector<QRect> parts{box};
    for (int other : among(shape)) {
        const QRect part = common(extents[other], window);
        if (!rectangle::overlaps(extents[other], window)) continue;
        const auto overlapsPart = [&](const QRect& p) { return rectangle::overlaps(p, part); };
        // The parts may not overlap, or the sum of their areas below would prove nothing.
        if (!rectangular[other] || parts.size() == few || std::ranges::any_of(parts, overlapsPart)) return {};
        parts.push_back(part);
    }
    const auto area = [](const QRect& r) { return double(rectangle::width(r)) * double(rectangle::height(r)); };
    QRect all = box;
    double covered = 0;
    for (const QRect& part : parts) {
        all = rectangle::united(all, part);
        covered += area(part);
    }
    // Parts that don't overlap fill the box around them only if their areas add up to its area;
    // otherwise there is a notch or a gap, and no rectangle results.
    if (covered != area(all)) return {};
    // Where they go on beyond the window, the box keeps its side.
    const int left = all.left() == window.left() ? box.left() : std::max(box.left(), saturatedSum(all.left(), by)),
              right =
                  all.right() == window.right() ? box.right() : std::min(box.right(), saturatedSum(all.right(), -by)),
              bottom = all.bottom() == window.bottom() ? box.bottom()
                                                       : std::max(box.bottom(), saturatedSum(all.bottom(), by)),
              top = all.top() == window.top() ? box.top() : std::min(box.top(), saturatedSum(all.top(), -by));
    // Alone, 0 to 100 with by = 10 becomes 10 to 90. With a neighbour from 100 to 200, the parts
    // reach the window's side at 110, and the right side stays at 100. A box from 0 to 15 would
    // get 10 and 5; the maximum makes that 10 and 10, an empty width instead of a reversed one.
    return rectangle::make(left, bottom, std::max(left, right), std::max(bottom, top));
}
