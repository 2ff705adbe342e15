/*
 * Cuts a polygon into level trapezoids by a scan over its outline with x and y exchanged.
 * turnedOutline() reduces the ring to the links between inside and outside, and marks those with
 * the inside below them. trapezoidCutter follows the gaps between neighbouring links of the beam:
 * a gap is opened at one node, closed at a later one, and sliced to the height limit. The corners
 * are turned back and rounded only when a piece is made.
 */
#include "boolmw/trapezoids.h"

#include "boolmw/boolCrossings.h"
#include "boolmw/boolOperands.h"
#include "database/abortCheck.h"
#include "geometry/rounding.h"

#include <tuple>

namespace {

// The edges of what a ring winds round. The scan beam moves to the right, but the trapezoids are to lie level: x and y
// change places.
std::vector<boolLink> turnedOutline(const pointArray& polygon) {
    pointArray turned;
    for (QPoint p : polygon) turned.append(QPoint(p.y(), p.x()));
    boolGraphList list;
    list.add(GROUP_A, turned);
    boolGraph all, outline;
    addOperands(all, list, true);
    all.Prepare();
    all.setSides([](point64, const boolScanBeam&, const std::vector<int>&) {});
    for (boolLink l : all.links) {
        // Only zero winding is outside. A link between windings 0 and 1 stays, while one between 1
        // and 2 has the inside on both sides and is dropped.
        const bool above = l.above.a != 0, below = l.below().a != 0;
        // From here on step.a is only a mark: eachInside() takes a positive one to mean that the
        // gap below the link is inside.
        l.step.a = below ? 1 : -1;
        if (above != below) outline.links.push_back(l);
    }
    outline.lines = all.lines;
    outline.Prepare();  // joins what is straight
    return outline.links;
}

// Holds the links by reference, so they must outlive it. In trapezoidsOf() they are a temporary
// that lives until run() has returned.
class trapezoidCutter {
 public:
    trapezoidCutter(const std::vector<boolLink>& l, int highest) : links(l), limit(highest * point64::unit) {}

    QList<pointArray> run() {
        begins.resize(links.size());
        boolGraph::doScanGraph(links, [this](point64 node, const boolScanBeam& beam, const std::vector<int>& begun) {
            // Gaps that end here are finished before new ones begin. A link that passes above the
            // node may have both, and its old start would be overwritten otherwise.
            eachInside(beam, beam.ended(), [&](int upper, int lower) { finish(upper, lower, node.x); });
            eachInside(beam, begun, [&](int upper, int) { begins[upper] = node.x; });
        });
        const auto place = [](const pointArray& p) { return std::tuple(p.first().y(), p.first().x()); };
        std::stable_sort(pieces.begin(), pieces.end(),
                         [&](const pointArray& a, const pointArray& b) { return place(a) < place(b); });
        return pieces;
    }

 private:
    // The gaps at the node that lie inside of the polygon, each between two links that follow each other in the beam.
    template <class visitor>
    void eachInside(const boolScanBeam& beam, const std::vector<int>& atNode, visitor visit) {
        // With no links at the node, the one gap visited lies between the links above and below
        // it. A negative number means that there is no link on that side.
        int upper = beam.above();
        for (std::size_t i = 0; i <= atNode.size(); i++) {
            const int lower = i < atNode.size() ? atNode[i] : beam.below();
            if (upper >= 0 && lower >= 0 && links[upper].step.a > 0) visit(upper, lower);
            upper = lower;
        }
    }

    void finish(int upper, int lower, std::int64_t end) {
        // With a limit of 10, a gap from 0 to 25 gives slices of 10, 10 and 5.
        for (std::int64_t from = begins[upper]; from < end; from += limit) {
            check();
            const std::int64_t to = std::min(end, from + limit);
            add(at(lower, from), at(upper, from), at(upper, to), at(lower, to));
        }
    }

    QPoint at(int link, std::int64_t level) const {
        const boolLink& l = links[link];
        // The ends of a link are taken as they are. Elsewhere the link is crossed with the line at
        // this level, and slices that meet there get the same point from it.
        const point64 p = level == l.begin.x ? l.begin
                          : level == l.end.x
                              ? l.end
                              : crossingOf({l.begin, l.end}, {{level, l.begin.y}, {level, l.begin.y + 1}});
        // Rounds to the nearest whole number with halves going up: 2.5 becomes 3 and -2.5 becomes
        // -2.
        const auto whole = [](std::int64_t v) { return saturate((v + point64::unit / 2) >> 16); };
        return QPoint(whole(p.y), whole(p.x));
    }

    void add(QPoint left, QPoint right, QPoint upperRight, QPoint upperLeft) {
        pointArray piece{left};
        // Corners that coincide are taken once, which makes triangles. The first corner is
        // repeated at the end, so a piece needs more than 3 points; flat ones are dropped.
        for (QPoint p : {right, upperRight, upperLeft})
            if (p != piece.last() && p != left) piece.append(p);
        piece.append(left);
        if (left.y() != upperLeft.y() && piece.size() > 3) pieces.append(piece);
    }

    const std::vector<boolLink>& links;
    const std::int64_t limit;
    std::vector<std::int64_t> begins;  // where the gap below a link begins
    QList<pointArray> pieces;
    abortCheck check;
};

}  // namespace

QList<pointArray> trapezoidsOf(const pointArray& polygon, int highest) {
    // A limit of zero would keep the loop in finish() from advancing.
    if (highest <= 0) return {};
    try {
        return trapezoidCutter(turnedOutline(polygon), highest).run();
    } catch (const boolFailure&) {  // no pieces: the polygon stays
        return {};
    }
}
