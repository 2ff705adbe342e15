/*
 * Finds MOS transistors where poly crosses active, and answers questions about them for comparing
 * and sorting out. doExtraction cuts the layers into gates and pieces of diffusion, and examine
 * matches the edges of each gate with those of the pieces around it to get terminals, width and
 * length. What it leaves in pieces, ends and unclearEnds is the shared state of all later methods,
 * so these need a finished doExtraction. Their argument found is an index into ends, and the
 * numbers in ends are indices into pieces.
 */
#include "database/polygon.h"
#include "drawing/drawingField.h"
#include "extraction/extractionMethods.h"
#include "geometry/pointSum.h"

#include <algorithm>
#include <cmath>
#include <tuple>
#include <utility>

// Gates and diffusion come from two runs over the layers, which may round a slanted edge in different ways and cut it
// at different places.

static bool same(QPoint a, QPoint b) { return std::abs(a.x() - b.x()) <= 1 && std::abs(a.y() - b.y()) <= 1; }

// Whether b lies between its neighbours, as far as rounding tells.
static bool isOnEdge(QPoint a, QPoint b, QPoint c) {
    // Both tests are needed: from (0, 0) to (100, 0), the point (50, 1) is a detour of 0.02 and
    // lies on the edge, while (120, 0) is in line too but a detour of 40, so a spike keeps its
    // tip.
    return element::distance(a, b) + element::distance(b, c) - element::distance(a, c) < 1 &&
           std::abs(element::distance(a, c, b)) <= 1;
}

// A closed outline without the points that lie on an edge.
static pointArray corners(pointArray points) {
    if (points.size() > 1 && points.first() == points.last()) points.removeLast();
    // After a removal i stays, as the next point has moved to its place. Three points are kept at
    // least.
    for (qsizetype i = 0; i < points.size() && points.size() > 3;) {
        const qsizetype n = points.size();
        if (isOnEdge(points[(i + n - 1) % n], points[i], points[(i + 1) % n]))
            points.remove(i);
        else
            i++;
    }
    if (!points.isEmpty()) points.append(points.first());
    return points;
}

// Gives the index of each gate edge that the piece has too, in either direction, as the outlines
// may run opposite ways. Both must have passed through corners(), or an extra point on one of them
// would hide a match.
static QList<int> sharedEdges(const pointArray& gate, const pointArray& piece) {
    QList<int> edges;
    for (int i = 0; i + 1 < gate.size(); i++)
        for (qsizetype j = 0; j + 1 < piece.size(); j++)
            if ((same(gate[i], piece[j]) && same(gate[i + 1], piece[j + 1])) ||
                (same(gate[i], piece[j + 1]) && same(gate[i + 1], piece[j]))) {
                edges.append(i);
                break;
            }
    return edges;
}

void extractionMOSdefault::doExtraction() {
    polyLayer = getLayer("layerPoly");
    activeLayer = getLayer("layerActive");
    contactLayer = getLayer("layerContact");
    if (polyLayer < 0 || activeLayer < 0) return;
    cell* const gates = getWorkCell();
    combine("A*B*C-D", searched, polyLayer, activeLayer, gates, polyLayer, getLayer("layerRequiredWell"),
            getLayer("layerOutsideWell"));
    diffusion = getWorkCell();
    combine("A-B", searched, activeLayer, polyLayer, diffusion, activeLayer);
    // One entry for each diffusion shape under the same index; examine fills it when a gate first
    // meets the piece.
    pieces.resize(shapesOf(diffusion, activeLayer).count());
    const layerShapes& all = shapesOf(gates, polyLayer);
    for (int i = 0; i < all.count(); i++) examine(all[i]);
}

