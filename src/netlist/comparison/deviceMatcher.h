#pragma once

#include "netlist/comparison/circuitPairs.h"
#include "netlist/comparison/comparedValue.h"
#include "netlist/netList.h"

#include <QSet>

#include <unordered_map>
#include <vector>

// Two pins that a cell may have the wrong way round, and so each of its places. Only the search for partners takes them
// as exchanged: what it finds is checked as it is.
struct exchangedPins {
    bool isDrawn = false;  // the cell is one of the layout, else a definition of the netlist
    QString origin = {};   // of the device, as forComparison has it; empty for none
    QString first = {}, second = {};
    const QString& pinOf(const netListDevice& device, const QString& pin) const {
        if (origin.isEmpty() || device.compared.origin != origin) return pin;
        return pin == first ? second : pin == second ? first : pin;
    }
};

// Finds the devices of a layout and of its reference that belong together. Says what tells them apart, by which
// circuitPairs sorts them.
//
// An abort of the user throws workAborted.
class deviceMatcher {
 public:
    enum likeness { different, sameKind, equal };
    static likeness compare(const netListDevice& wanted, const netListDevice& drawn);
    // The extraction numbers its devices as it finds them, and calls their cells after them.
    static bool isNumbered(const netListDevice& device);

    // Both stay as they are until pairDevices().
    deviceMatcher(const netList& layout, const netList& reference, const exchangedPins& exchanged);

    // Nodes by their numbers; -1 for one without a partner.
    int drawnNode(int wanted) const { return partnerOf(reference, layout, wanted); }
    int wantedNode(int drawn) const { return partnerOf(layout, reference, drawn); }
    void pairNodes(int drawn, int wanted);
    bool isOpen(int drawn) const;  // one pin is all that is on this node of the layout; it has no label

    // The two pins of a transistor or resistor that may change places; none of other devices.
    QStringList endsOf(const netListDevice& device);

    std::vector<std::pair<int, int>> pairDevices();  // of the layout and the reference
    bool isDrawnMatched(int device) const { return layout.isMatched[device]; }
    bool isWantedMatched(int device) const { return reference.isMatched[device]; }

 private:
    struct kind {
        const netListDevice* example;
        int cell;
        std::vector<std::pair<int, comparedValue>> values = {};  // by their names
    };
    struct side {
        circuitPairs::circuit circuit;
        std::vector<int> places, kindOf;  // of its devices: in the netlist, and in these:
        std::vector<kind> kinds;
        std::vector<bool> isMatched;         // all devices of the netlist, also those that are left out
        std::unordered_map<int, int> nodes;  // by their numbers
        std::vector<int> numbers, pins;      // of each node
        std::vector<bool> labelled;
    };

    static int partnerOf(const side& own, const side& other, int number);
    void fill(side* s, const netList& list, QHash<QString, int>* names, const exchangedPins& exchanged);
    void sortKinds();
    likeness likenessOf(int wantedKind, int drawnKind);
    bool areEqual(int wantedKind, int drawnKind);

    abortCheck check;
    QHash<const component*, QStringList> ends;  // of those known so far
    QHash<QString, QStringList> endsOfCells;    // of the layout, which a netlist may call without a component
    QSet<QString> wantedCells;                  // each other cell of an extracted device is like the next one
    side layout, reference;
    std::unordered_map<std::uint64_t, likeness> likenesses;  // of kinds, once somebody has asked
};
