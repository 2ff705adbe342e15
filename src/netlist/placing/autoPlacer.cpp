/*
 * Fills the current cell with references to the layout cells of a netlist's devices. The
 * constructor measures the cells first and the obstacles second, because the second step marks
 * devices that the first has listed. A device's number counts in devices and in netlist.devices
 * alike, so both lists have to keep one order. Digital cells go into rows: the emptiest row takes
 * the cell that is best by its wiring, and isFree tells where the row goes on when something is in
 * the way. The other cells walk a list of free corners afterwards, and both ways add what they
 * place to the same obstacles.
 */
#include "netlist/placing/autoPlacer.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "database/elementIterator.h"
#include "design/layoutDesign.h"
#include "geometry/extent.h"
#include "geometry/rectangle.h"
#include "netlist/calledCircuits.h"
#include "netlist/netList.h"
#include "netlist/netListModule.h"

#include <QSet>

#include <algorithm>
#include <cmath>
#include <numeric>
#include <utility>

// Lies below the largest int, 2147483647, so a coordinate that has passed the check against it
// still fits into a QPoint.
static constexpr int anySize = 2000000000;

static QRect rectOf(const extent& e) { return rectangle::between(e.lower, e.upper); }

// Each half is rounded by itself.
static QPoint middleOf(const extent& e) {
    // Halving before adding keeps the sum within an int: 1500000000 and 1700000000 would overflow,
    // their halves give 1600000000.
    const auto half = [](int v) { return roundUp(v / 2.0); };
    return QPoint(half(e.lower.x()) + half(e.upper.x()), half(e.lower.y()) + half(e.upper.y()));
}

autoPlacer::autoPlacer(layoutDesign& d, netList& n, int layer, int distance) : design(d), netlist(n) {
    findCells(layer, distance);
    findObstacles(layer);
    for (int i = 0; i < netlist.devicesCount(); i++)
        for (const netListDeviceConnection& pin : netlist.devices[i].connections) onNode[pin.node].push_back(i);
    inTurn.resize(devices.size());
    std::iota(inTurn.begin(), inTurn.end(), 0);
    // Pairs compare by length first and by letters second, so R9 comes before M10 as well.
    const auto place = [&](int i) {  // M2 comes before M10
        const QString& name = netlist.devices[i].devicename;
        return std::pair(name.size(), name);
    };
    if (netlist.origin == netList::schematic) std::ranges::stable_sort(inTurn, {}, place);
}

// Texts alone are no outline that could be repeated.
static bool hasShapes(cell* c, int layer) {
    elementIterator onLayer(c, elementIterator::iterateLayer, layer);
    while (onLayer.next())
        if (!onLayer.currentElement->isText()) return true;
    return false;
}

void autoPlacer::findCells(int layer, int distance) {
    // Each cell name is measured once, also one that the design lacks; its devices get copies of
    // the result.
    QHash<QString, device> known;
    for (const netListDevice& wanted : std::as_const(netlist.devices)) {
        const QString name = layoutCellOf(wanted);
        if (!known.contains(name)) {
            device d;
            d.used = design.findCell(name);
            // A cell that holds the current one can't be placed in it, so its devices are left out
            // like those without a cell.
            if (d.used && design.currentCell->wouldCycle(d.used)) d.used = nullptr;
            if (d.used) {
                extent all, onLayer;
                d.used->minimum(&all.lower);
                d.used->maximum(&all.upper);
                d.used->minimumLayer(layer, &onLayer.lower);
                d.used->maximumLayer(layer, &onLayer.upper);
                d.isDigital = !onLayer.isEmpty() && (onLayer.lower != all.lower || onLayer.upper != all.upper) &&
                              hasShapes(d.used, layer);
                if (all.isEmpty()) d.used = nullptr;  // nobody would see where it is
                // The distance goes to the left and lower side only, so that it lies between two
                // neighbours once, not twice: a cell from 0 to 100 with a distance of 10 takes -10
                // to 100.
                if (!d.isDigital) all.lower -= QPoint(distance, distance);
                d.footprint = rectOf(d.isDigital ? onLayer : all);
                const int height = saturate(rectangle::height(d.footprint));
                if (d.isDigital && height >= 1) rowHeight = std::min(rowHeight, height);
                d.width = std::max(saturate(rectangle::width(d.footprint)), 1);
                d.height = std::max(height, 1);
            }
            known.insert(name, d);
        }
        devices.push_back(known.value(name));
    }
    // Needs the smallest height of the digital cells, which is known only after the loop above.
    // Rounded up: a height of 250 in rows of 100 spans (250 + 99) / 100 = 3.
    for (device& d : devices)
        if (d.isDigital) d.rows = int((std::int64_t(d.height) + rowHeight - 1) / rowHeight);
}

