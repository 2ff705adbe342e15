/*
 * Carries one design rule check from reading the shapes to placing the markers. The constructor
 * takes over the settings of the rules object; a layer tree is then read, combined by boolean
 * operations where needed, and judged by single shapes, by pairs or by surroundings. Tests run in
 * parallel, mostly once for shapes that repeat, and afterwards the calling thread moves the
 * findings to their places, counts errors and gathers markers. complete has to come last, because
 * it gives away the list and the markers and turns the counters into the result.
 */
#include "drc/checkRun.h"

#include "boolmw/booleanThreadManager.h"
#include "boolmw/parallelJobs.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/errorMark.h"
#include "database/path.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "design/markerChange.h"
#include "design/markersAside.h"
#include "drc/crossings.h"
#include "drc/ruleTable.h"
#include "geometry/pointSum.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/system.h"

#include <QCoreApplication>

#include <cstring>
#include <new>

static QString tr(const char* text) { return QCoreApplication::translate("checkRun", text); }

// Takes ownership. A path comes back as a polygon; other elements, and a path whose conversion
// gives null, come back as they were.
std::unique_ptr<element> outlined(std::unique_ptr<element> e) {
    if (!e->isPath()) return e;
    std::unique_ptr<element> outline(e->convertToPolygon());
    return outline ? std::move(outline) : std::move(e);
}

checkRun::checkRun(designRules& r, int code, const ruleCall& call)
    : ruleName(r.getRuleName()),
      rules(r),
      design(r.design),
      source(r.design->currentCell),
      helpCode(code),
      errorLayer(r.errorLayer),
      listing(r.isListing()),
      graphical(r.isGraphical()) {
    // An empty region doesn't throw here: refuse only notes the reason, and complete later reports
    // the check as not completed.
    if (const designRules::area where = rules.getCheckArea(); where != designRules::wholeCell) {
        isLimited = true;
        isOfView = where == designRules::view;
        area = rules.areaOf(where);
        if (rectangle::width(area) <= 0 || rectangle::height(area) <= 0)
            refuse(
                QT_TRANSLATE_NOOP("checkRun", "There is no region to check yet. Define one, or check the whole cell."));
    }
    rules.beginReport(source);
    {
        const std::lock_guard lock(rules.mutex);
        identity = {ruleIdentity(rules.recordedName, call.layers), call.options};
        // Has to be read before the exchange below empties rules.values. The exchange leaves
        // nothing behind, so the values of one form can't turn up in the message of the next
        // check.
        isOfForm = rules.values.has_value();
        values = std::exchange(rules.values, {}).value_or(QStringList());
    }
    if (isOfForm && isLimited) remark(isOfView ? tr("in view only") : tr("in the region only"));
    sinceMessage.start();
}

checkRun::~checkRun() {
    // Markers are still linked here when placeMarkers wasn't reached or had nothing to place;
    // otherwise it has taken the chain and left null. A list node doesn't stand for its element,
    // so both are deleted.
    while (markers) {
        delete markers->thisElement;
        delete std::exchange(markers, markers->nextElement);
    }
}

// --- what is checked

// What a macro looked for by its name and didn't find is -1: nothing lies there, and nothing is wrong.
layerTree checkRun::read(const std::vector<int>& layers) {
    if (std::ranges::any_of(layers, [](int layer) { return layer < 0; })) {
        refuse(QT_TRANSLATE_NOOP("checkRun", "A layer to check doesn't exist."));
        throw workAborted();
    }
    layerTree tree = rules.treeOf(source, layers);
    // The layers read are appended behind the entries set by the constructor. The joined list is
    // the key of the violations, while placeMarkers uses only the first two entries, so their
    // order matters.
    for (int layer : layers)
        if (const QString number = QString::number(layer); !identity.contains(number)) identity << number;
    for (const QString& text : design->remarks(tree.leftOut(), layers)) remark(text);
    if (isOfForm) tellEmpty(tree, layers);
    return tree;
}

