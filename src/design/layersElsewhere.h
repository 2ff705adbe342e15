#pragma once

#include "layers/namesOfFiles.h"

#include <QBitArray>

#include <map>

class layoutDesign;

// The layers that other open designs need, and what they are called there: those of their shapes, and those that their
// files name. Without shapes, a design needs none; of one that is being changed, those of its files are known.
namesOfFiles::looks layersElsewhere(const layoutDesign* design);

// By the shapes of each open design that nobody is changing.
std::map<const layoutDesign*, QBitArray> layersInUse();
