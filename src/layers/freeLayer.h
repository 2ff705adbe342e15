#pragma once

#include <set>
#include <utility>

class QBitArray;
class QString;
class layer;

// A layer that isn't taken, for one of a file that has no place of its own. Layers that somebody has named, or given
// another one's number in masks, come last.
// The lowest one, or from the highest that the layer tools offer downward; 0 when none is left. With a layer mapping,
// its number in masks is no other one's.
int freeLayer(QBitArray taken, bool fromTop = false);

bool isNamedLayer(int n);  // by anybody
bool isNamedLayer(int n, const layer& l);
bool isOfDrawing(const layer& l);                 // a drawing has chosen its number, and calls it so
std::pair<int, int> pairInMasks(const layer& l);  // layer and datatype of its plain shapes

// For a layer whose own number in masks belongs to another one: one that no named layer and no file has, from 255 down,
// since masks rarely have those.
int freeNumber(std::set<int> taken);
