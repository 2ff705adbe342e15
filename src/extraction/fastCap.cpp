#include "extraction/fastCap.h"

#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/pointArray.h"
#include "layers/layers.h"

#include <algorithm>
#include <tuple>

// The model of the capacitances: what shapes become, and how finely they are cut.

void fastCap::clear() {
    rects.clear();
    triangles.clear();
    conductorNames.clear();
    updateStats();
}

void fastCap::updateStats() {
    conductorCount = int(conductorNames.size());
    panelCount = int(rects.size() + triangles.size());
    maxPanelSize = 0;
    const auto measure = [this](const auto& panels) {
        for (const auto& panel : panels) {
            const auto& c = panel.corners;
            for (std::size_t i = 0; i < c.size(); i++)
                maxPanelSize = std::max(maxPanelSize, (c[(i + 1) % c.size()] - c[i]).length());
        }
    };
    measure(rects);
    measure(triangles);
}

// --- From shapes to panels ---

void fastCap::addWall(fastPoint a, fastPoint b, fastPoint c, fastPoint d, fastPoint outside, int conductor) {
    fastRect panel;
    panel.corners = {a, b, c, d};
    panel.outside = outside;
    panel.conductor = conductor;
    rects.append(panel);
}

static fastPoint vector(double x, double y, double z) {
    fastPoint v;
    v.x = x, v.y = y, v.z = z;
    return v;
}

void fastCap::addElement(element* e, int conductor, double databaseunits) {
    if (e->isText()) {
        if (conductor > 0) conductorNames[conductor - 1] = e->getName();
        return;
    }
    const layer& level = layers::at(e->layerNum);
    const int bottom = level.level3d, top = bottom + level.thickness3d;
    if (e->isBox()) {
        const QRect r = e->getBox()->rect;
        const auto at = [&](int x, int y, int z) { return fastPoint(x, y, z, databaseunits); };
        const int x1 = r.left(), y1 = r.top(), x2 = r.right(), y2 = r.bottom();
        const auto face = [&](int z, double up) {
            addWall(at(x1, y1, z), at(x2, y1, z), at(x2, y2, z), at(x1, y2, z), vector(0, 0, up), conductor);
        };
        face(bottom, -1);
        if (bottom == top) return;
        face(top, 1);
        const double toY1 = double(y1) - y2, toX1 = double(x1) - x2;
        for (const int y : {y1, y2})
            addWall(at(x1, y, top), at(x2, y, top), at(x2, y, bottom), at(x1, y, bottom),
                    vector(0, y == y1 ? toY1 : -toY1, 0), conductor);
        for (const int x : {x1, x2})
            addWall(at(x, y1, top), at(x, y2, top), at(x, y2, bottom), at(x, y1, bottom),
                    vector(x == x1 ? toX1 : -toX1, 0, 0), conductor);
        return;
    }
    pointArray outline;
    if (e->isPolygon()) outline = e->getPoints();
    if (e->isPath() && e->getWidth() > 0) {
        outline = e->getPath()->toPolygon(false);
        outline.clean();
    }
    if (!outline.isEmpty()) addOutline(outline, bottom, top, conductor, databaseunits);
}

void fastCap::addOutline(const pointArray& outline, int bottom, int top, int conductor, double databaseunits) {
    for (const pointArray& piece : outline.triangulate()) {
        fastTriangle panel;
        panel.conductor = conductor;
        for (const int z : {bottom, top}) {
            for (int i = 0; i < 3; i++) panel.corners[i] = fastPoint(piece[i], z, databaseunits);
            panel.outside = vector(0, 0, z == bottom ? -1 : 1);
            triangles.append(panel);
            if (bottom == top) break;
        }
    }
    if (bottom == top) return;
    double turn = 0;  // above 0: the outside is on the right
    for (qsizetype i = 0; i + 1 < outline.size(); i++)
        turn += double(outline[i].x()) * outline[i + 1].y() - double(outline[i + 1].x()) * outline[i].y();
    for (qsizetype i = 0; i + 1 < outline.size(); i++) {
        const QPoint a = outline[i], b = outline[i + 1];
        const double dx = double(b.x()) - a.x(), dy = double(b.y()) - a.y();
        const auto at = [&](QPoint p, int z) { return fastPoint(p, z, databaseunits); };
        addWall(at(a, top), at(a, bottom), at(b, bottom), at(b, top),
                turn > 0 ? vector(dy, -dx, 0) : vector(-dy, dx, 0), conductor);
    }
}

// --- Cutting ---

static fastPoint middle(const fastPoint& a, const fastPoint& b) { return 0.5 * (a + b); }

