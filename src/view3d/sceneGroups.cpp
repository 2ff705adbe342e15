/*
 * Prepares a copied scene for drawing near and far: each cell gets a tree of groups, and coarse
 * blocks that stand in for its shapes when these look small. Cells are finished in the order of
 * their index, since a cell takes boxes, shape counts and blocks from the cells placed in it.
 * Within a cell, cutting at the border comes first, then the boxes of placed cells, the groups and
 * the far forms, each built on the one before. Arrays become new cells at the end of the same
 * list.
 */
#include "view3d/sceneGroups.h"

#include "boolmw/boolEngine.h"
#include "geometry/placing.h"
#include "view3d/coarseGrid.h"

#include <algorithm>
#include <bit>

void sceneGroups::sort() {
    if (scene.stack.useLevels) scene.stack.giveTurns();  // sheets lie in planes of their own
    // Counted beforehand: arrayCell appends cells while this loop runs and finishes them itself,
    // and a second pass would add their groups and far forms twice.
    const int copied = int(scene.cells.size());
    for (int i = 0; i < copied && !stop(); i++) finish(i);
    const auto& groups = scene.cells[scene.top].groups;
    if (!groups.empty()) scene.space = {groups.back().box, scene.stack.lowest, scene.stack.highest};
}

// So that one looks into the layers from the side.
void sceneGroups::cutAtBorder(scene3d::cellParts& c) {
    const auto [lower, upper] = c.border;
    pointArray window{lower, {upper.x(), lower.y()}, upper, {lower.x(), upper.y()}, lower};
    std::vector<scene3d::part> inside;
    for (const scene3d::part& p : c.parts) {
        if (stop()) break;
        if (p.isCell || (c.border.contains(p.box.lower) && c.border.contains(p.box.upper))) {
            inside.push_back(p);
            continue;
        }
        scene3d::part rest = p;
        extent::raiseTo(&rest.box.lower, lower);
        extent::lowerTo(&rest.box.upper, upper);
        if (rest.box.lower.x() >= rest.box.upper.x() || rest.box.lower.y() >= rest.box.upper.y()) continue;
        if (p.index < 0) {
            inside.push_back(rest);
            continue;
        }
        boolEngine engine;
        engine.addPointArray(GROUP_A, &scene.outlines[p.index]);
        engine.addPointArray(GROUP_B, &window);
        engine.Do_Operation(OP_AND);
        // One outline may fall into several pieces. Each becomes a part of its own, with a box
        // measured anew, as it may be smaller than the cut box.
        for (const pointArray& piece : engine.results()) {
            rest.box = {};
            for (QPoint point : piece) rest.box.add(point);
            rest.index = int(scene.outlines.size());
            scene.outlines.push_back(piece);
            inside.push_back(rest);
        }
    }
    c.parts = std::move(inside);
}

void sceneGroups::finish(int index) {
    scene3d::cellParts& c = scene.cells[index];
    if (!c.border.isEmpty()) cutAtBorder(c);
    for (scene3d::part& p : c.parts) {
        if (!p.isCell) continue;
        scene3d::placedCell placed = scene.placed[p.index];
        if (placed.nx > 1 || placed.ny > 1) {
            affine whole;
            // The shift leaves the instance before arrayCell sees it, so that equal arrays at
            // different places share one cell. Only whole then says where this one lies.
            whole.translate(std::exchange(placed.place.dx, 0), std::exchange(placed.place.dy, 0));
            placed = {whole, arrayCell(placed, placed.nx, placed.ny)};
            scene.placed[p.index] = placed;
        }
        const scene3d::cellParts& inner = scene.cells[placed.cell];
        if (!inner.groups.empty()) p.box = placedBox(inner.whole().box, placed.place);
    }
    std::erase_if(c.parts, [](const scene3d::part& p) { return p.box.isEmpty(); });
    if (c.parts.empty()) return;
    group(c, 0, int(c.parts.size()));
    addFarForms(c);
}

