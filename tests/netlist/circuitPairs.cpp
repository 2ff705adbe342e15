/*
 * Tests the netlist comparison with generated circuits whose parts can be told apart only by their
 * connections. A circuit is a plain list of parts on numbered nets; the fixture turns a drawn and
 * a wanted one into net lists with shuffled node numbers and device order, runs the comparison and
 * collects its messages. The first test makes one known change and expects exact messages for it.
 * The second changes small random circuits and takes the verdict of an exhaustive search as the
 * truth.
 */
#include "components/component.h"
#include "components/components.h"
#include "netlist/comparison/netListComparison.h"

#include <gtest/gtest.h>

#include <QRegularExpression>
#include <QScopedValueRollback>

#include <algorithm>
#include <functional>
#include <map>
#include <numeric>
#include <optional>
#include <random>

// Flat circuits of equal parts, which only their connections tell apart.

namespace {

struct part {
    QString kind;  // a component, or a cell without one
    int value;
    // Net numbers of the circuit, in the order in which the table of pins names them for this
    // kind.
    std::vector<int> nets;
};
// The field nets is both the count of nets and the next free number, so a new net is taken with
// nets++. Circuits are plain values: a test can copy one and change the copy.
struct circuit {
    std::vector<part> parts = {};
    std::vector<int> ports = {};
    int nets = 0;

    // A port's place in this list becomes its name later, so two circuits to be compared have to
    // create their ports in the same order.
    int port() { return ports.emplace_back(nets++); }
    void add(const QString& kind, int value, const std::vector<int>& nets) { parts.push_back({kind, value, nets}); }
    void nmos(int d, int g, int s, int w) { add("nmos", w, {d, g, s}); }
    void pmos(int d, int g, int s, int w) { add("pmos", w, {d, g, s}); }
    void resistor(int a, int b) { add("resistor", 1, {a, b}); }
};

const std::map<QString, QStringList> pins{{"nmos", {"d", "g", "s"}},
                                          {"pmos", {"d", "g", "s"}},
                                          {"resistor", {"1", "2"}},
                                          {"nand2", {"a", "b", "y"}},
                                          {"nor2", {"a", "b", "y"}}};

// 2^k current cells for bit k.
circuit converter(int bits) {
    // Each bit adds an inverter and 2^k cells of four transistors. With 4 bits that makes 15 cells
    // and 4 * 2 + 15 * 4 = 68 parts; bit 2 holds parts 16 to 33. The cells of one bit are
    // interchangeable.
    circuit c;
    const int vdd = c.port(), vss = c.port(), bias = c.port(), out = c.port(), other = c.port();
    for (int bit = 0; bit < bits; bit++) {
        const int on = c.nets++, off = c.nets++;
        c.nmos(off, on, vss, 2);
        c.pmos(off, on, vdd, 4);
        for (int i = 0; i < 1 << bit; i++) {
            const int source = c.nets++, middle = c.nets++;
            c.nmos(source, bias, vss, 2);
            c.nmos(middle, bias, source, 3);
            c.nmos(out, on, middle, 4);
            c.nmos(other, off, middle, 4);
        }
    }
    return c;
}

// Stages with a common bias, behind each other.
circuit ring(int stages) {
    circuit c;
    // The nets between the stages are reserved in one block, so that a stage can name its
    // successor's input before that stage is built. With 12 stages they are nets 3 to 14, and the
    // modulo leads the last stage back to net 3.
    const int vdd = c.port(), vss = c.port(), bias = c.port(), first = c.nets;
    c.nets += stages;
    for (int i = 0; i < stages; i++) {
        const int in = first + i, out = first + (i + 1) % stages, low = c.nets++, high = c.nets++;
        c.nmos(out, in, low, 4);
        c.nmos(low, bias, vss, 2);
        c.pmos(out, in, high, 8);
        c.pmos(high, bias, vdd, 6);
    }
    return c;
}

// Closed ones, with nothing but supplies on them.
circuit loops(const std::vector<int>& lengths) {
    circuit c;
    const int vdd = c.port(), vss = c.port();
    // Loops of equal length can take each other's place, and no port marks a beginning in any of
    // them.
    for (const int length : lengths) {
        const int first = c.nets;
        c.nets += length;
        for (int i = 0; i < length; i++) {
            const int in = first + i, out = first + (i + 1) % length;
            c.nmos(out, in, vss, 2);
            c.pmos(out, in, vdd, 4);
        }
    }
    return c;
}

// Rows of resistors from a net to another one or to itself.
circuit rows(std::mt19937& random) {
    circuit c;
    const int ends[] = {c.port(), c.port()};
    // All three rows get the same length, from 2 to 4 resistors, so rows with the same end are
    // interchangeable. If the end drawn is ends[0], the row returns to where it started.
    const int length = 2 + int(random() % 3);
    for (int i = 0; i < 3; i++) {
        int last = ends[0];
        const int end = ends[random() % 2];
        for (int j = 0; j < length; j++) {
            const int next = j + 1 < length ? c.nets++ : end;
            c.resistor(last, next);
            last = next;
        }
    }
    return c;
}

circuit mesh(int width, int height) {
    circuit c;
    // Nets are numbered row by row. Each is tied to its right neighbour, unless it closes a row,
    // and to the one below, unless it is in the last row. There are no ports, so nothing fixes how
    // the mesh lies.
    c.nets = width * height;
    for (int i = 0; i < c.nets; i++) {
        if (i % width + 1 < width) c.resistor(i, i + 1);
        if (i + width < c.nets) c.resistor(i, i + width);
    }
    return c;
}

// --- Compared in a random order

struct circuitPairsTest : testing::Test {
    // The settings are made on the component objects that the lookup returns, not on copies, so
    // they would outlast the test if the destructor didn't clear them.
    circuitPairsTest() {
        for (component* c : {nmos, pmos}) {
            c->extractionMethod = "MOS-default";
            c->extractionParameter = "ports=d,s,g";
        }
    }
    ~circuitPairsTest() override {
        for (component* c : {nmos, pmos}) {
            c->extractionMethod.clear();
            c->extractionParameter.clear();
        }
    }

