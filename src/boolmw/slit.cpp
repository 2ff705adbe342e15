#include "boolmw/slit.h"

#include "boolmw/boolOperands.h"
#include "boolmw/boolRings.h"

static QList<pointArray> parted(const pointArray& polygon, QPoint a, QPoint b) {
    boolGraphList list;
    list.add(GROUP_A, polygon);
    boolGraph graph;
    addOperands(graph, list, true);
    graph.links.emplace_back(point64(a), point64(b), windings());
    graph.links.back().slits = 1;
    graph.Prepare();
    const boolRings::membership isInside = [](windings w) { return w.a != 0; };
    boolRings rings(graph, isInside);
    if (rings.hasHoles()) rings.linkHoles(graph, isInside);
    list.clear();
    rings.moveTo(&list, GROUP_A);
    QList<pointArray> pieces;
    while (!list.isEmpty())
        if (const pointArray piece = list.take(3); !piece.isEmpty()) pieces.append(piece);
    return pieces;
}

QList<pointArray> slitOpen(const pointArray& polygon, QPoint a, QPoint b) {
    if (a == b) return {polygon};
    try {
        return parted(polygon, a, b);
    } catch (const boolFailure&) {
        return {polygon};
    }
}