// A transistor needs exactly two pieces that share exactly one edge each with the gate. If this
// fails although two or more pieces border on it, the gate is noted as unclear.
void extractionMOSdefault::examine(element* gate) {
    const pointArray g = corners(gate->getPoints());
    const layerShapes& shapes = shapesOf(diffusion, activeLayer);
    std::vector<int> around = shapes.near(gate);
    // The index decides between pieces with the same lower corner, so the order of the ports
    // doesn't depend on how near() lists them.
    std::sort(around.begin(), around.end(), [&](int a, int b) {  // the first port is on the left, or below
        const QPoint p = shapes[a]->minimum(), q = shapes[b]->minimum();
        return std::tuple(p.x(), p.y(), a) < std::tuple(q.x(), q.y(), b);
    });
    QList<int> labels;
    pointArray ports;
    double width = 0, length = 0;
    int first = -1;  // the gate's edge to its first terminal
    std::vector<int> neighbours, terminals;
    for (const int i : around) {
        if (!(*gate && *shapes[i])) continue;
        piece& end = pieces[i];
        // A piece between two gates is met twice, but its outline and nodes are worked out once.
        if (end.outline.isEmpty()) {
            end.outline = corners(shapes[i]->getPoints());
            end.nodes = nodesOn(shapes[i]);
        }
        const QList<int> shared = sharedEdges(g, end.outline);
        // A piece that shares several edges is a neighbour but no terminal, as when it bends
        // around the gate.
        if (!shared.isEmpty()) neighbours.push_back(i);
        if (shared.size() != 1) continue;
        terminals.push_back(i);
        const int e = shared[0];
        const double side = element::distance(g[e], g[e + 1]);
        if (first < 0) {
            first = e;
            width = side;
        } else {
            // The mean of both sides: edges of 10 and 12 give a width of 11.
            width = (width + side) / 2;
            // The distance from each edge's line to a point of the other, averaged for gates whose
            // edges aren't parallel. If these lie at x = 0 and x = 4, both are 4 and so is the
            // length.
            length = (std::abs(element::distance(g[first], g[first + 1], g[e])) +
                      std::abs(element::distance(g[e], g[e + 1], g[first + 1]))) /
                     2;
        }
        QPoint port;
        const bool hasContact = hasConnectedPoint(shapes[i], contactLayer, &port);
        ports.append(hasContact ? port : pointInside(end.outline));
        labels.append(hasContact ? contactLayer : activeLayer);
    }
    if (ports.size() != 2) {
        if (neighbours.size() < 2) return;
        // These three lists grow together, so one index fits all of them.
        unclear.push_back(g.dimension());
        pointsOfUnclear.push_back({pointInside(g), polyLayer});
        unclearEnds.push_back(neighbours);
        return;
    }
    // Has to go with each call of place below, so that the index into ends stays the number of the
    // transistor.
    ends.push_back({terminals[0], terminals[1]});
    ports.append(middle(g[0], g[2]));
    labels.append(polyLayer);
    length *= drawing->databaseunits;
    width *= drawing->databaseunits;
    place(getPorts(3), labels, ports,
          {{"$lengthSci", sci(length)},
           {"$lengthEng", eng(length)},
           {"$widthSci", sci(width)},
           {"$widthEng", eng(width)}},
          g);
}

// Of the contacts that touch it, each once.
QStringList extractionMOSdefault::nodesOn(element* diffusion) {
    // An empty list means no contact, while an empty first entry means a contact whose node isn't
    // known. isOn treats the two differently.
    const int first = connectedShape(diffusion, contactLayer);
    if (first < 0) return {};
    const layerShapes& contacts = shapesOf(searched, contactLayer);
    QStringList nodes(contacts.node(first));
    for (const int i : contacts.near(diffusion))
        if (!nodes.contains(contacts.node(i)) && (*diffusion && *contacts[i])) nodes += contacts.node(i);
    return nodes;
}

QPoint extractionMOSdefault::pointInside(const pointArray& outline) const {
    for (const int i : {0, 1}) {
        // The middle between opposite corners suits a rectangle, but may lie outside a bent
        // outline. Then the other two corners are tried, and at last a corner of the outline
        // shrunk by one.
        const QPoint p = middle(outline.value(i), outline.value(i + 2));
        if (element::pointInPolygon(outline, p)) return p;
    }
    pointArray smaller = outline;
    smaller.sizeAdjust(-1);
    return smaller.value(1);
}

// --- Whether an earlier transistor still is between the same nodes

// Diffusion joins all ports on a piece that has no contact: it may have been two.
bool extractionMOSdefault::isOn(piece& end, const port& p) {
    if (!end.nodes.isEmpty()) return end.nodes[0].isEmpty() || end.nodes[0] == QString::number(p.node);
    if (p.layer == contactLayer || !element::pointInPolygon(end.outline, p.at)) return false;
    // The first port accepted claims the piece, and this outlasts the call: around() reads and
    // sets the same field. A second port at another point is then refused.
    if (!end.port) end.port = p.at;
    return *end.port == p.at;
}

bool extractionMOSdefault::hasConnectionsOf(int found, element* earlier) {
    const QStringList names = getPorts(2);
    const port a = portOf(earlier, names[0]), b = portOf(earlier, names[1]);
    piece &first = pieces[ends[found][0]], &second = pieces[ends[found][1]];
    return (isOn(first, a) && isOn(second, b)) || (isOn(first, b) && isOn(second, a));  // it may have been turned
}

