#include "boolmw/boolEngine.h"
#include "boolmw/memoryCheck.h"
#include "database/cellEditing.h"
#include "database/outlines.h"
#include "database/polygon.h"
#include "database/untreatedShapes.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/signedArea.h"

#include <algorithm>
#include <memory>

void cell::detachHolesSelect(int outlineLayer, int holeLayer) {
    const auto separated = [=](elementList* n) -> elementList* {
        element* const e = n->thisElement;
        if (!e->select) return nullptr;
        elementChain rings;
        if (e->isBox() && outlineLayer >= 0) {
            rings.addFirst(e->copy());
            rings.first->thisElement->layerNum = short(outlineLayer);
        }
        pointArray whole;
        if (e->isPath() && e->getWidth() < 1)
            untreatedShapes::addWithoutWidth();
        else if (e->isPath() || e->isPolygon())
            whole = outlineOf(*e);
        if (!whole.isEmpty())
            for (pointArray ring : whole.seperate()) {
                const bool outline = signedArea(ring) > 0;
                const int layer = outline ? outlineLayer : holeLayer;
                if (layer < 0) continue;
                if (!outline) ring.flip();
                auto* part = new polygon(ring, short(layer));
                part->addProperty(e->properties);
                part->select = true;
                part->datatype = e->datatype;
                rings.addFirst(part);
            }
        e->deselectAll();
        return rings.first;
    };
    addElements(changeWhole(this, separated).first);
    clean();  // a ring may have been no more than a line
}

// --- simple pieces

void cell::triangulateSelect(int layer) {
    const auto trianglesOf = [layer](elementList* n) {
        element* const e = n->thisElement;
        elementChain added;
        if (!e->select || !e->isPolygon()) return added.first;
        const QList<pointArray> triangles = e->getPoints().triangulate();
        for (const pointArray& t : triangles)
            if (triangles.size() > 1) added.addFirst(new polygon(t, layer));
        return added.first;
    };
    addElements(changeWhole(this, trianglesOf).first);
}

static double areaOf(const elementList* shapes) {
    double sum = 0;
    for (; shapes; shapes = shapes->nextElement) sum += shapes->thisElement->areaSelected();
    return sum;
}

// What part of a shape its pieces may leave out, and whether they overlap, so that their areas don't tell.
struct filling {
    double missing;
    bool overlaps;
};
constexpr filling exact{0.01, false}, byBoxes{0.1, true};

// Boxes leave gaps along slanted edges. They are narrow, and matter in small and slim shapes only.
static bool mayHaveGaps(const pointArray& shape, double limit) {
    constexpr double widest = 100;
    return widest * shape.length() > limit && std::ranges::adjacent_find(shape, isSlanted) != shape.end();
}

// Whether pieces fill a shape less than that. Where it winds round a place twice, its area says too much.
static bool leaveOut(const elementList* pieces, filling expected, pointArray shape) {
    const double limit = expected.missing * shape.area();
    const bool isHidden = expected.overlaps && mayHaveGaps(shape, limit);
    if (!isHidden && areaOf(pieces) >= shape.area() - limit) return false;
    boolEngine engine;
    engine.addPointArray(GROUP_A, &shape);
    for (; pieces; pieces = pieces->nextElement) engine.addElement(GROUP_B, pieces->thisElement);
    engine.Do_Operation(OP_A_SUB_B);
    double missing = 0;
    for (const pointArray& rest : engine.results()) missing += rest.area();
    return missing > limit || engine.failed();
}

// Puts the pieces of each shape, which keep its layer, datatype and properties, in its place. Thin pieces are no
// shapes: where too much would be missing, the shape stays.
template <class Fracture>
static void fracture(cell* c, filling expected, Fracture piecesOf) {
    const auto broken = [=](elementList* n) -> elementList* {
        element* const e = n->thisElement;
        if (!e->select || !e->isShape()) return nullptr;
        const std::unique_ptr<element> outline(e->isPolygon() ? e->copy() : e->convertToPolygon());
        if (!outline) {
            if (e->getWidth() < 1) untreatedShapes::addWithoutWidth();
            return nullptr;
        }
        elementChain::owned pieces;
        memoryCheck isThereMemory;
        abortCheck check;
        for (const pointArray& p : piecesOf(outline->getPoints())) {
            isThereMemory();
            check();
            auto* piece = new polygon(p, e->layerNum);
            piece->datatype = e->datatype;
            piece->properties = e->properties;
            piece->select = true;
            elementChain::addFirst(pieces, piece);
        }
        if (!pieces || leaveOut(pieces.get(), expected, outline->getPoints())) {
            untreatedShapes::add();
            return nullptr;
        }
        emptyNode(n);
        return pieces.release();
    };
    c->addElements(changeWhole(c, broken).first);
    c->clean();
}

// More pieces than memory holds: the shape stays as it is.
static bool tooManyPieces(const pointArray& outline, int size) {
    constexpr double most = 5e7;
    const QRect extent = outline.dimension();
    const double width = double(extent.right()) - extent.left(), height = double(extent.top()) - extent.bottom();
    return size > 0 && std::max(width / size, 1.0) * std::max(height / size, 1.0) > most;
}

// Halving the long triangles of a slim shape makes ever slimmer ones, which are no shapes in the end: it is cut across
// before.
static QList<pointArray> trianglesOf(const pointArray& outline, int size) {
    const QRect extent = outline.dimension();
    const std::int64_t width = rectangle::width(extent), height = rectangle::height(extent);
    const auto length = double(std::max(width, height));
    if (size > 1 && length > size && outline.area() < length * length / 4) {
        const QPoint centre = middle(extent.topLeft(), extent.bottomRight());
        const QList<pointArray> halves =
            width > height ? outline.cut(QPoint(centre.x(), extent.bottom()), QPoint(centre.x(), extent.top()))
                           : outline.cut(QPoint(extent.left(), centre.y()), QPoint(extent.right(), centre.y()));
        QList<pointArray> all;
        for (const pointArray& half : halves)
            if (halves.size() > 1) all += trianglesOf(half, size);
        if (!all.isEmpty()) return all;
    }
    QList<pointArray> triangles = outline.triangulate();
    pointArray::maxSize(size, &triangles);
    return triangles;
}

void cell::fractureTriangleSelect(int size) {
    fracture(this, exact, [size](const pointArray& outline) {
        return tooManyPieces(outline, size) ? QList<pointArray>() : trianglesOf(outline, size);
    });
}

void cell::fractureBoxSelect(int size) {
    fracture(this, byBoxes, [size](const pointArray& outline) {
        return tooManyPieces(outline, size) ? QList<pointArray>() : outline.fractureBox(size);
    });
}

void cell::fractureTrapezoidSelect(int size) {
    fracture(this, exact, [size](const pointArray& outline) { return outline.fractureTrapezoid(size); });
}
