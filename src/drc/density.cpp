#include "boolmw/booleanHandler.h"
#include "boolmw/tileGrid.h"
#include "database/box.h"
#include "drc/checkRun.h"

namespace {

// Windows of one size along an axis. They cover a stretch in equal steps, overlapping each other where it takes that.
struct windows {
    int count, first, step, size;

    // Their number, which may be a large one.
    static double needed(int low, int high, int size) { return std::max(1.0, std::ceil((double(high) - low) / size)); }

    windows(int low, int high, int s) : count(int(needed(low, high, s))), size(s) {
        const std::int64_t length = std::int64_t(high) - low;
        first = count > 1 ? low : saturate(low + length / 2 - size / 2);
        step = count > 1 ? int(length / count) : size;
    }
    int at(int i) const { return saturate(first + std::int64_t(i) * step); }
    int middle(int i) const { return saturate(first + (i + 0.5) * step); }

    // Calls visit(i, from, to) for the part of a stretch that lies in each window.
    template <typename function>
    void each(int low, int high, function visit) const {
        const std::int64_t begin = (std::int64_t(low) - first - size) / step, end = (std::int64_t(high) - first) / step;
        for (std::int64_t i = std::max<std::int64_t>(begin, 0); i <= std::min<std::int64_t>(end, count - 1); i++) {
            const int from = std::max(low, at(int(i))), to = std::min(high, saturate(std::int64_t(at(int(i))) + size));
            if (from < to) visit(int(i), from, to);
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

void removeTexts(layerTree* tree) {
    layerTree::shapeLists others;
    for (const layerTree::group& g : tree->groups())
        for (const layerTree::shape& s : g.shapes)
            if (!s.source->isText()) others[&g].push_back(s);
    tree->replaceShapes(std::move(others));
}

// How much of each window the shapes cover, column by column.
std::vector<double> coveredAreas(checkRun& run, const layerTree& tree, const windows& x, const windows& y) {
    // Each job has the shapes that begin in a part of the design.
    const extent around = tree.top().box;
    const int side = int(std::clamp(std::sqrt(double(tree.top().count) / 1000), 1.0, 50.0));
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
            if (s.solid && parts.tileAt(rectangle::lower(p.box())) == job) measure.add(p, &shares[job]);
        });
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

// Shapes that overlap count twice.
void designRules::densityOnLayer(int layer, int boxSize, double minimum, double maximum) {
    if (minimum > maximum) std::swap(minimum, maximum);
    if (boxSize < 1) return refuse(QT_TRANSLATE_NOOP("drc", "The windows have to be at least one database unit wide."));
    check(348, ruleCall("densityOnLayer", layer, boxSize, minimum, maximum), [=](checkRun& run) {
        layerTree tree = run.drawn({layer});
        removeTexts(&tree);
        tree.buildIndexes();
        const extent around = tree.top().box;
        if (around.isEmpty() && !run.hasArea()) return;
        const QRect area = run.hasArea() ? run.checkArea() : rectangle::between(around.lower, around.upper);
        if (windows::needed(area.left(), area.right(), boxSize) * windows::needed(area.bottom(), area.top(), boxSize) >
            1e7)
            return run.refuse(QT_TRANSLATE_NOOP(
                "checkRun", "The windows are too small for the area: there would be more than ten million."));

        const windows x(area.left(), area.right(), boxSize), y(area.bottom(), area.top(), boxSize);
        const std::vector<double> covered = coveredAreas(run, tree, x, y);
        for (int i = 0; i < x.count; i++)
            for (int j = 0; j < y.count; j++) {
                const double density = covered[std::size_t(i) * y.count + j] / (double(boxSize) * boxSize) * 100;
                if (density <= maximum && density >= minimum) continue;
                run.reportErrorNum(QPoint(x.middle(i), y.middle(j)), x.step / 2 + y.step / 2, density);
                run.keep(box(x.at(i), y.at(j), boxSize, boxSize, 0));
                run.error++;
            }
    });
}
