/*
 * Draws and moves wires on sheets and checks that the pins keep the nets they should have. The two
 * random tests build a sheet from a seed, work out the wanted nets before they change anything,
 * let draw() or carry() do its work, rebuild the net list and compare. What counts is which pins
 * share a net, as numbered() removes the numbers that a rebuild happens to give. A mismatch prints
 * the seed with the sheet before and after, and ends that test. The three tests at the end use
 * small fixed sheets and components read from text.
 */
#include "components/component.h"
#include "components/components.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/strans.h"
#include "schematic/componentPlacement.h"
#include "schematic/connection.h"
#include "schematic/modes/carry.h"
#include "schematic/modes/deviceAxes.h"
#include "schematic/modes/passingLines.h"
#include "schematic/modes/wayAround.h"
#include "schematic/sheet.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <numeric>
#include <random>

// On random sheets, a wire connects two pins and nothing else, and stays with them whatever is moved, turned or
// mirrored. RANDOM_SEED repeats one of them, RANDOM_RUNS makes more.

namespace {

using netOfPins = std::map<std::string, int>;  // by device and number of the pin; nets are numbered as they come

// A net gets the count of nets met before it, as the size is taken before try_emplace inserts; a
// known net keeps its number. Pins go in the order of the map, so nets 7, 3, 7 become 0, 1, 0, and
// two lists of the same pins are equal exactly when they group them alike.
netOfPins numbered(netOfPins nets) {
    std::map<int, int> numbers;
    for (auto& [pin, net] : nets) net = numbers.try_emplace(net, int(numbers.size())).first->second;
    return nets;
}

netOfPins joined(netOfPins nets, const std::string& a, const std::string& b) {
    // Both numbers are copied first, as the loop overwrites the entries they come from. With nets
    // 0, 1, 2, joining the first pin with the third gives 2, 1, 2, which numbered() turns into 0,
    // 1, 0. Both pins have to be in the list, since [] would add a missing one with net 0.
    const int from = nets[a], to = nets[b];
    for (auto& [pin, net] : nets)
        if (net == from) net = to;
    return numbered(nets);
}

struct randomSheet {
    explicit randomSheet(int seed) : random(unsigned(seed)) {
        const char* const kinds[] = {"resistor", "capacitor", "nmos", "pmos", "npn", "vcvs", "diode"};
        // Tries 6 to 17 devices. Those too near to another are deleted again, but the first has no
        // neighbour, so a sheet keeps at least one for anyPin().
        for (int i = 0, n = 6 + below(12); i < n; i++) {
            // Multiples of 8: x from -240 to 232, y from -160 to 152.
            const QPoint p(8 * (below(60) - 30), 8 * (below(40) - 20));
            sElement* const e = s.addPlacement(kinds[below(7)], "devices", p, turn({}, below(8)));
            // pins() builds its keys from this name, so it has to differ between devices. A
            // deleted device leaves a gap in the numbers.
            e->addParameter("devicename", "D" + QString::number(i));
            if (isCrowded(*e)) s.deleteElement(e);
        }
        s.rebuildNetList();
    }

    // Gives 0 to n - 1; n must not be 0.
    int below(std::size_t n) { return int(random() % n); }
    static strans turn(QPoint c, int how) {
        // The remainder of how by 4 counts the quarter turns, and from 4 on it is mirrored too: 5
        // is mirrored and turned by 90. With 0 the two translations cancel each other.
        strans t;
        t.translate(c.x(), c.y());
        if (how > 3) t.toggleMirror_x();
        t.rotate(90 * (how % 4));
        t.translate(-c.x(), -c.y());
        return t;
    }
    bool isCrowded(const sElement& e) const {
        // The margin of 8 keeps a gap between devices. Wires don't count here.
        const QRect place = rectangle::grown(placeOf(e), 8);
        for (const sElement* other : s.elements())
            if (other != &e && other->isDevice() && rectangle::touches(place, placeOf(*other))) return true;
        return false;
    }

    std::map<std::string, QPoint> pins() const {
        std::map<std::string, QPoint> all;
        for (const sElement* e : s.elements()) {
            // Wires give no places, so the keys belong to devices alone, such as D3.0 for the
            // first pin of D3.
            const pointArray places = e->isDevice() ? e->getSnapPoints() : pointArray();
            for (qsizetype i = 0; i < places.size(); i++)
                all[e->getParameter("devicename").toStdString() + '.' + std::to_string(i)] = places[i];
        }
        return all;
    }
    std::string anyPin() {
        const auto all = pins();
        return std::next(all.begin(), below(all.size()))->first;
    }
    netOfPins netlist() const {
        netOfPins nets;
        // Pins without a node all get -1 and so count as one net in a comparison.
        for (const auto& [pin, place] : pins()) nets[pin] = s.nodeAtPoint.value(place, -1);
        return numbered(nets);
    }
    static std::string text(const netOfPins& nets) {
        std::string all;
        for (const auto& [pin, net] : nets) all += pin + '=' + std::to_string(net) + ' ';
        return all + '\n';
    }
    int slanted() const {
        int n = 0;
        for (const sElement* e : s.elements()) n += e->isWire() && isSlanted(e->getPoints());
        return n;
    }
    std::string records() const {
        std::string all;
        for (const sElement* e : s.elements())
            all +=
                e->write().section('\n', 0, 0).toStdString() + ' ' + e->getParameter("devicename").toStdString() + '\n';
        return all;
    }

