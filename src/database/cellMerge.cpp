#include "boolmw/parallelJobs.h"
#include "database/abortable.h"
#include "database/cellEditing.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/boxIndex.h"
#include "setup/system.h"

#include <algorithm>
#include <atomic>
#include <memory>
#include <numeric>

namespace {

QRect boxOf(element* e) { return rectangle::between(e->minimum(), e->maximum()); }

// The element as a selected polygon of its own; null when it isn't an area.
std::unique_ptr<element> asPolygon(element* e) {
    std::unique_ptr<element> p(e->isBox() ? e->convertToPolygon() : e->isPolygon() ? e->copy() : nullptr);
    if (p) p->select = true;
    return p;
}

// Both are areas that overlap: their union takes the node over, as a box when a box became one again.
bool absorbArea(elementList* node, element* partner) {
    std::unique_ptr<element> whole = asPolygon(node->thisElement);
    const std::unique_ptr<element> part = asPolygon(partner);
    if (!whole || !part || !whole->mergeSelect(part->getPolygon())) return false;
    if (node->thisElement->isBox())
        if (element* upright = whole->convertToBox()) whole.reset(upright);
    whole->select = true;
    return replaceElement(node, whole.release());
}

bool absorb(elementList* node, element* partner) {
    if (node->thisElement->isPath() && partner->isPath()) {
        if (!node->thisElement->mergeSelect(partner->getPath())) return false;
        node->thisElement->clean();
        return true;
    }
    return absorbArea(node, partner);
}

// The selected shapes, found by where they lie.
class merging {
 public:
    explicit merging(cell* c) : nodes(selected(c)), boxes(extents(nodes)), holders(nodes.size()), index(boxes) {
        std::iota(holders.begin(), holders.end(), 0);
    }

    // The one nearer the head absorbs. When it grew, those that it missed before get another chance.
    void run() {
        for (int one = 0; one < int(nodes.size()) && !abortable::ended(); ++one)
            while (nodes[one]->thisElement && absorbNeighbours(one)) continue;
    }

 private:
    static std::vector<elementList*> selected(cell* c) {
        std::vector<elementList*> found;
        for (elementList* n : awakeNodes(c))
            if (n->thisElement->select && n->thisElement->isShape()) found.push_back(n);
        return found;
    }

    static std::vector<QRect> extents(const std::vector<elementList*>& nodes) {
        std::vector<QRect> all;
        for (const elementList* n : nodes) all.push_back(boxOf(n->thisElement));
        return all;
    }

    // A shape that has grown is found at the places of all that it has absorbed.
    int holder(int i) {
        while (holders[i] != i) i = holders[i] = holders[holders[i]];
        return i;
    }

    // Those around a shape, further out the larger it is: it may grow a while before it needs others.
    std::vector<int> neighbours(int one, QRect* reach) {
        const QRect& box = boxes[one];
        *reach = rectangle::grown(box, std::max(rectangle::width(box), rectangle::height(box)));
        std::vector<int> found;
        index.search(*reach, [&](int i) { found.push_back(holder(i)); });
        std::sort(found.begin(), found.end());
        found.erase(std::unique(found.begin(), found.end()), found.end());
        return found;
    }

    bool absorbNeighbours(int one) {
        bool grew = false;
        QRect reach;
        std::vector<int> near = neighbours(one, &reach);
        for (std::size_t next = 0; next < near.size();) {
            const int i = near[next++];
            if (i == one || !rectangle::touches(boxes[one], boxes[i]) || !absorbOne(one, i)) continue;
            grew = true;
            if (rectangle::contains(reach, boxes[one])) continue;
            near = neighbours(one, &reach);
            next = std::upper_bound(near.begin(), near.end(), i) - near.begin();
        }
        return grew;
    }

    bool absorbOne(int one, int other) {
        element* partner = nodes[other]->thisElement;
        if (!partner || partner->layerNum != nodes[one]->thisElement->layerNum || !absorb(nodes[one], partner))
            return false;
        emptyNode(nodes[other]);
        holders[other] = one;
        boxes[one] = boxOf(nodes[one]->thisElement);
        return true;
    }