// Who has mistaken the layer, or forgotten a region, would take its "no errors" for a clean design.
void checkRun::tellEmpty(const layerTree& tree, const std::vector<int>& layers) {
    // A shape's layer is its position in the list of layers asked for, not the layer number, which
    // is why it can index both vectors. Without a region isThere starts out true, and only the
    // remark about an empty layer can arise.
    std::vector<bool> isDrawn(layers.size()), isThere(layers.size(), !isLimited);
    for (const layerTree::group& g : tree.groups())
        for (const layerTree::shape& s : g.shapes) isDrawn[s.layer] = true;
    if (isLimited)
        layerTree::each(tree.top(), area, {}, [&](const layerTree::shape& s, QPoint) { isThere[s.layer] = true; });
    for (std::size_t i = 0; i < layers.size(); i++) {
        if (!isDrawn[i])
            remark(tr("layer %1 is empty").arg(layers[i]));
        else if (!isThere[i])
            remark((isOfView ? tr("nothing on layer %1 in view") : tr("nothing on layer %1 in the region"))
                       .arg(layers[i]));
    }
}

// Without a region the cell hierarchy is kept and each cell can be judged once. With one, the tree
// is flattened for the region grown by reach, so that neighbours just outside it still take part.
layerTree checkRun::drawn(const std::vector<int>& layers, std::int64_t reach) {
    layerTree tree = read(layers);
    if (isLimited) tree.flatten(rectangle::grown(area, reach));
    return tree;
}

layerTree checkRun::surrounded(int layer, int other, std::int64_t reach) {
    layerTree tree = read({layer, other});
    if (!isLimited) return tree;
    // Shapes of the first layer may stick out of the region, and their surroundings count there,
    // too. With a region ending at x = 100, a shape in it ending at 250 and a reach of 10, the
    // window ends at 260. The layer is read a second time for this; remark and the test in read
    // drop what would be noted twice.
    const extent own = drawn({layer}).top().box;
    const QRect window = rectangle::grown(own.isEmpty() ? area : rectangle::united(area, rectOf(own)), reach);
    // A window that holds the whole cell leaves nothing out, so the hierarchy can stay.
    if (!rectangle::contains(window, rectOf(tree.top().box))) tree.flatten(window);
    return tree;
}

// Combines the layers of a tree, each cell by itself. What lies near other cells is done with them, at all its places.
class checkRun::operationOnCells {
 public:
    operationOnCells(checkRun& run, layerTree& tree, const std::vector<int>& treeLayers, const made& what)
        : run(run), tree(tree), what(what), open(tree, reaching(treeLayers)) {
        // Bit i stands for position i in treeLayers, the same numbering as in the shapes. With
        // tree layers 5, 7 and 9 and an operation on 5 and 9, used is binary 101.
        for (std::size_t i = 0; i < treeLayers.size(); i++)
            if (std::find(what.layers.begin(), what.layers.end(), treeLayers[i]) != what.layers.end()) used |= 1u << i;
        open.connect();
    }

    // Works in one of two ways. If more than half of the shapes lie near other cells, say 501 of
    // 1000, the whole source cell is combined at once. Otherwise each group is combined alone
    // without its open shapes, and these follow in one flat cell whose results go to the top
    // group.
    void addTo(layerTree::shapeLists& results, short layer) {
        // Where most shapes lie near other cells, copies of them all would only fill the memory.
        if (!run.isLimited && open.count() > double(tree.top().count) / 2) {
            const markersAside aside(tree.leftOut());
            return perform(*run.source, results[&tree.top()], layer);
        }
        for (const layerTree::group& g : tree.groups()) {
            cell alone;
            bool any = false;
            for (const layerTree::shape& s : g.shapes) {
                if (!takesPart(s) || open.contains(s)) continue;
                alone.addElement(s.copyAt({}).release());
                // A group without a shape in a layer that can yield results, for example one with
                // only the subtracted layer, would give nothing, so the operation is skipped for
                // it.
                any |= who.holds(s);
            }
            if (any) perform(alone, results[&g], layer);
        }
        cell across;
        // Several open shapes may have the same neighbour. The set lets each shape in once for
        // each place, since a doubled one would only add work.
        std::unordered_set<layerTree::place, layerTree::hash> taken;
        open.each([&](const layerTree::shape& s, QPoint at) {
            run.check();
            across.addElement(s.copyAt(at).release());
            // Here every layer that takes part is also one that open has looked at, so no layer is
            // left whose shapes the search below could add.
            if (used == who.layers) return;
            const QRect near = rectangle::grown(s.boxAt(at), who.far);
            layerTree::each(tree.top(), near, {}, [&](const layerTree::shape& other, QPoint there) {
                if (takesPart(other) && !who.holds(other) && taken.insert({&other, there}).second)
                    across.addElement(other.copyAt(there).release());
            });
        });
        if (across.firstElement) perform(across, results[&tree.top()], layer);
    }