    // As clicks on both do.
    pointArray draw(QPoint a, QPoint b) {
        // The corners follow a and may already end with b, so b is added just where it is missing;
        // twice in a row it would make a segment of no length.
        pointArray way = pointArray{a} + cornersBetween(s, a, b, false, true, false);
        if (way.last() != b) way += b;
        joinPassingLines(s, {s.addWire(way)});
        // netlist() reads nodeAtPoint, so this has to come after the last change of the wires.
        s.rebuildNetList();
        return way;
    }
    void drawSome(int n) {
        while (n-- > 0) {
            // A pair of the same pin uses up its turn without a wire, so n is the most that can be
            // drawn.
            const std::string a = anyPin(), b = anyPin();
            if (a != b) draw(pins()[a], pins()[b]);
        }
    }

    sheet s;
    std::mt19937 random;
};

std::vector<int> seeds() {
    // Unset, unreadable or 0 gives 200 runs. The seeds count up from RANDOM_SEED: 37 with
    // RANDOM_RUNS=1 runs sheet 37 alone, and with neither set they are 0 to 199.
    std::vector<int> all(std::size_t(qEnvironmentVariableIntValue("RANDOM_RUNS") ?: 200));
    std::iota(all.begin(), all.end(), qEnvironmentVariableIntValue("RANDOM_SEED"));
    return all;
}

TEST(randomWiring, connectsTwoPins) {
    int drawn = 0, slanted = 0;
    for (const int seed : seeds()) {
        randomSheet r(seed);
        const auto pins = r.pins();
        // The wires stay on the sheet, so a later one has to get past those before it.
        for (int i = 0; i < 8; i++) {
            const std::string a = r.anyPin(), b = r.anyPin(), before = r.records();
            const QPoint way = pins.at(b) - pins.at(a);
            // This also skips a pin paired with itself, where both distances are 0.
            if (std::min(std::abs(way.x()), std::abs(way.y())) < 8) continue;  // one that is drawn straight ties others
            // Taken before draw(), which rebuilds the nets that this is worked out from.
            const netOfPins wanted = joined(r.netlist(), a, b);
            slanted += isSlanted(r.draw(pins.at(a), pins.at(b)));
            drawn++;
            if (r.netlist() != wanted) {
                ADD_FAILURE() << "seed " << seed << ": from " << a << " to " << b << '\n'
                              << before << "->\n"
                              << r.records() << r.text(wanted) << r.text(r.netlist());
                return;
            }
        }
    }
    // An integer division: 1400 wires allow 28 slanted ones, and fewer than 50 allow none, as with
    // a single run of at most 8.
    EXPECT_LE(slanted, drawn / 50);
    if (qEnvironmentVariableIsSet("RANDOM_RUNS")) std::cout << slanted << " of " << drawn << " are slanted\n";
}

// What comes to lie on something that stayed is connected with that. Here, that's left out.
bool meets(const randomSheet& r, const std::vector<sElement*>& chosen, QRect region, const strans& t) {
    const auto isOwn = [&](const sElement* e) {  // and doesn't only reach into the frame
        const auto isInside = [&](QPoint p) { return rectangle::contains(region, p); };
        return std::ranges::count(chosen, e) > 0 && (!e->isWire() || std::ranges::all_of(e->getPoints(), isInside));
    };
    const auto isOn = [](QPoint p, const sElement& e) {
        if (!e.isWire()) return pinsOf(e).contains(p);
        const auto& line = static_cast<const connection&>(e);
        return line.points.contains(p) || line.passes(p) >= 0;
    };
    // The nets that the pins of the chosen devices are in before the move.
    QSet<int> nets;
    for (const sElement* e : chosen)
        for (QPoint p : e->isDevice() ? pinsOf(*e) : pointArray()) nets += r.s.nodeAtPoint.value(p, -1);
    const auto makesWay = [&](const sElement* e) {  // for a pin
        // The default differs from the -1 above, so a wire without a node doesn't match a pin
        // without one. Anything but a wire makes way if it goes along within a frame; without a
        // frame it doesn't.
        return e->isWire() ? nets.contains(r.s.nodeAtPoint.value(e->getPoint(), -2)) : region != QRect() && isOwn(e);
    };
    // Copies take the new places while the sheet keeps the old ones, so this can be asked before
    // carry() changes anything.
    std::vector<std::unique_ptr<sElement>> moved;
    for (const sElement* e : chosen) {
        moved.push_back(e->copy());
        moved.back()->map(t);
    }
    for (const auto& m : moved)
        for (const sElement* e : r.s.elements()) {
            // First the points of the copy on what is there. A wire may meet what goes along
            // itself, a device also wires of its own nets.
            for (QPoint p : connectionPoints(*m))
                if (isOn(p, *e) && !(m->isWire() ? isOwn(e) : makesWay(e))) return true;
            // Then the other way round: points that stayed, under a moved wire.
            for (QPoint p : connectionPoints(*e))
                if (m->isWire() && isOn(p, *m) && !isOwn(e)) return true;
            const pointArray line = e->isWire() ? e->getPoints() : pointArray(),
                             other = m->isWire() ? m->getPoints() : pointArray();
            // Then lines that cover each other without sharing a point. Each i stands for the
            // segment from i - 1 to i; devices have no points here and skip the loop. Against the
            // axes of the copy, wires that go along count too.
            for (qsizetype i = 1; i < line.size(); i++) {
                for (const QLine& axis : axesOf(*m))
                    if (connection::areAlong(line[i - 1], line[i], axis.p1(), axis.p2())) return true;
                for (qsizetype j = 1; j < other.size(); j++)
                    if (!isOwn(e) && connection::areAlong(line[i - 1], line[i], other[j - 1], other[j])) return true;
            }
            for (const QLine& axis : axesOf(*e))
                for (qsizetype j = 1; j < other.size(); j++)
                    if (!isOwn(e) && connection::areAlong(other[j - 1], other[j], axis.p1(), axis.p2())) return true;
        }
    return false;
}

TEST(randomWiring, staysWithItsPins) {
    int moves = 0, slanted = 0, left = 0;
    for (const int seed : seeds()) {
        randomSheet r(seed);
        // At most six wires; the eight moves then follow one another on the same sheet.
        r.drawSome(6);
        for (int i = 0; i < 8; i++) {
            const netOfPins wanted = r.netlist();
            const std::string before = r.records();
            std::vector<sElement*> chosen;
            std::optional<QRect> region;
            std::vector<sElement*> devices;
            for (sElement* e : r.s.elements())
                if (e->isDevice()) devices.push_back(e);
            // Half of the moves take a single device without a frame, the others all that inRect()
            // finds in a random frame.
            if (r.below(2)) {
                chosen = {devices[r.below(devices.size())]};
            } else {
                const QPoint c(8 * (r.below(40) - 20), 8 * (r.below(30) - 15));
                // The frame reaches 40 to 192 from its centre to each side.
                region = rectangle::grown({c, c}, 8 * (5 + r.below(20)));
                for (sElement* e : r.s.elements())
                    if (e->inRect(*region)) chosen.push_back(e);
            }
            // An empty frame uses up one of the eight turns.
            if (chosen.empty()) continue;
            // A frame may be turned where it stands, about its middle. Otherwise the first chosen
            // element gives the centre, and the way is not zero in general.
            const bool isInPlace = region && r.below(2);
            const QPoint centre = isInPlace ? middle(region->topLeft(), region->bottomRight()) : chosen[0]->getPoint();
            // In place any of the 8 turns can come; otherwise one move in three draws a turn, and
            // the rest are shifted as they are.
            strans t = randomSheet::turn(centre, isInPlace || !r.below(3) ? r.below(8) : 0);
            // From -120 to 112 in each direction.
            const QPoint way = isInPlace ? QPoint() : QPoint(8 * (r.below(30) - 15), 8 * (r.below(30) - 15));
            strans shift;
            shift.translate(way.x(), way.y());
            t *= shift;
            const int slantedBefore = r.slanted();
            // Has to come before carry(), as it compares the new places with the sheet as it was.
            const bool isMet = meets(r, chosen, region.value_or(QRect()), t);
            carry(r.s, chosen, t, region);
            r.s.rebuildNetList();
            moves++;
            left += isMet;
            slanted += r.slanted() > slantedBefore;
            // A move changes no connection, so the nets from before are wanted again, unless
            // something came to lie on another.
            if (!isMet && r.netlist() != wanted) {
                ADD_FAILURE() << "seed " << seed << " by " << way.x() << ',' << way.y()
                              << (region ? " frame " : " one ")
                              << (region ? QString("%1,%2 %3,%4")
                                               .arg(region->left())
                                               .arg(region->bottom())
                                               .arg(region->right())
                                               .arg(region->top())
                                         : chosen[0]->getParameter("devicename"))
                                     .toStdString()
                              << " turned " << t.getAngle() << t.getMirror_x() << '\n'
                              << before << "->\n"
                              << r.records() << r.text(wanted) << r.text(r.netlist());
                return;
            }
            // The rest of this sheet's turns are dropped, and the next seed begins.
            if (isMet) break;
        }
    }
    if (qEnvironmentVariableIsSet("RANDOM_RUNS"))
        std::cout << slanted << " slanted, " << left << " left out of " << moves << '\n';
}

// The pin at 50 0 lies right on the way. The single point that is expected is the end itself, so
// there is no corner around the pin.
TEST(wiring, leadsStraightOverAPinWithoutADrawing) {
    component* const pad = components::addComponent("barepin", components::internalLibrary);
    pad->readComponent("<Symbol>\n<Port 0 0 a>\n</Symbol>");
    sheet s;
    s.addPlacement(pad, {50, 0}, {});
    EXPECT_EQ(cornersBetween(s, {0, 0}, {100, 0}, false, true, false), pointArray{QPoint(100, 0)});
}

// Where others of the same names are now. The new one takes what lies there.
TEST(wiring, aChangedComponentKeepsTheNetsOfItsPins) {
    // The block has s at 16 32, where the wire labelled d ends, and d at 16 -32, where s ends.
    // Each pin can get the net of its own name only if carry() leads these wires across to the
    // other side.
    component* const block = components::addComponent("turnedOver", components::internalLibrary);
    block->readComponent(
        "<Symbol>\n<Rect -16 -32 16 32>\n<Port 16 32 s>\n<Port 16 -32 d>\n<Port -32 0 g>\n<Port -32 16 b>\n</Symbol>");
    sheet s;
    s.read(
        "<Wire 16 32 16 96>\n<LabelWire 16 96 d>\n<Wire 16 -32 16 -96>\n<LabelWire 16 -96 s>\n<Wire -32 0 -96 0>\n"
        "<LabelWire -96 0 g>\n<Wire -32 16 -96 16>\n<LabelWire -96 16 b>");
    auto& device = static_cast<componentPlacement&>(*s.addPlacement("nmos", "devices", {0, 0}, {}));
    s.rebuildNetList();
    // The change runs inside carry(), which can so see the pins before and after it. The device is
    // assigned to, not replaced, so its address stays valid.
    carry(s, &device, [&] { device = componentPlacement(block, {0, 0}, {}); });
    s.rebuildNetList();
    // Without this, an empty list would pass the loop below unchecked.
    ASSERT_EQ(s.netlist.devices[0].connections.size(), 4);
    for (const netListDeviceConnection& pin : s.netlist.devices[0].connections)
        EXPECT_EQ(s.netlist.getNodeName(pin.node), pin.name);
}

// Buses go along like wires, and the wires that branch off from them stay on them.
TEST(wiring, busesStayWithTheirPins) {
    component* const block = components::addComponent("busBlock", components::internalLibrary);
    block->readComponent("<Symbol>\n<Rect -16 -32 16 32>\n<Busport 0 32 a,b>\n<Port 0 -32 c>\n</Symbol>");
    for (const bool isFramed : {false, true}) {
        sheet s;
        // One wire leaves the bus at its end, 200 96, the other in the middle of a segment, at 100
        // 96. Their labels tell which net of the bus is which.
        s.read(
            "<Bus 0 32 0 96 200 96>\n<Wire 200 96 200 200>\n<Wire 100 96 100 200>\n<LabelWire 200 200 a>\n"
            "<LabelWire 100 200 b>\n<Wire 0 -32 0 -96 200 -96>\n<LabelWire 200 -96 c>");
        sElement* const device = s.addPlacement(block, {0, 0}, {});
        // Rebuilds before it reads, so the same call serves before and after the move.
        const auto nets = [&] {
            s.rebuildNetList();
            QString found;
            for (const auto& pin : s.netlist.devices[0].connections)
                found += pin.name + '=' + s.netlist.getNodeName(pin.node) + ' ';
            return found.toStdString();
        };
        const std::string before = nets();
        strans t;
        t.translate(-48, 24);
        // The bus pin goes from 0 32 to -48 56. The frame holds its old place, but neither the
        // bend at 0 96 nor the pin c at 0 -32.
        isFramed ? carry(s, {device}, t, QRect(QPoint(-20, 40), QPoint(20, -20))) : carry(s, {device}, t);
        EXPECT_EQ(nets(), before);
        for (const sElement* e : s.elements())
            EXPECT_FALSE((e->isWire() || e->isBus()) && isSlanted(e->getPoints())) << e->write().toStdString();
    }
}

}  // namespace