void autoPlacer::findObstacles(int layer) {
    QHash<QString, std::vector<int>> named;
    for (int i = 0; i < int(devices.size()); i++) named[netlist.devices[i].devicename].push_back(i);
    const auto add = [&](const extent& e) {
        if (!e.isEmpty()) obstacles.push_back({e.lower.x(), e.lower.y(), e.upper.x(), e.upper.y()});
    };
    for (element* e : design.currentCell->elements()) {
        if (!e->depend()) {
            if (e->layerNum == layer && (e->isBox() || e->isPolygon())) add({e->minimum(), e->maximum()});
            continue;
        }
        const QString name = e->getDeviceName();
        if (name.isEmpty() || !e->isCellref()) continue;
        for (int i : named.value(name)) {
            device& d = devices[i];
            const bool whole = d.used && !d.isDigital;
            const extent taken =
                whole ? extent{e->minimum(), e->maximum()} : extent{e->minimumLayer(layer), e->maximumLayer(layer)};
            d.isPlaced = true;
            d.centre = middleOf(taken);
            add(taken);
        }
    }
}

void autoPlacer::place(bool digital, bool analog) {
    if (digital) placeDigital();
    if (analog) placeAnalog();
}

void autoPlacer::place(int index, QPoint origin, bool mirrored) {
    device& d = devices[index];
    auto* placed = new cellref(d.used, origin);
    if (mirrored) {
        strans mirror;
        mirror.setMirror_x();
        placed->map(mirror);
        // The origin has to be the one asked for, whatever the mirroring did to it.
        placed->setPos(origin);
    }
    netListModule::giveDevice(design, placed, netlist.devices[index]);
    design.currentCell->addElement(placed);
    netlist.notePlaced(&netlist.devices[index]);
    d.isPlaced = true;
    d.centre = middleOf({placed->element::minimum(), placed->element::maximum()});
}

// --- Rows ---

int autoPlacer::emptiestRow(int last) {
    if (int(fill.size()) <= last) fill.resize(last + 1);
    return int(std::min_element(fill.begin(), fill.begin() + last + 1) - fill.begin());
}

bool autoPlacer::placeInRow(int index, int x, int row) {
    const device& d = devices[index];
    const int y = row * rowHeight;
    spot s{x, y, std::int64_t(x) + d.width, std::int64_t(y) + d.height};
    if (!isFree(&s)) return false;
    const bool mirrored = row % 2;
    // A mirrored footprint is upside down, so its lower edge has to meet the top of the row. With
    // rows of 100 and a footprint from -5 to 95, row 0 has its origin at 5, and row 1 at 100 + 100
    // - 5 = 195, which covers 100 to 200.
    const int above = mirrored ? rowHeight + d.footprint.bottom() : -d.footprint.bottom();
    place(index, QPoint(x - d.footprint.left(), y + above), mirrored);
    obstacles.push_back(s);
    // A tall cell moves on only its lowest row. The rows above meet it as an obstacle.
    fill[row] = std::int64_t(x) + d.width;
    return true;
}

void autoPlacer::placeDigital() {
    std::int64_t rest = 0;  // of the length of all rows
    int open = 0;
    for (const device& d : devices) {
        if (!d.isDigital) continue;
        rest += std::int64_t(d.rows) * d.width;
        open += !d.isPlaced;
    }
    // The side of a square with the area of all digital cells. For 50 cells of 200 by 100, rest is
    // 10000, the area 1000000 and the length 1000, so last becomes 10.
    std::int64_t length = std::int64_t(std::sqrt(double(rowHeight) * double(rest)));
    int last = int(length / rowHeight + (length % rowHeight > rowHeight / 2));
    while (open > 0 && rest != 0) {
        const int row = emptiestRow(last);
        const std::int64_t x = fill[row];
        if (x > anySize || std::int64_t(row) * rowHeight > anySize) return;  // beyond what a design can hold
        const QPoint at(int(x), row * rowHeight);
        // A mirrored cell hangs from the top of its row, so one that is taller would reach down
        // into the row below.
        const int limit = row % 2 ? rowHeight : anySize;
        const int next = best(at, anySize, limit);
        if (next < 0) return;
        const device& d = devices[next];
        const auto count = [&](int placed) {
            rest -= std::int64_t(devices[placed].rows) * devices[placed].width;
            open--;
        };
        spot s{at.x(), at.y(), x + d.width, std::int64_t(at.y()) + d.height};
        if (placeInRow(next, at.x(), row)) {
            count(next);
        } else {
            isFree(&s);
            // There is a gap if the hint still starts at x and the obstacle covers the row's
            // height. With a cell 50 wide at 0 and an obstacle from 30 to 80, the gap is 30 wide,
            // and a cell that fits into it is looked for.
            const bool isGap = s.bottom - s.top + 1 >= rowHeight && s.right - s.left > 1 && x == s.left;
            const int second = isGap ? best(at, s.right - s.left, limit) : -1;
            const std::int64_t behind = x + d.width;
            // If this fails, too, fill moves on all the same, so each round places a cell or gets
            // further along. In the example it goes to 50, and in the next round, which starts
            // within the obstacle, to 80.
            if (second >= 0 && placeInRow(second, at.x(), row))
                count(second);
            else
                fill[row] = isGap ? behind : x < s.left ? s.left : x < s.right ? s.right : behind;
        }
        const std::int64_t least = fill[emptiestRow(last)];
        // Another row opens when the emptiest one is a fifth longer than planned and more than a
        // row's length is left, or when it is four fifths longer in any case.
        if ((least > 1.2 * length && rest > length) || least > 1.8 * length) length = std::int64_t(rowHeight) * ++last;
    }
}

