#include "drc/checkRun.h"

#include "boolmw/booleanThreadManager.h"
#include "boolmw/parallelJobs.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "design/workerThread.h"
#include "drc/crossings.h"
#include "geometry/pointSum.h"
#include "setup/system.h"

#include <QCoreApplication>

#include <unordered_set>

static QString tr(const char* text) { return QCoreApplication::translate("drc", text); }

std::unique_ptr<element> outlined(std::unique_ptr<element> e) {
    if (!e->isPath()) return e;
    std::unique_ptr<element> outline(e->convertToPolygon());
    return outline ? std::move(outline) : std::move(e);
}

checkRun::checkRun(designRules& r, int code)
    : ruleName(r.getRuleName()),
      rules(r),
      design(r.design),
      source(r.design->currentCell),
      helpCode(code),
      errorLayer(r.errorLayer),
      listing(r.isListing()),
      graphical(r.isGraphical()) {
    if (const designRules::area where = rules.getCheckArea(); where != designRules::wholeCell) {
        isLimited = true;
        area = rules.areaOf(where);
    }
    rules.beginReport(source->cellName);
    hideMarkers();
    sinceMessage.start();
}

checkRun::~checkRun() {
    for (const auto& [node, e] : hidden) node->thisElement = e;
    while (markers) {
        delete markers->thisElement;
        delete std::exchange(markers, markers->nextElement);
    }
}

// What checks have marked is no part of the design. It stays out of sight until the check ends.
void checkRun::hideMarkers() {
    if (rules.markerCells.empty()) return;
    for (elementList* node = source->firstElement; node; node = node->nextElement) {
        element* e = node->thisElement;
        if (!e || !e->isCellref() || !rules.isMarkerCell(e->depend())) continue;
        hidden.push_back({node, e});
        node->thisElement = nullptr;
    }
}

// --- what is checked

layerTree checkRun::drawn(const std::vector<int>& layers, std::int64_t reach) {
    layerTree tree(source, layers);
    if (isLimited) tree.flatten(rectangle::grown(area, reach));
    return tree;
}

// The shapes of a flat tree that touch a window, and those that touch one of them, and so on.
static std::vector<const layerTree::shape*> connected(const layerTree& tree, const QRect& window) {
    const auto& shapes = tree.top().shapes;
    std::vector<const layerTree::shape*> found;
    std::vector<bool> taken(shapes.size());
    const auto takeNear = [&](const QRect& place) {
        tree.top().index().search(place, [&](int i) {
            if (taken[i]) return;
            taken[i] = true;
            found.push_back(&shapes[i]);
        });
    };
    takeNear(window);
    for (std::size_t i = 0; i < found.size(); i++) takeNear(found[i]->boxAt({}));
    return found;
}

layerTree checkRun::combined(const char* operation, const std::vector<int>& layers, std::int64_t reach, int parameter) {
    cell near;
    const QRect window = rectangle::grown(area, reach);
    if (isLimited) {
        std::vector<int> each = layers;
        std::sort(each.begin(), each.end());
        each.erase(std::unique(each.begin(), each.end()), each.end());
        layerTree tree(source, each);
        tree.flatten();
        for (const layerTree::shape* s : connected(tree, window))
            if (s->solid) near.addElement(s->copyAt({}).release());
    }
    booleanThreadManager manager;
    const auto layer = [&](std::size_t i) { return i < layers.size() ? layers[i] : -1; };
    manager.setSource(isLimited ? &near : source, layer(0), layer(1));
    manager.setSource3(layer(2));
    manager.setSource4(layer(3));
    manager.setSource5(layer(4));
    manager.setParameter1(parameter);
    cell& result = results.emplace_back();
    manager.setDest(&result, 0);
    manager.setFrame(0, 0, frameMergeAll);
    if (!aborted()) manager.doOperation(QLatin1String(operation));
    isBroken |= manager.failed();
    layerTree tree(&result, {0});
    if (isLimited) tree.flatten(window);
    return tree;
}

void checkRun::merge(cell& shapes, int layer, cell* result) {
    if (!shapes.firstElement || aborted()) return;
    booleanThreadManager manager;
    manager.setSource(&shapes, layer, -1);
    manager.setDest(result, 0);
    manager.setFrame(0, 0, frameMergeAll);
    manager.doOperation("A merge");
    isBroken |= manager.failed();
}

layerTree checkRun::merged(int layer, std::int64_t reach) {
    const auto flat = [&] { return combined("A merge", {layer}, reach); };
    if (isLimited) return flat();
    const layerTree tree = drawn({layer});
    if (tree.top().arrays.empty()) return flat();
    const crossings open(tree);
    std::unordered_map<const layerTree::group*, cell*> made;
    cell* top = nullptr;
    for (const layerTree::group& g : tree.groups()) {
        cell alone;
        for (const layerTree::shape& s : g.shapes)
            if (s.solid && !open.contains(s)) alone.addElement(s.copyAt({}).release());
        made[&g] = top = &results.emplace_back();
        merge(alone, layer, top);
        for (const layerTree::array& a : g.arrays) {
            cellrefArray* placed =
                top->addCellrefArray(made[a.used], a.places.pos, a.places.pos, a.places.nx, a.places.ny);
            placed->columnStep = a.places.columnStep;
            placed->rowStep = a.places.rowStep;
        }
    }
    cell across;
    open.each(tree.top(), {}, [&](const layerTree::shape& s, QPoint at) { across.addElement(s.copyAt(at).release()); });
    merge(across, layer, top);
    return layerTree(top, {0});
}

