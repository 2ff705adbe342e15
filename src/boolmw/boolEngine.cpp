/*
 * Runs boolean operations on the polygons collected in one list, which holds the operands before a
 * run and the results after it. The operations pass a test on winding numbers to run(), inside
 * guarded(), which turns failures into flags. run() takes the list's contents, tries tiles, and
 * otherwise builds a graph that combine() prepares, forms into rings and moves back to the list.
 * Callers then empty it through getPointArray(), or leave rings there as operands for the next
 * operation.
 */
#include "boolmw/boolEngine.h"

#include "boolmw/boolOperands.h"
#include "boolmw/boolRings.h"
#include "database/abortCheck.h"
#include "database/element.h"
#include "database/outlines.h"
#include "geometry/rectangle.h"
#include "setup/setup.h"

#include <QDir>

#include <cstdio>
#include <exception>
#include <new>

namespace {

boolRings::membership membershipOf(BOOL_OP operation) {
    switch (operation) {
        case OP_OR:
            return [](windings w) { return w.a != 0 || w.b != 0; };
        case OP_AND:
            return [](windings w) { return w.a != 0 && w.b != 0; };
        case OP_EXOR:
            // Compares being inside, not the counts: a = 2 and b = 1 lie in both groups and drop
            // out.
            return [](windings w) { return (w.a != 0) != (w.b != 0); };
        case OP_A_SUB_B:
            return [](windings w) { return w.a != 0 && w.b == 0; };
        case OP_B_SUB_A:
            return [](windings w) { return w.a == 0 && w.b != 0; };
    }
    // Thrown within guarded(), since Do_Operation() calls this function inside its lambda, so it
    // ends as failed().
    throw boolFailure{"Wrong operation", {}};
}

}  // namespace

boolEngine::boolEngine() : m_graphlist(std::make_unique<boolGraphList>()) {}
boolEngine::~boolEngine() = default;

void boolEngine::setWindow(const QRect& window) {
    m_window =
        std::make_unique<boolWindow>(boolWindow{point64(rectangle::lower(window)), point64(rectangle::upper(window))});
}

void boolEngine::reset() { m_graphlist->clear(); }
void boolEngine::allToGroup(GroupType group) { m_graphlist->setGroup(group); }
void boolEngine::addPointArray(GroupType group, pointArray* points) { m_graphlist->add(group, *points); }

void boolEngine::addElement(GroupType group, element* e) { m_graphlist->add(group, outlineOf(*e)); }

void boolEngine::addElementSized(GroupType group, element* e, int size) {
    pointArray points = outlineOf(*e);
    if (points.isEmpty()) return;
    // Changes the outline in place and hands back further pieces, so both have to be added.
    const QList<pointArray> further = points.sizeAdjust(size);
    m_graphlist->add(group, points);
    for (const pointArray& piece : further) m_graphlist->add(group, piece);
}

bool boolEngine::Do_Operation(BOOL_OP operation) {
    return guarded([this, operation] { run(membershipOf(operation)); });
}

bool boolEngine::oddOverlap() {
    // Tests against 0 and not 1, as a clockwise sum such as -1 leaves -1 in C++.
    return guarded([this] { run([](windings w) { return (w.a + w.b) % 2 != 0; }); });
}

bool boolEngine::keepPositive() {
    return guarded([this] { run([](windings w) { return w.a + w.b > 0; }); });
}

bool boolEngine::guarded(const std::function<void()>& work) {
    // Set before the work, so that leaving by an exception keeps failed() true, a rethrown abort
    // included. The return value is true even after a failure.
    broken = true;
    outOfMemory = false;
    try {
        work();
        broken = false;
    } catch (const workAborted&) {
        throw;
    } catch (const boolFailure& failure) {
        std::printf("Boolean Fatal Error: %s\n", failure.text);
    } catch (const std::bad_alloc&) {
        outOfMemory = true;
        std::printf("Boolean Fatal Error: no memory\n");
    } catch (const std::exception&) {
        std::printf("unknown boolean fatal error!\n");
    }
    return true;
}

void boolEngine::run(const boolRings::membership& isResult) {
    boolGraphList input;
    std::swap(input, *m_graphlist);  // whatever happens, no input is left among the results
    abortCheck::now();
    SetState(QStringLiteral("operation started"));
    if (input.isEmpty()) return;
    SetState(QStringLiteral("prepare Shapes"));
    if (runInTiles(input, isResult)) return;
    boolGraph graph;
    addOperands(graph, input, m_keepOrientation, m_window.get());
    try {
        combine(graph, isResult);
    } catch (const boolFailure& failure) {
        // Written here because the graph is gone once the exception has left run(); guarded() then
        // prints the text.
        const QString place = QString("_%1_%2_").arg(failure.at.x).arg(failure.at.y);
        graph.debug(QDir::homePath() + "/boolError" + place + ".cif");
        throw;
    }
}

void boolEngine::combine(boolGraph& graph, const boolRings::membership& isResult) {
    const auto snapshot = [&graph](const char* name) {
        if (setup::debug) graph.debugAdd(QLatin1String(name));
    };
    snapshot("start");
    SetState(QStringLiteral("Intersection calculation"));
    // Has to come before the rings, which need links that meet in common ends only.
    graph.Prepare();
    snapshot("crossings");
    SetState(QStringLiteral("Set group Flags"));
    SetState(QStringLiteral("Remove unneeded links"));
    SetState(QStringLiteral("performing Operation"));
    boolRings rings(graph, isResult);
    snapshot("done");
    SetState(QStringLiteral("linking Holes"));
    if (!m_holesApart && rings.hasHoles()) rings.linkHoles(graph, isResult);
    SetState(QStringLiteral("fetching results"));
    // Results carry group A, so they are the first operand of a next operation unless allToGroup()
    // changes that.
    rings.moveTo(m_graphlist.get(), GROUP_A, m_holesApart);
}

QList<pointArray> boolEngine::results() {
    QList<pointArray> rings;
    bool more = true;
    for (pointArray ring = getPointArray(&more); more; ring = getPointArray(&more)) rings.append(ring);
    return rings;
}

pointArray boolEngine::getPointArray(bool* more) {
    while (!m_graphlist->isEmpty()) {
        const pointArray ring = m_graphlist->take(m_marge);
        // A ring may come out empty at this margin; skipping it keeps an empty return for the end
        // alone.
        if (ring.isEmpty()) continue;
        if (more) *more = true;
        return ring;
    }
    m_graphlist->clear();
    if (more) *more = false;
    SetState(QStringLiteral("Complete, resulting shapes added to active layer"));
    return {};
}

void boolEngine::SetState(QString) {}
void boolEngine::debug(int) {}
