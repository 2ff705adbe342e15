/*
 * Collects copies of shapes and turns them into the nodes, segments and ports of the model.
 * lAddElement() only stores; buildNet() starts afresh and gives every run of shapes with one
 * conductor number a conductorNet, which adds the paths, then the other shapes, and then joins
 * what lies apart. The nets share the model's node list, but each keeps its own open ends and its
 * own record of what hangs together. At the end a net leaves one port, if two open ends remain.
 */
#include "extraction/fastHenry.h"

#include "database/element.h"
#include "layers/layers.h"

#include <limits>

// The model of the inductances: the conductors, and the net of segments that they become.

void fastHenry::lAddElement(element* e, int conductor, double databaseunits) {
    lDatabaseunits = databaseunits;
    // Adds one name at most, so new conductors must come in without a gap: 2 only after 1.
    if (lConductorNames.size() < conductor) {
        lConductorNames.append(QString::number(conductor));
        lConductorCount = conductor;
    }
    if (e->isText()) {
        if (conductor > 0) lConductorNames[conductor - 1] = e->getName();
        e->select = false;
        return;
    }
    const bool isLine = e->isPath() && e->getWidth() >= 0;
    if (!(isLine || e->isPolygon() || e->isBox())) return;
    if (!layers::contains(e->layerNum) || layers::num[e->layerNum].thickness3d <= 0) return;
    lElements.push_back({std::shared_ptr<element>(e->copy()), conductor});
    e->select = false;
    lSegmentCount += isLine ? int(e->getPoints().size()) - 1 : 1;
}

void fastHenry::lClear() {
    lConductorNames.clear();
    lElements.clear();
    lConductorCount = lSegmentCount = 0;
}

int fastHenry::addPoint3d(fastPoint p, bool* isNew) {
    // Numbers start at 1, so that 0 can mean no node. Only exactly equal coordinates give the same
    // node, which holds for points made from the same whole numbers and unit.
    const auto [place, added] = nodeNumbers.try_emplace({p.x, p.y, p.z}, int(lNodes.size()) + 1);
    if (added) lNodes.append(p);
    if (isNew) *isNew = added;
    return place->second;
}

int fastHenry::getLayerHeight(int layer) {
    // A level3d of 100 and a thickness3d of 51 give 125. Wires and vias both take their heights
    // from here, so addVia() can compare z exactly.
    return layers::contains(layer) ? layers::num[layer].level3d + layers::num[layer].thickness3d / 2 : 1;
}

int fastHenry::getLayerThickness(int layer) { return layers::contains(layer) ? layers::num[layer].thickness3d : 1; }

// --- The net ---

// The nodes and segments of one conductor while they are put together. Other conductors may use the same nodes.
class fastHenry::conductorNet {
 public:
    conductorNet(fastHenry& model, int number) : model(model), number(number) {}

    void addPath(element* path);
    void addVia(element* shape);
    void join();

    QList<int> openEnds;

 private:
    fastPoint at(QPoint p, int height) const { return fastPoint(p, height, model.lDatabaseunits); }
    const fastPoint& place(int node) const { return model.lNodes[node - 1]; }
    double distance(int a, int b) const { return (place(a) - place(b)).length(); }
    int take(const fastPoint& p);  // the node there
    // A node new to the conductor is an open end; one already there is met by something else and
    // is open no longer.
    void end(int node, bool isNew) { isNew ? openEnds.append(node) : void(openEnds.removeAll(node)); }
    void connect(int a, int b, double width, double height);
    int partOf(int node) const;
    std::pair<int, int> nearestPair(bool apart) const;

    fastHenry& model;
    const int number;
    QList<int> nodes;         // of this conductor
    std::map<int, int> part;  // one node of it leads to the next, until one stands for all that hang together
};

int fastHenry::conductorNet::take(const fastPoint& p) {
    const int node = model.addPoint3d(p, nullptr);
    // Newness is judged per conductor, as another one may have made the node already. It starts as
    // a part of its own.
    if (part.try_emplace(node, node).second) nodes.append(node);
    return node;
}

int fastHenry::conductorNet::partOf(int node) const {
    while (part.at(node) != node) node = part.at(node);
    return node;
}

void fastHenry::conductorNet::connect(int a, int b, double width, double height) {
    model.segments.push_back({width, height, a, b});
    // The top of one part is hung below that of the other; setting part[a] itself would cut a off
    // from the nodes it stood with.
    part[partOf(a)] = partOf(b);
}

void fastHenry::conductorNet::addPath(element* path) {
    const pointArray points = path->getPoints();
    const int height = getLayerHeight(path->layerNum), thickness = getLayerThickness(path->layerNum);
    int previous = 0;
    for (qsizetype i = 0; points.size() > 1 && i < points.size(); i++) {
        const fastPoint p = at(points[i], height);
        const qsizetype known = nodes.size();
        const int node = take(p);
        // Path A-B-C leaves A and C open; a second path C-D closes C and opens D.
        if (i == 0 || i + 1 == points.size()) end(node, nodes.size() > known);
        if (previous && previous != node)
            connect(previous, node, path->getWidth() * model.lDatabaseunits, thickness * model.lDatabaseunits);
        previous = node;
    }
}

