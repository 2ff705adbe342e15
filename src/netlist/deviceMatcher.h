#pragma once

#include "database/abortCheck.h"
#include "netlist/netList.h"

#include <QSet>

#include <array>
#include <functional>
#include <queue>
#include <tuple>
#include <unordered_map>
#include <vector>

// Finds, one after the other, the devices of a layout and of its reference that belong together. First come those for
// which only one other device will do, then the pair that agrees best with the nodes that are paired already. Among
// equal ones the surroundings decide.
//
// Devices that can't be told apart but for their connections form one class; candidates are looked for at the nodes
// that a device is known to be on, so that a long chain of equal devices takes time by its length. An abort of the user
// throws workAborted.
class deviceMatcher {
 public:
    enum likeness { different, sameKind, equal };
    using comparison = std::function<likeness(const netListDevice& wanted, const netListDevice& drawn)>;

    deviceMatcher(const netList& layout, const netList& reference, const comparison& compare);

    // Nodes by their numbers; -1 for one without a partner.
    int drawnNode(int wanted) const { return partnerOf(reference, layout, wanted); }
    int wantedNode(int drawn) const { return partnerOf(layout, reference, drawn); }
    void pairNodes(int drawn, int wanted);
    void joinNode(int drawn, int wanted);  // the drawn one has another partner: a short, which leads on all the same
    bool areOne(int drawn, int wanted) const;  // paired or joined
    void forgetNodes();                        // all but those that were paired at the start
    bool isOpen(int drawn) const;              // one pin is all that is on this node of the layout; it has no label

    // The extraction numbers its devices as it finds them, and calls their cells after them.
    static bool isNumbered(const netListDevice& device);

    // The two pins of a transistor or resistor that may change places; none of other devices.
    QStringList endsOf(const netListDevice& device);
    // Whether these are the same nodes the other way round, by what stands around them, or else by the names of the
    // devices there; false once one is paired.
    bool lookTurned(std::pair<int, int> drawn, std::pair<int, int> wanted) const;

    void start();                        // when the nodes are paired that have names
    bool next(int* drawn, int* wanted);  // the pair is taken; false when there is none left
    bool isDrawnMatched(int device) const { return layout.devices[device].matched; }
    bool isWantedMatched(int device) const { return reference.devices[device].matched; }

 private:
    struct pin {
        int name, node;  // -1 for an open one
        auto operator<=>(const pin&) const = default;
    };
    static constexpr int depths = 16;  // surroundings are known 0, 1, 2, 4, ... devices deep
    struct device {
        QString name;
        int kind;  // its class
        bool matched = false;
        unsigned version = 0;   // of its offers
        std::vector<pin> pins;  // in the order of their names
        std::array<std::uint32_t, depths> surroundings{};
    };
    struct kind {
        std::vector<int> devices;
        int open = 0;                     // of its devices
        int single = 0;                   // open devices of the other side that are equal
        std::vector<int> equals, others;  // classes of the other side: equal, and only of the same kind
    };
    struct side {
        std::vector<device> devices;
        std::vector<kind> kinds;
        std::unordered_map<int, int> nodes;    // by their numbers
        std::vector<int> numbers, partners;    // of each node
        std::vector<int> namedPartners;        // those at the start
        std::vector<std::vector<int>> atNode;  // the devices of each node
        std::vector<bool> labelled;
        QHash<QString, std::vector<int>> named, numbered;  // numbers decide only between devices that are alike
    };
    // What the devices of one side look like from so far: equal numbers for those that can't be told apart.
    struct view {
        side* of;
        bool isDrawn;
        std::vector<std::uint32_t> devices;

        void lookFarther();          // by one device
        void keep(int depth) const;  // as their surroundings, from this depth on
    };
    struct offer {
        double score;
        int since;          // which pair: among equal ones, the last choice goes on to its neighbours
        int wanted, drawn;  // -1: nothing better than this score will be found
        unsigned version;
        bool operator<(const offer& o) const {
            return std::tuple(score, since, o.wanted) < std::tuple(o.score, o.since, wanted);
        }
    };

    static int partnerOf(const side& own, const side& other, int number);
    void fill(side* s, const netList& list, QHash<QString, int>* pinNames);
    void relate(const netList& drawn, const netList& wanted, const comparison& compare);
    void lookAround();
    static std::uint32_t around(const side& s, int node, int depth);
    bool onlyOne(int* drawn, int* wanted);
    void take(side& own, side& other, int device);
    void offerAgain(int wanted);

    double bound(int wanted) const;
    double score(int wanted, int drawn) const;
    bool isEqual(int wanted, int drawn) const;
    const std::vector<int>* fewestAround(const device& wanted) const;
    offer best(int wanted, double enough);

    abortCheck check;
    QHash<const component*, QStringList> ends;  // of those known so far
    QHash<QString, QStringList> endsOfCells;    // of the layout, which a netlist may call without a component
    QSet<QString> wantedCells;                  // each other cell of an extracted device is like the next one
    side layout, reference;
    std::priority_queue<offer> offers;
    int pairs = 0;  // so far
    struct alike {
        std::vector<int> devices;
        std::size_t firstOpen = 0;
    };
    std::unordered_map<std::uint32_t, alike> inSurroundings;  // devices of the layout, by their farthest ones
};
