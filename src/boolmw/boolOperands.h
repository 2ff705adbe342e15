#pragma once

#include "boolmw/boolGraph.h"
#include "boolmw/boolGraphList.h"

struct boolWindow {
    point64 lower;
    point64 upper;
};

// Pulls what lies outside of a window onto its border, from one link of the graph on.
void clip(boolGraph& graph, std::size_t from, const boolWindow& window);

// Adds polygons to a graph as links whose steps count how many of a group's polygons cover a place. What a polygon
// winds round in either direction belongs to it.
//
// With a window, only what lies in it takes part.
//
// With keepOrientation the windings of all polygons of a group are summed instead: a clockwise ring takes away what a
// counter-clockwise one gives.
void addOperands(boolGraph& graph, const boolGraphList& polygons, bool keepOrientation,
                 const boolWindow* window = nullptr);