 private:
    // Every result lies in the first layer, except for what is merged. It grows by the parameter, at acute corners by
    // more.
    crossings::reaching reaching(const std::vector<int>& treeLayers) {
        // An operation with neither * nor - in its text merges, and a shape of any of its layers
        // may then be part of a result; otherwise only the first layer counts.
        const bool merges = !std::strchr(what.operation, '*') && !std::strchr(what.operation, '-');
        for (std::size_t i = 0; i < treeLayers.size(); i++)
            if (merges ? std::find(what.layers.begin(), what.layers.end(), treeLayers[i]) != what.layers.end()
                       : treeLayers[i] == what.layers.front())
                who.layers |= 1u << i;
        const auto isUpright = [](const layerTree::group& g) {
            return std::all_of(g.shapes.begin(), g.shapes.end(), [](const auto& s) { return s.upright || !s.solid; });
        };
        const bool upright = std::all_of(tree.groups().begin(), tree.groups().end(), isUpright);
        // Widened to 64 bits before abs, because the smallest int has no positive counterpart. A
        // parameter of -100 reaches 100 if all solid shapes are upright, and 400 as soon as one
        // isn't.
        who.far = std::abs(std::int64_t(what.parameter)) * (upright ? 1 : 4);
        return who;
    }
    bool takesPart(const layerTree::shape& s) const { return s.solid && (used >> s.layer & 1); }

    void perform(cell& shapes, std::vector<layerTree::shape>& results, short layer) {
        abortCheck::now();
        booleanThreadManager manager;
        // Inputs the operation doesn't have are passed as -1.
        const auto number = [&](std::size_t i) { return i < what.layers.size() ? what.layers[i] : -1; };
        manager.setSource(&shapes, number(0), number(1));
        manager.setSource3(number(2));
        manager.setSource4(number(3));
        manager.setSource5(number(4));
        manager.setParameter1(what.parameter);
        // Kept in run.results and not on the stack, because the shapes made from its elements at
        // the end of this method are used long after it returns.
        cell& result = run.results.emplace_back();
        manager.setDest(&result, 0);
        manager.setFrame(0, 0, what.inParts ? frameMergeSmall : frameMergeAll);
        manager.doOperation(QLatin1String(what.operation));
        // A failed operation doesn't stop the run: its results are still judged, and complete
        // reports the check as not completed.
        run.isBroken |= manager.failed();
        if (manager.memoryRanOut()) run.refuse(QT_TRANSLATE_NOOP("checkRun", "The memory is full."));
        results.reserve(results.size() + std::size_t(result.countElements()));
        for (element* e : result.elements()) results.push_back(tree.shapeOf(e, layer));
    }

    checkRun& run;
    layerTree& tree;
    const made& what;
    // Has to be declared before open. The initializer of open calls reaching, which fills who;
    // declared behind it, who would be reset to empty afterwards.
    crossings::reaching who{};
    unsigned used = 0;
    crossings open;
};

// Drops optional layers that weren't found. The needed ones stay in even when negative, so that
// read refuses the check.
std::vector<int> checkRun::used(std::vector<int> needed, std::initializer_list<int> others) {
    std::ranges::copy_if(others, std::back_inserter(needed), [](int layer) { return layer >= 0; });
    return needed;
}

