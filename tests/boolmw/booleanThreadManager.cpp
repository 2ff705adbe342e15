/*
 * Compares what booleanThreadManager writes with a truth found point by point through windingsAt()
 * and covers(), on designs of random shapes. Where two runs should agree, such as one tile against
 * many or ample room against little, difference() compares their rings instead. In these tests the
 * sources, the frame and the destination are set first; doOperation() or doMerge() then fills the
 * destination cell and reports through showMessage. Tests that exhaust the memory do so in a child
 * process.
 */
#include "boolmw/booleanThreadManager.h"

#include "boolmw/boolEngine.h"
#include "boolmw/booleanHandler.h"
#include "boolmw/shapes.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/polygon.h"
#include "database/elementIterator.h"
#include "design/layoutDesign.h"
#include "geometry/rectangle.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <fstream>
#include <sys/resource.h>
#include <unistd.h>

namespace {

// nx and ny count the tiles in each direction. border decides how pieces cut at the tile edges are
// joined again; frameNoMerge leaves them cut.
struct frame {
    int nx, ny;
    frameBorder border;
};

// Random shapes on four layers, some of them placed by turned and mirrored references.
class design {
 public:
    // The fixed seed makes the design repeatable. For count = 400, inner gets 20 shapes and is
    // placed 1 + 3 x 2 = 7 times, so the layer lists come to 400 + 140 = 540 rings, in the
    // coordinates of top. isPolygon() keeps the text out.
    design(const world& w, int count) {
        shapeSource some(w, 7);
        for (int i = 0; i < count; i++) top.addPolygon(some.shape(), 1 + some.number(4));
        for (int i = 0; i < count / 20; i++) inner.addPolygon(some.shape(), 1 + some.number(4));
        cellref* placed = top.addCellref(&inner, some.point());
        placed->trans.edit().toggleMirror_x();
        placed->trans.edit().rotate(-90);
        top.addCellrefArray(&inner, some.point(), some.point(), 3, 2);
        top.addText(1, {0, 0}, "nothing to combine");
        for (int l = 1; l <= 4; l++)
            for (elementIterator walk(&top, elementIterator::iterateLayer, l); walk.next();)
                if (element* e = walk.currentElement; e->isPolygon()) layer[l].append(e->getPolygon()->points);
    }

    // Layers 1 to 4 serve as A to D. A new manager and result cell for each call keep one run from
    // influencing the next.
    rings combine(const char* operation, frame f, int distance = 0, std::size_t atOnce = 4000000) {
        cell result;
        booleanThreadManager manager;
        manager.shapesAtOnce = atOnce;
        manager.setSource(&top, 1, 2);
        manager.setSource3(3);
        manager.setSource4(4);
        manager.setParameter1(distance);
        manager.setFrame(f.nx, f.ny, f.border);
        manager.setDest(&result, 10);
        manager.doOperation(operation);
        EXPECT_FALSE(manager.failed());
        rings list;
        for (element* e : result.elements()) {
            EXPECT_TRUE(e->select && e->layerNum == 10);
            list.append(e->getPolygon()->points);
        }
        return list;
    }

