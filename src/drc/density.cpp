/*
 * Measures which share of each window a layer covers and reports the windows whose percentage lies
 * outside the limits. densityOnLayer() merges the layer, takes the check area or the box around
 * all shapes, and lays windows over it along both axes. coveredAreas() spreads the shapes over
 * parallel jobs; in each, areaInWindows cuts shapes into shares of windows and addUp() condenses
 * them. The sums are then divided by the window area. Windows are numbered column by column, and
 * number() and the final loop have to agree on that.
 */
#include "boolmw/booleanHandler.h"
#include "boolmw/tileGrid.h"
#include "database/bottomUp.h"
#include "database/box.h"
#include "database/reference.h"
#include "design/layoutDesign.h"
#include "drc/checkRun.h"
#include "geometry/outlineExtent.h"

namespace {

// Windows of one size along an axis. They cover a stretch from border to border in equal steps, overlapping each other
// where it takes that. None reaches beyond it: what lies there isn't part of the design, and would count as empty.
struct windows {
    int count, first, size;
    std::int64_t way;  // from the first one to the last

    // Their number, which may be a large one.
    static double needed(int low, int high, int size) { return std::max(1.0, std::ceil((double(high) - low) / size)); }

    // 0 to 250 in windows of 100 gives count 3 and way 150: they begin at 0, 75 and 150, and the
    // last ends at 250. A stretch shorter than s gets one window of its own length. An empty one
    // counts as 1 long, so that size, a divisor later, isn't 0.
    windows(int low, int high, int s) : count(int(needed(low, high, s))), first(low) {
        const std::int64_t length = std::max<std::int64_t>(std::int64_t(high) - low, 1);
        size = int(std::min<std::int64_t>(s, length));
        way = length - size;
    }
    // A single window has i = 0, which keeps count - 1 = 0 from becoming a divisor.
    int at(int i) const { return saturate(first + (i > 0 ? way * i / (count - 1) : 0)); }

    // Calls visit(i, from, to) for the part of a stretch that lies in each window.
    template <typename function>
    void each(int low, int high, function visit) const {
        // Skips windows that end before low without walking them. For 0 to 250 in windows of 100
        // and low = 180, before is 80, and 80 * 2 / 150 starts at window 1. That one ends at 175,
        // so the test from < to drops it, and window 2 follows.
        const std::int64_t before = std::int64_t(low) - first - size;
        for (int i = before > 0 && way > 0 ? int(before * (count - 1) / way) : 0; i < count && at(i) < high; i++) {
            const int from = std::max(low, at(i)), to = std::min(high, saturate(std::int64_t(at(i)) + size));
            if (from < to) visit(i, from, to);
        }
    }
};

struct share {
    std::size_t window;
    double area;
};

// Cut into columns first, then into rows: a large outline is walked once for each column only.
class areaInWindows {
 public:
    areaInWindows(const windows& x, const windows& y) : columns(x), rows(y) { engine.quiet = true; }

    // Where windows overlap, the same spot of a shape counts in each of them. The area of an
    // upright shape is that of its box; other outlines need the engine.
    void add(const layerTree::place& p, std::vector<share>* shares) {
        const layerTree::shape& s = *p.s;
        const QRect box = p.box();
        if (s.upright) {
            columns.each(box.left(), box.right(), [&](int i, int left, int right) {
                rows.each(box.bottom(), box.top(), [&](int j, int bottom, int top) {
                    shares->push_back({number(i, j), (double(right) - left) * (double(top) - bottom)});
                });
            });
            return;
        }
        const QList<pointArray> whole{outlined(p.copy())->getPoints()};
        columns.each(box.left(), box.right(), [&](int i, int left, int right) {
            const QList<pointArray> column = cut(whole, box, rectangle::make(left, box.bottom(), right, box.top()));
            const QRect strip = rectangle::make(left, box.bottom(), right, box.top());
            rows.each(box.bottom(), box.top(), [&](int j, int bottom, int top) {
                double area = 0;
                for (const pointArray& p : cut(column, strip, rectangle::make(left, bottom, right, top)))
                    area += p.area();
                if (area > 0) shares->push_back({number(i, j), area});
            });
        });
    }
    bool failed = false;

 private:
    std::size_t number(int column, int row) const { return std::size_t(column) * rows.count + row; }

    QList<pointArray> cut(const QList<pointArray>& shapes, const QRect& around, const QRect& window) {
        // What lies wholly in the window stays as it is, which spares small shapes the engine.
        if (rectangle::contains(window, around)) return shapes;
        for (pointArray shape : shapes) engine.setA(&shape);
        pointArray frame{window.topRight(), window.topLeft(), window.bottomLeft(), window.bottomRight(),
                         window.topRight()};
        engine.setB(&frame);
        QList<pointArray> inside = engine.getAMultiB();
        failed |= engine.failed();
        return inside;
    }

