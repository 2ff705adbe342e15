#include "database/box.h"
#include "database/cell.h"
#include "drawing/modes/tracking.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "netlist/routeMode.h"

// Vias of a route: a pad on the conductor that it comes from, cuts, and a pad on each conductor that they reach.
namespace {

struct conductor {
    int layer, width, spacing;

    explicit conductor(int l)
        : layer(l), width(layers::at(l).getTypeParameter(1)), spacing(layers::at(l).getTypeParameter(2)) {}
};

struct viaRule {
    enum shapes { square, roundCuts, round };
    int layer, cut, enclosureBelow, enclosureAbove, pitch, shape;
    bool isGlobal;

    viaRule(int l, bool up) : layer(l) {
        const auto parameter = [&](int i) { return layers::at(l).getTypeParameter(i); };
        isGlobal = parameter(0) < 0;
        cut = parameter(1);
        const int top = parameter(2), bottom = isGlobal ? top : parameter(3);
        enclosureBelow = up ? bottom : top;  // on the side that the route comes from
        enclosureAbove = up ? top : bottom;
        pitch = cut + parameter(4);
        shape = parameter(5) < 0 || parameter(5) > 2 ? square : parameter(5);
    }
    int footprint() const { return cut + 2 * enclosureBelow; }
};

// How far shapes are from the middle lines of a via, on each of its four sides.
struct clearances {
    int left, right, above, below;
};

// The room that a via has, or takes.
struct area {
    QPoint centre;
    int width, height;
};

// One direction of an area: its size and its centre. `before` and `behind` are the clearances on the smaller and on the
// larger side, at most `reach`. False: there is no room.
bool fit(int before, int behind, int reach, int space, int least, int* size, int* centre) {
    const bool hasBefore = before < reach, hasBehind = behind < reach;
    if (hasBefore && hasBehind) {
        *centre += (behind - before) / 2;
        *size = before + behind - 2 * space;
        return *size >= least;
    }
    if (!hasBefore && !hasBehind) return true;
    const int clear = hasBehind ? behind : before;
    const int edge = clear - space;  // where the via has to end on this side
    if (edge >= *size / 2) return true;
    *size = std::max(least, *size / 2 + edge);
    const int shift = edge - *size / 2;
    *centre += hasBehind ? shift : -shift;
    return true;
}

std::unique_ptr<element> shapeIn(const QRect& r, int layer, bool isRound) {
    if (!isRound) return std::make_unique<box>(r, layer);
    cell made;
    return std::unique_ptr<element>(made.addCircleBox(rectangle::lower(r), rectangle::upper(r), layer)->copy());
}

QRect around(QPoint centre, int width, int height) {
    const QPoint lower = difference(centre, QPoint(width / 2, height / 2));
    const QPoint upper = sum(lower, QPoint(width, height));
    return rectangle::between(lower, upper);
}

// Clearances to one layer, lowered to those of its shapes.
void measure(cell* c, QPoint centre, int dx, int dy, int layer, int spacing, clearances* free) {
    const QPoint up(0, dy + spacing), along(dx + spacing, 0);
    c->lineDistanceLayer(difference(centre, up), sum(centre, up), &free->left, &free->right, layer);
    c->lineDistanceLayer(difference(centre, along), sum(centre, along), &free->above, &free->below, layer);
}

bool fitToNeighbours(cell* c, const conductor& own, const std::vector<conductor>& targets, const viaRule& rule, int dx,
                     int dy, area* a) {
    const auto reachOf = [&](int d) { return own.spacing + std::max(d / 2, rule.footprint()) + own.spacing / 3; };
    const int reachX = reachOf(dx), reachY = reachOf(dy);
    clearances free{reachX, reachX, reachY, reachY};
    measure(c, a->centre, dx, dy, own.layer, own.spacing, &free);
    for (const conductor& t : targets) {
        const int more = t.spacing + rule.enclosureAbove - rule.enclosureBelow - own.spacing;
        const int far = saturate(double(std::max(reachX, reachY)) + std::max(more, 0));
        clearances there{far, far, far, far};
        measure(c, a->centre, dx, dy, t.layer, t.spacing, &there);
        const auto lower = [&](int* own, int d) {
            if (d < far) *own = std::min(*own, d - more);
        };
        lower(&free.left, there.left);
        lower(&free.right, there.right);
        lower(&free.above, there.above);
        lower(&free.below, there.below);
    }
    int x = a->centre.x(), y = a->centre.y();
    const bool fits = fit(free.left, free.right, reachX, own.spacing, rule.footprint(), &a->width, &x) &&
                      fit(free.below, free.above, reachY, own.spacing, rule.footprint(), &a->height, &y);
    a->centre = QPoint(x, y);
    return fits;
}

// The pads on all conductors and the cuts between them; nothing when there would be too many cuts.
std::vector<std::unique_ptr<element>> partsOf(area room, const viaRule& rule, const conductor& own,
                                              const std::vector<conductor>& targets) {
    const bool isRound = rule.shape == viaRule::round;
    if (isRound) room.width = room.height = std::min(room.width, room.height);
    const int insideX = room.width - 2 * rule.enclosureBelow, insideY = room.height - 2 * rule.enclosureBelow;
    const auto count = [&](int inside) { return isRound || rule.pitch < 1 ? 1 : (inside - rule.cut) / rule.pitch + 1; };
    const int columns = count(insideX), rows = count(insideY);
    if (constexpr double most = 1'000'000; double(columns) * rows > most) return {};

    std::vector<std::unique_ptr<element>> parts;
    const auto pad = [&](const conductor& on, int width, int height) {
        parts.push_back(
            shapeIn(around(room.centre, std::max(width, on.width), std::max(height, on.width)), on.layer, isRound));
    };
    pad(own, room.width, room.height);
    const auto span = [&](int n) { return rule.cut + (n - 1) * rule.pitch; };
    const QPoint first = difference(room.centre, QPoint(span(columns) / 2, span(rows) / 2));
    for (int i = 0; i < columns; i++)
        for (int j = 0; j < rows; j++) {
            const QPoint lower = sum(first, QPoint(i * rule.pitch, j * rule.pitch));
            parts.push_back(shapeIn(rectangle::between(lower, sum(lower, QPoint(rule.cut, rule.cut))), rule.layer,
                                    rule.shape != viaRule::square));
        }
    for (const conductor& t : targets)
        pad(t, (isRound ? insideX : span(columns)) + 2 * rule.enclosureAbove,
            (isRound ? insideY : span(rows)) + 2 * rule.enclosureAbove);
    return parts;
}

}  // namespace