// Entry i of wanted becomes layer i of the tree returned. For the layer lists {5, 7} and {7, 9}
// the layers 5, 7 and 9 are read once, and the results get the layers 0 and 1. An entry without an
// operation passes on the shapes of its first layer under the new number.
layerTree checkRun::combined(const std::vector<made>& wanted, std::int64_t reach) {
    std::vector<int> layers;
    for (const made& m : wanted)
        for (int layer : m.layers)
            if (std::ranges::find(layers, layer) == layers.end()) layers.push_back(layer);
    layerTree tree = read(layers);
    if (isLimited) tree.flattenConnected(rectangle::grown(area, reach));
    layerTree::shapeLists results;
    for (std::size_t i = 0; i < wanted.size(); i++) {
        if (wanted[i].operation) {
            operationOnCells(*this, tree, layers, wanted[i]).addTo(results, short(i));
            continue;
        }
        for (const layerTree::group& g : tree.groups())
            for (layerTree::shape s : g.shapes) {
                if (layers[s.layer] != wanted[i].layers.front()) continue;
                s.layer = short(i);
                results[&g].push_back(s);
            }
    }
    // Replaced only after the last entry, since each one works on the shapes as they were read.
    tree.replaceShapes(std::move(results));
    return tree;
}

// --- judging

void checkRun::refuse(const char* why) {
    isBroken = true;
    // Only the pointer is kept, so the text has to outlive the run, as a literal does. It stays
    // untranslated until complete shows it.
    reason = why;
    listed = {};  // they may be what has filled the memory
}

void checkRun::remark(const QString& text) {
    if (!remarks.contains(text)) remarks << text;
}

void checkRun::tellProgress(std::uint64_t shapes) {
    if (sinceMessage.elapsed() <= 200) return;
    design->tell(shownRuleName(ruleName) + tr(", %1 shapes checked.").arg(shapes));
    sinceMessage.restart();
}

void checkRun::inParallel(std::uint64_t shapes, int jobs, const std::function<void(int)>& job) {
    // An estimate by the share of jobs begun: with 3000 shapes and 4 of 10 jobs begun, 1200 are
    // added to those of earlier calls. The exact number is added to checked only after the jobs
    // have ended.
    const auto started = [&](int begun) { tellProgress(checked + std::uint64_t(double(shapes) * begun / jobs)); };
    memoryJobs all;
    isBroken |= !all.run(jobs, system::getProcessors(), job, started);
    // Turns a shortage of memory in the jobs into an exception in the calling thread.
    if (all.memoryRanOut()) throw std::bad_alloc();
    checked += shapes;
}

namespace {

struct failure {
    // Index in the shapes of the whole group, not counted from the start of the part.
    int shape;
    findings found;
};

// Some shapes of a group, moved by less than the period, and which of them fail.
struct part {
    const layerTree::group* in;
    QPoint moved;
    int from, to;
    // Filled only by the job with the index of this part, so the jobs share no list.
    std::vector<failure> failing = {};
};

QPoint rest(QPoint at, int period) {
    // In C++ the remainder takes the sign of the dividend. Adding the period brings it into 0 to
    // period - 1: with period 10, -3 becomes 7. The period must not be 0.
    const auto within = [period](int v) { return v % period + (v % period < 0 ? period : 0); };
    return QPoint(within(at.x()), within(at.y()));
}

// Places where a group's shapes get the same answer have one key.
layerTree::neighbours keyOf(const layerTree::group& g, QPoint at, int period) {
    return {&g, nullptr, rest(at, period)};
}

// Cuts the work into jobs of at most 1000 shapes: 2500 shapes become 0 to 999, 1000 to 1999 and
// 2000 to 2499. With period 1 the place of a group can't matter, and it is tested once. Otherwise
// it is tested once for each different remainder: with period 10, places at x = 3 and x = 13 share
// one test, a place at x = 5 needs another.
std::vector<part> partsOf(const layerTree& tree, int period) {
    std::vector<part> parts;
    const auto add = [&](const layerTree::group& g, QPoint moved) {
        for (int from = 0, all = int(g.shapes.size()); from < all; from += 1000)
            parts.push_back({&g, moved, from, std::min(all, from + 1000)});
    };
    if (period == 1) {
        for (const layerTree::group& g : tree.groups()) add(g, {});
        return parts;
    }
    abortCheck check;
    std::unordered_set<layerTree::neighbours, layerTree::hash> known;
    tree.eachPlace(tree.holders([](const layerTree::group& g) { return !g.shapes.empty(); }),
                   [&](const layerTree::group& g, QPoint at) {
                       check();
                       if (known.insert(keyOf(g, at, period)).second) add(g, rest(at, period));
                   });
    return parts;
}

}  // namespace