// --- Choosing a cell for a place ---

int autoPlacer::best(QPoint at, std::int64_t mostWidth, std::int64_t mostHeight) const {
    int found = -1;
    double least = 1e100;
    for (int i : inTurn) {
        const device& d = devices[i];
        if (!d.isDigital || d.isPlaced || d.width > mostWidth || d.height > mostHeight) continue;
        const double s = score(i, at);
        if (s >= least) continue;
        least = s;
        found = i;
    }
    return found;
}

// How far a device would be from what it is wired to; nodes without a placed device count a little more than the
// others.
double autoPlacer::score(int index, QPoint at) const {
    const device& d = devices[index];
    const QPoint centre = at + QPoint(d.width / 2, d.height / 2);
    std::vector<std::pair<int, double>> nodes;  // with the way to the nearest placed device
    for (const netListDeviceConnection& pin : netlist.devices[index].connections)
        if (std::none_of(nodes.begin(), nodes.end(), [&](const auto& n) { return n.first == pin.node; }))
            nodes.emplace_back(pin.node, 0);
    double sum = 0;
    int known = 0;
    for (auto& [node, way] : nodes) {
        for (int other : onNode[node])
            if (const device& o = devices[other]; other != index && o.isPlaced) {
                const double d = element::distance(centre, o.centre);
                if (way == 0 || way > d) way = d;
            }
        sum += way;
        known += way != 0;
    }
    // With ways of 100 and 300 and a third node that has no placed device yet, that one counts 1.4
    // * 400 / 2 = 280, and the sum is 680.
    const double unknown = known ? 1.4 * sum / known : (double(d.width) + d.height) * 10;
    for (const auto& [node, way] : nodes) {
        const std::vector<int>& all = onNode[node];
        if (way == 0 && std::any_of(all.begin(), all.end(), [&](int other) { return other != index; })) sum += unknown;
    }
    const int pins = netlist.devices[index].connectionsCount();
    // Favours devices with many pins: with 4 of them, a sum of 680 counts as 340.
    return pins > 2 ? sum / (pins - 2) : sum;
}

bool autoPlacer::isFree(spot* s) const {
    bool free = true;
    for (auto o = obstacles.rbegin(); o != obstacles.rend(); ++o) {
        if (o->left >= s->right || o->right <= s->left || o->top <= s->bottom || o->bottom >= s->top) continue;
        free = false;
        const spot before = *s;
        // Keeps the part to the left of the obstacle and below it. Where nothing is left of it,
        // left and right change their roles and left is where the obstacle ends; bottom and top do
        // the same below. Such a hint is no longer a rectangle to place in.
        s->right = o->left;
        s->top = o->bottom;
        if (s->left >= s->right) {
            s->right = before.left;
            s->left = o->right;
        }
        if (s->top <= s->bottom) {
            s->top = before.bottom;
            s->bottom = o->top;
        }
    }
    return free;
}

// --- Free corners ---

void autoPlacer::placeAnalog() {
    std::vector<QPoint> corners;
    QSet<std::pair<int, int>> known;
    const auto addCorner = [&](QPoint p) {
        const std::pair key(p.x(), p.y());
        if (known.contains(key)) return;
        known.insert(key);
        corners.push_back(p);
    };
    addCorner(QPoint(fill.empty() ? 0 : saturate(double(fill[0])), 0));
    std::size_t next = 0;
    for (int i : inTurn) {
        const device& d = devices[i];
        if (!d.used || d.isDigital || d.isPlaced) continue;
        while (next < corners.size()) {
            // Taken or not, a corner is used up, and two new ones join the end of the list. So the
            // devices spread to the right and upwards, and an occupied corner leads on to others.
            // A device of 110 by 60 at 0, 0 gives 110, 0 and 0, 60.
            const QPoint p = corners[next++];
            const QPoint upper(saturate(double(p.x()) + d.width), saturate(double(p.y()) + d.height));
            addCorner(QPoint(upper.x(), p.y()));
            addCorner(QPoint(p.x(), upper.y()));
            const spot wanted{p.x(), p.y(), upper.x(), upper.y()};
            spot s = wanted;
            if (!isFree(&s)) continue;
            place(i, p - rectangle::lower(d.footprint), false);
            obstacles.push_back(wanted);
            break;
        }
    }
}