    const windows &columns, &rows;
    booleanHandler engine;
};

// One share for each window.
void addUp(std::vector<share>* shares) {
    // The loop joins neighbours only, so equal windows have to stand together: {7, 10}, {3, 5},
    // {7, 2} become {3, 5}, {7, 12}.
    std::stable_sort(shares->begin(), shares->end(),
                     [](const share& a, const share& b) { return a.window < b.window; });
    std::vector<share> sums;
    for (const share& s : *shares)
        if (!sums.empty() && sums.back().window == s.window)
            sums.back().area += s.area;
        else
            sums.push_back(s);
    shares->swap(sums);
}

// Around all shapes of a cell, also where a layer has none. A title beside them covers nothing.
extent shapesOf(cell* top, const std::unordered_set<reference*>& leftOut) {
    std::unordered_map<const cell*, extent> boxes;
    abortCheck check;
    // A cell's box is made from the boxes of the cells it places, so those have to be in the map
    // before it.
    bottomUp(top, [&](cell* c) {
        extent box;
        for (element* e : c->elements()) {
            check();
            if (!e->depend()) {
                if (!e->isText()) box.add(outlineExtent(*e));
                continue;
            }
            auto* r = static_cast<reference*>(e);
            const extent placed = placedBox(boxes[r->refCell], placedAt({}, {}, r->trans).matrix);
            if (!placed.isEmpty() && !leftOut.contains(r)) box.add(r->places().around(placed));
        }
        boxes[c] = box;
    });
    return boxes[top];
}

// How much of each window the shapes cover, column by column.
std::vector<double> coveredAreas(checkRun& run, const layerTree& tree, const windows& x, const windows& y) {
    // Each job has the shapes that begin in a part of the design.
    const extent around = tree.top().box;
    // A count of 100000 gives side 10, so 100 jobs with about 1000 shapes each. There are at most
    // 2500 jobs.
    const int side = int(std::clamp(std::sqrt(double(tree.top().count) / 1000), 1.0, 50.0));
    // The + 1 lets the tiles reach beyond the upper border: 0 to 1000 with side 3 gives 334 each,
    // 1002 together.
    const auto part = [side](int from, int to) { return (std::int64_t(to) - from) / side + 1; };
    const tileGrid parts(around.lower, side, side, part(around.lower.x(), around.upper.x()),
                         part(around.lower.y(), around.upper.y()));
    std::vector<std::vector<share>> shares(parts.count());
    std::atomic<bool> failed = false;
    run.inParallel(tree.top().count, parts.count(), [&](int job) {
        areaInWindows measure(x, y);
        abortCheck check;
        layerTree::each(tree.top(), parts.tile(job), {}, [&](const layerTree::shape& s, QPoint at) {
            check();
            const layerTree::place p{&s, at};
            // A shape across several tiles is visited by the job of each. The one that has its
            // lower corner measures it in full, so it counts once.
            if (s.solid && parts.tileAt(rectangle::lower(p.box())) == job) measure.add(p, &shares[job]);
        });
        // Each job fills a list of its own, which needs no lock, and keeps one entry for each
        // window instead of one for each shape.
        addUp(&shares[job]);
        if (measure.failed) failed = true;
    });
    run.isBroken |= failed;
    std::vector<double> covered(std::size_t(x.count) * y.count);
    for (const std::vector<share>& list : shares)
        for (const share& s : list) covered[s.window] += s.area;
    return covered;
}

}  // namespace

void designRules::densityOnLayer(int layer, int boxSize, double minimum, double maximum) {
    // Comes before call(), so that the recorded statement has the limits in order too.
    if (minimum > maximum) std::swap(minimum, maximum);
    if (boxSize < 1) return refuse(QT_TRANSLATE_NOOP("drc", "The windows have to be at least one database unit wide."));
    check(348, call("densityOnLayer", on(layer), boxSize, minimum, maximum), [=, this](checkRun& run) {
        // A lower limit alone gives 1 and 0 here, an upper one alone 0 and 1. Both rules can then
        // be checked on one layer, and neither replaces what the other found.
        for (int by : {boxSize, int(minimum > 0), int(maximum < 100)}) run.distinguish(by);
        checkRun::made covering("A merge", {layer});  // so that overlaps count once
        covering.inParts = true;
        const layerTree tree = run.combined({covering});
        const extent all = run.hasArea() ? extent() : shapesOf(design->currentCell, tree.leftOut());
        if (all.isEmpty() && !run.hasArea()) return;
        const QRect area = run.hasArea() ? run.checkArea() : rectOf(all);
        // Reckoned in double before any windows are made: their count is an int, and ten million
        // sums take 80 MB.
        if (windows::needed(area.left(), area.right(), boxSize) * windows::needed(area.bottom(), area.top(), boxSize) >
            1e7)
            return run.refuse(QT_TRANSLATE_NOOP(
                "checkRun", "The windows are too small for the area: there would be more than ten million."));
        // With a check area an empty layer goes on: its density is 0 in each window, a violation
        // if minimum is above 0.
        if (tree.top().box.isEmpty() && !run.hasArea()) return;  // there is no such mask

        const windows x(area.left(), area.right(), boxSize), y(area.bottom(), area.top(), boxSize);
        tree.buildIndexes();
        const std::vector<double> covered = coveredAreas(run, tree, x, y);
        for (int i = 0; i < x.count; i++)
            for (int j = 0; j < y.count; j++) {
                // The actual window size divides, which may be smaller than boxSize. 2500 covered
                // in a window of 100 by 100 is 25 percent; a density equal to a limit passes.
                const double density = covered[std::size_t(i) * y.count + j] / (double(x.size) * y.size) * 100;
                if (density <= maximum && density >= minimum) continue;
                const box window(x.at(i), y.at(j), x.size, y.size, 0);
                run.reportErrorNum(QPoint(x.at(i) + x.size / 2, y.at(j) + y.size / 2), x.size / 2 + y.size / 2,
                                   density);
                run.keep(window);
                run.error++;
            }
    });
}
