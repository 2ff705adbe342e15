#pragma once

#include "boolmw/boolGraph.h"
#include "boolmw/operation.h"
#include "boolmw/placedShapes.h"

#include <QRect>
#include <QStringList>

#include <vector>

class boolEngine;

// One of the named operations on up to five layers, A to E, and how a single tile of it is done.
struct tileOperation {
    const char* name;
    BOOL_OP withB;
    // What C, D and E do when they are set: with OP_OR they join B, otherwise they are combined with the result so far.
    BOOL_OP further[3] = {};
    int furtherCount = 0;
    enum { nothing, shapesOfA, overlapOfAB } grows = nothing;
    bool regionIsB = false;
    bool isOdd = false;  // leaves what an odd number of shapes covers

    // Names that are none are "A+B".
    static const tileOperation& named(const QString& name);
    static QStringList names();

    // Of each source, what may reach into a tile: shapes by their numbers, and parts of large ones.
    struct nearShapes {
        std::vector<int> numbers;
        std::vector<boolGraph> parts;
    };
    // A fresh engine gets the result, which ends at the tile.
    void run(boolEngine& engine, const QRect& tile, const QRect& region, const std::vector<placedShapes>& sources,
             const std::vector<nearShapes>& near) const;
};
