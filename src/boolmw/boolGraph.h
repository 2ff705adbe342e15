#pragma once

#include "boolmw/boolLink.h"
#include "boolmw/boolScanBeam.h"
#include "database/abortCheck.h"

#include <QString>

#include <vector>

// A broken promise between the steps of an operation, or a result that can't be held. It never leaves the engine.
struct boolFailure {
    const char* text;
    point64 at;
};

// The edges of many polygons as links that meet in common ends only, so that every later question about them has one
// exact answer. The scan beam then tells which polygons lie on the two sides of each link.
class boolGraph {
 public:
    void Prepare();  // cuts, joins and sorts the links

    // Finds what lies above and below each link. Visits every node as doScanGraph does.
    template <class visitor>
    void setSides(visitor visit) {
        doScanGraph(links, [&](point64 node, const boolScanBeam& beam, const std::vector<int>& begun) {
            setSides(node, beam, begun);
            visit(node, beam, begun);
        });
    }

    // Moves a beam over the nodes of links that Prepare() has ordered. Each node is visited with the links that begin
    // there, from the top, before they enter the beam.
    template <class visitor>
    static void doScanGraph(const std::vector<boolLink>& links, visitor visit) {
        const std::vector<point64> ends = endNodes(links);
        boolScanBeam beam(links);
        std::vector<int> begun;
        const int count = int(links.size());
        int next = 0;
        abortCheck check;
        for (std::size_t e = 0; e < ends.size();) {
            const bool begins = next < count && isBefore(links[next].begin, ends[e]);
            const point64 node = begins ? links[next].begin : ends[e++];
            check();
            begun.clear();
            while (next < count && links[next].begin == node) begun.push_back(next++);
            beam.moveTo(node);
            visit(node, beam, begun);
            beam.enter(begun);
        }
    }

    // For finding faults, while setup::debug is on: pictures of the links as CIF cells, to be looked at as a layout.
    // The name of a link's layer tells on which sides of it the groups lie.
    void debugAdd(const QString& name);
    void debug(const QString& fileName) const;  // writes those so far and one of the links as they are

    std::vector<boolLink> links;
    std::vector<boolLine> lines;

 private:
    QString picture(const QString& name) const;
    QString m_debugtext;

    void setSides(point64 node, const boolScanBeam& beam, const std::vector<int>& begun);
    void sort();
    static std::vector<point64> endNodes(const std::vector<boolLink>& links);  // sorted, each one once
};