    // Devices are called after their places in the circuit: as an extraction numbers them, which tells nothing.
    static netList listOf(const circuit& c, bool isDrawn, std::mt19937& random) {
        netList list;
        // The vector numbers maps a net of the circuit to its node in the list; places gives the
        // order in which devices are added. Both are shuffled so that no result can rest on equal
        // numbering. Names keep the original place: M33 is parts[33] in any order.
        std::vector<int> numbers(c.nets), places(c.parts.size());
        std::iota(numbers.begin(), numbers.end(), 0);
        std::iota(places.begin(), places.end(), 0);
        std::ranges::shuffle(numbers, random);
        std::ranges::shuffle(places, random);
        for (std::size_t i = 0; i < c.ports.size(); i++)
            list.addExternalNode("port" + QString::number(i), numbers[c.ports[i]]);
        for (const int place : places) {
            const part& p = c.parts[place];
            netListDevice device{.devicename = 'M' + QString::number(place),
                                 .cellname = p.kind,
                                 .libcomponent = components::findComponent(p.kind, "devices"),
                                 .isExtracted = isDrawn};
            // A kind without a library component, such as nand2, counts as a known cell and is
            // told by its cell name. Only components carry the value, as their W.
            device.compared.isKnown = !device.libcomponent;
            if (device.libcomponent) {
                device.cellname = isDrawn ? "TOP#" + device.devicename : QString();
                device.parameters.emplaceBack().name = "W";
                device.parameters.last().setString(QString::number(p.value));
            }
            for (std::size_t i = 0; i < p.nets.size(); i++)
                device.addConnection(pins.at(p.kind)[qsizetype(i)], numbers[p.nets[i]]);
            list.devices.append(device);
        }
        return list;
    }
    static QStringList compare(const circuit& drawn, const circuit& wanted, std::mt19937& random) {
        // Both lists draw from the same generator one after the other, so each gets a shuffle of
        // its own.
        netList own = listOf(drawn, true, random), other = listOf(wanted, false, random);
        QStringList found;
        // Names come from places, which shift when a part is erased and needn't agree between
        // interchangeable parts. Messages about differing names are therefore left out.
        netListComparison(own, other, [&found](const lvsEntry& entry) {
            if (!entry.message.startsWith("different device names")) found += entry.message;
        }).run();
        found.sort();
        return found;
    }

    // These are set before the constructor's body runs, which already uses them. The fixture
    // doesn't delete them.
    component *const nmos = components::findComponent("nmos", "devices"), *const pmos = components::findComponent(
                                                                              "pmos", "devices");
};

}  // namespace

