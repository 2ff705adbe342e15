/*
 * Turns drawn shapes into the surface panels of a capacitance model and cuts these finer on
 * demand. Shapes are first kept as solids with a bottom and a top; the panels are built from them
 * only when somebody needs them, one conductor at a time, as horizontal faces and upright walls. A
 * flag marks the panels as outdated after the solids change, and rebuilding discards all cuts made
 * so far. So the shapes have to be complete before the cutting starts.
 */
#include "extraction/fastCap.h"

#include "boolmw/boolEngine.h"
#include "database/element.h"
#include "database/outlines.h"
#include "layers/layers.h"

#include <algorithm>
#include <limits>
#include <set>

// The model of the capacitances: what shapes become, and how finely they are cut.

void fastCap::clear() {
    solids.clear();
    // The old panels are still there; the flag makes updateStats rebuild them from no solids,
    // which empties them.
    isNew = true;
    conductorNames.clear();
    updateStats();
}

void fastCap::updateStats() {
    findSurfaces();
    conductorCount = int(conductorNames.size());
    panelCount = int(rects.size() + triangles.size());
    maxPanelSize = 0;
    const auto measure = [this](const auto& panels) {
        for (const auto& panel : panels) {
            const auto& c = panel.corners;
            // The remainder leads from the last corner back to the first, so the closing edge is
            // measured too. Diagonals don't count.
            for (std::size_t i = 0; i < c.size(); i++)
                maxPanelSize = std::max(maxPanelSize, (c[(i + 1) % c.size()] - c[i]).length());
        }
    };
    measure(rects);
    measure(triangles);
}

// --- From shapes to surfaces ---

void fastCap::addElement(element* e, int conductor, double databaseunits) {
    // A text only names its conductor, whose numbers start at 1 here: conductor 1 has index 0. It
    // adds no solid, so the panels stay valid.
    if (e->isText()) {
        if (conductor > 0) conductorNames[conductor - 1] = e->getName();
        return;
    }
    const pointArray outline = outlineOf(*e);
    if (outline.isEmpty()) return;
    const layer& level = layers::at(e->layerNum);
    // A negative thickness reaches downwards: level 500 with thickness -200 spans 300 to 500.
    // Thickness 0 gives a flat sheet, whose bottom equals its top.
    const int ends[] = {level.level3d, level.level3d + level.thickness3d};
    solids.push_back({conductor, std::min(ends[0], ends[1]), std::max(ends[0], ends[1]), outline});
    // One unit serves all solids, that of the last one added.
    unit = databaseunits;
    isNew = true;
}

void fastCap::findSurfaces() {
    // Without this test, asking for statistics after a cut would bring back the uncut panels.
    if (!isNew) return;
    isNew = false;
    rects.clear();
    triangles.clear();
    std::set<int> conductors;
    for (const solid& s : solids) conductors.insert(s.conductor);
    for (const int c : conductors) addSurface(c);
}

using regions = QList<pointArray>;

static regions combine(const regions& a, const regions& b, BOOL_OP operation) {
    boolEngine engine;
    for (pointArray ring : a) engine.addPointArray(GROUP_A, &ring);
    for (pointArray ring : b) engine.addPointArray(GROUP_B, &ring);
    engine.Do_Operation(operation);
    // Thrown as lack of memory, which the calculation thread catches and turns into its failure
    // text.
    if (engine.failed()) throw std::bad_alloc();
    return engine.results();
}

// From the lowest level to the highest: walls round what is there between two levels, faces where that differs from
// what is there below. So no panel lies inside, and none on another one, whatever the pieces that a conductor is drawn
// from.
void fastCap::addSurface(int conductor) {
    // Between two neighbouring levels the cross-section doesn't change, so it is enough to look at
    // these heights.
    std::set<int> levels;
    for (const solid& s : solids)
        if (s.conductor == conductor) levels.insert({s.bottom, s.top});
    regions below;
    for (auto level = levels.begin(); level != levels.end(); ++level) {
        const int z = *level;
        regions above, sheets;
        for (const solid& s : solids) {
            if (s.conductor != conductor || s.bottom > z || s.top < z) continue;
            if (s.top > z) above.append(s.outline);
            if (s.bottom == s.top) sheets.append(s.outline);
        }
        above = combine(above, {}, OP_OR);
        // Two boxes of one outline, from 0 to 10 and from 10 to 20, cancel out at 10, so no face
        // is left inside. At the lowest level nothing is below, and the whole cross-section
        // becomes the underside.
        for (const pointArray& face : combine(below, above, OP_EXOR)) addFace(face, z, conductor);
        // A flat sheet gets a single face, and only where no solid of the conductor borders on it
        // at this height.
        for (const pointArray& face : combine(sheets, below + above, OP_A_SUB_B)) addFace(face, z, conductor);
        // At the highest level nothing is left above, so the loop is empty and the end of the set
        // is never dereferenced.
        for (const pointArray& region : above) addWalls(region, z, *std::next(level), conductor);
        below = above;
    }
}