// Between the middles of the levels that a via joins; other shapes reach from their bottom to their top.
static std::pair<int, int> heightsOf(int number) {
    const layer& l = layers::at(layers::contains(number) ? number : 0);
    int bottom = l.level3d, top = bottom + l.thickness3d;
    const int level = l.getType() ? l.getTypeParameter(0) : -1;
    if (level < 0) return {bottom, top};
    // A via of level 2 reaches from the middle of level 1 to that of level 3. Where no such level
    // is found, its own bottom or top stays.
    if (const int above = layers::findLevel(level + 1); above >= 0) top = fastHenry::getLayerHeight(above);
    if (const int below = level > 0 ? layers::findLevel(level - 1) : -1; below >= 0)
        bottom = fastHenry::getLayerHeight(below);
    return {bottom, top};
}

void fastHenry::conductorNet::addVia(element* shape) {
    const QPoint lower = shape->minimum(), upper = shape->maximum();
    // Halved before they are added, so that large coordinates don't overflow; odd ones are rounded
    // up: 3 and 6 give 2 + 3 = 5.
    const auto half = [](int v) { return int(std::floor(v * 0.5 + 0.5)); };
    const QPoint centre(half(upper.x()) + half(lower.x()), half(upper.y()) + half(lower.y()));
    const double width = (double(upper.x()) - lower.x()) * model.lDatabaseunits,
                 depth = (double(upper.y()) - lower.y()) * model.lDatabaseunits;
    const auto [bottom, top] = heightsOf(shape->layerNum);
    int ends[2];
    bool isNew[2];
    const fastPoint places[] = {at(centre, top), at(centre, bottom)};
    // Half the longer side is the reach: a via of 4 by 2 takes a node less than 2 from its centre.
    // Of several the last counts. The paths must be in the net by now.
    for (int i = 0; i < 2; i++) {
        ends[i] = 0;
        for (const int node : nodes)  // a wire that ends above or below it
            if (place(node).z == places[i].z && (place(node) - places[i]).length() < 0.5 * std::max(width, depth))
                ends[i] = node;
    }
    for (int i = 0; i < 2; i++) {
        const qsizetype known = nodes.size();
        if (!ends[i]) ends[i] = take(places[i]);
        isNew[i] = nodes.size() > known;
    }
    if (ends[0] != ends[1]) connect(ends[0], ends[1], width, depth);
    for (int i = 0; i < 2; i++) end(ends[i], isNew[i]);
}

// An open end and the node nearest to any; apart: only such that don't hang together yet. No nodes when there are none.
std::pair<int, int> fastHenry::conductorNet::nearestPair(bool apart) const {
    double best = std::numeric_limits<double>::max();
    std::pair<int, int> found;
    for (const int e : openEnds)
        for (const int node : nodes) {
            if (node == e || (apart && partOf(node) == partOf(e)) || distance(e, node) >= best) continue;
            best = distance(e, node);
            found = {e, node};
        }
    return found;
}

// A conductor has two ends. Pieces that lie apart are joined where they are nearest; further ends lead nowhere.
void fastHenry::conductorNet::join() {
    while (openEnds.size() > 2) {
        auto [e, other] = nearestPair(true);
        if (e) {
            segmentElement joint{0, 0, e, other};
            for (const segmentElement& s : model.segments)
                if (s.node1 == other || s.node2 == other) joint.width = s.width, joint.height = s.height;
            connect(e, other, joint.width, joint.height);
        } else {
            std::tie(e, other) = nearestPair(false);
        }
        const int done = e ? e : openEnds.first();
        openEnds.removeAll(done);
        // Ends A, B and C, D with B nearest to C: the joint closes both, A and D stay. With three
        // ends, other is kept, as a port needs two.
        if (openEnds.size() != 2) openEnds.removeAll(other);
    }
    // A closed ring has no open end, so it gets no port and its values stay NaN.
    if (openEnds.size() == 2) model.ports.push_back({openEnds[0], openEnds[1], number});
}

void fastHenry::buildNet() {
    lNodes.clear();
    nodeNumbers.clear();
    segments.clear();
    ports.clear();
    // Shapes of a conductor must have been added one after another, since each run becomes a net
    // of its own.
    for (auto shape = lElements.rbegin(); shape != lElements.rend();) {
        const auto first = shape;
        while (shape != lElements.rend() && shape->conductor == first->conductor) ++shape;
        conductorNet net(*this, first->conductor);
        for (auto s = first; s != shape; ++s)
            if (s->shape->isPath()) net.addPath(s->shape.get());
        for (auto s = first; s != shape; ++s)
            if (!s->shape->isPath()) net.addVia(s->shape.get());
        net.join();
    }
}
