/*
 * Measures the distances across a polygon between its edges and the corners of edges that face
 * them. For each edge, an edge tree proposes others that are near or far enough, and measure()
 * works out the widths in a frame along that edge. innerWidths() reports what lies below a fixed
 * limit, while widthRange keeps the extremes and tightens its limits with each find.
 */
#include "database/innerWidths.h"

#include "database/edgeFrame.h"
#include "database/edgeTree.h"
#include "database/element.h"

namespace {

class widthSearch {
 public:
    explicit widthSearch(const pointArray& outline) : edges(outline), points(edges.points()) {}

    int count() const { return points.size() - 1; }

    // Calls found for the widths below limit at edge i.
    template <typename function>
    void narrow(int i, const double& limit, function found) const {
        const edgeFrame frame(points.at(i), points.at(i + 1));
        const QRect window = rectangle::between(points.at(i), points.at(i + 1));
        // The window keeps the limit of the start, but each width is compared with the current
        // one, which found may have lowered.
        edges.search(rectangle::grown(window, saturate(limit + 1)), [&](int j) {
            measure(frame, i, j, [&](const innerWidth& w) {
                if (w.value < limit) found(w);
            });
            return true;
        });
    }

    // Calls found for the widths above limit at edge i.
    template <typename function>
    void wide(int i, const double& limit, function found) const {
        const edgeFrame frame(points.at(i), points.at(i + 1));
        // No place on the edge is farther from a corner than its nearer end plus the edge.
        double beyond = limit - frame.length() - 1;
        edges.searchFar(points.at(i), beyond, [&](int j) {
            measure(frame, i, j, [&](const innerWidth& w) {
                if (w.value > limit) found(w);
            });
            // The limit may have risen in found, so the bound follows. With a limit of 100 and an
            // edge of 30 it is 69: a corner 60 away gives 90 at most.
            beyond = limit - frame.length() - 1;
        });
    }

 private:
    template <typename function>
    void measure(const edgeFrame& frame, int i, int j, function found) const {
        // An edge has no width to itself or to its neighbours, and the last edge is a neighbour of
        // the first.
        if (std::abs(i - j) <= 1 || std::abs(i - j) == count() - 1) return;
        const QPoint a = points.at(i), b = points.at(i + 1), start = points.at(j), end = points.at(j + 1);
        const edgeFrame::place s = frame.map(start), e = frame.map(end);
        if (s.x <= e.x) return;  // they don't face each other
        // A corner counts here if it stands above edge i. Corners of edge i that stand above edge
        // j are found when j has its turn as the base.
        for (const auto& [place, corner] : {std::pair(s, start), std::pair(e, end)})
            if (place.y > 0 && place.x >= 0 && place.x <= frame.length())
                found({frame.unmap({place.x, 0}), corner, double(place.y)});
        if (s.y < 1 || e.y < 1) return;
        // All of edge j lies before a, since e.x < s.x < 0, so the slanting distance between the
        // corners counts: a start at (-30, 40) is 50 away.
        if (s.x < 0) found({a, start, element::distance(start, a)});
        if (e.x > frame.length()) found({b, end, element::distance(end, b)});
    }

    // Stands before points, which is initialised from it.
    edgeTree edges;
    const pointArray& points;
};

}  // namespace

void innerWidths(const pointArray& outline, double limit, const std::function<void(const innerWidth&)>& found) {
    const widthSearch search(outline);
    for (int i = 0; i < search.count(); i++) search.narrow(i, limit, found);
}

widthRange::widthRange(const pointArray& outline) {
    const widthSearch search(outline);
    double least = 1e99;
    for (int i = 0; i < search.count(); i++) {
        // The search holds a reference to least, so every find makes it stricter for the rest.
        search.narrow(i, least, [&](const innerWidth& w) {
            smallest = w;
            least = w.value;
        });
        search.wide(i, largest.value, [&](const innerWidth& w) { largest = w; });
    }
}
