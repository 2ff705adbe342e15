/*
 * Extracts two kinds of capacitors: parallel plates, one for each overlap of two layers, and the
 * capacitance of each node to ground. The first measures every overlap on its own. The second
 * works from the lowest cells upwards: it sums area and edge parts per node in each cell, adds
 * those of the placed cells through their connections, and places one device for each node of the
 * top cell that has enough.
 */
#include "boolmw/boolEngine.h"
#include "database/abortCheck.h"
#include "database/arrayNodes.h"
#include "database/bottomUp.h"
#include "database/outlines.h"
#include "database/reference.h"
#include "drawing/drawingField.h"
#include "extraction/extractionMethods.h"
#include "geometry/pointSum.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"

#include <cmath>
#include <map>
#include <new>
#include <unordered_map>

// Two corners, moved inside: on the border of a plate, nobody can tell whether a port lies on it.
static pointArray portsIn(const pointArray& overlap) {
    pointArray inside = overlap;
    inside.sizeAdjust(-2);
    // A narrow overlap may lose its corners when shrunk; then the original ones serve.
    const pointArray& corners = inside.size() > 3 ? inside : overlap;
    return {corners.value(0), corners.value(2)};
}

void extractionCapParallelPlate::doExtraction() {
    const int layerA = getLayer("layerA"), layerB = getLayer("layerB");
    if (layerA < 0 || layerB < 0) return;
    const struct {
        int plate, contact, label;
    } ends[] = {{layerA, getLayer("layerContactA"), getLayer("layerPlaceA")},
                {layerB, getLayer("layerContactB"), getLayer("layerPlaceB")}};
    QList<int> labels;
    // The port's text goes on the plate if there is no contact layer, else on the layer given for
    // labels, else on the contact layer.
    for (const auto& e : ends) labels.append(e.contact < 0 ? e.plate : e.label >= 0 ? e.label : e.contact);

    cell* const overlaps = getWorkCell();
    combine("A*B", searched, layerA, layerB, overlaps, layerA);
    const layerShapes& capacitors = shapesOf(overlaps, layerA);
    for (int i = 0; i < capacitors.count(); i++) {
        pointArray ports = portsIn(capacitors[i]->getPoints());
        for (int k = 0; k < 2; k++) hasConnectedPoint(capacitors[i], ends[k].contact, &ports[k]);
        const double unit = drawing->databaseunits;
        // With a unit of 1e-9, an overlap of 10000 by 5000 has an area of 5e-11 and a perimeter of
        // 3e-5. An areaCap of 1e-3 and an edgeCap of 1e-10 then give 5e-14 + 3e-15 = 5.3e-14.
        const double c = capacitors[i]->areaSelected() * unit * unit * getDouble("areaCap") +
                         perimeterOf(*capacitors[i]) * unit * getDouble("edgeCap");
        place(getPorts(2), labels, ports, {{"$capSci", sci(c)}, {"$capEng", eng(c)}});
    }
}

