#pragma once

class QBitArray;
class layoutDesign;

// The layers that other open designs need: those of their shapes, and those that their files name. Without shapes, a
// design needs none; of one that is being changed, those of its files are known.
QBitArray layersElsewhere(const layoutDesign* design);