// --- judging

bool checkRun::aborted() {
    workerThread* worker = workerThread::current();
    if (worker && worker->aborted()) stopped = true;
    return stopped;
}

void checkRun::refuse(const char* why) {
    isBroken = true;
    reason = why;
}

void checkRun::tellProgress(std::uint64_t shapes) {
    if (sinceMessage.elapsed() <= 200) return;
    design->tell(ruleName + tr(", %1 shapes checked.").arg(shapes));
    sinceMessage.restart();
}

void checkRun::inParallel(std::uint64_t shapes, int jobs, const std::function<void(int)>& job) {
    const auto work = [&](int i) {
        if (!stopped) job(i);
    };
    const auto started = [&](int begun) {
        aborted();
        tellProgress(checked + std::uint64_t(double(shapes) * begun / jobs));
    };
    isBroken |= !parallelJobs(jobs, system::getProcessors(), work, started);
    checked += shapes;
}

namespace {

// What was found in a shape holds at all its places.
class findings : public drcReporter {
 public:
    void reportError(QPoint p1, QPoint p2, double length) override { all.push_back({line, p1, p2, 0, length}); }
    void reportError(QPoint p, int size, double length) override { all.push_back({place, p, {}, size, length}); }
    void reportErrorDeg(QPoint p, int size, double angle) override { all.push_back({corner, p, {}, size, angle}); }

    void tell(drcReporter& run, QPoint at) const {
        for (const finding& f : all) {
            if (f.kind == line) run.reportError(sum(f.p1, at), sum(f.p2, at), f.value);
            if (f.kind == place) run.reportError(sum(f.p1, at), f.size, f.value);
            if (f.kind == corner) run.reportErrorDeg(sum(f.p1, at), f.size, f.value);
        }
    }

 private:
    enum kind { line, place, corner };
    struct finding {
        findings::kind kind;
        QPoint p1, p2;
        int size;
        double value;
    };
    std::vector<finding> all;
};

struct failure {
    int shape;
    findings found;
};

// Some shapes of a group, and which of them fail.
struct part {
    const layerTree::group* in;
    int from, to;
    std::vector<failure> failing;
};

}  // namespace

void checkRun::judge(const layerTree& tree, const shapeTest& passes, const std::function<void(element&)>& failed) {
    std::vector<part> parts;
    for (const layerTree::group& g : tree.groups())
        for (int from = 0, all = int(g.shapes.size()); from < all; from += 1000)
            parts.push_back({&g, from, std::min(all, from + 1000), {}});
    inParallel(tree.top().count, int(parts.size()), [&](int job) {
        part& p = parts[job];
        for (int i = p.from; i < p.to; i++) {
            const layerTree::shape& s = p.in->shapes[i];
            const std::unique_ptr<element> copy = s.asDrawn && s.upright ? nullptr : s.copyAt({});
            findings found;
            if (!passes(copy ? *copy : *s.source, &found)) p.failing.push_back({i, std::move(found)});
        }
    });

    std::unordered_map<const layerTree::group*, std::vector<const failure*>> failing;
    for (const part& p : parts)
        for (const failure& f : p.failing) failing[p.in].push_back(&f);
    std::unordered_set<const layerTree::group*> worth;  // hold some, or use a group that does
    for (const layerTree::group& g : tree.groups())
        if (failing.contains(&g) || std::any_of(g.arrays.begin(), g.arrays.end(),
                                                [&](const layerTree::array& a) { return worth.contains(a.used); }))
            worth.insert(&g);
    const std::function<void(const layerTree::group&, QPoint)> walk = [&](const layerTree::group& g, QPoint at) {
        if (const auto found = failing.find(&g); found != failing.end())
            for (const failure* f : found->second) {
                const layerTree::shape& s = g.shapes[f->shape];
                if (aborted()) return;
                if (!isChecked(s.boxAt(at))) continue;
                f->found.tell(*this, at);
                failed(*s.copyAt(at));
            }
        for (const layerTree::array& a : g.arrays) {
            if (!worth.contains(a.used)) continue;
            for (int i = 0; i < a.places.nx; i++)
                for (int j = 0; j < a.places.ny; j++) walk(*a.used, sum(at, a.places.at(i, j)));
        }
    };
    if (worth.contains(&tree.top())) walk(tree.top(), {});
}

