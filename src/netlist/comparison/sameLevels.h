#pragma once

#include "netlist/comparison/netListComparison.h"

class comparisonRun;

// A circuit may be drawn flat where its netlist has blocks, or in cells where that is flat. Gives both sides the same
// levels: opened blocks are replaced by what they consist of.
//
// What comes from inside stands behind the other devices. It is called "M1@U3", since the letter in front tells what an
// element is. The block stays in its place, left out.
class sameLevels {
 public:
    // What is opened: nothing but cells that have the name of the devices in them; blocks that one side has more often,
    // counted on all levels; or all. So a gate that isn't drawn yet stays one device, if nothing else is wrong.
    enum openings { none, others, all };
    sameLevels(netList* drawn, netList* wanted, comparisonRun& run, openings which);

    bool areUnlike = false;    // a block of the layout may have been taken for another one, or for a device
    bool areSame = false;      // both have the same ones, whatever is inside
    bool areCompared = false;  // without these openings, or it would take too long

    // What lies inside of opened cells.
    struct innerNodes {
        QSet<int> shapes = {};                                    // on which a shape lies
        std::vector<netListComparison::junction> junctions = {};  // of those that meet there
    };
    innerNodes inside;

    static void markBlocks(netList* compared);  // as the devices from inside say
};