void fastCap::addFace(const pointArray& region, int z, int conductor) {
    const auto at = [&](QPoint p) { return fastPoint(p, z, unit); };
    for (const pointArray& piece : region.fractureTrapezoid(std::numeric_limits<int>::max())) {
        const QPoint a = piece.at(0), b = piece.at(1), c = piece.at(2), d = piece.at(3);
        // Five points stand for four corners, with the first repeated. Such a piece stays whole if
        // its sides a-d and b-c are vertical; another one is split along a-c, and a piece of fewer
        // points is one triangle.
        const bool isBox = piece.size() == 5 && a.x() == d.x() && b.x() == c.x();
        if (isBox) {
            rects.append(fastRect({at(a), at(b), at(c), at(d)}, conductor));
            continue;
        }
        triangles.append(fastTriangle({at(a), at(b), at(c)}, conductor));
        if (piece.size() == 5) triangles.append(fastTriangle({at(a), at(c), at(d)}, conductor));
    }
}

void fastCap::addWalls(const pointArray& region, int bottom, int top, int conductor) {
    // A ring of n points gives n - 1 walls, so it must end on its first point, or the last wall is
    // missing.
    for (const pointArray& ring : region.seperate())
        for (qsizetype i = 1; i < ring.size(); i++) {
            const QPoint a = ring.at(i - 1), b = ring.at(i);
            const auto at = [this](QPoint p, int z) { return fastPoint(p, z, unit); };
            rects.append(fastRect({at(a, top), at(a, bottom), at(b, bottom), at(b, top)}, conductor));
        }
}

// --- Cutting ---

static fastPoint middle(const fastPoint& a, const fastPoint& b) { return 0.5 * (a + b); }

// Halves a panel across its longest edge when that is too long; the panel keeps one half.
static bool halve(fastRect& panel, double size, fastRect* other) {
    // Copied first, because the panel is overwritten while both halves still need the old corners.
    const std::array<fastPoint, 4> c = panel.corners;
    const double a = (c[1] - c[0]).length(), b = (c[2] - c[1]).length();
    if (!(a > size || b > size)) return false;
    *other = panel;
    // Two adjacent edges are enough, as opposite ones are equal. A panel of 4 by 10 with a limit
    // of 5 becomes two of 4 by 5.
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
    // The cut runs from the middle of the longest edge to the opposite corner, which keeps the
    // halves from getting ever thinner. Between equal edges the later one is cut.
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

// The size must be above 0, or the halving has no limit to reach. Appended halves are visited as
// well, since the loop reads the count anew: an edge of 10 with a limit of 4 goes to 5, then to
// 2.5.
void fastCap::splitShapes(double size) {
    findSurfaces();
    const auto split = [size](auto& panels) {
        typename std::remove_reference_t<decltype(panels)>::value_type other;
        for (qsizetype i = 0; i < panels.size(); i++)
            while (halve(panels[i], size, &other)) panels.append(other);
    };
    split(rects);
    split(triangles);
}

// The flags follow the order of surface, rectangles before triangles, and there must be one for
// each panel. The count is taken before the loop, so new halves aren't cut again and don't shift
// the numbering. Pointers from an earlier surface call are no longer valid afterwards.
void fastCap::halvePanels(const std::vector<bool>& chosen) {
    std::size_t number = 0;
    const auto halveChosen = [&](auto& panels) {
        typename std::remove_reference_t<decltype(panels)>::value_type other;
        for (qsizetype i = 0, before = panels.size(); i < before; i++)
            if (chosen[number++] && halve(panels[i], 0, &other)) panels.append(other);
    };
    halveChosen(rects);
    halveChosen(triangles);
}

void fastCap::setShapes(int target) {
    updateStats();
    // The first limit is 0.49 of the longest edge: 100 gives 49, then 34.3. Each round cuts all
    // panels that are too long, so the count can end well above the target. An empty model has
    // size 0 and ends the loop at once.
    for (double size = maxPanelSize * 0.7; panelCount < target && size > 0;) {
        size *= 0.7;
        splitShapes(size);
        panelCount = int(rects.size() + triangles.size());
    }
    updateStats();
}

// The pointers lead into the panel lists and hold only until these are cut or rebuilt. Centres are
// calculated here because cutting moves the corners without updating them.
std::vector<const fastShape*> fastCap::surface() {
    findSurfaces();
    std::vector<const fastShape*> all;
    const auto add = [&all](auto& list) {
        for (auto& panel : list) {
            panel.calCenter();
            all.push_back(&panel);
        }
    };
    add(rects);
    add(triangles);
    return all;
}