findings checkRun::nothingFound() const {
    findings found;
    if (isLimited) found.area = area;
    return found;
}

void checkRun::judge(const layerTree& tree, const shapeTest& test, int period) {
    std::vector<part> parts = partsOf(tree, period);
    inParallel(tree.top().count, int(parts.size()), [&](int job) {
        part& p = parts[job];
        for (int i = p.from; i < p.to; i++) {
            const layerTree::shape& s = p.in->shapes[i];
            // A shape that needs neither turning nor moving is tested without a copy. The test
            // then gets the source element itself, possibly one of the design, and must leave it
            // unchanged.
            const std::unique_ptr<element> copy =
                s.asDrawn && s.upright && p.moved.isNull() ? nullptr : s.copyAt(p.moved);
            findings found = nothingFound();
            test(copy ? *copy : *s.source, found);
            if (!found.isEmpty()) p.failing.push_back({i, std::move(found)});
        }
    });

    // Holds pointers into the parts, so these must not change from here on.
    std::unordered_map<layerTree::neighbours, std::vector<const failure*>, layerTree::hash> failing;
    std::unordered_set<const layerTree::group*> groups;
    for (const part& p : parts)
        for (const failure& f : p.failing) {
            failing[keyOf(*p.in, p.moved, period)].push_back(&f);
            groups.insert(p.in);
        }
    const auto wrong = tree.holders([&](const layerTree::group& g) { return groups.contains(&g); });
    tree.eachPlace(wrong, [&](const layerTree::group& g, QPoint at) {
        const auto found = failing.find(keyOf(g, at, period));
        // A group may fail at one remainder and pass at another, so a group with failures can
        // still have places without any.
        if (found == failing.end()) return;
        for (const failure* f : found->second) {
            check();
            const layerTree::place p{&g.shapes[f->shape], at};
            // The findings were made with the group at the remainder of its place, so only the
            // difference is added. With period 10, a group at x = 23 was tested at 3, and its
            // findings move by 20.
            if (isChecked(p.box())) tell(f->found, difference(at, rest(at, period)), p, nullptr, false);
        }
    });
}

void checkRun::judgePairs(layerTree& tree, std::int64_t reach, pairSearch::kind pairs, const pairSearch::test& test) {
    const auto testInArea = [&](const pairSearch::place& first, const pairSearch::place& second, findings& found) {
        // Sets the check area before the test runs, because a test may depend on it.
        found = nothingFound();
        test(first, second, found);
    };
    pairSearch search(tree, reach, pairs, testInArea);
    inParallel(tree.top().count, search.jobs(), [&](int job) { search.work(job); });
    search.each([&](const pairSearch::pair& p) {
        check();
        // What lies near both touches the check area.
        const QRect a = rectangle::grown(p.first.box(), reach), b = rectangle::grown(p.second.box(), reach);
        // The overlap of both grown boxes: if one shape ends at x = 100, the other begins at 130
        // and reach is 50, it spans 80 to 150 in x.
        const QRect between = rectangle::make(std::max(a.left(), b.left()), std::max(a.bottom(), b.bottom()),
                                              std::min(a.right(), b.right()), std::min(a.top(), b.top()));
        if (isChecked(between)) tell(*p.found, p.moved, p.first, &p.second, true);
    });
}

