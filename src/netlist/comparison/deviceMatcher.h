#pragma once

#include "database/abortCheck.h"
#include "netlist/comparison/comparedValue.h"
#include "netlist/netList.h"

#include <QSet>

#include <array>
#include <queue>
#include <tuple>
#include <unordered_map>
#include <vector>

// Finds the devices of a layout and of its reference that belong together: first those that agree best with the nodes
// that are known to be the same, and each pair makes more of them known. Among equal ones the surroundings decide.
// Where no node leads on, devices are looked for that have the same surroundings, however far one looks, and then less
// of them.
//
// An abort of the user throws workAborted.
class deviceMatcher {
 public:
    enum likeness { different, sameKind, equal };
    static likeness compare(const netListDevice& wanted, const netListDevice& drawn);
    // The extraction numbers its devices as it finds them, and calls their cells after them.
    static bool isNumbered(const netListDevice& device);

    deviceMatcher(const netList& layout, const netList& reference);  // which stay as they are until pairDevices()

    // Nodes by their numbers; -1 for one without a partner.
    int drawnNode(int wanted) const { return partnerOf(reference, layout, wanted); }
    int wantedNode(int drawn) const { return partnerOf(layout, reference, drawn); }
    void pairNodes(int drawn, int wanted);
    bool isOpen(int drawn) const;  // one pin is all that is on this node of the layout; it has no label

    // The two pins of a transistor or resistor that may change places; none of other devices.
    QStringList endsOf(const netListDevice& device);

    std::vector<std::pair<int, int>> pairDevices();  // of the layout and the reference
    bool isDrawnMatched(int device) const { return layout.devices[device].isMatched; }
    bool isWantedMatched(int device) const { return reference.devices[device].isMatched; }

 private:
    struct pin {
        int name, node;  // both ends have one name; -1 for an open one
        auto operator<=>(const pin&) const = default;
    };
    static constexpr int depths = 12;  // surroundings are known 0, 1, 2, 4, ... devices deep
    struct device {
        QString name;
        bool isNumbered, isMatched;
        int kind = 0;
        std::vector<pin> pins = {};  // in the order of their names
        std::array<std::uint32_t, depths> surroundings = {};
    };
    struct kind {
        const netListDevice* example;
        int cell;
        std::vector<std::pair<int, comparedValue>> values = {};  // by their names
    };
    struct side {
        std::vector<device> devices;
        std::vector<kind> kinds;
        std::unordered_map<int, int> nodes;    // by their numbers
        std::vector<int> numbers, partners;    // of each node
        std::vector<std::vector<int>> atNode;  // the devices of each node
        std::vector<bool> labelled;
    };
    struct offer {
        double score;
        int depth;  // of equal surroundings
        int wanted, drawn;
        bool operator<(const offer& o) const {
            return std::tuple(score, depth, o.wanted, o.drawn) < std::tuple(o.score, o.depth, wanted, drawn);
        }
    };

    static int partnerOf(const side& own, const side& other, int number);
    void fill(side* s, const netList& list, QHash<QString, int>* names);
    void lookAround();
    static void lookFarther(const side& s, bool isDrawn, std::vector<std::uint32_t>* devices);
    static std::uint32_t around(const side& s, int node, int depth);

    likeness likenessOf(int wantedKind, int drawnKind);
    bool areEqual(int wantedKind, int drawnKind);
    double nearness(int wantedKind, int drawnKind) const;
    double score(int wanted, int drawn);
    void offerPair(int wanted, int drawn);
    void offerAt(int drawnNode, int wantedNode);
    bool nextOffer(double least, int* wanted, int* drawn);
    bool nextAlike(int* wanted, int* drawn);
    bool lieTurned(const pin* wanted, const pin* drawn, int farthest) const;
    void follow(int wanted, int drawn);
    void joinNodes(int drawn, int wanted);
    void settleNodes(const std::vector<std::pair<int, int>>& devices);

    abortCheck check;
    QHash<const component*, QStringList> ends;  // of those known so far
    QHash<QString, QStringList> endsOfCells;    // of the layout, which a netlist may call without a component
    QSet<QString> wantedCells;                  // each other cell of an extracted device is like the next one
    side layout, reference;
    std::unordered_map<std::uint64_t, likeness> likenesses;  // of kinds, once somebody has asked
    std::priority_queue<offer> offers;

    int depth = depths - 1;  // from which devices look alike now
    std::size_t nextWanted = 0;
    std::unordered_map<std::uint32_t, std::vector<int>> alike = {};  // open devices of the layout
};
