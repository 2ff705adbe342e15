#pragma once

#include "boolmw/layerTree.h"
#include "database/arrayNodes.h"
#include "netlist/shapeContact.h"

#include <array>
#include <memory>
#include <mutex>
#include <unordered_map>
#include <vector>

class joinedNumbers;

// Finds what hangs together in a cell and in all cells below it, and numbers it. Each cell has nodes of its own,
// counted from 1:
//
//   a shape or text on a layer with a technology carries the number of its node as property 100000;
//   a reference carries a property 100000 + n of value v where node n of its cell goes on as node v of the placed cell.
//
// Nodes of a placed cell that lead nowhere and have no label are left out. What arrays join is kept beside the design.
//
// Shapes are connected when they touch and their levels differ by 1 at most; the global via is on every via level.
// Texts are connected as shapes are, but those on a conductor's layer name conductors, and no via.
//
// What lies within a cell, or between two cells that are placed side by side in the same way again and again, is looked
// at once.
class connectBuilder {
 public:
    static std::vector<int> technologyLayers();  // all others are no part of any connection
    explicit connectBuilder(cell* top, layerTree::filter isLeftOut = {});
    ~connectBuilder();

    // Both throw workAborted when the user ends them, and std::bad_alloc.
    bool find();   // leaves the design alone; false: there is more than can be numbered
    void write();  // what was found, in elements without numbers; after an exception some may have one

    // Layers, two by two, that join wherever they cross although both are conductors: no via level lies between them.
    std::vector<std::pair<int, int>> conductorsThatMeet() const;

    arrayNodes arrays;
    // Texts conduct as shapes do. These join pieces that are apart without them: how many to the first one.
    std::unordered_map<const element*, int> joiningTexts;

 private:
    using group = layerTree::group;
    using shape = layerTree::shape;
    using neighbours = layerTree::neighbours;
    struct contact {  // a node of one cell and a node of another one that touch
        int a, b;
        auto operator<=>(const contact&) const = default;
    };
    using contacts = std::shared_ptr<const std::vector<contact>>;
    struct part;
    struct job;
    struct shard {
        std::mutex mutex;
        std::unordered_map<neighbours, contacts, layerTree::hash> known;
    };

    void findLevels(const std::vector<int>& layers);
    // By their layers and kinds.
    bool connects(const shape& a, const shape& b) const {
        return levelsMeet[a.layer * layerCount + b.layer] &&
               (isVia[a.layer] == isVia[b.layer] || !(isVia[a.layer] ? b : a).source->isText());
    }

    // Among the members of one cell
    bool number(part& p);
    void member(part& p, int i, job* found);
    void joinTexts(const part& p, const std::vector<job>& jobs, joinedNumbers* joined);
    void placeOnShape(int i, const shape& s, const layerTree::array& a, job* found);
    void within(const layerTree::array& a, job* found);
    void arraysMeet(const layerTree::array& a, const layerTree::array& b, job* found);

    // Between a shape or a cell and a cell at an offset from it
    std::vector<int> touched(const shape& s, const group& g, QPoint offset);
    contacts between(const neighbours& n);
    std::vector<contact> search(const neighbours& n);

    void finish(part& p);
    void write(part& p);

    std::vector<cell*> cells;  // each behind those that it places
    layerTree tree;
    int layerCount;
    std::vector<char> isVia;             // for each layer
    std::vector<char> levelsMeet;        // for each two layers
    std::vector<std::uint64_t> reaches;  // for each layer the layers that it connects to; the last bit stands for many
    std::unordered_map<cell*, std::unique_ptr<part>> parts;
    std::unordered_map<const group*, part*> partOf;
    shapeContact exact;
    std::array<shard, 64> shards;  // what neighbouring cells have in common
};
