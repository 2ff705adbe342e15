/*
 * Finds shapes that share a stretch of an upright or level edge from opposite sides, and joins
 * them into groups. The constructor does all of this once: find() collects the edges in parallel
 * and pairs them line by line, the pairs are merged into groups, and the joined shapes go into a
 * box index. near() and shrunkBox() then only read, searching the index around a shape and passing
 * over other groups. The elements are kept as pointers, so they must outlive this object.
 */
#include "design/abuttingShapes.h"

#include "boolmw/memoryCheck.h"
#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "database/element.h"
#include "database/outlines.h"
#include "geometry/rounding.h"
#include "geometry/signedArea.h"
#include "setup/system.h"

#include <tuple>

abuttingShapes::abuttingShapes(const std::vector<element*>& all) : shapes(all), groupOf(all.size()) {
    std::iota(groupOf.begin(), groupOf.end(), 0);
    for (const auto& [one, other] : find()) {
        joined.push_back(one);
        joined.push_back(other);
        // The smaller number becomes the root, so a group goes by its first shape in whatever
        // order the pairs come.
        const auto [a, b] = std::minmax({rootOf(one), rootOf(other)});
        groupOf[b] = a;
    }
    // A shape turns up once for each pair. isJoined() needs the list sorted, and position i in it
    // has to match box i of the index.
    std::sort(joined.begin(), joined.end());
    joined.erase(std::unique(joined.begin(), joined.end()), joined.end());
    std::vector<QRect> extents;
    for (int i : joined) {
        // From here on each entry is the root itself, so that eachNear(), which is const, can
        // compare groups without rootOf().
        groupOf[i] = rootOf(i);
        extents.push_back(boxOf(i));
    }
    boxes = boxIndex(std::move(extents), abortCheck::now);
}

// With the extent of each. Boxes that cross each other stay boxes.
template <class function>
void abuttingShapes::eachNear(int shape, int distance, function use) const {
    const QRect box = boxOf(shape);
    boxes.search(rectangle::grown(box, distance), [&](int i) {
        const int other = joined[i];
        if (other == shape || groupOf[other] != groupOf[shape]) return;
        const QRect its = boxOf(other);
        const bool cross = shapes[shape]->isBox() && shapes[other]->isBox() && rectangle::overlaps(its, box);
        if (!cross) use(other, its);
    });
}

QList<pointArray> abuttingShapes::near(int shape, int distance) const {
    QList<pointArray> found;
    if (isJoined(shape))
        eachNear(shape, distance, [&](int other, const QRect&) { found.append(outlineOf(*shapes[other])); });
    return found;
}

// With by = 10, a box from (0,0) to (100,100) that has an equal one to its right sees a part of
// that from x = 100 to 110. Both fill 0 to 110, which reaches the right side of the window, so
// that side stays at 100. The others move in, and (10,10) to (100,90) is left.
std::optional<QRect> abuttingShapes::shrunkBox(int shape, int by) const {
    if (!shapes[shape]->isBox() || !isJoined(shape)) return {};
    // Each new part is compared with all earlier ones, so their number is limited.
    constexpr std::size_t few = 20;
    const QRect box = boxOf(shape), window = rectangle::grown(box, by);
    std::vector<QRect> parts{box};
    bool areApart = true;
    eachNear(shape, by, [&](int other, const QRect& its) {
        if (!areApart || !rectangle::overlaps(its, window)) return;
        const QRect part = rectangle::make(std::max(its.left(), window.left()), std::max(its.bottom(), window.bottom()),
                                           std::min(its.right(), window.right()), std::min(its.top(), window.top()));
        areApart = shapes[other]->isBox() && parts.size() < few &&
                   std::ranges::none_of(parts, [&](const QRect& p) { return rectangle::overlaps(p, part); });
        parts.push_back(part);
    });
    if (!areApart) return {};
    const auto area = [](const QRect& r) { return double(rectangle::width(r)) * double(rectangle::height(r)); };
    QRect all = box;
    double covered = 0;
    for (const QRect& part : parts) {
        all = rectangle::united(all, part);
        covered += area(part);
    }
    // Parts that don't overlap fill the box around them if their areas add up to its own. If the
    // neighbour above were only 50 high, 10500 would stand against 11000, and there is no larger
    // box.
    if (covered != area(all)) return {};
    // Where they go on beyond the window, the box keeps its side.
    const int left = all.left() == window.left() ? box.left() : std::max(box.left(), saturatedSum(all.left(), by)),
              right =
                  all.right() == window.right() ? box.right() : std::min(box.right(), saturatedSum(all.right(), -by)),
              bottom = all.bottom() == window.bottom() ? box.bottom()
                                                       : std::max(box.bottom(), saturatedSum(all.bottom(), by)),
              top = all.top() == window.top() ? box.top() : std::min(box.top(), saturatedSum(all.top(), -by));
    // A box narrower than twice the distance ends with no width instead of with its sides swapped.
    return rectangle::make(left, bottom, std::max(left, right), std::max(bottom, top));
}