// A box for each layer, and blocks of ever smaller fields: so a cell that is placed often costs little from far away.
void sceneGroups::addFarForms(scene3d::cellParts& c) const {
    const extent& whole = c.whole().box;
    coarseGrid finest(whole, 32);
    cover(finest, c, c.whole(), affine());
    const std::vector<scene3d::part> blocks = finest.takeBlocks();
    std::map<int, extent> layers;
    for (const scene3d::part& block : blocks) layers[block.layer].add(block.box);
    // The coarsest form comes first, with the whole cell as its field. Its boxes are joined from
    // the finest blocks, so their edges are as rough as that grid's fields.
    c.far.push_back({whole.longerSide(), finest.fieldSize(), {}});
    for (const auto& [layer, box] : layers) c.far.back().blocks.push_back({.box = box, .layer = short(layer)});
    // From coarse to fine, since coverCell takes the first form that is fine enough. Reusing the
    // finest blocks saves going through the shapes again for each grid.
    for (int fields : {4, 8, 16, 32}) {
        coarseGrid grid(whole, fields);
        for (const scene3d::part& block : blocks) grid.add(block.layer, block.box);
        scene3d::farForm form{grid.fieldSize(), grid.fieldSize(), grid.takeBlocks()};
        // Of 100 shapes, 49 blocks are worth keeping, 50 are not.
        if (double(form.blocks.size()) < c.whole().shapes / 2) c.far.push_back(std::move(form));
    }
}

// --- Arrays ---

void sceneGroups::place(scene3d::cellParts& in, const scene3d::placedCell& placed) {
    in.parts.push_back({.index = int(scene.placed.size()), .isCell = true});
    scene.placed.push_back(placed);
}

// Up to 64 copies are placed singly. More are split along the longer direction into two smaller
// arrays, each looked up in the map before it is made. A row of 1000 becomes 512 and 488, and 512
// becomes 256 twice, the second time found, so nine cells hold it all.
int sceneGroups::arrayCell(const scene3d::placedCell& instance, int nx, int ny) {
    const auto& [m11, m12, m21, m22, dx, dy] = instance.place;
    const QPointF across = instance.columnStep, up = instance.rowStep;
    const array key{
        double(instance.cell), m11, m12, m21, m22, across.x(), across.y(), up.x(), up.y(), double(nx), double(ny)};
    if (const auto found = arrays.find(key); found != arrays.end()) return found->second;
    const auto moved = [&](const affine& what, int column, int row) {
        affine by;
        const QPointF way = column * across + row * up;
        by.translate(way.x(), way.y());
        return what * by;
    };
    scene3d::cellParts own;
    if (std::int64_t(nx) * ny <= 64) {
        for (int i = 0; i < nx; i++)
            for (int j = 0; j < ny; j++) place(own, {moved(instance.place, i, j), instance.cell});
    } else if (nx >= ny) {
        // The largest power of two below nx: 512 for 1000, but 256 for 512. Without the minus one,
        // 512 would be split into itself without end.
        const int half = int(std::bit_floor(unsigned(nx - 1)));
        place(own, {affine(), arrayCell(instance, half, ny)});
        place(own, {moved(affine(), half, 0), arrayCell(instance, nx - half, ny)});
    } else {
        const int half = int(std::bit_floor(unsigned(ny - 1)));
        place(own, {affine(), arrayCell(instance, nx, half)});
        place(own, {moved(affine(), 0, half), arrayCell(instance, nx, ny - half)});
    }
    scene.cells.push_back(std::move(own));
    const int cell = int(scene.cells.size()) - 1;
    finish(cell);
    return arrays[key] = cell;
}

// --- Groups ---

double sceneGroups::shapesOf(const scene3d::part& p) const {
    if (p.isCell) return scene.cells[scene.placed[p.index].cell].whole().shapes;
    return p.index < 0 ? 1 : 1 + scene.outlines[p.index].size() / 4.0;
}