namespace {

// What belongs to a node of a cell, in the cells that it places too.
struct nodeShapes {
    double ofArea = 0;  // the parts of the capacitance, in farad
    double ofEdge = 0;
    int layer = -1;  // of a shape, and one of its points
    QPoint point;
};
using cellNodes = std::map<int, nodeShapes>;

// Adds the nodes of a placed cell to those of the parent that they are joined with.
void addPlaced(cellNodes& nodes, reference* placed, const cellNodes& inside, const arrayNodes& arrays) {
    const double scale = placed->trans->getScale();
    const lattice places = placed->places();
    const auto add = [&](std::int64_t place, int outer, int inner) {
        const auto found = inside.find(inner);
        if (found == inside.end() || outer < 0) return;
        nodeShapes& node = nodes[outer];
        // Area grows with the square of the scale, the edge in proportion: a scale of 2 gives four
        // times ofArea and twice ofEdge.
        node.ofArea += found->second.ofArea * scale * scale;
        node.ofEdge += found->second.ofEdge * scale;
        // The first shape found gives the port, so one drawn in the parent itself goes before
        // those of placed cells.
        if (node.layer >= 0) return;
        // Places are counted along y first: with ny = 3, place 7 is column 2, row 1.
        const QPoint origin = places.at(int(place / places.ny), int(place % places.ny));
        node.layer = found->second.layer;
        node.point = sum(origin, placed->trans->mapIn(found->second.point));
    };
    if (placed->isCellrefArray())
        return arrays.each(placed, [&](std::int64_t place, arrayNodes::joint j) { add(place, j.node, j.inner); });
    for (const auto& [node, inner] : placed->getConnections()) add(0, node, inner);
}

struct measures {
    double area = 0, edge = 0;
};

// Of what the shapes cover together.
measures measure(const std::vector<element*>& shapes) {
    // One shape needs no merging. Several are joined first, so that an overlap counts once: two
    // squares of 10 by 10 that share half make 150 and a perimeter of 50, not 200 and 80.
    if (shapes.size() == 1) return {shapes[0]->areaSelected(), perimeterOf(*shapes[0])};
    boolEngine engine;
    for (element* e : shapes) engine.addElement(GROUP_A, e);
    engine.Do_Operation(OP_OR);
    // Stops the extraction, as a failed merge would otherwise pass for a small or missing
    // capacitance.
    if (engine.failed()) throw std::bad_alloc();
    measures whole;
    for (const pointArray& region : engine.results()) {
        whole.area += std::abs(region.area());
        whole.edge += perimeterOf(region);
    }
    return whole;
}

}  // namespace

// Each cell is looked at once, however often it is placed.
void extractionCapNodeToGround::doExtraction() {
    const QMap<int, double> areaCap = getLayerDoubleMap("areaCap"), edgeCap = getLayerDoubleMap("edgeCap");
    netListModule* const tool = raziveWindow->netlistTool;
    // Has to come first, since the node numbers of the shapes and the net list read below rest on
    // it.
    tool->buildConnect();
    const netList* const net = tool->getExtractedNetList(searched->cellName);
    if (!net) return;

    const double unit = drawing->databaseunits;
    std::unordered_map<cell*, cellNodes> cells;
    abortCheck check;
    bottomUp(searched, [&](cell* c) {
        // This reference stays valid when the map grows, as an unordered_map doesn't move its
        // elements.
        cellNodes& nodes = cells[c];
        std::map<std::pair<int, int>, std::vector<element*>> drawn;  // by their nodes and layers
        for (element* e : c->elements()) {
            check();
            if (e->depend() || e->isText() || e->getNode() < 0) continue;
            nodeShapes& node = nodes[e->getNode()];
            // Any layer may give the port, even one without a capacitance.
            if (node.layer < 0) node.layer = e->layerNum, node.point = e->getPoints().value(0);
            if (areaCap.contains(e->layerNum) || edgeCap.contains(e->layerNum))
                drawn[{e->getNode(), e->layerNum}].push_back(e);
        }
        for (const auto& [place, shapes] : drawn) {
            const auto& [node, layer] = place;
            const measures m = measure(shapes);
            // A layer that is in only one of the two maps gets 0 from the other.
            nodes[node].ofArea += m.area * unit * unit * areaCap.value(layer);
            nodes[node].ofEdge += m.edge * unit * edgeCap.value(layer);
        }
        // Placed cells have been visited by now, so their sums are complete and already hold what
        // lies below them.
        for (element* e : c->elements())
            if (e->depend()) addPlaced(nodes, static_cast<reference*>(e), cells[e->depend()], drawing->joints);
    });
    const cellNodes& nodes = cells[searched];
    constexpr double least = 1e-20;
    for (const netListNode& n : net->nodes) {
        const auto found = nodes.find(n.number);
        if (found == nodes.end()) continue;
        const nodeShapes& shapes = found->second;
        const double c = shapes.ofArea + shapes.ofEdge;
        if (c > least) place(getPorts(1), {shapes.layer}, {shapes.point}, {{"$capSci", sci(c)}, {"$capEng", eng(c)}});
    }
}