    cell top, inner;
    rings layer[5];
};

// The rings that only one of two results has.
std::string difference(const rings& a, const rings& b) {
    std::string text;
    const auto listMissing = [&text](const rings& from, const rings& in, const char* sign) {
        for (const pointArray& r : from) {
            if (in.contains(r)) continue;
            text += sign;
            for (QPoint p : r) text += ' ' + std::to_string(p.x()) + ',' + std::to_string(p.y());
            text += '\n';
        }
    };
    listMissing(a, b, "+");
    listMissing(b, a, "-");
    return text;
}

// Upright shapes have centres on multiples of 10 from -10000 to 10000 and corners up to 750 away.
// As windingsAt() tests half a unit beside the integers, no probe can hit an upright edge.
const world places[] = {{"upright", 20000, 10, true, {0, 0}, 1500}, {"slanted", 20000, 1, false, {500, -77}, 1500}};

// holds() is the truth for one point: from which of the layers A to D cover it, it tells whether
// the result must.
struct namedOperation {
    const char* name;
    bool (*holds)(bool a, bool b, bool c, bool d);
};
// No source is set for E, and the expected values leave it out: A*B*C*D*E has to equal the product
// of the other four and not become empty.
const namedOperation operations[] = {
    {"A merge", [](bool a, bool, bool, bool) { return a; }},
    {"A+B", [](bool a, bool b, bool, bool) { return a || b; }},
    {"A-B", [](bool a, bool b, bool, bool) { return a && !b; }},
    {"B-A", [](bool a, bool b, bool, bool) { return b && !a; }},
    {"A*B", [](bool a, bool b, bool, bool) { return a && b; }},
    {"AxorB", [](bool a, bool b, bool, bool) { return a != b; }},
    {"A invert", [](bool a, bool, bool, bool) { return !a; }},
    {"A+B+C+D+E", [](bool a, bool b, bool c, bool d) { return a || b || c || d; }},
    {"A*B*C*D*E", [](bool a, bool b, bool c, bool d) { return a && b && c && d; }},
    {"A*B*C-D", [](bool a, bool b, bool c, bool d) { return a && b && c && !d; }},
    {"A'-(B+C+D+E)", [](bool a, bool b, bool c, bool d) { return a && !(b || c || d); }},
    {"A-(A*B)'", [](bool a, bool b, bool, bool) { return a && !b; }},
};

TEST(booleanThreadManager, everyOperationGivesItsRegionInAnyNumberOfTiles) {
    for (const world& w : places) {
        design d(w, 400);
        for (const namedOperation& operation : operations) {
            const rings whole = d.combine(operation.name, {1, 1, frameMergeAll});
            for (frame f : {frame{1, 1, frameMergeAll},
                            {3, 2, frameMergeAll},
                            {9, 13, frameMergeAll},
                            {9, 13, frameMergeFitting},
                            {0, 0, frameMergeSmall},
                            {5, 4, frameMergeSmall},
                            {4, 5, frameNoMerge}}) {
                SCOPED_TRACE(QString("%1 %2 %3x%4 %5")
                                 .arg(w.name, operation.name)
                                 .arg(f.nx)
                                 .arg(f.ny)
                                 .arg(f.border)
                                 .toStdString());
                const rings result = d.combine(operation.name, f);
                // These borders must give the very rings of a single tile. The others may leave a
                // region in several pieces, so only the points below judge them.
                if (f.border == frameMergeAll || f.border == frameMergeFitting) {
                    EXPECT_EQ(difference(result, whole), "");
                }
                shapeSource some(w, 3);
                for (int i = 0; i < 100; i++) {
                    const QPoint p = some.point();
                    int count = 0;
                    // Windings add up with their sign and must come to 1 inside and 0 outside: 2
                    // would mean that tiles overlap, -1 that a ring runs the wrong way round.
                    for (const pointArray& r : result) count += windingsAt(r, p);
                    bool in[5];
                    for (int l = 1; l < 5; l++) in[l] = covers(d.layer[l], p);
                    if (count == operation.holds(in[1], in[2], in[3], in[4])) continue;
                    if (!w.upright && (nearEdge(result, p) ||
                                       std::any_of(d.layer, d.layer + 5, [p](auto& l) { return nearEdge(l, p); })))
                        continue;
                    ADD_FAILURE() << p.x() << "," << p.y() << " covered " << count << " times";
                    break;
                }
            }
        }
    }
}

// Beside a layer that reaches further.
TEST(booleanThreadManager, anInvertedLayerEndsWhereTheLayerDoes) {
    design d(places[0], 400);
    // Layer 2 reaches to 50000 while layer 1 ends by 10750 at the latest, so an extent taken from
    // both layers would show.
    d.top.addBox(-50000, -50000, 100000, 100000, 2);
    const QPoint lower = d.top.minimumLayer(1), upper = d.top.maximumLayer(1);
    for (frame f : {frame{1, 1, frameMergeAll}, {3, 2, frameNoMerge}, {7, 19, frameMergeSmall}}) {
        cell both;
        booleanThreadManager manager;
        manager.setSource(&d.top, 1, 2);
        manager.setDest(&both, 10);
        manager.setFrame(f.nx, f.ny, f.border);
        for (const char* operation : {"A invert", "A merge"}) manager.doOperation(operation);
        EXPECT_EQ(std::pair(both.minimum(), both.maximum()), std::pair(lower, upper));
        // The inverted and the merged layer share one cell and together must fill the bounding box
        // of layer 1; an overlap or a gap would change the sum.
        EXPECT_EQ(both.areaLayer(10), (double(upper.x()) - lower.x()) * (double(upper.y()) - lower.y())) << f.nx;
    }
}

TEST(booleanThreadManager, fewShapesInMemoryGiveTheSame) {
    for (const world& w : places) {
        design d(w, 1000);
        // Both runs get the same frame, because borders such as frameNoMerge leave cuts that
        // depend on the tiles.
        for (const namedOperation& operation : operations)
            for (frame f : {frame{9, 13, frameMergeAll},
                            {8, 11, frameMergeFitting},
                            {12, 8, frameMergeSmall},
                            {14, 15, frameNoMerge}})
                EXPECT_EQ(difference(d.combine(operation.name, f, 0, 1500), d.combine(operation.name, f)), "")
                    << w.name << ' ' << operation.name << ' ' << f.border;
        // Two tiles can't hold that few: they get smaller.
        EXPECT_EQ(difference(d.combine("A*B", {2, 1, frameMergeAll}, 0, 300), d.combine("A*B", {2, 1, frameMergeAll})),
                  "");
    }
}

// The first number in statm is the size of the address space in pages, the quantity that RLIMIT_AS
// limits.
std::size_t addressesInUse() {
    std::size_t pages = 0;
    std::ifstream("/proc/self/statm") >> pages;
    return pages * std::size_t(sysconf(_SC_PAGESIZE));
}

// Lowers the soft limit of the whole process and never raises it again, so call it only in the
// child process of EXPECT_EXIT.
void limitMemory(std::size_t more) {
    rlimit limit{};
    getrlimit(RLIMIT_AS, &limit);
    limit.rlim_cur = addressesInUse() + more;
    setrlimit(RLIMIT_AS, &limit);
}

TEST(booleanThreadManager, aFullMemoryIsToldAndLeavesNothing) {
    if (addressesInUse() > std::size_t(1) << 40) GTEST_SKIP() << "a sanitizer takes all addresses";
    const auto fill = [](cell* c) {
        for (int i = 0; i < 300000; i++) c->addBox(i % 1000 * 200, i / 1000 * 200, 100, 100, 1);
    };
    // The limit is set after fill(), so the shapes are in memory and the operation runs short.
    // Boxes 100 wide at a pitch of 200 don't touch, so merging saves nothing. _exit() hands over
    // the verdict without running destructors.
    const auto merge = [&] {
        cell c, result;
        fill(&c);
        limitMemory(40'000'000);
        booleanThreadManager manager;
        QString last;
        QObject::connect(&manager, &booleanThreadManager::showMessage, [&](const QString& text) { last = text; });
        manager.setSource(&c, 1, -1);
        manager.setDest(&result, 5);
        manager.doMerge();
        const bool told = manager.memoryRanOut() && last == "Boolean: failed, the memory is full";
        _exit(told && result.countElements() == 0 ? 0 : 1);
    };
    EXPECT_EXIT(merge(), testing::ExitedWithCode(0), "");
    const auto oddOverlap = [&] {
        layoutDesign d;
        d.currentCell = d.addCell("top");
        fill(d.currentCell);
        // Clears the mark left by filling the cell, so that modified() speaks of the operation
        // alone.
        d.setModifySaved();
        setup::showReport = -1;
        limitMemory(100'000'000);  // the shapes still fit
        booleanHandler(&d).boolOnLayer(1, 0, 5, "A xor", 2, 1);
        _exit(!d.modified() && d.currentCell->countElements() == 300000 ? 0 : 1);
    };
    EXPECT_EXIT(oddOverlap(), testing::ExitedWithCode(0), "");
}

// What grows can come from beyond a tile.
TEST(booleanThreadManager, grownShapesReachIntoTheNextTiles) {
    // Grown by 150, a shape 100 outside a tile reaches 50 into it, so a tile must also collect
    // shapes from beyond its own edge.
    for (const world& w : places) {
        design d(w, 400);
        for (const char* operation : {"A'-(B+C+D+E)", "A-(A*B)'"})
            for (int distance : {150, -20})
                for (std::size_t atOnce : {4000000, 300})
                    EXPECT_EQ(difference(d.combine(operation, {7, 8, frameMergeAll}, distance, atOnce),
                                         d.combine(operation, {1, 1, frameMergeAll}, distance)),
                              "")
                        << w.name << ' ' << operation << ' ' << distance << ' ' << atOnce;
    }
}

// Grids and planes have thousands of corners and lie in every tile.
TEST(booleanThreadManager, largePolygonsAreCutUpOnce) {
    for (bool slanted : {false, true}) {
        boolEngine engine;
        // The 150 rows and 150 columns, 300 wide at a pitch of 1000, cross 22500 times. With about
        // four corners at each crossing, their union is one very long ring.
        for (int i = 0; i < 150; i++) {
            pointArray row = boxRing(0, i * 1000, 150000, i * 1000 + 300),
                       column = boxRing(i * 1000, 0, i * 1000 + 300, 150000);
            if (slanted) row[0].ry() -= 400;
            engine.addPointArray(GROUP_A, &row);
            engine.addPointArray(GROUP_A, &column);
        }
        engine.Do_Operation(OP_OR);
        cell c;
        c.addElement(new polygon(engine.getPointArray(nullptr), short(1), short(0)));
        ASSERT_GT(c.firstElement->thisElement->getPoints().size(), 50000);
        shapeSource some({"boxes", 140000, 10, true, {75000, 75000}, 700}, 1);
        for (int i = 0; i < 2000; i++) c.addPolygon(some.shape(), 2);
        rings results[2];
        for (int tiles : {1, 12}) {
            cell result;
            booleanThreadManager manager;
            manager.setSource(&c, 1, 2);
            manager.setDest(&result, 3);
            manager.setFrame(tiles, tiles, frameMergeAll);
            manager.doOperation("A*B");
            for (element* e : result.elements()) results[tiles == 12].append(e->getPolygon()->points);
        }
        EXPECT_GT(results[0].size(), 1000);
        EXPECT_EQ(difference(results[1], results[0]), "");
    }
}

TEST(booleanThreadManager, tilesOverlapNowhereAndMeetEverywhere) {
    cell c, result;
    c.addBox(0, 0, 1000, 300, 1);
    const auto run = [&](frame f, const char* name) {
        result.selectAll();
        result.deleteSelect();
        booleanThreadManager manager;
        QStringList told;
        QObject::connect(&manager, &booleanThreadManager::showMessage, [&](const QString& text) { told << text; });
        manager.setSource(&c, 1, -1);
        manager.setDest(&result, 5);
        manager.setFrame(f.nx, f.ny, f.border);
        manager.doOperation(name);
        return told;
    };
    // Two tiles cut the box into two pieces. frameMergeSmall joins them in a second pass with
    // messages of its own, while frameNoMerge stops after the first and keeps both.
    EXPECT_EQ(run({2, 1, frameMergeSmall}, "A merge"),
              QStringList({"Boolean: 1/2", "Boolean: 2/2", "Boolean: (pass2) 1/2", "Boolean: (pass2) 2/2",
                           "Boolean: complete"}));
    EXPECT_EQ(result.countElements(), 1);
    EXPECT_EQ(run({2, 1, frameNoMerge}, "A merge"), QStringList({"Boolean: 1/2", "Boolean: 2/2", "Boolean: complete"}));
    EXPECT_EQ(result.countElements(), 2);
    c.selectAll();
    c.deleteSelect();
    EXPECT_TRUE(run({2, 1, frameNoMerge}, "A merge").isEmpty());
}

// The tiles reach beyond a region, where B takes away as much as inside.
TEST(booleanThreadManager, shapesBesideARegionTakePartInItsLastTiles) {
    // The second box of B starts at 1030, 20 beyond the region's edge at 1010. If only shapes
    // touching the region took part, nothing would take A away from 1030 on, and a strip would
    // remain in a tile that reaches so far.
    cell c, result;
    c.addBox(0, 0, 3000, 1000, 1);
    c.addBox(0, 0, 1030, 1000, 2);
    c.addBox(1030, 0, 1970, 1000, 2);
    booleanThreadManager manager;
    manager.setSource(&c, 1, 2);
    manager.setDest(&result, 3);
    manager.setRegion(rectangle::make(0, 0, 1010, 1000));
    manager.doOperation("A-B");
    EXPECT_EQ(result.countElements(), 0);
}

}  // namespace