// Halves a panel across its longest edge when that is too long; the panel keeps one half.
static bool halve(fastRect& panel, double size, fastRect* other) {
    const std::array<fastPoint, 4> c = panel.corners;
    const double a = (c[1] - c[0]).length(), b = (c[2] - c[1]).length();
    if (!(a > size || b > size)) return false;
    *other = panel;
    if (a <= b) {
        const fastPoint m1 = middle(c[1], c[2]), m2 = middle(c[0], c[3]);
        panel.corners = {m2, m1, c[2], c[3]};
        other->corners = {c[0], c[1], m1, m2};
    } else {
        const fastPoint m1 = middle(c[1], c[0]), m2 = middle(c[2], c[3]);
        panel.corners = {c[0], m1, m2, c[3]};
        other->corners = {m1, c[1], c[2], m2};
    }
    return true;
}

static bool halve(fastTriangle& panel, double size, fastTriangle* other) {
    const std::array<fastPoint, 3> c = panel.corners;
    const double a = (c[1] - c[0]).length(), b = (c[2] - c[1]).length(), d = (c[0] - c[2]).length();
    if (!(a > size || b > size || d > size)) return false;
    *other = panel;
    if (a > b && a > d) {
        const fastPoint m = middle(c[1], c[0]);
        panel.corners = {m, c[1], c[2]};
        other->corners = {c[0], m, c[2]};
    } else if (b > d) {
        const fastPoint m = middle(c[2], c[1]);
        panel.corners = {c[0], c[1], m};
        other->corners = {c[0], m, c[2]};
    } else {
        const fastPoint m = middle(c[2], c[0]);
        panel.corners = {c[0], c[1], m};
        other->corners = {m, c[1], c[2]};
    }
    return true;
}

void fastCap::splitShapes(double size) {
    const auto split = [size](auto& panels) {
        typename std::remove_reference_t<decltype(panels)>::value_type other;
        for (qsizetype i = 0; i < panels.size(); i++)
            while (halve(panels[i], size, &other)) panels.append(other);
    };
    split(rects);
    split(triangles);
}

void fastCap::setShapes(int target) {
    updateStats();
    for (double size = maxPanelSize * 0.7; panelCount < target && size > 0;) {
        size *= 0.7;
        splitShapes(size);
        panelCount = int(rects.size() + triangles.size());
    }
    updateStats();
}

// --- The surface ---

namespace {

using place = std::array<double, 3>;

// Where a panel lies, whatever the order of its corners, and to which side the conductor is.
struct panelPlace {
    panelPlace(const fastShape* p, std::size_t n) : number(n), conductor(p->conductor) {
        const auto points = p->points();
        for (const fastPoint& c : points) corners[count++] = {c.x, c.y, c.z};
        std::sort(corners.begin(), corners.begin() + count);
        const auto way = [this](int i) {
            fastPoint v;
            v.x = corners[i][0] - corners[0][0], v.y = corners[i][1] - corners[0][1], v.z = corners[i][2] - corners[0][2];
            return v;
        };
        isFront = scalarProduct(way(1) * way(2), p->outside) > 0;
    }
    auto key() const { return std::tie(conductor, count, corners); }

    std::size_t number;
    int conductor;
    int count = 0;
    std::array<place, 4> corners{};
    bool isFront;
};

}  // namespace

// Where pieces of a conductor touch, each has a wall: those are inside. Pieces drawn twice count once.
std::vector<const fastShape*> fastCap::surface() {
    std::vector<fastShape*> all;
    for (fastRect& r : rects) all.push_back(&r);
    for (fastTriangle& t : triangles) all.push_back(&t);
    std::vector<panelPlace> places;
    for (std::size_t i = 0; i < all.size(); i++) places.emplace_back(all[i], i);
    std::sort(places.begin(), places.end(), [](const panelPlace& a, const panelPlace& b) {
        return std::tuple_cat(a.key(), std::tie(a.number)) < std::tuple_cat(b.key(), std::tie(b.number));
    });
    std::vector<char> counts(all.size());
    for (auto first = places.begin(); first != places.end();) {
        const auto last = std::find_if(first, places.end(), [&](const panelPlace& p) { return p.key() != first->key(); });
        counts[first->number] =
            std::all_of(first, last, [&](const panelPlace& p) { return p.isFront == first->isFront; });
        first = last;
    }
    std::vector<const fastShape*> outer;
    for (std::size_t i = 0; i < all.size(); i++) {
        all[i]->calCenter();
        const auto corners = all[i]->points();
        const bool isFlat = ((corners[1] - corners[0]) * (corners[2] - corners[0])).length() == 0;
        if (counts[i] && !isFlat) outer.push_back(all[i]);
    }
    return outer;
}
