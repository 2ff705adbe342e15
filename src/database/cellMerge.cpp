#include "database/cellEditing.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/rectangle.h"

#include <memory>

namespace {

struct candidate {
    elementList* node;
    QRect box;
};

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

}  // namespace

void cell::mergeSelect() {
    std::vector<candidate> candidates;
    for (elementList* n = firstElement; n; n = n->nextElement)
        if (n->thisElement && n->thisElement->select && n->thisElement->isShape())
            candidates.push_back({n, boxOf(n->thisElement)});

    // The one nearer the head absorbs. When it grew, those that it missed before get another chance.
    for (candidate& one : candidates) {
        if (!one.node->thisElement) continue;
        for (bool grew = true; grew;) {
            grew = false;
            for (candidate& other : candidates) {
                element* partner = other.node->thisElement;
                if (&one == &other || !partner || partner->layerNum != one.node->thisElement->layerNum ||
                    !rectangle::touches(one.box, other.box) || !absorb(one.node, partner))
                    continue;
                emptyNode(other.node);
                one.box = boxOf(one.node->thisElement);
                grew = true;
            }
        }
    }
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
    for (element* e : elements()) {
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
    for (element* e : elements()) {
        if (!e->select || !e->isPolygon()) continue;
        const QList<pointArray> triangles = e->getPoints().triangulate();
        if (triangles.size() < 2) continue;
        for (const pointArray& t : triangles) addPolygon(t, layer);
    }
}

// Puts the pieces of a shape, which keep its layer, datatype and properties, in its place.
template <class Fracture>
static void fracture(cell* c, Fracture piecesOf) {
    for (elementList* n = c->firstElement; n; n = n->nextElement) {
        element* e = n->thisElement;
        if (!e || !e->select || !e->isShape()) continue;
        const std::unique_ptr<element> outline(e->isPolygon() ? e->copy() : e->convertToPolygon());
        if (!outline) continue;
        const QList<pointArray> pieces = piecesOf(outline->getPoints());
        for (const pointArray& p : pieces) {
            element* piece = c->addPolygon(p, e->layerNum);
            piece->datatype = e->datatype;
            piece->properties = e->properties;
            piece->select = true;
        }
        if (!pieces.isEmpty()) emptyNode(n);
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