    std::vector<elementList*> nodes;
    std::vector<QRect> boxes;
    std::vector<int> holders;
    boxIndex index;
};

}  // namespace

void cell::mergeSelect() {
    merging(this).run();
    paintInfoState = 0;
    clean();
}

void cell::detachHolesSelect(int outlineLayer, int holeLayer) {
    const auto add = [this](pointArray ring, int layer, element* source) {
        if (layer < 0) return;
        element* e = addPolygon(ring, layer);
        e->addProperty(source->properties);
        e->select = true;
        e->datatype = source->datatype;
    };
    for (elementList* n : awakeNodes(this)) {
        element* e = n->thisElement;
        if (!e->select) continue;
        if (e->isBox() && outlineLayer >= 0) addElement(e->copy())->layerNum = short(outlineLayer);
        pointArray whole;
        if (e->isPath()) {
            whole = e->getPath()->toPolygon(false);
            whole.clean();
        } else if (e->isPolygon()) {
            whole = e->getPoints();
        }
        if (!whole.isEmpty())
            for (pointArray ring : whole.seperate()) {
                const bool outline = ring.angle() > 300;
                if (!outline) ring.flip();
                add(ring, outline ? outlineLayer : holeLayer, e);
            }
        e->deselectAll();
    }
}

// --- simple pieces

void cell::triangulateSelect(int layer) {
    for (elementList* n : awakeNodes(this)) {
        element* e = n->thisElement;
        if (!e->select || !e->isPolygon()) continue;
        const QList<pointArray> triangles = e->getPoints().triangulate();
        if (triangles.size() < 2) continue;
        for (const pointArray& t : triangles) addPolygon(t, layer);
    }
}

// Puts the pieces of each shape, which keep its layer, datatype and properties, in its place.
template <class Fracture>
static void fracture(cell* c, Fracture piecesOf) {
    std::vector<elementList*> nodes;
    for (elementList* n : awakeNodes(c))
        if (n->thisElement->select && n->thisElement->isShape()) nodes.push_back(n);
    constexpr std::size_t inJob = 32;
    std::vector<QList<pointArray>> pieces(nodes.size());
    std::atomic<bool> ended = false;
    const auto job = [&](int j) {
        for (std::size_t i = j * inJob; i < std::min(nodes.size(), (j + 1) * inJob) && !ended; i++) {
            element* e = nodes[i]->thisElement;
            const std::unique_ptr<element> outline(e->isPolygon() ? e->copy() : e->convertToPolygon());
            if (outline) pieces[i] = piecesOf(outline->getPoints());
        }
    };
    parallelJobs(int((nodes.size() + inJob - 1) / inJob), system::getProcessors(), job,
                 [&](int) { ended = abortable::ended(); });
    for (std::size_t i = 0; i < nodes.size(); i++) {
        const element* e = nodes[i]->thisElement;
        for (const pointArray& p : pieces[i]) {
            element* piece = c->addPolygon(p, e->layerNum);
            piece->datatype = e->datatype;
            piece->properties = e->properties;
            piece->select = true;
        }
        if (!pieces[i].isEmpty()) emptyNode(nodes[i]);
    }
    c->clean();
}

// More pieces than memory holds: the shape stays as it is.
static bool tooManyPieces(const pointArray& outline, int size) {
    constexpr double most = 5e7;
    const QRect extent = outline.dimension();
    const double width = double(extent.right()) - extent.left(), height = double(extent.top()) - extent.bottom();
    return size > 0 && std::max(width / size, 1.0) * std::max(height / size, 1.0) > most;
}

void cell::fractureTriangleSelect(int size) {
    fracture(this, [size](const pointArray& outline) {
        if (tooManyPieces(outline, size)) return QList<pointArray>();
        QList<pointArray> triangles = outline.triangulate();
        if (!triangles.isEmpty()) pointArray::maxSize(size, &triangles);
        return triangles;
    });
}

void cell::fractureBoxSelect(int size) {
    fracture(this, [size](const pointArray& outline) {
        return tooManyPieces(outline, size) ? QList<pointArray>() : outline.fractureBox(size);
    });
}

void cell::fractureTrapezoidSelect(int size) {
    fracture(this, [size](const pointArray& outline) { return outline.fractureTrapezoid(size); });
}