void checkRun::judgeAmong(const layerTree& tree, int own, std::int64_t reach, const placeTest& test) {
    struct judged {
        layerTree::place p;
        const layerTree::group* within;  // where its surroundings are
        findings found;
    };
    // Done before the jobs start, which search the tree from several threads.
    tree.buildIndexes();
    // Shapes of the own layer with other cells within reach may have different surroundings at
    // each place. They are judged place by place in the top group; the rest are judged once within
    // their own group.
    const crossings open(tree, {1u << own, reach});
    std::vector<judged> list;
    for (const layerTree::group& g : tree.groups())
        for (const layerTree::shape& s : g.shapes)
            if (s.layer == own && !open.contains(s)) list.push_back({{&s, {}}, &g, nothingFound()});
    // Splits the list: entries before it stand for all places of their group and are repeated
    // there, those from it on already carry their final place.
    const std::size_t alike = list.size();
    open.each([&](const layerTree::shape& s, QPoint at) {
        check();
        if (isChecked(s.boxAt(at))) list.push_back({{&s, at}, &tree.top(), nothingFound()});
    });
    constexpr std::size_t inJob = 1000;
    // Rounded up, so that a remainder gets a job, too: 2500 entries make 3 jobs.
    inParallel(tree.top().count, int((list.size() + inJob - 1) / inJob), [&](int job) {
        std::vector<layerTree::place> near;
        for (std::size_t i = job * inJob; i < std::min(list.size(), (job + 1) * inJob); i++) {
            near.clear();
            judged& j = list[i];
            layerTree::each(*j.within, rectangle::grown(j.p.box(), reach), {},
                            [&](const layerTree::shape& s, QPoint at) {
                                if (s.layer != own) near.push_back({&s, at});
                            });
            test(j.p, near, j.found);
        }
    });

    std::unordered_map<const layerTree::group*, std::vector<const judged*>> failing;
    for (std::size_t i = 0; i < alike; i++)
        if (!list[i].found.isEmpty()) failing[list[i].within].push_back(&list[i]);
    const auto wrong = tree.holders([&](const layerTree::group& g) { return failing.contains(&g); });
    const auto tellOf = [&](const judged& j, QPoint moved) {
        check();
        // One of the two summands is always zero: shapes judged within their group have no place
        // yet, and open ones are told without a move.
        const layerTree::place p{j.p.s, sum(j.p.at, moved)};
        if (isChecked(p.box())) tell(j.found, moved, p, nullptr, true);
    };
    tree.eachPlace(wrong, [&](const layerTree::group& g, QPoint at) {
        if (const auto found = failing.find(&g); found != failing.end())
            for (const judged* j : found->second) tellOf(*j, at);
    });
    for (std::size_t i = alike; i < list.size(); i++)
        if (!list[i].found.isEmpty()) tellOf(list[i], {});
}

// Shapes are copied only to be drawn.
void checkRun::tell(const findings& found, QPoint moved, const layerTree::place& first, const layerTree::place* second,
                    bool asOutlines) {
    const auto copyOf = [&](const layerTree::place& p) { return asOutlines ? outlined(p.copy()) : p.copy(); };
    // A mesh may be in thousands of pairs.
    const auto isNew = [&](const layerTree::place& p, auto& known) { return !second || known.insert(p).second; };
    for (const findings::finding& f : found.all) {
        const QPoint a = sum(f.p1, moved), b = sum(f.p2, moved);
        switch (f.kind) {
            case findings::line:
                reportError(a, b, f.value);
                break;
            case findings::place:
                reportError(a, f.size, f.value);
                break;
            case findings::corner:
                reportErrorDeg(a, f.size, f.value);
                break;
            case findings::firstInList:
                // Without a list this finding has no effect; with one it is treated like a first
                // shape.
                if (!listing) break;
                [[fallthrough]];
            case findings::first:
            case findings::second:
                add(a, b, 0);
                // draws() is asked before isNew, as isNew also enters the shape into the set. The
                // other way round, a shape would be noted as marked although nothing was drawn.
                if (const layerTree::place& whole = f.kind == findings::second ? *second : first;
                    draws() && isNew(whole, marked))
                    markWhole(*copyOf(whole));
                break;
        }
    }
    // With countsShapes, a shape that fails against three neighbours adds its errors once, not
    // three times. Otherwise each call adds them.
    if (!found.countsShapes || told.insert(first).second) error += found.errors;
    if (!draws()) return;
    // second is null unless pairs are judged, so only a pair test may set keepsSecond or report a
    // finding of the second shape.
    if (found.keepsSecond && isNew(*second, copied)) keep(*copyOf(*second));
    if (found.keepsFirst && isNew(first, copied)) keep(*copyOf(first));
}

// --- violations

void checkRun::mark(element* e) {
    // Takes ownership of the element; the destructor or the marker cell frees it later.
    e->select = false;
    markerCount++;
    markers = new elementList(e, markers);
}

void checkRun::markText(QPoint p, const QString& text) {
    auto* label = new txt(errorLayer, p, text);
    label->width = -15;  // pixels, at every zoom
    mark(label);
}