// Builds a binary tree by moving parts only within their own range, so each group is one unbroken
// run. Halves are stored before the group that holds them, which makes a cell's last group the one
// for the whole.
int sceneGroups::group(scene3d::cellParts& c, int first, int count) {
    constexpr int small = 512;
    scene3d::group g;
    g.first = first;
    g.count = count;
    const auto begin = c.parts.begin() + first, end = begin + count;
    for (auto p = begin; p != end; ++p) g.box.add(p->box);
    if (count > small && !stop()) {
        // What is nearly as large as the group stays in it: half a group couldn't be smaller.
        const double limit = g.box.longerSide() / 2;
        const auto rest = std::partition(begin, end, [&](const auto& p) { return p.box.longerSide() > limit; });
        // Of 2000 parts with 100 large ones, each half gets 950, and the group keeps the 100 at
        // the front. With fewer than two small parts, all stay here.
        const int halfCount = int(end - rest) / 2;
        if (halfCount > 0) {
            const bool wide = double(g.box.upper.x()) - g.box.lower.x() >= double(g.box.upper.y()) - g.box.lower.y();
            const auto middle = [wide](const scene3d::part& p) {
                return wide ? std::int64_t(p.box.lower.x()) + p.box.upper.x()
                            : std::int64_t(p.box.lower.y()) + p.box.upper.y();
            };
            std::nth_element(rest, rest + halfCount, end,
                             [&](const auto& a, const auto& b) { return middle(a) < middle(b); });
            g.count = int(rest - begin);
            g.halves[0] = group(c, first + g.count, halfCount);
            g.halves[1] = group(c, first + g.count + halfCount, int(end - rest) - halfCount);
        }
    }
    for (int i = g.first; i < g.first + g.count; i++) {
        const double shapes = shapesOf(c.parts[i]);
        g.shapes += shapes;
        if (!c.parts[i].isCell) g.ownShapes += shapes;
    }
    for (int half : g.halves)
        if (half >= 0) g.shapes += c.groups[half].shapes;
    addCoarseForm(c, g);
    c.groups.push_back(g);
    return int(c.groups.size()) - 1;
}

// Blocks are kept if they are at most half as many as the shapes: 50 for 100, but not 51.
// Otherwise g.blocks stays zero, and cover goes on to the parts.
void sceneGroups::addCoarseForm(scene3d::cellParts& c, scene3d::group& g) {
    if (g.shapes < 32 || stop()) return;
    coarseGrid grid(g.box);
    cover(grid, c, g, affine());
    const std::vector<scene3d::part> blocks = grid.takeBlocks();
    if (double(blocks.size()) > g.shapes / 2) return;
    g.block = int(c.blocks.size());
    g.blocks = int(blocks.size());
    c.blocks.insert(c.blocks.end(), blocks.begin(), blocks.end());
}

// Where a group has blocks, they stand for all below it. The group that addCoarseForm is working
// on has none yet, so its parts and halves are used.
void sceneGroups::cover(coarseGrid& grid, const scene3d::cellParts& c, const scene3d::group& g,
                        const affine& place) const {
    for (int i = g.block; i < g.block + g.blocks; i++) grid.add(c.blocks[i].layer, placedBox(c.blocks[i].box, place));
    if (g.blocks) return;
    for (int i = g.first; i < g.first + g.count; i++) {
        const scene3d::part& p = c.parts[i];
        if (p.isCell) {
            coverCell(grid, scene.placed[p.index], place);
        } else if (const extent box = placedBox(p.box, place); p.index < 0 || grid.isPoint(box)) {
            grid.add(p.layer, box);
        } else {
            pointArray outline = scene.outlines[p.index];
            for (QPoint& point : outline) point = place.map(point);
            grid.add(p.layer, outline);
        }
    }
    for (int half : g.halves)
        if (half >= 0) cover(grid, c, c.groups[half], place);
}

void sceneGroups::coverCell(coarseGrid& grid, const scene3d::placedCell& placed, const affine& place) const {
    const scene3d::cellParts& inner = scene.cells[placed.cell];
    const affine here = placed.place * place;
    const double whole = inner.whole().box.longerSide(),
                 scale = placedBox(inner.whole().box, here).longerSide() / whole;
    // Takes the first form whose fields, as placed, are no larger than the grid's. With a scale of
    // 2 and grid fields of 150, fields of 100 become 200 and are passed over, while 50 become 100
    // and will do.
    for (const scene3d::farForm& form : inner.far) {
        // A cell without extent gives no usable scale, so its first form is taken untested.
        if (whole > 0 && form.field * scale > grid.fieldSize()) continue;
        for (const scene3d::part& p : form.blocks) grid.add(p.layer, placedBox(p.box, here));
        return;
    }
    cover(grid, inner, inner.whole(), here);
}
