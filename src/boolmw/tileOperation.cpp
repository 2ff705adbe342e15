/*
 * Holds the table of operations that can be chosen by name and runs one of them on a single tile.
 * run() loads the engine's two groups from the sources, does the first operation, and then uses
 * each result as group A for the next step. Sources that are only to be united with B join it
 * before the first operation, which saves steps.
 */
#include "boolmw/tileOperation.h"

#include "boolmw/boolEngine.h"
#include "boolmw/boolGraphList.h"

#include <algorithm>

// + is union, * intersection, - difference, xor and eor the symmetric difference; X' is X grown by a distance.
// clang-format off
static constexpr tileOperation operations[] = {
    {"A xor",        OP_EXOR,    {}, 0, tileOperation::nothing, false, true},
    {"A merge",      OP_OR},
    {"A+B",          OP_OR},
    {"A-B",          OP_A_SUB_B},
    {"B-A",          OP_B_SUB_A},
    {"A*B",          OP_AND},
    {"AxorB",        OP_EXOR},
    {"AeorB",        OP_EXOR},
    {"A+B+C+D+E",    OP_OR,      {OP_OR, OP_OR, OP_OR}, 3},
    {"A*B*C*D*E",    OP_AND,     {OP_AND, OP_AND, OP_AND}, 3},
    {"A*B*C-D",      OP_AND,     {OP_AND, OP_A_SUB_B}, 2},
    {"A'-(B+C+D+E)", OP_A_SUB_B, {OP_OR, OP_OR, OP_OR}, 3, tileOperation::shapesOfA},
    {"A-(A*B)'",     OP_A_SUB_B, {}, 0, tileOperation::overlapOfAB},
    {"A invert",     OP_B_SUB_A, {}, 0, tileOperation::nothing, true},
};
// clang-format on

const tileOperation& tileOperation::named(const QString& name) {
    const auto isNamed = [&name](const tileOperation& o) { return name == QLatin1String(o.name); };
    const auto* found = std::find_if(std::begin(operations), std::end(operations), isNamed);
    // An unknown name means A+B. The call ends there, since the table has that entry.
    return found == std::end(operations) ? named(QStringLiteral("A+B")) : *found;
}

QStringList tileOperation::names() {
    QStringList all;
    for (const tileOperation& o : operations) all += QLatin1String(o.name);
    return all;
}

static void add(boolEngine& engine, GroupType group, const placedShapes& shapes,
                const tileOperation::nearShapes& near) {
    // What lies near a tile comes in two forms: graphs that are added as they are, and numbers of
    // items whose outlines are still to be made.
    for (const boolGraph& part : near.parts) engine.polygons().add(group, &part);
    for (int number : near.numbers) shapes.addTo(engine.polygons(), group, shapes.items[number]);
}

void tileOperation::run(boolEngine& engine, const QRect& tile, const QRect& region,
                        const std::vector<placedShapes>& sources, const std::vector<nearShapes>& near) const {
    engine.setWindow(tile);
    add(engine, GROUP_A, sources[0], near[0]);
    // With the region as B, B-A leaves what the shapes of A do not cover. The second source is not
    // read then.
    if (regionIsB)
        engine.polygons().add(GROUP_B, region);
    else
        add(engine, GROUP_B, sources[1], near[1]);
    // The third source is the first of the further ones. For A'-(B+C+D+E) all of C, D and E join B
    // here, and one difference does the rest.
    for (int i = 0; i < furtherCount; i++)
        if (further[i] == OP_OR) add(engine, GROUP_B, sources[2 + i], near[2 + i]);
    isOdd ? engine.oddOverlap() : engine.Do_Operation(withB);
    for (int i = 0; i < furtherCount && !engine.failed(); i++) {
        // Unions were done above. A source without a layer is skipped, because an intersection
        // with nothing would empty the result of A*B*C*D*E.
        if (further[i] == OP_OR || !sources[2 + i].isUsed) continue;
        // For A*B*C-D, A*B becomes group A and meets C; that result becomes group A again and
        // loses D.
        engine.allToGroup(GROUP_A);
        add(engine, GROUP_B, sources[2 + i], near[2 + i]);
        engine.Do_Operation(further[i]);
    }
}
