#pragma once

#include "netlist/comparison/netListComparison.h"

class comparisonRun;

// A circuit may be drawn flat where its netlist has blocks, or in cells where that is flat. Gives both sides the same
// levels: a block that one of them has more often is replaced there by what it consists of, if something inside is what
// the other one has more of. So a gate that isn't drawn yet stays one device.
//
// What comes from inside stands behind the other devices. It is called "M1@U3", since the letter in front tells what an
// element is. The block stays in its place, left out.
class sameLevels {
 public:
    // Where a block is drawn flat, the netlist may have written out another one of its kind. Only without any blocks
    // both are alike then.
    enum openings { few, all };
    sameLevels(netList* drawn, netList* wanted, comparisonRun& run, openings which);

    // What lies inside of opened cells.
    struct innerNodes {
        QSet<int> shapes = {};                                    // on which a shape lies
        std::vector<netListComparison::junction> junctions = {};  // of those that meet there
    };
    innerNodes inside;
    bool areFlat = false;  // no blocks are left, though there were some

    static void markBlocks(netList* compared);  // as the devices from inside say
};
