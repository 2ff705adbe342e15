#include "database/box.h"
#include "database/cell.h"
#include "drawing/modes/tracking.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "netlist/routeMode.h"
#include "netlist/routeNeighbours.h"

#include <array>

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

// The room that a via takes.
struct area {
    QPoint centre;
    int width, height;
};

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

// What a via takes along one axis, as seen from the point where it was asked for.
struct span {
    int centre, size;
    bool operator==(const span&) const = default;
};

enum axis { alongX, alongY };

// Finds room for all pads of a via. One reaches `beyond` the via's area, and is at least as wide as its conductor.
class viaFit {
 public:
    // The node is known to be at some points of each layer.
    viaFit(cell* layout, const area& wanted, const viaRule& rule, const conductor& own,
           const std::vector<conductor>& targets, const std::function<pointArray(int layer)>& ownPoints)
        : wanted(wanted), least(rule.footprint()), snug(own.spacing / 3) {
        pads.push_back({own, 0, {}, {}});
        for (const conductor& t : targets) pads.push_back({t, rule.enclosureAbove - rule.enclosureBelow, {}, {}});
        for (pad& p : pads) {
            box asked(around(wanted.centre, p.size(wanted.width), p.size(wanted.height)), p.on.layer);
            const int reach = saturate(2.0 * farthest());
            p.neighbours = neighboursOf(asked, layout, reach, ownPoints(p.on.layer) + pointArray{wanted.centre});
        }
    }

    // One axis may have the room that the other one lacks.
    std::optional<area> fitted() {
        const std::optional<area> found = fittedFirst(alongX);
        return found ? found : fittedFirst(alongY);
    }

 private:
    // From the point where the via was asked for to the nearest shapes on both sides. What lies there itself is what
    // the via connects, and no neighbour.
    struct clearance {
        int before, behind;
    };
    struct pad {
        conductor on;
        int beyond;
        std::array<clearance, 2> free;
        std::unique_ptr<cell> neighbours;

        int size(int via) const { return std::max(via + 2 * beyond, on.width); }
    };

    // A move along one axis can bring the via beside other shapes of the other axis.
    std::optional<area> fittedFirst(axis first) {
        lookAnew();
        std::array<span, 2> via{{{0, wanted.width}, {0, wanted.height}}};
        for (bool settled = false; !settled;) {
            const std::array<span, 2> before = via;
            for (const axis a : {first, first == alongX ? alongY : alongX}) {
                measure(a, via[1 - a]);
                const std::optional<span> room = fit(a);
                if (!room) return {};
                via[a] = *room;
            }
            settled = via == before;
        }
        const auto& [x, y] = via;
        return area{sum(wanted.centre, QPoint(x.centre, y.centre)), x.size, y.size};
    }

    // As far as the via can get when it gives way, and the spacing beyond that.
    int farthest() const {
        double widest = 0, spacing = 0;
        for (const pad& p : pads) {
            widest = std::max<double>(widest, p.size(std::max(wanted.width, wanted.height)));
            spacing = std::max<double>(spacing, p.on.spacing);
        }
        return saturate(widest + 2 * spacing);
    }
    void lookAnew() {
        const int far = farthest();
        for (pad& p : pads) p.free = {{{far, far}, {far, far}}};
    }

    void measure(axis a, const span& across) {
        for (pad& p : pads) {
            const int size = p.size(across.size) + 2 * p.on.spacing, from = across.centre - size / 2;
            auto& [before, behind] = p.free[a];
            const auto at = [&](int d) { return sum(wanted.centre, a == alongX ? QPoint(0, d) : QPoint(d, 0)); };
            int *const left = a == alongX ? &before : &behind, *const right = a == alongX ? &behind : &before;
            p.neighbours->lineDistanceLayer(at(from), at(from + size), left, right, p.on.layer);
        }
    }

    std::optional<span> fit(axis a) const {
        using number = std::int64_t;
        constexpr number any = std::numeric_limits<int>::max();
        number low = -any, high = any, first = -any, last = any;  // for the via's area, and for its centre
        for (const pad& p : pads) {
            const number before = number(p.on.spacing) - p.free[a].before,
                         behind = number(p.free[a].behind) - p.on.spacing;
            low = std::max(low, before + p.beyond);
            high = std::min(high, behind - p.beyond);
            first = std::max(first, before + p.on.width / 2);
            last = std::min(last, behind - (p.on.width + 1) / 2);
        }
        first = std::max(first, low + least / 2);
        last = std::min(last, high - (least + 1) / 2);
        if (first > last) return {};

        const int size = a == alongX ? wanted.width : wanted.height;
        const number near = std::max(size / 2, least) + snug;
        const bool fills = -low < near && high < near;  // the gap between two neighbours
        const number from = fills ? low : std::max<number>(low, -(size / 2));
        const number to = fills ? high : std::min<number>(high, size - size / 2);
        const number centre = std::clamp(from + (to - from) / 2, first, last);
        return span{int(centre),
                    int(std::min({std::max<number>(least, to - from), 2 * (centre - low) + 1, 2 * (high - centre)}))};
    }

    const area wanted;
    const int least;  // size of the via
    const int snug;
    std::vector<pad> pads;
};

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

routeMode::viaLayers routeMode::nextLayers(bool up) const {
    const int level = layers::levelOf(drawing->activeLayer), step = up ? 1 : -1;
    if (level + 2 * step < 0) return {};
    const int between = layers::findLevel(level + step), target = layers::findLevel(level + 2 * step);
    if (between < 0 || target < 0 || layers::at(between).type != layerTypesType::via ||
        layers::at(target).type != layerTypesType::conductor)
        return {};
    return {between, target};
}

std::optional<routeMode::via> routeMode::makeVia(QPoint a, QPoint b, bool up) const {
    const auto [between, target] = nextLayers(up);
    if (target < 0) return {};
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
        if (!exists && styles.modeAdjust) {
            const std::optional<area> found =
                viaFit(c, room, rule, own, targets, [this](int layer) { return ownPoints(layer); }).fitted();
            fits = found.has_value();
            room = found.value_or(room);
        }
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