TEST_F(circuitPairsTest, oneFaultIsNamedOnceAtItsPlace) {
    const circuit cells = converter(4), stages = ring(12), closed = loops({5, 3, 7, 3, 9});
    circuit gates;
    // Both inputs of a gate hang on the output of the one before, and the port at the start gives
    // each gate a fixed place.
    for (int i = 0, last = gates.port(); i < 20; i++) {
        const int next = gates.nets++;
        gates.add(i % 3 ? "nand2" : "nor2", 0, {last, last, next});
        last = next;
    }
    circuit row;
    for (int i = 0, last = row.port(), end = row.port(); i < 21; i++) {
        const int next = i < 20 ? row.nets++ : end;
        row.resistor(last, next);
        last = next;
    }
    circuit wide = cells;  // a net with 1,000 pins
    // These parts follow the 68 of the converter, so parts[500] is one of them. Each has a drain
    // net of its own, with its gate on vdd and its source on out.
    for (int i = 0; i < 1000; i++) wide.add("nmos", 5, {wide.nets++, wide.ports[0], wide.ports[3]});
    const struct {
        const char* name;
        const circuit& right;
        std::function<void(circuit&)> change;
        QString found;  // each line, as a pattern
        int count = 1;
    } cases[] = {
        {"nothing", cells, [](circuit&) {}, "", 0},
        {"nothing in a ring", stages, [](circuit&) {}, "", 0},
        {"nothing in closed loops", closed, [](circuit&) {}, "", 0},
        {"another W in a loop", closed, [](circuit& c) { c.parts[20].value = 7; }, "different parameter M\\d+"},
        {"another W", cells, [](circuit& c) { c.parts[33].value = 7; }, "different parameter M33"},
        {"another W in a ring", stages, [](circuit& c) { c.parts[21].value = 7; }, "different parameter M21"},
        {"another W in each cell", cells,
         [](circuit& c) {
             // The comparison adds 1 where W is 3, which is one transistor in each of the 15
             // cells.
             for (part& p : c.parts) p.value += p.value == 3;
         },
         "different parameter M\\d+", 15},
        {"all W", stages,
         [](circuit& c) {
             for (part& p : c.parts) p.value *= 10;
         },
         "different parameter M\\d+", 48},
        {"gate and drain exchanged", stages, [](circuit& c) { std::swap(c.parts[12].nets[0], c.parts[12].nets[1]); },
         "misconnection M12/[dgs]", 2},
        {"a device less", cells, [](circuit& c) { c.parts.erase(c.parts.begin() + 30); }, "missing device M\\d+"},
        {"a device less in a ring", stages, [](circuit& c) { c.parts.pop_back(); }, "missing device M\\d+"},
        {"a resistor of a row less", row, [](circuit& c) { c.parts.erase(c.parts.begin() + 5); }, "missing device M5"},
        {"a device more", stages, [](circuit& c) { c.nmos(5, 9, 1, 2); }, "additional device M48"},
        {"a pin on another net", cells, [](circuit& c) { c.parts[40].nets[1] = c.ports[1]; }, "misconnection M40/g"},
        {"a pin of a large net on another one", wide, [](circuit& c) { c.parts[500].nets[1] = c.ports[1]; },
         "misconnection M500/g"},
        {"two inner nets joined", stages,
         [](circuit& c) {
             // Nets 4 and 9 both lie between stages. Only ports are given names, so the message
             // has empty ones, with two spaces after "nodes" and after "and".
             for (part& p : c.parts) std::ranges::replace(p.nets, 4, 9);
         },
         "nodes  and  are joined"},
        {"another cell", gates, [](circuit& c) { c.parts[10].kind = "nor2"; }, "different parameter M10"},
        {"another component", stages, [](circuit& c) { c.parts[16].kind = "pmos"; },
         "(additional device M16|missing device M\\d+)", 2},
    };
    for (const auto& c : cases)
        for (unsigned seed = 0; seed < 10; seed++) {
            std::mt19937 random(seed);
            // The change works on a copy, because several cases share the same circuit on the
            // right.
            circuit drawn = c.right;
            c.change(drawn);
            const QStringList found = compare(drawn, c.right, random);
            // The anchors make the pattern cover a whole message. The total and the number of
            // matching messages both have to equal the count, so an extra message fails the case
            // as well.
            const QRegularExpression line("^" + c.found + "$");
            EXPECT_TRUE(found.size() == c.count && found.filter(line).size() == c.count)
                << c.name << ", seed " << seed << ": " << found.mid(0, 9).join("; ").toStdString();
        }
}

// --- Against a search that tries every way

namespace {

// Looks for a one-to-one pairing of parts and nets by backtracking. The vector partners leads from
// a net of a to its net in b, back leads the other way, and -1 means none; joined records the
// order of the pairs so that they can be undone. Both circuits are held by reference and have to
// outlive the search.
class everyWay {
 public:
    everyWay(const circuit& a, const circuit& b) : a(a), b(b), partners(a.nets, -1), back(b.nets, -1) {
        // Ports are paired by position before any part is placed, and no later step undoes this.
        for (std::size_t i = 0; i < a.ports.size(); i++) join(a.ports[i], b.ports[i]);
    }
    // Each part of a takes a different part of b, so with equal counts none is left over in b.
    bool areSame() { return a.parts.size() == b.parts.size() && next(0); }