std::optional<routeMode::via> routeMode::makeVia(QPoint a, QPoint b, bool up) const {
    const int level = layers::at(drawing->activeLayer).getTypeParameter(0), step = up ? 1 : -1;
    if (level + 2 * step < 0) return {};
    const int between = layers::findLevel(level + step), target = layers::findLevel(level + 2 * step);
    if (between < 0 || target < 0 || layers::at(between).type != layerTypesType::via ||
        layers::at(target).type != layerTypesType::conductor)
        return {};
    const viaRule rule(between, up);
    const conductor own(drawing->activeLayer);
    std::vector<conductor> targets;
    for (int layer : layers::conductorLayers())
        if (rule.isGlobal ? layer != own.layer : layer == target) targets.emplace_back(layer);

    const int dx = std::abs(a.x() - b.x()), dy = std::abs(a.y() - b.y());
    const QPoint centre(int((std::int64_t(a.x()) + b.x()) / 2), int((std::int64_t(a.y()) + b.y()) / 2));
    area room{centre, std::max(dx, rule.footprint()), std::max(dy, rule.footprint())};
    bool exists = false, fits = true;
    withDesign(*drawing, [&] {
        cell* c = drawing->currentCell;
        exists = layers::globalVia() >= 0 && c->pointOnLayer(room.centre, layers::globalVia());
        if (!exists && styles.modeAdjust) fits = fitToNeighbours(c, own, targets, rule, dx, dy, &room);
    });
    if (!fits) {
        refuse();
        return {};
    }
    via made{room.centre, target, {}};
    if (!exists) made.parts = partsOf(room, rule, own, targets);
    if (!exists && made.parts.empty()) {
        emit drawing->message(tr("Error: The area holds too many vias."));
        return {};
    }
    return made;
}