void checkRun::add(QPoint p1, QPoint p2, double value) {
    // A full list takes no more entries, but errors are still counted by tell.
    if (!listing || listed.size() >= mostListed) return;
    drcErrorItem item(ruleName, helpCode, value);
    item.point1 = p1;
    item.point2 = p2;
    // Looks for an equal entry among the last ten only, which keeps the cost constant in a long
    // list: with 25 entries, those from index 15 on are compared. The minimum keeps the iterator
    // within a shorter list.
    const auto last = listed.end() - std::min<std::ptrdiff_t>(10, listed.size());
    if (std::find(last, listed.end(), item) == listed.end()) listed.push_back(std::move(item));
}

void checkRun::reportError(QPoint p1, QPoint p2, double length) {
    // The length arrives in database units and is shown in user units. The methods that report
    // leave error alone; tell raises it.
    add(p1, p2, length * design->userunits);
    if (!draws()) return;
    // Halves each coordinate before adding, with odd ones rounded up: 10 and 21 give 5 + 11 = 16.
    // In 64 bits the added 1 can't overflow.
    const auto halves = [](int a, int b) { return int(((std::int64_t(a) + 1) >> 1) + ((std::int64_t(b) + 1) >> 1)); };
    auto* line = new path;
    line->layerNum = short(errorLayer);
    line->points = {p1, p2};
    mark(line);
    markText(QPoint(halves(p1.x(), p2.x()), halves(p1.y(), p2.y())), QString::number(length * design->userunits));
}

void checkRun::addSquare(QPoint p, int size, double value) {
    // A size of 10 around (100, 100) lists the corners (95, 95) and (105, 105). An odd size is
    // rounded down, 7 to a half of 3.
    const QPoint half(size / 2, size / 2);
    add(difference(p, half), sum(p, half), value);
}

void checkRun::reportError(QPoint p, int size, double length) {
    addSquare(p, size, length * design->userunits);
    if (draws()) markText(p, QString::number(length * design->userunits));
}

void checkRun::reportErrorDeg(QPoint p, int size, double angle) {
    // An angle is not a length, so userunits doesn't apply. The text has four significant digits:
    // 44.98765 is shown as 44.99.
    addSquare(p, size, angle);
    if (draws()) markText(p, QString::number(angle, 'g', 4) + QChar(0xB0));
}

void checkRun::reportErrorNum(QPoint p, int size, double number) {
    addSquare(p, size, number);
    if (draws()) markText(p, QString::number(number, 'g', 4));
}

void checkRun::markWhole(const element& e) {
    element* copy = const_cast<element&>(e).copy();
    copy->layerNum = short(errorLayer);
    if (copy->isText()) copy->setWidth(-14);
    mark(copy);
}

void checkRun::reportError(element* e) {
    findings whole;
    whole.reportFirst(*e);
    add(whole.all[0].p1, whole.all[0].p2, 0);
    if (draws()) markWhole(*e);
}

// These copies are collected apart from the markers but count towards the same number;
// placeMarkers joins both in one cell.
void checkRun::keep(const element& e) {
    if (!draws()) return;
    element* copy = const_cast<element&>(e).copy();
    copy->layerNum = short(errorLayer);
    copy->select = false;
    kept.addElement(copy);
    markerCount++;
}

// --- the end