 private:
    bool join(int own, int other) {
        if (partners[own] == other) return true;
        // A net that already has another partner on either side can't be paired again; this keeps
        // the pairing one-to-one.
        if (partners[own] >= 0 || back[other] >= 0) return false;
        partners[own] = other;
        back[other] = own;
        joined.push_back(own);
        return true;
    }
    void leave(std::size_t before) {
        // If net 3 was joined to 7, the exchange sets partners[3] to -1 and hands out the 7, whose
        // entry in back is then cleared too.
        for (; joined.size() > before; joined.pop_back()) back[std::exchange(partners[joined.back()], -1)] = -1;
    }
    bool next(std::size_t done) {
        if (done == a.parts.size()) return true;
        const auto known = [this](const part& p) {
            return std::ranges::count_if(p.nets, [this](int net) { return partners[net] >= 0; });
        };
        // The part with the most pins on paired nets goes next, since it leaves the fewest
        // choices. The size stands for none found yet; a part is always found, as fewer than all
        // are done.
        std::size_t best = a.parts.size();
        for (std::size_t i = 0; i < a.parts.size(); i++)
            if (!isDone[i] && (best == a.parts.size() || known(a.parts[i]) > known(a.parts[best]))) best = i;
        const part& own = a.parts[best];
        isDone[best] = true;
        for (std::size_t i = 0; i < b.parts.size(); i++) {
            const part& other = b.parts[i];
            if (isTaken[i] || own.kind != other.kind || own.value != other.value) continue;
            isTaken[i] = true;
            for (const bool isTurned : {false, true}) {
                std::vector<int> nets = other.nets;
                // Drain and source, or the two ends of a resistor, may be exchanged. The gate in
                // the middle stays.
                if (isTurned) std::swap(nets.front(), nets.back());
                const std::size_t before = joined.size();
                // The comparison of nets joins them as it goes and stops at the first conflict.
                // Pairs made up to there remain, so leave has to take them back before the next
                // try.
                if (std::ranges::equal(own.nets, nets, [this](int x, int y) { return join(x, y); }) && next(done + 1))
                    return true;
                leave(before);
            }
            isTaken[i] = false;
        }
        // No other part of a has to be tried first: every complete pairing gives this one a
        // partner, so if none fits, an earlier choice was wrong.
        isDone[best] = false;
        return false;
    }

    const circuit &a, &b;
    std::vector<int> partners, back, joined;
    std::map<std::size_t, bool> isDone, isTaken;
};

}  // namespace

TEST_F(circuitPairsTest, whatIsTheSamePassesAndNothingElse) {
    int same = 0, different = 0;
    // An unset variable, 0 or text that is no number gives 400 circuits.
    const unsigned count = qEnvironmentVariableIntValue("CIRCUITS") ? qEnvironmentVariableIntValue("CIRCUITS") : 400;
    for (unsigned seed = 0; seed < count; seed++) {
        std::mt19937 random(seed);
        const circuit right = seed % 4 == 0   ? converter(2)
                              : seed % 4 == 1 ? ring(3 + int(random() % 2))
                              : seed % 4 == 2 ? rows(random)
                                              : mesh(3, 2 + int(random() % 2));
        circuit drawn = right;
        if (random() % 2) {
            part& p = drawn.parts[random() % drawn.parts.size()];
            int& net = p.nets[random() % p.nets.size()];
            // For a resistor between nets 4 and 7, a draw of 7 changes nothing, as moving the
            // first pin would put both ends on 7.
            const int other = int(random() % unsigned(drawn.nets));
            // What has both ends on one node does nothing, and is no fault.
            if (p.nets.front() != other && p.nets.back() != other) net = other;
        }
        // Whether a pin was moved doesn't settle this: by symmetry the changed circuit may still
        // equal the old one, so the search decides.
        const bool isSame = everyWay(drawn, right).areSame();
        (isSame ? same : different)++;
        const QStringList found = compare(drawn, right, random);
        EXPECT_EQ(found.isEmpty(), isSame) << "seed " << seed << ": " << found.join("; ").toStdString();
    }
    // Both outcomes have to occur often enough to mean something: with 400 circuits, more than 100
    // times each.
    EXPECT_GT(std::min(same, different), int(count) / 4);
}