// As dummies do, which schematics leave out: both ends are on one node, or a row of them ends without a contact.
void extractionMOSdefault::findIdle() {
    // Pieces and gates form a net in which dead ends are removed one after the other. Unclear
    // gates come behind those in ends, so they take part while an index below ends.size() still
    // means the same transistor.
    std::vector<std::vector<int>> all = ends, gates(pieces.size());  // the gates of each piece
    all.insert(all.end(), unclearEnds.begin(), unclearEnds.end());
    std::vector<int> ways, left, open;  // ends and gates that lead on, and pieces from which only one gate does
    for (const std::vector<int>& around : all) {
        for (const int end : around) gates[end].push_back(int(ways.size()));
        ways.push_back(int(around.size()));
    }
    const auto note = [&](int end) {
        // A piece without contact leads on only if two or more gates remain on it. It may be noted
        // twice, when left falls to 1 and then to 0.
        if (left[end] < 2 && pieces[end].nodes.isEmpty()) open.push_back(end);
    };
    for (int i = 0; i < int(pieces.size()); i++) {
        left.push_back(int(gates[i].size()));
        note(i);
    }
    isIdle.resize(all.size());
    const auto drop = [&](int gate) {
        // Without this a gate dropped from both ends would lower left twice.
        if (isIdle[gate]) return;
        isIdle[gate] = true;
        for (const int end : all[gate]) {
            left[end]--;
            note(end);
        }
    };
    for (int i = 0; i < int(ends.size()); i++) {
        const QStringList &first = pieces[ends[i][0]].nodes, &second = pieces[ends[i][1]].nodes;
        // Contacts without a known node don't prove that both ends are joined.
        const auto isOnBoth = [&second](const QString& node) { return !node.isEmpty() && second.contains(node); };
        if (std::ranges::any_of(first, isOnBoth)) drop(i);
    }
    // Take a contacted piece, gate A, piece p, gate B and piece q in a row, p and q without
    // contact. q has one gate, so B falls from two ways to one and is dropped; that leaves p with
    // one gate, and A goes as well. With a contact on q both would stay.
    while (!open.empty()) {
        const int end = open.back();
        open.pop_back();
        // Taking the list out makes a piece that was noted twice count only once.
        for (const int gate : std::exchange(gates[end], {}))
            if (--ways[gate] < 2) drop(gate);
    }
}

bool extractionMOSdefault::conducts(int found) {
    // Worked out at the first question and kept, so all gates must have been examined before it.
    if (isIdle.empty()) findIdle();
    return !isIdle[found];
}

// What only touches the border of the diffusion isn't on it.
std::vector<layerShapes::placedNode> extractionMOSdefault::nodesIn(const piece& end) {
    pointArray outline = end.outline;
    outline.sizeAdjust(-1);
    polygon inside(outline, activeLayer);
    const layerShapes& contacts = shapesOf(searched, contactLayer);
    std::vector<layerShapes::placedNode> nodes;
    // Starts with the empty name, so that contacts without a node are passed over like those
    // already known.
    QStringList known{QString()};
    for (const int i : contacts.near(&inside)) {
        if (known.contains(contacts.node(i)) || !(inside && *contacts[i])) continue;
        known += contacts.node(i);
        nodes.push_back(contacts.endOfNode(i));
    }
    return nodes;
}

// A strap that has a contact on both ends leads from the others of one end to those of the other.
std::vector<std::vector<layerShapes::placedNode>> extractionMOSdefault::joinedNodes(int found) {
    std::vector<std::vector<layerShapes::placedNode>> joined;
    // An end with a single node joins nothing, so the result has two groups at most.
    for (const int end : ends[found])
        if (pieces[end].nodes.size() > 1) joined.push_back(nodesIn(pieces[end]));
    // Groups without a common node stay apart: {1, 2} and {3, 4} remain two, while {1, 2} and {2,
    // 3} become {1, 2, 3}.
    if (joined.size() < 2 || std::ranges::find_first_of(joined[0], joined[1]) == joined[0].end()) return joined;
    for (const layerShapes::placedNode& n : joined[1])
        if (std::ranges::find(joined[0], n) == joined[0].end()) joined[0].push_back(n);
    joined.pop_back();
    return joined;
}

int extractionMOSdefault::endsWithoutContact(int found) {
    return int(std::ranges::count_if(ends[found], [this](int end) { return pieces[end].nodes.isEmpty(); }));
}

extractionMethodCore::company extractionMOSdefault::around(int found, QPoint port) {
    for (const int end : ends[found]) {
        piece& p = pieces[end];
        if (!element::pointInPolygon(p.outline, port)) continue;
        // As in isOn, the first port stays with the piece; the result tells whether this one is at
        // another point. A port on neither end gives an empty result.
        if (!p.port) p.port = port;
        return {*p.port != port, p.nodes.isEmpty() ? std::vector<layerShapes::placedNode>() : nodesIn(p)};
    }
    return {};
}

// Its contact, where it has one: other shapes may cut that off.
pointArray extractionMOSdefault::sidesOf(int found) {
    pointArray sides;
    for (const int end : ends[found]) {
        const pointArray& outline = pieces[end].outline;
        QPoint contact;
        const bool hasContact = hasConnectedPoint(shapesOf(diffusion, activeLayer)[end], contactLayer, &contact);
        // One point for each end, in the order of ends. A contact outside the simplified outline
        // is not used, as isBetween tests against that outline.
        sides.append(hasContact && element::pointInPolygon(outline, contact) ? contact : pointInside(outline));
    }
    return sides;
}

bool extractionMOSdefault::isBetween(int found, const pointArray& sides) {
    const auto isOn = [&](int end, int side) {
        return element::pointInPolygon(pieces[ends[found][end]].outline, sides[side]);
    };
    // Either order will do, since source and drain may have changed places.
    return (isOn(0, 0) && isOn(1, 1)) || (isOn(0, 1) && isOn(1, 0));
}