// What an aborted check has found looks like all there is: the list stays as it was.
void checkRun::complete() {
    // A broken check has ended by itself and still hands over its list, flagged as incomplete in
    // the last argument; an aborted one leaves the list untouched.
    const bool isAborted = abortCheck::isAbortedNow(), unfinished = isBroken || isAborted;
    if (!isAborted && listing) {
        rules.violations.turnTo(source->cellName);  // the user may have turned to another cell meanwhile
        rules.violations.replace(identity.join('\n'), ruleName, helpCode, std::move(listed),
                                 isLimited ? area : layerTree::everywhere(), !unfinished);
    }
    if (checked > 0 && !isAborted) design->tell(shownRuleName(ruleName) + tr(", %1 shapes checked.").arg(checked));
    // An unfinished check must not pass for one without errors, so it counts as at least one even
    // if nothing was found.
    if (unfinished) error = std::max(error, 1);
    rules.error = error;
    rules.errorCount += error;
    // What a reader of "no errors" has to know stands directly behind it, where a narrow window shows it, too. Of many
    // rules that run one after the other, only the last one's message stays.
    QString limits;
    // Asked after the list has taken in this run, so the number covers the state the user sees
    // now.
    if (const int toMend = error == 0 ? rules.violations.toMend() : 0; toMend > 0)
        limits = " (" + tr("violations in the list: %1").arg(toMend) + ')';
    for (const QString& text : remarks) limits += " (" + text + ')';
    // The result line stays untranslated, the message to the user is translated. A result with
    // remarks is not passed on as a plain success even with no errors, and an aborted check gives
    // its result but no message.
    const auto finish = [&](const QString& line, const QString& message) {
        rules.addResult((QStringList{ruleName + ": " + line} + values + remarks).join(", "),
                        error == 0 && remarks.isEmpty());
        if (!isAborted) design->tell((QStringList{shownRuleName(ruleName), message + limits} + values).join(", "));
    };
    // Returns before placeMarkers, so the markers of an earlier complete check stay in the design.
    if (unfinished) return finish("not completed", tr(reason));
    if (error == 0)
        finish("no errors", tr("no errors"));
    else
        finish(QString::number(error) + " error(s)",
               (draws() || !graphical ? tr("%1 errors") : tr("%1 errors, the first ones have markers")).arg(error));
    placeMarkers(source->cellName + ":" + ruleName);
}

static bool isPlaced(const cell* markers, cell* source) {
    for (element* e : source->elements())
        if (e->depend() == markers) return static_cast<reference*>(e)->pos == QPoint();
    return false;
}

// Nothing else lies on it: who puts unused layers out of sight has done that with it, too.
static void showLayer(int number) {
    const layersOfDesign::forEye own;
    layer& l = layers::num[number];
    if (!l.enabled) l.enable();
    l.visible = true;
}

// A rule has one cell of markers for each checked cell, whatever it was called there. The design changes only when
// there is something else to place or something to take away, and it can be undone.
void checkRun::placeMarkers(const QString& name) {
    const QString own = source->cellName + ':', rule = identity[0] + '\n' + identity[1];
    QList<cell*> old;
    // The cells are only collected here and deleted later, so that the walk isn't disturbed by its
    // own changes.
    for (cell* c : cellWalk(design->firstCell)) {
        if (!c->cellName.startsWith(own)) continue;
        // A cell with no recorded rule is recognised by its name: in a cell called top,
        // "top:width" leaves "width" to compare. A cell with exactly the new name is replaced in
        // either case, as the new one needs it.
        const QString madeBy = design->markers.ruleOf(c);
        const bool isOfRule =
            madeBy.isNull() ? ruleIdentity(c->cellName.mid(own.size())) == ruleIdentity(ruleName) : madeBy == rule;
        if (c->cellName == name || isOfRule) old << c;
    }
    const bool marks = error > 0 && graphical;
    if (old.isEmpty() && !marks) return;
    if (marks) showLayer(errorLayer);
    cell found;
    // From here on found owns both chains, and the members are null, so the destructor of the run
    // doesn't delete these elements again.
    found.addElements(std::exchange(kept.firstElement, nullptr));
    found.addElements(std::exchange(markers, nullptr));
    // The same markers at the same place: returning before prepareUndo leaves the design
    // unmodified and adds no undo step.
    if (marks && old.size() == 1 && design->markers.hasPlaced(old[0]) && isPlaced(old[0], source) &&
        old[0]->identical(&found))
        return;
    const markerChange only;
    design->prepareUndo();
    for (cell* c : old) design->deleteForUndo(c);
    if (marks) {
        cell* c = design->addCell(name);
        // Emptying found hands the elements to the new cell alone; otherwise both cells would own
        // them.
        c->addElements(std::exchange(found.firstElement, nullptr));
        // Placed at the origin, where isPlaced expects it in the next run, so the markers lie
        // directly on the shapes they were copied from.
        setErrorMark(source->addCellref(c, QPoint(0, 0)));
        design->keepForUndo(c);
        design->markers.add(c, rule);
    }
    design->setModifyChanged();
}