QRect abuttingShapes::boxOf(int shape) const {
    return rectangle::between(shapes[shape]->minimum(), shapes[shape]->maximum());
}

// Hangs shapes higher up on the way, so that later searches are shorter. This is why it can't be
// const.
int abuttingShapes::rootOf(int shape) {
    while (groupOf[shape] != shape) shape = groupOf[shape] = groupOf[groupOf[shape]];
    return shape;
}

// Edges on one line come into one list, whoever finds them.
abuttingShapes::pairs abuttingShapes::find() const {
    // 50000 shapes make 3 jobs of 16667 each. The 1 added covers the remainder of the division, so
    // no shape is left out.
    const int count = int(shapes.size()), jobs = std::min(1 + count / 20000, 200), inJob = count / jobs + 1;
    // The first index is the job that writes, the second the list that an edge belongs to. No two
    // jobs write to the same vector, so they need no lock.
    std::vector<std::vector<contacts>> edges(jobs, std::vector<contacts>(jobs));
    completeJobs(jobs, system::getProcessors(), [&](int job) {
        for (int i = job * inJob; i < std::min(count, (job + 1) * inJob); i++) {
            memoryCheck::at(std::size_t(i));
            addEdges(i, edges[job]);
        }
    });
    std::vector<pairs> found(jobs);
    completeJobs(jobs, system::getProcessors(), [&](int list) {
        contacts lines;
        for (std::vector<contacts>& some : edges) {
            lines.insert(lines.end(), some[list].begin(), some[list].end());
            // Gives the memory back early, as the edges are now in lines as well.
            some[list] = {};
        }
        found[list] = across(lines);
    });
    pairs all;
    for (const pairs& some : found) all.insert(all.end(), some.begin(), some.end());
    return all;
}

void abuttingShapes::addEdges(int shape, std::vector<contacts>& lines) const {
    const pointArray ring = outlineOf(*shapes[shape]);
    const bool clockwise = signedArea(ring) < 0;
    for (qsizetype i = 1; i < ring.size(); i++) {
        const QPoint a = ring.at(i - 1), b = ring.at(i);
        const bool upright = a.x() == b.x();
        // Both are true for two equal points and both false for a slanted edge.
        if (upright == (a.y() == b.y())) continue;  // slanted, or nothing
        const auto [from, to] = upright ? std::minmax({a.y(), b.y()}) : std::minmax({a.x(), b.x()});
        // Counter-clockwise, the inside lies to the right of an edge that goes down and above one
        // that goes right. A clockwise ring has it the other way round.
        const bool beyond = (upright ? b.y() < a.y() : b.x() > a.x()) != clockwise;
        const int at = upright ? a.x() : a.y();
        // The list depends on the coordinate alone, so edges that could touch always meet in the
        // same one. Upright and level edges may share a list, and across() keeps them apart.
        const std::uint64_t spread = (std::uint64_t(at) * 0x9E3779B97F4A7C15) >> 32;  // most lie on a coarse grid
        lines[spread % lines.size()].push_back({at, from, to, shape, upright, beyond});
    }
}

// The shapes that lie on both sides of some line.
abuttingShapes::pairs abuttingShapes::across(contacts& lines) {
    std::sort(lines.begin(), lines.end(), [](const contact& a, const contact& b) {
        return std::tie(a.upright, a.at, a.from) < std::tie(b.upright, b.at, b.from);
    });
    pairs found;
    const contact* farthest[2] = {};  // on each side
    const auto isOnLine = [](const contact* a, const contact& b) {
        return a && a->upright == b.upright && a->at == b.at;
    };
    for (const contact& c : lines) {
        const contact *other = farthest[!c.beyond], *&own = farthest[c.beyond];
        // The other stretch begins no later than this one, thanks to the sorting, so its end
        // decides. Stretches that meet only in a point, as 0 to 10 and 10 to 20, don't abut.
        if (isOnLine(other, c) && other->to > c.from && other->shape != c.shape)
            found.emplace_back(other->shape, c.shape);
        // A stretch of an earlier line is replaced at once, so nothing has to be reset between
        // lines.
        if (!isOnLine(own, c) || c.to > own->to) own = &c;
    }
    return found;
}
