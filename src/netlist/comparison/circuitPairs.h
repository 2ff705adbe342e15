#pragma once

#include "database/abortCheck.h"

#include <array>
#include <cstdint>
#include <functional>
#include <map>
#include <queue>
#include <utility>
#include <vector>

// Two circuits that are meant to be one. Finds out which of their devices and nodes belong together.
//
// Devices and nodes of both are sorted into common groups, until nothing tells two members apart. Each group tells
// others apart, by how many pins of each name lead to its members, but only where both circuits agree about it: so a
// fault changes nothing farther away. Members that nothing tells apart are alike, so that any two of them may be the
// next pair. Two that are a group by themselves are one, and stay it whatever differs there. (Partition refinement.)
//
// Example: R1 in-a, R2 a-out, M1 out, and R8 i-x, R7 x-o, M5 o; "in" is known to be "i". M1 is M5, since no other
// device is of that kind. So "out" is "o", R2 is R7, "a" is "x", and R1 is R8.
//
// An abort of the user throws workAborted.
class circuitPairs {
 public:
    struct pin {
        int name, node;  // pins that may change places have one name; -1 for an open one
    };
    // What tells devices apart has a number, which is the same for both circuits.
    struct device {
        std::array<int, 3> kinds;  // roughly, exactly, and with its values; -1 for what the other circuit hasn't
        int name;                  // -1 for one that tells nothing
        double size;               // of equal ones, the nearest are a pair
        std::vector<pin> pins;
    };
    struct circuit {
        std::vector<device> devices;
        std::vector<int> partners;  // of each node, where it is known from the start; else -1
    };
    // Says of two devices whether they may be a pair at all.
    using question = std::function<bool(int drawn, int wanted)>;

    circuitPairs(circuit& drawn, circuit& wanted, question mayBeOne);

    std::vector<std::pair<int, int>> find();  // pairs of devices; nodes get their partners

 private:
    struct edge {
        int to, name;
    };
    // Members stand beside each other in the order of their circuit.
    struct group {
        std::array<int, 2> begin, end;
        bool isOfDevices;
        bool isWaiting = false;  // to tell others apart
        bool isRefused = false;  // at some place
        bool isMixed = false;    // of several kinds
        int size(int side) const { return end[side] - begin[side]; }
        int size() const { return size(0) + size(1); }
        bool isPair() const { return size(0) == 1 && size(1) == 1; }
        bool isCommon() const { return size(0) > 0 && size(1) > 0; }
    };
    struct mark {
        int group;
        std::uint64_t look;
        int member;
        auto operator<=>(const mark&) const = default;
    };
    using marks = std::vector<mark>;
    struct both {
        int drawn, wanted;
    };
    struct part {  // of a group: members that look the same
        const mark *first, *last;
        std::array<int, 2> count;  // in each circuit
        int size() const { return count[0] + count[1]; }
        bool isPair() const { return count[0] == 1 && count[1] == 1; }
    };
    // Who leaves a group: all that both circuits agree about, or only pairs.
    enum rule { agreeing, onlyPairs };

    const device& deviceOf(int member) const;
    void addGroup(bool isOfDevices, const std::array<std::vector<int>, 2>& members);
    std::vector<int> connect(int side);
    void sendOff(int group);
    const group& groupFor(int member) const { return groups[groupOf[member]]; }
    // Two different circuits would take minutes.
    bool isTired() const { return work > 300 * edges.size() + 3'000'000; }
    bool isSettled(int member) const { return groupFor(member).isPair(); }
    bool tell(marks* all, rule which, bool* isRefused = nullptr);
    bool divide(const mark* first, const mark* last, rule which, bool* isRefused);
    void takeOut(int group, const part& p);
    void follow();
    bool tellKinds(int exactness);
    bool tryAgain();
    bool lookAround();
    bool tellIslands();
    std::uint64_t viewOf(int device) const;
    int agreement(const both& b) const;
    int alikeness(const both& b) const;
    both bestIn(const group& g);
    std::vector<both> candidatesIn(const group& g);
    bool choose();
    std::vector<std::pair<int, int>> pairs() const;
    void pairRest(std::vector<std::pair<int, int>>* found) const;
    void settleNodes(const std::vector<std::pair<int, int>>& found);

    circuit* const sides[2];
    const question mayBeOne;
    const int firstNode[2];  // of each circuit: all devices stand before them
    abortCheck check;

    std::vector<std::vector<edge>> edges;  // of devices and nodes: those of the first circuit come first
    std::vector<int> sideOf, groupOf, placeOf;
    std::vector<std::uint64_t> looks;
    std::vector<int> order[2];
    static constexpr std::array depths{16, 8, 4};
    std::vector<std::array<std::uint64_t, depths.size()>> surroundings;  // of devices, so many devices deep
    std::vector<group> groups;
    std::queue<int> waiting[2];  // of equally many members in both circuits, and others
    std::vector<int> refused, mixed;
    std::priority_queue<std::pair<int, int>, std::vector<std::pair<int, int>>, std::greater<>> choices;
    int level = 0;  // of the kinds that count by now
    std::size_t divisions = 0, tried = 0, work = 0;
    std::map<int, std::vector<both>> candidates;  // by their groups
    std::size_t pause = 1, untilNext = 0;         // choices between two looks around,
    std::size_t rest = 0, untilIslands = 0;       // and between two looks at islands
};