void checkRun::judgePairs(layerTree& tree, std::int64_t reach, pairSearch::kind pairs, const pairSearch::test& breaks,
                          const std::function<void(const pairSearch::pair&)>& broken) {
    pairSearch search(tree, reach, pairs, breaks);
    inParallel(tree.top().count, search.jobs(), [&](int job) { search.work(job); });
    search.each([&](const pairSearch::pair& p) {
        // What lies near both touches the check area.
        const QRect a = rectangle::grown(p.first.box(), reach), b = rectangle::grown(p.second.box(), reach);
        const QRect between = rectangle::make(std::max(a.left(), b.left()), std::max(a.bottom(), b.bottom()),
                                              std::min(a.right(), b.right()), std::min(a.top(), b.top()));
        if (!aborted() && isChecked(between)) broken(p);
    });
}

// --- violations

void checkRun::mark(element* e) {
    e->select = false;
    markers = new elementList(e, markers);
}

void checkRun::markText(QPoint p, const QString& text) {
    auto* label = new txt(errorLayer, p, text);
    label->width = -15;  // pixels, at every zoom
    mark(label);
}

void checkRun::add(QPoint p1, QPoint p2, double value) {
    reports++;
    if (!listing) return;
    drcErrorItem item(ruleName, helpCode, value);
    item.point1 = p1;
    item.point2 = p2;
    rules.violations.addNew(std::move(item));
}

void checkRun::reportError(QPoint p1, QPoint p2, double length) {
    add(p1, p2, length * design->userunits);
    if (!graphical) return;
    const auto halves = [](int a, int b) { return int(((std::int64_t(a) + 1) >> 1) + ((std::int64_t(b) + 1) >> 1)); };
    auto* line = new path;
    line->layerNum = short(errorLayer);
    line->points = {p1, p2};
    mark(line);
    markText(QPoint(halves(p1.x(), p2.x()), halves(p1.y(), p2.y())), QString::number(length * design->userunits));
}

void checkRun::addSquare(QPoint p, int size, double value) {
    const QPoint half(size / 2, size / 2);
    add(difference(p, half), sum(p, half), value);
}

void checkRun::reportError(QPoint p, int size, double length) {
    addSquare(p, size, length * design->userunits);
    if (graphical) markText(p, QString::number(length * design->userunits));
}

void checkRun::reportErrorDeg(QPoint p, int size, double angle) {
    addSquare(p, size, angle);
    if (graphical) markText(p, QString::number(angle, 'g', 4) + QChar(0xB0));
}

void checkRun::reportErrorNum(QPoint p, int size, double number) {
    addSquare(p, size, number);
    if (graphical) markText(p, QString::number(number, 'g', 4));
}

void checkRun::reportError(element* e) {
    extent box;
    e->minimum(&box.lower);
    e->maximum(&box.upper);
    if (box.isEmpty()) box = {{}, {}};
    add(box.lower, box.upper, 0);
    if (!graphical) return;
    element* copy = e->copy();
    copy->layerNum = short(errorLayer);
    if (copy->isText()) copy->setWidth(-14);
    mark(copy);
}

void checkRun::keep(const element& e) {
    if (!graphical) return;
    element* copy = const_cast<element&>(e).copy();
    copy->layerNum = short(errorLayer);
    copy->select = false;
    kept.addElement(copy);
}

void checkRun::keepAndReport(element& e) {
    keep(e);
    if (listing) reportError(&e);
}

// --- the end

void checkRun::complete() {
    for (const auto& [node, e] : std::exchange(hidden, {})) node->thisElement = e;
    if (checked > 0) design->tell(ruleName + tr(", %1 shapes checked.").arg(checked));
    const bool unfinished = isBroken || aborted();
    if (unfinished) error = std::max(error, 1);
    rules.error = error;
    rules.errorCount += error;
    const auto finish = [&](const QString& line, const QString& message) {
        rules.addResult(ruleName + ": " + line + "\n");
        design->tell(ruleName + ", " + message);
    };
    if (unfinished) return finish("not completed", tr(reason));
    if (error == 0)
        finish("no errors", tr("no errors"));
    else
        finish(QString::number(error) + " error(s)", tr("%1 errors").arg(error));
    placeMarkers(source->cellName + ":" + ruleName);
}

// A rule has one cell of markers for each checked cell. The design changes only when there is something to place or to
// take away, and it can be undone.
void checkRun::placeMarkers(const QString& name) {
    cell* const old = design->findCell(name);
    const bool draws = error > 0 && graphical;
    if (!old && !draws) return;
    design->prepareUndo();
    if (old) {
        rules.markerCells.erase(old);
        design->deleteForUndo(old);
    }
    if (draws) {
        cell* c = design->addCell(name);
        c->addElements(std::exchange(kept.firstElement, nullptr));
        c->addElements(std::exchange(markers, nullptr));
        source->addCellref(c, QPoint(0, 0));
        source->paintInfoState = 0;
        design->keepForUndo(c);
        rules.markerCells[c] = name;
    }
    design->setModifyChanged();
}
